/** The dungeons of the day: fights and sweeps, the chests of first victories, and more challenges for diamonds. */
import { code } from '#framework/code';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { allocateReward, type LootRecord, newMergeReward } from '#modes/dungeon/loot';
import { costOf } from '#modes/dungeon/prices';
import type { DungeonGrade } from '#modes/dungeon/rows';
import { route } from '#net/route';
import { answer, type Routes } from '#server/answer';
import { grant, type ItemPair, spend } from '#server/bag';
import { flag, whole } from '#server/checks';
import { did } from '#server/deeds';
import { challengesLeft, kindIds } from '#server/dungeon';
import { type FightResult, fightFor } from '#server/fight/fightFor';
import { privilegesOf } from '#server/privileges';
import { eachMorning, todayOf } from '#server/today';
import { dayOf } from '#server/wallClock';
import { pay, watchedBy } from '#server/watchedFight';
import type { ItemCount } from '#ui/rows/items';

// The counts start from zero, but recordData is carried over, so victories and claimed chests are
// not forgotten overnight. A dungeon is only ever opened here, never closed, and one without a
// zoneOpenTime counts as due from day 0.
eachMorning('dungeon', (document, now) => {
  const day = dayOf(document.openTime, now);
  for (const id of kindIds()) {
    const { recordData = {} } = document.dailyDungeon[id] ?? {};
    document.dailyDungeon[id] = { count: 0, buyCount: 0, countPlus: 0, recordData };
    if (day >= (table.get('dailyType', id).zoneOpenTime ?? 0)) document.dailyDungeonOpen[id] = true;
  }
});

const paid = (items: readonly ItemCount[]): ItemPair[] => items.map(([id, count]) => [id, count]);

/** Why he can't enter. */
function refusal(document: PlayerDocument, id: number, grade: DungeonGrade | null): number {
  // The higher of the two levels decides: a grade of 20 in a dungeon of 15 needs 20.
  if (!grade) return code.FAIL;
  if (document.level < Math.max(grade.gradeLevel, table.get('dailyType', id).level)) return code.DUNGEON_LOCK;
  if (!document.dailyDungeonOpen[id]) return code.DUNGEON_OPEN;
  // OK has to be falsy, since the caller takes any truthy answer for a refusal.
  return challengesLeft(document, id) ? code.OK : code.DUNGEON_COUNT;
}

/** Each of the guards carries something, and who still stands has kept it. */
function lootOf({ showReward }: DungeonGrade, army: number, { win, left }: FightResult): LootRecord {
  const guards = Object.entries(table.getGroup('army', army) ?? {});
  // Bosses and soldiers each keep the order of the table, which ties the pile at index i to the
  // guard at index i further down.
  const [bosses, soldiers] = [true, false].map((isBoss) => guards.filter(([, row]) => !!row.isBoss === isBoss));
  // Shared out as if every guard had fallen; the slices below count on the piles of the bosses
  // coming first.
  const piles = allocateReward(showReward, [{ deadBoss: bosses.length, deadSoldier: soldiers.length }]);
  // Only a remaining strength of exactly 0 counts as fallen. A guard that isn't listed in the
  // result still stands.
  const hasFallen = ([key, { seq }]: (typeof guards)[0]) => left.defend[seq ?? key] === 0;
  const [boss, soldier] = [piles.slice(0, bosses.length), piles.slice(bosses.length)];
  if (win) return { boss, soldier };
  // In a defeat, a pile beyond the number of soldiers belongs to nobody and is dropped; a victory
  // hands it over with the rest.
  return {
    boss: boss.filter((_, i) => hasFallen(bosses[i])),
    soldier: soldier.filter((_, i) => soldiers[i] && hasFallen(soldiers[i])),
  };
}

