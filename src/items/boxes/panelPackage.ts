/** @namespace inventory */
import type { ItemTap } from '#engine/lists/list';
import { kuser } from '#framework/kuser';
import { error } from '#framework/log';
import { sound } from '#framework/sound';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { getIcon } from '#ui/icons';
import { Z } from '#ui/layers';
import { showMessage } from '#ui/messages/prompts';
import { toast } from '#ui/messages/toast';
import { panel } from '#ui/panel';
import { itemTap, tap } from '#ui/tap';
import { setItemQualityColor } from '#ui/texts/textStyles';
import { HoverItem } from '#ui/tooltips/hoverItem';
import { setHover } from '#ui/tooltips/setHover';
import { CHOICE, choicesOf } from './choices.ts';
import { USE_SOUND } from './useItem.ts';
import { isLocked, type Option, WidgetPackageHeroIcon } from './widgetPackageHeroIcon.ts';

const BIG = '_b_png';
const NOTHING_CHOSEN = 13001;

/** Opens one box of which the player chooses what he gets. */
export class PanelPackage extends panel('PanelPackage', { zOrder: Z.POP }) {
  /**
   * In the order of the box's `args`; `open` sends a position in this list, so it must not be
   * sorted or filtered.
   */
  private options: readonly Option[] = [];
  private sid = '';

  constructor(private readonly cid: number) {
    super();
  }

  /**
   * Sets the panel up from the player's record of this item. It closes at once when there is no
   * such record or the item is no box to choose from, and the latter is also logged.
   */
  override onCreate(): void {
    const record = kuser.inventory.getAnyItem(this.cid);
    const cdata = record?.cdata;
    if (cdata && cdata.func !== CHOICE) error('使用方式不是Reward，无法打开');
    // Covers a missing `cdata` as well, so below this block it is known to exist.
    if (cdata?.func !== CHOICE) {
      this.doClose();
      return;
    }
    this.sid = record?.sid ?? '';
    this.imIcon.source = getIcon(cdata.icon, BIG);
    this.lbTitle.text = cdata.name;
    setItemQualityColor(this.lbTitle, cdata.quality);
    this.options = choicesOf(cdata).map((choice) => ({ ...choice, isSelected: false }));
    this.lsItem.itemRenderer = WidgetPackageHeroIcon;
    this.lsItem.data = this.options;
    itemTap(this.lsItem, this.choose, this);
    tap(this.bnOk, this.open, this);
  }

  /**
   * A locked choice leaves the selection as it was, but its tooltip is still shown, so the player
   * can see what he would get later.
   */
  private choose({ item, itemIndex, itemRenderer }: ItemTap<Option>): void {
    if (isLocked(item)) toast('lbPachageOpenNotLevel', item.level);
    else {
      // Every option is copied with a fresh flag, which leaves exactly one selected.
      this.options = this.options.map((option, i) => ({ ...option, isSelected: i === itemIndex }));
      this.lsItem.data = this.options;
    }
    setHover(itemRenderer, new HoverItem(item.award[0][0]));
  }

  private open(): void {
    // The first option has index 0, so "none" is tested as below zero. Choosing the third one
    // sends `args: 2`.
    const chosen = this.options.findIndex(({ isSelected }) => isSelected);
    if (chosen < 0) {
      showMessage(NOTHING_CHOSEN);
      return;
    }
    sound.play(USE_SOUND);
    requestOnce(route.useItem, { sid: this.sid, count: 1, args: chosen }, ({ code }) => {
      // A code other than 0 keeps the panel open with its selection. The reply may also arrive
      // after the panel is gone, hence the second test.
      if (!code && !this.destroyed) this.close();
    });
  }
}
