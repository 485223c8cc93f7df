/** @namespace corps */
import { clock } from '#engine/clock';
import { classByName } from '#engine/registry';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { addEventListener, dispatchEvent, once } from '#framework/events';
import { evtd } from '#framework/evtd';
import { noop } from '#framework/helpers/shared';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { callTwiceLater } from '#framework/plat/environment';
import { table } from '#framework/table';
import { getNextDelay } from '#framework/time/nextTimestamp';
import { getServerTime, OneDay } from '#framework/time/serverTime';
import { Compose } from '#framework/values/compose';
import { DataSource } from '#framework/values/dataSource';
import { network } from '#net/network';
import { route } from '#net/route';
import { lasting, lastingWatch } from '#player/lasting';
import { panelManage } from '#player/profile/guild';
import { panelPlayer } from '#player/profile/panelPlayer';
import { POS_LEADER, POS_MEMBER } from '#player/profile/positions';
import { checkIsOpen } from '#ui/locks';
import { toast } from '#ui/messages/toast';
import { modifyLanguageKey } from '#ui/texts/tableReferences';
import type { View } from '#ui/view';
import { getDismissedCorp } from './dismissed.ts';
import { SMALL_PACKET, smallPacketsADay } from './limits.ts';
import type { PanelCorpsMain } from './panelCorpsMain.ts';
import {
  Default_ATTR,
  type GuildBoss,
  type GuildNews,
  type GuildRecord,
  type ToldGuild,
  TYPE_ALL,
  TYPE_NORMAL,
  TYPE_OPTION,
} from './records.ts';
import { GuildRequests } from './requests.ts';

/**
 * Adds only a type, so that kuser.corps is known as this class.
 */
declare module '#framework/kuser' {
  interface User {
    corps: Corps;
  }
}

/** A boss as the player finds him. */
export interface BossState extends Pick<GuildBoss, 'hp' | 'hpMax'> {
  id: number;
  topKiller: string | null;
  /** his chest has been opened */
  isClaim: number | boolean;
  /** he is dead, or the next to be fought */
  isOpen: boolean;
}

/** The tab of applications in the list of members. */
export const TYPE_APPLY = 1;
export const TYPE_MEMBER = 0;

/** So many heroes can be lent at a time. */
const LENT = 2;

/**
 * Counts the flags that are true: false, true, true gives 2.
 */
const sum = (flags: readonly boolean[]): number => flags.filter(Boolean).length;

/**
 * Finds a panel that is already open, by its registered name, and opens nothing. The result is
 * null without a scene or without such a panel, and the type is taken on the caller's word.
 */
const openPanel = <V extends View>(name: string): V | null =>
  (director.scene?.findLastViewByName(name) ?? null) as V | null;

/** The player's guild, and what waits for him there. */
export class Corps extends GuildRequests {
  /** an id that is not there yet counts as one */
  readonly state = new DataSource(false);
  /**
   * 1 until the player has donated, then 0.
   */
  readonly upDonateAble = new DataSource(0);
  /** by the number of the box, from 1 */
  readonly upClaimBuildBox = new DataSource<readonly boolean[]>([]);
  /**
   * A donation still to make and two boxes to open give 3.
   */
  readonly upDonate = lasting(
    new Compose([this.upDonateAble, this.upClaimBuildBox] as const, ([able, boxes]) => able + sum(boxes)),
  );
  /**
   * 1 as long as the player has guessed no number, else 0.
   */
  readonly upLuckybagQuiz = new DataSource(0);
  readonly upClaimLuckybag = new DataSource(0);
  readonly upLuckybag = lasting(
    new Compose([this.upLuckybagQuiz, this.upClaimLuckybag], ([guess, bags]) => guess + bags),
  );
  /**
   * A flag and not a number of applications: a push sets it to 1.
   */
  readonly upApply = new DataSource(0);
  /**
   * How many more heroes the player could lend now.
   */
  readonly upMercenaryGrid = new DataSource(0);
  /**
   * Lent heroes who have been away for a day or longer.
   */
  readonly upMercenary24 = new DataSource(0);
  readonly upMercenary = lasting(
    new Compose([this.upMercenaryGrid, this.upMercenary24], ([free, back]) => free + back),
  );
  /**
   * Fights left today.
   */
  readonly upDungeonCount = new DataSource(0);
  readonly upDungeonChest = new DataSource(0);
  readonly upDungeon = lasting(
    new Compose([this.upDungeonCount, this.upDungeonChest], ([fights, chests]) => fights + chests),
  );
  /**
   * Bosses that the guild's record does not have are left out, so this can be shorter than the
   * table.
   */
  readonly dungeonInfo = new DataSource<readonly BossState[]>([]);
  /** red packets that the player can still grab */
  readonly packets = new DataSource<readonly string[]>([]);
  /**
   * The number for the red dot of the guild: donations, applications and the dungeon. Lucky bags
   * and lent heroes have counts of their own that are not added here.
   */
  readonly up: Compose<number>;

