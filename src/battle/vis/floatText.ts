/**
 * Numbers and words that fly up from a figure. Callers give half its height and the layer `layerGUI` of the view. They
 * jump out of it against the direction, and stand still for a moment to be read before they rise.
 *
 * @namespace vis
 */
import type { Group } from '#engine/display/group';
import { BitmapLabel } from '#engine/text/bitmapLabel';
import { removeTweens, tween } from '#engine/tween';
import { type Point, vec2 } from '#framework/geometry/vec2';
import { clamp } from '#framework/helpers/numbers';
import { randomFloat } from '#framework/helpers/random';
import { gameCache } from '#framework/pools/gameCache';
import { str } from '#framework/strings';
import { num2str } from '#framework/text/shortNumber';
import { currentSceneBattle } from '../contracts/view.ts';

/** Height of a letter and what lies between two: larger numbers would hide each other, so close do they fly. */
const [LETTER, SPACING] = [40, -5];
/** How far beginnings lie apart, and ends. */
const [SCATTER, SPREAD] = [30, 15];
const [DRIFT, DRIFT_MS, HOLD_MS] = [50, 100, 100];
const [RISE, RISE_MS] = [50, 1000];

const fontOf = (tint: string) => `font_battle_${tint}_fx1_fnt`;
const [RED, BLUE, GREEN, YELLOW] = ['red', 'blue', 'green', 'yellow'].map(fontOf);
const [SMALL, LARGE] = [0.8, 1.2];

/** Where a number may fly is known when its font is there. */
export const NUMBER_FONTS: readonly string[] = [RED, BLUE, GREEN, YELLOW];

const [CRITICAL, MISSED] = [2, 3];

/** Damage by its kind. */
const HURT = [
  { font: BLUE, scale: LARGE },
  { font: RED, scale: SMALL },
  { font: BLUE, scale: LARGE },
  { font: BLUE, scale: LARGE },
];

gameCache.register(
  BitmapLabel,
  // without a size of its own, it never asks for another layout, and stands in its middle also when its font comes late
  (font) => Object.assign(new BitmapLabel(), { font, size: LETTER, letterSpacing: SPACING, width: 0, height: 0 }),
  (label) => Object.assign(label, { scaleX: 1, scaleY: 1 }),
);

const labelFor = (font: string, text: string, align: BitmapLabel['align']) =>
  Object.assign(gameCache.fetch(BitmapLabel, font) as BitmapLabel, { text, align });

/** Nothing that flies up is cut off at the edge of the field. */
function insideField({ textWidth, scaleX, align }: BitmapLabel): (x: number) => number {
  const width = textWidth * scaleX;
  const before = align === 'center' ? width / 2 : 0;
  const field = currentSceneBattle()?.world.content.width ?? Number.POSITIVE_INFINITY;
  return (x) => clamp(x, before, Math.max(before, field - width + before));
}

const scatter = (reach: number) => randomFloat(-reach, reach);

interface Flight {
  start: Point;
  /** where it stands still to be read */
  end: Point;
}

function flightFrom({ x, y }: Point, way: Point, inside: (x: number) => number): Flight {
  const start = { x: inside(x + scatter(SCATTER)), y: y + scatter(SCATTER) };
  const end = { x: inside(start.x - way.x * DRIFT + scatter(SPREAD)), y: start.y - way.y * DRIFT + scatter(SPREAD) };
  return { start, end };
}

/** Numbers that lie over each other would read as one: the best of a few chances is taken. */
const CHANCES = 8;
/** Two of them are so much wider than high. */
const FLATNESS = 3;

/** Where labels that are flying stand still. */
const ends = new WeakMap<object, Point>();

/** How far the nearest other number is, squared. */
function roomAt({ x, y }: Point, others: readonly Point[]): number {
  let room = Number.POSITIVE_INFINITY;
  for (const other of others) {
    const [dx, dy] = [(other.x - x) / FLATNESS, other.y - y];
    room = Math.min(room, dx * dx + dy * dy);
  }
  return room;
}

/** A number is so far from those that it could lie over, at most. */
const NEAR = 200;

function clearestFlight(from: Point, way: Point, inside: (x: number) => number, layer: Group): Flight {
  const others: Point[] = [];
  for (const child of layer.children) {
    const end = Math.abs(child.y - from.y) < NEAR && Math.abs(child.x - from.x) < NEAR && ends.get(child);
    if (end) others.push(end);
  }
  let best = flightFrom(from, way, inside);
  for (let i = 1; others.length && i < CHANCES; i++) {
    const other = flightFrom(from, way, inside);
    if (roomAt(other.end, others) > roomAt(best.end, others)) best = other;
  }
  return best;
}

/** Lets a label fly that has its text. It goes back to its pool by itself. */
export function doFloatText(layer: Group, label: BitmapLabel, from: Point, dir: Point): void {
  label.letterSpacing = SPACING;
  ends.delete(label);
  layer.addChild(label);
  const { start, end } = clearestFlight(from, vec2.normalizeOut(dir), insideField(label), layer);
  label.position.set(start.x, start.y);
  ends.set(label, end);
  tween(label)
    .to(end, DRIFT_MS)
    .wait(HOLD_MS)
    .to({ y: end.y - RISE, alpha: 0 }, RISE_MS, 'quadIn')
    .call(() => {
      label.alpha = 1;
      removeTweens(label);
      label.removeFromParent();
      gameCache.recycle(label);
    });
}

/** In the middle above a figure. */
function floatNumber(
  { x, y }: Point,
  dir: Point,
  height: number,
  layer: Group,
  { font, scale }: { font: string; scale: number },
  text: string,
): void {
  const label = labelFor(font, text, 'center');
  label.scaleX = label.scaleY = scale;
  doFloatText(layer, label, { x, y: y - height }, dir);
}

/** `kind`: 0 and 1 plain, 2 critical, 3 missed. */
export function floatHurt(pos: vec2, dir: vec2, height: number, layer: Group, amount: number, kind = 1): void {
  if (kind === MISSED) {
    floatNumber(pos, dir, height, layer, HURT[kind], str('lbMiss'));
    return;
  }
  if (amount < 1) return;
  const sign = kind === CRITICAL ? str('lbCritical') : '-';
  floatNumber(pos, dir, height, layer, HURT[kind] ?? HURT[1], sign + num2str(amount, true));
}

export function floatHeal(pos: vec2, dir: vec2, height: number, layer: Group, amount: number, kind = 1): void {
  if (amount < 1) return;
  const sign = kind === CRITICAL ? str('lbCritical') : '+';
  floatNumber(pos, dir, height, layer, { font: GREEN, scale: SMALL }, sign + num2str(amount, true));
}

/** A change of rage. */
export function floatSp(pos: vec2, dir: vec2, height: number, layer: Group, change: number): void {
  const text = num2str(change, true);
  floatNumber(pos, dir, height, layer, { font: YELLOW, scale: SMALL }, change > 0 ? `+${text}` : text);
}

export function floatEffectText(
  { x, y }: vec2,
  dir: vec2,
  height: number,
  layer: Group,
  font: string,
  text: string,
): void {
  doFloatText(layer, labelFor(font, text, 'left'), { x, y: y - height }, dir);
}
