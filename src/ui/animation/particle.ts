/** How a particle sets off and moves. */
import { degToRad } from '#framework/geometry/angles';
import { type Point, vec2 } from '#framework/geometry/vec2';
import { nlerp } from '#framework/helpers/numbers';
import { randomFloat } from '#framework/helpers/random';

type Range = readonly [from: number, to: number];

/** What every particle has in common. A range of start values is drawn from; one over the life time is walked through. */
export interface ParticleLook {
  begin?: Point;
  /** how far the beginnings lie apart at most */
  beginDither?: Point;
  /** degrees: 0 is to the right, 90 up */
  ivAngle?: Range;
  /** pixels per second */
  ivScale?: Range;
  /** seconds */
  life?: Range;
  /** over the life time */
  alpha?: Range;
  /** degrees per second */
  spin?: Range;
  /** over the life time */
  scale?: Range;
  /** pixels per second squared */
  gravity?: Point;
  /** the point of the picture that stands on the particle's place */
  anchor?: Point;
}

/** What a particle needs of its picture. */
interface Picture extends Point {
  anchorX: number;
  anchorY: number;
  scaleX: number;
  scaleY: number;
  alpha: number;
  angle: number;
}

export interface Particle<P extends Picture = Picture> {
  display: P;
  pos: vec2;
  /** pixels per second */
  velo: vec2;
  /** seconds */
  life: number;
  age: number;
  /** degrees per second */
  spin: number;
}

const draw = ([from, to]: Range): number => randomFloat(from, to);

/** Gives a particle its start values. What the look leaves open stays as it was. */
export function throwParticle(particle: Particle, look: ParticleLook): void {
  const { display, pos, velo } = particle;
  const { anchor, begin, beginDither, ivAngle, ivScale, life, alpha, spin, scale } = look;
  if (anchor) Object.assign(display, { anchorX: anchor.x, anchorY: anchor.y });
  if (begin) vec2.fromObjectOut(begin, pos);
  if (begin && beginDither) {
    const half = { x: beginDither.x / 2, y: beginDither.y / 2 };
    pos.set(pos.x + randomFloat(-half.x, half.x), pos.y + randomFloat(-half.y, half.y));
  }
  if (ivAngle) {
    vec2.fromAngleOut(-degToRad(draw(ivAngle)), velo);
    if (ivScale) vec2.scaleOut(velo, draw(ivScale), velo);
  }
  if (life) particle.life = draw(life);
  particle.age = 0;
  if (alpha) display.alpha = alpha[0];
  if (spin) particle.spin = draw(spin);
  if (scale) Object.assign(display, { scaleX: scale[0], scaleY: scale[0] });
}

/** Moves it on by so many seconds. False when its life is over. */
export function moveParticle(particle: Particle, { alpha, scale, gravity }: ParticleLook, seconds: number): boolean {
  const { display, pos, velo, life, spin } = particle;
  particle.age += seconds;
  if (particle.age > life) return false;
  const t = particle.age / life;
  if (alpha) display.alpha = nlerp(...alpha, t);
  if (scale) display.scaleX = display.scaleY = nlerp(...scale, t);
  if (spin) display.angle += spin * seconds;
  pos.set(pos.x + velo.x * seconds, pos.y + velo.y * seconds);
  if (gravity) velo.set(velo.x + gravity.x * seconds, velo.y + gravity.y * seconds);
  vec2.toPointOut(pos, display);
  return true;
}
