// The platform refuses a cloud save above 10 MB, which a large warehouse exceeds as plain text.
const PACKED = 'GZ1:';
const CHUNK = 0x8000;

async function through(bytes: Uint8Array<ArrayBuffer>, step: GenericTransformStream): Promise<Uint8Array> {
  const stream = new Blob([bytes]).stream().pipeThrough(step);
  return new Uint8Array(await new Response(stream).arrayBuffer());
}

/** Gzips a save for the cloud; returns the plain text where the web view can't. */
export async function cloudPackSave(raw: string): Promise<string> {
  if (!raw || typeof CompressionStream === 'undefined') return raw;
  try {
    const packed = await through(new TextEncoder().encode(raw), new CompressionStream('gzip'));
    let binary = '';
    for (let i = 0; i < packed.length; i += CHUNK) {
      binary += String.fromCharCode(...packed.subarray(i, i + CHUNK));
    }
    return PACKED + btoa(binary);
  } catch {
    return raw;
  }
}

/** The text of a cloud save, packed or not; null when it can't be unpacked here. */
export async function cloudUnpackSave(data: string): Promise<string | null> {
  if (!data.startsWith(PACKED)) return data;
  try {
    const bytes = Uint8Array.from(atob(data.slice(PACKED.length)), (char) => char.charCodeAt(0));
    return new TextDecoder().decode(await through(bytes, new DecompressionStream('gzip')));
  } catch {
    return null;
  }
}
