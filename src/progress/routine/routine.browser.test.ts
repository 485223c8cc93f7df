/*
 * Runs the daily tasks, chests and achievements on a fake screen, with the real tables and a
 * made-up player document. Each test changes the state through kuser.remote.apply or by taps, then
 * checks the sources, the requests in screen.asked or what the panel shows. The screen is opened
 * anew before each test, because records and pending requests would otherwise carry over.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { DataSource } from '#framework/values/dataSource';
import { FakeScreen } from '#player/fakeScreen';
import { Achieve } from '../achieve/achieve.ts';
import { PanelBox } from './boxes.ts';
import { PanelRoutine, widthOf } from './panelRoutine.ts';
import { QuestRoutine, type Task } from './questRoutine.ts';
import type { WidgetRoutine } from './widgetRoutine.ts';

let screen: FakeScreen;

beforeEach(async () => {
  // Every lock reports open, so the tests do not depend on how far the player has come.
  class Unlock {
    getOpenSource = () => new DataSource<unknown>(true);
  }
  screen = await FakeScreen.open(
    {
      level: 30,
      questRoutine: { 1: [0], 2: [-1], 3: [5] },
      aquest: { 1: [-1], 2: [50], 3: [60], 4: [60] },
      questAchieve1: { 1001: [-1], 1002: [20], 2001: [-1], 2010: [-1], 3001: [3] },
    },
    { 'guide.UnlockManager': Unlock, 'achieve.Achieve': Achieve, 'routine.QuestRoutine': QuestRoutine },
  );
});
afterEach(() => screen.close());

test('what can be claimed comes first and is counted; done series stay below', () => {
  const { routine, achieve } = kuser;
  expect(routine.routineList.value.map(({ id }) => id)).toEqual([3, 1, 2]);
  expect(achieve.achieveList.value).toEqual([1002, 3001, 2010]);
  // One task, one chest and one achievement can be claimed, and up is their sum.
  expect([routine.upRoutine, routine.upReward, achieve.up, routine.up].map(({ value }) => value)).toEqual([1, 1, 1, 3]);
  // With its progress raised to the count, task 1 can be claimed as well: the sum goes from 3 to
  // 4, and 1 moves ahead of 3.
  kuser.remote.apply({ 'questRoutine.1': [table.get('questRoutine', 1).count] });
  expect([routine.up.value, routine.routineList.value.map(({ id }) => id)]).toEqual([4, [1, 3, 2]]);
});

test('each task and chest is claimed once; other chests show what is in them', () => {
  const panel = screen.push(new PanelRoutine());
  const { bnClaim } = panel.lsRoutine.rows[0] as WidgetRoutine;
  // Each part is tapped twice while no answer has come; the second tap must not send another
  // request.
  for (const part of [bnClaim, bnClaim, panel.gpBox2, panel.gpBox2]) screen.tap(part);
  expect(screen.asked.map(([, payload]) => payload)).toEqual([{ id: 3 }, { id: 2 }]);
  for (const box of [panel.gpBox1, panel.gpBox3]) {
    screen.tap(box);
    const [chest] = director.scene.findViews(PanelBox);
    // Chest 1 is claimed and chest 3 lacks points: both open the window, but only the first bears
    // the mark.
    expect(chest.imClaimed.visible).toBe(box === panel.gpBox1);
    chest.doClose();
  }
});

test('a task can be claimed while the answer to another one is on its way', () => {
  kuser.remote.apply({ 'questRoutine.1': [table.get('questRoutine', 1).count] });
  const { rows } = screen.push(new PanelRoutine()).lsRoutine;
  // The third tap repeats the first while its request is still open, so two requests are expected
  // from three taps.
  for (const row of [rows[0], rows[1], rows[0]]) screen.tap((row as WidgetRoutine).bnClaim);
  expect(screen.asked.map(([, payload]) => payload)).toEqual([{ id: 1 }, { id: 3 }]);
});

test('a claimed task keeps its place until its stamp has fallen', () => {
  const panel = screen.push(new PanelRoutine());
  const shown = () => panel.lsRoutine.rows.map((row) => (row.data as Task).id);
  const claimed = () => (panel.lsRoutine.rows[0] as WidgetRoutine).imClaimed.visible;
  kuser.remote.apply({ 'questRoutine.3': [-1] });
  // After a single step the stamp is still falling, so the old order has to stand; the 60 frames
  // below give it time to end.
  screen.game.frames();
  expect([shown(), claimed()]).toEqual([[3, 1, 2], true]);
  screen.game.frames(60);
  expect([shown(), claimed()]).toEqual([[1, 2, 3], false]);
});

test('each chest shows its own state, also when the server has not told of all', () => {
  const panel = screen.push(new PanelRoutine());
  // Chest 2 has no record in this document, so the panel has to fall back on its own entry with
  // progress 0.
  kuser.remote.apply({ aquest: { 1: [-1], 3: [-1], 4: [100] } });
  const { imClaimed1, imClaimed2, imClaimed3, imClaimed4, imDot4 } = panel;
  const shown = [imClaimed1, imClaimed2, imClaimed3, imClaimed4, imDot4].map(({ visible }) => visible);
  expect(shown).toEqual([true, false, true, false, true]);
  screen.tap(panel.gpBox2);
  const [chest] = director.scene.findViews(PanelBox);
  expect([chest.imNoClaim.visible, chest.lsBoxReward.items.length > 0]).toEqual([true, true]);
});

// The cases cover the start, a threshold hit exactly, a point within a section, the last star, and
// more points than the bar can show.
test.each([
  [0, 0],
  [20, 153],
  [30, 202],
  [100, 600],
  [500, 650],
])('%d points light up %d pixels of the bar', (points, width) => {
  expect(widthOf(points, [20, 50, 80, 100])).toBe(width);
});
