/** @namespace global */
import type { Activity } from '#activity/model/activity';
import type { ItemTap } from '#engine/lists/list';
import { row } from '#engine/skins/skinned';
import { code } from '#framework/code';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { kuser } from '#framework/kuser';
import { pub } from '#framework/pub';
import { str } from '#framework/strings';
import { duration2dhms } from '#framework/time/durations';
import { getServerTime, OneSecond } from '#framework/time/serverTime';
import { missing } from '#shop/vip/progress';
import { getIcon } from '#ui/icons';
import { panel } from '#ui/panel';
import { itemTap, tap } from '#ui/tap';
import { hoverItem } from '#ui/tooltips/hoverItem';
import { ViewAgent } from '#ui/viewAgent';
import type { HeroRecord } from '../fetterHero/records.ts';
import { type Candidate, IrSelectHeroGiftHero } from './irSelectHeroGiftHero.ts';

const COLOUR = { reached: 0x0874d2, missing: 0x744c2d };
/** Where words are long. */
const SMALL = 24;

/** One of the gifts: the id of its activity. */
export class WidgetSelectHeroGift extends row<number>()('WidgetSelectHeroGift') {
  private readonly agent = new ViewAgent(this);
  private candidates: Candidate[] = [];
  /**
   * Place in candidates, and also what the confirmation sends to the server as the choice.
   */
  private chosen = 0;
  /**
   * What a tap on the button means; showState sets it and act reads it.
   */
  private isClaiming = false;
  private timer?: number;

  constructor() {
    super();
    if (pub.isLongLauage) this.lbRecharge.size = SMALL;
    this.ls.itemRenderer = IrSelectHeroGiftHero;
    itemTap(this.ls, (touched: ItemTap<Candidate>) => this.choose(touched));
    tap(this.bn, this.act, this);
  }

  /**
   * Looked up on each use, since a row can be given another gift. The activity must exist: the
   * cast hides a missing one.
   */
  private get activity(): Activity {
    return kuser.activityMan.getActivity(this.data) as Activity;
  }

  /**
   * The gift brings all its candidates, so there is nothing to choose: none is marked, a tap only
   * tells of the item, and the claim needs no confirmation.
   */
  private get isForAll(): boolean {
    return !!this.activity.cdata.customCfg?.all;
  }

  override dataChanged(): void {
    const { activity, agent, isForAll } = this;
    const { clientRes = [], customCfg } = activity.cdata;
    // The first picture is the title; the others belong to the heroes by position. Of three
    // pictures, the second goes to the first hero and the third to the second.
    const [title, ...pictures] = clientRes;
    this.imTitle.source = getIcon(title);
    this.imBg.source = isForAll ? 'CSYXLB-UID01_png' : 'JXYXLB-UID02_png';
    this.lbAll.visible = isForAll;
    // A reused row would otherwise keep the place chosen in the last gift. The first candidate is
    // marked below to match.
    this.chosen = 0;
    this.candidates = (customCfg?.hids ?? []).map((hid, i) => ({
      ...{ hid, src: pictures[i], selected: !isForAll && i === 0 },
    }));
    this.ls.data = this.candidates;
    agent.present(() => {
      // Bindings and timer of the gift shown before must go first, or its changes would still
      // redraw this row.
      agent.clearBind();
      agent.clearInterval(this.timer);
      agent.bindWithFunc(activity.source<HeroRecord>('record', {}), () => this.showState(), false);
      // The record can change without moving the dot, for instance when a recharge falls short, so
      // both are followed.
      agent.bindWithFunc(activity.up, () => this.showState());
      this.timer = agent.setInterval(this.countDown, this, OneSecond);
      // The first tick comes only after a second; until then the label would show an old time.
      this.countDown();
    });
  }

  private countDown(): void {
    const rest = this.activity.endTime - getServerTime();
    if (rest <= 0) this.agent.clearInterval(this.timer);
    this.lbTime.text = rest > 0 ? duration2dhms(rest) : str('lbActivityEnd');
  }

  /**
   * There are three cases. Something waits: the button claims. Not enough recharged: the button
   * leads to the recharge, and the text says how much is missing. Enough recharged but nothing
   * waiting, as after a claim: both text and button are hidden.
   */
  private showState(): void {
    const { activity, bn, isForAll, lbRecharge } = this;
    const { recharge = 0 } = activity.cdata.customCfg ?? {};
    const count = activity.fetch('record.count', 0);
    const waits = !!activity.up.value;
    // Stays true after the claim, too, so a finished gift does not fall back to asking for a
    // recharge.
    this.isClaiming = waits || count >= recharge;
    if (this.isClaiming) {
      lbRecharge.text = str('lbConditionOkSelectHero');
      lbRecharge.textColor = COLOUR.reached;
      lbRecharge.visible = waits && !isForAll;
      bn.visible = waits;
      bn.skin = 'BtnBlue1';
      bn.text = str('lbClaim');
    } else {
      lbRecharge.text = str('lbFetterHeroRecharge', missing(recharge, count));
      lbRecharge.textColor = COLOUR.missing;
      lbRecharge.visible = bn.visible = true;
      bn.skin = 'BtnYellow1';
      bn.text = str('lbCommonRecharge');
    }
  }

  /** A second tap on the chosen one tells of him. */
  private choose({ item, itemIndex, itemRenderer }: ItemTap<Candidate>): void {
    if (item.selected || this.isForAll) {
      hoverItem(itemRenderer, item.hid);
      return;
    }
    this.chosen = itemIndex;
    // Exactly one may be marked, so the others are cleared in the same pass. The list still holds
    // the same objects and is given no new data, which is why the rows are redrawn by hand.
    for (const [i, candidate] of this.candidates.entries()) candidate.selected = i === itemIndex;
    for (const cell of this.ls.rows) cell.dataChanged();
  }

  private act(): void {
    const { activity, candidates, chosen } = this;
    // The order matters: a gift that is not yet reached leads to the recharge, whatever kind it
    // is. Only a gift with a choice goes on to the confirmation.
    if (!this.isClaiming) dispatchEvent(def.OPEN_RECHARGE);
    else if (this.isForAll) activity.requestOnce(1);
    else director.scene.push(new PanelSelectHeroGiftConfirm(candidates[chosen], activity, chosen));
  }
}

/** The choice is for good. */
export class PanelSelectHeroGiftConfirm extends panel('PanelSelectHeroGiftConfirm') {
  /**
   * The index must belong to this candidate: the panel shows the one and sends the other.
   */
  constructor(
    private readonly candidate: Pick<Candidate, 'hid' | 'src'>,
    private readonly activity: Activity,
    private readonly index: number,
  ) {
    super();
  }

  override onCreate(): void {
    const { activity, candidate, index } = this;
    // A copy, so the mark set here does not reach the candidate in the row behind.
    this.wgtHero.data = { ...candidate, selected: true };
    tap(this.bnCancel, () => this.close());
    tap(this.bnClaim, () =>
      activity.requestOnce(index, ({ code: result }) => {
        // After a refusal the panel stays open, and the choice can be sent again.
        if (result === code.OK) this.close();
      }),
    );
  }
}
