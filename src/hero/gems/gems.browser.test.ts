/*
 * Plays the gem screens against a fake server: a prepared account is opened, the panels are
 * tapped, and the labels, toasts and requests are compared. The first test makes gems in the
 * compound panel, the other two put gems into the places on the hero's gem page. Both ways start
 * from `open`, which fills the bag, so the expected numbers follow from the gems given there.
 * Requests wait until `screen.answer` is called, which lets a test look at the time in between.
 */
import { afterEach, expect, test } from 'vitest';
import { gemId } from '#content/tables/ids';
import type { Group } from '#engine/display/group';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import type { PlayerDocument } from '#framework/protocol';
import { type HeroRecord, NOBODY } from '#items/records';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { readyAccounts } from '#server/accounts/ready';
import { modelManagers } from '../fakeHeroes.ts';
import { PanelSelectItem } from '../picker/panelSelectItem.ts';
import { HeroTab } from '../screen/heroHost.ts';
import { PanelHero } from '../screen/panelHero.ts';
import { PanelGemCompound } from './panelGemCompound.ts';
import type { TabHerolGem } from './tabHerolGem.ts';
import './tabHerolGem.ts';
import { GemSlotState, type WidgetGemItem } from './widgetGemItem.ts';

/**
 * Set anew by `open`, which each test has to call first; the hook below closes whatever was
 * opened.
 */
let screen: FakeScreen;
afterEach(() => screen.close());

type Bag = Record<number, number>;

/** `midway` with these gems in his bag, beside those that are worn. */
async function open(gems: Bag, edit: (document: PlayerDocument) => unknown = () => {}): Promise<void> {
  // The document is edited below, so the work is done on a copy.
  const { document } = structuredClone(readyAccounts(Date.now()).midway);
  const { inventory } = document;
  for (const [sid, { cid, heroSid }] of Object.entries(inventory)) {
    // Takes out what nobody wears with a cid from 720000 to 729999. Worn entries stay, because the
    // heroes still point to them.
    if (Math.floor(cid / 10_000) === 72 && heroSid === NOBODY) delete inventory[sid];
  }
  // Sids start at 9000 and follow the order of the keys, which for whole numbers is ascending and
  // not the order in which a test wrote them.
  Object.entries(gems).forEach(([cid, cnt], i) => {
    inventory[9000 + i] = { cid: Number(cid), cnt, heroSid: NOBODY };
  });
  // Runs after the bag is filled, so an edit may also change or refer to the new entries.
  edit(document);
  screen = await FakeScreen.open(document, modelManagers);
}

test('nine gems make two, and a double tap pays once; worn ones do not count', async () => {
  await open({ [gemId(2, 1)]: 9, [gemId(1, 4)]: 3 });
  const { gemManager } = kuser;
  // Nine make two of the next level; the three of the other kind are one short of four and do not
  // appear at all.
  expect([gemManager.upCompound.value, gemManager.upMain.value]).toEqual([{ [gemId(2, 2)]: 2 }, 1]);

  const panel = screen.push(new PanelGemCompound());
  // The tab shown first has nothing to make, so the tap brings a toast and no request.
  screen.tap(panel.bnOne);
  expect(screen.asked).toEqual([]);
  expect(screen.toasts()).toHaveLength(1);
  screen.tap(panel.tabBar.children[1] as Group);
  // Three taps, but the count stops at 2, for which 8 of the 9 gems are needed.
  for (let i = 0; i < 3; i++) screen.tap(panel.bnAdd);
  expect([panel.lbCount.text, panel.lbNeed.text]).toEqual(['2', '9/8']);
  screen.tap(panel.bnOne);
  // Comes before the answer to the first tap, and the list of requests still holds one.
  screen.tap(panel.bnBatch);
  expect(screen.asked.map(([to, ask]) => [to, ask])).toEqual([[route.gemCompound, { tarCid: gemId(2, 2), count: 2 }]]);

  // 9001 is the stack of nine, having the higher cid of the two. The 8 gems paid leave 1, too few
  // for another, so the dot goes out as well.
  kuser.remote.apply({ 'inventory.9001.cnt': 1 });
  screen.answer();
  expect([panel.lbCount.text, panel.lbNeed.text, gemManager.upMain.value]).toEqual(['1', '1/4', 0]);
});

