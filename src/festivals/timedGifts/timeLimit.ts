/**
 * Follows the gifts of one kind: what runs, what was bought and waits, and what has just come.
 *
 * @namespace campaign
 */
import { clock } from '#engine/clock';
import { code } from '#framework/code';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { warn } from '#framework/log';
import { getServerTime } from '#framework/time/serverTime';
import { DataSource } from '#framework/values/dataSource';
import { network } from '#net/network';
import { route } from '#net/route';
import { lastingWatch } from '#player/lasting';
import type { Gift } from './gift.ts';
import { PanelTimeLimit } from './panelTimeLimit.ts';
import { type GiftKey, type GiftRecord, isRunning, isWaiting, rowOf } from './records.ts';

declare module '#framework/kuser' {
  interface User {
    timeLimit: TimeLimit;
    eventTimeLimit: TimeLimit;
  }
}

const kinds: Record<1 | 2, [key: GiftKey, openKey: string]> = {
  1: ['limitTimeReward', def.OpenKey.timeLimit],
  2: ['eventTimeLimitGift', def.OpenKey.eventTimeLimit],
};

/** The gift of a feature that has just opened. */
const UNLOCKED = new Map([
  ['gem', 1],
  ['runic', 2],
  ['talent', 3],
  ['armorBreach', 4],
]);

const SOONEST = 50;

export class TimeLimit {
  readonly key: GiftKey;
  readonly openKey: string;
  /** how many were bought and wait */
  readonly mainUp = new DataSource(0);
  readonly open = new DataSource(0);
  /** when the next one runs out */
  readonly timer = new DataSource(0);
  readonly dsList = new DataSource<Gift[]>([]);
  /** whether each was running at the last look */
  readonly ids: Record<string, boolean> = {};
  /** the gift that greets the player as soon as there is room */
  private greeting?: number;
  /** asked for, and not yet made */
  private onTheirWay = 0;
  private recheck?: number;

  constructor(kind: 1 | 2) {
    [this.key, this.openKey] = kinds[kind];
    const { openKey, open, mainUp, timer } = this;
    for (const [id, gift] of this.records) this.ids[id] = !gift.isClaim && getServerTime() < gift.ts;
    kuser.open[openKey] = open;
    kuser.redot[openKey] = mainUp;
    kuser.timer[openKey] = timer;
    lastingWatch(kuser.remote.source(this.key, {}), () => this.update());
  }

  private get records(): [id: string, GiftRecord][] {
    return Object.entries(kuser.remote.fetch(this.key, {}));
  }

  update(): void {
    const now = getServerTime();
    const gifts = this.records.flatMap(([id, record]) => this.known(Number(id), record));
    const news = this.findNews(gifts, now);
    if (news.length) this.greeting = news.reduce((best, gift) => (gift.row.level > best.row.level ? gift : best)).id;
    const waiting = gifts.filter(isWaiting).length;
    const ends = gifts.filter(({ isComplete, ts }) => !isComplete && ts > now).map(({ ts }) => ts);
    this.mainUp.value = waiting;
    this.dsList.setValue(gifts);
    this.dsList.dispatch();
    clock.clearTimer(this.recheck);
    this.recheck = undefined;
    if (ends.length) {
      const next = Math.min(...ends);
      this.recheck = clock.setTimeout(this.update, this, Math.max(next - now, SOONEST));
      this.timer.value = next;
    }
    this.open.value = waiting || ends.length ? 1 : 0;
  }

  /** What no table describes can't be shown. */
  private known(id: number, record: GiftRecord): Gift | [] {
    const row = rowOf(this.key, id);
    if (row) return { ...record, id, key: this.key, row };
    warn(`There is no gift ${id} in ${this.key}`);
    return [];
  }

  private findNews(gifts: readonly Gift[], now: number): Gift[] {
    return gifts.filter((gift) => {
      const [was, is] = [this.ids[gift.id], isRunning(gift, now)];
      this.ids[gift.id] = is;
      return is && !was;
    });
  }

  /** True when something new was there to be shown. */
  checkShow(): boolean {
    if (!this.greeting) return false;
    this.openPanel();
    return true;
  }

  openPanel(): PanelTimeLimit {
    const panel = new PanelTimeLimit(this.openKey);
    director.scene.push(panel);
    this.greeting = undefined;
    return panel;
  }

  /** There will be something to see in a moment. */
  get isAwaited(): boolean {
    return this.onTheirWay > 0;
  }

  /** True when it was asked for: each comes once, unless it is forced. */
  createGift(id: number, opensPanel = true, forced = false): boolean | undefined {
    if (!forced && kuser.remote.fetch(this.key, {})[id]) return undefined;
    this.onTheirWay++;
    network.request(route.createEventTimeLimit, { id }, (reply) => {
      this.onTheirWay--;
      if (reply.code === code.OK && opensPanel) this.openPanel();
      else this.dsList.dispatch(); // a panel that waits for it has to know
    });
    return true;
  }

  createUnlockGift({ key }: { key: string }): void {
    const gift = UNLOCKED.get(key);
    if (gift) this.createGift(gift);
  }

  destroy(): void {
    clock.clearTimer(this.recheck);
  }
}
