/**
 * One of the player's heroes: his record in the bag, and the dots that tell where he could grow.
 *
 * @namespace hero
 */
import { def } from '#framework/def';
import { Collector } from '#framework/entities/collector';
import { addEventListener, dispatchEvent, removeEventListener } from '#framework/events';
import { evtd } from '#framework/evtd';
import { noop } from '#framework/helpers/shared';
import { above, kuser } from '#framework/kuser';
import { sound } from '#framework/sound';
import { sounds } from '#framework/sound/sounds';
import { table } from '#framework/table';
import { type AnySource, DataSource, type Watcher } from '#framework/values/dataSource';
import { type HeroRecord, NOBODY } from '#items/records';
import { network } from '#net/network';
import type { Answer } from '#net/reply';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { checkIsWear } from '#ui/rows/wearing';
import { checkArmorEnhance, checkArmorRefine, checkArmorWear } from '../equipment/checks.ts';
import { getGemScore, getRunicScore } from '../equipment/scores.ts';
import { hasFetterEquip } from '../model/fetters.ts';
import { Hero } from '../model/hero.ts';
import type { Skill } from '../model/skill.ts';
import { getOrginCid } from '../origin.ts';
import { LIFTS_NOTHING } from '../properties/skillProps.ts';
import type { PropVector } from '../records.ts';
import { awakenCosts, canAwakenNow, canBond, canLevel, canReplace, canStar, gemDot, runicDot } from './dots.ts';

/**
 * Merges the asks and replies of these routes into the framework's protocol interface. It exists
 * for the type checker alone and leaves nothing at run time.
 */
declare module '#framework/protocol' {
  interface Requests {
    /** `level`: how many to add */
    'game.handler.upgradeHeroLevel': { ask: { sid: string; level: number }; reply: object };
    /** `costSids`: how many units of each record are given up for it */
    'game.handler.upgradeStar': { ask: { sid: string; costSids?: Record<string, number> }; reply: object };
    /** two lists of one length: skills, and the levels to add */
    'game.handler.upgradeSkillLv': { ask: { sid: string; scids: number[]; lvs: number[] }; reply: object };
  }
}

/** Raised with the hero when his dots are there. */
export const EVENT_GET_NEW_HERO = 'EVENT_GET_NEW_HERO';

/**
 * What getRunic gives for a place without a rune. It is handed out as a copy, so a caller may
 * change its own.
 */
const EMPTY_RUNE = { type: null, quality: 0, sid: null, order: 0, level: 0, setId: -1 };
/**
 * The same for a gem place, but getGemSlots hands out this one object for all empty places: a
 * caller must not write to it.
 */
const EMPTY_GEM = { type: null, level: 0 };

/**
 * The sources named up… hold the dots as numbers, 0 meaning no dot. Watches live in two
 * collectors: `owned` lasts as long as the hero, `growth` as long as he stands in the formation.
 */
export class MyHero extends Hero {
  /**
   * Typed here without creating a field. A real field would be reset to undefined after super()
   * returns, and the sources below build their paths from it.
   */
  declare readonly sid: string;
  isInit = false;

  readonly source: DataSource<HeroRecord | undefined>;
  /**
   * These follow single fields of the record, so that a watcher can wait for one of them rather
   * than for the whole record, as `source` does.
   */
  readonly dsCid = this.field('cid', 0);
  readonly dsLevel = this.field('level', 1);
  readonly dsExp = this.field('exp', 0);
  readonly dsStar = this.field('star', 0);
  readonly dsTroop = this.field('tp', 0);
  readonly dsArmor = this.field('armors', {});
  readonly dsGem = this.field('gem', {});
  readonly dsRunic = this.field('treasure', {});

  // The formation sets these
  readonly dsIsEmbattle = new DataSource(false);
  readonly dsEmbattleTeam = new DataSource(0);
  readonly dsIsAssist = new DataSource(false);

  /**
   * Both scores are kept up to date even while the dots for gems and runes are still locked.
   */
  readonly dsGemScore = new DataSource(0);
  readonly dsRunicScore = new DataSource(0);

