/** @namespace vis */
import { removeTweens } from '#engine/tween';
import { director } from '#framework/director';
import type { BattleArmy } from '../contracts/army.ts';
import { UnitAct } from '../contracts/unit.ts';
import { Fading } from './fading.ts';
import type { BossHpBase } from './widgetBossHp.ts';

/** The health of a whole army as that of one boss. What the widget shows glides after it. */
export class BossHp2 extends Fading {
  hp = 0;
  hpMax = 0;
  /** what is shown */
  hpc = 0;
  /** health a second */
  hpcVelo = 0;
  flagUp = false;

  constructor(
    readonly army: BattleArmy,
    readonly stack: number,
    readonly display: BossHpBase,
  ) {
    super();
  }

  /**
   * The dead are left out of both the health and its maximum.
   */
  private get living() {
    return Object.values(this.army.unitBySid).filter(({ currAct }) => currAct !== UnitAct.ACT_DEAD);
  }

  private sum(): number {
    return this.living.reduce((sum, { udata }) => sum + udata.hp, 0);
  }

  /** The widget catches up. */
  sync(): void {
    this.flagUp = true;
  }

  protected override onCreate(): void {
    const { display } = this;
    // Shown and real health begin equal, so nothing glides at the start.
    this.hp = this.hpc = this.sum();
    // The speed equals the maximum, so a full bar would take one second to empty.
    this.hpMax = this.hpcVelo = this.living.reduce((sum, { udata }) => sum + udata.hpMax, 0);
    display.setHpMax(this.hpMax, this.stack);
    display.hp = this.hp;
  }

  protected override onUpdate(): void {
    const hp = this.sum();
    if (hp !== this.hp) {
      this.hp = hp;
      this.sync();
    }
    if (!this.flagUp) return;
    const gap = hp - this.hpc;
    const step = this.hpcVelo * director.tickSec;
    // The last step lands exactly on the real health and stops the gliding. With a step of 20,
    // falling from 1000 to 950 shows 980, 960, then 950.
    this.flagUp = Math.abs(gap) > step;
    this.hpc = this.flagUp ? this.hpc + Math.sign(gap) * step : hp;
    this.display.hp = this.hpc;
  }

  protected override onDestroy(): void {
    // Fades begun by the base class run on the display and would otherwise outlive this entity.
    removeTweens(this.display);
  }
}
