import { runOffer } from '#activity/offers/offerSample';
import { questId } from '#content/tables/events';
import { masqueradeIds } from '#content/tables/ids';
import { def } from '#framework/def';
import { dispatchEvent } from '#framework/events';
import { kuser } from '#framework/kuser';

const { all, ring, lion } = masqueradeIds;

function carnival(tab: number): void {
  runOffer(ring, { stage: 4 } as object);
  runOffer(lion, {});
  runOffer(all, {});
  kuser.remote.apply({
    questActivity: Object.fromEntries([30, 4, -1, 60, 0, 12].map((progress, i) => [questId(lion, i + 1), [progress]])),
  });
  dispatchEvent(def.OPEN_CARNIVAL_FESTIVAL, tab);
}

export const carnivalRing = () => carnival(ring);
export const carnivalLion = () => carnival(lion);

for (const sample of [carnivalRing, carnivalLion]) Object.assign(sample, { seenAfter: 1500 });
