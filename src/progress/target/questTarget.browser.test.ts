/*
 * Runs the quest slip in a fake screen against the manager that feeds it, with two table rows made
 * up for the tests. Data applied to `kuser.remote` makes the manager pick a quest, and the slip's
 * text, dot and taps are then checked. Claims are answered by hand, so a test can change the data
 * while a claim still waits. Frames must run before a tap, as the slip ignores taps while it
 * slides.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { def } from '#framework/def';
import { addEventListener } from '#framework/events';
import { changeRow } from '#framework/fakeTables';
import { kuser } from '#framework/kuser';
import { FakeScreen } from '#player/fakeScreen';
import { View } from '#ui/view';
import { QuestTargetManager } from './questTargetManager.ts';
import { WidgetQuestTarget } from './widgetQuestTarget.ts';

let screen: FakeScreen;
let slip: WidgetQuestTarget;

beforeEach(async () => {
  changeRow('questTarget', 1, { desc: 'first', count: 3, order: 2, showProgress: 1, forward: 1 });
  changeRow('questTarget', 2, { desc: 'second', count: 5, order: 1, showProgress: 0, forward: 0 });
  screen = await FakeScreen.open({ questTarget: { 1: [1] } }, { 'quest.QuestTargetManager': QuestTargetManager });
  slip = Object.assign(new WidgetQuestTarget(), { x: 200, y: 400 });
  screen.push(new View({})).addChild(slip);
  screen.game.frames(60);
});
afterEach(() => screen.close());

/**
 * `refresh` puts a line break between description and progress; without it the text reads
 * "first(1/3)".
 */
const words = () =>
  slip.lb_desc.runs
    ?.map(({ text }) => text)
    .join('')
    .replace('\n', '');

test('a quest leads to its place, and is claimed once; the next one takes its place', () => {
  const led = vi.fn();
  addEventListener(def.OPEN_ADVENTURE, led);
  expect(words()).toBe('first(1/3)');
  screen.tap(slip.gp_content);
  expect([led.mock.calls.length, screen.asked]).toEqual([1, []]);

  kuser.remote.apply({ 'questTarget.1': [3] });
  expect([words(), slip.imDot.visible, kuser.questTarget.dot.value]).toEqual(['first(3/3)', true, true]);
  screen.tap(slip.gp_content);
  // The first tap has set `playing`, so this one sends nothing: a single answer leaves `asked`
  // empty.
  screen.tap(slip.gp_content);
  // The next quest is known before the claim is answered, yet the slip must keep its old text
  // until it has slid out.
  kuser.remote.apply({ 'questTarget.1': [-1], 'questTarget.2': [0] });
  expect(words()).toBe('first(3/3)');
  expect(screen.answer()[1]).toEqual({ id: 1 });
  expect(screen.asked).toEqual([]);
  screen.game.frames(60);
  expect([words(), slip.playing]).toEqual(['second(未完成)', false]);
});

test('a refused claim leaves the slip as it was', () => {
  kuser.remote.apply({ 'questTarget.1': [3] });
  screen.tap(slip.gp_content);
  screen.answer({ code: 1 });
  screen.game.frames(60);
  expect([words(), slip.playing]).toEqual(['first(3/3)', false]);
});

test('without a quest there is no slip', () => {
  kuser.remote.apply({ 'questTarget.1': [3] });
  screen.tap(slip.gp_content);
  kuser.remote.apply({ 'questTarget.1': [-1] });
  screen.answer();
  screen.game.frames(60);
  expect([slip.gp_content.visible, kuser.questTarget.showQuest.value]).toEqual([false, -1]);
});
