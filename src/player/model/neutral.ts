/**
 * What the player's model and the city ask of features that are not there yet: nothing is held, nobody is known, nothing
 * is open. Whoever brings one of these features takes its lines out of this file, its types and its answers, and in the
 * end the file goes.
 */
import type { User } from '#framework/kuser';
import { DataSource } from '#framework/values/dataSource';

/** Packages around a theme, which the market sells for some days. */
interface ThemeGifts {
  openShop: DataSource<number>;
  /** the activity that sells them now */
  getActShop(): { readonly id: number; fetch<T>(path: string, fallback: T): T } | undefined;
  /** the one that stands in the treasury */
  getActCoceral(): unknown;
}

declare module '#framework/kuser' {
  interface User {
    themeGift: ThemeGifts;
  }
}

const none = () => new DataSource(0);
const nothing = () => {};

export const neutral = {
  themeGift: () => ({ openShop: none(), getActShop: () => undefined, getActCoceral: nothing }),
} satisfies { [F in keyof User]?: () => Partial<User[F]> };
