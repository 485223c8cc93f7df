/*
 * Runs the loading screens and the battle loader in a fake game, with tables served from data:
 * URLs and a fake shell standing in for the platform. Tests that need tables put files into the
 * catalogue first, then start a scene and poll with until, which draws frames before it looks.
 * Resources, hooks, query and theme are shared by the tests, so the teardown empties them again.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { resources } from '#engine/resources/resources';
import { clearTheme } from '#engine/skins/theme';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { changeRow } from '#framework/fakeTables';
import { loadedFiles } from '#framework/loadedFiles';
import { FakeShell } from '#framework/plat/fakeShell';
import { platform } from '#framework/platform';
import { setQuery } from '#framework/query';
import { showUpdateScreen } from '#framework/screens';
import { table } from '#framework/table';
import { FakeGame, useSkins } from '#ui/fakeGame';
import { PanelAlert } from '#ui/messages/alert';
import { SceneLoading } from './sceneLoading.ts';
import { type BattleLook, loadBattleResAndCall, resetBattles, SceneRes, unitModel } from './sceneRes.ts';
import { SceneUpdate } from './sceneUpdate.ts';

let game: FakeGame;

beforeEach(async () => {
  table.clear(); // they come now
  await useSkins();
  game = await FakeGame.open();
  // The hook answers with the engine's own resources, which useFiles fills; the teardown takes it
  // out by calling fill without an argument.
  loadedFiles.fill(() => resources);
  vi.spyOn(console, 'warn').mockImplementation(() => {});
});

afterEach(() => {
  game.close();
  loadedFiles.fill();
  clearTheme();
  resources.clear();
  resetBattles();
  setQuery({});
  def.ExtraTable = null;
  vi.restoreAllMocks();
});

const file = (content: unknown) =>
  ({ type: 'json', url: `data:,${encodeURIComponent(JSON.stringify(content))}` }) as const;
const missing = { type: 'json', url: '/resource/nothing.json' } as const;
const XP = { xp: { 1: { level: 1 }, 70: { level: 70 } } };

/**
 * Only the table group has a member, so a test decides by this one file whether the tables can be
 * had.
 */
function useFiles(files: Parameters<typeof resources.useCatalogue>[0]['resources']): void {
  resources.useCatalogue(
    { version: '', resources: files, groups: { load: [], table: ['mdata-1_json'], mainTower: [] } },
    '',
  );
}

/** Draws until it is so. */
const until = (isTrue: () => unknown) =>
  vi.waitFor(() => {
    // Drawing comes before the check in every try, because nothing else in the test moves the game
    // on.
    game.frames();
    expect(isTrue()).toBeTruthy();
  });

test('what loads unseen is there when somebody waits for it', async () => {
  useFiles({ 'mdata-1_json': file(XP) });
  const scene = new SceneLoading();
  scene.startLoad();
  await until(() => scene.isLoad());
  expect(def.MAXLV).toBe(70);
  // The scene was never handed to the director: loading must not depend on being shown.
  expect(scene.onStage).toBe(false);
  scene.destroy();
});

test('the bar has a share for the resources and one for the tables, and shows at least a little', () => {
  const scene = new SceneLoading();
  director.changeScene(scene);
  game.frames(2);
  const shown = () => [scene.lbProgress1.text, scene.imProgress1.clipRect?.width];
  const { width } = scene.imProgress1;
  // Nothing is loaded yet, and the 5 comes from the lower bound that the bar and its text share.
  expect(shown()).toEqual(['载入中...5%', width * 0.05]);
  // All resources with no table give 70, so that is the share of the resources.
  scene.onProgress(10, 10, 100);
  expect(shown()).toEqual(['载入中...70%', width * 0.7]);
  // Half of the resources count 35 and four of four tables count 30, which makes 65.
  scene.onProgress(5, 10, 50);
  scene.onTableProgress(4, 4);
  expect(shown()).toEqual(['载入中...65%', width * 0.65]);
});

