/** Orders the pictures: sheets, single images, skeletons and clips, under their own names and under those of the client. */
import { setImmediate as pause } from 'node:timers/promises';
import type { Drawing, DrawingName } from '../art/drawings.ts';
import type { Figure } from '../art/figures/figure.ts';
import type { ImagePlan, Names, SheetPlan, Source } from '../pictures/plan.ts';
import type { Entries, Output } from './output.ts';
import { type DrawnEffect, writeClip, writeFlipbook } from './painters/moves.ts';
import type { SheetDrawings } from './painters/sheet.ts';
import type { World } from './world.ts';

const QUALITY = 80;

/** `building/palace` is the resource `building-palace_png`, and `locked/palace` its copy without colour. */
function resourceName(drawing: string, kind = 'png'): string {
  const locked = drawing.replace(/^locked\//, 'building/');
  return `${locked.replaceAll('/', '-')}${locked === drawing ? '' : '_grey'}_${kind}`;
}

/** The names of a copy without colour, unless they show something else. */
const greyNames = (called: string[], names: Names) =>
  called
    .filter((name) => name.endsWith('_png'))
    .map((name) => name.replace(/_png$/, '_grey_png'))
    .filter((name) => !names[name]);

/** What the client calls each drawing. */
function callDrawings(names: Names): Map<string, string[]> {
  const called = new Map<string, string[]>();
  for (const [name, source] of Object.entries(names)) {
    if (typeof source !== 'string') continue;
    const known = called.get(source) ?? [];
    known.push(name);
    called.set(source, known);
  }
  return called;
}

const bordersOf = ({ slices }: Drawing): SheetDrawings['members'][0]['borders'] =>
  slices ? { left: slices[0], top: slices[1], right: slices[2], bottom: slices[3] } : undefined;

/** Knows how drawings are called, and tells without drawing whether they would still look the same. */
class Draughtsman {
  private readonly called: Map<string, string[]>;

  constructor(
    readonly world: World,
    readonly output: Output,
    /** names the sources of the figures */
    private readonly figures: string,
  ) {
    this.called = callDrawings(world.names);
  }

  /** The client's names of a drawing. A name may say which sheet holds it. */
  aliases(drawing: string, sheet?: string): string[] {
    return (this.called.get(drawing) ?? []).map((name) => {
      const [member, wanted] = name.split('.').reverse();
      if (wanted && sheet !== undefined && wanted !== `${sheet}_json`)
        throw new Error(`${name} shows "${drawing}", which lies in ${sheet}_json`);
      return member;
    });
  }

  /** What a drawing is made from. */
  inputOf({ record, draw }: Drawing): string {
    return record ? this.inputOfFigure(record) : draw();
  }

  inputOfFigure(record: Figure): string {
    return this.figures + JSON.stringify(record);
  }
}

function makeSheet({ pictures, ...plan }: SheetPlan, draughtsman: Draughtsman): Promise<Entries> {
  const { world, output } = draughtsman;
  const { name, scale = 1, grey } = plan;
  const members = pictures.map((picture) => {
    const drawing = world.findDrawing(picture);
    const called = [resourceName(picture), ...draughtsman.aliases(picture, grey ? undefined : name)];
    const names = grey ? greyNames(called, world.names) : called;
    return { names, drawing, borders: bordersOf(drawing), input: draughtsman.inputOf(drawing) };
  });
  const order = (): SheetDrawings => ({
    ...plan,
    scale,
    members: members.map(({ names, borders, drawing, input }) => ({
      ...{ names, borders },
      svg: drawing.record ? drawing.draw() : input,
    })),
  });
  const input = members.map(({ drawing, ...member }) => member);
  return output.paint('sheet', order, JSON.stringify([plan, input]));
}

async function makeImage(
  picture: DrawingName,
  { kind, scale = 1, quality = QUALITY, flat }: ImagePlan,
  draughtsman: Draughtsman,
): Promise<Entries> {
  const { world, output } = draughtsman;
  const drawing = world.findDrawing(picture);
  const input = draughtsman.inputOf(drawing);
  const look = {
    path: `image/${picture.replaceAll('/', '-')}${scale === 1 ? '' : `@${scale}x`}.webp`,
    scale,
    quality: flat ? ('flat' as const) : quality,
  };
  const order = () => ({ ...look, svg: drawing.record ? drawing.draw() : input });
  const url = await output.paint('image', order, JSON.stringify([look, input]));
  const called = [resourceName(picture, kind), ...draughtsman.aliases(picture, '')];
  return Object.fromEntries(called.map((name) => [name, { type: 'image', url }]));
}

function makeFigure(figure: Figure, draughtsman: Draughtsman): Promise<Entries> {
  const { world, output } = draughtsman;
  const order = () => ({ id: figure.id, ...world.skeleton(figure) });
  return output.paint('figure', order, draughtsman.inputOfFigure(figure));
}

async function makeEffects({ effects, clips, skeletons }: World, output: Output): Promise<Entries> {
  const names = Object.keys(effects) as (keyof typeof effects)[];
  const drawn = new Map(
    await Promise.all(
      names.map(async (name): Promise<[string, DrawnEffect]> => {
        const { size, loop, frames, frame } = effects[name];
        const svgs = Array.from({ length: frames }, (_, i) => frame(i));
        return [name, await output.paint('effect', { name, size, loop, svgs })];
      }),
    ),
  );
  const of = (name: string) => drawn.get(name) as DrawnEffect;
  const entries = await Promise.all([
    ...Object.entries(clips).map(([name, effect]) => {
      const [atlas, clip] = name.split('/');
      return output.once(`clip ${name} ${JSON.stringify(of(effect))}`, (write) =>
        writeClip(atlas, of(effect), write, clip),
      );
    }),
    ...Object.entries(skeletons).flatMap(([name, plan]) =>
      'effect' in plan
        ? output.once(`flipbook ${name} ${plan.animations} ${JSON.stringify(of(plan.effect))}`, (write) =>
            writeFlipbook(name, of(plan.effect), plan.animations, write),
          )
        : [],
    ),
  ]);
  return Object.assign({}, ...entries);
}

/** How far a letter moves the pen is measured between two bars. */
async function makeFont(name: string, world: World, output: Output): Promise<Entries> {
  const { tints, size, characters } = world.fonts[name];
  const between = (letter: string) => world.drawLetters(`|${letter}|`, size, 'plain');
  const letters = [...characters].map((character) => ({
    character,
    svg: world.drawLetters(character, size, tints),
    barred: between(character.trim() || 'i'), // a blank, at which nothing can be measured, is as wide as a narrow letter
  }));
  const room = Math.round(size / 6);
  return {
    [name]: { type: 'font', url: await output.paint('font', { name, size, letters, bars: between(''), room }) },
  };
}

function drawSource(source: Source, { findDrawing, drawWords }: World, say: (text: string) => string): string {
  return typeof source === 'string' ? findDrawing(source).draw() : drawWords({ ...source, text: say(source.text) });
}

/** Everything that looks the same in every language. `figures` names the sources of the figures. */
export async function makePictures(world: World, figures: string, output: Output): Promise<Entries> {
  const draughtsman = new Draughtsman(world, output, figures);
  const making = [
    ...world.sheets.map((plan) => () => makeSheet(plan, draughtsman)),
    ...world.images.flatMap((plan) => plan.pictures.map((picture) => () => makeImage(picture, plan, draughtsman))),
    ...[...world.everyone, ...world.risenHeroes].map((figure) => () => makeFigure(figure, draughtsman)),
    ...Object.entries(world.rigSheets).map(
      ([name, sheet]) =>
        () =>
          output.paint('rigs', { name, ...sheet }),
    ),
    ...Object.keys(world.fonts).map((name) => () => makeFont(name, world, output)),
    () => makeEffects(world, output),
  ];
  const entries: Promise<Entries>[] = [];
  for (const make of making) {
    const entry = make();
    entry.catch(() => undefined); // it is heard below
    entries.push(entry);
    await pause(); // what is ordered already can be painted while the next drawings are written
  }
  const made: Entries = Object.assign({}, ...(await Promise.all(entries)));
  checkNames(world.names, made);
  return made;
}

/** A name may show only what some plan brings to the client. */
function checkNames(names: Names, entries: Entries): void {
  const known = new Set(Object.entries(entries).flatMap(([name, { members = [] }]) => [name, ...members]));
  for (const [name, source] of Object.entries(names)) {
    if (typeof source === 'string' && !known.has(name.replace(/^\w+_json\./, ''))) {
      throw new Error(`${name} shows "${source}", which lies in no sheet and is no image`);
    }
  }
}

/** What shows words, in one language: the names that mean words, and skeletons. */
export async function makeWords(
  world: World,
  language: string,
  say: (text: string) => string,
  output: Output,
): Promise<Entries> {
  // a sheet for each file, so that the login need not load what the battle says
  const sheets = Object.entries(world.namesByFile).map(async ([file, names]) => {
    const words = Object.entries(names).flatMap(([name, source]) =>
      typeof source === 'string'
        ? []
        : { name, svg: drawSource(source, world, say), scene: source.sign || source.feast },
    );
    if (!words.length) return {};
    const flat = !words.some(({ scene }) => scene); // scenes have soft lights
    const members = words.map(({ name, svg }) => ({ names: [name], svg }));
    const sheet = { name: `words-${file}-${language}`, members, scale: 1.5, trim: true, flat };
    const entries = Object.entries(await output.paint('sheet', sheet));
    return Object.fromEntries(entries.map(([name, entry]) => [name.replace(`-${language}_`, '_'), entry]));
  });
  return Object.assign({}, ...(await Promise.all([...sheets, ...makeMovingPictures(world, say, output)])));
}

/** Skeletons made of pictures, which may be words. */
function makeMovingPictures(world: World, say: (text: string) => string, output: Output): Promise<Entries>[] {
  const draw = (source: Source) => drawSource(source, world, say);
  return Object.entries(world.skeletons).flatMap(([name, plan]) => {
    if ('effect' in plan) return [];
    const { motion } = plan;
    if ('pictures' in plan) {
      const [animations, pictures] = [Object.keys(plan.pictures), Object.values(plan.pictures)];
      return output.paint('moving', { name, svgs: pictures.map(draw), motion, animations });
    }
    const { picture, size, animations } = plan;
    const width = typeof picture === 'string' ? size : undefined;
    return output.paint('moving', { name, svgs: [draw(picture)], width, motion, animations });
  });
}
