/** Spare heroes or things, and what else an offer takes, for a rare one. Everybody hears of it. */
import { code } from '#framework/code';
import { table } from '#framework/table';
import { OneMinute, OneSecond } from '#framework/time/serverTime';
import { answerActivity, SOLD_OUT } from '#server/activities';
import { announce, keepWhole } from '#server/announcements';
import { grant, type ItemPair, spend } from '#server/bag';
import { counts, fields, whole } from '#server/checks';
import { pricesOf } from '#server/exchangePrices';
import { growthOf, sumUp } from '#server/growth';
import { give, maySpend } from '#server/spending';
import { later, often } from '#server/town/clock';
import { isHere, livelyRealms, townOf } from '#server/town/people';
import type { World } from '#server/world';
import type { ItemCount } from '#ui/rows/items';

const CLIENT_TYPE = 'exchangeHero';
const LOG = 'actExchHero';
const NO_HEROES = 350;

keepWhole(LOG);

/**
 * Names the first thing of the reward and ignores the rest; thing 5 becomes `@#item_5_name`.
 */
const tell = (world: World, zone: number, name: string, [[thing]]: readonly ItemCount[]): void =>
  announce(world, zone, ['holidayExchangeHero', name, `@#item_${thing}_name`], LOG);

answerActivity(CLIENT_TYPE, fields({ id: whole, heros: counts }), ({ activity, row, document, world, payload }) => {
  const { id, heros: given } = payload.args;
  // Exchanges made so far, counted by offer; without a record every count is 0.
  const { claim = {} }: { claim?: Record<string, number> } = activity.record ?? {};
  const offer = table.getFromGroup('actExchangeHero', row.id, id, null);
  if (!offer) return { code: code.FAIL };
  const made = claim[id] ?? 0;
  if (made >= offer.times) return { code: SOLD_OUT };
  // The heroes are checked before the other costs are taken, and are given up after those are
  // paid. A refusal at either point thus leaves the bag without a half-made exchange.
  if (!maySpend(document, given, pricesOf(offer))) return { code: NO_HEROES };
  const short = spend(document, offer.cost ?? []);
  if (short) return short;
  // Must run before `give`, while the spent records are still in the inventory to be read. What
  // went into one unit is multiplied by the units: 5 of a thing in each of 2 makes 10.
  const grown = Object.entries(given).map(([sid, units]) =>
    growthOf(document.inventory[sid]).map(([thing, count]): ItemPair => [thing, count * units]),
  );
  give(document, given);
  activity.record = { ...activity.record, claim: { ...claim, [id]: made + 1 } };
  // The offer's reward and the returned growth are added up into one list, which is both granted
  // and shown.
  const reward = sumUp([offer.fixedReward, ...grown]);
  grant(document, reward);
  // he has seen it himself by then
  const { zoneId, nickName = '' } = document;
  // Zone and name were read above, so the news does not depend on the document three seconds
  // later.
  later(world, 3 * OneSecond, () => tell(world, zoneId, nickName, offer.fixedReward));
  return { reward };
});

/** People exchange as well, wherever somebody sees it. */
often('exchange', 45 * OneMinute, ({ world, chance }) => {
  for (const zone of livelyRealms) {
    // Finds an exchange that a visitor of this zone has in his own document, so the news fits an
    // offer that somebody there can see.
    const runs = Object.values(table.getAll('activity') ?? {}).find(
      ({ id, clientType }) =>
        clientType === CLIENT_TYPE &&
        [...world.visitors].some(({ document }) => document.zoneId === zone && document.activity[id]),
    );
    // With no such activity, group 0 is asked for, and a missing group leaves no offers.
    const offers = Object.values(table.getGroup('actExchangeHero', runs?.id ?? 0) ?? {});
    const people = townOf(zone).filter((person) => isHere(person, world.now()));
    // A chance of 0.5 among 4 people picks index 2. An empty list gives undefined, which the check
    // below passes over in silence.
    const person = people[Math.floor(chance() * people.length)];
    const offer = offers[Math.floor(chance() * offers.length)];
    if (person && offer) tell(world, zone, person.nickName, offer.fixedReward);
  }
});
