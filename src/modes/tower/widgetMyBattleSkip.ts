/** @namespace killGeneral */
import { widget } from '#engine/skins/skinned';
import { noop } from '#framework/helpers/shared';
import { toastRaw } from '#ui/messages/toast';
import { tap } from '#ui/tap';
import { TowerGate } from './towerGate.ts';

/** Jumps to the end of a fight of the tower. */
export class WidgetMyBattleSkip extends widget('WidgetSkip') {
  /** false: there is nothing left to skip */
  mayAct: () => boolean = () => true;
  private readonly gate = new TowerGate();
  private act: () => unknown = noop;

  constructor() {
    super();
    this.gpCost.visible = false;
    this.lbSkipCondition.text = this.gate.condition;
    this.lbSkipCondition.visible = !this.gate.isOpen;
    tap(this.bnSkip, this.skip, this);
  }

  setKey(_key: string, act: () => unknown): void {
    this.act = act;
  }

  private skip(): void {
    if (!this.gate.isOpen) toastRaw(this.gate.condition);
    else if (this.mayAct()) this.act();
  }
}
