declare module '#activity/offers/offers' {
  interface Offer {
    /** diamonds that a turn costs, and the most that come back */
    consume?: number;
    maxRewardCount?: number;
  }
}

export {};
