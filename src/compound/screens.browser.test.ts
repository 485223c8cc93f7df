/*
 * Drives the compound panels on a fake screen, with a copied player account and no real server. A
 * test pushes a panel, taps it, reads the requests collected in screen.asked and plays the server
 * with screen.answer. As replies come only when a test gives them, it can tap twice, change tabs
 * or close a panel in between. Much is checked around that gap: one request for two taps, nothing
 * lost by a refusal, and nothing drawn in the wrong place by a late reply.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { heroNamed } from '#content/tables/cast';
import { eggId } from '#content/tables/ids';
import type { Box } from '#engine/display/box';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { modelManagers } from '#hero/fakeHeroes';
import { PanelReborn } from '#hero/picker/panelReborn';
import { WidgetItemAll } from '#items/cells/ownedCells';
import { PanelAlertReward } from '#items/rewards/panelAlertReward';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { readyAccounts } from '#server/accounts/ready';
import { addRecord, newHero } from '#server/bag';
import { PanelAlert } from '#ui/messages/alert';
import type { View } from '#ui/view';
import { Compound } from './compound.ts';
import { TabType } from './kinds.ts';
import { PanelHeroUpQualitySuccess } from './nextForms/panelHeroUpQualitySuccess.ts';
import type { TabHeroUpQuality } from './nextForms/tabHeroUpQuality.ts';
import { PanelBatchCompound } from './panelBatchCompound.ts';
import { PanelCompound } from './panelCompound.ts';
import { CompoundTab, PanelCompound2 } from './panelCompound2.ts';
import { PanelNewRecycle } from './panelNewRecycle.ts';
import { qualityOf, sidOf } from './slots.ts';
import type { TabHeroCompound } from './tabHeroCompound.ts';
import type { TabHeroDecompose } from './tabHeroDecompose.ts';

/**
 * Heroes are looked up by name, so the tests do not depend on their ids.
 */
const XUCHU = heroNamed('xuchu');
const JIANGWEI = heroNamed('jiangwei');

let screen: FakeScreen;
let document: PlayerDocument;

// Each test gets its own deep copy of the account, so records added or deleted in one do not reach
// the next. The screen is settled before the test starts.
beforeEach(async () => {
  document = structuredClone(readyAccounts(Date.now()).midway.document);
  for (const [sid, { cid }] of Object.entries(document.inventory)) if (cid === eggId(3)) delete document.inventory[sid];
  // One record with 3 free units and one with 9 locked units of the same hero. The locked one is
  // there to tempt the auto-fill, which has to pass it by.
  for (const growth of [{ cnt: 3 }, { isLock: true, cnt: 9 }]) addRecord(document, newHero(XUCHU, growth));
  screen = await FakeScreen.open(document, { ...modelManagers, 'compound.Compound': Compound });
  screen.game.settle();
});
afterEach(() => screen.close());

/**
 * Opens the hub on a tab and returns the page with it. The caller names the page's type, and
 * nothing checks that it fits the tab.
 */
function openHub<Page extends Box>(tab: number, ...args: unknown[]): [Page, PanelCompound2] {
  const hub = screen.push(new PanelCompound2(tab, ...args));
  screen.game.settle();
  return [hub.view.contentOf(tab) as Page, hub];
}
const asked = (name: string) => screen.asked.filter(([asked]) => asked === name);
/**
 * Closes every open view of the class, not just the uppermost, then lets the game settle so that
 * what follows the closing has happened.
 */
const closeTop = <V extends View>(kind: new (...args: never[]) => V) => {
  for (const view of director.scene.findViews(kind as never) as V[]) view.doClose();
  screen.game.settle();
};

test('heroes are chosen for the player, and two taps give them away once; a refusal leaves them there', () => {
  const [{ bench, btnAdd, btnDecompose }] = openHub<TabHeroCompound>(CompoundTab.compoundHero);
  screen.tap(btnAdd);
  const { placed, used } = bench.slots;
  expect(placed).toHaveLength(5);
  expect(new Set(placed.map(qualityOf)).size).toBe(1);
  // used maps a sid to the number of its units placed. One record may fill several slots, so that
  // number is held against the record's count.
  for (const [sid, units] of Object.entries(used)) {
    const { cnt, isLock, star } = kuser.inventory.getItem(sid) ?? {};
    expect([units <= (cnt ?? 0), !!isLock, star, kuser.embattle.engagedHeroSids.includes(sid)]).toEqual([
      true,
      false,
      0,
      false,
    ]);
  }
  screen.tap(btnDecompose);
  screen.tap(btnDecompose);
  // The second tap came while the first request was still unanswered, and must not have added
  // another.
  expect(asked(route.make)).toHaveLength(1);
  expect(asked(route.make)[0][1]).toEqual({ type: 1, selectIds: placed.map(sidOf), isEgg: false });
  // A refusal has to leave the slots as they were, so that the next tap can ask again with the
  // same heroes.
  screen.answer({ code: 1 });
  expect(bench.slots.placed).toEqual(placed);
  screen.tap(btnDecompose);
  screen.answer({ reward: [[XUCHU, 1]] });
  expect([bench.slots.placed, bench.costInt]).toEqual([[], 0]);
});

