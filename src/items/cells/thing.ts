/** Draws a thing: picture, frame of its quality, crest of its rarity, and what only its kind has. */
import type { Box } from '#engine/display/box';
import type { Image } from '#engine/display/image';
import type { Parts } from '#engine/skins/parts';
import { ITEM_CLASS } from '#framework/def/items';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { num2str } from '#framework/text/shortNumber';
import { getIcon } from '#ui/icons';
import { CountryFlagType, getHeroCountryFlag } from '#ui/pictures/factionImages';
import { getItemQualityFrame, getItemRareFrame } from '#ui/pictures/itemImages';
import type { ItemRow } from '#ui/rows/items';
import '#ui/widgets/widgetHeroStar'; // the skins have one

const RIM = 3;
const WITH_STARS: readonly number[] = [ITEM_CLASS.Hero, ITEM_CLASS.StarHero, ITEM_CLASS.EQUIP, ITEM_CLASS.Runic];

interface Face {
  imIcon: Image;
  imFrame: Image;
  imRim: Image;
  imRare: Image;
}

type Picture = Pick<ItemRow, 'icon' | 'quality' | 'rare'>;

export function drawFace(cell: Face, row: Picture, icon = getIcon(row.icon)): void {
  cell.imIcon.source = icon;
  cell.imFrame.source = getItemQualityFrame(row.quality);
  cell.imRim.source = getItemQualityFrame(row.quality, RIM);
  cell.imRare.source = getItemRareFrame(row.rare);
}

/** The unit of a hero, also of one that comes with stars. */
export function unitOfItem({ id, class: kind, source }: ItemRow) {
  if (kind !== ITEM_CLASS.Hero && kind !== ITEM_CLASS.StarHero) return null;
  return table.get('unit', kind === ITEM_CLASS.StarHero ? (source ?? 0) : id, null);
}

type Marks = Pick<Parts<'WidgetItem'>, 'widgetStar' | 'imFlag' | 'gpTopLevel' | 'lbTopLevel' | 'imChip'>;

/** Stars, faction, level of a gem, the sign of a shard. */
export function drawMarks(cell: Marks, row: ItemRow): void {
  const hasStars = WITH_STARS.includes(row.class);
  cell.widgetStar.visible = hasStars;
  if (hasStars) cell.widgetStar.setStar(row.quality);
  const unit = unitOfItem(row);
  cell.imFlag.visible = !!unit;
  if (unit) cell.imFlag.source = getHeroCountryFlag(unit.country, CountryFlagType.LABEL);
  cell.gpTopLevel.visible = row.class === ITEM_CLASS.Gem;
  cell.lbTopLevel.text = row.class === ITEM_CLASS.Gem ? str('lbLevel', row.level) : '';
  cell.imChip.visible = row.class === ITEM_CLASS.HeroPiece;
}

type Thing = Box & Parts<'WidgetItem'>;

/** One of a thing needs no number. */
export function drawThing(cell: Thing, row: ItemRow, count: number): void {
  drawFace(cell, row);
  drawMarks(cell, row);
  cell.lbCnt.visible = count > 1;
  cell.lbCnt.text = num2str(count);
}
