/**
 * What a purchase counts for in the offers that run, and what becomes of rewards that nobody has claimed (docs/selling.md):
 *
 *     countSales('charge', countMoney());                            the sum of all purchases reaches rows
 *     countSales('card_recharge', ({ pay, record }) => { … });       anything else
 *     answerClaims('charge');
 *     followDays('charge', { waiting: waitingRewards });
 */
import { StateEnum, stateAt } from '#activity/model/activityTimes';
import { type Offer, type OfferRecord, offersOf } from '#activity/offers/offers';
import type { ActivityRecord, ActivityRow } from '#activity/records';
import { letterIds } from '#content/tables/social/mail';
import { code } from '#framework/code';
import { exact } from '#framework/helpers/numbers';
import type { PlayerDocument } from '#framework/protocol';
import { addInCost } from '#ui/costs/costLists';
import type { PayRow } from '#ui/costs/prices';
import type { ItemCount } from '#ui/rows/items';
import { answerActivity, runningOf } from './activities.ts';
import { grant, type ItemPair } from './bag.ts';
import { eachMorningOf, whenOver } from './calendar.ts';
import { whole } from './checks.ts';
import { sendLetter } from './letters.ts';
import { eachSale } from './selling.ts';
import type { Player } from './world.ts';

interface Kept {
  row: ActivityRow;
  /** of the player, with its usual members, to read and to change */
  record: Required<OfferRecord>;
}

export interface Purchase extends Kept {
  /** what was paid */
  pay: PayRow;
  document: PlayerDocument;
}

function recordOf(activity: ActivityRecord): Kept['record'] {
  activity.record = { day: 1, count: 0, claim: {}, recharge: {}, ...activity.record };
  return activity.record as Kept['record'];
}

/** Each purchase, whatever was bought, as long as an activity of the family is active. */
export function countSales(clientType: string, count: (purchase: Purchase) => unknown): void {
  eachSale(`offer ${clientType}`, ({ document, now, row: pay }) => {
    for (const { row, activity } of runningOf(document, clientType, now)) {
      if (stateAt(activity, now).state === StateEnum.ACTIVE) count({ row, record: recordOf(activity), pay, document });
    }
  });
}

type IsOpen = (offer: Offer, day: number) => boolean;

const onEachDay: IsOpen = () => true;
export const onItsDay: IsOpen = (offer, day) => offer.day === day;

/** `count` grows by the price, and a reward waits in each row that it reaches: in all, or in those of the day. */
export const countMoney =
  (isOpen = onEachDay) =>
  ({ row, record, pay }: Purchase): void => {
    record.count = exact(record.count + pay.pay);
    for (const offer of offersOf(row.id)) {
      const { id, charge = Number.POSITIVE_INFINITY } = offer;
      if (charge <= record.count && isOpen(offer, record.day)) record.claim[id] ??= 1;
    }
  };

/** The player asks for a row, and gets one of the rewards that wait there by its entry in `claim`. */
export const answerClaims = (clientType: string, isOpen = onEachDay): void =>
  answerActivity(clientType, whole, ({ row, activity, document, payload }) => {
    const { claim = {}, day = 1 }: OfferRecord = activity.record ?? {};
    const offer = offersOf(row.id).find(({ id }) => id === payload.args);
    const waiting = offer && isOpen(offer, day) ? claim[offer.id] : undefined;
    if (!offer || !waiting) return { code: waiting === 0 ? code.ALREADY_CLAIMED : code.CANT_CLAIM };
    claim[offer.id] = waiting - 1;
    const { rewards: reward = [] } = offer;
    grant(document, reward);
    return { reward };
  });

// Days, and what is left of them

interface Course {
  /** What the player has bought or reached, and not claimed: it comes by letter when the offer ends. */
  waiting(kept: Kept): readonly ItemCount[];
  /** It ends each night, and begins anew with an empty sum. Of a family that has both kinds, the row says it. */
  isDaily?: boolean | ((row: ActivityRow) => boolean);
  /** Its days count from then on, and not from its own first one. */
  hasBegun?(record: Kept['record']): boolean;
}

/** As the rows say, where `claim` tells how many rewards wait. */
export const waitingRewards = ({ row, record }: Kept): ItemPair[] =>
  offersOf(row.id).flatMap(({ id, rewards = [] }) =>
    rewards.map(([thing, count]): ItemPair => [thing, count * (record.claim[id] ?? 0)]),
  );

/** By letter, since the offer is over. */
export function sendRest(player: Player | undefined, things: readonly ItemCount[], now: number): void {
  const attach: ItemPair[] = [];
  addInCost(attach, things);
  if (player && attach.length) sendLetter(player, { template: letterIds.unclaimed, attach }, now);
}

/** Counts the days of an offer, in `record.day`, and loses nothing that was paid for. */
export function followDays(clientType: string, { waiting, isDaily, hasBegun }: Course): void {
  eachMorningOf(
    clientType,
    ({ player, row, activity, now, day, passed }) => {
      const record = recordOf(activity);
      if (passed && (typeof isDaily === 'function' ? isDaily(row) : isDaily)) {
        sendRest(player, waiting({ row, record }), now);
        Object.assign(record, { count: 0, claim: {}, recharge: {} });
      }
      if (!hasBegun) record.day = day;
      else if (hasBegun(record)) record.day += passed;
    },
    'days',
  );
  whenOver(clientType, ({ player, row, activity, now }) =>
    sendRest(player, waiting({ row, record: recordOf(activity) }), now),
  );
}
