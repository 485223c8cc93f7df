/*
 * Drives the hero quest panel on a fake screen, from taps on its buttons to the requests they
 * cause. Progress is the first number of a quest's array, with -1 for a claimed one, and the tests
 * change it by passing records to kuser.remote.receive. Each test gets a fresh screen and panel,
 * and screen.answer takes the waiting requests one by one.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { ActivityMan } from '#activity/model/activityMan';
import { questId } from '#content/tables/events';
import { heroQuestId } from '#content/tables/ids';
import { code } from '#framework/code';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { Inventory } from '#items/bag/inventory';
import '#items/cells/widgetItem';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import type { HeroQuest } from './heroQuest.ts';
import './heroQuest.ts';
import { PanelHeroQuest } from './panelHeroQuest.ts';
import type { WidgetHeroQuest } from './widgetHeroQuest.ts';

const activity = heroQuestId;
/**
 * The gap skips the third place, which gets no progress below.
 */
const [FIRST, SECOND, , HERO] = [1, 2, 3, 4].map((place) => questId(activity, place));
const countOf = (quest: number) => table.getFromGroup('activityReward', activity, quest).count;

let screen: FakeScreen;
let panel: PanelHeroQuest;
beforeEach(async () => {
  const managers = { 'inventory.Inventory': Inventory, 'campaign.ActivityMan': ActivityMan };
  // The first two quests stand exactly at their count and can be claimed at once; the hero's quest
  // starts at 0.
  const questActivity = { [FIRST]: [countOf(FIRST)], [SECOND]: [countOf(SECOND)], [HERO]: [0] };
  screen = await FakeScreen.open({ activity: { [activity]: { b: 1, e: -1 } }, questActivity }, managers);
  panel = screen.push(new PanelHeroQuest(kuser.activityMan.getActivity(activity) as HeroQuest));
});
afterEach(() => screen.close());

test('each quest is claimed once, and the hero comes after the last one', () => {
  const [first, second] = panel.gpQuest.children as WidgetHeroQuest[];
  // The first button is tapped twice, yet only two requests may follow, one for each quest.
  for (const { btnClaim } of [first, first, second]) screen.tap(btnClaim);
  kuser.remote.receive({ [`questActivity.${FIRST}`]: [-1] });
  expect([screen.answer(), screen.answer()]).toEqual(
    [FIRST, SECOND].map((qid) => [route.claimQuestActivity, { actId: activity, qid }]),
  );
  // Nothing more is waiting, so the second tap was dropped and not merely delayed.
  expect([screen.asked, first.btnClaim.visible, first.lbClaim.visible]).toEqual([[], false, true]);
  expect(panel.btnClaim.enabled).toBe(false);
  kuser.remote.receive({ [`questActivity.${HERO}`]: [countOf(HERO)] });
  screen.tap(panel.btnClaim);
  screen.tap(panel.btnClaim);
  kuser.remote.receive({ [`questActivity.${HERO}`]: [-1] });
  expect(screen.answer()).toEqual([route.claimQuestActivity, { actId: activity, qid: HERO }]);
  expect([screen.asked, panel.btnClaim.enabled]).toEqual([[], false]);
});

test('after a cut line the quest can be claimed again', () => {
  const [{ btnClaim }] = panel.gpQuest.children as WidgetHeroQuest[];
  for (let i = 0; i < 2; i++) {
    screen.tap(btnClaim);
    // The failed answer must release the quest for another request. The second round proves it, as
    // it would find none waiting if the first still blocked it.
    expect(screen.answer({ code: code.NETWORK_CLOSED })).toEqual([
      route.claimQuestActivity,
      { actId: activity, qid: FIRST },
    ]);
  }
  // The progress never changed, so the button stays.
  expect(btnClaim.visible).toBe(true);
});
