/** @namespace guide */
import { Collection } from '#engine/lists/collection';
import { code } from '#framework/code';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { WidgetItemEx } from '#items/cells/namedCells';
import type { Reply } from '#net/reply';
import { requestEachOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { awardToItem } from '#ui/costs/awards';
import { ScaleMode } from '#ui/layers';
import { showMessage } from '#ui/messages/prompts';
import { panel } from '#ui/panel';
import type { ItemCount } from '#ui/rows/items';
import { itemTap, tap } from '#ui/tap';
import { tellOfItems } from '#ui/tooltips/tellOfItems';
import { Claim, claimOf, rewardedItems } from './claims.ts';
import type { UnlockItem } from './item.ts';
import { WidgetUnlockReward } from './widgetUnlockReward.ts';

/**
 * One feature is asked for by its id, several by a list of ids in a single request.
 */
declare module '#framework/protocol' {
  interface Requests {
    'game.handler.claimUnlockReward': { ask: { id: number | number[] }; reply: { reward?: ItemCount[] } };
  }
}

declare module '#ui/rows/findRow' {
  interface FunctionOpenRow {
    /** what the feature is about, for those who want to know */
    detail?: string;
  }
}

const NAME_COLOR = 0x60391a;

/** Features to come and features that are there, with a reward for each opening. */
export class PanelUnlockReward extends panel('PanelUnlockReward', {
  scaleMode: ScaleMode.SCALE,
  excludeKey: 'unlock',
}) {
  /**
   * Filtered and sorted once, when the panel is constructed. A feature claimed later is not sorted
   * to the end until the panel is built anew.
   */
  private readonly items = new Collection<UnlockItem>(rewardedItems());
  /** whose claim is on its way: the server refuses all of a list for one that it has given already */
  private readonly asked = new Set<UnlockItem>();

  override onCreate(): void {
    const { list, lsReward } = this;
    lsReward.itemRenderer = WidgetItemEx;
    tellOfItems(lsReward);
    list.itemRenderer = WidgetUnlockReward;
    list.data = this.items;
    itemTap(list, () => this.showSelected());
    tap(this.bnGet, this.claim, this);
    tap(this.bnGet1, this.claimAll, this);
    this.select(0);
    // a claim may have reached the server though its reply was lost
    this.bindWithFunc(kuser.remote.source('openKeysClaims'), () => this.refresh());
  }

  private get selected(): UnlockItem | undefined {
    return this.list.selectedItem as UnlockItem | undefined;
  }

  /**
   * Sets the index and fills the details itself, since `itemTap` only covers selections made by a
   * tap.
   */
  private select(index: number): void {
    this.list.selectedIndex = index;
    this.showSelected();
  }

  /**
   * Fills the detail side from the selected item. With nothing selected `claim` is undefined, so
   * the texts and the reward list are empty and none of the three claim states shows. The button
   * for all rewards depends on the whole list and not on the selection.
   */
  private showSelected(): void {
    const { selected: item } = this;
    const claim = item && claimOf(item);
    this.lbTitleName.text = item ? str('functionOpenTitleName', item.cdata.title) : '';
    this.lbDetail.text = item?.cdata.detail ?? '';
    this.lsReward.data = awardToItem(item?.cdata.fixedReward ?? [], 0, false, NAME_COLOR);
    this.bnGet.showing = claim === Claim.ready;
    this.imWeidacheng.showing = claim === Claim.waiting;
    this.imYilingqu.showing = claim === Claim.done;
    this.bnGet1.showing = this.claimable.length > 0;
  }

  /**
   * Goes by what the player's data says, so a feature whose claim is still on its way counts too.
   * `claimAll` has to take those out itself.
   */
  private get claimable(): UnlockItem[] {
    return this.items.items.filter((item) => claimOf(item) === Claim.ready);
  }

  private claim(): void {
    const { selected: item } = this;
    if (!item) return;
    // Read again at the tap, because the state may have changed since the details were drawn. A
    // feature that is waiting or done gets a message and sends nothing.
    const claim = claimOf(item);
    if (claim === Claim.waiting) showMessage(code.CANT_CLAIM);
    if (claim === Claim.done) showMessage(code.ALREADY_CLAIMED);
    // A single claim refreshes on whatever reply comes, also on one with an error code.
    if (claim === Claim.ready) this.ask([item], item.cdata.id, () => this.refresh());
    else this.refresh();
  }

  private claimAll(): void {
    // With five claimable features and one of them asked for a moment ago, the request names the
    // other four. Were that one included, `ask` would drop the whole request.
    const items = this.claimable.filter((item) => !this.asked.has(item));
    if (!items.length) return;
    this.ask(
      items,
      items.map(({ cdata }) => cdata.id),
      (reply) => {
        // After an error the list and the selection stay as they are. After success the selection
        // goes back to the first row.
        if (reply.code) return;
        this.refresh();
        this.select(0);
      },
    );
  }

  /**
   * Sends one claim for `items`; `id` must name the same features, as a number or as a list. If
   * one of them is already on its way nothing is sent and `done` is not called.
   */
  private ask(items: readonly UnlockItem[], id: number | number[], done: (reply: Reply) => unknown): void {
    if (items.some((item) => this.asked.has(item))) return;
    const forget = () => {
      for (const item of items) this.asked.delete(item);
    };
    // Marked before the request goes out, so that a second tap finds the mark and a reply always
    // comes after it.
    for (const item of items) this.asked.add(item);
    const isSent = requestEachOnce(route.claimUnlockReward, { id }, (reply: Reply) => {
      forget();
      // The marks are cleared in either case, but `done` touches the panel's widgets and must not
      // run once the panel is gone.
      if (!this.destroyed) done(reply);
    });
    if (!isSent) forget(); // this panel has been closed and opened again meanwhile
  }

  private refresh(): void {
    this.items.refresh();
    this.showSelected();
  }
}
