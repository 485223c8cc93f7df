/**
 * What can be taken back, and what that returns: the row of the step that is lost says it. The server gives the same.
 */
import { table } from '#framework/table';
import type { EquipRecord, HeroRecord } from '#items/records';
import type { ItemCount } from '#ui/rows/items';
import { getOrginCid } from '../origin.ts';
import { awakeningOf } from '../properties/growth.ts';

declare module '#framework/protocol' {
  interface Requests {
    /** `type`: 1 a star of a hero, 2 the refining of a piece */
    'game.handler.backward': { ask: { type: 1 | 2; sid: string }; reply: { reward?: ItemCount[] } };
    'game.handler.awakenDown': { ask: { sid: string }; reply: { reward?: ItemCount[] } };
    'game.handler.breachDown': { ask: { sid: string }; reply: { reward?: ItemCount[] } };
  }
}

declare module '#ui/texts/heroTexts' {
  interface HeroStarRow {
    /** what it returns to take this step back */
    backward?: readonly ItemCount[];
  }
}
declare module '../rows.ts' {
  interface HeroAwakenRow {
    downGain?: readonly ItemCount[];
  }
  interface ArmorBreachRow {
    downGain?: readonly ItemCount[];
  }
}
declare module '#items/rows' {
  interface RefineRow {
    backward?: readonly ItemCount[];
  }
}

type Grown = Partial<Pick<HeroRecord, 'star' | 'awakenLv'> & Pick<EquipRecord, 'refineLevel' | 'breachLv'>> & {
  cid: number;
};

export interface Undoing {
  field: 'star' | 'awakenLv' | 'refineLevel' | 'breachLv';
  /** of the level that the record has */
  returned(record: Grown): readonly ItemCount[];
}

const qualityOf = (cid: number): number => table.get('item', cid, null)?.quality ?? 0;

export const undoing = {
  star: {
    field: 'star',
    returned: ({ cid, star = 0 }) => table.getFromGroup('heroStar', qualityOf(cid), star, null)?.backward ?? [],
  },
  awakening: {
    field: 'awakenLv',
    returned: ({ cid, awakenLv }) => awakeningOf(getOrginCid(cid), awakenLv)?.downGain ?? [],
  },
  refining: {
    field: 'refineLevel',
    returned: ({ cid, refineLevel = 0 }) =>
      table.getFromGroup('refine', qualityOf(cid), refineLevel, null)?.backward ?? [],
  },
  breach: {
    field: 'breachLv',
    returned: ({ cid, breachLv = 0 }) => table.getFromGroup('armorBreach', cid, breachLv, null)?.downGain ?? [],
  },
} satisfies Record<string, Undoing>;
