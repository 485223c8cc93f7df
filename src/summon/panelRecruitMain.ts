/**
 * The observatory: heroes are called here, and arms.
 *
 * @namespace recruit
 */

import type { ToggleButton } from '#engine/display/toggleButton';
import { director } from '#framework/director';
import { kuser, type User } from '#framework/kuser';
import { table } from '#framework/table';
import { type ChoiceData, HeroIcon7 } from '#hero/icons/heroIcons';
import { ScaleMode } from '#ui/layers';
import { panel } from '#ui/panel';
import { spanScreen } from '#ui/placing';
import { Redot } from '#ui/plugins/redot';
import { change, itemTap, tapAloud } from '#ui/tap';
import { hoverItem } from '#ui/tooltips/hoverItem';
import { TabRecruitEquip, TabRecruitHero } from './tabRecruit.ts';
import { PanelRecruitWish } from './wishes/panelRecruitWish.ts';
import { WISHES, wished } from './wishes/rows.ts';

export enum RecruitTab {
  HERO,
  EQUIP,
}

type Activity = NonNullable<User['activityMan']['activityDict'][string]>;

/**
 * The day counts as 1 while the record has none. A day without a row gives an empty list.
 */
const favouredHeroes = (activity: Activity): ChoiceData[] => {
  const row = table.getFromGroup('upPool', activity.id, activity.fetch('record.day', 1), null);
  return (row?.pool ?? []).map((cid) => ({ cid }));
};

/**
 * Wishes that are made come first, and places to add one fill the list up to WISHES. With one
 * made, WISHES - 1 places are left to tap.
 */
function wishes(): ChoiceData[] {
  const made = wished().map(([cid, ok]): ChoiceData => ({ cid, ok }));
  while (made.length < WISHES) made.push({ add: true });
  return made;
}

export class PanelRecruitMain extends panel('PanelRecruitMain', {
  scaleMode: ScaleMode.FULL_SCREEN,
  mask: false,
  title: 'recruit',
  sound: -1,
}) {
  /**
   * -1 until the first page is shown. onSelect tells by it that no page has to close first.
   */
  lastSelectIndex = -1;
  /**
   * In the order of RecruitTab and of `tabs`: one index picks the tab, the page and the child of
   * the view.
   */
  private readonly pages = [new TabRecruitHero(), new TabRecruitEquip()];

  constructor(readonly initTab = RecruitTab.HERO) {
    super();
  }

  /**
   * The pages must be in the view before onSelect, which shows one of them by its index.
   */
  override onCreate(): void {
    this.view.addChild(...this.pages);
    for (const [i, tab] of this.tabs.entries()) change(tab, () => this.onSelect(i));
    this.setupRedot();
    this.setupWishes();
    this.onSelect(this.initTab);
  }

  override resize(): void {
    super.resize();
    spanScreen(this.gpUI);
  }

  private get tabs(): ToggleButton[] {
    return [this.tabHero, this.tabArmor];
  }

  setupRedot(): void {
    const { upHero, upEquip } = kuser.recruit;
    for (const [tab, source] of [
      [this.tabHero, upHero],
      [this.tabArmor, upEquip],
    ] as const) {
      const dot = new Redot();
      dot.install(tab);
      this.bind(source, dot, 'value');
    }
  }

  // Wishes, or those who come more often for some days

  private get favoured(): Activity | undefined {
    // The first that is open, looked up at each read, so a tap or an update after its end falls
    // back to wishes.
    return kuser.activityMan.activityTypeDict.upPool?.find(({ open }) => open.value);
  }

  private setupWishes(): void {
    this.lsWish.itemRenderer = HeroIcon7;
    tapAloud(this.imWish, this.openRecruitWish, this);
    itemTap<unknown, ChoiceData>(this.lsWish, ({ item, itemRenderer }) => {
      // An item without a cid is a place to add a wish.
      if (item.cid) hoverItem(itemRenderer, item.cid);
      else this.openRecruitWish();
    });
    this.bindWithFunc(kuser.remote.source('wishRecruit.list', {}), () => this.updateWish());
    // Another day can mean another row of upPool, so the list is drawn again. Only the activity
    // that is open at this moment is bound.
    const day = this.favoured?.source('record.day', 1);
    if (day) this.bindWithFunc(day, () => this.updateWish(), false);
  }

  updateWish(): void {
    const { favoured } = this;
    this.imWish.source = favoured ? 'XYD-UPYX_png' : 'XYD-AN01_png';
    this.lsWish.data = favoured ? favouredHeroes(favoured) : wishes();
  }

  openRecruitWish(): void {
    const activity = kuser.activityMan.activityDict[kuser.recruit.dsWishActId.value];
    // No wishing while favoured heroes take the place of the wishes, nor without the activity
    // whose record tells the day.
    if (this.favoured || !activity) return;
    const row = table.getFromGroup('recruitWish', activity.id, activity.fetch('record.day', 1), null);
    if (row) director.scene.push(new PanelRecruitWish(row));
  }

  /** The last one that was tapped comes, also while another one is still leaving. */
  onSelect(index: number): void {
    // Done before the early return, so that tapping the selected tab again leaves it selected.
    this.tabs.forEach((tab, i) => {
      tab.selected = i === index;
    });
    if (index === this.lastSelectIndex) return;
    const isFirst = this.lastSelectIndex < 0;
    this.lastSelectIndex = index;
    if (isFirst) this.showLast();
    else this.pages[this.view.selectedIndex].playCloseAni(() => this.showLast());
  }

  /**
   * Reads lastSelectIndex when the closing ends, not when the tab was tapped. If HERO is tapped
   * while page 0 is still closing for EQUIP, page 0 opens again.
   */
  private showLast(): void {
    this.view.selectedIndex = this.lastSelectIndex;
    this.pages[this.lastSelectIndex].playOpenAni();
  }
}
