/*
 * Plays real figures and clips on a stage of full size and takes pictures of them for a person to
 * look at. It loads the game's own catalogue, lays out a grid of heroes by animation with a block
 * of clips below, and collects in `said` what they report. The only check is that more than three
 * reports came.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { clock } from '#engine/clock';
import type { Box } from '#engine/display/box';
import { findTexture } from '#engine/display/image';
import { loadedTexture, resources } from '#engine/resources/resources';
import { Stage } from '#engine/stage';
import { Armature } from './armature.ts';
import { MClip } from './mclip.ts';

test('look', async () => {
  // Gives a texture at once if it is loaded, otherwise after fetching it.
  findTexture.fill((source, done) => {
    const now = loadedTexture(source);
    if (now) done(now);
    else resources.getAsync(source).then(() => done(loadedTexture(source)));
  });
  const host = document.createElement('div');
  Object.assign(host.style, {
    position: 'fixed',
    left: 0,
    top: 0,
    width: '800px',
    height: '1422px',
    background: '#456',
  });
  document.body.append(host);
  const stage = await Stage.open(host, {
    contentWidth: 800,
    contentHeight: 1422,
    scaleMode: 'fixedWidth',
    frameRate: 30,
  });
  stage.renderer.background.color = 0x667788;
  await resources.loadCatalogue('/resource/default.res.json', '/resource/');
  const said: string[] = [];
  const add = <T extends Box>(box: T, x: number, y: number) => Object.assign(stage.root.addChild(box), { x, y });
  let i = 0;
  for (const hero of ['caocao', 'zhaoyun', 'diaochan', 'lvbu']) {
    for (const anim of ['idle', 'run', 'Attack1', 'die']) {
      // Four in a row, so each hero has a row of its own: number 5 stands at 300, 450.
      const a = add(new Armature(hero), 100 + (i % 4) * 200, 220 + Math.floor(i / 4) * 230);
      a.play(anim, anim === 'idle' || anim === 'run' ? 0 : 1);
      a.contentScaleX = i % 2 ? -1 : 1;
      a.onceAnimComplete(() => said.push(`${hero} ${anim}`));
      // Due before the second picture, so that one can be compared with the first.
      if (i === 0) setTimeout(() => a.setBright(), 900);
      i++;
    }
  }
  const clips = [
    'effect_circle_light',
    'effect_fireworks_1',
    'levelUp',
    'effect_strengthen_1',
    'healing',
    'smoke',
    'starUp',
    'slash',
  ];
  clips
    .filter((name) => resources.has(`${name}_json`))
    .forEach((name, k) => {
      const c = add(new MClip(name), 100 + (k % 4) * 200, 1080 + Math.floor(k / 4) * 200);
      c.on('load', () => said.push(`load ${name} ${c.display?.width}x${c.display?.height}`));
    });
  // The waits add up: the pictures come after at least 400, 1100 and 3100 ms, though each file is
  // named after its own wait.
  for (const t of [400, 700, 2000]) {
    await new Promise((r) => setTimeout(r, t));
    await page.screenshot({ path: `/work/main/build/shots/anim-${t}.png` });
  }
  console.log(said.join('\n'), clock.now());
  expect(said.length).toBeGreaterThan(3);
  stage.close();
});
