/**
 * What the renderer can stand: many copies of one picture, each view with another way to move them.
 *
 * @namespace ktest
 */
import { type Container, Sprite } from 'pixi.js';
import { loadedTexture } from '#engine/resources/resources';
import { director } from '#framework/director';
import { Z } from '../layers.ts';
import { View } from '../view.ts';
import { type Edge, grow, type Moving, move, setOff } from './movement.ts';
import { FRAME, Img1, Img2, Img6 } from './movingItems.ts';

const COUNT = 70;
/**
 * Degrees a second, so a full turn takes two seconds.
 */
const TURN = 180;

type Item = Container & Moving;

/**
 * Subclasses fill `items` through `add` when they are created; from then on each update hands
 * every item to `step` with the time passed. The size is set in the constructor because `add` and
 * `move` use the view itself as the area.
 */
export abstract class TestView<I extends Container = Item> extends View {
  protected readonly items: I[] = [];

  constructor() {
    super({ zOrder: Z.PANEL });
    this.setSize(director.width - 100, director.height - 200);
  }

  protected add(count: number, make: () => I): void {
    for (let i = 0; i < count; i++) {
      const item = this.addChild(make());
      // This writes a velocity even on items whose type has none, such as plain sprites, hence the
      // cast. Views that only turn or scale their items keep the random place and ignore the
      // velocity.
      setOff(item as I & Moving, this);
      this.items.push(item);
    }
  }

  override onUpdate(): void {
    for (const item of this.items) this.step(item, director.tickSec);
  }

  protected abstract step(item: I, seconds: number): void;
}

export class TestView1 extends TestView {
  override onCreate(): void {
    this.add(COUNT, () => new Img1());
  }

  protected step(item: Item, seconds: number): void {
    move(item, seconds, this);
  }
}

/**
 * The opacity tells which edge was hit last. In a corner `move` reports left or right first, so
 * top or bottom decides: upper left ends at 0.3.
 */
const ALPHA: Record<Edge, number> = { left: 0.7, right: 1, top: 0.3, bottom: 0.5 };

export class TestView2 extends TestView {
  override onCreate(): void {
    this.add(COUNT, () => new Img2());
  }

  protected step(item: Item, seconds: number): void {
    move(item, seconds, this, (edge) => {
      item.alpha = ALPHA[edge];
    });
  }
}

export class TestView3 extends TestView {
  override onCreate(): void {
    this.add(COUNT, () => new Img1());
  }

  protected step(item: Item, seconds: number): void {
    item.angle += TURN * seconds;
  }
}

export class TestView4 extends TestView {
  override onCreate(): void {
    this.add(COUNT, () => new Img1());
  }

  protected step(item: Item, seconds: number): void {
    // From 1 the scale reaches 2 after half a second, then starts over at 0.1. Reading `x` is
    // enough, as `set` with one number changes both axes.
    item.scale.set(grow(item.scale.x, seconds));
  }
}

/** Plain pictures of the engine, without a layout. */
export class TestView5 extends TestView<Sprite> {
  override onCreate(): void {
    this.add(COUNT, () => new Sprite(loadedTexture(FRAME)));
  }

  protected step(item: Sprite, seconds: number): void {
    item.scale.set(grow(item.scale.x, seconds));
    item.angle += TURN * seconds;
  }
}

export class TestView6 extends TestView {
  override onCreate(): void {
    // The masked items are added first, so the plain ones are drawn over them.
    this.add(10, () => new Img6());
    this.add(20, () => new Img1());
  }

  protected step(item: Item, seconds: number): void {
    move(item, seconds, this);
  }
}
