/** @namespace campaign */
import { Draw, type DrawReply } from '#activity/draws/draw';
import { eased, ring, runLight } from '#activity/draws/runLight';
import { campaignPage } from '#activity/hubs/panelCampainEmpty';
import { Label } from '#engine/text/label';
import { director } from '#framework/director';
import { toPercent } from '#framework/helpers/numbers';
import { kuser } from '#framework/kuser';
import { getCStr } from '#framework/lookups';
import { pub } from '#framework/pub';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { itemName } from '#framework/text/itemName';
import { duration2hhmmss } from '#framework/time/durations';
import { getServerEndOfDay, getServerTimeArrayOfDay } from '#framework/time/serverDay';
import { getServerTime, OneSecond } from '#framework/time/serverTime';
import { postReward4 } from '#items/rewards/postReward';
import { followChannel } from '#net/followChannel';
import { network } from '#net/network';
import { route } from '#net/route';
import { judgeMaterialEnough } from '#ui/costs/checkCost';
import { emptyBox } from '#ui/emptyBox';
import { getIcon } from '#ui/icons';
import { Redot } from '#ui/plugins/redot';
import type { ItemCount } from '#ui/rows/items';
import { PanelRule } from '#ui/rules/panelRule';
import { tap } from '#ui/tap';
import { itoa } from '#ui/texts/numberTexts';
import type { LanternFestivalTurntable } from './lanternFestivalTurntable.ts';
import { type Lantern, LUCK, type WheelRecord } from './records.ts';
import { WidgetLanternFestivalTurntableItem } from './widgetLanternFestivalTurntableItem.ts';
import { WidgetLanternFestivalTurntableScore } from './widgetLanternFestivalTurntableScore.ts';

const ROUNDS = 4;
/**
 * The first run takes `LONG` whatever its path; each later one takes `STEP` for every move from
 * place to place.
 */
const LONG = 2000;
const STEP = 100;
/** from the last light to the pop-up */
const REST = 500;

/** beyond the last chest */
const EDGE = 20;

const NOON = 12;
const LETTERS = 20;
/** They stand on the moon. */
const INK = 0x3a1f15;
const MOST_NEWS = 50;

/**
 * The time serves to put the history in order; the label does not show it.
 */
type News = readonly [lantern: number | string, name: string, time: number];

/**
 * The reply to a turn. `lanternIdx` holds ids of lanterns, not places round the moon.
 */
interface Landing extends DrawReply {
  /** where the light comes to rest, in this order */
  lanternIdx?: readonly number[];
}

/**
 * Only the first pair is shown as the price. A missing or empty cost gives [0, 0], whose item is
 * then looked up with a null fallback.
 */
const priceOf = (cost: readonly ItemCount[] = []): ItemCount => cost[0] ?? [0, 0];

/**
 * The page of the wheel. A tap goes through `turn`, which checks the price, asks the server and
 * hands the reply to `playAni`; that moves the light through `factor`, and the reward pops up when
 * the light has rested. The countdown, the price and the bar follow the activity's record through
 * bindings and a timer of one second. The log of others' luck is read once as a whole and then
 * grows by what the channel tells.
 */
export class WidgetLanternFestivalTurntable extends campaignPage('WidgetLanternFestivalTurntable') {
  private readonly draw = new Draw(this);
  private readonly dot = new Redot(10, 5);
  /**
   * In the order of the lanterns; the index is the place that the light counts in.
   */
  private slots: WidgetLanternFestivalTurntableItem[] = [];
  /**
   * From a lantern's id to its place, since the server speaks of ids and the light moves by
   * places.
   */
  private places = new Map<number, number>();
  /** those that stay lit until the next turn */
  private readonly marked = new Set<number>();
  /**
   * Where the last run ended or the current one is going, as a whole place; the next run starts
   * there. `lit` follows the light itself and may lie between two places.
   */
  private landing = 0;
  private lit = 0;
  /**
   * Stays 0 until a record with a taken free turn has been seen.
   */
  private nextFree = 0;
  /**
   * Newest first, as both `readHistory` and `onBoardCast` keep it.
   */
  private history: News[] = [];

