/** Heroes rise to their next star, and awaken. */
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import { table } from '#framework/table';
import { HeroRankUpCostType } from '#hero/costs/costSlot';
import { countSids } from '#hero/costs/countSids';
import { getOrginCid } from '#hero/origin';
import { starPrices } from '#hero/stars/heroPrices';
import { route } from '#net/route';
import { boast } from '#server/announcements';
import { answer, type Routes } from '#server/answer';
import { spend } from '#server/bag';
import { counts, listOf, optional, text } from '#server/checks';
import { did } from '#server/deeds';
import { maySpend, spendHeroes } from '#server/spending';
import { heroOf } from '#server/wearing';

/** From this star on everybody hears of it. */
const PROUD_STAR = 6;

const refused = { code: code.FAIL };

export default {
  /** Things and heroes, all or nothing. What the new star opens begins at level 1. */
  [route.upgradeStar]: answer(
    { sid: text, costSids: optional(counts) },
    ({ payload: { sid, costSids = {} }, document, world }) => {
      // An unknown sid is refused here, before any table is asked about the hero.
      const hero = heroOf(document, sid);
      if (!hero) return refused;
      const { quality } = table.get('item', hero.cid);
      const { country, skills = [] } = table.get('unit', hero.cid, null) ?? {};
      const step = table.getFromGroup('heroStar', quality, hero.star, null);
      // The row of the present star holds the price, and the row after it must exist. At star 4,
      // row 4 is paid and row 5 is needed, so a hero at the last star cannot rise.
      if (!step || !table.getFromGroup('heroStar', quality, hero.star + 1, null)) return refused;
      const prices = starPrices(step, { cid: hero.cid, quality, country });
      // Only checks the given heroes and takes nothing. `sid` is passed along so that the hero
      // cannot be used as payment for himself.
      if (!maySpend(document, costSids, prices, sid)) return refused;
      // Things are spent before heroes because this step can still fail. Once it succeeds the
      // heroes have already been checked, so no refusal comes after something was taken.
      const short = spend(document, step.cost ?? []);
      if (short) return short;
      spendHeroes(document, costSids);
      hero.star++;
      did(document, 'heroStar');
      if (hero.star >= PROUD_STAR) boast(world, document, 'BroadHeroStarUp', hero.star, hero.cid);
      // Compares with the star just reached, so it must come after the increment. `||=` lifts a
      // skill at 0 to 1 and leaves one that already has a level alone.
      for (const skill of skills) if (table.get('skill', skill, null)?.star === hero.star) hero.skills[skill] ||= 1;
      return {};
    },
  ),

  [route.heroAwaken]: answer({ sid: text, costSids: listOf(text) }, ({ payload: { sid, costSids }, document }) => {
    const hero = heroOf(document, sid);
    if (!hero) return refused;
    // Steps and copies go by the origin's cid, so all forms of a hero share them.
    const origin = getOrginCid(hero.cid);
    const { quality } = table.get('item', origin);
    // Looks up the level to be reached: a hero never awakened counts as 0 and needs row 1. Without
    // such a row he has reached the end.
    const step = table.getFromGroup('heroAwaken', origin, (hero.awakenLv ?? 0) + 1, null);
    if (!step) return refused;
    const copies = { type: HeroRankUpCostType.Awaken as const, quality, cid: origin, units: step.bodyCost ?? 0 };
    // Turns the list into counts by sid, the form that the check and the spending both take.
    const given = countSids(costSids);
    // The egg is named as the item that may stand in for a copy.
    if (!maySpend(document, given, [copies], sid, itemIds.ITEM_AWAKEN_EGG)) return refused;
    const short = spend(document, step.cost);
    if (short) return short;
    spendHeroes(document, given);
    hero.awakenLv = (hero.awakenLv ?? 0) + 1;
    return {};
  }),
} satisfies Routes;
