/** @namespace campaign */
import { Draw, type DrawReply } from '#activity/draws/draw';
import { fireworks } from '#activity/draws/fireworks';
import { WidgetGemTurnChance } from '#activity/draws/odds';
import { campaignPage } from '#activity/hubs/panelCampainEmpty';
import type { Box } from '#engine/display/box';
import { numberedParts } from '#engine/skins/parts';
import { Label } from '#engine/text/label';
import { removeTweens, tween } from '#engine/tween';
import { director } from '#framework/director';
import { getCStr } from '#framework/lookups';
import { str_t } from '#framework/strings';
import { table } from '#framework/table';
import { duration2hhmmss2 } from '#framework/time/durations';
import { postReward } from '#items/rewards/postReward';
import { followChannel } from '#net/followChannel';
import type { Announcement } from '#social/banners/records';
import { disposeSpecialMsg } from '#social/chat/specialMessages';
import { checkItemCost } from '#ui/costs/checkCost';
import { emptyBox } from '#ui/emptyBox';
import { getItemIcon, type ItemCount } from '#ui/rows/items';
import { PanelRule } from '#ui/rules/panelRule';
import { tap } from '#ui/tap';
import type { View } from '#ui/view';
import { Coins } from './coins.ts';
import type { IrLuckyRotaryDrawItem } from './irLuckyRotaryDrawItem.ts';
import type { LuckyRotaryDrawAct } from './luckyRotaryDrawAct.ts';
import { POT, type PotPost, type PotSlot, potChannel } from './records.ts';

const SLOTS = Array.from({ length: 10 }, (_, i) => i + 1);
/** Degrees from one place to the next. */
const STEP = 36;
const ROUND = 360;
const TURNS = 3;
const TURN = 4000;
/** before the prize comes */
const RESTS = 300;
/** It begins on the second one. */
const BEGIN = 2 * STEP;

const ODDS = { stays: 3000, fades: 1000 };

const LETTERS = 19;
/** More winners than find room go round. */
const SEEN = 3;
const EACH_WINNER = 1500;
const BEFORE = 100;

/**
 * What the server answers to a draw, beyond the reward; `play` looks up the place for the light by
 * it.
 */
interface Drawn extends DrawReply {
  drawId?: unknown;
  /** in which it was drawn */
  round?: unknown;
}

/**
 * Posts drive the page: `onPost` takes round, number of coins and winners, and passes them to the
 * pile, the ten places, the odds and the scrolling names. A draw turns the light first and shows
 * the prize after it. The two meet in `draw.busy`: while it is set, a post is kept in `held` and
 * played when the draw is over.
 */
export class PanelLuckyRotaryDraw extends campaignPage('PanelLuckyRotaryDraw') {
  /** The toy is a point in the middle of the page. */
  protected override readonly fit = (toy: Box): void => {
    toy.scaleX = toy.scaleY = director.UIScale;
  };

  private readonly draw = new Draw(this);
  private coins!: Coins;
  private round = 1;
  /**
   * How many coins the page shows now, which may lag behind the server while a post is held.
   * `onPost` compares with it to find how many have to fall.
   */
  private coinNum = 0;
  /** The last one that came while a draw was under way. */
  private held: PotPost | undefined;
  private hiding: number | undefined;
  private scrolling: number | undefined;

  constructor(private readonly activity: LuckyRotaryDrawAct) {
    super();
  }

  private get price(): ItemCount {
    // Only the first cost counts. Without one, the price is item 0, zero times.
    const [price] = (this.activity.cdata.customCfg?.cost ?? []) as readonly ItemCount[];
    return price ?? [0, 0];
  }

  private get coin(): number {
    // Rounds count from 1, the list from 0. As it depends on `this.round`, the round has to be set
    // before anything that draws the coin.
    return this.activity.cdata.customCfg?.coins?.[this.round - 1] ?? 0;
  }

  private get slots(): readonly PotSlot[] {
    // The table is grouped by activity and then by round, so the places change with the round.
    // Empty if the round has no rows.
    return Object.values(table.getGroup('rotaryDraw', this.activity.id)?.[this.round] ?? {});
  }

