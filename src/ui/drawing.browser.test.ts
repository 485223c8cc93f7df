/*
 * Checks the drawing helpers in two ways. The colour filters run through a real WebGL renderer and
 * are judged by a pixel that is read back, since only the rendered result proves a matrix. The
 * other tests build display objects without rendering and look at their children, sizes, angles or
 * filters. Time is moved by hand where an animation is followed.
 */
import { Container, Graphics, WebGLRenderer } from 'pixi.js';
import { afterEach, expect, test, vi } from 'vitest';
import { clock } from '#engine/clock';
import { Box } from '#engine/display/box';
import { Group } from '#engine/display/group';
import type { Label } from '#engine/text/label';
import { Path } from '#framework/geometry/path';
import { Armature } from './animation/armature.ts';
import { MClip } from './animation/mclip.ts';
import './debug/drawPath.ts';
import { ColorMatrixFilter } from 'pixi.js';
import { changeRow } from '#framework/fakeTables';
import { setHeroStarRankAnim, setHeroStarRankModelMc, setRareEffect } from './animation/heroEffects.ts';
import { markDir, markPos } from './debug/markers.ts';
import { playLvupEffect } from './growthLight.ts';
import { getFilter, imageGrey, removeFilter, setColorMatrix } from './pictures/colorFilters.ts';
import { fillColorMatrix, MATRIX_GREY, MATRIX_SHADE, overlayColorMatrix } from './pictures/colorMatrices.ts';
import { sortChildren } from './sortChildren.ts';

// The test of the light puts a fake performance in place; restoring it here works even after a
// failed expectation, so later tests don't run on frozen time.
afterEach(() => {
  clock.reset();
  vi.useRealTimers();
});

test('filters change the colours as they say', async () => {
  const renderer = new WebGLRenderer();
  await renderer.init({ width: 8, height: 8 });
  const shown = (change: (square: Graphics) => void): number[] => {
    const stage = new Container();
    const square = new Graphics().rect(0, 0, 8, 8).fill(0xff8040);
    stage.addChild(square);
    change(square);
    // The square covers the whole stage in one colour, so the first four bytes, one RGBA pixel,
    // stand for all of it.
    const { pixels } = renderer.extract.pixels(stage);
    return [...pixels.slice(0, 4)];
  };
  // A precision of -0.5 accepts differences below 10^0.5 / 2, about 1.58, so a channel may be one
  // step off through rounding.
  const near = (...color: number[]) => color.map((value) => expect.closeTo(value, -0.5));

  expect(shown(() => {})).toEqual([255, 128, 64, 255]);
  // Shading multiplies each colour by 0.6: 255, 128 and 64 become 153, 76.8 and 38.4.
  expect(shown((square) => setColorMatrix(square, MATRIX_SHADE))).toEqual(near(153, 77, 38, 255));
  expect(shown((square) => setColorMatrix(square, MATRIX_GREY))).toEqual(near(127, 127, 127, 255));
  expect(shown((square) => setColorMatrix(square, fillColorMatrix(0x204060)))).toEqual(near(32, 64, 96, 255));
  // The overlay colour is scaled by one brightness, here about 0.62: 255 gives 159, 128 gives 80,
  // and its green stays 0.
  expect(shown((square) => setColorMatrix(square, overlayColorMatrix(0xff0080)))).toEqual(near(159, 0, 80, 255));
  expect(shown((square) => Object.assign(square, { filters: imageGrey() }))).toEqual(near(153, 153, 153, 255));
  renderer.destroy();
});

test('an object has one filter of a kind', () => {
  const box = new Box();
  setColorMatrix(box, MATRIX_GREY);
  setColorMatrix(box, MATRIX_SHADE);
  expect(box.filters).toHaveLength(1);
  expect(getFilter(box, ColorMatrixFilter)?.matrix[0]).toBeCloseTo(0.6);
  // False comes back although the filter is taken off, as the next line shows; an empty array
  // stays behind, not null.
  expect(removeFilter(box, ColorMatrixFilter)).toBe(false);
  expect([getFilter(box, ColorMatrixFilter), box.filters?.length]).toEqual([undefined, 0]);
});

