/** What the rows of the festivals' recharges say besides. */
declare module '#activity/offers/offers' {
  interface Offer {
    /** the activity */
    data?: number;
    /** the whole sum that reaches it, where the offer has one */
    m?: number;
    /** rows of "pay": the purchase that it counts or sells */
    chargeId?: readonly number[];
  }
}

export {};
