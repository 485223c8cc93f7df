/*
 * Plays the lantern matches on a fake screen: search, fight and result, the reset after three
 * defeats, the time when the shop alone is left, and the claims along the track. `enter` builds
 * the document with a given record and opens the page. The tests then tap, let frames pass and
 * look at the requests in `screen.asked`. What a server would change is put into the document by
 * hand with `kuser.remote.apply`.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { ActivityMan } from '#activity/model/activityMan';
import { duel } from '#battle/fakeDuel';
import { PanelBattleResult } from '#battle/results/panelBattleResult';
import { lanternMatchIds } from '#content/tables/ids';
import { nameClass } from '#engine/registry';
import { itemIds } from '#framework/def/items';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { getServerTime, OneDay, OneSecond } from '#framework/time/serverTime';
import { modelManagers } from '#hero/fakeHeroes';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { readyAccounts } from '#server/accounts/ready';
import { FakeBase } from '#ui/fakeGame';
import { PanelBoxCom } from '#ui/rules/panelBoxCom';
import type { IrLanternFestivalHegemonyRewardGroup } from './irLanternFestivalHegemonyRewardGroup.ts';
import type { LanternFestivalHegemonyAct } from './lanternFestivalHegemonyAct.ts';
import './lanternFestivalHegemonyAct.ts';
import { PanelLanternFestivalHegemony } from './panelLanternFestivalHegemony.ts';
import { PanelLanternFestivalHegemonyMatch } from './panelLanternFestivalHegemonyMatch.ts';
import type { LanternRecord } from './records.ts';
import { SceneLanternHegemonyBattle } from './sceneLanternHegemonyBattle.ts';

const { match } = lanternMatchIds;
/**
 * Counted in frames, the unit in which the tests let time pass.
 */
const SECOND = 50;
let screen: FakeScreen;
afterEach(() => screen.close());

const act = () => kuser.activityMan.getActivity(match) as LanternFestivalHegemonyAct;
/**
 * Payloads sent on the claim route, in the order of asking. Battle, reset and gifts all go this
 * way and differ in `opt`.
 */
const claimsAsked = () => screen.asked.filter(([name]) => name === route.claimActivity).map(([, payload]) => payload);

/** `days` until only the shop is left. */
async function enter(record: LanternRecord, days = 1): Promise<PanelLanternFestivalHegemony> {
  nameClass('main.SceneMainTower', FakeBase);
  const now = Date.now() / OneSecond;
  // Times are in seconds, so the milliseconds are divided. With `days` 1 the matches end tomorrow
  // and the activity two days later. With -1 they ended yesterday, and one day is left for the
  // shop.
  const s = now + (days * OneDay) / OneSecond;
  const { document } = readyAccounts(Date.now()).midway;
  const activity = { [match]: { b: 1, s, e: s + (2 * OneDay) / OneSecond, record } };
  screen = await FakeScreen.open({ ...document, activity }, { ...modelManagers, 'campaign.ActivityMan': ActivityMan });
  screen.game.frames(5);
  return screen.push(new PanelLanternFestivalHegemony(act()));
}

