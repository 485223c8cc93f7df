/** @namespace campaign */
import { Draw, type DrawReply } from '#activity/draws/draw';
import { PanelRecruitActivityLog } from '#activity/logs/panelLog';
import type { Box } from '#engine/display/box';
import type { Image } from '#engine/display/image';
import { numberedParts } from '#engine/skins/parts';
import type { Label } from '#engine/text/label';
import { removeTweens, tween } from '#engine/tween';
import { director } from '#framework/director';
import { noop } from '#framework/helpers/shared';
import { kuser } from '#framework/kuser';
import { str_t } from '#framework/strings';
import { table } from '#framework/table';
import { num2str } from '#framework/text/shortNumber';
import { duration2hhmmss2 } from '#framework/time/durations';
import { checkItemCost } from '#ui/costs/checkCost';
import { getIcon } from '#ui/icons';
import { panel } from '#ui/panel';
import { getItemIcon, type ItemCount } from '#ui/rows/items';
import { tap, tapAloud } from '#ui/tap';
import type { LineRewardActivity } from './lineReward.ts';
import { linesOf, matchShowTd, REELS, type Reel, winningLines } from './lines.ts';
import { PanelLineRewardDoubleReward } from './panelLineRewardDoubleReward.ts';
import { PanelLineRewardDoubleShow } from './panelLineRewardDoubleShow.ts';
import { PanelLineRewardShop } from './panelLineRewardShop.ts';
import type { ReelLine } from './records.ts';
import { LINES, Strip, WAY } from './strip.ts';

const TEN = 10;
const SPIN = 2000;
/** Each reel begins so much later than the one before. */
const APART = 100;
/** The line is read before anything shines. */
const STANDS = 200;

interface Pulls extends DrawReply {
  /** the lines, one for each pull */
  id?: unknown;
}

/**
 * Needs at least one thing: an empty list gives undefined.
 */
const anyOf = <T>(things: readonly T[]): T => things[Math.floor(Math.random() * things.length)];

/**
 * A pull goes from `onDo` to `realyDo`, which gives `Draw` its steps: the check, the request, the
 * spin and the prize panel. The spin passes `end` along the last reel's tween to `flickerMatch`,
 * which calls it once the lights have played.
 */
export class PanelLineReward extends panel('PanelLineReward', { tapOutsideClose: true }) {
  private readonly draw = new Draw(this);
  private readonly lines: readonly ReelLine[];
  /** who never win */
  private readonly others: readonly ReelLine[];
  /**
   * Strips and lights follow the order of `REELS`, so reel 1 is found at index 0.
   */
  private strips: Strip[] = [];
  private lights: Image[] = [];
  /**
   * Kept from the spin for the prize panel, because `show` is handed the reward alone.
   */
  private drawn: readonly number[] = [];

  constructor(private readonly activity: LineRewardActivity) {
    super();
    this.lines = linesOf(activity.id);
    this.others = this.lines.filter(({ isShow }) => !isShow);
  }

  /**
   * Item and count of a single pull; without a configured count it costs 1.
   */
  private get cost(): ItemCount {
    const { dropConsumeItem = 0, dropConsumeCount = 1 } = this.activity.cdata.customCfg ?? {};
    return [dropConsumeItem, dropConsumeCount];
  }

  override onCreate(): void {
    const { activity, cbAutoBuy, gp } = this;
    const { id } = activity;
    tap(this.bnClose, () => this.close());
    tap(this.bn1, () => this.onDo(1));
    tap(this.bn10, () => this.onDo(TEN));
    tap(this.bnShow, () => director.scene.push(new PanelLineRewardDoubleShow(id)));
    tap(this.bnShop, () => director.scene.push(new PanelLineRewardShop(id)));
    tap(this.bnLog, () => director.scene.push(new PanelRecruitActivityLog(activity)));
    tapAloud(this.lbAutoBuy, () => {
      cbAutoBuy.selected = !cbAutoBuy.selected;
    });
    // The shop button appears just where the table has a shop for this activity.
    this.bnShop.showing = !!table.getGroup('slotShopActivity', id);
    this.showCost(this.imCost1, this.lbCost1, 1);
    this.showCost(this.imCost10, this.lbCost10, TEN);
    const [title, title2] = activity.cdata.clientRes ?? [];
    if (title) this.imTitle.source = getIcon(title);
    if (title2) this.imTitle2.source = getIcon(title2);
    gp.clipRect = { x: 0, y: 0, width: gp.width, height: gp.height };
    this.strips = numberedParts<Box>(this, 'gp', REELS).map(([, box]) => new Strip(box));
    this.lights = numberedParts<Image>(this, 'ims', REELS).map(([, light]) => light);
    // The reels open on lines that do not win. All three take their symbols from the same lines,
    // so what stands side by side belongs to one line.
    const first = Array.from({ length: LINES }, () => anyOf(this.others));
    for (const [i, strip] of this.strips.entries()) strip.show(symbolsOn(REELS[i], first));
    this.registerActTimer(activity.endTime, this.lbTime, null, false, duration2hhmmss2);
    // The answer may come after the binding below, which then fills the notice by itself.
    activity.readLastPrize();
    this.bindWithFunc(activity.dsLastBigRewardBroadCast, (notice) => {
      this.gpNotice.visible = !!notice;
      if (notice) str_t(this.lbNotice, ...notice);
    });
  }

