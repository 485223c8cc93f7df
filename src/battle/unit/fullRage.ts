import { getConst } from '#framework/lookups';
import { unitOf } from '#ui/rows/items';

/** What a hero's rage grows to, by his job. */
export const fullRage = (hid: number): number | undefined => getConst<number[]>('MAX_RAGE', [])[unitOf(hid).job];
