/** The city with all its buildings and buttons, and the same pictures, of which those that live are moved by hand. */
import { Container, type Matrix, Sprite, type Texture } from 'pixi.js';
import type { Bench } from '#engine/bench';
import { openStage } from '#engine/benchStage';
import { Group } from '#engine/display/group';
import { director } from '#framework/director';
import type { Root } from '#framework/director/screen';
import '#ui/scene';
import { View } from '#ui/view';
import { wholeCity } from './city.samples.ts';
import { enterWorld, openWorld } from './fakeWorld.ts';
import { toStages } from './stage/toStages.ts';
import './stage/sceneAdventure.ts';

/**
 * place keeps the transform at the time of copying, so that a later look at the original tells
 * whether it has moved.
 */
interface Copy {
  sprite: Sprite;
  original: Container;
  place: Matrix;
}

/** Every picture in sight, where it stands: those of a layer in one container. */
function copyByHand(root: Container, layers: readonly Container[]): { homes: Container[]; copies: Copy[] } {
  // homes[0] takes what lies in no layer, homes[i + 1] what lies in layers[i]. As render groups
  // they can be moved as a whole, without a new transform for each sprite.
  const homes = [root, ...layers].map(() => new Container({ isRenderGroup: true }));
  const copies: Copy[] = [];
  const copy = (box: Container, home: Container) => {
    // A hidden box is left out with everything below it.
    if (!box.visible) return;
    const layer = layers.indexOf(box);
    // A box that is no layer itself stays in the home of its parent; the one at layers[2] sends
    // its whole subtree to homes[3].
    const target = layer < 0 ? home : homes[layer + 1];
    const { texture } = box as { texture?: Texture };
    if (texture) {
      // Cloned because the original goes on changing its own matrix, and the comparison with the
      // old place would then find no difference.
      const place = box.relativeGroupTransform.clone();
      const sprite = target.addChild(new Sprite(texture));
      sprite.setFromMatrix(place);
      copies.push({ sprite, original: box, place });
    }
    for (const child of box.children) copy(child, target);
  };
  copy(root, homes[0]);
  return { homes, copies };
}

const wait = (ms: number) => new Promise((done) => setTimeout(done, ms));

/**
 * Sets up the stage and the city, copies its pictures, finds out which of them move, and then
 * times pairs: the real scene against bare sprites drawn by the same renderer. The copying has to
 * wait until the city has settled, and toStages comes last because it changes what is on the
 * stage.
 */
export default async ({ ratio }: Bench) => {
  const stage = await openStage();
  const draw = () => stage.draw();
  const root = Object.assign(new Group(), { stage, left: 0, right: 0, top: 0, bottom: 0 }) as unknown as Root;
  stage.root.addChild(root);
  director.init(root);
  director.start(new View({}));
  await openWorld(draw);
  enterWorld();
  // Not awaited yet: the loop below keeps drawing while the scene is changing, until the tower has
  // turned up on the base view.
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

  const { gpBack, gpLayer1, gpLayer2, gpLayer3, gpFront } = tower;
  const bare = new Container();
  // The layers are listed from back to front as they should be drawn, not by number. The bars come
  // out first and are added last, which puts them on top.
  const { homes, copies } = copyByHand(stage.root, [gpBack, gpLayer3, gpLayer1, gpLayer2, gpFront]);
  const [bars, ...layers] = homes;
  bare.addChild(...layers, bars);
  for (let i = 0; i < 5; i++) {
    draw();
    await wait(20);
  }
  // After five more frames, a picture whose transform differs from the stored one counts as
  // moving. Those destroyed meanwhile have no transform left to compare.
  const moving = copies.filter(
    ({ original, place }) => !original.destroyed && !original.relativeGroupTransform.equals(place),
  );

  const drawByHand = (run: number) => {
    // The angle runs from 0 to 0.09 and starts over, so every run gives the renderer changed
    // sprites to deal with.
    for (const { sprite } of moving) sprite.rotation = (run % 10) / 100;
    stage.renderer.render(bare);
  };
  const scroll = (run: number) => {
    tower.scrollerH = run % tower._maxH;
    draw();
  };
  const scrollByHand = (run: number) => {
    // Each layer moves at its own share of the way. With five layers and a run of 100 the rearmost
    // goes 20 to the left and the front one 100.
    for (const [i, layer] of layers.entries()) layer.x = (-(run % tower._maxH) * (i + 1)) / layers.length;
    drawByHand(run);
  };
  ratio('The city scrolls', scroll, 'bare PixiJS', scrollByHand);
  ratio('… stands still', draw, 'bare PixiJS', drawByHand);

  toStages();
  for (let i = 0; i < 200; i++) {
    draw();
    await wait(10);
  }
  // With no layers given, everything lands in the one home, which is then drawn without any
  // movement.
  const [still] = copyByHand(stage.root, []).homes;
  ratio('Heroes skirmish below the map', draw, 'the same pictures, standing still', () => stage.renderer.render(still));
};
