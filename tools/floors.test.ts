/*
 * Holds the real sources to the floor rules, then tries those rules on small made-up ones. The
 * texts below `src` are read once and serve both the floor check and the circle check, while
 * `backDoors` starts from `tsconfig.json`. The made-up sources are plain strings, so their paths
 * need not exist.
 */
import { resolve } from 'node:path';
import { expect, test } from 'vitest';
import { backDoors } from './backDoors.ts';
import { floorFaults, readSources } from './floors.ts';
import { folderCircles } from './folderCircles.ts';

const sources = readSources('src');

test('no source imports from a floor above its own, from its neighbours, or from outside the client', () => {
  expect(Object.entries(sources).flatMap(([file, source]) => floorFaults(file, source))).toEqual([]);
});

test('no source reads what only floors above it declare', () => {
  expect(backDoors(resolve('tsconfig.json'))).toEqual([]);
});

test('no folders of a floor import each other in a circle', () => {
  expect(folderCircles(sources)).toEqual([]);
});

test('a circle is told by each of its imports, and what only leads to it is none of it', () => {
  // `a` leads to `b`, `b` to `c` and `c` back to `a`; type imports and module declarations count
  // too. Nothing leads to `d`, so its import adds no fourth message.
  const circle = {
    'hero/a/one.ts': "import { two } from '../b/two.ts';",
    'hero/b/two.ts': "import type { Three } from '#hero/c/three';",
    'hero/c/three.ts': "declare module '../a/one.ts' {}",
    'hero/d/four.ts': "import { one } from '../a/one.ts';",
  };
  expect(folderCircles(circle)).toHaveLength(3);
});

// `shop` and `social` share a floor, so neither is below the other. The last row stays within
// `hero`, but a model may not reach into `screen`.
test.each([
  ['hero/panel.ts', "import { SceneMainTower } from '#city/sceneMainTower';"],
  ['hero/panel.ts', "import type { PlayerDocument } from '#server/document';"],
  ['shop/panel.ts', "import { Mail } from '../social/mail.ts';"],
  ['progress/rows.ts', "declare module '#summon/rows' {}"],
  ['items/sub/cell.ts', "const late = await import('../../hero/icon.ts');"],
  ['hero/model/hero.ts', "import { PanelHero } from '../screen/panelHero.ts';"],
])('%s must not say %s', (file, source) => {
  expect(floorFaults(file, source)).toHaveLength(1);
});

// `hero/origin.ts` lies directly in its floor's folder, not in a subfolder, so even a model may
// import it.
test.each([
  ['shop/panel.ts', "import { HeroIcon } from '#hero/heroIcon';"],
  ['hero/panel.test.ts', "import { startServer } from '#server/start';"],
  ['hero/model/hero.ts', "import { getOrginCid } from '../origin.ts';"],
])('%s may say %s', (file, source) => {
  expect(floorFaults(file, source)).toEqual([]);
});
