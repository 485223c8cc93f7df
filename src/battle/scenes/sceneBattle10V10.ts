/**
 * Two teams a side, with a head for each player.
 *
 * @namespace battle
 */
import { batttle10V10PosConst } from '../army/positions.ts';
import { ARMY_FORM_TYPE } from '../contracts/army.ts';
import { ReplayScene } from './replayScene.ts';
import type { WidgetBattle10V10Head } from './widgetBattle10V10Head.ts';

/** 1 and 2 attack, 3 and 4 defend. */
export interface SceneBattle10V10 {
  widgetHead1: WidgetBattle10V10Head;
  widgetHead2: WidgetBattle10V10Head;
  widgetHead3: WidgetBattle10V10Head;
  widgetHead4: WidgetBattle10V10Head;
}

export class SceneBattle10V10 extends ReplayScene {
  protected override readonly formType = ARMY_FORM_TYPE.TEN_V_TEN;
  protected getBattlePos = batttle10V10PosConst;
}
