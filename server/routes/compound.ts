/** Spare heroes, eggs and pieces become better ones, begin anew, or are taken apart. */
import { code } from '#framework/code';
import { ITEM_CLASS } from '#framework/def/items';
import { getConst } from '#framework/lookups';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { type HeroPrice, HeroRankUpCostType } from '#hero/costs/costSlot';
import { countSids } from '#hero/costs/countSids';
import type { AnyRecord } from '#items/records';
import { route } from '#net/route';
import { answer, type Routes } from '#server/answer';
import { addRecord, grant, type ItemPair, newHero, newThing, spend, takeFrom } from '#server/bag';
import { counts, flag, listOf, oneOf, optional, text, whole } from '#server/checks';
import { growthOf, sumUp } from '#server/growth';
import { give, IS_ENGAGED, IS_WORN, maySpend, recordOf, spendHeroes, type Units, whyKept } from '#server/spending';
import { heroOf } from '#server/wearing';
import type { ItemRow } from '#ui/rows/items';

const NEEDED = 5;
/** Now and then there are two. */
const LUCK = 0.05;

const NO_HEROES = 350;

const refused = { code: code.FAIL };
/**
 * Indexed by the type of a request: 1 heroes, 2 pieces, 3 runics; no request has type 0.
 */
const classes = [undefined, ITEM_CLASS.Hero, ITEM_CLASS.EQUIP, ITEM_CLASS.Runic] as const;

const isEgg = (cid: number): boolean => !!table.EGG_IDS[cid];
const oneOfAll = <T>(things: readonly T[]): T => things[Math.floor(Math.random() * things.length)];

/** Only what has not grown beyond its levels becomes something else. */
function whyNotMade(document: PlayerDocument, sid: string, record: AnyRecord): number | undefined {
  // Stricter than whyKept, in which it ends: stars, awakening, refining and breakthroughs are
  // refused here first.
  if (record.star || record.awakenLv) return IS_ENGAGED;
  if (record.refineLevel || record.breachLv) return IS_WORN;
  return whyKept(document, sid, record);
}

/**
 * Describes what goes in: quality is that of the things given, and the result is one above it.
 */
interface Made {
  type: 1 | 2;
  quality: number;
  isEgg: boolean;
}

/** What can be made of so many fives. */
function madeOf({ type, quality, isEgg: eggs }: Made, times: number): ItemPair[] {
  const all: Record<string, ItemRow> = table.getAll('item') ?? {};
  const better = Object.values(all).filter((item) => {
    if (item.class !== classes[type] || item.quality !== quality + 1 || isEgg(item.id) !== eggs) return false;
    // Heroes with an orginID or noShow do not come out of this; eggs and pieces are not held to
    // that.
    return eggs || type === 2 || !(item.orginID || item.noShow);
  });
  // Each five brings one thing, or two with a chance of 0.05, so three fives bring three to six.
  // Each thing is drawn for itself, and an id may come twice.
  const count = Array.from({ length: times }, () => (Math.random() < LUCK ? 2 : 1)).reduce((a, b) => a + b, 0);
  return Array.from({ length: count }, () => [oneOfAll(better).id, 1]);
}

const priceOf = ({ type, quality, isEgg: eggs }: Made): readonly Readonly<ItemPair>[] | undefined => {
  // Stops type 1 at the end: with 6, quality 5 may still have a price and 6 has none. Pieces end
  // where makeConf has no row.
  const end = eggs ? getConst('MAX_EGG_QUALITY', 0) : getConst('MAX_HERO_QUALITY_COMPOUND', 6);
  if (type === 1 && quality >= end) return undefined;
  return table.getFromGroup('makeConf', type, quality, null)?.cost;
};

/**
 * The caller must have checked the units. They leave the bag only after the price is settled, and
 * the new things come last, so none of them can be among those given.
 */
function make(document: PlayerDocument, made: Made, units: Units, times: number) {
  const price = priceOf(made);
  if (!price) return refused;
  const short = spend(
    document,
    price.map(([id, count]): ItemPair => [id, count * times]),
  );
  if (short) return short;
  give(document, units);
  const reward = madeOf(made, times);
  grant(document, reward);
  return { reward };
}

/** Those who have grown least go first. */
const effort = ({ level = 1, enhanceLevel = 0, skills = {} }: AnyRecord): number =>
  level + enhanceLevel + Object.values(skills).reduce((sum, skill) => sum + skill, 0) / 100;

