/** The document of a player who has just arrived. */

import type { PlayerDocument } from '#framework/protocol';
import type { BagRecord } from '#items/records';
import { newHero } from '#server/bag';

const GOLD = 1;
const DIAMOND = 2;
const DAY = 86_400_000;

/** Bag records with the instance ids 1, 2, 3 and so on. */
export function bag(...records: BagRecord[]): Record<string, BagRecord> {
  return Object.fromEntries(records.map((record, i) => [String(i + 1), record]));
}

/** A formation whose first team are the heroes with the instance ids 1 to `count`. */
export function formation(count: number): Pick<PlayerDocument, 'embattle' | 'embattleSlot'> {
  const places = Array.from({ length: count }, (_, place) => place);
  return {
    embattle: { main_1: { 0: Object.fromEntries(places.map((place) => [place + 1, place])), 1: {} } },
    embattleSlot: { main_1: { 0: Object.fromEntries(places.map((place) => [place, String(place + 1)])), 1: {} } },
  };
}

export function freshDocument(now: number, userId: string, zoneId: number): PlayerDocument {
  return {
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
    ...formation(1),
    embattleLastSelect: { main: ['main_1', 0] },
    assist: { main_1: {} },
    fettEn: {},
    talent: {},
    openTime: now - 10 * DAY,
    claimLootTs: now,
    stage: { stageId: 1, isPassLast: false, stageClaimed: {}, stageDiamondCount: 0 },
    stage2: { stageId: 1, isPassLast: false, stageClaimed: {} },
    inventory: bag(newHero(630_011), { cid: GOLD, cnt: 10_000 }, { cid: DIAMOND, cnt: 200 }),
    counter: { changeName: 0, today: {} },
    timer: {},
    stat: { rexp: 0 },
    card: {},
    activity: {},
    questTitle: {},
    titleData: {},
    openKeysClaims: {},
    hideShop: { lifeTs: 0 },
  };
}
