/*
 * Uses up things from the bag and checks that the page and the server's document agree with the
 * outcome. Each test opens its own game as the same account and notes amounts, levels or power
 * before a step, so that the step can be judged by the difference. The first test opens boxes, the
 * second spends gold on a worn piece until none is left, the third improves a hero with a gem and
 * a rune. The last two log out and in again to show that the gains were kept.
 */
import { afterEach, expect, test } from 'vitest';
import { boxId, gemId } from '#content/tables/ids';
import { itemIds } from '#framework/def/items';
import { type Game, openGame } from './game.ts';

let game: Game;
afterEach(() => game.close());

const BAG = '~/main.WidgetMainBottom/tabbars/3';
const TOP = '~/inventory.PanelInventory/widgetDetail/btnTop';

test('things are used, a box is opened with a choice, and what is lacking leads to where it is found', async () => {
  game = await openGame({ query: { user: 'midway' } });
  await game.enter();
  const held = (cid: number) => game.page.evaluate<number>(`kuser.inventory.countItem(${cid})`);
  /** Taps the cell with the thing. */
  const select = async (cid: number) => {
    // Finds the cell by the thing's cid in the data of the open list, because its position depends
    // on what else he holds. Empty cells are passed over by ?.; a thing that he lacks gives -1,
    // and the tap then has no cell to hit.
    const place = await game.page.evaluate<number>(
      `director.getTopView().lsItem.data.findIndex((thing) => thing?.cid === ${cid})`,
    );
    await game.tap(`lsItem/${place}`);
  };

  await game.tap(BAG);
  await game.see('inventory.PanelInventory');
  expect(await game.read('~/main.WidgetMainBottom/tabbars/selectedIndex')).toBe(3);
  const [gold, purses] = [await held(itemIds.ITEM_GOLD), await held(boxId(1))];
  await select(boxId(1));
  await game.tap(TOP);
  await game.see('inventory.PanelAlertReward');
  expect(await held(itemIds.ITEM_GOLD)).toBeGreaterThan(gold);
  expect(await held(boxId(1))).toBe(purses - 1);
  await game.page.evaluate('director.getTopView().close()');
  await game.see('inventory.PanelInventory');

  await select(boxId(5));
  await game.tap(TOP);
  await game.see('inventory.PanelPackage');
  // The options count from 0, so options[1] is the one tapped below as lsItem/1. Its first award
  // is noted beforehand, to check that exactly this hero arrives.
  const hero = await game.page.evaluate<number>('director.getTopView().options[1].award[0][0]');
  const before = await held(hero);
  await game.tap('lsItem/1');
  // The tap may also bring up a hover view; it is closed if it is there, before the button is
  // tapped.
  await game.page.evaluate(`director.scene.findLastViewByName('hover.HoverItem')?.close()`);
  await game.tap('~/inventory.PanelPackage/bnOk');
  await game.see('inventory.PanelAlertReward');
  expect(await held(hero)).toBe(before + 1);
  expect(await held(boxId(5))).toBe(1);

  await game.goHome();
  // 1e12 is far more gold than he has, so the check of the cost opens the panel with the sources
  // of gold.
  await game.page.evaluate(`util.checkItemCost(${itemIds.ITEM_GOLD}, 1e12)`);
  await game.see('inventory.PanelItemFrom');
  await game.tap('lsFrom/0/bnGo');
  await game.see('adventure.SceneAdventure');
  expect(game.errors).toEqual([]);
});

