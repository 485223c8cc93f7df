/** @namespace campaign */
import { Activity } from '#activity/model/activity';
import { code } from '#framework/code';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { addEventListener, dispatchEvent, removeEventListener } from '#framework/events';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { table } from '#framework/table';
import { getServerTime } from '#framework/time/serverTime';
import { Compose } from '#framework/values/compose';
import { type AnySource, DataSource } from '#framework/values/dataSource';
import type { Answer, ReplyTo } from '#net/reply';
import type { route } from '#net/route';
import { lasting, lastingWatch } from '#player/lasting';
import { getCurrPrivilege } from '#player/privilege';
import { fetchAhead } from '#ui/animation/fetchAhead';
import { checkIsOpen } from '#ui/locks';
import { alert } from '#ui/messages/prompts';
import type { ItemCount } from '#ui/rows/items';
import { PanelRouletteMall } from './mall/panelRouletteMall.ts';
import { PanelRoulette } from './panelRoulette.ts';
import {
  ROULETTE_COIN,
  ROULETTE_FREE_ITEM,
  ROULETTE_MALL,
  ROULETTE_SCORE,
  ROULETTE_TYPE,
  type RouletteCell,
  type RouletteRecord,
} from './records.ts';

const TYPES = [ROULETTE_TYPE.NORMAL, ROULETTE_TYPE.SENIOR] as const;
const SHEETS = ['draws_json'];
/**
 * Stands in where the terms are missing, so callers get a pair and need not ask for undefined. It
 * is one shared array: nobody may write to it.
 */
const NOTHING: ItemCount = [0, 0];
/** The entry on which the hub of the offers opens, and that its page shows the rights of VIPs. */
const RECHARGES = [6, 1] as const;

/** So many points bring it, once. */
export interface Exchange {
  /**
   * The points needed. The same number is the key in TURN_SCORE_REWARD, the key in the record and
   * the argument of the claim.
   */
  id: number;
  reward: readonly ItemCount[];
  /**
   * The player's own points, the same in each entry; updateExchangeList copies them in.
   */
  myScore: number;
  /** it has been exchanged */
  isEmpty: boolean;
}

interface Terms {
  /** what a beat brings besides */
  score: ItemCount;
  coin: ItemCount;
  cost: readonly ItemCount[];
}

type Done = Answer<ReplyTo<typeof route.claimActivity>>;

/**
 * Gives the live source, not the number: read its value for the moment, or watch it for changes.
 */
const countSource = (item: number) => kuser.inventory.getItemClass(item).cntSrc;

export class RouletteManage extends Activity {
  /** both by drum */
  offerdReward: Partial<Record<ROULETTE_TYPE, RouletteCell[]>> = {};
  /**
   * Empty until begin has run; the getters below then fall back to NOTHING or an empty list.
   */
  scoreReward: Partial<Record<ROULETTE_TYPE, Terms>> = {};
  exchangeList: Exchange[] = [];
  /** free beats of the small drum that are there now */
  readonly dsCount1 = new DataSource(0);
  /** 1 while points can be exchanged */
  readonly mallCount = new DataSource(0);
  /**
   * The same answer as mallCount, as a boolean. updateMailRedot sets both together.
   */
  readonly dsMallScore = new DataSource(false);
  readonly mainUp: AnySource;
  private isFollowed = false;

  constructor(id: number) {
    super(id);
    // The sum below does not read vip itself. It is listed because checkVipOpen depends on the
    // privilege, so a new level has the dot counted again.
    const sources = {
      ...{ open: this.open, free: this.dsCount1, mall: this.mallCount, vip: kuser.remote.source('vip', 0) },
      senior: countSource(ROULETTE_FREE_ITEM[ROULETTE_TYPE.SENIOR]),
    };
    // A closed activity shows 0. Otherwise, with one free beat, something to exchange and 2 free
    // items for the great drum, the dot is 4 with the privilege and 2 without it.
    const dot = new Compose<number, typeof sources>(sources, ({ open, free, mall, senior }) =>
      open ? free + mall + (senior && this.checkVipOpen(ROULETTE_TYPE.SENIOR) ? senior : 0) : 0,
    );
    this.mainUp = lasting(dot) as AnySource;
    this.setUp(this.mainUp);
  }