const pageOf = (panel: PanelHero) => (panel.view.children[HeroTab.GEM] as Group).children[0] as TabHerolGem;
/**
 * Places are numbered from 1 and reached by a name put together at run time, hence the cast.
 */
const slot = (page: TabHerolGem, n: number) => (page as unknown as Record<string, WidgetGemItem>)[`slotItem${n}`];

test('places are hidden, locked, free or filled, and a gem goes where the player taps', async () => {
  await open({ [gemId(1, 5)]: 1 });
  const page = pageOf(screen.push(new PanelHero(null, HeroTab.GEM)));
  const states = Array.from({ length: 9 }, (_, i) => slot(page, i + 1).data.state);
  const { OCCUPIED, EMPTY, LOCKED, HIDE } = GemSlotState;
  expect(states).toEqual([OCCUPIED, OCCUPIED, OCCUPIED, OCCUPIED, EMPTY, EMPTY, LOCKED, HIDE, HIDE]);
  // A tap on the locked place ends in a toast.
  screen.tap(slot(page, 7));
  expect(screen.toasts()).toEqual(['22020 46']);

  screen.tap(slot(page, 5));
  const picker = director.getTopView() as PanelSelectItem;
  // Worn gems can be in the list too, so the free one is searched for; the picker should open with
  // it already chosen.
  const free = picker.itemList.findIndex((gem) => 'heroSid' in gem && gem.heroSid === NOBODY);
  expect(picker.lastSelectIndex).toBe(free);
  screen.game.settle();
  screen.tap(picker.widgetInfo.btnTop);
  screen.game.settle();
  const { sid } = page.getMainView().heroData as HeroRecord;
  // The bag held a single stack, so its sid is 9000. The slot sent is the number of the place that
  // was tapped.
  expect(screen.answer()).toEqual([route.gemWear, { heroSid: sid, gemSid: '9000', slot: 5 }]);
});

test('of a kind that he wears often enough, only the place that holds one takes another', async () => {
  await open({ [gemId(1, 5)]: 1 }, ({ inventory, embattleSlot }) => {
    // The hero in the first place of team 0. A worn gem is recorded on both sides, in its own
    // `heroSid` and in the hero's `gem`, so both are written.
    const hero = inventory[embattleSlot.main_1[0][0]] as HeroRecord;
    for (const place of [5, 6]) {
      inventory[9100 + place] = { cid: gemId(1, 1), cnt: 1, heroSid: embattleSlot.main_1[0][0] };
      hero.gem[place] = String(9100 + place);
    }
    // Frees a place in which a gem of kind 1 could be offered if the limit did not forbid it; the
    // bag does hold one.
    hero.gem[2] = NOBODY;
  });
  const page = pageOf(screen.push(new PanelHero(null, HeroTab.GEM)));
  // Closes the picker again, so that the next tap reaches the page. Entries without `cdata` put
  // `false` into the set, which does not disturb the search for kind 1.
  const offered = (n: number) => {
    screen.tap(slot(page, n));
    const picker = director.getTopView() as PanelSelectItem;
    expect(picker).toBeInstanceOf(PanelSelectItem);
    const kinds = new Set(picker.itemList.map((gem) => 'cdata' in gem && gem.cdata.type));
    picker.close();
    screen.game.settle();
    return kinds.has(1);
  };
  // Place 2 would add one more of the kind, while place 5 would merely exchange its own.
  expect([offered(2), offered(5)]).toEqual([false, true]);
});
