/**
 * The words of the skill preview.
 *
 * @namespace preview
 */

/** It lasts 30 seconds at most. */
export const MAX_TICK = 300;
/** in seconds */
export const ONE_TICK = 0.1;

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
