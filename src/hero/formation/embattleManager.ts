/**
 * The player's formation: two teams, the assists, and how strong they are (`kuser.embattle`). The server keeps it; what
 * others read of it is worked out here, anew at each change.
 *
 * @namespace embattle
 */
import { classByName, createByName } from '#engine/registry';
import { pushView } from '#framework/actions/actionView';
import { code } from '#framework/code';
import { def } from '#framework/def';
import type { GameView } from '#framework/director/types';
import { addEventListener } from '#framework/events';
import { evtd } from '#framework/evtd';
import { noop } from '#framework/helpers/shared';
import { above, kuser } from '#framework/kuser';
import { Compose } from '#framework/values/compose';
import { DataSource } from '#framework/values/dataSource';
import type { Answer, Reply } from '#net/reply';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { lasting, lastingWatch } from '#player/lasting';
import { checkIsOpen } from '#ui/locks';
import { showMessage } from '#ui/messages/prompts';
import { toast } from '#ui/messages/toast';
import { convertOtherEmbattle, getMyOtherAssist } from '../model/otherHeroData.ts';
import { getOrginCid } from '../origin.ts';
import type { MyHero } from '../own/myHero.ts';
import { ownAssists } from '../properties/assistProps.ts';
import { calcHeroEmbattleProp } from '../properties/calcHeroProp.ts';
import type { OtherAssist, OtherEmbattle } from '../records.ts';
import { EMBATTLE_NUM, TYPE_MAIN_1 } from './constants.ts';
import { type Engaged, findEngaged } from './engaged.ts';
import { FetterCheck } from './fetterCheck.ts';
import { initPowerChange, notifyPowerChange } from './powerChange.ts';
import { getUnlockedAssistCount, getUnlockedEmbattleCount } from './unlocked.ts';
import { checkTeam, type Positions, type Slots, sendTeams } from './upload.ts';

declare module '#framework/protocol' {
  interface Requests {
    'game.handler.assistHero': { ask: { sid: string; pos: number; embattleType: 'main_1' }; reply: object };
    'game.handler.supplyTroop': { ask: { ids: readonly string[] }; reply: object };
    'game.handler.noAssistHero': { ask: { sid: string; embattleType: 'main_1' }; reply: object };
  }
}

declare module '#framework/kuser' {
  interface User {
    embattle: EmbattleManager;
  }
}

const TEAMS = [0, 1] as const;
/**
 * Callers get a copy of it, so that nobody can change the constant through a reply.
 */
const REFUSED = { code: -1 };
const MOST_TURNS = 3;
const SAME_HERO = code.EMBATTLE_DUMPLICATE_HERO;

/**
 * Changes run in a circle. Requests only ask; the new teams arrive in the document, whose watches
 * read them anew, rate them, tell the heroes and refresh the dots. The hero manager must exist
 * before this one, because the heroes are told of their places while the teams are read.
 */
export class EmbattleManager {
  /** the team that fights when one does */
  readonly dsAtkEmbattleIdx = kuser.remote.source('embattleLastSelect.main.1', 0) as DataSource<number>;
  /** of both teams, by team */
  readonly dsMainEmbattles = kuser.remote.source(`embattle.${TYPE_MAIN_1}`, {});
  /** the selected one: whoever hears of it finds everything below up to date */
  readonly dsMainEmbattle: DataSource<Positions>;
  /**
   * Slot to sid, while the teams in `dsMainEmbattle` go from sid to position. Both must name the
   * same heroes, but a hero's slot and his position may differ.
   */
  readonly dsMainEmbattleSlot: DataSource<Slots>;
  readonly dsMainAssist = kuser.remote.source(`assist.${TYPE_MAIN_1}`, {});

  /** of the selected team, of each, of both */
  readonly dsEmbattlePower = new DataSource(0);
  readonly dsEmbattlePowerT0 = new DataSource(0);
  readonly dsEmbattlePowerT1 = new DataSource(0);
  readonly dsEmbattlePower2team = lasting(
    new Compose({ a: this.dsEmbattlePowerT0, b: this.dsEmbattlePowerT1 }, ({ a, b }) => {
      // Runs when either total changes. While both teams are being rated, a sum of one new and one
      // old total may be written first; the second total then corrects it.
      mirror('power2team', a + b);
      return a + b;
    }),
  );