  readonly upLevel = new DataSource(0);
  readonly upStar = new DataSource(0);
  /**
   * Not readonly: followNextForm may put the manager's shared source in its place. That has to
   * happen before addUp, which takes hold of the source it finds here.
   */
  upQuality = new DataSource(0);
  readonly upSkill = new DataSource(0);
  readonly upReplace = new DataSource(0);
  readonly upArmorWear = new DataSource(0);
  /** the places whose piece can be enhanced, and refined */
  readonly dsArmorEnhance = new DataSource<readonly number[]>([]);
  readonly dsArmorRefine = new DataSource<readonly string[]>([]);
  readonly upArmorRefine = new DataSource(0);
  readonly upArmorMaster = new DataSource(0);
  /**
   * Wearing and mastering together. It stays out of upTotal because both of its summands are
   * counted there already.
   */
  readonly upArmor = new DataSource(0);
  readonly upGemWear = new DataSource(0);
  readonly upRunicWear = new DataSource(0);
  readonly upAwaken = new DataSource(0);
  readonly upFetter = new DataSource(0);
  readonly upTotal = new DataSource(0);

  /** how many places could be refined when the player last looked */
  refineReadN = 0;
  private isGone = false;
  /**
   * Emptied in destroy and nowhere else.
   */
  private readonly owned = new Collector();
  /**
   * Emptied and filled again whenever dsIsEmbattle reports, so nothing that should outlive a
   * change of formation belongs in it.
   */
  private readonly growth = new Collector();

  static createMyHero(sid: string, initNow: boolean): MyHero {
    return new MyHero(sid, initNow);
  }

  /**
   * The field initialisers run right after super(), hence `source` and the watch on it can already
   * rely on them. Without `initNow` the dots come later, and isInit stays false until then.
   */
  constructor(sid: string, initNow: boolean) {
    super(kuser.inventory.getItem<HeroRecord>(sid) as HeroRecord, sid);
    this.source = kuser.remote.source(`inventory.${sid}`) as DataSource<HeroRecord | undefined>;
    this.readRefineReadN();
    this.watch(this.source, (record) => this.onRecord(record), false);
    if (initNow) this.lazyInit();
    else kuser.setCallLater(this.lazyInit, this);
  }

  /**
   * Builds the path of one field: for sid 12 and the name `level` it is `inventory.12.level`.
   */
  private field<F extends keyof HeroRecord & string>(name: F, fallback: NonNullable<HeroRecord[F]>) {
    const path: string = `inventory.${this.sid}.${name}`;
    return kuser.remote.source(path, fallback) as DataSource<NonNullable<HeroRecord[F]>>;
  }

  /**
   * Adds a watch and notes it in `owned` in one step, so that destroy can take it back. Calling
   * addWatch directly would leave the watcher behind when the hero goes.
   */
  private watch<T>(source: DataSource<T>, watcher: Watcher<T>, callNow = true): void {
    this.owned.addRemoveWatch(source, source.addWatch(watcher, callNow));
  }

  /** A record whose item has changed belongs to another hero, whom the manager makes. */
  private onRecord(record: HeroRecord | undefined): void {
    // A removed record is ignored too, so `data` keeps its last content until somebody destroys
    // the hero.
    if (!record || record.cid !== this.iData?.id) return;
    // The inventory's item is preferred; the bare record serves when the inventory has none under
    // this sid.
    this.data = kuser.inventory.getItem<HeroRecord>(this.sid) ?? record;
    // Sent later rather than from within the watcher. The event carries the sid, not the hero.
    kuser.setCallLater(() => dispatchEvent(evtd.UPDATE_HERO, this.sid));
  }

  // Dots

  lazyInit(): void {
    if (this.isGone) return; // it waited for the end of the frame
    // The dots are worked out before isInit turns true and the event goes out, so whoever listens
    // finds them filled.
    this.initUp();
    this.isInit = true;
    dispatchEvent(EVENT_GET_NEW_HERO, this);
  }

  /** There may be hundreds of heroes: only those who fight follow what could make them stronger. */
  private initUp(): void {
    // Comes first because addUp below collects upQuality, which this may exchange.
    this.followNextForm();
    this.watch(this.dsGem, () => this.upGem(), false);
    this.watch(this.dsRunic, () => this.upRunic(), false);
    this.watch(kuser.gemManager.upMain, () => this.upGem());
    // Called by hand because the watch on dsRunic waits for a change. The gems need no such call:
    // the watch on upMain starts with one.
    this.upRunic();
    this.addUp();
    this.watch(this.dsIsEmbattle, (fights) => {
      // Dropping the old watches first keeps them from doubling when the source reports twice in a
      // row that he fights.
      this.growth.destroy();
      if (fights) this.followGrowth();
      // Runs when he leaves as well: skills, wear, enhancement and refinement then fall back to
      // nothing, since their updates ask dsIsEmbattle.
      this.updateGrowth();
    });
  }

