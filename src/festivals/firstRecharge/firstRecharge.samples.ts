/*
 * Builds the offer's panel at typical stages of payment, and the hero's panel besides. The records
 * are written into the shared user data before the panel is made, since it reads its state from
 * there and not from arguments.
 */
import type { OfferRecord } from '#activity/offers/offers';
import { heroNamed } from '#content/tables/cast';
import { kuser } from '#framework/kuser';
import type { View } from '#ui/view';
import { PanelFirstRecharge } from './panelFirstRecharge.ts';
import { PanelFirstRechargeHero } from './panelFirstRechargeHero.ts';

const open =
  (first: OfferRecord, sum: OfferRecord, tab = 0) =>
  () => {
    kuser.remote.apply({ 'activity.1.record': first, 'activity.2.record': sum });
    const panel = new PanelFirstRecharge(kuser.firstRecharge);
    // The tab is tapped once the panel is on the stage, so the days change through the same
    // handler as for a player.
    panel.once('enterStage', () => panel.setTimeout(() => panel.lsTab.tapItem(tab), null, 1));
    return panel as View;
  };

export const firstRecharge = open({}, {});
export const firstRechargeToday = open({ count: 6, day: 2, claim: { 1: 1 } }, { count: 6 });
export const firstRechargeSum = open({ count: 36, day: 1, claim: { 1: 1 } }, { count: 36, claim: { 1: 1 } }, 1);
/**
 * Just below a sum of 6: the second tab offers the way to the recharge instead of a claim.
 */
export const firstRechargeGo = open({ count: 5.99 }, { count: 5.99 }, 1);
export const firstRechargeOver = open({ count: 6, day: 3, claim: { 1: 1, 2: 1, 3: 1 } }, { count: 6 });

export const firstRechargeHero = () => new PanelFirstRechargeHero(heroNamed('zhouyu'));
// The hero comes in by steps, so the panel shows little at first.
firstRechargeHero.seenAfter = 4000;
