/**
 * The config tables: the rules and texts of the game's world, read-only.
 *
 * @namespace global
 */
import { clock } from '#engine/clock';
import { noop } from './helpers/shared.ts';
import { highest, idsOf, ranksByStar, skillLevels, uiTexts } from './table/derived.ts';
import { takePackedTables } from './table/files.ts';
import { type Rows, TableStore } from './table/store.ts';
import { unpack } from './table/unpack.ts';

export type { Rows } from './table/store.ts';

/** Binding is spread over frames, so that the progress bar keeps moving. */
const TABLES_PER_SLICE = 5;

type Progress = (done: number, total: number) => void;

export class Table extends TableStore {
  playerMaxLevel = 0;
  maxSkillLevel = 0;
  /** how far skills may be raised, by player level */
  maxSkillLevels: Rows<number> = {};
  /** the highest rank, by hero quality and star */
  maxHeroRanks: Rows<Rows<number>> = {};
  /** the last row of "heroStar", by hero quality */
  maxHeroStars: Rows<number> = {};
  /** heroes that cannot be exchanged */
  NO_CHANGE_HERO: Rows<1 | undefined> = {};
  /** heroes that are eggs */
  EGG_IDS: Rows<1 | undefined> = {};

  /** Binds the tables of the resource group "table", which has been loaded. */
  initAsync(complete: () => void, progress?: Progress): void {
    const packed = takePackedTables();
    const bindSlice = (from: number) => {
      const end = from + TABLES_PER_SLICE;
      for (const [name, table] of packed.slice(from, end)) this.bind(name, unpack(table));
      if (end > packed.length) return this.finish(complete);
      progress?.(end, packed.length);
      clock.setTimeout(bindSlice, null, 0, end);
    };
    clock.setTimeout(bindSlice, null, 0, 0);
  }

  /** Binds them all at once, for whoever has them in memory. */
  bindAll(tables: Readonly<Record<string, object>>): void {
    for (const [name, rows] of Object.entries(tables)) this.bind(name, rows);
    this.finish(noop);
  }

  /** Works out what is made of the tables, once all of them are bound. */
  finish(complete: () => void): void {
    this.bind('uistr', uiTexts(this.getAll('str') ?? {}));
    complete();
    this.derive();
    this.mapTable('AuraSkill', 'level', 'AuraSkill2');
  }

  private derive(): void {
    const skillUp = this.getAll<{ id: number; needLevel: number }>('skillUp') ?? {};
    const heroStar = Object.entries(this.getAllGroup<{ id: number; star: number; rank: number }>('heroStar') ?? {});
    this.playerMaxLevel = highest(this.getAll<{ level: number }>('xp') ?? {}, 'level');
    this.maxSkillLevel = highest(skillUp, 'id');
    this.maxSkillLevels = skillLevels(skillUp, this.playerMaxLevel);
    this.maxHeroRanks = Object.fromEntries(heroStar.map(([quality, steps]) => [quality, ranksByStar(steps)]));
    this.maxHeroStars = Object.fromEntries(heroStar.map(([quality, steps]) => [quality, highest(steps, 'id')]));
    this.NO_CHANGE_HERO = idsOf(this, 'NO_CHANGE_HERO');
    this.EGG_IDS = idsOf(this, 'MAKE_EGG_IDLIST');
  }
}

export const table = new Table();
