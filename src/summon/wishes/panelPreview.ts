/**
 * Who can come out of a pool, and how likely.
 *
 * @namespace recruit
 */
import { row } from '#engine/skins/skinned';
import { pub } from '#framework/pub';
import { table } from '#framework/table';
import { Ground } from '#framework/text/quality';
import { panel } from '#ui/panel';
import { placeBelowHead } from '#ui/placing';
import { itemTap } from '#ui/tap';
import { changeStr2Lines } from '#ui/textBreaks';
import { setItemQualityColor } from '#ui/texts/textStyles';
import { hoverItem } from '#ui/tooltips/hoverItem';
import { poolRow } from '../prices.ts';

export const VIEW_TYPE = { HERO: 1, EQUIP: 2 } as const;

const LINES = 2;
const LINE_WIDTH = 125;

const qualityOf = (id: number): number => table.get('item', id).quality;

export class PanelPreview extends panel('PanelPreview', { bottom: 0 }) {
  constructor(
    readonly viewType: number,
    readonly recruitId: number,
  ) {
    super();
  }

  override resize(): void {
    // The base resize goes first, so that the place below the head is the one that stays.
    super.resize();
    placeBelowHead(this);
  }

  override onCreate(): void {
    // A pool whose row lacks rates or rewards gives empty lists, not an error.
    const { showRate = [], showRewardArr = [] } = poolRow(this.recruitId);
    this.gpStarRate.itemRenderer = IrRecruitPreviewProb;
    this.gpStarRate.data = showRate;
    this.gpBottom.visible = pub.language === pub.Language.zh_cn || pub.language === pub.Language.korea;
    this.lsHero.itemRenderer = HeroIconRecruitPreview;
    // Sorts a copy, because sort works in place and would reorder the table's own array. Higher
    // quality comes first, and equal quality goes by the lower id: 7 before 6, then 101 before
    // 205.
    this.lsHero.data = [...showRewardArr].sort((a, b) => qualityOf(b) - qualityOf(a) || a - b);
    // The entries of this list are bare item ids, which is what hoverItem is given.
    itemTap<unknown, number>(this.lsHero, ({ item, itemRenderer }) => hoverItem(itemRenderer, item));
  }
}

/** @namespace global */
export class IrRecruitPreviewProb extends row<readonly [star: number, chance: number]>()('IrRecruitPreviewProb') {
  override dataChanged(): void {
    const [star, chance] = this.data;
    this.lbStarNum.text = String(star);
    // Chances are fractions of 1, rounded to two decimals of a percent: 0.01234 becomes 123.4,
    // rounds to 123 and reads 1.23%.
    this.lbProb.text = `${Math.round(chance * 10_000) / 100}%`;
  }
}

export class HeroIconRecruitPreview extends row<number>()('HeroIconRecruitPreview') {
  override dataChanged(): void {
    const { name, quality } = table.get('item', this.data);
    this.hib.setHeroSpecial(this.data);
    this.widgetStar.setStar(quality);
    this.lbName.text = changeStr2Lines(this.lbName, name, LINES, LINE_WIDTH);
    setItemQualityColor(this.lbName, quality, Ground.paper);
  }
}
