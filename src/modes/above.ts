/** What play modes ask of managers of other features. */
import type { DataSource } from '#framework/values/dataSource';

declare module '#framework/kuser' {
  interface Above {
    storeManager: {
      /** by shop: something waits there that a quest has put on sale */
      readonly shopCanBuy: Readonly<Record<string, DataSource<number> | undefined>>;
    };
  }
}
