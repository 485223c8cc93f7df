import { resolve } from 'node:path';
import { expect, test } from 'vitest';
import { backDoors } from './backDoors.ts';
import { allFloorFaults, floorFaults } from './floors.ts';

test('no source imports from a floor above its own, from its neighbours, or from outside the client', () => {
  expect(allFloorFaults('src')).toEqual([]);
});

test('no source reads what only floors above it declare', () => {
  expect(backDoors(resolve('tsconfig.json'))).toEqual([]);
}, 60_000);

test.each([
  ['hero/panel.ts', "import { SceneMainTower } from '#city/sceneMainTower';"],
  ['hero/panel.ts', "import type { PlayerDocument } from '#server/document';"],
  ['shop/panel.ts', "import { Mail } from '../social/mail.ts';"],
  ['progress/rows.ts', "declare module '#summon/rows' {}"],
  ['items/sub/cell.ts', "const late = await import('../../hero/icon.ts');"],
])('%s must not say %s', (file, source) => {
  expect(floorFaults(file, source)).toHaveLength(1);
});

test.each([
  ['shop/panel.ts', "import { HeroIcon } from '#hero/heroIcon';"],
  ['hero/panel.test.ts', "import { startServer } from '#server/start';"],
])('%s may say %s', (file, source) => {
  expect(floorFaults(file, source)).toEqual([]);
});
