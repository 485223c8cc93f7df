import type { Container } from 'pixi.js';
import { type Clock, clock } from '../clock.ts';
import { released, taken } from '../live.ts';
import type { Armature } from './armature.ts';

/** Moves the armatures that are in it with the time of the engine. */
export class SkeletonClock {
  private readonly list: Armature[] = [];
  /** those that this step moves; listeners may add and remove meanwhile */
  private readonly moving: Armature[] = [];
  private time = 0;

  constructor(private readonly engine: Clock = clock) {}

  get armatures(): readonly Armature[] {
    return this.list;
  }

  has(armature: Armature): boolean {
    return this.list.includes(armature);
  }

  add(armature: Armature): void {
    if (this.has(armature)) return;
    taken('armature', armature);
    if (!this.list.length) this.time = this.engine.now();
    this.list.push(armature);
    armature.once('destroyed', this.remove, this);
    this.engine.startTick(this.follow, this);
  }

  remove(armature: Container): void {
    const at = this.list.indexOf(armature as Armature);
    if (at < 0) return;
    released(armature);
    armature.off('destroyed', this.remove, this);
    this.list.splice(at, 1);
    if (!this.list.length) this.engine.stopTick(this.follow, this);
  }

  /** Moves every armature on by so many seconds. */
  advance(seconds: number): void {
    const { list, moving } = this;
    moving.length = 0;
    for (const armature of list) moving.push(armature);
    for (const armature of moving) if (this.has(armature)) armature.advance(seconds);
  }

  private follow(time: number): void {
    const ms = time - this.time;
    this.time = time;
    if (ms > 0) this.advance(ms / 1000);
  }
}
