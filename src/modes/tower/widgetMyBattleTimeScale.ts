/** @namespace killGeneral */
import { WidgetTimeScale } from '#battle/scenes/widgetTimeScale';
import { TowerGate } from './towerGate.ts';

/** In fights of the tower, their own progress opens the highest speed. */
export class WidgetMyBattleTimeScale extends WidgetTimeScale {
  protected override gateFor(): TowerGate {
    return new TowerGate();
  }
}
