/** His heroes: who fights and who assists, what they wear, and how they grow with all that he has. */
import { ITEM_CLASS } from '#framework/def/items';
import { getConst } from '#framework/lookups';
import { table } from '#framework/table';
import type { HeroPrice } from '#hero/costs/costSlot';
import { HeroRankUpCostType } from '#hero/costs/costSlot';
import { getOrginCid } from '#hero/origin';
import { starPrices } from '#hero/stars/heroPrices';
import { type AnyRecord, NOBODY } from '#items/records';
import { route } from '#net/route';
import { countOf } from '#server/bag';
import { whyKept } from '#server/spending';
import type { Diligent } from './diligent.ts';

/**
 * Picks the strongest heroes for the main team and spends the inventory on them. The steps share
 * no state of their own: each reads the team and the inventory from the player's document again,
 * so it sees what earlier requests changed. The team has to be settled before anything is worn or
 * taught, because all later steps ask teamOf whom to serve. Costs are mostly checked here before a
 * request goes out, and a refused request ends or skips that bit of growth.
 */
const MAIN = 'main_1';
/**
 * Upper limit for the closing rounds of growHeroes; with two enhancements a round that makes at
 * most 20 of them in one visit.
 */
const STEPS = 10;

type Entry = [sid: string, record: AnyRecord];

const itemOf = ({ cid }: AnyRecord) => table.get('item', cid);
const qualityOf = (record: AnyRecord): number => itemOf(record).quality;

/**
 * Records whose cid has no row in the item table drop out here, so itemOf can look up the rest
 * without a fallback.
 */
const all = ({ document }: Diligent, kind: ITEM_CLASS): Entry[] =>
  Object.entries(document.inventory).filter(([, record]) => table.get('item', record.cid, null)?.class === kind);

/** The best first; who has grown keeps his place before others of his kind. */
const worthOf = (record: AnyRecord): number => qualityOf(record) + (record.star ?? 0) / 5 + (record.level ?? 0) / 1000;

/**
 * Read from the document at each call, so after a successful change of the team the callers get
 * the new one. An empty line-up gives an empty list.
 */
export const teamOf = ({ document }: Diligent): string[] =>
  Object.values(document.embattleSlot[MAIN][0] ?? {}).map(String);

// Who fights

async function chooseTeam(me: Diligent): Promise<void> {
  const { document } = me;
  // The list holds the level at which each place opens: with [1, 1, 5, 10] a player of level 6 has
  // three places.
  const places = getConst<number[]>('EMBATTLE_LOCK', []).filter((level) => level <= document.level).length;
  // By worthOf a hero of quality 5 with 2 stars at level 100 counts 5 + 0.4 + 0.1 = 5.5, so five
  // stars weigh as much as one quality.
  const heroes = all(me, ITEM_CLASS.Hero).sort(([, a], [, b]) => worthOf(b) - worthOf(a));
  const people = new Set<number>();
  // Heroes of the same origin count as one person. Set.add returns the set, which is truthy, so
  // the first of each origin passes; as the list is sorted, that is the best one.
  const distinct = heroes.filter(([, { cid }]) => !people.has(getOrginCid(cid)) && people.add(getOrginCid(cid)));
  const team = distinct.slice(0, places).map(([sid]) => sid);
  const before = teamOf(me);
  // Only membership is compared. The same heroes in another order cause no request.
  if (team.length !== before.length || team.some((sid) => !before.includes(sid))) {
    // Assistants who are about to fight must leave their post before the line-up is sent, and so
    // must those passed over for a better hero of the same origin. With five places the hero at
    // index 3 is released, the one at index 7 stays.
    for (const sid of Object.keys(document.assist[MAIN] ?? {})) {
      if (distinct.findIndex(([other]) => other === sid) < places || !distinct.some(([other]) => other === sid))
        await me.ask(route.noAssistHero, { sid, embattleType: MAIN });
    }
    // The two maps mirror each other, hero to place and place to hero, and must be built from the
    // same list.
    const isSet = await me.ask(route.setEmbattle, {
      module: MAIN,
      embattle: { 0: Object.fromEntries(team.map((sid, i) => [sid, i])) },
      slot: { 0: Object.fromEntries(team.map((sid, i) => [i, sid])) },
    });
    // what those have learnt who leave goes to their successors
    const left = before.filter((sid) => !team.includes(sid) && (document.inventory[sid]?.level ?? 1) > 1);
    // Without isSet the old team would still be standing, and a reset would take the levels of
    // heroes who fight on.
    if (isSet && left.length) await me.ask(route.oneKeyItemReset, { sids: left });
  }
  // Runs even when the team stayed as it was, since a new level may have opened another post.
  await chooseAssists(me, distinct.slice(places));
}

