/** @namespace hero2 */
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import type { HeroRecord } from '#items/records';
import type { MyHero } from './myHero.ts';

type Candidate = MyHero | HeroRecord | null | undefined;

/** The smaller comes first. */
function ranksOf(hero: MyHero | HeroRecord): number[] {
  const { sid = '', cid, star = 0, level = 1 } = 'data' in hero ? (hero.data as HeroRecord) : hero;
  const { sortQuality, quality = 0 } = table.get('item', cid);
  const engaged = kuser.embattle.engagedHeroSids.includes(String(sid));
  return [-Number(engaged), table.NO_CHANGE_HERO[cid] ?? 0, -(sortQuality ?? quality), -star, -level, cid];
}

/** Who could take a place: those who fight, then the best; whom nobody would choose comes last. */
export function sortHeroChange(a: Candidate, b: Candidate): number {
  if (!a || !b) return Number(!a) - Number(!b);
  const [ranksA, ranksB] = [ranksOf(a), ranksOf(b)];
  const place = ranksA.findIndex((rank, i) => rank !== ranksB[i]);
  return place < 0 ? 0 : ranksA[place] - ranksB[place];
}
