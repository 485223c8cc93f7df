/** What 1000 panels of the game leave behind: each opens with its skin, its pictures and its animation, and closes. */
import type { Bench } from '#engine/bench';
import { openStage } from '#engine/benchStage';
import { clock } from '#engine/clock';
import { Group } from '#engine/display/group';
import { countLive, watchLive } from '#engine/live';
import { resources } from '#engine/resources/resources';
import { config } from '#framework/config';
import { director } from '#framework/director';
import type { Root } from '#framework/director/screen';
import { ScaleMode, Z } from '#ui/layers';
import { View } from '#ui/view';
import { registerAdapters } from './adapters.ts';
import { loadRest } from './rest.ts';
import { loadTheme } from './skins.ts';

declare const gc: () => void;
declare global {
  interface Performance {
    memory: { usedJSHeapSize: number };
  }
}

const PANELS = 1000;

const nextTask = (ms: number) => new Promise((next) => setTimeout(next, ms));

export default async ({ count }: Bench) => {
  registerAdapters();
  config.cdnRoot = '/';
  await Promise.all([loadTheme(), resources.loadCatalogue('/resource/zh_cn.res.json', '/resource/')]);
  await loadRest();
  await Promise.all(['preload', 'load'].map((group) => resources.loadGroup(group)));
  const stage = await openStage();
  const root = Object.assign(new Group(), { stage, left: 0, right: 0, top: 0, bottom: 0 }) as unknown as Root;
  stage.root.addChild(root);
  director.init(root);
  director.start(new View({ zOrder: Z.BASE, scaleMode: ScaleMode.FULL_SCREEN }));

  clock.speed = 1000; // animations are over within a few frames
  const openAndClose = async (panels: number) => {
    for (let i = 0; i < panels; i++) {
      const panel = new View({ skin: 'PanelSetting', scaleMode: ScaleMode.SCALE, mask: true });
      let open = false;
      panel.onOpenFinish = () => {
        open = true;
      };
      director.scene.push(panel);
      while (!open) stage.draw();
      panel.close();
      while (!panel.destroyed) stage.draw();
      if (i % 50 === 0) await nextTask(0);
    }
  };
  const countTextures = () => stage.renderer.texture.managedTextures.filter(Boolean).length;
  const heap = async () => {
    stage.renderer.gc.run(); // it does so now and then
    for (let i = 0; i < 3; i++) {
      gc();
      await nextTask(100);
    }
    return performance.memory.usedJSHeapSize;
  };

  await openAndClose(100);
  watchLive(true);
  const before = { textures: countTextures(), heap: await heap() };
  await openAndClose(PANELS);
  count(`Textures that ${PANELS} panels leave behind`, countTextures() - before.textures, '');
  count(
    'Timers, tweens, listeners and bindings',
    Object.values(countLive()).reduce((sum, kind) => sum + kind, 0),
    '',
  );
  count('Memory in use after them', (await heap()) / before.heap, '× as much as before');
};
