/**
 * Accounts that already have a player. Every other name is a fresh account, whose player is made at its first login.
 */

import type { PlayerDocument } from '#framework/protocol';
import { newHero } from '#server/bag';
import { bag, formation, freshDocument } from './fresh.ts';

export interface ReadyRole {
  document: PlayerDocument;
  createTime: number;
  power?: number;
  userData?: Record<string, unknown>;
}

const HOUR = 3_600_000;
const DAY = 24 * HOUR;

/** What they were told long ago. */
const announced = { unlock_post: 1 };

export const readyAccounts = (now: number): Record<string, ReadyRole> => ({
  /** in the middle of the game */
  midway: {
    createTime: now - 8 * DAY,
    power: 86_000,
    userData: { ...announced },
    document: {
      ...freshDocument(now, '100001', 1),
      nickName: '常山子龙',
      level: 42,
      xp: 1200,
      vip: 3,
      title: 4,
      ...formation(2),
      claimLootTs: now - 2 * HOUR,
      stage: { stageId: 58, isPassLast: false, stageClaimed: { 10: true }, stageDiamondCount: 40 },
      inventory: bag(
        newHero(630011, { level: 42, star: 3 }),
        newHero(630005, { level: 40, star: 2 }),
        { cid: 1, cnt: 850_000 },
        { cid: 2, cnt: 1600 },
        { cid: 8, cnt: 3 },
      ),
      counter: { changeName: 1, today: {} },
      stat: { rexp: 30 },
    },
  },
  /** has everything */
  rich: {
    createTime: now - 9 * DAY,
    power: 9_900_000,
    userData: { ...announced },
    document: {
      ...freshDocument(now, '100002', 1),
      nickName: '江东富甲',
      level: 99,
      vip: 15,
      nvip: 5,
      title: 12,
      ...formation(2),
      claimLootTs: now - 12 * HOUR,
      stage: { stageId: 400, isPassLast: false, stageClaimed: {}, stageDiamondCount: 999 },
      stage2: { stageId: 120, isPassLast: false, stageClaimed: {} },
      inventory: bag(
        newHero(630011, { level: 99, star: 20 }),
        newHero(630005, { level: 99, star: 20 }),
        { cid: 1, cnt: 999_999_999 },
        { cid: 2, cnt: 9_999_999 },
        { cid: 8, cnt: 999 },
        { cid: 77, cnt: 5 },
      ),
      counter: { changeName: 2, today: {} },
      stat: { rexp: 20_000 },
      corps: { corpId: '1' },
    },
  },
});
