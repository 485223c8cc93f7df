/** @namespace levy */
import { offerAdvert } from '#player/advertOffer';
import { ADV_TYPE } from '#ui/device/advertTypes';
import { panel } from '#ui/panel';

/** For a while after some collections: more taxes for an advert. */
export class PanelLevyAdv extends panel('PanelLevyAdv') {
  override onCreate(): void {
    offerAdvert(this, 'levy', ADV_TYPE.exchange);
  }
}