  override onCreate(): void {
    super.onCreate();
    const { activity, agent, lsChance, gpChance } = this;
    agent.registerActTimer(activity.endTime, this.lbTime, 'lbEndCountdown2', undefined, duration2hhmmss2);
    tap(this.btnHelp, () => director.scene.push(new PanelRule('lbLuckyRotaryDrawRule')));
    tap(this.bnDraw, () => this.doDraw());
    tap(this.bnChance, () => this.showOdds(!gpChance.visible));
    lsChance.itemRenderer = WidgetGemTurnChance;
    this.imChooseLight.angle = BEGIN;
    this.coins = new Coins(this.gpCoin);
    // An empty cauldron of the first round stands here until the answer to `query` comes in as a
    // post.
    this.setRound(1);
    this.setCoinNum(0);
    this.initCoin(0);
    // A post that came during the draw is played as soon as the draw ends. By then `busy` is
    // false, so it passes the check in `onPost`.
    agent.bindWithFunc(this.draw.busy, (isBusy) => !isBusy && this.held && this.onPost(this.held), false);
    followChannel(this, potChannel(activity.id), { [POT]: (post: PotPost) => this.onPost(post) }, () => this.query());
    this.query();
  }

  /** The answer comes as all posts do. */
  private query(): void {
    this.activity.requestOnce('query');
  }

  onDestroy(): void {
    // Falling coins, the turning light, the fading odds and the endless scrolling would otherwise
    // go on moving parts of a page that is gone.
    this.coins.stop();
    for (const moved of [this.imChooseLight, this.gpChance, this.sc]) removeTweens(moved);
  }

  // The cauldron

  /** While the player's own light turns, nothing changes: the last post waits. */
  onPost(post: PotPost, force = false): void {
    // Just the latest post is kept. A post tells the whole state and no difference, so the ones it
    // replaces are not needed.
    if (this.draw.busy.value && !force) {
      this.held = post;
      return;
    }
    this.held = undefined;
    const { logs, round, num } = post;
    this.requestLuckyLog(logs);
    // A new round empties the pile before it is set, so that all its coins fall as new ones. From
    // 30 coins in round 1 to 5 in round 2, the number goes to 0 and then 5 drop. `setRound` has to
    // come before the drop, which takes the picture of the coin from the round.
    if (round !== this.round) this.initCoin(0);
    this.setRound(round);
    // More coins than shown fall in: from 40 to 43, three drop. If there are as many or fewer, the
    // uppermost are taken away without a fall and the number is set directly.
    if (num > this.coinNum) {
      this.dropCoin(num - this.coinNum);
      return;
    }
    this.coins.keep(num);
    this.setCoinNum(num);
  }

  setRound(round: number): void {
    this.round = round;
    const { coin, slots } = this;
    this.lbCost.text = `${this.price[1]}`;
    this.imIcon.source = getItemIcon(coin);
    const all = slots.reduce((sum, { weight }) => sum + weight, 0);
    // Each chance is the weight's part of the sum: weights of 1 and 3 give 0.25 and 0.75. A lucky
    // place is shown by its name, as its reward is a share and no fixed item.
    this.lsChance.data = slots.map(({ weight, lucky, reward: [reward] = [] }) => ({
      ...(lucky ? { tx: getCStr(`lbRotaryLucky${lucky}`, '') } : { reward }),
      chance: weight / all,
    }));
  }

  /**
   * Changes the number and the places, not the pile. All places get their data again, because the
   * share of a lucky one depends on the number.
   */
  setCoinNum(num: number): void {
    this.coinNum = num;
    this.lbNum.text = `×${num}`;
    const { coin, slots } = this;
    const { ratio = [] } = this.activity.cdata.customCfg ?? {};
    for (const [id, place] of numberedParts<IrLuckyRotaryDrawItem>(this, 'wgt', SLOTS)) {
      const td = slots.find((slot) => slot.id === id);
      if (td) place.data = { td, coin, cn: num, ratio };
    }
  }

  /**
   * Lays the pile without a fall. Neither the label nor the places are touched; `setCoinNum` does
   * that.
   */
  initCoin(count: number): void {
    this.coinNum = count;
    this.coins.lay(count, getItemIcon(this.coin));
  }

  dropCoin(count: number): void {
    // The coins need the old number as the place to begin from, so it is raised after they are
    // dropped.
    this.coins.drop(this.coinNum, count, getItemIcon(this.coin));
    this.setCoinNum(this.coinNum + count);
  }

  // A draw

