/*
 * Builds the treasury's panels in states worth looking at, with player data set beforehand or
 * while the panel is open. `seenAfter` on a sample tells how long to wait before it is looked at.
 */
import { def } from '#framework/def';
import { kuser } from '#framework/kuser';
import { getServerTime, OneMinute } from '#framework/time/serverTime';
import { PanelLevy } from './panelLevy.ts';
import { PanelLevyAdv } from './panelLevyAdv.ts';
import { PanelLevyBuyCount } from './panelLevyBuyCount.ts';

export const treasury = () => new PanelLevy();
treasury.seenAfter = 1500;

/** A collection that brings two levels. */
export const treasuryTwoLevels = () => {
  const panel = new PanelLevy();
  const collect = () => {
    kuser.remote.receive({ level: kuser.remote.data.level + 2, xp: 300_000 });
    panel.celebrate(
      20,
      [
        [def.ITEM_GOLD, 96_000],
        [def.ITEM_USER_EXP, 58_000],
      ],
      2,
    );
  };
  // The new level arrives a second after the panel is displayed. Had it been there from the start,
  // the bar would begin at it and have nothing to fill.
  panel.addInvokeDisplay(() => {
    panel.setTimeout(collect, null, 1000);
  });
  return panel;
};
treasuryTwoLevels.seenAfter = 1800;

export const treasuryBuy = () => new PanelLevyBuyCount();

export const treasuryOffer = () => {
  kuser.remote.receive({ 'adv.levy.ts': getServerTime() + 5 * OneMinute });
  return new PanelLevyAdv();
};
