// The shared components of all screens and dialogs.
export { Button, ButtonRow, Chips, Segments, Tool, Tools } from './buttons';
export { Growing, LazyRefreshList } from './Growing';
export { Icon } from './Icon';
export { InTurn } from './InTurn';
export { NumberPad } from './NumberPad';
export { Over } from './Over';
export { Panel } from './Panel';
export {
  Bar,
  Card,
  Chest,
  Drawer,
  EmptyNote,
  Facts,
  Heading,
  Line,
  Meter,
  PriceTag,
  Seal,
  Sheet,
  Toned,
  Total,
} from './paper';
export { Casket, Mark, Photo, Picture, Portrait } from './pictures';
export { plainText, RichText } from './RichText';
