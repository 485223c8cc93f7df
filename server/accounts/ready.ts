/**
 * Accounts that already have a player. Every other name is a fresh account, whose player is made at its first login.
 */
import { allAnnounced } from '#city/unlock/announced';
import { heroNamed } from '#content/tables/cast';
import { teamPower } from '#content/tables/curves';
import { guideFinished } from '#content/tables/guide';
import { trainingLadders } from '#content/tables/modes/trainingLadders';
import { questAtStage } from '#content/tables/questTarget';
import { orderIds } from '#content/tables/recruitTasks';
import { deedId } from '#content/tables/title';
import { itemIds } from '#framework/def/items';
import type { PlayerDocument } from '#framework/protocol';
import { OneDay, OneHour } from '#framework/time/serverTime';
import { PRIVILEGE_CARD_ID } from '#modes/league/records';
import type { Climb } from '#modes/tower/records';
import { meetActivity } from '#server/calendar';
import { goodsUpTo } from '#server/levelShop';
import { missed } from '#server/missed';
import { offerOf } from '#server/offers';
import { chanceOf } from '../fight/chance.ts';
import { climbsAt, heroesOf, stageAt, talentsAt, titleAt } from './belongings.ts';
import { dungeonsOf } from './dungeon.ts';
import { payFirst } from './firstPayments.ts';
import { freshDocument } from './fresh.ts';
import { heartsAtFirst } from './friends.ts';
import { begunFunds, grownFunds } from './funds.ts';
import { leader, loyal } from './guilds.ts';
import { household } from './household.ts';
import { early, midway, rich } from './households.ts';
import { inTheMaze, knowsOfSecret } from './maze.ts';
import { openTimeOf } from './realms.ts';
import { inTheHunt } from './revolt.ts';
import { starsOn, trialsAt } from './trials.ts';

export interface ReadyRole {
  document: PlayerDocument;
  createTime: number;
  userData?: Record<string, unknown>;
}

/** The rewards of these offices have been taken. */
const paidUpTo = (title: number) =>
  Object.fromEntries(Array.from({ length: title }, (_, i) => [i + 1, { isClaim: true }]));

/** The awards of these stages have been taken; every fifth has one. */
const awardedUpTo = (stage: number) =>
  Object.fromEntries(Array.from({ length: Math.floor(stage / 5) }, (_, i) => [5 * (i + 1), true]));

/** So many floors of the tower are behind him. */
const climbed = (floors: number): Climb => ({ layers: floors + 1, layersMax: floors + 1, count: 0 });

/**
 * Whatever runs in his realm, he is in the middle of it, or is `rich` and has done nearly all; and he has done the orders at
 * the gate. `days`: since he came.
 */
function begun(
  now: number,
  days: number,
  userId: string,
  zoneId: number,
  first?: number,
  paid?: [yuan: number, daysOfGifts: number],
): PlayerDocument {
  const document = freshDocument(now, userId, zoneId, openTimeOf(zoneId, now, first), now - days * OneDay);
  for (const id of Object.keys(document.activity)) meetActivity(document, Number(id), userId === leader.id);
  if (paid) payFirst(document, ...paid);
  return { ...document, aquest: Object.fromEntries(orderIds.map((id) => [id, [-1]])) };
}