function chooseSpare(
  document: PlayerDocument,
  { type, quality, isEgg: eggs }: Made,
  needed: number,
): Units | undefined {
  const spare = Object.entries(document.inventory as Record<string, AnyRecord>).filter(([sid, record]) => {
    const item = table.get('item', record.cid, null);
    const suits = item?.class === classes[type] && item?.quality === quality && isEgg(record.cid) === eggs;
    return suits && !whyNotMade(document, sid, record);
  });
  // Levels weigh most: level 10 with skills adding up to 30 gives 10.3 and goes before level 11.
  spare.sort(([, a], [, b]) => effort(a) - effort(b));
  // Takes from stack after stack until there is enough: for 10 out of stacks of 4, 3 and 6 that is
  // 4, 3 and 3. If they run out first, there are no units at all.
  const units: Units = {};
  let left = needed;
  for (const [sid, { cnt }] of spare) {
    if (!left) break;
    units[sid] = Math.min(cnt, left);
    left -= units[sid];
  }
  return left ? undefined : units;
}

/** So many of a record begin anew; the others stay as they are. */
function reset(document: PlayerDocument, sid: string, units: number): void {
  const record = document.inventory[sid] as AnyRecord;
  const isHero = !!heroOf(document, sid);
  // Of a stack of 3 with 2 units, 2 leave as a fresh record and 1 keeps its growth in the old one.
  if (units < record.cnt) {
    takeFrom(document, sid, units);
    addRecord(document, isHero ? newHero(record.cid, { cnt: units }) : newThing(record.cid, units));
  } else if (isHero) {
    // The whole stack is reset in place, so it keeps its sid, cnt and lock.
    const { level, exp, star, awakenLv, skills } = newHero(record.cid);
    Object.assign(record, { level, exp, star, awakenLv, skills });
  } else Object.assign(record, { enhanceLevel: 0, refineLevel: 0, breachLv: 0 });
}

/** Heroes are free up to this level of the player, pieces only below it. */
function resetPrice(document: PlayerDocument, isHero: boolean): ItemPair[] {
  const free = getConst('ONE_KEY_FREE_LEVEL', 50);
  // At a limit of 50, a player of level 50 pays for pieces but not for heroes. The price is for
  // one unit.
  if (isHero ? document.level <= free : document.level < free) return [];
  return getConst<ItemPair[]>(isHero ? 'HERO_REGRESS_COST' : 'EQUIP_REGRESS_COST', []);
}

/** The records, with how many units of each; nothing when somebody asks for what is not there. */
function unitsOf(document: PlayerDocument, sids: string[]): [sid: string, record: AnyRecord, units: number][] | null {
  const entries = Object.entries(countSids(sids)).map(
    ([sid, units]) => [sid, recordOf(document, sid), units] as [string, AnyRecord, number],
  );
  // The answer is null for an empty list, a missing record or more units than cnt, so callers who
  // get entries can rely on the records being there.
  return entries.length && entries.every(([, record, units]) => record && record.cnt >= units) ? entries : null;
}

const times = (pairs: readonly Readonly<ItemPair>[], count: number) =>
  pairs.map(([id, each]): ItemPair => [id, each * count]);

