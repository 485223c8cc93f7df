/**
 * What the others ask of the view that shows a fight (view/sceneBattle.ts).
 *
 * @namespace battle
 */
import type { Box } from '#engine/display/box';
import type { Group } from '#engine/display/group';
import { port } from '#engine/port';
import type { EntityContainer } from '#framework/entities/entityContainer';
import type { Point, vec2 } from '#framework/geometry/vec2';
import type { DataSource } from '#framework/values/dataSource';
import type { ItemCount } from '#ui/rows/items';
import type { View } from '#ui/view';
import type { BattleActor, BattleVFX } from './actor.ts';
import type { BattleArmy } from './army.ts';
import type { RunningBattle } from './battle.ts';
import type { BattleUnit } from './unit.ts';

/** The screen on which loot falls, whose timers end with it. */
export interface LootTimers {
  setTimeOut<A extends unknown[]>(call: (...args: A) => unknown, self: unknown, delay: number, ...args: A): number;
}

/**
 * `battle.SceneBattle`. Two containers update what moves:
 * - `container` here holds armies, units, figures, effects, missiles and the fight with its clock. A spotlight stops it.
 * - `director.scene.container` holds bars, dust and loot, which go on.
 */
export interface BattleView extends View {
  readonly container: EntityContainer;
  readonly world: BattleWorld;
  /** ground marks and dust, figures, effects, effects above those */
  readonly layerBase: Group;
  readonly layerUnit: Group;
  readonly layerVFX: Group;
  readonly layerVFX2: Group;
  /** numbers, names, bars: above the dark of a spotlight */
  readonly layerGUI: Group;
  /** the four layers of the moment, from 1: a spotlight has its own */
  readonly vfxLayers: readonly (Group | undefined)[];
  /** a running figure kicks up dust */
  readonly dirt: { run(pos: Point): void };
  readonly guiScale: number;

  /** the fight sets it when it is created and takes it away when it is destroyed */
  battle: RunningBattle | null;
  attackArmy: BattleArmy | null;
  defendArmy: BattleArmy | null;
  readonly totalDamage: DataSource<number>;

  // the fight asks
  updateScale(): void;
  onBattleUnitDead(unit: BattleUnit): void;
  onRecruitEnd(unit: BattleUnit): void;

  // units ask
  /** Darkens the field around the figures for so many seconds and stops everything; the caller resumes his own figure. */
  setPreAnim(actors: readonly BattleActor[], seconds: number): void;

  // figures ask
  addVFX(vfxId: number, pos?: vec2): BattleVFX;

  // loot asks
  /** lets it fall in its own way */
  readonly dropManager?: { dropLoot(owner: LootTimers, actor: BattleActor, rewards: readonly ItemCount[]): void };
  readonly lootCount: number;
  addLootFly(display: Box): void;
  removeLootFly(display: Box): void;
  /** True when the view keeps the icon that has arrived. */
  onLootFly(display: Box, itemId: number, count: number): boolean;
}

/** `util.TileWorld2`. */
export interface BattleWorld extends Box {
  /** everything of the fight, in coordinates of the battlefield */
  readonly content: Group;
  readonly camera: { readonly position: vec2; readonly scale: number };
  /** Effects ask for it; in seconds. */
  scheduleShock(delay: number, duration: number): void;
}

/** Battlefields of views that are no battle views, such as the skirmish below the player's way. */
export const fieldOf = new WeakMap<object, BattleView>();

/** The battle view that is on the screen. Its class fills it; tests may, too. */
export const currentSceneBattle = port((): BattleView | undefined => undefined);
