/** @namespace campaign */
import { Draw } from '#activity/draws/draw';
import { campaignPage } from '#activity/hubs/panelCampainEmpty';
import { Image } from '#engine/display/image';
import { removeTweens, type Tween, tween } from '#engine/tween';
import { code } from '#framework/code';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { shuffleArray } from '#framework/helpers/random';
import { getConst } from '#framework/lookups';
import { str, str_t } from '#framework/strings';
import { num2str } from '#framework/text/shortNumber';
import { duration2dhms } from '#framework/time/durations';
import { OneSecond } from '#framework/time/serverTime';
import { checkItemCost } from '#ui/costs/checkCost';
import { emptyBox } from '#ui/emptyBox';
import { showMessage } from '#ui/messages/prompts';
import { shrinkToy } from '#ui/placing';
import { Redot } from '#ui/plugins/redot';
import { getItemIcon } from '#ui/rows/items';
import { PanelRule } from '#ui/rules/panelRule';
import { tap } from '#ui/tap';
import { PanelSixMarkCharge, PanelSixMarkReward } from './panels.ts';
import { marksOf } from './records.ts';
import { newToken, Roll, STOPS, type Token } from './roll.ts';
import type { SixMark } from './sixMark.ts';
import { heldFor, type Way, ways } from './ways.ts';
import { WidgetBubbleItem } from './widgets.ts';

/**
 * Text colours: white, and red when too few scrolls are held.
 */
const [ENOUGH, LACKING] = [0xffffff, 0xff1616];
const NEWS = 5 * OneSecond;
/** in the beast's mouth, on the way to the front, and before the light */
const [RESTS, FLIES, SHINES] = [1000, 1000, 1000];
/**
 * How far the flight bows to the left, and how large the bubble has grown at its end.
 */
const [ASIDE, NEARER] = [200, 1.3];
const LIGHT = 195;
/** New bubbles grow. */
const [SEED, GROWS] = [0.6, 260];

/**
 * Shows a globe with a bubble for each mark still to be won, and plays the draws. A draw runs from
 * begin through the request to play, which starts a Roll; onUpdate steps it until all lie still,
 * and onRest then hands the drawn bubble to bringForward. At the end the board is built anew from
 * the record. While a draw is busy, further taps are dropped.
 */
export class PanelSixMark extends campaignPage('PanelSixMark') {
  protected override readonly fit = shrinkToy;
  /**
   * One for both ways of paying, so that a draw for diamonds also holds back one for scrolls.
   */
  private readonly draw = new Draw(this);
  private readonly dots = [new Redot(), new Redot(), new Redot()];
  /**
   * The roll moves the tokens and knows nothing of the widgets; onUpdate carries the places over.
   */
  private readonly bubbles = new Map<Token, WidgetBubbleItem>();
  /**
   * Set while bubbles roll; without it onUpdate does nothing.
   */
  private roll: Roll | undefined;
  private onRest: (() => void) | undefined;
  /**
   * Runs on a plain object and not on a view, so removeTweens on the bubbles would miss it. It is
   * kept here to be stopped by hand.
   */
  private flight: Tween<object> | undefined;
  private told = 0;

  constructor(private readonly activity: SixMark) {
    super();
    // The order of the buttons is that of the sources in onCreate: gold, scrolls, milestones.
    // Change both together.
    for (const [i, button] of [this.bnGold, this.bnBook, this.btnCharge].entries()) this.dots[i].install(button);
    tap(this.btnRule, () => director.scene.push(new PanelRule('lbSixMarkRule')));
    tap(this.btnPrev, () => director.scene.push(new PanelSixMarkReward(activity.id)));
    tap(this.btnCharge, () => director.scene.push(new PanelSixMarkCharge(activity.id, 'recharge')));
    for (const button of [this.btnGet, this.bnGet]) {
      tap(button, () => dispatchEvent(def.OpenKey.openCampaign2, 'accumulative_recharge'));
    }
    tap(this.bnGold, () => this.begin(ways.gold, code.DONT_HAVE_GOLDCOUNT));
    tap(this.bnBook, () => this.begin(ways.book, code.DONT_HAVE_BOOKCOUNT));
  }