/** `day` is that of the first realm, where it is not the usual one. */
export const readyAccounts = (now: number, day?: number): Record<string, ReadyRole> => ({
  /** in his realm's first week; he has never paid */
  early: {
    createTime: now - 2 * OneDay,
    userData: { ...allAnnounced(), ...guideFinished() },
    document: {
      ...begun(now, 2, '100003', 3),
      ...household(early.heroes, early.things),
      ...inTheHunt(3, 28, now),
      nickName: '初出茅庐',
      level: 28,
      dailyDungeon: dungeonsOf(20),
      xp: 3000,
      title: 2,
      questTitle: { [deedId(2, 1)]: [-1], [deedId(2, 2)]: [-1], [deedId(2, 3)]: [1], [deedId(2, 4)]: [0] },
      titleData: paidUpTo(1),
      claimLootTs: now - 5 * OneHour,
      killGeneral: { 1: climbed(20) },
      historyDungeon: starsOn(1, 7, 1),
      stage: { stageId: 47, isPassLast: false, stageClaimed: awardedUpTo(40), stageDiamondCount: 10 },
      questTarget: { [questAtStage(46)]: [46] },
      counter: { changeName: 1, today: {} },
      basicSignData: { group: 1, count: 2, state: 'ready', r: 0 },
      nvip: 4,
      nvipFreePackets: { 1: 1, 2: 1 },
      stat: { rexp: 0, nrexp: 46 },
      shop: { levelShop: { goods: goodsUpTo(24, now - 2 * OneDay) } },
    },
  },
  /** in the middle of the game */
  midway: {
    createTime: now - 21 * OneDay,
    // two have come for his place in the arena
    userData: { ...allAnnounced(), ...guideFinished(), defCount: 2 },
    document: {
      ...begun(now, 21, '100001', 1, day, [128, 2]),
      ...household(midway.heroes, midway.things, midway.pieces),
      ...inTheHunt(1, 42, now),
      ...begunFunds(),
      // two of the sworn brothers fight together
      fettEn: { [heroNamed('guanyu')]: { 1: true } },
      // the next level opens two more
      talent: { 1: 4, 2: 2, 3: 1 },
      nickName: '常山子龙',
      level: 42,
      xp: 20_000,
      friendList: heartsAtFirst(),
      vip: 3,
      title: 4,
      // one more tax, and the next office waits
      questTitle: { [deedId(4, 1)]: [-1], [deedId(4, 2)]: [-1], [deedId(4, 3)]: [-1], [deedId(4, 4)]: [9] },
      titleData: paidUpTo(3),
      claimLootTs: now - 2 * OneHour,
      killGeneral: { 1: climbed(61) },
      // one star more, and the river is open further up
      historyDungeon: starsOn(1, 12, 2),
      abyssDungeon: { 1: { stage: 7, claims: { 3: true } } },
      gladiator: { topRank: 188 },
      // a chest waits in the first dungeon, and the last grade of the second one was too hard
      dailyDungeon: dungeonsOf(42, { 1: { 5: { progress: 1 } }, 2: { 5: { progress: 0 } } }),
      stage: { stageId: 58, isPassLast: false, stageClaimed: awardedUpTo(45), stageDiamondCount: 40 },
      questTarget: { [questAtStage(57)]: [57] },
      counter: { changeName: 1, today: {} },
      basicSignData: { group: 1, count: 11, state: 'ready', r: 0 },
      nvip: 5,
      stat: { rexp: 128, nrexp: 57 },
      vipPackage: { superGift: { 0: 0, 1: 0, 2: 1, 3: 1 } },
      vipFreePackets: { 0: 1, 1: 1 },
      nvipFreePackets: { 1: 1, 2: 1, 3: 1 },
      firstPay: { 1: 1, 2: 1, 46: 1 },
      firstFourPay: 1,
      // his month card still runs, the one for explorers is over, and that of the first ladder is for good
      card: {
        7: { endTime: now - 2 * OneDay },
        14: { endTime: now + 12 * OneDay, last: now - OneDay },
        [trainingLadders[1].fund]: { endTime: now + 99_000 * OneDay },
      },
      // the sales of earlier levels are over
      shop: { levelShop: { goods: goodsUpTo(39, now - 5 * OneDay) } },
      mysterious: {
        [now - OneHour]: offerOf(2, teamPower(42) * 0.8, now),
        [now - OneHour / 2]: offerOf(5, 0, now),
      },
      // one gift burns down, and one that he has paid for waits
      eventTimeLimitGift: { 7: { ts: now + 2 * OneHour }, 11: { ts: now - OneHour, isComplete: 1 } },
      recall: { 1: missed(42, '1', 2, 31), 2: missed(42, '2', 1, 1), 3: missed(42, '3', 2, 10) },
    },
  },
  /** has everything */
  rich: {
    createTime: now - 300 * OneDay,
    userData: { ...allAnnounced(), ...guideFinished(), ...knowsOfSecret },
    document: {
      ...begun(now, 300, leader.id, 1, day, [52_000, 3]),
      ...household(rich.heroes, rich.things),
      ...inTheHunt(1, 99, now),
      ...grownFunds(),
      ...inTheMaze(now),
      fettEn: { [heroNamed('liubei')]: { 1: true } },
      talent: { 1: 9, 2: 7, 3: 7, 4: 5, 5: 5, 6: 4, 7: 3, 8: 3, 9: 3, 10: 1, 11: 1, 12: 1 },
      nickName: '江东富甲',
      level: 99,
      vip: 15,
      nvip: 10,
      title: 12,
      questTitle: Object.fromEntries([1, 2, 3, 4].map((place) => [deedId(12, place), [-1]])),
      titleData: paidUpTo(11),
      claimLootTs: now - 12 * OneHour,
      friendList: heartsAtFirst(),
      killGeneral: { 1: climbed(177), 2: climbed(171) },
      historyDungeon: starsOn(1, 35, 1),
      historyDungeon2: starsOn(2, 34, 2),
      abyssDungeon: {
        1: { stage: 10, claims: { 3: true, 6: true, 10: true } },
        2: { stage: 10, claims: { 3: true, 6: true } },
        3: { stage: 8 },
      },
      gladiator: { topRank: 2 },
      gladiator2: { topRank: 3 },
      dailyDungeon: dungeonsOf(91, { 3: { 7: { progress: 1 } } }),
      stage: { stageId: 400, isPassLast: false, stageClaimed: awardedUpTo(390), stageDiamondCount: 999 },
      questTarget: {},
      stage2: { stageId: 120, isPassLast: false, stageClaimed: awardedUpTo(110) },
      card: {
        3: { endTime: now + 99_000 * OneDay, last: now - OneDay },
        7: { endTime: now + 5 * OneDay },
        [PRIVILEGE_CARD_ID]: { endTime: now + 20 * OneDay },
      },
      counter: { changeName: 2, today: {}, cardRwardNum: { 7: 1 } },
      stat: { rexp: 52_000, nrexp: 399 },
      // the last two gifts of his ladder are still to be had
      vipPackage: {
        superGift: { ...Object.fromEntries(Array.from({ length: 14 }, (_, vip) => [vip, 0])), 14: 1, 15: 1 },
      },
      firstPay: { 1: 1, 2: 1, 3: 1, 4: 1, 5: 1, 6: 1, 7: 1, 8: 1 },
      firstFourPay: 1,
      corps: { corpId: leader.guild },
      shop: { levelShop: { goods: goodsUpTo(89, now - 50 * OneDay) } },
      mysterious: { [now - OneHour]: offerOf(1, 100_000, now) },
      recall: { 1: missed(99, '1', 1, 40), 2: missed(99, '2', 1, 1) },
    },
  },
  /** has long been in a guild whose leader is silent */
  loyal: {
    createTime: now - 120 * OneDay,
    userData: { ...allAnnounced(), ...guideFinished() },
    document: {
      ...begun(now, 120, loyal.id, 1, day, [328, 3]),
      ...household(heroesOf(55, 'zhenji', chanceOf(1)), [
        [itemIds.ITEM_GOLD, 3_000_000],
        [itemIds.ITEM_DIAMOND, 2500],
        [itemIds.ITEM_HERO_EXP, 200_000],
      ]),
      nickName: '秉烛客',
      level: 55,
      vip: 5,
      nvip: 7,
      title: titleAt(55),
      titleData: paidUpTo(titleAt(55) - 1),
      talent: { 1: 1, ...talentsAt(55) },
      claimLootTs: now - 8 * OneHour,
      killGeneral: climbsAt(55),
      ...trialsAt(55),
      dailyDungeon: dungeonsOf(55),
      stage: {
        stageId: stageAt(55),
        isPassLast: false,
        stageClaimed: awardedUpTo(stageAt(55) - 5),
        stageDiamondCount: 99,
      },
      questTarget: {},
      counter: { changeName: 1, today: {} },
      stat: { rexp: 328, nrexp: stageAt(55) - 1 },
      corps: { corpId: loyal.guild },
    },
  },
});
