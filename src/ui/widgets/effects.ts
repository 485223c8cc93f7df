/**
 * Short effects that a skin describes and code sets off.
 *
 * @namespace misc
 */
import { Component } from '#engine/display/component';
import type { Parts } from '#engine/skins/parts';
import { noop } from '#framework/helpers/shared';
import { ViewAgent } from '../viewAgent.ts';

/** The words of the new year, by number from 1. */
export const IMSCR_NEWYEAR_TEXT = [
  null,
  'act_text_01_png',
  'act_text_02_png',
  'act_text_03_png',
  'act_text_04_png',
] as const;

export interface TweenFlower extends Parts<'TweenFlower'> {}

/** A flower that opens and shows what came out. */
export class TweenFlower extends Component {
  constructor(
    private readonly autoPlay = false,
    private readonly done: () => unknown = noop,
  ) {
    super('TweenFlower');
  }

  protected override skinned(): void {
    this.setCb(this.done);
    if (this.autoPlay) this.tgBorn.play();
  }

  /** Is called each time the flower has opened. */
  setCb(call: () => unknown): void {
    this.tgBorn.on('complete', call);
  }

  changeResultImg(image: string): void {
    this.imResult.source = image;
  }
}

export interface Unlock extends Parts<'Unlock'> {}

/** A lock that springs open, with its middle on the position. */
export class Unlock extends Component {
  readonly agent = new ViewAgent(this);

  constructor(position: { x: number; y: number } | null = null) {
    super('Unlock');
    this.eventMode = 'none';
    this.anchorX = this.width / 2;
    this.anchorY = this.height / 2;
    if (position) this.position.set(position.x, position.y);
  }

  unlock(done: () => unknown = noop): void {
    this.agent.getTweenGroupControl(this.animUnlock).play(0, done);
  }
}

export interface WidgetNewYear extends Parts<'WidgetNewYear'> {}

export class WidgetNewYear extends Component {
  constructor() {
    super('WidgetNewYear');
    this.eventMode = 'none';
  }

  protected override enterStage(): void {
    this.tween.play();
  }

  protected override leaveStage(): void {
    this.tween.stop();
  }
}
