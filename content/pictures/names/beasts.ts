/** The tab of the beasts in the new year's hub. */
import { mainTab } from '../../art/words.ts';
import type { Names } from '../plan.ts';

export default { hub_feast_beast_png: mainTab('battle', '三兽闹春') } satisfies Names;
