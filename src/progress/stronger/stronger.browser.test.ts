import { afterEach, beforeEach, expect, test } from 'vitest';
import type { Box } from '#engine/display/box';
import { def } from '#framework/def';
import { addEventListener, removeEventListener } from '#framework/events';
import { kuser } from '#framework/kuser';
import { modelManagers } from '#hero/fakeHeroes';
import { FakeScreen } from '#player/fakeScreen';
import { readyAccounts } from '#server/accounts/ready';
import type { IrStrongQuestion, WgtStrongerQuestion } from './blocks.ts';
import type { IrStrongHero } from './irStrongHero.ts';
import { PanelStronger } from './panelStronger.ts';
import { StrongerMgr } from './strongerMgr.ts';
import type { WgtStrongerEmbattle } from './wgtStrongerEmbattle.ts';

let screen: FakeScreen;
let panel: PanelStronger;
beforeEach(async () => {
  const { document } = structuredClone(readyAccounts(Date.now()).midway);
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
  const sids = Object.values(kuser.embattle.dsMainEmbattleSlot.value);
  for (const [place, icon] of page.lsHero.rows.slice(0, 2).entries()) {
    screen.tap(icon);
    const jumps = page.ls.rows as IrStrongHero[];
    const level = jumps.find(({ data }) => data.fid === 30) as IrStrongHero;
    screen.tap(level.bnGoto);
    expect(heard.pop()).toEqual([sids[place], 1, undefined]);
  }
  removeEventListener(def.OPEN_HERO, listen);
});

test('a block stays unfolded when its page is left, and one in the lower half is pushed up', () => {
  const page = turnTo<WgtStrongerQuestion>(3);
  const [first, ...rest] = page.gp.children as IrStrongQuestion[];
  screen.tap(first.bnFold);
  screen.game.settle();
  expect([first.currentState, page.sc.scrollV]).toEqual(['unfold', 0]);
  for (const block of rest) screen.tap(block.bnFold);
  screen.game.settle();
  expect(page.sc.scrollV).toBeGreaterThan(0);
  turnTo(0);
  expect(turnTo<WgtStrongerQuestion>(3).gp.children[0]).toMatchObject({ currentState: 'unfold' });
});
