/**
 * What falls out of dead enemies. Still to be written: nothing falls yet.
 *
 * @namespace vis
 */
import type { Box } from '#engine/display/box';
import type { ItemCount } from '#ui/util/items';
import type { BattleActor } from '../contracts/actor.ts';

/** A dying figure lets it fall. */
export function dropLoot(_actor: BattleActor, _rewards: readonly ItemCount[]): void {}

/** Where all of it flies to in the end; without a target it fades. The view clears it when it is destroyed. */
export function setLootFly(_target?: Box | null, _dx = 0, _dy = 0, _layer?: Box): void {}