  /**
   * The guild at the last change. Compared with the present one it tells joining, leaving and
   * moving apart.
   */
  private lastId?: string;
  /**
   * The one timer for lent heroes, with the delay it was started with.
   */
  private lent?: { timer: number; delay: number };

  constructor() {
    super();
    const { remote, open, redot } = kuser;
    const isOpen = open[def.OpenKey.Legion] ?? new DataSource<unknown>(true);
    // While the feature is locked the sum is 0, whatever waits behind it.
    this.up = lasting(
      new Compose([isOpen, this.upDonate, this.upApply, this.upDungeon] as const, ([opened, donate, apply, dungeon]) =>
        opened ? Number(donate) + Number(apply) + Number(dungeon) : 0,
      ),
    );
    // With three fights a day and one used, two are left.
    lastingWatch(remote.source('counter'), () => {
      const used = remote.fetch('counter.today.corpsCount', 0);
      this.upDungeonCount.value = getConst('CORPS_DUNGEON_COUNT', 0) - used;
    });
    lastingWatch(remote.source('dungeonChest'), () => this.updateMyCorps(), false);
    lastingWatch(remote.source('corps'), () => this.onGuildChange());
    redot[def.OpenKey.corps] = this.up;
    open[def.OpenKey.corps] = isOpen;
    // The default stands in for undefined alone. A null or 0 from the server passes through and
    // means no guild.
    lastingWatch(remote.source('corps.corpId'), (id: unknown = -1) => {
      this.state.value = !!id;
    });
    addEventListener(evtd.RECONN_SUCCESS, () => this.updateMyCorps()); // nobody told him meanwhile
    addEventListener(def.OPEN_CORPS, this.open, this);
    addEventListener(def.OPEN_CORPS_DONATE, () => this.openInHall('corps.PanelCorpsDonate'), this);
    addEventListener(def.openCorpsDungeon, () => this.openInHall('corps.PanelCorpsDungeon2', 'toastNoJoinCorps'), this);
    network.setPostHandler('onCorpChange', this.onPush, this);
    // The push handler and the timer belong to this player's session and end with it.
    once(evtd.LOGOUT, () => {
      network.removePostHandler('onCorpChange');
      clock.clearTimer(this.lent?.timer);
    });
    // The first run only starts the timer for midnight and asks the server for nothing.
    this.updateRsid(true);
  }

  // The way in

  private open(): void {
    // Players with a guild come into its hall, others to the list of guilds.
    if (checkIsOpen(def.OpenKey.Legion, true)) show(this.ownId ? 'corps.PanelCorpsMain' : 'corps.PanelCorpsList');
  }

  /**
   * The panel opens inside the hall, so the hall is pushed first and then told the name. Without a
   * guild the refusal is shown, or nothing if none was given.
   */
  private openInHall(name: string, refusal?: string): void {
    if (!checkIsOpen(def.OpenKey.Legion, true)) return;
    if (this.ownId) {
      const hall = show('corps.PanelCorpsMain') as PanelCorpsMain | undefined;
      hall?.openNamed(name);
    } else if (refusal) toast(refusal);
  }

  // Coming and going

  private onGuildChange(): void {
    // Both ids are needed below, so the old one is kept before it is replaced.
    const before = this.lastId;
    this.lastId = this.ownId;
    if (!this.lastId) {
      // what has been opened in the old guild goes with it
      if (!closeCard()) ((panelManage() as View | null) ?? openPanel('corps.PanelCorpsMain'))?.closeAll();
      this.clearCorps();
      return;
    }
    // The record of another guild has to go first, or merge2cda would write the new guild over it
    // and keep the old fields that the answer lacks.
    if (before !== this.lastId) this.cda = undefined;
    // Only somebody who had no guild before can come from the list. If his card was open over the
    // list of members, closing it is enough.
    if (!before && !closeCard()) this.leaveList();
    this.updateMyCorps();
  }

