/*
 * Drives the whole panel on a fake screen: a test opens a prepared account, pushes a `PanelHero`,
 * taps its parts and looks at what was asked of the server and which views are there. The server's
 * part is played by hand, with `kuser.remote.apply` for changed records and `screen.answer` for
 * the reply, in that order where gains are to be shown. `screen` is shared by the helpers and
 * closed after each test, so `open` has to come first in every one.
 */
import { afterEach, expect, test } from 'vitest';
import type { Group } from '#engine/display/group';
import { describeLive, watchLive } from '#engine/live';
import { itemIds } from '#framework/def/items';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import type { PlayerDocument } from '#framework/protocol';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { readyAccounts } from '#server/accounts/ready';
import { PanelAttrChange } from '../changes/panelAttrChange.ts';
import { modelManagers } from '../fakeHeroes.ts';
import '../picker/panelSelectItem.ts';
import type { PanelSelectItem } from '../picker/panelSelectItem.ts';
import { HeroTab } from './heroHost.ts';
import { PanelHero } from './panelHero.ts';
import type { TabHeroLevel } from './tabHeroLevel.ts';

// The panel finds its pages by name in the registry and hides the tab of one that is not there;
// loading the modules here is what puts them in.
import.meta.glob(['../**/tabHero*.ts', '!../**/*.test.ts'], { eager: true }); // all pages

let screen: FakeScreen;
afterEach(() => screen.close());

/**
 * Level 80 and a billion of the experience item come first and `edit` runs last, so a test can
 * overrule both. The clone keeps its changes out of the source account.
 */
async function open(edit: (document: PlayerDocument) => unknown = () => {}): Promise<void> {
  const { document } = structuredClone(readyAccounts(Date.now()).midway);
  document.level = 80;
  for (const record of Object.values(document.inventory)) if (record.cid === itemIds.ITEM_HERO_EXP) record.cnt = 1e9;
  edit(document);
  screen = await FakeScreen.open(document, modelManagers);
}

const sidAt = (place: number) => kuser.remote.fetch('embattleSlot.main_1', {})[0][place];
/**
 * Each tab has a group of its own in `view`, and the page is the first child of that.
 */
const pageOf = (panel: PanelHero) => (panel.view.children[HeroTab.LEVEL] as Group).children[0] as TabHeroLevel;
/**
 * A change as the mirror takes it, path to new value: level 40 raised by 5 gives 45 under
 * `inventory.<sid>.level`.
 */
const raise = (sid: string, by: number) => ({
  [`inventory.${sid}.level`]: kuser.heroManage.heroes[sid].data.level + by,
});

test('three taps pay once, and the gains are those of the hero who was paid for', async () => {
  await open();
  const panel = screen.push(new PanelHero(null, HeroTab.LEVEL));
  const page = pageOf(panel);
  // Kept before the taps, because the page shows the second hero by the time the reply comes.
  const paid = sidAt(0);
  for (let i = 0; i < 3; i++) screen.tap(page.bnUpgrade5);
  expect(screen.asked.map(([to, payload]) => [to, payload])).toEqual([
    [route.upgradeHeroLevel, { sid: paid, level: 5 }],
  ]);
  screen.tap(panel.lsHero.children[1] as Group);
  expect(page.getMainView().heroData?.sid).toBe(sidAt(1));
  // The record changes before the reply is handled, so that the new level can be compared with the
  // old one.
  kuser.remote.apply(raise(paid, 5));
  screen.answer();
  expect(director.scene.findViews(PanelAttrChange)).toHaveLength(1);
});

test('a price that he cannot pay is told in another colour', async () => {
  await open();
  const { bnUpgrade1, bnUpgrade5, up1exp } = pageOf(screen.push(new PanelHero(null, HeroTab.LEVEL)));
  const held = kuser.inventory.getAnyItem(itemIds.ITEM_HERO_EXP)?.sid;
  // Leaves exactly the price of one level: `bnUpgrade1` can just be paid, `bnUpgrade5` cannot.
  kuser.remote.apply({ [`inventory.${held}.cnt`]: up1exp });
  expect(bnUpgrade5.lbNum.textColor).not.toBe(bnUpgrade1.lbNum.textColor);
});

