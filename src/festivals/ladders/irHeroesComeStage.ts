/** @namespace campaign */
import type { StageRow } from '#activity/fights/fightActivity';
import { skinned } from '#engine/skins/skinned';
import { kuser } from '#framework/kuser';
import { Step } from './steps.ts';

/**
 * The stage reached is read again whenever the row gets new data; without an activity or a record
 * it counts as 1.
 */
export class IrHeroesComeStage extends skinned(Step<{ td: StageRow; actId: number }>, 'IrHeroesComeStage') {
  override dataChanged(): void {
    const { td, actId } = this.data;
    this.show(td, actId, kuser.activityMan.getActivity(actId)?.fetch('record.stage', 1) ?? 1);
  }
}
