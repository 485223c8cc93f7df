/** @namespace recruit */
import type { ItemTap } from '#engine/lists/list';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { arrRemove, fillArr, getArrIv } from '#framework/helpers/lists';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { duration2hhmmss } from '#framework/time/durations';
import { getNextTimestamp } from '#framework/time/nextTimestamp';
import { getServerTime, OneSecond } from '#framework/time/serverTime';
import { type ChoiceData, HeroIcon7 } from '#hero/icons/heroIcons';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { getCurrPrivilege, getNextVipCount, getPrivilegeSource } from '#player/privilege';
import { checkItemCost } from '#ui/costs/checkCost';
import { alert, showMessage } from '#ui/messages/prompts';
import { panel } from '#ui/panel';
import { placeBelowHead } from '#ui/placing';
import { PanelRule } from '#ui/rules/panelRule';
import { itemTap, tap } from '#ui/tap';
import { hoverItem } from '#ui/tooltips/hoverItem';
import { BEST, WISHES, type WishRow, wished } from './rows.ts';

const IN_ROW = 5;
const PRIVILEGE = 'wishRecruit';
const SAID = { tooFew: 32220, enough: 32221, oneOfBest: 32222, enoughGreat: 32223, nextDay: 32224, done: 28106 };
const NEEDS_VIP = 1315;
const NONE_LEFT = 4204;

/** Three heroes whom the player wishes for, out of those of the day. */
export class PanelRecruitWish extends panel('PanelRecruitWish', { tapOutsideClose: true, bottom: 0 }) {
  /**
   * ids holds all wishes in the order they were taken, id7 and ids6 the same ones parted by
   * quality. Change them only through take and drop, or the three no longer agree.
   */
  ids: number[] = [];
  id7: number | null = null;
  ids6: number[] = [];
  private readonly time = getNextTimestamp();
  /**
   * Read once when the panel is made, so the changes left and the price are reckoned from that
   * moment on.
   */
  private readonly changes = kuser.remote.fetch('wishRecruit.rt', 0);

  constructor(readonly td: WishRow) {
    super();
  }

  override resize(): void {
    super.resize();
    placeBelowHead(this);
  }

  override onCreate(): void {
    const { td } = this;
    if (!td.num7) this.currentState = 'no7';
    tap(this.bnHelp, () => director.scene.push(new PanelRule('lbRecruitWishRule')));
    for (const list of [this.ls7, this.ls6, this.lsWish]) list.itemRenderer = HeroIcon7;
    // Has to come before the lists are filled, since choices marks as selected whoever is in ids
    // by then.
    for (const [id] of wished()) this.take(id);
    this.ls7.data = this.choices(td.pool7 ?? []);
    this.ls6.data = this.choices(td.pool6);
    itemTap(this.ls7, this.choose, this);
    itemTap(this.ls6, this.choose, this);
    // Places still to be filled have no cid, so a tap on them shows nothing.
    itemTap<unknown, ChoiceData>(
      this.lsWish,
      ({ item, itemRenderer }) => item.cid && hoverItem(itemRenderer, item.cid),
    );
    this.createWish();
    tap(this.bnClear, this.clear, this);
    tap(this.bnConfirm, this.confirm, this);
    this.lbCost.text = String(this.price);
    this.bindWithFunc(getPrivilegeSource(), () => {
      this.lbCount.text = str('bt4TreasureTimes', this.changesLeft, this.allowed);
    });
    this.setInterval(this.onTimer, this, OneSecond);
    this.onTimer();
  }

  private choices(pool: readonly number[]): (ChoiceData | null)[] {
    const choices: (ChoiceData | null)[] = pool.map((cid) => ({ cid, select: this.ids.includes(cid) }));
    // Fills up the last row: 7 heroes give ceil(7 / 5) * 5 = 10 places. The places left over hold
    // no hero, and choose and clear pass over them.
    fillArr(choices, Math.ceil(pool.length / IN_ROW) * IN_ROW);
    return choices;
  }

