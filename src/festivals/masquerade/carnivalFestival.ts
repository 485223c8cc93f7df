/**
 * The carnival under the autumn moon: a hub whose tabs are its activities.
 *
 * @namespace campaign
 */

import { PanelCampaign } from '#activity/hubs/panelCampaign';
import { PanelCampainEmpty } from '#activity/hubs/panelCampainEmpty';
import { NoopActivity } from '#activity/model/activity';
import type { TabDescriptor } from '#activity/model/tabs';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { dispatchEvent, when } from '#framework/events';
import { fetchAhead } from '#ui/animation/fetchAhead';
import { findAncestor } from '#ui/placing';
import { PanelHeroesCome2 } from '../ladders/panelHeroesCome2.ts';

/** The entry group of its tabs. */
const TABS = 'CarnivalFestival';
/** What lies on its pages. */
const SHEET = 'feasts_json';

when(def.OPEN_CARNIVAL_FESTIVAL, (tab?: number) => {
  fetchAhead([SHEET]);
  director.scene.push(new PanelCampaign(TABS, 'carnivalFestival', tab));
});

/** Whoever stands in the ring waits for a challenger. */
export class CarnivalFestivalBossAct extends NoopActivity {
  override getTabCreateClass(): TabDescriptor {
    return { viewClass: PanelCarnivalFestivalBoss };
  }

  override onOpenPanel(): void {
    director.scene.push(new PanelCampainEmpty(new PanelCarnivalFestivalBoss(this)));
  }
}

export class PanelCarnivalFestivalBoss extends PanelHeroesCome2 {
  override noHi = true;
  /** the entry on which he stood */
  private tab?: number;

  constructor({ id }: CarnivalFestivalBossAct) {
    super(id, 'PanelCarnivalFestivalBoss');
  }

  override onCreate(): void {
    super.onCreate();
    this.tab = findAncestor(this, PanelCampaign)?.selectId;
  }

  /** Back to the ring. */
  override fightEndCb(): boolean {
    dispatchEvent(def.OPEN_CARNIVAL_FESTIVAL, this.tab);
    return true;
  }
}
