/** What activities and shops ask of the managers above them. */
import type { DataSource } from '#framework/values/dataSource';
import type { Activity } from './model/activity.ts';

declare module '#framework/kuser' {
  interface Above {
    /** subscription cards */
    card: { hasCard(id: number): boolean };
    /** texts that cross the screen */
    broadCast?: { onBroadCast(texts: readonly string[]): void };
    /** gifts of a theme, which the market and the hub of the offers sell for some days */
    themeGift?: {
      readonly openShop: DataSource<number>;
      getActShop(): Activity | undefined;
      getActCoceral(): Activity | undefined;
    };
  }
}
