/** Red packets of the lantern feast: whoever is glad hands one out, and twice a day the realm does. */
import { itemIds } from '#framework/def/items';
import type { ItemCount } from '#ui/rows/items';
import { week } from './calendar.ts';
import { lanternFeastIds } from './ids.ts';
import { table, texts } from './table.ts';

/**
 * Sets up two linked activities for the same week, one for packets handed out in the realm and one
 * for diamonds claimed at fixed hours, and exports the odds of a packet's shares. The weights add
 * up to 100, so each reads as a percentage: 50 diamonds come up in 2 of 100 shares.
 */
const { ITEM_ARMOR_STUFF, ITEM_DIAMOND, ITEM_HERO_SOUL } = itemIds;

/** What a share may be. */
export const shares: readonly { thing: ItemCount; weight: number }[] = [
  { thing: [ITEM_DIAMOND, 3], weight: 40 },
  { thing: [ITEM_DIAMOND, 8], weight: 20 },
  { thing: [ITEM_HERO_SOUL, 1], weight: 20 },
  { thing: [ITEM_ARMOR_STUFF, 1], weight: 18 },
  { thing: [ITEM_DIAMOND, 50], weight: 2 },
];

const { packets, hours } = lanternFeastIds;
/**
 * Used by both activities, so that the claims at fixed hours don't outlast the packets they are
 * related to.
 */
const runs = week(2);

export default [
  table('activity', [
    {
      ...{ id: packets, clientType: 'zoneRedPackage', name: '红包雨', runs, relateActs: [hours] },
      ...{ customCfg: { maxTimes: 20 }, midway: { claimTimes: 3 }, settled: { claimTimes: 11 } },
    },
    {
      ...{ id: hours, clientType: 'ActTimeClaim', runs },
      customCfg: {
        timeRange: [
          ['12:00', '14:00'],
          ['18:00', '20:00'],
        ],
        rewards: [[ITEM_DIAMOND, 10]],
      },
    },
  ]),
  texts({
    lbRedPacketTips: '有人充值，全服就下红包雨',
    lbRedPacketTips1: '{0} 喜气洋洋，撒下红包',
    lbRedPacketTips2: '{0} 与诸位同乐，撒下红包',
    lbRedPacketTips3: '{0} 祝各位灯节安康',
    lbRedPacketNum: '共{0}份，先到先得',
    lbRedPacketClaimMax: '活动期间可抢的次数已用完',
    lbRedPacketClaimed: '这个红包已经抢过了',
    lbRedPacketNoExist: '手慢了，红包已经抢光',
    lbNextClaimTime: '下次开启：{0}',
  }),
];
