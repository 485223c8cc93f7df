import type { Animation } from '#engine/skeleton/animation';

/** A name, or a place in the skeleton's list of animations. */
export type AnimationId = string | number;

/** What a figure plays. It can be told before the figure is there, and during a pause. */
export class Motion {
  current: AnimationId | undefined;

  private figure: Animation | undefined;
  private speed = 1;
  /** 0 is for ever */
  private times = 1;
  /** where the animation is to stand when the figure comes; 0: it plays */
  private stopFrame = 0;
  private pauses = 0;
  /** what the last `resume` has to do */
  private goOn: (() => unknown) | undefined;

  get timeScale(): number {
    return this.speed;
  }
  set timeScale(speed: number) {
    this.speed = speed;
    if (this.figure) this.figure.timeScale = speed;
  }

  /** The figure has come, or gone. */
  use(figure: Animation | undefined): void {
    this.figure = figure;
    if (!figure) return;
    figure.timeScale = this.speed;
    if (this.pauses) this.goOn = this.start;
    else this.start();
  }

  play(anim: string, loop: number, frame: number): void {
    this.begin(anim, loop);
    if (this.pauses) this.goOn = this.start;
    else this.figure?.gotoAndPlay(anim, frame, this.times);
  }

  playId(index: number, loop: number): void {
    this.begin(index, loop);
    this.start();
    this.goOn = this.start;
  }

  stop(): void {
    this.goOn = undefined;
    this.figure?.stop();
  }

  stopAt(anim: string, frame: number): void {
    this.current = anim;
    this.goOn = undefined;
    if (this.figure) this.figure.gotoAndStop(anim, frame);
    else this.stopFrame = frame;
  }

  pause(): void {
    const { figure } = this;
    if (this.pauses++ || !figure) return;
    const { lastState: state } = figure;
    this.goOn = state?.playing ? () => figure.playFrom(state.name, state.currentTime, this.times) : undefined;
    figure.stop();
  }

  /** What had ended or stood still before the pause stays so. */
  resume(): void {
    if (!this.pauses || --this.pauses || !this.figure) return;
    this.goOn?.();
    this.goOn = undefined;
  }

  private begin(anim: AnimationId, loop: number): void {
    this.current = anim;
    this.times = Math.max(loop, 0);
    this.stopFrame = 0;
    this.goOn = undefined;
  }

  /** Plays the current animation from its beginning, or shows the frame that was asked for. */
  private start(): void {
    const { figure, current, stopFrame } = this;
    if (!figure || current === undefined) return;
    const name = typeof current === 'number' ? figure.names[current] : current;
    if (stopFrame) figure.gotoAndStop(name, stopFrame);
    else figure.play(name, this.times);
    this.stopFrame = 0;
  }
}
