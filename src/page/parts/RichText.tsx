import { Fragment } from 'preact';

/** Splits a table's text at its `**emphasis**`; every second piece is emphasised. */
const pieces = (text: string): string[] => text.split('**');

/** A table's text with `**so**` in bold; a line break starts a new line. */
export const RichText = ({ text }: { text: string }) => (
  <>
    {pieces(text).map((piece, i) => {
      const lines = piece.split('\n').flatMap((line, n) => (n ? [<br />, line] : [line]));
      return i % 2 ? <b key={i}>{lines}</b> : <Fragment key={i}>{lines}</Fragment>;
    })}
  </>
);

/** The same text without its emphasis, for the journal and for toasts. */
export const plainText = (text: string): string => pieces(text).join('');
