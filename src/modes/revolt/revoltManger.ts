/** @namespace revolt */
import { ActivityState } from '#activity/records';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { addEventListener } from '#framework/events';
import { evtd } from '#framework/evtd';
import { sum } from '#framework/helpers/lists';
import { noop } from '#framework/helpers/shared';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { table } from '#framework/table';
import { Compose } from '#framework/values/compose';
import { DataSource } from '#framework/values/dataSource';
import { network } from '#net/network';
import type { Answer, ReplyTo } from '#net/reply';
import { requestEachOnce, requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { LeaderBoard } from '#player/boards/leaderBoard';
import { lasting, lastingWatch } from '#player/lasting';
import { getPrivilegeSource } from '#player/privilege';
import { TimedCounter } from '#ui/common/timedCounter';
import { checkIsOpen } from '#ui/locks';
import { PanelRevolt } from './panelRevolt.ts';
import { BATTLE_COUNT, type BossRecord, FREE_COUNT, nextKills, REVOLT_ACTIVITY_ID, rowsOf } from './records.ts';

declare module '#framework/kuser' {
  interface User {
    revoltManger: RevoltManger;
  }
}

type Standing = Omit<BossRecord, 'cdata'>;

/** A plain dot, without a number. */
const DOT = -1;

/** The world boss, as the player last heard of him, and what waits for the player there. */
export class RevoltManger {
  /** a new record with each answer: whoever shows him follows it */
  readonly dsBoss = new DataSource<BossRecord | undefined>();
  /** by which the damage that is asked for grows */
  readonly dsRate = new DataSource(1);
  /** rewards for damage that wait … */
  readonly upRewardHarm = new DataSource(0);
  /** … and those that are reached and cannot be claimed any more */
  readonly dsHarmReward = new DataSource<readonly number[]>([]);
  /** the same for the fallen, in ascending order */
  readonly upKillRewardArr = new DataSource<readonly number[]>([]);
  readonly dsKillReward = new DataSource<readonly number[]>([]);
  /** deeds whose reward waits */
  readonly upRewardQuest = new DataSource(0);
  readonly upMainReward: Compose<number>;
  /** attempts that he may still buy today; may be below 0 */
  readonly goodsNum: Compose<number>;
  readonly timeCount: TimedCounter;
  readonly upMain: Compose<number>;
  readonly board = new LeaderBoard(getConst('REVOLT_PLAYER_RANKING', ''));
  private isOpening = false;

  constructor() {
    const { remote, inventory, collector } = kuser;
    const activity = remote.source(`activity.${REVOLT_ACTIVITY_ID}`);
    this.upMainReward = lasting(
      new Compose<number, DataSource<number>[]>([this.upRewardHarm, this.upRewardQuest], sum),
    );
    const purchases = { bought: remote.source('counter.today.revolt.buyCount', 0), privilege: getPrivilegeSource() };
    this.goodsNum = lasting(
      new Compose<number, typeof purchases>(
        purchases,
        ({ bought, privilege }) => (privilege.get('revoltBuy') ?? 0) - bought,
      ),
    );
    this.timeCount = new TimedCounter(
      inventory.getItemClass(BATTLE_COUNT).cntSrc,
      remote.source(`timer.itemRecovery_${BATTLE_COUNT}`, 0),
      getConst('REVOLT_TIME', 1),
      getConst<number | undefined>(FREE_COUNT, undefined),
    );
    collector.byDestroy(() => this.timeCount.destroy());
    const news = {
      rewards: this.upMainReward,
      kills: this.upKillRewardArr,
      attempts: this.timeCount.dsCounter,
      activity,
    };
    this.upMain = lasting(
      new Compose<number, typeof news>(news, ({ rewards, kills, attempts }) => {
        if (rewards + kills.length > 0) return DOT;
        return this.isFought ? attempts : 0;
      }),
    );
    kuser.redot.revolt = this.upMain;
    lastingWatch(remote.source('questRevolt', {}), (deeds) => this.countDeeds(deeds));
    lastingWatch(activity, () => this.updateData(), false);
    addEventListener(def.OPEN_REVOLT, this.open, this);
    this.updateData();
    addEventListener(evtd.RECONN_SUCCESS, () => this.bossData || this.updateData());
  }

  /** Nobody knows before the first answer. Blows of others change it. */
  get bossData(): BossRecord | undefined {
    return this.dsBoss.value;
  }

  /** He can be fought now, and rewards can be claimed. */
  get isFought(): boolean {
    return kuser.remote.fetch(`activity.${REVOLT_ACTIVITY_ID}.state`, ActivityState.CLOSE) === ActivityState.OPEN;
  }

  /** "3/5": how many have fallen, and at how many the next reward waits. */
  get killsText(): string {
    const { bossData, dsKillReward } = this;
    if (!bossData) return '';
    return `${bossData.id - 1}/${nextKills(bossData.gid, dsKillReward.value)?.condition ?? 0}`;
  }

  private open(): void {
    if (this.isOpening || !checkIsOpen(def.OpenKey.Revolt, true)) return;
    this.isOpening = true;
    this.updateData(
      () => director.scene.push(new PanelRevolt()),
      () => {
        this.isOpening = false;
      },
    );
  }

  /** `done` hears a success only, `answered` the end in any case. */
  updateData(done: () => unknown = noop, answered: () => unknown = noop): void {
    const { isFought } = this;
    network.request(route.queryBoss, { type: 'boss' }, (reply) => {
      if (!reply.code) {
        this.learn(reply, isFought);
        done();
      }
      answered();
    });
  }

  learn(reply: ReplyTo<typeof route.queryBoss>, isFought: boolean): void {
    const { boss, season, rate, join = {}, claimed = {}, damage = 0 } = reply;
    const { id, hp, maxHp, worldLevel } = boss;
    const cdata = table.getFromGroup('revolt', season, id, null);
    this.dsRate.value = rate || 1;
    const record = { id, gid: season, hp, maxHp, worldLevel, join, claimed, damage };
    this.countHarm(record, isFought);
    this.countKills(record, isFought);
    this.dsBoss.value = cdata ? { ...record, cdata } : undefined; // a season may have none
  }

  private countHarm({ gid, damage, claimed }: Standing, isFought: boolean): void {
    const reached = rowsOf('revoltReward', gid).filter(({ condition }) => damage >= condition * this.dsRate.value);
    const waits = (id: number) => isFought && !claimed[id];
    this.dsHarmReward.value = reached.flatMap(({ id }) => (waits(id) ? [] : id));
    this.upRewardHarm.value = reached.length - this.dsHarmReward.value.length;
  }

  /** Who has never struck one gets nothing for them. */
  private countKills({ gid, id: boss, damage, join }: Standing, isFought: boolean): void {
    const fallen = damage > 0 ? boss - 1 : -1;
    const reached = rowsOf('revoltReward2', gid).filter(({ condition }) => fallen >= Number(condition));
    const waits = (id: number) => isFought && !join[id];
    this.dsKillReward.value = reached.flatMap(({ id }) => (waits(id) ? [] : id));
    this.upKillRewardArr.value = reached.flatMap(({ id }) => (waits(id) ? id : []));
  }

  private countDeeds(deeds: Readonly<Record<string, readonly number[]>>): void {
    const isReached = ([id, progress]: [string, readonly number[]]) =>
      progress[0] >= (table.get('questRevolt', id, null)?.count ?? Number.POSITIVE_INFINITY);
    this.upRewardQuest.value = Object.entries(deeds).filter(isReached).length;
  }

  // What the player does

  /** `done` hears a refusal, too. The end of the fight shows what it has brought. */
  battleRevolt(count = 1, done: Answer<ReplyTo<typeof route.fightBoss>> = noop): void {
    const isAsked = requestOnce(route.fightBoss, { revoltTimes: count }, (reply) => {
      if (!reply.code) delete reply.reward;
      done(reply);
    });
    if (!isAsked) done({ code: 1 } as never);
  }

  getRewardHarm(id: number, done: () => unknown = noop, showReward = true): void {
    requestEachOnce(route.claimRevoltReward, { id }, (reply) => {
      const { bossData } = this;
      if (reply.code || !bossData) return;
      bossData.claimed = { ...bossData.claimed, [id]: 1 };
      this.countHarm(bossData, this.isFought);
      if (!showReward) delete reply.reward;
      done();
    });
  }

  getRewardQuest(id: number, done: () => unknown = noop): void {
    requestEachOnce(route.claimQuestRevolt, { id }, ({ code }) => {
      if (!code) this.updateData(noop, done);
    });
  }

  /** `done` hears the end in any case: the next one can be claimed then. */
  getRewardKill(id: number, done: () => unknown = noop): void {
    requestEachOnce(route.claimJoinReward, { id }, ({ code }) => {
      if (code) done();
      else this.updateData(noop, done);
    });
  }
}