  /** somebody could still be put into the team, or among the assists */
  readonly upEmbattle = new DataSource(false);
  readonly upAssist = new DataSource(false);

  // Of the selected team
  embattlePosToSid: Record<number, string> = {};
  /**
   * Only heroes with a record in the inventory, whereas `embattlePosToSid` also keeps sids without
   * one.
   */
  embattleHeroSids: string[] = [];
  embattleHeroCids: number[] = [];
  otherEmbattle: OtherEmbattle = {};
  mostPowerfulHeroSid?: string;

  // Of both teams
  embattle2teamHeroSids: string[] = [];
  /**
   * By team, then by position.
   */
  embattle2teamPosToSid: Record<number, Record<number, string>> = {};
  otherEmbattles: OtherEmbattle[] = [{}, {}];

  otherAssist: OtherAssist = {};
  /**
   * A snapshot, replaced in `updateEngagedHeroes`. The getters below and the checks on who may
   * enter know nothing newer than that.
   */
  private engaged: Engaged = findEngaged();
  private readonly fetters = new FetterCheck();

  constructor() {
    const { remote, redot } = kuser;
    redot.embattle = this.upEmbattle;
    redot.assist = this.upAssist;
    // A function and not a list, so every calculation reads the assists as they are at that
    // moment.
    ownAssists.fill(() => Object.values(getMyOtherAssist()));
    const update = () => this.updateEmbattle();
    lastingWatch(this.dsMainEmbattles, update);
    lastingWatch(this.dsAtkEmbattleIdx, update, false);
    // `mirror` writes this path too, so one update can start inside another; `mirror` is built to
    // end that circle.
    lastingWatch(remote.source('mainPowerClient', 0), update, false);
    // Composed only after `update` watches the teams. Made earlier, it could tell its listeners of
    // a new team while the fields still describe the old one.
    this.dsMainEmbattle = this.selected(this.dsMainEmbattles);
    this.dsMainEmbattleSlot = this.selected(remote.source(`embattleSlot.${TYPE_MAIN_1}`, {}));
    lastingWatch(this.dsMainAssist, () => this.onAssist(), false);
    lastingWatch(remote.source('level', 1), () => this.onLevel(), false);
    // Rates only the selected team. If its total changes, the mirrored `mainPowerClient` sets off
    // `update`, which brings the totals of both teams up to date.
    for (const path of ['title', 'talent'] as const) lastingWatch(remote.source(path), () => this.updatePower(), false);
    // Selecting another team is no gain or loss, so this total goes to `initPowerChange`.
    lastingWatch(this.dsAtkEmbattleIdx, () => this.updatePower(false));
    // The event carries one sid or a list of them; `flat` makes a list of either.
    addEventListener(evtd.UPDATE_HERO, (sids: string | number | (string | number)[]) => this.onHeroes([sids].flat()));
    addEventListener(evtd.UPDATE_MYHERO_LIST, () => this.updateUp());
    this.updateUp();
    this.openPanels();
  }

  get assistHeroSids(): readonly string[] {
    return this.engaged.assistSids;
  }
  get assistHeroCids(): readonly number[] {
    return this.engaged.assistCids;
  }
  /** both teams, then the assists */
  get engagedHeroSids(): readonly string[] {
    return this.engaged.sids;
  }
  get engagedHeroCids(): readonly number[] {
    return this.engaged.cids;
  }
  /** base heroes by team, -1 for the assists */
  get engagedHeroOrginCidTeamDict(): Engaged['byTeam'] {
    return this.engaged.byTeam;
  }
  get engagedHeroOrginCidDict(): Engaged['all'] {
    return this.engaged.all;
  }

  // What follows from the document

