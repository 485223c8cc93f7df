/*
 * Takes views through their whole life on a fake game: opening, closing, fitting to the screen,
 * countdowns and reuse from a pool. `Panel` writes its hooks into `heard`, and the callbacks of a
 * test write there too, so most tests compare one list that shows both what happened and in which
 * order. Time passes only by frames that a test asks for. After each test nothing made during it
 * may still be alive.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import type { TweenGroup } from '#engine/display/tweenGroup';
import { describeLive, watchLive } from '#engine/live';
import type { SkinNode } from '#engine/skins/format';
import { Label } from '#engine/text/label';
import { director } from '#framework/director';
import { changeRow } from '#framework/fakeTables';
import { gameCache } from '#framework/pools/gameCache';
import { getServerTime } from '#framework/time/serverTime';
import { DataSource } from '#framework/values/dataSource';
import { FakeGame } from './fakeGame.ts';
import { fetchSingletonView } from './fetchSingletonView.ts';
import { ScaleMode } from './layers.ts';
import { showMessage } from './messages/prompts.ts';
import { View, type ViewConfig } from './view.ts';
import { TimeLeft } from './widgets/timeLeft.ts';

let game: FakeGame;
let heard: unknown[];

class Panel extends View {
  constructor(config: ViewConfig = {}) {
    super(config);
    // A skin brings its own size, which this would overwrite.
    if (!config.skin) this.setSize(400, 300);
  }
  override onOpenFinish(completed?: boolean): void {
    heard.push(['open', completed]);
  }
  override onDestroy(): void {
    heard.push('gone');
  }
}

/**
 * One frame is run after the push, so a view that opens at once has been told so, while a pop-up
 * has just begun to grow.
 */
function open<V extends View>(view: V): V {
  director.scene.push(view);
  game.frames();
  return view;
}

/**
 * Fifty frames make a second, 20 ms each; the frame counts in the tests rest on that.
 */
const seconds = (count: number) => game.frames(count * 50);
const hear = (text: string) => () => heard.push(text);

beforeEach(async () => {
  game = await FakeGame.open();
  heard = [];
  watchLive(true);
});

afterEach(() => {
  game.close();
  showMessage.fill();
  // The list is taken after the game has closed, and compared only when watching is off again.
  const left = describeLive();
  watchLive(false);
  expect(left).toEqual([]);
});

test('a pop-up grows to the size that fits the screen, and shrinks once, however often it is closed', () => {
  const panel = open(new Panel({ scaleMode: ScaleMode.SCALE }));
  panel.byClose(hear('closed'));
  // Growth starts at 0, and a single frame of 20 ms out of 300 has passed.
  expect(panel.scaleX).toBeLessThan(0.2);
  game.settle();
  expect([panel.scaleX, heard.splice(0)]).toEqual([director.UIScale, [['open', undefined]]]);
  panel.close();
  game.frames(8);
  // The shrinking takes 300 ms, 15 frames. Eight before and nine after this second call are enough
  // for one run, but would not be if the call began it anew.
  panel.close();
  expect(panel.scaleX).toBeLessThan(director.UIScale);
  game.frames(9);
  expect([panel.destroyed, heard]).toEqual([true, ['closed', 'gone']]);
});

/**
 * With both sides at 0 the view is tied to the screen's width, and then it is not scaled in or
 * out.
 */
const stretched = { tag: 'skin', props: { left: 0, right: 0, height: 90 } };

// Each case meets a different condition of `opensAtOnce`, so neither way takes an animation.
test.each<[string, ViewConfig]>([
  ['without a scale mode', {}],
  ['as large as the screen', { scaleMode: ScaleMode.FULL_SCREEN }],
  ['across the screen', { scaleMode: ScaleMode.SCALE, skin: stretched }],
  ['that is a fixture', { scaleMode: ScaleMode.SCALE, permanent: true }],
])('a view %s comes and goes at once', (_what, config) => {
  const panel = open(new Panel(config));
  expect(heard.splice(0)).toEqual([['open', undefined]]);
  panel.close();
  game.frames();
  expect(heard).toEqual(['gone']);
});

/**
 * Both groups fade `window` within 200 ms, ten frames. Their ids become the fields `animOpen` and
 * `animClose`, which a view prefers to scaling.
 */
const moving: SkinNode = {
  tag: 'skin',
  props: { width: 400, height: 300 },
  children: [
    { tag: 'group', id: 'window' },
    ...['animOpen', 'animClose'].map((id) => {
      const tweens = [{ part: 'window', steps: [{ to: { alpha: 0 }, ms: 200 }] }];
      return { tag: 'tweenGroup', id, props: { tweens } };
    }),
  ],
};

