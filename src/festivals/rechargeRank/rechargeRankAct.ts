/** @namespace campaign */
import { PanelCampainEmpty } from '#activity/hubs/panelCampainEmpty';
import { ActivityGroup } from '#activity/model/groups';
import type { TabDescriptor } from '#activity/model/tabs';
import { director } from '#framework/director';
import { PanelRechargeRank } from './panelRechargeRank.ts';

/** Who recharges most: a board, and a gift for everybody who takes part. */
export class RechargeRankAct extends ActivityGroup {
  override getTabCreateClass(): TabDescriptor {
    return { viewClass: PanelRechargeRank };
  }

  override onOpenPanel(_tab: number): void {
    director.scene.push(new PanelCampainEmpty(new PanelRechargeRank(this)));
  }
}
