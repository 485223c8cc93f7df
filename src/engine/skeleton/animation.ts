import type { AnimationData, ArmatureData } from './data.ts';

/** Tells what happened: the animation's name, and for `frameEvent` the event's name before it. */
export type Notify = (event: 'complete' | 'loopComplete' | 'frameEvent', ...names: string[]) => unknown;

/** One playback of an animation. */
export class AnimationState {
  /** frames into the present round */
  frame: number;
  playing = true;
  private ended = 0;

  constructor(
    readonly data: AnimationData,
    private readonly frameRate: number,
    /** rounds to play; 0 for ever */
    readonly playTimes: number,
    readonly group: string,
    frame: number,
  ) {
    this.frame = Math.max(0, Math.min(frame, data.duration));
  }

  get name(): string {
    return this.data.name;
  }

  /** Seconds into the present round. */
  get currentTime(): number {
    return this.frame / this.frameRate;
  }

  /** Whether all its rounds have been played. */
  get isCompleted(): boolean {
    return this.playTimes > 0 && this.ended >= this.playTimes;
  }

  /** What listeners do meanwhile may end this playback. */
  advance(seconds: number, notify: Notify): void {
    const { name, duration, events } = this.data;
    let rest = seconds * this.frameRate;
    while (this.playing && rest > 0) {
      const from = this.frame;
      const to = Math.min(from + rest, duration);
      rest -= to - from;
      this.frame = to;
      for (const event of events) {
        const due = event.frame >= from && (event.frame < to || to === duration);
        if (due && this.playing) notify('frameEvent', event.name, name);
      }
      if (to < duration || !this.playing) return;
      this.ended++;
      if (this.isCompleted) this.playing = false;
      else this.frame = 0;
      notify(this.isCompleted ? 'complete' : 'loopComplete', name);
    }
  }
}

/** What an armature plays. A frame beyond the animation counts as its nearest; an unknown name changes nothing. */
export class Animation {
  timeScale = 1;
  /** the latest playback that did not run beside others; stays when it has ended */
  lastState: AnimationState | undefined;
  states: AnimationState[] = [];

  constructor(
    private readonly armature: ArmatureData,
    private readonly notify: Notify,
    /** the picture is out of date */
    private readonly changed: () => void,
  ) {}

  get names(): string[] {
    return [...this.armature.animations.keys()];
  }

  has(name: string): boolean {
    return this.armature.animations.has(name);
  }

  get isPlaying(): boolean {
    for (const state of this.states) if (state.playing) return true;
    return false;
  }

  /** Plays an animation from its start instead of all others. 0 times is for ever; without a number the skeleton decides. */
  play(name: string, times?: number): AnimationState | undefined {
    return this.begin(name, 0, times);
  }

  gotoAndPlay(name: string, frame: number, times?: number): AnimationState | undefined {
    return this.begin(name, frame, times);
  }

  /** Plays from a moment in seconds, such as another playback's `currentTime`. */
  playFrom(name: string, seconds: number, times?: number): AnimationState | undefined {
    return this.begin(name, seconds * this.armature.frameRate, times);
  }

  gotoAndStop(name: string, frame: number): AnimationState | undefined {
    const state = this.begin(name, frame);
    this.stop();
    return state;
  }

  /** Plays an animation beside the others; only what the same group played before ends. */
  playBeside(name: string, group: string, times?: number): AnimationState | undefined {
    return this.begin(name, 0, times, group);
  }

  /** Everything stands still as it is. */
  stop(): void {
    for (const state of this.states) state.playing = false;
  }

  advance(seconds: number): void {
    for (const state of this.states) state.advance(seconds * this.timeScale, this.notify);
  }

  private begin(name: string, frame: number, times?: number, group?: string): AnimationState | undefined {
    const data = this.armature.animations.get(name);
    if (!data) return undefined;
    const beside = (state: AnimationState) => group !== undefined && state.group !== group;
    for (const state of this.states) if (!beside(state)) state.playing = false;
    const { frameRate } = this.armature;
    const state = new AnimationState(data, frameRate, times ?? data.playTimes, group ?? '', frame);
    this.states = [...this.states.filter(beside), state];
    if (group === undefined) this.lastState = state;
    this.changed();
    return state;
  }
}
