/**
 * Tooltips of items.
 *
 * @namespace hover
 */
import type { Box } from '#engine/display/box';
import { port } from '#engine/port';
import { classByName, createByName } from '#engine/registry';
import type { Parts } from '#engine/skins/parts';
import { ITEM_CLASS } from '#framework/def/items';
import { director } from '#framework/director';
import { above } from '#framework/kuser';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { num2str } from '#framework/text/shortNumber';
import { Z } from '../layers.ts';
import { panel } from '../panel.ts';
import type { ItemRow } from '../rows/items.ts';
import { setItemQualityColor } from '../texts/textStyles.ts';
import type { View } from '../view.ts';
import { HoverPanel } from './hoverPanel.ts';
import { setHover } from './setHover.ts';

declare module '../rows/items.ts' {
  interface ItemRow {
    /** what it is good for */
    desc?: string;
  }
  interface UnitRow {
    desc?: string;
  }
}

/** The player reads how many he owns. */
export const TYPE_HAD = 0;
/** Something that he may get. */
export const TYPE_REWARD = 1;

const Plain = panel('HoverItem', { zOrder: Z.POP, mask: false }, HoverPanel);

/** The panel is as high as its text needs, and `room` pixels more. */
function show(hover: HoverPanel & Parts<'HoverItem'>, { name, quality }: ItemRow, desc = '', room: number): void {
  hover.lbName.text = name;
  setItemQualityColor(hover.lbName, quality);
  hover.lbDesc.text = desc;
  hover.height = hover.lbDesc.y + hover.lbDesc.height + room;
}

export class HoverItem extends Plain {
  constructor(itemId: number, type = TYPE_HAD) {
    super();
    const row = table.get('item', itemId);
    // what is made from something else tells of that
    const told = row.source || itemId;
    show(this, row, table.get('item', told).desc, 40);
    this.lbCount.visible = type === TYPE_HAD;
    if (type !== TYPE_HAD) return;
    this.lbCount.text = str('lbPossess', num2str(above.inventory.getItemClass(told).cntSrc.value));
  }
}

/** Asks nothing of the player's bag. */
export class HoverItemOther extends Plain {
  constructor(itemId: number) {
    super();
    const row = table.get('item', itemId);
    show(this, row, row.desc, 30);
    this.lbCount.visible = false;
  }
}

/** Opens the hero's own screen when the item is one: `hero2.openHeroDetailType`. */
export const openHeroDetail = port((_itemId: number): boolean => false);

/** Opens it for a hero as he comes, with all that he has to unlock yet: `hero2.openLackHeroDetail2`. */
export const openNewHeroDetail = port((_cid: number, _star: number, _row: ItemRow): boolean => false);

const EQUIPMENT_PANEL = 'hero2.PanelArmorDetails';

/** A piece of equipment as it is when it is new. */
const unworn = (cid: number, cdata: ItemRow) => ({
  enhanceLevel: 0,
  refineLevel: 0,
  breachLv: 0,
  cid,
  heroSid: '-1',
  cdata,
});

/** Tells of any item in the way that suits it: heroes and equipment have screens of their own. */
export function hoverItem(target: Box | null | undefined, itemId: number): void {
  if (openHeroDetail(itemId)) return;
  const row = table.get('item', itemId, null);
  if (!row) return;
  if (row.class === ITEM_CLASS.EQUIP && classByName(EQUIPMENT_PANEL)) {
    director.scene.push(createByName<View>(EQUIPMENT_PANEL, null, unworn(itemId, row)));
  } else setHover(target, new HoverItem(itemId));
}
