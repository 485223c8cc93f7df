/** The document of a player who has just arrived. */
import { itemIds } from '#framework/def/items';
import type { PlayerDocument } from '#framework/protocol';
import { beginFirstDays, followCalendar } from '#server/calendar';
import { household, type Member } from './household.ts';
import { openTimeOf } from './realms.ts';

/** His men have not been idle: the first chest is worth opening. */
const FIRST_LOOT = 5 * 60_000;

/** Two fight, and a third one waits for the place that is free. */
const heroes: Member[] = [{ hero: 'xuchu', team: 0 }, { hero: 'gongsunzan', team: 0 }, { hero: 'huangyueying' }];

export function freshDocument(
  now: number,
  userId: string,
  zoneId: number,
  openTime = openTimeOf(zoneId, now),
  arrived = now,
): PlayerDocument {
  const document: PlayerDocument = {
    userId,
    zid: userId,
    zoneId,
    nickName: '',
    level: 1,
    xp: 0,
    vip: 0,
    nvip: 0,
    title: 1,
    avatarId: 630005,
    headFrameId: 0,
    subName: { subNameId: 0, subNameExpire: 0 },
    ...household(heroes, [
      [itemIds.ITEM_GOLD, 10_000],
      [itemIds.ITEM_DIAMOND, 200],
      [itemIds.ITEM_HERO_EXP, 500],
    ]),
    embattleLastSelect: { main: ['main_1', 0] },
    fettEn: {},
    friendList: {},
    talent: { 1: 1 },
    openTime,
    claimLootTs: now - FIRST_LOOT,
    stage: { stageId: 1, isPassLast: false, stageClaimed: {}, stageDiamondCount: 0 },
    stage2: { stageId: 1, isPassLast: false, stageClaimed: {} },
    counter: { changeName: 0, today: {} },
    timer: {},
    stat: { rexp: 0 },
    vipPackage: { superGift: { 0: 1 } },
    card: {},
    activity: {},
    questTarget: { 1: [0] },
    questTitle: {},
    titleData: {},
    openKeysClaims: {},
    hideShop: { lifeTs: 0 },
    // the first hero whom somebody calls is one of the best
    recruit: { 1: {}, 3: { freeCount: 1, whc2: 1 }, 9: {}, 10: { freeCount: 1, whc2: 1, wholeHeroCount: 10 } },
    comb: {},
    dailyDungeon: {},
    dailyDungeonOpen: {},
  };
  beginFirstDays(document, arrived, now);
  followCalendar(document, now);
  return document;
}
