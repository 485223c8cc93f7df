/** Fights with other players: the arena, the training ladders, the league. */

import type { ArenaView } from '#modes/arena/arenas';
import { stepsOf as leagueStepsOf } from '#modes/league/records';
import { type LadderKind, ladderKeys, rowOf, stepsOf } from '#modes/training/ladders';
import { route } from '#net/route';
import { attemptsLeft } from '#server/arena';
import type { Diligent } from './diligent.ts';

/**
 * Spends the day's attempts against other players in three modes, each its own step that returns
 * at once while the mode is closed. All follow one pattern: choose an opponent or ask for a match,
 * fight, look at the document or the reply again, and go on until attempts, places or luck run
 * out. Rewards for steps reached are claimed after the fights, so that fresh wins count.
 */
const ONE = { type: 1 };

/** The nearest above him first; who has beaten him is left alone. */
export const fightInArena = (me: Diligent): Promise<void> =>
  me.doing('arena', async () => {
    if (!me.isOpen('gladiator')) return;
    // How many of the nearest rivals to pass over. It grows by one after a fight that did not
    // improve the rank and returns to 0 after one that did.
    let dare = 0;
    while (attemptsLeft(me.document, 1) > 0) {
      const { gladiatorQuery } = await me.send(route.gladiatorQuery, ONE, 0);
      const { myRank, opponentList } = gladiatorQuery as ArenaView;
      const above = opponentList.filter(({ rank }) => Number(rank) < myRank).reverse();
      // At rank 50 with rivals at 20, 30, 45 and 60, the order above is 45, 30, 20; dare 1 picks
      // 30. When nobody is left above, the last of the list is taken, here 60.
      const rival = above[dare] ?? opponentList.at(-1);
      if (!rival || !(await me.fight(route.gladiatorChallenge, { ...ONE, id: rival.uid }))) return;
      const { gladiatorQuery: after } = await me.send(route.gladiatorQuery, ONE, 0);
      dare = (after as ArenaView).myRank < myRank ? 0 : dare + 1;
    }
  });

const KINDS = [1, 3] as const satisfies LadderKind[];

export const raid = (me: Diligent): Promise<void> =>
  me.doing('training ladders', async () => {
    for (const type of KINDS) {
      const record = me.document.training?.[type];
      if (!record || !me.isOpen(ladderKeys[type])) continue;
      const free = rowOf(record.season, type).freeTimes;
      // Starts from the battles already fought today, so a second visit uses just what remains of
      // the free ones.
      for (let i = me.document.counter.today.training?.[type]?.battleNum ?? 0; i < free; i++) {
        const rivals = Object.entries(me.document.training?.[type]?.enemyDict ?? {});
        const next = rivals.findLast(([, { dead }]) => !dead);
        if (!next) {
          await me.ask(route.trainingRefresh, { type });
          // A refresh is no battle; this cancels the loop's own increment.
          i--;
          continue;
        }
        // The break leaves the battles of this ladder alone; its steps below are still claimed.
        if (!(await me.fight(route.trainingBattle, { type, userId: next[0] }))) break;
        await me.ask(route.trainingSelectReward, { type });
      }
      for (const { id, progress } of stepsOf(record.season, type))
        if (progress <= (me.document.training?.[type]?.winNum ?? 0))
          await me.ask(route.trainingClaimFree, { type, id });
    }
  });

/** As long as a place for a box is free. */
export const fightInLeague = (me: Diligent): Promise<void> =>
  me.doing('league', async () => {
    if (!me.isOpen('hegemony')) return;
    const slots = () => Object.entries(me.document.hegemony?.boxDict ?? {});
    // Boxes with a time are claimed before the fights, as the places they free decide whether any
    // fight is worthwhile.
    for (const [idx, { time }] of slots()) if (time) await me.ask(route.hegemonyBoxClaim, { idx: Number(idx) });
    for (let lost = 0; lost < 2 && slots().some(([, { box }]) => !box); ) {
      const reply = await me.fight(route.hegemonyChallenge);
      if (!reply) return;
      // A reply without a new box counts as lost. Wins do not reset the count, so the second such
      // fight ends the loop.
      if (reply.hegemonyNewBoxIdx === undefined) lost++;
    }
    // Just one waiting box is set to unlock, the first without a time.
    const [waiting] = slots().filter(([, { box, time }]) => box && !time);
    if (waiting) await me.ask(route.hegemonyBoxUnlock, { idx: Number(waiting[0]) });
    const { area = 0, season = 0, score = 0 } = me.document.hegemony ?? {};
    for (let id = 1; id <= area; id++) {
      for (const step of leagueStepsOf(id, season)) {
        // Claims are recorded under area and flag together: flag 30 of area 2 is "2_30".
        if (step.score <= score && !me.document.hegemony?.scoreClaimedFree[`${id}_${step.flag}`])
          await me.ask(route.hegemonyScoreClaim, { id, score: step.flag });
      }
    }
  });
