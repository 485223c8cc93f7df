/** What every hero can do in a fight: the normal attack and the great blow. */
import type { Figure } from '../../art/figures/figure.ts';
import { SCORE } from '../../art/figures/score.ts';
import { originals } from '../cast.ts';
import { blowId, blowStartId, heroSkillId } from '../ids.ts';
import { table } from '../table.ts';
import { type Style, styleOf } from './fighters.ts';
import { type Blow, blowOf, SOUNDS } from './looks.ts';
import { troops } from './troops.ts';
import { missileId, vfxId } from './vfx.ts';

/** Figures play 30 frames a second. */
const FRAMES_IN_TICK = 3;
/**
 * The field is dark for so long before a great blow, which lands a tick later at the earliest: what comes in the tick of the
 * cast is seen before the dark.
 */
const DARK = 7;

const TARGET = 110;

const ticks = (frames: number) => Math.round(frames / FRAMES_IN_TICK);

/** The frame in which the first blow of a movement lands. */
function hitFrame(movement: string, style: Style): number {
  const [, frame] = /hit (\d+)/.exec(String(SCORE[movement][style])) ?? [];
  if (!frame) throw new Error(`${movement} of ${style} hits nobody`);
  return Number(frame);
}

type Place = 1 | 2;
const places: Place[] = [1, 2];

/** A missile flies first and brings the blow; a picture that takes its time begins before it. */
const beginsEarlier = ({ missile, lead }: Blow) => !!missile || !!lead;

function skill(hero: number, figure: Figure, place: Place) {
  const anim = `Attack${place}`;
  const isGreat = place === 2;
  const blow = blowOf(figure, place);
  const hit = ticks(hitFrame(anim, styleOf(figure)));
  const [start, land] = [blowStartId(hero, place), blowId(hero, place)];
  const { missile, lead = 0, own } = blow;
  const steps = missile
    ? [[start, hit]]
    : lead
      ? [
          [start, hit],
          [land, hit + lead],
        ]
      : [[land, hit]];
  return {
    id: heroSkillId(hero, place),
    name: isGreat ? '必杀' : '普通攻击',
    detail: '',
    type: isGreat ? 3 : 1,
    typeDisplay: place,
    anim,
    cd: 12,
    preAnim: isGreat ? DARK : undefined,
    duration: ticks(SCORE[anim].frames),
    sound: isGreat ? SOUNDS.great : undefined,
    vfx: [...(isGreat ? [vfxId('circle')] : []), ...(own ? [vfxId(own)] : [])],
    effect: steps.map(([id]) => id),
    effectDelay: steps.map(([, delay]) => delay),
  };
}

/** The blow, and before it what leads to it. */
function effects(hero: number, figure: Figure, place: Place) {
  const blow = blowOf(figure, place);
  const [start, land] = [blowStartId(hero, place), blowId(hero, place)];
  const picture = { vfx: [vfxId(blow.hit)] };
  const landing = {
    id: land,
    func: 'phyHurt',
    keyBase: place === 1 ? 1 : 2.2,
    keyAdd: 0.01,
    target: TARGET,
    sound: SOUNDS[blow.sound],
    ...(blow.lead ? {} : picture),
    ...(place === 2 && { anim: 'attacked' }),
  };
  if (!beginsEarlier(blow)) return [landing];
  const leading = blow.missile
    ? { func: 'projectile', args: [missileId(blow.missile), [land]], sound: SOUNDS.shot }
    : { func: 'effect', ...picture };
  return [{ id: start, target: TARGET, ...leading }, landing];
}

const fighters = [...originals, ...troops];

const { strike, spell, gust, heal } = SOUNDS;

export default [
  table(
    'skill',
    fighters.flatMap(({ id, figure }) => places.map((place) => skill(id, figure, place))),
  ),
  table(
    'effect',
    fighters.flatMap(({ id, figure }) => places.flatMap((place) => effects(id, figure, place))),
  ),
  table('effectSound', {
    phyHurt: { sound: strike },
    magHurt: { sound: spell },
    heal: { sound: heal },
    charge: { sound: gust },
    jump: { sound: gust },
    blink: { sound: gust },
  }),
];
