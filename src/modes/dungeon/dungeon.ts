/** @namespace dungeon */
import { code } from '#framework/code';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { addEventListener } from '#framework/events';
import { sum } from '#framework/helpers/lists';
import { kuser } from '#framework/kuser';
import type { Route } from '#framework/protocol';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { Compose } from '#framework/values/compose';
import { DataSource } from '#framework/values/dataSource';
import { TYPE_MAIN_1 } from '#hero/formation/constants';
import type { Answer, ReplyTo } from '#net/reply';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { lasting, lastingWatch } from '#player/lasting';
import { getCurrPrivilege, getNextVipCount } from '#player/privilege';
import { showUpgradeVipNotice } from '#player/upgradeVipNotice';
import { IsIOSPay } from '#ui/device/channels';
import { checkIsOpen } from '#ui/locks';
import { showMessage } from '#ui/messages/prompts';
import { PanelDungeon } from './panelDungeon.ts';
import { PanelDungeonCount } from './panelDungeonCount.ts';
import type { DungeonRecord, KindRecord } from './rows.ts';

declare module '#framework/kuser' {
  interface User {
    dailyDungeon: Dungeon;
  }
}

type Counts = Pick<KindRecord, 'count' | 'buyCount' | 'countPlus'> & {
  /** so many first victories have a chest that waits */
  chest: number;
};

/** A kind as the list shows it. */
export interface KindState {
  id: number;
  /** the realm is old enough */
  open: boolean;
  /** free challenges that are left */
  count: number;
  chest: number;
}

type Done<R extends Route> = Answer<ReplyTo<R>>;

/**
 * The key of a privilege is this name followed by the kind: "dailyDungeonBuyAdd3" for kind 3.
 */
const BUY = 'dailyDungeonBuyAdd';

/** A dot without a number. */
const PLAIN = -1;

/** What is left to do in the dungeons of the day, as the server's record says. */
export class Dungeon {
  /**
   * Free challenges summed over the kinds that are open and whose level the player has reached.
   */
  readonly upCount = new DataSource(0);
  /**
   * Chests that wait, summed over the kinds in the record, whether open or not.
   */
  readonly upClaim = new DataSource(0);
  readonly dungeonCount = new DataSource<Record<number, Counts | undefined>>({});
  readonly dungeonState = new DataSource<KindState[]>([]);
  readonly dungeonRecord = new DataSource<DungeonRecord>({});
  readonly up: Compose<number>;

  /**
   * Ties the manager to the player's data. A new record goes through updateDungeonData, which ends
   * in updateDungeonOpen; the day, the level and dailyDungeonOpen lead straight to the latter. The
   * sums then feed the red dot.
   */
  constructor() {
    const { remote } = kuser;
    lastingWatch(remote.source('dailyDungeon', {}), (record) => this.updateDungeonData(record));
    for (const source of [remote.source('dailyDungeonOpen', {}), remote.source('level', 1), kuser.dsOpenDay]) {
      lastingWatch(source as DataSource<unknown>, () => this.updateDungeonOpen());
    }
    addEventListener(def.OPEN_DUNGEON, () => {
      if (checkIsOpen(def.OpenKey.Dungeon, true)) director.scene.push(new PanelDungeon());
    });
    const sources = { chests: this.upClaim, count: this.upCount };
    // Chests outrank challenges: with 1 chest and 4 challenges the value is -1, without a chest it
    // is 4.
    this.up = lasting(
      new Compose<number, typeof sources>(sources, ({ chests, count }) => (chests > 0 ? PLAIN : Math.max(count, 0))),
    );
    kuser.redot.dungeon = this.up;
  }

  updateDungeonData(record: DungeonRecord = {}): void {
    // Kinds that the table does not know are dropped, so the sums and the list do not meet them.
    const kinds = Object.entries(record).filter(([id]) => table.getGroup('dailyDungeon', id));
    // Has to be set before updateDungeonOpen runs, since leftOf and the chests of the states are
    // read from it.
    this.dungeonCount.value = Object.fromEntries(
      (kinds as [string, KindRecord][]).map(([id, { count, buyCount, countPlus, recordData }]) => {
        const waiting = Object.values(recordData ?? {}).filter((grade) => grade.progress === 1 && !grade.isFirstClaim);
        return [id, { count, buyCount, countPlus, chest: waiting.length }];
      }),
    );
    this.upClaim.value = sum(Object.values(this.dungeonCount.value).map((counts) => counts?.chest ?? 0));
    this.dungeonRecord.value = record;
    this.updateDungeonOpen();
    // Comes last on purpose: whoever listens to the record now finds counts and states that
    // already match it.
    this.dungeonRecord.dispatch();
  }

