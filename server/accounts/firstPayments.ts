/** What the first payments of the ready accounts have brought. Who has paid nothing is offered it in the city. */
import { type OfferRecord, offersOf } from '#activity/offers/offers';
import type { PlayerDocument } from '#framework/protocol';

const [ANY, SUM] = [1, 2];

/** `taken`: gifts of so many days. The others wait. */
export function payFirst(document: PlayerDocument, count: number, taken: number): void {
  const keep = (activity: number, claim: Record<string, number>) => {
    const day = offersOf(activity).length;
    document.activity[activity].record = { day, count, claim, recharge: {} } satisfies OfferRecord;
  };
  const days = offersOf(ANY).map(({ id }) => id);
  keep(ANY, Object.fromEntries(days.filter((day) => day <= taken).map((day) => [day, 1])));
  keep(SUM, Object.fromEntries(days.map((day) => [day, Number(day > taken)])));
}
