/*
 * Plays the workshop and the master panel on a fake screen, from the tap to the request and back
 * to what is shown. Before each test a fresh player document is built, with one hero wearing six
 * pieces; a test changes it first and then opens the screen, as the panels start from what the
 * document holds. Requests wait in `screen.asked` until `screen.answer` replies, which lets a test
 * move to another piece or tab in between. Several tests depend on that gap: a late answer must
 * not light up the wrong page.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { equipId } from '#content/tables/ids';
import type { Group } from '#engine/display/group';
import { itemIds } from '#framework/def/items';
import { director } from '#framework/director';
import { changeRow } from '#framework/fakeTables';
import { kuser } from '#framework/kuser';
import type { PlayerDocument } from '#framework/protocol';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { addRecord, newHero, newThing } from '#server/bag';
import { wear } from '#server/wearing';
import { checkIsOpen } from '#ui/locks';
import { PanelAlert } from '#ui/messages/alert';
import { modelManagers } from '../fakeHeroes.ts';
import type { h2WidgetArmor } from '../icons/h2WidgetArmor.ts';
import type { ArmorPage } from './armorPage.ts';
import { Master } from './masters.ts';
import type { PanelArmorBreach } from './panelArmorBreach.ts';
import type { PanelArmorEnhance } from './panelArmorEnhance.ts';
import { PanelArmorMaster } from './panelArmorMaster.ts';
import type { PanelArmorRefine } from './panelArmorRefine.ts';
import { ArmorTab, PanelArmorTrain } from './panelArmorTrain.ts';

/**
 * Also the bound for enhancing, so the tests on levels reckon with 40.
 */
const LEVEL = 40;
/** the hero, and what he wears in his six places */
const HERO = '1';
/**
 * The sids follow the order in which the records are added: the hero first, then the six pieces.
 * Adding something before them would shift the numbers.
 */
const WORN = ['2', '3', '4', '5', '6', '7'];

/**
 * Each test must open a screen, since afterEach closes it.
 */
let screen: FakeScreen;
let document: PlayerDocument;

beforeEach(() => {
  document = { level: LEVEL, inventory: {}, embattle: { main_1: { 0: { [HERO]: 0 } } } } as unknown as PlayerDocument;
  addRecord(document, newHero(630_001));
  // The pieces stand at enhance levels 20 to 25, all refined once. The first is the lowest, which
  // the master test counts on.
  for (const [i, sid] of WORN.entries()) {
    addRecord(document, { ...newThing(equipId(8, 1, i + 1)), enhanceLevel: 20 + i, refineLevel: 1 });
    wear(document, HERO, 'armors', `${i + 1}`, sid);
  }
  // So much gold and stuff that no test fails for want of them.
  for (const item of [itemIds.ITEM_GOLD, itemIds.ITEM_ARMOR_STUFF]) addRecord(document, newThing(item, 1e9));
});
// One test puts its own answers into checkIsOpen; they must not reach the next one.
afterEach(() => {
  checkIsOpen.fill();
  screen.close();
});

/**
 * Gives the page that the tab bar settled on, which need not be the wanted one: a piece that
 * cannot break through ends up on enhancing.
 */
async function open<Page extends ArmorPage>(tab: ArmorTab, sid = WORN[0]) {
  screen = await FakeScreen.open(document, modelManagers);
  const panel = screen.push(new PanelArmorTrain(tab, sid));
  return { panel, page: panel.viewStack.contentOf(panel.tabBar.selectedIndex) as Page };
}

test('the first page is as high as the others: what stands at its bottom covers nothing', async () => {
  const { panel, page } = await open<PanelArmorEnhance>(ArmorTab.enhance);
  screen.tap(panel.tabBar.children[ArmorTab.refine] as Group);
  expect(page.height).toBe(panel.viewStack.contentOf(ArmorTab.refine)?.height);
});

