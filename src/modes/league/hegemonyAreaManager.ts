/**
 * The player in the league: what waits there, the way that he has come since his last visit, and the ways in.
 *
 * @namespace hegemonyArea
 */
import { PanelCampainEmpty } from '#activity/hubs/panelCampainEmpty';
import { currentSceneBattle } from '#battle/contracts/view';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { addEventListener } from '#framework/events';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { time2date } from '#framework/time/dates';
import { diffDay, getServerLocalDate } from '#framework/time/serverDay';
import { getServerTime, OneSecond } from '#framework/time/serverTime';
import { Compose } from '#framework/values/compose';
import { DataSource } from '#framework/values/dataSource';
import { network } from '#net/network';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { lasting, lastingWatch } from '#player/lasting';
import { dbUserBasic } from '#player/records/playerRecords';
import { checkItemCost } from '#ui/costs/checkCost';
import { IsIOSPay } from '#ui/device/channels';
import { alert, showMessage } from '#ui/messages/prompts';
import { shortName } from '#ui/rows/players';
import { PanelBuyHegemonyPrivilege } from './panelBuyHegemonyPrivilege.ts';
import { PanelHegemonyArea } from './panelHegemonyArea.ts';
import { PanelHegemonyLeague } from './panelHegemonyLeague.ts';
import { PanelHegemonyMatch } from './panelHegemonyMatch.ts';
import {
  cycleDayAt,
  goodsAt,
  type Invitation,
  keyOf,
  landOf,
  PRIVILEGE_CARD_ID,
  SHOP_OPENS,
  seasonOf,
  stepsOf,
} from './records.ts';
import { ScoreHistory } from './scoreHistory.ts';

declare module '#framework/kuser' {
  interface User {
    hegemonyAreaManager: HegemonyAreaManager;
  }
}

/**
 * Ids of messages: the question when a friend calls, a land before its day, and the shop before
 * its day.
 */
const [CALLED, CLOSED_LAND, CLOSED_SHOP] = [21953, 21954, 21963];
const FRESH_SEC = 600;
const INVITATION = 'hegemonyTeamInvite';
/** What this device remembers: when he was last in the league and its shop, and looked at its card. */
const [SEEN, SHOP_SEEN, CARD_SEEN] = ['hegemonyDaily', 'hegemonyLeagueRead', 'hegemonyPrivilegeDaily'];

/**
 * The server's day as text. The marks of the league and the shop are stored in this form; the
 * card's mark is a time instead, because updatePrivilege counts days from it.
 */
const today = (): string => time2date(getServerLocalDate().getTime());

/**
 * The constructor ties counts to the server's records, so a change there recounts them. What
 * changes by the clock alone, a box that gets ready or a card that runs out, changes no record and
 * therefore has a timer here. Views read the public sources and getters; the panels open through
 * events.
 */
export class HegemonyAreaManager {
  /** the league's card runs */
  readonly dsRich = new DataSource(false);
  /** the place whose box is unlocked next; 0 for none */
  unlockBoxIdx = 0;
  /** boxes that can be opened */
  readonly upBox = new DataSource(0);
  /** he was not here today */
  readonly upDaily = new DataSource(0);
  /** he has not looked at the offer of the card today */
  readonly upPrivilege = new DataSource(0);
  /** steps that can be claimed */
  readonly upScore: DataSource<number>;
  /**
   * The sum of ready boxes, today's visit and claimable steps. The card's offer and the shop are
   * left out, as they have dots of their own.
   */
  readonly up: DataSource<number>;

  private readonly history = new ScoreHistory();
  /**
   * 1 until he opens the shop today, then 0; a number because countGoods adds it to the goods.
   */
  private readonly isShopNew = new DataSource(0);
  /**
   * Handle of the one timer for the next box, undefined while none is pending.
   */
  private nextBox?: number;
  /**
   * Handle of the timer for the card's end.
   */
  private cardEnds?: number;

