/** Spare heroes leave for the feast, a rare one comes: each offer has room for three slots and one reward. Who comes for the first offer can go for the third. */
import type { ExchangeRow } from '#festivals/exchange/records';
import { ITEM_CLASS, itemIds } from '#framework/def/items';
import { week } from './calendar.ts';
import { heroNamed } from './cast.ts';
import { midAutumnIds } from './ids.ts';
import { grouped, table } from './table.ts';

const { ITEM_EQUIP_RECRUIT, ITEM_HERO_SOUL } = itemIds;

/** Nothing crosses the screen. */
const CHAT = 3;

/** By the quality of heroes. */
const [FINE, RARE] = [1, 2];

const exchange: Omit<ExchangeRow, 'id' | 'actId'>[] = [
  {
    ...{ times: 2, toCostType: ITEM_CLASS.Hero, toCostHero: [[5, 2, FINE]] },
    fixedReward: [[heroNamed('huatuo'), 1]],
  },
  {
    ...{ times: 3, toCostType: ITEM_CLASS.Hero, toCostSame: [[heroNamed('jiangwei'), 3]] },
    ...{ cost: [[ITEM_HERO_SOUL, 24]], fixedReward: [[heroNamed('lvmeng'), 1]] },
  },
  {
    ...{ times: 1, toCostType: ITEM_CLASS.Hero, toCostSame: [[heroNamed('pangtong'), 1]], toCostHero: [[6, 1, RARE]] },
    ...{ cost: [[ITEM_HERO_SOUL, 32]], fixedReward: [[heroNamed('sunquan'), 1]] },
  },
  {
    ...{ times: 3, toCostType: ITEM_CLASS.EQUIP, toCostHero: [[5, 2, 0]] },
    fixedReward: [[ITEM_EQUIP_RECRUIT, 2]],
  },
];

export default [
  table('activity', [{ id: midAutumnIds.exchange, clientType: 'exchangeHero', name: '佳节交换', runs: week(4) }]),
  grouped('actExchangeHero', {
    [midAutumnIds.exchange]: exchange.map((row, i) => ({ id: i + 1, actId: midAutumnIds.exchange, ...row })),
  }),
  table('str', [{ ID: 'holidayExchangeHero', TEXT: '{1049|{0}}换来了{1}', broadcast: CHAT }]),
];
