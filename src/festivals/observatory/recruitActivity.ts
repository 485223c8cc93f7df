/**
 * Guests of the observatory: for some days a pool of its own offers heroes, equipment, runes or gems.
 *
 * @namespace campaign
 */
import { PanelCampainEmpty } from '#activity/hubs/panelCampainEmpty';
import type { DrawLog } from '#activity/logs/logItems';
import { NoopActivity } from '#activity/model/activity';
import { StateEnum } from '#activity/model/activityTimes';
import { ActivityGroup } from '#activity/model/groups';
import type { TabDescriptor } from '#activity/model/tabs';
import { code } from '#framework/code';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { when } from '#framework/events';
import { noop } from '#framework/helpers/shared';
import { kuser } from '#framework/kuser';
import { getServerTime } from '#framework/time/serverTime';
import { Compose } from '#framework/values/compose';
import { type AnySource, DataSource } from '#framework/values/dataSource';
import { network } from '#net/network';
import type { Answer, ReplyTo } from '#net/reply';
import { route } from '#net/route';
import { lasting, lastingWatch } from '#player/lasting';
import { costOf } from '#summon/pools';
import { poolRow } from '#summon/prices';
import { checkItemCost } from '#ui/costs/checkCost';
import type { ItemCount } from '#ui/rows/items';
import { PanelRecruitActivity } from './panelRecruitActivity.ts';
import type { GuestRecord } from './records.ts';
import { goodsOf, isWaiting, milestonesOf } from './rows.ts';

type Called = Answer<ReplyTo<typeof route.recruit>>;

/**
 * The model of one event. It reads the player's record, keeps the two counts from which its dot is
 * made, and sends the requests of the panels. The panels bind to its sources instead of being told
 * of changes.
 */
export class RecruitActivity extends NoopActivity {
  /** gifts that are reached and not claimed */
  readonly upReward = new DataSource(0);
  /** 1 while something at the inn can be paid */
  readonly upShop = new DataSource(0);

  constructor(id: number) {
    super(id);
    this.updataRewardDs();
    const [first] = goodsOf(id);
    // The price of the first good stands for the currency of the inn: when the player's amount of
    // it changes, the goods within reach are counted again.
    if (first) lastingWatch(kuser.inventory.getItemClass(first.price[0][0]).cntSrc, () => this.updateUpShop());
    this.setUp(this.makeDot());
  }

  get poolId(): number {
    return Number(this.cdata.customCfg?.recruitId);
  }

  /**
   * A player without a record gets an empty one, so readers only need defaults for its fields.
   */
  get record(): GuestRecord {
    return this.fetch<GuestRecord>('record', {});
  }

  /**
   * Adds up all that waits for the player: 2 free pulls, 1 gift, enough items for a single pull
   * and something to buy at the inn give 2 + 1 + 1 + 1 = 5. While the event is not open the sum is
   * 0, whatever waits.
   */
  private makeDot(): AnySource {
    const [order, price] = costOf(poolRow(this.poolId), 1);
    const sources = {
      open: this.open,
      free: kuser.remote.source(`recruit.${this.poolId}.freeCount`, 0),
      gifts: this.upReward,
      orders: kuser.inventory.getItemClass(order).cntSrc,
      shop: this.upShop,
    };
    const dot = new Compose<number, typeof sources>(sources, ({ open, free, gifts, orders, shop }) =>
      open ? free + gifts + Number(orders >= price) + shop : 0,
    );
    return lasting(dot) as AnySource;
  }

  /**
   * With 56 pulls, marks at 10, 50 and 100 and the first one claimed, the value is 1. It is not
   * bound to the record, so it has to be called after whatever changes pulls or claims.
   */
  updataRewardDs(): void {
    const { record } = this;
    this.upReward.value = milestonesOf(this.cdata.data).filter((row) => isWaiting(row, record)).length;
  }