/**
 * One success adds two clips, the glow and the flash, so 2 means a single light.
 */
const lights = ({ gpMc1 }: ArmorPage) => gpMc1.children.length;

test('two taps pay once, and the light is for the piece that was paid for', async () => {
  const { panel, page } = await open<PanelArmorEnhance>(ArmorTab.enhance);
  for (let tap = 0; tap < 2; tap++) screen.tap(page.bnSingle);
  expect(screen.asked).toHaveLength(1);
  expect(screen.answer({ [WORN[0]]: [1] })).toEqual([route.armorEnhanceLevels, { sids: [WORN[0]], lvs: [1] }]);
  expect(lights(page)).toBe(2);

  // The player moves on before the answer comes. The gains belong to the first piece, so the page
  // of the second keeps its two old clips and gets no new ones.
  screen.tap(page.bnMulti);
  screen.tap(page.bnRight as never);
  screen.answer({ [WORN[0]]: [1, 2, 1, 1, 1] });
  expect([panel.sid, page.aData.sid, lights(page)]).toEqual([WORN[1], WORN[1], 2]);
  screen.tap(page.bnSingle);
  // The answer for the piece left behind has also freed the page to ask again.
  expect(screen.asked).toHaveLength(1);
  // The panel is closed while a request is still open; what is heard comes from the successes
  // before.
  const heard: unknown[] = [];
  panel.setRetCall((hasGrown) => heard.push(hasGrown));
  screen.tap(panel.bnClose);
  screen.game.settle();
  screen.answer();
  expect(heard).toEqual([true]);
});

test('a piece never outgrows the player', async () => {
  // From 38, five steps would lead to 43 and are refused with a message and no request; one step
  // leads to 39 and is asked for.
  Object.assign(document.inventory[WORN[0]], { enhanceLevel: LEVEL - 2 });
  const { page } = await open<PanelArmorEnhance>(ArmorTab.enhance);
  screen.tap(page.bnMulti);
  expect([screen.toasts(), screen.asked]).toEqual([['21007'], []]);
  screen.tap(page.bnSingle);
  expect(screen.asked).toHaveLength(1);
});

test('a piece at its top says so in the place of a price, until another one is shown', async () => {
  // No row follows level 120, so the offer has no steps. The neighbour on the right stands at 21
  // and shows its price again.
  Object.assign(document.inventory[WORN[0]], { enhanceLevel: 120 });
  const { page } = await open<PanelArmorEnhance>(ArmorTab.enhance);
  const seen = () => [page.imMax, page.gpSingle].map(({ visible }) => visible);
  expect(seen()).toEqual([true, false]);
  if (page.bnRight) screen.tap(page.bnRight);
  expect(seen()).toEqual([false, true]);
});

test('refining waits for each piece that it takes', async () => {
  Object.assign(document.inventory[WORN[0]], { refineLevel: 4 });
  // The only spare piece fits one of the two places, so the second stays empty.
  const material = addRecord(document, newThing(equipId(7, 1, 2)));
  const { page } = await open<PanelArmorRefine>(ArmorTab.refine);
  const shown = () => (page.lsCost.data as { sid?: string; isSelect?: boolean }[]).filter(({ isSelect }) => isSelect);
  expect(shown().map(({ sid }) => sid)).toEqual([material, undefined]);
  screen.tap(page.bnRefine);
  // Index 3 is that second place, after two things and the first piece. The single spare is
  // already counted there, so the picker has nothing to offer and a message comes instead.
  page.lsCost.tapItem(3);
  expect([screen.toasts(), screen.asked]).toEqual([['21009', '21010'], []]);
  // The stack now holds two, and initData fills both places with the same sid.
  kuser.remote.receive({ [`inventory.${material}.cnt`]: 2 });
  page.initData();
  for (let tap = 0; tap < 2; tap++) screen.tap(page.bnRefine);
  // A refusal gives no light, but it must free the button: the next tap asks again.
  expect(screen.answer({ code: 1 })).toEqual([
    route.armorRefineLevels,
    { sid: WORN[0], costSids: [material, material] },
  ]);
  expect([screen.asked, lights(page)]).toEqual([[], 0]);
  screen.tap(page.bnRefine);
  expect(screen.asked).toHaveLength(1);
});