test('without tables nobody goes on; they are fetched again when the player wants it', async () => {
  useFiles({ 'mdata-1_json': missing });
  const scene = new SceneLoading();
  const closed = vi.fn();
  scene.byDestroy(closed);
  scene.startLoad();
  director.changeScene(scene);
  await until(() => director.scene.findLastView(PanelAlert));
  // The good file has to be in the catalogue before onOk, which starts the fetch again; otherwise
  // the second try would fail like the first.
  useFiles({ 'mdata-1_json': file(XP) });
  director.scene.findLastView(PanelAlert)?.onOk();
  await until(() => closed.mock.calls.length);
  expect([scene.isLoad(), def.MAXLV]).toEqual([true, 70]);
});

test('an update shows how far the shell is, and restarts the game when it fails', () => {
  platform.platName = 'android';
  const shell = new FakeShell();
  showUpdateScreen(['https://cdn/update.zip']);
  game.frames(2);
  const scene = director.scene.baseView as SceneUpdate;
  expect(scene).toBeInstanceOf(SceneUpdate);
  expect(shell.heard('updateVersion')).toMatchObject([{ resList: ['https://cdn/update.zip'] }]);
  // These are 45 and 100 times 1,048,576 bytes, hence 45% and 100MB in the text.
  shell.tell('progress', { load: 47_185_920, total: 104_857_600 });
  expect(scene.lbProgress2.text).toBe('载入中:45% 100MB');
  expect(scene.imProgress2.clipRect?.width).toBeCloseTo(scene.imProgress2.width * 0.45);
  shell.tell('updateFail', {});
  game.frames();
  director.scene.findLastView(PanelAlert)?.onCancel();
  expect(shell.heard('restart')).toHaveLength(1);
  shell.remove();
  // The teardown does not touch the platform's name, so the test puts it back itself.
  platform.platName = undefined;
});

test('an update without a package that may be installed has failed', () => {
  platform.platName = 'android';
  const shell = new FakeShell();
  showUpdateScreen([]);
  game.frames(4);
  // With an empty list the shell is not asked at all, and the alert comes without any updateFail
  // from it.
  expect(shell.heard('updateVersion')).toEqual([]);
  director.scene.findLastView(PanelAlert)?.onCancel();
  expect(shell.heard('restart')).toHaveLength(1);
  shell.remove();
  platform.platName = undefined;
});

test('the art of a battle is fetched where it is not there yet, each model once', async () => {
  const unit = { star: 1, hid: 1, quality: 1 };
  // Three units stand in two armies, but two of them share hid 1, so there are two different
  // models to find.
  const record: BattleLook = { init: { armies: [{ 1: unit, 2: unit }, { 1: { ...unit, hid: 2 } }] } };
  const done = vi.fn();
  loadBattleResAndCall(record, 1, done);
  // This first call answers before it returns, without a frame drawn.
  expect(done).toHaveBeenCalledOnce();

  setQuery({ intro: '1' });
  const broken = vi.fn();
  // A record without armies must still lead to its callback, or the battle would never begin.
  loadBattleResAndCall({ init: {} }, 0, broken);
  await until(() => broken.mock.calls.length === 1);
  unitModel.fill((_star, hid) => hid);
  // Both models name the atlas a, so its three files are expected once in the group, followed by
  // the picture of map 1.
  for (const model of [1, 2]) changeRow('model', model, { atlas: 'a' });
  changeRow('map', 1, { resPath: 'field_jpg' });
  const createGroup = vi.spyOn(resources, 'createGroup');
  loadBattleResAndCall(record, 1, done);
  game.frames(2);
  unitModel.fill();
  expect(createGroup).toHaveBeenCalledWith('battle2', ['a_tex_png', 'a_tex_json', 'a_ske_json', 'field_jpg']);
  await until(() => done.mock.calls.length === 2);
  expect(director.scene.findLastView(SceneRes)).toBeNull();
});
