/*
 * These tests run the panels of summoning on a fake screen, frame by frame, with an account copied
 * anew for each test. Time passes only as `seconds` runs frames, so a test decides exactly when a
 * card has landed or a reveal is closed. What was asked of the server is read from `screen.asked`
 * and answered by hand, while sounds are caught by a spy and serve as a record of what happened
 * and in which order.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { heroNamed } from '#content/tables/cast';
import type { Button } from '#engine/display/button';
import { Label } from '#engine/text/label';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { sound } from '#framework/sound';
import { modelManagers } from '#hero/fakeHeroes';
import { PanelNewHero } from '#hero/reveal/panelNewHero';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { readyAccounts } from '#server/accounts/ready';
import { LOAD_TIMEOUT_SEC } from '#ui/animation/armature';
import type { ItemCount } from '#ui/rows/items';
import { Recommend } from './lineUps/recommend.ts';
import { PanelRecruitMain, RecruitTab } from './panelRecruitMain.ts';
import { PanelRecruitReward2 } from './panelRecruitReward2.ts';
import { RecruitManager } from './recruitManager.ts';
import type { TabRecruit } from './tabRecruit.ts';
import { WidgetAutoRecruit } from './widgetAutoRecruit.ts';
import type { WidgetRecruitReward } from './widgetRecruitReward.ts';

/**
 * No activities at all, so the manager finds no wish to follow.
 */
class ActivityMan {
  activityTypeDict = {};
}

let screen: FakeScreen;
beforeEach(async () => {
  // The tests change the document, so each works on its own copy.
  const { document } = structuredClone(readyAccounts(Date.now()).midway);
  const managers = {
    'recommend.Recommend': Recommend,
    'recruit.RecruitManager': RecruitManager,
    'campaign.ActivityMan': ActivityMan,
  };
  screen = await FakeScreen.open(document, { ...modelManagers, ...managers });
  kuser.localData.set('skipRecruitAnim', false); // what a test before has chosen stays
});
afterEach(() => screen.close());

/**
 * Fifty frames make a second: 0.4 seconds are 20 frames.
 */
const seconds = (count: number) => screen.game.frames(Math.round(count * 50));
/** The sky never comes here: the cards begin without it. */
const skyOpens = () => seconds(LOAD_TIMEOUT_SEC + 0.1);

/**
 * The tests rest on the account having this hero and lacking the next one, since a reveal comes
 * just for somebody new.
 */
const OWNED = heroNamed('guanyu');
const NEW = heroNamed('caocao');
/**
 * The server tells each hero as a pair of cid and count.
 */
const called = (...heroes: number[]): ItemCount[] => heroes.map((cid) => [cid, 1]);
const reveals = () => director.scene.findViews(PanelNewHero);

/**
 * To be called before the panel is pushed, or its first sounds are missed. The spy also keeps the
 * real player silent.
 */
function watchSounds(): number[] {
  const played: number[] = [];
  vi.spyOn(sound, 'play').mockImplementation((id) => void played.push(Number(id)));
  return played;
}

test('cards land one by one, and the row halts for whoever is new', () => {
  const played = watchSounds();
  const panel = screen.push(new PanelRecruitReward2(called(OWNED, NEW, OWNED), [], false, 3, 4));
  skyOpens();
  seconds(0.4);
  expect([played, panel.gpR10.children.length]).toEqual([[200213, 200218, 200214], 2]);
  // Three more seconds bring no third card: the row waits for the reveal to be closed, not for
  // time to pass.
  seconds(3);
  expect(panel.gpR10.children).toHaveLength(2);
  // Closing it lets the row go on, and the last card lands within two seconds.
  reveals()[0].close();
  seconds(2);
  expect(played).toEqual([200213, 200218, 200214, 200218, 200218]);
  expect([panel.gpR10.children.length, panel.gpBn.alpha]).toEqual([3, 1]);
});

test('all at once, with everybody who is new in one scene', () => {
  kuser.localData.set('skipRecruitAnim', true);
  const played = watchSounds();
  const panel = screen.push(new PanelRecruitReward2(called(OWNED, NEW, heroNamed('simayi')), [], false, 3, 4));
  skyOpens();
  expect(played).toEqual([200213, 200214]);
  // Two of the three are new, but they share one reveal.
  expect(reveals().map(({ lsHero }) => lsHero.data)).toHaveLength(1);
  // The sign tells the side of the middle: the first card lies in the centre, the second to its
  // left and the third to its right. Rounding keeps a fraction of a pixel from counting as a side.
  const places = panel.gpR10.children.map(({ x }) => Math.sign(Math.round(x - panel.gpR10.width / 2)));
  expect(places).toEqual([0, -1, 1]);
});

test('a reveal that ends after its row has gone starts nothing', () => {
  const played = watchSounds();
  const panel = screen.push(new PanelRecruitReward2(called(NEW, OWNED), [], false, 3, 4));
  skyOpens();
  // The row goes while the reveal is still open. Closing the reveal afterwards would normally
  // bring the next card, so the list of sounds must not grow.
  panel.close();
  seconds(1);
  reveals()[0].close();
  seconds(1);
  expect(played).toEqual([200213, 200214]);
});