test('from the search to the result, and back to a track that has grown', async () => {
  const panel = await enter({ winNum: 4, loseNum: 1 });
  // One picture per defeat: a single loss shows the first and leaves the other two hidden.
  const lost = () => [panel.imf0, panel.imf1, panel.imf2].map(({ visible }) => visible);
  expect([panel.lbWinNum.text, lost()]).toEqual(['已胜4场', [true, false, false]]);
  screen.tap(panel.bnBattle);
  screen.game.settle();
  const [search] = director.scene.findViews(PanelLanternFestivalHegemonyMatch);
  screen.tap(search.bnCancel);
  // The same five seconds that bring the request further down pass here after the cancelling, so a
  // search that went on would be noticed.
  screen.game.frames(5 * SECOND);
  expect(claimsAsked()).toEqual([]); // who has cancelled asks for nothing

  screen.tap(panel.bnBattle);
  screen.game.frames(5 * SECOND);
  expect(claimsAsked()).toEqual([{ actId: match, args: { opt: 'battle' } }]);
  // Other requests are dropped, so that the battle is what the answer below belongs to.
  screen.asked = screen.asked.filter(([name]) => name === route.claimActivity);
  // The second defeat reaches the document before the fight has been shown. The page must still
  // show one, or it would give the result away.
  kuser.remote.apply({ [`activity.${match}.record.loseNum`]: 2 });
  screen.answer({ uid: 'somebody', data: { ...duel(), decode: true }, reward: [[1, 50]] });
  expect([lost(), screen.toasts()]).toEqual([[true, false, false], ['21951']]); // the fight has not been seen yet
  screen.game.frames(2 * SECOND);
  const scene = director.scene.baseView as unknown as SceneLanternHegemonyBattle;
  expect(scene).toBeInstanceOf(SceneLanternHegemonyBattle);
  expect([scene.mapId, scene.widgetSkip.visible]).toEqual([201, false]);
  scene.onBattleEnd();
  screen.game.settle();
  // Closing the result leads back, and exactly one page of the track may be in the scene then.
  director.scene.findViews(PanelBattleResult)[0].close();
  screen.game.settle();
  expect(director.scene.findViews(PanelLanternFestivalHegemony)).toHaveLength(1);
});

test('three defeats close the bridge, diamonds open it', async () => {
  // With three defeats a tap on battle brings a toast, and after one reset the next costs 120.
  const panel = await enter({ loseNum: 3, resetNum: 1 });
  screen.tap(panel.bnBattle);
  expect([screen.toasts(), panel.lbCost.text]).toEqual([['32331'], '120']);
  // Exactly the price of this reset is held, so 120 is enough here. The same 120 falls short once
  // the price has risen to 145.
  vi.spyOn(kuser.inventory, 'countItem').mockImplementation((id) => (id === itemIds.ITEM_DIAMOND ? 120 : 0));
  screen.tap(panel.bnClear);
  // The second tap comes before any answer and must not ask again.
  screen.tap(panel.bnClear);
  expect(claimsAsked()).toEqual([{ actId: match, args: { opt: 'reset' } }]);
  kuser.remote.apply({ [`activity.${match}.record`]: { loseNum: 0, resetNum: 2 } });
  screen.game.frames(SECOND);
  expect([panel.imf0.visible, panel.imf2.visible, panel.lbCost.text]).toEqual([false, false, '145']);
  screen.tap(panel.bnClear);
  expect(screen.toasts()).toEqual(['32330']);
});

test('when the matches are over only the shop is left, and at its end the page closes', async () => {
  // The matches ended a day ago while the activity runs for one more day, so both buttons answer
  // with the same toast and nothing is asked.
  const panel = await enter({ loseNum: 1 }, -1);
  screen.tap(panel.bnBattle);
  expect(screen.toasts()).toEqual(['32332']);
  screen.tap(panel.bnClear);
  expect([screen.toasts(), claimsAsked()]).toEqual([['32332'], []]);
  // Moves the end one second into the past; the open page has to notice this by itself.
  kuser.remote.apply({ [`activity.${match}.e`]: getServerTime() / OneSecond - 1 });
  screen.game.frames(2 * SECOND);
  expect(director.scene.findViews(PanelLanternFestivalHegemony)).toEqual([]);
});

test('a gift is claimed once; what is not reached yet is shown', async () => {
  const panel = await enter({ winNum: 3, chargeNum: 5.9, freeClaimd: { 1: 1 } });
  // The 1 is the free gift of step 2. That of step 1 is claimed, and its paid one still lacks 0.1.
  expect(act().up.value).toBe(1);
  const [first, second] = panel.gpCom.children as IrLanternFestivalHegemonyRewardGroup[];
  expect([first.wgtFree.imClaimed.visible, first.wgtRecharge.lb.text]).toEqual([true, '还差0.1元']);
  screen.tap(second.wgtFree);
  // Tapped twice without an answer, the gift is asked for once.
  screen.tap(second.wgtFree);
  expect(claimsAsked()).toEqual([{ actId: match, args: { opt: 'claim', id: 2, isFree: 1 } }]);
  // Not enough is recharged for this gift, so the box opens in place of a request.
  screen.tap(second.wgtRecharge);
  expect(director.scene.findViews(PanelBoxCom)).toHaveLength(1);
});
