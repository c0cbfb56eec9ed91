import type { ButtonChannel } from '../../items/channels.table';
import { fenceItem } from './black-fence';
import { consignItem } from './consign-item';

/** What a tap on a channel's button in the warehouse does with the piece. */
export const CHANNEL_BUTTON_ACTIONS: Readonly<Record<ButtonChannel, (id: string) => void>> = {
  auction: consignItem,
  black: fenceItem,
};
