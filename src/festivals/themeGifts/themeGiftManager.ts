/**
 * Gifts of a theme, in the hub of the offers and in the market, and two lit doors that lead there.
 *
 * @namespace campaign
 */
import type { Activity } from '#activity/model/activity';
import type { Label } from '#engine/text/label';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { dispatchEvent, when } from '#framework/events';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { duration2hhmmss } from '#framework/time/durations';
import { getServerTime, OneSecond } from '#framework/time/serverTime';
import { Compose } from '#framework/values/compose';
import type { AnySource, DataSource } from '#framework/values/dataSource';
import { lasting } from '#player/lasting';
import { NEWACERSHOP } from '#shop/store/shops';
import { TypeTab } from '#shop/store/storeTabs';
import { showMessage } from '#ui/messages/prompts';
import { panel } from '#ui/panel';
import { PanelRule } from '#ui/rules/panelRule';
import { tap } from '#ui/tap';

declare module '#framework/kuser' {
  interface User {
    themeGift: ThemeGiftManager;
  }
}

export const THEME_GIFT_COCERAL = 'themeGiftCoceral';
export const THEME_GIFT_SHOP = 'themeGiftShop';

/**
 * Counts the open places: both open give 2, and one alone gives 1.
 */
const sum = (flags: readonly unknown[]): number => flags.reduce<number>((all, flag) => all + Number(flag), 0);

export class ThemeGiftManager {
  /**
   * The order of the fields matters: the lists come first, then the sources made from them, then
   * the sum of both. The lists are taken once, so the activities must be in activityDict before
   * the manager is made.
   */
  private readonly shops = this.actsOf(THEME_GIFT_SHOP);
  private readonly hubs = this.actsOf(THEME_GIFT_COCERAL);
  readonly openShop = this.anyOf(this.shops);
  readonly openCoceral = this.anyOf(this.hubs);
  /** in how many places they lie */
  readonly open: DataSource<number> = lasting(
    new Compose<number, DataSource<number>[]>([this.openShop, this.openCoceral], sum),
  );

  constructor() {
    kuser.open[THEME_GIFT_SHOP] = this.openShop as AnySource;
    kuser.open[THEME_GIFT_COCERAL] = this.openCoceral as AnySource;
    kuser.open.themeGift = this.open as AnySource;
  }

  private actsOf(clientType: string): Activity[] {
    const all = Object.values(kuser.activityMan.activityDict);
    return all.filter((activity): activity is Activity => activity?.clientType === clientType);
  }

  /**
   * 1 while at least one of them is open, else 0, also for an empty list. Two open activities of
   * one kind still count as one place.
   */
  private anyOf(activities: readonly Activity[]): DataSource<number> {
    const opens = activities.map(({ open }) => open);
    return lasting(new Compose<number, AnySource[]>(opens, (opens) => Number((opens as unknown[]).some(Boolean))));
  }

  /**
   * The first that is open at the moment of the call, so the answer can change between two calls.
   */
  getActShop(): Activity | undefined {
    return this.shops.find(({ open }) => open.value);
  }

  getActCoceral(): Activity | undefined {
    return this.hubs.find(({ open }) => open.value);
  }
}

const [HUB, PAGE] = [1, 6];
const [HUB_OVER, SHOP_OVER] = [21851, 21850];

/** @namespace global */
export class PanelThemeGiftEntry extends panel('PanelThemeGiftEntry') {
  /** Who still counts down. */
  private ways: (() => void)[] = [];

  /**
   * Both doors are set up before the first countDown(), which fills their labels at once; later
   * ones come each second. The activities are picked here and not changed while the panel is open.
   */
  override onCreate(): void {
    const { themeGift } = kuser;
    tap(this.bnHelp, () => director.scene.push(new PanelRule('lbThemeGiftRule')));
    tap(this.bnGoto1, () => dispatchEvent(def.OPEN_COCERAL, HUB, PAGE));
    tap(this.bnGoto2, () => dispatchEvent(def.OPEN_STORE, NEWACERSHOP, TypeTab.theme));
    this.follow(themeGift.getActCoceral(), this.gp1, this.lbTime1, HUB_OVER);
    this.follow(themeGift.getActShop(), this.gp2, this.lbTime2, SHOP_OVER);
    this.setInterval(this.countDown, this, OneSecond);
    this.countDown();
  }

  /**
   * Shows a door only when there is an activity behind it, and adds a function to the ways that
   * tells its remaining time. When the time is over that function gives the message, hides the
   * door and takes itself out, so the message comes once.
   */
  private follow(activity: Activity | undefined, way: { showing: boolean }, label: Label, over: number): void {
    way.showing = !!activity;
    if (!activity) return;
    const tell = () => {
      const rest = activity.endTime - getServerTime();
      if (rest >= 0) {
        label.text = str('lbOutTime', duration2hhmmss(rest, 1));
        return;
      }
      showMessage(over);
      way.showing = false;
      // A new array is made on purpose: countDown() is still walking the old one. If the first of
      // two doors were cut out of it in place, the second would move up and be passed over in that
      // round.
      this.ways = this.ways.filter((other) => other !== tell);
    };
    this.ways.push(tell);
  }

  private countDown(): void {
    for (const tell of this.ways) tell();
  }
}

// The event is heard from the loading of this module on, but the manager is needed only when it
// comes. With a sum of 0 no panel opens.
when(def.OPEN_THEME_GIFT, () => {
  if (kuser.themeGift.open.value) director.scene.push(new PanelThemeGiftEntry());
});
