/** What the page of a hero is worked out from: the hero as others read him, and those who stand by him. */
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import type { HeroDetailType } from '../figures/heroIdle.ts';
import { getOrginCid } from '../origin.ts';
import type { EnabledFetters, OtherAssist, OtherEmbattle, OtherHeroData, Talents } from '../records.ts';

export interface DetailContext {
  type: (typeof HeroDetailType)[keyof typeof HeroDetailType];
  /** of whoever has him */
  playerLevel: number;
  title: number;
  otherHero: OtherHeroData;
  otherEmbattle: OtherEmbattle | null;
  otherAssist: OtherAssist | null;
  otherFetter: EnabledFetters | null;
  otherTalent: Talents | null;
}

/** All forms of a hero, the simplest first. One that is in no list has only himself. */
export function formsOf(cid: number): number[] {
  const forms = kuser.heroManage.upQuality.orginHeroes[getOrginCid(cid)]?.map(({ id }) => id) ?? [];
  return forms.includes(cid) ? forms : [cid];
}

/** The same hero as he would be in another form. */
export function inForm(context: DetailContext, cid: number): DetailContext {
  const { level, tp, treasure, armors, gem, awakenLv, star, skills = {} } = context.otherHero;
  const cdata = table.get('item', cid);
  const known = table.get('unit', cid).skills.map((id) => [id, skills[id] ?? 0]);
  const otherHero = {
    ...{ cid, level, tp, treasure, armors, gem, awakenLv, cdata },
    skills: Object.fromEntries(known),
    star: Math.min(star, table.maxHeroStars[cdata.quality] ?? star),
  };
  return { ...context, otherHero };
}