export default {
  [route.challengeDailyDungeon]: answer({ id: whole, degree: whole, isClean: flag }, (call) => {
    const { payload, player, document, world } = call;
    const { id, degree, isClean } = payload;
    todayOf(player, document, world.now());
    const grade = table.getFromGroup('dailyDungeon', id, degree, null);
    const refused = refusal(document, id, grade);
    if (refused || !grade) return { code: refused };
    const kind = document.dailyDungeon[id];
    // A sweep needs an earlier victory at this degree. It uses up a challenge like a fight, but
    // its whole reward is granted at once.
    if (isClean) {
      if (kind.recordData[degree]?.progress !== 1) return { code: code.DUNGEON_SWEEP_TIPS };
      const reward = paid(grade.showReward);
      kind.count++;
      grant(document, reward);
      did(document, 'dungeon');
      return { reward };
    }
    const army = table.get('armyDungeon', grade.enemyConfig[0]).Army;
    // A fight that can't take place returns here, before the challenge is counted.
    const fight = fightFor({ player }, { armies: [army] }, { timeLimit: grade.passTime });
    if ('code' in fight) return fight;
    // Only one fight is held for a player, so the previous one has to be settled before the new
    // one takes its place.
    const watched = watchedBy(player);
    pay(watched.fight, document); // he has never asked for the last one
    const loot = lootOf(grade, army, fight);
    kind.count++;
    // Written on dailyDungeon itself, beside the dungeons; it is not the recordData that each of
    // them keeps for its degrees.
    document.dailyDungeon.recordData = { reward: loot };
    // The reply carries only the battle. The loot waits here until claimDailyDungeon asks for it
    // or the next fight settles it.
    watched.fight = { id, degree, win: fight.win, reward: newMergeReward(loot).reward, isPaid: false };
    did(document, 'dungeon');
    return { battleReport: { reps: [fight.battle] } };
  }),

  [route.claimDailyDungeon]: answer({ id: whole, degree: whole }, ({ payload, player, document }) => {
    const { fight } = watchedBy(player);
    // The claim has to name the very dungeon and degree of the fight that is held. Without one,
    // fight?.id is undefined and matches no number.
    if (fight?.id !== payload.id || fight.degree !== payload.degree) return { code: code.CANT_CLAIM };
    pay(fight, document);
    return { reward: fight.reward };
  }),

  [route.claimDailyDungeonFirstReward]: answer(
    { id: whole, degree: whole },
    ({ payload: { id, degree }, document }) => {
      // The chest needs a victory on record and is given once; the mark stays, as mornings keep
      // recordData.
      const record = document.dailyDungeon[id]?.recordData[degree];
      if (record?.progress !== 1 || record.isFirstClaim) return { code: code.CANT_CLAIM };
      record.isFirstClaim = true;
      const reward = paid(table.getFromGroup('dailyDungeon', id, degree).firstReward);
      grant(document, reward);
      return { reward };
    },
  ),

  [route.dailyDungeonBuyCount]: answer({ id: whole, count: whole }, ({ payload, player, document, world }) => {
    const { id, count } = payload;
    const now = world.now();
    todayOf(player, document, now);
    // An id that is not in the table gives null here and is refused before any price is worked
    // out.
    const kind = table.get('dailyType', id, null) && document.dailyDungeon[id];
    if (!kind || count < 1) return { code: code.FAIL };
    // Each dungeon has a limit of its own, for id 2 under dailyDungeonBuyAdd2. Where the privilege
    // is missing the limit is 0 and nothing is sold.
    const most = privilegesOf(document, now)(`dailyDungeonBuyAdd${id}`) ?? 0;
    // With a limit of 3 and 2 bought, a request for 2 more is refused as a whole, while 1 still
    // fits.
    if (kind.buyCount + count > most) return { code: code.DUNGEON_COUNT_NO };
    // The price depends on how many were bought before, so it is worked out while buyCount still
    // has its old value.
    const short = spend(document, paid(costOf(id, kind.buyCount)(count)));
    if (short) return short;
    kind.buyCount += count;
    kind.countPlus += count;
    return {};
  }),
} satisfies Routes;
