/*
 * Checks the rule pop-ups and the chest panel inside a fake game, with a fake player and one
 * changed text row. Each test pushes a panel, lets the game settle so that the scene takes it in,
 * then taps and looks at the result. Game and player are set up before each test and put back
 * after it.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { ItemRenderer } from '#engine/lists/itemRenderer';
import { nameClass } from '#engine/registry';
import { clearTheme } from '#engine/skins/theme';
import { director } from '#framework/director';
import { changeRow } from '#framework/fakeTables';
import { kuser, setUser } from '#framework/kuser';
import { FakeGame, useSkins } from '../fakeGame.ts';
import { fakePlayer } from '../fakePlayer.ts';
import { HoverItem } from '../tooltips/hoverItem.ts';
import { PanelBoxCom } from './panelBoxCom.ts';
import { PanelRule, PanelRuleTitle } from './panelRule.ts';

class Cell extends ItemRenderer {
  constructor() {
    super();
    this.setSize(120, 120);
  }
}

/**
 * `kuser` is a live binding that `setUser` replaces, so the player found at load is kept here to
 * be put back.
 */
const before = kuser;
let game: FakeGame;

beforeEach(async () => {
  await useSkins();
  game = await FakeGame.open();
  fakePlayer({});
  changeRow('str', 'rule', { TEXT: 'up to {0}' });
  // The chest's list looks its renderer up by this name, so a class must stand under it before
  // rows are built.
  nameClass('inventory.WidgetItem', Cell);
});

afterEach(() => {
  game.close();
  clearTheme();
  setUser(before);
});

test('a tap outside closes the rules, but not those with a title of their own', () => {
  const [rule, titled] = [new PanelRule('rule', [5]), new PanelRuleTitle('rule', 'Title')];
  director.scene.push(rule);
  game.settle();
  expect(rule.lbCom.text).toBe('up to 5');
  game.tap(20, 20);
  game.settle();
  director.scene.push(titled);
  game.settle();
  game.tap(20, 20);
  game.settle();
  expect([rule.destroyed, titled.destroyed, titled.lbTitle.text]).toEqual([true, false, 'Title']);
});

test('a chest shows what exists of its content, and explains it', () => {
  const box = new PanelBoxCom(
    [
      [1, 5],
      [-1, 1],
      [2, 1],
    ],
    true,
    'rule',
    3,
  );
  director.scene.push(box);
  game.settle();
  expect([box.lbTips.text, box.imClaimed.visible, box.imNoClaim.visible]).toEqual(['up to 3', true, false]);
  expect(box.lsBoxReward.children).toHaveLength(2);
  // Index 1 is the award [2, 1], as [-1, 1] has left no row.
  box.lsBoxReward.tapItem(1);
  game.frames(2);
  expect(director.scene.findLastView(HoverItem)?.lbName.text).toBe('元宝');
});
