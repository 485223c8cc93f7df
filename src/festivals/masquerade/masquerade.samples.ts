/*
 * Shows the carnival hub with one of its four tabs in front. Every sample goes through `carnival`,
 * which first runs the five activities, then puts the quest progress into the document, and last
 * sends the event that opens the hub.
 */
import { runOffer } from '#activity/offers/offerSample';
import { questId } from '#content/tables/events';
import { masqueradeIds } from '#content/tables/ids';
import { def } from '#framework/def';
import { dispatchEvent } from '#framework/events';
import { kuser } from '#framework/kuser';

const { all, ring, masks, lion, float } = masqueradeIds;

function carnival(tab: number): void {
  runOffer(ring, { stage: 4 } as object);
  runOffer(lion, {});
  runOffer(masks, { claim: { 1: 1 } });
  runOffer(float, { claim: { 1: 1, 2: 0, 3: 1, 4: 1, 5: 1 } });
  runOffer(all, {});
  // The six values belong to quests 1 to 6 of the lion, in that order.
  kuser.remote.apply({
    questActivity: Object.fromEntries([30, 4, -1, 60, 0, 12].map((progress, i) => [questId(lion, i + 1), [progress]])),
  });
  dispatchEvent(def.OPEN_CARNIVAL_FESTIVAL, tab);
}

export const carnivalRing = () => carnival(ring);
export const carnivalMasks = () => carnival(masks);
export const carnivalLion = () => carnival(lion);
export const carnivalFloat = () => carnival(float);

for (const sample of [carnivalRing, carnivalMasks, carnivalLion, carnivalFloat])
  Object.assign(sample, { seenAfter: 1500 });