  /** Whoever looked for a guild and has one now is led into its hall. */
  private leaveList(): void {
    if (!openPanel('corps.PanelCorpsList')) return;
    callTwiceLater(() => {
      // Looked up again, since the list may have been closed during the delay.
      const list = openPanel('corps.PanelCorpsList');
      if (!list) return;
      list.close();
      dispatchEvent(def.OPEN_CORPS);
    });
  }

  /** The record stays: its readers ask for the guild's id first. */
  clearCorps(): void {
    for (const count of [
      this.upDonateAble,
      this.upClaimLuckybag,
      this.upLuckybagQuiz,
      this.upApply,
      this.upMercenaryGrid,
      this.upMercenary24,
    ])
      count.value = 0;
    this.upClaimBuildBox.value = [];
    this.packets.value = [];
  }

  // What the server tells

  queryCorps(
    ids: string | readonly string[],
    done: (guilds: ToldGuild[]) => unknown = noop,
    info = TYPE_NORMAL,
    attributes?: string | readonly string[],
  ): void {
    const cids = [ids].flat();
    // Undefined stays undefined, while an empty list is passed on as an empty list.
    const attr = attributes === undefined ? undefined : [attributes].flat();
    network.request(route.queryCorp, { cids, info, attr }, ({ code, corps }) => {
      if (code) return;
      const told = Array.isArray(corps) ? (corps as (GuildRecord | null)[]) : [];
      // The answer is read in the order of the ids that were asked for. If the own guild was not
      // among them, the index is -1 and nothing is found.
      const own = told[cids.indexOf(this.ownId ?? '')];
      if (own) this.merge2cda(own);
      done(told.map((guild) => resolved(guild ?? getDismissedCorp())));
    });
  }

  /** What has not been asked for stays. */
  merge2cda(guild: GuildRecord): void {
    // The object stays the same, so whoever holds it sees the new values. Each field is replaced
    // as a whole: a new list of members takes the place of the old one.
    if (this.cda) Object.assign(this.cda, guild);
    else this.cda = guild;
  }

  /**
   * Asks for the player's own guild, then counts the work, calls done and tells the listeners, in
   * this order. Without a guild the counts are cleared and done is not called.
   */
  updateMyCorps(attributes = Default_ATTR, done: () => unknown = noop): void {
    const { ownId } = this;
    if (!ownId) {
      this.clearCorps();
      return;
    }
    const show = ([guild]: ToldGuild[]) => {
      // An answer for a guild that the player has left meanwhile is dropped.
      if (!guild || this.ownId !== ownId || !this.cda) return;
      this.countWork(this.cda);
      done();
      dispatchEvent(def.events.CorpsChange, this.cda);
    };
    // An empty list of attributes asks for everything, any other for just the fields it names.
    this.queryCorps(ownId, show, attributes.length ? TYPE_OPTION : TYPE_ALL, attributes);
  }

  /**
   * Sets what the guild has reached against what the player has done: the first comes from the
   * guild's record, the second from his own.
   */
  private countWork({ todayLevel, buildExp, guess }: GuildRecord): void {
    const { build = {}, guess: guesses = {} } = kuser.remote.fetch('corps', {});
    this.upDonateAble.value = build.id ? 0 : 1;
    this.countLent();
    const boxes = Object.entries(table.getGroup('corpsDonateReward', todayLevel) ?? {});
    const claimable: boolean[] = [];
    // With 50 points and boxes at 30 and 60, the first box is claimable and the second is not.
    for (const [box, { grade }] of boxes) claimable[Number(box)] = buildExp >= grade && !build.claims?.[box];
    // Boxes count from 1, which leaves a hole at 0. Array.from visits holes too and fills them
    // with false.
    this.upClaimBuildBox.value = Array.from(claimable, Boolean);
    if (guess) {
      // Of four bags with one claimed, 4 - 1 - 1 = 2 wait. An empty list would give -1, which is
      // raised to 0.
      const own = Object.values(guesses);
      // the last bag still runs
      this.upClaimLuckybag.value = Math.max(0, guess.length - 1 - own.filter(({ claim }) => claim).length);
      // The type is tested and not the value, so a guess of 0 counts as a guess.
      this.upLuckybagQuiz.value = own.some(({ num }) => typeof num === 'number') ? 0 : 1;
    }
    this.updateCorpsDungeon();
    this.listPackets();
  }

