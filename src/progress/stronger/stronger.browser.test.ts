/*
 * Drives the guide to more power on a fake screen: the jumps of a hero, the folding of question
 * blocks, and the list that waysFor builds. A ready account is cloned and opened before each test,
 * and its panel is pushed as a player would see it. The first two tests work through taps and read
 * the page afterwards, while the last one calls waysFor directly on a hero made up for it. The
 * screen and panel are shared variables, set anew each time, and the screen is closed after each
 * test.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import type { Box } from '#engine/display/box';
import { def } from '#framework/def';
import { ITEM_CLASS } from '#framework/def/items';
import { addEventListener, removeEventListener } from '#framework/events';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { modelManagers } from '#hero/fakeHeroes';
import type { MyHero } from '#hero/own/myHero';
import { FakeScreen } from '#player/fakeScreen';
import { readyAccounts } from '#server/accounts/ready';
import type { IrStrongQuestion, WgtStrongerQuestion } from './blocks.ts';
import type { IrStrongHero } from './irStrongHero.ts';
import { PanelStronger } from './panelStronger.ts';
import { StrongerMgr } from './strongerMgr.ts';
import { type WgtStrongerEmbattle, waysFor } from './wgtStrongerEmbattle.ts';

let screen: FakeScreen;
let panel: PanelStronger;
beforeEach(async () => {
  const { document } = structuredClone(readyAccounts(Date.now()).midway);
  // The step "level" is offered only while a hero is below the player, so this makes sure that fid
  // 30 is among the jumps.
  document.level = 80; // above his heroes
  screen = await FakeScreen.open(document, { ...modelManagers, 'stronger.StrongerMgr': StrongerMgr });
  panel = screen.push(new PanelStronger());
});
afterEach(() => screen.close());

/** The page of a tab, once it has been tapped. */
function turnTo<T>(tab: number): T {
  screen.tap(panel.tabBar.children[tab] as Box);
  return (panel.viewStack.children[tab] as Box).children[0] as T;
}

test('a jump of a hero opens him, whoever is chosen', () => {
  const page = turnTo<WgtStrongerEmbattle>(0);
  const heard: unknown[] = [];
  const listen = (...args: unknown[]) => void heard.push(args);
  addEventListener(def.OPEN_HERO, listen);
  // The page builds its row of heroes from the same values, so the place in this list matches the
  // place in lsHero.
  const sids = Object.values(kuser.embattle.dsMainEmbattleSlot.value);
  for (const [place, icon] of page.lsHero.rows.slice(0, 2).entries()) {
    screen.tap(icon);
    const jumps = page.ls.rows as IrStrongHero[];
    const level = jumps.find(({ data }) => data.fid === 30) as IrStrongHero;
    screen.tap(level.bnGoto);
    // The sid has replaced the first argument of the "forward" row; 1 is the argument that was
    // kept, and undefined is the offset.
    expect(heard.pop()).toEqual([sids[place], 1, undefined]);
  }
  removeEventListener(def.OPEN_HERO, listen);
});

test('a block stays unfolded when its page is left, and one in the lower half is pushed up', () => {
  const page = turnTo<WgtStrongerQuestion>(3);
  const [first, ...rest] = page.gp.children as IrStrongQuestion[];
  screen.tap(first.bnFold);
  screen.game.settle();
  // The first block lies at the top, above the middle of the view, so its growth adds 0 to the
  // scroll.
  expect([first.currentState, page.sc.scrollV]).toEqual(['unfold', 0]);
  // The later blocks lie further down. Those in the lower half push the list by what they have
  // grown, on a timer, which is why the position is read only after settling.
  for (const block of rest) screen.tap(block.bnFold);
  screen.game.settle();
  expect(page.sc.scrollV).toBeGreaterThan(0);
  turnTo(0);
  // The state is kept in the data of the block, so it outlives a change of tab.
  expect(turnTo<WgtStrongerQuestion>(3).gp.children[0]).toMatchObject({ currentState: 'unfold' });
});

test('a hero who has everything is offered what is always there', () => {
  const [sid] = Object.values(kuser.embattle.dsMainEmbattleSlot.value);
  const hero = kuser.heroManage.heroes[sid];
  // A hero item without upTarget has no further form, which rules out that way.
  const { id } = Object.values(table.getAll('item') ?? {}).find(
    ({ class: kind, upTarget }) => kind === ITEM_CLASS.Hero && !upTarget,
  ) as { id: number };
  const data = { ...hero.data, cid: id, level: 80, star: 999 };
  // The made-up hero inherits everything but data and skills, so its upReplace is that of the real
  // hero, and setting it there changes both.
  const perfect: MyHero = Object.assign(Object.create(hero), { data, skillList: [] });
  hero.upReplace.value = 0;
  // Level 80 is not below 80, no row exists for star 1000, there is no skill to raise and no next
  // form. What remains is armour 130, gems 81, runes 85 and assists 82, in that order.
  expect(waysFor(perfect).map(({ fid }) => fid)).toEqual([130, 81, 85, 82]);
  hero.upReplace.value = 1;
  expect(waysFor(perfect)[0].fid).toBe(9);
});
