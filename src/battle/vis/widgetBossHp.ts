/** @namespace vis */
import { Component } from '#engine/display/component';
import { skinned } from '#engine/skins/skinned';
import { toPercent } from '#framework/helpers/numbers';
import { str } from '#framework/strings';
import { LIFE_WIDTH, showBossLife } from './bossLife.ts';

/** A life that is shown as several bars, one upon the other. */
export abstract class BossHpBase extends Component {
  hpMax = 0;
  stack = 1;
  /** health of one bar */
  oneHp = 0;
  private shown = 0;

  get hp(): number {
    return this.shown;
  }
  set hp(hp: number) {
    this.shown = hp;
    this.update();
  }

  setHpMax(hpMax: number, stack = 1): void {
    this.hpMax = hpMax;
    this.stack = stack;
    this.oneHp = hpMax / stack;
  }

  protected abstract update(): void;
}

/** The life of a boss, and what the player has taken of it so far. */
export class WidgetBossHp extends skinned(BossHpBase, 'WidgetBossHp') {
  /** of one bar */
  readonly hpWidth = LIFE_WIDTH;

  protected override update(): void {
    showBossLife(this, this.hp, this.hpMax, this.stack);
  }

  setHurt(damage: number): void {
    const { hpMax } = this;
    this.lbHurt.text = str('lbBattleDamage', Math.floor(damage));
    this.lbHurtRate.text = str('lbBattleDamageRate', hpMax ? toPercent(damage / hpMax) : '0%');
  }
}
