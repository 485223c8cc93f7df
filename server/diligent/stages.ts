/** The ladder of stages, and the loot that gathers there. */
import { table } from '#framework/table';
import { route } from '#net/route';
import type { Diligent } from './diligent.ts';

/**
 * Collects the gathered loot and tries to win the next stage. A caller can repeat challenge while
 * it answers true, as each call wins at most one stage.
 */
const LINE = { type: 1 };

export async function takeLoot(me: Diligent): Promise<void> {
  await me.doing('loot', () => me.ask(route.claimFarmReward, { ...LINE, boss: false }));
}

export const fastLoot = (me: Diligent) =>
  me.doing('fast loot', async () => {
    if (me.document.counter.today.moppingFree || !me.isOpen('sweep')) return;
    await me.ask(route.moppingUp);
  });

/**
 * stageId 11 means 10 stages won. At stageId 10 with isPassLast set it is 10 as well, because that
 * stage is won but not yet left.
 */
const won = ({ document: { stage } }: Diligent): number => stage.stageId - 1 + Number(stage.isPassLast);

/** True when he has won the next one. */
export const challenge = (me: Diligent): Promise<boolean> =>
  me.doing('stages', async () => {
    // A stage already won must be left first; if the flag still stands afterwards, there is
    // nothing further to fight for.
    if (me.document.stage.isPassLast) await me.ask(route.passLastStage, LINE);
    const next = table.getFromGroup('stage', 1, me.document.stage.stageId, null);
    if (me.document.stage.isPassLast || !next || me.document.level < (next.openLv ?? 0)) return false;
    // The quick way is tried first. Only after a real fight does the boss's reward need its own
    // claim.
    if (!(await me.ask(route.farmBossFast, LINE))) {
      if (!(await me.fight(route.farmBoss, LINE))) return false;
      if (!(await me.ask(route.claimFarmReward, { ...LINE, boss: true }))) return false;
    }
    const award = table.getFromGroup('stageAward', 1, won(me), null);
    if (award) await me.ask(route.claimStageAward, { ...LINE, id: award.id });
    if (won(me) % 10 === 0) me.write(`has taken the fortress of stage ${won(me)}`);
    return true;
  });
