/** Packages that the buyer puts together: one great thing and three smaller ones. */
import type { Offer } from '#activity/offers/offers';
import { itemIds } from '#framework/def/items';
import type { ItemCount } from '#ui/rows/items';
import { week } from './calendar.ts';
import { heroNamed } from './cast.ts';
import { offers } from './events.ts';
import { boxId, choiceIds, gemId } from './ids.ts';
import { payFor } from './packagePrices.ts';
import { priceOf } from './shops.ts';
import { table, texts, toast } from './table.ts';

const { ITEM_ARMOR_STUFF, ITEM_DIAMOND, ITEM_EQUIP_RECRUIT, ITEM_HERO_RECRUIT, ITEM_HERO_SOUL, ITEM_MOPPINGUP } =
  itemIds;

const SMALL = 3;

/** What one of them is worth is no whole number of diamonds. */
const MANY = 100;

/** As many of each thing as are worth that in diamonds, so that no choice is a wrong one. */
const worth = (diamonds: number, ...things: number[]): ItemCount[] =>
  things.map((thing) => [thing, Math.max(1, Math.round((MANY * diamonds) / priceOf([thing, MANY])))]);

const bag = (great: number, small: number): Pick<Offer, 'reward' | 'selectReward' | 'selectCnt'> => ({
  reward: worth(great, ITEM_HERO_RECRUIT, ITEM_EQUIP_RECRUIT, boxId(5)),
  selectReward: worth(small, ITEM_HERO_SOUL, ITEM_ARMOR_STUFF, ITEM_MOPPINGUP, boxId(2), gemId(1, 2), gemId(2, 2)),
  selectCnt: SMALL,
});

/** Of what is in them, where diamonds pay. */
const [TENTHS, SPARED] = [6, 0.6];
const FULL = 900;

export default [
  table('activity', [
    {
      ...{ id: choiceIds.chosen, clientType: 'chooseGift', name: '随心宝匣', runs: week(2), data: choiceIds.chosen },
      customCfg: { rule: 'chooseGiftRule', desc: 'chooseGiftDesc' },
    },
  ]),
  offers(choiceIds.chosen, [
    {
      name: '竹编小匣',
      ...bag(600, 100),
      cost: [ITEM_DIAMOND, FULL * SPARED],
      costOrigin: [ITEM_DIAMOND, FULL],
      discount: TENTHS,
      times: 2,
    },
    { name: '漆绘宝匣', ...bag(600, 100), chargeId: [payFor(30)], times: 3 },
    { name: '嵌玉宝匣', ...bag(1200, 280), chargeId: [payFor(68)], times: 2 },
    {
      ...{ name: '名将宝匣', ...bag(0, 310), chargeId: [payFor(98)], times: 1 },
      reward: ['zhugeliang', 'lvbu', 'sunquan'].map((name) => [heroNamed(name), 1] as const),
    },
  ]),
  texts({
    chooseGiftDesc: '重宝任选，小礼随心',
    chooseGiftRule:
      '每只宝匣可任选一件重宝，再搭配三件小礼。\n点匣中空位即可挑选，选好后再购买。\n每只宝匣可购次数有限，活动结束即止。',
    lbBuyLimit: '可购 {0}/{1}',
    lbBuy: '购买',
  }),
  table('msg', [toast(13010, '已经售罄'), toast(32100, '宝物还没有选齐'), toast(32150, '最多只能选{0}件')]),
];
