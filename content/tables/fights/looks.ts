/** How blows look and sound, by the weapon that the figure holds. */
import type { Figure } from '../../art/figures/figure.ts';
import type { Look, Missile } from './vfx.ts';
import { greatBlowOf, weaponOf } from './ways.ts';

/** Rows of "sound". */
export const SOUNDS = {
  strike: 200_301,
  shot: 200_302,
  crush: 200_303,
  spell: 200_304,
  gust: 200_305,
  roar: 200_306,
  heal: 200_308,
  sweep: 200_309,
  /** a great blow begins */
  great: 200_307,
};

export interface Blow {
  /** on who strikes, from the beginning */
  own?: Look;
  /** flies to the target before it is hit */
  missile?: Missile;
  /** on who is hit */
  hit: Look;
  /** so many ticks pass from the beginning of `hit` until it lands */
  lead?: number;
  sound: keyof typeof SOUNDS;
}

type Pair = readonly [normal: Blow, great: Blow];

const blade: Pair = [
  { own: 'swing', hit: 'cut', sound: 'strike' },
  { own: 'greatSwing', hit: 'greatSlash', sound: 'crush' },
];
const sweep: Pair = [
  { own: 'sweep', hit: 'cleave', sound: 'sweep' },
  { own: 'greatSweep', hit: 'crescents', sound: 'sweep' },
];
const heavy = (great: Look): Pair => [
  { own: 'swing', hit: 'crush', sound: 'crush' },
  { own: 'greatSwing', hit: great, sound: 'crush' },
];
const lance: Pair = [
  { own: 'stab', hit: 'pierce', sound: 'strike' },
  { own: 'greatStab', hit: 'lanceStorm', sound: 'strike' },
];
const spell = (missile: Missile, hit: Look, great: Look, sound: Blow['sound'] = 'spell', lead = 0): Pair => [
  { missile, hit, sound },
  { hit: great, lead, sound },
];

const beast: Pair = [
  { hit: 'claw', sound: 'roar' },
  { hit: 'greatClaw', sound: 'roar' },
];

const weapons = new Map<string, Pair>([
  ['beast', beast],
  // light flies from its blade
  ['sageSword', spell('swordLight', 'cut', 'blaze', 'gust')],
  ['sabre', [blade[0], { own: 'greatSwing', hit: 'tempest', sound: 'gust' }]],
  ['halberd', [blade[0], { own: 'greatSwing', hit: 'quake', sound: 'crush' }]],
  ['glaive', sweep],
  ['mace', heavy('quake')],
  ['axes', heavy('greatCrush')],
  ['spear', lance],
  ['serpent', lance],
  ['bow', spell('arrow', 'arrow', 'arrowRain', 'shot', 3)],
  ['fan', spell('fanBlade', 'gust', 'starfall', 'gust', 3)],
  ['staff', spell('bolt', 'shock', 'lightning')],
  ['whisk', [spell('bolt', 'shock', 'ice')[0], { missile: 'beam', hit: 'ice', sound: 'spell' }]],
  ['lamp', spell('fireBall', 'burn', 'blaze')],
  ['moon', spell('petals', 'blossom', 'petals', 'gust')],
  ['brush', spell('inkDrop', 'splash', 'verse')],
]);

const healing: Blow = { hit: 'heal', sound: 'heal' };

const pairOf = (figure: Figure): Pair => weapons.get(weaponOf(figure)) ?? blade;

export const strikeLook = (figure: Figure): Blow => pairOf(figure)[0];
export const greatLook = (figure: Figure): Blow => (greatBlowOf(figure).heals ? healing : pairOf(figure)[1]);
