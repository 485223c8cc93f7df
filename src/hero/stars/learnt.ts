import type { Hero } from '../model/hero.ts';
import type { Skill } from '../model/skill.ts';

/** The first skill that this step of his stars opens. */
export const learntAt = (hero: Hero, star: number): Skill | undefined =>
  hero.skillList.find(({ cdata }) => cdata && !cdata.hide && cdata.star === star);
