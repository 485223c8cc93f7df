/** @namespace cnm */
import { director } from '#framework/director';
import type { Cinematic } from './cinematic.ts';
import { Frame } from './frame.ts';

/** A named part of a script: main frames one after the other, each with others that begin beside it. */
export class Clip {
  readonly id: string;
  readonly frames: Frame[] = [];
  /** by the main frame with which they begin */
  readonly parFrame = new Map<string, Frame[]>();
  loop = 1;
  leftLoop = 0;
  isPlay = false;
  nextFrameId = 0;
  /** seconds; none when the next frame waits for the end of this one */
  nextFrameTime: number | undefined;
  currFrame: Frame | undefined;

  constructor(
    readonly cinematic: Cinematic,
    element: Element,
  ) {
    this.id = element.getAttribute('id') ?? '';
    for (const child of element.children) {
      if (child.tagName === 'frame') this.frames.push(new Frame(cinematic, child));
      else if (child.tagName === 'parFrame') this.addParallel(new Frame(cinematic, child));
    }
  }

  get name(): string {
    return this.id;
  }

  private addParallel(frame: Frame): void {
    if (!frame.id) return;
    const others = this.parFrame.get(frame.id);
    if (others) others.push(frame);
    else this.parFrame.set(frame.id, [frame]);
  }

  /** Below 1 for ever. */
  play(loop = 1): void {
    this.loop = loop;
    this.leftLoop = loop > 0 ? loop : Number.POSITIVE_INFINITY;
    this.nextPass();
  }

  stop(): void {
    this.isPlay = false;
  }

  update(): void {
    if (!this.isPlay) return;
    if (this.nextFrameTime === undefined) {
      if (!this.currFrame?.isPlay) this.nextFrame();
      return;
    }
    this.nextFrameTime -= director.tickSec;
    if (this.nextFrameTime <= 0) this.nextFrame();
  }

  private nextPass(): void {
    this.isPlay = this.leftLoop > 0;
    if (!this.isPlay) {
      this.cinematic.clipFinish();
      return;
    }
    this.leftLoop--;
    this.nextFrameTime = 0;
    this.nextFrameId = 0;
    this.currFrame = undefined;
  }

  private nextFrame(): void {
    const frame = this.frames[this.nextFrameId];
    if (!frame) {
      this.nextPass();
      return;
    }
    this.currFrame = frame;
    this.nextFrameId++;
    this.nextFrameTime = this.frames[this.nextFrameId]?.time;
    frame.play();
    for (const other of this.parFrame.get(frame.id ?? '') ?? []) other.play();
  }
}