test('a skin may bring movements of its own; opening is told as cut off when the view goes meanwhile', () => {
  const panel = open(new Panel({ scaleMode: ScaleMode.SCALE, skin: moving }));
  // The scale is there from the first frame, because the skin's own movement takes the place of
  // growing; its end has not been told yet.
  expect([panel.scaleX, heard]).toEqual([director.UIScale, []]);
  game.frames(11);
  expect(heard.splice(0)).toEqual([['open', true]]);
  panel.close();
  // The second call must be ignored: playing the group again would tell the first callback false,
  // and as that is `doClose`, the view would vanish at once.
  panel.close();
  game.frames(5);
  expect(panel.destroyed).toBe(false);
  game.frames(10);
  expect(heard.splice(0)).toEqual(['gone']);

  // The view goes while `animOpen` still plays. `onDestroy` runs before what the view owns is
  // released, so "gone" is heard first and the cut-off opening after it.
  open(new Panel({ skin: moving })).doClose();
  game.frames();
  expect(heard).toEqual(['gone', ['open', false]]);
});

test('who waits for a movement hears once whether it came to its end', () => {
  const panel = open(new Panel({ skin: moving }));
  const control = panel.getTweenGroupControl(panel.animClose as TweenGroup);
  const told = (name: string) => (completed: boolean) => heard.push([name, completed]);
  game.settle();
  heard = [];
  // When this is cut off, its callback plays the group itself.
  control.play(0, () => control.play(0, told('again')));
  // "second" is already in place when the first callback hears false. That callback plays "again",
  // which in turn cuts "second" off, so "second" hears false at once and "again" is the one left
  // to reach the end.
  control.play(0, told('second'));
  expect(heard.splice(0)).toEqual([['second', false]]);
  game.settle();
  expect(heard.splice(0)).toEqual([['again', true]]);
  control.play(0, told('third'));
  control.loop();
  game.settle();
  expect(heard.splice(0)).toEqual([['third', false]]);
  // The loop goes on under this callback, which hears true after one round and is then forgotten.
  control.play(0, told('in a loop'));
  game.settle();
  control.play(0, told('fourth'));
  // Stopping ends the loop and tells the waiting callback false.
  control.stop();
  game.settle();
  expect(heard).toEqual([
    ['in a loop', true],
    ['fourth', false],
  ]);
});

test('a view as large as the design fills the screen, whatever shape that takes', () => {
  const panel = open(
    new Panel({ scaleMode: ScaleMode.AUTO, skin: { tag: 'skin', props: { width: 800, height: 1422 } } }),
  );
  game.settle();
  // The design is 800 wide, so a window of 400 by 600 gives a screen of 800 by 1200. After the
  // first change the view no longer has the size of the design; it must remember that it once had,
  // or it would be scaled instead.
  const sizes = [
    [400, 600],
    [400, 800],
    [400, 700],
  ].map(([width, height]) => {
    game.resize(width, height);
    return [panel.width, panel.height, panel.scaleX];
  });
  expect(sizes).toEqual([
    [800, 1200, 1],
    [800, 1600, 1],
    [800, 1400, 1],
  ]);
});

test('after its creation a view offers one pop-up at most', () => {
  const panel = new Panel();
  panel.byCreate(hear('created'));
  // `push` returns the new length, so this answers true and the third is not asked. The one put
  // before it answers undefined, which lets the next have its turn.
  panel.addInvokeDisplay(() => heard.push('second') > 0);
  panel.addInvokeDisplay(hear('third'));
  panel.addInvokeDisplayAtIndex(() => void heard.push('first'), 0);
  open(panel);
  // Without a scale mode the view has opened before the creation callbacks run.
  expect(heard).toEqual([['open', undefined], 'created', 'first', 'second']);
});

test('what a view took ends with it, and the choice goes to its opener last', () => {
  const [coins, target] = [new DataSource(1), { count: 0 }];
  const panel = open(new Panel({ skin: moving }));
  game.settle();
  heard = [];
  panel.byDestroy(hear('destroyed'));
  panel.setRetCall((choice: string) => heard.push(choice));
  panel.setRetVal('chosen');
  panel.setTimeout(hear('timeout'), null, 100);
  panel.setInterval(hear('interval'), null, 100);
  // Cleared before it is due, so it is not heard even though the view lives on.
  panel.clearTimeout(panel.setTimeout(hear('cleared'), null, 10));
  panel.bind(coins, target, 'count', (count) => count * 2);
  // False leaves out the present value: the first thing heard is the 2 set below.
  panel.bindWithFunc(coins, (count) => heard.push(count), false);
  coins.value = 2;
  expect([target.count, heard.splice(0)]).toEqual([4, [2]]);
  // Timeout and interval were due after 100 ms; the second that follows shows that they ended with
  // the view, and the new value of `coins` reaches neither binding.
  panel.doClose();
  seconds(1);
  coins.value = 3;
  // The return value is handed over by `callLater`, hence after the hook and the destroy
  // callbacks.
  expect([target.count, heard]).toEqual([4, ['gone', 'destroyed', 'chosen']]);
});

