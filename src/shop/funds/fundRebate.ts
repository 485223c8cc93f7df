/** @namespace campaign */
import { above, kuser } from '#framework/kuser';
import { Compose } from '#framework/values/compose';
import { DataSource } from '#framework/values/dataSource';
import { lasting } from '#player/lasting';
import { type Grade, gradesOf } from './grades.ts';

declare module '#framework/kuser' {
  interface User {
    fundRebate: FundRebateManager;
  }
}

/** What a fund follows. */
export enum Fund {
  stages = 1,
  levels,
}

export enum SubState {
  claimed = 1,
  ahead,
  waiting,
}

export enum GradeState {
  /** its milestones come first */
  undecided = -1,
  /** it has a price, or asks for a VIP level or a card */
  forSale,
  waiting,
  done,
}

type PerType<T> = Record<number, T>;

/**
 * Ladders of milestones: each one gives something for free and puts something more in store, which a whole grade pays out
 * when it is bought.
 */
export class FundRebateManager {
  readonly subStates: PerType<Record<number, SubState>> = {};
  readonly gradeStates: PerType<Record<number, DataSource<GradeState>>> = {};
  readonly vipLimit: PerType<Record<number, number | undefined>> = {};
  readonly cardLimit: PerType<Record<number, number | undefined>> = {};
  readonly ups: PerType<DataSource<number>> = {};
  /** passed stages, or the player's level */
  readonly progress: PerType<DataSource<number>> = {};

  constructor() {
    this.follow(Fund.stages, above.stageManager.passStage1);
    this.follow(Fund.levels, kuser.remote.source('level', 1));
  }

  private follow(type: Fund, progress: DataSource<number>): void {
    const grades = gradesOf(type);
    const by = <T>(read: (grade: Grade) => T) => Object.fromEntries(grades.map((grade) => [grade.grade, read(grade)]));
    this.progress[type] = progress;
    this.subStates[type] = {};
    this.gradeStates[type] = by(() => new DataSource(GradeState.undecided));
    this.vipLimit[type] = by(({ svip }) => svip);
    this.cardLimit[type] = by(({ card }) => card);
    const { remote, redot } = kuser;
    const sources = [remote.source(`fundRebate.${type}`), progress, remote.source('vip', 0), remote.source('card')];
    this.ups[type] = lasting(new Compose<number, object>(sources, () => this.evaluate(type, grades, progress.value)));
    redot[`fundRebate${type}`] = this.ups[type];
  }

  /** Sets the states; the answer is what waits for the player. */
  private evaluate(type: Fund, grades: readonly Grade[], progress: number): number {
    const { gradeDict = {}, subDict = {} } = kuser.remote.fetch(`fundRebate.${type}`, { gradeDict: {}, subDict: {} });
    const states = this.subStates[type];
    for (const { id, cnt } of grades.flatMap(({ rows }) => rows)) {
      if (progress < cnt) states[id] = SubState.ahead;
      else states[id] = subDict[id] ? SubState.claimed : SubState.waiting;
    }
    for (const grade of grades) {
      const state = this.gradeStates[type][grade.grade];
      const isClimbed = grade.rows.every(({ id }) => states[id] === SubState.claimed);
      const kept = gradeDict[grade.grade];
      if (kept) state.value = kept;
      else if (isClimbed) state.value = isFree(grade) ? GradeState.waiting : GradeState.forSale;
    }
    const waiting = Object.values(states).filter((state) => state === SubState.waiting).length;
    return waiting + Object.values(this.gradeStates[type]).filter(({ value }) => value === GradeState.waiting).length;
  }
}

const isFree = ({ rids, svip = 0, card }: Grade): boolean =>
  !rids.length && kuser.remote.fetch('vip', 0) >= svip && (card === undefined || kuser.card.hasCard(card));