  override onDisable(): void {}
  override onActive(): void {
    this.begin();
  }
  override onShow(): void {
    this.begin();
  }

  /**
   * Runs on each activation and each show, and builds the lists anew from the tables. Fresh
   * entries start with no points and as not exchanged, so updateExchangeList has to fill them. The
   * watches come last because what they call goes through exchangeList.
   */
  private begin(): void {
    for (const type of TYPES) {
      // A missing constant gives an empty list, and both terms become NOTHING.
      const [score = NOTHING, coin = NOTHING] = getConst<ItemCount[]>(`TURN_SCORE_${type}`, []);
      this.offerdReward[type] = Object.values(table.getGroup('roulette', type) ?? {});
      this.scoreReward[type] = { score, coin, cost: getConst<ItemCount[]>(`LUCKY_ROULETTE_COST_${type}`, []) };
    }
    const rewards = getConst<Record<string, readonly ItemCount[]>>('TURN_SCORE_REWARD', {});
    // The keys are text. They are compared as numbers, since as text 1000 would stand before 250.
    const points = Object.keys(rewards)
      .map(Number)
      .sort((a, b) => a - b);
    this.exchangeList = points.map((id) => ({ id, reward: rewards[id], myScore: 0, isEmpty: false }));
    this.updateExchangeList();
    this.followCounts();
  }

  /** Once: it may end and only show its results, or begin again. */
  private followCounts(): void {
    // A second round would add the listener again, and one event would then open two malls.
    if (this.isFollowed) return;
    this.isFollowed = true;
    lastingWatch(countSource(ROULETTE_SCORE), () => this.updateMailRedot());
    // A new record can use up a free beat or an exchange, so both are counted again.
    lastingWatch(this.dataSource, () => {
      this.updateMailRedot();
      this.dsCount1.value = this.getFreeCount(ROULETTE_TYPE.NORMAL);
    });
    addEventListener(def.OPEN_ROULETTE_MALL, this.openMall, this);
  }

  override onDestroy(): void {
    super.onDestroy();
    removeEventListener(def.OPEN_ROULETTE_MALL, this.openMall, this);
  }

  /**
   * An event without an argument opens the tab of the points. If the lock is still closed, nothing
   * is pushed.
   */
  private openMall(tab = ROULETTE_MALL.SCORE): void {
    if (checkIsOpen(def.OpenKey.Summon, true)) director.scene.push(new PanelRouletteMall(tab, this));
  }

  override onOpenPanel(): void {
    fetchAhead(SHEETS);
    director.scene.push(new PanelRoulette(this));
  }

  // A beat

  getList(type: ROULETTE_TYPE): RouletteCell[] | undefined {
    return this.offerdReward[type];
  }

  private get record(): RouletteRecord {
    return this.fetch<RouletteRecord>('record', {});
  }

  /**
   * For the great drum this is the number of free items in the bag and may exceed 1; for the small
   * one it is 0 or 1. There the time must have come and today's number must not be used up: with a
   * list of two entries, idx 1 still gives 1 and idx 2 gives 0. An empty list gives no free beat
   * at all.
   */
  getFreeCount(type: ROULETTE_TYPE): number {
    if (type === ROULETTE_TYPE.SENIOR) return countSource(ROULETTE_FREE_ITEM[type]).value;
    const { ts = 0, idx = 0 } = this.record;
    const most = getConst<unknown[]>('LUCKY_ROULETTE_FREE_TIME_1_NEW', []).length;
    return ts > getServerTime() || idx >= most ? 0 : 1;
  }

  /** of a drum that he may beat */
  get hasFree(): boolean {
    return TYPES.some((type) => this.checkVipOpen(type) && this.getFreeCount(type) > 0);
  }

