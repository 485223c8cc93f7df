/** What 1000 panels of the game leave behind: each opens with its skin, its pictures and its animation, and closes. */
import type { Bench } from '#engine/bench';
import { clock } from '#engine/clock';
import { director } from '#framework/director';
import { ScaleMode } from '#ui/layers';
import { View } from '#ui/view';
import { leftBy, nextTask, openGame } from './benchGame.ts';

const PANELS = 1000;

export default async ({ count }: Bench) => {
  const stage = await openGame();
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
      if (i % 50 === 0) await nextTask();
    }
  };

  await openAndClose(100);
  const { textures, live, memory } = await leftBy(stage, () => openAndClose(PANELS));
  count(`Textures that ${PANELS} panels leave behind`, textures, '');
  count('Timers, tweens, listeners and bindings', live, '');
  count('Memory in use after them', memory, '× as much as before');
};
