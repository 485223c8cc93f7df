/** Heroes grow. */
import { code } from '#framework/code';
import { table } from '#framework/table';
import { route } from '#net/route';
import { answer, type Routes } from '#server/answer';
import { spend } from '#server/bag';
import { text, whole } from '#server/checks';
import { did } from '#server/deeds';
import { heroOf } from '#server/wearing';

export default {
  /** Level by level, as far as the bag pays; a hero never outgrows the player or the last row. */
  [route.upgradeHeroLevel]: answer({ sid: text, level: whole }, ({ payload, document }) => {
    const hero = heroOf(document, payload.sid);
    if (!hero || payload.level < 1) return { code: code.FAIL };
    const levels = table.getGroup('heroXp', table.get('item', hero.cid).quality) ?? {};
    // A hero of level 10 asked to rise by 5 under a player of level 12 aims at 12.
    const last = Math.min(hero.level + payload.level, document.level);
    if (hero.level >= last || !levels[hero.level + 1]) return { code: code.FAIL };
    for (let paid = 0; hero.level < last && levels[hero.level + 1]; paid++) {
      // The price of a step stands in the row of the level the hero leaves, not of the one he
      // reaches.
      const short = spend(document, levels[hero.level].cost ?? []);
      // Running short on the first step returns the shortage itself; later on, the levels already
      // paid for stay and the answer is a success.
      if (short) return paid ? {} : short;
      hero.level++;
      did(document, 'heroLevel');
    }
    return {};
  }),
} satisfies Routes;
