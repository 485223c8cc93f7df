/*
 * Drives the view stack of a scene through a fake game and checks draw order, mask, closing,
 * music, events and resizing. Small view classes stand for panels, and their class names are what
 * `drawn` prints and what the scene files them under. The helpers `open` and `close` queue a
 * change and then run frames, because the scene applies pushes and pops in its own step. Each test
 * starts with a new game whose base view is a `City`.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { SecondFinger } from '#engine/secondFinger';
import { TextInput } from '#engine/text/textInput';
import type { Touch } from '#engine/touch';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { addEventListener, clearEventListener } from '#framework/events';
import { appendToConsole, consoleCreated } from '#framework/log';
import { sound } from '#framework/sound';
import { FakeBase, FakeGame } from './fakeGame.ts';
import { ScaleMode, Z } from './layers.ts';
import { View, type ViewConfig } from './view.ts';

/** Each has a name of its own, as panels have. */
class Panel extends View {
  constructor(config: ViewConfig = {}) {
    super(config);
    this.setSize(400, 300);
  }
}
class Shop extends Panel {}
class Bag extends Panel {}
class Alert extends Panel {
  /**
   * `config` is spread last, so a test can override the layer or the mask; whatever it leaves out
   * keeps these defaults.
   */
  constructor(config: ViewConfig = {}) {
    super({ zOrder: Z.POP, mask: true, ...config });
  }
}
class Bar extends Panel {
  constructor() {
    super({ zOrder: Z.FLOAT, permanent: true });
  }
}
/** As large as the screen, but told only to fit it. */
class Wide extends Panel {
  constructor() {
    super({ scaleMode: ScaleMode.AUTO });
    this.setSize(800, 1422);
    this.resize();
  }
}
class City extends FakeBase {}

const full = { scaleMode: ScaleMode.FULL_SCREEN };

let game: FakeGame;

/**
 * A push is merely queued, so a frame has to run before the view is on the stack.
 */
function open<V extends View>(view: V): V {
  director.scene.push(view);
  game.frames();
  return view;
}

/**
 * Settling, rather than running a frame, also waits for views that shrink before they go.
 */
function close(view: View): void {
  view.close();
  game.settle();
}

/** What is drawn, the lowest first; hidden views stand in brackets. */
function drawn(): string {
  // Reads the children as they stand after sorting. The mask is told by identity, and is missing
  // from the text while no view asks for it, since the scene then takes it off the display.
  const { display, mask } = director.scene;
  const names = display.children.map((child) => {
    const name = child === mask ? 'mask' : child.constructor.name;
    return child.visible ? name : `(${name})`;
  });
  return names.join(' ');
}

beforeEach(async () => {
  game = await FakeGame.open(() => new City());
});

// Listeners, ports and spies belong to modules and not to the game, so they would reach into the
// next test if they were left.
afterEach(() => {
  game.close();
  clearEventListener();
  consoleCreated.fill();
  appendToConsole.fill();
  vi.restoreAllMocks();
});

const masked = { mask: true };

// The views come as functions because the table is evaluated before `beforeEach` has opened a
// game. In the second row, if Shop has tail 2 and Bag 3, the mask gets 2.5 on the same layer and
// so lands between them.
test.each<[string, () => View[], string, string]>([
  ['the later of two on one layer is above', () => [new Shop(), new Bag()], 'City Shop Bag', 'Bag'],
  ['the mask serves the later of two', () => [new Shop(masked), new Bag(masked)], 'City Shop mask Bag', 'Bag'],
  ['the mask serves the higher layer', () => [new Alert(), new Bag(masked)], 'City Bag mask Alert', 'Alert'],
  ['a full-screen view hides what is below', () => [new Shop(), new Bag(full)], '(City) (Shop) Bag', 'Bag'],
  ['what lies above it is seen', () => [new Shop(full), new Bag()], '(City) Shop Bag', 'Bag'],
  ['fixtures stay, and are never on top', () => [new Bar(), new Bag(full)], '(City) Bag Bar', 'Bag'],
  ['a large one that only fits hides nothing', () => [new Wide()], 'City Wide', 'Wide'],
])('%s', (_what, views, order, top) => {
  const opened = views().map(open);
  expect([drawn(), director.scene.topViewName]).toEqual([order, top]);
  // Closing the views one by one must also bring a hidden City back and remove the mask. Bar goes
  // too: `permanent` spares it from `closeAllPanel`, not from its own `close`.
  for (const view of opened.reverse()) close(view);
  expect([drawn(), director.scene.topViewName]).toEqual(['City', 'City']);
});

