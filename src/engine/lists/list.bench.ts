/** A list of 1000 rows with two pictures and three texts each, and the same by hand: a dozen rows under a mask. */
import { Container, Graphics, NineSliceSprite, Sprite, Text, TextStyle, Texture } from 'pixi.js';
import type { Bench } from '../bench.ts';
import { openStage } from '../benchStage.ts';
import { findTexture, Image } from '../display/image.ts';
import { nameClass } from '../registry.ts';
import { Label } from '../text/label.ts';
import { ItemRenderer } from './itemRenderer.ts';
import { List } from './list.ts';
import { Scroller } from './scroller.ts';

/**
 * The last item that either list reaches stays inside these rows, because the scroll positions
 * below wrap before the end.
 */
const ROWS = 1000;
const HEIGHT = 50;
/**
 * One row more than the 11 that fit in the window of 550: at offset 25 the view runs from 25 to
 * 575 and touches rows 0 to 11.
 */
const SEEN = 12;
/**
 * Row 107 gives 关羽107, 等级 7 and 3959.
 */
const textsOf = (row: number): string[] => [`关羽${row}`, `等级 ${row % 100}`, `${row * 37}`];

class Row extends ItemRenderer<string[]> {
  /**
   * With declare the subclass emits no field, which could otherwise reset to undefined what
   * super() has put under this name.
   */
  declare lb0: Label;
  declare lb1: Label;
  declare lb2: Label;

  constructor() {
    super({
      tag: 'skin',
      props: { width: 400, height: HEIGHT },
      children: [
        { tag: 'image', props: { source: 'frame', left: 0, right: 0, top: 0, bottom: 0 } },
        { tag: 'image', props: { source: 'icon', x: 5, y: 5, width: 40, height: 40 } },
        ...textsOf(0).map((_, i) => ({ tag: 'label', id: `lb${i}`, props: { x: 60 + i * 110, y: 12, size: 20 } })),
      ],
    });
  }
  override dataChanged(): void {
    [this.lb0.text, this.lb1.text, this.lb2.text] = this.data;
  }
}

/** Rows that are out of view take the place and texts of those that come. */
class ListByHand extends Container {
  private readonly rows: { row: Container; labels: Text[] }[] = [];
  private readonly content = new Container({ isRenderGroup: true });

  constructor(frame: Texture, icon: Texture) {
    super();
    const style = new TextStyle({ fontFamily: 'Noto Sans CJK SC', fontSize: 20, fill: 0xffffff });
    // A mask has to be part of the scene itself; addChild returns it, so one line does both.
    this.mask = this.addChild(new Graphics().rect(0, 0, 400, (SEEN - 1) * HEIGHT).fill(0xffffff));
    this.addChild(this.content);
    for (let i = 0; i < SEEN; i++) {
      const row = new Container({ y: i * HEIGHT });
      const labels = textsOf(i).map((text, at) => new Text({ text, style, x: 60 + at * 110, y: 12 }));
      row.addChild(new NineSliceSprite({ texture: frame, width: 400, height: HEIGHT }));
      row.addChild(new Sprite({ texture: icon, x: 5, y: 5, width: 40, height: 40 }), ...labels);
      this.content.addChild(row);
      this.rows.push({ row, labels });
    }
  }

  /**
   * Item i belongs in slot i % SEEN. At 125 the first item is 2, so slots 2 to 11 keep items 2 to
   * 11, while slots 0 and 1 move to 600 and 650 for items 12 and 13.
   */
  scroll(to: number): void {
    this.content.y = -to;
    const first = Math.floor(to / HEIGHT);
    for (let i = first; i < first + SEEN; i++) {
      const { row, labels } = this.rows[i % SEEN];
      // The place tells which item a row shows, as place and texts change together. Without this
      // check every text would be set on each call.
      if (row.y === i * HEIGHT) continue;
      row.y = i * HEIGHT;
      textsOf(i).forEach((text, at) => {
        labels[at].text = text;
      });
    }
  }
}

export default async ({ ratio }: Bench) => {
  const canvas = Object.assign(document.createElement('canvas'), { width: 64, height: 64 });
  canvas.getContext('2d')?.fillRect(0, 0, 64, 64);
  const { source } = Texture.from(canvas, true);
  const icon = new Texture({ source });
  // Same source as the icon; the borders are what NineSliceSprite falls back on when it gets no
  // widths of its own.
  const frame = new Texture({ source, defaultBorders: { left: 10, top: 10, right: 10, bottom: 10 } });
  findTexture.fill((name, done) => done(name === 'icon' ? icon : frame));
  nameClass('ui.Image', Image);
  nameClass('ui.Label', Label);

  const stage = await openStage();
  const data = Array.from({ length: ROWS }, (_, i) => textsOf(i));
  const scroller = Object.assign(new Scroller(), { width: 400, height: (SEEN - 1) * HEIGHT });
  scroller.addChild(Object.assign(new List(), { itemRenderer: Row, data }));
  stage.root.addChild(scroller);
  const bare = new ListByHand(frame, icon);

  const scroll = (step: number) => (run: number) => {
    // Wraps at 988 × 50 = 49400, so the first row is at most 987 and the twelfth 998, still within
    // the data.
    scroller.scrollV = (run * step) % ((ROWS - SEEN) * HEIGHT);
    stage.draw();
  };
  const scrollByHand = (step: number) => (run: number) => {
    bare.scroll((run * step) % ((ROWS - SEEN) * HEIGHT));
    // The list by hand is not on the stage; it is rendered as a root of its own, so neither side
    // pays for the other.
    stage.renderer.render(bare);
  };
  ratio('A list of 1000 rows scrolls by a row', scroll(HEIGHT), 'bare PixiJS', scrollByHand(HEIGHT));
  // Here a new row is due only once in 100 runs; the others merely move the content.
  ratio('… scrolls by half a pixel', scroll(0.5), 'bare PixiJS', scrollByHand(0.5));
  ratio(
    '… stands still',
    () => stage.draw(),
    'bare PixiJS',
    () => stage.renderer.render(bare),
  );
};
