/**
 * How many heroes the player could give for a next form. All of them are counted once, by kind; then each form takes from
 * these counts what it needs, since it does not matter yet who goes.
 */
import { table } from '#framework/table';
import type { ItemRow } from '#ui/rows/items';
import type { MyHero } from '../own/myHero.ts';
import { sortHeroChange } from '../own/sortHeroChange.ts';
import { isSpendable } from '../own/spendable.ts';

const ofQuality = (quality: number) => `${quality}`;
const ofFaction = (quality: number, country: number) => `${quality} of ${country}`;

/** Whoever takes a hero leaves one less of him, of his faction and of his quality. */
function kindsOf(cid: number): string[] {
  const { quality = 0 } = table.get('item', cid, null) ?? {};
  const { country = 0 } = table.get('unit', cid, null) ?? {};
  return [`hero ${cid}`, ofFaction(quality, country), ofQuality(quality)];
}

export class Supply {
  private readonly spendable = new Map<string, number>();
  /** by item, who would be raised */
  private readonly raised = new Map<number, MyHero>();

  constructor(heroes: readonly MyHero[]) {
    for (const hero of heroes) {
      const { cid, data } = hero;
      const { cnt = 1 } = data as { cnt?: number };
      if (cnt < 1) continue;
      const first = this.raised.get(cid);
      if (!first || sortHeroChange(hero, first) < 0) this.raised.set(cid, hero);
      if (!isSpendable(hero)) continue;
      for (const kind of kindsOf(cid)) this.spendable.set(kind, (this.spendable.get(kind) ?? 0) + cnt);
    }
  }

  /** The hero who is raised is one of them; never more than are needed. */
  countFor({ id, quality, costHids = [], toCostCountry, toCostHero = [] }: ItemRow): number {
    const taken = new Map<string, number>();
    const take = (count: number, kinds: string[]): number => {
      const left = (this.spendable.get(kinds[0]) ?? 0) - (taken.get(kinds[0]) ?? 0);
      const given = Math.max(0, Math.min(count, left));
      for (const kind of kinds) taken.set(kind, (taken.get(kind) ?? 0) + given);
      return given;
    };
    const hero = this.raised.get(id);
    let sum = hero ? 1 : 0;
    if (hero && isSpendable(hero)) take(1, kindsOf(id));
    for (const [count, itemId] of costHids) sum += take(count, kindsOf(itemId));
    if (toCostCountry) sum += take(toCostCountry[0], [ofFaction(quality, toCostCountry[1]), ofQuality(quality)]);
    for (const [count, of] of toCostHero) sum += take(count, [ofQuality(of)]);
    return sum;
  }
}
