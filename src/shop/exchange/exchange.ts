/**
 * Gold and experience for diamonds (`kuser.exchange`): how often today, and what it brought.
 *
 * @namespace exchange
 */
import { clock } from '#engine/clock';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { getServerTime, OneSecond } from '#framework/time/serverTime';
import { Compose } from '#framework/values/compose';
import { DataSource } from '#framework/values/dataSource';
import type { Derived } from '#framework/values/derived';
import type { Answer, ReplyTo } from '#net/reply';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { lastingWatch } from '#player/lasting';
import { getCurrPrivilege } from '#player/privilege';
import { type ExchangeCounts, type Exchanged, type ExchangeId, freeOf } from './records.ts';

declare module '#framework/kuser' {
  interface User {
    exchange: Exchange;
  }
}

const COINS = 1;
const HERO_EXP = 2;
/** By id: benefits that grant more free ones. */
const FREE = ['', 'coinFree', 'heroFree', 'troopsFree'];

/**
 * Keeps what the page and the red dots read in step with the server: today's counts feed
 * countFree, the kept results feed readRecords. doExchange merely sends; what it changed comes
 * back through those same sources.
 */
export class Exchange {
  /** today's counts, by id */
  exchangeDict: Record<number, ExchangeCounts> = {};
  /**
   * Newest first, so that a page can take the results of the latest exchange from the front.
   */
  readonly recordCoin = new DataSource<Exchanged[]>([]);
  readonly recordHero = new DataSource<Exchanged[]>([]);
  /** until a free one is back */
  readonly setimer: (number | undefined)[] = [undefined, undefined, undefined];
  readonly upCoin = new DataSource(0);
  readonly upHero = new DataSource(0);
  readonly up: Derived<number>;
  private readonly today = kuser.remote.source('counter.today.exchange', {});
  private readonly kept = kuser.remote.source('exchange', {});

  constructor() {
    const { remote, redot, collector } = kuser;
    const dots = { coin: this.upCoin, hero: this.upHero };
    this.up = new Compose<number, typeof dots>(dots, ({ coin, hero }) => coin + hero).forever();
    Object.assign(redot, { exchange: this.up, exchange1: this.upCoin, exchange2: this.upHero });
    // The VIP level matters here because countFree adds the free ones that the current privileges
    // grant.
    lastingWatch(remote.source('vip'), () => this.countFree(), false);
    lastingWatch(this.today, () => this.countFree(), false);
    lastingWatch(this.kept, () => this.readRecords(), false);
    this.countFree();
    this.readRecords();
    // A timer left running would still raise a dot after the user's data is gone.
    collector.byDestroy(() => this.clearTimers());
  }

  private clearTimers(): void {
    for (const [slot, timer] of this.setimer.entries()) {
      clock.clearTimer(timer);
      this.setimer[slot] = undefined;
    }
  }

  /** One that is on its way back counts as soon as it is there. */
  private countFree(): void {
    // Without this, a timer from an earlier count would add its one on top of the fresh result.
    this.clearTimers();
    const today = this.today.value ?? {};
    const dots: Record<number, DataSource<number>> = { [COINS]: this.upCoin, [HERO_EXP]: this.upHero };
    this.exchangeDict = {};
    for (const row of Object.values(table.getAll('exchange') ?? {})) {
      const { id, freeCd = 0 } = row;
      // Missing fields become 0, so each row of the table gets complete counts even on a day
      // without an exchange.
      const counts = { freeCount: 0, exchangeCount: 0, lastTime: 0, ...today[id] };
      const { freeCount, exchangeCount, lastTime } = counts;
      // Milliseconds until the free one is back: taken 59 seconds ago with freeCd 60, it leaves
      // 1000. A negative value means it is back already.
      const rest = lastTime > 0 ? lastTime + freeCd * OneSecond - getServerTime() : 0;
      this.exchangeDict[id] = counts;
      const dot = dots[id];
      // Rows without a dot still have their counts in exchangeDict.
      if (!dot) continue;
      const all = (getCurrPrivilege().get(FREE[id]) ?? 0) + freeOf(row);
      // Once a free one was taken with a time, one that is back is subtracted: 2 used and the wait
      // over gives 1. Without a time, both counts are added.
      const used = lastTime > 0 ? exchangeCount - Number(rest < 0) : freeCount + exchangeCount;
      dot.value = Math.max(all - used, 0);
      // The exact complement of the rest < 0 above, so the returning one is counted either there
      // or by this timer, not by both.
      if (lastTime > 0 && rest >= 0) this.setimer[id - 1] = clock.setTimeout(() => dot.value++, null, rest);
    }
  }

  private readRecords(): void {
    const kept = this.kept.value ?? {};
    const recordsOf = (type: number): Exchanged[] =>
      Object.values(kept[type]?.record ?? {})
        .map((record) => ({ type, ...record }))
        .sort((a, b) => b.ts - a.ts);
    // If the table has no such row, the list stays as it is.
    if (table.get('exchange', COINS, null)) this.recordCoin.value = recordsOf(COINS);
    if (table.get('exchange', HERO_EXP, null)) this.recordHero.value = recordsOf(HERO_EXP);
  }

  /**
   * Checks neither the count nor the diamonds; the caller has to do that first.
   */
  doExchange(id: ExchangeId, count = 1, done?: Answer<ReplyTo<typeof route.exchange>>): boolean {
    return requestOnce(route.exchange, { id, count }, done);
  }
}