  constructor(private readonly activity: LanternFestivalTurntable) {
    super();
  }

  private get cost1(): readonly ItemCount[] {
    return this.activity.cdata.customCfg?.cost1 ?? [];
  }
  private get cost10(): readonly ItemCount[] {
    return this.activity.cdata.customCfg?.cost10 ?? [];
  }
  private get isFree(): boolean {
    return !this.activity.record.value.t;
  }

  override onCreate(): void {
    super.onCreate();
    const { activity, agent } = this;
    agent.setInterval(this.onTimer, this, OneSecond);
    tap(this.bnHelp, this.onHelp, this);
    tap(this.btnLook, this.onLook, this);
    tap(this.bnBuy1, this.onBuy1, this);
    tap(this.bnBuy10, this.onBuy10, this);
    this.dot.install(this.bnBuy1);
    // Either cost may be missing, and an item without a row leaves its icon empty instead of
    // failing.
    const [[icon1], [icon10, count10]] = [priceOf(this.cost1), priceOf(this.cost10)];
    this.imIcon1.source = getIcon(table.get('item', icon1, null)?.mIcon);
    this.imIcon10.source = getIcon(table.get('item', icon10, null)?.mIcon);
    this.lbCost10.text = itoa(count10);
    this.hangLanterns();
    this.placeChests();
    agent.bindWithFunc(activity.record, (record) => this.updateCost1(record));
    agent.bindWithFunc(activity.source('record.cnt', 0), (score) => this.updateProgress(score));
    this.onTimer();
    followChannel(this, LUCK, { [LUCK]: (value: readonly [number, string]) => this.onBoardCast(value) }, () =>
      this.readHistory(),
    );
    // Asked for after the channel is followed, so nothing told in between waits for a later
    // reading.
    this.readHistory();
  }

  onHelp(): void {
    director.scene.push(new PanelRule('lbRuleLanternFestivalTurntable'));
  }

  /** What hangs there, and how likely it is. */
  onLook(): void {
    const { lanterns } = this.activity;
    const all = lanterns.reduce((sum, { weight }) => sum + weight, 0);
    const odds = lanterns.map(
      ({ rewards: [[cid, cnt]], weight }) => `${itemName({ cid, cnt })}  ${toPercent(weight / all)}`,
    );
    director.scene.push(new PanelRule('lbRuleLanternFestivalTurntableRate', [odds.join('\n')]));
  }

  // Lanterns and chests

  private hangLanterns(): void {
    // The slots come from the skin and are matched to the lanterns by position. If there are fewer
    // lanterns than slots, the rest get no data and the light passes them by.
    const { lanterns } = this.activity;
    const hung = this.gpItem.children.filter((box) => box instanceof WidgetLanternFestivalTurntableItem);
    this.slots = hung.slice(0, lanterns.length);
    this.places = new Map(lanterns.map(({ id }, place) => [id, place]));
    for (const [i, slot] of this.slots.entries()) slot.setData(lanterns[i]);
    // Goes through the setter, which lights the slot at the landing place and darkens the others.
    this.factor = this.landing;
  }

  /**
   * Empties the bar first, so calling it again does not double the chests. With four chests and a
   * bar 420 wide a step is 100: they stand at 100, 200, 300 and 400, and 20 remain beyond the
   * last.
   */
  private placeChests(): void {
    const { activity, gpProgress } = this;
    emptyBox(gpProgress);
    for (const [i, chest] of activity.chests.entries()) {
      const widget = gpProgress.addChild(new WidgetLanternFestivalTurntableScore());
      Object.assign(widget, { x: (i + 1) * this.step, verticalCenter: 0 });
      widget.setData(activity, chest);
    }
  }

  /** From one chest to the next. */
  private get step(): number {
    // At least 1 is divided by, so an activity without chests does not give an infinite step.
    return (this.imProgress.width - EDGE) / Math.max(1, this.activity.chests.length);
  }

