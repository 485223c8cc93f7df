/** Offers that turned up on the way: taken, or given up. */
import { code } from '#framework/code';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { route } from '#net/route';
import { answerAdvert } from '#server/adverts';
import { answer, type Routes } from '#server/answer';
import { grant, type ItemPair, spend } from '#server/bag';
import { text } from '#server/checks';
import { dropEnded } from '#server/offers';
import { powersOf } from '#server/rating';
import { formationRecord } from '#server/records';
import { OfferKind } from '#shop/mysterious/offers';

/** One that is still there. */
function findOffer(document: PlayerDocument, time: unknown, now: number) {
  // Ended offers are removed before the search, so one whose time is over cannot be taken even if
  // it was still listed.
  dropEnded(document, now);
  const offers = document.mysterious ?? {};
  // An advert's args are unchecked, hence the test for a string. Looking among the object's own
  // keys keeps inherited names such as 'toString' from passing as offers.
  return typeof time === 'string' && Object.keys(offers).includes(time) ? { time, offer: offers[time] } : undefined;
}

function give(document: PlayerDocument, time: string, id: number): { reward: ItemPair[] } {
  const reward = table.get('mysterious', id).fixReward.map(([item, count]): ItemPair => [item, count]);
  // The offer is removed before its reward is granted, so the same time key finds nothing on a
  // second request.
  delete document.mysterious?.[time];
  grant(document, reward);
  return { reward };
}

answerAdvert('mysterious', ({ args, document, world }) => {
  const found = findOffer(document, args.time, world.now());
  // Only offers marked adv are given for an advert; claimMysterious refuses exactly those, so each
  // offer has one way to be taken.
  return found?.offer.adv ? give(document, found.time, found.offer.id) : { code: code.CANT_CLAIM };
});

export default {
  [route.updateMysterious]: answer({}, ({ document, world }) => {
    dropEnded(document, world.now());
    return {};
  }),

  [route.claimMysterious]: answer({ time: text }, ({ payload: { time }, player, document, world }) => {
    const found = findOffer(document, time, world.now());
    if (!found || found.offer.adv) return { code: code.CANT_CLAIM };
    const { id, power = 0 } = found.offer;
    const { type, cost = [] } = table.get('mysterious', id);
    // Only a gift compares power, and an offer without a power value asks for 0.
    if (type === OfferKind.gift && powersOf(formationRecord(player)).mainPower < power)
      return { code: code.MYSTERIOUS_POWER };
    // Comes after the other refusals because it takes the cost. If it refuses, the offer stays and
    // can be claimed later.
    const short = spend(document, cost);
    if (short) return short;
    return give(document, time, id);
  }),

  [route.deletMysterious]: answer({ time: text }, ({ payload: { time }, document }) => {
    // Deleting a key that is not there does nothing, so a repeated request gets the same answer.
    delete document.mysterious?.[time];
    return {};
  }),
} satisfies Routes;
