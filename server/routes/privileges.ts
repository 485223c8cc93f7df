/** What cards for privileges and the college bring, to everybody and to who holds the card. */
import { lessons } from '#content/tables/college';
import { learningId } from '#content/tables/ids';
import { code } from '#framework/code';
import { getConst } from '#framework/lookups';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { route } from '#net/route';
import { answerActivity } from '#server/activities';
import { answer, type Routes } from '#server/answer';
import { countOf, grant, type ItemPair, spend } from '#server/bag';
import { eachMorningOf } from '#server/calendar';
import { whole } from '#server/checks';
import { countDeeds } from '#server/deeds';
import { eachMorning } from '#server/today';
import type { ItemCount } from '#ui/rows/items';

/** What is claimed of a row with two halves. */
enum Claimed {
  /**
   * The order counts, since claims are compared by size.
   */
  nothing,
  free,
  all,
}

/**
 * The low half is for everybody, the high half for who holds the card.
 */
interface Halves {
  low: readonly ItemCount[];
  high: readonly ItemCount[];
}

/** One claim gives both halves if both are due. */
function claimHalves(
  document: PlayerDocument,
  claims: Record<string, number>,
  id: number,
  row: Halves,
  hasCard: boolean,
) {
  // Who took the free half and gets the card later has 1 against a due of 2, and receives only the
  // high half. Without the card, 1 against 1 is refused.
  const claimed = claims[id] ?? Claimed.nothing;
  const due = hasCard ? Claimed.all : Claimed.free;
  if (claimed >= due) return { code: code.CANT_CLAIM };
  const items = [...(claimed === Claimed.nothing ? row.low : []), ...(hasCard ? row.high : [])];
  const reward = items.map(([item, count]): ItemPair => [item, count]);
  // This writes into the object passed in. Callers therefore hand over a copy and store it only
  // when the claim succeeds.
  claims[id] = due;
  grant(document, reward);
  return { reward };
}

/**
 * A card never held counts as ended at 0, and one that ends at this very moment is no longer held.
 */
const holds = ({ card }: PlayerDocument, id: number, now: number): boolean => (card[id]?.endTime ?? 0) > now;

// The privilege fund

const roundsOf = (type: number) => table.getGroup('fundPrivilege', type) ?? {};
const typesOf = (): number[] => Object.keys(table.getAll('fundPrivilege') ?? {}).map(Number);

/** The last round comes again and again. */
function rowsOf(type: number, round: number) {
  // Rounds must be numbered from 1 without gaps, as their number serves as the last key: with
  // three of them, round 5 reads round 3.
  const rounds = roundsOf(type);
  return rounds[Math.min(round, Object.keys(rounds).length)] ?? {};
}

eachMorning('fundPrivilege', (document, _now, passed) => {
  for (const type of typesOf()) {
    const fund = document.fundPrivilege?.[type];
    const { day = 0, round = 1 } = fund ?? {};
    // A fund that does not exist yet starts on day 1, however many days have passed.
    const next = day + (fund ? passed : 1);
    // A round has as many days as rows. With seven rows, day 7 is followed by day 1 of the next
    // round, with no claims. A long absence also moves on by one round only, and starts it on day
    // 1.
    const isOver = next > Object.keys(rowsOf(type, round)).length;
    const after = isOver ? { day: 1, round: round + 1, cliam: {} } : { ...fund, day: next, round };
    document.fundPrivilege = { ...document.fundPrivilege, [type]: after };
  }
});

// The college

countDeeds('college', (document, deed, times) => {
  // Deeds that are not in the list teach nothing.
  const learned = (lessons[deed] ?? 0) * times;
  if (learned) grant(document, [[learningId, learned]]);
});

/** What is claimed of each degree. */
interface Learned {
  /**
   * By the id of the goal, a value of Claimed.
   */
  claim?: Record<string, number>;
}

/** What was learned in the term before counts no more. */
eachMorningOf('fundNew', ({ document, row, passed }) => {
  const learned = row.customCfg?.item ?? learningId;
  // Exactly what is there is spent, so this cannot fall short.
  if (!passed) spend(document, [[learned, countOf(document, learned)]]);
});

answerActivity('fundNew', whole, ({ payload: { args }, row, activity, document, world }) => {
  const { type = 0, item = 0, card = 0 } = row.customCfg ?? {};
  // What was learned is compared and not spent, so that one amount can reach several goals.
  const goal = table.getFromGroup('fundNew', type, args, null);
  if (!goal || countOf(document, item) < goal.cnt) return { code: code.CANT_CLAIM };
  const { claim }: Learned = activity.record ?? {};
  const claims = { ...claim };
  const given = claimHalves(document, claims, goal.id, goal, holds(document, card, world.now()));
  if (!('code' in given)) activity.record = { ...activity.record, claim: claims };
  return given;
});

export default {
  [route.fundPrivilegeCliam]: answer({ type: whole, id: whole }, ({ payload: { type, id }, document, world }) => {
    const fund = document.fundPrivilege?.[type];
    const day = fund && rowsOf(type, fund.round ?? 1)[id];
    // Earlier days of the current round can still be claimed, later ones not yet. Without a fund
    // or a row for the id there is nothing to claim.
    if (!day || day.day > (fund.day ?? 1)) return { code: code.CANT_CLAIM };
    const card = getConst<Record<string, number>>('FUND_PRIVILEGE_PAY', {})[type];
    const claims = { ...fund.cliam };
    const given = claimHalves(document, claims, id, day, holds(document, card, world.now()));
    // Only the claims of this type are replaced; its day and round stay.
    if (!('code' in given)) document.fundPrivilege = { ...document.fundPrivilege, [type]: { ...fund, cliam: claims } };
    return given;
  }),
} satisfies Routes;
