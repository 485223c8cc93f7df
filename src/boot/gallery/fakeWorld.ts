/**
 * For tests of samples: the whole client with its world, on a small screen, and a player who has everything. Each folder
 * of `src` has a file beside this one, so that they run side by side.
 */
import type { Container } from 'pixi.js';
import { afterAll, afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { TimerControl } from '#activity/model/timerControl';
import { clock } from '#engine/clock';
import { findTexture } from '#engine/display/image';
import { countLive, describeLive, watchLive } from '#engine/live';
import { resources } from '#engine/resources/resources';
import { clearTheme } from '#engine/skins/theme';
import { Label } from '#engine/text/label';
import { config } from '#framework/config';
import { director } from '#framework/director';
import { noop } from '#framework/helpers/shared';
import { appendToConsole, consoleCreated } from '#framework/log';
import { LOG_ERROR } from '#framework/log/logLevels';
import { sound } from '#framework/sound';
import { table } from '#framework/table';
import { getServerTime, getServerZone, OneDay, setServerTime } from '#framework/time/serverTime';
import { network } from '#net/network';
import { logOut } from '#player/fakeLogin';
import { renewUser } from '#player/getUser';
import { readyAccounts } from '#server/accounts/ready';
import { findSamples } from '#ui/developer/gallery/samples';
import { loadWorld, SampleGround, showSample } from '#ui/developer/gallery/showSample';
import { FakeGame } from '#ui/fakeGame';
import { View } from '#ui/view';
import { registerAdapters } from '../adapters.ts';
import { AssetAdapter } from '../assetAdapter.ts';
import '../features.ts';
import '../rest.ts';
import { loadTheme } from '../skins.ts';

export let game: FakeGame;
export let errors: string[] = [];

/** pictures that something waits for */
export let loading = 0;

/** Draws frames, and lets replies come in between, for as long as `waits` says. */
export async function drawWhile(waits: () => unknown): Promise<void> {
  while (waits()) {
    game.frames();
    await new Promise((next) => setTimeout(next));
  }
}

export async function during<T>(work: Promise<T>): Promise<T> {
  let done = false;
  const end = () => {
    done = true;
  };
  work.then(end, end);
  await drawWhile(() => !done);
  return work;
}

function countLoading(): void {
  const assets = new AssetAdapter();
  findTexture.fill((source, done) => {
    loading++;
    assets.getAsset(source, (texture) => {
      loading--;
      done(texture);
    });
  });
}

/** For all tests of a file. */
export function useWorld(): void {
  beforeAll(async () => {
    registerAdapters();
    countLoading();
    config.cdnRoot = '/';
    await Promise.all([loadTheme(), resources.loadCatalogue('/resource/zh_cn.res.json', '/resource/')]);
    consoleCreated.fill(() => true);
    appendToConsole.fill((text, level) => level === LOG_ERROR && errors.push(text));
    game = await FakeGame.open();
    game.resize(80, 120); // machines without a graphics card would draw for minutes
    await during(loadWorld());
    // an hour that strikes while somebody counts would arm its timer anew, which looks like one that was left behind
    vi.spyOn(TimerControl.prototype, 'getNextmsec').mockReturnValue(OneDay);
    const { document: remote, createTime } = readyAccounts(Date.now()).rich;
    // there is no server, so what managers ask at login has no answer
    const ask = vi.spyOn(network, 'request').mockImplementation(noop);
    renewUser().init({ remote, createTime });
    ask.mockRestore();
    // they last as long as they last, however fast the frames come
    for (const way of ['play', 'playSkillSound'] as const) vi.spyOn(sound, way).mockImplementation(noop);
  });

  // The player stays from test to test, and frames hurry ahead of the device's clock: set back, it would end what has
  // just begun, which then begins again in the middle of the next test.
  let reached = 0;
  afterEach(() => {
    reached = getServerTime();
  });

  beforeEach(() => {
    setServerTime(Math.max(reached, getServerTime()), getServerZone());
    errors = [];
    clock.speed = 10; // a view opens within two frames
  });

  afterAll(() => {
    watchLive(false);
    logOut();
    consoleCreated.fill();
    appendToConsole.fill();
    game.close();
    table.clear();
    clearTheme();
    resources.clear();
  });
}

/** Keys that labels show in place of texts that the table "str" lacks, and what is shown of a value that is not there. */
function missingTexts(box: Container): string[] {
  const own = box instanceof Label ? (box.text.match(/\[\w*[a-z]\w*\]|NaN|undefined/g) ?? []) : [];
  return [...own, ...box.children.flatMap(missingTexts)];
}

/** Views that outlive their scene, since they are shown again and again. */
const countReused = (box: Container): number =>
  box.children.reduce((sum, child) => sum + countReused(child), Number(box instanceof View && !!box.onReset));

/** Opens the sample in a scene of its own, and leaves that again. The answer is how many views wait to be used again. */
export async function visit(name: string): Promise<number> {
  await during(showSample(name));
  game.frames(3);
  await drawWhile(() => loading);
  errors.push(...missingTexts(game.screen.stage.root));
  const waiting = countReused(game.screen.stage.root);
  director.changeScene(new SampleGround(), true);
  game.frames(2);
  return waiting;
}

/** The renderer holds all that scrolls, and what lies in it, until somebody destroys it. */
function countHeld(): number {
  const { batch } = game.screen.stage.renderer.renderPipes as unknown as { batch: Record<string, object> };
  return Object.keys(batch._batchersByInstructionSet).length;
}

/** What waits for an answer of the server gives up after so many frames. */
export const PATIENCE = 200;

/** Each sample of a folder, by its path below `src`. */
export async function testSamples(folder: string): Promise<void> {
  useWorld();
  const samples = await findSamples(`${folder}/`);
  test.each([...samples.keys()])('%s shows without an error and gives back what it took', async (name) => {
    watchLive(true);
    await visit(name);
    const before = countLive(); // what is made once for all stays
    const heldBefore = countHeld();
    const waiting = await visit(name);
    const kept = () => Object.entries(countLive()).filter(([kind, count]) => count > (before[kind] ?? 0));
    let frames = 0;
    await drawWhile(() => kept().length && frames++ < PATIENCE);
    expect(errors).toEqual([]);
    expect(kept(), describeLive().join('\n\n')).toEqual([]);
    expect(countHeld(), 'somebody took a part out and did not destroy it').toBeLessThanOrEqual(heldBefore + waiting);
  });
}
