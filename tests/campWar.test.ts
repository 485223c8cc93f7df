/*
 * Takes a player through a war of camps: onto the map, to a tile at the front, into a fight and
 * home again. The page is steered through its own view objects, while the server's map and
 * channels are read directly in the test. The connection is lost twice on the way, once on the map
 * and once in the fight, and the war has to go on as if it had not been. A reload at the end shows
 * that his position is kept by the server.
 */
import { afterEach, expect, test } from 'vitest';
import { warIds } from '#content/tables/ids';
import { isFollowed } from '#server/channels';
import type { War } from '#server/war/war';
import { lastWarOf } from '#server/war/wars';
import type { Player } from '#server/world';
import { atNoon } from './atNoon.ts';
import { type Game, openGame } from './game.ts';
import { isOpen } from './inPage.ts';

let game: Game;
afterEach(() => game.close());

const VIEW = 'director.scene.baseView';

/** Where he stands, and who holds that tile. */
const place = () => game.page.evaluate<[number, number]>(`[${VIEW}.mine.row, ${VIEW}.mine.col]`);

/**
 * Both numbers are indexes into the view's list of tiles, where a step of 7 leads to the next row:
 * from 24 the candidates are 17 and 31. Unreachable starts are dropped, and the rest are sorted by
 * rows from his own tile: with him at 38, index 24 is |3 - 5| = 2 rows away. Without a fitting
 * pair the search yields undefined.
 */
interface Way {
  from: number;
  to: number;
}

/** A field at the front where nobody is, and one of the enemy beside it, nearest to him: places in the list of tiles. */
const findWay = () =>
  game.page.evaluate<Way>(`(() => {
    const view = ${VIEW};
    const tiles = view.lsBuilding.items;
    const isFree = (i) => tiles[i] && tiles[i].type === 1 && !view.map.mapDict[tiles[i].row][tiles[i].col].isDefend;
    const own = (i) => tiles[i].camp === view.mineCamp;
    const at = ({ row, col }) => ({ x: col - 1, y: row - 1 });
    const isReached = ({ from }) => view.astar.findPath(at(view.place), at(tiles[from]));
    const ways = tiles.flatMap((_, from) =>
      [from - 7, from + 7].filter((to) => isFree(from) && isFree(to) && own(from) && !own(to)).map((to) => ({ from, to })));
    const far = ({ from }) => Math.abs(Math.floor(from / 7) - Math.floor(view.meidx / 7));
    return ways.filter(isReached).sort((a, b) => far(a) - far(b))[0];
  })()`);

test('from the city onto the map, up to the front, into a fight, and back where he stood', async () => {
  game = await openGame({ query: { user: 'midway' }, server: { now: atNoon } });
  await game.enter();
  await game.page.evaluate("director.scene.baseView.onFixScroller('gpBuilding11')");
  await game.tap('widgetMainTower/gpBuilding11');
  await game.see('playWay.PanelPlayWay');
  await game.tap('lsEntry/2');
  await game.see('battlefield.PanelBattlefield3grade');
  await game.tap('gp1');
  await game.see('battlefield.PanelBattlefield');
  await expect.poll(() => game.read('lbRecoverNum/text')).toBe('1');
  await game.tap('bnRecover');
  await expect.poll(() => game.read('lbRecoverNum/text')).toBe('0');

  // what happens without him is there when his line is back, and so is the channel
  const { world } = game.server;
  const [{ document }] = [...world.account('midway').players.values()];
  // Just the document is passed as the player, so the lookup has to manage with that. The map it
  // leads to is the live one, and a change to it is a change to the war.
  const { map } = lastWarOf(world, { document } as Player, warIds[0]) as War;
  const follows = () => isFollowed(world, 1, 'warBf1');
  await expect.poll(follows).toBe(true);
  game.cutLine({ offline: true });
  // Camps are 1 and 2, so 3 minus the camp gives the other one; a tile without a camp counts as 1
  // and becomes 2. It has to happen while he is offline, so that the page can learn of it only by
  // catching up.
  map.mapDict[7][4].camp = 3 - (map.mapDict[7][4].camp ?? 1);
  game.server.misbehave({ offline: false });
  await expect.poll(() => game.page.evaluate(`${VIEW}.map.mapDict[7][4].camp`)).toBe(map.mapDict[7][4].camp);
  await expect.poll(follows).toBe(true);

  // Searched after the tile above has changed hands, because the front may have moved with it.
  const { from, to } = await findWay();
  await game.tap(`lsBg/${from}`);
  await game.see('battlefield.HoverBattlefieldAction');
  await game.tap('bnCamp');
  // The tile's row and column are noted as the place where he must be now, after the fight and
  // after the reload.
  const stands = await game.page.evaluate<[number, number]>(
    `[${VIEW}.lsBuilding.items[${from}].row, ${VIEW}.lsBuilding.items[${from}].col]`,
  );
  await expect.poll(place).toEqual(stands);

  await game.tap(`lsBg/${to}`);
  await game.see('battlefield.HoverBattlefieldAction');
  await game.tap('bnFight');
  await game.see('battlefield.PanelBattlefieldPlayer');
  await game.tap('btnFight');
  await game.see('battle.SceneBattlefieldBattle');
  game.cutLine();
  await game.skipFight('battlefield.PanelBattlefieldResult');
  await expect.poll(() => game.read('tapAble')).toBe(true);
  await game.tap('imBg');
  await game.see('battlefield.PanelBattlefield');
  // the victor stays where he stood, and the tile is his camp's
  await expect.poll(() => game.page.evaluate(`!!${VIEW}.map`)).toBe(true);
  expect(await place()).toEqual(stands);
  expect(await game.page.evaluate(`${VIEW}.lsBuilding.items[${to}].camp === ${VIEW}.mineCamp`)).toBe(true);
  await expect.poll(() => game.read('gpOccupyProp/visible')).toBe(false);
  await game.tap('bnBack');
  await game.see('main.SceneMainTower');
  // Leaving the map also ends his following of the war's channel.
  await expect.poll(follows).toBe(false);

  await game.page.reload();
  await game.page.waitForFunction(isOpen);
  await game.enter();
  await game.page.evaluate("kstd.dispatchEvent('openBattlefield')");
  await game.see('battlefield.PanelBattlefield');
  // The panel can be open before its map has arrived, and his place is read from the same view.
  await expect.poll(() => game.page.evaluate(`!!${VIEW}.map`)).toBe(true);
  expect(await place()).toEqual(stands);
  expect(game.errors).toEqual([]);
}, 180_000);
