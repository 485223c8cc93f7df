/** Opens the stage in the player element, as its attributes say, and puts the entry class on it. */
import type { Box } from '#engine/display/box';
import { createByName } from '#engine/registry';
import { type ScaleMode, Stage } from '#engine/stage';

/** The page's own, which is seen until the first picture. */
const BACKGROUND = 0x0b1020;

export async function startEngine(player: HTMLElement): Promise<Stage> {
  const { entryClass = '', frameRate, contentWidth, contentHeight, scaleMode } = player.dataset;
  const stage = await Stage.open(player, {
    frameRate: Number(frameRate),
    contentWidth: Number(contentWidth),
    contentHeight: Number(contentHeight),
    scaleMode: scaleMode as ScaleMode,
  });
  stage.renderer.background.color = BACKGROUND;
  endTouchOutside(stage.renderer.canvas);
  stage.root.addChild(createByName<Box>(entryClass, stage));
  return stage;
}

/** A mouse that leaves the picture lets go of what it holds: it may be released where the page hears nothing. */
function endTouchOutside(canvas: HTMLCanvasElement): void {
  canvas.addEventListener('pointerleave', ({ pointerType, pointerId, buttons, clientX, clientY }) => {
    if (pointerType !== 'mouse' || !buttons) return;
    window.dispatchEvent(new PointerEvent('pointerup', { pointerType, pointerId, clientX, clientY }));
  });
}
