import { afterEach, expect, test } from 'vitest';
import type { LadderKind } from '#modes/training/ladders';
import type { Player } from '#server/world';
import { type Game, openGame } from './game.ts';
import { sentDocument } from './inPage.ts';

let game: Game;
afterEach(() => game.close());

const patiently = { timeout: 20_000 };

const playerOf = (id: string) => game.server.world.players.get(id) as Player;
const ladderOf = (id: string, type: LadderKind) => playerOf(id).document.training?.[type];

/** Nobody whom he was dealt puts up a fight. */
function weaken(me: string, type: LadderKind): void {
  for (const id of Object.keys(ladderOf(me, type)?.enemyDict ?? {})) {
    for (const hero of Object.values(playerOf(id).document.inventory)) {
      if ('armors' in hero) Object.assign(hero, { level: 1, star: 0, armors: {}, gem: {}, treasure: {} });
    }
  }
}

async function enterHub(user: string): Promise<void> {
  game = await openGame({ query: { user } });
  await game.enter();
  await game.page.evaluate("director.scene.baseView.onFixScroller('gpBuilding5')");
  await game.tap('widgetMainTower/gpBuilding5');
  await game.see('playWay.PanelPlayWay');
}

test('a raid by night: cards are turned, a box is emptied, and everybody agrees on the fights that are left', async () => {
  const me = '100001';
  await enterHub('midway');
  const sign = 'lsEntry/1';
  // three are free, ten come with the card, and four tickets lie in the bag
  await expect.poll(() => game.read(`${sign}/lbCount/text`), patiently).toBe('剩余 17/13');
  await game.tap(`${sign}/bnEntry`);
  await game.see('ktrain.PanelTraining');
  weaken(me, 1);
  await game.tap('widgetPlayer1/btnFight');
  await game.see('embattle.PanelEmbattlePvP');
  await game.tap('btnFight');
  await game.see('com.ScenePVPBattle');
  await game.tap('widgetSkip/bnSkip');
  await game.see('rob.PanelRunicRobSuccess2');
  await expect.poll(() => game.read('gpCards/touchChildren'), patiently).toBe(true);
  await game.tap('gpCards/0');
  await expect.poll(() => game.read('btnClose/visible'), patiently).toBe(true);
  await game.tap('gpCards/1');
  await expect.poll(() => game.read('gpCards/1/selected'), patiently).toBe(true);
  await game.tap('btnClose');

  await game.see('ktrain.PanelTraining');
  expect(ladderOf(me, 1)?.winNum).toBe(5);
  await expect.poll(() => game.read('lbTimes/text'), patiently).toBe('今日剩余 16/13');
  await game.tap('widgetProgress/gpProgress/3/gpBox');
  await game.see('inventory.PanelAlertReward');
  expect(ladderOf(me, 1)?.freeCliamsDict).toEqual({ 1: 1 });
  expect(await game.page.evaluate(sentDocument)).toEqual(JSON.parse(JSON.stringify(playerOf(me).document)));
  expect(game.errors).toEqual([]);
}, 180_000);

test('a treasure boat is boarded, and the player stands at the river again', async () => {
  const me = '100002';
  await enterHub('rich');
  await game.tap('lsEntry/4/bnEntry');
  await game.see('ktrain.PanelTraining3');
  weaken(me, 3);
  await game.tap('lsEnemy/3/btnAttack');
  await game.see('embattle.PanelEmbattlePvP');
  await game.tap('btnFight');
  await game.see('wintreasure.SceneWintreature');
  await game.tap('widgetSkip/bnSkip');
  await game.see('battle.PanelTraining3Win');
  await expect.poll(() => game.read('tapAble'), patiently).toBe(true);
  expect(await game.read('lbScore/text')).toBe('积分+30');
  await game.tap('imBg');
  await game.see('ktrain.PanelTraining3');
  expect(ladderOf(me, 3)?.winNum).toBe(7);
  expect(game.errors).toEqual([]);
}, 180_000);
