/** @namespace vis */
import { Entity } from '#framework/entities/entity';
import type { BattleUnit } from '../contracts/unit.ts';

/**
 * The bar above a unit. The unit makes it, adds it to the container of `director.scene`, and tells it the new numbers.
 * Still to be written: nothing is seen of it yet.
 */
export class HudStd extends Entity {
  setTarget(_unit: BattleUnit, _isFriend: boolean): void {}
  hurt(_hp: number): void {}
  heal(_hp: number): void {}
  setSp(_sp: number): void {}
  setHpMax(_hpMax: number): void {}
  fadeIn(): void {}
  fadeOut(): void {}
  protected override onCreate(): void {}
  protected override onDestroy(): void {}
}
