/*
 * Starts the whole client in a page and looks at what stands once the first scene is there. `open`
 * lays out the page and starts the engine, while the loaders answer from `files`, which a test
 * must fill before it calls `open`. The last test does without all this and runs the loading
 * screen alone on a test stage.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { loaders } from '#engine/resources/loaders';
import { resources } from '#engine/resources/resources';
import type { Stage } from '#engine/stage';
import { TestStage } from '#engine/testStage';
import type { Label } from '#engine/text/label';
import { director, resetDirector } from '#framework/director';
import { i18n } from '#framework/i18n';
import { firstView } from '#framework/screens';
import { resetSound, sound } from '#framework/sound';
import { writeDevice } from '#framework/storage';
import './features.ts'; // here and now: hundreds of files take their time on a busy machine
import { LoadingUI } from './loadingUI.ts';
import './main.ts';
import { startEngine } from './startEngine.ts';

const { load } = loaders.json;
/**
 * The first test loads a text over `i18n.LOADING`, so the original is kept here and put back after
 * each test.
 */
const [loading, picture] = [i18n.LOADING, loaders.image.load];

/** What the content root holds. */
let files: Record<string, unknown>;
let stage: Stage | undefined;

/** The page as its own script leaves it, until the first scene stands. */
async function open(): Promise<void> {
  // `startEngine` reads these attributes; 'Main' is the name under which the entry class is
  // created.
  document.body.innerHTML = `
    <div data-entry-class="Main" data-frame-rate="30" data-scale-mode="fixedWidth" data-content-width="800"
      data-content-height="1422" style="width: 400px; height: 800px"></div>
    <div id="splash"></div>`;
  stage = await startEngine(document.querySelector('[data-entry-class]') as HTMLElement);
  // The stage is open before the content has come, so the end of `startEngine` is not enough to
  // wait for.
  await vi.waitFor(() => expect(director.scene?.topView).toBeTruthy());
}

/** No view of the game, which would want files of its own: a plain one. */
const first = vi.fn(() => undefined);

beforeEach(() => {
  firstView.fill(first);
  // Keeps expected failures out of the output and records them for the test that loads nothing.
  vi.spyOn(console, 'error').mockImplementation(() => {});
  loaders.image.load = async () => undefined;
  loaders.json.load = async (url) => {
    // Drops the content root in front and the version behind:
    // './resource/skin/default.thm.json?v=1' becomes 'skin/default.thm.json'.
    const name = url.replace(/^\.\/resource\/|\?.*/g, '');
    if (!(name in files)) throw new Error(`There is no ${name}`);
    return files[name];
  };
});

afterEach(() => {
  // Director, sound, resources and loaders are shared by the whole module, so each test has to
  // leave them as it found them.
  resetDirector();
  resetSound();
  stage?.close();
  stage = undefined;
  resources.clear();
  loaders.json.load = load;
  loaders.image.load = picture;
  i18n.LOADING = loading;
  vi.restoreAllMocks();
});

test('loads what the first scene needs, in the language of the player', async () => {
  files = {
    'zh_cn.res.json': {
      resources: {
        login_bg2_jpg: { type: 'image', url: 'bg.webp' },
        preload_json: { type: 'json', url: 'texts.json' },
      },
      groups: { preload: ['preload_json'] },
    },
    'skin/default.thm.json': { skins: { Plain: { tag: 'skin' } } },
    'texts.json': { LOADING: 'almost there' },
  };
  await open();
  expect(i18n.LOADING).toBe('almost there');
  expect(director.getTopViewName()).toBe('kui.View');
  // All that belongs to loading has gone: the page's splash, a button that would report a failure,
  // and the loading screen.
  expect(document.getElementById('splash')).toBeNull();
  expect(document.querySelector('button')).toBeNull();
  expect(stage?.root.children.some((child) => child instanceof LoadingUI)).toBe(false);
});

test('goes on to the first scene when nothing can be loaded', async () => {
  files = {};
  await open();
  expect(first).toHaveBeenCalled();
  // The player gets a button with the timeout text, although the first view has been opened all
  // the same.
  expect(document.querySelector('button')?.textContent).toContain(i18n.NET_TIMEOUT_DESC);
  expect(console.error).toHaveBeenCalledWith(new Error('There is no zh_cn.res.json'));
});

test('music that the player has switched off is off on the first screen too', async () => {
  files = {};
  const mute = vi.spyOn(sound, 'setMusicMute');
  // Has to be stored before the start, which is when the setting is read.
  writeDevice('soundMusicFlag', 'true');
  await open();
  // Cleared before the expectation, which may throw; otherwise the setting would outlast this
  // test.
  writeDevice('soundMusicFlag', '');
  expect(mute).toHaveBeenLastCalledWith(true);
});

test('the loading screen creeps on, but never past its step', async () => {
  const screen = await TestStage.open();
  const view = new LoadingUI();
  const label = (view as unknown as { lbProgress: Label }).lbProgress;
  screen.stage.root.addChild(view);
  // 57 is shown at once and 60 is the limit: 110 frames bring the label to 59, and 500 more leave
  // it at 60.
  view.setCompelete(57, 60);
  expect(label.text).toBe('57%');
  screen.frames(110);
  expect(label.text).toBe('59%');
  screen.frames(500);
  expect(label.text).toBe('60%');
  view.onDestroy();
  screen.close();
});
