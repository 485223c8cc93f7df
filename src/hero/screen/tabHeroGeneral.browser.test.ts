/*
 * Drives the general page of heroes on a fake screen: `open` edits an account and pushes the
 * panel, then a test taps buttons and checks which requests left, which toasts came and whether
 * the listener for sources was called. The server's part is played by hand: changed values go into
 * `kuser.remote` first, then `screen.answer()` lets the page's callback run. `screen` is shared
 * and closed after each test, so each test calls `open` before it touches it. Delays pass only by
 * counted frames.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { equipId } from '#content/tables/ids';
import type { Group } from '#engine/display/group';
import { pushView } from '#framework/actions/actionView';
import { director } from '#framework/director';
import { addEventListener } from '#framework/events';
import { evtd } from '#framework/evtd';
import { kuser } from '#framework/kuser';
import type { PlayerDocument } from '#framework/protocol';
import { NOBODY } from '#items/records';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { readyAccounts } from '#server/accounts/ready';
import { addRecord, newThing } from '#server/bag';
import { takeOff, wear } from '#server/wearing';
import type { MClip } from '#ui/animation/mclip';
import type { View } from '#ui/view';
import { modelManagers } from '../fakeHeroes.ts';
import type { h2WidgetArmor } from '../icons/h2WidgetArmor.ts';
import { PanelEquipSuit } from '../pieces/panelEquipSuit.ts';
import { PanelHero } from './panelHero.ts';
import './tabHeroGeneral.ts';
import type { TabHeroGeneral } from './tabHeroGeneral.ts';

let screen: FakeScreen;
const sources = vi.fn();
beforeEach(() => {
  sources.mockReset();
  pushView.fill((view) => director.scene.push(view as View));
});
afterEach(() => {
  pushView.fill();
  screen.close();
});

/** The first hero of the team, with nothing on, and nothing to wear in the bag. */
async function open(edit: (document: PlayerDocument, sid: string) => unknown = () => {}): Promise<TabHeroGeneral> {
  // The document is edited in place below, so the edits go into a copy.
  const { document } = structuredClone(readyAccounts(Date.now()).midway);
  const sid = document.embattleSlot.main_1[0][0];
  // `Object.entries` takes its list before the loop, so deleting on the way is harmless. A worn
  // piece is taken off first, or the hero's `armors` would still name a record that is gone.
  for (const [piece, record] of Object.entries(document.inventory)) {
    if (!('enhanceLevel' in record)) continue;
    const { heroSid = '-1' } = record;
    if (heroSid !== '-1') takeOff(document, heroSid, 'armors', piece);
    delete document.inventory[piece];
  }
  // Runs after the clearing and before the screen opens, so the page is built from what the test
  // has given.
  edit(document, sid);
  screen = await FakeScreen.open(document, modelManagers);
  addEventListener(evtd.SHOW_ITEM_FROM, sources);
  const panel = screen.push(new PanelHero());
  // The page is found by its position in the panel's display tree; another layer in between breaks
  // this line.
  return (panel.view.children[0] as Group).children[0] as TabHeroGeneral;
}

/**
 * The pieces differ only in their slot, so two of them count towards the same suit. What comes
 * back is the sid that `wear` needs.
 */
const give = (document: PlayerDocument, slot: number) => addRecord(document, newThing(equipId(5, 1, slot)));
const cells = (page: TabHeroGeneral): h2WidgetArmor[] =>
  [1, 2, 3, 4, 5, 6].map((slot) => page[`armor${slot}` as 'armor1']);
const looks = (page: TabHeroGeneral) => cells(page).map((cell) => cell.currentState);
const lightsOf = ({ gpSuitMc }: h2WidgetArmor) => (gpSuitMc.children as MClip[]).map((clip) => clip.movieClipName);
const isInSuit = (cell: h2WidgetArmor) => lightsOf(cell).includes('effect-wjzl-tz01');
const isFresh = (cell: h2WidgetArmor) => lightsOf(cell).includes('effect_icon_fresh');

