/** @namespace killGeneral */
import type { TowerLine } from '#battle/prelude/tower';
import { noop } from '#framework/helpers/shared';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { time2date } from '#framework/time/dates';
import { getServerTime } from '#framework/time/serverTime';
import { Compose } from '#framework/values/compose';
import { DataSource } from '#framework/values/dataSource';
import type { Answer, ReplyTo } from '#net/reply';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { lasting, lastingWatch } from '#player/lasting';
import { getCurrPrivilege } from '#player/privilege';
import type { ItemCount } from '#ui/rows/items';

declare module '#framework/kuser' {
  interface User {
    KillGeneralManager: KillGeneralManager;
  }
}

/** On the device: the day on which the player was here the last time. */
const LAST_VISIT = 'killGeneralUpDay';
const today = (): string => time2date(getServerTime());

/** The tower of generals: what waits there, and what is asked of the server. */
export class KillGeneralManager {
  /** 1 until the player has been here today */
  readonly upDay = new DataSource(0);
  /** free sweeps that are left today */
  readonly dsSweep = new DataSource(0);
  readonly up = lasting(
    new Compose<number, DataSource<number>[]>([this.upDay, this.dsSweep], ([day, sweeps]) => day + sweeps),
  );

  constructor() {
    const { remote, redot } = kuser;
    getCurrPrivilege(); // it follows the VIP level too, and hears of it first
    this.readUpDay();
    redot.killGeneral = this.up;
    lastingWatch(remote.source('counter.today.killGeneralSweepFree', 0), () => this.updateFreeSweepTimes(), false);
    lastingWatch(remote.source('vip', 0), () => this.updateFreeSweepTimes());
  }

  updateFreeSweepTimes(): void {
    const used = kuser.remote.fetch('counter.today.killGeneralSweepFree', 0);
    this.dsSweep.value = (getCurrPrivilege().get('killGeneralSweepFree') ?? 0) - used;
  }

  readUpDay(): void {
    this.upDay.value = Number(kuser.localData.get(LAST_VISIT, '') !== today());
  }

  writeUpDay(): void {
    kuser.localData.set(LAST_VISIT, today());
    this.upDay.value = 0;
  }

  doKillGeneralBattle(
    id: TowerLine,
    layer: number,
    done: Answer<ReplyTo<typeof route.killGeneralBattle>> = noop,
  ): boolean {
    return requestOnce(route.killGeneralBattle, { id, layer }, done);
  }

  doKillGeneralSweep(id: TowerLine, done: Answer<ReplyTo<typeof route.killGeneralSweep>> = noop): boolean {
    return requestOnce(route.killGeneralSweep, { id }, done);
  }

  doKillGeneralReset(id: TowerLine, done: Answer<ReplyTo<typeof route.killGeneralReset>> = noop): boolean {
    return requestOnce(route.killGeneralReset, { id }, done);
  }

  /** What these rows of "reward" give, one after the other. */
  doRewardChange(rewards: readonly number[]): ItemCount[] {
    return rewards.flatMap((id) => (table.get('reward', id, null)?.award ?? []) as readonly ItemCount[]);
  }
}
