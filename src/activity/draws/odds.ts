/**
 * Lines of the lists that show what a game of luck may bring, and how likely that is.
 *
 * @namespace campaign
 */
import { row } from '#engine/skins/skinned';
import { toPercent } from '#framework/helpers/numbers';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import type { ItemCount } from '#ui/rows/items';
import { setItemQualityColor } from '#ui/texts/textStyles';
import { withNote } from '#ui/texts/withNote';

/** A thing, in either form, or a text. */
export interface DrawChance {
  cid?: number;
  cnt?: number;
  reward?: ItemCount;
  tx?: string;
  /** a share of 1 */
  chance: number;
  /** struck through: it cannot be won again */
  isLine?: boolean;
}

const nameOf = (id: number): string => table.get('item', id, null)?.name ?? '';

function prizeName({ cid, cnt, reward, tx = '' }: DrawChance): string {
  if (cid) return cnt ? withNote(nameOf(cid), `x${cnt}`) : nameOf(cid);
  return reward ? withNote(nameOf(reward[0]), `×${reward[1]}`) : tx;
}

export class WidgetGemTurnChance extends row<DrawChance>()('WidgetGemTurnChance') {
  override dataChanged(): void {
    const { data } = this;
    this.imLine.visible = !!data.isLine;
    this.lbChance.text = str('lbGemChance1', prizeName(data), toPercent(data.chance));
  }
}

/** In per cent, with the colour of its quality. */
export interface CellChance {
  /** the thing, where it has no name of its own */
  id?: number;
  name?: string;
  quality?: number;
  chance: number;
}

export class IrGemTurntableProb extends row<CellChance>()('IrGemTurntableProb') {
  override dataChanged(): void {
    const { id = 0, name, quality, chance } = this.data;
    const item = table.get('item', id, null);
    this.lbName.text = name ?? item?.name ?? '';
    setItemQualityColor(this.lbName, (name === undefined ? item?.quality : quality) ?? 1);
    this.lbProb.text = `${chance}%`;
  }
}
