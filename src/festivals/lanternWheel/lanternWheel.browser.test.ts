/*
 * Plays the lantern wheel on a fake screen, from tapping a button to the pop-up with the reward.
 * `open` starts the game with a given record and purse and fills the shared `screen` and `page`,
 * so each test has to call it first; the screen is closed after each test. A tap leaves a request,
 * `screen.answer` hands it back while replying to it, and frames are then run until the pop-up
 * appears. The expectations compare the requests, the lit places and the rewards shown.
 */
import { afterEach, expect, test } from 'vitest';
import { PanelCampainEmpty } from '#activity/hubs/panelCampainEmpty';
import { ActivityMan } from '#activity/model/activityMan';
import { lanternFeastIds } from '#content/tables/ids';
import { itemIds } from '#framework/def/items';
import { director } from '#framework/director';
import { changeRow } from '#framework/fakeTables';
import { kuser } from '#framework/kuser';
import { Inventory } from '#items/bag/inventory';
import { PanelAlertReward } from '#items/rewards/panelAlertReward';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import './lanternFestivalTurntable.ts';
import type { WheelRecord } from './records.ts';
import type { WidgetLanternFestivalTurntable } from './widgetLanternFestivalTurntable.ts';
import type { WidgetLanternFestivalTurntableScore } from './widgetLanternFestivalTurntableScore.ts';

const id = lanternFeastIds.wheel;
const { ITEM_DIAMOND, ITEM_HERO_SOUL } = itemIds;

let screen: FakeScreen;
let page: WidgetLanternFestivalTurntable;
afterEach(() => screen.close());

/**
 * An end of -1 leaves the activity without one. The 400 diamonds pay for ten turns; 20 are too few
 * even for one.
 */
async function open(record: WheelRecord, diamonds = 400): Promise<void> {
  const managers = { 'inventory.Inventory': Inventory, 'campaign.ActivityMan': ActivityMan };
  const inventory = { 1: { cid: ITEM_DIAMOND, cnt: diamonds } };
  screen = await FakeScreen.open({ activity: { [id]: { b: 1, e: -1, record } }, inventory }, managers);
  show();
}

/**
 * Opens the page as a player would and takes it as the last child of its panel. It can be called
 * again after the table rows have changed, since a new page is built.
 */
function show(): void {
  kuser.activityMan.getActivity(id)?.openPanel();
  screen.game.settle();
  const [panel] = director.scene.findViews(PanelCampainEmpty);
  page = panel.children.at(-1) as WidgetLanternFestivalTurntable;
  screen.asked.length = 0; // the channel, and what others have won
}

const asked = (args: object) => [route.claimActivity, { actId: id, args }];
/**
 * Settles the game first, so that a pop-up just pushed is found as well.
 */
const popUps = () => {
  screen.game.settle();
  return director.scene.findViews(PanelAlertReward).map(({ reward }) => reward);
};
/**
 * Places count from 0 while the lanterns' ids here count from 1, so lantern 8 is lit at place 7.
 */
const lit = () =>
  page.gpItem.children.flatMap((slot, i) =>
    (slot as unknown as { imSelect: { visible: boolean } }).imSelect.visible ? i : [],
  );

test('a free turn, once however often it is tapped; the light rests on it before the pop-up comes', async () => {
  await open({}, 0);
  expect([page.lbCost1.text, kuser.redot[`activity-${id}`]?.value]).toEqual(['免费', 1]);
  // Three taps leave a single request: the first is answered, and nothing else remains in `asked`.
  for (const button of [page.bnBuy1, page.bnBuy1, page.bnBuy10]) screen.tap(button);
  const reward = [[ITEM_HERO_SOUL, 2]];
  expect([screen.answer({ lanternIdx: [8], reward }), screen.asked]).toEqual([asked({ act: 'r1' }), []]);
  expect(popUps()).toEqual([]);
  // The count of frames is bounded, so a pop-up that never comes fails the expectation below and
  // does not hang the test.
  for (let i = 0; i < 200 && !popUps().length; i++) screen.game.frames();
  expect([lit(), popUps()]).toEqual([[7], [reward]]);
});

test('ten turns show what hangs in each of them', async () => {
  await open({ t: 1 });
  screen.tap(page.bnBuy10);
  const lanternIdx = [2, 5, 5, 2, 2, 2, 2, 2, 2, 9];
  expect(screen.answer({ lanternIdx, reward: [[ITEM_DIAMOND, 1]] })).toEqual(asked({ act: 'r10' }));
  for (let i = 0; i < 200 && !popUps().length; i++) screen.game.frames();
  const shown = popUps().flat();
  // The light goes to the first id alone, lantern 2 at place 1. The 14 come from what hangs in the
  // ten lanterns, not from the single diamond in the reply.
  expect([lit(), shown.find(([thing]) => thing === ITEM_HERO_SOUL)]).toEqual([[1], [ITEM_HERO_SOUL, 14]]);
});

test('who cannot pay asks nothing', async () => {
  // With `t` set the free turn is gone, so both buttons depend on the purse.
  await open({ t: 1 }, 20);
  screen.tap(page.bnBuy1);
  screen.tap(page.bnBuy10);
  expect(screen.asked).toEqual([]);
});

test('chests stand along the bar; one that is reached is claimed', async () => {
  await open({ cnt: 35, t: 1, claim: { 1: 1 } });
  const { width } = page.imProgress;
  const step = (width - 20) / 4;
  // The score of 35 lies halfway between the second and the third chest: two whole steps and half
  // of another. The 20 taken off the width are the strip beyond the last chest.
  expect(page.imProgress.clipRect?.width).toBeCloseTo(2.5 * step);
  const chests = page.gpProgress.children as WidgetLanternFestivalTurntableScore[];
  expect(chests.map(({ imClaimed, imDot }) => [imClaimed.visible, imDot.visible])).toEqual([
    [true, false],
    [false, true],
    [false, false],
    [false, false],
  ]);
  screen.tap(chests[1]);
  expect(screen.answer()).toEqual(asked({ act: 'c', id: 2 }));
  // Past the last chest the bar fills its whole width, that strip included.
  page.updateProgress(100);
  expect(page.imProgress.clipRect?.width).toBe(width);
});

test('without chests and lanterns the rest is there', async () => {
  await open({ cnt: 5 });
  // The first panel is closed so that `show` finds the new one, whose page reads the changed row.
  director.scene.findViews(PanelCampainEmpty)[0].close();
  screen.game.settle();
  changeRow('activity', id, { data: 1 });
  show();
  expect(page.lbCost1.text).toBe('免费');
  screen.tap(page.bnBuy1);
  screen.answer({ lanternIdx: [3], reward: [[ITEM_DIAMOND, 5]] });
  // Without a lantern to run to, only the short rest before the pop-up remains, so fewer frames
  // are enough.
  for (let i = 0; i < 60 && !popUps().length; i++) screen.game.frames();
  expect(popUps()).toEqual([[[ITEM_DIAMOND, 5]]]);
});