  /** `silent`: powers, bonds and dots stay as they are. */
  updateEmbattle(silent = false): void {
    this.otherAssist = getMyOtherAssist(); // one reply may change teams and assists
    this.readTeams();
    const selected = this.dsAtkEmbattleIdx.value;
    // Only the selected team's total goes into the document, and a total of 0 does not: the last
    // figure stays there while nobody can be rated.
    this.otherEmbattles.forEach((team, index) => {
      const { total } = this.rate(team);
      (index ? this.dsEmbattlePowerT1 : this.dsEmbattlePowerT0).value = total;
      if (index === selected && total) mirror('mainPowerClient', total);
    });
    // Builds on the maps that `readTeams` has just replaced, and `updatePower` below rates the
    // team that is picked here. The order of these calls therefore matters.
    this.readSelected();
    this.updateEngagedHeroes();
    if (silent) return;
    this.updatePower();
    this.updateGemUp();
    this.updateRunicUp();
    this.updateUp();
  }

  /**
   * Turns sid to position round: { 7: 3, 12: 0 } becomes { 3: '7', 0: '12' }. A team that the
   * document lacks reads as empty. The list of sids has the first team before the second.
   */
  private readTeams(): void {
    this.embattle2teamHeroSids = [];
    for (const team of TEAMS) {
      const positions = kuser.remote.fetch(`embattle.${TYPE_MAIN_1}.${team}`, {});
      this.embattle2teamPosToSid[team] = {};
      for (const [sid, position] of Object.entries(positions)) {
        this.embattle2teamHeroSids.push(sid);
        this.embattle2teamPosToSid[team][position] = sid;
      }
      this.otherEmbattles[team] = convertOtherEmbattle(positions);
    }
  }

  private readSelected(): void {
    const team = this.dsAtkEmbattleIdx.value;
    this.embattlePosToSid = this.embattle2teamPosToSid[team] ?? {};
    this.otherEmbattle = this.otherEmbattles[team] ?? {};
    const sids = Object.keys(kuser.remote.fetch(`embattle.${TYPE_MAIN_1}.${team}`, {}));
    // Sids without a record are dropped before the cids are read, so both lists match index by
    // index.
    const held = sids.filter((sid) => kuser.remote.fetch(`inventory.${sid}`));
    this.embattleHeroSids = held;
    this.embattleHeroCids = held.map((sid) => kuser.remote.fetch(`inventory.${sid}.cid`, 0));
  }

  /**
   * Needs `embattle2teamPosToSid` to be current. The snapshot comes first because `tellHeroes`
   * takes the assists from it. Sids without a hero object are left out of the teams handed to the
   * bonds.
   */
  updateEngagedHeroes(): void {
    const { heroes } = kuser.heroManage;
    this.engaged = findEngaged();
    this.otherAssist = getMyOtherAssist();
    this.tellHeroes();
    this.fetters.run(
      this.engaged,
      TEAMS.map((team) => Object.values(this.embattle2teamPosToSid[team] ?? {}).flatMap((sid) => heroes[sid] ?? [])),
    );
  }

  /** Who hears that he fights asks about the others, so all of them know before the first one tells. */
  private tellHeroes(): void {
    const teams = kuser.remote.fetch(`embattle.${TYPE_MAIN_1}`, {});
    const flags = Object.values(kuser.heroManage.heroes).flatMap((hero) => {
      // `hasOwn` and the comparison with undefined are needed because position 0 and team 0 are
      // both valid and falsy.
      const team = TEAMS.find((team) => Object.hasOwn(teams[team] ?? {}, hero.sid));
      hero.dsIsEmbattle.setValue(team !== undefined);
      hero.dsIsAssist.setValue(this.engaged.assistSids.includes(hero.sid));
      // Who leaves keeps the number of his last team, so `dsEmbattleTeam` means something only
      // while `dsIsEmbattle` is true.
      if (team !== undefined) hero.dsEmbattleTeam.setValue(team);
      return [hero.dsEmbattleTeam, hero.dsIsEmbattle, hero.dsIsAssist];
    });
    // The values were only stored above; listeners hear of them here, and only where a flag is
    // dirty.
    for (const flag of flags) if (flag.dirty) flag.dispatch();
  }

