import { Group } from '#engine/display/group';
import { Image } from '#engine/display/image';
import { kuser } from '#framework/kuser';
import type { MyHero } from '../own/myHero.ts';
import { HeroTab } from '../screen/heroHost.ts';
import { PanelHero } from '../screen/panelHero.ts';
import { listSkills, placeSkills } from './skillRing.ts';

/** Rings of skills: of somebody who has learnt them all, and of somebody who waits for his stars. */
export const rings = () => {
  const sheet = Object.assign(new Group(), { flow: 'column', gap: 70 });
  const heroes = (Object.values(kuser.heroManage.heroes) as MyHero[]).sort((a, b) => b.dsLevel.value - a.dsLevel.value);
  const lists = [heroes[0], heroes[heroes.length - 1]].map(({ skillList }) => listSkills(skillList));
  for (const skills of lists) {
    const stage = sheet.addChild(Object.assign(new Group(), { width: 700, height: 500 }));
    stage.addChild(Object.assign(new Image(), { source: 'hero-apron_png', width: 700, height: 500 }));
    const ring = stage.addChild(Object.assign(new Group(), { x: 150, y: 40, width: 400, height: 400 }));
    const [first, second] = placeSkills(ring, skills, (cell) => cell.onSelect());
    first.onSelect();
    ring.once('enterStage', () => {
      first.playClip();
      second?.playUnlockAni();
    });
  }
  return sheet;
};
rings.seenAfter = 6000;

/** Of the one who stands in the first place, or of anybody else. */
class SkillsOf extends PanelHero {
  constructor(private readonly shown?: MyHero) {
    super(null, HeroTab.SKILL);
  }
  override get heroData() {
    return this.shown?.data ?? super.heroData;
  }
}

export const skillPage = () => new SkillsOf();
const other = (isHe: (hero: MyHero) => boolean) =>
  new SkillsOf((Object.values(kuser.heroManage.heroes) as MyHero[]).find(isHe));
export const oneSkill = () => other(({ skillList }) => listSkills(skillList).length === 1);
/** Most of them wait for stars and for other forms. */
export const lockedSkills = () => other(({ skillList }) => skillList.some(({ dsLevel }) => !dsLevel.value));

for (const sample of [skillPage, oneSkill, lockedSkills]) Object.assign(sample, { seenAfter: 8000 });
