/** @namespace global */
import { widget } from '#engine/skins/skinned';
import { error } from '#framework/log';
import { table } from '#framework/table';
import { toastRaw } from '#ui/messages/toast';

export interface PreviewHeroEntry {
  /** row of "unit" */
  heroId: number;
  /** in the formation, 0 to 4 */
  pos: number;
  skillIds: number[];
}

/** What is wrong is said on the screen, and kept for later. */
export function complain(text: string): void {
  toastRaw(text);
  error(text);
}

/** A hero of a line-up, as a developer types him. */
export class WidgetPreviewSkill extends widget('WidgetPreviewSkill') {
  /** Nothing without a hero or a place. */
  getData(): PreviewHeroEntry | undefined {
    const [hero, pos, skills] = [this.tpHero, this.tpPos, this.tpSkills].map(({ text }) => text.trim());
    if (!hero || !pos) return undefined;
    const ids = skills ? skills.split(',').map(Number) : [];
    const skillIds = ids.filter((id) => {
      const isKnown = !!table.get('skill', id, null);
      if (!isKnown) complain(`不存在的英雄技能 英雄ID:${hero} 技能ID:${id}`);
      return isKnown;
    });
    return { heroId: Number(hero), pos: Number(pos), skillIds };
  }

  setData({ heroId, pos, skillIds }: PreviewHeroEntry): void {
    this.tpHero.text = String(heroId);
    this.tpPos.text = String(pos);
    this.tpSkills.text = skillIds.join(',');
  }
}
