/** Packages of the day, of the week, and of a hero. What has no price is claimed. */
import { isFree, packagesOf } from '#festivals/packages/records';
import { code } from '#framework/code';
import { answerActivity } from '#server/activities';
import { grant } from '#server/bag';
import { whole } from '#server/checks';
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
