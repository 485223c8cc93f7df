/** @namespace campaign */

import { QuestActivityState } from '#activity/goals/questKinds';
import { campaignPage } from '#activity/hubs/panelCampainEmpty';
import type { Activity } from '#activity/model/activity';
import type { RankAct } from '#activity/model/rankAct';
import { limitAt, prizesOf, type RankingRow } from '#activity/rankings';
import type { ActivityQuest } from '#activity/records';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { duration2dhms } from '#framework/time/durations';
import { getServerTime, OneSecond } from '#framework/time/serverTime';
import type { DataSource } from '#framework/values/dataSource';
import { WidgetItemExReward2Tips } from '#items/cells/rewardCells';
import { getIcon } from '#ui/icons';
import { PanelRule } from '#ui/rules/panelRule';
import { tap } from '#ui/tap';
import { IrRechargeRankItem, type RechargePlace } from './irRechargeRankItem.ts';

/**
 * Settings that this page reads from its activity: two banners and the rule text.
 */
declare module '#activity/records' {
  interface ActivitySettings {
    /** pictures of a page */
    banner?: string;
    banner2?: string;
    /** a text that explains it */
    rule?: string;
  }
}

/**
 * Text ids that the ranking's own row brings along; placesOf and showPlaces read them.
 */
declare module '#activity/rankings' {
  interface RankingSettings {
    /** texts: of the value that holds a place, of what a free one takes, of the player's own value */
    lb?: string;
    conTx?: string;
    lbMe?: string;
  }
}

/** The quests that run beside it. */
type SideQuests = Activity & {
  /** by quest */
  readonly dsQuest: DataSource<Record<string, QuestActivityState>>;
  /** what can be claimed comes first */
  getTaskList(): readonly ActivityQuest[];
  doClaimReward(quest: number): unknown;
};

/**
 * Tells the two kinds of activity apart by the presence of dsQuest alone.
 */
const hasQuests = (activity?: Activity): activity is SideQuests => !!activity && 'dsQuest' in activity;

/** Seconds for which the places will do. */
const FRESH = 60;

/**
 * Makes one vacant place for each prize row. The condition value is the ranking's limit at the top
 * position of that row.
 */
function placesOf(row: RankingRow): RechargePlace[] {
  const { lb = '', conTx = '' } = row.customCfg ?? {};
  return prizesOf(row).map((td) => ({ td, strid: lb, conid: conTx, conv: limitAt(row, td.top) }));
}

export class PanelRechargeRank extends campaignPage('PanelRechargeRank') {
  /**
   * Id of the quest on display. The claim button reads it at the moment of the tap, so it must
   * change together with what is shown.
   */
  private quest = 0;

  constructor(private readonly activity: Activity) {
    super();
  }

  override onCreate(): void {
    super.onCreate();
    const { cdata } = this.activity;
    const { banner, banner2, rule } = cdata.customCfg ?? {};
    // The order of relateActs matters: the first is the ranking, the second the side quests.
    // Either may be absent, and its part of the page is then not filled.
    const [ranking, quests] = (cdata.relateActs ?? []).map((id) => kuser.activityMan.getActivity(id));
    this.lbTitle.text = cdata.name ?? '';
    this.imBanner.source = getIcon(banner);
    this.imBanner2.source = getIcon(banner2);
    this.bnRule.visible = !!rule;
    if (rule) tap(this.bnRule, () => director.scene.push(new PanelRule(rule)));
    this.agent.setInterval(this.countDown, this, OneSecond);
    // Called once directly, so that the time stands there before the first tick of the interval.
    this.countDown();
    this.showPlaces(ranking as RankAct | undefined);
    if (hasQuests(quests)) this.followQuests(quests);
  }

  private countDown(): void {
    // Stops at 0 when the activity is over, instead of counting into negative time.
    const rest = Math.max(0, this.activity.endTime - getServerTime());
    this.lbTime.text = str('lbOutTime', duration2dhms(rest));
  }

  /**
   * Shows the places twice: first all vacant, with their conditions, then again with their holders
   * once the ranking has come.
   */
  private showPlaces(ranking?: RankAct): void {
    this.lbMyNo.text = '';
    this.lbMyRecharge.text = '';
    this.ls.itemRenderer = IrRechargeRankItem;
    const { board } = ranking ?? {};
    const row = board && table.get('leaderboard', board.board, null);
    // Without a board or its table row the list stays empty and the player's own labels stay
    // blank.
    if (!board || !row) return;
    const places = placesOf(row);
    this.ls.data = places;
    board.requestRank(FRESH, () => {
      // The ranking may arrive after the panel is gone.
      if (this.destroyed) return;
      const { topLadders, myLadders } = board;
      // Place i belongs to position i + 1, so holders are matched by position and not by their
      // order in the list. If only positions 2 and 4 are held, the places at index 0 and 2 stay
      // vacant.
      this.ls.data = places.map((place, i) => ({ ...place, u: topLadders.find(({ pos }) => pos === i + 1) }));
      // A player without an entry of his own gets the text for no rank and a value of 0.
      const [mine] = myLadders;
      this.lbMyNo.text = mine ? str('lbGlobalRank', mine.pos) : str('lbNoRankRecord');
      this.lbMyRecharge.text = str(row.customCfg?.lbMe ?? '', mine?.val ?? 0);
    });
  }

  // What everybody gets who takes part

  private followQuests(quests: SideQuests): void {
    this.lsBaseReward.itemRenderer = WidgetItemExReward2Tips;
    tap(this.bnClaim, () => quests.doClaimReward(this.quest));
    // A change of the quest states chooses the task anew, so after a claim the next one takes its
    // place without further calls.
    this.agent.bindWithFunc(quests.dsQuest, (states) => {
      const list = quests.getTaskList();
      const isClaimed = ({ id }: ActivityQuest) => states[id] === QuestActivityState.claimed;
      // The list puts what can be claimed first. If even its first quest is claimed, the last one
      // is shown, as the final step of the row.
      const task = list[0] && isClaimed(list[0]) ? list[list.length - 1] : list[0];
      // An empty list changes nothing on the page.
      if (task) this.showTask(task, isClaimed(task), states[task.id] === QuestActivityState.complete);
    });
  }

  /**
   * A claimed quest shows its mark in place of the button. An unfinished one keeps the button, but
   * locked.
   */
  private showTask({ id, desc = '', fixedReward = [] }: ActivityQuest, isClaimed: boolean, isComplete: boolean): void {
    this.quest = id;
    this.lbTaskName.text = desc;
    this.lsBaseReward.data = fixedReward;
    this.lbClaimed.visible = isClaimed;
    this.bnClaim.visible = !isClaimed;
    this.bnClaim.enabled = isComplete;
  }
}