  constructor() {
    const { remote, localData, redot } = kuser;
    // 1 unless the stored date is today's. It is worked out here once, and open sets it to 0.
    this.upDaily.value = Number(localData.get(SEEN, '') !== today());
    this.isShopNew.value = Number(localData.get(SHOP_SEEN, '') !== today());
    lastingWatch(remote.source(`card.${PRIVILEGE_CARD_ID}.endTime`, 0), (end) => this.followCard(end));
    lastingWatch(this.dsRich, () => this.updatePrivilege());
    lastingWatch(remote.source('hegemony.boxDict', {}), () => this.updateUnlockBox());
    const steps = [
      remote.source('hegemony.area', 1),
      remote.source('hegemony.topScore', 0),
      remote.source('hegemony.scoreClaimedFree', {}),
      remote.source('hegemony.scoreClaimedPay', {}),
    ];
    // The sources only tell when to count again; countSteps ignores their values and reads the
    // records itself. dsRich is among them because the card adds the paid gifts.
    this.upScore = lasting(new Compose<number, unknown[]>([this.dsRich, ...steps], () => this.countSteps()));
    const dots = [this.upBox, this.upDaily, this.upScore];
    // Two ready boxes, no visit today and one step give 2 + 1 + 1 = 4.
    this.up = lasting(
      new Compose<number, typeof dots>(dots, (counts) => counts.reduce((sum, count) => sum + count, 0)),
    );
    // Whoever shows a dot finds it here by name, as the hub's banner does with its row's redot.
    Object.assign(redot, {
      hegemony: this.up,
      hegemonyPrivilegeDaily: this.upPrivilege,
      hegemonyLeague: this.followShop(),
    });
    network.setPostHandler(INVITATION, this.beInvited, this);
    addEventListener(def.OPEN_HEGEMONY, (newBox?: number) => this.open(newBox));
    addEventListener(def.OPEN_HEGEMONY_PRIVILEGE, () => {
      // Where IsIOSPay holds the event opens nothing, so a tap that leads to the offer has no
      // effect there.
      if (!IsIOSPay()) director.scene.push(new PanelCampainEmpty(new PanelBuyHegemonyPrivilege()));
    });
    addEventListener(def.OPEN_HEGEMONY_LEAGUE, () => this.openShop());
  }

  destroy(): void {
    this.history.stopWatch();
    network.removePostHandler(INVITATION);
  }

  // Land and season

  get area(): number {
    return kuser.remote.fetch('hegemony.area', 1);
  }

  get remoteSeason(): number {
    return kuser.remote.fetch('hegemony.season', 1);
  }

  /** 0 for lands that stay. */
  get season(): number {
    return this.getSeason(this.area);
  }

  getSeason(area: number): number {
    return seasonOf(area, this.remoteSeason);
  }

  /** Before its day nobody fights for a land. */
  couldFight(showsMessage = true): boolean {
    const land = landOf(this.area, this.remoteSeason);
    // A land without a condition gets day 0 and is open from the start.
    const { openDay = 0 } = land?.openCondition ?? {};
    const isOpen = kuser.openDay >= openDay;
    if (!isOpen && showsMessage) showMessage(CLOSED_LAND, openDay, land?.name);
    return isOpen;
  }

  // Since his last visit

  get scores(): ScoreHistory['scores'] {
    return this.history.scores;
  }

  get areas(): ScoreHistory['areas'] {
    return this.history.areas;
  }

  /**
   * The history raises these flags when a step or a land is reached: in the test a score going
   * from 110 to 140 does, one from 100 to 110 does not.
   */
  get openReward(): boolean {
    return this.history.openArea || this.history.openScore;
  }

  /**
   * Both flags go together, since one that is left would keep openReward true.
   */
  clearOpenReward(): void {
    Object.assign(this.history, { openArea: false, openScore: false });
  }

  /** He has seen how his score has changed. */
  catchUp(): void {
    this.history.catchUp();
  }

  // What waits

  private countSteps(): number {
    const { remote } = kuser;
    const best = remote.fetch('hegemony.topScore', 0);
    const free = remote.fetch('hegemony.scoreClaimedFree', {});
    const paid = remote.fetch('hegemony.scoreClaimedPay', {});
    // All lands up to the present one, as gifts of earlier lands can still wait. Lands count from
    // 1, hence i + 1.
    const lands = Array.from({ length: this.area }, (_, i) => stepsOf(i + 1, this.remoteSeason)).flat();
    // The best score decides, so a defeat takes no claim away.
    const reached = lands.filter(({ score }) => best >= score).map(keyOf);
    const waiting = (claims: Record<string, number>) => reached.filter((key) => !claims[key]).length;
    // With three steps reached and one free gift claimed, 2 wait without the card and 3 more with
    // it, 5 in all.
    return waiting(free) + (this.dsRich.value ? waiting(paid) : 0);
  }

  /**
   * Runs when the boxes change and again by its own timer. With times at now - 5, now + 3000, now
   * + 60000 and one box without a time, upBox is 1, unlockBoxIdx is 2 and the timer waits 3000.
   * The old timer is cleared first, so that at most one is pending.
   */
  updateUnlockBox(): void {
    const { collector, remote } = kuser;
    if (this.nextBox !== undefined) collector.clearTimeout(this.nextBox);
    this.nextBox = undefined;
    const now = getServerTime();
    const slots = Object.entries(remote.fetch('hegemony.boxDict', {}));
    // Boxes whose unlocking has not begun have no time and drop out. The keys are text and become
    // numbers.
    const unlocking = slots.flatMap(([idx, { time }]) => (time ? [{ idx: Number(idx), time }] : []));
    const [next] = unlocking.filter(({ time }) => time > now).sort((a, b) => a.time - b.time);
    this.unlockBoxIdx = next?.idx ?? 0;
    if (next) this.nextBox = collector.setTimeout(this.updateUnlockBox, this, next.time - now);
    // A box counts as ready at exactly its time; the filter for the next one asks for a later
    // time, so no box is in both.
    this.upBox.value = unlocking.filter(({ time }) => time <= now).length;
  }

  // The card

