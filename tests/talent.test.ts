/*
 * Plays one way through the talent view: spare heroes are given up on the altar, the points gained
 * are spent on the tree, and the army must be stronger afterwards. `power` reads what the page
 * shows, `player` the document on the server, so both ends are checked. The steps build on each
 * other, and `before` and `points` must be read before the altar and the purchase change them.
 */
import { afterEach, expect, test } from 'vitest';
import { itemIds } from '#framework/def/items';
import { countOf } from '#server/bag';
import { type Game, openGame } from './game.ts';

const [TREE, ALTAR] = [0, 1].map((page) => `~/talent.PanelTalentEntry/viewStack/${page}/0`);

let game: Game;
afterEach(() => game.close());

const player = () => [...game.server.world.account('midway').players.values()][0].document;
const power = () => game.page.evaluate<number>('kuser.embattle.dsEmbattlePower.value');

test('spare heroes become points on the altar, a talent rises by them, and the army is stronger for everybody', async () => {
  game = await openGame({ query: { user: 'midway' } });
  await game.enter();
  const before = await power();
  const points = countOf(player(), itemIds.ITEM_TALENT);
  await game.page.evaluate("director.scene.baseView.onFixScroller('gpBuilding9')");
  await game.tap('widgetMainTower/gpBuilding9');
  await game.see('talent.PanelTalentEntry');
  await game.tap('tabBar/1');
  await game.tap(`${ALTAR}/btnRebornAdd`);
  await game.see('regress.PanelReborn');
  await game.tap('lsItem/0');
  await game.tap('btnConfirm');
  await game.see('talent.PanelTalentEntry');
  await game.tap(`${ALTAR}/bnReborn`);
  await game.see('inventory.PanelAlertReward');
  expect(countOf(player(), itemIds.ITEM_TALENT)).toBeGreaterThan(points);
  await game.page.evaluate('director.getTopView().close()');
  await game.see('talent.PanelTalentEntry');
  await game.tap('tabBar/0');
  await game.tap(`${TREE}/bnBuy`);
  await expect.poll(power).toBeGreaterThan(before);
  // The comma makes the promise the value of the whole expression, so `evaluate` waits for the
  // callback and gives back its number. The strength on his card must equal the one he sees
  // himself.
  const card = `com.dbUserBasic.clear(), new Promise((done) => com.dbUserBasic.request(['100001'], 0, () => done(com.dbUserBasic.get('100001').mainPower)))`;
  expect(await game.page.evaluate<number>(card)).toBe(await power());
  await game.tap('bnClose');
  await game.see('main.SceneMainTower');
  await game.page.evaluate("director.scene.baseView.onFixScroller('gpBuilding14')");
  await game.tap('widgetMainTower/gpBuilding14');
  await game.see('campaign.PanelWarCollege');
  expect(game.errors).toEqual([]);
});
