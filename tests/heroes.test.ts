/*
 * Raises one hero and replaces another through the hero screen, then logs out and in again to see
 * that both changes were kept. Levels on the screen are compared with the server's document, and
 * the new hero is recognised by his name.
 */
import { afterEach, expect, test } from 'vitest';
import { type Game, openGame } from './game.ts';

let game: Game;
afterEach(() => game.close());

const HEROES = '~/main.WidgetMainBottom/tabbars/1';
const LEVEL_TAB = 'tabBars/1';

/**
 * parseInt stops at the first sign that is no digit, so a text such as 120/200 would give 120;
 * without a leading digit it gives NaN.
 */
const shownLevel = async () => Number.parseInt(`${await game.read('view/1/0/blLevel/text')}`, 10);

/** From the city to the page where the last hero of the team is raised. */
async function openLevels(): Promise<void> {
  await game.tap(HEROES);
  await game.see('hero2.PanelHero');
  await game.tap(LEVEL_TAB);
  await game.tap('lsHero/4');
}

const team = () => {
  const [{ document }] = game.server.world.account('midway').players.values();
  // Values come in ascending order of place, so with all five places filled index 4 is the hero
  // under lsHero/4.
  return Object.values(document.embattleSlot.main_1[0]).map((sid) => document.inventory[sid]);
};

test('a hero is raised by one level and by five, another takes his place, and both last until the next login', async () => {
  game = await openGame({ query: { user: 'midway' } });
  await game.enter();
  await openLevels();
  const before = await shownLevel();
  await game.tap('view/1/0/bnUpgrade1');
  await expect.poll(shownLevel).toBe(before + 1);
  await game.tap('view/1/0/bnUpgrade5');
  // Asks for more than one further level, not for exactly five.
  await expect.poll(shownLevel).toBeGreaterThan(before + 1);
  const raised = await shownLevel();

  expect(team()[4].level).toBe(raised);

  await game.tap('lsHero/3');
  const replaced = team()[3].cid;
  const shownName = () => game.read('view/1/0/nameTag/lbName/text');
  await game.tap('view/1/0/btnChange');
  await game.see('recycle.PanelSelectItem');
  await game.tap('widgetInfo/btnTop');
  await game.see('hero2.PanelHero');
  await expect.poll(() => team()[3].cid).not.toBe(replaced);
  await game.agree(); // the picker closes before the answer comes
  const name = await shownName();

  await game.page.evaluate('com.logout()');
  await game.see('login.PanelLoginNotice');
  await game.enter();
  await openLevels();
  await expect.poll(shownLevel).toBe(raised);
  await game.tap('lsHero/3');
  await expect.poll(shownName).toBe(name);
  expect(game.errors).toEqual([]);
});
