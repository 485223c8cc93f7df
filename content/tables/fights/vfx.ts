/** What is seen on the battlefield beside the figures: effects, and missiles on their way. */

import type { ProjectileRow, VfxRow } from '#battle/rows';
import { type EffectName, effects } from '../../art/effects/effects.ts';
import type { ProjectileName } from '../../art/effects/projectiles.ts';
import { table } from '../table.ts';

const FRAME_RATE = 20;
const [GROUND, , ABOVE] = [1, 2, 3];
/** Where it is worn. */
const [FEET, BODY, HEAD] = [1, 2, 3];
/** It follows its direction, mirrored. */
const SIDEWAYS = 2;

/** Figures are drawn larger than they stand on the field, and so are their effects; `scale` makes up for it. */
const clip = (res: EffectName, scale = 1, more: Partial<VfxRow> = {}): VfxRow => ({
  rtype: 1,
  res,
  frameRate: FRAME_RATE,
  frameCount: effects[res].frames,
  scaleX: scale,
  scaleY: scale,
  layer: ABOVE,
  align: BODY,
  ...more,
});

/** The way of a weapon through the air, in front of who swings it. Directions count from the left. */
const trail = (res: EffectName, scale: number, forward: number, up: number, delay: number): VfxRow =>
  clip(res, scale, { scaleX: -scale, type: SIDEWAYS, offsetX: -forward, offsetY: -up, delay });

/** On the field, seen from the side. */
const onGround = (res: EffectName, width: number, more: Partial<VfxRow> = {}): VfxRow =>
  clip(res, width, { scaleY: width * 0.36, layer: GROUND, align: FEET, ...more });

/** What stands on the ground around him: the feet of the drawing lie so far below its middle. */
const around = (res: EffectName, scale: number, floor: number): VfxRow =>
  clip(res, scale, { align: FEET, offsetY: -floor * scale });

/** On who stands there, until his state ends. */
const lasting = (res: EffectName, scale: number, floor: number): VfxRow => ({ ...around(res, scale, floor), loop: -1 });

/** The code shows the first three by itself: somebody falls, somebody is hit, a hero falls. */
const numbered = {
  1: clip('impact'),
  2: clip('impact', 0.8),
  3: clip('smoke', 1.4),
  // around the worst of bosses
  700001: onGround('auraViolet', 1.5, { loop: -1, alpha: 0.8 }),
  700002: lasting('roused', 1.3, 84),
  // around heroes with many stars
  800006: onGround('auraBlue', 1.05, { loop: -1, alpha: 0.5 }),
  800007: onGround('auraViolet', 1.05, { loop: -1, alpha: 0.6 }),
  800008: onGround('auraGold', 1.05, { loop: -1, alpha: 0.6 }),
  800009: onGround('auraGold', 1.25, { loop: -1, alpha: 0.8 }),
};

const named = {
  shadow: onGround('shadow', 1, { loop: -1, scaleY: 1 }),
  wideShadow: onGround('shadow', 1.5, { loop: -1, scaleY: 1.2 }),
  // weapons on their way
  swing: trail('slash', 1.25, 46, 10, 3),
  stab: trail('thrust', 1.3, 120, -16, 3),
  sweep: trail('sweep', 1.6, 62, 10, 3),
  greatSwing: trail('slash', 1.7, 56, 20, 7),
  greatSweep: trail('sweep', 2.2, 76, 20, 7),
  greatStab: trail('thrust', 1.8, 140, -16, 7),
  /** under who strikes a great blow */
  circle: onGround('auraGold', 1.8, { loop: 2 }),
  // where they land
  cut: clip('impact', 1.1),
  cleave: clip('sweep', 0.9),
  pierce: clip('impact', 0.85),
  crush: clip('crush', 1.15),
  claw: clip('claw', 1.3),
  arrow: clip('arrowHit', 0.9),
  gust: clip('gust', 0.95),
  blossom: clip('blossom', 1),
  splash: clip('splash', 0.95),
  shock: clip('shock', 1),
  burn: around('fireBurst', 1, 84),
  // great blows
  greatSlash: clip('greatSlash', 1.4),
  crescents: clip('sweep', 2),
  lanceStorm: clip('lanceStorm', 1.4, { type: SIDEWAYS, ref: 2, scaleX: -1.4 }),
  arrowRain: around('arrowRain', 1.3, 112),
  quake: around('quake', 1.4, 104),
  greatCrush: clip('crush', 2),
  greatClaw: clip('claw', 2.2),
  starfall: around('starfall', 1.4, 108),
  blaze: around('fireBurst', 1.9, 84),
  ice: around('ice', 1.5, 84),
  lightning: around('lightning', 1.9, 84),
  tempest: clip('gust', 1.9),
  petals: clip('blossom', 1.9),
  verse: clip('splash', 1.8),
  heal: around('healing', 1.1, 88),
  // as long as a state lasts
  guard: clip('shield', 1, { loop: -1, alpha: 0.8 }),
  dizzy: clip('dizzy', 1, { loop: -1, align: HEAD }),
  burning: lasting('burning', 1.2, 78),
  frozen: lasting('frozen', 1.4, 84),
  bound: lasting('bound', 1.2, 84),
  sealed: clip('sealed', 1, { loop: -1, align: HEAD }),
  roused: lasting('roused', 1.3, 84),
  broken: clip('broken', 1, { loop: -1 }),
  mending: lasting('healing', 0.9, 88),
  /** where somebody vanishes and appears */
  vanish: clip('smoke', 1.1),
};

const FIRST_NAMED = 11;
const names = Object.keys(named);

export type Look = keyof typeof named;
/** Row of "vfx". */
export const vfxId = (look: Look): number => FIRST_NAMED + names.indexOf(look);

/** To the right, turned into its way, from body to body. */
const missile = (drawing: ProjectileName, velo: number, scale: number, more: Partial<ProjectileRow> = {}) => ({
  rtype: 3,
  res: `projectile-${drawing}`,
  velo,
  scale,
  type: 4,
  ref: 2,
  align: BODY,
  offsetX: 40,
  ...more,
});

const missiles = {
  arrow: missile('arrow', 1300, 0.62, { offsetX: 30, offsetY: -8 }),
  bolt: missile('bolt', 1100, 0.7),
  fireBall: missile('fireBall', 850, 0.62),
  fanBlade: missile('fanBlade', 800, 0.6, { spin: 1100 }),
  inkDrop: missile('inkDrop', 850, 0.55),
  petals: missile('petals', 700, 0.75),
  swordLight: missile('swordLight', 1000, 0.9),
  beam: {
    ...missile('beam1', 1500, 0.7, { offsetY: -10 }),
    rtype: 4,
    res: 'projectile-beam',
    scaleGrid: [40, 0, 80, 80],
    back: true,
  },
} satisfies Record<string, ProjectileRow>;

export type Missile = keyof typeof missiles;
/** Row of "projectile". */
export const missileId = (missile: Missile): number => 1 + Object.keys(missiles).indexOf(missile);

export default [
  table('vfx', { ...numbered, ...Object.fromEntries(names.map((name) => [vfxId(name as Look), named[name as Look]])) }),
  table('projectile', Object.values(missiles)),
];
