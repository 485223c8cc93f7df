/** What five of a quality can be: how they are found, and what is asked of the server. */

import { kuser } from '#framework/kuser';
import { getCStr } from '#framework/lookups';
import { table } from '#framework/table';
import type { Thing } from '#hero/bag/pages';
import type { MyHero } from '#hero/own/myHero';
import { type Entry, recordOf } from '#hero/picker/kinds';
import { checkIsWear } from '#ui/rows/wearing';
import { qualityOf } from './slots.ts';

/** @namespace compound */
export enum TabType {
  Hero,
  Egg,
  Armor,
  /** pieces begin anew */
  Reborn,
}

export interface Kind {
  name(): string;
  /** of the request, the picker and the prices */
  type: 1 | 2;
  isEgg: boolean;
  /** From this quality on nothing is made. */
  end(): number;
  /** All that may be given up, of any quality. */
  candidates(): Entry[];
  levelOf(thing: Thing): number;
  /** Auto-fill leaves locked ones out, the picker refuses them, and rare ones need a word. */
  isDear: boolean;
}

const isLocked = (entry: Entry): boolean => !!recordOf(entry).isLock;
export const unlocked = (entries: readonly Entry[]): Entry[] => entries.filter((entry) => !isLocked(entry));

const spareHeroes = (eggs: boolean): MyHero[] =>
  (Object.values(kuser.heroManage.heroes) as MyHero[]).filter(
    (hero) => hero.isCostItem() && !!table.EGG_IDS[hero.cid] === eggs,
  );

const sparePieces = (): Entry[] =>
  Object.values(kuser.armorManager.armorData).filter(
    (piece) => !checkIsWear(piece) && !piece.refineLevel && !piece.breachLv,
  ) as Entry[];

const hero: Kind = {
  name: () => getCStr('lbHero', '英雄'),
  type: 1,
  isEgg: false,
  end: () => kuser.compound.QUALITY_COMNEED,
  candidates: () => spareHeroes(false),
  levelOf: ({ level = 1 }) => level,
  isDear: true,
};

export const kinds: Readonly<Record<TabType.Hero | TabType.Egg | TabType.Armor, Kind>> = {
  [TabType.Hero]: hero,
  [TabType.Egg]: {
    ...hero,
    name: () => getCStr('lbEgg', '突破蛋'),
    isEgg: true,
    end: () => kuser.compound.MAX_EGG_QUALITY,
    candidates: () => spareHeroes(true),
  },
  [TabType.Armor]: {
    name: () => getCStr('lbEquip', '装备'),
    type: 2,
    isEgg: false,
    end: () => kuser.compound.EQU_COMNEED,
    candidates: sparePieces,
    levelOf: ({ enhanceLevel = 0 }) => enhanceLevel,
    isDear: false,
  },
};

/** How many of a quality a batch can choose from. */
export function countSpare(tab: keyof typeof kinds, quality: number): number {
  const all = kinds[tab].candidates();
  const spare = tab === TabType.Hero ? unlocked(all) : all;
  return spare.reduce((sum, unit) => sum + (qualityOf(unit) === quality ? recordOf(unit).cnt : 0), 0);
}
