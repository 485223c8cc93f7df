/**
 * All heroes: the player's own, and those whom he could still win (`kuser.heroManage`).
 *
 * @namespace hero
 */
import { classByName, createByName } from '#engine/registry';
import { pushView } from '#framework/actions/actionView';
import { def } from '#framework/def';
import { ITEM_CLASS } from '#framework/def/items';
import type { GameView } from '#framework/director/types';
import { addEventListener, dispatchEvent } from '#framework/events';
import { evtd } from '#framework/evtd';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { getServerTime } from '#framework/time/serverTime';
import { DataSource } from '#framework/values/dataSource';
import type { HeroRecord, Listed } from '#items/records';
import { lastingWatch } from '#player/lasting';
import { checkIsOpen } from '#ui/locks';
import { toast } from '#ui/messages/toast';
import type { ItemRow } from '#ui/rows/items';
import { canAwaken, Hero } from '../model/hero.ts';
import { HeroUpQuality } from '../nextForms/heroUpQuality.ts';
import { MyHero } from '../own/myHero.ts';
import { TipDots } from './tipDots.ts';

declare module '#framework/kuser' {
  interface User {
    heroManage: HeroManager;
  }
}

/** Everybody who can be collected, in the order of the table, and by item. */
export let AllHeroItems: readonly ItemRow[] = [];
/**
 * Both are empty until a HeroManager is made. Its constructor assigns new values, so read them
 * when needed and keep no copy from load time.
 */
export let AllHeroDict: Readonly<Record<number, ItemRow>> = {};

function findAllHeroes(): void {
  const rows = Object.values(table.getAll('item') ?? {});
  AllHeroItems = rows.filter((row) => row.class === ITEM_CLASS.Hero && !row.noShow);
  AllHeroDict = Object.fromEntries(AllHeroItems.map((row) => [row.id, row]));
}

const PANEL = 'hero2.PanelHero';
const JUST_NOW = 3000;

/** Pages of the hero panel that have to be opened first. */
const LOCKED_TABS: Readonly<Record<number, string>> = { 4: 'gem', 5: 'runic', 6: 'heroAwaken' };
export const AWAKEN_TAB = 6;

/**
 * Keeps the heroes in step with the inventory. A changed list of records runs through
 * updateHeroList(), which replaces heroes, refreshes the sorted lists and asks for a new count of
 * the dots. Heroes are filed by `sid`, the missing ones by item id.
 */
export class HeroManager {
  heroes: Record<string, MyHero> = {};
  /** by item, those whom the player has in no form */
  readonly herosNotHad: Record<number, Hero> = {};
  /** the same as it was at the login */
  herosNotHadDict: Record<number, true> = {};

  readonly dsHerosHadSorted = new DataSource<readonly MyHero[]>([]);
  readonly dsHerosNotHadSorted = new DataSource<readonly Hero[]>([]);
  readonly dsHerosSorted = new DataSource<readonly Hero[]>([]);

  readonly upQuality: HeroUpQuality;
  readonly upTotal = new DataSource(0);
  /** what those who fight could do, which a lost fight reminds of */
  readonly tips = new TipDots(() => this.attackers());
  /**
   * Set while a recount is waiting, so that further changes do not queue another.
   */
  private isTotalDue = false;
  /**
   * Passed to each new hero, which tells him whether the formation was already there when he was
   * made.
   */
  private isSetUp = false;
  private isFirst = true;
  private readonly activeTimes: Record<number, number> = {};
  private activeJustNowCids: number[] = [];

  constructor() {
    // Has to be first: HeroUpQuality gets the list here, and updateNotHad() walks through it
    // later.
    findAllHeroes();
    this.upQuality = new HeroUpQuality(AllHeroItems);
    kuser.redot.hero = this.upTotal;
    lastingWatch(kuser.inventory.itemHeroList, (records) => this.updateHeroList(records));
    this.listen();
    kuser.collector.byDestroy(() => {
      for (const hero of Object.values(this.heroes)) hero.destroy();
    });
    kuser.setCallLater(this.laterInit, this);
  }

  /** The formation is there now. */
  laterInit(): void {
    const { embattle } = kuser;
    this.isSetUp = true;
    for (const dot of [embattle.upEmbattle, embattle.upAssist]) lastingWatch(dot, () => this.updateRedot(), false);
    lastingWatch(embattle.dsMainEmbattle, () => this.tips.follow());
    this.upQuality.initHeroList();
    this.updateRedot();
  }

