/**
 * The great guest of a festival: all his looks, how long he stays, and where he can be won.
 *
 * @namespace campaign
 */
import { campaignPage, PanelCampainEmpty } from '#activity/hubs/panelCampainEmpty';
import { HolidayAct } from '#activity/model/groups';
import type { ActivityRow } from '#activity/records';
import type { ItemTap } from '#engine/lists/list';
import { numberedParts } from '#engine/skins/parts';
import { row, widget } from '#engine/skins/skinned';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { duration2hhmmss } from '#framework/time/durations';
import { getServerTime, OneSecond } from '#framework/time/serverTime';
import { openLackHeroDetail2 } from '#hero/details/openHeroDetail';
import { Hero } from '#hero/model/hero';
import { Armature } from '#ui/animation/armature';
import { emptyBox } from '#ui/emptyBox';
import type { TabClass } from '#ui/tabs/tabPageManager';
import { itemTap, tap } from '#ui/tap';
import type { HolidayManager3 } from '../hubs/managers.ts';

declare module '#activity/records' {
  interface ActivitySettings {
    /** the key of a line below the guest */
    tips?: string;
    /** where he can be won: the festival, and its activity */
    forward?: readonly [festival: number, activity: number];
  }
}

/** What its row has in place of pictures alone. */
export type Guest = readonly [title: string, hero: number, looks: readonly string[]];

/**
 * The cast goes through unknown because the row types clientRes otherwise. Nothing checks it, so
 * the row of this activity must hold title, hero and looks in just that order.
 */
const guestOf = ({ clientRes }: ActivityRow) => clientRes as unknown as Guest;

const BACK_BAR = -1;

export class HolidayHeroDisplay extends HolidayAct {
  override getTabClass3(): TabClass {
    return TabHolidayHeroDisplay;
  }

  /**
   * Shows the page that also serves as a tab, here alone in a panel of its own, titled with the
   * first entry of the row.
   */
  override onOpenPanel(): void {
    const panel = new PanelCampainEmpty(new TabHolidayHeroDisplay(this), BACK_BAR);
    panel.setTitle(guestOf(this.cdata)[0]);
    director.scene.push(panel);
  }
}

const SIZE = 1.5;
/**
 * Serves twice: the numbers pick out the plates of the clock, and their count is the width to
 * which the time is padded. Plates in the skin and entries here have to change together.
 */
const DIGITS = [0, 1, 2, 3, 4, 5, 6];

export class TabHolidayHeroDisplay extends campaignPage('TabHolidayHeroDisplay') {
  constructor(private readonly activity: HolidayHeroDisplay) {
    super();
  }

  /**
   * The looks go into the list before onSelectSkin(0) runs, since that reads its figure back out
   * of the list. The hero and the item come from one and the same id.
   */
  override onCreate(): void {
    super.onCreate();
    const { agent, activity, lsSkin } = this;
    const { tips = '', forward } = activity.cdata.customCfg ?? {};
    const [, cid, looks] = guestOf(activity.cdata);
    const hero = Hero.fromCid(cid);
    const item = table.get('item', cid);
    lsSkin.itemRenderer = IrSkinRadio;
    lsSkin.data = looks;
    itemTap(lsSkin, ({ itemIndex }: ItemTap) => this.onSelectSkin(itemIndex));
    this.widgetStar.setStar(item.quality);
    this.nameTag.setHero(cid, hero.getFullName(), 'flag', hero.data.awakenLv);
    this.lbTips.text = str(tips);
    tap(this.btnLook, () => openLackHeroDetail2(cid, item.star ?? 0, item));
    // Without a forward in the settings, or when that festival is not found, a tap does nothing.
    tap(this.btnGo, () => forward && festivalOf(forward[0])?.onOpenPanel2(forward[1]));
    this.onSelectSkin(0);
    agent.setInterval(this.onTimer, this, OneSecond);
    // Fills the plates now, apart from the ticks of the interval.
    this.onTimer();
  }

  /**
   * Builds a new figure from the name at this index and empties the box first, or the looks would
   * pile up on each other.
   */
  onSelectSkin(index: number): void {
    const { gpHero, lsSkin } = this;
    const figure = new Armature(lsSkin.items[index] as string);
    lsSkin.selectedIndex = index;
    emptyBox(gpHero);
    gpHero.addChild(Object.assign(figure, { scaleX: SIZE, scaleY: SIZE }));
    figure.playId(0, -1);
  }

  onTimer(): void {
    // Once the end has passed the difference is negative; held at 0, the clock rests on zeros.
    const digits = this.duration2hhmmss2(Math.max(0, this.activity.endTime - getServerTime()));
    for (const [i, cell] of numberedParts<WidgetHolidayNum>(this, 'widgetNum', DIGITS)) cell.setNum(digits[i]);
  }

  /** Three digits of hours, and two each of minutes and seconds. */
  duration2hhmmss2(ms: number): number[] {
    // A text of 27:05:09 becomes 270509, is padded to 0270509 and gives 0, 2, 7, 0, 5, 0, 9, one
    // digit a plate. The seven plates have room for up to 999 hours.
    const digits = duration2hhmmss(ms, true).replaceAll(':', '');
    return [...digits.padStart(DIGITS.length, '0')].map(Number);
  }
}

/**
 * May be undefined, which is why the caller uses a question mark before opening it.
 */
const festivalOf = (id: number) => kuser.activityMan.getActivity(id) as HolidayManager3 | undefined;

/** A plate of the clock. */
export class WidgetHolidayNum extends widget('WidgetHolidayNum') {
  setNum(n: number): void {
    this.lbNum.text = `${n}`;
  }
}

/**
 * One of his looks.
 *
 * @namespace global
 */
export class IrSkinRadio extends row<string>()('IrSkinRadio') {
  override dataChanged(): void {
    this.lbSlot.text = `${this.itemIndex + 1}`;
  }
}
