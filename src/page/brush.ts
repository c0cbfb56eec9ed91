import { options } from 'preact';

/** What may be written with the brush. */
const BRUSH_FONT_TAGS = /^(h\d|b|strong|em|small)$/;

/** A name of which the brush lacks a letter is printed as a whole: no word is set in two faces. */
export function avoidBrushFontFor(letters: string): void {
  const missing = new RegExp(`[${letters}]`);
  const lacks = (child: unknown) => typeof child === 'string' && missing.test(child);
  options.vnode = ({ type, props }) => {
    if (typeof type !== 'string' || !BRUSH_FONT_TAGS.test(type)) return;
    const { children, class: looks = '' } = props as { children?: unknown; class?: string };
    if ([children].flat().some(lacks)) Object.assign(props, { class: `${looks} printed` });
  };
}
