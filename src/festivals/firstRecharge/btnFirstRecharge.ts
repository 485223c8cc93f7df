/** @namespace firstRecharge */
import { widget } from '#engine/skins/skinned';
import { def } from '#framework/def';
import { dispatchEvent } from '#framework/events';
import { kuser } from '#framework/kuser';
import { duration2mmssms } from '#framework/time/durations';
import { getServerTime, OneMinute } from '#framework/time/serverTime';
import { IsIOSPay } from '#ui/device/channels';
import { tap } from '#ui/tap';
import { ViewAgent } from '#ui/viewAgent';
import { showArmature } from '#ui/widgets/showArmature';

const HURRY = 30 * OneMinute;
const TICK = 200;
/** In `tempData`: the cards were shown since the login. In `localData`: the offer needs no pop-up of its own any more. */
const POPPED = 'firstRechargePop';
const QUIET = 2 * OneMinute;

/** Leads to the offer for the first purchase. A newcomer sees how long it takes until nobody hurries him. */
export class BtnFirstRecharge extends widget('BtnFirstRecharge') {
  private readonly agent = new ViewAgent(this);

  constructor() {
    super();
    for (const part of [this.gpButton, this.gpContent]) tap(part, this.open, this);
  }

  onCreate(): void {
    const { agent } = this;
    for (const group of [this.gpCardAni1, this.gpCardAni2]) showArmature(group, 'shouchong1');
    showArmature(this.gpAni, 'shouchong2');
    const { dsShowFirst, upMain, hasRechagre } = kuser.firstRecharge;
    agent.bind(dsShowFirst, this, 'visible', (isShown) => !!isShown && !IsIOSPay());
    for (const dot of [this.imDot1, this.imDot2]) agent.bind(upMain, dot, 'visible', Boolean);
    const isNews = !hasRechagre.value && !kuser.tempData.get(POPPED, 0);
    if (isNews) kuser.tempData.set(POPPED, 1);
    this.showCards(isNews);
    const timer: number = agent.setInterval(() => this.countDown() || agent.clearInterval(timer), null, TICK);
    this.countDown();
  }

  /** Whether there is anything left to count. */
  private countDown(): boolean {
    const rest = HURRY - (getServerTime() - kuser.createTime);
    const isCounting = rest > 0;
    this.gpContent.visible = isCounting;
    this.gpButton.visible = !isCounting;
    if (isCounting) this.lbCdTime.text = duration2mmssms(rest);
    return isCounting;
  }

  private showCards(isShown: boolean): void {
    this.gpCard1.visible = this.gpCard2.visible = isShown;
  }

  private open(): void {
    this.showCards(false);
    kuser.localData.set(POPPED, getServerTime() + QUIET);
    dispatchEvent(def.openFirstRecharge);
  }
}
