/** Who and what waits on the layers of each stage. */
import { itemIds } from '#framework/def/items';
import type { CellState } from '#modes/maze/records';
import { Cell, type CellRow } from '#modes/maze/rows';
import type { ItemCount } from '#ui/rows/items';
import { heroNamed } from '../../cast.ts';
import { hourly, teamPower } from '../../curves.ts';
import { lineUp } from '../../fights/lineUp.ts';
import { mazeArmyId, runeSandId, soldierIds } from '../../ids.ts';
import { boards } from './boards.ts';

const { ITEM_ARMOR_STUFF, ITEM_GOLD, ITEM_HERO_EXP, ITEM_HERO_SOUL } = itemIds;

/** Runes are worn from this level on: what feeds them has no use before. */
const RUNES = 35;

export interface Stage {
  /** whom it is made for */
  level: number;
  /** of each layer */
  boards: number[];
  master: string;
  captains: string[];
}

// Who stands there

const [GUARD, CAPTAIN, MASTER] = [0.45, 0.62, 0.8];
const LEADER = 1.4;
const TEAM = 5;

function troop(leader: number, level: number, strength: number, turn: number) {
  const share = (teamPower(level) * strength) / (TEAM - 1 + LEADER);
  return lineUp(
    Array.from({ length: TEAM }, (_, i) => ({
      heroId: i ? soldierIds[(turn + i) % soldierIds.length] : leader,
      level,
      star: i ? 0 : Math.floor(level / 10),
      isBoss: i ? undefined : 1,
      power: Math.round(share * (i ? 1 : LEADER)),
    })),
  );
}

// What lies there

/** By kind of cell, in turn. A run of however many layers brings an hour and a half of loot, most of it behind their masters. */
function lootAt(level: number, layers: number): Partial<Record<Cell, ItemCount[][]>> {
  const { gold, heroExp } = hourly(level);
  const golden = (hours: number): ItemCount => [ITEM_GOLD, Math.round((gold * hours) / layers)];
  const learned = (hours: number): ItemCount => [ITEM_HERO_EXP, Math.round((heroExp * hours) / layers)];
  return {
    [Cell.ITEMS]: [[golden(0.04)], [learned(0.04)]],
    [Cell.GUARD]: [[golden(0.03)], [learned(0.03)]],
    [Cell.CAPTAIN]: [[golden(0.03), learned(0.03)]],
    [Cell.MASTER]: [[golden(0.05), learned(0.05)]],
    [Cell.BOX]: [[golden(0.08)], [learned(0.08)]],
    [Cell.MASTER_BOX]: [
      [level < RUNES ? [ITEM_ARMOR_STUFF, Math.ceil(3 / layers)] : [runeSandId(1), 1]],
      [[ITEM_HERO_SOUL, 1]],
    ],
  };
}

/** The layer as he finds it: the state of each of its cells, and who stands there. */
export function layerOf(maze: number, stage: number, layer: number, { level, boards: ids, master, captains }: Stage) {
  const cells = Object.values(boards[ids[layer - 1]]).flatMap((row) => Object.values(row));
  const loot = lootAt(level, ids.length);
  const armies: Record<number, ReturnType<typeof troop>> = {};
  const map: Record<string, Record<string, CellState>> = {};
  const seen = new Map<Cell, number>();
  const stand = (leader: number, strength: number, turn: number): number => {
    const id = mazeArmyId(maze, stage, layer, Object.keys(armies).length);
    armies[id] = troop(leader, level, strength, turn);
    return id;
  };
  const bossArmy = stand(heroNamed(master), MASTER, layer);
  const armyAt = ({ type }: CellRow, turn: number): number | undefined => {
    if (type === Cell.MASTER) return bossArmy;
    if (type === Cell.GUARD) return stand(soldierIds[(turn + layer) % soldierIds.length], GUARD, turn);
    if (type === Cell.CAPTAIN) return stand(heroNamed(captains[turn % captains.length]), CAPTAIN, turn);
    return undefined;
  };
  for (const cell of cells) {
    const turn = seen.get(cell.type) ?? 0;
    const army = armyAt(cell, turn);
    const things = loot[cell.type];
    // all four quarters are one
    const isDone = cell.type === Cell.MASTER && cell.bossPos !== 2;
    const resources = things && !isDone ? Object.fromEntries(things[turn % things.length]) : undefined;
    if (!isDone) seen.set(cell.type, turn + 1);
    if (!army && !resources) continue;
    map[cell.row] ??= {};
    map[cell.row][cell.col] = { ...(army && { army }), ...(resources && { resources }) };
  }
  return { row: { type: maze, stage, bossArmy, map }, armies };
}