  /**
   * Ties each dot to the sources its check depends on. Nothing is calculated here, because
   * `follow` does not call at once; updateGrowth has to come after it.
   */
  private followGrowth(): void {
    const { inventory, remote, embattle } = kuser;
    const { dsLevel, dsExp, dsCid, dsArmor, source } = this;
    // The source that counts the units of one item class.
    const countOf = (id: number) => inventory.getItemClass(id).cntSrc;
    const gold = countOf(def.ITEM_GOLD);
    const level = remote.source('level', 1);
    const pieces = inventory.itemArmorList;
    const places = [embattle.upEmbattle, embattle.upAssist];
    const teams = [embattle.dsMainEmbattles, embattle.dsMainAssist, embattle.dsAtkEmbattleIdx] as AnySource[];

    // The skills are listed at this moment. One that joins skillList later is followed from the
    // next time this method runs.
    this.follow(this.showSkills, ...this.skillList.map(({ upLevel }) => upLevel));
    this.follow(this.updateLevel, countOf(def.ITEM_HERO_EXP), level, dsLevel, dsExp, dsCid);
    this.follow(this.updateUpReplace, ...places, ...teams);
    this.follow(this.updateUpStar, ...places, ...teams, remote.source('killGeneral'), dsCid, gold);
    this.follow(this.updateWear, pieces, dsArmor);
    this.follow(this.updateEnhance, pieces, gold, dsArmor);
    this.follow(this.updateRefine, pieces, gold, countOf(def.ITEM_ARMOR_STUFF));
    this.follow(this.upGem, level);
    this.follow(this.upRunic, level);
    // The costs, too, are looked up once, for the cid he has now.
    this.follow(this.updateAwaken, source, ...teams, ...awakenCosts(this.cid).map(countOf));
    this.follow(this.updateFetter, remote.source(`fettEn.${getOrginCid(this.cid)}`), dsArmor, ...teams);
    // A dot that was held back while its feature was closed is worked out again when the flag
    // changes. Keys for which there is no flag are passed over.
    for (const [key, update] of Object.entries(this.locked)) {
      const flag = kuser.open[key];
      if (flag) this.follow(update, flag);
    }
    for (const update of [this.updateUpReplace, this.updateUpStar, this.updateAwaken]) this.followHeroes(update);
    this.followTag('heroUpStar', this.updateUpStar);
    this.followTag('gem', this.upGem);
    this.followTag('runic', this.upRunic);
  }

  /** What waits for a feature to open. */
  private get locked(): Record<string, () => void> {
    // The methods are taken off the object unbound. They work because `follow` calls them with
    // this hero as `this`.
    const { updateUpStar, upGem, upRunic, updateAwaken, updateRefine } = this;
    return { heroStar: updateUpStar, gem: upGem, runic: upRunic, heroAwaken: updateAwaken, armorRefine: updateRefine };
  }

  /** All of it, anew. */
  private updateGrowth(): void {
    // The three armour updates each end in updateMaster. The first of them may still see old
    // values of the others, but the last one sets the dot from fresh ones.
    this.showSkills();
    this.updateLevel();
    this.updateUpReplace();
    this.updateUpStar();
    this.updateWear();
    this.updateEnhance();
    this.updateRefine();
    this.upGem();
    this.upRunic();
    this.updateAwaken();
    this.updateFetter();
  }

  /**
   * Watches many sources with one watcher and notes them in `growth`. The updates calculate from
   * scratch instead of counting up, so running one twice does no harm.
   */
  private follow(update: () => unknown, ...sources: AnySource[]): void {
    const watcher = () => update.call(this);
    for (const source of sources) this.growth.addRemoveWatch(source, source.addWatch(watcher, false));
  }

  /** Whoever comes or goes may be better, or pay for a star. */
  private followHeroes(update: () => void): void {
    // The removal below has to name the same event, function and owner, otherwise the listener
    // would stay after he leaves the formation.
    addEventListener(evtd.UPDATE_MYHERO_LIST, update, this);
    this.growth.byDestroy(() => removeEventListener(evtd.UPDATE_MYHERO_LIST, update, this));
  }

