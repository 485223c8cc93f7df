/** What can be made many at once: how much there is of a quality, what each costs in gold, and how it is asked for. */
import { sum } from '#framework/helpers/lists';
import { kuser } from '#framework/kuser';
import { getCStr } from '#framework/lookups';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import type { ItemCount } from '#ui/rows/items';
import { countSpare, kinds, TabType } from './kinds.ts';

type Made = (reply: { code: number; reward?: ItemCount[] }) => unknown;

interface Batch {
  name(): string;
  prompt(): string;
  count(quality: number): number;
  gold(quality: number): number;
  ask(quality: number, num: number, done: Made): void;
}

function compounded(tab: keyof typeof kinds, text: string): Batch {
  const { type, isEgg, name } = kinds[tab];
  return {
    name,
    prompt: () => str('lbSelectHeroLevel', getCStr(text, '')),
    count: (quality) => countSpare(tab, quality),
    gold: (quality) => table.getFromGroup('makeConf', type, quality, null)?.cost[0][1] ?? 0,
    ask: (quality, num, done) => requestOnce(route.multiMake, { type, quality, num, isEgg }, done),
  };
}

/** What stones of a quality become. */
const nextStone = (quality: number): number => 1_010_000 + quality;
const stoneName = (): string => getCStr('lbRuneMaterial', '');

/** What feeds runes is bought with five of the quality below. */
const stones: Batch = {
  name: stoneName,
  prompt: () => str('lbSelectRuneLevel', stoneName()),
  count: (quality) =>
    sum(kuser.inventory.itemRunicExpList.value.map(({ cdata, cnt }) => (cdata.quality === quality ? cnt : 0))),
  gold: (quality) => table.get('item', nextStone(quality), null)?.cost?.[1]?.[1] ?? 0,
  ask: (quality, count, done) => requestOnce(route.itemBuy, { cid: nextStone(quality), count }, done),
};

/** No screen offers it. */
export const STONES = 3;

export const batches = {
  [TabType.Hero]: compounded(TabType.Hero, 'lbHero'),
  [TabType.Egg]: compounded(TabType.Egg, 'lbEgg'),
  [TabType.Armor]: compounded(TabType.Armor, 'armorSelectText2'),
  [STONES]: stones,
} as const;
