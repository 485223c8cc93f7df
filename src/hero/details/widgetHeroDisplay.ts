/** @namespace hero2 */
import { row } from '#engine/skins/skinned';
import { getConst } from '#framework/lookups';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { emptyBox } from '#ui/emptyBox';
import type { Hero } from '../model/hero.ts';

export interface ShownForm {
  heroItem: Hero;
  /** a step of his stars */
  star: number;
}

const SCALES = [0.5, 0.53, 0.56, 0.59, 0.62];
const TIERS = ['', 'YXXQ-SXT00_png', 'YXXQ-SXT01_png', 'YXXQ-SXT02_png', 'YXXQ-SXT03_png'];
const NEAREST = 10;

/** How he looks in one tier of his stars; an arrow leads to it from the one before, which lies above. */
export class WidgetHeroDisplay extends row<ShownForm>()('WidgetHeroDisplay') {
  override dataChanged(): void {
    const { itemIndex } = this;
    const { heroItem, star } = this.data;
    const tier = table.getFromGroup('heroStar', heroItem.iData?.quality ?? 0, star, null)?.star ?? 0;
    this.zIndex = NEAREST - itemIndex;
    this.imgArrow.visible = itemIndex > 0;
    emptyBox(this.gpAvatar);
    const scale = getConst('HeroDetailModelScale', SCALES)[itemIndex];
    this.gpAvatar.addChild(heroItem.createUIDisplayStandard(star, scale));
    this.gpStatus.visible = tier > 0;
    this.lbNormal.visible = !tier;
    if (!tier) this.lbNormal.text = str('lbHeroNormalStatus');
    else {
      this.lbStatus.text = str('lbHeroStatus');
      this.imStatus.source = TIERS[tier];
    }
  }
}
