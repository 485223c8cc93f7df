/**
 * Cells of the bag: the player's own things, and what has become of them.
 *
 * @namespace inventory
 */
import type { Box } from '#engine/display/box';
import type { Parts } from '#engine/skins/parts';
import { row } from '#engine/skins/skinned';
import { ITEM_CLASS } from '#framework/def/items';
import { above } from '#framework/kuser';
import { table } from '#framework/table';
import { setHeroStarRankAnim, setRareEffect } from '#ui/animation/heroEffects';
import { getHeroIcon, type ItemRow } from '#ui/rows/items';
import { checkIsWear } from '#ui/rows/wearing';
import { getHeroRankTx2 } from '#ui/texts/starWords';
import { isUsable } from '../bag/lookups.ts';
import type { AnyRecord } from '../records.ts';
import { TAG_STATE, Tag } from './tagState.ts';
import { drawFace, drawMarks } from './thing.ts';

/** `hideDot`: it says nothing of being usable. */
export type OwnedThing = AnyRecord & { hideDot?: boolean };
type Cell = Box & Parts<'WidgetItemAll'>;

/** What a cell shows beside the thing itself. */
interface State {
  level?: number;
  tag?: Tag;
  grade?: string;
  breach?: number;
  count?: number;
}

/**
 * Being worn wins: a raised thing that somebody wears shows only the worn tag.
 */
const wornOr = (record: OwnedThing, raised: boolean): Tag =>
  checkIsWear(record) ? Tag.worn : raised ? Tag.raised : Tag.none;

/**
 * Level 1 is no growth yet: order 0 with level 1 gives false, level 2 or order 1 gives true.
 */
const isRaised = ({ order = 0, level = 0 }: OwnedThing) => order > 0 || level > 1;

/**
 * The tag comes first from the hero's entry in `heroManage`, where fighting wins over assisting.
 * Without an entry, or when it is busy with neither, the record's own star and awakenLv decide.
 */
function heroState(record: OwnedThing, { quality }: ItemRow): State {
  const { sid = '', level, star = 0, awakenLv = 0 } = record;
  const own = above.heroManage?.heroes[sid];
  const tag = own?.dsIsEmbattle.value
    ? Tag.fights
    : own?.dsIsAssist.value
      ? Tag.assists
      : star > 0 || awakenLv > 0
        ? Tag.raised
        : Tag.none;
  return { level, tag, grade: getHeroRankTx2(quality, star) };
}

/** By the class of the thing; all others show how many there are. */
const states: Readonly<Record<number, ((record: OwnedThing, item: ItemRow) => State) | undefined>> = {
  [ITEM_CLASS.Hero]: heroState,
  // Enhancement counts as growth only from level 2, refinement and breach from 1. So an unworn
  // piece with enhanceLevel 1 alone has no tag, yet its level is shown.
  [ITEM_CLASS.EQUIP]: (record, { quality }) => {
    const { enhanceLevel = 0, refineLevel = 0, breachLv = 0 } = record;
    return {
      level: enhanceLevel,
      tag: wornOr(record, breachLv > 0 || enhanceLevel > 1 || refineLevel > 0),
      grade: refineLevel > 0 ? table.getFromGroup('refine', quality, refineLevel, null)?.name : '',
      breach: breachLv,
    };
  },
  [ITEM_CLASS.Runic]: (record) => ({
    level: record.level,
    tag: wornOr(record, isRaised(record)),
    grade: record.order ? table.getFromGroup('treasureGrade', record.cid, record.order, null)?.name : '',
  }),
  // With neither level nor count given, drawState hides both; the gem's level is written by
  // drawMarks, from the item's row.
  [ITEM_CLASS.Gem]: (record) => ({ tag: wornOr(record, isRaised(record)) }),
};

/**
 * Without a record or its `cdata` the content is hidden and taps are off. The parts inside are
 * then left as they were, until the next record with an item redraws them.
 */
function drawOwned(cell: Cell, record: OwnedThing | null | undefined): void {
  const item = record?.cdata;
  cell.gpContent.visible = !!item;
  cell.touchEnabled = !!item;
  cell.imDot.visible = !!item && !record.hideDot && isUsable(record);
  if (!item) return;
  const isHero = item.class === ITEM_CLASS.Hero;
  // For all but heroes, undefined makes drawFace use its default, the icon of the row.
  drawFace(cell, item, isHero ? getHeroIcon(record) : undefined);
  drawMarks(cell, item);
  // Has to follow drawMarks, which shows the stars for this class too, and the flag when it finds
  // a unit.
  if (item.class === ITEM_CLASS.StarHero) cell.widgetStar.visible = cell.imFlag.visible = false;
  // The states in the table give no count, so `cnt` is shown only for classes that are not in it.
  drawState(cell, states[item.class]?.(record, item) ?? { count: record.cnt });
  setHeroStarRankAnim(cell.gpRank, item.quality, isHero ? record.star : 0);
  setRareEffect(cell.gpRareMc, item);
}

/**
 * Sets its parts on each call, defaults included, so that a cell used again keeps nothing of the
 * last record. Only undefined hides level and count: enhanceLevel 0 is shown as "0", while breach
 * 0 is hidden.
 */
function drawState(cell: Cell, { level, tag = Tag.none, grade = '', breach = 0, count }: State): void {
  cell.gpLevel.visible = level !== undefined;
  cell.lbLevel.text = String(level ?? '');
  cell.imState.source = TAG_STATE[tag]?.image;
  cell.lbGrade.text = grade;
  cell.gpBreach.visible = breach > 0;
  cell.lbBreach.text = String(breach);
  cell.lbCnt.visible = count !== undefined;
  cell.lbCnt.text = String(count ?? '');
}

export class WidgetItemAll extends row<OwnedThing | null | undefined>()('WidgetItemAll') {
  override dataChanged(): void {
    drawOwned(this, this.data);
    this.imLock.visible = !!this.data?.isLock;
  }

  /**
   * Drawing a record sets only text and visibility of this label, so the scale outlasts a change
   * of data.
   */
  setCntTextScale(scale: number): void {
    this.lbCnt.scaleX = scale;
    this.lbCnt.scaleY = scale;
  }
}

/** Looks as its own skin says. */
export class WidgetItemAll3 extends WidgetItemAll {
  constructor() {
    super();
    this.skin = 'WidgetItemAll3';
  }
}

/** Says nothing of a lock. */
export class WidgetItemShow extends row<OwnedThing | null | undefined>()('WidgetItemShow') {
  setData(record: OwnedThing): void {
    this.data = record;
  }

  override dataChanged(): void {
    drawOwned(this, this.data);
  }
}

/** To choose several of. */
export class WidgetItemAll2 extends row<{ item: OwnedThing; select?: boolean } | null>()('WidgetItemAll2') {
  override dataChanged(): void {
    const { data } = this;
    this.gpContent.visible = !!data;
    if (!data) return;
    this.widgetItem.data = data.item;
    this.imSelect.visible = this.imCheck.visible = !!data.select;
  }
}
