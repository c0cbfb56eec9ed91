export type Channel = 'sell' | 'auction' | 'live' | 'priv';

type Bands = Record<Channel, readonly [low: number, high: number]>;

/** What a channel may pay, as a multiple of the direct sale price. */
export const CHANNEL_BAND: Bands = { sell: [1, 1], auction: [1, 4], live: [1, 3], priv: [1, 7] };

/** The same in a real-world save. */
export const RW_CHANNEL_BAND: Bands = { sell: [1, 1], auction: [1, 1.6], live: [1, 1.2], priv: [1, 7] };
