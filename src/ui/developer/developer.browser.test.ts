/*
 * Runs the test scene in a real page, pressing its buttons as a player would, and checks what
 * stands in for a picture that fails to load. Overlay, theme and resources are shared by the page,
 * so they are cleared after each test.
 */
import { Texture } from 'pixi.js';
import { afterEach, expect, test } from 'vitest';
import type { Button } from '#engine/display/button';
import { resources } from '#engine/resources/resources';
import { clearTheme } from '#engine/skins/theme';
import { director } from '#framework/director';
import { NO_PIC } from '#framework/helpers/shared';
import { FakeGame, useSkins } from '../fakeGame.ts';
import { SceneTest } from './sceneTest.ts';
import { onDisplayFPS } from './statistics.ts';
import { TestView1, TestView3 } from './testViews.ts';
import { showMissingPictures } from './textureManager.ts';

afterEach(() => {
  onDisplayFPS(false, false);
  clearTheme();
  resources.clear();
});

test('the test scene has one test view open at a time, and shows how fast it is drawn', async () => {
  await useSkins();
  const game = await FakeGame.open(() => new SceneTest());
  const press = (text: string) => {
    // The view buttons lie one level down in the row of tiles, the two for statistics directly in
    // the scene, so both levels are listed.
    const all = (director.scene.baseView.children as SceneTest['children']).flatMap((child) => [
      child,
      ...child.children,
    ]);
    all
      .find((child) => (child as Button).text === text)
      ?.emit('pointertap', { stopImmediatePropagation() {} } as never);
    game.frames(2);
  };
  press('image');
  expect(director.scene.topView).toBeInstanceOf(TestView1);
  press('image-旋转');
  expect(director.scene.topView).toBeInstanceOf(TestView3);
  // The scene itself and one test view: opening the second has closed the first.
  expect(director.scene.display.children).toHaveLength(2);
  press('显示帧率');
  // At 50 frames a second, 60 frames last 1.2 seconds, past the full second that must go by before
  // a rate is written.
  game.frames(60);
  expect(document.querySelector('pre')?.textContent).toBe('FPS 50');
  game.close();
});

test('a picture that cannot be loaded shows as missing, when there is a picture for that', async () => {
  const missing = { type: 'image', url: '/resource/nothing.png' } as const;
  const undo = showMissingPictures();
  resources.useCatalogue({ version: '', resources: { a: missing }, groups: {} }, '');
  // While the catalogue has no entry for the substitute either, the request still fails, and the
  // error names the substitute.
  await expect(resources.getAsync('a')).rejects.toThrow('nopic_jpg');
  const nopic = document.createElement('canvas').toDataURL();
  resources.useCatalogue(
    { version: '', resources: { [NO_PIC]: { type: 'image', url: `${nopic}#nopic` } }, groups: {} },
    '',
  );
  expect(await resources.getAsync('a')).toBeInstanceOf(Texture);
  undo();
});
