import { type ComponentChildren, Fragment, toChildArray } from 'preact';
import { Growing } from './Growing';

interface InTurnProps {
  /** How many of its parts the player sees at once. */
  first: number;
  children: ComponentChildren;
}

/** A page that answers the tap at once: what fills the screen comes up now, each part below it with a frame of its own. */
export const InTurn = ({ first, children }: InTurnProps) => (
  <Growing list={toChildArray(children)} first={first} step={1}>
    {(part, place) => <Fragment key={place}>{part}</Fragment>}
  </Growing>
);
