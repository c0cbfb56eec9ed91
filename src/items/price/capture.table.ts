/** Why a sale was seized: a forgery, goods of unclear origin, a fake that the player knew to be one. */
export type CaptureKind = 'forged' | 'risky' | 'fake';

/** What the journal and the result dialog say of a seizure. */
interface CaptureTexts {
  title: string;
  log: (name: string, fine: string, caught: number) => string;
  /** The same as `log`, with `**` for emphasis. */
  modal: (name: string, fine: string, caught: number) => string;
}

// biome-ignore format: one text to a line
export const CAPTURE_TEXTS: Readonly<Record<CaptureKind, CaptureTexts>> = {
  forged: {
    title: '🚓 出货被查！',
    log: (name, fine, caught) => `「${name}」作为伪造品出货被查，罚没并罚款${fine}（已被查 ${caught} 次）。`,
    modal: (name, fine, caught) => `「**${name}**」作为伪造品出货时被查，罚没并罚款 **${fine}**（已被查 ${caught} 次）。`,
  },
  risky: {
    title: '🚫 遭查没！',
    log: (name, fine, caught) => `「${name}」来路被查，遭罚没并罚款${fine}（已被查 ${caught} 次）。`,
    modal: (name, fine, caught) => `「**${name}**」来路不明，出货时被查——当场罚没，另罚 **${fine}**（已被查 ${caught} 次）。`,
  },
  fake: {
    title: '🚓 售假被查！',
    log: (name, fine, caught) => `「${name}」明知是赝品仍出手，被查：罚没并罚款${fine}（已被查 ${caught} 次）。`,
    modal: (name, fine, caught) => `「**${name}**」已鉴定为赝品却仍拿来出手，被买家举报——罚没并罚款 **${fine}**（已被查 ${caught} 次）。`,
  },
};
