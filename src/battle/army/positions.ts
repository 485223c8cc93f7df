/**
 * Where armies stand on the screen, and everybody in them.
 *
 * @namespace battle
 */
import { type Point, vec2 } from '#framework/geometry/vec2';
import type { BattlePos } from '../contracts/battle.ts';
import { FDIST, getArmyForm, getDir, getNdir, getNormalizedDir } from '../unit/geometry.ts';

type Place = readonly [x: number, y: number];

/** By side and place in the formation. */
const five: readonly Place[][] = [
  [
    [237, 556],
    [237, 324],
    [98, 672],
    [98, 440],
    [98, 214],
  ],
  [
    [563, 556],
    [563, 324],
    [702, 672],
    [702, 440],
    [702, 210],
  ],
];

const ten: readonly Place[][] = [
  [
    [275, 387],
    [275, 185],
    [121, 506],
    [118, 284],
    [118, 81],
    [280, 977],
    [280, 780],
    [122, 1106],
    [122, 885],
    [122, 676],
  ],
  [
    [868, 378],
    [868, 179],
    [1020, 504],
    [1020, 286],
    [1018, 80],
    [868, 978],
    [868, 778],
    [1018, 1104],
    [1020, 884],
    [1018, 677],
  ],
];

const points = (sides: readonly Place[][]): Readonly<vec2>[][] =>
  sides.map((side) => side.map(([x, y]) => Object.freeze(new vec2(x, y))));

export const ArmyPos = points(five);
export const Army10V10Pos = points(ten);

/** The middle of a side, and how far from it everybody stands. */
function layoutOf(side: readonly Point[]) {
  const sum = side.reduce<vec2>((total, place) => vec2.addOut(total, place, total), new vec2());
  const centre = Object.freeze(vec2.scale(sum, 1 / side.length));
  return { centre, offsets: side.map((place) => Object.freeze(vec2.sub(place, centre))) };
}

const layouts = { five: ArmyPos.map(layoutOf), ten: Army10V10Pos.map(layoutOf) };

/** Who faces right stands as attackers do. */
const sideOf = (ndir: number): number => (ndir === 0 || ndir === 3 ? 0 : 1);

export const getArmyForm2 = (ndir: number, pos: number): Readonly<vec2> => layouts.five[sideOf(ndir)].offsets[pos];
export const getArmyBattlePos = (ndir: number): Readonly<vec2> => layouts.five[sideOf(ndir)].centre;
export const getArmy10V10Form = (ndir: number, pos: number): Readonly<vec2> => layouts.ten[sideOf(ndir)].offsets[pos];
export const getArmy10V10BattlePos = (ndir: number): Readonly<vec2> => layouts.ten[sideOf(ndir)].centre;

const facing = (centre: (ndir: number) => Readonly<vec2>): BattlePos => {
  const [attackDir, defendDir] = [new vec2(1, 0), new vec2(-1, 0)];
  return {
    origin: new vec2(400, 330),
    attackDir,
    attackPos: centre(getNdir(attackDir)).copy(),
    defendDir,
    defendPos: centre(getNdir(defendDir)).copy(),
  };
};

/** Five against five. */
export const batttlePosConst = (): BattlePos => facing(getArmyBattlePos);
export const batttle10V10PosConst = (): BattlePos => facing(getArmy10V10BattlePos);

/** Two armies around a point, along one of the four diagonals. */
export function battlePosFromOrigin(origin: vec2, dir: Point): BattlePos {
  const attackDir = getNormalizedDir(dir).copy();
  const half = vec2.scale(attackDir, FDIST / 2);
  const [attackPos, defendPos] = [vec2.sub(origin, half), vec2.add(origin, half)];
  return { origin, attackPos, attackDir, defendPos, defendDir: attackDir.inverse() };
}

/** The defender stays where he is, facing along `dir`. */
export function battlePosFromDefend(defendPos: vec2, dir: Point): BattlePos {
  const defendDir = getNormalizedDir(dir).copy();
  const attackPos = vec2.add(defendPos, vec2.scale(defendDir, FDIST));
  const origin = vec2.middle(attackPos, defendPos);
  return { origin, attackPos, attackDir: defendDir.inverse(), defendPos: defendPos.copy(), defendDir };
}

/** Two armies meet halfway. */
export function battlePosFromTwoArmy(attacker: { vPos: vec2 }, defender: { vPos: vec2 }): BattlePos {
  const away = getNormalizedDir(vec2.sub(attacker.vPos, defender.vPos));
  return battlePosFromOrigin(vec2.middle(attacker.vPos, defender.vPos), away.inverse());
}

/** By side: how it faces on the game server's battlefield, and the way from the middle to its own. */
const serverSides = [
  { ndir: 3, distance: -FDIST / 2 },
  { ndir: 1, distance: FDIST / 2 },
] as const;

/** A place of the nine, as the game server's battlefield has it: around (0, 0). */
export function getServerPos(side: 0 | 1, slot: number, half = false): vec2 {
  const { ndir, distance } = serverSides[side];
  return vec2.add(vec2.scale(getDir(3), distance), getArmyForm(ndir, slot, half));
}
