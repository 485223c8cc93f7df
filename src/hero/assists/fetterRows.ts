/**
 * The bonds of those who fight, as lines below their names.
 *
 * @namespace embattle
 */
import { row, widget } from '#engine/skins/skinned';
import { getCStr } from '#framework/lookups';
import { pub } from '#framework/pub';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { getPropName, getPropStr } from '#ui/texts/propertyTexts';
import type { IconData } from '../icons/heroIconBase.ts';
import { HeroIcon1 } from '../icons/heroIcons.ts';
import { getOrginCid } from '../origin.ts';
import type { FetterRow } from '../rows.ts';

export interface FetterLine {
  /** of the player's own hero */
  sid?: string;
  /**
   * The item id of the hero, not the origin id under which his bonds are grouped.
   */
  hid: number;
  id: number;
  /** it is switched on */
  active: boolean;
}

/**
 * Sets only the heading; `PanelAssist` fills the list `ls` with the lines.
 */
export class WidgetFetterTitle extends widget('WidgetFetterTitle') {
  constructor(title: string) {
    super();
    this.lbName.text = title;
  }
}

/** Chinese needs none. */
const between = () => (pub.language === 'en' ? ', ' : '');

const nameOf = (item: number) => table.get('item', item).name;

/**
 * A bond hangs either on a partner, the second of `hids`, or on a piece of equipment, where
 * `equip` holds the tier and then the item id. Several gains are joined into one text, each as
 * name, plus sign and value.
 */
function describe({ effect, hids, equip }: FetterRow): string {
  const gains = Object.entries(effect).map(([prop, value = 0]) => `${getPropName(prop)}+${getPropStr(prop, value)}`);
  if (hids?.length) return str('lbFetterDesc1', nameOf(hids[1]), gains.join(between()));
  const [tier, piece] = equip ?? [0, 0];
  return str('lbFetterDesc2', nameOf(piece), gains.join(between()), str('detailFetterLockText', tier));
}

export class IrWidgetFetter extends row<FetterLine>()('IrWidgetFetter') {
  constructor() {
    super();
    this.lsHero.itemRenderer = HeroIcon1;
  }

  override dataChanged(): void {
    const { sid, hid, id, active } = this.data;
    // Bonds are grouped by origin, so the hero's id is translated before the lookup; `PanelAssist`
    // lists the ids from the same group.
    const bond = table.getFromGroup('fetter', getOrginCid(hid), id);
    this.lbName.text = bond.name;
    this.lbTx.text = describe(bond);
    // The same second entry that `describe` names: the partner if there are `hids`, else the piece
    // of equipment. Its icon is marked unable until the bond is active, the hero's own never.
    const partner = bond.hids?.[1] ?? bond.equip?.[1];
    this.lsHero.data = [
      { sid, cid: hid, unable: false },
      { cid: partner, unable: !active },
    ] satisfies IconData[];
    this.lbState.text = getCStr(active ? 'lbActive' : 'lbNoActive', '');
    this.imState.source = active ? 'W-YXZZ-YJH_png' : 'W-YXZZ-WJH_png';
    this.imgState2.source = active ? 'W-YXZZ-YJHUI_png' : 'W-YXZZ-WJHUI_png';
  }
}