  private followTag(tag: string, update: () => unknown): void {
    const { inventory } = kuser;
    // Tag watches are not DataSources, so their removal is registered by hand, with the same three
    // arguments.
    inventory.addTagWatch(tag, update, this);
    this.growth.byDestroy(() => inventory.removeTagWatch(tag, update, this));
  }

  private followNextForm(): void {
    // An item without upTarget looks under 0. Where nothing is found, his own source stays, with
    // its 0.
    const next = kuser.heroManage.upQuality.upHeroes[this.iData?.upTarget ?? 0];
    if (next) this.upQuality = next;
  }

  /**
   * Keeps upTotal equal to the sum of the parts listed here. A new dot counts only if it is added
   * to this list; upAwaken and upFetter are not in it.
   */
  private addUp(): void {
    const parts = [
      ...[this.upLevel, this.upStar, this.upSkill, this.upReplace, this.upArmorMaster, this.upArmorWear],
      ...[this.upGemWear, this.upRunicWear, this.upQuality],
    ];
    // Adds up anew instead of tracking differences: upLevel 1, upSkill 2 and upGemWear 1, with the
    // rest at 0, give 4.
    const add = () => {
      this.upTotal.value = parts.reduce((sum, part) => sum + part.value, 0);
    };
    // The watchers start silent, and one call afterwards gives the first sum.
    for (const part of parts) this.watch(part, add, false);
    add();
  }

  /** Calls when the sum of his dots has changed, as long as he is there. */
  onTotal(call: () => unknown): void {
    this.watch(this.upTotal, call, false);
  }

  /**
   * Lets the checks answer with a count or a boolean: true becomes 1, false 0, and 3 stays 3.
   */
  private set(dot: DataSource<number>, value: number | boolean): void {
    dot.value = Number(value);
  }

  /**
   * Counts skills, not levels: if upLevel is 2, 0 and 1 for three skills, the dot is 2.
   */
  private showSkills(): void {
    const isOn = this.dsIsEmbattle.value;
    this.set(this.upSkill, isOn ? this.skillList.filter(({ upLevel }) => upLevel.value > 0).length : 0);
  }

  private updateLevel(): void {
    this.set(this.upLevel, canLevel(this));
  }

  updateUpStar(): void {
    this.set(this.upStar, canStar(this));
  }

  updateUpReplace(): void {
    this.set(this.upReplace, canReplace(this));
  }

  upGem(): void {
    // The gem field maps a place straight to a sid, unlike the treasure field in upRunic, where
    // the sid sits inside an object.
    this.set(
      this.dsGemScore,
      sumOf(this.data.gem, (gem: string) => getGemScore(null, gem)),
    );
    // While the feature is closed the dot keeps the value it had. The `locked` flags bring the
    // update back when it opens.
    if (above.unlock.getOpen('gem')) this.set(this.upGemWear, gemDot(this));
  }

  upRunic(): void {
    // A place without a sid still reaches getRunicScore, with undefined; sumOf leaves out just the
    // places that hold nothing.
    this.set(
      this.dsRunicScore,
      sumOf(this.data.treasure, ({ sid }: { sid?: string }) => getRunicScore(null, sid)),
    );
    if (above.unlock.getOpen('runic')) this.set(this.upRunicWear, runicDot(this));
  }

  updateAwaken(): void {
    this.set(this.upAwaken, canAwakenNow(this));
  }

  updateFetter(): void {
    this.set(this.upFetter, canBond(this));
  }

  /**
   * The dot is the number of entries checkArmorWear returns. It must be set before updateMaster,
   * which adds it into upArmor.
   */
  private updateWear(): void {
    this.set(this.upArmorWear, this.dsIsEmbattle.value ? checkArmorWear(this.sid).length : 0);
    this.updateMaster();
  }

  private updateEnhance(): void {
    // Outside the formation the list is emptied and the costly check is not made.
    this.dsArmorEnhance.value = this.dsIsEmbattle.value ? checkArmorEnhance(this.sid) : [];
    this.updateMaster();
  }

