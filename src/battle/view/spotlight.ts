/** The field darkens around somebody who does something great, and everything but him stands still. */
import type { Box } from '#engine/display/box';
import { BitmapLabel } from '#engine/text/bitmapLabel';
import { removeTweens, tween } from '#engine/tween';
import { warn } from '#framework/log';
import { sortChildren } from '#ui/sortChildren';
import type { BattleActor } from '../contracts/actor.ts';
import type { LayerSet, Layers } from './layers.ts';

const GROWN = 1.2;
const DARKNESS = 0.6;
const DARKENS_MS = 120;

interface Lit {
  actor: BattleActor;
  scale: { x: number; y: number };
}

export class Spotlight {
  private lit: Lit[] = [];
  private rest = 0;
  private isOn = false;

  constructor(
    private readonly layers: Layers,
    /** new effects go into these layers */
    private readonly use: (set: LayerSet) => void,
  ) {}

  get active(): boolean {
    return this.isOn;
  }

  /** False: there is one already. */
  begin(actors: readonly BattleActor[], seconds: number): boolean {
    if (this.isOn) {
      warn('Mulitple setPreAnim');
      return false;
    }
    const { layers } = this;
    this.isOn = true;
    this.rest = seconds;
    layers.mask.visible = true;
    tween(layers.mask).set({ alpha: 0 }).to({ alpha: DARKNESS }, DARKENS_MS);
    this.use(layers.lit);
    this.leaveNumbers();
    this.lit = [...new Set(actors)].flatMap((actor) => this.lift(actor));
    sortChildren(layers.lit[2]);
    return true;
  }

  /** What was lost before stays in the dark, and does not hide who stands in the light. */
  private leaveNumbers(): void {
    const { gui, plain } = this.layers;
    plain[4].addChild(...gui.children.filter((child) => child instanceof BitmapLabel));
  }

  private lift(actor: BattleActor): Lit[] {
    const { display } = actor;
    if (!display?.parent) return [];
    const scale = { x: display.scaleX, y: display.scaleY };
    this.layers.lit[2].addChild(display);
    actor.reparentVFX();
    display.scaleX = scale.x * GROWN;
    display.scaleY = scale.y * GROWN;
    return [{ actor, scale }];
  }

  /** True when its time is over. */
  update(seconds: number): boolean {
    if (!this.isOn) return false;
    this.rest -= seconds;
    return this.rest <= 0;
  }

  end(): void {
    const { layers, lit } = this;
    this.isOn = false;
    this.lit = [];
    this.leave();
    layers.mask.visible = false;
    this.use(layers.plain);
    for (const { actor, scale } of lit) this.lower(actor.display, actor, scale);
  }

  /** Also when the view goes in the middle of it. */
  leave(): void {
    removeTweens(this.layers.mask);
  }

  private lower(display: Box | undefined, actor: BattleActor, scale: Lit['scale']): void {
    if (!display?.parent) return;
    this.layers.plain[2].addChild(display);
    actor.reparentVFX();
    display.scaleX = scale.x;
    display.scaleY = scale.y;
  }
}