  private followCard(end: number): void {
    const { collector } = kuser;
    // A renewed card moves its end, and the timer for the old one must not stay.
    if (this.cardEnds !== undefined) collector.clearTimeout(this.cardEnds);
    this.cardEnds = undefined;
    const left = end - getServerTime();
    this.dsRich.value = left > 0;
    if (left <= 0) return;
    const look = () => {
      this.dsRich.value = this.cardLeft > 0;
    };
    // It looks a second after the end, so that the card is over by then, and reads the end afresh
    // instead of just setting false.
    this.cardEnds = collector.setTimeout(look, null, left + OneSecond);
  }

  /** How long it still runs; below 0 it is over. */
  get cardLeft(): number {
    // Without a card the end is 0 and the result lies far below 0.
    return Number(kuser.remote.fetch(`card.${PRIVILEGE_CARD_ID}.endTime`, 0)) - getServerTime();
  }

  /** The player looks at the offer. */
  readPrivilege(): void {
    // The time has to be stored before updatePrivilege, which reads it back.
    kuser.localData.set(CARD_SEEN, getServerTime());
    this.updatePrivilege();
  }

  /**
   * 1 if no card runs and he has not looked today. It also runs when dsRich changes, so buying a
   * card puts the dot out and its end can bring it back.
   */
  private updatePrivilege(): void {
    const seen = kuser.localData.get<number | undefined>(CARD_SEEN, undefined);
    this.upPrivilege.value = Number(!this.dsRich.value && diffDay(seen, getServerTime()) !== 0);
  }

  // The shop

  /** From 1. */
  get shopDay(): number {
    return cycleDayAt(kuser.openDay, getConst('HEGEMONY_SHOP_LOOP_DAY', 14));
  }

  /**
   * A change in his coins, his purchases, the day or the visit can each alter the number of goods
   * worth a look, so each is a source of the count.
   */
  private followShop(): DataSource<number> {
    const { inventory, remote } = kuser;
    const coins = [def.ITEM_BOX_EXCHANGE_COIN, def.ITEM_HEGEMONY_LEAGUE_COIN].map(
      (id) => inventory.getItemClass(id).cntSrc,
    );
    const sources = [this.isShopNew, ...coins, remote.source('hegemony.buyDict', {}), kuser.dsOpenDay];
    return lasting(new Compose<number, unknown[]>(sources, () => this.countGoods()));
  }

  private countGoods(): number {
    if (kuser.openDay < SHOP_OPENS) return 0;
    const bought = kuser.remote.fetch('hegemony.buyDict', {});
    // Goods count if some are left under the limit and he can pay for them. With a limit of 3 and
    // 2 bought, an item counts as one; without a limit it falls back to 0 and is not counted.
    const wanted = goodsAt(this.shopDay).filter(
      ({ id, limit = 0, cost }) => (bought[id]?.num ?? 0) < limit && checkItemCost(cost, undefined, undefined, false),
    );
    return this.isShopNew.value + wanted.length;
  }

  /**
   * Before its day the shop gives a message and the visit is not stored. Afterwards the dot counts
   * the affordable goods alone.
   */
  private openShop(): void {
    if (kuser.openDay < SHOP_OPENS) {
      showMessage(CLOSED_SHOP);
      return;
    }
    this.isShopNew.value = 0;
    kuser.localData.set(SHOP_SEEN, today());
    director.scene.push(new PanelHegemonyLeague());
  }

  /**
   * The source is set as well as the stored date, because it was read from there only in the
   * constructor. The place of a new box goes on to the panel.
   */
  private open(newBox?: number): void {
    this.upDaily.value = 0;
    kuser.localData.set(SEEN, today());
    director.scene.push(new PanelHegemonyArea(newBox));
  }

  // A friend calls

  private beInvited(invitation: Invitation): void {
    // During a battle that has not ended the call is dropped, and no refusal is sent.
    const battle = currentSceneBattle() as { isBattleEnd?: boolean } | undefined;
    if (battle && !battle.isBattleEnd) return;
    // The pair also names the player himself; if nobody else is in it there is no one to ask
    // about.
    const friend = invitation.uids.find((id) => id !== kuser.remote.data.userId);
    if (!friend) return;
    // The question names the friend, so it waits for his record. The first callback accepts, the
    // second refuses.
    dbUserBasic.request([friend], FRESH_SEC, () => {
      const { id: teamId, time } = invitation;
      const answer = { teamId, time };
      alert(
        () => this.join(invitation, answer),
        () => requestOnce(route.hegemonyTeamRefuse, answer),
        CALLED,
        shortName(dbUserBasic.get(friend).nickName),
      );
    });
  }

  /**
   * An error code ends it without a panel. Otherwise the match panel gets the invitation and the
   * reply, so it need not ask again.
   */
  private join(invitation: Invitation, answer: { teamId: string; time: number }): void {
    requestOnce(route.hegemonyTeamAccept, answer, (reply) => {
      if (reply.code) return;
      delete reply.reward; // the result shows it
      director.scene.push(new PanelHegemonyMatch(undefined, invitation, reply));
    });
  }
}
