/** @namespace misc */
import { createByName } from '#engine/registry';
import { row } from '#engine/skins/skinned';
import { def } from '#framework/def';
import { ITEM_CLASS } from '#framework/def/items';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { WidgetItemAll } from '#items/cells/ownedCells';
import type { Listed } from '#items/records';
import { tap } from '#ui/tap';
import type { View } from '#ui/view';
import { HeroDetailType } from '../figures/heroIdle.ts';

/** A cell of the list of candidates. */
export class WidgetItemSelect extends WidgetItemAll {
  constructor() {
    super();
    // It can be set only after `super()`, and replaces the skin while the behaviour stays that of
    // the base.
    this.skin = 'WidgetItemSelect';
  }
}

/** A chosen thing, or the place for one. */
export class WidgetHeroSelect extends row<Listed | null>()('WidgetHeroSelect') {
  protected override skinned(): void {
    tap(this.btnLookEquip, this.openDetails, this);
  }

  /**
   * Null stands for a free place: the plus sign shows, and the hidden item keeps its former data
   * rather than being given null.
   */
  override dataChanged(): void {
    const { data } = this;
    this.widgetItem.visible = !!data;
    this.btnLookEquip.visible = !!data;
    this.imgAdd.visible = !data;
    if (data) this.widgetItem.data = data;
  }

  /**
   * The button is visible only while there is data, so the cast holds. Equipment opens a panel
   * made by name, a rune and anything else go out as events; whatever is neither equipment nor
   * rune is treated as a hero.
   */
  private openDetails(): void {
    const { sid, cdata } = this.data as Listed;
    if (cdata.class === ITEM_CLASS.EQUIP) director.scene.push(createByName<View>('hero2.PanelArmorDetails', sid));
    else if (cdata.class === ITEM_CLASS.Runic) dispatchEvent(def.OPEN_RUNIC_DETAIL, sid);
    else dispatchEvent(def.OPEN_HERO_DETAIL, HeroDetailType.MyHero, sid);
  }
}
