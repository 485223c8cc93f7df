/** The eggs of the moon feast: what hammers break out of them, and where these come from. */
import { type Offer, type OfferRecord, offersOf } from '#activity/offers/offers';
import { hammerId, moonEggIds } from '#content/tables/ids';
import { type EggPrize, eggPrizes } from '#content/tables/moonEggs';
import { ALL_EGGS, EGGS, type EggRecord } from '#festivals/eggs/records';
import { code } from '#framework/code';
import { OneMinute } from '#framework/time/serverTime';
import { answerActivity, sellActivity } from '#server/activities';
import { grant, type ItemPair, keepElsewhere } from '#server/bag';
import { whole } from '#server/checks';
import type { Chance } from '#server/fight/chance';
import { drawOne } from '#server/luck';
import { tellLuck } from '#server/notices';
import { pairs } from '#server/packages';
import { often } from '#server/town/clock';
import { isHere, livelyRealms, townOf } from '#server/town/people';
import type { World } from '#server/world';
import { addInCost } from '#ui/costs/costLists';

const LUCK = 'smashEgg';
const NO_HAMMER = 4012;

/** Hammers never lie in the bag. */
keepElsewhere(hammerId, ({ activity = {} }, count) => {
  const eggs = activity[moonEggIds.eggs];
  // Without an entry for the egg activity there is no record to count them in, and nothing is
  // written.
  if (!eggs) return;
  const record: EggRecord = eggs.record ?? {};
  // The new record keeps the state of the eggs and adds to the hammers already there.
  eggs.record = { ...record, hcnt: (record.hcnt ?? 0) + count };
});

const prizeFor = (chance: Chance): EggPrize => drawOne(chance, eggPrizes, ({ weight }) => weight) as EggPrize;

const boastOf = (world: World, zone: number, name: string, { thing: [id, count] }: EggPrize): void =>
  tellLuck(world, zone, LUCK, ['lbEggLuck', name, `@#item_${id}_name`, count]);

answerActivity('smashEgg2', whole, ({ activity, document, world, payload: { args: asked } }) => {
  const { hcnt = 0, egg = [], ...record }: EggRecord = activity.record ?? {};
  // Brings the stored eggs to exactly EGGS entries of 0 or 1, even when there is no record. An
  // undefined entry therefore means a number outside the row.
  const broken = Array.from({ length: EGGS }, (_, i) => (egg[i] ? 1 : 0));
  // ALL_EGGS must be let through here, as it is no index into the row. It also passes the next
  // check, where broken[asked] is then undefined.
  if (asked !== ALL_EGGS && broken[asked] === undefined) return { code: code.FAIL };
  if (broken[asked]) return { code: code.CANT_CLAIM };
  if (hcnt < 1) return { code: NO_HAMMER };
  // All at once means one blow for each hammer held, not one for each egg: 400 hammers give 400
  // blows.
  const blows = asked === ALL_EGGS ? hcnt : 1;
  const reward: ItemPair[] = [];
  let win = false;
  for (let i = 0; i < blows; i++) {
    // For all eggs the leftmost whole one is hit. indexOf finds one because a full row is cleared
    // at once below, so no full row is ever stored here.
    broken[asked === ALL_EGGS ? broken.indexOf(0) : asked] = 1;
    // With [1, 1, 0] the blow on the last egg makes [1, 1, 1], which becomes [0, 0, 0] before the
    // next blow.
    if (!broken.includes(0)) broken.fill(0);
    const prize = prizeFor(world.chance);
    const [thing, count] = prize.thing;
    // Passes a new pair, since prize.thing belongs to the shared prize table.
    addInCost(reward, [[thing, count]]);
    if (!prize.isLucky) continue;
    win = true;
    boastOf(world, document.zoneId, document.nickName, prize);
  }
  activity.record = { ...record, hcnt: hcnt - blows, egg: broken };
  grant(document, reward);
  return { reward, win };
});

/** Now and then one of the people is lucky. */
often('eggs', 12 * OneMinute, ({ world, chance }) => {
  for (const zone of livelyRealms) {
    const people = townOf(zone).filter((person) => isHere(person, world.now()));
    // In a realm where nobody is here the index is 0 and lucky is undefined, so the realm is
    // skipped.
    const lucky = people[Math.floor(chance() * people.length)];
    const prizes = eggPrizes.filter(({ isLucky }) => isLucky);
    if (lucky) boastOf(world, zone, lucky.nickName, prizes[Math.floor(chance() * prizes.length)]);
  }
});

/**
 * The subId is of unknown type; what does not convert to a number becomes NaN, which equals no id.
 */
const packageOf = (activity: number, subId: unknown): Offer | undefined =>
  offersOf(activity).find(({ id }) => id === Number(subId));

sellActivity('smashEgg2Reward', {
  // An unknown package has no pay ids, so the list is empty.
  payIds: ({ row, subId }) => packageOf(row.id, subId)?.chargeId ?? [],
  refuse({ row, subId, activity }) {
    const { id = 0, times = 1 } = packageOf(row.id, subId) ?? {};
    const { recharge = {} }: OfferRecord = activity.record ?? {};
    // A package with times 3 passes at counts 0, 1 and 2, and is refused at 3.
    return (recharge[id] ?? 0) < times ? undefined : code.INVEST_HASBUY;
  },
  deliver({ row, subId, activity }) {
    const { id = 0, rewards = [] } = packageOf(row.id, subId) ?? {};
    const { recharge = {}, ...record }: OfferRecord = activity.record ?? {};
    // Raises the count that refuse reads and keeps the rest of the record. The goods are returned,
    // not granted here.
    activity.record = { ...record, recharge: { ...recharge, [id]: (recharge[id] ?? 0) + 1 } };
    return pairs(rewards);
  },
});