  override onCreate(): void {
    super.onCreate();
    const { activity, agent } = this;
    const waits = [activity.dsGoldExtract, activity.dsBookExtract, activity.dsBookClaim];
    for (const [i, dot] of this.dots.entries()) agent.bind(waits[i], dot, 'value');
    this.roll = undefined;
    this.build();
    // A new record renews the costs alone. Building the board here would take the bubbles away in
    // the middle of a roll, since the record may change before the draw has been played.
    agent.bindWithFunc(activity.record, () => this.showCosts(), false);
    agent.bindWithFunc(heldFor(ways.book), () => this.showCosts());
    agent.registerActTimer(activity.showTime, this.lbEndTime, null, () => this.close(), duration2dhms);
    agent.setInterval(this.tellNews, this, NEWS);
    // Fills the line at once, without waiting for the first five seconds to pass.
    this.tellNews();
  }

  onDestroy(): void {
    this.clear();
  }

  // Costs

  private showCosts(): void {
    // The number of draws made is the index of the next price: none made gives the first, one made
    // the second. Past the end of the list it is undefined, which means that no draw is left.
    const record = this.activity.record.value;
    const [gold, book] = [ways.gold, ways.book].map((way) => way.prices()[way.made(record)]);
    const held = heldFor(ways.book).value;
    this.imGold.source = gold === undefined ? '' : getItemIcon(ways.gold.item, true);
    this.imGold.showing = gold !== undefined;
    this.lbGoldCost.text = gold === undefined ? str('lbNoneTimes') : num2str(gold);
    this.lbBook.text = num2str(held);
    this.imBook.source = book === undefined ? '' : getItemIcon(ways.book.item, true);
    this.imBook.showing = book !== undefined;
    this.bnGet.visible = book !== undefined;
    this.lbItemCost.text = book === undefined ? str('lbNoneTimes') : `${num2str(held)}/${book}`;
    // With no draw left the words stay white; red is kept for a price that the bag can't meet.
    this.lbItemCost.textColor = book === undefined || held >= book ? ENOUGH : LACKING;
  }

  // The board

  private clear(): void {
    // The flight goes first, as it still writes to a bubble that is about to be removed.
    this.flight?.stop();
    // A bubble in flight is in both places, the light in gpEnd alone, so both are gone through.
    for (const moved of [...this.bubbles.values(), ...this.gpEnd.children]) removeTweens(moved);
    this.bubbles.clear();
    // Without a roll and its follow-up, a later frame can't carry on a draw whose bubbles are
    // gone.
    this.onRest = this.roll = undefined;
    emptyBox(this.rollContainer);
    emptyBox(this.gpEnd);
  }

  /** What the document says is left. */
  private build(): void {
    this.clear();
    const { group, record } = this.activity;
    const { rewardClaim = {} } = record.value;
    const left = marksOf(group).filter(({ id }) => !rewardClaim[id]);
    // Gives the marks other places each time. The filter made a new array, so no table is
    // reordered.
    shuffleArray(left);
    // There are sixteen places. Marks beyond them get no bubble, and one of those can still be
    // drawn: play then returns false.
    for (const [i, { id }] of left.slice(0, STOPS.length).entries()) {
      const bubble = new WidgetBubbleItem();
      bubble.data = { actId: group, id };
      const token = newToken(id, bubble.getRadius(), STOPS[i]);
      Object.assign(bubble, { x: token.x, y: token.y, scaleX: SEED, scaleY: SEED });
      tween<WidgetBubbleItem>(bubble).to({ scaleX: 1, scaleY: 1 }, GROWS, 'backOut');
      this.bubbles.set(token, bubble);
      this.rollContainer.addChild(bubble);
    }
  }

  // A draw

