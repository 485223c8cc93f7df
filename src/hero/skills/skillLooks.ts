/** What cells of skills show, and what they say. */
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { getIcon, TAIL_GREY } from '#ui/icons';
import { getSkillTypeImg } from '#ui/pictures/heroImages';
import { getSkillUnlockDesc } from '#ui/texts/heroTexts';
import type { Skill } from '../model/skill.ts';
import type { SkillRow } from '../rows.ts';

declare module '#hero/rows' {
  interface SkillRow {
    icon?: string;
  }
}

/** Without colour as long as it is locked. */
export function skillImages(row: SkillRow | null | undefined, isLocked = false, big = false) {
  const tail = isLocked ? TAIL_GREY : undefined;
  return { icon: getIcon(row?.icon, tail), type: getIcon(getSkillTypeImg(row?.typeDisplay ?? 1, big), tail) };
}

/** Those of the player's heroes tell also how far they can be raised. */
export function levelText({ dsLevel, showOnly }: Skill): string {
  const most = table.maxSkillLevels[kuser.remote.fetch('level', 1)] ?? table.maxSkillLevel;
  return showOnly ? `${dsLevel.value}` : `${dsLevel.value}/${most}`;
}

export const unlockText = ({ hero, cdata, quality }: Skill): string =>
  getSkillUnlockDesc(hero.iData?.quality ?? 0, cdata ?? {}, quality);