test('what stands lower is drawn later, and of two at one height the newer one', () => {
  const layer = new Group();
  const [first, second, third] = [5, 1, 1].map((y) => Object.assign(new Box(), { y }));
  // The third box joins before the second, so keeping the child order for equal heights would not
  // pass: the age of the boxes decides.
  layer.addChild(first, third, second);
  sortChildren(layer);
  expect(layer.children).toEqual([second, third, first]);
});

test('the light on a bar grows, waits and goes out', () => {
  vi.useFakeTimers({ toFake: ['performance'] });
  const bar = new Box();
  playLvupEffect(bar, 620, 100, 200, 100, 100, 0.5);
  // The samples fall at 0, 100, 300, 400 and 500 ms, where the stages end: a delay, the growth to
  // 620, a rest at full width, and the fading to 0.
  const seen = [0, 100, 200, 100, 100].map((ms) => {
    vi.advanceTimersByTime(ms);
    // The clock is given no time, so the fake performance has to move before it.
    clock.advance();
    return [bar.width, bar.alpha];
  });
  expect(seen).toEqual([
    [0, 0.5],
    [0, 0.5],
    [620, 0.5],
    [620, 0.5],
    [620, 0],
  ]);
});

test('marks stand on their place with a text above', () => {
  const place = markPos({ x: 10, y: 20 }, '3', 0xff0000);
  const label = place.children[1] as Label;
  expect([place.x, place.y, label.text, label.textColor, label.y]).toEqual([10, 20, '3', 0xff0000, -40]);
  const arrow = markDir({ x: 0, y: 0 }, { x: 0, y: 1 });
  // Down is 180 degrees, so the unturned arrow points up; without a text it is the only child.
  expect([arrow.children.length, arrow.children[0].angle]).toEqual([1, 180]);
});

test('a path shows its points and its way', () => {
  const path = new Path([
    [0, 0, 1],
    [50, 100, 0],
    [100, 0, 1],
  ]);
  const { minX, maxX, minY, maxY } = path.debug(20).bounds;
  // The points span 0 to 100 both ways, and their marks reach 8 further on each side.
  expect([minX, maxX, minY, maxY]).toEqual([-8, 108, -8, 108]);
  expect(new Path().debug().bounds.width).toBe(0);
});

test('stars and rarity of a hero shine in their own way', () => {
  changeRow('heroStar', [6, 5], { star: 0 });
  changeRow('heroStar', [6, 12], { star: 1 });
  changeRow('heroStar', [6, 40], { star: 4 });
  const names = (box: Box) =>
    box.children.map((child) => {
      if (child instanceof MClip) return child.movieClipName;
      return child instanceof Armature ? child.skeleton : 'figure';
    });
  const [figure, frame, rare] = [new Group(), new Group(), new Group()];
  figure.addChild(new Box());
  // Three calls on one figure must leave a single pair of effects, one behind the figure and one
  // in front of it.
  for (const star of [0, 5, 12]) setHeroStarRankModelMc(figure, 6, star);
  expect(names(figure)).toEqual(['effect-zs0-01', 'figure', 'effect-zs0-02']);

  setHeroStarRankAnim(frame, 6, 12);
  // The second call replaces the effect of the first, and the call without stars below takes it
  // away.
  setHeroStarRankAnim(frame, 6, 40);
  expect([names(frame), frame.scaleX]).toEqual([['effect-zsk-03'], 1.14]);
  setHeroStarRankAnim(frame, 6);
  expect(names(frame)).toEqual([]);

  const shown = [1, 3, undefined].map((value) => {
    setRareEffect(rare, { rare: value });
    return names(rare);
  });
  expect(shown).toEqual([['YXTX-XY01'], ['YXTX-XY02'], []]);
});