  updateUpShop(): void {
    const { shops = {} } = this.record;
    // A good without an entry counts as sold out. The stock is tested first, so the price is
    // looked at only for goods that are left.
    const isWithinReach = ({ id, price }: { id: number; price: readonly ItemCount[] }) =>
      (shops[id]?.count ?? 0) >= 1 && checkItemCost(price[0], undefined, undefined, false);
    this.upShop.value = Number(goodsOf(this.id).some(isWithinReach));
  }

  // What the player asks for

  /** `callback` hears of each reply, and also when the same is on its way already. */
  doRecruit(_pool: number, isUseItem: number, count: number, callback: Called): void {
    const isSent = this.requestOnce({ type: 'recruit', count, isUseItem }, (reply) => {
      // The gifts are counted before the callback runs, so whoever is called finds the new value.
      if (!reply.code) this.updataRewardDs();
      callback(reply);
    });
    if (!isSent) callback({ code: code.FAIL });
  }

  /**
   * A refused claim changes nothing and `done` is not called. The pool is not needed, since the
   * request goes out for this activity.
   */
  doGetReward(_pool: number, id: number, done: () => unknown = noop): void {
    this.requestOnce({ type: 'claimReward', id }, (reply) => {
      if (reply.code) return;
      done();
      this.updataRewardDs();
    });
  }

  /**
   * `success` is called only when the purchase went through, `completion` after it and after a
   * refusal too. If `actId` names an activity that is not known, nothing is sent and neither is
   * called.
   */
  doShop(
    actId: number,
    shopId: number,
    count: number,
    success: () => unknown = noop,
    completion: () => unknown = noop,
  ): void {
    const activity = actId === this.id ? this : kuser.activityMan.getActivity(actId);
    activity?.requestOnce({ type: 'claimShop', shopId, count }, (reply) => {
      if (!reply.code) success();
      completion();
    });
  }

  /**
   * After a failure `done` is not called, so a caller must not wait for it.
   */
  doGetLog(_pool: unknown, done: (log: readonly DrawLog[]) => unknown): void {
    network.request(route.claimActivity, { actId: this.id, args: { type: 'getHistoryRecruit' } }, (reply) => {
      if (!reply.code) done(reply.historyRecruit as readonly DrawLog[]);
    });
  }

  // Where it is shown

  override onOpenPanel(): void {
    // Opened by itself the page has no hub around it, so it is put into a panel of its own.
    director.scene.push(new PanelCampainEmpty(new PanelRecruitActivity(this)));
  }

  override getTabCreateClass(): TabDescriptor {
    // A single event leaves the head of the hub alone; only the group below changes it.
    return { viewClass: PanelRecruitActivity, onSelect: noop };
  }
}

const HEAD = 'YXXieY-TPWR';

/** Those that run one after the other share a tab. */
export class RecruitMgrAct extends ActivityGroup {
  /** The one that runs or comes next, and after all of them the last one. */
  getAct(): RecruitActivity {
    // Ids without a known activity fall out, because `flatMap` drops the empty array.
    const events = (this.cdata.relateActs ?? []).flatMap((id) => kuser.activityMan.getActivity(id) ?? []);
    events.sort((a, b) => a.beginTime - b.beginTime);
    // If the events end at 10 and 20, the second one is taken at 15, and at 25 as well, being the
    // last. At least one of the related activities must be known, as callers use the result at
    // once.
    return (events.find(({ endTime }) => endTime > getServerTime()) ?? events.at(-1)) as RecruitActivity;
  }

  /** As long as the page shows, the head bar counts what its pool takes. */
  override getTabCreateClass(): TabDescriptor {
    return {
      viewClass: PanelRecruitActivity,
      onSelect: (page) => {
        // Asked at each selection, since another event of the group, with another item to pay
        // with, may have its turn by now.
        const [order] = costOf(poolRow(this.getAct().poolId), 1);
        (page as PanelRecruitActivity).takeHead({ res: HEAD, items: [order] });
      },
    };
  }
}

// An id that is unknown or whose event is not active is ignored without a word to the player.
when(def.OPEN_RECRUIT_ACTIVITY, (id: number) => {
  const activity = kuser.activityMan.getActivity(id);
  if (activity?.state === StateEnum.ACTIVE) activity.openPanel();
});
