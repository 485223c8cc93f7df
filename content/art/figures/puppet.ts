/** Sews a hero's puppet from the wardrobe and joints it with the gold lines of the star chart. */
import type { Figure } from './figure.ts';
import { brightness, GOLD, INK, jointStar, LIGHT, line, MATERIALS, mix, svg } from './leather.ts';
import { bounds, spin, turn, widen } from './outline.ts';
import { BEASTS } from './wardrobe/beasts.ts';
import { DYES, KINDS, METALS } from './wardrobe/cloth.ts';
import { BODY, SHOES, WEAR } from './wardrobe/clothes.ts';
import { HATS } from './wardrobe/hats.ts';
import { BEARDS, BROWS, EYES, FACES, HAIR, HEAD, PAINT } from './wardrobe/head.ts';
import { GRIPS, RIG, SADDLE, STANCES } from './wardrobe/rig.ts';
import type { Shelf } from './wardrobe/shelf.ts';
import { WEAPONS } from './wardrobe/weapons.ts';

/** A record with everything that it left unsaid, and the dyes that drawings call by their name. */
export interface Look extends Figure {
  size: number;
  girth: number;
  trim: string;
  accent: string;
  lamp: string;
  pen: string;
  [dye: string]: string | number | undefined;
}

export const lookOf = (record: Figure): Look => {
  const dyes = DYES[record.faction];
  const [main, trim, accent] = dyes[record.tone].split(' ');
  const look = {
    ...KINDS[record.kind ?? 'male'],
    size: 1,
    girth: 1,
    main,
    trim,
    accent,
    metal: METALS[record.quality],
    coat: '#8a4a2a',
    mane: '#2b1a1c',
    ink: INK,
    light: LIGHT,
    lamp: mix(dyes[0].slice(0, 7), main, 0.3),
    ...record,
  };
  return {
    ...look,
    pen: brightness(look.skin ?? INK) < 200 ? LIGHT : INK,
    shine: mix(look.hair ?? INK, LIGHT, 0.4),
  };
};

const face = ([nose, drop, ridge, chin, jaw, smile]: number[]): string => `
  leaf skin - M-36-116C-44-108 ${-46 - ridge}-94 ${-46 - ridge}-84Q${-45 - ridge}-77-48-72L${-61 - nose} ${-55 + drop}Q${-63 - nose} ${-49 + drop}-52-49Q-54-45-57-42Q-54-39-51-39Q-55-35-52-31Q${-55 - chin}-22 ${-45 - chin} ${-15 + jaw / 3}Q${-34 - chin} ${-9 + jaw}-14 ${-24 + jaw}Q-2 ${-34 + jaw} 4-50L12-114Z
  wash #b3261e - M-57-42Q-50-45-43-39Q-50-35-55-37Z
  line pen 1.6 M-56-41Q-50 ${-41 + 3 * smile}-42 ${-39 - 4 * smile}`;

const ROW = /^(\S+) (\S+) (\S+) ([^%]+?)(?: % (\S+),(\S+) (.+))?$/;

/** The drawing of every part, by its name. */
export const sew = (look: Look): Record<string, string> => {
  const puppet: Record<string, string> = {};

  const sewRow = (row: string, part: string) => {
    const [, material, dye, cut, d, x, y, turns] = ROW.exec(row) ?? [];
    const colour = String(look[dye] ?? dye);
    const shade = part.includes('Far') && colour.length === 7 ? mix(colour, INK, 0.28) : colour;
    const outline = /chest|hip|apron|train/.test(part) ? widen(d, look.girth) : d;
    const copies = turns?.split(' ').map((angle) => turn(d, +x, +y, +angle)) ?? [outline];
    const measure = cut === '$' ? (look.cut ?? '') : cut;
    return copies.map((copy) => MATERIALS[material](copy, shade, measure)).join('');
  };
  const draw = (text: string, start = '') => {
    let parts = start.split(' ');
    for (const row of text.trim().split(/\n\s*/)) {
      if (row[0] === '@') parts = row.slice(1).split(' ');
      else for (const part of parts) puppet[part] = (puppet[part] ?? '') + sewRow(row, part);
    }
  };
  const add = (shelf: Shelf, words = '', part?: string) => {
    for (const word of words.split(' ')) if (shelf[word]) draw(shelf[word], part);
  };

  add(BEASTS, look.beast ?? look.mount);
  if (look.beast) return puppet;
  draw(BODY);
  add(SHOES, look.wear?.includes('dress') ? 'slippers' : 'boots');
  add(WEAR, look.wear);
  draw(face(FACES[look.face ?? 'young']), 'head');
  add(PAINT, look.paint, 'head');
  add(EYES, look.eye, 'head');
  add(BROWS, look.brow, 'head');
  draw(HEAD, 'head');
  add(HAIR, look.hairdo, 'head');
  add(HATS, look.hat, 'head');
  add(BEARDS, look.beard, 'beard');
  add(WEAPONS, look.weapon, 'weapon');
  add(WEAPONS, look.offhand ?? (look.weapon === 'axes' ? 'axes' : ''), 'offhand');
  return puppet;
};

interface Joint {
  name: string;
  parent: string;
  x: number;
  y: number;
}

const JOINTS: Joint[] = RIG.trim()
  .split(/,\s*/)
  .map((joint) => joint.split(' '))
  .map(([name, parent, x, y]) => ({ name, parent, x: +x, y: +y }));

/** Every limb carries a piece of the constellation: a star on the joint, a gold line to the next one. */
const LIMB = /^(arm|fore|leg|shin|hind)/;
const constellation = (name: string): string => {
  if (!LIMB.test(name)) return '';
  const next = JOINTS.find((joint) => joint.parent === name && LIMB.test(joint.name));
  const way = next ? `M0 0L${next.x} ${next.y}` : '';
  return (way && line(way, INK, 4.4) + line(way, GOLD, 2)) + jointStar();
};

export interface Limb extends Joint {
  /** rest angle */
  rotate: number;
  art: string;
}

/** Parts with their joints, rest angles and drawings, from back to front. */
export const build = (look: Look): Limb[] => {
  const puppet = sew(look);
  const rest = {
    ...STANCES[GRIPS[look.weapon ?? '']],
    ...STANCES[look.offhand ?? ''],
    ...(look.mount && STANCES.ride),
  };
  return JOINTS.filter((joint) => puppet[joint.name]).map((joint) => ({
    ...joint,
    ...(look.mount && joint.name === 'hip' && SADDLE),
    rotate: rest[joint.name] ?? 0,
    art: puppet[joint.name] + constellation(joint.name),
  }));
};

/** Where a part's joint is in the figure, and how the part is turned. */
export const place = (built: Limb[], name: string): [x: number, y: number, angle: number] => {
  const limb = built.find((joint) => joint.name === name);
  if (!limb) return [0, 0, 0];
  const [x, y, angle] = place(built, limb.parent);
  return [...spin(limb.x, limb.y, angle, [x, y]), angle + limb.rotate];
};

export interface Part extends Joint {
  rotate: number;
  /** left, top, width and height of the drawing around its joint at 0,0 */
  box: [left: number, top: number, width: number, height: number];
  svg: string;
}

/** Body parts for animation, from back to front. */
export const parts = (record: Figure): Part[] =>
  build(lookOf(record)).map(({ art, ...joint }) => {
    const [left, top, right, bottom] = bounds(art).map((v, i) => Math.round(v) + (i < 2 ? -6 : 6));
    const box: Part['box'] = [left, top, right - left, bottom - top];
    return { ...joint, box, svg: svg(box[2], box[3], box, art) };
  });