test('two taps dress him once, and what stays free leads to where pieces are found', async () => {
  const page = await open((document) => {
    give(document, 1);
    give(document, 3);
  });
  // `empty` marks a free place for which the bag holds a spare piece, `notArmor` one for which it
  // holds none.
  expect(looks(page)).toEqual(['empty', 'notArmor', 'empty', 'notArmor', 'notArmor', 'notArmor']);
  screen.tap(page.btnAutoArmor);
  // The first request is still unanswered here, so the second tap must not send another.
  screen.tap(page.btnAutoArmor);
  expect(screen.asked).toHaveLength(1);
  const [, { eSids, hSid }] = screen.asked[0] as unknown as [string, { eSids: string[]; hSid: string }];
  expect(eSids.map((sid) => kuser.inventory.getItem(sid)?.cid)).toEqual([equipId(5, 1, 1), equipId(5, 1, 3)]);
  // A worn piece is recorded twice, in its own `heroSid` and in the hero's `armors`. Both have to
  // stand before the answer, because the callback redraws from them and looks for gaps at once.
  kuser.remote.apply({
    ...Object.fromEntries(eSids.map((sid) => [`inventory.${sid}.heroSid`, hSid])),
    [`inventory.${hSid}.armors.1`]: eSids[0],
    [`inventory.${hSid}.armors.3`]: eSids[1],
  });
  screen.answer();
  expect(looks(page)).toEqual(['normal', 'notArmor', 'normal', 'notArmor', 'notArmor', 'notArmor']);
  expect(sources).not.toHaveBeenCalled();
  expect(cells(page).map(isInSuit)).toEqual([true, false, true, false, false, false]);

  // the new pieces light up when he has read of their suit
  screen.game.frames(10);
  // The suit's panel lies on top, and the page waits for its end before it flashes anything.
  expect(cells(page).some(isFresh)).toBe(false);
  director.scene.findLastView(PanelEquipSuit)?.doClose();
  screen.game.frames(10);
  // The second flash starts 40 ms after the first, so the ten frames have to cover both.
  expect(cells(page).map(isFresh)).toEqual([true, false, true, false, false, false]);

  // what he lacks is told last
  screen.game.frames(100);
  // Four places are still free, which the page tells 1800 ms after the flashes begin.
  expect(sources.mock.lastCall).toEqual([22007]);
});

test('with nothing better no request leaves, and one piece of a suit does not shine', async () => {
  const page = await open((document, sid) => wear(document, sid, 'armors', '2', give(document, 2)));
  screen.tap(page.btnAutoArmor);
  // Nothing better was found, so the gaps are told at once: no frame has to pass.
  expect([screen.asked, screen.toasts(), sources.mock.lastCall]).toEqual([[], ['21011'], [22007]]);
  expect(isInSuit(cells(page)[1])).toBe(false);
});

test('who wears the best already is told so', async () => {
  const page = await open((document, sid) => {
    for (const slot of [1, 2, 3, 4, 5, 6]) wear(document, sid, 'armors', `${slot}`, give(document, slot));
  });
  screen.tap(page.btnAutoArmor);
  // With six places filled there is neither a better piece nor a gap, which leaves only the toast.
  expect([screen.asked, screen.toasts(), sources.mock.calls]).toEqual([[], ['已穿上最好的装备'], []]);
});

test('what he takes off while the new piece lights up is nothing that he lacks', async () => {
  const page = await open((document, sid) => {
    for (const slot of [1, 2, 3, 4, 5]) wear(document, sid, 'armors', `${slot}`, give(document, slot));
    give(document, 6);
  });
  screen.tap(page.btnAutoArmor);
  const [, { eSids, hSid }] = screen.asked[0] as unknown as [string, { eSids: string[]; hSid: string }];
  const change = (heroSid: string, armor: string) =>
    kuser.remote.apply({ [`inventory.${eSids[0]}.heroSid`]: heroSid, [`inventory.${hSid}.armors.6`]: armor });
  change(hSid, eSids[0]);
  screen.answer();
  // Gaps are counted when the answer comes, with all six places filled. Emptying the sixth
  // afterwards must not count as one.
  change(NOBODY, NOBODY);
  director.scene.findLastView(PanelEquipSuit)?.doClose();
  // As many frames as the first test lets pass after closing the panel, so a message about sources
  // would have come by now.
  screen.game.frames(110);
  expect(sources).not.toHaveBeenCalled();
});

test.each([
  { name: 'the other team is empty', empty: 1, shown: 0, told: ['32341'] },
  { name: 'the team that is shown is empty', empty: 1, shown: 1, told: ['32340'] },
  { name: 'the other team has heroes', shown: 0, idx: 1 },
  { name: 'another screen has switched it since', shown: 0, switched: 1, idx: 0 },
])('which team fights: $name', async ({ empty, shown, switched, told = [], idx }) => {
  const page = await open(({ embattle, embattleSlot }) => {
    if (empty === undefined) return;
    // The page judges emptiness by `embattle`; `embattleSlot` is emptied with it so that the two
    // agree.
    embattle.main_1[empty] = {};
    embattleSlot.main_1[empty] = {};
  });
  if (shown) screen.tap(page.btnTeam);
  // Comes after the page was drawn, so the tap must read the fighting team anew: 1 by then, hence
  // `idx` 0.
  if (switched !== undefined) kuser.remote.apply({ 'embattleLastSelect.main': ['main_1', switched] });
  screen.tap(page.gpActiveCurEm);
  screen.tap(page.gpActiveCurEm);
  const asked = idx === undefined ? [] : [[route.lastSelectEmbattle, { type: 'main', key: 'main_1', idx }]];
  expect(screen.asked.map(([to, payload]) => [to, payload])).toEqual(asked);
  // Both taps may bring the same toast, so only the first counts; with nothing told, the empty
  // slice proves that no toast came.
  expect(screen.toasts().slice(0, 1)).toEqual(told);
});