async function chooseAssists(me: Diligent, others: Entry[]): Promise<void> {
  const { document } = me;
  const opens = getConst<number[]>('Assist_Lock_Level', []);
  const held = document.assist[MAIN] ?? {};
  for (const [pos, level] of opens.entries()) {
    // A post's number is its index in the list of levels. Closed posts and those already held are
    // passed over.
    if (level > document.level || Object.values(held).includes(pos)) continue;
    // The assistants are read anew here, so that a hero placed a moment ago is not offered for the
    // next post too.
    const next = others.find(([sid]) => !Object.hasOwn(document.assist[MAIN] ?? {}, sid));
    if (next) await me.ask(route.assistHero, { sid: next[0], pos, embattleType: MAIN });
  }
}

// How they grow

const pays = ({ document }: Diligent, cost: readonly (readonly [number, number])[] = []): boolean =>
  cost.every(([id, count]) => countOf(document, id) >= count);

/** Simple ones go first, and nobody whom he could still use himself. */
function spareFor(me: Diligent, prices: readonly HeroPrice[], raised: string): Record<string, number> | undefined {
  // Keyed by sid with the value 1, the shape in which upgradeStar takes its payers.
  const given: Record<string, number> = {};
  // Heroes with stars or an awakening are no payers, nor is the raised one himself. Sorting by
  // level gives up those first who have learnt least.
  const spare = all(me, ITEM_CLASS.Hero)
    .filter(([sid, hero]) => sid !== raised && !hero.star && !hero.awakenLv && !whyKept(me.document, sid, hero))
    .sort(([, a], [, b]) => (a.level ?? 1) - (b.level ?? 1));
  // SAME asks for the very same cid, QUALITY for the quality from whatever country, and the
  // remaining types for quality and country together.
  for (const { type, units, quality, country, cid } of prices) {
    for (let i = 0; i < units; i++) {
      const payer = spare.findIndex(([, hero]) => {
        if (type === HeroRankUpCostType.SAME) return hero.cid === cid;
        const isOfFaction = type === HeroRankUpCostType.QUALITY || table.get('unit', hero.cid).country === country;
        return isOfFaction && qualityOf(hero) === quality;
      });
      // A price is paid in full or not at all: one missing unit discards everything chosen so far.
      if (payer < 0) return undefined;
      // The splice takes the payer off the list, so nobody can cover two units.
      given[spare.splice(payer, 1)[0][0]] = 1;
    }
  }
  return given;
}

async function raiseStars(me: Diligent): Promise<void> {
  for (const sid of teamOf(me)) {
    // One hero is raised as far as it goes before the next has his turn. He is read again on each
    // pass, because the star just won decides the next step.
    for (;;) {
      const hero = me.document.inventory[sid];
      const quality = qualityOf(hero);
      // The row of the present star holds the price of the next one: a hero without stars looks at
      // row 0.
      const step = table.getFromGroup('heroStar', quality, hero.star ?? 0, null);
      const { country } = table.get('unit', hero.cid);
      if (!step?.cost || !pays(me, step.cost)) break;
      const costSids = spareFor(me, starPrices(step, { cid: hero.cid, quality, country }), sid);
      if (!costSids || !(await me.ask(route.upgradeStar, { sid, costSids }))) break;
    }
  }
}

