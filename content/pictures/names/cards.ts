/** Subscription cards: their titles, and prices as pictures. */
import { words } from '../../art/words.ts';
import type { Names } from '../plan.ts';

const PRICES = [12, 30, 68, 98, 128];

export default {
  card_title_11_png: words('金冠周卡', 'title', 56),
  card_title_12_png: words('银辉周卡', 'title', 56),
  card_title_13_png: words('玉璧月卡', 'title', 56),
  ...Object.fromEntries(PRICES.map((price) => [`price_${price}_png`, words(`${price}元`, 'title', 36)])),
} satisfies Names;
