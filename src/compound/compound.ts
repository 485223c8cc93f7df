/**
 * What could be made of heroes, eggs and pieces that the player has to spare (`kuser.compound`).
 *
 * @namespace compound
 */

import { classByName, createByName } from '#engine/registry';
import { pushView } from '#framework/actions/actionView';
import { def } from '#framework/def';
import type { GameView } from '#framework/director/types';
import { addEventListener } from '#framework/events';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { Compose } from '#framework/values/compose';
import { type AnySource, DataSource } from '#framework/values/dataSource';
import type { MyHero } from '#hero/own/myHero';
import { toItemDisplayList } from '#hero/picker/units';
import type { EquipRecord } from '#items/records';
import { checkIsOpen } from '#ui/locks';
import type { ItemCount } from '#ui/rows/items';
import { checkNoWearing } from '#ui/rows/wearing';

/**
 * For the compiler only: it gives `kuser.compound` its type and leaves no code behind.
 */
declare module '#framework/kuser' {
  interface User {
    compound: Compound;
  }
}

declare module '#framework/tables' {
  interface Tables {
    /** 1 heroes and eggs, 2 equipment; the quality that is given */
    makeConf: { cost: readonly ItemCount[] };
  }
}

const EQUIPMENT = 2;
/**
 * The search for recipes starts here; anything lower is still below the end and counts.
 */
const LOWEST = 2;
/** So many of one quality become one of the next. */
const NEEDED = 5;

/**
 * Panels are known by name and created when their event comes, so this module does not import
 * them.
 */
const COMPOUND = 'compound.PanelCompound2';
const COMPOUND_EQUIP = 'compound.PanelCompound';
const RECYCLE = 'recycle.PanelNewRecycle2';

/** Whether there are enough of one quality. */
function isEnough(things: readonly (readonly [quality: number, count: number])[]): boolean {
  // Stacks of one quality are added up: [5, 4] and [5, 1] give five and pass, while [5, 4] and [6,
  // 4] stay at four each. An empty list fails.
  const counts = new Map<number, number>();
  for (const [quality, count] of things) counts.set(quality, (counts.get(quality) ?? 0) + count);
  return [...counts.values()].some((count) => count >= NEEDED);
}

/**
 * Stops at the first gap: with recipes for 2 and 3 it returns 4, even if there were one for 5.
 */
function firstWithoutRecipe(): number {
  let quality = LOWEST;
  while (table.getFromGroup('makeConf', EQUIPMENT, quality, null)) quality++;
  return quality;
}

/**
 * Initialisers run from top to bottom, so the limits, lists and `teamChanges` must stay above the
 * dots that are built from them.
 */
export class Compound {
  // From these qualities on nothing is made any more
  readonly QUALITY_COMNEED = getConst('MAX_HERO_QUALITY_COMPOUND', 6);
  /**
   * Worked out once; a later change of the table does not move it.
   */
  readonly EQU_COMNEED = firstWithoutRecipe();
  /**
   * With the fallback of 0 no egg is below the end, so eggs light nothing.
   */
  readonly MAX_EGG_QUALITY = getConst('MAX_EGG_QUALITY', 0);

  readonly dsHeros = kuser.heroManage.dsHerosHadSorted as DataSource<readonly MyHero[]>;
  readonly dsArmor = kuser.inventory.itemArmorList;
  /** counts how often other heroes have come to fight, which spares none of them */
  private readonly teamChanges = new DataSource(0);
  /**
   * 1 or 0 for "can be made", not how many times.
   */
  readonly upHeros = this.dotOf(false);
  readonly upEggs = this.dotOf(true);
  /**
   * Without an unlock source this stays false, whereas `updataHover` takes a missing source for
   * open.
   */
  readonly upArmors: DataSource<boolean> = new Compose(
    { pieces: this.dsArmor, isOpen: kuser.open.armorCompound ?? new DataSource<unknown>(false) },
    ({ pieces, isOpen }) => !!isOpen && this.canForge(pieces),
  ).forever();
  /**
   * The two dots and the count from `upQuality` are added: 1, 0 and 2 show as 3.
   */
  readonly up = new Compose([this.upHeros, this.upEggs, kuser.redot.upQuality ?? new DataSource<unknown>(0)], (dots) =>
    dots.reduce<number>((sum, dot) => sum + Number(dot), 0),
  ).forever();
  /** what the entry calls to a newcomer */
  readonly upHover: DataSource<string | null> = new Compose(
    [
      ...[kuser.inventory.itemHeroList as AnySource, this.dsArmor as AnySource],
      ...[kuser.remote.source('level', 1) as AnySource, this.teamChanges as AnySource],
      ...(kuser.open.armorCompound ? [kuser.open.armorCompound as AnySource] : []),
    ],
    () => this.updataHover(),
  ).forever();