test('the mask goes to the next view that asks for it, and a tap on it closes only who allows that', () => {
  const shop = open(new Shop({ ...masked, tapOutsideClose: true }));
  const bag = open(new Bag(masked));
  // Stays uncalled to the end, which shows that the mask swallows the taps that land on it.
  const city = vi.fn();
  director.scene.baseView.on('pointertap', city);
  // The mask now serves Bag, which does not allow this, so nothing closes even though Shop below
  // would.
  game.tap(10, 10);
  game.settle();
  expect(drawn()).toBe('City Shop mask Bag');
  close(bag);
  expect(drawn()).toBe('City mask Shop');
  // This point is on Shop itself and not on the mask.
  game.tap(400, 600);
  game.settle();
  expect(drawn()).toBe('City mask Shop');
  game.tap(10, 10);
  game.settle();
  expect([drawn(), shop.destroyed, city.mock.calls]).toEqual(['City', true, []]);
});

test('views come and go in the steps of the scene', () => {
  const steps: string[] = [];
  const step = (name: string) => () => void steps.push(`${name} ${drawn()}`);
  const shop = new Shop();
  shop.onCreate = () => {
    director.scene.push(new Alert());
    step('created')();
  };
  shop.onUpdate = step('updated');
  director.scene.push(shop);
  expect(drawn()).toBe('City');
  // In the first frame Shop is added and its `onCreate` queues Alert, which misses the batch of
  // pushes already under way. In the second, views update before pushes are applied, so Shop's
  // update still sees no Alert; then Alert comes in with its mask.
  game.frames(2);
  expect(steps).toEqual(['created City Shop', 'updated City Shop']);
  expect(drawn()).toBe('City Shop mask Alert');
});

test('two taps in one frame open a window once; the tutorial taps within the tap of the player', () => {
  const { baseView } = director.scene;
  baseView.on('pointertap', () => director.scene.push(new Shop()));
  const { canvas } = game.screen.stage.renderer;
  const touch = { clientX: 5, clientY: 5, pointerId: 1, isPrimary: true, pointerType: 'touch', bubbles: true };
  // Both taps are sent without a frame between them, so the scene still remembers the first one.
  // As that has left a push waiting, the second is stopped before it can queue another Shop.
  for (const type of ['pointerdown', 'pointerup', 'pointerdown', 'pointerup']) {
    canvas.dispatchEvent(new PointerEvent(type, touch));
  }
  game.frames();
  expect(drawn()).toBe('City Shop');
  const finger = new SecondFinger();
  const led = vi.fn();
  const target = director.scene.findViews(Shop)[0];
  target.on('pointertap', led);
  // The earlier listener is still there and queues a second Shop first, so the finger taps while a
  // push is waiting. The scene would stop a player's tap in that state, but lets negative pointer
  // ids pass.
  baseView.on('pointertap', (touch: Touch) => {
    finger.press(touch, target);
    finger.tap(target);
  });
  game.tap(10, 10);
  expect(led).toHaveBeenCalledOnce();
});

test('a view that is closed twice goes once', () => {
  const lines: string[] = [];
  consoleCreated.fill(() => true);
  appendToConsole.fill((text) => lines.push(text));
  const shop = open(new Shop());
  const gone = vi.spyOn(shop, 'onDestroy');
  // Both calls queue a pop. The first destroys the view and takes it off the list; the second no
  // longer finds it and leaves a warning.
  shop.close();
  shop.close();
  game.frames();
  expect(gone).toHaveBeenCalledOnce();
  expect(lines).toContain('[WARN]scene.removeView: view not found in viewList.');
});