  /** All that the player can still grab, the oldest first. */
  listPackets(): void {
    const ids = Object.keys(this.cda?.packets ?? {}).filter((id) => this.canGrab(id));
    // A new array with the same ids would wake the watchers for nothing, so the ids are compared
    // first.
    if (ids.join() !== this.packets.value.join()) this.packets.value = ids;
  }

  updateCorpsDungeon(): void {
    const chests = kuser.remote.fetch('dungeonChest', {});
    const known = Object.keys(table.getAll('corpsDungeon') ?? {}).flatMap((id) => {
      const boss = this.cda?.dungeon?.[id];
      return boss ? { ...boss, id: Number(id), topKiller: boss.topKiller ?? null, isClaim: chests[id] ?? false } : [];
    });
    // The first living boss in the order of the ids. With bosses at 0, 40 and 100 of 100 points,
    // the second is next: the first two are open and the third is still shut.
    const next = known.find(({ hp, hpMax }) => hp > 0 && hp <= hpMax);
    const isDead = ({ hp }: Pick<GuildBoss, 'hp'>) => hp === 0;
    this.upDungeonChest.value = known.filter((boss) => isDead(boss) && !boss.isClaim).length;
    this.dungeonInfo.value = known.map((boss) => ({ ...boss, isOpen: isDead(boss) || boss === next }));
  }

  /** Leaves in the queue what the player can still grab. */
  filterCantClaemRedpacket(done: () => unknown = noop): void {
    const { ownId } = this;
    if (!ownId) {
      done();
      return;
    }
    // Only the packets are asked for, and the merge leaves the rest of the record alone.
    network.request(route.queryCorp, { cids: [ownId], info: TYPE_OPTION, attr: ['packets'] }, ({ corps }) => {
      const [told] = Array.isArray(corps) ? (corps as (GuildRecord | null)[]) : [];
      if (told) {
        if (this.ownId === ownId) this.merge2cda(told);
        // Takes ids away and adds none, unlike listPackets. Without a record in the answer the
        // queue stays as it was, and done is called all the same.
        this.packets.value = this.packets.value.filter((id) => this.canGrab(id));
      }
      done();
    });
  }

  /**
   * A packet can be grabbed if it is known, has not ended, still has rewards and a free place, and
   * the player has not taken from it. Small packets also have a limit for the day.
   */
  canGrab(id: string): boolean {
    const packet = this.cda?.packets?.[id];
    if (typeof packet !== 'object' || packet.endTime < getServerTime() || !packet.rewards?.length) return false;
    const { type, claims = {} } = packet;
    const taken = kuser.remote.fetch('corps.build.packets.2', 0);
    if (type === SMALL_PACKET && taken >= smallPacketsADay()) return false;
    // A type missing from the table has no places, so nobody can grab it. With ten places the
    // tenth player still gets in and the eleventh does not.
    const places = table.get('corpsDonate', type, null)?.packet ?? 0;
    return !Object.hasOwn(claims, kuser.remote.data.userId) && Object.keys(claims).length < places;
  }

  // Heroes who are lent

  private countLent(): void {
    const lent = kuser.remote.fetch('corps.mercenary', {});
    // Heroes who have been called back keep their entry but take up no place.
    const away = Object.values(lent).filter(({ isCallback }) => !isCallback);
    const ages = away.map(({ time }) => getServerTime() - time);
    this.upMercenary24.value = ages.filter((age) => age >= OneDay).length;
    // setMer24Time keeps the shortest delay. For heroes away 20 and 5 hours, the timer runs for
    // the 4 hours that the first still lacks.
    for (const age of ages) if (age < OneDay) this.setMer24Time(OneDay - age);
    const heroes = kuser.heroManage?.dsHerosHadSorted.value ?? [];
    // Whoever has an entry cannot be lent again, even if he has been called back.
    const others = heroes.filter(({ sid }) => !Object.hasOwn(lent, sid));
    // With one of two places taken and five other heroes, one can be lent. Without other heroes it
    // is 0.
    this.upMercenaryGrid.value = Math.min(Math.max(0, LENT - away.length), others.length);
  }

