import { androidBridge } from './app';

/** Copies a text to the clipboard; resolves to whether it worked. Never throws. */
export async function copyText(text: string): Promise<boolean> {
  if (!text) return false;
  // The app first: a page opened from local files may have no access to the clipboard.
  for (const way of [throughApp, throughSelection, throughClipboard]) {
    try {
      if (await way(text)) return true;
    } catch {
      // Try the next way.
    }
  }
  return false;
}

function throughApp(text: string): boolean {
  const app = androidBridge();
  if (!app.copyText) return false;
  app.copyText(text);
  return true;
}

function throughSelection(text: string): boolean {
  const field = document.createElement('textarea');
  field.value = text;
  field.readOnly = true;
  field.style.position = 'fixed';
  field.style.left = '-9999px';
  document.body.append(field);
  field.select();
  const copied = document.execCommand('copy');
  field.remove();
  return copied;
}

async function throughClipboard(text: string): Promise<boolean> {
  if (!navigator.clipboard) return false;
  await navigator.clipboard.writeText(text);
  return true;
}
