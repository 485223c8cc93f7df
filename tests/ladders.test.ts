/*
 * Plays a fight on each of two training ladders through the page, and checks the outcome both on
 * the screen and in the player's document on the server. Taps and reads go through the shared
 * game, while ladder looks up the server's record anew at each call. Both fights pass through
 * fight, which weakens the opponents first, so that the victories expected afterwards do not hang
 * on luck.
 */
import { afterEach, expect, test } from 'vitest';
import type { LadderKind } from '#modes/training/ladders';
import type { Player } from '#server/world';
import { type Game, openGame } from './game.ts';

let game: Game;
afterEach(() => game.close());

const ME = '100001';

const playerOf = (id: string) => game.server.world.players.get(id) as Player;
const ladder = (type: LadderKind) => playerOf(ME).document.training?.[type];

/** He has looked strong enough to be watched, but nobody whom the player was dealt can win. */
async function fight(type: LadderKind): Promise<void> {
  await game.see('embattle.PanelEmbattlePvP');
  await expect.poll(() => game.read('btnFight/text')).toBe('挑战');
  await expect.poll(() => game.read('blPower2/text')).not.toBe('');
  // The keys are the ids of the players he was dealt. This comes after the power has been shown
  // and before the tap that starts the fight. Entries without armors are no heroes and stay as
  // they are; with no ladder record the loop does nothing.
  for (const id of Object.keys(ladder(type)?.enemyDict ?? {})) {
    for (const hero of Object.values(playerOf(id).document.inventory)) {
      if ('armors' in hero) Object.assign(hero, { level: 1, star: 0, armors: {}, gem: {}, treasure: {} });
    }
  }
  await game.tap('btnFight');
}

test('a raid by night with cards and a box, then a treasure boat; everybody agrees on the fights that are left', async () => {
  game = await openGame({ query: { user: 'midway' } });
  await game.enter();
  await game.page.evaluate("director.scene.baseView.onFixScroller('gpBuilding5')");
  await game.tap('widgetMainTower/gpBuilding5');
  await game.see('playWay.PanelPlayWay');
  // three are free, ten come with the card, and four tickets lie in the bag
  await expect.poll(() => game.read('lsEntry/1/lbCount/text')).toContain('17/13');
  await game.tap('lsEntry/1/bnEntry');
  await game.see('ktrain.PanelTraining');
  await game.tap('widgetPlayer2/btnFight');
  await fight(1);
  await game.see('com.ScenePVPBattle');
  await game.skipFight('rob.PanelRunicRobSuccess2');
  // The cards take no taps until this turns true, so a tap made earlier would be lost.
  await expect.poll(() => game.read('gpCards/touchChildren')).toBe(true);
  await game.tap('gpCards/0');
  await expect.poll(() => game.read('btnClose/visible')).toBe(true);
  await game.tap('gpCards/1');
  await expect.poll(() => game.read('gpCards/1/selected')).toBe(true);
  await game.tap('btnClose');
  await game.see('ktrain.PanelTraining');
  expect(ladder(1)?.winNum).toBe(5);
  // One fight has been used: 17 becomes 16, and the 13 behind the stroke stays.
  await expect.poll(() => game.read('lbTimes/text')).toContain('16/13');
  await game.tap('widgetProgress/gpProgress/2/gpBox');
  await expect.poll(() => ladder(1)?.freeCliamsDict).toEqual({ 1: 1 });

  await game.goHome();
  await game.page.evaluate("kstd.dispatchEvent('openWintreasure')");
  await game.see('ktrain.PanelTraining3');
  // Pulls the third row up to where the first one lay, which scrolls the list towards the sixth,
  // tapped next.
  await game.drag('lsEnemy/2/lbName', 'lsEnemy/0/lbName');
  await game.tap('lsEnemy/5/btnAttack');
  await fight(3);
  await game.see('wintreasure.SceneWintreature');
  await game.skipFight('battle.PanelTraining3Win');
  await expect.poll(() => game.read('tapAble')).toBe(true);
  expect(await game.read('lbScore/text')).toBe('积分+30');
  await game.tap('imBg');
  await game.see('ktrain.PanelTraining3');
  expect(ladder(3)?.winNum).toBe(1);
  await game.agree();
  expect(game.errors).toEqual([]);
}, 180_000);
