/*
 * Builds the beasts' views with invented progress, so that they can be looked at without a server.
 * The builders go through meet, which writes the activity records, gives the manager its knowledge
 * of the beasts and replaces its two requests with local answers. The view is made after that,
 * because it reads the manager at once.
 */
import { duel } from '#battle/fakeDuel';
import { decode } from '#battle/record/decode';
import { newYearIds } from '#content/tables/ids';
import { itemIds } from '#framework/def/items';
import { kuser } from '#framework/kuser';
import { getServerTime, OneDay, OneSecond } from '#framework/time/serverTime';
import type { LadderEntry } from '#player/boards/records';
import { dbUserBasic } from '#player/records/playerRecords';
import { PanelHoliday3 } from '../hubs/hubs.ts';
import type { HolidayBossManager } from './holidayBossManager.ts';
import { PanelHolidayBossKill } from './panelHolidayBossKill.ts';
import { PanelHolidayBossRank } from './panelHolidayBossRank.ts';
import { PanelHolidayBossReward } from './panelHolidayBossReward.ts';
import { type BossData, type BossRecord, bossesOf } from './records.ts';
import { PanelHolidayBossBattleResult, SceneHolidayBossBattle } from './sceneHolidayBossBattle.ts';
import type { TabHolidayBoss } from './tabHolidayBoss.ts';

const { hub, beast } = newYearIds;
const LIFE = 240_000_000;
const NAMES = ['青梅煮酒', '云中客', '卧龙岗散人', 'Zilong', '江东富甲'];

/** It is the third day. `left`: of the life of each beast. */
function meet(left: readonly number[], record: BossRecord = {}): HolidayBossManager {
  const now = getServerTime() / OneSecond;
  const times = { b: now - 10, e: now + (4.2 * OneDay) / OneSecond, state: 1 };
  // The sample's own record is spread last, so its values win over these.
  const mine = { fightTimes: 1, damage: 1_500_000, damageClaims: { 1: 1 }, ...record };
  // The activities already known are carried over, so that the hub and the beasts are added to
  // them.
  const activity = { ...kuser.remote.fetch('activity', {}), [hub]: times, [beast]: { ...times, record: mine } };
  kuser.remote.apply({ activity });
  const manager = kuser.activityMan.getActivity(beast) as HolidayBossManager;
  // A part of 0.52 gives 124,800,000 of 240,000,000. The levels rise from 96 with the position.
  const bosses = Object.fromEntries(left.map((part, i) => [i + 1, { hp: part * LIFE, hpMax: LIFE, level: 96 + i }]));
  // Damage of 1,500,000 reaches the first two limits. Tier 1 is claimed in the usual record, so
  // tier 2 waits.
  const known: BossData = { bosses, damageLimits: { 1: 220_000, 2: 880_000, 3: 1_980_000, 4: 3_300_000 } };
  // Comes after the record has been applied, since learn works out the dots from both.
  manager.learn(known);
  // in place of the server
  manager.queryBoss = (done, answered) => {
    answered?.();
    done();
  };
  const place = (uid: string, pos: number, val: number): LadderEntry => ({ uid, pos, val, worshipNum: 0 });
  // The ids are the ones used in the ladder below, so that each place there has a name.
  for (const [i, nickName] of NAMES.entries())
    dbUserBasic.setData(`beast${i}`, { userId: `beast${i}`, nickName, level: 90 - i });
  manager.borad.request = (_age, done) => {
    // The damage falls by 9,300,000 a place, from 86,420,000 to 49,220,000.
    manager.borad.topLadders = NAMES.map((_, i) => place(`beast${i}`, i + 1, 86_420_000 - i * 9_300_000));
    manager.borad.myLadders = [place(kuser.remote.data.userId ?? '', 18, 1_500_000)];
    done();
  };
  return manager;
}

/**
 * Returns a function, so the data is put in place when the sample is shown and not when the module
 * loads.
 */
const page = (left: readonly number[], record?: BossRecord) => () => {
  meet(left, record);
  return new PanelHoliday3(kuser.activityMan.getActivity(hub) as never, beast);
};

export const beastsGone = page([0, 0, 0], { fightTimes: 3 });
export const beastWaits = () => {
  const panel = page([0.3, 1, 1])();
  // The slide waits until the panel is on the stage and 300 ms have passed, since it needs the
  // content of the first tab.
  panel.once('enterStage', () =>
    panel.setTimeout(() => (panel.viewStack.contentOf(0) as TabHolidayBoss).slide(1), null, 300),
  );
  return panel;
};
/** Others strike it: `npm run film beastAlive`. */
export const beastAlive = () => {
  const panel = page([0, 0.52, 1])();
  panel.once('enterStage', () => {
    const blow = (i: number) => {
      // Each blow takes one hundredth of the full life: the eighth leaves 0.44 of it, which is
      // 105,600,000.
      const hp = Math.round((0.52 - 0.01 * i) * LIFE);
      (panel.viewStack.contentOf(0) as TabHolidayBoss).onBlow({ id: 2, hp, userId: 'other', nickName: NAMES[i % 5] });
    };
    // One blow every 350 ms, so that they are seen one after the other; the last falls after 2.8
    // seconds.
    for (let i = 1; i < 9; i++) panel.setTimeout(() => blow(i), null, 350 * i);
  });
  return panel;
};

export const beastGifts = () => new PanelHolidayBossKill(meet([0, 0.52, 1]));
/**
 * No beast has fallen here, so there is no gift to claim.
 */
export const beastStands = () => new PanelHolidayBossKill(meet([0.4, 1, 1]));
export const beastWounds = () => new PanelHolidayBossReward(meet([0, 0.52, 1]));
export const beastRanking = () => new PanelHolidayBossRank(meet([0, 0.52, 1]));

export const beastFight = () => {
  const activity = meet([0, 0.52, 1]);
  const [{ armyId }] = bossesOf(activity);
  return new SceneHolidayBossBattle(51, decode(duel()), 271_123, LIFE, [], activity, armyId, 97);
};
/**
 * 271,123 of 240,000,000 is about 0.11%, so the text agrees with the number beside it.
 */
export const beastFought = () =>
  new PanelHolidayBossBattleResult([[itemIds.ITEM_HERO_SOUL, 3]], 271_123, '0.11%', meet([0, 0.52, 1]));

for (const sample of [beastAlive, beastWaits, beastsGone, beastWounds, beastRanking]) {
  Object.assign(sample, { seenAfter: 2500 });
}
