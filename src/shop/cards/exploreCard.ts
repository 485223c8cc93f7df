/**
 * The explore card: a gift that piles up each day, and more for what is done on the way.
 *
 * @namespace campaign
 */
import { campaignPage } from '#activity/hubs/panelCampainEmpty';
import { row, widget } from '#engine/skins/skinned';
import { kuser } from '#framework/kuser';
import { isRuvo } from '#framework/plat/ruvo';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { duration2dhms } from '#framework/time/durations';
import { getServerTime, OneSecond } from '#framework/time/serverTime';
import { WidgetItemExReward2Tips } from '#items/cells/rewardCells';
import { requestEachOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { byState, taskState } from '#player/quests/questState';
import { getIcon } from '#ui/icons';
import { showMessage } from '#ui/messages/prompts';
import { shrinkPage } from '#ui/placing';
import { tap } from '#ui/tap';
import { ViewAgent } from '#ui/viewAgent';
import { buyCard, cardPrice, cardRow } from './offers.ts';
import { EXPLORE_CARD, LASTING } from './records.ts';

/**
 * The code of a message that takes the name of the missing card; the college uses it too.
 */
export const NEEDS_CARD = 32310;
/** Of the things that come at once. */
const CELL = 0.9;

/** A quest, or the card itself. */
type Task = { quest?: number };

const waitingGifts = (): number => kuser.remote.fetch('counter.cardRwardNum', {})[EXPLORE_CARD] ?? 0;
/**
 * The first number of the quest's record: 0 when there is none, -1 once its reward is claimed.
 */
const progressOf = (quest: number): number => kuser.remote.fetch('questExplore', {})[quest]?.[0] ?? 0;
const hasCard = (): boolean => kuser.card.hasCard(EXPLORE_CARD);

/**
 * Rates each quest by progress and count and orders the ids by that, so that a reached quest
 * stands before a claimed one.
 */
function sortedQuests(): number[] {
  const quests = Object.values(table.getAll('questExplore') ?? {});
  const rated = quests.map(({ id, count }) => ({ id, state: taskState(progressOf(id), count) }));
  return rated.sort(byState).map(({ id }) => id);
}

/** @namespace global */
export class IrExploreCard2Task extends row<Task>()('IrExploreCard2Task') {
  constructor() {
    super();
    this.lsReward.itemRenderer = WidgetItemExReward2Tips;
    tap(this.bnClaim, this.claim, this);
  }

  /**
   * A row without a quest stands for the card. The test is for undefined, so a quest with the id 0
   * would still count as a quest.
   */
  override dataChanged(): void {
    const { quest } = this.data;
    this.gpFirst.visible = quest === undefined;
    this.lbDesc.visible = quest !== undefined;
    this.imBg.source = quest === undefined ? 'TQKYX-UID-02_png' : 'TQKYX-UID-01_png';
    if (quest === undefined) this.showCard();
    else this.showQuest(quest);
  }

  private showCard(): void {
    const count = waitingGifts();
    this.lsReward.data = cardRow(EXPLORE_CARD).claimReward ?? [];
    // Without the card the button stays, so that a tap can name what is missing. With it, the
    // button needs a gift that waits, and gpClaimed takes its place otherwise.
    this.bnClaim.visible = !hasCard() || count > 0;
    this.imDot.visible = hasCard() && count > 0;
    this.gpClaimed.visible = hasCard() && count < 1;
    this.imNot.visible = false;
  }

  private showQuest(quest: number): void {
    const { count, desc, fixedReward } = table.get('questExplore', quest);
    const progress = progressOf(quest);
    const isReached = progress >= count;
    this.lsReward.data = fixedReward;
    // A claimed quest shows its full count instead of -1. With a count of 10, progress 3 reads
    // 3/10, while 10 and -1 both read 10/10.
    this.lbDesc.text = `${desc}\n(${progress < 0 ? count : progress}/${count})`;
    this.gpClaimed.visible = progress < 0;
    // Does not ask for the card; only the dot does, since claim answers a missing card with a
    // message.
    this.bnClaim.visible = isReached;
    this.imDot.visible = isReached && hasCard();
    this.imNot.visible = progress >= 0 && !isReached;
  }

  private claim(): void {
    const { quest } = this.data;
    if (!hasCard()) {
      showMessage(NEEDS_CARD, cardRow(EXPLORE_CARD).name);
      return;
    }
    // Both requests have the same form, and the route decides whether the id is that of the card
    // or of a quest.
    const [way, id] = quest === undefined ? [route.claimCard, EXPLORE_CARD] : [route.claimQuestByExplore, quest];
    requestEachOnce(way, { id }, ({ code }) => {
      // Skipped after a failure, and when the row has left the stage before the answer came.
      if (!code && this.onStage) this.dataChanged();
    });
  }
}

export class WidgetCompExploreCard2 extends campaignPage('WidgetCompExploreCard2') {
  /**
   * The running interval of the remaining time, kept so that showState can stop it.
   */
  private countdown?: number;

  constructor() {
    super();
    if (isRuvo()) this.imBanner.source = 'TQK-KSTX-XC_1_png';
    this.bnBuy.icon = getIcon(cardRow(EXPLORE_CARD).priceIm);
    this.ls.itemRenderer = IrExploreCard2Task;
    tap(this.bnBuy, () => buyCard(EXPLORE_CARD));
  }

  override onCreate(): void {
    super.onCreate();
    const quests: Task[] = sortedQuests().map((quest) => ({ quest }));
    // The card's row leads while there is something to claim or to buy, and otherwise goes to the
    // end. The place is chosen once; later changes redraw the rows where they stand.
    const isFirst = waitingGifts() > 0 || !hasCard();
    this.ls.data = isFirst ? [{}, ...quests] : [...quests, {}];
    // The list is filled first, because showState redraws its rows.
    this.agent.bindWithFunc(kuser.remote.source(`card.${EXPLORE_CARD}`), () => this.showState());
  }

  private showState(): void {
    // This runs at each change of the card and again when it ends. Without the clearing, a renewal
    // would leave a second interval running.
    this.agent.clearInterval(this.countdown);
    const isActive = hasCard();
    this.bnBuy.visible = !isActive;
    this.imActived.visible = this.lbTime.visible = isActive;
    // The buttons and dots of the rows depend on the card, so they are redrawn whether it has
    // begun or ended.
    for (const task of this.ls.rows) task.dataChanged();
    if (!isActive) return;
    this.countdown = this.agent.setInterval(this.showTime, this, OneSecond);
    // Shows the time at once instead of after the first second.
    this.showTime();
  }

  private showTime(): void {
    // The same rule as in hasCard: time left means active. That is why showState, called from here
    // at the end, finds the card inactive and returns before it would call showTime again.
    const left = (kuser.card.getCardInfo(EXPLORE_CARD).endTime ?? 0) - getServerTime();
    if (left > 0) this.lbTime.text = str('lbOutTime', duration2dhms(left));
    else this.showState();
  }
}

/** Only what comes at once. No hub of the sample world has it. */
export class WidgetCompExploreCard extends widget('WidgetCompExploreCard') {
  private readonly agent = new ViewAgent(this);

  constructor() {
    super();
    this.bnBuy.text = cardPrice(EXPLORE_CARD);
    this.lsReward.itemRenderer = WidgetItemExReward2Tips;
    // The third value of each item is its scale.
    this.lsReward.data = cardRow(EXPLORE_CARD).rewardNow.map(([id, count]) => [id, count, CELL]);
    tap(this.bnBuy, () => buyCard(EXPLORE_CARD));
  }

  onCreate(): void {
    shrinkPage(this.gpCard);
    kuser.card.setCardRead(EXPLORE_CARD);
    this.agent.bindWithFunc(kuser.remote.source(`card.${EXPLORE_CARD}`), () => {
      const days = kuser.card.getSurplusDays(EXPLORE_CARD);
      // A card for good loses its buy button and gets a text of its own; one with an end can be
      // bought again while it runs.
      const isForGood = days >= LASTING;
      this.gpDay.visible = hasCard();
      this.bnBuy.visible = !isForGood;
      this.lbDay.text = str(isForGood ? 'rechargeEta3' : 'rechargeEta1', days);
    });
  }
}
