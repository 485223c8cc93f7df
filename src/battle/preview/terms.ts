/**
 * The words of the skill preview.
 *
 * @namespace preview
 */

/** It lasts 30 seconds at most. */
export const MAX_TICK = 300;
/** in seconds */
export const ONE_TICK = 0.1;

/** How long a way takes. Without a speed it would be for ever, so it takes no time. */
export const ticksFor = (distance: number, velo: number): number =>
  velo > 0 ? Math.round(distance / velo / ONE_TICK) : 0;

export enum Camp {
  Attack,
  Defend,
}

export enum BuffState {
  noactive,
  active,
}

/** `actived`: it has hit, and flies back. */
export enum ProjectileState {
  noactive,
  active,
  actived,
}

export enum EffectState {
  noactive,
  active,
}

export enum PreviewAction {
  DEAD = -1,
  IDLE,
  Move,
  SpellSkill = 4,
  SpellingSkill,
}
