/*
 * Summons heroes through the page and checks that what is shown agrees with the bag on the server.
 * The first test compares the price on the button with what is really taken; the second raises a
 * newcomer's level first, so that the summoning and its handbook become open to him. Both wait
 * with isDone after the new hero's panel, because other views may come up in between.
 */
import { afterEach, expect, test } from 'vitest';
import { type Game, LEVEL, openGame } from './game.ts';
import { closeOther } from './inPage.ts';

let game: Game;
afterEach(() => game.close());

const CALLED = 'recruit.PanelRecruitReward2';

/** Whoever has come lies there. The best heroes bring gifts that can be bought, and these may open at any moment before. */
const isDone = async () =>
  (await game.page.evaluate(closeOther, [CALLED])) === CALLED && (await game.read('gpBn/alpha')) === 1;

test('the first free summons brings somebody new, and the next one costs what the button says', async () => {
  game = await openGame({ query: { user: 'midway' } });
  await game.enter();
  const [player] = game.server.world.account('midway').players.values();
  // Heroes share the inventory with ordinary items and are told apart by having armors.
  const heroes = () => Object.values(player.document.inventory).filter(({ armors }) => armors).length;
  const before = heroes();
  await game.page.evaluate("director.scene.baseView.onFixScroller('gpBuilding2')");
  await game.tap('widgetMainTower/gpBuilding2');
  await game.see('recruit.PanelRecruitMain');
  await game.tap('view/0/wr2/bnCall1');
  await game.see('hero.PanelNewHero');
  // Read without polling, since the hero's panel has just been seen and the server must have
  // answered before it could show.
  expect(heroes()).toBe(before + 1);
  const name = await game.read('lbName/text');
  await game.tap('btnBack');
  await expect.poll(isDone).toBe(true);
  expect(await game.read('gpR10/0/lbName/text')).toBe(name);

  // Falls back to 0 when no such item is in the bag, so spending the last one still gives a number
  // to compare.
  const orders = () => Object.values(player.document.inventory).find(({ cid }) => cid === 128)?.cnt ?? 0;
  const held = orders();
  // The price is read from the button before the tap, so the test keeps working if the cost
  // changes.
  const price = Number(await game.read('bnAgain/lbCostNum/text'));
  await game.tap('bnAgain');
  await expect.poll(orders).toBe(held - price);
  expect(game.errors).toEqual([]);
}, 180_000);

test('whoever answers the first call of a newcomer lies in his bag, and brings something in the handbook', async () => {
  game = await openGame({ query: { user: 'stargazer' } });
  await game.enter();
  const [player] = game.server.world.account('stargazer').players.values();
  game.server.world.change(player, (document) => {
    document.level = 8;
  });
  await expect.poll(() => game.read(LEVEL)).toContain('8');
  const { document } = player;
  const before = Object.keys(document.nh?.had ?? {});
  await game.see('main.PanelUnlock');
  // An expression for the page: whether a waiting announcement still concerns the main tower.
  const isAnnounced = `kuser.unlock.showList.some(({ cdata }) => cdata.views?.includes('main.SceneMainTower'))`;
  // Each round closes what is open by going home and then asks again, so the poll works through
  // the announcements until none for the tower is left. Any left over could cover the buildings
  // tapped next.
  const hearAll = () => game.goHome().then(() => game.page.evaluate(isAnnounced));
  await expect.poll(hearAll).toBe(false); // one after another tells what has opened by this level
  await game.page.evaluate("director.scene.baseView.onFixScroller('gpBuilding2')");
  await game.tap('widgetMainTower/gpBuilding2');
  await game.see('recruit.PanelRecruitMain');
  await game.tap('view/0/wr2/bnCall1');
  await game.see('hero.PanelNewHero');
  // The newcomer is the one key that wasn't there before the call. If nobody is new, called is
  // undefined and the next check fails.
  const [called] = Object.keys(document.nh?.had ?? {}).filter((id) => !before.includes(id));
  // Object keys are strings, hence the conversion of the item's cid.
  expect(Object.values(document.inventory).some(({ cid }) => String(cid) === called)).toBe(true);
  await game.tap('btnBack');
  // The return button belongs to the result, so it can be tapped only once that view is alone and
  // fully faded in.
  await expect.poll(isDone).toBe(true);
  await game.tap('bnReturn');
  await game.see('recruit.PanelRecruitMain');
  await game.tap('view/0/wr2/bnHandbook');
  await game.see('handbook.PanelIllustratedHandbook');
  await game.tap('btnGetAll');
  await expect.poll(() => document.nh?.claimed?.[called]).toBe(1);
  expect(game.errors).toEqual([]);
}, 180_000);
