/*
 * Plays the calendar on a fake screen, from the player's record to the marks, taps and requests.
 * Each test opens the page through the "sign" event with a count of 4, so day 5 is always the
 * present one. Requests wait in screen.asked until the test answers them, which lets it tap again
 * while one is under way.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { director } from '#framework/director';
import { addEventListener, dispatchEvent } from '#framework/events';
import { kuser } from '#framework/kuser';
import { FakeScreen } from '#player/fakeScreen';
import { alert } from '#ui/messages/prompts';
import { PanelCampainEmpty } from '../hubs/panelCampainEmpty.ts';
import type { IrSignReward } from './irSignReward.ts';
import type { PanelSign } from './panelSign.ts';
import { SignManager } from './signManager.ts';

let screen: FakeScreen;
beforeEach(async () => {
  screen = await FakeScreen.open({}, { 'campaign.SignManager': SignManager });
});
afterEach(() => {
  alert.fill();
  screen.close();
});

function open(state: string, r: number): PanelSign {
  // The record comes before the event, so the page has its days when it is first drawn.
  kuser.remote.apply({ basicSignData: { count: 4, state, r } });
  dispatchEvent('sign');
  screen.game.settle();
  const [panel] = director.scene.findViews(PanelCampainEmpty);
  return panel.children[0] as PanelSign;
}
/**
 * Days count from 1, rows from 0.
 */
const dayOf = (page: PanelSign, id: number) => page.lsSign.rows[id - 1] as IrSignReward;

// The marks are mask, picture and dot. "claimed" with 2 gives canAgainClaim: no mask, but the
// picture and the dot, and the red dot of the menu is 1 too.
test.each([
  ['ready', 0, [false, false, true], 1],
  ['claimed', 0, [false, true, false], 0],
  ['claimed', 2, [false, true, true], 1],
  ['claimed', -1, [true, false, false], 0],
])('a day that is %s, with %d more', (state, r, marks, dot) => {
  const { gpMask, imgState, imDot } = dayOf(open(state, r), 5);
  expect([gpMask.visible, imgState.visible, imDot.visible]).toEqual(marks);
  expect(kuser.redot.sign?.value).toBe(dot);
});

test('a tap that takes the gift tells of no item, that on a later day does', () => {
  const page = open('ready', 0);
  screen.tap(dayOf(page, 5));
  expect(director.getTopViewName()).toBe('campaign.PanelCampainEmpty');
  screen.tap(dayOf(page, 6));
  // The one request is from the tap on day 5; day 6 opened the tips and asked for nothing.
  expect([director.getTopViewName(), screen.asked.length]).toEqual(['hover.HoverItem', 1]);
});

test('the gift is taken once; for one more the player is asked to recharge', () => {
  const [asked, led] = [vi.fn(), vi.fn()];
  alert.fill(asked);
  addEventListener('openRecharge', led);
  const page = open('ready', 0);
  // Day 4 is taken and day 6 is to come, so neither asks. The second tap on 5 comes while the
  // first request is unanswered and adds none.
  for (const id of [4, 6, 5, 5]) screen.tap(dayOf(page, id));
  expect(screen.asked).toHaveLength(1);
  // Only the state changes; r stays 0, which turns day 5 into againClaim.
  kuser.remote.apply({ 'basicSignData.state': 'claimed' });
  screen.answer();
  screen.tap(dayOf(page, 5));
  expect([asked.mock.calls[0][2], screen.asked]).toEqual([32301, []]);
  // The first argument is what the prompt runs on consent, called here by hand.
  asked.mock.calls[0][0]();
  expect(led).toHaveBeenCalled();
});
