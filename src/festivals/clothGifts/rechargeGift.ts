/** @namespace campaign */
import { NoopActivity } from '#activity/model/activity';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { diffDay, getServerEndOfDay } from '#framework/time/serverDay';
import { getServerTime } from '#framework/time/serverTime';
import { Compose } from '#framework/values/compose';
import { type AnySource, DataSource } from '#framework/values/dataSource';
import { lasting, lastingWatch } from '#player/lasting';
import { PanelRechargeGift } from './panelRechargeGift.ts';
import { type Claimed, standingOn } from './tiers.ts';

export class RechargeGiftAct extends NoopActivity {
  /** its day, from 1 */
  readonly dsCday = new DataSource(1);
  /** the tier that is sold; 0 for none */
  readonly dsGrade = new DataSource(1);
  /** 1 when all gifts of the day are bought */
  readonly dsTodayClear = new DataSource(0);

  constructor(id: number) {
    super(id);
    const sources = { isTime: this.timeOpen, grade: this.dsGrade };
    this.setOpen(
      lasting(new Compose<number, typeof sources>(sources, ({ isTime, grade }) => (isTime ? grade : 0))) as AnySource,
    );
    lastingWatch(this.dataSource, () => this.updateDs());
    this.setZeroTimeUpdate();
  }

  updateDs(): void {
    const now = getServerTime();
    const isRunning = now >= this.beginTime && now <= this.endTime;
    const claim = this.fetch<Claimed | undefined>('record.claim', undefined);
    if (isRunning) this.dsCday.value = diffDay(now, this.beginTime) + 1;
    if (isRunning && claim) {
      const { grade, isClear } = standingOn(this.id, this.dsCday.value, claim);
      this.dsTodayClear.value = Number(isClear);
      this.dsGrade.value = grade;
    } else {
      if (isRunning) this.dsTodayClear.value = 1;
      this.dsGrade.value = 0;
    }
  }

  /** Each midnight has other gifts. */
  setZeroTimeUpdate(): void {
    const midnight = getServerEndOfDay() - getServerTime();
    kuser.collector.setTimeout(
      () => {
        this.updateDs();
        this.setZeroTimeUpdate();
      },
      null,
      midnight,
    );
  }

  override onOpenPanel(): void {
    director.scene.push(new PanelRechargeGift(this));
  }
}
