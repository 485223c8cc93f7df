/*
 * Opens the carnival hub on a fake screen and checks which page each tab brings, the way back
 * after a fight, the order of the quests and the gifts on the float. Each test starts from the
 * same activities and quest progress, set up anew before it. The helper `open` sends the event
 * that the game itself listens for, so the tests go through the real handler and the real pages.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { PanelCampaign } from '#activity/hubs/panelCampaign';
import { ActivityMan } from '#activity/model/activityMan';
import { questId } from '#content/tables/events';
import { masqueradeIds } from '#content/tables/ids';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { changeRow } from '#framework/fakeTables';
import { kuser } from '#framework/kuser';
import { Inventory } from '#items/bag/inventory';
import { FakeScreen } from '#player/fakeScreen';
import '../race/activities.ts';
import { ThemeGiftOpenServerAct } from '../themeGifts/activities.ts';
import { PanelCarnivalFestivalBoss } from './carnivalFestival.ts';
import { PanelCarnivalFestivalDiscount } from './panelCarnivalFestivalDiscount.ts';
import { PanelCarnivalFestivalTask } from './panelCarnivalFestivalTask.ts';
import { PanelCarnivalFestivalThemeGift } from './panelCarnivalFestivalThemeGift.ts';

const { all, ring, masks, lion, float } = masqueradeIds;
/**
 * Entry of an activity with the given record, which is empty unless a test needs more.
 */
const running = (record: object = {}) => ({ b: 1, e: -1, record });

let screen: FakeScreen;

beforeEach(async () => {
  const activity = {
    ...{ [all]: running(), [ring]: running({ stage: 2 }), [masks]: running({ claim: {} }), [lion]: running() },
    [float]: running({ claim: { 1: 1, 2: 1, 3: 1, 4: 1, 5: 1 } }),
  };
  // Quest numbers start at 1, so the first progress belongs to quest 1 and the last to quest 6.
  // The test of the order below relies on these values.
  const quests = [0, 999, -1, 2, 999, 0].map((progress, i) => [questId(lion, i + 1), [progress]]);
  const managers = { 'inventory.Inventory': Inventory, 'campaign.ActivityMan': ActivityMan };
  screen = await FakeScreen.open({ activity, questActivity: Object.fromEntries(quests), level: 42 }, managers);
});
afterEach(() => screen.close());

function open(tab?: number) {
  dispatchEvent(def.OPEN_CARNIVAL_FESTIVAL, tab);
  screen.game.settle();
  // Several calls in one test can leave several hubs in the scene; the last one is the hub just
  // opened.
  const hub = director.scene.findViews(PanelCampaign).at(-1) as PanelCampaign;
  return { hub, page: hub.viewStack.contentOf(hub.viewStack.selectedIndex) };
}

test('each tab has its page; who names none, or one that is not there, comes to the ring', () => {
  // 4711 stands for a tab that does not exist. Like no tab at all, it leads to the ring.
  const pages = [undefined, 4711, masks, lion, float].map((tab) => open(tab).page?.constructor);
  expect(pages).toEqual([
    ...[PanelCarnivalFestivalBoss, PanelCarnivalFestivalBoss, PanelCarnivalFestivalDiscount],
    ...[PanelCarnivalFestivalTask, PanelCarnivalFestivalThemeGift],
  ]);
});

test('after a fight he stands before the ring again', () => {
  const { hub, page } = open(ring);
  hub.close();
  screen.game.settle();
  // The hub is closed by now, but the page has kept its tab since it was created, and so it can
  // open the hub there again.
  expect((page as PanelCarnivalFestivalBoss).fightEndCb()).toBe(true);
  screen.game.settle();
  expect(director.scene.findViews(PanelCampaign).map(({ selectId }) => selectId)).toEqual([ring]);
});

test('greens that wait for the lion come first, and eaten ones last', () => {
  const { page } = open(lion);
  const quests = (page as PanelCarnivalFestivalTask).ls.data as { id: number }[];
  // Quests 2 and 5 have progress 999 and come first, quest 3 with -1 comes last. Between them 1, 4
  // and 6 keep their own order.
  expect(quests.map(({ id }) => id - questId(lion, 0))).toEqual([2, 5, 1, 4, 6, 3]);
});

test('who has seen the float is not called again, and it carries only two sorts of gifts', () => {
  // Gift 3 gets a sort that neither list accepts, so it must be absent from both: [1, 2] and [4,
  // 5] remain.
  changeRow('themeGift', [float, 3], { sort: 2 });
  const activity = kuser.activityMan.getActivity(float) as ThemeGiftOpenServerAct;
  expect([activity instanceof ThemeGiftOpenServerAct, activity.up.value]).toEqual([true, 1]);
  const page = open(float).page as PanelCarnivalFestivalThemeGift;
  const idsOf = (list: typeof page.ls0) => (list.data as { id: number }[]).map(({ id }) => id);
  // Building the page sets the read mark to 0, and with it the activity's number falls from 1 to
  // 0.
  expect([idsOf(page.ls0), idsOf(page.ls1), activity.up.value]).toEqual([[1, 2], [4, 5], 0]);
});
