/** @namespace campaign */
import { NoopActivity } from '#activity/model/activity';
import { director } from '#framework/director';
import { Compose } from '#framework/values/compose';
import { lasting } from '#player/lasting';
import { PanelLanternFestivalHegemony } from './panelLanternFestivalHegemony.ts';
import { type LanternRecord, rewardsOf } from './records.ts';

/** Who wins on the lantern bridge goes along a track of rewards. */
export class LanternFestivalHegemonyAct extends NoopActivity {
  constructor(id: number) {
    super(id);
    const sources = { open: this.open, record: this.source<LanternRecord>('record', {}) };
    // Depends on the open state and the record, so a victory, a recharge or a claim changes the
    // number; closed, it is 0.
    this.setUp(
      lasting(new Compose<number, typeof sources>(sources, ({ open, record }) => (open ? this.waiting(record) : 0))),
    );
  }

  /**
   * Each step within the wins adds up to 2. With 3 wins, 6 recharged and the free gift of step 1
   * claimed, a step 1 that asks for 1 win and 6 adds 1 for its paid gift. A step 2 that asks for 3
   * wins and 30 adds 1 for its free gift, which makes 2.
   */
  private waiting({ winNum: wins = 0, chargeNum = 0, freeClaimd = {}, chargeClaimd = {} }: LanternRecord): number {
    return rewardsOf(this.id)
      .filter(({ winNum }) => winNum <= wins)
      .reduce((sum, { id, rechargeNum }) => {
        const isPaid = chargeNum >= rechargeNum && !chargeClaimd[id];
        return sum + Number(!freeClaimd[id]) + Number(isPaid);
      }, 0);
  }

  override onOpenPanel(): void {
    director.scene.push(new PanelLanternFestivalHegemony(this));
  }
}