  /**
   * Sums the team and finds its strongest hero. Powers of 300, 500 and 500 give 1300 and the
   * second hero, since a tie keeps the earlier one. Without any power above 0 `best` stays
   * undefined.
   */
  private rate(team: OtherEmbattle): { total: number; best?: string } {
    const { remote } = kuser;
    const [level, title] = [remote.fetch('level', 1), remote.fetch('title', 1)];
    const [fettEn, talent] = [remote.fetch('fettEn', {}), remote.fetch('talent', {})];
    let total = 0;
    let highest = 0;
    let best: string | undefined;
    for (const hero of Object.values(team)) {
      // Team, assists and bonds enter each hero's power, so one change can move the figures of the
      // others; that is why the whole team is rated each time.
      const { power } = calcHeroEmbattleProp(level, title, hero, team, this.otherAssist, fettEn, talent);
      total += power;
      if (power <= highest) continue;
      highest = power;
      best = hero.sid;
    }
    return { total, best };
  }

  /** `notify`: the player sees what the selected team has gained or lost. */
  updatePower(notify = true): void {
    // Rates what was last read. After a change of teams, records or assists the caller has to
    // refresh `otherEmbattle` and `otherAssist` first, as `onHeroes` does.
    const { total, best } = this.rate(this.otherEmbattle);
    this.mostPowerfulHeroSid = best;
    this.dsEmbattlePower.value = total;
    if (total) mirror('mainPowerClient', total);
    const { value: power } = this.dsEmbattlePower; // telling the document may have brought another
    if (notify) notifyPowerChange(power);
    else initPowerChange(power);
  }

  updateUp(): void {
    const hasCandidate = this.getEngageCandidates().length > 0;
    // A dot needs both a candidate and room: with five slots unlocked and four heroes it is on,
    // with five heroes it is off, however strong the candidate.
    this.upEmbattle.value = hasCandidate && getUnlockedEmbattleCount() > this.embattleHeroSids.length;
    const isOpen = !!above.unlock.getOpen('assist');
    this.upAssist.value = hasCandidate && isOpen && getUnlockedAssistCount() > this.assistHeroSids.length;
  }

  updateRunicUp(): void {
    for (const hero of this.selectedHeroes()) hero.upRunic();
  }

  updateGemUp(): void {
    for (const hero of this.selectedHeroes()) hero.upGem();
  }

  /**
   * Skips sids for which the hero manager has no object.
   */
  private selectedHeroes(): MyHero[] {
    return this.embattleHeroSids.flatMap((sid) => kuser.heroManage.heroes[sid] ?? []);
  }

  // What changes it

  private onAssist(): void {
    // Must come first: it renews the assists that `updatePower` rates with and the list that
    // `updateUp` counts. The teams themselves have not changed, so they are not read again.
    this.updateEngagedHeroes();
    this.updatePower();
    this.updateUp();
  }

  private onLevel(): void {
    this.updatePower();
    this.updateUp();
  }

  private onHeroes(sids: readonly (string | number)[]): void {
    // Heroes on the bench affect no total. The event may bring numbers, while the engaged sids are
    // strings.
    if (!sids.some((sid) => this.engagedHeroSids.includes(String(sid)))) return;
    this.otherAssist = getMyOtherAssist();
    for (const team of TEAMS)
      this.otherEmbattles[team] = convertOtherEmbattle(kuser.remote.fetch(`embattle.${TYPE_MAIN_1}.${team}`, {}));
    // The loop has put new objects into `otherEmbattles`; without this line the old team would be
    // rated.
    this.otherEmbattle = this.otherEmbattles[this.dsAtkEmbattleIdx.value] ?? {};
    this.updatePower();
  }

  // Who may enter

