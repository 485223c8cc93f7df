/**
 * Short effects that a skin describes and code sets off.
 *
 * @namespace misc
 */
import { widget } from '#engine/skins/skinned';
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

/** A flower that opens and shows what came out. */
export class TweenFlower extends widget('TweenFlower') {
  constructor(
    private readonly autoPlay = false,
    private readonly done: () => unknown = noop,
  ) {
    super();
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

/** A lock that springs open, with its middle on the position. */
export class Unlock extends widget('Unlock') {
  readonly agent = new ViewAgent(this);

  constructor(position: { x: number; y: number } | null = null) {
    super();
    this.eventMode = 'none';
    this.anchorX = this.width / 2;
    this.anchorY = this.height / 2;
    if (position) this.position.set(position.x, position.y);
  }

  unlock(done: () => unknown = noop): void {
    this.agent.getTweenGroupControl(this.animUnlock).play(0, done);
  }
}

export class WidgetNewYear extends widget('WidgetNewYear') {
  constructor() {
    super();
    this.eventMode = 'none';
  }

  protected override enterStage(): void {
    this.tween.play();
  }

  protected override leaveStage(): void {
    this.tween.stop();
  }
}
