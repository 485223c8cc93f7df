/** Heroes raise their skills. */
import { code } from '#framework/code';
import { table } from '#framework/table';
import { route } from '#net/route';
import { answer, type Routes } from '#server/answer';
import { spend } from '#server/bag';
import { listOf, text, whole } from '#server/checks';
import { did } from '#server/deeds';
import { heroOf } from '#server/wearing';
import { addInCost, type Cost } from '#ui/costs/costLists';

/** What so many levels cost, or nothing when one of them is not open to the player. */
function priceOf(from: number, levels: number, playerLevel: number): Cost[] | undefined {
  const price: Cost[] = [];
  // The row of a level holds the price of leaving it: two levels from 3 on cost the rows 3 and 4.
  for (let level = from; level < from + levels; level++) {
    const row = table.get('skillUp', level, null);
    if (!row?.cost.length || row.needLevel > playerLevel) return undefined;
    addInCost(price, row.cost as Cost[]);
  }
  return price;
}

export default {
  /** All of it or nothing. */
  [route.upgradeSkillLv]: answer(
    { sid: text, scids: listOf(whole), lvs: listOf(whole) },
    ({ payload: { sid, scids, lvs }, document }) => {
      // An unknown hero has no skills, so the first id asked for is refused below.
      const skills = heroOf(document, sid)?.skills ?? {};
      // Prices start from the stored level. A skill named twice at level 1 would pay for row 1
      // twice and still reach level 3.
      const isDistinct = new Set(scids).size === scids.length;
      if (!scids.length || !isDistinct || scids.length !== lvs.length) return { code: code.FAIL };
      const price: Cost[] = [];
      for (const [i, id] of scids.entries()) {
        // Locked, hidden and foreign skills all come out as level 0, which gets no price.
        const level = Object.hasOwn(skills, id) && !table.get('skill', id, null)?.hide ? skills[id] : 0;
        const cost = level && lvs[i] > 0 ? priceOf(level, lvs[i], document.level) : undefined;
        if (!cost) return { code: code.FAIL };
        addInCost(price, cost);
      }
      // The whole sum is spent at once and before any level is written, so a shortage changes no
      // skill.
      const short = spend(document, price);
      if (short) return short;
      for (const [i, id] of scids.entries()) skills[id] += lvs[i];
      // The deed counts levels and not skills: 3 and 1 make 4.
      did(
        document,
        'skillLevel',
        lvs.reduce((sum, levels) => sum + levels, 0),
      );
      return {};
    },
  ),
} satisfies Routes;
