/** What the rows of meals say, and what the server keeps of them. */
import type { ActivityRow } from '#activity/records';
import type { ItemCount } from '#ui/rows/items';

declare module '#activity/records' {
  interface ActivitySettings {
    /** of a meal */
    rewards?: readonly ItemCount[];
    /** the manager names both meals, whose ids are lower than its own */
    readonly 0?: number;
    readonly 1?: number;
  }
}

export interface MealRecord {
  haveClaim?: boolean;
}

declare module '#framework/protocol' {
  interface Adverts {
    /** one more helping, once a day */
    foodWings?: MealRecord;
  }
}

export const rewardOf = ({ customCfg }: ActivityRow): readonly ItemCount[] => customCfg?.rewards ?? [];
