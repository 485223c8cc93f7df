/** What views and helpers of all kinds, and the floors up to the features, ask of the managers above them. */
import type { DataSource } from '#framework/values/dataSource';
import type { ItemRow } from './rows/items.ts';

/** One of the player's heroes. */
interface OwnHero {
  readonly data: { readonly tp?: number };
  getProperty(): { readonly tpMax?: number };
  readonly dsIsEmbattle: DataSource<boolean>;
  readonly dsIsAssist: DataSource<boolean>;
}

declare module '#framework/kuser' {
  interface Above {
    inventory: {
      countItem(id: number): number;
      getItemClass(id: number): { readonly cntSrc: DataSource<number> };
    };
    heroManage: { readonly heroes: Readonly<Record<string, OwnHero | undefined>> };
    embattle: {
      /** the main formation, by hero id */
      readonly dsMainEmbattle: DataSource<Record<string, number>>;
      /** who fights or assists */
      readonly engagedHeroSids: readonly string[];
    };
    /** of the first line of stages, the last that was passed */
    stageManager: { readonly passStage1: DataSource<number> };
    storeManager: {
      /** by shop: something waits there that a quest has put on sale */
      readonly shopCanBuy: Readonly<Record<string, DataSource<number> | undefined>>;
    };
    vip: {
      readonly vipList: DataSource<readonly { readonly vip: number }[]>;
      /** dots of both ladders */
      readonly upPrivilege: DataSource<number>;
      /** the ladder that has more to show now */
      readonly defaultEntryId: number;
      updateNvipCondition(group: { visible: boolean }, label: { text: string }): void;
    };
    title: {
      readonly upQuest: DataSource<readonly [done: number, needed: number] | null>;
      /** he can be promoted */
      readonly upGradeup: DataSource<boolean>;
    };
    interiorManger: {
      /** heroes who wait in the chapel, the next one first */
      readonly upSd: DataSource<readonly { readonly cdata?: ItemRow | null }[]>;
      readonly upOutSide: DataSource<number>;
      /** what the captives in it are persuaded with */
      readonly upPrestige: { readonly dsCounter: DataSource<number> };
    };
  }
}
