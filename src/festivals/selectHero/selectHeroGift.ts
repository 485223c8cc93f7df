/**
 * Several gifts for what is recharged meanwhile: each brings one hero out of a few.
 *
 * @namespace campaign
 */
import { PanelCampainEmpty } from '#activity/hubs/panelCampainEmpty';
import { NoopActivity } from '#activity/model/activity';
import { ActivityGroup } from '#activity/model/groups';
import type { TabDescriptor } from '#activity/model/tabs';
import { director } from '#framework/director';
import { Compose } from '#framework/values/compose';
import type { AnySource } from '#framework/values/dataSource';
import { lasting } from '#player/lasting';
import type { HeroRecord } from '../fetterHero/records.ts';
import { PanelSelectHeroGift } from './panelSelectHeroGift.ts';

export class SelectHeroGiftMgrAct extends ActivityGroup {
  /**
   * Within a hub the page is a tab; opened by itself, the same page is put into an empty hub in
   * onOpenPanel.
   */
  override getTabCreateClass(): TabDescriptor {
    return { viewClass: PanelSelectHeroGift };
  }

  override onOpenPanel(): void {
    director.scene.push(new PanelCampainEmpty(new PanelSelectHeroGift(this)));
  }
}

export class SelectHeroGiftAct extends NoopActivity {
  constructor(id: number) {
    super(id);
    const { recharge = 0 } = this.cdata.customCfg ?? {};
    // An absent claim is no obstacle, but an empty one or one of zeros is. With 328 needed and 328
    // recharged, { 1: 1 } waits and {} does not. Once claimed is set, nothing waits.
    const waits = ({ count = 0, claimed, claim }: HeroRecord) =>
      !claimed && count >= recharge && (!claim || Object.values(claim).some(Boolean));
    const sources = { open: this.open, record: this.source<HeroRecord>('record', {}) };
    // Gives 1 or 0. The gift's row reads this same value to decide whether its button claims, so
    // dot and button agree.
    this.setUp(
      lasting(
        new Compose<number, typeof sources>(sources, ({ open, record }) => Number(!!open && waits(record))),
      ) as AnySource,
    );
  }
}
