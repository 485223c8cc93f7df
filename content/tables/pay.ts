/** What is sold for money, for each pay channel. */
import { grouped } from './table.ts';

const PACK = 1;
const DIAMONDS = 10;

/** A pack of diamonds; `extra` comes with every purchase but the first one, which doubles it. */
const pack = (id: number, pay: number, extra?: number, isFirstStep = false) => ({
  id,
  type: PACK,
  order: id,
  icon: `hoard-${id}_png`,
  pay,
  currency: '元',
  amount: pay * DIAMONDS,
  first: pay * DIAMONDS,
  firstFour: isFirstStep ? 3 * pay * DIAMONDS : undefined,
  extra,
  zid: `yanhai.product.${id}`,
  coinAmount: pay,
});

export default grouped('pay', {
  default: [
    pack(1, 6, undefined, true),
    pack(2, 30, 20, true),
    pack(3, 68, 50),
    pack(4, 98, 80),
    pack(5, 128, 120),
    pack(6, 198, 200),
    pack(7, 328, 380),
    pack(8, 648, 900),
  ],
});
