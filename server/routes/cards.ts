/** Subscription cards: buying them, and what they bring day by day. */
import { code } from '#framework/code';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { OneDay } from '#framework/time/serverTime';
import { PRIVILEGE_CARD_ID } from '#modes/league/records';
import { route } from '#net/route';
import { runningOf } from '#server/activities';
import { answer, type Routes } from '#server/answer';
import { grant, type ItemPair } from '#server/bag';
import { whole } from '#server/checks';
import { countDeeds } from '#server/deeds';
import { isOpen } from '#server/opening';
import { claimGoal, countGoals } from '#server/quests';
import { type Goods, sellNamed, sellRows } from '#server/selling';
import { eachMorning, todayOf } from '#server/today';
import { dayOf } from '#server/wallClock';
import { CARD, COLLEGE_CARD, dayOfPeriod, EXPLORE_CARD, FEATURES, LASTING, PILING } from '#shop/cards/records';
import { getFuncOpenByKey } from '#ui/rows/findRow';
import type { ItemCount } from '#ui/rows/items';

/**
 * Copies each pair, so that the lists handed on are not the table's own arrays; a missing list
 * gives an empty one.
 */
const pairs = (items: readonly ItemCount[] = []): ItemPair[] => items.map(([id, count]) => [id, count]);
/**
 * A card can have several payment ids, so the search goes through the `rid` list of each row; an
 * unknown id gives undefined.
 */
const soldAs = (payId: number) => Object.values(table.getAll('card') ?? {}).find(({ rid }) => rid.includes(payId));
/**
 * Zero for a card that was not bought, which makes every comparison with the current time say that
 * it is over.
 */
const endOf = ({ card }: PlayerDocument, id: number): number => card[id]?.endTime ?? 0;

/** Cards of a feature are sold when the player may use it. */
function isLocked(card: number, document: PlayerDocument): boolean {
  // A card without a feature, or whose feature has no opening rule, counts as open.
  const rule = FEATURES[card] && getFuncOpenByKey(FEATURES[card]);
  return !!rule && !isOpen(rule, document);
}

function pile(document: PlayerDocument, id: number, count: number): void {
  const waiting = document.counter.cardRwardNum ?? {};
  // The counts of the other cards are carried over, and a count cannot fall below zero.
  document.counter.cardRwardNum = { ...waiting, [id]: Math.max(0, (waiting[id] ?? 0) + count) };
}

const cards: Goods = {
  refuse({ row, document, now }) {
    const card = soldAs(row.id);
    if (!card || isLocked(card.id, document)) return code.SDK_PAY_FAILED;
    if (card.id === COLLEGE_CARD && !runningOf(document, 'fundNew', now).length) return code.ACTIVITY_END;
    // Only a lasting card that still runs is refused; shorter ones may be bought again at any time
    // to extend them.
    return card.days >= LASTING && endOf(document, card.id) > now ? code.INVEST_HASBUY : undefined;
  },
  /** A card that still runs goes on from its end. */
  deliver({ row, document, now }) {
    const card = soldAs(row.id);
    if (!card) return [];
    const { id, days, rewardNow, rewardFirst } = card;
    // Both flags must be read before the record is overwritten below, or no purchase would look
    // like the first or like a fresh start.
    const isFirst = !document.card[id];
    const isOver = endOf(document, id) <= now;
    // With 10 days left, a card of 30 days then ends in 40; a lapsed one counts from now. The rest
    // of the record stays, so `last` still blocks a second gift on the day of renewal.
    document.card[id] = { ...document.card[id], endTime: Math.max(now, endOf(document, id)) + days * OneDay };
    // The gift for the day of purchase; the mornings add those of later days.
    if (PILING.includes(id)) pile(document, id, 1);
    if (id === EXPLORE_CARD && isOver) {
      // what was claimed with the last card can be done again
      const open = Object.entries(document.questExplore ?? {}).filter(([, [progress]]) => progress >= 0);
      // Claimed quests have a negative progress and were filtered out, so they fall back to 0,
      // while the open ones overwrite the fresh entries and keep what they had.
      document.questExplore = { ...newQuests(), ...Object.fromEntries(open) };
    }
    return [...pairs(rewardNow), ...(isFirst ? pairs(rewardFirst) : [])];
  },
};

sellRows(CARD, cards);
sellNamed('hegemony', { payIds: () => table.get('card', PRIVILEGE_CARD_ID).rid, ...cards });

/**
 * Every quest gets its own list, so progress is not shared between quests or players.
 */
const newQuests = () => Object.fromEntries(Object.keys(table.getAll('questExplore') ?? {}).map((id) => [id, [0]]));

/** Gifts pile up while he is away, too, as long as the card runs. */
eachMorning('cards', (document, now, passed) => {
  document.questExplore ??= newQuests();
  for (const id of PILING) {
    const end = endOf(document, id);
    // Takes the days after the card's end off the days that passed: if 20 passed and the card
    // ended 16 days ago, `dayOf` gives 17 and 4 gifts are due. For a card that still runs nothing
    // is taken off.
    const due = passed - Math.max(0, dayOf(end, now) - 1);
    if (end && due > 0) pile(document, id, due);
  }
});

countDeeds('exploreCard', (document, deed, times) => {
  // Progress counts without a look at the card; whether it runs is asked only when the quest is
  // claimed.
  countGoals(document.questExplore ?? {}, (id) => table.get('questExplore', id, null), document, deed, times);
});

export default {
  [route.claimCard]: answer({ id: whole }, ({ payload: { id }, player, document, world }) => {
    const now = world.now();
    // Must come before the pile is read, since it lets the mornings that are still due add their
    // gifts.
    todayOf(player, document, now);
    const row = table.get('card', id, null);
    const isActive = endOf(document, id) > now;
    const claim = (gifts: readonly ItemCount[] | undefined) => {
      const reward = pairs(gifts);
      grant(document, reward);
      return { reward };
    };
    if (PILING.includes(id)) {
      // What has piled up for other cards can be fetched only while they run; the college card is
      // exempt from that.
      const mayClaim = isActive || id === COLLEGE_CARD;
      if (!mayClaim || !document.counter.cardRwardNum?.[id]) return { code: code.CANT_CLAIM };
      pile(document, id, -1);
      return claim(row?.claimReward);
    }
    const record = document.card[id];
    // `dayOf` counts the starting day as 1, so 1 means that today's gift is already taken.
    const isTaken = !!record?.last && dayOf(record.last, now) === 1;
    const day = dayOfPeriod(row?.days, record?.endTime, now) ?? 0;
    // Days count from 1 and the list from 0. When there is no day, or no entry for it, the plain
    // daily gift takes its place.
    const gifts = row?.newRewardDay?.[day - 1] ?? row?.rewardDay;
    if (!isActive || isTaken || !gifts) return { code: code.CANT_CLAIM };
    document.card[id] = { ...record, last: now };
    return claim(gifts);
  }),

  [route.claimQuestByExplore]: answer({ id: whole }, ({ payload: { id }, document, world }) => {
    const row = table.get('questExplore', id, null);
    // The card is checked first, because `claimGoal` also marks the quest as taken and must not
    // run for a player without a card.
    if (endOf(document, EXPLORE_CARD) <= world.now() || !claimGoal(document.questExplore ?? {}, id, row))
      return { code: code.CANT_CLAIM };
    const reward = pairs(row?.fixedReward);
    grant(document, reward);
    return { reward };
  }),
} satisfies Routes;