export default {
  [route.make]: answer(
    { type: oneOf(1, 2), selectIds: listOf(text), isEgg: optional(flag) },
    ({ payload: { type, selectIds, isEgg: eggs = false }, document }) => {
      const given = unitsOf(document, selectIds);
      // Units have been held against their stacks by now; here the list as a whole must be five.
      if (!given || selectIds.length !== NEEDED) return refused;
      const { quality } = table.get('item', given[0][1].cid);
      for (const [sid, record] of given) {
        const item = table.get('item', record.cid);
        if (item.class !== classes[type] || item.quality !== quality || isEgg(item.id) !== eggs) return refused;
        const reason = whyNotMade(document, sid, record);
        if (reason) return { code: reason };
      }
      return make(document, { type, quality, isEgg: eggs }, countSids(selectIds), 1);
    },
  ),

  [route.multiMake]: answer(
    { type: oneOf(1, 2), quality: whole, num: whole, isEgg: optional(flag) },
    ({ payload: { type, quality, num, isEgg: eggs = false }, document }) => {
      if (num < 1) return refused;
      const made = { type, quality, isEgg: eggs };
      // The player names no records here, so chooseSpare picks them, already checked: num 3 needs
      // 15.
      const units = chooseSpare(document, made, NEEDED * num);
      return units ? make(document, made, units, num) : { code: type === 1 ? NO_HEROES : code.NO_SPARE_PIECE };
    },
  ),

  /** He keeps his place and all that he has learnt. */
  [route.heroStarChange]: answer({ sid: text, costSids: counts }, ({ payload: { sid, costSids }, document }) => {
    const hero = heroOf(document, sid);
    if (!hero) return refused;
    const row = table.get('item', hero.cid);
    if (!row.upTarget) return refused;
    for (const payer of Object.keys(costSids)) {
      const record = recordOf(document, payer);
      // A payer who is not in the bag gives no reason here and is left to maySpend.
      const reason = record && whyNotMade(document, payer, record);
      if (reason) return { code: reason };
    }
    if (!maySpend(document, costSids, formPrices(row), sid)) return { code: NO_HEROES };
    const short = spend(document, row.toCost ?? []);
    if (short) return short;
    // Worked out while the payers still have their records, for spendHeroes takes from them.
    const reward = sumUp(
      Object.entries(costSids).map(([payer, units]) => times(growthOf(document.inventory[payer]), units)),
    );
    spendHeroes(document, costSids);
    // One rises alone: of a stack of 3, two go into a new record with the old cid and the same
    // growth. Their skills are copied, or the loop below would change them too.
    if (hero.cnt > 1) {
      const { cid, cnt, level, exp, star, awakenLv, isLock, skills } = hero;
      addRecord(document, newHero(cid, { cnt: cnt - 1, level, exp, star, awakenLv, isLock, skills: { ...skills } }));
      hero.cnt = 1;
    }
    // The cid changes inside the same record, so whatever refers to his sid still finds him.
    hero.cid = row.upTarget;
    for (const skill of table.get('unit', hero.cid).skills) {
      // A learnt level stays. An unlearnt skill opens at 1 when its star is no higher than his, so
      // one of star 4 stays 0 for a hero of 3.
      hero.skills[skill] ||= (table.get('skill', skill, null)?.star ?? 0) <= hero.star ? 1 : 0;
    }
    // The new form counts as met, which is what the rewards for first meetings look at.
    document.nh ??= {};
    document.nh.had ??= {};
    document.nh.had[hero.cid] = 1;
    grant(document, reward);
    return { reward };
  }),

  [route.oneKeyItemReset]: answer({ sids: listOf(text) }, ({ payload: { sids }, document }) => {
    const chosen = unitsOf(document, sids);
    if (!chosen?.every(([, { cid }]) => [ITEM_CLASS.Hero, ITEM_CLASS.EQUIP].includes(table.get('item', cid).class)))
      return refused;
    const price = sumUp(chosen.map(([sid, , units]) => times(resetPrice(document, !!heroOf(document, sid)), units)));
    const short = spend(document, price);
    if (short) return short;
    // Growth must be read before reset wipes it.
    const reward = sumUp(chosen.map(([, record, units]) => times(growthOf(record), units)));
    for (const [sid, , units] of chosen) reset(document, sid, units);
    grant(document, reward);
    return { reward };
  }),

  [route.apart]: answer(
    { type: oneOf(1, 2, 3), selectIds: listOf(text) },
    ({ payload: { type, selectIds }, document }) => {
      const chosen = unitsOf(document, selectIds);
      if (!chosen) return refused;
      for (const [sid, record] of chosen) {
        const item = table.get('item', record.cid);
        if (item.class !== classes[type] || !item.apart) return refused;
        // Here whyKept is enough: a record with stars or refining is not refused for that, since
        // its growth is paid back.
        const reason = whyKept(document, sid, record);
        if (reason) return { code: reason };
      }
      const price = chosen.map(([, { cid }, units]) => {
        const { class: kind, quality } = table.get('item', cid);
        return times(table.getFromGroup('apartConf', kind, quality, null)?.cost ?? [], units);
      });
      const short = spend(document, sumUp(price));
      if (short) return short;
      // For one unit, the growth and the item's own apart are added together, then multiplied by
      // the units. This must come before give, which takes the units away.
      const left = chosen.map(([, record, units]) =>
        times(sumUp([growthOf(record), table.get('item', record.cid).apart]), units),
      );
      give(document, countSids(selectIds));
      const reward = sumUp(left);
      grant(document, reward);
      return { reward };
    },
  ),
} satisfies Routes;

/** Whom the next form consumes, beside the hero himself. */
function formPrices({ id, quality, costHids = [], toCostCountry, toCostHero = [] }: ItemRow): HeroPrice[] {
  const { country } = table.get('unit', id);
  // Entries of costHids and toCostHero have the units first, then a cid or a quality.
  const same = costHids.map(([units, cid]) => ({ type: HeroRankUpCostType.SAME as const, quality, cid, units }));
  const anybody = toCostHero.map(([units, of]) => ({ type: HeroRankUpCostType.QUALITY as const, quality: of, units }));
  if (!toCostCountry) return [...same, ...anybody];
  // Here [2] asks for two of the hero's own country, [2, 3] for two of country 3.
  const [units, of = country] = toCostCountry;
  return [...same, { type: HeroRankUpCostType.COUNTY, quality, country: of, units }, ...anybody];
}
