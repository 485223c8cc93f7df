/** What every hero can do in a fight: the normal attack and the great blow. */
import type { Figure } from '../../art/figures/figure.ts';
import { SCORE } from '../../art/figures/score.ts';
import { originals } from '../cast.ts';
import { heroSkillId } from '../ids.ts';
import { table } from '../table.ts';
import { type Style, styleOf } from './fighters.ts';
import { hits } from './vfx.ts';

/** Figures play 30 frames a second. */
const FRAMES_IN_TICK = 3;
/** The field is dark for so long before a great blow. */
const DARK = 8;

const ticks = (frames: number) => Math.round(frames / FRAMES_IN_TICK);

/** The frame in which the first blow of a movement lands. */
function hitFrame(movement: string, style: Style): number {
  const [, frame] = /hit (\d+)/.exec(String(SCORE[movement][style])) ?? [];
  if (!frame) throw new Error(`${movement} of ${style} hits nobody`);
  return Number(frame);
}

function skill(hero: number, figure: Figure, place: 1 | 2) {
  const id = heroSkillId(hero, place);
  const anim = `Attack${place}`;
  const preAnim = place === 2 ? DARK : 0;
  return {
    id,
    name: place === 1 ? '普通攻击' : '必杀',
    detail: '',
    type: place === 1 ? 1 : 3,
    typeDisplay: place,
    anim,
    cd: 12,
    preAnim: preAnim || undefined,
    duration: ticks(SCORE[anim].frames),
    effect: [id],
    effectDelay: [ticks(hitFrame(anim, styleOf(figure)))],
  };
}

/** An effect is called as its skill. */
const effect = (id: number, figure: Figure) => ({
  id,
  func: 'phyHurt',
  target: 110,
  vfx: [hits[styleOf(figure)]],
});

const places = [1, 2] as const;

export default [
  table(
    'skill',
    originals.flatMap(({ id, figure }) => places.map((place) => skill(id, figure, place))),
  ),
  table(
    'effect',
    originals.flatMap(({ id, figure }) => places.map((place) => effect(heroSkillId(id, place), figure))),
  ),
];
