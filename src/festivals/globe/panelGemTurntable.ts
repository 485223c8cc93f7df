/** @namespace campaign */
import { Draw } from '#activity/draws/draw';
import { IrGemTurntableProb } from '#activity/draws/odds';
import { PanelActivity } from '#activity/hubs/namedHubs';
import { campaignPage } from '#activity/hubs/panelCampainEmpty';
import { PanelRecruitActivityLog } from '#activity/logs/panelLog';
import type { ItemTap } from '#engine/lists/list';
import { numberedParts } from '#engine/skins/parts';
import { row } from '#engine/skins/skinned';
import { type Tween, tween } from '#engine/tween';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { duration2hhmmss2 } from '#framework/time/durations';
import { getNextDelay } from '#framework/time/nextTimestamp';
import { checkItemCost } from '#ui/costs/checkCost';
import { toast } from '#ui/messages/toast';
import { findAncestor, shrinkToy } from '#ui/placing';
import { Redot } from '#ui/plugins/redot';
import { getItemIcon } from '#ui/rows/items';
import { PanelRule } from '#ui/rules/panelRule';
import { itemTap, tap } from '#ui/tap';
import { hoverItem } from '#ui/tooltips/hoverItem';
import { type ChestRow, ChestState, IrGemTurntableScoreReward, PanelGemTurntableBox } from './chests.ts';
import { cellsOf, chestsOf, costOf } from './records.ts';
import type { Roulette2Manage } from './roulette2.ts';

/**
 * Must match the skin's parts, numbered gem0 to gem13; the way of the light and the angle of the
 * globe are reckoned from it as well.
 */
const CELLS = 14;
/** The light's way counts ten to a cell. */
const STEP = 10;
const ROUNDS = 2;
/**
 * Milliseconds: the run, the rest on the cell, and the pause before the pop-up. With the skip
 * ticked just the last one is waited for.
 */
const [RUNS, RESTS, SHOWN] = [3000, 500, 500];
const SKIP = 'gemTurntableSkipSelect';
const [TICKED, EMPTY] = ['bszp_tg_png', 'bszp_tgh_png'];

export class IrGemTurntableGem extends row<{ cid: number; cnt: number }>()('IrGemTurntableGem') {
  override dataChanged(): void {
    this.wgt.data = this.data;
  }
}

/**
 * The constructor fills what stays the same and hooks up the buttons; onCreate() binds what
 * follows the record and the pearls. A turn goes from requestTurn() through the draw to the
 * server, and the answer's first cell goes to playAnim(), which calls end when the light has come
 * to rest. Between turns sidx holds the cell from which the next run starts.
 */
export class PanelGemTurntable extends campaignPage('PanelGemTurntable') {
  protected override readonly fit = shrinkToy;
  private readonly draw = new Draw(this);
  private readonly dot = new Redot();
  private readonly cells = numberedParts<IrGemTurntableGem>(
    this,
    'gem',
    Array.from({ length: CELLS }, (_, i) => i),
  );
  /** where the light rests */
  private sidx = 0;
  /**
   * Kept so that onDestroy() can stop a run that is still going.
   */
  private run: Tween<object> | undefined;
  /**
   * Anything stored other than '1' counts as not ticked.
   */
  private skipSelect = kuser.localData.get(SKIP, '') === '1';

  constructor(private readonly activity: Roulette2Manage) {
    super();
    const { id, cdata } = activity;
    if (cdata.clientRes) this.imTitle.source = cdata.clientRes[0];
    this.lbDesc.text = str('lbGemTurnTableDesc');
    this.imIcon1.source = this.imIcon10.source = getItemIcon(costOf(id), true);
    this.showGifts();
    this.showSkip();
    this.dot.install(this.bn1time);
    this.lsScoreReward.itemRenderer = IrGemTurntableScoreReward;
    itemTap(this.lsScoreReward, ({ item }: ItemTap<ChestRow>) => this.openChest(item));
    tap(this.bnHelp, () => director.scene.push(new PanelRule(`lbGemTurnTableRule${id}`)));
    tap(this.bnRank, () => director.scene.push(new PanelRecruitActivityLog(activity)));
    tap(this.bnSkip, this.toggleSkip, this);
    tap(this.bn1time, () => this.requestTurn(1));
    tap(this.bn10time, () => this.requestTurn(10));
    this.gpProb.visible = false;
    // A tap anywhere on the page hides the odds. The button's own tap must therefore not travel up
    // to the page, or the odds would be hidden in the same moment they are opened.
    tap(this, this.hideOdds, this);
    tap(this.bnProb, (touch) => {
      touch.stopPropagation();
      this.gpProb.visible = !this.gpProb.visible;
    });
  }

  private showGifts(): void {
    const gifts = cellsOf(this.activity.id);
    for (const [i, cell] of this.cells) {
      // Cells beyond the end of the gifts get id 0 and count 0 instead of failing.
      const [cid, cnt] = gifts[i]?.reward ?? [0, 0];
      cell.data = { cid, cnt };
      tap(cell, () => hoverItem(cell, cid));
    }
    this.lsProb.itemRenderer = IrGemTurntableProb;
    this.lsProb.data = gifts.map(({ reward: [id], chance }) => ({ id, chance }));
  }

  private hideOdds(): void {
    this.gpProb.visible = false;
  }

