/** @namespace dungeon */
import { Scroller } from '#engine/lists/scroller';
import { row } from '#engine/skins/skinned';
import { tween } from '#engine/tween';
import { code } from '#framework/code';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { postReward2 } from '#items/rewards/postReward';
import { reformReward } from '#ui/common/awards';
import { showRewards } from '#ui/common/showRewards';
import { checkItemCost } from '#ui/costs/checkCost';
import { Z } from '#ui/layers';
import { showMessage } from '#ui/messages/prompts';
import { panel } from '#ui/panel';
import { getItemRendererBg } from '#ui/pictures/listImages';
import type { ItemCount } from '#ui/rows/items';
import { tap } from '#ui/tap';
import { itoa } from '#ui/texts/numberTexts';
import { costOf } from './prices.ts';

type Reward = readonly ItemCount[];

const BELOW_MIDDLE = 15;
const ROW = 150;
/**
 * Rows in sight, pixels added below the last one, and how long the scrolling takes.
 */
const [SEEN, MARGIN, SCROLL_MS] = [4, 20, 500];

/** Sweeps one grade again and again. When no challenge is left, each one buys its own. */
export class PanelSweep extends panel('PanelSweep', { zOrder: Z.FRONT }) {
  /**
   * Grows by one entry for each successful sweep. The list is given a copy each time, so it
   * receives a new array rather than the one that is changed here.
   */
  private readonly swept: Reward[] = [];
  /** the server has not answered yet */
  private isSweeping = false;

  constructor(
    private readonly typeId: number,
    private readonly grade: number,
    private readonly firstReward: Reward,
  ) {
    super();
    this.verticalCenter = BELOW_MIDDLE;
  }

  override onCreate(): void {
    this.lsSweep.itemRenderer = WidgetSweep;
    // Without a first reward the list starts empty, and the first sweep done here becomes row 1.
    if (this.firstReward.length) this.swept.push(reformReward(this.firstReward));
    this.lsSweep.data = [...this.swept];
    tap(this.bnClose, () => this.close());
    tap(this.bnSweep, this.sweep, this);
    this.showPurchase();
  }

  /**
   * Read anew each time, as a purchase made here changes it; no record counts as none bought.
   */
  private get bought(): number {
    return kuser.dailyDungeon.dungeonCount.value[this.typeId]?.buyCount ?? 0;
  }

  /** Whether the next sweep is free, or what it costs. */
  private showPurchase(): void {
    const { typeId, bought } = this;
    const { dailyDungeon } = kuser;
    const free = dailyDungeon.leftOf(typeId);
    const limit = dailyDungeon.purchasesOf(typeId);
    // Paying is offered when no challenge is left and the player may buy at all. With a limit of 0
    // the free count stays in sight instead.
    const isPaid = free <= 0 && limit > 0;
    this.gpBuy.visible = isPaid;
    this.lbCount.text = isPaid
      ? str('dungeonCount4', limit - bought, limit)
      : str('dungeonCount3', free, table.get('dailyType', typeId).count);
    // Once the limit is reached there is no next price, so the last one paid stays: with 3 of 3
    // bought it is the price of the third.
    const [[, price]] = costOf(typeId, bought < limit ? bought : bought - 1)(1);
    this.lbBuyCount.text = itoa(price);
  }

  /**
   * What is in sight decides the way. Without the purchase group it sweeps at once, or says that
   * no challenge is left. With it, the limit comes first, then whether the player can pay, and
   * only then the purchase goes out, with the sweep following in its reply.
   */
  private sweep(): void {
    if (this.isSweeping) return;
    const { typeId, bought } = this;
    const { dailyDungeon } = kuser;
    if (!this.gpBuy.visible) {
      if (dailyDungeon.leftOf(typeId) > 0) this.askForSweep();
      else showMessage(code.DUNGEON_COUNT);
    } else if (dailyDungeon.purchasesOf(typeId) <= bought) dailyDungeon.modelView(typeId);
    else if (checkItemCost(costOf(typeId, bought)(1)[0])) {
      // The result is kept as the lock, so further taps do nothing until the reply. The lock is
      // let go first in the reply, as the sweep that follows sets it again.
      this.isSweeping = dailyDungeon.doDungeonBuyCount(typeId, 1, ({ code }) => {
        this.isSweeping = false;
        if (code) this.showPurchase();
        else this.askForSweep();
      });
    }
  }

  private askForSweep(): void {
    this.isSweeping = kuser.dailyDungeon.onDungeonBattle(this.typeId, this.grade, true, (reply) => {
      this.isSweeping = false;
      const { code, reward = [] } = reply;
      if (!code) {
        // Taken off the reply, since the reward is posted and listed right here.
        delete reply.reward;
        postReward2(reward);
        // The panel may have been closed in the meantime: the reward is still posted, but the list
        // is left alone.
        if (this.destroyed) return;
        this.swept.push(reward);
        this.lsSweep.data = [...this.swept];
        this.scrollToEnd();
      }
      // After a failure too, so that the counts and the price match what the player now has.
      if (!this.destroyed) this.showPurchase();
    });
  }

  private scrollToEnd(): void {
    const { parent } = this.lsSweep;
    const { length } = this.swept;
    // Up to four rows fit without scrolling. With six, it goes to 150 * 2 + 20 = 320.
    if (length <= SEEN || !(parent instanceof Scroller)) return;
    // two frames later the new row has its place
    this.setTimeout(() => tween(parent).to({ scrollV: ROW * (length - SEEN) + MARGIN }, SCROLL_MS), null, 1);
  }
}

/** Things in sight, and how wide one is. */
const [THINGS, THING] = [4, 98];
const TURN_MS = 300;

/** What one sweep has brought. */
export class WidgetSweep extends row<Reward>()('WidgetSweep') {
  constructor() {
    super();
    tap(this.bnNext, this.turn, this);
  }

  /**
   * The row number counts from 1. The button for turning is there only if more than four things
   * were won.
   */
  override dataChanged(): void {
    this.imBg.source = getItemRendererBg(this.itemIndex);
    this.lbNumber.text = str('dungeonSweep', this.itemIndex + 1);
    showRewards(this.lsReward, this.data);
    this.bnNext.visible = this.data.length > THINGS;
  }

  /** One thing further. */
  private turn(): void {
    const { parent } = this.lsReward;
    // The end is reached when the last four things are in sight: with seven of them at 3 * 98 =
    // 294.
    if (!(parent instanceof Scroller) || parent.scrollH >= (this.data.length - THINGS) * THING) return;
    // Rounds down to a whole thing before adding one, so a list dragged to 150 goes on to 196 and
    // things line up again.
    tween(parent).to({ scrollH: THING * (Math.floor(parent.scrollH / THING) + 1) }, TURN_MS);
  }
}
