/**
 * Tooltips of what a hero can do and become.
 *
 * @namespace hero
 */
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { Z } from '#ui/layers';
import { panel } from '#ui/panel';
import { getSkillUnlockDesc } from '#ui/texts/heroTexts';
import { setHeroProperty1label } from '#ui/texts/propertyTexts';
import { getFont } from '#ui/texts/textStyles';
import { HoverPanel } from '#ui/tooltips/hoverPanel';
import type { Hero } from '../model/hero.ts';
import { getSkillDetail } from '../model/skillDetail.ts';

/**
 * Shared by the three tooltips below.
 */
const options = { zOrder: Z.POP, mask: false };
/**
 * Font ids for getFont, which supplies the colour of the level line.
 */
const [LOCKED, KNOWN] = [1215, 1216];
/** below the last line */
const ROOM = 30;

/** The level is 0 when it is locked, and -1 when it has none to show. */
export class HoverOthersSkill extends panel('HoverOthersSkill', options, HoverPanel) {
  override pointerRes: string | null = null;

  constructor({ quality, id, lv }: { quality: number; id: number; lv: number }) {
    super();
    const skill = table.get('skill', id);
    // At -1 the line is hidden, and neither branch below writes a text for it.
    this.lbLevel.visible = lv >= 0;
    // Keeps the label's own colour if the font names none.
    this.lbLevel.textColor = getFont(lv > 0 ? KNOWN : LOCKED).textColor ?? this.lbLevel.textColor;
    if (lv > 0) {
      // The limit depends on the player's level, not the hero's; where the table has no entry for
      // it, the general maximum is used. Level 3 with a limit of 10 reads "3/10".
      const highest = table.maxSkillLevels[kuser.remote.fetch('level', 1)] ?? table.maxSkillLevel;
      setHeroProperty1label(this.lbLevel, 'level', `${lv}/${highest}`);
    } else if (lv === 0) this.lbLevel.text = getSkillUnlockDesc(quality, skill);
    this.lbName.text = skill.name;
    this.lbDesc.text = getSkillDetail(id, lv);
    // Must follow the description, since the panel's height is derived from that of the filled
    // label.
    this.height = this.lbDesc.y + this.lbDesc.height + ROOM;
  }
}

/** The next star. */
export class HoverUsTip extends panel('HoverUsTip', options, HoverPanel) {
  override pointerRes: string | null = null;

  constructor({ data: { cid, star = 0 } }: Pick<Hero, 'data'>) {
    super();
    this.horizontalCenter = 0;
    // A hero without a star value counts as 0, so star 1 is looked up. The group is the quality of
    // his item.
    const next = table.getFromGroup('heroStar', table.get('item', cid).quality, star + 1, null);
    this.lbProperty.text = str('heroProperty');
    this.lbIntro.text = str('uqTip0');
    // Stays blank when the table has no further star for this quality.
    this.lbIntro0.text = next ? str('lbVar', next.name) : '';
    this.lbIntro1.text = str('uqTip2');
  }
}

/** The next level. */
export class HoverUlTip extends panel('HoverUlTip', options, HoverPanel) {
  override pointerRes: string | null = null;

  constructor({ data: { level } }: Pick<Hero, 'data'>) {
    super();
    this.horizontalCenter = 0;
    this.lbProperty.text = str('heroProperty');
    // Names the level to come: a hero at 9 sees 10.
    this.lbIntro.text = str('heroUpTip', str('lbLevel', level + 1));
  }
}