  /** When the next one comes. */
  getFreeTime(type: ROULETTE_TYPE): number {
    // No time in the record gives 0, which lies in the past.
    if (type === ROULETTE_TYPE.NORMAL) return this.record.ts ?? 0;
    return kuser.remote.fetch(`timer.itemRecovery_${ROULETTE_FREE_ITEM[type]}`, 0);
  }

  getRouletteCost(type: ROULETTE_TYPE): readonly ItemCount[] {
    return this.scoreReward[type]?.cost ?? [];
  }
  getScoreEach(type: ROULETTE_TYPE): ItemCount {
    return this.scoreReward[type]?.score ?? NOTHING;
  }
  getCoinEach(type: ROULETTE_TYPE): ItemCount {
    return this.scoreReward[type]?.coin ?? NOTHING;
  }

  getMyScore(): number {
    return countSource(ROULETTE_SCORE).value;
  }
  getMyCoin(): number {
    return countSource(ROULETTE_COIN).value;
  }
  getScoreResetTime(): number {
    return this.endTime;
  }

  checkVipOpen(type: ROULETTE_TYPE): boolean {
    return type === ROULETTE_TYPE.NORMAL || !!getCurrPrivilege().get('turntable');
  }

  /** Whatever goes wrong, nobody else speaks of it. False: the last one has not been answered. */
  doRoulette(type: ROULETTE_TYPE, callback: Done): boolean {
    return this.requestOnce({ action: 'turn', arg: type }, (reply) => {
      // The caller gets the reply while it still has its true code. After that the code is
      // overwritten, so this call and the check below must stay ahead of it.
      callback(reply);
      if (reply.code === code.LACKS_DIAMONDS) {
        alert(
          () => dispatchEvent(def.OPEN_RECHARGE),
          () => dispatchEvent(def.OPEN_REBATE35, ...RECHARGES),
          code.LACKS_DIAMONDS,
        );
      }
      delete reply.reason;
      reply.code = code.OK;
    });
  }

  // Points

  getExchangedDict(): RouletteRecord {
    // The whole record, with ts and idx among the entries by points; look up a number of points in
    // it, don't walk through it.
    return this.record;
  }

  /**
   * Also writes mallCount, and so moves the dot. With 300 points and 50 exchanged, 120 is within
   * reach and the result is true; with 60 points and 50 exchanged it is false.
   */
  checkScoreExchangeAble(): boolean {
    const [score, exchanged] = [this.getMyScore(), this.getExchangedDict()];
    const isAble = this.exchangeList.some(({ id }) => id <= score && !exchanged[id]);
    this.mallCount.value = Number(isAble);
    return isAble;
  }

  updateMailRedot(): void {
    this.dsMallScore.value = this.checkScoreExchangeAble();
  }

  updateExchangeList(): void {
    const [myScore, exchanged] = [this.getMyScore(), this.getExchangedDict()];
    // The entries are changed in place, so a list that already holds them sees the new state
    // without being given new data.
    for (const entry of this.exchangeList) Object.assign(entry, { myScore, isEmpty: !!exchanged[entry.id] });
  }

  /** Always the same list: what has been exchanged lies behind the others. */
  getExchangeList(): Exchange[] {
    this.updateExchangeList();
    // Sorts in place. Entries not yet exchanged compare as equal and keep the rising order from
    // begin; exchanged ones are ordered by points. After 50 and then 120 are taken, the list reads
    // 250, 500 and so on, then 50, 120.
    return this.exchangeList.sort((a, b) => Number(a.isEmpty) - Number(b.isEmpty) || (a.isEmpty ? a.id - b.id : 0));
  }

  doExchange(points: number, callback: Done): void {
    // The callback runs only on success. Unlike in doRoulette, a refusal keeps its code and reason
    // for others to report.
    this.requestOnce({ action: 'claim', arg: points }, (reply) => reply.code || callback(reply));
  }
}
