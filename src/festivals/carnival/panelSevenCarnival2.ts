/** @namespace sevenCarnival */
import type { ItemTap } from '#engine/lists/list';
import { row } from '#engine/skins/skinned';
import { removeTweens, tween } from '#engine/tween';
import { def } from '#framework/def';
import { itemIds } from '#framework/def/items';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { duration2dhms } from '#framework/time/durations';
import type { AnySource } from '#framework/values/dataSource';
import { showMessage } from '#ui/messages/prompts';
import { panel } from '#ui/panel';
import { shrinkPage } from '#ui/placing';
import { type TabClass, TabPageManager } from '#ui/tabs/tabPageManager';
import { itemTap, tap } from '#ui/tap';
import { ViewAgent } from '#ui/viewAgent';
import { Dial } from './dial.ts';
import { PanelSevenCarnival2ProgressBox } from './progressBox.ts';
import { WgtSevenCarnival2Ranking } from './rankingPage.ts';
import type { ProgressRow } from './records.ts';
import type { DayEntry, SevenCarniavl } from './sevenCarnival.ts';
import type { SevenCarnivalChest } from './sevenCarnivalChest.ts';
import { WgtSevenCarnival2Sign } from './signPage.ts';
import { WgtSevenCarnival2TaskList } from './taskPage.ts';

const NOT_YET = 21033;
/**
 * Index from zero, so this is the seventh day, which has its own pair of backgrounds.
 */
const LAST = 6;
/**
 * In milliseconds; the bubble is gone after 1000 + 600 + 2000 + 600 = 4200.
 */
const BUBBLE = { waits: 1000, grows: 600, stays: 2000 };

/** By the client type of the tab's activity. */
const pages: Record<string, TabClass | undefined> = {
  carnival_sign: WgtSevenCarnival2Sign,
  carnival_add: WgtSevenCarnival2TaskList,
  carnival_ranking: WgtSevenCarnival2Ranking,
};

/**
 * The carnival's main panel: a row of days, the tabs of the chosen day and the dial of the score.
 * Taps on a day pass choose, which guards against the future, and then select, which rebuilds the
 * tabs. Changes of the days come in through listDays, which renews the list but leaves the choice
 * and its tabs alone.
 */
export class PanelSevenCarnival2 extends panel('PanelSevenCarnival2', { excludeKey: def.EXCLUDE_PANEL, bottom: 0 }) {
  private days: DayEntry[] = [];
  /**
   * Index of the newest open day, and 0 if there is none, so that there is always a day to start
   * with.
   */
  private today = 0;
  /**
   * Starts at -1, which no day has, so that the first select is not taken for a repeated one.
   */
  private selected = -1;
  private tabs?: TabPageManager;
  private dial?: Dial;

  constructor(private readonly carnival: SevenCarniavl) {
    super();
  }

  override resize(): void {
    super.resize();
    shrinkPage(this.gpUI);
  }

  /**
   * The order counts: listDays finds today, and the tab manager must exist before select, which
   * does nothing without it.
   */
  override onCreate(): void {
    const { carnival } = this;
    tap(this.bnClose, () => this.close());
    this.lsDay.itemRenderer = IrSevenCarnivalDay2;
    this.listDays();
    // the next one may open while he looks
    for (const { id } of carnival.days) {
      // A day whose activity is not known is passed over, and its opening is then not watched.
      const day = kuser.activityMan.getActivity(id);
      if (day) this.bindWithFunc(day.open, () => this.listDays(), false);
    }
    itemTap(this.lsDay, ({ itemIndex }: ItemTap) => this.choose(itemIndex));
    this.lsTab.itemRenderer = BtnSevenCarnivalTab;
    this.tabs = new TabPageManager(this.lsTab, this.viewStack);
    this.showDial();
    this.showBubble();
    this.registerActTimer(carnival.endTime, this.lbDeadline, null, true, (rest) => duration2dhms(rest));
    // Goes past choose, as today is open to the player or the fallback to the first day.
    this.select(this.today);
  }

  /**
   * The running bubble and the dial's light would otherwise go on moving views that are gone. The
   * dial and the tabs are made in onCreate, hence the question marks.
   */
  override onDestroy(): void {
    removeTweens(this.gpBubble);
    this.dial?.destroy();
    this.tabs?.destroy();
  }

  private showBubble(): void {
    const { gpBubble } = this;
    // Begins at no size, so it stays unseen through the first wait.
    gpBubble.scaleX = gpBubble.scaleY = 0;
    tween(gpBubble)
      .wait(BUBBLE.waits)
      .to({ scaleX: 1, scaleY: 1 }, BUBBLE.grows, 'backOut')
      .wait(BUBBLE.stays)
      .to({ scaleX: 0, scaleY: 0 }, BUBBLE.grows, 'backIn')
      .set({ visible: false });
  }

  // The dial

  private showDial(): void {
    // Without a chest activity the dial is built with no chests and the final number is 0; nothing
    // is bound then.
    const chest = kuser.activityMan.getActivity(this.carnival.getChestActId() ?? 0) as SevenCarnivalChest | undefined;
    const rows = chest?.getChectList() ?? [];
    const dial = new Dial(this.imProgress, this.gpProgressReward, rows, (row) => chest && this.openChest(chest, row));
    this.dial = dial;
    // The big number is the count of diamonds in the last chest, or 0 if it holds none.
    const [, diamonds = 0] = rows.at(-1)?.reward.find(([id]) => id === itemIds.ITEM_DIAMOND) ?? [];
    this.lbFinalNum.text = String(diamonds);
    if (!chest) return;
    this.bindWithFunc(chest.score, (record) => {
      dial.show(record);
      // Capped at what the last chest takes: 999 points read as 300 when that takes 300.
      this.lbProgess.text = str('lbScoreMineNow1', Math.min(record.cnt ?? 0, dial.most));
    });
  }

