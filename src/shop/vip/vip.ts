/**
 * The player's two ladders: one rises with the stages that he passes (`nvip`), one with what he recharges (`vip`). Each
 * level has a free packet, and those of the second one also a gift that can be bought.
 *
 * @namespace vip
 */
import { classByName, createByName } from '#engine/registry';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { getServerTime } from '#framework/time/serverTime';
import { Compose } from '#framework/values/compose';
import { DataSource } from '#framework/values/dataSource';
import type { Derived } from '#framework/values/derived';
import type { Answer } from '#net/reply';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { lastingWatch } from '#player/lasting';
import type { View } from '#ui/view';
import './records.ts';

declare module '#framework/kuser' {
  interface User {
    vip: Vip;
  }
}

export enum Ladder {
  free = 1,
  paid,
}

interface VipLevel {
  vip: number;
  /** 1 below the player's level, 2 for his own, 3 above */
  select: number;
}

const LEVEL_UP = 'vip.PanelActiveVip';
const DAILY_DOT = 'vipEverydayRedot';

/** From this stage on the ladders call the player. */
const neededStage = (): number => getConst('SVIP_REDOT_NEED', 5);

const levelsOf = (name: 'vip' | 'nvip'): number[] => Object.keys(table.getAll(name) ?? {}).map(Number);

/** Levels up to the player's own whose packets wait, and the level that he should see first. */
function lookAt(name: 'vip' | 'nvip', hasPacket: (level: number) => boolean) {
  const level = kuser.remote.fetch(name, 0);
  const taken = kuser.remote.fetch(`${name}FreePackets`, {});
  const waiting = levelsOf(name).filter((i) => i <= level && hasPacket(i) && !taken[i]);
  const next = table.get(name, level + 1, null) ? level + 1 : level;
  return { count: waiting.length, first: waiting[0] ?? next };
}

export class Vip {
  readonly vipList = new DataSource<VipLevel[]>([]);
  readonly upVipPrivilege = new DataSource(0);
  readonly upNVipPrivilege = new DataSource(0);
  readonly upVipSuper: Derived<number>;
  readonly up: Derived<number>;
  readonly upPrivilege: Derived<number>;
  readonly upEveryday = new DataSource(0);
  readonly showVipIdx: Record<number, number> = {};
  /** the entry on which the hub opens */
  defaultEntryId: number = Ladder.free;
  /** the next level of the free ladder, and the stages that it takes; none at the top */
  nextNvip?: number;
  nvipStage?: number;
  oldVip = kuser.remote.fetch('vip', 0);

  constructor() {
    const { remote, redot } = kuser;
    lastingWatch(remote.source('vip'), () => this.updateList());
    lastingWatch(remote.source('vip'), () => this.celebrate());
    lastingWatch(remote.source('nvip'), () => this.updateGoal());
    lastingWatch(remote.source('vipFreePackets'), () => this.updatePackets(), false);
    lastingWatch(remote.source('nvipFreePackets'), () => this.updatePackets(), false);

    const stage = remote.source('stage.stageId', 1);
    const gifts = { stage, bought: remote.source('vipPackage', { superGift: {} }) };
    this.upVipSuper = new Compose<number, typeof gifts>(gifts, ({ stage, bought }) =>
      stage < neededStage() ? 0 : levelsOf('vip').filter((level) => bought.superGift?.[level]).length,
    ).forever();
    this.up = new Compose<number, object>({ count: this.upVipSuper }, () => this.upVipSuper.value).forever();
    const callsFor = (count: DataSource<number>) => {
      const sources = { stage, count };
      return new Compose<number, typeof sources>(sources, ({ stage, count }) =>
        stage <= neededStage() ? 0 : count,
      ).forever();
    };
    const dots = { paid: callsFor(this.upVipPrivilege), free: callsFor(this.upNVipPrivilege) };
    this.upPrivilege = new Compose<number, typeof dots>(dots, ({ paid, free }) => paid + free).forever();
    Object.assign(redot, {
      vip: this.up,
      vipGift: this.upVipSuper,
      rebateRecharge: this.upEveryday,
      VipPrivilege: dots.paid,
      NvipPrivilege: dots.free,
      vipPrivilegeTotal: this.upPrivilege,
    });
  }

  private updateList(): void {
    const level = kuser.remote.fetch('vip', 0);
    this.vipList.value = levelsOf('vip').map((vip) => ({ vip, select: 2 + Math.sign(vip - level) }));
    this.updatePackets();
  }

  /** The pop-up of a new level. */
  private celebrate(): void {
    const [before, level] = [this.oldVip, kuser.remote.fetch('vip', 0)];
    if (level === before) return;
    this.oldVip = level;
    if (classByName(LEVEL_UP)) director.scene.push(createByName<View>(LEVEL_UP, before, level));
  }

  private updatePackets(): void {
    const paid = lookAt('vip', () => true);
    const free = lookAt('nvip', (level) => !!table.get('nvip', level, null)?.freeReward);
    Object.assign(this.showVipIdx, { [Ladder.paid]: paid.first, [Ladder.free]: free.first });
    this.defaultEntryId = free.count > 0 ? Ladder.free : Ladder.paid;
    this.upVipPrivilege.value = paid.count;
    this.upNVipPrivilege.value = free.count;
  }

  private updateGoal(): void {
    const next = kuser.remote.fetch('nvip', 0) + 1;
    const row = table.get('nvip', next, null);
    this.nextNvip = row ? next : undefined;
    this.nvipStage = row?.rexp;
    this.updatePackets();
  }

  doVipBuySuper(level: number, done: Answer): boolean {
    return requestOnce(route.vipBuySuperGift, { id: level }, done);
  }

  /** The player has seen the recharge page today. */
  closeUpEveryday(): void {
    this.upEveryday.value = 0;
    const now = new Date(getServerTime());
    kuser.localData.set(DAILY_DOT, [now.getFullYear(), now.getMonth() + 1, now.getDate()].join('-'));
  }

  /** What the free ladder asks for next. */
  updateNvipCondition(group: { visible: boolean }, label: { text: string }): void {
    group.visible = this.nextNvip !== undefined;
    if (this.nextNvip !== undefined) label.text = str('lbVipCondition', this.nvipStage, this.nextNvip);
  }
}
