import type { ButtonChannel } from '../../items/channels.table';
import { fenceItem } from './black-fence';
import { consignItem } from './consign-item';

/** What the channel buttons in the warehouse do, by channel. */
export const CHANNEL_BUTTON_ACTIONS: Readonly<Record<ButtonChannel, (id: string) => void>> = {
  auction: consignItem,
  black: fenceItem,
};