  /**
   * Each gap between chests has the same width, however many points it takes. With chests at 10,
   * 30 and 50 and a step of 100, a score of 35 fills 100 + 100 + 100 × 5 / 20 = 225. The chests
   * must come in rising order of `progress`, because the loop stops at the first one not reached.
   */
  updateProgress(score: number): void {
    const { imProgress, activity, step } = this;
    const { width, height } = imProgress;
    let [filled, before] = [0, 0];
    for (const { progress } of activity.chests) {
      if (progress > score) {
        filled += (step * (score - before)) / (progress - before);
        break;
      }
      filled += step;
      before = progress;
    }
    const last = activity.chests.at(-1);
    // The steps end short of the edge, so a score at or past the last chest takes the full width.
    // Without chests nothing is filled.
    imProgress.clipRect = { x: 0, y: 0, width: last && score >= last.progress ? width : filled, height };
    this.lbScore.text = `${score}`;
  }

  // Free turns

  updateCost1({ t }: WheelRecord): void {
    // A missing or zero `t` means that the free turn waits: the dot shows, the countdown hides and
    // the price reads as free. Otherwise the price of one turn returns and the countdown begins.
    this.dot.show = !t;
    this.lbCdTime.visible = !!t;
    this.lbCost1.text = t ? itoa(priceOf(this.cost1)[1]) : getCStr('lbRouletteFree', '');
    if (t) this.setNextFree();
  }

  private setNextFree(): void {
    // With Korean as the language the countdown aims at noon, otherwise at the end of the server's
    // day.
    this.nextFree = pub.language === pub.Language.korea ? getServerTimeArrayOfDay([NOON]) : getServerEndOfDay();
    this.showNextFree();
  }

  private showNextFree(): void {
    const rest = this.nextFree - getServerTime();
    this.lbCdTime.text = rest > 0 ? str('recruitFreeTimeNoCount', duration2hhmmss(rest, 'all')) : '';
  }

  onTimer(): void {
    const now = getServerTime();
    const { endTime } = this.activity;
    const isOver = endTime >= 0 && endTime <= now;
    this.lbTime.text = isOver
      ? getCStr('lbActivityEnd', '')
      : str('lbActEndCountdown', duration2hhmmss(endTime - now, true));
    const isDue = this.nextFree <= now;
    // While a free turn waits, `nextFree` may still be 0 and so seem due; `isFree` keeps that from
    // asking the server. In other languages a countdown that has run out just goes blank.
    if (isDue && !isOver && !this.isFree && pub.language === pub.Language.korea) {
      kuser.syncServer(); // noon has brought another one
      this.setNextFree();
    } else this.showNextFree();
  }

  // Turning

  onBuy1(): void {
    // A single turn shows the reward as the server sent it.
    this.turn('r1', this.cost1, (reply) => reply);
  }

  /** What hangs in each of the ten is shown, one after the other. */
  onBuy10(): void {
    // The light runs to the first lantern alone, while the reward is put together anew from all
    // the ids. For ids 2, 5 and 5 it lists the first pair of lantern 2 once and that of lantern 5
    // twice. An id without a row adds nothing.
    this.turn('r10', this.cost10, (reply) => ({
      lanternIdx: reply.lanternIdx?.slice(0, 1),
      reward: (reply.lanternIdx ?? []).flatMap((id) => this.lanternOf(id)?.rewards.slice(0, 1) ?? []),
    }));
  }

  private turn(act: 'r1' | 'r10', cost: readonly ItemCount[], shown: (reply: Landing) => Partial<Landing>): void {
    this.draw.begin({
      // The free turn covers a single turn only; ten at once have to be paid for even while it
      // waits.
      may: () => (act === 'r1' && this.isFree) || judgeMaterialEnough(cost, true) === true,
      ask: (done) =>
        this.activity.requestOnce({ act }, (reply) => {
          // `shown` writes over the reply before it is passed on, so the light and the pop-up work
          // from the same edited version. A reply with an error code goes on untouched.
          if (!reply.code) Object.assign(reply, shown(reply as Landing));
          done(reply);
        }),
      play: (reply, end) => {
        // Lanterns left lit by the last turn go dark before the light sets out. `playAni` takes
        // ids off its list, so it gets a copy and the reply stays whole.
        this.marked.clear();
        this.playAni([...((reply as Landing).lanternIdx ?? [])], end);
      },
      show: (reward) => postReward4(reward),
    });
  }