/** What his next level takes; nothing when he is as far as the player. */
function lesson({ document }: Diligent, sid: string) {
  const { cid, level = 1 } = document.inventory[sid];
  const levels = table.getGroup('heroXp', table.get('item', cid).quality) ?? {};
  // An empty list means a free lesson and is truthy, while undefined means no lesson at all; teach
  // relies on that difference when it filters. The price stands in the row of the present level,
  // and the next row must exist.
  return level < document.level && levels[level + 1] ? (levels[level].cost ?? []) : undefined;
}

async function teach(me: Diligent): Promise<void> {
  const levelOf = (sid: string): number => me.document.inventory[sid].level ?? 1;
  for (;;) {
    // The lowest level goes first, so at 12, 10 and 11 the second hero is taught, and the team
    // rises evenly. When his lesson cannot be paid, teaching ends for all.
    const [next] = teamOf(me)
      .filter((sid) => lesson(me, sid))
      .sort((a, b) => levelOf(a) - levelOf(b));
    if (!next || !pays(me, lesson(me, next)) || !(await me.ask(route.upgradeHeroLevel, { sid: next, level: 1 })))
      return;
  }
}

/** The best of all pieces for each place; what was enhanced there stays. */
async function dress(me: Diligent): Promise<void> {
  const team = teamOf(me);
  // Pieces worn outside the team count as free; those on team members do not, so nobody in it is
  // stripped for another.
  const free = all(me, ITEM_CLASS.EQUIP)
    .filter(([, { heroSid }]) => !heroSid || heroSid === NOBODY || !team.includes(heroSid))
    .sort(([, a], [, b]) => qualityOf(b) - qualityOf(a));
  for (const hSid of team) {
    const better = Object.entries(me.document.inventory[hSid].armors ?? {}).flatMap(([place, worn]) => {
      // An empty place counts as quality 0, so a piece must be strictly better than what is worn
      // to replace it.
      const quality = worn === NOBODY ? 0 : qualityOf(me.document.inventory[worn]);
      // The list is sorted with the best first, so the first match for the place is the best one.
      const found = free.findIndex(([, piece]) => itemOf(piece).slot === Number(place) && qualityOf(piece) > quality);
      if (found < 0) return [];
      const [sid, piece] = free[found];
      // A stack of several stays on the list for the next hero; a single piece is used up.
      if (piece.cnt === 1) free.splice(found, 1);
      return [sid];
    });
    if (better.length) await me.ask(route.heroWearArmor, { eSids: better, hSid });
  }
}

const wornBy = (me: Diligent): string[] =>
  teamOf(me).flatMap((sid) => Object.values(me.document.inventory[sid].armors ?? {}).filter((worn) => worn !== NOBODY));

async function enhance(me: Diligent): Promise<boolean> {
  const { inventory, level } = me.document;
  const levelAt = (sid: string): number => inventory[sid].enhanceLevel ?? 0;
  const lowest = wornBy(me).sort((a, b) => levelAt(a) - levelAt(b));
  // Those on the lowest level rise together by one: at 3, 3 and 5 the first two are sent. None may
  // pass the player's level. With nothing worn the filter has nothing to visit, so lowest[0] is
  // not touched.
  const sids = lowest.filter((sid) => levelAt(sid) === levelAt(lowest[0]) && levelAt(sid) < level);
  return sids.length > 0 && (await me.ask(route.armorEnhanceLevels, { sids, lvs: sids.map(() => 1) }));
}

async function raiseSkills(me: Diligent): Promise<boolean> {
  let isRaised = false;
  for (const sid of teamOf(me)) {
    const skills = Object.entries(me.document.inventory[sid].skills ?? {});
    // Skills at level 0 and hidden ones are left out.
    const open = skills.filter(([id, level]) => level && !table.get('skill', id, null)?.hide);
    const [lowest] = open.sort(([, a], [, b]) => a - b);
    const step = lowest && table.get('skillUp', lowest[1], null);
    // The request stands before the "||", so it is sent for this hero even when an earlier one has
    // already succeeded.
    if (step && step.needLevel <= me.document.level && pays(me, step.cost as [number, number][]))
      isRaised = (await me.ask(route.upgradeSkillLv, { sid, scids: [Number(lowest[0])], lvs: [1] })) || isRaised;
  }
  return isRaised;
}