  /**
   * A `sid` without a hero is left out. The array is new at each call, so a caller may sort it.
   */
  private attackers(): MyHero[] {
    return kuser.embattle.embattleHeroSids.flatMap((sid) => this.heroes[sid] ?? []);
  }

  // Lists

  updateHeroList(records: readonly Listed<HeroRecord>[]): void {
    const held = new Map(records.map((record) => [record.sid, record]));
    // Gone are those whose record is missing, and those whose record names another item. If `s1`
    // was item 100 and is now 200, the old hero is destroyed and another one made under the same
    // `sid`.
    const gone = Object.values(this.heroes).filter(({ sid, iData }) => held.get(sid)?.cid !== iData?.id);
    // Keeps the old heroes within reach after they are deleted below, because make() copies their
    // flags.
    const flags = new Map(gone.map((hero) => [hero.sid, hero]));
    for (const hero of gone) {
      hero.destroy();
      delete this.heroes[hero.sid];
    }
    // Read after the deletion, so a hero with a new form counts as added.
    const added = records.filter(({ sid }) => !this.heroes[sid]);
    for (const { sid } of added) this.heroes[sid] = this.make(sid, flags.get(sid));
    // Must precede refreshDsHero(), which builds its lists from what is changed here.
    this.updateNotHad(records);
    this.refreshDsHero();
    // Told when somebody came or went. A hero who merely grew still leads to new lists and a
    // recount.
    if (gone.length || added.length) dispatchEvent(evtd.UPDATE_MYHERO_LIST);
    this.updateRedotSoon();
  }

  /** A hero who takes another form goes on fighting. */
  private make(sid: string, before?: MyHero): MyHero {
    const hero = MyHero.createMyHero(sid, this.isSetUp);
    hero.onTotal(() => this.updateRedotSoon());
    if (!before) return hero;
    // Without these three a hero who changed his form would lose his place in the formation on
    // screen until the flags are set again.
    hero.dsIsEmbattle.value = before.dsIsEmbattle.value;
    hero.dsEmbattleTeam.value = before.dsEmbattleTeam.value;
    hero.dsIsAssist.value = before.dsIsAssist.value;
    return hero;
  }

  private updateNotHad(records: readonly HeroRecord[]): void {
    // Missing heroes are kept between updates and made just once; one who is won is dropped.
    const had = new Set(records.map(({ cid }) => cid));
    for (const { id } of AllHeroItems) {
      if (had.has(id)) delete this.herosNotHad[id];
      else this.herosNotHad[id] ??= Hero.fromCid(id);
    }
    // Taken at the first update alone, so a hero won later is still listed there.
    if (this.isFirst) this.herosNotHadDict = Object.fromEntries(Object.keys(this.herosNotHad).map((id) => [id, true]));
    this.isFirst = false;
  }

  refreshDsHero(): void {
    // The order uses the values of this moment. A hero who joins the fight afterwards moves up at
    // the next call.
    this.dsHerosHadSorted.value = Object.values(this.heroes).sort(byWorth);
    this.dsHerosNotHadSorted.value = Object.values(this.herosNotHad).sort((a, b) => b.cid - a.cid);
    this.dsHerosSorted.value = [...this.dsHerosHadSorted.value, ...this.dsHerosNotHadSorted.value];
  }

  hasHero(cid: number): boolean {
    // Answers from the list of the missing, so it has a meaning for collectable heroes and after
    // the first update.
    return !this.herosNotHad[cid];
  }

  /** The strongest of those who fight, when there are more than so many. */
  getMaxPowerHeros(count: number): MyHero[] {
    const heroes = this.attackers();
    // With no more than `count` fighters they come in the order of the formation, not by power.
    if (heroes.length <= count) return heroes;
    return heroes.sort((a, b) => b.getProperty().power - a.getProperty().power).slice(0, count);
  }

  // Dots

  /** Many heroes change together. */
  private updateRedotSoon(): void {
    if (this.isTotalDue) return;
    this.isTotalDue = true;
    kuser.setCallLater(this.updateRedot, this);
  }

