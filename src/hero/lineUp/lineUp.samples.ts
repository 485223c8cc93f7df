/*
 * Builds the two editors for show: at rest, with a hero being carried across, and with the guide
 * running. The moving samples wait for the panel's creation, because they need its parts.
 */
import { Image } from '#engine/display/image';
import { TOUCH, type Touch } from '#engine/touch';
import { tween } from '#engine/tween';
import { PanelEmbattle } from './panelEmbattle.ts';
import { PanelEmbattle10 } from './panelEmbattle10.ts';

export const oneTeam = () => new PanelEmbattle();
export const twoTeams = () => new PanelEmbattle10();

/** A finger takes a hero from the front to the rear. */
export const drag = () => {
  const panel = new PanelEmbattle();
  panel.byCreate(() => {
    const { gpCom, gpPos0, gpPos4 } = panel;
    const finger = Object.assign(new Image(), { source: 'XS-ShoZhi_png', x: gpPos0.x, y: gpPos0.y - 30 });
    gpCom.addChild(finger);
    // Carries just what HeroDrag reads. The position is asked from the image each time, so every
    // move sent during the tween tells where the finger is by then.
    const touch = { pointerId: 1, isPrimary: true, getLocalPosition: () => finger.position } as unknown as Touch;
    tween(finger)
      .wait(500)
      .call(() => gpCom.emit(TOUCH.begin, touch))
      .wait(200)
      .to({ x: gpPos4.x, y: gpPos4.y - 30 }, 800)
      .wait(200)
      .call(() => gpCom.emit(TOUCH.end, touch))
      .onChange(() => gpCom.emit(TOUCH.move, touch));
  });
  return panel;
};

export const guide = () => {
  const panel = new PanelEmbattle();
  panel.byCreate(() => panel.doGuide());
  return panel;
};

for (const sample of [oneTeam, twoTeams, drag, guide]) Object.assign(sample, { seenAfter: 6000 });