async function refine(me: Diligent): Promise<void> {
  if (!me.isOpen('ArmorRefine') && me.document.level < 24) return;
  for (const sid of wornBy(me)) {
    const piece = me.document.inventory[sid];
    // Looks up the row of the level to be reached, not the present one. Steps that would consume
    // other pieces are left out, which is why costSids can be empty.
    const step = table.getFromGroup('refine', qualityOf(piece), (piece.refineLevel ?? 0) + 1, null);
    if (step && !step.costEquips && pays(me, step.cost)) await me.ask(route.armorRefineLevels, { sid, costSids: [] });
  }
}

/** Gems and runes, wherever one fits. */
async function adorn(me: Diligent): Promise<void> {
  // Computed at each call, because a gem or rune put in a moment ago now has a wearer and must not
  // be offered again.
  const free = (kind: ITEM_CLASS) =>
    all(me, kind)
      .filter(([, { heroSid }]) => !heroSid || heroSid === NOBODY)
      .sort(([, a], [, b]) => qualityOf(b) - qualityOf(a));
  for (const heroSid of teamOf(me)) {
    const hero = me.document.inventory[heroSid];
    for (const [slot, worn] of Object.entries(hero.gem ?? {})) {
      if (worn !== NOBODY || table.get('gemSlot', slot).level > me.document.level) continue;
      // Whether a gem fits is left to the reply: they are tried from the best down until one is
      // accepted. Runes below are first matched by their slot.
      for (const [gemSid] of free(ITEM_CLASS.Gem)) {
        if (await me.ask(route.gemWear, { heroSid, gemSid, slot: Number(slot) })) break;
      }
    }
    for (const [pos, { sid: worn }] of Object.entries(hero.treasure ?? {})) {
      if (worn !== NOBODY || table.get('runicSlot', pos).level > me.document.level) continue;
      for (const [treasureId, rune] of free(ITEM_CLASS.Runic)) {
        if (itemOf(rune).slot !== Number(pos)) continue;
        if (await me.ask(route.runicWear, { treasureId, heroId: heroSid, pos: Number(pos) })) break;
      }
    }
  }
}

/** Five simple ones become a better one, as long as some are left for the stars. */
async function compound(me: Diligent): Promise<void> {
  if (me.document.level < 20) return;
  const KEPT = 6;
  for (const [type, kind] of [
    [1, ITEM_CLASS.Hero],
    [2, ITEM_CLASS.EQUIP],
  ] as const) {
    // From low to high, with the inventory read again each time, so what one quality yields can
    // count for the next.
    for (const quality of [3, 4, 5]) {
      const spare = all(me, kind).filter(
        ([sid, record]) => qualityOf(record) === quality && !record.star && !whyKept(me.document, sid, record),
      );
      const count = spare.reduce((sum, [, { cnt }]) => sum + cnt, 0);
      // With 17 spare heroes (17 - 6) / 5 gives 2 rounds; 17 pieces of equipment give 3, as none
      // are held back. Fewer than 11 heroes give 0 or less, and no request.
      const num = Math.floor((count - (type === 1 ? KEPT : 0)) / 5);
      if (num > 0) await me.ask(route.multiMake, { type, quality, num });
    }
  }
}

/**
 * The order matters: compounding may bring heroes and pieces that chooseTeam and dress then
 * consider, and what a reset returns is there before teach spends it.
 */
export async function growHeroes(me: Diligent): Promise<void> {
  await compound(me);
  await chooseTeam(me);
  await dress(me);
  await teach(me);
  await raiseStars(me);
  await refine(me);
  if (me.document.level >= 30) await adorn(me);
  for (let i = 0; i < STEPS; i++) {
    // All three calls run before the test, and a round in which none succeeds ends the loop.
    const hasGrown = [await enhance(me), await enhance(me), await raiseSkills(me)];
    if (!hasGrown.includes(true)) break;
  }
}
