/** Ladders of stages: of heroes and equipment, and those of the factions in their camps. */
import type { CampStage } from '#festivals/camps/countryTraining';
import type { Climb } from '#festivals/ladders/rows';
import { code } from '#framework/code';
import { table } from '#framework/table';
import { answerActivity } from '#server/activities';
import { oneOf, whole } from '#server/checks';
import { did } from '#server/deeds';
import { fightStage } from '#server/fight/fightStage';

// Both kinds of ladder share one handler; the id of the activity's row picks the stages.
for (const clientType of ['heroCome', 'CarnivalFestivalBoss']) {
  answerActivity(clientType, oneOf('battle'), (call) => {
    const { activity, row, document } = call;
    const climb: Climb = activity.record ?? {};
    // Without a record the climb begins at stage 1, and `stage` is the one to fight next.
    const { stage = 1, rip } = climb;
    const next = table.getFromGroup('heroesComeStage', row.id, stage, null);
    if (!next?.army || rip) return { code: code.FAIL };
    // The record moves on only in this callback, so a lost fight leaves the player at the same
    // stage.
    return fightStage(call, { army: next.army, reward: next.reward }, () => {
      activity.record = { ...climb, stage: stage + 1 };
      did(document, 'ladder');
    });
  });
}

interface Cleared {
  /** stages, by faction */
  stage?: Record<string, number>;
}

answerActivity('countryTraining', whole, (call) => {
  const { activity, row, payload } = call;
  const country = payload.args;
  const { stage = {} }: Cleared = activity.record ?? {};
  // Here the number counts the stages already cleared, unlike above: no entry means 0, and stage 1
  // comes next.
  const cleared = Object.hasOwn(stage, country) ? stage[country] : 0;
  const camps = table.getGroup('countryTraining', row.data ?? 0) ?? {};
  const next: CampStage | undefined = Object.hasOwn(camps, country) ? camps[country][cleared + 1] : undefined;
  if (!next) return { code: code.FAIL };
  return fightStage(call, next, () => {
    // The other factions are copied along: from 1 at 1 and 3 at 1, a victory against 3 leaves 1 at
    // 1 and 3 at 2.
    activity.record = { ...activity.record, stage: { ...stage, [country]: cleared + 1 } };
  });
});
