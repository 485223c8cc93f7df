/** @namespace campaign */
import type { ThemeGiftOpenServerAct } from '../themeGifts/activities.ts';
import { IrThemeGift } from '../themeGifts/irThemeGift.ts';
import { giftsOf, Sort } from '../themeGifts/records.ts';
import { carnivalPage } from './carnivalPage.ts';

/** A float full of gifts. Who has seen it is not called again in this visit. */
export class PanelCarnivalFestivalThemeGift extends carnivalPage('PanelCarnivalFestivalThemeGift') {
  constructor(activity: ThemeGiftOpenServerAct) {
    super(activity);
    activity.dsRead.value = 0;
    const gifts = giftsOf(activity.id);
    for (const list of [this.ls0, this.ls1]) list.itemRenderer = IrThemeGift;
    this.ls0.data = gifts.filter(({ sort }) => sort === Sort.screen);
    this.ls1.data = gifts.filter(({ sort }) => sort === Sort.drawer);
  }
}
