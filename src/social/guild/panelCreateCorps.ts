/** @namespace corps */
import type { Image } from '#engine/display/image';
import type { List } from '#engine/lists/list';
import { removeTweens, tween } from '#engine/tween';
import { code } from '#framework/code';
import { def } from '#framework/def';
import { dispatchEvent } from '#framework/events';
import { randomInt } from '#framework/helpers/random';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { str } from '#framework/strings';
import { getCurrPrivilege } from '#player/privilege';
import { checkItemCost } from '#ui/costs/checkCost';
import { alert } from '#ui/messages/alert';
import { toast } from '#ui/messages/toast';
import { panel } from '#ui/panel';
import { placeBelowHead } from '#ui/placing';
import { itemTap, tap } from '#ui/tap';
import { WidgetCorpsColor, WidgetCorpsFlag } from '../emblems/emblems.ts';
import { hint, isGoodName, takeName } from './fields.ts';

/**
 * Counts from 1, not 0: upTo(4) gives 1, 2, 3, 4. The numbers go straight into the emblem.
 */
const upTo = (count: number): number[] => Array.from({ length: count }, (_, i) => i + 1);
const DYES = upTo(4);
const SIGNS = upTo(12);

const DROP = { from: 1.15, ms: 140 };

/** A guild of the player's own, under a flag that he composes. */
export class PanelCreateCorps extends panel('PanelCreateCorps', { bottom: 0 }) {
  override resize(): void {
    super.resize();
    placeBelowHead(this);
  }

  override onCreate(): void {
    hint(this.ti1, this.lbp1);
    takeName(this.ti1);
    this.lsFlagColor.itemRenderer = WidgetCorpsColor;
    this.lsFlagIcon.itemRenderer = WidgetCorpsFlag;
    // Both lists need their choices before showFlag runs, because the emblem is read from what is
    // selected in each of them.
    this.offer(this.lsFlagColor, DYES);
    this.offer(this.lsFlagIcon, SIGNS);
    this.showFlag();
    // The same constant is checked again when the guild is founded, so the price shown and the
    // price required agree.
    this.lbPrice.text = `${getConst('CORPS_CREATE_COST', 0)}`;
    this.lbVip.text = str('lbFoundCorpsVipNeed');
    tap(this.bnFound, this.found, this);
  }

  private offer(list: List, choices: readonly number[]): void {
    list.data = choices;
    // A choice is made in advance, so there is a complete emblem even if the player never taps a
    // flag.
    list.selectedIndex = randomInt(0, choices.length);
    itemTap(list, () => {
      this.showFlag();
      this.dropIn();
    });
  }

  /**
   * Dye and sign in the form in which a guild's icon is stored: dye 2 with sign 11 gives "2_11".
   */
  private get emblem(): string {
    return `${this.lsFlagColor.selectedItem}_${this.lsFlagIcon.selectedItem}`;
  }

  private showFlag(): void {
    this.widgetLog.data = { icon: this.emblem, txt: '' };
  }

  /** What has been chosen drops into the flag. */
  private dropIn(): void {
    const { imIcon } = this.widgetLog;
    imIcon.scaleX = imIcon.scaleY = DROP.from;
    // A tween that is still running from the last tap is removed first; otherwise two of them
    // would pull at the same scale. The sign then shrinks from 1.15 to its normal size.
    removeTweens(imIcon);
    tween<Image>(imIcon).to({ scaleX: 1, scaleY: 1 }, DROP.ms, 'backOut');
  }

  /**
   * The privilege is checked first, and without it the player is asked about recharging. Then come
   * the diamonds and last the name, so a name is not judged while the price cannot be paid.
   */
  private found(): void {
    if (!getCurrPrivilege().get('createLegion')) {
      alert(() => dispatchEvent(def.OPEN_RECHARGE), null, code.VIP_NOET_ENOUGH);
      return;
    }
    const name = this.ti1.text;
    if (!checkItemCost(def.ITEM_DIAMOND, getConst('CORPS_CREATE_COST', 0)) || !isGoodName(name)) return;
    kuser.corps.create(name, this.emblem, '', () => {
      // The success is announced even if the panel has been closed while waiting for the answer;
      // only the closing depends on its still being there.
      toast('createCorpsSuccess');
      if (!this.destroyed) this.closeAll();
    });
  }
}
