/** A row of "pay": one thing that is sold for so many yuan. Vouchers pay for it too. */
export const payRow = (id: number, type: number, pay: number) => ({
  id,
  type,
  pay,
  /** before a discount */
  origin: pay,
  currency: '元',
  zid: `yanhai.product.${id}`,
  coinAmount: pay,
});
