/**
 * A tap on a cell of a list tells of its thing. Rows may be filled again and again: each list listens once.
 */
import type { ItemTap, List } from '#engine/lists/list';
import { itemTap } from '../tap.ts';
import { HoverItem, hoverItem } from './hoverItem.ts';
import { setHover } from './setHover.ts';

/** What the cells of things show: [item, count], or what `awardToItem` makes of it. */
type Shown = readonly [item: number, ...more: unknown[]] | { cid: number };

const idOf = (shown: Shown): number => ('cid' in shown ? shown.cid : shown[0]);

const tell = ({ item, itemRenderer }: ItemTap<Shown>): void => hoverItem(itemRenderer, idOf(item));
const name = ({ item, itemRenderer }: ItemTap<Shown>): void => setHover(itemRenderer, new HoverItem(idOf(item)));

/** Heroes and equipment open the screens that they have. */
export const tellOfItems = (list: List): void => itemTap(list, tell);

/** Always in a tooltip, over which the player keeps his place. */
export const nameItems = (list: List): void => itemTap(list, name);
