/**
 * The activities of the race: its days, and what each day has as tabs.
 *
 * @namespace campaign
 */

import { waitingQuests } from '#activity/goals/goal';
import { PanelCampainEmpty } from '#activity/hubs/panelCampainEmpty';
import { type Activity, NoopActivity } from '#activity/model/activity';
import { ActivityGroup } from '#activity/model/groups';
import type { TabDescriptor } from '#activity/model/tabs';
import type { Box } from '#engine/display/box';
import { classByName, createByName } from '#engine/registry';
import { director } from '#framework/director';
import type { TabClass } from '#ui/tabs/tabPageManager';
import { WidgetOpenServerBattlefieldGroup } from './widgetOpenServerBattlefieldGroup.ts';
import { WidgetOpenServerNormalList } from './widgetOpenServerNormalList.ts';
import { WidgetOpenServerTask } from './widgetOpenServerTask.ts';

/** What a day shows as a tab says which page that is; it is made with the activity. */
export type RaceTab = Activity & { readonly openServerWidget?: TabClass };

/** Its dot follows those of its tabs, and the whole race follows it. */
export class OpenServerDayActivity extends ActivityGroup {
  override readonly lazyIndex: number = 10;
}

export class OpenServerWgtActivity extends NoopActivity {}

class BoardActivity extends OpenServerWgtActivity {
  readonly openServerWidget = WidgetOpenServerNormalList;
}

export class OpenRankHeroRecruitAct extends BoardActivity {}
export class OpenRankEquipScoreAct extends BoardActivity {}
export class OpenRankStrongestHeroAct extends BoardActivity {}
export class OpenRankGemScoreAct extends BoardActivity {}
export class OpenRankRunicScoreAct extends BoardActivity {}
export class OpenRankPowerAct extends BoardActivity {}
export class OpenRankTalentAct extends BoardActivity {}

export class OpenRankBattlefiedAct extends OpenServerWgtActivity {
  readonly openServerWidget = WidgetOpenServerBattlefieldGroup;
}

/** Where its quests stand outside of the race. */
const QUESTS = 'campaign.PanelCarnivalFestivalTask';

export class OpenServerTaskAct extends OpenServerWgtActivity {
  readonly openServerWidget = WidgetOpenServerTask;
  override readonly lazyIndex = 1;

  override lazyInit(): void {
    this.setUp(waitingQuests(this));
  }

  override getTabCreateClass(): TabDescriptor | null {
    const viewClass = classByName(QUESTS) as TabClass | undefined;
    return viewClass ? { viewClass } : null;
  }

  override onOpenPanel(_tab: number): void {
    if (classByName(QUESTS)) director.scene.push(new PanelCampainEmpty(createByName<Box>(QUESTS, this)));
  }
}