test('what one page has given away is chosen on no other', () => {
  // 4 is the page for taking heroes apart, which has no name in CompoundTab.
  const [{ choice }, hub] = openHub<TabHeroDecompose>(4);
  const spare = Object.values(kuser.heroManage.heroes).filter(({ cid }) => cid === JIANGWEI)[0] as { sid: string };
  choice.chooseReborn([spare.sid]);
  screen.tap(hub.tabBars.rendererAt(CompoundTab.compoundHero) as Box);
  // Removes the record as the server would, while another page is in front. On the way back the
  // first page has to notice that its chosen hero is gone.
  kuser.remote.apply({ [`inventory.${spare.sid}`]: null });
  screen.game.settle();
  screen.tap(hub.tabBars.rendererAt(4) as Box);
  expect(choice.sids).toEqual([]);
});

test('pieces: a batch asks only for what is possible, whatever was typed', () => {
  const panel = screen.push(new PanelBatchCompound(TabType.Armor));
  // Row 2 is quality 4, which the request below has to carry.
  panel.tbType.tapItem(2);
  // The starting number, which is capped at 50. It can equal the answer to 999 below only because
  // this account allows no more than 50 batches.
  const most = Number(panel.tpUsedNum.text);
  expect(most).toBeGreaterThan(0);
  // Empty and 0 both count as 1, and 999 is brought down to what is possible.
  for (const [typed, num] of [
    ['', 1],
    ['0', 1],
    ['999', most],
  ] as const) {
    panel.tpUsedNum.text = typed;
    // The text was set by code, so the event that typing would cause is sent by hand to run the
    // panel's handler.
    panel.tpUsedNum.emit('change');
    screen.tap(panel.bnCom);
    screen.tap(panel.bnCom);
    expect(screen.answer({ code: 1 })).toEqual([route.multiMake, { type: 2, quality: 4, num, isEgg: false }]);
    // Nothing is left after one answer, so the second tap on the button sent no request of its
    // own.
    expect(screen.asked).toEqual([]);
  }
  panel.tpUsedNum.text = '';
  panel.tbType.tapItem(2);
  expect(panel.tpUsedNum.text).toBe(''); // the quality is the same: he goes on typing
  // The account has too few pieces of quality 2 for a batch. The number is then 0, and a message
  // takes the place of a request.
  panel.tbType.tapItem(0);
  screen.tap(panel.bnCom);
  expect([screen.toasts(), screen.asked]).toEqual([['27040 {0}'.replace('{0}', '装备')], []]);
});

test('the smithy keeps its mode when blessings are asked for, and forgets its pieces when it changes', () => {
  const panel = screen.push(new PanelCompound());
  screen.game.settle();
  screen.tap(panel.btnAdd);
  expect(panel.bench.slots.placed).toHaveLength(5);
  // Tab 2 is the blessing: the message comes, but the selected tab and all five pieces stay.
  screen.tap(panel.tbType.rendererAt(2) as Box);
  expect([screen.toasts(), panel.tbType.selectedIndex, panel.bench.slots.placed.length]).toEqual([['360'], 0, 5]);
  screen.tap(panel.tbType.rendererAt(1) as Box);
  expect([panel.gpReborn.visible, panel.bench.slots.placed]).toEqual([true, []]);
});

test('an answer to what was done in one mode of the smithy leaves the price of the other alone', () => {
  const panel = screen.push(new PanelCompound());
  screen.game.settle();
  // Needs a piece that has been enhanced, so that there is something to set back.
  const grown = Object.values(kuser.armorManager.armorData).find(({ enhanceLevel }) => enhanceLevel > 1);
  screen.tap(panel.tbType.rendererAt(1) as Box);
  panel.choice.chooseReborn([grown?.sid ?? '']);
  screen.tap(panel.bnReborn);
  screen.tap(panel.tbType.rendererAt(0) as Box);
  screen.tap(panel.btnAdd);
  // Both modes write to the same label. The price is noted while the request of the other mode is
  // still open, and has to be the same after its answer.
  const price = panel.lbCost.text;
  // An empty label would give NaN and fail here, so the comparison at the end cannot pass on two
  // blanks.
  expect(Number.parseInt(price, 10)).toBeGreaterThan(0);
  expect(screen.answer()).toEqual([route.oneKeyItemReset, { sids: [grown?.sid] }]);
  expect(panel.lbCost.text).toBe(price);
});

