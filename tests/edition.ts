/** A publisher's edition, and how a player comes into it. */
import type { Game } from './game.ts';
import { topView } from './inPage.ts';

/** The page's own. */
declare const kex: { userAge: number };

/** Page parameters: an edition in a native shell. */
export const EDITION = { sdk: 'ferroSdk', plat: 'android' };

export const PLAYER = { name: '张三', idCard: '11010519491231002X' };

/** The login asks who the player is. */
export const toIdentity = (game: Game): Promise<void> =>
  game.enter(async () => (await game.page.evaluate(topView)) === 'kexSDK.PanelBindCard');

export async function proveIdentity(game: Game): Promise<void> {
  await toIdentity(game);
  await game.type('edName', PLAYER.name);
  await game.type('edIDCard', PLAYER.idCard);
  await game.tap('btnSummit');
  await game.page.waitForFunction(() => kex.userAge > 70);
}
