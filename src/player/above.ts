/** What this floor, and those from here up to the features, ask of the managers above them. */
import type { DataSource } from '#framework/values/dataSource';

declare module '#framework/kuser' {
  interface Above {
    recharge: {
      /** the subscription cards that run now */
      getBuyCard(): number[];
    };
    recruit: {
      /** the player has ever had the hero, in whatever form */
      hasHeroHandbook(itemId: number): boolean;
      /** heroes whose first coming still brings something */
      readonly upHandbook: DataSource<number>;
    };
  }
}