  private updateRefine(): void {
    const slots = this.dsIsEmbattle.value ? checkArmorRefine(this.sid) : [];
    this.refineReadN = slots.length;
    this.dsArmorRefine.value = slots;
    // One dot however many places there are: three refinable places give 1, and a closed feature
    // gives 0. The list in dsArmorRefine is filled in both cases.
    this.set(this.upArmorRefine, slots.length > 0 && !!above.unlock.getOpen('armorRefine'));
    this.updateMaster();
  }

  /** Only who wears something everywhere is on his way to a master. */
  private updateMaster(): void {
    const worn = this.data.armors ?? {};
    // A place counts as bare when it is missing from the record or holds NOBODY.
    const isFull = Object.keys(table.getAll('armorSlot') ?? {}).every((slot) => worn[slot] && worn[slot] !== NOBODY);
    // Two places to enhance and a refinement dot of 1 make 3; with one piece to put on, upArmor
    // below becomes 4. A single bare place brings the 3 down to 0.
    this.set(this.upArmorMaster, isFull ? this.dsArmorEnhance.value.length + this.upArmorRefine.value : 0);
    this.set(this.upArmor, this.upArmorWear.value + this.upArmorMaster.value);
  }

  // The notice of what can be refined

  readRefineReadN(): void {
    // Stored as text under a key of his own; 0 when nothing was saved. writeRefineReadN has to use
    // the same key.
    this.refineReadN = Number(kuser.localData.get(`refineReadN_${this.sid}`, '0'));
  }

  writeRefineReadN(): void {
    kuser.localData.set(`refineReadN_${this.sid}`, String(this.refineReadN));
  }

  // What he has

  override getProperty(): PropVector {
    // The inherited calculation reads the player's level, title, bonds and companions from fields
    // of this object, so they are fetched again before it starts.
    this.updateLastestProp();
    return super.getProperty();
  }

  override getAssumedProperty(level: number | null = null, star: number | null = null): PropVector {
    this.updateLastestProp();
    return super.getAssumedProperty(level, star);
  }

  /** Nobody assists a hero outside the formation. */
  updateLastestProp(): void {
    // These are copies, not sources: a later change to the player's data shows up here with the
    // next call.
    const { remote, embattle } = kuser;
    const fights = this.dsIsEmbattle.value;
    this.playerLevel = remote.fetch('level', 1);
    this.title = remote.fetch('title', 1);
    this.otherFetter = remote.fetch('fettEn', {});
    this.otherTalent = remote.fetch('talent') ?? null;
    this.otherEmbattle = fights ? embattle.otherEmbattle : null;
    this.otherAssist = fights ? embattle.otherAssist : null;
  }

  /**
   * Whoever fights or assists cannot be spent, whatever the inherited rule says. isSpendable
   * relies on this.
   */
  override isCostItem(): boolean {
    return !this.isEngaged && super.isCostItem();
  }

  /**
   * The same bar for engaged heroes, but with the inherited isCostItem2Star as the further
   * condition.
   */
  isCostItemButStar(): boolean {
    return !this.isEngaged && this.isCostItem2Star();
  }

  private get isEngaged(): boolean {
    return this.dsIsEmbattle.value || this.dsIsAssist.value;
  }

  // What he wears

  getGemSlotSid(slot: number | string): string | null {
    // A missing gem field, an empty place and the NOBODY mark all come out as null, so callers
    // have one case to test.
    const sid = (this.data.gem as HeroRecord['gem'] | undefined)?.[slot];
    return sid && sid !== NOBODY ? sid : null;
  }

  getRunicSlotSid(slot: number | string): string | null {
    const sid = this.data.treasure?.[slot]?.sid;
    return sid && sid !== NOBODY ? sid : null;
  }

  getRunic(slot: number | string) {
    const sid = this.getRunicSlotSid(slot);
    const record = sid ? kuser.inventory.getItem(sid) : undefined;
    // Covers an empty place and also a sid that the inventory does not know.
    if (!record) return { ...EMPTY_RUNE };
    const { cdata, order = 0, level = 0 } = record;
    // With `||` a setId of 0 turns into -1 as well; the other fallbacks replace null and undefined
    // alone.
    return { type: cdata?.type ?? null, quality: cdata?.quality ?? 0, sid, order, level, setId: cdata?.setId || -1 };
  }

  /**
   * Has an entry for every slot id, with the empty rune where nothing is worn.
   */
  getRunicSlots() {
    return Object.fromEntries(kuser.runicManager.slotIds.map((slot) => [slot, this.getRunic(slot)]));
  }

