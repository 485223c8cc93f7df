/** What everybody can do in a fight: the normal attack and the great blow. docs/skills.md tells how one is made. */
import type {} from '#battle/rows';
import type { EffectRow, SkillRow } from '#hero/rows';
import type { Figure } from '../../art/figures/figure.ts';
import { greatBlows } from '../../art/figures/greatBlows.ts';
import { SCORE } from '../../art/figures/score.ts';
import { originals } from '../cast.ts';
import { isMagic } from '../growth/properties.ts';
import { afterLeapId, heroSkillId, leapId } from '../ids.ts';
import { table } from '../table.ts';
import { styleOf } from './fighters.ts';
import { type Blow, greatLook, SOUNDS, strikeLook } from './looks.ts';
import { troops } from './troops.ts';
import { type Look, type Missile, missileId, vfxId } from './vfx.ts';
import { effectOf, greatBlowOf, rhythmOf, strikeShare, strikeTells, TARGETS, ways } from './ways.ts';

/** Figures play 30 frames a second. */
const FRAMES_IN_TICK = 3;
const ticks = (frames: number) => Math.round(frames / FRAMES_IN_TICK);

/** When the blows of a movement land. */
function hitsOf(movement: string, figure: Figure): number[] {
  const [, frames] = /hit ([\d ]+)/.exec(String(SCORE[movement][styleOf(figure)])) ?? [];
  if (!frames) throw new Error(`${movement} of ${figure.id} hits nobody`);
  return frames.trim().split(' ').map(Number).map(ticks);
}

const lookOf = (look: Look | undefined) => (look ? [vfxId(look)] : []);

/** Effects and when each of them comes. */
const timed = (steps: [effect: number, delay: number][]) => ({
  effect: steps.map(([id]) => id),
  effectDelay: steps.map(([, delay]) => delay),
});

function strike(hero: number, figure: Figure): SkillRow & { id: number } {
  const { own, missile } = strikeLook(figure);
  const [hit] = hitsOf('Attack1', figure);
  return {
    id: heroSkillId(hero, 1),
    name: '普通攻击',
    detail: strikeTells(figure)[0],
    type: 1,
    typeDisplay: 1,
    hide: true,
    anim: 'Attack1',
    cd: rhythmOf(figure),
    duration: ticks(SCORE.Attack1.frames),
    vfx: lookOf(own),
    ...timed([[effectOf(figure, missile ? 'missile' : 'strike'), hit]]),
  };
}

/** By class. */
const GREAT = [
  'icon-rune-thunder',
  'icon-rune-water',
  'icon-rune-heaven',
  'icon-rune-wind',
  'icon-rune-fire',
  'icon-rune-mountain',
];

/** The field is dark until the blow falls. A leap comes first, and brings the blow with it. */
function greatBlow(hero: number, figure: Figure): (SkillRow & { id: number })[] {
  const { state, stand, leap, tells } = greatBlowOf(figure);
  const { own, missile, lead = 0 } = greatLook(figure);
  const hits = hitsOf('Attack2', figure);
  const land = (hits.at(-1) as number) + lead;
  const about = {
    name: greatBlows[figure.id][0],
    detail: tells[0],
    icon: GREAT[figure.job - 1],
    type: 3,
    typeDisplay: 1,
    cd: 20,
  };
  const blow = {
    ...about,
    id: heroSkillId(hero, 2),
    anim: 'Attack2',
    preAnim: hits[0] - 1,
    duration: ticks(SCORE.Attack2.frames),
    sound: SOUNDS.great,
    namePic: `blow-${figure.id}_png`,
    vfx: [vfxId('circle'), ...lookOf(own)],
    ...timed([
      ...(lead ? [[effectOf(figure, 'lead'), hits[0]] as [number, number]] : []),
      ...hits.map((hit): [number, number] => [effectOf(figure, missile ? 'greatMissile' : 'greatBlow'), hit + lead]),
      ...(state && !missile ? [[effectOf(figure, 'state'), land] as [number, number]] : []),
      ...(stand ? [[effectOf(figure, 'stand'), land + 1] as [number, number]] : []),
    ]),
  };
  if (!leap) return [blow];
  return [
    {
      ...about,
      id: heroSkillId(hero, 2),
      isRange: 1,
      duration: 1,
      vfx: leap === 'blink' ? [vfxId('vanish')] : [],
      ...timed([[leapId(hero), 0]]),
    },
    { ...blow, id: afterLeapId(hero), hide: true },
  ];
}

