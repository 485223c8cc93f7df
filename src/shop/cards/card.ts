/**
 * The player's subscription cards: which are active, for how long, and whether the gift of today waits.
 *
 * @namespace campaign
 */
import { def } from '#framework/def';
import { addEventListener } from '#framework/events';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { diffDay } from '#framework/time/serverDay';
import { getServerTime } from '#framework/time/serverTime';
import { Compose } from '#framework/values/compose';
import { DataSource } from '#framework/values/dataSource';
import { Translate } from '#framework/values/translate';
import { lastingWatch } from '#player/lasting';
import { doForward } from '#ui/rows/forward';
import { dayOfPeriod, daysOfCard, EXPLORE_CARD } from './records.ts';

declare module '#framework/kuser' {
  interface User {
    card: Card;
  }
}

/**
 * Both fields can be missing. An empty record reads as a card that was never bought.
 */
interface CardRecord {
  /**
   * In milliseconds of the server clock. The card is active while this lies strictly ahead of now.
   */
  endTime?: number;
  /**
   * When the daily gift was last claimed; missing or 0 means never.
   */
  last?: number;
}

/** Where who lacks a card is sent. */
const offers: Readonly<Record<number, number>> = {
  3: def.FORWARD_OPEN_CARD_FOREVER,
  [EXPLORE_CARD]: def.FORWARD_OPEN_EXPLORE_CARD,
  14: def.FORWARD_OPEN_CARD,
};

/**
 * The key under which the mark outlives a login. With another form of key the old marks are no
 * longer found and the offers light up again.
 */
const readKey = (id: number): string => `cardRead_${id}`;

/**
 * Gives 1 while the end lies ahead and 0 otherwise; a missing record counts as an end at 0.
 */
const activeFlag = (id: number) =>
  new Translate(kuser.remote.source(`card.${id}.endTime`, 0), (end) => Number(end > getServerTime())).forever();

/**
 * Answers are worked out from kuser.remote at each call, so a changed record needs no copying
 * here. The state of its own is the read marks in lastReads, which registerUp creates and
 * setCardRead updates.
 */
export class Card {
  readonly forverCard = activeFlag(3);
  readonly dsOpenCard1 = activeFlag(1);
  /** by card: when its page was last seen on this device */
  readonly lastReads: Record<number, DataSource<number> | undefined> = {};

  constructor() {
    const { OpenKey, OPEN_BUY_CARD } = def;
    Object.assign(kuser.open, { [OpenKey.forverCard]: this.forverCard, [OpenKey.card1]: this.dsOpenCard1 });
    // Ids without an offer are ignored, so any card id may be dispatched.
    addEventListener(OPEN_BUY_CARD, (id: number) => id in offers && doForward(offers[id]));
  }

  /**
   * Fills kuser.redot. The registerUp calls also create the read marks, so setCardRead has no
   * effect for a card before this has run.
   */
  layzInit(): void {
    const forever = this.registerUp(3);
    const month = this.registerUp(14);
    const both = { forever, month };
    Object.assign(kuser.redot, {
      monthCardForever3: forever,
      crownWeekCard: this.registerUp(11),
      silverWeekCard: this.registerUp(12),
      diamondMonthCard: this.registerUp(13),
      monthCard3: month,
      monthCardCombine: new Compose<number, typeof both>(both, ({ forever, month }) => forever + month).forever(),
      exploreCard: this.exploreDot(),
    });
  }

  getCardInfo(id: number): CardRecord {
    return kuser.remote.fetch('card', {})[id] ?? {};
  }

  hasCard(id: number): boolean {
    // Strict, so a card that ends at this very moment is no longer active.
    return (this.getCardInfo(id).endTime ?? 0) > getServerTime();
  }

  /** Also one that has run out. */
  hasCardEver(id: number): boolean {
    return Object.keys(this.getCardInfo(id)).length > 0;
  }

  getSurplusDays(id: number): number {
    const { endTime = 0 } = this.getCardInfo(id);
    return daysOfCard(endTime, getServerTime());
  }

  /** Whether the card is active is another question. */
  couldClaimTodayReward(id: number): boolean {
    const { last } = this.getCardInfo(id);
    // Compares days of the server, not spans of 24 hours: a gift claimed just before midnight can
    // be claimed again just after it.
    return !last || diffDay(last, getServerTime()) !== 0;
  }

  /** From 1. */
  getMonthCardDay(id: number): number | undefined {
    return dayOfPeriod(table.get('card', id, null)?.days, this.getCardInfo(id).endTime, getServerTime());
  }

  /** The player looks at the card's page. */
  setCardRead(id: number): void {
    const read = this.lastReads[id];
    // Cards without a registered dot, such as the explore card, have no mark to update.
    if (!read) return;
    read.value = getServerTime();
    kuser.localData.set(readKey(id), read.value);
  }

  /** Lit for an offer that was not looked at today, and for a gift that waits. */
  registerUp(id: number): Compose<number> {
    // An existing source is kept, because dots built earlier listen to it.
    this.lastReads[id] ??= new DataSource(kuser.localData.get(readKey(id), 0));
    const read = this.lastReads[id];
    // The card's record is listed only so that a change of it recomputes the dot; the value itself
    // is read through hasCard and couldClaimTodayReward.
    const sources = { card: kuser.remote.source(`card.${id}`), read };
    return new Compose<number, typeof sources>(sources, ({ read }) => {
      const isActive = this.hasCard(id);
      // A mark of 0, the default, lies on another day, so an offer never looked at is lit.
      return Number(isActive ? this.couldClaimTodayReward(id) : diffDay(read, getServerTime()) !== 0);
    }).forever();
  }

  private exploreDot(): Compose<number> {
    const { remote, collector } = kuser;
    const end = remote.source(`card.${EXPLORE_CARD}.endTime`, 0);
    const sources = {
      end,
      waiting: remote.source(`counter.cardRwardNum.${EXPLORE_CARD}`, 0),
      quests: remote.source('questExplore', {}),
    };
    const dot = new Compose<number, typeof sources>(sources, ({ waiting, quests }) => {
      // Gifts and reached quests count for nothing without the card, as they cannot be claimed
      // then.
      if (!this.hasCard(EXPLORE_CARD)) return 0;
      const rows = Object.values(table.getAll('questExplore') ?? {});
      // Progress is -1 once a quest is claimed, which keeps it below its count. Two waiting gifts
      // and one reached quest give 3.
      return waiting + rows.filter(({ id, count }) => (quests[id]?.[0] ?? 0) >= count).length;
    }).forever();

    let timeout: number | undefined;
    // Each change of the end replaces the timeout, so a renewed card is not checked at its old end
    // alone.
    lastingWatch(end, (time) => {
      if (timeout !== undefined) collector.clearTimeout(timeout);
      const left = time - getServerTime();
      // No source changes when time merely passes, so the dot has to be recomputed by hand at the
      // end. By then hasCard is false and the dot falls to 0.
      timeout = left > 0 ? collector.setTimeout(() => dot.validNow(), null, left) : undefined;
    });
    return dot;
  }
}
