/**
 * Throws pictures, such as coins and dust. It lives in an entity container and works while it is in there:
 *
 *     const coins = new ParticleEmitter({ container: this.gpPe, sources: ['item_0014_png'], max: 18, duration: 0, … });
 *     director.scene.container.addEntity(coins);
 *     coins.start();
 *
 * @namespace kstd
 */
import type { Box } from '#engine/display/box';
import { Image } from '#engine/display/image';
import { director } from '#framework/director';
import { Entity } from '#framework/entities/entity';
import { vec2 } from '#framework/geometry/vec2';
import { randomPick } from '#framework/helpers/random';
import { type Particle as Moving, moveParticle, type ParticleLook, throwParticle } from './particle.ts';

export type Particle = Moving<Image>;

export interface ParticleConfig extends ParticleLook {
  container: Box;
  /** pictures; each new particle takes one of them for good */
  sources: readonly string[];
  /** how many there are after a burst */
  max: number;
  /** seconds of emission; 0 is a burst at the start */
  duration: number;
  /** particles per second of emission */
  rate: number;
}

export class ParticleEmitter extends Entity {
  private running = false;
  private autoFinish = false;
  private timer = 0;
  /** particles that are due, the last one in part */
  private due = 0;
  private alive: Particle[] = [];
  /** empty between two frames */
  private spare: Particle[] = [];
  private dead: Particle[] = [];

  constructor(protected readonly config: ParticleConfig) {
    super();
  }

  get isRunning(): boolean {
    return this.running;
  }

  /** With `autoFinish` it leaves its container when the last particle has gone. */
  start(autoFinish = true): void {
    this.autoFinish = autoFinish;
    const { duration, max } = this.config;
    if (duration) {
      this.running = true;
      this.timer = 0;
      this.due = 0;
    } else for (let missing = max - this.alive.length; missing > 0; missing--) this.emit();
  }

  /** Emits no more; what flies lives on. */
  stop(): void {
    this.running = false;
    this.timer = 0;
  }

  /** Takes away what flies. */
  clear(): void {
    for (const particle of this.alive) this.bury(particle);
    this.alive.length = 0;
  }

  /** A particle with new start values, for who places it. */
  fetch(): Particle {
    const particle = this.dead.pop() ?? this.make();
    throwParticle(particle, this.config);
    return particle;
  }

  /** Lets a particle fly. */
  load(particle: Particle): void {
    const { display, pos } = particle;
    vec2.toPointOut(pos, display);
    this.config.container.addChild(display);
    this.alive.push(particle);
  }

  /** Moves a particle on. False when its life is over. */
  protected step(particle: Particle, seconds: number): boolean {
    return moveParticle(particle, this.config, seconds);
  }

  protected override onCreate(): void {}

  protected override onUpdate(): void {
    const { alive, spare } = this;
    const seconds = director.tickSec;
    if (alive.length) {
      for (const particle of alive) {
        if (this.step(particle, seconds)) spare.push(particle);
        else this.bury(particle);
      }
      alive.length = 0;
      this.alive = spare;
      this.spare = alive;
    } else if (!this.running && this.autoFinish) this.finish();
    if (this.running) this.advance(seconds);
  }

  protected override onDestroy(): void {
    this.clear();
    for (const { display } of this.dead) display.destroy();
    this.dead = [];
  }

  /** The frame in which the time runs out still emits. */
  private advance(seconds: number): void {
    const { duration, rate } = this.config;
    this.timer += seconds;
    if (this.timer > duration) this.running = false;
    for (this.due += rate * seconds; this.due >= 1; this.due--) this.emit();
  }

  private emit(): void {
    this.load(this.fetch());
  }

  private make(): Particle {
    const display = new Image();
    display.source = randomPick(this.config.sources);
    display.inLayout = false;
    return { display, pos: new vec2(), velo: new vec2(), life: 0, age: 0, spin: 0 };
  }

  private bury(particle: Particle): void {
    particle.display.removeFromParent();
    this.dead.push(particle);
  }
}
