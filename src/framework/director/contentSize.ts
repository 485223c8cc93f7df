/**
 * The size for which everything is drawn, and the part of the world that the screen has to hold.
 *
 * @namespace global
 */
import { chooseLayout } from '../plat/device.ts';

export const DESIGN_WIDTH = 800;
export const DESIGN_HEIGHT = 1422;

export let GAME_CONTENT_WIDTH = DESIGN_WIDTH;
export let GAME_CONTENT_HEIGHT = DESIGN_HEIGHT;

/** The same two, for who reads them as one. */
export const contentSize = {
  get width() {
    return GAME_CONTENT_WIDTH;
  },
  get height() {
    return GAME_CONTENT_HEIGHT;
  },
};

export function chooseContentSize(full: boolean): void {
  const { contentWidth, contentHeight } = chooseLayout(full);
  GAME_CONTENT_WIDTH = contentWidth;
  GAME_CONTENT_HEIGHT = contentHeight;
}
