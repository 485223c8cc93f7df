/** @namespace gladiator */
import { offerAdvert } from '#player/advertOffer';
import { ADV_TYPE } from '#ui/device/advertTypes';
import { panel } from '#ui/panel';
import { type ArenaType, keyOf } from './arenas.ts';

/** For a while after some fights: one more for an advert. */
export class PanelGladiatorAdv extends panel('PanelGladiatorAdv') {
  constructor(private readonly type: ArenaType) {
    super();
  }

  override onCreate(): void {
    offerAdvert(this, keyOf(this.type), ADV_TYPE.gladior);
  }
}
