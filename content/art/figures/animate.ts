/** Plays a movement of the score on a puppet and writes it down as an animation of skeleton data. */
import type { Figure } from './figure.ts';
import { type Key, nearest, pieces, reach, turned, valueAt, written } from './motion.ts';
import { tenth } from './outline.ts';
import type { Part } from './puppet.ts';
import { FEET, LAMP, LOOSE, SCORE, WORK } from './score.ts';

export type Puppet = Record<string, Part>;

/** Which rows of the score a hero plays; the later ones win. */
const players = (figure: Figure): string[] => {
  if (figure.beast) return ['every', 'hoof', 'bite'];
  const work = WORK[figure.weapon ?? ''];
  const ground = figure.mount
    ? ['hoof', 'mount']
    : ['foot', ...{ cast: ['float'], thrust: ['leap', 'step'], swing: ['leap', 'step'], shoot: [] }[work]];
  const pole = ['spear', 'serpent', 'halberd', 'glaive'].includes(figure.weapon ?? '') && !figure.offhand;
  const grip = pole ? 'pole' : { swing: 'blade', shoot: 'bow', thrust: '', cast: '' }[work];
  return ['every', ...ground, grip, work];
};

const rowsOf = (name: string, figure: Figure): Record<string, string[]> => {
  const rows: Record<string, string[]> = {};
  for (const player of players(figure)) {
    const score = SCORE[name][player];
    if (typeof score !== 'string') continue;
    for (const row of score.trim().split(/\n\s*/)) {
      const [what, ...keys] = row.split(' ');
      rows[what] = keys;
    }
  }
  return rows;
};

/** The keys of one row; it starts and ends at rest unless it says otherwise. */
const track = <T extends number | string>(row: string[], rest: T, frames: number, loop: boolean): Key<T>[] => {
  const keys = row.map((text): Key<T> => {
    const [, frame, own, value, way] = /^(\d+):(~?)([-.\w]+?)([<>=]?)$/.exec(text) ?? [];
    const read = typeof rest === 'number' ? +value + (own ? rest : 0) : value;
    return [+frame, read as T, way];
  });
  if (keys[0][0]) keys.unshift([0, rest, '']);
  if (keys[keys.length - 1][0] < frames) keys.push([frames, loop ? keys[0][1] : rest, '']);
  return keys;
};

