/**
 * What a rank takes, and the runes among which the player chooses.
 *
 * @namespace runic
 */
import { row } from '#engine/skins/skinned';
import { removeTweens, tween } from '#engine/tween';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { Ground } from '#framework/text/quality';
import { num2str } from '#framework/text/shortNumber';
import { getIcon } from '#ui/icons';
import { getItemQualityFrame, getItemRareFrame } from '#ui/pictures/itemImages';
import { COLOR_ENOUGH, COLOR_LACK, setItemQualityColor } from '#ui/texts/textStyles';
import { gradeOf, type Rune } from './tabRunicGrow.ts';

/** So many of a thing, or runes that the player chooses: how many he has, and how many it takes. */
export type StepCost = { cid: number; colorTier: number } & (
  | { cnt: number }
  | { count: readonly [chosen: number, needed: number]; icon?: string }
);

export class WidgetRunicSelectItem extends row<StepCost>()('WidgetRunicSelectItem') {
  constructor() {
    super();
    // The blinking loops without end, so it has to be stopped when the cell leaves the stage.
    this.on('leaveStage', () => removeTweens(this.imAdd));
  }

  override dataChanged(): void {
    const { data } = this;
    const { name, icon, quality, rare } = table.get('item', data.cid);
    // The two forms of a cost are told apart by the field count; a plain amount has cnt instead.
    const isChoice = 'count' in data;
    // For a choice the caller says how many are chosen. For a plain item the inventory is counted
    // whenever the data changes.
    const [held, needed] = isChoice ? data.count : [kuser.inventory.countItem(data.cid), data.cnt];
    // A choice without an icon of its own shows none: the item's icon would suggest one certain
    // rune where several will do.
    const shown = isChoice ? data.icon : icon;
    this.imFrame.source = getItemQualityFrame(quality);
    this.imRare.source = getItemRareFrame(rare);
    this.imIcon.source = shown && getIcon(shown);
    this.lbName.text = isChoice ? str('lbRunicStarName', quality) : name;
    setItemQualityColor(this.lbName, quality, data.colorTier);
    // Chosen runes are written in full, such as 1/2, while amounts of items go through num2str to
    // stay short.
    this.lbCnt.text = isChoice ? `${held}/${needed}` : `${num2str(held)}/${num2str(needed)}`;
    // Having exactly what is needed counts as enough.
    this.lbCnt.textColor = held < needed ? COLOR_LACK : COLOR_ENOUGH;
    this.blink(isChoice && held < needed);
  }

  private blink(on: boolean): void {
    const { imAdd } = this;
    // A cell may get new data while it blinks. The old tween is removed first, and alpha goes back
    // to 1 because the tween may have stopped halfway.
    removeTweens(imAdd);
    Object.assign(imAdd, { visible: on, alpha: 1 });
    // Fades out and in again, one second for a full round.
    if (on) tween(imAdd).to({ alpha: 0 }, 500).to({ alpha: 1 }, 500).loop();
  }
}

/**
 * PanelRunicSelect changes isSelect in place, so the cell and the panel must share the same
 * object.
 */
export interface Choice {
  item: Rune;
  isSelect: boolean;
}

export class WidgetRunicEx extends row<Choice>()('WidgetRunicEx') {
  override dataChanged(): void {
    const { item, isSelect } = this.data;
    // A rune without an order is treated as unranked, which hides the rank group below.
    const { cid, level, order = 0 } = item;
    const { name, quality, rare, icon } = item.cdata;
    this.imFrame.source = getItemQualityFrame(quality);
    this.imRare.source = getItemRareFrame(rare);
    this.imIcon.source = icon && getIcon(icon);
    this.lbName.text = name;
    setItemQualityColor(this.lbName, quality, Ground.paper);
    this.gpLevel.visible = level > 0;
    this.lbLevel.text = str('lbLevel', level);
    this.gpRank.visible = order > 0;
    // The grade is looked up for ranked runes alone; a missing one leaves the label empty.
    this.lbRank.text = order > 0 ? (gradeOf(cid, order)?.name ?? '') : '';
    this.widgetStar.setStar(quality);
    this.imSelect.visible = isSelect;
  }
}
