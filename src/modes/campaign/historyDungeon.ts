/** @namespace hdun */
import { def } from '#framework/def';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { time2date } from '#framework/time/dates';
import { getServerTime } from '#framework/time/serverTime';
import { Compose } from '#framework/values/compose';
import { DataSource } from '#framework/values/dataSource';
import { getArmyPower } from '#hero/properties/power';
import { lasting, lastingWatch } from '#player/lasting';
import {
  battlesOf,
  type HistoryBattleRow,
  LINES,
  type Line,
  MOST_STARS,
  starRecord,
  starShops,
  starsIn,
} from './rows.ts';

declare module '#framework/kuser' {
  interface User {
    historyDungeon: HistoryDungeon;
  }
}

/** On the device: the day on which the player came here the last time. */
const LAST_VISIT = 'HistoryDungeonUpDay';
/** With the player: the day on which he looked at the map the last time. */
const LAST_LOOK = 'hdOpenTime';
const today = (): string => time2date(getServerTime());

/** A battle, and which of its stages still have a star to give. */
export interface Challenge {
  id: number;
  stages: number[];
}

/** The campaign through history: its stars, what can be fought next, and what they have opened. */
export class HistoryDungeon {
  readonly star1 = new DataSource(0);
  readonly star2 = new DataSource(0);
  /** all that his level could win */
  readonly starMax1 = new DataSource(0);
  readonly starMax2 = new DataSource(0);
  /** battles for which he is strong enough, until he has looked at them today */
  readonly battleUp = new DataSource(0);
  /** 1 until he has been here today */
  readonly upDay = new DataSource(0);
  /** goods that he could buy now */
  readonly shop1Up = new DataSource(0);
  readonly shop2Up = new DataSource(0);
  readonly mainUp = lasting(
    new Compose<number, DataSource<number>[]>([this.battleUp, this.upDay], ([battles, day]) => battles + day),
  );
  challengeList1: Challenge[] = [];
  challengeList2: Challenge[] = [];

  constructor() {
    const { remote, inventory, redot } = kuser;
    this.readUpDay();
    const diamonds = inventory.getItemClass(def.ITEM_DIAMOND).cntSrc;
    const shops = { 1: ['historyDungeon', 'shop.hdShop'], 2: ['historyDungeon2', 'shop.hd2Shop'] } as const;
    for (const type of LINES) {
      const update = () => this.updateShopUp(type);
      for (const path of shops[type]) lastingWatch(remote.source(path), update, false);
      lastingWatch(diamonds, update);
    }
    const update = () => this.updateData();
    lastingWatch(remote.source('historyDungeon'), update, false);
    lastingWatch(remote.source('historyDungeon2'), update);
    lastingWatch(remote.source('mainPowerClient', 0), update, false);
    redot.historyDungeon = this.mainUp;
  }

  readUpDay(): void {
    this.upDay.value = Number(kuser.localData.get(LAST_VISIT, '') !== today());
  }

  writeUpDay(): void {
    kuser.localData.set(LAST_VISIT, today());
    this.upDay.value = 0;
  }

  /** He looks at the map: what waits there calls him no more today. */
  writeLook(): void {
    kuser.setData(LAST_LOOK, today());
  }

  /** The battle with which a line opens. */
  getInitDungeon(type: Line): HistoryBattleRow {
    const list = this[`challengeList${type}`];
    const isNew = !this[`star${type}`].value;
    const next = list.find(({ stages }) => stages.length) ?? (isNew ? list[0] : list[list.length - 1]);
    return table.getFromGroup('historyDungeon', type, next.id);
  }

  updateData(): void {
    const level = kuser.remote.fetch('level', 1);
    let waiting = 0;
    for (const type of LINES) {
      const record = starRecord(type);
      const battles = battlesOf(type);
      const reached = battles.filter((battle) => level >= battle.level);
      this[`challengeList${type}`] = battles.map(({ id, stages }) => {
        const won = stages.map((_, place) => record[id]?.[place] ?? 0);
        const next = won.indexOf(0);
        if (next >= 0 && this.isWorthATry(stages[next])) waiting++;
        const open = next < 0 ? won : won.slice(0, next + 1);
        return { id, stages: open.flatMap((stars, place) => (stars < MOST_STARS ? place : [])) };
      });
      this[`star${type}`].value = starsIn(record);
      this[`starMax${type}`].value = MOST_STARS * reached.flatMap(({ stages }) => stages).length;
    }
    this.battleUp.value = waiting;
  }

  private isWorthATry(stage: number): boolean {
    const [army] = table.get('hdStage', stage).Army;
    return getArmyPower(army) <= kuser.remote.fetch('mainPowerClient', 0) && kuser.getData(LAST_LOOK) !== today();
  }

  updateShopUp(type: Line): void {
    const shop = starShops[type];
    const stars = starsIn(starRecord(type));
    const goods = Object.values(kuser.remote.fetch(`shop.${shop}.goods`, []));
    this[`shop${type}Up`].value = goods.filter(({ group, id, count }) => {
      const row = table.getFromGroup(shop, group, id);
      return count && stars >= row.stars && kuser.inventory.countItem(row.cost[0]) >= row.cost[1];
    }).length;
  }
}
