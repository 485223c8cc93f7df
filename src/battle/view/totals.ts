/** Damage and time of all fights that follow one another on a view. */
import { DataSource } from '#framework/values/dataSource';
import type { RunningBattle } from '../contracts/battle.ts';

export class Totals {
  readonly totalDamage = new DataSource(0);
  prevDamage = 0;
  currDamage = 0;
  totalTime = 0;
  prevTime = 0;
  currTime = 0;
  private battle: RunningBattle | null = null;
  private readonly onDamage = (damage: number) => {
    this.currDamage = damage;
    this.totalDamage.value = this.prevDamage + damage;
  };

  /** What the fight before has brought is kept. */
  follow(battle: RunningBattle | null): void {
    // Has to come before the new battle is set, because leave() takes the watch off the old one
    // and adds its share to the sums.
    this.leave();
    this.battle = battle;
    battle?.totalDamage.addWatch(this.onDamage);
  }

  leave(): void {
    // A second call in a row adds nothing, since the battle is already null.
    if (!this.battle) return;
    this.battle.totalDamage.removeWatch(this.onDamage);
    this.prevDamage += this.currDamage;
    this.prevTime += this.currTime;
    this.currDamage = 0;
    this.currTime = 0;
    this.battle = null;
  }

  update(): void {
    if (!this.battle) return;
    this.currTime = this.battle.timer;
    // After fights of 30 and 20 seconds prevTime is 50, so a timer of 5 gives 55.
    this.totalTime = this.prevTime + this.currTime;
  }

  clearDamage(): void {
    this.prevDamage = 0;
    this.currDamage = 0;
    this.totalDamage.value = 0;
  }

  clearTime(): void {
    this.prevTime = 0;
    this.currTime = 0;
    this.totalTime = 0;
  }
}