export const animate = (name: string, puppet: Puppet, figure: Figure, scale: number) => {
  const { frames, loop: endless, wind = 0 } = SCORE[name];
  const loop = !!endless;
  const all = Array.from({ length: frames + 1 }, (_, f) => f);
  const rows = rowsOf(name, figure);
  const body = puppet.trunk ? 'trunk' : 'hip';
  if (rows.body) rows[body] = rows.body;

  /** A row frame by frame. */
  const along = (what: string, rest: number): number[] => {
    const keys = rows[what] && track(rows[what], rest, frames, loop);
    return all.map((f) => (keys ? valueAt(keys, f) : rest));
  };
  const x = along('body.x', 0);
  const y = along('body.y', 0);
  const angles: Record<string, number[]> = {};
  const bones: Record<string, Record<string, object[]>> = {};

  /** Where a joint is at a frame, and how its part is turned. */
  const joint = (part: string, f: number): [x: number, y: number, angle: number] => {
    const p = puppet[part];
    if (!p) return [0, 0, 0];
    const [px, py, angle] = joint(p.parent, f);
    const [dx, dy] = part === body ? turned(p.x + x[f], p.y + y[f], angle) : turned(p.x, p.y, angle);
    return [px + dx, py + dy, angle + (angles[part]?.[f] ?? p.rotate)];
  };
  /** A part moves as the score says. */
  const play = (part: string) => {
    const { rotate } = puppet[part];
    const keys = track(rows[part], rotate, frames, loop);
    angles[part] = all.map((f) => valueAt(keys, f));
    bones[part] = { rotateFrame: written(keys, (v) => ({ rotate: tenth(v - rotate) })) };
  };
  /** A part moves as the rest of the puppet makes it. */
  const follow = (part: string, list: number[]) => {
    const { rotate } = puppet[part];
    angles[part] = list;
    bones[part] = { rotateFrame: written(pieces(list.map((v) => [v - rotate])), ([v]) => ({ rotate: tenth(v) })) };
  };
  const stretch = (upper: string, lower: string, length: number, bend: number, target: (f: number) => number[]) => {
    const found = all.map((f) => {
      const [a, b] = reach(joint(upper, f), target(f), puppet[lower].y, length, bend);
      return [a - joint(puppet[upper].parent, f)[2], b - a];
    });
    for (const [i, part] of [upper, lower].entries())
      follow(
        part,
        found.map((pair) => nearest(pair[i], puppet[part].rotate)),
      );
  };
  /** What a hand holds points somewhere in the world. */
  const aim = (part: string) => {
    if (!puppet[part] || !rows[part]) return;
    const { parent, rotate } = puppet[part];
    const way = along(part, rotate + joint(parent, 0)[2]);
    let last = rotate;
    follow(
      part,
      all.map((f) => {
        last = nearest(way[f] - joint(parent, f)[2], last);
        return last;
      }),
    );
  };
  const grip = (hand: string, held: string, spot: (f: number) => [number, number]) =>
    stretch(`arm${hand}`, `fore${hand}`, 55, -1, (f) => {
      const [hx, hy, angle] = joint(held, f);
      const [dx, dy] = turned(...spot(f), angle);
      return [hx + dx, hy + dy];
    });
  const stand = () => {
    for (const [foot, [upper, lower, length, bend]] of Object.entries(FEET)) {
      if (puppet[upper]?.parent !== body) continue;
      const [b, u, l] = [puppet[body], puppet[upper], puppet[lower]];
      const knee = turned(l.x, l.y, u.rotate);
      const sole = turned(0, length, u.rotate + l.rotate);
      const fx = along(`${foot}.x`, b.x + u.x + knee[0] + sole[0]);
      const fy = along(`${foot}.y`, 0);
      const ground = b.y + u.y + knee[1] + sole[1];
      stretch(upper, lower, length, bend, (f) => [fx[f], ground + fy[f]]);
    }
  };
  const step = (f: number, by: number) => (loop ? (f + by + frames) % frames : Math.max(0, Math.min(frames, f + by)));
  const lean = (part: string): number => (puppet[part] ? puppet[part].rotate + lean(puppet[part].parent) : 0);

  /** How far a skirt is pushed aside by the legs. */
  const pushed = (part: string, f: number): number => {
    const legs = ['legNear', 'legFar'].map((leg) => angles[leg]?.[f] - puppet[leg]?.rotate || 0);
    if (part === 'apron') return Math.max(0, ...legs) * 0.7;
    return part === 'train' ? Math.max(-26, Math.min(0, ...legs) * 0.45) : 0;
  };
  /** What hangs loose swings behind the part that carries it. */
  const dangle = (part: string, [spring, turn, lag, lift]: number[]) => {
    const { parent, rotate } = puppet[part];
    const list: number[] = [];
    const led = along(part, 0);
    let [swing, speed] = [0, 0];
    // a loop swings itself in first
    for (let t = 0; t <= (loop ? 3 * frames : frames); t++) {
      const f = loop ? t % frames : t;
      const push = joint(part, step(f, 1))[0] - 2 * joint(part, f)[0] + joint(part, step(f, -1))[0];
      const home = (joint(parent, f)[2] - lean(parent)) * (turn - 1) + wind * lift + pushed(part, f) + led[f];
      speed += (home - swing) * spring + push * lag - speed * 0.3;
      swing += speed;
      list[f] = rotate + swing;
    }
    if (loop) list[frames] = list[0];
    follow(part, list);
  };
  /** Another picture, or none, for some frames. */
  const swap = (what: string, value: number) => {
    const [from, to] = rows[what]?.map(Number) ?? [];
    return to && { displayFrame: [{ duration: from }, { duration: to - from, value }, { duration: frames - to }] };
  };

  for (const part in puppet) if (rows[part] && !LOOSE[part] && !/offhand|weapon/.test(part)) play(part);
  aim('offhand');
  if (rows.pull) {
    const string = along('pull', 78);
    grip('Near', 'offhand', (f) => [string[f], 0]);
  }
  aim('weapon');
  if (players(figure).includes('pole')) grip('Far', 'weapon', () => [0, -58]);
  stand();
  for (const [part, looseness] of Object.entries(LOOSE)) if (puppet[part]) dangle(part, looseness);

  if (rows['body.x'] || rows['body.y']) {
    bones[body] ??= {};
    bones[body].translateFrame = written(pieces(all.map((f) => [x[f], y[f]])), ([dx, dy]) => ({
      x: tenth(dx * scale),
      y: tenth(dy * scale),
    }));
  }
  if (rows.root) bones.root = { scaleFrame: written(track(rows.root, 1, frames, loop), (v) => ({ x: v, y: v })) };
  const light = rows.lamp && {
    colorFrame: written(
      track(rows.lamp, 'plain', frames, loop).map(([f, v]): Key<string> => [f, v, '=']),
      (v) => ({ value: LAMP[v] }),
    ),
  };
  const swaps: Record<string, object | 0 | undefined> = { offhand: swap('drawn', 1), weapon: swap('loosed', -1) };
  const hits = [0, ...(rows.hit ?? []).map(Number), frames];
  return {
    name,
    duration: frames,
    playTimes: loop ? 0 : 1,
    fadeInTime: 0.1,
    frame: hits.slice(1).map((f, i) => ({ duration: f - hits[i], ...(i && { events: [{ name: 'hit' }] }) })),
    bone: Object.entries(bones).map(([bone, frameLists]) => ({ name: bone, ...frameLists })),
    slot: Object.keys(puppet)
      .filter((part) => light || swaps[part])
      .map((part) => ({ name: part, ...light, ...swaps[part] })),
  };
};
