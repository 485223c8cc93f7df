/** @namespace ktrain */
import { def } from '#framework/def';
import { director } from '#framework/director';
import { addEventListener, dispatchEvent } from '#framework/events';
import { noop } from '#framework/helpers/shared';
import { kuser } from '#framework/kuser';
import { getServerTime } from '#framework/time/serverTime';
import { Compose } from '#framework/values/compose';
import type { DataSource } from '#framework/values/dataSource';
import type { Answer, ReplyTo } from '#net/reply';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { LeaderBoard } from '#player/boards/leaderBoard';
import { lasting } from '#player/lasting';
import { getCurrPrivilege, getPrivilegeSource } from '#player/privilege';
import { sameCards } from '#player/secondCards';
import { checkIsOpen } from '#ui/locks';
import {
  LADDERS,
  type LadderKind,
  type LadderRecord,
  ladderKeys,
  lastSeasonOf,
  type ProgressRow,
  rowOf,
  seasonOf,
  stepsOf,
  TREASURE,
} from './ladders.ts';
import { PanelTraining } from './panelTraining.ts';
import { PanelTraining3 } from './panelTraining3.ts';
import { PanelTrainingRankReward } from './panelTrainingRankReward.ts';
import { recordOf } from './records.ts';

/**
 * This is for the compiler only: it makes `kuser.training` known as a type and assigns nothing.
 */
declare module '#framework/kuser' {
  interface User {
    training: Training;
  }
}

/** Hears of the river as soon as it is there. */
type Opened = (river: PanelTraining3) => unknown;
type ByLadder<T> = Record<number, T>;

/** Something that is reached waits to be taken. */
const WAITS = -1;

/** The training ladders: fights that are left today, what waits there, and the ways in. */
export class Training {
  readonly opens: Readonly<ByLadder<string>> = ladderKeys;
  readonly lastSeasons: ByLadder<number> = {};
  /** fights that are left today */
  readonly dsCounters: ByLadder<DataSource<number>> = {};
  /** fights of a day */
  readonly upMaxs: ByLadder<DataSource<number>> = {};
  readonly leadBoards: ByLadder<LeaderBoard> = {};
  /** fights that are left, or `WAITS` for a box */
  readonly ups: ByLadder<DataSource<number>> = {};

  /**
   * `follow` has to run for the ladders first, because the red dots below take the very sources
   * that it puts into `ups`.
   */
  constructor() {
    for (const type of LADDERS) {
      this.lastSeasons[type] = lastSeasonOf(type);
      this.follow(type);
    }
    addEventListener(def.OPEN_WINTREASURE, (done: Opened = noop) => this.openTreasure(done));
    // An event without an argument opens ladder 1.
    addEventListener(def.OPEN_ROB, (type: number = 1) => this.openRaid(type));
    Object.assign(kuser.redot, { rob1: this.ups[1], rob2: this.ups[2], wintreasure: this.ups[TREASURE] });
  }

  /**
   * Builds the live numbers of one ladder. The season and its row are read once, here, so the free
   * fights, the ticket and the card stay those of this call, while the counter, the privilege, the
   * tickets and the record are followed.
   */
  private follow(type: LadderKind): void {
    const { remote, inventory } = kuser;
    const season = seasonOf(recordOf(type), type);
    const { freeTimes, useItemId, fund } = rowOf(season, type);
    const used = remote.source(`counter.today.training.${type}.battleNum`, 0) as DataSource<number>;
    const tickets = inventory.getItemClass(useItemId).cntSrc;
    const privilege = getPrivilegeSource();
    // With 3 free fights in the row and 2 more from the privilege this gives 5; a privilege
    // without an entry for the ladder adds 0.
    const free = () => freeTimes + (getCurrPrivilege().get(`traingFree_${type}`) ?? 0);
    this.upMaxs[type] = lasting(new Compose<number, unknown[]>([privilege], free));
    // Tickets count on top of the free fights: 5 free, 2 used and 1 ticket leave 4. `upMaxs`
    // leaves the tickets out, so this number can be the greater of the two.
    const left = lasting(
      new Compose<number, unknown[]>([used, privilege, tickets], () => free() - used.value + tickets.value),
    );
    this.dsCounters[type] = left;
    this.leadBoards[type] = new LeaderBoard(`training${type}`);
    // A ladder without a card gets an empty list, so `hasCard` is false below and its paid boxes
    // never count as waiting.
    const cards = fund ? sameCards(fund).map((card) => remote.source(`card.${card}.endTime`, 0)) : [];
    const steps = stepsOf(season, type);
    this.ups[type] = lasting(
      new Compose<number, unknown[]>([left, remote.source(`training.${type}`), ...cards], () => {
        // The record is read anew each time; its source stands among the dependencies only to set
        // off the calculation.
        const record = recordOf(type);
        // Without a record there is nothing to fight for, so this is 0 even when fights are left.
        if (!record) return 0;
        const hasCard = cards.some(({ value }) => Number(value) > getServerTime());
        // A waiting box wins over the number of fights: with 4 fights left and one box to empty
        // the value is -1, not 4.
        return steps.some((step) => waits(step, record, hasCard)) ? WAITS : left.value;
      }),
    );
  }

  onFight(type: LadderKind, userId: string, callback: Answer<ReplyTo<typeof route.trainingBattle>>): boolean {
    return requestOnce(route.trainingBattle, { type, userId }, callback);
  }

  openRank(type: LadderKind): void {
    dispatchEvent(def.OPEN_RANK, this.leadBoards[type].board);
  }

  openRankReward(type: LadderKind): void {
    director.scene.push(new PanelTrainingRankReward(seasonOf(recordOf(type), type), type));
  }

  /**
   * The number comes from an event and may be anything, so all but ladders 1 and 2 are turned
   * away. The test also narrows `type` for the calls below, and each of the two has its own lock.
   */
  private openRaid(type: number): void {
    const isRaid = type === 1 || type === 2;
    if (!isRaid || !checkIsOpen(type === 1 ? def.OpenKey.Rob : def.OpenKey.Rob2)) return;
    const record = recordOf(type);
    // Without a record the call ends quietly and no panel is opened.
    if (record) director.scene.push(new PanelTraining(rowOf(seasonOf(record, type), type)));
  }

  private openTreasure(done: Opened): void {
    if (!checkIsOpen('trial', true)) return;
    const record = recordOf(TREASURE);
    if (!record) return;
    const panel = new PanelTraining3(seasonOf(record, TREASURE), TREASURE);
    // Registered before the push, so the callback is in place when the panel is created; `done`
    // then gets a panel that it can work with.
    panel.byCreate(() => done(panel));
    director.scene.push(panel);
  }
}

/**
 * Tells whether a step has a box that can be emptied now. With 12 victories a step at 10 waits if
 * its free box is untaken; if only the paid one is left, it waits just for those who hold the
 * card. An empty list of rewards counts as no box.
 */
function waits({ id, progress, rewards, fundRewards }: ProgressRow, record: LadderRecord, hasCard: boolean): boolean {
  if (progress > record.winNum) return false;
  const isFree = !!rewards?.length && !record.freeCliamsDict?.[id];
  return isFree || (hasCard && !!fundRewards?.length && !record.privilegeCliamsDict?.[id]);
}
