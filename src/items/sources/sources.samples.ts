/*
 * Makes one ready view for each state of the source and purchase panels worth looking at, each
 * built afresh when its function is called.
 */
import { itemIds } from '#framework/def/items';
import { PanelPackage } from '../boxes/panelPackage.ts';
import { PanelItemFrom } from './panelItemFrom.ts';
import { PanelItemFrom2 } from './panelItemFrom2.ts';
import { WidgetFromItem } from './widgetFromItem.ts';

const { ITEM_DIAMOND, ITEM_GOLD, ITEM_HERO_SOUL, ITEM_HORN } = itemIds;
const CHOICE_BOX = 800005;
/**
 * Shared by both purchases; buyCall does nothing, so buying here just closes the panel.
 */
const order = { cid: ITEM_HORN, costid: ITEM_DIAMOND, costn: 20, buyCall: () => {} };

export const itemSources = () => new PanelItemFrom(ITEM_GOLD);
export const soulSources = () => new PanelItemFrom(ITEM_HERO_SOUL);
export const countedPurchase = () => new PanelItemFrom2(order);
/**
 * With vip set, the longer text about the next privilege is shown.
 */
export const limitedPurchase = () => new PanelItemFrom2({ ...order, times: 8, vip: 5, vipAddTimes: 4 });
export const openedBox = () => new PanelPackage(CHOICE_BOX);
export const shardSource = () => Object.assign(new WidgetFromItem(), { data: ITEM_HERO_SOUL });
