/** @namespace global */
import type { Image } from '#engine/display/image';
import { row } from '#engine/skins/skinned';
import { clamp } from '#framework/helpers/numbers';
import { num2str } from '#framework/text/shortNumber';
import type { StatisticsRow } from './statisticsRows.ts';

/** Cuts a bar off, which keeps its round end. */
function cut(bar: Image, value: number, most: number): void {
  const width = bar.width * (most ? clamp(value / most, 0, 1) : 0);
  bar.clipRect = { x: 0, y: 0, width, height: bar.height };
}

export class IrBattleStatisticsRole extends row<StatisticsRow>()('IrBattleStatisticsRole') {
  override dataChanged(): void {
    const { hid, lv, star, a, d, h, at, dt, ht } = this.data;
    this.hi.setHeroData({ cid: hid, level: lv, star });
    this.lba.text = num2str(a);
    this.lbd.text = num2str(d);
    this.lbh.text = num2str(h);
    cut(this.ima, a, at);
    cut(this.imd, d, dt);
    cut(this.imh, h, ht);
  }
}
