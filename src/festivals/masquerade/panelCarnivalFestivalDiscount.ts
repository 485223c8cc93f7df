/** @namespace campaign */
import type { Activity } from '#activity/model/activity';
import { PanelExchangeDiscountBase } from '../bargains/exchangeDiscount.ts';
import { carnivalPage } from './carnivalPage.ts';

const STALL = { horizontalCenter: 0, y: 267, scaleX: 0.95, scaleY: 0.95 };

/** Masks at a bargain: the discount shop stands before the scene. */
export class PanelCarnivalFestivalDiscount extends carnivalPage('PanelCarnivalFestivalDiscount') {
  constructor(activity: Activity) {
    super(activity);
    const { wgt } = this;
    // The shop takes the place of `wgt`, so the parent is read before `wgt` is destroyed. `noBg`
    // is set before the shop gets its activity.
    const shop = Object.assign(new PanelExchangeDiscountBase(), STALL, { noBg: true });
    wgt.parent?.addChild(shop);
    wgt.destroy();
    // The third resource goes to the shop; the base page uses the first two.
    shop.setActivity(activity, activity.cdata.clientRes?.[2]);
  }
}
