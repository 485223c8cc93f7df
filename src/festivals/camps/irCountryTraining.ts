/** @namespace global */
import { row, skinned } from '#engine/skins/skinned';
import { kuser } from '#framework/kuser';
import type { DataSource } from '#framework/values/dataSource';
import { ViewAgent } from '#ui/viewAgent';
import { Step } from '../ladders/steps.ts';
import type { CampStage } from './countryTraining.ts';

interface Flag {
  icon?: string;
  redotSrc?: DataSource<number>;
  /** the faction */
  slot: number;
}

export class IrCountryTrainingFlag extends row<Flag>()('IrCountryTrainingFlag') {
  private readonly agent = new ViewAgent(this);

  /**
   * Runs again whenever the list gives the row another faction, so nothing of the former one may
   * stay.
   */
  override dataChanged(): void {
    const { icon, redotSrc } = this.data;
    this.imgFlag.source = icon;
    this.imDot.visible = false;
    // Without clearing first, the source of the former faction would go on switching this dot.
    this.agent.present(() => {
      this.agent.clearBind();
      if (redotSrc) this.agent.bind(redotSrc, this.imDot, 'visible', Boolean);
    });
  }
}

export class IrCountryTrainingItem extends skinned(Step<{ actId: number; cdata: CampStage }>, 'IrCountryTrainingItem') {
  override dataChanged(): void {
    const { actId, cdata } = this.data;
    // The number of the last stage cleared, or 0. After 4 the next one is 5, and that is what
    // `show` gets.
    const cleared = kuser.activityMan.getActivity(actId)?.fetch(`record.stage.${cdata.country}`, 0) ?? 0;
    this.show(cdata, actId, cleared + 1);
  }
}