test('who goes while the cards land hears no more of them', () => {
  const played = watchSounds();
  const panel = screen.push(new PanelRecruitReward2(called(OWNED, NEW), [], false, 3, 4));
  // Goes frame by frame to the second sound, because a fixed wait could overshoot the gap between
  // two cards. The limit of 500 frames, ten seconds, ends the loop if the sound never comes.
  for (let i = 0; i < 500 && played.length < 2; i++) screen.game.frames(1);
  seconds(0.2);
  panel.close();
  // Long enough for the second card, who is new: neither his sound nor his reveal may come.
  seconds(3);
  expect([played, reveals().length]).toEqual([[200213, 200218], 0]);
});

test('while the lights of ten cards turn, nothing is laid out and no text is drawn', () => {
  kuser.localData.set('skipRecruitAnim', true);
  const panel = screen.push(new PanelRecruitReward2(called(...Array(10).fill(OWNED)), [[159, 10]], true, 3, 4));
  skyOpens();
  seconds(2);
  const angles = () => (panel.gpR10.children as WidgetRecruitReward[]).map(({ imLight }) => imLight.angle);
  const before = angles();
  // The spies start after the cards have settled, so the work of building the panel is not
  // counted.
  const layouts = vi.spyOn(screen.game.screen.stage.root, 'layOut');
  // `draw` is not part of the public type, hence the cast.
  const texts = vi.spyOn(Label.prototype as unknown as { draw(): void }, 'draw');
  seconds(2);
  expect([layouts.mock.calls.length, texts.mock.calls.length]).toEqual([0, 0]);
  // All ten lights must have turned. Without this, a panel that stands still would pass the check
  // above too.
  expect(angles().filter((angle, i) => angle !== before[i])).toHaveLength(10);
});

test('on the short screen of a tablet its last button is still there', () => {
  // Set before the panel is pushed, so that it opens at this size.
  screen.game.resize(400, 576);
  const panel = screen.push(new PanelRecruitReward2(called(OWNED), [], false, 3, 4));
  seconds(1); // it has opened
  // Measured on the screen after scaling; the lower edge must not pass the height of the director.
  const { y, height } = director.getTransformedBounds(panel.gpSkip);
  expect(y + height).toBeLessThanOrEqual(director.height);
  panel.close(); // it shrinks from the size it had
  expect(panel.scaleX).toBe(director.UIScale);
});

test('two taps call once, and the button that asks again asks the same pool', () => {
  const panel = screen.push(new PanelRecruitMain());
  seconds(1);
  const [page] = panel.view.children as unknown as { wr2: { bnCall1: Button; bnCall10: Button } }[];
  // The first tap turns both buttons off until the answer comes, so the other two do nothing. Ten
  // are sent with `payment.replaced`, the 2 in the payload.
  for (const button of [page.wr2.bnCall10, page.wr2.bnCall1, page.wr2.bnCall10]) screen.tap(button);
  expect(screen.asked.map(([to, payload]) => [to, payload])).toEqual([
    [route.recruit, { id: 3, num: 10, isUseItem: 2 }],
  ]);
  screen.answer({ recruitReward: called(OWNED), reward: [[159, 10]] });
  const result = director.getTopView() as PanelRecruitReward2;
  expect([result.bnAgain.text, result.bnAgain.lbCostNum.text]).toEqual(['再来10次', '2000']);
  skyOpens();
  seconds(2);
  screen.tap(result.bnAgain);
  seconds(1);
  // The answered request has left the list, so this one is new, with the same pool, number and
  // payment as before.
  expect(screen.asked.map(([, payload]) => payload)).toEqual([{ id: 3, num: 10, isUseItem: 2 }]);
});

test('the last tab that was tapped comes', () => {
  const panel = screen.push(new PanelRecruitMain());
  seconds(1);
  // No frames are run between the taps, so the later ones come before the change of tabs has
  // finished.
  screen.tap(panel.tabArmor);
  screen.tap(panel.tabHero);
  screen.tap(panel.tabArmor);
  seconds(2);
  expect([panel.view.selectedIndex, panel.tabArmor.selected, panel.tabHero.selected]).toEqual([1, true, false]);
});

test('the forge counts down to two kinds of luck, the observatory to one', () => {
  const panel = screen.push(new PanelRecruitMain(RecruitTab.EQUIP));
  const [heroes, arms] = panel.view.children as TabRecruit[];
  // Pool 10 is the one whose count `updateCost` writes, so the 3 must show up in the text of the
  // forge.
  kuser.remote.receive({ 'recruit.10.wholeHeroCount': 3 });
  expect([heroes.wr2.gpCount.visible, arms.wr2.gpCount.visible]).toEqual([false, true]);
  expect(arms.wr2.lbCount.text).toBe('再铸3次，必得六星');
});

test('who lets ingots make up for orders is asked once, and it holds for that pool', () => {
  const box = director.scene.baseView.addChild(new WidgetAutoRecruit());
  screen.game.settle();
  const shown = (pool: number) => {
    box.setType(pool);
    return box.imSelect.visible;
  };
  expect(shown(12)).toBe(false);
  // It is off already, so nothing may be sent.
  box.setSelect(false);
  expect(screen.asked).toEqual([]);
  screen.tap(box.gpSelect);
  expect(screen.asked.map(([, payload]) => payload)).toEqual([{ key: 'autoRecruitSelect', value: { 12: 1 } }]);
  // The choice for pool 12 must leave pool 11 as it was.
  expect([shown(11), shown(12)]).toEqual([false, true]);
});