test('a rise asks once, shows both forms, and gives back last of all, also when the hub has closed', () => {
  const target = table.get('item', XUCHU).upTarget ?? 0;
  // Runs twice, with the hub left open and with it closed after the answer. The reward and the
  // callback are expected in both cases.
  for (const closes of [false, true]) {
    const heard: unknown[] = [];
    // Target and callback reach the page through the hub's extra arguments, which it passes on
    // only when upStar is the first tab.
    const [page, hub] = openHub<TabHeroUpQuality>(CompoundTab.upStar, target, (done: unknown) => heard.push(done));
    screen.tap(page.btnUpQuality);
    for (const alert of director.scene.findViews(PanelAlert)) alert.onOk();
    screen.game.settle();
    // A second attempt while the first is unanswered; the list of further requests has to be
    // empty.
    page.onUpQuality(true);
    const [[, sent], ...more] = asked(route.heroStarChange);
    expect([sent, more]).toMatchObject([{ sid: expect.any(String), costSids: expect.any(Object) }, []]);
    // Drops requests to other routes, so that the next answer goes to the rise.
    screen.asked = asked(route.heroStarChange);
    screen.answer({ reward: [[1, 5]] });
    if (closes) hub.close();
    else closeTop(PanelAlertReward);
    screen.game.settle();
    screen.game.frames(120);
    closeTop(PanelHeroUpQualitySuccess);
    screen.game.settle();
    // The reward is looked for only after the panel with both forms has been closed, which shows
    // that it comes last.
    expect(director.scene.findViews(PanelAlertReward)).toHaveLength(1);
    closeTop(PanelAlertReward);
    if (!closes) hub.close();
    screen.game.settle();
    expect(heard).toEqual([true]);
  }
});

test('whoever is looked at when the answer comes gets no star of somebody else', () => {
  const [page] = openHub<TabHeroUpQuality>(CompoundTab.upStar, table.get('item', XUCHU).upTarget);
  const star = vi.spyOn(page.widgetStar, 'playStarAddAni');
  page.onUpQuality(true);
  // Moves to another hero before the answer comes: to row 1 from row 0, and to row 0 from anywhere
  // else.
  page.lsHero.tapItem(page.lsHero.selectedIndex === 0 ? 1 : 0);
  screen.asked = asked(route.heroStarChange);
  screen.answer({ reward: [[1, 5]] });
  // The star animation must not play on the hero now shown, but the success panel still has to
  // open.
  expect([star.mock.calls, director.scene.findViews(PanelHeroUpQualitySuccess).length]).toEqual([[], 1]);
});

test('things that are taken apart have each their own price, and locked heroes are left alone', () => {
  const panel = screen.push(new PanelNewRecycle());
  screen.tap(panel.btnAdd);
  const costOf = (cid: number) => {
    const { class: kind, quality } = table.get('item', cid);
    return table.getFromGroup('apartConf', kind, quality).cost[0][1];
  };
  screen.tap(panel.btnDecompose);
  const [[, message]] = asked(route.apart);
  const { selectIds } = message as { selectIds: string[] };
  const records = selectIds.map((sid) => kuser.inventory.getItem(sid));
  // Proves that the chosen heroes differ in quality. If all were alike, one price times five would
  // pass the next check as well.
  expect(new Set(records.map((record) => record?.cdata?.quality)).size).toBeGreaterThan(1);
  // No answer was given, so the slots are still filled and costInt still holds the price of what
  // was sent.
  expect(panel.costInt).toBe(records.reduce((sum, record) => sum + costOf(record?.cid ?? 0), 0));
  expect(records.some((record) => record?.isLock)).toBe(false);
});

test('filters forget nobody, and a tap draws only what has changed', () => {
  const panel = screen.push(new PanelReborn());
  const first = panel.showDatas[0]?.sid ?? '';
  panel.lsItem.tapItem(0);
  panel.widgetFilter.onSelectHeroType(1);
  panel.widgetFilter.onSelectHeroType(4);
  panel.widgetFilter.onSelectHeroType(0);
  // The hero chosen first is still chosen with one unit and marked in row 0, though the filter was
  // changed three times in between.
  expect([panel.selectSids[first], panel.lsItem.selectedIndices]).toEqual([1, [0]]);
  screen.game.settle();
  // Watched only after settling, so that drawing caused by the filters is not counted.
  const drawn = vi.spyOn(WidgetItemAll.prototype, 'dataChanged');
  panel.lsItem.tapItem(2);
  screen.game.settle();
  // One tap may redraw two cells at most, not the whole list.
  expect(drawn.mock.calls.length).toBeLessThanOrEqual(2);
});
