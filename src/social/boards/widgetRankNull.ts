/** @namespace rank */
import { row } from '#engine/skins/skinned';

const MEDALS: Readonly<Record<number, string>> = { 2: '2nd', 3: '3rd' };
/** Up to here a number is announced. */
const TOP = 10;

/** A place that nobody holds. */
export class WidgetRankNull extends row<unknown>()('WidgetRankNull') {
  override dataChanged(): void {
    const place = this.itemIndex + 2;
    const medal = MEDALS[place];
    this.imFlag.source = medal ? `ranking_flag_${place}_png` : 'ranking_flag_png';
    this.imMedal.visible = !!medal;
    this.imMedal.source = medal && `ranking_${medal}_png`;
    this.lbRank.visible = !medal;
    this.lbRank.text = place > TOP ? `${place}` : `No.${place}`;
  }
}