  doDraw(): void {
    const [item, count] = this.price;
    // Set in `play` and read in `show`, so it carries over from the turning light to the prize.
    let luck = false;
    this.draw.begin({
      may: () => checkItemCost(item, count),
      ask: (done) => this.activity.requestOnce('draw', done),
      play: ({ drawId, round }: Drawn, end) => {
        // somebody else has emptied it meanwhile
        if (round !== this.round && this.held) this.onPost(this.held, true);
        // Looked up after the held post has been played, because ids belong to the places of a
        // round and `slots` reads the present one. The post had to be forced, as `busy` is still
        // set and it would be held again. An id without a place yields false, and no light turns.
        const slot = this.slots.find(({ id }) => id === drawId);
        luck = !!slot?.lucky;
        return !!slot && this.rotateLight(slot.id, end);
      },
      show: (reward) => {
        const prize = postReward(reward);
        // The fireworks use the prize's view as their sky, so they wait until it has been created.
        if (luck) prize?.byCreate(() => celebrate(prize));
        return prize;
      },
      untilClosed: true,
    });
  }

  private rotateLight(slot: number, end: () => void): boolean {
    const { imChooseLight: light } = this;
    removeTweens(light);
    // Brings the angle back into one round. The target below counts from 0, so an angle kept from
    // the last draw would leave hardly any way to turn.
    light.angle %= ROUND;
    // Place 1 lies at 72 degrees, where the light begins. Place 3 gives 3 * 360 + 36 * 4 = 1224,
    // three full rounds and then 144. Place 10 gives 1476, which ends at 36, right before place 1.
    tween(light)
      .to({ angle: TURNS * ROUND + STEP * (slot + 1) }, TURN, 'cubicInOut')
      .wait(RESTS)
      .call(end);
    // Tells `play` that the light is on its way; `end` follows when it has turned and rested.
    return true;
  }

  showOdds(isShown: boolean): void {
    const { agent, gpChance } = this;
    // An earlier fade or timeout would hide the odds too soon if they were opened again. The fade
    // leaves `alpha` at 0, so it is set back to 1 here.
    removeTweens(gpChance);
    agent.clearTimeout(this.hiding);
    Object.assign(gpChance, { visible: isShown, alpha: 1 });
    if (!isShown) return;
    // `visible` goes off at the very end, and the button reads it: a tap during the fade still
    // counts as one on open odds and hides them at once.
    const fade = () => tween(gpChance).to({ alpha: 0 }, ODDS.fades).set({ visible: false });
    this.hiding = agent.setTimeout(fade, null, ODDS.stays);
  }

  // Who had a share

  requestLuckyLog(logs: readonly Announcement[]): void {
    const { agent, gpLucky, sc } = this;
    emptyBox(gpLucky);
    removeTweens(sc);
    agent.clearTimeout(this.scrolling);
    sc.scrollV = 0;
    const winners = logs.flatMap((log) => {
      // A copy, so that the entries of the post stay as they came. Those that `disposeSpecialMsg`
      // refuses are left out and do not count as winners.
      const entry = [...log];
      return disposeSpecialMsg(entry) ? [entry] : [];
    });
    const isLong = winners.length > SEEN;
    // Up to three winners stand still. Four are written twice, as eight lines, so that the
    // scrolling can run over the first half and jump back unseen.
    for (const [key, ...values] of isLong ? [...winners, ...winners] : winners) {
      const line = Object.assign(new Label(), { size: LETTERS, width: sc.width, align: 'center' });
      str_t(line, `${key}`, ...values);
      gpLucky.addChild(line);
    }
    if (isLong) this.scrolling = agent.setTimeout(() => this.scroll(winners.length), null, BEFORE);
  }

  /** The second half is like the first one, so that nobody sees where it begins anew. */
  private scroll(winners: number): void {
    const { sc, gpLucky } = this;
    // Half the height is one full set of winners. Four of them take 4 * 1500 = 6000 milliseconds,
    // so the pace stays the same for a longer list.
    tween(sc)
      .to({ scrollV: gpLucky.height / 2 }, EACH_WINNER * winners)
      .set({ scrollV: 0 })
      .loop();
  }
}

function celebrate(prize: View): void {
  fireworks(prize, [
    { sky: prize, clip: 'effect_fireworks_3', x: 300, scale: 1.6 },
    { sky: prize, clip: 'effect_fireworks_4', x: 700, y: 50, scale: 1.4, at: 400 },
    { sky: prize, clip: 'effect_fireworks_3', x: 500, y: 450, scale: 1.6, at: 800 },
  ]);
}
