declare module '#activity/offers/offers' {
  interface OfferRecord {
    /** by row: how many slips of it the player holds */
    coupons?: Record<string, number>;
  }
}

export {};