  /** The light goes on to the next of them; where it has been, it stays lit. */
  playAni(landings: number[], end: () => void, previous = -1): void {
    // Calls itself once for each landing. For ids 2 and 5 it runs to 2, comes back with that place
    // as `previous`, marks it and runs on to 5; the last call finds the list empty, marks 5 and
    // waits before `end`. An id without a place also ends the run, even if others follow it.
    if (previous >= 0) this.marked.add(previous);
    const next = landings.shift();
    const target = next === undefined ? undefined : this.places.get(next);
    if (target === undefined) {
      this.agent.setTimeout(end, null, REST);
      return;
    }
    // Only the first run of a turn circles the moon before landing. Later ones go straight on, and
    // a path of six places takes 5 × 100.
    const isLong = previous < 0;
    const path = ring(this.slots.length, this.landing, target, isLong ? ROUNDS : 0);
    this.landing = target;
    runLight(this.agent, {
      path,
      pace: eased(isLong ? LONG : STEP * (path.length - 1), 'cubicInOut'),
      light: (place) => {
        this.factor = place;
      },
      done: () => this.playAni(landings, end, target),
    });
  }

  /** Where the light is. */
  get factor(): number {
    return this.lit;
  }
  /**
   * Accepts fractions and places past the last one: with twelve slots, 13.7 lights place 1. Marked
   * places stay lit wherever the light is. With no slots the remainder is taken by 1, so it stays
   * a number.
   */
  set factor(place: number) {
    this.lit = place;
    const current = Math.floor(place) % Math.max(1, this.slots.length);
    for (const [i, slot] of this.slots.entries()) {
      if (i === current || this.marked.has(i)) slot.onSelect();
      else slot.unSelect();
    }
  }

  // Others' luck

  private readHistory(): void {
    network.request(route.getHistoryNotice, { type: LUCK }, ({ code, historyNotice = [] }) => {
      // The page may have been left before the answer came; then there is no log to fill.
      if (code || !this.onStage) return;
      // An entry without a time counts as 0 and sorts to the end.
      const news = Object.values(historyNotice).map(({ msg, ts = 0 }): News => [msg[0], String(msg[1]), ts]);
      this.history = news.sort(([, , a], [, , b]) => b - a);
      this.updateHistory();
    });
  }

  /**
   * The number of labels serves as the next place, not the index in the history, because news of
   * an unknown lantern gets no label.
   */
  updateHistory(): void {
    emptyBox(this.gpLog);
    for (const news of this.history) this.addHistory(news, this.gpLog.children.length);
  }

  /**
   * Puts one label on top and leaves the others standing. History and labels are cut to 50
   * separately, since their numbers differ when some news has no label.
   */
  onBoardCast([lantern, name]: readonly [number | string, string]): void {
    const news: News = [lantern, name, getServerTime()];
    this.history = [news, ...this.history].slice(0, MOST_NEWS);
    this.addHistory(news, 0);
    if (this.gpLog.children.length > MOST_NEWS) this.gpLog.children.at(-1)?.destroy({ children: true });
  }

  addHistory(news: News, place: number): void {
    const label = this.createLabel(news);
    if (label) this.gpLog.addChildAt(label, place);
  }

  /** A lantern that the tables do not know has no news. */
  createLabel([lantern, name]: News): Label | undefined {
    // Names only the first pair of the lantern; one without rewards is passed over like an unknown
    // one.
    const [thing] = this.lanternOf(lantern)?.rewards ?? [];
    if (!thing) return undefined;
    const [cid, cnt] = thing;
    return Object.assign(new Label(), {
      ...{ size: LETTERS, lineSpacing: 2, textColor: INK, width: this.gpSc.width, align: 'center' },
      text: str('lbLanternFestivalTurntableReward', name, { cid, cnt }),
    });
  }

  /**
   * Answers null for an id without a row, which callers take as nothing to show. The id may be a
   * string, as news can carry it so.
   */
  private lanternOf(id: number | string): Lantern | null {
    return table.getFromGroup('lanternFestivalTurntable', this.activity.id, id, null);
  }
}
