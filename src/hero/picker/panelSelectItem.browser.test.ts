/*
 * Drives `PanelSelectItem` by taps on a fake screen and checks what its opener hears. `pick`
 * empties `chosen`, pushes a panel and records its return value there; `open` is the same for
 * heroes. Other results are read from the cells, the toasts and the requests sent. Each test
 * begins with a screen and an account of its own, so tests may change records in `kuser` directly.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import type { Box } from '#engine/display/box';
import { def } from '#framework/def';
import { addEventListener } from '#framework/events';
import { kuser } from '#framework/kuser';
import { type HeroRecord, type Listed, NOBODY } from '#items/records';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { readyAccounts } from '#server/accounts/ready';
import { modelManagers } from '../fakeHeroes.ts';
import type { MyHero } from '../own/myHero.ts';
import { PanelSelectItem } from './panelSelectItem.ts';

let screen: FakeScreen;
beforeEach(async () => {
  screen = await FakeScreen.open(structuredClone(readyAccounts(Date.now()).midway.document), modelManagers);
});
afterEach(() => screen.close());

type Arguments = ConstructorParameters<typeof PanelSelectItem>;

const own = () => Object.values(kuser.heroManage.heroes) as MyHero[];
/**
 * Shared by all panels and emptied in place, so after a second `pick` only the new results count.
 */
const chosen: unknown[] = [];

const open = (...more: Arguments extends [unknown, ...infer M] ? M : never) => pick(1, ...more);

function pick(...all: Arguments) {
  chosen.length = 0;
  const panel = new PanelSelectItem(...all);
  // A panel closed without a choice pushes `undefined`. So `[undefined]` means that nobody was
  // chosen, and an empty array that no answer has come.
  panel.setRetCall((hero: unknown) => chosen.push(hero));
  return screen.push(panel);
}
const tapCell = (panel: PanelSelectItem, index: number) => screen.tap(panel.lsItem.rendererAt(index) as Box);
/**
 * Empty cells that pad the list have no sid and fall out here.
 */
const sidsOf = (panel: PanelSelectItem) => panel.showList.flatMap((cell) => cell?.sid ?? []);

test('two taps choose a hero, and closing chooses nobody', () => {
  const panel = open(own());
  tapCell(panel, 2);
  screen.tap(panel.widgetInfo.btnTop);
  screen.game.settle();
  expect(chosen).toEqual([panel.itemList[2]]);

  const closed = open(own());
  screen.tap(closed.bnClose);
  screen.game.settle();
  expect(chosen).toEqual([undefined]);
});

test('a faction shows its own heroes, and the one in hand is chosen', () => {
  const panel = open(own());
  // Child 0 is the tab for everybody, so the place of each other tab is its country.
  for (const country of [1, 2, 3, 4]) {
    screen.tap(panel.selectHero.children[country] as Box);
    const expected = own().filter(({ uData }) => uData?.country === country);
    expect(new Set(sidsOf(panel))).toEqual(new Set(expected.map(({ sid }) => sid)));
    // A faction without heroes shows only empty cells, and then the former choice stands, so there
    // is nothing to compare.
    if (expected.length) expect(panel.itemList[panel.lastSelectIndex].sid).toBe(sidsOf(panel)[0]);
  }
  // The tab of country 4 is still open here, so the account needs a hero of that country.
  const [first] = sidsOf(panel);
  screen.tap(panel.widgetInfo.btnTop);
  screen.game.settle();
  expect(chosen).toEqual([kuser.heroManage.heroes[first]]);
});

test('each unit has a cell, but for those taken already; the cheapest come first on demand', () => {
  const [hero, other] = own();
  (hero.data as HeroRecord).cnt = 3;
  // Three units less one taken leave two cells with the same sid; with all three taken, below,
  // only padding is left.
  expect(sidsOf(open([hero], null, null, { [hero.sid]: 1 }))).toEqual([hero.sid, hero.sid]);
  expect(sidsOf(open([hero], null, null, { [hero.sid]: 3 }))).toEqual([]);
  const best = sidsOf(open([hero, other]));
  expect(sidsOf(open([hero, other], null, null, null, true))).toEqual(best.reverse());
});

