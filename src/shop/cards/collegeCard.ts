/**
 * The college: an activity whose goals are reached by collecting one thing. Each has a gift for everybody and a better
 * one for who holds the college's card.
 *
 * @namespace campaign
 */

import { campaignPage, PanelCampainEmpty } from '#activity/hubs/panelCampainEmpty';
import { type Activity, NoopActivity } from '#activity/model/activity';
import type { TabDescriptor } from '#activity/model/tabs';
import { row } from '#engine/skins/skinned';
import { code } from '#framework/code';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { duration2dhms } from '#framework/time/durations';
import { Compose } from '#framework/values/compose';
import type { AnySource } from '#framework/values/dataSource';
import { WidgetItemExReward2Tips } from '#items/cells/rewardCells';
import type { Answer } from '#net/reply';
import { requestEachOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { getIcon } from '#ui/icons';
import { showMessage } from '#ui/messages/prompts';
import { findAncestor } from '#ui/placing';
import type { ItemCount } from '#ui/rows/items';
import { PanelRule } from '#ui/rules/panelRule';
import { tap } from '#ui/tap';
import { showHalfBars } from '../milestones.ts';
import { NEEDS_CARD } from './exploreCard.ts';
import { buyCard, cardRow } from './offers.ts';

/**
 * The id is also the key of the goal in the activity's record of claims. Of low and high the page
 * shows the first item each.
 */
export interface CollegeGoal {
  id: number;
  /** so many of the thing */
  cnt: number;
  /** for everybody, and for the card */
  low: readonly ItemCount[];
  high: readonly ItemCount[];
}

declare module '#framework/tables' {
  interface Tables {
    /** by group */
    fundNew: CollegeGoal;
  }
}

declare module '#activity/records' {
  interface ActivitySettings {
    /** group of "fundNew" */
    type?: number;
    /** what is collected */
    item?: number;
    card?: number;
  }
}

/** What is claimed of a goal. */
enum Claimed {
  /**
   * These are the numbers held in the record of claims, and they are compared by size, so the
   * order has to stay: 0, 1 for the free gift, 2 for both.
   */
  nothing,
  free,
  all,
}

const [REACHED, MISSING] = [0x1079d4, 0xe64a11];

/**
 * What the dot, the page and its rows need to know of one activity. The settings are read once;
 * count, gifts, card and claims are read anew at each access.
 */
class College {
  readonly goals: CollegeGoal[];
  readonly item: number;
  readonly card: number;

  constructor(readonly activity: Activity) {
    // Missing settings fall back to 0, and an unknown group gives an empty list of goals.
    const { type = 0, item = 0, card = 0 } = activity.cdata.customCfg ?? {};
    this.goals = Object.values(table.getGroup('fundNew', type) ?? {});
    this.item = item;
    this.card = card;
  }

  get count(): number {
    return kuser.inventory.countItem(this.item);
  }
  /** gifts of the card that wait */
  get gifts(): number {
    return kuser.remote.fetch('counter.cardRwardNum', {})[this.card] ?? 0;
  }
  get hasCard(): boolean {
    return kuser.card.hasCard(this.card);
  }

  claimed(goal: number): Claimed {
    return this.activity.fetch<Record<string, Claimed>>('record.claim', {})[goal] ?? Claimed.nothing;
  }

  /** A gift of this goal waits for who has what he has. */
  isWaiting({ id, cnt }: CollegeGoal): boolean {
    const claimed = this.claimed(id);
    // For a goal that is reached: nothing claimed waits for everybody, the free gift claimed waits
    // only with the card, and all claimed no longer waits.
    return this.count >= cnt && (claimed === Claimed.nothing || (claimed === Claimed.free && this.hasCard));
  }
}

/**
 * The activity as its hub sees it. It lights its dot with what waits and offers the page either on
 * a panel of its own or as a tab.
 */
export class FundNewAct extends NoopActivity {
  override readonly lazyIndex = 1;

  /** The cards come after the activities. */
  override lazyInit(): void {
    kuser.setCallLater(() => {
      const college = new College(this);
      const { remote, inventory } = kuser;
      // The values are not passed on to count, which reads them through college. They are listed
      // so that a change of gifts, claims, collected items or card recomputes the dot.
      const sources = [
        remote.source(`counter.cardRwardNum.${college.card}`, 0),
        this.source('record.claim', {}),
        inventory.getItemClass(college.item).cntSrc,
        remote.source(`card.${college.card}`),
      ];
      // One for each gift of the card and one for each goal with something to claim, even where a
      // goal has both its gifts waiting.
      const count = () => college.gifts + college.goals.filter((goal) => college.isWaiting(goal)).length;
      this.setUp(new Compose<number, object>(sources, count).forever() as unknown as AnySource);
    });
  }

  override onOpenPanel(): void {
    director.scene.push(new PanelCampainEmpty(new WidgetCollegeCard(this)));
  }

  override getTabCreateClass(): TabDescriptor {
    return { viewClass: WidgetCollegeCard };
  }
}

/** A goal with its neighbours, or the card itself. */
interface Task {
  college: College;
  goal?: CollegeGoal;
  /**
   * The counts of the goals before and after; the first goal has no pre and the last no after.
   */
  pre?: number;
  after?: number;
}

/**
 * Too few collected, something to claim, only the card missing, nothing left to claim.
 */
enum State {
  ahead,
  waiting,
  needsCard,
  done,
}

/** @namespace global */
export class IrCollegeCardTask extends row<Task>()('IrCollegeCardTask') {
  /**
   * Set by dataChanged and read by claim, so the row has to be refreshed when the card, the claims
   * or the count change.
   */
  private stage = State.ahead;

  constructor() {
    super();
    this.lsReward.itemRenderer = WidgetItemExReward2Tips;
    tap(this.bnClaim, this.claim, this);
  }

  override dataChanged(): void {
    const { college, goal } = this.data;
    this.gpFirst.visible = this.scFirst.visible = !goal;
    this.gpp.visible = this.gpDesc.visible = this.gpReward.visible = !!goal;
    this.imBg.source = goal ? 'TQKYX-UID-01_png' : 'TQKYX-UID-02_png';
    // Waiting gifts of the card come before the question of whether it is held: while there are
    // any, the row can be claimed.
    this.stage = goal ? this.stateOf(goal) : college.gifts > 0 ? State.waiting : this.stateOfCard();
    const state = this.stage;
    const claimed = goal ? college.claimed(goal.id) : Claimed.nothing;
    // The button stays when only the card is missing, so that a tap can say which card it is; the
    // dot is kept for what can be claimed now.
    this.bnClaim.visible = state === State.waiting || state === State.needsCard;
    this.imDot.visible = state === State.waiting;
    this.imNot.visible = state === State.ahead;
    this.gpClaimed.visible = state === State.done;
    // With the free gift claimed and no card, the button and imClaimFree show together.
    this.imClaimFree.visible = state !== State.ahead && claimed >= Claimed.free;
    this.imClaimPay.visible = state !== State.ahead && claimed === Claimed.all;
    if (goal) this.showGoal(goal);
    else this.lsReward.data = cardRow(college.card).claimReward ?? [];
  }

  /**
   * Asked only when no gift waits, so holding the card means that it has nothing more to give for
   * now.
   */
  private stateOfCard(): State {
    return this.data.college.hasCard ? State.done : State.needsCard;
  }

  private stateOf(goal: CollegeGoal): State {
    const { college } = this.data;
    if (college.count < goal.cnt) return State.ahead;
    if (college.isWaiting(goal)) return State.waiting;
    // What gets here is reached but not waiting: either all is claimed, or the free gift is and
    // the card is missing.
    return college.claimed(goal.id) === Claimed.all ? State.done : State.needsCard;
  }

  private showGoal({ cnt, low, high }: CollegeGoal): void {
    const { college, pre, after } = this.data;
    const { count } = college;
    this.wgtFree.data = low[0];
    this.wgtPay.data = high[0];
    this.lbDesc.text = `${count}/${cnt}`;
    this.lbDesc.textColor = count >= cnt ? REACHED : MISSING;
    this.imp.source = count >= cnt ? 'XYTQK-JDT01_png' : 'XYTQK-JDT02_png';
    // The stretch between two goals is shared by their rows. At a quarter of the way to the next
    // goal this row's lower bar is half full and the next row's upper bar is empty.
    showHalfBars(count, { before: pre, at: cnt, after }, [this.impu, this.impu0], [this.impd, this.impd0]);
  }

  private claim(): void {
    const { college, goal } = this.data;
    if (this.stage === State.needsCard) {
      showMessage(NEEDS_CARD, cardRow(college.card).name);
      return;
    }
    // An answer can come after the page was closed, and a failed claim changes nothing, so the row
    // is redrawn only on success and while it is on stage.
    const done: Answer = ({ code }) => {
      if (!code && this.onStage) this.dataChanged();
    };
    // A goal is claimed through the activity by its own id, the daily gift by the id of the card.
    if (goal) college.activity.requestOnce(goal.id, done);
    else requestEachOnce(route.claimCard, { id: college.card }, done);
  }
}

/**
 * The page: a list with the card first and the goals after it, a button to buy the card and the
 * time that is left. The rows share one College with it.
 */
export class WidgetCollegeCard extends campaignPage('WidgetCollegeCard') {
  private readonly college: College;

  constructor(activity: Activity) {
    super();
    this.college = new College(activity);
    const { college } = this;
    this.bnBuy.icon = getIcon(cardRow(college.card).priceIm);
    this.ls.itemRenderer = IrCollegeCardTask;
    tap(this.bnBuy, () => buyCard(college.card));
    tap(this.bnHelp, () => director.scene.push(new PanelRule('collegeCardRule')));
  }

  override onCreate(): void {
    super.onCreate();
    const { college, agent } = this;
    const { goals, activity, card } = college;
    // Neighbours are looked up in the order of the table; beyond either end of the list the count
    // is undefined.
    const tasks = goals.map((goal, i) => ({ college, goal, pre: goals[i - 1]?.cnt, after: goals[i + 1]?.cnt }));
    this.ls.data = [{ college }, ...tasks];
    this.lbScore.text = str('lbMyScore1', college.count);
    // Each row's state depends on the card, so a purchase has to redraw them all, not just the
    // button.
    agent.bindWithFunc(kuser.remote.source(`card.${card}`), () => {
      this.bnBuy.visible = !college.hasCard;
      this.imActived.visible = college.hasCard;
      for (const task of this.ls.rows) task.dataChanged();
    });
    agent.registerActTimer(activity.endTime, this.lbTime, 'lbOutTime', () => this.end(), duration2dhms);
  }

  /**
   * Closes only a panel that holds this page alone. Where no such panel is found, as inside
   * another hub, the page is left to its surroundings.
   */
  private end(): void {
    const alone = findAncestor(this, PanelCampainEmpty);
    if (!alone) return;
    alone.close();
    showMessage(code.ACTIVITY_END);
  }
}