  private get allowed(): number {
    return getCurrPrivilege().get(PRIVILEGE) ?? 0;
  }

  private get changesLeft(): number {
    return this.allowed - this.changes;
  }

  /** Past the end of the list each change costs what the last one does. */
  private get price(): number {
    return getArrIv(getConst<readonly number[]>('RECRUIT_WISH_COST', []), this.changes) ?? 0;
  }

  createWish(): void {
    const wishes: ChoiceData[] = this.ids.map((cid) => ({ cid }));
    while (wishes.length < WISHES) wishes.push({ add: true });
    this.lsWish.data = wishes;
  }

  // Choosing

  private take(id: number): void {
    this.ids.push(id);
    if (table.get('item', id).quality === BEST) this.id7 = id;
    else this.ids6.push(id);
  }

  private drop(id: number): void {
    arrRemove(this.ids, id);
    arrRemove(this.ids6, id);
    if (this.id7 === id) this.id7 = null;
  }

  /** What keeps him from being one more wish. */
  private objection(id: number): [message: number, ...args: unknown[]] | undefined {
    const { num6 } = this.td;
    // The first rule broken is the one told: three wishes already, then a second one from pool7,
    // then too many of the others. With num6 at 2 and two such heroes taken, a third is refused
    // though a place is free. undefined lets him in.
    if (this.ids.length >= WISHES) return [SAID.enough];
    if (this.td.pool7?.includes(id)) return this.id7 ? [SAID.oneOfBest] : undefined;
    return this.ids6.length >= num6 ? [SAID.enoughGreat, num6] : undefined;
  }

  private choose({ item, itemRenderer }: ItemTap<ChoiceData | null>): void {
    if (!item?.cid) return;
    // Taking a wish back is never refused.
    const objection = item.select ? undefined : this.objection(item.cid);
    if (objection) {
      showMessage(...objection);
      return;
    }
    if (item.select) this.drop(item.cid);
    else this.take(item.cid);
    // item is the object in the list's own data, so the flag is still there when the row is drawn
    // again; dataChanged makes it show now.
    item.select = !item.select;
    itemRenderer.dataChanged();
    this.createWish();
  }

  private clear(): void {
    // Runs over a copy, as drop takes each id out of ids itself; looping over ids directly would
    // skip some.
    for (const id of [...this.ids]) this.drop(id);
    for (const list of [this.ls7, this.ls6]) {
      for (const choice of list.data as (ChoiceData | null)[]) if (choice) choice.select = false;
      list.refresh();
    }
    this.createWish();
  }

  private confirm(): void {
    // Three wishes, a change left and enough diamonds are asked for in this order, so the price is
    // checked only when nothing else stands in the way.
    if (this.ids.length < WISHES) showMessage(SAID.tooFew);
    else if (this.changesLeft < 1) this.offerMore();
    else if (checkItemCost(def.ITEM_DIAMOND, this.price)) {
      requestOnce(route.resetWishRecruit, { ids: [...this.ids] }, ({ code }) => {
        // After an error the panel stays open with the choice as it was.
        if (code) return;
        showMessage(SAID.done);
        this.close();
      });
    }
  }

  private offerMore(): void {
    const level = getNextVipCount(PRIVILEGE);
    // A level above 0 goes into a question that leads on to recharging; otherwise there is only
    // the notice.
    if (level > 0) alert(() => dispatchEvent(def.OPEN_RECHARGE), null, NEEDS_VIP, level);
    else showMessage(NONE_LEFT);
  }

  onTimer(): void {
    // The heroes are those of the day, so the panel closes when its time is up. onCreate also
    // calls this once itself, so that the label is not left waiting for the first second.
    const rest = this.time - getServerTime();
    if (rest > 0) this.lbTime.text = str('lbRecruitWishRefreshTime', duration2hhmmss(rest));
    else {
      showMessage(SAID.nextDay);
      this.close();
    }
  }
}