  /** By kind, the highest level among the gems that nobody wears. */
  getGemFree(): Record<number, number> {
    const free: Record<number, number> = {};
    for (const gem of kuser.inventory.itemGemList.value) {
      const { type = 0, level = 0 } = gem.cdata;
      // With free gems of kind 2 at levels 3 and 5 and a worn one at 7, the entry for 2 is 5. A
      // kind without free gems has no entry.
      if (!checkIsWear(gem)) free[type] = Math.max(free[type] ?? 0, level);
    }
    return free;
  }

  getGemSlots(): Record<string, { type: number | null; level: number }> {
    const gemAt = (slot: number) => {
      const row = kuser.inventory.getItem(this.getGemSlotSid(slot) ?? '')?.cdata;
      return row ? { type: row.type ?? null, level: row.level ?? 0 } : EMPTY_GEM;
    };
    return Object.fromEntries(kuser.gemManager.slotIds.map((slot) => [slot, gemAt(slot)]));
  }

  /**
   * The slot must exist in the table, as there is no fallback for a missing row.
   */
  getGemSlotUnlockLevel(slot: number | string): number {
    return table.get('gemSlot', slot).level;
  }

  getRunicSlotUnlockLevel(slot: number | string): number {
    return table.get('runicSlot', slot).level;
  }

  getRingSkill(): Skill | null {
    // The first skill of that type, or null if he has none.
    return this.skillList.find(({ cdata }) => cdata?.type === LIFTS_NOTHING) ?? null;
  }

  // Requests

  doUpLevel(levels: number, callback: Answer = noop): void {
    requestOnce(route.upgradeHeroLevel, { sid: this.sid, level: levels }, callback);
  }

  /**
   * Sends his sid alone, without costSids.
   */
  doUpStar(callback: Answer = noop): void {
    requestOnce(route.upgradeStar, { sid: this.sid }, callback);
  }

  /** False when another request still waits for its answer: then nobody calls back. */
  doUpSkillLv(scids: number[], lvs: number[], callback: Answer = noop): boolean {
    // The lists are paired by position: scids [11, 12] with lvs [1, 3] add one level to 11 and
    // three to 12. The sound plays before the callback, and just for a reply without an error
    // code.
    return requestOnce(route.upgradeSkillLv, { sid: this.sid, scids, lvs }, (reply) => {
      if (!reply.code) sound.play(sounds.grown);
      callback(reply);
    });
  }

  /**
   * Bonds whose switching off is still unanswered. It keeps repeated calls of updateArmorFetter
   * from sending the same request again.
   */
  private readonly fettersAsked = new Set<number>();

  /** Switches off the bonds with pieces that he no longer wears, or for which he lacks the stars. */
  updateArmorFetter(): void {
    if (!this.dsIsEmbattle.value) return;
    // Bonds are filed under the origin cid, both in the table and in the player's data.
    const cid = getOrginCid(this.cid);
    for (const { fid, equip } of Object.values(table.getGroup('fetter', cid) ?? {})) {
      // Passes over bonds that need no equipment, those not switched on, and those already asked
      // about.
      if (!equip?.length || !kuser.remote.fetch(`fettEn.${cid}.${fid}`) || this.fettersAsked.has(fid)) continue;
      if (hasFetterEquip(this, equip)) continue;
      this.fettersAsked.add(fid);
      network.request(route.enableFetter, { cid, fid, st: 0 }, ({ code }) => {
        // Cleared on failure too, so the next call may try again. The bonds are worked out anew
        // only after success.
        this.fettersAsked.delete(fid);
        if (!code) this.activeFetter();
      });
    }
  }

  destroy(): void {
    // Set first for the sake of a lazyInit that is still waiting: it would otherwise add watches
    // after the collectors were emptied.
    this.isGone = true;
    this.growth.destroy();
    this.owned.destroy();
    for (const skill of this.skillList) skill.destroy();
  }
}

/**
 * Adds the scores of what is worn. Missing places give 0, and empty entries are skipped, so
 * `score` is not called with null.
 */
const sumOf = <T>(places: object | undefined, score: (worn: T) => number): number =>
  Object.values(places ?? {}).reduce((sum, worn) => sum + (worn ? score(worn as T) : 0), 0);
