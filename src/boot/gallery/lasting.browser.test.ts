import type { Container } from 'pixi.js';
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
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
import { logOut } from '#player/fakeLogin';
import { renewUser } from '#player/getUser';
import { readyAccounts } from '#server/accounts/ready';
import { findSamples } from '#ui/developer/gallery/samples';
import { loadWorld, SampleGround, showSample } from '#ui/developer/gallery/showSample';
import { FakeGame } from '#ui/fakeGame';
import { View } from '#ui/view';
import { registerAdapters } from './adapters.ts';
import { AssetAdapter } from './assetAdapter.ts';
import './features.ts';
import './rest.ts';
import { loadTheme } from './skins.ts';

let game: FakeGame;
let errors: string[] = [];

/** pictures that something waits for */
let loading = 0;

/** Draws frames, and lets replies come in between, for as long as `waits` says. */
async function drawWhile(waits: () => unknown): Promise<void> {
  while (waits()) {
    game.frames();
    await new Promise((next) => setTimeout(next));
  }
}

async function during<T>(work: Promise<T>): Promise<T> {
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
  const { document: remote, createTime } = readyAccounts(Date.now()).rich;
  renewUser().init({ remote, createTime });
  vi.spyOn(sound, 'play').mockImplementation(noop);
});

beforeEach(() => {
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

/** Keys that labels show in place of their texts: the table "str" lacks them. */
function missingTexts(box: Container): string[] {
  const own = box instanceof Label ? (box.text.match(/\[\w*[a-z]\w*\]/g) ?? []) : [];
  return [...own, ...box.children.flatMap(missingTexts)];
}

/** Views that outlive their scene, since they are shown again and again. */
const countReused = (box: Container): number =>
  box.children.reduce((sum, child) => sum + countReused(child), Number(box instanceof View && !!box.onReset));

/** Opens the sample in a scene of its own, and leaves that again. The answer is how many views wait to be used again. */
async function visit(name: string): Promise<number> {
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

const samples = await findSamples();
/** What waits for an answer of the server gives up after so many frames. */
const PATIENCE = 200;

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

test('a panel that is opened 200 times leaves nothing behind', async () => {
  const countTextures = () => game.screen.stage.renderer.texture.managedTextures.filter(Boolean).length;
  const openAndClose = (times: number) => {
    for (let i = 0; i < times; i++) {
      const view = samples.get('ui/common/serverLog/log')?.() as View;
      director.scene.push(view);
      game.frames(3);
      expect(view.onStage).toBe(true);
      view.close();
      game.frames(3);
    }
  };
  openAndClose(2);
  watchLive(true);
  const textures = countTextures();
  openAndClose(200);
  expect(countLive(), describeLive().join('\n\n')).toEqual({});
  expect(countTextures()).toBe(textures);
  expect(director.scene.display.children).toHaveLength(1);
});

/** Where money and diamonds are spent: these stay open for a different while each time, so that some leave in mid-air. */
const SALES = [
  ...['vip/vip/slide', 'vip/vip/paid', 'cards/cards/monthToday', 'cards/cards/exploring', 'cards/cards/crown'],
  ...['cards/cards/fundHeld', 'funds/funds/flight', 'funds/funds/stageFund', 'funds/funds/growth'],
  ...['exchange/exchange/exchangeGold', 'exchange/exchange/exchangeFlight', 'level/levelShop/levelShop'],
  ...['mysterious/mysterious/sale', 'recall/recall/retrieve'],
];

test.each(SALES)('shop/%s leaves nothing behind when it was seen fifty times', async (name) => {
  const make = samples.get(`shop/${name}`);
  const openAndClose = (frames: number) => {
    const sample = make?.() as View;
    const view = sample instanceof View ? sample : new View({});
    if (view !== sample) view.addChild(sample);
    director.scene.push(view);
    game.frames(frames);
    expect(view.onStage).toBe(true);
    view.close();
    game.frames(3);
  };
  watchLive(true);
  await visit(`shop/${name}`);
  openAndClose(20);
  const before = countLive();
  for (let i = 0; i < 50; i++) openAndClose(2 + (i % 20));
  await drawWhile(() => loading);
  const kept = () => Object.entries(countLive()).filter(([kind, count]) => count > (before[kind] ?? 0));
  let frames = 0;
  await drawWhile(() => kept().length && frames++ < PATIENCE);
  expect(kept(), describeLive().slice(0, 20).join('\n\n')).toEqual([]);
  expect(errors).toEqual([]);
});
