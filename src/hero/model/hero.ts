/**
 * A hero as he is read: the player's, another player's, or one out of the tables. What he has is worked out when somebody
 * asks, and kept until something changes.
 *
 * @namespace hero
 */
import type { Group } from '#engine/display/group';
import { deepCopy } from '#framework/helpers/records';
import { table } from '#framework/table';
import { heroFullName } from '#framework/text/itemName';
import type { HeroRecord } from '#items/records';
import { heroFromCid } from '#ui/rows/heroes';
import type { ItemRow, UnitRow } from '#ui/rows/items';
import { awakenedName, getHeroFullName, nameWithRank, nameWithTier } from '#ui/texts/starWords';
import { createUIDisplay, createUIDisplayStandard } from '../figures/figures.ts';
import { getOrginCid } from '../origin.ts';
import { calcHeroEmbattleProp } from '../properties/calcHeroProp.ts';
import type { EnabledFetters, OtherAssist, OtherEmbattle, OtherHeroData, PropVector, Talents } from '../records.ts';
import { convertOtherHeroData } from './otherHeroData.ts';
import { Skill } from './skill.ts';

export type HeroData = HeroRecord | OtherHeroData;

/**
 * Null where the table has no such level, which is how `isFullLevel` finds the end.
 */
export const getHeroXp = (quality: number, level: number) => table.getFromGroup('heroXp', quality, level, null);
/**
 * The group is looked up by the origin cid, so all forms of a hero share the answer.
 */
export const canAwaken = (cid: number): boolean => !!table.getGroup('heroAwaken', getOrginCid(cid));

export class Hero {
  /** only the player's own have one */
  readonly sid: string | undefined;
  iData!: ItemRow | null;
  uData!: UnitRow | null;
  isPhy = false;
  /** what his soldiers look like */
  pid = 0;
  skillList: Skill[] = [];
  /** what he learns in higher forms */
  upQualitySkills: Skill[] = [];

  private record!: HeroData;
  private context: Context = { playerLevel: 1, title: 1 };
  private known?: PropVector;
  private converted?: OtherHeroData;
  /**
   * Set by whatever changes the record or the place; the next `getProperty` then calculates anew,
   * however many changes came before it.
   */
  private isStale = true;

  /**
   * The sid must be set first: `updateData` creates the skills, and each reads it to choose
   * between the player's live level and a fixed one.
   */
  constructor(data: HeroData, sid?: string) {
    this.sid = sid;
    this.updateData(data);
  }

  static fromCid(cid: number): Hero {
    return new Hero({ cid, cdata: table.get('item', cid, null), level: 1, star: 0 });
  }

  get cid(): number {
    return this.record.cid;
  }

  /**
   * The order matters. The `data` setter needs `uData` for the job, and the skills read the rows
   * and the record while they are created. Assigning `data` alone renews neither rows nor skills,
   * so a record with another cid has to come through here.
   */
  updateData(data: HeroData): void {
    this.iData = table.get('item', data.cid, null);
    this.uData = table.get('unit', data.cid, null);
    this.isPhy = !!this.uData?.phyAtk;
    this.data = data;
    const skills = this.uData?.skills ?? [];
    this.skillList = skills.map((_id, index) => new Skill(this, index));
    this.upQualitySkills = this.findLaterSkills(skills);
  }

  /**
   * Follows `upTarget` from form to form until there is none, so the chain must end. A skill
   * counts for the first form that has it, and repeated ones are skipped. Indexes go on after his
   * own: with four skills now, the first later one gets 4, the next 5.
   */
  private findLaterSkills(own: readonly number[]): Skill[] {
    const known = new Set(own);
    const later: Skill[] = [];
    for (let row = this.next(this.iData); row; row = this.next(row)) {
      for (const id of table.get('unit', row.id, null)?.skills ?? []) {
        if (known.has(id)) continue;
        known.add(id);
        // The id is passed along because an index beyond `uData.skills` would find nothing there.
        later.push(new Skill(this, own.length + later.length, row.quality, id));
      }
    }
    return later;
  }

  private next(row: ItemRow | null): ItemRow | null {
    return row?.upTarget ? table.get('item', row.upTarget, null) : null;
  }

  get data(): HeroData {
    return this.record;
  }
  /**
   * Only the assignment is noticed. Whoever changes the record in place has to mark the result
   * stale, for instance with `activeFetter`.
   */
  set data(data: HeroData) {
    this.record = data;
    this.pid = table.get('job', this.uData?.job ?? 0, null)?.pid?.[0] ?? 0;
    this.isStale = true;
  }

  // Where he stands: whoever shows him says it

