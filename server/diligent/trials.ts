/** What is fought against the game itself: lanterns, tower, river of stars, abyss, ladders of heroes. Each until it gets too hard. */

import { ladderIds } from '#content/tables/ids';
import { table } from '#framework/table';
import { battlesOf, starsIn } from '#modes/campaign/rows';
import type { DungeonGrade } from '#modes/dungeon/rows';
import { route } from '#net/route';
import type { Diligent } from './diligent.ts';

/** Free fights and sweeps of the day, in the hardest grade that he can win. */
export const lightLanterns = (me: Diligent): Promise<void> =>
  me.doing('lanterns', async () => {
    if (!me.isOpen('dungeon')) return;
    const { document } = me;
    for (const [kind, { level, count }] of Object.entries(table.getAll('dailyType') ?? {})) {
      const id = Number(kind);
      // The rows have to run from the lowest grade to the highest, since find and findLast below
      // take the first and the last match.
      const grades = Object.values(table.getGroup('dailyDungeon', id) ?? {}).filter(
        ({ gradeLevel }) => gradeLevel <= document.level,
      );
      if (level > document.level || !grades.length) continue;
      // Read from the document at each call, so a victory in one round counts in the next.
      const won = (degree: number) => document.dailyDungeon[id]?.recordData[degree]?.progress === 1;
      let hasLost = false;
      for (let i = 0; i < count; i++) {
        // With grades 1 to 3 and the first two won, best is 2 and next is 3. Once 3 is won, or
        // after a defeat there, next is undefined and the remaining rounds sweep the best grade
        // that he has won. If he has lost and won none, there is no degree and the rounds end.
        const best = grades.findLast(({ grade }) => won(grade));
        const next: DungeonGrade | undefined = hasLost
          ? undefined
          : grades.find(({ grade }) => grade > (best?.grade ?? 0));
        const order = { id, degree: (next ?? best)?.grade };
        if (!order.degree) break;
        if (!next) await me.ask(route.challengeDailyDungeon, { ...order, isClean: true });
        else if (await me.fight(route.challengeDailyDungeon, { ...order, isClean: false })) {
          // The result is claimed before the record is read: whether the grade now counts as won
          // decides about the first reward and about further attempts.
          await me.ask(route.claimDailyDungeon, order);
          hasLost = !won(next.grade);
          if (!hasLost) await me.ask(route.claimDailyDungeonFirstReward, order);
        }
      }
    }
  });

export const sweepTower = (me: Diligent) =>
  me.doing('tower', async () => {
    if (!me.document.counter.today.killGeneralSweepFree) await me.ask(route.killGeneralSweep, { id: 1 });
  });

/** True for a new floor. */
export const climbTower = (me: Diligent): Promise<boolean> =>
  me.doing('tower', async () => {
    if (!me.isOpen('killGeneral')) return false;
    // Taken before the fight, so the diary names the floor that he fought on, whatever the
    // document says afterwards. Without a record he starts at 1.
    const { layers = 1 } = me.document.killGeneral?.[1] ?? {};
    const reply = await me.fight(route.killGeneralBattle, { id: 1, layer: layers });
    if (reply?.reward && layers % 10 === 0) me.write(`stands on floor ${layers} of the tower`);
    return !!reply?.reward;
  });

/** True for more stars. */
export const sailRiver = (me: Diligent): Promise<boolean> =>
  me.doing('river', async () => {
    const { document } = me;
    const before = starsIn(document.historyDungeon);
    const next = battlesOf(1).find(({ id }) => !document.historyDungeon?.[id]?.[0]);
    if (!next || !me.isOpen('historyDungeon')) return false;
    const stage = next.stages[0];
    if (!(await me.fight(route.challengeHistoryDungeon, { type: 1, id: next.id, stage }))) return false;
    await me.ask(route.historyDungeonClaimStarReward, { type: 1 });
    const stars = starsIn(document.historyDungeon);
    // Written when a new ten is reached: from 9 to 11 stars it is, from 11 to 13 it is not.
    if (Math.floor(stars / 10) > Math.floor(before / 10)) me.write(`has ${stars} stars of the river`);
    // A victory that adds no star gives false too.
    return stars > before;
  });

export const goDown = (me: Diligent): Promise<boolean> =>
  me.doing('abyss', async () => {
    if (!me.isOpen('abyssDungeon')) return false;
    const reply = await me.fight(route.abyssDungeonChallenge, { type: 1 });
    return !!reply?.reward;
  });

export const climbLadders = (me: Diligent): Promise<boolean> =>
  me.doing('hero ladders', async () => {
    if (!me.isOpen('heroesCome')) return false;
    let hasWon = false;
    for (const actId of Object.values(ladderIds)) {
      const reply = await me.fight(route.claimActivity, { actId, args: 'battle' });
      // The fight comes before this line, so one victory does not spare him the other ladders.
      hasWon ||= !!reply?.reward;
    }
    return hasWon;
  });
