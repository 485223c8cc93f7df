/**
 * A set of runes has come alive.
 *
 * @namespace runic
 */
import { widget } from '#engine/skins/skinned';
import { getCStr } from '#framework/lookups';
import { sound } from '#framework/sound';
import { sounds } from '#framework/sound/sounds';
import { Ground } from '#framework/text/quality';
import { closeSoon } from '#ui/closeSoon';
import { Z } from '#ui/layers';
import { panel } from '#ui/panel';
import { setItemQualityColor } from '#ui/texts/textStyles';
import { setSkillDetailDesc } from '../model/skillDetail.ts';
import { Runic_Table } from '../properties/runicTable.ts';

/** So many runes of a set have at least this quality. */
export interface SuitStep {
  setId: number;
  count: number;
  quality: number;
}

/**
 * The row must exist for the set, the count and the exact quality; the lookup has no fallback.
 */
const rowOf = ({ setId, count, quality }: SuitStep) => Runic_Table[setId][count][quality];

export class PanelRunicSuit extends panel('PanelEquipSuit', { zOrder: Z.FLOAT, tapOutsideClose: true }) {
  /**
   * Needs at least one step, because the title is taken from the first. Steps of several sets
   * share that one title.
   */
  constructor(private readonly steps: readonly SuitStep[]) {
    super();
  }

  override onCreate(): void {
    this.gpAttr.showing = false;
    // The skin is shared with another kind of set, so its own attribute group is hidden and the
    // rune lines go into gpRunicAttr, one for each step.
    this.gpRunicAttr.addChild(...this.steps.map((step) => new WidgetRunicSuitDetail(step)));
    this.lbTitle.text = `${rowOf(this.steps[0]).name}${getCStr('lbSuit')}`;
    sound.play(sounds.suit);
    // Nobody has to confirm: the panel goes away by itself, or earlier by a tap outside.
    closeSoon(this, this.lbCd);
  }
}

/** @namespace global */
export class WidgetRunicSuitDetail extends widget('WidgetRunicSuitDetail') {
  constructor(private readonly step: SuitStep) {
    super();
  }

  protected override skinned(): void {
    // Name, number and colour are read from the table row, so the line matches the skill it
    // describes.
    const { name, count, quality, skill } = rowOf(this.step);
    this.lbName.text = `${name}(${count})`;
    setItemQualityColor(this.lbName, quality, Ground.paper);
    setSkillDetailDesc(this.lbDesc, skill);
  }
}
