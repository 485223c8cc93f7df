/** @namespace firstRecharge */
import { StateEnum } from '#activity/model/activityTimes';
import { offersOf } from '#activity/offers/offers';
import { config } from '#framework/config';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { addEventListener } from '#framework/events';
import { kex } from '#framework/kex';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { checkKexSDKName, isAudit } from '#framework/plat/editions';
import { Compose } from '#framework/values/compose';
import { type AnySource, DataSource } from '#framework/values/dataSource';
import { lasting } from '#player/lasting';
import { ACTVITY_ID1, ACTVITY_ID2, ACTVITY_ID3, followRecord, isUnfinished, isWaiting, standingIn } from './ladders.ts';
import { PanelFirstRecharge, PanelFirstRecharge3 } from './panelFirstRecharge.ts';

declare module '#framework/kuser' {
  interface User {
    firstRecharge: firstRechargeManager;
  }
}

/** What comes next, once the first offer was seen: the second only together with the first. */
const OPENING = 10000;
const OPENING_GIFT = 10004;
/** The button of this edition floats. */
const FLOATING = 'ombret';

const ladders = [ACTVITY_ID1, ACTVITY_ID2, ACTVITY_ID3];

const waitsIn = (activity: number): number => {
  const standing = standingIn(activity);
  return Number(offersOf(activity).some((offer) => isWaiting(standing, offer)));
};

/** What is given for the first payments. */
export class firstRechargeManager {
  /** the offers that follow were shown in this session */
  isShowAct = false;
  readonly lastOpenFirstRechargeTime = new DataSource(kuser.getData('popFirstRechargeTime', 0));
  /** dots of the tabs */
  readonly upTab1 = this.follow(() => waitsIn(ACTVITY_ID1));
  readonly upTab2 = this.follow(() => waitsIn(ACTVITY_ID2));
  readonly upTab3 = this.follow(() => waitsIn(ACTVITY_ID3));
  readonly upMain = this.follow(
    () => !this.lastOpenFirstRechargeTime.value || ladders.some((activity) => !!waitsIn(activity)),
  );
  /** the offer still has something to show */
  readonly dsShowFirst = this.follow(() => ladders.some((activity) => isUnfinished(standingIn(activity))));
  readonly hasRechagre = this.follow(() => (standingIn(ACTVITY_ID1).record.count ?? 0) > 0);

  constructor() {
    kuser.redot.firstRecharge = this.upMain as AnySource;
    kuser.open['activity-1'] = (checkKexSDKName(FLOATING) ? new DataSource(0) : this.dsShowFirst) as AnySource;
    addEventListener(def.openFirstRecharge, () => this.open());
    addEventListener(def.openActRecharge, openListed);
  }

  private follow<T>(evaluate: () => T): Compose<T> {
    return lasting(new Compose<T>([...ladders.map(followRecord), this.lastOpenFirstRechargeTime], evaluate));
  }

  private open(): void {
    if (isAudit()) return;
    const Panel = offersOf(ACTVITY_ID3).length ? PanelFirstRecharge3 : PanelFirstRecharge;
    const panel = new Panel(this);
    panel.byDestroy(() => kuser.isLoggedIn && this.showNext()); // the end of the session closes it, too
    director.scene.push(panel);
  }

  /** Once in a session: true when there is something. */
  showNext(): boolean {
    const [opening, gift] = [OPENING, OPENING_GIFT].map((id) => kuser.activityMan.getActivity(id));
    if (this.isShowAct || !opening?.open.value) return false;
    opening.openPanel();
    if (gift?.open.value) gift.invokeDisplay(); // not on a day for which the player has switched it off
    this.isShowAct = true;
    return true;
  }
}

/** The first of them that has something to say. */
function openListed(): void {
  if (config.useSdk && kex.is_available('is_aduit')) return;
  getConst<readonly number[]>('ENTER_OPEN_CHARGE_ACT_IDS', []).some((id) => {
    const activity = kuser.activityMan.getActivity(id);
    return activity?.state === StateEnum.ACTIVE && activity.invokeDisplay();
  });
}
