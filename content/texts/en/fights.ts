/** Skills of fights. */
import { greatBlows } from '../../art/figures/greatBlows.ts';
import { greatBlowOf, strikeTells, ways } from '../../tables/fights/ways.ts';

export default {
  ...Object.fromEntries(Object.values(greatBlows)),
  ...Object.fromEntries(ways.flatMap((figure) => [strikeTells(figure), greatBlowOf(figure).tells])),

  普通攻击: 'Strike',
};