  override onCreate(): void {
    super.onCreate();
    const { activity, agent } = this;
    agent.bindWithFunc(activity.dataSource, () => this.updateView());
    // Pearls can change without a new record, for instance when some are bought, so the costs have
    // a binding of their own.
    agent.bindWithFunc(activity.pearls, () => this.updateCostItemNum());
    agent.registerActTimer(activity.endTime, this.lbTime, null, undefined, duration2hhmmss2);
    this.everydayUpdate();
  }

  onDestroy(): void {
    // Otherwise the tween would go on moving parts of a page that is gone, and would still call
    // finish.
    this.run?.stop();
  }

  /** The next day brings a free turn. */
  private everydayUpdate(): void {
    kuser.syncServer();
    // Sets itself up again for each following day; the first call, from onCreate(), syncs at once.
    this.agent.setTimeout(this.everydayUpdate, this, getNextDelay());
  }

  private updateView(): void {
    const { id, open, record } = this.activity;
    // Once the activity has closed, the player is told and the hub around the page is closed, if
    // there is one. The return keeps the lists from being filled for a closed activity.
    if (!open.value) {
      toast('toastActivityClose');
      findAncestor(this, PanelActivity)?.close();
      return;
    }
    const { score = 0, box = {} } = record.value;
    this.lbScore.text = str('lbScoreMineNow', score);
    const rows = chestsOf(id).map(([threshold, [reward]]): ChestRow => {
      const isNear = threshold <= score;
      return {
        ...{ score: threshold, reward },
        claimState: box[threshold] ? ChestState.OPEN : isNear ? ChestState.WAITS : ChestState.FAR,
      };
    });
    this.lsScoreReward.data = rows;
    this.updateCostItemNum();
  }

  private get free1(): boolean {
    return (this.activity.record.value.freeTimes ?? 0) > 0;
  }

  private updateCostItemNum(): void {
    const { free1 } = this;
    const held = this.activity.pearls.value;
    this.dot.show = free1;
    this.imIcon1.showing = !free1;
    // With a free turn the word for it replaces the price, and the pearl icon beside it is hidden.
    this.lbCost1.text = free1 ? str('freeTime') : `${held}/1`;
    this.lbCost10.text = `${held}/10`;
  }

  private openChest({ score, claimState, reward }: ChestRow): void {
    // The server is told the chest's threshold, not its place in the list.
    if (claimState === ChestState.WAITS) this.activity.requestOnce({ action: 'claim', arg: score });
    else director.scene.push(new PanelGemTurntableBox(claimState === ChestState.OPEN, reward, score));
  }

  private showSkip(): void {
    this.bnSkip.icon = this.skipSelect ? TICKED : EMPTY;
  }

  private toggleSkip(): void {
    this.skipSelect = !this.skipSelect;
    kuser.localData.set(SKIP, this.skipSelect ? '1' : '');
    this.showSkip();
  }

  // A turn

  private requestTurn(count: 1 | 10): void {
    this.draw.begin({
      // A free turn pays for a single turn; ten turns need ten pearls even when a free one is
      // left. If pearls are lacking, the check fails and nothing is asked.
      may: () => (count === 1 && this.free1) || checkItemCost(costOf(this.activity.id), count),
      ask: (done) => this.activity.requestOnce({ action: 'turn', arg: count }, done),
      play: ({ index }, end) => this.playAnim((index as number[] | undefined)?.[0], end),
    });
  }

  /** Of ten turns the first one is seen. False when there is no such cell. */
  private playAnim(target: number | undefined, end: () => void): boolean {
    // Compared with undefined, since cell 0 is a valid target. On false the draw shows the reward
    // without a run.
    if (target === undefined || !this.cells[target]) return false;
    // Shared by both ways of ending. It stores the new resting place, sets the light exactly on it
    // and leaves it in view for a moment before end brings the pop-up.
    const finish = () => {
      this.sidx = target;
      this.moveLight(STEP * target);
      this.agent.setTimeout(end, null, SHOWN);
    };
    if (this.skipSelect) {
      finish();
      return true;
    }
    // Adding CELLS keeps the remainder from going negative. From cell 8 to cell 3 it is (3 - 8 +
    // 14) % 14 = 9, plus 28 for two rounds, so 37 cells: the way runs from 80 to 450, and 45 % 14
    // is cell 3 again.
    const steps = ((target - this.sidx + CELLS) % CELLS) + ROUNDS * CELLS;
    const way = { to: STEP * this.sidx };
    this.run = tween(way)
      .to({ to: way.to + STEP * steps }, RUNS, 'quadInOut')
      .onChange(() => this.moveLight(way.to))
      .wait(RESTS)
      .call(finish);
    return true;
  }

  /** The globe turns along: that gives the table its weight. */
  private moveLight(to: number): void {
    // The way runs past one round, so it is wrapped. Rounding makes the light jump from cell to
    // cell, while the globe turns smoothly, about 25.7 degrees for each. When finish sets the way
    // back to the first round, the angle differs by whole turns and nothing is seen to jump.
    const [, { x, y }] = this.cells[Math.round(to / STEP) % CELLS];
    Object.assign(this.imSelect, { x, y });
    this.imGlobe.angle = ((to / STEP) * 360) / CELLS;
  }
}