  constructor() {
    const { redot, hover, open } = kuser;
    // The sources themselves are handed out, so readers of these shared maps follow later changes
    // too.
    Object.assign(redot, { compound: this.up, compoundEquip: this.upArmors });
    hover.compound = this.upHover;
    open.bless = new DataSource<unknown>(0);
    this.listen();
    kuser.setCallLater(this.followTeams, this);
  }

  /** The formation is there by now, and its heroes know that they fight. */
  private followTeams(): void {
    const { embattle, collector } = kuser;
    if (!embattle) return;
    const count = () => {
      // The number means nothing; changing it makes the sources built on it work out their values
      // again.
      this.teamChanges.value++;
    };
    for (const source of [embattle.dsMainEmbattles, embattle.dsMainAssist] as AnySource[])
      collector.addRemoveWatch(source, source.addWatch(count));
  }

  private dotOf(eggs: boolean): DataSource<number> {
    // `teams` is not read, but must be an input: a hero can start to fight while the hero list
    // stays as it is.
    return new Compose({ heroes: this.dsHeros, teams: this.teamChanges }, ({ heroes }) =>
      Number(this.canMake(heroes, eggs)),
    ).forever();
  }

  private canMake(heroes: readonly MyHero[], eggs: boolean): boolean {
    const end = eggs ? this.MAX_EGG_QUALITY : this.QUALITY_COMNEED;
    // The end itself is excluded. Eggs and other heroes are kept apart, so they cannot make up
    // five together.
    const spare = heroes.filter((hero) => !!table.EGG_IDS[hero.cid] === eggs && qualityOf(hero) < end);
    return isEnough(
      spare.filter((hero) => hero.isCostItem()).map((hero) => [qualityOf(hero), hero.data.cnt ?? 1] as const),
    );
  }

  /**
   * A piece without `cdata` has quality 0 and passes as low. `breachLv` is not looked at here.
   */
  private isSpare({ cdata, refineLevel = 0, heroSid }: EquipRecord): boolean {
    return (cdata?.quality ?? 0) < this.EQU_COMNEED && refineLevel === 0 && checkNoWearing(heroSid);
  }

  private canForge(pieces: readonly EquipRecord[]): boolean {
    const spare = toItemDisplayList(pieces).filter((piece) => this.isSpare(piece));
    return isEnough(spare.map(({ cdata }) => [cdata?.quality ?? 0, 1]));
  }

  /**
   * Counts entries of whatever quality, not five of one, and a stack is one entry. The limits must
   * be exceeded: with the fallback of 1 it takes two. Heroes come first, and pieces are looked at
   * only when there are too few of them.
   */
  updataHover(): string | null {
    const { heroManage, armorManager, remote } = kuser;
    if (remote.fetch('level', 1) > getConst('ENTRY_HOVER_LEVEL', 1)) return null;
    const heroes = (Object.values(heroManage.heroes) as MyHero[]).filter(
      (hero) =>
        !hero.dsIsEmbattle.value && !hero.dsIsAssist.value && !hero.data.star && qualityOf(hero) < this.QUALITY_COMNEED,
    );
    if (heroes.length > getConst('ENTRY_HOVER_HERO', 1)) return str('lbEntryHover1');
    if (!(kuser.open.armorCompound?.value ?? true)) return null; // he could not use them yet
    const pieces = Object.values(armorManager.armorData).filter((piece) => this.isSpare(piece));
    return pieces.length > getConst('ENTRY_HOVER_ARMOR', 1) ? str('lbEntryHover2') : null;
  }

  private listen(): void {
    // A panel whose class is not registered at this moment gets no listener, so its event does
    // nothing here.
    const answer = (event: string, panel: string, open: (...args: unknown[]) => unknown) =>
      classByName(panel) && addEventListener(event, open);
    answer(def.OPEN_COMPOUND, COMPOUND, () => pushView(createByName<GameView>(COMPOUND)));
    answer(def.OPEN_COMPOUND_EQUIP, COMPOUND_EQUIP, () => pushView(createByName<GameView>(COMPOUND_EQUIP)));
    // The event may name a type, which goes on to the panel; otherwise it is 0.
    answer(def.OPEN_RECYCLE, RECYCLE, (type = 0) => {
      if (checkIsOpen('newRecycle', true)) pushView(createByName<GameView>(RECYCLE, type));
    });
  }
}

/**
 * A hero without `iData` counts as quality 0. Being a `const` below the class, it is there only
 * once the module has run to its end.
 */
const qualityOf = ({ iData }: MyHero): number => iData?.quality ?? 0;
