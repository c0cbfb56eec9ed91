import { type ComponentChildren, Fragment, toChildArray } from 'preact';
import { Growing } from './Growing';

interface InTurnProps {
  /** Number of children drawn at once. */
  first: number;
  children: ComponentChildren;
}

/** A page rendered in steps, to respond to the tap at once: what fills the screen now, the rest one child per frame. */
export const InTurn = ({ first, children }: InTurnProps) => (
  <Growing list={toChildArray(children)} first={first} step={1}>
    {(part, place) => <Fragment key={place}>{part}</Fragment>}
  </Growing>
);