  /**
   * Here "open" means the age of the realm alone. The player's level decides only what enters the
   * sum, so a kind above his level keeps its count in the list but adds nothing to the dot.
   */
  updateDungeonOpen(): void {
    const level = kuser.remote.fetch('level', 1);
    const kinds = Object.entries(table.getAll('dailyType') ?? {});
    const states = kinds.map(([key, { zoneOpenTime = 0 }]): KindState => {
      const id = Number(key);
      const open = kuser.dsOpenDay.value >= zoneOpenTime;
      return { id, open, count: open ? this.leftOf(id) : 0, chest: this.dungeonCount.value[id]?.chest ?? 0 };
    });
    // The array is refilled in place, so whoever holds it keeps the current states. That bypasses
    // the setter, which is why dispatch is called by hand below.
    this.dungeonState.value.splice(0, Number.POSITIVE_INFINITY, ...states);
    this.upCount.value = sum(states.map(({ id, count }) => (level >= table.get('dailyType', id).level ? count : 0)));
    this.dungeonState.dispatch();
  }

  /** Free challenges that are left, whether the kind is open or not. */
  leftOf(id: number): number {
    const { count = 0, countPlus = 0 } = this.dungeonCount.value[id] ?? {};
    // Bought challenges add to the free ones: 2 free, 1 bought and 2 used leave 1. A negative
    // countPlus counts as 0, and so does a negative rest.
    return Math.max(table.get('dailyType', id).count + Math.max(countPlus, 0) - count, 0);
  }

  /** So many more may be bought in a day. */
  purchasesOf(id: number): number {
    return getCurrPrivilege().get(BUY + id) ?? 0;
  }

  // What is asked of the server

  onDungeonBattle(
    id: number,
    degree: number,
    isClean: boolean,
    done?: Done<'game.handler.challengeDailyDungeon'>,
  ): boolean {
    // While the same request is still open a second call sends nothing, so an impatient double tap
    // costs one challenge.
    return requestOnce(route.challengeDailyDungeon, { id, degree, isClean }, done);
  }

  /** The fight has been watched. */
  onDungeonReward(id: number, degree: number, done?: Done<'game.handler.claimDailyDungeon'>): boolean {
    return requestOnce(route.claimDailyDungeon, { id, degree }, done);
  }

  doDungeonFirstReward(id: number, degree: number, done?: Done<'game.handler.claimDailyDungeonFirstReward'>): boolean {
    // The reply brings the goods, but the chest stops waiting only when the record arrives with
    // isFirstClaim set.
    return requestOnce(route.claimDailyDungeonFirstReward, { id, degree }, done);
  }

  doDungeonBuyCount(id: number, count: number, done?: Done<'game.handler.dailyDungeonBuyCount'>): boolean {
    return requestOnce(route.dailyDungeonBuyCount, { id, count }, done);
  }

  // Who wants more challenges

  onDungeonBuyCount(id: number): void {
    const bought = this.dungeonCount.value[id]?.buyCount ?? 0;
    // With 3 purchases allowed and 2 made the panel opens; with 3 made, modelView explains why
    // there are no more.
    if (this.purchasesOf(id) > bought) director.scene.push(new PanelDungeonCount(id));
    else this.modelView(id);
  }

  /** No purchase is left today. */
  modelView(id: number): void {
    // Where IsIOSPay holds, the count is taken as 0, so no VIP level is advertised and the plain
    // message appears. The same message comes when no higher level would help.
    const vip = IsIOSPay() ? 0 : getNextVipCount(BUY + id);
    if (vip > 0) showUpgradeVipNotice(vip);
    else showMessage(code.DUNGEON_COUNT_NO);
  }

  // Who fights there

  onDungeonEmbattle(): Record<string, number> {
    // The dungeons have no formation of their own: team and key are those of the main one, so a
    // change there shows here as well.
    return kuser.embattle.dsMainEmbattle.value;
  }

  getDungeonEmbattleKey(): string {
    return TYPE_MAIN_1;
  }

  /** What to expect of a fight there: 1 to 4, from easy to hopeless. */
  dungeonTipsText(kind: number): string | undefined {
    return [1, 2, 3, 4].includes(kind) ? str(`dungeonRecomText${kind}`) : undefined;
  }
}
