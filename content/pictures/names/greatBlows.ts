/** The names of great blows, for the banner that opens with them. */

import { greatBlows } from '../../art/figures/greatBlows.ts';
import { words } from '../../art/words.ts';
import type { Names } from '../plan.ts';

/** What the banner has room for. */
const [HEIGHT, WIDTH] = [76, 360];

export default Object.fromEntries(
  Object.entries(greatBlows).map(([figure, [name]]) => [
    `blow-${figure}_png`,
    { ...words(name, 'title', HEIGHT), width: WIDTH },
  ]),
) satisfies Names;
