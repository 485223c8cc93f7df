/** Marks in a globe of glass: each is drawn once, and what is recharged meanwhile reaches milestones. */
import { offersOf } from '#activity/offers/offers';
import { type Mark, type MarkRecord, marksOf } from '#festivals/marks/records';
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import { exact } from '#framework/helpers/numbers';
import { getConst } from '#framework/lookups';
import { OneMinute } from '#framework/time/serverTime';
import { answerActivity, runningOf } from '#server/activities';
import { announce, boast } from '#server/announcements';
import { grant, type ItemPair, spend } from '#server/bag';
import { eachMorningOf } from '#server/calendar';
import { fields, oneOf, whole } from '#server/checks';
import { drawOne } from '#server/luck';
import { pairs } from '#server/packages';
import { countSales, followDays } from '#server/purchases';
import { often } from '#server/town/clock';
import { isHere, townOf } from '#server/town/people';

const GAME = 'yellowsScret';

/**
 * What differs between the two ways to pay. The draw itself is the same for both and looks up its
 * way by costType.
 */
interface Way {
  item: number;
  /** of the record */
  count: 'secretDiamondCount' | 'secretCount';
  /** constant with a price for each draw */
  prices: string;
  /** when there are no more */
  none: number;
}

const ways: Readonly<Record<'secretDiamond' | 'secret', Way>> = {
  secretDiamond: {
    ...{ item: itemIds.ITEM_DIAMOND, count: 'secretDiamondCount', prices: 'secretDiamondCost' },
    none: code.DONT_HAVE_GOLDCOUNT,
  },
  secret: {
    ...{ item: itemIds.ITEM_HJMJ, count: 'secretCount', prices: 'secretCost' },
    none: code.DONT_HAVE_BOOKCOUNT,
  },
};

/** First and second prizes are announced: the text, the thing and how many. */
function tell({ level, rewards: [[thing, count]] }: Mark): [text: string, ...what: unknown[]] {
  // The level is the place in this list, so 1 and 2 have a text and others end up with an empty
  // one, which callers can test for. Only the first reward of the mark is named.
  return [['', 'zhizundajiang1', 'chaojidajiang2'][level] ?? '', `@#item_${thing}_name`, count];
}

eachMorningOf(
  GAME,
  ({ activity, row }) => {
    // The group of marks, worked out in the same way as in the handlers below. They have to agree,
    // or somebody would be shown other marks than he draws from.
    activity.data = row.data ?? row.id;
  },
  'rows',
);

answerActivity(
  GAME,
  fields({ type: oneOf('secretReward'), costType: oneOf('secretDiamond', 'secret') }),
  ({ row, activity, document, world, payload }) => {
    const record: MarkRecord = activity.record ?? {};
    const { item, count, prices, none } = ways[payload.args.costType];
    const made = record[count] ?? 0;
    // Draws made so far are also the place of the next price: after three draws it is prices[3].
    // Past the end it is undefined, which ends this way of paying.
    const price = getConst<readonly number[]>(prices, [])[made];
    const left = marksOf(row.data ?? row.id).filter(({ id }) => !record.rewardClaim?.[id]);
    const mark = drawOne(world.chance, left, ({ chance }) => chance);
    // Refused before anything is spent, either because the prices have run out or because each
    // mark of the group is drawn.
    if (price === undefined || !mark) return { code: none };
    const short = spend(document, [[item, price]]);
    if (short) return short;
    // Raises the price for the next draw and takes the mark out of it. The rest is copied, since
    // sums and claims of milestones are kept in the same record.
    activity.record = { ...record, [count]: made + 1, rewardClaim: { ...record.rewardClaim, [mark.id]: 1 } };
    const reward = pairs(mark.rewards);
    grant(document, reward);
    const [told, ...what] = tell(mark);
    if (told) boast(world, document, told, ...what);
    return { index: mark.id, reward };
  },
  'draw',
);

// Milestones

countSales(GAME, ({ record, pay }) => {
  record.count = exact(record.count + pay.pay);
});

/**
 * Reaching the sum exactly is enough: a charge of 30 waits at a count of 30. An offer without a
 * charge is never reached.
 */
const waitingIn = (group: number, { count = 0, rechargeClaim = {} }: MarkRecord) =>
  offersOf(group).filter(({ id, charge = Number.POSITIVE_INFINITY }) => charge <= count && !rechargeClaim[id]);

followDays(GAME, {
  waiting: ({ row, record }) => waitingIn(row.data ?? row.id, record).flatMap(({ rewards = [] }) => rewards),
});

answerActivity(
  GAME,
  fields({ type: oneOf('rechargeClaim'), id: whole }),
  ({ row, activity, document, payload }) => {
    const record: MarkRecord = activity.record ?? {};
    const { id } = payload.args;
    // Has to come before the search, which leaves out claimed milestones as well and would turn
    // this into CANT_CLAIM.
    if (record.rechargeClaim?.[id]) return { code: code.ALREADY_CLAIMED };
    const milestone = waitingIn(row.data ?? row.id, record).find((offer) => offer.id === id);
    if (!milestone) return { code: code.CANT_CLAIM };
    activity.record = { ...record, rechargeClaim: { ...record.rechargeClaim, [id]: 1 } };
    const reward: ItemPair[] = pairs(milestone.rewards ?? []);
    grant(document, reward);
    return { reward };
  },
  'claim',
);

/** Where somebody sees it, the people of the realm draw, too. */
often('marks', 12 * OneMinute, ({ world, chance }) => {
  const seen = [...world.visitors].flatMap(({ document }) =>
    runningOf(document, GAME, world.now()).map(({ row }) => [document.zoneId, row.data ?? row.id] as const),
  );
  // The map keeps one group for each zone, so ten visitors from one zone still bring a single
  // announcement.
  for (const [zone, group] of new Map(seen)) {
    const people = townOf(zone).filter((person) => isHere(person, world.now()));
    // With nobody there the place is 0 in an empty list, so this is undefined and the zone is
    // passed over below.
    const lucky = people[Math.floor(chance() * people.length)];
    // Just the levels that tell has a text for.
    const great = marksOf(group).filter(({ level }) => level < 3);
    const mark = drawOne(chance, great, (mark) => mark.chance);
    if (!lucky || !mark) continue;
    // The name goes between the text and what was won. No record changes here and nothing is
    // granted.
    const [text, ...what] = tell(mark);
    announce(world, zone, [text, lucky.nickName, ...what]);
  }
});
