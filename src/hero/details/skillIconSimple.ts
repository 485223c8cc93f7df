/** @namespace hero2 */
import { row } from '#engine/skins/skinned';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { getSkillUnlockDesc } from '#ui/texts/heroTexts';
import { skillImages } from '../skills/skillLooks.ts';

/**
 * Draws one skill cell from the data its list hands over. A level above 0 shows the level box.
 * Otherwise the other box names what opens the skill: its star step if it has one, else the player
 * level.
 */
export interface ShownSkill {
  cid: number;
  /** 0 while it is locked */
  level: number;
  /** of the hero */
  quality: number;
}

/**
 * Star 0 names the rank alone and rank 0 the star alone; star 2 with rank 1 uses the text that
 * takes both.
 */
function stepText(quality: number, step: number): string {
  const { star, rank } = table.getFromGroup('heroStar', quality, step);
  if (!star) return str('unlockPlayerStar0', rank);
  return rank ? str('unlockPlayerStar', star, rank) : str('unlockPlayerStar1', star);
}

/** A skill with its level, or with what unlocks it. */
export class SkillIconSimple extends row<ShownSkill>()('SkillIconNoName') {
  override dataChanged(): void {
    const { cid, level, quality } = this.data;
    const skill = table.get('skill', cid);
    this.gpLevel.visible = level > 0;
    this.gpUnlockStar.visible = !level;
    this.imIcon.source = skillImages(skill, !level).icon;
    if (level) this.lbLevel.text = String(level);
    else if (skill.star) this.lbUnlockStar.text = stepText(quality, skill.star);
    else this.lbUnlockStar.text = skill.playerLevel ? getSkillUnlockDesc(quality, skill) : '';
  }
}