test('of views that exclude each other the last one stays', () => {
  const only = { excludeKey: 'bag', scaleMode: ScaleMode.SCALE };
  open(new Bag(only));
  const second = open(new Shop(only));
  expect(drawn()).toBe('City Bag Shop'); // the first one still shrinks
  game.settle();
  expect(drawn()).toBe('City Shop');
  open(new Alert(only));
  game.settle();
  expect([drawn(), second.destroyed]).toEqual(['City mask Alert', true]);
});

test('a view that has several keys in common with the next one closes once', () => {
  // Shop holds both keys when Bag arrives. The holders are gathered in a set, so Shop is in it
  // once and gets one `close`.
  const keys = { ...full, excludeKey: ['panel', 'hero'] };
  const closed = vi.fn();
  open(new Shop(keys)).byClose(closed);
  open(new Bag(keys));
  expect(closed).toHaveBeenCalledOnce();
});

test('all panels can be closed at once', () => {
  // Shop and Alert are to go. The others each have a reason to stay: a layer not above `Z.BASE2`,
  // `permanent`, or `guide`.
  const views = [new Shop(full), new Bag({ zOrder: Z.BASE2 }), new Bar(), new Alert(), new Bag({ guide: true })];
  for (const view of views) open(view);
  director.scene.closeAllPanel();
  game.settle();
  expect(drawn()).toBe('City Bag Bag Bar');
});

test('a new top view brings its music and is announced, unless it is one of the same kind', () => {
  const music: (number | string)[] = [];
  vi.spyOn(sound, 'play').mockImplementation((id) => void music.push(id));
  vi.spyOn(sound, 'stopMusic').mockImplementation(() => void music.push('silence'));
  const events: unknown[] = [];
  addEventListener(def.TOP_FULL_VIEW_CHANGE, (view?: View) => events.push(view?.constructor.name));
  addEventListener(def.TOP_VIEW_CHANGE, () => events.push(director.scene.topViewName));

  open(new Shop(full));
  const bag = open(new Bag({ ...full, sound: 7 }));
  // The top view's class name stays Bag, so neither sound 8 nor an event follows, nor when the
  // first Bag closes below it.
  open(new Bag({ ...full, sound: 8 }));
  close(bag);
  open(new Alert());
  open(new Shop({ ...full, zOrder: Z.TOP, sound: -1 }));
  expect(music).toEqual([100020, 7, 'silence']);
  // The events come in pairs, the topmost full-screen view and then the top view. Alert gives Bag
  // and Alert, because Bag still fills the screen below it; not being full-screen and naming no
  // sound, Alert leaves the music alone.
  expect(events).toEqual(['Shop', 'Shop', 'Bag', 'Bag', 'Bag', 'Alert', 'Shop', 'Shop']);
});

test('a view on another layer takes its new place, and the screen its new size', () => {
  const shop = open(new Shop());
  open(new Bag(full));
  shop.zOrder = Z.POP;
  game.frames();
  expect(drawn()).toBe('(City) Bag Shop');
  game.resize(400, 800);
  // A page of 400 by 800 is twice as high as wide, so a width of 800 gives 1600. Shop, now on top,
  // is not full-screen and keeps its 300.
  expect([director.height, director.scene.display.height, director.scene.topView?.height]).toEqual([1600, 1600, 300]);
  expect(director.scene.findLastView(Bag)?.height).toBe(1600);
});

test('what is on its way when the screen changes comes in the new size', () => {
  const bag = new Bag(full);
  director.changeScene(new City(), true);
  game.resize(400, 800);
  // The scene fits a view again as it adds it, so Bag gets the new height although it was built
  // before the change.
  open(bag);
  expect([director.scene.display.height, bag.height, bag.y]).toEqual([1600, 1600, 0]);
});

test('typing ends when another view comes over the field, but not for a bar', () => {
  const shop = open(new Shop());
  const input = shop.addChild(Object.assign(new TextInput(), { width: 200, height: 40 }));
  game.frames();
  input.focus();
  // Fixtures are left out when the top view is chosen, so Shop stays on top and its field keeps
  // the focus. Alert does take that place, and the field is blurred.
  open(new Bar());
  expect(TextInput.typing).toBe(input);
  open(new Alert());
  expect([TextInput.typing, document.querySelector('input')]).toEqual([undefined, null]);
});
