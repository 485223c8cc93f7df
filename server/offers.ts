/**
 * Offers that turn up while the heroes fight, and wait until they are taken or given up:
 *
 *     return { reward, ...findOffers(player, document, hours, now) };   // where somebody has fought for so long
 */
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { OneHour } from '#framework/time/serverTime';
import { type Offer, OfferKind } from '#shop/mysterious/offers';
import { powersOf } from './rating.ts';
import { formationRecord } from './records.ts';
import type { Player } from './world.ts';

const SALE = 2 * OneHour;
/** An hour of fights brings one so often. */
const CHANCE = 0.08;
const MOST = 3;
const FROM_LEVEL = 12;
/** What a gift asks for, as a share of the player's power now. */
const POWER = { from: 0.9, to: 1.15 };

export function offerOf(id: number, power: number, now: number): Offer {
  const isSale = table.get('mysterious', id).type === OfferKind.sale;
  return isSale ? { id, endTime: now + SALE } : { id, power: Math.round(power / 100) * 100 };
}

/** What has run out is gone. */
export function dropEnded(document: PlayerDocument, now: number): void {
  for (const [time, { endTime }] of Object.entries(document.mysterious ?? {})) {
    if (endTime !== undefined && endTime <= now) delete document.mysterious?.[time];
  }
}

/** The field of the reply, if something has turned up. */
export function findOffers(
  player: Player,
  document: PlayerDocument,
  hours: number,
  now: number,
): { mysterious?: number[] } {
  dropEnded(document, now);
  document.mysterious ??= {};
  const { mysterious, level } = document;
  if (level < FROM_LEVEL || Object.keys(mysterious).length >= MOST || Math.random() >= hours * CHANCE) return {};
  const rows = Object.values(table.getAll('mysterious') ?? {});
  const { id } = rows[Math.floor(Math.random() * rows.length)];
  const share = POWER.from + Math.random() * (POWER.to - POWER.from);
  let time = now;
  while (mysterious[time]) time++;
  mysterious[time] = offerOf(id, powersOf(formationRecord(player)).mainPower * share, now);
  return { mysterious: [id] };
}
