/** Whether the game lies in the background, as the last pause of all sound found it. */
export const background = { hold: false };

type ContextMaker = new () => AudioContext;

/** The one synthesis context of the page, once something has asked for it. */
export let context: AudioContext | null = null;

/** The one synthesis context, made on the first call; null where there is none. */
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

/** Lets a context that sleeps sound again. After a phone call Safari calls it "interrupted", not "suspended". */
export function wake(sleeping: AudioContext | null): void {
  if (!sleeping || sleeping.state === 'running') return;
  sleeping.resume().catch(() => {
    // The next sound tries again.
  });
}
