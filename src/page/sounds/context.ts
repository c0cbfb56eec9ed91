/** Whether the page was hidden when all sound was last paused. */
export const background = { hold: false };

type ContextMaker = new () => AudioContext;

/** The page's shared AudioContext, once created. */
export let context: AudioContext | null = null;

/** Returns the shared AudioContext, created on the first call; null where it isn't supported. */
export function getCtx(): AudioContext | null {
  try {
    const page = window as { AudioContext?: ContextMaker; webkitAudioContext?: ContextMaker };
    const Maker = page.AudioContext ?? page.webkitAudioContext;
    if (!context && Maker) context = new Maker();
  } catch {
    // The next call tries again.
  }
  return context;
}

/** Resumes a suspended AudioContext. After a phone call Safari calls that state "interrupted", not "suspended". */
export function wake(sleeping: AudioContext | null): void {
  if (!sleeping || sleeping.state === 'running') return;
  sleeping.resume().catch(() => {
    // The next sound tries again.
  });
}
