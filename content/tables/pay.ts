/** What is sold for money, for each pay channel. */
import { grouped } from './table.ts';

const product = (id: number, pay: number) => ({
  id,
  pay,
  currency: '元',
  amount: 1,
  zid: `yanhai.product.${id}`,
  coinAmount: pay,
});

export default grouped('pay', {
  default: [6, 30, 68, 98, 128, 198, 328, 648].map((price, i) => product(i + 1, price)),
});
