/*
 * Raises the heroes of one account in the ways that the hero screen offers, tapping in the page
 * and checking mostly against the server's document. All tests share one game, so what one of them
 * changes is still there for the next. That is why they compare with values read at their own
 * start, and why openPage begins from the city.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import type { HeroRecord } from '#items/records';
import { type Game, openGame } from './game.ts';

const HEROES = '~/main.WidgetMainBottom/tabbars/1';
/**
 * Page numbers, which also name the child of `view` that holds the page. They are not positions in
 * the tab bar.
 */
const [GENERAL, RANK, SKILLS, AWAKEN] = [0, 2, 3, 6];

let game: Game;

beforeAll(async () => {
  game = await openGame({ query: { user: 'midway' } });
  await game.enter();
  await game.speed(3);
});

afterAll(() => game.close());

const document = () => [...game.server.world.account('midway').players.values()][0].document;
/**
 * Two steps lead to a hero: the slot of the place holds an item id, and the inventory holds his
 * record under that id. Each call looks anew, so it sees what the server has changed.
 */
const heroAt = (place: number) => document().inventory[document().embattleSlot.main_1[0][place]] as HeroRecord;
const power = () => game.page.evaluate<number>('kuser.embattle.dsEmbattlePower.value');

/** The page of the hero who stands there. */
async function openPage(page: number, place: number): Promise<void> {
  await game.goHome();
  await game.tap(HEROES);
  await game.see('hero2.PanelHero');
  await game.tap(`lsHero/${place}`);
  // A page's tab may stand at another position than its number, so the position is asked for once
  // the hero is chosen.
  const position = await game.page.evaluate<number>(`director.getTopView().tabs.getIndexOfTab(${page})`);
  await game.tap(`tabBars/${position}`);
}

test('a hero rises inside his tier, and his power is the one that the city shows', async () => {
  await openPage(RANK, 1);
  // The star is copied out as a number here, so it keeps the old value when the record changes.
  const [{ star }, before] = [heroAt(1), await power()];
  await game.tap(`view/${RANK}/0/btnUpStar`);
  await game.see('hero2.PanelHeroUpStar');
  expect(heroAt(1).star).toBe(star + 1);
  expect(await power()).toBeGreaterThan(before);
  await game.tap('~/hero2.PanelHeroUpStar');
  await game.see('hero2.PanelHero');
  expect(game.errors).toEqual([]);
});

test('a copy of him lifts a hero into the next tier, where he has a new shape', async () => {
  await openPage(RANK, 0);
  const { star, cid } = heroAt(0);
  // The hero lies in the same inventory and counts too: himself and two copies, each with a cnt of
  // 1, make 3 before and 2 after.
  const copies = () =>
    Object.values(document().inventory).reduce((sum, one) => sum + (one.cid === cid ? one.cnt : 0), 0);
  const before = copies();
  await game.tap(`view/${RANK}/0/btnUpStar`);
  await game.see('PanelAlert');
  await game.tap('bnOk');
  await game.see('hero.PanelGetNewHero');
  expect([heroAt(0).star, copies()]).toEqual([star + 1, before - 1]);
  await game.tap('bnClose');
  await game.see('hero2.PanelHero');
  expect(game.errors).toEqual([]);
});

test('one tap dresses a hero in the best of the bag, and a suit comes alive', async () => {
  await openPage(GENERAL, 4);
  // An armour slot that holds '-1' is empty.
  const free = () => Object.values(heroAt(4).armors).filter((sid) => sid === '-1').length;
  const before = await power();
  expect(free()).toBeGreaterThan(0);
  await game.tap(`view/${GENERAL}/0/btnAutoArmor`);
  // The suit view goes by itself, so waiting for it on top could miss it. A tap clears the list
  // that glimpse searches, so no other tap may come between.
  await game.glimpse('hero2.PanelEquipSuit');
  expect(free()).toBe(0);
  await game.see('hero2.PanelHero');
  await expect.poll(power).toBeGreaterThan(before);
  await game.tap(`view/${GENERAL}/0/armor1`);
  await game.see('hero2.PanelEquipDetail');
  await game.tap('btnTakeOff');
  await game.see('hero2.PanelHero');
  expect(free()).toBe(1);
  expect(game.errors).toEqual([]);
});

test('a star is taken back for its materials', async () => {
  await openPage(RANK, 2);
  const { star } = heroAt(2);
  await game.tap(`view/${RANK}/0/btnRegress`);
  await game.see('regress.PanelRegressHeroRank');
  await game.tap('btnUpStar');
  // No view is awaited after the tap, so the answer may still be on its way and the server's
  // record is polled.
  await expect.poll(() => heroAt(2).star).toBe(star - 1);
  await game.tap('btnClose');
  await game.see('hero2.PanelHero');
  expect(game.errors).toEqual([]);
});

test('a hero awakens', async () => {
  await openPage(AWAKEN, 0);
  const { awakenLv } = heroAt(0);
  await game.tap(`view/${AWAKEN}/0/bnUp`);
  await game.glimpse('WgtHeroAwakenToast');
  expect(heroAt(0).awakenLv).toBe(awakenLv + 1);
  await game.see('hero2.PanelHero');
  expect(game.errors).toEqual([]);
});

test('all skills of a hero are raised, and his details tell of it', async () => {
  await openPage(SKILLS, 0);
  const total = () => Object.values(heroAt(0).skills).reduce((sum, level) => sum + level, 0);
  const before = total();
  await game.tap(`view/${SKILLS}/0/bnUp`);
  await expect.poll(total).toBeGreaterThan(before);
  await openPage(GENERAL, 0);
  await game.tap(`view/${GENERAL}/0/btnInfo`);
  await game.see('hero2.PanelHeroDetail');
  const first = `${await game.read('page/lsSkills/0/lbLevel/text')}`;
  // The level shown first has to be one of the hero's levels; which skill the list puts first is
  // left open.
  expect(Object.values(heroAt(0).skills).map(String)).toContain(first);
  expect(game.errors).toEqual([]);
});
