/** @namespace global */
import { row } from '#engine/skins/skinned';
import { getCStr } from '#framework/lookups';
import { getItemRendererBg } from '#ui/pictures/listImages';

/** Shards of heroes come from the guild's fights, whatever the row is about. */
export class WidgetFromItem extends row<unknown>()('WidgetFromItem') {
  override dataChanged(): void {
    this.imIcon.source = 'icon_ach4_png';
    this.lbTitle.text = getCStr('lbHeroFragment', '英雄碎片');
    this.lbDesc.text = getCStr('lbLegionBattleAcquire', '军团战斗中获得');
    this.imBg.source = getItemRendererBg(this.itemIndex);
  }
}
