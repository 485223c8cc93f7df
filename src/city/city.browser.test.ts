import { afterAll, afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { clock } from '#engine/clock';
import { layOutAll } from '#engine/display/box';
import { findTexture } from '#engine/display/image';
import { countLive, describeLive, watchLive } from '#engine/live';
import { resources } from '#engine/resources/resources';
import { clearTheme } from '#engine/skins/theme';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { addEventListener, dispatchEvent } from '#framework/events';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { logIn, logOut } from '#player/fakeLogin';
import { FakeGame, useSkins } from '#ui/fakeGame';
import { ScaleMode } from '#ui/layers';
import { View } from '#ui/view';
import { SceneMainTower } from './sceneMainTower.ts';
import { StageManager } from './stage/stageManager.ts';
import { UnlockManager } from './unlock/unlockManager.ts';

import.meta.glob(['../ui/{heads,widgets,plugins}/*.ts', './**/*.ts', '!./**/*.{test,samples,bench}.ts'], {
  eager: true,
});

let game: FakeGame;
let city: SceneMainTower;

beforeAll(async () => {
  findTexture.fill((source, done) => {
    resources.getAsync(source).then(
      (texture) => done(texture as never),
      () => done(undefined),
    );
  });
  await Promise.all([resources.loadCatalogue('/resource/zh_cn.res.json', '/resource/'), useSkins()]);
  await Promise.all(['preload', 'load', 'table', 'mainTower'].map((group) => resources.loadGroup(group)));
  game = await FakeGame.open();
  let isBound = false;
  table.initAsync(() => {
    isBound = true;
  });
  while (!isBound) game.frames();
}, 60_000);

beforeEach(() => {
  const managers = { 'guide.UnlockManager': UnlockManager, 'world.StageManager': StageManager };
  logIn({ remote: { level: 42, counter: { changeName: 1 } }, userData: { unlock_post: 1 }, managers });
  city = new SceneMainTower();
  director.changeScene(city, true);
  game.frames(10);
});

afterEach(() => {
  vi.restoreAllMocks();
  watchLive(false);
  logOut();
});

afterAll(() => {
  game.close();
  table.clear();
  clearTheme();
  resources.clear();
  findTexture.fill();
});

/** Everything that is drawn has come. */
async function settle(): Promise<void> {
  for (let i = 0; i < 20; i++) {
    game.frames(2);
    await new Promise((next) => setTimeout(next, 5));
  }
}

/** Pulls the city by so many pixels of the scene, and lets go when it has come to rest. */
const pull = (way: number) => game.screen.drag(200, 330, 200 + way / 2, 330);

test('the idle city lays nothing out, draws no text anew and takes few draw calls', async () => {
  await settle();
  const { gl } = game.screen.stage.renderer;
  const [draws, images, parts] = (['drawElements', 'texImage2D', 'texSubImage2D'] as const).map((name) =>
    vi.spyOn(gl, name),
  );
  const frames = 100;
  let rounds = 0;
  for (let i = 0; i < frames; i++) {
    game.screen.frames(0);
    clock.advance();
    rounds += layOutAll();
    game.frames();
  }
  console.log(draws.mock.calls.length / frames, rounds, images.mock.calls.length, parts.mock.calls.length);
  expect([rounds, images.mock.calls.length, parts.mock.calls.length]).toEqual([0, 0, 0]);
  expect(draws.mock.calls.length / frames).toBeLessThanOrEqual(60);
});
