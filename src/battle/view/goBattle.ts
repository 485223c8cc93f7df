/** @namespace battle */
import { Action, type ActionCallback } from '#framework/actions/action';
import { type BattleArmy, VELO_WALK } from '../contracts/army.ts';
import type { BattleConfig } from '../contracts/battle.ts';
import { whenFiguresLoaded } from './whenFiguresLoaded.ts';

/** Both armies walk to where they will fight. */
export class GoBattle extends Action {
  /**
   * Armies that have not arrived yet; the one that brings it to zero ends the action.
   */
  private onTheirWay = 0;
  private stopWaiting?: () => void;

  constructor(
    private readonly config: BattleConfig,
    callback?: ActionCallback,
  ) {
    super(callback);
  }

  /**
   * Either side may be null, and is then left out of the count and of every loop.
   */
  private get armies(): BattleArmy[] {
    return [this.config.attackArmy, this.config.defendArmy].filter((army) => army !== null);
  }

  /** Nobody sets off while his figure is still on its way to the player. */
  protected override onStart(): void {
    this.stopWaiting = whenFiguresLoaded(this.config.data, () => this.setOff());
  }

  private setOff(): void {
    const { attackPos, attackDir, defendPos, defendDir } = this.config.battlePos;
    const { attackArmy, defendArmy } = this.config;
    // Counted before setFollow is called, so that the number is right whenever an arrival is
    // reported.
    this.onTheirWay = this.armies.length;
    for (const army of this.armies) army.setVelo(VELO_WALK);
    attackArmy?.setFollow(attackPos, attackDir, () => this.onArrival());
    defendArmy?.setFollow(defendPos, defendDir, () => this.onArrival());
    // Without armies no arrival would ever be reported, so the action has to end here.
    if (!this.onTheirWay) this.finish();
  }

  private onArrival(): void {
    // With two armies the first arrival leaves 1 and returns; the second leaves 0, and both stand
    // idle together.
    if (--this.onTheirWay) return;
    for (const army of this.armies) army.setIdle();
    this.finish();
  }

  protected override onCancel(): void {
    // Otherwise figures that load later could still set the armies off after the cancel.
    this.stopWaiting?.();
    for (const army of this.armies) army.setIdle();
  }

  protected override onDestroy(): void {
    for (const army of this.armies) army.setVelo(VELO_WALK);
  }
}
