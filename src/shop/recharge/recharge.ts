/**
 * What the player has recharged, the packs of diamonds that he can buy, and his subscription cards.
 *
 * @namespace recharge
 */
import { def } from '#framework/def';
import { addEventListener, dispatchEvent } from '#framework/events';
import { exact } from '#framework/helpers/numbers';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { checkKexSDKName } from '#framework/plat/editions';
import { table } from '#framework/table';
import { getServerBeginOfDay } from '#framework/time/serverDay';
import { getServerTime } from '#framework/time/serverTime';
import { DataSource } from '#framework/values/dataSource';
import { Translate } from '#framework/values/translate';
import type { Answer } from '#net/reply';
import { requestEachOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { lasting, lastingWatch } from '#player/lasting';
import { getPayCdataByIds } from '#ui/costs/prices';
import { getPayChannel, IsIOSPay } from '#ui/device/channels';
import '../cards/records.ts';
import { PACK } from './packs.ts';

declare module '#framework/kuser' {
  interface User {
    recharge: Recharge;
  }
}

export interface Purchase {
  /** row of "pay" */
  id: number;
  order: number;
  /** it was bought before */
  status: unknown;
}

/**
 * One entry for each row of the table "card", bought or not. Without a purchase `endTime` is
 * merely the time of the update, so look at `hasBought` first.
 */
export interface CardState {
  id: number;
  last?: number;
  endTime: number;
  hasBought: boolean;
}

const EDITION = 'caddoIOS';
/** What that edition does not sell. */
const LEFT_OUT: readonly number[] = [16, 17];
/**
 * These two have a dot of their own besides the common one.
 */
const [MONTH_CARD, LIFETIME_CARD] = [1, 3];
/** The page in the offers. */
const [HUB, PAGE] = [1, 1];

export class Recharge {
  readonly rechargeList = new DataSource<Purchase[]>([]);
  readonly cardList = new DataSource<CardState[]>([]);
  /**
   * Rounded to hundredths, so that sums of payments carry no floating-point tail: 29.714 becomes
   * 2971 hundredths and then 29.71.
   */
  readonly rexp = lasting(
    new Translate(kuser.remote.source('stat.rexp', 0), (spent) => exact(Math.round(spent * 100) / 100)),
  );
  /** Cards whose gift of today waits: all that count, and two of them. */
  readonly up = new DataSource(0);
  readonly upC1 = new DataSource(0);
  readonly upCf = new DataSource(0);

  constructor() {
    const { remote, redot } = kuser;
    // The dots share the sources of this class, so setting `up`, `upC1` or `upCf` is enough to
    // change them.
    Object.assign(redot, { recharge: new DataSource(0), card: this.up, card1: this.upC1, cardForever: this.upCf });
    lastingWatch(remote.source('firstPay', {}), () => this.updateRechargeList());
    lastingWatch(remote.source('card', {}), () => this.updateCardList());
    addEventListener(def.OPEN_RECHARGE, () => !IsIOSPay() && dispatchEvent(def.OPEN_COCERAL, HUB, PAGE));
  }

  /**
   * Empties and refills the same array, so whoever holds it sees the new content. As the value
   * stays the same object, dispatch() has to announce the change.
   */
  private updateRechargeList(): void {
    const bought = kuser.remote.fetch('firstPay', {});
    const list = this.rechargeList.value;
    list.length = 0;
    // Rows of "pay" are grouped by channel; a channel without a group leaves the list empty.
    for (const [id, { type, order = 0 }] of Object.entries(table.getGroup('pay', getPayChannel()) ?? {})) {
      const isLeftOut = LEFT_OUT.includes(Number(id)) && checkKexSDKName(EDITION);
      if (type === PACK && !isLeftOut) list.push({ id: Number(id), order, status: bought[id] ?? false });
    }
    // A pack without an order counts as 0. Equal orders keep the sequence of the table, because
    // the sort is stable.
    list.sort((a, b) => a.order - b.order);
    this.rechargeList.dispatch();
  }

  private updateCardList(): void {
    // Read once, so that all cards are judged by the same moment.
    const [now, today] = [getServerTime(), getServerBeginOfDay()];
    const list = this.cardList.value;
    list.length = 0;
    for (const key of Object.keys(table.getAll('card') ?? {})) {
      const id = Number(key);
      const card = this.boughtCard(id);
      list.push(card ? { id, ...card, hasBought: true } : { id, endTime: now, hasBought: false });
    }
    // A gift waits if the card was bought, is still running, was not claimed since the day began
    // and is listed as a recharge card. A card never claimed has `last` 0 and so waits at once.
    const waiting = list.filter(
      ({ id, endTime, last = 0, hasBought }) => hasBought && endTime > now && last < today && this.isRechargeCard(id),
    );
    const count = (card: number) => waiting.filter(({ id }) => id === card).length;
    // The counts are set before the list is announced, so its listeners find them up to date.
    this.up.value = waiting.length;
    this.upC1.value = count(MONTH_CARD);
    this.upCf.value = count(LIFETIME_CARD);
    this.cardList.dispatch();
  }

  private boughtCard(id: number | string) {
    const card = kuser.remote.fetch('card', {})[id];
    // An empty record is treated as no purchase at all.
    return card && Object.keys(card).length ? card : undefined;
  }

  /** The gift of the day. */
  doClaimCard(id: number, callback?: Answer): boolean {
    return requestEachOnce(route.claimCard, { id }, callback);
  }

  /** What buys the card in the player's channel. */
  getPayId(cardId: number): number | undefined {
    return getPayCdataByIds(table.get('card', cardId, null)?.rid ?? [])?.id;
  }

  /** The cards that are active now. */
  getBuyCard(): number[] {
    // Reads the document and the clock instead of `cardList`, so a card that has run out since the
    // last update is left out as well.
    const ids = Object.keys(kuser.remote.fetch('card', {}));
    return ids.filter((id) => (this.boughtCard(id)?.endTime ?? 0) > getServerTime()).map(Number);
  }

  isRechargeCard(id: number | string): boolean {
    // The id may come as a string, while the constant holds numbers. Without that constant no card
    // counts, and no dot lights up.
    return getConst<readonly number[]>('RECHARGE_CARD', []).includes(Number(id));
  }
}
