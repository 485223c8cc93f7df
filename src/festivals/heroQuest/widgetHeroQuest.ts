/** @namespace campaign */
import type { Activity } from '#activity/model/activity';
import type { ActivityQuest } from '#activity/records';
import { widget } from '#engine/skins/skinned';
import { code } from '#framework/code';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { getServerTime } from '#framework/time/serverTime';
import type { DataSource } from '#framework/values/dataSource';
import { requestEachOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { showRewards } from '#ui/common/showRewards';
import { showMessage } from '#ui/messages/prompts';
import { doForward } from '#ui/rows/forward';
import type { ItemCount } from '#ui/rows/items';
import { tap } from '#ui/tap';
import { ViewAgent } from '#ui/viewAgent';

/** Kinds that bring nothing themselves: what is shown is won elsewhere. */
const [OTHER_QUEST, STAGE] = [132, 140];
/**
 * The progress of a quest whose prize has been taken.
 */
const CLAIMED = -1;

/** What it brings, or leads to. */
function prizeOf({ fixedReward = [], type, value: [id] = [] }: ActivityQuest): ItemCount | undefined {
  // A reward of the quest's own comes first, whatever its kind; the lookups below serve quests
  // without one.
  if (fixedReward[0]?.[0]) return fixedReward[0];
  if (!id) return undefined;
  // The first value is the key of a row in group 1 of the stage awards, and a missing row gives no
  // prize.
  if (type === STAGE) return table.getFromGroup('stageAward', 1, id, null)?.Reward[0];
  if (type !== OTHER_QUEST) return undefined;
  // The value names a quest but not its activity, so every activity's group is searched, and the
  // first that has this id supplies its first reward.
  const quests = Object.values(table.getAll('activityReward') ?? {}) as unknown as Record<string, ActivityQuest>[];
  return quests.map((group) => group[id]).find(Boolean)?.fixedReward?.[0];
}

/** One of the quests that lead to a hero. */
export class WidgetHeroQuest extends widget('WidgetHeroQuest') {
  private readonly agent = new ViewAgent(this);

  setData(id: number, activity: Activity): void {
    const quest = table.getFromGroup('activityReward', activity.id, id);
    const prize = prizeOf(quest);
    this.lbDesc.text = quest.desc ?? '';
    this.btnClaim.text = str('lbClaim');
    this.btnGo.text = str('lbGotoHeroQuest');
    // Without a prize the list is given nothing to show.
    showRewards(this.lsReward, prize ? [prize] : []);
    tap(this.btnClaim, () => requestEachOnce(route.claimQuestActivity, { actId: activity.id, qid: id }));
    tap(this.btnGo, () => {
      // A negative endTime stands for no end, so with -1 the player is always let through.
      // Otherwise he is told that it is over once the server time has passed it.
      if (activity.endTime >= 0 && activity.endTime < getServerTime()) showMessage(code.ACTIVITY_END);
      else if (quest.forward) doForward(quest.forward);
    });
    this.agent.present(() => {
      const progress = kuser.remote.source<string>(`questActivity.${id}.0`, 0) as DataSource<number>;
      this.agent.bindWithFunc(progress, (count) => this.showState(quest, count));
    });
  }

  private showState({ fixedReward = [], count }: ActivityQuest, progress: number): void {
    const isClaimed = progress === CLAIMED;
    // A quest without a reward of its own can never be claimed here, even at its full count. It
    // keeps the go button, although prizeOf may show what is won elsewhere.
    const isReached = fixedReward.length > 0 && progress >= count;
    this.lbClaim.visible = isClaimed;
    this.btnClaim.visible = !isClaimed && isReached;
    // Exactly one of the three parts is visible for any progress.
    this.btnGo.visible = !isClaimed && !isReached;
  }
}
