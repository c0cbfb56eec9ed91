import type { ComponentChildren } from 'preact';
import { Casket } from '../page/parts';
import './door-scene.css';

interface Props {
  /** An emoji before the name, for the kind of event. */
  sign?: string;
  name: string;
  /** The picture in the doorway: the street, or a person. */
  view: string;
  /** A person stands in the doorway, in lamplight. */
  guest?: boolean;
  /** The picture of an item that the person has left, shown on the sill. */
  ware?: string;
  children: ComponentChildren;
}

/** The shop's door from inside. The event is seen through it; its text and choices stand below. */
export const DoorScene = ({ sign, name, view, guest, ware, children }: Props) => (
  // The key makes every new event play the opening animation.
  <div class={guest ? 'door-scene lamp' : 'door-scene'} key={name}>
    <h2 class={name.length > 9 ? 'long' : undefined}>{sign ? `${sign} ${name}` : name}</h2>
    <div class="door-out">
      <div class="door-view" style={{ backgroundImage: `url("${view}")` }} />
      <Leaf side="left" />
      <Leaf side="right" />
    </div>
    <div class="door-sill">{ware && <Casket src={ware} />}</div>
    <section class="sheet door-tell">{children}</section>
  </div>
);

const FRAME =
  'M20 20h155v240H20zM46 20v240M149 20v240M20 50h155M20 230h155M46 84h103M46 196h103M72 50v34M123 50v34M72 196v34M123 196v34M72 84v112M123 84v112M72 112h51M72 168h51M97 84v28M97 168v28M20 140h26M149 140h26';

const Leaf = ({ side }: { side: 'left' | 'right' }) => (
  <svg class={`door-leaf ${side}`} viewBox="0 0 195 420" preserveAspectRatio="none" aria-hidden="true">
    <path class="wood" d="M0 0h195v420H0z" />
    <path class="pane" d="M20 20h155v240H20z" />
    <path class="bars" d={FRAME} />
    <path class="panel" d="M18 280h159v120H18z" />
  </svg>
);