test('a panel that has closed before the answer shows nothing more', async () => {
  await open();
  const panel = screen.push(new PanelHero(null, HeroTab.LEVEL));
  screen.tap(pageOf(panel).bnUpgrade1);
  panel.close();
  // Lets the closing run to its end, so that the reply meets a panel that is really gone.
  screen.game.settle();
  kuser.remote.apply(raise(sidAt(0), 1));
  screen.answer();
  expect(director.scene.findViews(PanelAttrChange)).toHaveLength(0);
});

test('a free place is filled', async () => {
  await open(({ embattle, embattleSlot }) => {
    // The team is kept twice, by sid in `embattle` and by place in `embattleSlot`. The sid is read
    // from the second, so that entry must be deleted last.
    delete embattle.main_1[0][embattleSlot.main_1[0][4]];
    delete embattleSlot.main_1[0][4];
  });
  const panel = screen.push(new PanelHero());
  screen.tap(panel.lsHero.children[4] as Group);
  const picker = director.getTopView() as PanelSelectItem;
  const { sid } = picker.itemList[0];
  screen.game.settle();
  screen.tap(picker.widgetInfo.btnTop);
  screen.game.settle();
  const [[to, payload]] = screen.asked;
  // Team 0, place 4, and the first hero on the picker's list.
  expect([to, payload]).toMatchObject([route.setEmbattle, { slot: { 0: { 4: sid } } }]);
});

test('who leaves the team while he is shown gives way to the first one, on the general page', async () => {
  await open();
  const panel = screen.push(new PanelHero(sidAt(3), HeroTab.LEVEL));
  const slots = kuser.remote.fetch('embattleSlot.main_1', {})[0];
  expect(panel.heroData?.sid).toBe(slots[3]);
  // Null takes the entry away. The panel keeps its old list until `updateHeroSelect` rebuilds it;
  // then place 3 is empty and place 0 is chosen.
  kuser.remote.apply({ 'embattleSlot.main_1.0.3': null });
  panel.updateHeroSelect();
  expect([panel.heroData?.sid, panel.view.selectedIndex]).toEqual([slots[0], HeroTab.GENARL]);
});

test('going through the panel and all its pages again and again leaves nothing behind', async () => {
  await open();
  const go = () => {
    const panel = screen.push(new PanelHero());
    const { length } = panel.tabBars.children;
    for (let tab = 0; tab < length; tab++) {
      panel.tabBars.tapItem(tab);
      screen.game.frames(2);
    }
    panel.close();
    screen.game.settle();
  };
  // The first round fills what is kept between openings, so it has to run before the watch begins,
  // or that would count as left behind.
  go(); // what is kept for the next time
  watchLive(true);
  for (let i = 0; i < 10; i++) go();
  expect(describeLive().slice(0, 2)).toEqual([]);
  watchLive(false);
}, 120_000);

// With an empty team there is no hero, the level page is refused and the general one opens
// instead. With the lost hero, place 0 counts as free and the next one who stands in the team is
// shown.
test.each<[string, (document: PlayerDocument) => unknown]>([
  ['no team chosen', (document) => Object.assign(document, { embattleLastSelect: undefined })],
  ['an empty team', (document) => Object.assign(document, { embattle: {}, embattleSlot: {} })],
  ['somebody whom the bag has lost', ({ embattleSlot }) => Object.assign(embattleSlot.main_1[0], { 0: '999999' })],
])('opens with %s', async (_name, edit) => {
  await open(edit);
  const panel = screen.push(new PanelHero(null, HeroTab.LEVEL));
  expect(panel._heroList).toHaveLength(5);
  if (!panel.heroData) expect(panel.view.selectedIndex).toBe(HeroTab.GENARL);
  expect(screen.asked).toEqual([]);
});
