import { afterEach, beforeEach, expect, test } from 'vitest';
import type { Box } from '#engine/display/box';
import type { Collection } from '#engine/lists/collection';
import { kuser } from '#framework/kuser';
import type { HeroRecord, Listed } from '#items/records';
import { FakeScreen } from '#player/fakeScreen';
import { readyAccounts } from '#server/accounts/ready';
import { modelManagers } from '../fakeHeroes.ts';
import { PanelSelectMutil, SelectType } from './panelSelectMutil.ts';

let screen: FakeScreen;
let heroes: Listed<HeroRecord>[];

beforeEach(async () => {
  screen = await FakeScreen.open(structuredClone(readyAccounts(Date.now()).midway.document), modelManagers);
  heroes = kuser.inventory.itemHeroList.value.slice(0, 4);
  for (const hero of heroes) Object.assign(hero, { cnt: 1, isLock: false });
});
afterEach(() => screen.close());

let chosen: unknown;

function open(need: number, before: string[] = [], taken?: Record<string, number>) {
  chosen = undefined;
  const panel = new PanelSelectMutil(SelectType.hero, heroes, need, before, taken);
  panel.setRetCall((sids: unknown) => {
    chosen = sids;
  });
  return screen.push(panel);
}
const sidsOf = ({ showDatas }: PanelSelectMutil) => showDatas.flatMap((unit) => unit?.sid ?? []);
const tapCell = (panel: PanelSelectMutil, index: number) => screen.tap(panel.lsItem.rendererAt(index) as Box);
function confirm(panel: PanelSelectMutil): unknown {
  screen.tap(panel.btnConfirm);
  screen.game.settle();
  return chosen;
}

test('as many as are needed can be chosen, also those whom the filter hides', () => {
  const panel = open(2);
  const [first, second, third] = sidsOf(panel);
  for (const index of [0, 1, 2]) tapCell(panel, index);
  expect([screen.toasts(), panel.lsItem.selectedIndices]).toEqual([['22011 2'], [0, 1]]);
  panel.widgetFilter.onSelectHeroType(4);
  panel.widgetFilter.onSelectHeroType(0);
  expect(panel.lsItem.selectedIndices).toEqual([0, 1]);
  tapCell(panel, 0);
  tapCell(panel, 2);
  expect(new Set(confirm(panel) as string[])).toEqual(new Set([second, third]));
  expect(first).not.toBe(second);
});

test('each unit has a cell; the former choice comes first, and what others have taken is not there', () => {
  heroes[0].cnt = 3;
  const { sid } = heroes[0];
  const panel = open(2, [sid], { [sid]: 1, [heroes[1].sid]: 1 });
  const sids = sidsOf(panel);
  expect([sids[0], sids.filter((one) => one === sid).length, sids.includes(heroes[1].sid)]).toEqual([sid, 2, false]);
  expect([panel.lsItem.selectedIndices, (panel.lsSelect.data as Collection).items]).toMatchObject([
    [0],
    [{ sid }, null],
  ]);
  expect(confirm(panel)).toEqual([sid]);
});

test('nobody pays with a locked hero, and closing chooses nothing', () => {
  heroes[0].isLock = true;
  const panel = open(1);
  panel.selectAsCost = true;
  tapCell(panel, sidsOf(panel).indexOf(heroes[0].sid));
  expect([screen.toasts(), panel.lsItem.selectedIndices]).toEqual([['32250'], []]);
  screen.tap(panel.bnClose);
  screen.game.settle();
  expect(chosen).toBeUndefined();
});

test('however many units there are, only the cells in sight are made', () => {
  heroes[0].cnt = 1000;
  const panel = open(2);
  expect(sidsOf(panel).length).toBeGreaterThanOrEqual(1000);
  const cells = [...panel.lsItem.rows];
  expect(cells.length).toBeLessThan(50);
  tapCell(panel, 0);
  expect(panel.lsItem.rows).toEqual(cells);
  expect(panel.lsItem.selectedIndices).toEqual([0]);
});
