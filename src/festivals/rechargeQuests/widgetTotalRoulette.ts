/** @namespace campaign */
import { row } from '#engine/skins/skinned';
import { code } from '#framework/code';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { Ground } from '#framework/text/quality';
import { WidgetItemEx } from '#items/cells/namedCells';
import { requestEachOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { awardToItem } from '#ui/costs/awards';
import { doForward } from '#ui/rows/forward';
import { tap } from '#ui/tap';
import { tellOfItems } from '#ui/tooltips/tellOfItems';

export interface RechargeQuest {
  actId: number;
  rid: number;
  /** what has been recharged */
  count: number;
  /** 1 not reached, 2 to claim, 3 claimed */
  state: number;
}

/**
 * Names of the skin's states, in the order of the quest's state, which starts at 1.
 */
const STATES = ['going', 'claim', 'done'];
const GROUNDS = ['list_bd_2_png', 'list_bd_1_png'];
const CLAIM = 2;
const RECHARGE = 102;
/** Cells with names below them are higher than others. */
const WITH_NAMES = 0.58;

/** A sum to recharge, and what it brings. */
export class WidgetTotalRoulette extends row<RechargeQuest>()('WidgetTotalRecharge') {
  constructor() {
    super();
    this.lsClaim.itemRenderer = WidgetItemEx;
    this.lsClaim.scaleX = this.lsClaim.scaleY = WITH_NAMES;
    tellOfItems(this.lsClaim);
    this.btnRecharge.text = str('lbGoto');
    // This button does not pay by itself; it leads the player on to another place.
    tap(this.btnRecharge, () => doForward(RECHARGE));
    tap(this.btnClaim, this.claim, this);
  }

  override dataChanged(): void {
    const { actId, rid, count, state } = this.data;
    // An activity may borrow the quests of another group through its data field; without one, its
    // own id is the group.
    const { data: group = actId } = table.get('activity', actId);
    const { desc = '', fixedReward = [], count: target } = table.getFromGroup('activityReward', group, rid);
    this.lbDesc.text = desc;
    // The quality colours are chosen for the ground behind them, which is lighter while the quest
    // can be claimed.
    this.lsClaim.data = awardToItem(fixedReward, state === CLAIM ? Ground.paper : Ground.dark);
    // Even and odd quest ids take turns with the two grounds.
    this.imBg.source = GROUNDS[rid % 2];
    this.lbProgress.text = `${count}/${target}`;
    // State 2 picks index 1, which is claim.
    this.currentState = STATES[state - 1];
  }

  /**
   * The data is remembered before the request, because the row may show another quest when the
   * answer comes. Only on success, and with the same data still in place, does the row turn to
   * done; the state inside the data is left alone.
   */
  private claim(): void {
    const { data } = this;
    requestEachOnce(route.claimQuestActivity, { actId: data.actId, qid: data.rid }, ({ code: result }) => {
      if (result === code.OK && this.data === data) this.currentState = STATES[2];
    });
  }
}
