/** @namespace global */
import { showShare } from '#engine/display/showShare';
import { row } from '#engine/skins/skinned';
import { num2str } from '#framework/text/shortNumber';
import type { StatisticsRow } from './statisticsRows.ts';

/**
 * Where nobody did anything in a column its maximum is 0, and the share is then 0 instead of the
 * NaN of 0 / 0. Otherwise 300 against a best of 1200 gives 0.25.
 */
const share = (value: number, most: number): number => (most ? value / most : 0);

export class IrBattleStatisticsRole extends row<StatisticsRow>()('IrBattleStatisticsRole') {
  override dataChanged(): void {
    const { hid, lv, star, a, d, h, at, dt, ht } = this.data;
    this.hi.setHeroData({ cid: hid, level: lv, star });
    this.lba.text = num2str(a);
    this.lbd.text = num2str(d);
    this.lbh.text = num2str(h);
    showShare(this.ima, share(a, at));
    showShare(this.imd, share(d, dt));
    showShare(this.imh, share(h, ht));
  }
}
