/*
 * Plays the rune page of a hero on a fake screen, from the tap on a place to the answer of the
 * server. Each test starts with a fresh login and an open hero panel, kept in the shared variables
 * below. Taps lead to a request; the test then applies the server's changes by hand and answers.
 * The order matters, because the code under test compares the worn runes from before the request
 * with those at the time of the answer.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { runicId } from '#content/tables/ids';
import type { Group } from '#engine/display/group';
import type { Label } from '#engine/text/label';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { type HeroRecord, NOBODY } from '#items/records';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { readyAccounts } from '#server/accounts/ready';
import { modelManagers } from '../fakeHeroes.ts';
import { PanelSelectItem } from '../picker/panelSelectItem.ts';
import { HeroTab } from '../screen/heroHost.ts';
import { PanelHero } from '../screen/panelHero.ts';
import { PanelRunicDetail } from './panelRunicDetail.ts';
import { PanelRunicSuit } from './panelRunicSuit.ts';
import type { TabHeroRunic } from './tabHeroRunic.ts';
import './tabHeroRunic.ts';
import { RunicSlotState, type WidgetRunicItem } from './widgetRunicItem.ts';

let screen: FakeScreen;
let page: TabHeroRunic;
let hero: HeroRecord;

/** The second hero of `midway` wears two runes of set 2; four more of it lie in the bag. */
beforeEach(async () => {
  // A copy, so that what a test changes doesn't reach the prepared account that others use.
  const { document } = structuredClone(readyAccounts(Date.now()).midway);
  screen = await FakeScreen.open(document, modelManagers);
  const sid = document.embattleSlot.main_1[0][1];
  // The hero panel opens directly on the rune tab, and the page is the first child of that tab's
  // group.
  const panel = screen.push(new PanelHero(sid, HeroTab.RUNIC));
  page = (panel.view.children[HeroTab.RUNIC] as Group).children[0] as TabHeroRunic;
  hero = kuser.heroManage.heroes[sid].data as HeroRecord;
});
afterEach(() => screen.close());

/**
 * The places are fields named slotItem1, slotItem2 and so on, which the type doesn't list as a
 * record; hence the cast.
 */
const slot = (n: number) => (page as unknown as Record<string, WidgetRunicItem>)[`slotItem${n}`];

/** What the server changes when the hero puts it on. */
const worn = (place: number, rune: string) => ({
  [`inventory.${hero.sid}.treasure.${place}`]: { sid: rune, cid: kuser.inventory.getItem(rune)?.cid },
  [`inventory.${rune}.heroSid`]: hero.sid,
});

/** Something that floats up may lie above it. */
const choose = () => {
  const [picker] = director.scene.findViews(PanelSelectItem);
  // Settles before the tap so that nothing floating covers the button, and afterwards so that the
  // picker has finished and the request is out.
  screen.game.settle();
  screen.tap(picker.widgetInfo.btnTop);
  screen.game.settle();
};

test('a rune fills a free place, and only a step that has come alive is announced', () => {
  expect([1, 3, 5].map((n) => slot(n).data.state)).toEqual([
    RunicSlotState.OCCUPIED,
    RunicSlotState.EMPTY,
    RunicSlotState.LOCKED,
  ]);
  // A locked place answers with a toast and opens no picker.
  screen.tap(slot(5));
  expect(screen.toasts()).toEqual(['22020 48']);
  // Two runes of the set are worn already. The third in place 3 completes no step, the fourth in
  // place 4 completes the step of four, so the panel appears then and not before.
  for (const place of [3, 4]) {
    screen.tap(slot(place));
    choose();
    const [[to, ask]] = screen.asked;
    const { treasureId } = ask as { treasureId: string };
    expect([to, ask]).toEqual([route.runicWear, { treasureId, heroId: hero.sid, pos: place }]);
    // The inventory must change before the answer: the reply handler reads the worn runes again,
    // and without this it would see no difference.
    kuser.remote.apply(worn(place, treasureId));
    screen.answer();
    expect(slot(place).data.state).toBe(RunicSlotState.OCCUPIED);
    expect(director.scene.findViews(PanelRunicSuit)).toHaveLength(place === 4 ? 1 : 0);
  }
  // Long enough for the announcement to close by itself.
  screen.game.frames(300);
  expect(director.scene.findViews(PanelRunicSuit)).toEqual([]);
});

test('an equal rune takes the place of one that joins a stack: nothing new is announced', () => {
  screen.tap(slot(1));
  const detail = director.getTopView() as PanelRunicDetail;
  expect(detail).toBeInstanceOf(PanelRunicDetail);
  screen.game.settle();
  screen.tap(detail.btnChange);
  screen.game.settle();
  const picker = director.getTopView() as PanelSelectItem;
  // Looks for a free rune of quality 5, set 2, place 1. Items without heroSid are no runes and are
  // passed over.
  const { sid: spare } = picker.itemList.find(
    (rune) => 'heroSid' in rune && rune.cid === runicId(5, 2, 1) && rune.heroSid === NOBODY,
  ) as { sid: string };
  // Stands for a choice in the picker: the return value is set first, since closing hands it on.
  picker.setRetVal({ sid: spare });
  picker.close();
  screen.game.settle();
  // Read before the change, which puts another sid into this place.
  const before = hero.treasure[1].sid;
  // The displaced rune vanishes from the inventory as if it had joined a stack. Set and quality
  // were noted before the request, so both lists are equal and no step counts as new.
  kuser.remote.apply({ ...worn(1, spare), [`inventory.${before}`]: null });
  expect(screen.answer()).toEqual([route.runicWear, { treasureId: spare, heroId: hero.sid, pos: 1 }]);
  expect(director.scene.findViews(PanelRunicSuit)).toEqual([]);
});

test('a rune that was never raised has gained nothing, and says so once', () => {
  const { sid } = hero.treasure[1];
  screen.tap(slot(1));
  const { lbEntranceLv, gpEntranceAttr } = director.getTopView() as PanelRunicDetail;
  // Sets the level, has the open panel redraw, and returns the level label followed by the
  // attribute lines.
  const linesAt = (level: number) => {
    kuser.remote.apply({ [`inventory.${sid}.level`]: level });
    (director.getTopView() as PanelRunicDetail).updateRunic();
    return [lbEntranceLv.text, ...(gpEntranceAttr.children as Label[]).map(({ text }) => text)];
  };
  // Level 0 is shown as 1 with a single line of 0%, the second staying empty; at level 11 both
  // lines show 1%.
  expect(linesAt(0)).toEqual(['1', expect.stringMatching(/:0%$/), '']);
  expect(linesAt(11)).toEqual(['11', expect.stringMatching(/:1%$/), expect.stringMatching(/:1%$/)]);
});
