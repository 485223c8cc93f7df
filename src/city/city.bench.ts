/** The city with all its buildings, buttons and animations, and the same pictures in layers that somebody moves by hand. */
import { Container, Sprite, type Texture } from 'pixi.js';
import type { Bench } from '#engine/bench';
import { openStage } from '#engine/benchStage';
import { Group } from '#engine/display/group';
import { director } from '#framework/director';
import type { Root } from '#framework/director/screen';
import '#ui/scene';
import { View } from '#ui/view';
import { wholeCity } from './city.samples.ts';
import { enterWorld, openWorld } from './fakeWorld.ts';
import type { WidgetMainTower } from './tower/widgetMainTower.ts';

/** Every picture in sight, where it stands: those of a layer in one container. */
function copyByHand(root: Container, layers: readonly Container[]): Container[] {
  const copies = [root, ...layers].map(() => new Container({ isRenderGroup: true }));
  const copy = (box: Container, home: Container) => {
    if (!box.visible) return;
    const layer = layers.indexOf(box);
    const target = layer < 0 ? home : copies[layer + 1];
    const { texture } = box as { texture?: Texture };
    if (texture) {
      const sprite = new Sprite(texture);
      sprite.setFromMatrix(box.worldTransform);
      target.addChild(sprite);
    }
    for (const child of box.children) copy(child, target);
  };
  copy(root, copies[0]);
  return copies;
}

const wait = (ms: number) => new Promise((done) => setTimeout(done, ms));

export default async ({ ratio }: Bench) => {
  const stage = await openStage();
  const draw = () => stage.draw();
  const root = Object.assign(new Group(), { stage, left: 0, right: 0, top: 0, bottom: 0 }) as unknown as Root;
  stage.root.addChild(root);
  director.init(root);
  director.start(new View({}));
  await openWorld(draw);
  enterWorld();
  const opened = wholeCity();
  while (!(director.scene.baseView as { widgetMainTower?: object }).widgetMainTower) {
    draw();
    await wait(5);
  }
  const { widgetMainTower: tower } = await opened;
  for (let i = 0; i < 50; i++) {
    draw();
    await wait(10);
  }

  const { gpBack, gpLayer1, gpLayer2, gpLayer3, gpFront } = tower as WidgetMainTower;
  const bare = new Container();
  const [bars, ...layers] = copyByHand(stage.root, [gpBack, gpLayer3, gpLayer1, gpLayer2, gpFront]);
  bare.addChild(...layers, bars);
  const drawByHand = () => stage.renderer.render(bare);
  const scroll = (run: number) => {
    tower.scrollerH = run % tower._maxH;
    draw();
  };
  const scrollByHand = (run: number) => {
    for (const [i, layer] of layers.entries()) layer.x = (-(run % tower._maxH) * (i + 1)) / layers.length;
    drawByHand();
  };
  ratio('The city scrolls', scroll, 'bare PixiJS', scrollByHand);
  ratio('… stands still, but for what lives in it', draw, 'bare PixiJS', drawByHand);
};
