/*
 * Opens a page of banners for two activities, of which only one runs, and taps both. The activity
 * rows are set before the screen opens, and the document that starts the page and one member is
 * applied afterwards. Opening is recorded by a mock on the activities, so the test needs no panels
 * of theirs.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { director } from '#framework/director';
import { changeRow } from '#framework/fakeTables';
import { kuser } from '#framework/kuser';
import { FakeScreen } from '#player/fakeScreen';
import { ActivityMan } from '../model/activityMan.ts';
import { ActivityHolidayGroup, type IrHolidayGroup, PanelHolidayGroup } from './holidayGroup.ts';

/**
 * Ids for the page itself and its two members.
 */
const [PAGE, OPEN, CLOSED] = [901, 902, 903];
let screen: FakeScreen;
beforeEach(async () => {
  // In the order of `relateActs`, because a banner belongs to the member with the same index.
  const banners = ['deal_altar_sign_png', 'deal_road_sign_png'];
  changeRow('activity', PAGE, {
    id: PAGE,
    clientType: 'holidayGroup',
    relateActs: [OPEN, CLOSED],
    customCfg: { banners },
  });
  for (const id of [OPEN, CLOSED]) changeRow('activity', id, { id, clientType: 'noop' });
  screen = await FakeScreen.open({ level: 30 }, { 'campaign.ActivityMan': ActivityMan });
});
afterEach(() => screen.close());

test('a page of banners shows all its members, and opens those that run', () => {
  // `CLOSED` gets no entry here, and that is what makes it the closed one.
  kuser.remote.apply({ activity: { [PAGE]: { b: 1, e: -1 }, [OPEN]: { b: 1, e: -1 } } });
  screen.game.frames(5);
  const page = kuser.activityMan.getActivity(PAGE) as ActivityHolidayGroup;
  expect(page).toBeInstanceOf(ActivityHolidayGroup);
  const opened: number[] = [];
  for (const id of [OPEN, CLOSED]) {
    // The mock replaces only the last step, so `openPanel` still decides whether it is reached.
    vi.spyOn(kuser.activityMan.getActivity(id) ?? ({} as never), 'onOpenPanel').mockImplementation(() =>
      opened.push(id),
    );
  }
  page.openPanel();
  screen.game.settle();
  const [panel] = director.scene.findViews(PanelHolidayGroup);
  const rows = panel.lsItem.children as IrHolidayGroup[];
  // The closed member keeps its banner in the list.
  expect(rows.map(({ imBanner }) => imBanner.source)).toEqual(['deal_altar_sign_png', 'deal_road_sign_png']);
  for (const row of rows) screen.tap(row);
  // Both rows were tapped, yet only the running member came as far as `onOpenPanel`.
  expect(opened).toEqual([OPEN]);
});
