/** @namespace revolt */
import { def } from '#framework/def';
import { dispatchEvent } from '#framework/events';
import { BossResult } from './bossResult.ts';

/** After a fight against the boss of the whole world. */
export class PanelRevoltBattleResult2 extends BossResult {
  protected override goOn(): void {
    dispatchEvent(def.OPEN_REVOLT);
  }
}
