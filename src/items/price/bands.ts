import { type Band, CHANNELS, type Channel, type ChannelRow } from '../channels.table';

const bandsOf = (economy: 'regular' | 'realWorld') =>
  Object.fromEntries(
    Object.entries<ChannelRow>(CHANNELS).map(([key, { band }]) => [key, band?.[economy] ?? [1, 1]]),
  ) as Record<Channel, Band>;

/** The price range of each channel, as multiples of the direct sale price. */
export const CHANNEL_BAND = bandsOf('regular');

/** The same in a real-world save. */
export const RW_CHANNEL_BAND = bandsOf('realWorld');
