/** @namespace recruit */
import { widget } from '#engine/skins/skinned';
import { kuser } from '#framework/kuser';
import { tapAloud } from '#ui/tap';

/** Of the player's settings: by pool, 1 when orders that run short are made up for. */
export const AUTO = 'autoRecruitSelect';

/** Whether a pool may take what replaces its orders. */
export class WidgetAutoRecruit extends widget('WidgetAutoRecruit') {
  private type = 0;

  constructor() {
    super();
    tapAloud(this.gpSelect, () => this.setSelect(!this.imSelect.visible));
  }

  private get stored(): Record<number, number> {
    return kuser.getData(AUTO, {});
  }

  setType(type: number): void {
    this.type = type;
    this.imSelect.visible = !!this.stored[type];
  }

  setSelect(on: boolean): void {
    this.imSelect.visible = on;
    const { type, stored } = this;
    if (!!stored[type] !== on) kuser.setData(AUTO, { ...stored, [type]: Number(on) });
  }
}