test('only the cells in sight are made, however many there are', () => {
  const [hero] = own();
  (hero.data as HeroRecord).cnt = 1000;
  const panel = open([hero]);
  // A thousand is far above the least number of cells, so no padding is counted here.
  expect(panel.showList).toHaveLength(1000);
  expect(panel.lsItem.rows.length).toBeLessThan(50);
});

test('nobody pays with a locked hero', () => {
  const [hero] = own();
  (hero.data as HeroRecord).isLock = true;
  const panel = open([hero]);
  // The field is read at the moment of choosing, so it can be switched on an open panel. The
  // refusal does not close the panel, which lets the same one be used again below.
  panel.selectAsCost = true;
  screen.tap(panel.widgetInfo.btnTop);
  expect(screen.toasts()).toEqual(['32250']);
  panel.selectAsCost = false;
  screen.tap(panel.widgetInfo.btnTop);
  screen.game.settle();
  expect(chosen).toEqual([hero]);
});

test('a rune or a gem is taken off where it is worn, and can be chosen again at once', () => {
  const { itemRunicList, itemGemList } = kuser.inventory;
  for (const [kind, things, to] of [
    [3, itemRunicList.value, route.runicUnwear],
    [4, itemGemList.value, route.gemUnwear],
  ] as const) {
    const worn = things.find(({ heroSid }) => heroSid !== NOBODY) as Listed;
    const panel = pick(kind, things, worn.heroSid, worn.sid);
    screen.tap(panel.widgetInfo.btnTop);
    // The second tap comes before the server has answered and must not send a second request.
    // After the single answer nothing may be left in `asked`.
    screen.tap(panel.widgetInfo.btnTop);
    expect(screen.answer()[0]).toBe(to);
    expect(screen.asked).toEqual([]);
    // The thing now belongs to nobody, so the same button that took it off chooses it.
    screen.tap(panel.widgetInfo.btnTop);
    screen.game.settle();
    expect(chosen).toMatchObject([{ sid: worn.sid, cnt: 1, heroSid: NOBODY }]);
  }
});

test('a hero or a rune can be looked at before it is chosen', () => {
  const seen: unknown[] = [];
  for (const event of [def.OPEN_HERO_DETAIL, def.OPEN_RUNIC_DETAIL]) {
    // Only the last argument is kept, which is where the sid is expected for both events.
    addEventListener(event, (...what: unknown[]) => seen.push([event, what.at(-1)]));
  }
  const [hero] = own();
  const [rune] = kuser.inventory.itemRunicList.value;
  screen.tap(open([hero]).widgetInfo.bnLook);
  screen.tap(pick(3, [rune]).widgetInfo.bnLook);
  expect(seen).toEqual([
    [def.OPEN_HERO_DETAIL, hero.sid],
    [def.OPEN_RUNIC_DETAIL, rune.sid],
  ]);
});

test('what the hero wears is trained, not put on', () => {
  const pieces = kuser.inventory.itemArmorList.value;
  const worn = pieces.find(({ heroSid }) => heroSid !== NOBODY) as Listed;
  // The hero and the piece he wears are both given, so the panel starts on that piece.
  const { bnEnhance, bnTap } = pick(2, pieces, worn.heroSid, worn.sid).widgetInfo;
  expect([bnEnhance.text, bnTap.showing]).toEqual(['培养', false]);
});

test('what is worn can be hidden, here and in the bag', () => {
  const panel = pick(2, kuser.inventory.itemArmorList.value);
  screen.tap(panel.widgetInfo.gpShowWear);
  expect(kuser.inventory.flagNoShowWear.value).toBeTruthy();
  // The shorter list is padded again after the worn pieces are gone, so empty cells are allowed.
  expect(panel.showList.every((cell) => !cell || cell.heroSid === NOBODY)).toBe(true);
  screen.tap(panel.widgetInfo.bnTap);
  screen.game.settle();
  expect(chosen).toMatchObject([{ heroSid: NOBODY }]);
});