  /** Heroes who do not fight or assist in any form, and the other forms of the one who is replaced. */
  getEngageCandidates(replaced?: string): MyHero[] {
    const cid = replaced === undefined ? undefined : kuser.remote.fetch(`inventory.${replaced}.cid`);
    return Object.values(kuser.heroManage.heroes).filter((hero) => {
      // Engagement is looked up by base hero, so one engaged form rules out the others as well.
      if (!this.engaged.all[getOrginCid(hero.cid)]) return true;
      // Whoever shares the base hero of the replaced one may come in, because that one leaves. The
      // replaced hero himself is no candidate.
      return cid !== undefined && hero.sid !== String(replaced) && this.checkIsSameOrginHero(hero.cid, cid);
    });
  }

  checkIsSameOrginHero(a: number, b: number): boolean {
    return a === b || getOrginCid(a) === getOrginCid(b);
  }

  /** The slot in the first team that lists him, or -1. */
  getEmbattleSlot(sid: string | number): number {
    for (const slots of Object.values(kuser.remote.fetch(`embattleSlot.${TYPE_MAIN_1}`, {}))) {
      // Compared as strings because sids come as numbers too. Slot 0 is a real result, so callers
      // must test for -1 and not for falsy.
      const found = Object.entries(slots).find(([, listed]) => String(listed) === String(sid));
      if (found) return Number(found[0]);
    }
    return -1;
  }

  /**
   * Two rules: he must not be engaged already, in either team or as an assist, and nobody else
   * engaged may have his cid. `showWhy` tells the player which rule failed.
   */
  canSetEmbattle(sid: string, slot: number, showWhy = false, team = this.dsAtkEmbattleIdx.value): boolean {
    const occupant = kuser.remote.fetch(`embattleSlot.${TYPE_MAIN_1}.${team}.${slot}`);
    if (this.engagedHeroSids.includes(String(sid))) {
      if (showWhy) toast('embattleHeroBeEmbattled');
      return false;
    }
    const cid = kuser.remote.fetch(`inventory.${sid}.cid`);
    // The occupant leaves, so his cid does not count against the newcomer. For a free slot the
    // text 'undefined' matches no sid and nobody is left out.
    const others = this.engagedHeroSids.filter((other) => other !== String(occupant));
    if (!others.some((other) => kuser.remote.fetch(`inventory.${other}.cid`) === cid)) return true;
    if (showWhy) showMessage(SAME_HERO);
    return false;
  }

  // Requests

  /** Puts a hero into a free slot, or in place of who stands there. */
  setEmbattle(sid: string, slot: number, callback: Answer = noop, team = this.dsAtkEmbattleIdx.value): void {
    if (!this.canSetEmbattle(sid, slot, true, team)) {
      callback({ ...REFUSED });
      return;
    }
    // Copies, because the fetched objects belong to the document, which must not change before the
    // server has agreed.
    const positions = { ...kuser.remote.fetch(`embattle.${TYPE_MAIN_1}.${team}`, {}) };
    const slots = { ...kuser.remote.fetch(`embattleSlot.${TYPE_MAIN_1}.${team}`, {}) };
    // Removed before a place is sought, so that the newcomer can take over the one this hero held.
    if (slots[slot] !== undefined) delete positions[slots[slot]];
    slots[slot] = sid;
    const taken = Object.values(positions);
    // The lowest free place: with 0, 1, 3 and 4 taken it is 2. Place 0 is valid, hence `??` below;
    // the slot number serves only when none is free.
    const free = Array.from({ length: EMBATTLE_NUM }, (_, place) => place).find((place) => !taken.includes(place));
    positions[sid] = free ?? slot;
    this.uploadEmbattle(positions, slots, callback, team);
  }

  /** Without `team` it is the selected one; without `slots` the order in which they are listed stays. */
  uploadEmbattle(positions: Positions, slots?: Slots | null, callback: Answer = noop, team?: number): void {
    const index = team ?? this.dsAtkEmbattleIdx.value;
    const listed = slots ?? kuser.remote.fetch(`embattleSlot.${TYPE_MAIN_1}.${index}`, {});
    // Throws when the two maps name different heroes; then nothing is sent and the callback is not
    // called.
    checkTeam(positions, listed);
    this.uploadEmbattles({ [index]: positions }, { [index]: listed }, callback);
  }

