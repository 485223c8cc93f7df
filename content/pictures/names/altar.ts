/** The ranks in which gifts mount the boards, and the light behind them. */
import { words } from '../../art/words.ts';
import type { Names } from '../plan.ts';

const ranks = ['百夫长', '校尉', '都尉', '先锋', '上将', '元帅'];

export default {
  ...Object.fromEntries(ranks.map((rank, i) => [`altar_rank_${i + 1}_png`, words(rank, 'gold', 30)])),
  altar_light_png: 'halo-gold',
} satisfies Names;
