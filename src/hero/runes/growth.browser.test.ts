/*
 * Plays the panel where a rune grows, on a fake screen with an account whose loose runes are known
 * exactly. `open` prepares that account and shows one of the two tabs; the tests then tap, look at
 * what was asked of the server, and answer it. Taps are doubled where a second one must not send
 * or pay again.
 */
import { afterEach, expect, test } from 'vitest';
import { runeSandId, runicId } from '#content/tables/ids';
import type { Group } from '#engine/display/group';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { NOBODY } from '#items/records';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { readyAccounts } from '#server/accounts/ready';
import { modelManagers } from '../fakeHeroes.ts';
import { growTo } from '../growth/runeLevels.ts';
import { PanelRunicGrow, RunicTab } from './panelRunicGrow.ts';
import type { PanelRunicSelect } from './panelRunicSelect.ts';
import type { TabRunicRank } from './tabRunicRank.ts';
import type { TabRunicUpgrade } from './tabRunicUpgrade.ts';

let screen: FakeScreen;
afterEach(() => screen.close());

const RUNE = '9000';
const fresh = { heroSid: NOBODY, level: 1, exp: 0, order: 0 };

/** Someone with two equal runes, with three weak ones and with some sand. */
async function open(tab = RunicTab.UPGRADE): Promise<PanelRunicGrow> {
  // A copy, because the inventory is changed below and the ready account may not change with it.
  const { document } = structuredClone(readyAccounts(Date.now()).midway);
  // Loose things of these two kinds are taken out, so the lists hold just what is added below;
  // worn ones stay with their heroes.
  for (const [sid, { cid, heroSid }] of Object.entries(document.inventory)) {
    if ([73, 101].includes(Math.floor(cid / 10_000)) && (heroSid ?? NOBODY) === NOBODY) delete document.inventory[sid];
  }
  Object.assign(document.inventory, {
    [RUNE]: { cid: runicId(6, 1, 1), cnt: 2, ...fresh },
    9001: { cid: runicId(3, 1, 2), cnt: 3, ...fresh },
    9002: { cid: runicId(4, 1, 2), cnt: 1, ...fresh },
    9003: { cid: runeSandId(1), cnt: 2 },
  });
  screen = await FakeScreen.open(document, modelManagers);
  return screen.push(new PanelRunicGrow(RUNE, tab));
}

test('what is chosen says how far the rune will rise; it is fed once, and nobody changes places with it meanwhile', async () => {
  const panel = await open();
  const page = panel.viewStack.children[0] as TabRunicUpgrade;
  // Two of sand, three of 9001 and one of 9002. The rune's own stack is of quality 6, too dear to
  // be food.
  expect(page.lsFood.data).toHaveLength(6);
  screen.tap(page.bnUpgrade);
  expect([screen.asked, screen.toasts()]).toEqual([[], ['请先选择材料']]);

  screen.tap(page.cbSelect);
  // The box takes both units of sand, 100 each; the first 9001 then adds 50, which makes the 250
  // below.
  expect(page.lbProg.text).toMatch(/^200\//);
  screen.tap(page.lsFood.children[2] as Group);
  expect(page.blBLevel.text).toBe(`${growTo(6, 1, 0, 250).level}级`);
  expect(page.cbSelect.selected).toBe(false);
  const promised = page.gpBProperty.data;
  // The second tap and the replace button come while the first request is still unanswered, and
  // neither may do a thing.
  for (let i = 0; i < 2; i++) screen.tap(page.bnUpgrade);
  screen.tap(panel.bnReplace);
  expect(director.getTopView()).toBe(panel);
  // The server's changes arrive before its answer: one 9001 is eaten and the sand is gone, which
  // leaves 2 + 1 = 3 units of food.
  kuser.remote.apply({
    [`inventory.${RUNE}.level`]: 2,
    'inventory.9001.cnt': 2,
    'inventory.9003': null,
  });
  expect(screen.answer()).toEqual([
    route.runicUpgrade,
    { mainTreasureId: RUNE, beDevourTreasureIds: { 9003: 2, 9001: 1 } },
  ]);
  expect(screen.asked).toEqual([]);
  expect([page.blALevel.text, page.lsFood.data.length, panel.flagUp]).toEqual(['2级', 3, true]);
  // What was promised for the new level is now shown as the present one.
  expect(page.gpAProperty.data).toEqual(promised);
});

test('a precious rune is only fed after a question', async () => {
  const panel = await open();
  const page = panel.viewStack.children[0] as TabRunicUpgrade;
  // The last entry is 9002, since food of one class is sorted by rising quality.
  screen.tap(page.lsFood.children[5] as Group);
  for (let i = 0; i < 2; i++) {
    screen.tap(page.bnUpgrade);
    expect([screen.asked.length, director.getTopView() === panel]).toEqual([0, false]);
    // Closing the question is no consent: nothing is sent, and the next tap has to ask again.
    director.getTopView()?.close();
    screen.game.settle();
  }
});

test('a rank takes as many runes as it says, and is paid once', async () => {
  const panel = await open(RunicTab.RANK);
  const page = panel.viewStack.children[1] as TabRunicRank;
  screen.tap(page.bnStep);
  expect([screen.asked, screen.toasts()]).toEqual([[], ['选择的符文不足']]);
  screen.tap(page.lsStep.children[1] as Group);
  const choice = director.getTopView() as PanelRunicSelect;
  screen.game.settle();
  expect(choice.lsItem.data).toHaveLength(1); // the other one of its own stack
  screen.tap(choice.lsItem.children[0] as Group);
  screen.tap(choice.bnSure);
  screen.game.settle();
  for (let i = 0; i < 2; i++) screen.tap(page.bnStep);
  // The rune is its own price here: both units of the stack share one sid, and one of them is paid
  // for the other.
  expect(screen.answer()).toEqual([route.runicUprank, { treasureId: RUNE, ids: [RUNE] }]);
  expect(screen.asked).toEqual([]);
});