  /**
   * Both maps are keyed by team, so several teams can go together; `uploadEmbattle` passes a
   * single one.
   */
  uploadEmbattles(positions: Record<string, Positions>, slots: Record<string, Slots>, callback: Answer = noop): void {
    sendTeams(positions, slots, this.answered(callback));
  }

  setAssist(sid: string, pos: number, callback: Answer = noop): void {
    requestOnce(route.assistHero, { sid, pos, embattleType: TYPE_MAIN_1 }, this.answered(callback));
  }

  unAssist(sid: string, callback: Answer = noop): void {
    requestOnce(route.noAssistHero, { sid, embattleType: TYPE_MAIN_1 }, this.answered(callback));
  }

  supply(ids: readonly string[], callback: Answer = noop): void {
    // The callback goes in as it is: unlike the requests above, this one does not refresh the
    // dots.
    requestOnce(route.supplyTroop, { ids }, callback);
  }

  /**
   * On success the dots are refreshed before the caller's callback runs, so it finds them current.
   * A reply with a code other than 0 leaves them alone.
   */
  private answered(callback: Answer): Answer {
    return (reply: Reply) => {
      if (!reply.code) this.updateUp();
      callback(reply);
    };
  }

  // Panels

  /** Buttons that lead to a panel are there when somebody listens, so nobody does before the panel exists. */
  private openPanels(): void {
    if (classByName('embattle.PanelEmbattle'))
      addEventListener(def.OPEN_EMBATTLE, (other?: object | null, onClose?: () => unknown) => {
        // With `other` given, the panel for two teams opens even if the player has not unlocked a
        // second one.
        const hasTwoTeams = !!other || checkIsOpen('doubleTeam');
        const panel = hasTwoTeams
          ? createByName<GameView & Destroyed>('embattle.PanelEmbattle10', other)
          : createByName<GameView & Destroyed>('embattle.PanelEmbattle');
        if (onClose) panel.byDestroy(onClose);
        pushView(panel);
      });
    if (classByName('embattle.PanelAssist'))
      addEventListener(def.OPEN_ASSIST, (other?: object | null) => {
        // `other` also passes the lock of the assists; without it the panel opens only once they
        // are unlocked.
        if (other || checkIsOpen(def.OpenKey.Assist, true)) pushView(createByName('embattle.PanelAssist', other));
      });
  }

  // Sources that end with the session

  private selected<T extends object>(teams: DataSource<Record<string, T>>): DataSource<T> {
    const sources = { teams, team: this.dsAtkEmbattleIdx };
    // Follows both the teams and the selection. A team that does not exist reads as an empty
    // object, so listeners need no check for undefined.
    return lasting(new Compose(sources, ({ teams, team }) => teams?.[team] ?? ({} as T)));
  }
}

interface Destroyed {
  byDestroy(call: () => unknown): void;
}

/**
 * The newest total by path, kept only while `mirror` is writing it; an entry therefore also marks
 * that a write is under way.
 */
const totals = new Map<string, number>();

/**
 * Totals that this client works out stand in the document, where the rest of it reads them. Who hears of one may come to
 * another, since the teams are read anew meanwhile: that one follows right afterwards.
 */
function mirror(path: 'mainPowerClient' | 'power2team', total: number): void {
  // Say 500 is being written and a listener arrives here with 510: the inner call only stores 510
  // and returns. The outer loop then sees 500 in the document and writes once more.
  const isTelling = totals.has(path);
  totals.set(path, total);
  if (isTelling) return;
  try {
    // Stops as soon as the document agrees, and after `MOST_TURNS` writes at the latest, so totals
    // that keep changing each other cannot loop forever.
    for (let turns = 0; turns < MOST_TURNS && kuser.remote.fetch(path) !== totals.get(path); turns++) {
      kuser.remote.apply({ [path]: totals.get(path) });
    }
  } finally {
    // Also when a listener throws. An entry left behind would make each later call take itself for
    // an inner one and write nothing.
    totals.delete(path);
  }
}
