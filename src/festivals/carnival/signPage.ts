/** @namespace sevenCarnival */
import { partOf } from '#engine/skins/parts';
import { widget } from '#engine/skins/skinned';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { tapAloud } from '#ui/tap';
import { PanelSevenCarnival2ProgressBox } from './progressBox.ts';
import type { SignRow } from './records.ts';
import { type SevenCarnivalSign, signRows } from './sevenCarnivalSign.ts';

/** Today's gift, and what is sold beside it. */
export class WgtSevenCarnival2Sign extends widget('WgtSevenCarnival2Sign') {
  constructor(private readonly activity: SevenCarnivalSign) {
    super();
    // The skin decides which rows can be seen: a row is shown in the part named after its key, and
    // the checks on `place` cover a skin that lacks it.
    for (const [key, row] of signRows(activity.id)) {
      const place = partOf<IrSevenCarnival2SignReward>(this, `wgt${key}`);
      place?.show(row, activity);
      tapAloud(place, () => place && this.open(row, place));
    }
  }

  private open(row: SignRow, place: IrSevenCarnival2SignReward): void {
    const { activity } = this;
    const { id, rewards, cost, vip = 0 } = row;
    // A row without `vip` counts as rank 0, so nobody is kept from it. For a row of rank 3, a
    // player of rank 2 gets a box that names the rank needed and is not claimable.
    const mayBuy = kuser.remote.fetch('vip', 0) >= vip;
    director.scene.push(
      new PanelSevenCarnival2ProgressBox({
        tx: mayBuy ? place.lbVip.text : str('sevenCarnivalVip', vip),
        reward: rewards,
        claimed: activity.claims.value[id],
        claimable: mayBuy,
        price: cost[0]?.[1] ?? 0,
        claimFun: (box) =>
          activity.requestOnce(id, ({ code }) => {
            // A code other than 0 means refusal: the cell stays as it was and the box stays open.
            if (code) return;
            // The page may be gone by the time the answer comes. Then its cell is left alone, but
            // the box still closes.
            if (!this.destroyed) place.show(row, activity);
            box.close();
          }),
      }),
    );
  }
}

export class IrSevenCarnival2SignReward extends widget('IrSevenCarnival2SignReward') {
  /**
   * Draws the cell from the claims as they stand now, which is why `open` calls it again after a
   * purchase. A free row shows either the dot or `imClaimed`, while a row with a rank shows
   * `imBuyed` once it is claimed and never the dot.
   */
  show({ id, vip, im, cost, orgin }: SignRow, activity: SevenCarnivalSign): void {
    const isClaimed = !!activity.claims.value[id];
    this.im.source = im;
    this.gpVip.visible = !!vip;
    this.gpTodaySign.visible = !vip;
    this.lbVip.text = vip ? str('vipBuy', vip) : '';
    this.lbOriginPrice.text = String(orgin?.[0]?.[1] ?? '');
    // The price is the count in the first cost entry: `[[2, 300]]` reads 300. An empty cost leaves
    // the label blank.
    this.lbPrice.text = String(cost[0]?.[1] ?? '');
    this.imBuyed.visible = isClaimed && !!vip;
    this.imClaimed.visible = isClaimed && !vip;
    this.imDot.visible = !isClaimed && !vip;
  }
}
