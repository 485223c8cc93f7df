/** @namespace campaign */
import { row } from '#engine/skins/skinned';
import { code } from '#framework/code';
import { def } from '#framework/def';
import { dispatchEvent } from '#framework/events';
import { kuser } from '#framework/kuser';
import { getCStr } from '#framework/lookups';
import { str_s } from '#framework/strings';
import { table } from '#framework/table';
import { Ground } from '#framework/text/quality';
import { getServerTime } from '#framework/time/serverTime';
import { WidgetItemEx } from '#items/cells/namedCells';
import { WidgetItem } from '#items/cells/widgetItem';
import { requestEachOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { setRareEffect } from '#ui/animation/heroEffects';
import { awardToItem } from '#ui/costs/awards';
import { showMessage } from '#ui/messages/prompts';
import { getItemRendererBg } from '#ui/pictures/listImages';
import { findAncestor } from '#ui/placing';
import { getItemIcon } from '#ui/rows/items';
import { tap } from '#ui/tap';
import { tellOfItems } from '#ui/tooltips/tellOfItems';
import { View } from '#ui/view';
import { ViewAgent } from '#ui/viewAgent';
import type { Mark } from './records.ts';

/**
 * Gives null for an unknown row, so callers read it with `?.` and fall back to defaults.
 */
const markOf = (group: number, id: number): Mark | null => table.getFromGroup('secretReward', group, id, null);

/**
 * Scale of the thing in a bubble whose mark is not valuable. Valuable ones stay at 1.
 */
const SMALL = 0.8;
/** A bubble, and what is in it. */
export class WidgetBubbleItem extends row<{ actId: number; id: number }>()('WidgetBubbleItem') {
  /**
   * The anchor is half the scaled size, so it has to be worked out after the scale is chosen. A
   * group 100 wide gets anchor 40 at scale 0.8, and 50 when the mark is valuable.
   */
  override dataChanged(): void {
    const { gpItem, gpMcRare, imBubble2 } = this;
    const mark = markOf(this.data.actId, this.data.id);
    // Only the first reward is shown. Without a row or a reward the id falls back to 0.
    const [thing = 0] = mark?.rewards[0] ?? [];
    const scale = mark?.isValuable ? 1 : SMALL;
    this.imItem.source = getItemIcon(thing);
    imBubble2.visible = !!mark?.isValuable;
    gpItem.scaleX = gpItem.scaleY = scale;
    this.anchorX = (gpItem.width * scale) / 2;
    this.anchorY = (gpItem.height * scale) / 2;
    setRareEffect(gpMcRare, table.get('item', thing, null) ?? {});
  }

  /**
   * Follows the scale that `dataChanged` has set, so it fits the bubble only once the row has its
   * data. A width of 100 gives 40 for a common mark and 50 for a valuable one.
   */
  getRadius(): number {
    return (this.gpItem.width * this.gpItem.scaleX) / 2;
  }
}

interface PoolRow {
  actId: number;
  rid: number;
  /** 1 still in the globe, 2 drawn */
  state: number;
}

export class WidgetSixMarkReward extends row<PoolRow>()('WidgetSixMarkReward') {
  constructor() {
    super();
    this.lsReward.itemRenderer = WidgetItem;
    // The ancestor is looked up at the tap, because the row has no parent yet while it is being
    // constructed.
    tap(this.btnGo, () => findAncestor(this, View)?.close());
  }

  override dataChanged(): void {
    const { actId, rid, state } = this.data;
    const rewards = markOf(actId, rid)?.rewards ?? [];
    // The first reward lends the row its name and description, while the list above them holds all
    // rewards. An unknown item leaves both texts empty.
    const item = table.get('item', rewards[0]?.[0] ?? 0, null);
    this.imBg.source = getItemRendererBg(this.itemIndex);
    this.lsReward.data = awardToItem(rewards);
    this.lbName.text = item?.name ?? '';
    this.lbDesc.text = item?.desc ?? '';
    // The button and the claimed sign exclude each other, as both hang on the one state.
    this.btnGo.visible = state === 1;
    this.imClaimed.visible = state === 2;
  }
}

interface Milestone {
  /** the activity */
  aId: number;
  /** the number of its rows */
  actId: number;
  rid: number;
  /** 1 waits, 2 not reached, 3 claimed */
  state: number;
}

export class WidgetSixMarkCharge extends row<Milestone>()('WidgetSixMarkCharge') {
  private readonly agent = new ViewAgent(this);

  constructor() {
    super();
    this.lsItem.itemRenderer = WidgetItemEx;
    tellOfItems(this.lsItem);
    tap(this.btnClaim, this.claim, this);
    tap(this.btnCharge, this.recharge, this);
  }

  override dataChanged(): void {
    const { agent, data } = this;
    const { aId, actId, rid, state } = data;
    // Rows are grouped by `actId`, the number from the configuration. The player's record and the
    // claim go by `aId` instead, and the two must not be swapped.
    const { desc = '', rewards = [], charge = 0 } = table.getFromGroup('rechargeReward', actId, rid);
    this.imBg.source = getItemRendererBg(this.itemIndex);
    this.lbDesc.text = desc;
    this.lsItem.data = awardToItem(rewards, Ground.dark);
    // One state drives all four parts: 1 shows the claim button with its dot, 2 the way to
    // recharge, 3 the claimed sign.
    this.btnClaim.visible = this.imDot.visible = state === 1;
    this.btnCharge.visible = state === 2;
    this.imClaimed.visible = state === 3;
    // A row can be given another milestone later. Without this the label would still follow the
    // earlier binding and its old `charge`.
    agent.clearBind();
    // The count comes live from the document, while `charge` is fixed for this milestone: 30
    // recharged of 100 reads 30/100 in the fallback text.
    agent.present(() =>
      agent.bind(kuser.remote.source<string>(`activity.${aId}.record.count`, 0), this.lbProgress, 'text', (count) =>
        str_s(getCStr('lbSixMarkCharged', '进度：{0}/{1}'), count, charge),
      ),
    );
  }

  /** What it shows then follows from the document. */
  private claim(): void {
    const { aId, rid } = this.data;
    // The request's `actId` takes the activity's id, not the field of the same name in the row's
    // data.
    requestEachOnce(route.claimActivity, { actId: aId, args: { type: 'rechargeClaim', id: rid } });
  }

  private recharge(): void {
    const activity = kuser.activityMan.getActivity(this.data.aId);
    const now = getServerTime();
    // Both ends belong to the span: with showTime 100 and endTime 200, a tap at 100 or 150 shows
    // the message, and one at 99 opens the recharge. An activity that is not found does not count
    // as over.
    const isOver = !!activity && now >= activity.showTime && now <= activity.endTime;
    if (isOver) showMessage(code.ACTIVITY_END);
    else dispatchEvent(def.OPEN_RECHARGE);
  }
}
