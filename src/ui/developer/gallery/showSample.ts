/** @namespace ktest */
import { Box } from '#engine/display/box';
import { Image } from '#engine/display/image';
import { resources } from '#engine/resources/resources';
import { director } from '#framework/director';
import { loadRest } from '#framework/screens';
import { table } from '#framework/table';
import { ScaleMode, Z } from '../../layers.ts';
import { View } from '../../view.ts';
import { findSamples } from './samples.ts';

/** Silent scenery behind a sample. */
export class SampleGround extends View {
  constructor() {
    super({ zOrder: Z.BASE, scaleMode: ScaleMode.FULL_SCREEN, sound: -1 });
    const sky = new Image();
    Object.assign(sky, { source: 'sky_jpg', left: 0, right: 0, top: 0, bottom: 0 });
    this.addChild(sky);
  }
}

/** The pictures and tables that a logged-in player has loaded. */
export async function loadWorld(): Promise<void> {
  await loadRest();
  await Promise.all(['preload', 'load', 'mainTower', 'afterwards', 'table'].map((group) => resources.loadGroup(group)));
  if (!table.has('item')) await new Promise<void>((done) => table.initAsync(done));
}

/** Opens a sample in a scene of its own. The answer is how long a picture of it should wait. */
export async function showSample(name: string): Promise<number> {
  const sample = (await findSamples(name.slice(0, name.lastIndexOf('/')))).get(name);
  if (!sample) throw new Error(`There is no sample ${name}`);
  await loadWorld();
  const ground = new SampleGround();
  await new Promise<void>((shown) => director.changeScene(ground, true, undefined, shown));
  const box = await sample();
  await new Promise<void>((next) => director.setFrameOut(2, next));
  const hasShownItself = !(box instanceof Box) || box.parent;
  if (box instanceof View && !hasShownItself) director.scene.push(box);
  else if (!hasShownItself) ground.addChild(Object.assign(box, { horizontalCenter: 0, verticalCenter: 0 }));
  return sample.seenAfter ?? 700;
}
