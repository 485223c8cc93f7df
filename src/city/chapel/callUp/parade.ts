/**
 * Captives step before the lamp, one after the other. They move by their own places, which no layout has to work out
 * again; their box is a point on the floor.
 */
import type { Box } from '#engine/display/box';
import type { Group } from '#engine/display/group';
import { removeTweens, tween } from '#engine/tween';
import { sameValue } from '#framework/values/equal';
import { emptyBox } from '#ui/emptyBox';
import { WidgetChapelHero } from './widgetChapelHero.ts';

const WALK = 1000;
const STAY = 3000;
const POP = 180;
/** Beside the stage, and a little behind it. */
const FAR = { y: -20, scaleX: 0.8, scaleY: 0.8 };
const SIDE = 600;
const FRONT = { x: 0, y: 0, scaleX: 1, scaleY: 1 };

export class Parade {
  private heroes: readonly number[] = [];
  private index = 0;
  private shown?: WidgetChapelHero;

  constructor(private readonly floor: Group) {}

  /** The same heroes go on as they are. */
  show(heroes: readonly number[]): void {
    // An empty list gets past this check: the field starts out empty as well, and the first call
    // must still put up the empty camp.
    if (heroes.length && sameValue(heroes, this.heroes)) return;
    const wasEmpty = !this.heroes.length;
    this.heroes = heroes;
    // The empty camp goes at once, while a captive in front is only halted, so that next() can
    // lead him off.
    if (!heroes.length || wasEmpty) this.clear();
    else this.halt();
    if (heroes.length) this.next();
    else this.add().setEmpty();
  }

  clear(): void {
    // Goes through the children because those walking off are no longer in shown. Tweens end
    // first: the chain of the one in front would otherwise call next() and fill the floor again.
    for (const figure of this.floor.children as Box[]) stand(figure as WidgetChapelHero);
    emptyBox(this.floor);
    this.shown = undefined;
  }

  private halt(): void {
    if (this.shown) stand(this.shown);
  }

  private add(): WidgetChapelHero {
    const figure = new WidgetChapelHero();
    Object.assign(figure, { anchorX: figure.width / 2, anchorY: figure.height });
    return this.floor.addChild(figure);
  }

  private next(): void {
    const { shown, heroes } = this;
    if (shown) leave(shown);
    // The place outlives a change of list, and the remainder keeps it in range: from 4, a new list
    // of two goes on at 5 % 2 = 1.
    this.index = (this.index + 1) % heroes.length;
    const figure = this.add();
    const { gpTalk } = figure;
    this.shown = figure;
    figure.setHero(heroes[this.index]);
    gpTalk.visible = false;
    // He is put at the far left before his tween is made. With several captives the next follows
    // after 1000 + 3000 = 4000; a single one stays in front.
    const steps = tween(Object.assign(figure, { x: -SIDE, ...FAR }))
      .to(FRONT, WALK, 'cubicInOut')
      .call(() => {
        Object.assign(gpTalk, { visible: true, scaleX: 0, scaleY: 0 });
        tween(gpTalk).to({ scaleX: 1, scaleY: 1 }, POP, 'backOut');
      });
    if (heroes.length > 1) steps.wait(STAY).call(() => this.next());
  }
}

function stand(figure: WidgetChapelHero): void {
  // gpTalk is tweened as a target of its own, so stopping the figure alone would leave it growing.
  removeTweens(figure);
  removeTweens(figure.gpTalk);
}

function leave(figure: WidgetChapelHero): void {
  stand(figure);
  figure.gpTalk.visible = false;
  tween(figure)
    .to({ x: SIDE, ...FAR }, WALK, 'cubicInOut')
    .call(() => figure.destroy({ children: true }));
}
