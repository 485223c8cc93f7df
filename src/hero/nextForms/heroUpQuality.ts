/**
 * The next forms of heroes: which of them the player could reach now, and with whom (`kuser.heroManage.upQuality`).
 *
 * @namespace hero2
 */
import { classByName, createByName } from '#engine/registry';
import { pushView } from '#framework/actions/actionView';
import { def } from '#framework/def';
import { ITEM_CLASS } from '#framework/def/items';
import type { GameView } from '#framework/director/types';
import { addEventListener } from '#framework/events';
import { evtd } from '#framework/evtd';
import { kuser } from '#framework/kuser';
import { Compose } from '#framework/values/compose';
import { DataSource } from '#framework/values/dataSource';
import { lasting, lastingWatch } from '#player/lasting';
import { checkIsOpen } from '#ui/locks';
import type { ItemCount, ItemRow } from '#ui/rows/items';
import type { MyHero } from '../own/myHero.ts';
import { Supply } from './supply.ts';

declare module '#ui/rows/items' {
  interface ItemRow {
    // What the next form takes, besides the hero himself
    /** copies of one hero */
    costHids?: readonly (readonly [count: number, itemId: number])[];
    /** heroes of his own quality */
    toCostCountry?: readonly [count: number, country: number];
    toCostHero?: readonly (readonly [count: number, quality: number])[];
    toCost?: readonly ItemCount[];
  }
}

const KEY = def.OpenKey.upQuality;
const PANEL = 'compound.PanelCompound2';
const NEXT_FORMS_TAB = 1;

const sum = (pairs: readonly (readonly [count: number, of: number])[] = []) =>
  pairs.reduce((total, [count]) => total + count, 0);

/** Heroes that a next form takes, the one who is raised among them. */
const countNeeds = ({ costHids, toCostCountry, toCostHero }: ItemRow) =>
  1 + sum(costHids) + (toCostCountry?.[0] ?? 0) + sum(toCostHero);

export class HeroUpQuality {
  /** Each next form, and who reaches it. */
  readonly heroes: Record<number, ItemRow> = {};
  // By next form
  readonly upNeeds: Record<number, number> = {};
  readonly upHeroesProgress: Record<number, DataSource<number>> = {};
  /** 1 when heroes and things are there */
  readonly upHeroes: Record<number, DataSource<number>> = {};
  /** All forms of a hero by the first one, from the lowest to the highest. */
  readonly orginHeroes: Record<number, ItemRow[]> = {};
  private isActive = false;
  private isDue = false;

  constructor(rows: readonly ItemRow[]) {
    for (const row of rows) {
      this.orginHeroes[row.orginID ?? row.id] ??= [];
      this.orginHeroes[row.orginID ?? row.id].push(row);
      if (row.upTarget && !(this.heroes[row.upTarget]?.id > row.id)) this.heroes[row.upTarget] = row;
    }
    for (const forms of Object.values(this.orginHeroes)) forms.sort((a, b) => a.quality - b.quality || a.id - b.id);
    for (const [target, row] of Object.entries(this.heroes)) this.follow(Number(target), row);
    kuser.redot[KEY] = new Compose(Object.values(this.upHeroes), (ready) => Number(ready.some(Boolean))).forever();
    this.listen();
  }

  private follow(target: number, row: ItemRow): void {
    const needs = countNeeds(row);
    const progress = new DataSource(0);
    const cost = row.toCost ?? [];
    const held = cost.map(([id]) => kuser.inventory.getItemClass(id).cntSrc);
    this.upNeeds[target] = needs;
    this.upHeroesProgress[target] = progress;
    this.upHeroes[target] = lasting(
      new Compose({ progress, held }, ({ progress, held }) =>
        Number(progress >= needs && cost.every(([, count], i) => held[i] >= count)),
      ),
    );
  }

  private listen(): void {
    addEventListener(evtd.UPDATE_MYHERO_LIST, this.updateSoon, this);
    kuser.inventory.addClassWatch(ITEM_CLASS.Hero, this.updateSoon, this);
    if (!classByName(PANEL)) return;
    // `hero`: a sid, or a next form; `done` hears whether somebody was raised
    addEventListener(KEY, (hero?: string | number, done?: (hasChanged?: boolean) => unknown) => {
      if (checkIsOpen(KEY, true)) pushView(createByName<GameView>(PANEL, NEXT_FORMS_TAB, hero, done));
    });
  }

  /** The formation is there now. */
  initHeroList(): void {
    const { embattle } = kuser;
    this.isActive = true;
    for (const source of [embattle.dsMainEmbattle, embattle.dsMainAssist]) {
      lastingWatch(source, () => this.updateSoon(), false);
    }
    this.updateHeroList();
  }

  /** Changes that come together are counted once. */
  private updateSoon(): void {
    if (this.isDue || !this.isActive) return;
    this.isDue = true;
    kuser.setCallLater(() => {
      if (this.isDue) this.updateHeroList();
    });
  }

  updateHeroList(): void {
    this.isDue = false;
    if (!this.isActive) return;
    const supply = new Supply(Object.values(kuser.heroManage.heroes) as MyHero[]);
    for (const [target, row] of Object.entries(this.heroes)) {
      this.upHeroesProgress[Number(target)].value = supply.countFor(row);
    }
  }
}
