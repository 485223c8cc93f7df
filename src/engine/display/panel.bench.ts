/** A panel of 300 nodes, 75 of them texts, made from its skin and by hand. */
import { Container, NineSliceSprite, Rectangle, Sprite, Text, TextStyle, Texture } from 'pixi.js';
import type { Bench } from '../bench.ts';
import { openStage } from '../benchStage.ts';
import { nameClass } from '../registry.ts';
import type { SkinNode } from '../skins/format.ts';
import { Label } from '../text/label.ts';
import { Component } from './component.ts';
import { Group } from './group.ts';
import { findTexture, Image } from './image.ts';

/**
 * Each cell is a group with three children, so 75 cells make the 300 nodes.
 */
const CELLS = 75;
const COLUMNS = 5;
const CELL = 70;

/**
 * Both textures are parts of one canvas, so they share a source. The borders make `Image` choose a
 * nine-slice sprite for the frame, as the panel made by hand does; the icon has none and becomes a
 * plain sprite. The keys are the source names used in the skin.
 */
function makeTextures(): Record<string, Texture> {
  const canvas = Object.assign(document.createElement('canvas'), { width: 128, height: 64 });
  const brush = canvas.getContext('2d') as CanvasRenderingContext2D;
  brush.fillRect(0, 0, 128, 64);
  const { source } = Texture.from(canvas, true);
  const borders = { left: 10, top: 10, right: 10, bottom: 10 };
  return {
    frame: new Texture({ source, frame: new Rectangle(0, 0, 64, 64), defaultBorders: borders }),
    icon: new Texture({ source, frame: new Rectangle(64, 0, 64, 64) }),
  };
}

/**
 * Cell 7 stands in the third column of the second row, at 140, 70.
 */
const x = (cell: number): number => (cell % COLUMNS) * CELL;
const y = (cell: number): number => Math.floor(cell / COLUMNS) * CELL;

/**
 * The constraints lead to the places that the other panel has as fixed numbers: an icon 40 wide,
 * centred in 60, stands at x = 10, and one 10 high at the bottom stands at y = 50.
 */
function skinOf(texts: boolean): SkinNode {
  const cells = Array.from(
    { length: CELLS },
    (_, i): SkinNode => ({
      tag: 'group',
      props: { x: x(i), y: y(i), width: 60, height: 60 },
      children: [
        { tag: 'image', props: { source: 'frame', left: 0, right: 0, top: 0, bottom: 0 } },
        { tag: 'image', props: { source: 'icon', horizontalCenter: 0, top: 4, width: 40, height: 40 } },
        texts
          ? { tag: 'label', id: `lb${i}`, props: { text: `关羽${i}`, size: 16, horizontalCenter: 0, bottom: 0 } }
          : { tag: 'image', props: { source: 'icon', horizontalCenter: 0, bottom: 0, width: 40, height: 10 } },
      ],
    }),
  );
  return { tag: 'skin', props: { width: COLUMNS * CELL, height: 600 }, children: cells };
}

const style = new TextStyle({ fontFamily: 'Noto Sans CJK SC', fontSize: 16, fill: 0xffffff });

/** The same panel without any engine. */
function panelByHand(textures: Record<string, Texture>, texts: boolean): { panel: Container; labels: Text[] } {
  // A render group on both sides, so that sliding moves the whole panel in the same way in each.
  const panel = new Container({ isRenderGroup: true });
  const labels: Text[] = [];
  for (let i = 0; i < CELLS; i++) {
    const cell = new Container({ x: x(i), y: y(i) });
    const frame = new NineSliceSprite({ texture: textures.frame, width: 60, height: 60 });
    const icon = new Sprite({ texture: textures.icon, x: 10, y: 4, width: 40, height: 40 });
    cell.addChild(frame, icon);
    if (texts) {
      const label = new Text({ text: `关羽${i}`, style, y: 40 });
      // Reading the width measures the text, so centring is part of the cost on this side too.
      label.x = (60 - label.width) / 2;
      labels.push(label);
      cell.addChild(label);
    } else cell.addChild(new Sprite({ texture: textures.icon, x: 10, y: 50, width: 40, height: 10 }));
    panel.addChild(cell);
  }
  return { panel, labels };
}

class Panel extends Component {
  constructor(skin: SkinNode) {
    super(skin);
    this.isRenderGroup = true;
  }
}

export default async ({ ratio }: Bench) => {
  const textures = makeTextures();
  // Answers at once, so the images have their textures before the first draw and no loading is
  // timed.
  findTexture.fill((source, done) => done(textures[source]));
  for (const [name, cls] of Object.entries({ Group, Image, Label })) nameClass(`ui.${name}`, cls);
  const stage = await openStage();
  const bare = new Container();
  const drawBare = () => stage.renderer.render(bare);
  const clear = () => {
    // The lists are copied first, because destroying a child takes it out of its parent's list.
    // The textures are not destroyed and serve the next panel.
    for (const child of [...stage.root.children, ...bare.children]) child.destroy({ children: true });
  };

  for (const texts of [false, true]) {
    const skin = skinOf(texts);
    // Opening includes the draw, so building, layout and rendering are timed together.
    const open = () => {
      const panel = new Panel(skin);
      stage.root.addChild(panel);
      stage.draw();
      return panel;
    };
    const openByHand = () => {
      const made = panelByHand(textures, texts);
      bare.addChild(made.panel);
      drawBare();
      return made;
    };
    const what = texts ? 'A panel of 225 pictures and 75 texts' : 'A panel of 300 pictures';
    ratio(`${what} opens`, open, 'bare PixiJS', openByHand, clear);
    // Leaves both stages empty, so that the following measurements see exactly one panel on each
    // side.
    clear();
    const ours = open();
    const theirs = openByHand();
    if (texts) {
      // The part with the id lb7 is a member of the panel as soon as its skin is set; only the
      // skin with texts has it.
      const label = (ours as unknown as { lb7: Label }).lb7;
      const change = (i: number) => {
        label.text = `${i}`;
        stage.draw();
      };
      const changeByHand = (i: number) => {
        // Sets the text alone; the label keeps the x it got when the panel was made.
        theirs.labels[7].text = `${i}`;
        drawBare();
      };
      ratio('… one text changes', change, 'bare PixiJS', changeByHand);
    }
    const slide = (i: number) => {
      // Stays between 0 and 49, so the panel never slides out of sight: 120 gives 20.
      ours.x = i % 50;
      stage.draw();
    };
    const slideByHand = (i: number) => {
      theirs.panel.x = i % 50;
      drawBare();
    };
    ratio('… slides', slide, 'bare PixiJS', slideByHand);
    // Nothing changes between these draws, which leaves the bare cost of a frame.
    ratio('… stands still', () => stage.draw(), 'bare PixiJS', drawBare);
    clear();
  }
  stage.close();
};
