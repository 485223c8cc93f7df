/** Turns a puppet into skeleton data (DragonBones JSON 5.5), its atlas description, and the atlas as a drawing. */
import { animate, type Puppet } from './animate.ts';
import type { Figure } from './figure.ts';
import { tenth } from './outline.ts';
import { type Part, parts } from './puppet.ts';
import { SCORE } from './score.ts';

export interface SubTexture {
  name: string;
  x: number;
  y: number;
  width: number;
  height: number;
}

interface Atlas {
  name: string;
  imagePath: string;
  width: number;
  height: number;
  SubTexture: SubTexture[];
}

export interface Skeleton {
  ske: object;
  tex: Atlas;
  /** the atlas as an SVG drawing */
  atlas: string;
}

const WIDTH = 512;
const GAP = 2;

/** Every picture, the tallest first, goes where the pile is lowest. */
const pack = (pictures: { name: string; width: number; height: number }[]): [spots: SubTexture[], height: number] => {
  const pile: number[] = Array(WIDTH).fill(GAP);
  const spots = pictures
    .sort((a, b) => b.height - a.height)
    .map(({ name, width, height }) => {
      let best = { x: 0, y: Number.POSITIVE_INFINITY };
      for (let x = GAP; x + width + GAP <= WIDTH; x++) {
        const y = Math.max(...pile.slice(x, x + width + GAP));
        if (y < best.y) best = { x, y };
      }
      pile.fill(best.y + height + GAP, best.x, best.x + width + GAP);
      return { name, width, height, ...best };
    });
  return [spots, 2 ** Math.ceil(Math.log2(Math.max(...pile)))];
};

/** A hero of common size stands about 450 x zoom pixels tall, on 0,0, and faces left. */
export const skeleton = (figure: Figure, zoom = 0.6): Skeleton => {
  const scale = zoom * (figure.size ?? 1);
  const list = parts(figure);
  const puppet: Puppet = Object.fromEntries(
    list.filter((part) => part.name !== 'drawn').map((part) => [part.name, part]),
  );
  const names = Object.keys(puppet);
  const [spots, height] = pack(
    list.map(({ name, box }) => ({ name, width: Math.ceil(box[2] * scale), height: Math.ceil(box[3] * scale) })),
  );
  const spot = Object.fromEntries(spots.map((place) => [place.name, place]));

  const depth = (name: string): number => (puppet[name] ? 1 + depth(puppet[name].parent) : 0);
  const size = (v: number) => tenth(v * scale);
  const bone = ({ name, parent, x, y, rotate }: Part) => ({
    name,
    parent,
    transform: { x: size(x), y: size(y), skX: rotate, skY: rotate },
  });
  const picture = ({ name, box }: Part) => ({
    name,
    transform: { x: tenth(box[0] * scale + spot[name].width / 2), y: tenth(box[1] * scale + spot[name].height / 2) },
  });
  // the drawn bow is another picture of the hand that holds it
  const pictures = (slot: string) =>
    list.filter(({ name }) => name === slot || (slot === 'offhand' && name === 'drawn')).map(picture);

  const armature = {
    type: 'Armature',
    frameRate: 30,
    name: figure.id,
    aabb: { x: size(-200), y: size(-480), width: size(400), height: size(480) },
    bone: [
      { name: 'root' },
      ...Object.values(puppet)
        .sort((a, b) => depth(a.name) - depth(b.name))
        .map(bone),
    ],
    slot: names.map((name) => ({ name, parent: name })),
    skin: [{ name: '', slot: names.map((name) => ({ name, display: pictures(name) })) }],
    animation: Object.keys(SCORE).map((name) => animate(name, puppet, figure, scale)),
    defaultActions: [{ gotoAndPlay: 'idle' }],
  };
  const placed = (part: Part) => {
    const { x, y, width, height } = spot[part.name];
    return part.svg.replace(/width="\S+" height="\S+"/, `x="${x}" y="${y}" width="${width}" height="${height}"`);
  };
  return {
    ske: { frameRate: 30, name: figure.id, version: '5.5', compatibleVersion: '5.5', armature: [armature] },
    tex: { name: figure.id, imagePath: `${figure.id}_tex.png`, width: WIDTH, height, SubTexture: spots },
    atlas: `<svg xmlns="http://www.w3.org/2000/svg" width="${WIDTH}" height="${height}">${list.map(placed).join('')}</svg>`,
  };
};
