/** @namespace main */
import type { Group } from '#engine/display/group';
import type { Image } from '#engine/display/image';
import type { Label } from '#engine/text/label';
import { isAnswered } from '#framework/answered';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { addEventListener, dispatchEvent, removeEventListener } from '#framework/events';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { num2str } from '#framework/text/shortNumber';
import type { DataSource } from '#framework/values/dataSource';
import { IsIOSPay } from '#ui/device/channels';
import { getIcon } from '#ui/icons';
import { Z } from '#ui/layers';
import { panel } from '#ui/panel';
import { removeSelf, spanWidth } from '#ui/placing';
import { tap } from '#ui/tap';
import type { TitleRecord, View } from '#ui/view';
import { findTitle, ShowType } from './titleConfig.ts';

/** By show type. */
const COUNTERS: Record<number, readonly number[] | undefined> = {
  [ShowType.HERO]: [def.ITEM_GOLD, def.ITEM_HERO_EXP],
  [ShowType.GOLD]: [def.ITEM_GOLD],
  [ShowType.SUMMON]: [def.ITEM_HERO_RECRUIT, def.ITEM_EQUIP_RECRUIT],
};

/** The title of the view on top, and what the player can spend there. */
export class WidgetMainHead extends panel('WidgetComTitle', {
  zOrder: Z.FLOAT,
  permanent: true,
  mask: false,
  scaleMode: 0,
}) {
  /** the screen below all pop-ups */
  private full?: View;

  constructor() {
    super();
    this.verticalCenter = undefined;
    this.top = director.notchSize;
    this.touchEnabled = false;
  }

  override resize(): void {
    spanWidth(this);
  }

  override onCreate(): void {
    // The button is left out where its tap would find nobody to answer, and under iOS payment.
    this.btnRechagre.visible = !IsIOSPay() && isAnswered(def.OPEN_RECHARGE);
    tap(this.btnRechagre, () => dispatchEvent(def.OPEN_RECHARGE));
    addEventListener(def.TOP_FULL_VIEW_CHANGE, this.onFullView, this);
    addEventListener(def.TOP_VIEW_CHANGE, this.onTopViewChanged, this);
    // Views may already be open when the bar is created, so it does not wait for the first event.
    this.onTopViewChanged();
  }

  setData(_data: unknown): void {}

  /** A pop-up without a title of its own may come as its screen goes. */
  private onFullView(full?: View): void {
    // Compared before `full` is replaced: the same screen announced again must not write its title
    // over that of a pop-up above it.
    if (full && full !== this.full) this.showTitleOf(full);
    this.full = full;
  }

  onTopViewChanged(): void {
    const { topView, baseView } = director.scene;
    // The view on top wins, and without one the base view counts.
    this.showTitleOf(topView ?? baseView);
  }

  private showTitleOf(view: View): void {
    const title = findTitle(view.config.title);
    // A view with no title, or with an unknown key, leaves the bar exactly as the last view set
    // it.
    if (title) this.show(title);
  }

  private show({ res, resScale = 1, showType = ShowType.GOLD, items }: TitleRecord): void {
    const { imTitle, gpItem } = this;
    this.visible = showType !== ShowType.HIDDEN;
    // A hidden bar keeps its old picture and counters untouched until a later title shows it
    // again.
    if (!this.visible) return;
    gpItem.visible = showType !== ShowType.NO_COUNTERS;
    // Items named by the entry win over those of the show type. With NO_COUNTERS there are usually
    // none, and the old bindings simply stay in the hidden group.
    const ids = items ?? COUNTERS[showType];
    if (ids) this.count(ids);
    imTitle.visible = !!res;
    if (imTitle.source !== res) imTitle.source = ''; // no other screen's title while this one is on its way
    if (res) Object.assign(imTitle, { source: res, scaleX: resScale, scaleY: resScale });
  }

  /** Each slot holds its ground, the icon and the number. */
  private count(items: readonly number[]): void {
    // Slots are reused for other items, and a label still bound to the former one would show the
    // wrong count. This drops the diamond's binding too, so it is made anew each time.
    this.clearBind();
    this.bind(countOf(def.ITEM_DIAMOND), this.lbDiamond, 'text', (count) => num2str(count));
    for (const [i, slot] of [this.gpItem1, this.gpItem2].entries()) {
      if (items[i] === undefined) {
        // With gold alone the first slot is filled and the second is taken out of the group, but
        // kept for the next title.
        removeSelf(slot);
        continue;
      }
      // Slot 0 returns at index 1 and slot 1 at index 2, behind the child that stands first. The
      // limit keeps the index valid while the group is short of children.
      if (!slot.parent) this.gpItem.addChildAt(slot, Math.min(i + 1, this.gpItem.children.length));
      this.fill(slot, items[i]);
    }
  }

  private fill(slot: Group, item: number): void {
    // Relies on the order of the children in the skin; moving them there breaks this line.
    const [, icon, label] = slot.children as [unknown, Image, Label];
    icon.source = getIcon(table.get('item', item).mIcon);
    this.bind(countOf(item), label, 'text', (count) => num2str(count));
  }

  override onDestroy(): void {
    removeEventListener(def.TOP_FULL_VIEW_CHANGE, this.onFullView, this);
    removeEventListener(def.TOP_VIEW_CHANGE, this.onTopViewChanged, this);
    // A slot that was taken out has no parent to be destroyed with, so it has to be destroyed
    // here.
    for (const slot of [this.gpItem1, this.gpItem2]) if (!slot.parent) slot.destroy({ children: true });
  }
}

/** Two things summon heroes, and their manager counts both. */
function countOf(item: number): DataSource<number> {
  return item === def.ITEM_HERO_RECRUIT ? kuser.recruit.recruitHeroItemCnt : kuser.inventory.getItemClass(item).cntSrc;
}
