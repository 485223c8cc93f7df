/**
 * Signing in a festival's hub: a lantern for each day, and below them what the chosen one gives.
 *
 * @namespace campaign
 */
import { type DayReward, dayRewardsOf } from '#activity/dayRewards';
import type { Box } from '#engine/display/box';
import { Image } from '#engine/display/image';
import { numberedParts } from '#engine/skins/parts';
import { removeTweens, tween } from '#engine/tween';
import { str } from '#framework/strings';
import { duration2dhms } from '#framework/time/durations';
import { WidgetItemExReward2Tips } from '#items/cells/rewardCells';
import { getIcon } from '#ui/icons';
import { Redot } from '#ui/plugins/redot';
import { tap, tapAloud } from '#ui/tap';
import { duration2ActShow } from '#ui/texts/remainingTime';
import { festivalPage, layInMiddle } from '../hubs/festivalPage.ts';
import type { HolidaySignManager } from './holidaySign.ts';

interface Lantern {
  day: number;
  box: Box;
  dot: Redot;
}

const WEEK = [1, 2, 3, 4, 5, 6, 7];
const NAME = '51_dlhlt';
const LIGHT = { width: 260, height: 260, horizontalCenter: 0, verticalCenter: 0 };

/**
 * Being chosen goes before being lit. With today 3 and day 5 chosen, days 1 to 3 get picture 2,
 * day 5 gets 3, and the others get 1.
 */
const lanternOf = (isChosen: boolean, isLit: boolean): string => `51_den${isChosen ? 3 : isLit ? 2 : 1}_png`;

export class TabHolidaySign extends festivalPage('TabHolidaySign') {
  declare protected readonly activity: HolidaySignManager;

  private readonly dot = new Redot(3, 3);
  private lanterns: Lantern[] = [];
  private gifts: DayReward[] = [];
  /**
   * No day has the number 0, so nothing is chosen until `select` is called.
   */
  private chosen = 0;

  override onCreate(): void {
    const { activity, btnClaim, lsReward, dot } = this;
    this.gifts = dayRewardsOf(activity.id);
    lsReward.itemRenderer = WidgetItemExReward2Tips;
    // For a day without a gift `hang` gives undefined, which becomes an empty list here, so only
    // the lanterns in use are kept.
    this.lanterns = numberedParts<Box>(this, 'gpDay', WEEK).flatMap(([day, box]) => this.hang(day, box) ?? []);
    dot.install(btnClaim);
    tap(btnClaim, () => activity.sign());
    this.showScene(activity.cdata.clientRes ?? []);
    super.onCreate();
    // Taken before the binding, so that a day already signed when the page opens doesn't light up
    // again. Only the change from unsigned to signed calls `light`; a new day sets it back to
    // false.
    let isLit = activity.hasSign(activity.today);
    this.agent.bindWithFunc(activity.dsRecord, () => {
      const before = isLit;
      isLit = activity.hasSign(activity.today);
      this.redraw();
      if (isLit && !before) this.light();
    });
  }

  /**
   * Skips the first entry. A missing title falls back to NAME, and without a banner the picture
   * stays as it is.
   */
  protected showScene([, title = NAME, banner]: readonly string[]): void {
    this.imgTitle.source = getIcon(title);
    if (banner) this.imBanner.source = banner;
  }

  private hang(day: number, box: Box): Lantern | undefined {
    // The box of a day without a gift is hidden, and gets neither a dot nor a tap.
    box.visible = this.gifts.some((gift) => gift.day === day);
    if (!box.visible) return undefined;
    const dot = new Redot(3, 3);
    dot.install(box);
    tapAloud(box, () => this.select(day));
    return { day, box, dot };
  }

  /** Today's comes first. */
  override updateView(): void {
    this.select(this.activity.today);
  }

  private select(day: number): void {
    this.chosen = day;
    // The rewards change only with the choice, so they are set here; redraw, which also runs on
    // each change of the record, leaves them alone.
    this.lsReward.data = this.gifts.find((gift) => gift.day === day)?.fixedReward ?? [];
    this.redraw();
  }

  private redraw(): void {
    const { activity, btnClaim, chosen, dot, imClaim, lanterns } = this;
    const { today } = activity;
    for (const lantern of lanterns) {
      const { day, box } = lantern;
      // The lantern's picture has to stay the first child of its box. The halo is added at the end
      // and doesn't disturb this.
      (box.children[0] as Image).source = lanternOf(day === chosen, day <= today);
      lantern.dot.show = day === today && !activity.hasSign(day);
    }
    imClaim.visible = activity.hasSign(chosen);
    // The button and the mark take turns. A missed day keeps its button, but disabled, since only
    // today can be signed.
    btnClaim.visible = !imClaim.visible;
    // The dot is on the button, so after today is signed it vanishes along with it.
    btnClaim.enabled = dot.show = chosen === today;
    this.nameButton(chosen < today);
  }

  /** Its light grows from its middle, and goes out. */
  private light(): void {
    const box = this.lanterns.find(({ day }) => day === this.activity.today)?.box;
    // Today may have no gift, and so no lantern to light.
    if (!box) return;
    const halo = Object.assign(new Image(), { source: 'halo-gold_png', ...LIGHT, pressed: 0.1 });
    box.addChild(halo);
    // Grows for 300, fades for 300, then destroys the halo; otherwise one more would stay in the
    // box after each signing.
    tween(halo)
      .to({ pressed: 1 }, 300, 'quadOut')
      .to({ alpha: 0 }, 300)
      .call(() => halo.destroy());
  }

  onDestroy(): void {
    // A halo may still be growing when the page goes; its tween would run on for a part that is no
    // longer shown.
    for (const { box } of this.lanterns) for (const part of box.children) removeTweens(part);
  }

  /**
   * Does nothing here, so the button keeps its text; TabHolidaySignNew overrides it to tell a
   * missed day from one to claim.
   */
  protected nameButton(_isOver: boolean): void {}

  protected override tellTime(rest: number): string {
    return duration2dhms(rest);
  }
}

/** The same in the third kind of hub. */
export class TabHolidaySignNew extends TabHolidaySign {
  constructor(activity: HolidaySignManager) {
    super(activity, 'TabHolidaySignNew');
  }

  override onCreate(): void {
    // Done before the base class fills the page and binds the record.
    layInMiddle(this);
    super.onCreate();
  }

  protected override showScene([, title, banner]: readonly string[]): void {
    // Unlike the base class it has no title to fall back on, and looks up the banner as an icon
    // too.
    this.imgTitle.source = getIcon(title);
    this.imBanner.source = getIcon(banner);
  }

  protected override nameButton(isOver: boolean): void {
    this.btnClaim.text = str(isOver ? 'lbExpired' : 'lbClaim');
  }

  protected override tellTime(rest: number): string {
    return duration2ActShow(rest);
  }
}
