/*
 * Drives whole hubs on a fake screen: which page is made and with which arguments, what happens
 * when entries hide, how pages follow the size of the window, and how tabs follow the times of an
 * activity. The setup makes a large group, whose entries each hang on a flag, and a small one with
 * a timed activity. Tests then change flags, the document, the size or the time, and read the hub
 * again.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { Box } from '#engine/display/box';
import { Component } from '#engine/display/component';
import { describeLive, watchLive } from '#engine/live';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { changeRow, replaceTable } from '#framework/fakeTables';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { getServerTime, OneDay, OneSecond } from '#framework/time/serverTime';
import { DataSource } from '#framework/values/dataSource';
import { FakeScreen } from '#player/fakeScreen';
import { shrinkPage } from '#ui/placing';
import type { CampaignTab } from '#ui/tabs/campaignTab';
import { ActivityMan } from '../model/activityMan.ts';
import { StateEnum } from '../model/activityTimes.ts';
import { CAMPAIGN_DICT } from './pages.ts';
import { PanelCampaign } from './panelCampaign.ts';
import { TabCampainEmpty } from './panelCampainEmpty.ts';

const COUNT = 40;
const TIMED = 1001;
let screen: FakeScreen;
let made: unknown[][];

beforeEach(async () => {
  const ids = Array.from({ length: COUNT }, (_, i) => i + 1);
  // All entries of `hub` share the order 7, so only their ids can tell which comes first. `timed`
  // has an entry that opens an activity and a plain one, which shares `flag2` with the other
  // group.
  replaceTable('entry', {
    hub: Object.fromEntries(
      ids.map((id) => [id, { id, order: 7, icon: 'icon-gift', event: 'fakePage', open: `flag${id}`, args: ['x', id] }]),
    ),
    timed: {
      1: { id: 1, order: 1, icon: 'icon-gift', event: def.OPEN_ACTIVITY, open: `activity-${TIMED}`, args: [TIMED] },
      2: { id: 2, order: 2, icon: 'icon-star', event: 'fakePage', open: 'flag2' },
    },
  });
  screen = await FakeScreen.open({ level: 30 }, { 'campaign.ActivityMan': ActivityMan });
  made = [];
  class FakePage extends Component {
    constructor(...args: unknown[]) {
      super();
      // Keeps the arguments of every page made, so the length of `made` tells how many there were.
      made.push(args);
    }
  }
  CAMPAIGN_DICT.fakePage = { viewClass: FakePage };
  // Every flag starts as on; the tests turn off those they want to hide.
  for (const id of ids) kuser.open[`flag${id}`] = new DataSource<unknown>(true);
});
afterEach(() => {
  watchLive(false);
  // The dictionary is shared by the whole module, so the fake page must not stay in it.
  delete CAMPAIGN_DICT.fakePage;
  screen.close();
});

const hide = (...ids: number[]) => {
  for (const id of ids) (kuser.open[`flag${id}`] as DataSource<unknown>).value = false;
};

test('a hub of forty entries makes one page, and keeps it while others hide', () => {
  const hub = screen.push(new PanelCampaign('hub', 'activity', 12, { 12: 'extra' }));
  // One page for forty entries. The extra value found under key 12 comes before the row's own
  // arguments, `x` and 12.
  expect([made, hub.selectId]).toEqual([[[undefined, 'extra', 'x', 12]], 12]);
  hide(1, 2, 3, 4, 5, 30, 31, 32, 33, 34);
  // Ten others are gone, on both sides of the selected tab, and no second page was made.
  expect([made.length, hub.selectId, hub.tabBar.rows.length > 0]).toEqual([1, 12, true]);
  hide(12);
  // With the selected entry hidden as well, the first one left takes over: 1 to 5 are off already,
  // so it is 6, and a second page is made.
  expect([made.length, hub.selectId]).toEqual([2, 6]);
});

test('a hub without entries closes', () => {
  const hub = screen.push(new PanelCampaign('hub', 'activity'));
  // The hub is open with all its tabs when they vanish, so it has to close by itself.
  hide(...Array.from({ length: COUNT }, (_, i) => i + 1));
  screen.game.frames(60);
  expect(hub.parent).toBeNull();
  // Two more ways to have nothing to show: a group whose entries are all off, and one that does
  // not exist.
  const others = ['hub', 'a group of nobody'].map((group) => screen.push(new PanelCampaign(group, 'activity')));
  screen.game.frames(60);
  expect(others.map(({ parent }) => parent)).toEqual([null, null]);
});

test('a page that is open while the window changes its shape fits into the new one', () => {
  const part = new Box();
  class ShrunkPage extends TabCampainEmpty {
    override onCreate(): void {
      shrinkPage(this.addChild(part));
    }
  }
  // Replaces the fake page of the setup, for this test only.
  CAMPAIGN_DICT.fakePage = { viewClass: ShrunkPage };
  const hub = screen.push(new PanelCampaign('hub', 'activity'));
  // The page was made at the old size, so it has to be fitted again and not just when it is
  // created.
  screen.game.resize(400, 560);
  screen.game.settle();
  expect(director.UIScale).toBeLessThan(1);
  expect(part.scaleY).toBe(director.UIScale);
  // Scaled down, the part still fills the height of the view stack.
  expect(part.height * part.scaleY).toBeCloseTo(hub.viewStack.height);
});

test('an activity begins, shows its results and ends while its hub is open, and one timer waits for that', () => {
  changeRow('activity', TIMED, { id: TIMED, clientType: 'fakePage' });
  // Has to come before the hub is opened, so that its timer is among those described later.
  watchLive(true);
  // The document wants seconds: the activity begins in 10, shows its results from 20 and ends at
  // 30.
  const [b, s, e] = [10, 20, 30].map((after) => getServerTime() / OneSecond + after);
  kuser.remote.apply({ activity: { [TIMED]: { b, s, e } } });
  const hub = screen.push(new PanelCampaign('timed', 'activity'));
  const seen = () => [
    kuser.activityMan.getActivity(TIMED)?.state,
    (hub.tabBar.rows as CampaignTab[]).map(({ imIcon }) => imIcon.source),
    describeLive().filter((timer) => timer.includes('lookAgain')).length,
  ];
  const later = () => {
    screen.game.frames(10 * 50);
    return seen();
  };
  // A short start, so that the later looks fall a little after each change and not right on it.
  screen.game.frames(25);
  const { DISABLE, ACTIVE, SHOW } = StateEnum;
  const [timed, other] = ['icon-gift_png', 'icon-star_png'];
  // Each `later` passes one of the three times. The tab is there while the activity runs or shows
  // its results, and once it has ended no timer is left.
  expect([seen(), later(), later(), later()]).toEqual([
    [DISABLE, [other], 1],
    [ACTIVE, [timed, other], 1],
    [SHOW, [timed, other], 1],
    [DISABLE, [other], 0],
  ]);
});

test('a locked tab that stays in sight says when its activity begins, if that is still to come', () => {
  changeRow('activity', TIMED, { id: TIMED, clientType: 'fakePage' });
  const beginAfter = (ms: number) => {
    const b = Math.round((getServerTime() + ms) / OneSecond);
    // It lasts one second, so one that began a day ago is over by now.
    kuser.remote.apply({ activity: { [TIMED]: { b, e: b + 1 } } });
  };
  beginAfter(OneDay);
  // The hub opens on entry 2, so that a tap on the locked first tab could be seen to change the
  // selection. `notOpenGrey` is set before the push, so it holds from the start.
  const hub = screen.push(Object.assign(new PanelCampaign('timed', 'activity', 2), { notOpenGrey: true }));
  const answers = [-OneDay, OneDay].map((ms) => {
    beginAfter(ms);
    screen.tap(hub.tabBar.rows[0]);
    return [...screen.toasts(), hub.selectId];
  });
  // A begin in the past gives the general words, one still to come gives its time; the selection
  // stays at 2 both times.
  expect(answers).toEqual([
    [str('lbFunNotOpen'), 2],
    [expect.stringMatching(/^\d.*开启$/), 2],
  ]);
});

test('the page of a hub grows with the window, as phones hide their bars', () => {
  screen.game.resize(400, 711);
  const hub = screen.push(new PanelCampaign('hub', 'activity'));
  const heightOf = () => {
    // A few frames, so that a new size has reached the page before it is measured.
    screen.game.frames(4);
    return hub.viewStack.contentOf(hub.viewStack.selectedIndex)?.height ?? 0;
  };
  const before = heightOf();
  screen.game.resize(400, 811);
  // The window gains 100 in height and the page 200, as a page is measured in its own units, two
  // for each pixel at this width.
  expect(heightOf() - before).toBe(200);
});
