/** What is drawn above what on the battlefield. A spotlight has the same four layers again, above its dark. */
import { Group } from '#engine/display/group';
import { Rect } from '#engine/display/rect';
import { director } from '#framework/director';
import { isMiniGame } from '#framework/plat/environment';
import type { TileWorld2 } from './tileWorld2.ts';

export type LayerSet = readonly [undefined, base: Group, unit: Group, vfx: Group, vfx2: Group];

export class Layers {
  readonly plain: LayerSet = [undefined, new Group(), new Group(), new Group(), new Group()];
  readonly lit: LayerSet = [undefined, new Group(), new Group(), new Group(), new Group()];
  readonly mask = new Rect();
  readonly gui = new Group();

  constructor({ content, width, height }: TileWorld2) {
    const { mask, gui, plain, lit } = this;
    const times = isMiniGame() ? 2 : 3;
    mask.setSize(director.width * times, director.height * times);
    Object.assign(mask, { color: 0, visible: false });
    mask.anchorX = mask.width / 2;
    mask.anchorY = mask.height / 2;
    for (const set of [plain, lit])
      for (const layer of set.slice(2)) (layer as Group).setSize(content.width, content.height);
    gui.setSize(width, height);
    gui.eventMode = 'none';
    // numbers and effects come and go all the time: what else is there need not be put together anew for them
    for (const layer of [plain[2], gui]) layer.isRenderGroup = true;
    content.addChild(...(plain.slice(1) as Group[]), mask, ...(lit.slice(1) as Group[]), gui);
  }
}
