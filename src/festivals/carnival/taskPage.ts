/** @namespace sevenCarnival */
import { QuestActivityState, standingOf, tellStanding } from '#activity/goals/questKinds';
import type { ActivityQuest } from '#activity/records';
import { row, widget } from '#engine/skins/skinned';
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import { noop } from '#framework/helpers/shared';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { getServerTime } from '#framework/time/serverTime';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { tryWatchAdvVideo } from '#ui/device/adverts';
import { ADV_TYPE } from '#ui/device/advertTypes';
import { showMessage } from '#ui/messages/prompts';
import { Redot } from '#ui/plugins/redot';
import { doForward } from '#ui/rows/forward';
import { tap } from '#ui/tap';
import { tellOfItems } from '#ui/tooltips/tellOfItems';
import { ViewAgent } from '#ui/viewAgent';
import { getQuestActivityState } from './questActivityState.ts';
import type { SevenCarnivalAdd2 } from './sevenCarnivalAdd2.ts';

/** Their order stays while the player looks at them. */
export class WgtSevenCarnival2TaskList extends widget('WgtSevenCarnival2TaskList') {
  constructor(activity: SevenCarnivalAdd2) {
    super();
    this.ls.itemRenderer = WidgetSevenCarnival;
    // Taken once, when the widget is made. A claim later changes the row where it stands, and a
    // new order appears only when the widget is made again.
    this.ls.data = activity.getTaskList();
  }
}

export class WidgetSevenCarnival extends row<ActivityQuest>()('WidgetSevenCarnival') {
  private readonly agent = new ViewAgent(this);

  constructor() {
    super();
    const dot = new Redot(-4, 2);
    dot.install(this.bnClaim);
    // The dot can stay on for good because `showState` shows its button only for a complete quest.
    dot.show = true;
    this.lsReward.itemRenderer = 'inventory.WidgetItemExReward2';
    tellOfItems(this.lsReward);
    // The listeners are set once per row and read `data` when tapped, so they act for the quest
    // that the row holds at that moment.
    tap(this.bnClaim, () => this.activity?.doClaimReward(this.data.id));
    tap(this.bnGo, () => this.go());
    // A code other than 0 stops here, and only a code of 0 goes on to tell the server through
    // `watched`.
    tap(this.btnAdv, () => tryWatchAdvVideo(ADV_TYPE.seven, ({ code }) => code || watched()));
  }

  /**
   * The row is handed only a quest, so it finds the activity through the quest's `actId`. It may
   * be missing, and both users of this getter allow for that.
   */
  private get activity(): SevenCarnivalAdd2 | undefined {
    return kuser.activityMan.getActivity(this.data.actId) as SevenCarnivalAdd2 | undefined;
  }

  private go(): void {
    const { activity, data } = this;
    // The end itself already counts as over: at exactly `endTime` the message appears. A missing
    // activity is treated the same way.
    if (!activity || getServerTime() >= activity.endTime) showMessage(code.ACTIVITY_END);
    else if (data.forward) doForward(data.forward);
  }

  override dataChanged(): void {
    const { agent, data } = this;
    const { id, desc = '', fixedReward = [] } = data;
    const isEven = this.itemIndex % 2 === 0;
    this.imBg.visible = !isEven;
    this.imBg2.visible = isEven;
    this.lbText.text = desc;
    const isScore = (item: number) => item === itemIds.ITEM_SEVENCARNIVAL_SCORE;
    // Points are shown as a label and not as an item. From 20 points and 100 of item 2, the label
    // tells 20 and the list below keeps only item 2. Several point entries are added up, and a sum
    // of 0 leaves the label empty.
    const score = fixedReward.reduce((sum, [item, count]) => sum + (isScore(item) ? count : 0), 0);
    this.lbScore.text = score ? str('lbGainScore', score) : '';
    this.lsReward.data = fixedReward.filter(([item]) => !isScore(item));
    // A row can be given another quest. Without this step the record of the earlier quest would go
    // on driving the row.
    agent.clearBind();
    // The first number of the record is the progress. A quest without a record falls back to
    // `[0]`, so it reads as progress 0.
    agent.present(() =>
      agent.bindWithFunc(kuser.remote.source<string>(`questActivity.${id}`, [0]), (record) =>
        this.showState((record as number[])[0] ?? 0),
      ),
    );
  }

  /**
   * Runs for each record that arrives. `progress` feeds only the text at the end, while the state
   * is asked for separately.
   */
  private showState(progress: number): void {
    const { data } = this;
    const { lock, claimed, undone, complete } = QuestActivityState;
    const state = getQuestActivityState(data.actId, data.id);
    this.imOpen.visible = state === lock;
    this.imClaimed.visible = state === claimed;
    this.bnClaim.visible = state === complete;
    // An undone quest shows just one of three parts: the advert button if it is an advert quest,
    // else the way there if it has a `forward`, else `imDoing`. An advert quest that also has a
    // `forward` thus shows only the advert button.
    this.btnAdv.visible = state === undone && !!data.adv;
    this.bnGo.visible = state === undone && !data.adv && !!data.forward;
    this.imDoing.visible = state === undone && !data.adv && !data.forward;
    this.lbProgress.text = tellStanding(standingOf(data, progress), (shown, target) =>
      str('lbLuckDrawExchangerNum', shown, target),
    );
  }
}

/** The server moves the quest. */
const watched = () => requestOnce(route.watchAdv, { type: 'carnival', args: {} }, noop);