  private begin(way: Way, noneLeft: number): void {
    if (this.draw.busy.value) return;
    // Taken once at the tap, so the check of the bag uses the price that was found here.
    const price = way.prices()[way.made(this.activity.record.value)];
    if (price === undefined) {
      showMessage(noneLeft);
      return;
    }
    this.draw.begin({
      may: () => checkItemCost(way.item, price),
      ask: (done) => this.activity.requestOnce({ type: 'secretReward', costType: way.costType }, done),
      // Turned into a number because play compares ids strictly; "1" would match no token.
      play: ({ index }, end) => this.play(Number(index), end),
    });
  }

  /** False when what was drawn is not on the board: then it shows what is left. */
  private play(id: number, end: () => void): boolean {
    const tokens = [...this.bubbles.keys()];
    const drawn = tokens.find((token) => token.id === id);
    const bubble = drawn && this.bubbles.get(drawn);
    if (!bubble) {
      // A mark may have no bubble when it found no place or was claimed already.
      this.build();
      return false;
    }
    this.roll = new Roll(tokens, drawn, getConst('SIXMARK_ROLLTIME', 2));
    // Kept until the roll ends. After a rest in the beast's mouth the bubble flies; then end
    // finishes the draw, and build clears the front and lays out what the record leaves.
    this.onRest = () =>
      this.agent.setTimeout(this.bringForward, this, RESTS, bubble, () => {
        end();
        this.build();
      });
    return true;
  }

  onUpdate(): void {
    if (!this.roll) return;
    const isOver = this.roll.step(director.tickSec);
    // Copied before the check for the end, so the last step also reaches the widgets and they stop
    // exactly on their places.
    for (const [token, bubble] of this.bubbles) {
      bubble.x = token.x;
      bubble.y = token.y;
    }
    if (!isOver) return;
    // Dropped before onRest is called, so the next frame neither steps a finished roll nor calls
    // it twice.
    this.roll = undefined;
    this.onRest?.();
  }

  /** In a bow from the beast's mouth to the front, where a light turns behind it. */
  private bringForward(bubble: WidgetBubbleItem, done: () => void): void {
    const middle = LIGHT / 2;
    const light = Object.assign(new Image(), {
      ...{ source: 'effect_light_png', width: LIGHT, height: LIGHT, anchorX: middle, anchorY: middle, visible: false },
    });
    // The light goes in first and so lies behind the bubble. The bubble keeps its x and y in the
    // new parent and flies from there to 0, 0.
    this.gpEnd.addChild(light, bubble);
    const { x, y } = bubble;
    const way = { passed: 0 };
    // Ends a growth that may still run, which would pull at the same scale as the next tween.
    removeTweens(bubble);
    tween(bubble).to({ scaleX: NEARER, scaleY: NEARER }, FLIES);
    this.flight = tween(way)
      .to({ passed: 1 }, FLIES)
      .onChange(() => {
        // A quadratic curve whose middle point is pushed 200 to the left. From 4, 325 the bubble
        // is at -98, 162.5 halfway: 0.25 * 4 + 0.5 * (2 - 200), and 0.25 * 325 + 0.5 * 162.5.
        const rest = 1 - way.passed;
        const bow = 2 * way.passed * rest;
        bubble.x = rest * rest * x + bow * (x / 2 - ASIDE);
        bubble.y = rest * rest * y + bow * (y / 2);
      });
    // Waits as long as the flight takes, so it appears when the bubble arrives. After half a turn
    // done ends the draw.
    tween(light).wait(FLIES).set({ visible: true }).to({ angle: 180 }, SHINES).call(done);
  }

  // What others have drawn

  private tellNews(): void {
    const { lines } = this.activity;
    // Goes round the lines: with three of them, a count of 4 picks the second. With none, the 1
    // keeps the remainder a number, the line is undefined and the label is emptied.
    const line = lines[this.told % (lines.length || 1)];
    this.told++;
    if (line) str_t(this.lbTips, ...line);
    else this.lbTips.text = '';
  }
}
