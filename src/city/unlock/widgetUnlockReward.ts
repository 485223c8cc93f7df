/** @namespace global */
import { row } from '#engine/skins/skinned';
import { getIcon } from '#ui/icons';
import { setPressBigger } from '#ui/pressBigger';
import { Claim, claimOf } from './claims.ts';
import type { UnlockItem } from './item.ts';
import { getUnlockTx } from './rules.ts';

/** A feature whose opening is rewarded. */
export class WidgetUnlockReward extends row<UnlockItem>()('WidgetUnlockReward') {
  constructor() {
    super();
    setPressBigger(this);
  }

  /**
   * Sets each part both ways, shown or hidden, so a widget that is handed another item keeps
   * nothing of the one before. The claim state picks one look: the requirement while waiting, the
   * two claim parts when ready, the mark when done.
   */
  override dataChanged(): void {
    const { cdata } = this.data;
    const claim = claimOf(this.data);
    this.lb_name.text = cdata.title;
    this.img_icon.source = getIcon(cdata.icon);
    this.lb_need.visible = claim === Claim.waiting;
    this.lb_need.text = claim === Claim.waiting ? getUnlockTx(cdata.key) : '';
    this.img_got.visible = claim === Claim.done;
    this.img_get.visible = claim === Claim.ready;
    this.gp_get.visible = claim === Claim.ready;
  }
}
