/** What the others ask of a figure on the battlefield (actor/actor.ts), and of the effects that it wears. */
import type { Box } from '#engine/display/box';
import type { Entity } from '#framework/entities/entity';
import type { vec2 } from '#framework/geometry/vec2';
import type { Armature } from '#ui/animation/armature';
import type { ItemCount } from '#ui/rows/items';
import type { ModelRow } from '#ui/widgets/bubbleTips';
import type { VfxRow } from '../rows.ts';
import type { ActCallback, BattleUnit } from './unit.ts';

/** What it is doing; also static members of `battle.Actor`, as are the next two. */
export const ActorAct = {
  ACT_IDLE: 0,
  ACT_ANIM: 1,
  ACT_MOVE: 2,
  ACT_FOLLOW: 3,
  ACT_ATTACK: 4,
  ACT_DEAD: 5,
  ACT_HITBACK: 6,
  ACT_BREAK: 7,
} as const;

export const ActorAnim = {
  ANIM_IDLE: 'idle',
  ANIM_RUN: 'run',
  ANIM_RUSH: 'rush',
  ANIM_ATTACK: 'Attack1',
  ANIM_SKILL: 'Attack2',
  ANIM_PLAY: 'Play',
  ANIM_DIE: 'die',
  ANIM_ATTACKED: 'attacked',
} as const;

export const DieStyle = { DIE_FALL: 1, DIE_BACK: 2, DIE_FLY: 3, DIE_HERO: 4 } as const;

/** `battle.Actor`. Its unit makes it and tells it what to show; it decides nothing about the fight. */
export interface BattleActor extends Entity {
  readonly unit: BattleUnit | null;
  /** row of "model" */
  readonly cdata: ModelRow;
  readonly vPos: vec2;
  readonly vDir: vec2;
  direction: vec2;
  /** pixels of the battlefield, from the feet to the head */
  readonly height: number;
  readonly display: Armature | undefined;
  readonly dead: boolean;
  /** how many aim at it */
  targetedCount: number;
  timeScale: number;
  autoIdle: boolean;
  readonly animEnd: boolean;
  readonly currAct: number;
  readonly actDone: boolean;
  /** pixels a second */
  readonly velo: number;
  /** by which missiles scale where they start */
  fixScale: number;

  // its unit asks
  setPos(pos: vec2, dir: vec2): void;
  setVelo(velo: number): void;
  setIdle(): void;
  setAnim(name: string, loop?: number, autoIdle?: boolean): void;
  /** Runs to its place in the unit and on with it. */
  setFollow(offset?: vec2): void;
  setAttack(): void;
  setHitBack(): void;
  /** `loot` falls out of it. It finishes itself when it has gone. */
  setDead(style: number, loot?: readonly ItemCount[]): void;

  // units and events ask
  /** Nothing comes back for texts, outside of a battle view, and before there is a figure. */
  addVFX(vfxId: number, source?: BattleActor | null, tag?: string): BattleVFX | undefined;
  getVFXsByTag(tag?: string): readonly BattleVFX[];
  removeVFXByTag(tag: string): void;

  // the view asks, when a spotlight lifts the figure above the dark and puts it back
  reparentVFX(): void;

  // recruits and others that belong to no unit
  setMove(pos: vec2, dir: vec2, callback?: ActCallback): void;
}

/** `util.VFX` (skill/vfx.ts). The view makes it with `addVFX` and puts it on the layer that its row names. */
export interface BattleVFX extends Entity {
  readonly cdata: VfxRow;
  readonly display: Box;
  /** Before it starts. */
  setDir(dir: vec2): void;
  timeScale: number;
}