  private openChest(chest: SevenCarnivalChest, row: ProgressRow): void {
    // The score is read at the moment of the tap; the box does not follow later changes.
    const { cnt = 0, claim = {} } = chest.score.value;
    director.scene.push(
      new PanelSevenCarnival2ProgressBox({
        tx: str('lbGemTurntableScoreNeed', row.progress),
        reward: row.reward,
        claimed: claim[row.id],
        claimable: cnt >= row.progress && !claim[row.id],
        // Only a reply without an error code closes the box; after an error it stays open.
        claimFun: (box) => chest.claim(row, (reply) => reply.code || box.close()),
      }),
    );
  }

  // The days

  private listDays(): void {
    const { carnival, selected } = this;
    // The entries come from the model again, so the mark of the chosen day has to be set on them
    // once more below.
    this.days = carnival.getTabDay();
    this.today = Math.max(
      0,
      this.days.findIndex(({ args }) => args.isToday),
    );
    // Keeps the player's choice: when the fourth day opens while he looks at the third, index 2
    // stays marked.
    this.mark(selected);
  }

  private mark(selected: number): void {
    // The mark is written into the entries themselves, which the rows read as select.
    for (const [i, entry] of this.days.entries()) entry.select = i === selected;
    // A copy, since this.days remains the same array from one choice to the next and only its
    // entries change.
    this.lsDay.data = [...this.days];
    // Asks the carnival rather than this.today, which turns a missing day into 0.
    this.imRankingNow.visible = selected === this.carnival.getToday();
  }

  /**
   * For taps only. With today at index 2, a tap on index 3 brings the message and leaves the page
   * as it is.
   */
  private choose(index: number): void {
    if (index > this.today) showMessage(NOT_YET);
    else this.select(index);
  }

  private select(index: number): void {
    const { carnival, tabs } = this;
    const day = carnival.days[index];
    // A tap on the chosen day ends here, so its open tab is not thrown away and built again.
    if (index === this.selected || !day || !tabs) return;
    this.selected = index;
    this.mark(index);
    tabs.clear();
    // Names and related activities belong together by place: the first name is the title of the
    // first activity, and so on.
    const activities = kuser.activityMan.getActivity(day.id)?.cdata.relateActs ?? [];
    for (const [i, name] of day.name.entries()) {
      const activity = kuser.activityMan.getActivity(activities[i]);
      const page = activity && pages[activity.clientType];
      // An activity that is missing or has no page of its kind gets no tab, and the following ones
      // move up.
      if (page) tabs.addTabPage({ name, redotSrc: activity.up }, page, false, null, activity);
    }
    // Once, after all tabs of the day have been added.
    tabs.validNow();
  }
}

/** @namespace global */
export class IrSevenCarnivalDay2 extends row<DayEntry>()('IrSevenCarnivalDay2') {
  /**
   * Holds the binding of the dot, which followDot replaces with each new entry.
   */
  private readonly agent = new ViewAgent(this);

  override dataChanged(): void {
    const { icon, openValue, slot, select, redotSrc } = this.data;
    // Days one to six have 1 while closed and 2 when open; the seventh has 3 and 4. Slot 7 when
    // open gives 3 + 1 = 4.
    const kind = (slot - 1 === LAST ? 3 : 1) + Number(!!openValue);
    this.im.source = icon;
    this.imBg.source = `7RJLH-BT-TSUI0${kind}_png`;
    this.lbDay.text = str('lbSeriesDay2', slot);
    this.imCur.visible = select;
    followDot(this.agent, this.imDot, redotSrc);
  }
}

/** A day on which the player can only look forward, until it comes. */
export class BtnSevenCarnival extends row<Pick<DayEntry, 'icon' | 'openValue' | 'slot' | 'redotSrc'>>()(
  'BtnSevenCarnival',
) {
  private readonly agent = new ViewAgent(this);

  override dataChanged(): void {
    const { icon, openValue, slot, redotSrc } = this.data;
    this.imIcon.source = icon;
    // A closed day takes no taps at all, unlike the rows in the panel, which answer with a
    // message.
    this.imgOpen.visible = this.touchEnabled = !!openValue;
    this.imgNotOpen.visible = this.imgLock.visible = !openValue;
    this.lbDay.text = str('lbSeriesDay2', slot);
    followDot(this.agent, this.imDot, redotSrc);
  }
}

export class BtnSevenCarnivalTab extends row<{ name: string; redotSrc?: AnySource }>()('BtnSevenCarnivalTab') {
  private readonly agent = new ViewAgent(this);

  override dataChanged(): void {
    this.lbName.text = this.data.name;
    followDot(this.agent, this.imDot, this.data.redotSrc);
  }
}

/** The row may have followed another one before. */
function followDot(agent: ViewAgent, dot: { visible: boolean }, source: AnySource | undefined): void {
  // Lets go of the former source first, or it would keep changing the dot of an entry it does not
  // belong to. An entry without a source is left with the dot hidden.
  agent.clearBind();
  dot.visible = false;
  // The source may be a count: 3 shows the dot, 0 hides it.
  if (source) agent.present(() => agent.bind(source, dot, 'visible', Boolean));
}
