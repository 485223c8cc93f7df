/*
 * Checks the order and lifetime of queued pop-ups through `addAnimation`; the bare import of
 * `animationManage.ts` puts the queue behind it. Each pop-up records its name and its `done` in
 * `shown` and stays open until a test calls that `done`. Nothing opens at once, so tests let time
 * pass before they look. Since the queue outlives a single test, the cleanup ends what is open and
 * lets the rest run out before clock and director are reset.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { clock } from '#engine/clock';
import { ActionFunc, type Done } from '#framework/actions/actionFunc';
import { director, resetDirector } from '#framework/director';
import { clearEventListener, dispatchEvent } from '#framework/events';
import { evtd } from '#framework/evtd';
import { ADPRIORITY, addAnimation } from '#ui/addAnimation';
import './animationManage.ts';

/** What was shown, and how to end it. */
let shown: [name: string, done: Done][];

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['performance'] });
  shown = [];
});

afterEach(() => {
  for (const [, done] of shown) done();
  pass(200);
  clock.reset();
  resetDirector();
  vi.useRealTimers();
});

function pass(ms: number): void {
  // Small steps matter: the clock and the running actions both get a turn every 10 ms, so a chain
  // of short delays can unfold within one call.
  for (let rest = ms; rest > 0; rest -= 10) {
    vi.advanceTimersByTime(10);
    clock.advance();
    director.rootContainer.update();
  }
}

const pop = (name: string, priority: ADPRIORITY, global = true) =>
  addAnimation(new ActionFunc((done) => shown.push([name, done])), priority, global);

const names = () => shown.map(([name]) => name);

/** Ends what is on the screen and gives what comes then. */
function next(): string {
  shown.at(-1)?.[1]();
  pass(50);
  return names().at(-1) ?? '';
}

test('pop-ups of one moment come one after another, the most important first', () => {
  pop('unlock', ADPRIORITY.ONE);
  pop('reward', ADPRIORITY.FIVE);
  pass(50);
  pop('level 2', ADPRIORITY.FOUR);
  pop('level 3', ADPRIORITY.FOUR);
  // After 50 ms the queue is still collecting, so the pop-ups added now are sorted together with
  // the earlier ones. Equal priorities keep the order in which they were added.
  expect(names()).toEqual([]);
  pass(100);
  expect(names()).toEqual(['reward']);
  expect([next(), next(), next()]).toEqual(['level 2', 'level 3', 'unlock']);
});

test('what comes while others are shown waits for all of them, and the queue begins anew when it was empty', () => {
  pop('a', ADPRIORITY.ONE);
  pop('b', ADPRIORITY.ONE);
  pass(150);
  pop('late', ADPRIORITY.SIX);
  pass(150);
  // 'late' has the highest priority, yet it comes after 'b', because the running batch is finished
  // first.
  expect([next(), next()]).toEqual(['b', 'late']);
  next();
  pop('new', ADPRIORITY.ONE);
  pass(150);
  expect(names().at(-1)).toBe('new');
});

test('what still waits at the logout is not shown to the next player', () => {
  pop('reward', ADPRIORITY.FIVE);
  pop('level 2', ADPRIORITY.FOUR);
  pass(150);
  dispatchEvent(evtd.LOGOUT);
  clearEventListener();
  // Ending the pop-up that was open at the logout brings up nothing: 'level 2' is gone, and the
  // last name is still the old one.
  expect(next()).toBe('reward'); // it closes with its scene
  pop('level 1', ADPRIORITY.FOUR);
  pass(150);
  expect(names()).toEqual(['reward', 'level 1']);
});

test('a pop-up that cannot open holds up nobody', () => {
  const broken = () => {
    throw new Error('no such row');
  };
  // The action throws when it starts and so never calls its `done`; the queue has to move on
  // without it.
  addAnimation(new ActionFunc(broken), ADPRIORITY.FIVE, true);
  pass(150);
  pop('later', ADPRIORITY.ONE);
  pass(150);
  expect(names()).toEqual(['later']);
});

test('with its scene a queue ends, unless it is global', () => {
  const scene = (name: string) => Object.assign(director, { scene: { name } });
  scene('old');
  pop('here', ADPRIORITY.ONE, false);
  pop('waiting', ADPRIORITY.ONE, false);
  pop('anywhere', ADPRIORITY.ONE);
  pop('still', ADPRIORITY.ONE);
  pass(150);
  scene('new');
  pass(50);
  // Both queues have one pop-up open, as the scene's queue and the global one run side by side.
  // Ending both brings only 'still'; 'waiting' went with its scene. The copy keeps the loop to
  // those open now, should a `done` add to `shown`.
  for (const [, done] of shown.slice()) done();
  pass(50);
  expect(names()).toEqual(['here', 'anywhere', 'still']);
});
