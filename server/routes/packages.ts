/** Packages of the day, of the week, and of a hero. What has no price is claimed. */
import { isFree, packagesOf } from '#festivals/packages/records';
import { code } from '#framework/code';
import { route } from '#net/route';
import { answerActivity, runningActivity } from '#server/activities';
import { answer, type Routes } from '#server/answer';
import { grant } from '#server/bag';
import { whole } from '#server/checks';
import { fightFor } from '#server/fight/fightFor';
import { countPackage, pairs, refusePackage, sellPackages } from '#server/packages';

for (const clientType of ['dailySpeciaPackage', 'weeklySpeciaPackage']) {
  sellPackages(clientType);

  answerActivity(clientType, whole, ({ activity, row, document, payload }) => {
    const offer = packagesOf(row).find(({ id }) => id === payload.args);
    if (!offer || !isFree(offer)) return { code: code.FAIL };
    const refusal = refusePackage(offer, activity, document);
    if (refusal) return { code: refusal };
    countPackage(offer, activity);
    const reward = pairs(offer.rewards);
    grant(document, reward);
    return { reward };
  });
}

sellPackages('heroPackage');

export default {
  /** His fight is always the same: the one in which he shows what he can do. */
  [route.showHeroPackage]: answer({ actId: whole, subId: whole }, ({ payload: { actId, subId }, document, world }) => {
    const running = runningActivity(document, actId, world.now());
    const offer = running && packagesOf(running.row).find(({ id }) => id === subId);
    if (!offer?.attArmyId || !offer.defArmyId) return { code: code.FAIL };
    const fight = fightFor({ armies: [offer.attArmyId] }, { armies: [offer.defArmyId] }, { seed: offer.seed ?? 1 });
    return 'code' in fight ? fight : { battle: fight.battle };
  }),
} satisfies Routes;