  updateRedot(): void {
    // Lowered before counting, so a change from now on queues a new recount.
    this.isTotalDue = false;
    const { embattle } = kuser;
    // The list can change before the formation exists; laterInit() counts again once it does.
    if (!embattle) return;
    const mayEnter = embattle.upEmbattle.value || embattle.upAssist.value;
    const total = Object.values(this.heroes).reduce((sum, { upTotal }) => sum + upTotal.value, 0);
    // A dot of the formation outweighs the heroes: the total is then 1. Otherwise heroes with 2, 0
    // and 3 give 5.
    this.upTotal.value = mayEnter ? 1 : total;
  }

  // Heroes who have just come

  updateActiveTime(cid: number): void {
    // The first time counts. Further calls neither renew it nor mark the hero as unseen again.
    if (this.activeTimes[cid]) return;
    this.activeTimes[cid] = getServerTime();
    this.activeJustNowCids.push(cid);
  }

  /** 1: in these three seconds; 2: in this login, and not seen yet. */
  activeJustNow(cid: number, mode = 1): boolean {
    if (!this.activeTimes[cid]) return false;
    // For a hero who came at 10000, mode 1 is true at 12999 and false from 13000 on.
    return mode === 2 ? this.activeJustNowCids.includes(cid) : getServerTime() - this.activeTimes[cid] < JUST_NOW;
  }

  /** The player has seen him. False when he had before. */
  removeActiveJustNow(cid: number): boolean {
    const isNew = this.activeJustNowCids.includes(cid);
    // The time stays, so mode 1 may still be true for a hero who has been seen.
    this.activeJustNowCids = this.activeJustNowCids.filter((other) => other !== cid);
    return isNew;
  }

  removeAllActiveJustNow(): void {
    this.activeJustNowCids = [];
  }

  // Panels: nobody listens before they are there, so that no button leads nowhere

  private listen(): void {
    addEventListener(evtd.UPDATE_HERO, (sids: string | number | (string | number)[]) => {
      // The event may bring one `sid` or a list of them; unknown ones are skipped.
      for (const sid of [sids].flat()) this.heroes[sid]?.activeFetter();
    });
    if (!classByName(PANEL)) return;
    addEventListener(def.OPEN_HERO, (sid?: string | null, tab?: number, extra?: unknown) => {
      // Without a tab the key is -1, which no lock has, so the panel opens freely.
      const lock = LOCKED_TABS[tab ?? -1];
      if (lock && !checkIsOpen(lock, true)) return;
      // A hero who does not fight is not passed on: the panel then opens without a chosen one.
      const fights = !!sid && kuser.embattle.embattleHeroSids.includes(String(sid));
      pushView(createByName<GameView>(PANEL, fights ? sid : undefined, tab, extra));
    });
    addEventListener(def.OPEN_HEROAWAKEN, (sid?: string | null) => this.openAwaken(sid));
    for (const [event, { sids, tab }] of Object.entries(this.tips.reminders)) {
      // The heroes are asked for when the reminder comes, so the first one fits the present state.
      addEventListener(event, () => dispatchEvent(def.OPEN_HERO, sids()[0], tab));
    }
  }

  private openAwaken(given?: string | null): void {
    const mayAwaken = (sid: string) => canAwaken(this.heroes[sid]?.cid ?? 0);
    // A named hero is taken as he is. Without a name it is the first fighter who can awaken, and
    // the two failures have different messages.
    const sid = given ?? kuser.embattle.embattleHeroSids.find(mayAwaken);
    if (given && !mayAwaken(given)) toast('lbIsHeroNotAwaken2');
    else if (!sid) toast('lbIsHeroNotAwaken');
    else if (checkIsOpen('heroAwaken', true)) dispatchEvent(def.OPEN_HERO, sid, AWAKEN_TAB);
  }
}

/** Who fights comes first, then the best. */
function byWorth(a: MyHero, b: MyHero): number {
  const rank = ({ dsIsEmbattle, iData, data }: MyHero) => [
    Number(dsIsEmbattle.value),
    iData?.quality ?? 0,
    data.star,
    data.level,
  ];
  const [ranksA, ranksB] = [rank(a), rank(b)];
  // The first rank that differs decides, the higher value going first. If both fight with quality
  // 5 and have 3 and 4 stars, the result is 4 - 3 = 1 and `b` leads; level is not looked at.
  const place = ranksA.findIndex((value, i) => value !== ranksB[i]);
  return place < 0 ? 0 : ranksB[place] - ranksA[place];
}
