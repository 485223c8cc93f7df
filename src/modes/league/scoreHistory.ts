/** Score and land as they are, and as they were before the last fight: the league's panel moves from there. */
import { kuser } from '#framework/kuser';
import { Compose } from '#framework/values/compose';
import { stepsOf } from './records.ts';

type Pair = [now: number, before?: number];

const area = (): number => kuser.remote.fetch('hegemony.area', 1);
const season = (): number => kuser.remote.fetch('hegemony.season', 1);

export class ScoreHistory {
  scores: Pair = [0];
  areas: Pair = [1];
  /** he has come to a land that he had not seen */
  openArea = false;
  /** his best score has reached another step */
  openScore = false;

  private highest = area();
  private seasonEnd = kuser.remote.fetch('hegemony.endTime', 0);
  private isBegun = false;
  private readonly seen = new Set<number>();
  private readonly followed: Compose<unknown>[];

  constructor() {
    const { remote } = kuser;
    const follow = (sources: object, call: () => unknown) => new Compose<unknown>(sources, call).forever();
    this.followed = [
      follow([remote.source('hegemony.score', 0), remote.source('hegemony.endTime', 0)], () => this.moveOn()),
      follow([remote.source('hegemony.area', 1)], () => this.lookAtArea()),
      follow([remote.source('hegemony.topScore', 0)], () => this.lookAtSteps()),
    ];
    this.openScore = false; // so far he has seen them all
  }

  stopWatch(): void {
    for (const source of this.followed) source.stopWatch();
  }

  /** The panel has shown the way that he has come. */
  catchUp(): void {
    this.scores[1] = this.scores[0];
    this.areas[1] = this.areas[0];
  }

  private moveOn(): void {
    const score = kuser.remote.fetch('hegemony.score', 0);
    const end = kuser.remote.fetch('hegemony.endTime', 0);
    if (!this.isBegun) {
      this.isBegun = true;
      this.scores = [score];
      this.areas = [area()];
    } else if (end !== this.seasonEnd) {
      // he begins anew: nothing of this was won
      this.scores = [score, score];
      this.areas = [area(), area()];
      this.openArea = false;
      this.highest = area();
    } else {
      this.scores = [score, this.scores[0]];
      this.areas = [area(), this.areas[0]];
    }
    this.seasonEnd = end;
  }

  private lookAtArea(): void {
    if (area() > this.highest) this.openArea = true;
    this.highest = Math.max(this.highest, area());
  }

  /** Steps of equal score count once. */
  private lookAtSteps(): void {
    const best = kuser.remote.fetch('hegemony.topScore', 0);
    for (let land = 1; land <= area(); land++) {
      for (const { score } of stepsOf(land, season())) {
        if (best < score || this.seen.has(score)) continue;
        this.seen.add(score);
        this.openScore = true;
      }
    }
  }
}
