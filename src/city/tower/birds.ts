/** Pairs of cranes that cross the sky, again and again. */
import type { Box } from '#engine/display/box';
import { removeTweens, tween } from '#engine/tween';
import type { Point } from '#framework/geometry/vec2';
import { randomInt } from '#framework/helpers/random';
import { Armature } from '#ui/animation/armature';
import type { View } from '#ui/view';

const SECOND = { after: 200, dx: 30, dy: 50 };
const PAUSE = [5000, 7000] as const;
/** the share of the way on which they are seen whole */
const BRIGHT = 0.9;

export class Birds {
  private readonly flying = new Set<Armature>();
  private readonly middle: Point;

  /** The timers are the view's, and end with it. */
  constructor(
    private readonly sky: Box,
    private readonly begin: Point,
    private readonly end: Point,
    private readonly view: View,
  ) {
    this.middle = { x: begin.x + BRIGHT * (end.x - begin.x), y: begin.y + BRIGHT * (end.y - begin.y) };
    this.sendPair();
  }

  private sendPair(): void {
    this.send('bird_1', 0, 0);
    this.view.setTimeout(this.send, this, SECOND.after, 'bird_2', SECOND.dx, SECOND.dy);
    this.view.setTimeout(this.sendPair, this, randomInt(...PAUSE));
  }

  private send(name: string, dx: number, dy: number): void {
    const bird = new Armature(name);
    const { begin, middle, end } = this;
    bird.play('fly', 0);
    Object.assign(bird, { x: begin.x + dx, y: begin.y + dy, alpha: 0 });
    if (end.x < begin.x) bird.contentScaleX = -1;
    this.sky.addChild(bird);
    this.flying.add(bird);
    tween(bird).to({ alpha: 1 }, 200);
    tween(bird)
      .to({ x: middle.x, y: middle.y }, 2000)
      .to({ x: end.x, y: end.y, alpha: 0 }, 400)
      .call(() => {
        this.flying.delete(bird);
        bird.destroy({ children: true });
      });
  }

  /** Those in the air stop where they are. */
  stop(): void {
    for (const bird of this.flying) removeTweens(bird);
  }
}
