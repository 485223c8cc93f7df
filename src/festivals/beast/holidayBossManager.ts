/** @namespace campaign */
import { HolidayAct } from '#activity/model/groups';
import type { Box } from '#engine/display/box';
import { sum } from '#framework/helpers/lists';
import { noop } from '#framework/helpers/shared';
import { table } from '#framework/table';
import { Compose } from '#framework/values/compose';
import { DataSource } from '#framework/values/dataSource';
import { followChannel } from '#net/followChannel';
import { network } from '#net/network';
import { route } from '#net/route';
import { LeaderBoard } from '#player/boards/leaderBoard';
import { lasting, lastingWatch } from '#player/lasting';
import type { TabClass } from '#ui/tabs/tabPageManager';
import { type Blow, type BossData, type BossRecord, bossesOf, tiersOf } from './records.ts';
import { TabHolidayBoss } from './tabHolidayBoss.ts';

/** The beasts of a festival, as the player last heard of them. */
export class HolidayBossManager extends HolidayAct {
  /** a reward for a fallen one waits */
  readonly upClaim = new DataSource(0);
  /** fights that are left today */
  readonly dsFight = new DataSource(0);
  /** a reward for his damage waits */
  readonly upDamage = new DataSource(0);
  /** how many have fallen */
  readonly dsKill = new DataSource(0);
  readonly totalBossNum = bossesOf(this).length;

  private known?: BossData;
  private ladder?: LeaderBoard;

  constructor(id: number) {
    super(id);
    this.setUp(lasting(new Compose<number, DataSource<number>[]>([this.dsFight, this.upClaim, this.upDamage], sum)));
    lastingWatch(this.dataSource, () => this.updateRedot());
  }

  override getTabClass3(): TabClass {
    return TabHolidayBoss;
  }

  get record(): BossRecord {
    return this.fetch<BossRecord>('record', {});
  }

  /** Nobody knows before the first answer. */
  get bossData(): BossData | undefined {
    return this.known;
  }

  /** Who has done most damage. */
  get borad(): LeaderBoard {
    const [ranking = this.id] = this.cdata.relateActs ?? [];
    this.ladder ??= new LeaderBoard(String(table.get('activity', ranking).customCfg?.board));
    return this.ladder;
  }

  getTotalFightTimes(): number {
    return this.cdata.customCfg?.fightTimes ?? 0;
  }

  /** `answered` hears of a refusal, too. Each page waits for its own answer, also when another one has just closed. */
  queryBoss(done: () => unknown, answered: () => unknown = noop): void {
    network.request(route.claimActivity, { actId: this.id, args: { act: 'query' } }, ({ code, boss2 }) => {
      answered();
      if (code) return;
      this.learn(boss2 as BossData);
      done();
    });
  }

  learn(bosses: BossData): void {
    this.known = bosses;
    this.updateRedot();
  }

  /** Whoever is shown hears of the blows of others until he leaves the stage. */
  joinChannel(page: Box, struck: (blow: Blow) => unknown, missed: () => unknown): void {
    followChannel(page, `boss2@${this.id}`, { boss: struck }, missed);
  }

  isBossAlive(bossId: number): boolean {
    const boss = this.known?.bosses[bossId];
    return !boss || boss.hp > 0;
  }

  canClaimKill(bossId: number): boolean {
    return !this.isBossAlive(bossId) && !this.record.killClaims?.[bossId];
  }

  updateRedot(): void {
    const { damage = 0, damageClaims = {}, fightTimes } = this.record;
    const most = this.getTotalFightTimes();
    this.dsFight.value = fightTimes === undefined ? 0 : Math.max(0, most - fightTimes);
    if (!this.known) return;
    const { damageLimits } = this.known;
    const isReached = (tier: number) => !damageClaims[tier] && damage >= (damageLimits[tier] ?? 0);
    this.upDamage.value = Number(tiersOf(this).some(({ id }) => isReached(id)));
    this.upClaim.value = Number(bossesOf(this).some(({ id }) => this.canClaimKill(id)));
    this.dsKill.value = bossesOf(this).filter(({ id }) => !this.isBossAlive(id)).length;
  }
}
