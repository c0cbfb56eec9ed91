export interface AuctionVenue {
  name: string;
  /** Added to the commission rate. */
  commAdd: number;
  /** Factor on the hammer price. */
  ceil: number;
  /** Minimum reputation. */
  repReq: number;
  desc: string;
}

/** The auction house's venues, in the order of their buttons. */
export const AUCTION_VENUES: Record<string, AuctionVenue> & { fine: AuctionVenue } = {
  public: { name: '大众场', commAdd: 0.04, ceil: 1, repReq: 0, desc: '门槛低、买家杂，溢价有限，但好上拍' },
  fine: { name: '精品场', commAdd: 0, ceil: 1.1, repReq: 0, desc: '精选买家池，溢价更高' },
  night: { name: '夜场', commAdd: -0.04, ceil: 1.3, repReq: 20, desc: '藏家私洽，尖货溢价最高，需声望≥20' },
};