test('a countdown starts at the seconds that are left, and goes on below zero until there is another end', () => {
  // The rest is rounded up, so 2.5 seconds are told as 3 at once, and then a number each second.
  const end = new DataSource(getServerTime() + 2500);
  const panel = open(new Panel());
  heard = [];
  panel.bindTimerCountDown(end, (rest) => heard.push(rest));
  seconds(4);
  expect(heard.splice(0)).toEqual([3, 2, 1, 0, -1]);
  end.value = getServerTime() + 1000;
  // An end of 0 is told as -1 a single time; the two seconds after it bring nothing more.
  end.value = 0;
  seconds(2);
  expect(heard).toEqual([1, -1]);
});

test('an activity that is over closes its view and says so; a later countdown replaces the first', () => {
  changeRow('str', 'lbEndCountdown2', { TEXT: '{0} left' });
  const [first, second] = [new Label(), new Label()];
  showMessage.fill((id) => void heard.push(id));
  const panel = open(new Panel());
  panel.registerActTimer(getServerTime() + 9000, first);
  // The null leaves the bare time without the text around it: 3600.5 seconds, rounded up, are
  // 01:00:01. The first label keeps its last text from here on.
  panel.registerActTimer(getServerTime() + 3_600_500, second, null);
  expect([first.text, second.text]).toEqual(['00:00:09 left', '01:00:01']);
  // A format of its own gets the rest in milliseconds, so "1000" stands there after one of the two
  // seconds.
  panel.registerActTimer(getServerTime() + 2000, second, null, true, String);
  seconds(1);
  expect([first.text, second.text, panel.destroyed]).toEqual(['00:00:09 left', '1000', false]);
  heard = [];
  seconds(2);
  // The message comes before the closing, and without a scale mode the view is gone at once.
  expect([heard, panel.destroyed]).toEqual([[4205, 'gone'], true]);
});

test('an activity without end shows no time, nor what stands around it, and is never over', () => {
  const panel = open(new Panel());
  const [frame, label] = [new TimeLeft(), new Label()];
  frame.addChild(label);
  // A negative end means none: the label's frame is hidden with it, and no end is ever reached
  // that would close the view.
  panel.registerActTimer(-1000, label);
  seconds(2);
  expect([frame.visible, panel.destroyed]).toEqual([false, false]);
  // A real end afterwards brings the frame back.
  panel.registerActTimer(getServerTime() + 2000, label, null);
  expect([frame.visible, label.text]).toEqual([true, '00:00:02']);
});

test('a view closes with all who opened it', () => {
  const [first, second] = [open(new Panel()), open(new Panel())];
  // `closeAll` follows this link, so closing the second view reaches the first.
  second.initiator = first;
  second.closeAll();
  game.frames();
  expect([first.destroyed, second.destroyed]).toEqual([true, true]);
});

class Pooled extends Panel {
  constructor() {
    super({ scaleMode: ScaleMode.SCALE });
  }
  /**
   * Having this hook at all is what makes `destroy` keep the view usable rather than take it
   * apart.
   */
  override onReset(...args: number[]): void {
    heard.push(args);
  }
}

test('a view from a pool opens and closes again and again', () => {
  gameCache.register(Pooled, () => new Pooled());
  const views = [1, 2].map((use) => {
    const view = fetchSingletonView(Pooled, use) as Pooled;
    // The second round works only because `destroy` has reset the closing state; otherwise `close`
    // would take the view for one that is still shrinking and do nothing.
    open(view);
    game.settle();
    view.close();
    game.settle();
    // The arguments of the fetch arrive in `onReset` before the view opens, and anew for each use.
    expect([view.parent, heard.splice(0)]).toEqual([null, [[use], ['open', undefined], 'gone']]);
    gameCache.recycle(view);
    return view;
  });
  // Both rounds had the same object, given back in between.
  expect(views[0]).toBe(views[1]);
  gameCache.clear();
});
