/** What is won bit by bit: shards of heroes, fragments of equipment, and how many of them buy the whole. */
import type { ItemCount } from '#ui/rows/items';
import { heroNamed } from './cast.ts';
import { equipId } from './ids.ts';

/** Their ids are 20000 above those of the heroes. */
const shardOf = (hero: number): number => hero + 20_000;

export interface Whole {
  /** the hero or the piece */
  id: number;
  shard: number;
  price: number;
}

export const zhaoyun: Whole = { id: heroNamed('zhaoyun'), shard: shardOf(heroNamed('zhaoyun')), price: 80 };
export const lvbu: Whole = { id: heroNamed('lvbu'), shard: shardOf(heroNamed('lvbu')), price: 80 };
export const guanyu: Whole = { id: heroNamed('guanyu'), shard: shardOf(heroNamed('guanyu')), price: 80 };
/** the dragon blade */
export const blade: Whole = { id: equipId(7, 1, 1), shard: 20_101, price: 80 };

/** For the `cost` of an item's row. */
export function priceInShards(item: number): ItemCount[] | undefined {
  const whole = [zhaoyun, lvbu, guanyu, blade].find(({ id }) => id === item);
  return whole && [[whole.shard, whole.price]];
}
