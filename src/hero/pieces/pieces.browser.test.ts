/*
 * Runs the panels for worn equipment on a fake screen, against a player document prepared for each
 * test. `dress` strips the first hero, puts on the wanted places and opens the screen, so a test
 * calls it before it pushes a panel. Taps and frames then drive the panel, and the checks read its
 * labels, its lists and the requests that it sent. Expected labels are in the language of the
 * game's tables.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { equipId, suitId } from '#content/tables/ids';
import type { Label } from '#engine/text/label';
import { director } from '#framework/director';
import { changeRow } from '#framework/fakeTables';
import { kuser } from '#framework/kuser';
import type { PlayerDocument } from '#framework/protocol';
import { NOBODY } from '#items/records';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { readyAccounts } from '#server/accounts/ready';
import { addRecord, newThing } from '#server/bag';
import { takeOff, wear } from '#server/wearing';
import { modelManagers } from '../fakeHeroes.ts';
import { PanelSelectItem } from '../picker/panelSelectItem.ts';
import { PanelArmorDetails } from './panelArmorDetails.ts';
import { PanelEquipDetail } from './panelEquipDetail.ts';
import { PanelEquipSuit } from './panelEquipSuit.ts';
import { openPlace } from './wearByHand.ts';

/**
 * Set by `dress` and closed after each test, so a test that skips `dress` would close the screen
 * of the one before.
 */
let screen: FakeScreen;
afterEach(() => screen.close());

const QUALITY = 5;
/**
 * Children without a text, or with an empty one, drop out, so the expected lists name only what
 * can be read.
 */
const texts = (labels: readonly object[]) => (labels as Label[]).map(({ text }) => text).filter(Boolean);

/** The first hero wears these places of one suit, and nothing else. */
async function dress(...slots: number[]): Promise<{ hero: string; pieces: string[] }> {
  // The changes below go into a copy and leave the account's own document as it was.
  const { document } = structuredClone(readyAccounts(Date.now()).midway);
  const hero = document.embattleSlot.main_1[0][0];
  const put = (to: PlayerDocument, slot: number) => {
    // The record has to be in the bag first, because `wear` refers to it by the sid that this
    // returns.
    const sid = addRecord(to, newThing(equipId(QUALITY, 1, slot)));
    wear(to, hero, 'armors', String(slot), sid);
    return sid;
  };
  // Whatever the hero already wears would count towards the suit or fill a place that a test needs
  // free.
  for (const [sid, record] of Object.entries(document.inventory))
    if ('enhanceLevel' in record && record.heroSid === hero) takeOff(document, hero, 'armors', sid);
  const pieces = slots.map((slot) => put(document, slot));
  // Opened last, so that the screen starts from the finished document.
  screen = await FakeScreen.open(document, modelManagers);
  return { hero, pieces };
}

// One piece lights no step. Pieces in places 1 and 3 light the first step, and the cells at index
// 0 and 2 shine.
test.each([
  { slots: [1], lit: [false, false, false], shining: [0, 0, 0, 0, 0, 0] },
  { slots: [1, 3], lit: [true, false, false], shining: [1, 0, 1, 0, 0, 0] },
])('a suit of which $slots are worn', async ({ slots, lit, shining }) => {
  const { pieces } = await dress(...slots);
  const panel = screen.push(new PanelArmorDetails(pieces[0]));
  const steps = panel.lsSuit.data as { isState: boolean }[];
  expect(steps.map(({ isState }) => isState)).toEqual(lit);
  const cells = panel.lsPiece.children as unknown as { gpSuitMc: { children: unknown[] } }[];
  expect(cells.map(({ gpSuitMc }) => gpSuitMc.children.length)).toEqual(shining);
});

test('a piece that lifts many properties tells of two, and of its share of all others', async () => {
  const { pieces } = await dress(1);
  // A copy with a higher refine level; the player's own record keeps its level.
  const piece = { ...kuser.armorManager.armorData[pieces[0]], refineLevel: QUALITY };
  changeRow('item', piece.cid, { phyAtk: 10, magAtk: 10, phyDef: 20, magDef: 30, hpMax: 40 });
  const { gpProp } = screen.push(new PanelArmorDetails(null, piece));
  // Five amounts are set, yet only one attack and one defence are named before the line for all
  // properties. Cutting at the colon leaves the amounts out of the comparison.
  expect(texts(gpProp.children).map((line) => line.split(':')[0])).toEqual(['物理攻击', '物理防御', '全属性']);
});

test('a piece that has not grown says so, and one that cannot break through has no button for it', async () => {
  const { hero, pieces } = await dress(3);
  const panel = screen.push(new PanelEquipDetail(pieces[0], hero, vi.fn()));
  expect([panel.gpEntranceAttr, panel.gpRefineAttr].map(({ children }) => texts(children))).toEqual([
    ['物理防御:0'],
    ['物理防御:0'],
  ]);
  expect([panel.btnBreach.visible, panel.lbBreachTips.visible]).toEqual([false, true]);
});

test('two taps take a piece off once, and only then the panel closes', async () => {
  const { hero, pieces } = await dress(1);
  const chosen = vi.fn();
  const panel = screen.push(new PanelEquipDetail(pieces[0], hero, chosen));
  screen.tap(panel.btnTakeOff);
  screen.tap(panel.btnTakeOff);
  // The second tap comes before any answer and must not send a second request; the panel stays
  // open until the answer is there.
  expect(screen.asked).toHaveLength(1);
  expect(panel.destroyed).toBe(false);
  expect(screen.answer()).toEqual([route.heroWearOffArmor, { eSids: pieces, hSid: hero }]);
  // One call without arguments: the listener hears that no piece is left, and the panel is gone.
  expect([chosen.mock.calls, panel.destroyed]).toEqual([[[]], true]);
});

test('another piece for the same place is chosen out of all there are', async () => {
  const { hero, pieces } = await dress(1);
  const panel = screen.push(new PanelEquipDetail(pieces[0], hero, vi.fn()));
  screen.tap(panel.btnChange);
  screen.game.settle();
  const picker = director.getTopView() as PanelSelectItem;
  expect(picker).toBeInstanceOf(PanelSelectItem);
  expect(picker.itemList.every((piece) => 'cdata' in piece && piece.cdata.slot === 1)).toBe(true);
  expect(picker.itemSid).toBe(pieces[0]);
});

test('for a free place a piece is proposed that nobody wears', async () => {
  const { hero } = await dress(1);
  openPlace(2, hero, vi.fn());
  screen.game.settle();
  const { lsItem, showList } = director.getTopView() as PanelSelectItem;
  // The first entry is a worn piece, so a selection that merely stayed at the top would fail the
  // next check. That check also fails on an empty list, which this one lets through.
  expect(showList[0]?.heroSid).not.toBe(NOBODY);
  expect(showList[lsItem.selectedIndex]?.heroSid).toBe(NOBODY);
});

test('four pieces after one bring two steps of the suit together, and the news goes by itself', async () => {
  // No place is needed: the panel gets its counts by hand, and only the open screen matters.
  await dress();
  const panel = screen.push(new PanelEquipSuit(suitId(QUALITY, 1), 4, 1));
  // Each property is listed once with the sum over both new steps.
  expect(texts(panel.gpAttr.children)).toEqual(['物理攻击+5%', '法术攻击+5%', '生命+5%']);
  expect(panel.lbTitle.text).toContain('4');
  // Still open after 170 frames, closed by 220: the span leaves room for the exact moment.
  screen.game.frames(170);
  expect(panel.destroyed).toBe(false);
  screen.game.frames(50);
  expect(panel.destroyed).toBe(true);
});
