/** @namespace hero2 */

import { row } from '#engine/skins/skinned';
import { table } from '#framework/table';
import { Ground } from '#framework/text/quality';
import { Tag } from '#items/cells/tagState';
import { type EquipRecord, NOBODY } from '#items/records';
import { setRareEffect } from '#ui/animation/heroEffects';
import { getIcon, TAIL_GREY } from '#ui/icons';
import { getItemQualityFrame, getItemRareFrame } from '#ui/pictures/itemImages';
import { checkIsWear } from '#ui/rows/wearing';
import { setItemQualityColor } from '#ui/texts/textStyles';

/**
 * The parts a look can switch on. A part that is not in the list of a look gets hidden by
 * `showGrowth`, whatever the record holds.
 */
type Part = 'refine' | 'name' | 'level' | 'breach' | 'tag' | 'mark';

/** What a cell tells of a piece, by its look. */
const LOOKS = {
  normal: ['refine', 'name', 'level', 'breach'],
  empty: [],
  preview: ['name'],
  notArmor: ['name'],
  enhance: ['level', 'breach'],
  refine: ['refine', 'breach'],
  enhance_name: ['level', 'breach'],
  refine_name: ['refine', 'breach'],
  lattice: [],
  select: ['tag', 'level', 'refine', 'mark', 'breach'],
  allNotName: ['level', 'tag', 'refine', 'breach'],
  armorItem: ['name'],
} satisfies Record<string, Part[]>;

export type ArmorLook = keyof typeof LOOKS;

/** A piece, or the empty place of one. */
export interface ArmorCell extends Partial<EquipRecord> {
  /**
   * Chooses both the skin state and the list of parts to show, so one and the same record can look
   * different from place to place.
   */
  isShowType: ArmorLook;
  /**
   * Goes before the slot in `cdata` when the picture of the place is looked up, so an empty place
   * can still tell what belongs there.
   */
  slot?: number;
  isSelect?: boolean;
}

/** With the picture of their place behind them. */
const PLACES: readonly ArmorLook[] = ['notArmor', 'empty', 'preview'];

/**
 * Wraps a bare table id as a cell. It carries no levels, so nothing in it can pass the growth
 * checks later on.
 */
const previewOf = (cid: number): ArmorCell => {
  const cdata = table.get('item', cid);
  return { cid, cdata, slot: cdata.slot, heroSid: NOBODY, isShowType: 'preview' };
};

export class h2WidgetArmor extends row<ArmorCell | number>()('h2WidgetArmor') {
  override dataChanged(): void {
    // A plain number is an id in the item table; anything else already is a cell.
    const cell = typeof this.data === 'number' ? previewOf(this.data) : this.data;
    const look = cell.isShowType;
    this.currentState = look;
    setRareEffect(this.rareEff, cell.cdata ?? {});
    this.showPiece(cell, look);
    const parts: readonly Part[] = LOOKS[look];
    this.showGrowth(cell, (part) => parts.includes(part));
  }

  /** The levels that it has just gained flash over it. */
  playEnhance(text: string): void {
    this.blAddLevel.text = text;
    this.tw1.play();
  }

  private showPiece({ cdata, slot }: ArmorCell, look: ArmorLook): void {
    const isPlace = PLACES.includes(look);
    this.slotImg.visible = isPlace;
    // An empty cell with slot 3 takes row 3 of `armorSlot`; one with neither a slot nor `cdata`
    // takes row 1.
    if (isPlace) this.slotImg.source = table.get('armorSlot', slot ?? cdata?.slot ?? 1).bgIcon;
    // These two looks drop the record even when the cell carries one, so a caller may pass full
    // data and still get a bare cell.
    const piece = look === 'empty' || look === 'lattice' ? null : cdata;
    // Done before the early return, so that a cell used again for an empty place does not keep the
    // pictures of its last piece.
    for (const part of [this.imIcon, this.imFrame, this.imRare]) part.visible = !!piece;
    if (!piece) return;
    this.imIcon.source = getIcon(piece.icon, look === 'notArmor' ? TAIL_GREY : undefined);
    this.imFrame.source = getItemQualityFrame(piece.quality);
    this.imRare.source = getItemRareFrame(piece.rare);
  }

  /**
   * Each part needs two things: the look must tell of it, and the record must have something to
   * tell. Missing refine and breach levels count as 0 and stay hidden.
   */
  private showGrowth(cell: ArmorCell, tells: (part: Part) => boolean): void {
    const { cdata, enhanceLevel, refineLevel = 0, breachLv = 0 } = cell;
    const quality = cdata?.quality ?? 0;
    this.gpAdd.visible = tells('refine') && refineLevel > 0;
    if (this.gpAdd.visible) this.lbAdd.text = table.getFromGroup('refine', quality, refineLevel, null)?.name ?? '';
    this.lbName.visible = tells('name') && !!cdata;
    this.lbName.text = cdata?.name ?? '';
    if (cdata) setItemQualityColor(this.lbName, quality, Ground.paper);
    // Only a missing level hides the group; a level of 0 is shown as 0.
    this.gpLevel.visible = tells('level') && enhanceLevel !== undefined;
    this.lbLevel.text = `${enhanceLevel ?? ''}`;
    this.gpBreachBadge.visible = tells('breach') && breachLv > 0;
    this.lbBreach.text = `${breachLv}`;
    this.imSelect.visible = tells('mark') && !!cell.isSelect;
    // Level 1 counts as untouched: enhance 1 with no refine or breach gives `Tag.none`, while
    // enhance 2, or refine 1 alone, gives `Tag.raised`.
    const isRaised = breachLv > 0 || refineLevel > 0 || (enhanceLevel ?? 0) > 1;
    // Being worn wins over being raised, since there is room for one tag. Looks without the tag
    // part are set to none, which also clears an earlier tag.
    const tag = checkIsWear(cell) ? Tag.worn : isRaised ? Tag.raised : Tag.none;
    this.widgetState.setState(tells('tag') ? tag : Tag.none);
  }
}
