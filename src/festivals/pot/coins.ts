/** The coins that lie in the cauldron: they pile up from its bottom, in a circle. */
import type { Box } from '#engine/display/box';
import { Image } from '#engine/display/image';
import { removeTweens, tween } from '#engine/tween';

/** More have no room: they are thrown in, and gone. */
const MOST = 92;
const RADIUS = 95;
const EACH = 2;
const SIZE = 44;
/** They fall from here, in so many milliseconds for each pixel. */
const ABOVE = -150;
const SLOWNESS = 3;
const SPREAD = 100;
const RIM = { y: -RADIUS, half: 50 };

const between = (half: number): number => (2 * Math.random() - 1) * half;

export function getXy(index: number): { x: number; y: number } {
  if (index >= MOST) return { x: between(RIM.half), y: RIM.y };
  const y = RADIUS - EACH * index;
  return { x: between(Math.sqrt(RADIUS ** 2 - y ** 2)), y };
}

export class Coins {
  constructor(private readonly box: Box) {}

  private add(source: string, { x, y }: { x: number; y: number }): Image {
    const [left, top] = [x - SIZE / 2, y - SIZE / 2];
    const coin = Object.assign(new Image(), { source, x: left, y: top, width: SIZE, height: SIZE });
    return this.box.addChild(coin);
  }

  lay(count: number, source: string): void {
    this.keep(0);
    for (let i = 0; i < Math.min(count, MOST); i++) this.add(source, getXy(i));
  }

  /** The uppermost ones are gone. */
  keep(count: number): void {
    const { children } = this.box;
    while (children.length > Math.min(count, MOST)) {
      const [coin] = children.slice(-1);
      removeTweens(coin);
      coin.destroy();
    }
  }

  /** So many more, beyond those that are in it. */
  drop(from: number, count: number, source: string): void {
    const last = Math.min(from + count, Math.max(from, MOST) + MOST);
    for (let i = from; i < last; i++) {
      const place = getXy(i);
      const coin = this.add(source, { x: place.x, y: ABOVE });
      const falls = tween(coin)
        .wait(Math.random() * SPREAD)
        .to({ y: place.y - SIZE / 2 }, SLOWNESS * (place.y - ABOVE), 'quadIn');
      if (i >= MOST) falls.call(() => coin.destroy());
    }
  }

  stop(): void {
    for (const coin of this.box.children) removeTweens(coin);
  }
}
