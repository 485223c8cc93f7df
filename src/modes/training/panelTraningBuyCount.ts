/** @namespace ktrain */
import { def } from '#framework/def';
import { dispatchEvent } from '#framework/events';
import { noop } from '#framework/helpers/shared';
import { kuser } from '#framework/kuser';
import { pub } from '#framework/pub';
import { str } from '#framework/strings';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { getCurrPrivilege } from '#player/privilege';
import { sellAttempts } from '#ui/common/sellAttempts';
import { costOfPurchases } from '#ui/common/steppedCost';
import { IsIOSPay } from '#ui/device/channels';
import { panel } from '#ui/panel';
import { tap } from '#ui/tap';
import { type LadderKind, rowOf } from './ladders.ts';

const CARDS: Readonly<Record<LadderKind, string>> = {
  1: 'SLC-XTC-XC03_png',
  2: 'SLC-XTC-XC02_png',
  3: 'SLC-XTC-XC01_png',
};
const LONG_WORDS = 20;

/** More fights on a ladder for today, and the card that brings some every day. */
export class PanelTraningBuyCount extends panel('PanelTraingBuyCount') {
  constructor(
    private readonly season: number,
    private readonly type: LadderKind,
  ) {
    super();
  }

  override onCreate(): void {
    const { type, lbTips } = this;
    const { cost: prices } = rowOf(this.season, type);
    const most = getCurrPrivilege().get(`traingTime_${type}`) ?? 0;
    const bought = kuser.remote.fetch(`counter.today.training.${type}.buyNum`, 0);
    this.imCard.source = CARDS[type];
    lbTips.text = str(`lbTrainingAddTips${type}`);
    if (pub.isLongLauage) lbTips.size = LONG_WORDS;
    this.lbContent.text = str('arenaBuyCount', most);
    this.btnForward.visible = !IsIOSPay();
    tap(this.btnForward, this.onForward, this);
    sellAttempts(this, {
      most: () => most,
      cost: costOfPurchases(def.ITEM_DIAMOND, prices, bought),
      buy: (num, done) => requestOnce(route.trainingBuyTimes, { type, num }, done),
      refuse: noop,
    }).begin();
  }

  onForward(): void {
    const { forward, args = [] } = rowOf(this.season, this.type);
    this.close();
    dispatchEvent(forward, ...args);
  }
}
