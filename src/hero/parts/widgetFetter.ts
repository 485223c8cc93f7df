/** @namespace hero2 */
import { row } from '#engine/skins/skinned';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { getItemQualityFrame, getItemRareFrame } from '#ui/pictures/itemImages';
import { tap } from '#ui/tap';
import { getPropName, getPropStr } from '#ui/texts/propertyTexts';
import { HoverItem } from '#ui/tooltips/hoverItem';
import { setHover } from '#ui/tooltips/setHover';
import { openHeroDetailType } from '../figures/heroIdle.ts';
import { FetterState } from '../model/fetters.ts';
import { getOrginCid } from '../origin.ts';

/** `gid`: the hero in whatever form; `id`: which of his bonds */
export interface FetterCell {
  gid: number;
  id: number;
  state: number;
}

/** A bond of a hero with his partner, or with a piece of equipment. */
export class WidgetFetter extends row<FetterCell>()('h2WidgetFetter') {
  /**
   * What the tooltip or the detail page is opened for; 0 until the first data has come.
   */
  private partner = 0;

  constructor() {
    super();
    tap(this, this.tellPartner);
  }

  override dataChanged(): void {
    const { gid, id, state } = this.data;
    const { name, effect, hids, equip } = table.getFromGroup('fetter', getOrginCid(gid), id);
    const isOn = state === FetterState.on;
    this.imState.source = isOn ? 'Activate_png' : 'Activate_g_png';
    this.lbName.text = name;
    this.lbName.textColor = isOn ? 0xb24610 : 0x616464;
    // Only the first entry of `effect` is shown, so a bond needs at least one.
    const [[key, value]] = Object.entries(effect);
    this.lbAdd.text = `${getPropName(key)}+${getPropStr(key, value ?? 0)}`;
    const hasHero = !!hids?.length;
    // A bond with heroes takes its partner from the second place of `hids`. Otherwise `equip`
    // serves twice: its second value is the piece to show, its first goes into the lock text.
    this.partner = hasHero ? hids[1] : (equip?.[1] ?? 0);
    this.gpLock.visible = !hasHero;
    if (!hasHero) this.lbLock.text = str('detailFetterLockText', equip?.[0]);
    // Comes last because it looks up the item by `partner`, which has to belong to the new data by
    // then.
    this.showPartner(isOn);
  }

  private tellPartner(): void {
    // The tooltip is only the second choice, for a partner whose detail page does not open, and it
    // is made on the tap itself.
    if (!openHeroDetailType(this.partner)) setHover(this, new HoverItem(this.partner));
  }

  private showPartner(isOn: boolean): void {
    const { name, quality, rare, icon } = table.get('item', this.partner);
    this.lbStr.text = str('detailFetterText', name);
    this.imFrame.source = getItemQualityFrame(quality);
    this.imRare.source = getItemRareFrame(rare);
    this.imIcon.source = icon;
    this.hideIcon.visible = !isOn;
  }
}
