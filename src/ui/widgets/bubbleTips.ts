/**
 * Bubbles with a hint.
 *
 * @namespace misc
 */
import { widget } from '#engine/skins/skinned';
import { removeTweens, tween } from '#engine/tween';
import { table } from '#framework/table';
import { MClip } from '../animation/mclip.ts';
import { ViewAgent } from '../viewAgent.ts';

/** A figure of the battle; the battle adds its members. */
export interface ModelRow {
  id: number;
  /** what its pictures are called */
  atlas: string;
}

declare module '#framework/tables' {
  interface Tables {
    model: ModelRow;
  }
}

/** Row of "model" that says the hint. */
const SPEAKER = 9;
const AGAIN_MS = 15_000;
const SHOWN = { top: -45, alpha: 1, scaleX: 1, scaleY: 1 };
const HIDDEN = { top: 50, alpha: 0, scaleX: 0, scaleY: 0 };

/** A bubble that stays. */
export class BubbleTipsBase extends widget('BubbleTips1') {
  /** Where 0 is given the place is that of the skin. */
  constructor(text: string, top = 0, left = 0, bgScale = 1) {
    super();
    if (top) this.top = top;
    if (left) this.left = left;
    this.eventMode = 'none';
    this.lbTips.text = text;
    if (bgScale) this.imBg.scaleX = bgScale;
  }
}

/** A bubble that pops up for a while, again and again. */
export class BubbleTips extends widget('BubbleTips') {
  readonly agent = new ViewAgent(this);

  constructor(text: string, top = 0, right = 0, bgScale = 1) {
    super();
    if (top) this.top = top;
    if (right) this.right = right;
    Object.assign(this, { alpha: 0, scaleX: 0, scaleY: 0, eventMode: 'none' });
    this.lbTips.text = text;
    if (bgScale) this.imBg.scaleX = bgScale;
    const speaker = this.gpMclip.addChild(new MClip('idle-1', table.get('model', SPEAKER).atlas));
    Object.assign(speaker, { x: 40, y: 38, scaleX: -0.5, scaleY: 0.5 });
  }

  onCreate(): void {
    this.popUp();
    this.agent.setInterval(this.popUp, this, AGAIN_MS);
  }

  private popUp(): void {
    removeTweens(this);
    tween<BubbleTips>(this).wait(1000).to(SHOWN, 200).wait(3000).to(HIDDEN, 200);
  }

  onDestroy(): void {
    removeTweens(this);
  }
}
