/** @namespace global */
import type { Activity } from '#activity/model/activity';
import { recordOf } from '#activity/offers/offerActivity';
import type { Offer } from '#activity/offers/offers';
import { row } from '#engine/skins/skinned';
import { getIcon } from '#ui/icons';
import { setItemQualityColor } from '#ui/texts/textStyles';
import { ViewAgent } from '#ui/viewAgent';
import { bestOf } from './tier.ts';

export interface Tier {
  activity: Activity;
  cdata: Offer;
  isEnd: boolean;
}

/** Frames by quality; the lowest three have none. */
const FRAMES = ['', '', '', ...[5, 5, 5, 6, 7, 8].map((number) => `HD-CZFL-DanW0${number}_png`)];

export class WidgetAccumulativeGift extends row<Tier>()('WidgetAccumulativeGift') {
  private readonly agent = new ViewAgent(this);

  /**
   * Runs for each tier the row is given, so every part is set again, with empty text where title
   * or desc is not given.
   */
  override dataChanged(): void {
    const { activity, cdata, isEnd } = this.data;
    const { quality } = bestOf(cdata);
    this.imgIcon.source = getIcon(cdata.icon);
    this.lbName.text = cdata.title ?? '';
    setItemQualityColor(this.lbName, quality);
    this.lbDesc.text = cdata.desc ?? '';
    this.imgArrow.visible = !isEnd;
    // Qualities 3 to 5 share the frame with 05 in its name; 6, 7 and 8 have their own, so 7 gives
    // HD-CZFL-DanW07_png.
    this.imgFrame.source = FRAMES[quality];
    // The binding of the tier before must go first, or its record would still switch this dot.
    this.agent.clearBind();
    this.agent.present(() =>
      this.agent.bind(recordOf(activity), this.imgDot, 'visible', ({ claim }) => !!claim?.[cdata.id]),
    );
  }
}