test('a worn piece is enhanced until the gold runs out, and the army stays stronger', async () => {
  game = await openGame({ query: { user: 'midway' } });
  const [{ document }] = game.server.world.account('midway').players.values();
  const gold = Object.values(document.inventory).find(({ cid }) => cid === itemIds.ITEM_GOLD);
  // Set before he enters, so that the page starts with this amount. The loop below ends when the
  // gold does, so the sum also limits how many steps it takes.
  if (gold) gold.cnt = 30_000; // enough for some steps
  // Reads the label of the main scene, so he has to be there. A text that isn't a number becomes
  // NaN, which fails the comparison with 0 below.
  const power = async () => Number(await game.read('~/main.SceneMainTower/lbPower/text'));
  await game.enter();
  const before = await power();
  expect(before).toBeGreaterThan(0);

  await game.tap(BAG);
  await game.see('inventory.PanelInventory');
  await game.tap('tabArmor');
  // Source text for the page, not a function of the test: it is put into findIndex below. A
  // heroSid of '-1' marks a piece that no hero wears.
  const isWorn = "(thing) => thing && thing.heroSid !== '-1'";
  const place = await game.page.evaluate<number>(`director.getTopView().lsItem.data.findIndex(${isWorn})`);
  await game.tap(`lsItem/${place}`);
  await game.tap('widgetDetail/bnEnhance');
  await game.see('hero2.PanelArmorTrain');
  const sid = `${await game.read('sid')}`;
  const level = () => game.page.evaluate<number>(`kuser.armorManager.armorData['${sid}'].enhanceLevel`);
  const isLacking = () => game.page.evaluate<boolean>("!!director.scene.findLastViewByName('inventory.PanelItemFrom')");
  const start = await level();
  while (!(await isLacking())) {
    const from = await level();
    await game.tap('viewStack/0/0/bnSingle');
    // One tap has one of two outcomes: the level rises, or the panel with the sources opens for
    // want of gold. Waiting for either keeps the next round from tapping before this one is
    // settled.
    await expect.poll(async () => (await level()) > from || (await isLacking())).toBe(true);
  }
  const raised = await level();
  expect(raised).toBeGreaterThan(start);

  await game.goHome();
  await expect.poll(power).toBeGreaterThan(before);
  const after = await power();
  await game.page.evaluate('com.logout()');
  await game.see('login.PanelLoginNotice');
  await game.enter();
  // Read afresh after the login, so equal numbers mean that nothing was lost with the session.
  expect([await power(), await level()]).toEqual([after, raised]);
  expect(game.errors).toEqual([]);
});

test('a gem made out of four is set for a hero, a rune is fed, and both last until the next login', async () => {
  game = await openGame({ query: { user: 'midway' } });
  await game.enter();
  const { document } = [...game.server.world.account('midway').players.values()][0];
  // Several entries of the inventory may share a cid, so their counts are added up; a thing that
  // he lacks gives 0.
  const held = (cid: number) =>
    Object.values(document.inventory).reduce((sum, item) => (item.cid === cid ? sum + item.cnt : sum), 0);
  const power = () => game.page.evaluate<number>('kuser.embattle.dsEmbattlePower.value');
  const before = await power();

  await game.tap('~/main.WidgetMainBottom/tabbars/1');
  await game.see('hero2.PanelHero');
  await game.tap('tabBars/4');
  await game.tap('view/4/0/btnCompound');
  await game.see('gem.PanelGemCompound');
  await game.tap('tabBar/1');
  await game.tap('~/gem.PanelGemCompound/bnOne');
  await game.see('inventory.PanelAlertReward');
  // Exact stocks, which rest on what the account holds at the start and on one single merge.
  expect([held(gemId(2, 2)), held(gemId(2, 3))]).toEqual([5, 6]);
  await game.page.evaluate(`director.scene.findLastViewByName('inventory.PanelAlertReward').close()`);
  await game.tap('~/gem.PanelGemCompound/bnClose');
  await game.see('hero2.PanelHero');
  await game.tap('view/4/0/slotItem5');
  await game.see('recycle.PanelSelectItem');
  await game.tap('widgetInfo/btnTop');
  // embattleSlot names the inventory key of the hero in the first place of the team. The entry is
  // the server's own object, so the polls below see its gem and treasure change.
  const leader = document.inventory[document.embattleSlot.main_1[0][0]];
  await expect.poll(() => leader.gem?.[5]).not.toBe('-1');
  await expect.poll(power).toBeGreaterThan(before);
  // A new starting point: the rune has to add power beyond what the gem gave.
  const withGem = await power();

  await game.tap('~/hero2.PanelHero/tabBars/5');
  await game.tap('~/hero2.PanelHero/view/5/0/slotItem1');
  await game.see('hero2.PanelRunicDetail');
  await game.tap('btnEntrance');
  await game.see('runic.PanelRunicGrow');
  const rune = document.inventory[leader.treasure?.[1].sid ?? ''];
  // Kept as a number, since rune itself changes when it is fed; a rune without a level counts as
  // 0.
  const level = rune.level ?? 0;
  await game.tap('viewStack/0/cbSelect');
  await game.tap('viewStack/0/bnUpgrade');
  await expect.poll(() => rune.level).toBeGreaterThan(level);
  await expect.poll(power).toBeGreaterThan(withGem);

  const grown = await power();
  await game.page.evaluate('com.logout()');
  await game.see('login.PanelLoginNotice');
  await game.enter();
  await expect.poll(power).toBe(grown);
  expect(game.errors).toEqual([]);
});