  /** The first of them to have been away for a day is told of. */
  setMer24Time(delay = Number.POSITIVE_INFINITY): void {
    // A timer with the same or a shorter delay stays. Called without a delay, the method changes
    // nothing.
    if (delay >= (this.lent?.delay ?? Number.POSITIVE_INFINITY)) return;
    clock.clearTimer(this.lent?.timer);
    const timer = clock.setTimeout(
      () => {
        // Forgotten before the count, or the old delay could keep countLent from starting the next
        // timer.
        this.lent = undefined;
        this.countLent();
      },
      null,
      delay,
    );
    this.lent = { timer, delay };
  }

  // News

  onPush(news: GuildNews): void {
    // The player's own part goes in first, because it may change his guild, and the id and the
    // record read below have to be the new ones.
    if (news.corps) kuser.remote.receive({ corps: news.corps });
    if (!this.ownId) return;
    const { cda } = this;
    const { memberChange, buildExp, applyChange, quitCorp, tanhe, luckyBag, dungeon } = news;
    if (memberChange && cda) this.changeMembers(cda, memberChange);
    if (applyChange !== undefined) {
      this.upApply.value = 1;
      const panel = panelManage();
      // Applications are fetched again only while their tab is in front.
      if (panel?.index === TYPE_APPLY) panel.requestUpdateApply();
    }
    if (quitCorp && cda) {
      delete cda.members?.[quitCorp];
      panelManage()?.requestUpdateMember();
    }
    if (tanhe && cda) {
      cda.tanhe = tanhe;
      dispatchEvent(def.events.CorpsChange, cda);
    }
    if (dungeon)
      openPanel<View & { onPushUpdate(news: object): void }>('corps.PanelCorpsDungeon2')?.onPushUpdate(dungeon);
    // These changes touch counts that need the guild's record, so it is asked for again. The same
    // goes for tanhe when there is no record to write it into.
    if (buildExp !== undefined || luckyBag !== undefined || (tanhe && !cda)) this.updateMyCorps();
  }

  private changeMembers(cda: GuildRecord, changed: NonNullable<GuildNews['memberChange']>): void {
    const { userId } = kuser.remote.data;
    const before = cda.members?.[userId]?.pos;
    // Members who are not in the news stay, and an entry that is gets replaced as a whole.
    cda.members = { ...cda.members, ...changed };
    const { pos } = cda.members[userId] ?? {};
    // Only a new position of the player himself brings a toast. Going from leader to member has a
    // text of its own, the others are found by the position.
    if (pos !== before && pos !== undefined) {
      const isDemoted = before === POS_LEADER && pos === POS_MEMBER;
      toast(isDemoted ? 'lbCorpsPosChange3' : `lbCorpsPosChange${pos}`);
    }
    panelManage()?.requestUpdateMember();
  }

  /** The day's work begins anew at midnight. */
  updateRsid(isFresh = false): void {
    // Each run sets the timer for the next, with a new delay. The timer calls without an argument,
    // so from then on the guild is queried too.
    kuser.collector.setTimeout(() => this.updateRsid(), null, getNextDelay());
    if (!isFresh) this.updateMyCorps();
  }
}

/** What happened is told with references; what players have written is left as it is. */
function resolved(guild: ToldGuild): ToldGuild {
  // Changes the log in place, so the player's own record, which shares it after the merge, gets
  // the finished texts as well.
  if (guild.log) modifyLanguageKey(guild.log);
  return guild;
}

/**
 * An unknown name pushes nothing and gives undefined.
 */
function show(name: string): View | undefined {
  const Panel = classByName(name) as (new () => View) | undefined;
  const view = Panel && new Panel();
  if (view) director.scene.push(view);
  return view;
}

/** The card of somebody, with the list of members that it was opened from. */
function closeCard(): boolean {
  // Closes the card only if it came from the list of members. True tells the caller that this was
  // done, and he then leaves the other panels open.
  const manage = panelManage() as object | null;
  if (!panelPlayer || !manage || panelPlayer.initiator !== manage) return false;
  panelPlayer.closeAll();
  return true;
}