  private showCost(icon: Image, label: Label, pulls: number): void {
    const [item, count] = this.cost;
    icon.source = getItemIcon(item);
    // Bound to the held amount, so the label follows purchases and pulls. Holding 7 at a cost of
    // 2, the button for ten reads 7/20.
    this.bindWithFunc(kuser.inventory.getItemClass(item).cntSrc, (held) => {
      label.text = `${num2str(held)}/${count * pulls}`;
    });
  }

  /** In one request; with the tick, what is missing is bought along. */
  onDo(pulls: number): void {
    const [item, count] = this.cost;
    // Read once, so that the check and the request go by the same tick even if it is changed in
    // between.
    const isAutoBuy = this.cbAutoBuy.selected;
    // With the tick the cost check is skipped, since the request itself asks for what is lacking
    // to be bought.
    this.realyDo(pulls, isAutoBuy, () => isAutoBuy || checkItemCost(item, count * pulls, this));
  }

  private realyDo(times: number, isAutoBuy: boolean, may: () => boolean): void {
    const { activity } = this;
    this.draw.begin({
      may,
      ask: (done) => activity.requestOnce({ type: 'drop', times, isAutoBuy }, done),
      // An `id` that is no array counts as no lines, which makes `spin` return false.
      play: ({ id }: Pulls, end) => this.spin(Array.isArray(id) ? id : [], end),
      show: (reward) => {
        const prize = new PanelLineRewardDoubleReward(activity.id, this.drawn, reward);
        director.scene.push(prize);
        return prize;
      },
    });
  }

  /** The reels stop on the first line that was drawn, between two others. */
  private spin(drawn: readonly number[], end: () => void): boolean {
    this.drawn = drawn;
    const first = this.lines.find(({ id }) => id === drawn[0]);
    // An empty or unknown draw ends here, before lights or strips are touched; `end` is not
    // called, and false tells that nothing plays.
    if (!first) return false;
    // Winning lines come with the highest multiplier first, and the first full match decides. If a
    // winning line needs 5 and 5 and the reels show 5, 7, 5, reel 1 takes one, reel 3 the other,
    // and the result is [1, 3].
    const reels = matchShowTd(winningLines(this.activity.id), first);
    // However many pulls there were, the reels show the first; the prize panel gets all of them
    // through `drawn`.
    const stops = [first, anyOf(this.others), anyOf(this.others)];
    for (const light of this.lights) light.visible = false;
    for (const reel of REELS) {
      const run = this.scrollGroup(reel, stops);
      // The last reel starts last and runs as long as the others, so its end is the end of all:
      // 200 ms delay, 2000 ms of spinning and 200 ms of standing put the lights at 2400 ms.
      if (reel === REELS.length) run.wait(STANDS).call(() => this.flickerMatch(reels, end));
    }
    return true;
  }

  private scrollGroup(reel: Reel, stops: readonly ReelLine[]) {
    const strip = this.strips[reel - 1];
    // A tween left from an earlier spin would go on moving `way` against the new one, so it goes
    // before the strip is set back to 0.
    removeTweens(strip);
    strip.way = 0;
    strip.stopOn(symbolsOn(reel, stops));
    return tween(strip)
      .wait((reel - 1) * APART)
      .to({ way: WAY }, SPIN, 'cubicInOut');
  }

  private flickerMatch(reels: readonly Reel[], end: () => void): void {
    // The lights take equally long, so `end` hangs on the first matching reel alone and runs once.
    // For [1, 3] reel 1 carries it and reel 3 gets `noop`.
    for (const reel of reels) flickerIm(this.lights[reel - 1], reel === reels[0] ? end : noop);
    // Without a match there is no light to wait for.
    if (!reels.length) end();
  }

  override onDestroy(): void {
    // The tweens carry `end`; removed here, they cannot call it once the panel is gone.
    for (const moved of [...this.strips, ...this.lights]) removeTweens(moved);
  }
}

/**
 * One reel's column: its symbol from each of the lines, in their order.
 */
const symbolsOn = (reel: Reel, lines: readonly ReelLine[]) => lines.map((line) => line[`heroIds${reel}`]);

/** It stays until the next pull. */
function flickerIm(light: Image, done: () => unknown): void {
  // A flicker begun earlier is dropped first. Two blinks and a last glow take 1350 ms in all
  // before `done` is called, and the light is left at full alpha.
  removeTweens(light);
  tween(light)
    .set({ visible: true, alpha: 0 })
    .to({ alpha: 1 }, 150)
    .wait(200)
    .to({ alpha: 0 }, 150)
    .wait(200)
    .to({ alpha: 1 }, 150)
    .wait(500)
    .call(done);
}
