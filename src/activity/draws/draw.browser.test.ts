/*
 * Plays draws against a fake screen, where the test itself holds both callbacks: the one that
 * takes the server's answer and the one that ends the animation. Each case then checks two things
 * together, how many reward pop-ups are open and whether the draw is still busy. The last test
 * runs lights over a ring of cells, frame by frame.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { director } from '#framework/director';
import { Inventory } from '#items/bag/inventory';
import { PanelAlertReward } from '#items/rewards/panelAlertReward';
import { FakeScreen } from '#player/fakeScreen';
import { View } from '#ui/view';
import { Draw, type DrawReply } from './draw.ts';
import { eased, ring, runLight, slowing } from './runLight.ts';

let screen: FakeScreen;
let page: View;
let draw: Draw;
let answer: ((reply: DrawReply) => unknown) | undefined;
let end: (() => void) | undefined;

beforeEach(async () => {
  screen = await FakeScreen.open({}, { 'inventory.Inventory': Inventory });
  page = screen.push(new View({ skin: 'PanelRule' }));
  draw = new Draw(page);
  answer = end = undefined;
});
afterEach(() => screen.close());

/**
 * By default the animation only stores its `done`, so it lasts until the test calls `end`.
 * Whatever is in `more` replaces the defaults, since it is spread last.
 */
const begin = (play: (reply: DrawReply, done: () => void) => unknown = (_reply, done) => (end = done), more = {}) =>
  draw.begin({
    ask(done) {
      answer = done;
      return true;
    },
    play,
    ...more,
  });
const won = (): DrawReply => ({ code: 0, reward: [[1, 50]] });
const popUps = () => {
  screen.game.settle();
  return [...director.scene.findViews(PanelAlertReward)].length;
};

test('one draw at a time, from the tap to the pop-up', () => {
  begin();
  const first = answer;
  // The draw is busy, so this returns before it asks, and `answer` is still the callback of the
  // first one.
  begin();
  expect([answer, draw.busy.value]).toEqual([first, true]);
  const reply = won();
  answer?.(reply);
  // The reward has been taken out of the reply and is held back until the animation ends.
  expect([reply.reward, popUps(), draw.busy.value]).toEqual([undefined, 0, true]);
  end?.();
  // A second end must not open a second pop-up.
  end?.();
  expect([popUps(), draw.busy.value]).toEqual([1, false]);
});

function play(how?: Parameters<typeof begin>[0]): void {
  begin(how);
  answer?.(won());
}

/**
 * Leaving the stage frees the draw and marks it as over, so the late `end` changes nothing. The
 * reward still appears, once.
 */
function closeInTheMiddle(): void {
  play();
  page.close();
  screen.game.settle();
  end?.();
}

/**
 * The throw keeps the outcome from counting as played, and the draw then ends itself.
 */
const broken = () => {
  throw new Error('no such cell');
};

test.each<[string, number, () => unknown]>([
  ['he cannot pay', 0, () => begin(undefined, { may: () => false })],
  ['nothing was sent', 0, () => begin(undefined, { ask: () => false })],
  ['the outcome has no place', 1, () => play(() => false)],
  ['the animation fails', 1, () => play(broken)],
  ['the page closes in the middle', 1, closeInTheMiddle],
])('the next one can begin when %s', (_case, shown, act) => {
  act();
  expect([popUps(), draw.busy.value]).toEqual([shown, false]);
});

test('after a refusal or a cut line the next one can begin', () => {
  begin();
  answer?.({ code: 104 });
  expect([popUps(), draw.busy.value]).toEqual([0, false]);
});

test('a light takes each cell in turn, ends on the last one, and can be hurried', () => {
  // From 10 to 3 in a ring of 12 is 5 steps, and two rounds add 24: with the start, 30 cells, the
  // last being (10 + 29) % 12 = 3.
  for (const pace of [eased(2000, 'cubicInOut'), slowing(40, 150)]) {
    const seen: number[] = [];
    let isDone = false;
    runLight(page, { path: ring(12, 10, 3, 2), pace, light: (cell) => seen.push(cell), done: () => (isDone = true) });
    // The limit lets a light that never finishes fail the test instead of hanging it.
    for (let frame = 0; frame < 1000 && !isDone; frame++) screen.game.frames();
    expect(seen).toEqual(Array.from({ length: 30 }, (_, i) => (10 + i) % 12));
  }
  const ends: unknown[] = [];
  const skip = runLight(page, {
    path: ring(12, 0, 7),
    pace: eased(2000, 'quadInOut'),
    light: (cell, isLast) => ends.push([cell, isLast]),
    done: () => ends.push('done'),
  });
  // No frame has passed, so the skip jumps straight to cell 7. The second skip and the 200 frames
  // find the timer gone.
  skip();
  skip();
  screen.game.frames(200);
  expect(ends).toEqual([[7, true], 'done']);
});