const BEHIND = 120;
const CHARGE_SPEED = 1100;

function leapEffects(hero: number, figure: Figure): (EffectRow & { id: number })[] {
  const { leap } = greatBlowOf(figure);
  if (!leap) return [];
  const next = afterLeapId(hero);
  const args = leap === 'blink' ? [0, -BEHIND, [next]] : ['quadOut', 0, CHARGE_SPEED, BEHIND, [], [next]];
  return [
    { id: leapId(hero), func: leap, target: TARGETS.victim, args },
    { id: next, func: 'castSpell', target: TARGETS.himself, args: [next] },
  ];
}

const landing = (figure: Figure, { sound, hit, lead }: Blow) => ({
  func: isMagic(figure.job) ? 'magHurt' : 'phyHurt',
  keyAdd: 0.01,
  sound: SOUNDS[sound],
  vfx: lead ? undefined : lookOf(hit),
});

/** All that happens in a way to fight. */
function effects(figure: Figure): (EffectRow & { id: number })[] {
  const [small, great] = [strikeLook(figure), greatLook(figure)];
  const { target, share, heals, state, stand } = greatBlowOf(figure);
  const idOf = (step: Parameters<typeof effectOf>[1]) => effectOf(figure, step);
  const wears = (look: Look | undefined) => look && { isBuff: 1, vfx: lookOf(look) };
  const rows: (EffectRow & { id: number })[] = [
    { ...landing(figure, small), id: idOf('strike'), target: TARGETS.victim, keyBase: strikeShare(figure) },
    {
      ...landing(figure, great),
      ...(heals ? { func: 'heal' } : { anim: 'attacked' }),
      ...{ id: idOf('greatBlow'), target, keyBase: Math.round(100 * share) / 100 },
    },
  ];
  const shoots = (missile: Missile, follow: number[]) => ({
    func: 'projectile',
    args: [missileId(missile), follow],
    sound: SOUNDS.shot,
  });
  if (small.missile) {
    rows.push({ ...shoots(small.missile, [idOf('strike')]), id: idOf('missile'), target: TARGETS.victim });
  }
  if (great.missile) {
    const follow = [idOf('greatBlow'), ...(state ? [idOf('state')] : [])];
    rows.push({ ...shoots(great.missile, follow), id: idOf('greatMissile'), target });
  }
  if (great.lead) rows.push({ id: idOf('lead'), func: 'effect', target, vfx: lookOf(great.hit) });
  if (state) rows.push({ id: idOf('state'), target, ...state.row, ...wears(state.look) });
  if (stand) rows.push({ id: idOf('stand'), target: TARGETS.himself, ...stand.row, ...wears(stand.look) });
  return rows;
}

const fighters = [...originals, ...troops];

const { strike: clash, spell, gust, heal } = SOUNDS;

export default [
  table(
    'skill',
    fighters.flatMap(({ id, figure }) => [strike(id, figure), ...greatBlow(id, figure)]),
  ),
  table('effect', [...ways.flatMap(effects), ...fighters.flatMap(({ id, figure }) => leapEffects(id, figure))]),
  table('effectSound', {
    phyHurt: { sound: clash },
    magHurt: { sound: spell },
    heal: { sound: heal },
    charge: { sound: gust },
    jump: { sound: gust },
    blink: { sound: gust },
  }),
];
