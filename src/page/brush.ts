import { options } from 'preact';

/** Elements whose text may be set in the brush font. */
const BRUSH_FONT_TAGS = /^(h\d|b|strong|em|small)$/;

/** Sets a text in the plain font if the brush font lacks any of its characters, so that no word mixes two fonts. */
export function avoidBrushFontFor(letters: string): void {
  const missing = new RegExp(`[${letters}]`);
  const lacks = (child: unknown) => typeof child === 'string' && missing.test(child);
  options.vnode = ({ type, props }) => {
    if (typeof type !== 'string' || !BRUSH_FONT_TAGS.test(type)) return;
    const { children, class: looks = '' } = props as { children?: unknown; class?: string };
    if ([children].flat().some(lacks)) Object.assign(props, { class: `${looks} printed` });
  };
}