test('other pieces of its own record pay for a breakthrough', async () => {
  // A stack of two: one is the piece itself, which copiesOf leaves out, and the other pays for it.
  // Hence the stack appears both as sid and as cost.
  const stack = addRecord(document, newThing(equipId(8, 2, 1), 2));
  const { page } = await open<PanelArmorBreach>(ArmorTab.breach, stack);
  // it is precious: the player is asked first, and may think better of it
  for (const answer of ['bnCancel', 'bnOk'] as const) {
    // In the second round this shows that cancelling sent nothing.
    expect(screen.asked).toEqual([]);
    screen.tap(page.bnBreach);
    screen.game.settle();
    screen.tap((director.scene.findLastView(PanelAlert) as PanelAlert)[answer]);
    screen.game.settle();
  }
  expect(screen.answer()).toEqual([route.armorBreach, { sid: stack, costSids: [stack] }]);
});

test('what cannot break through is enhanced', async () => {
  const plain = addRecord(document, newThing(equipId(5, 1, 1)));
  const { panel } = await open(ArmorTab.breach, plain);
  expect([panel.tabBar.selectedIndex, screen.toasts().length]).toEqual([ArmorTab.enhance, 1]);
});

test('a master is as good as the lowest piece, and stays while refining is closed', async () => {
  screen = await FakeScreen.open(document, modelManagers);
  // With refining closed the wanted tab is refused and the panel falls back to enhancing. The
  // lowest piece is at 20, so the two columns ask for 20 and 30.
  checkIsOpen.fill(() => false);
  const panel = screen.push(new PanelArmorMaster(HERO, Master.refine));
  expect([panel.selectType, panel.lbNeed1.text, panel.lbNeed2.text]).toEqual([
    1,
    '六件装备强化20级',
    '六件装备强化30级',
  ]);
  checkIsOpen.fill(() => true);
  for (let tap = 0; tap < 2; tap++) screen.tap(panel.btnQuick);
  expect(screen.asked).toHaveLength(1);
  // The tab is changed while the answer is under way; after the wait the panel must still show
  // refining and not jump back.
  screen.tap(panel.btnRefine);
  screen.answer({ [WORN[0]]: [1] });
  // Enough frames for the pause between the hammer and the lights to pass.
  screen.game.frames(30);
  expect([panel.selectType, panel.lbNeed1.text]).toEqual([2, '六件装备精炼1级']);
  screen.tap(panel.btnEnhance);
  screen.tap(panel.btnQuick);
  const cell = panel.armor1 as h2WidgetArmor;
  const parts = cell.children.length;
  // `reward` is a list too, but not the sid of a piece, so gainsOf skips it and the cell gets just
  // the two clips of one light.
  screen.answer({ [WORN[0]]: [1], reward: [[1, 2]] });
  screen.game.frames(30);
  expect(cell.children.length).toBe(parts + 2);
});

test('whoever has never worn anything is no master yet', async () => {
  document.inventory[HERO] = { cid: 630_001, cnt: 1 };
  // The row for level 0 loses its numbers, so the zeros of masterRows have to stand in. The next
  // master asks for 10, and with nothing worn the price is 0.
  changeRow('armorMaster', [Master.enhance, 0], { level: undefined, equipLevel: undefined });
  screen = await FakeScreen.open(document, modelManagers);
  const { lbNeed1, lbNeed2, lbCost } = screen.push(new PanelArmorMaster(HERO));
  expect([lbNeed1.text, lbNeed2.text, lbCost.text]).toEqual(['六件装备强化0级', '六件装备强化10级', '0']);
});
