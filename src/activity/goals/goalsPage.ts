/**
 * The base of event pages that list goals, in the frame of `content/skins/market/event.tsx`. Without more it shows the quests
 * of its activity and the time left:
 *
 *     export class PanelLanterns extends goalsPage('PanelLanterns') {}
 */
import type { List } from '#engine/lists/list';
import type { Parts, Skins } from '#engine/skins/parts';
import { skinned } from '#engine/skins/skinned';
import type { Label } from '#engine/text/label';
import { spanPage } from '#ui/placing';
import { TabCampainEmpty } from '../hubs/panelCampainEmpty.ts';
import type { Activity } from '../model/activity.ts';
import { type Goal, questsOf, sortGoals } from './goal.ts';
import { IrGoal } from './irGoal.ts';

export class GoalsPage extends TabCampainEmpty {
  protected override readonly fit = spanPage;

  declare readonly lbTime?: Label;
  declare readonly lsGoal?: List;

  declare protected readonly activity: Activity;

  override onCreate(): void {
    super.onCreate();
    if (this.lbTime) this.agent.registerActTimer(this.activity.endTime, this.lbTime);
    this.showGoals();
  }

  /** A page with days shows those of the chosen one. */
  protected goals(): Goal[] {
    return questsOf(this.activity.id);
  }

  /** Their order stays while he looks at them. */
  protected showGoals(): void {
    if (!this.lsGoal) return;
    this.lsGoal.itemRenderer = IrGoal;
    this.lsGoal.data = sortGoals(this.goals());
  }
}

type Page<Name extends keyof Skins> = new (activity: Activity) => GoalsPage & Parts<Name>;

export const goalsPage = <Name extends keyof Skins>(skin: Name): Page<Name> =>
  class extends (skinned(GoalsPage, skin) as new () => GoalsPage) {
    constructor(activity: Activity) {
      super();
      Object.assign(this, { activity });
    }
  } as never;