  set playerLevel(level: number) {
    this.place({ playerLevel: level });
  }
  set title(title: number) {
    this.place({ title });
  }
  set otherEmbattle(team: OtherEmbattle | null) {
    this.place({ otherEmbattle: team });
  }
  set otherAssist(assist: OtherAssist | null) {
    this.place({ otherAssist: assist });
  }
  set otherTalent(talent: Talents | null) {
    this.place({ otherTalent: talent });
  }
  /** Counts from the next `activeFetter` on. */
  set otherFetter(fetter: EnabledFetters | null) {
    // Does not go through `place`, so a result already kept stays. Any later calculation uses the
    // new bonds, whatever caused it.
    this.context.otherFetter = fetter;
  }

  /**
   * Values are compared by identity: setting level 30 over 30 keeps the result, and so does
   * handing in the same team object after changing its content.
   */
  private place(change: Partial<Context>): void {
    const changed = Object.entries(change).some(([name, value]) => this.context[name as keyof Context] !== value);
    if (!changed) return;
    Object.assign(this.context, change);
    this.isStale = true;
  }

  activeFetter(): void {
    this.isStale = true;
  }

  // What he has

  getProperty(): PropVector {
    // Callers get the kept object itself, not a copy, so changing it would change what the others
    // read.
    if (this.known && !this.isStale) return this.known;
    // Converts a copy, so the record keeps its bag ids.
    this.converted = convertOtherHeroData(this.record);
    this.known = this.calculate(this.converted);
    this.isStale = false;
    return this.known;
  }

  get otherHero(): OtherHeroData {
    // Called for its effect: it fills `converted` and brings it up to date.
    this.getProperty();
    return this.converted as OtherHeroData;
  }

  /** What he would have with another level or star. */
  getAssumedProperty(level: number | null = null, star: number | null = null): PropVector {
    // A null level or star is taken from the copy: asking for star 4 alone leaves the level
    // untouched. The result is not kept, so `getProperty` goes on giving the real values.
    if (level === null && star === null) return this.getProperty();
    const assumed = deepCopy(this.converted ?? this.otherHero);
    return this.calculate({ ...assumed, level: level ?? assumed.level, star: star ?? assumed.star });
  }

  private calculate(data: OtherHeroData): PropVector {
    const { playerLevel, title, otherEmbattle, otherAssist, otherFetter, otherTalent } = this.context;
    return calcHeroEmbattleProp(playerLevel, title, data, otherEmbattle, otherAssist, otherFetter, otherTalent, true);
  }

  // Names and looks

  getFullName(star = this.record.star): string {
    return this.name(nameWithRank, star);
  }

  getHeroName(star = this.record.star): string {
    return this.name(nameWithTier, star);
  }

  getAwakenName(level = this.record.awakenLv ?? 0): string {
    return awakenedName(this.getFullName(), level);
  }

  /**
   * Falls back to the item's name only when `compose` gives null or undefined; an empty string
   * would stand.
   */
  private name(compose: typeof nameWithTier, star: number): string {
    const { iData, uData } = this;
    return compose(uData?.name ?? '', iData?.quality ?? 0, star ?? 0) ?? iData?.name ?? '';
  }

  /**
   * Leaving the star out shows one star; null shows the star of his record. The same holds for
   * `createUIDisplayStandard`.
   */
  createUIDisplay(star: number | null = 1, scale = 0.45): Group {
    return createUIDisplay(this.cid, this.iData?.quality ?? 0, scale, star ?? this.record.star);
  }

  createUIDisplayStandard(star: number | null = 1, scale = 0.45, maxHeight = 140, withAwaken = false): Group {
    const awakenLv = withAwaken ? (this.record.awakenLv ?? 0) : 0;
    return createUIDisplayStandard(
      this.cid,
      this.iData?.quality ?? 0,
      scale,
      star ?? this.record.star,
      maxHeight,
      awakenLv,
    );
  }

  /** He has reached the last level of his quality. */
  isFullLevel(): boolean {
    // If the rows of his quality end at level 100, a hero of level 100 asks for 101, finds none
    // and is full.
    return !getHeroXp(this.iData?.quality ?? 0, this.record.level + 1);
  }

  canAwaken(): boolean {
    return canAwaken(this.cid);
  }

  // What may be done to him

  /** Whether he may be spent: nothing of worth has been put into him. */
  isCostItem(): boolean {
    // Written as a negated comparison so that a record without a star counts as having none.
    return this.isCostItem2Star() && !(this.record?.star > 0);
  }

  isCostItem2Star(): boolean {
    // Stars are no obstacle here, only awakening is: star 3 with `awakenLv` 0 passes, while
    // `isCostItem` refuses him.
    return !((this.record?.awakenLv ?? 0) > 0);
  }
}

interface Context {
  playerLevel: number;
  title: number;
  otherEmbattle?: OtherEmbattle | null;
  otherAssist?: OtherAssist | null;
  otherFetter?: EnabledFetters | null;
  otherTalent?: Talents | null;
}

// Runs when the module loads; `heroFromCid` gets its heroes from here without its own module
// naming the class.
heroFromCid.fill((cid) => Hero.fromCid(cid));
heroFullName.fill(getHeroFullName);
