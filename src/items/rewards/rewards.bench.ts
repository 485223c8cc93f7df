/** A list of 1000 things that the player has won, and the same by hand: four rows of five under a mask. */
import { Container, Graphics, Sprite, Text, TextStyle, Texture } from 'pixi.js';
import type { Bench } from '#engine/bench';
import { openStage } from '#engine/benchStage';
import { findTexture } from '#engine/display/image';
import { List } from '#engine/lists/list';
import { Scroller } from '#engine/lists/scroller';
import { itemIds } from '#framework/def/items';
import { useTables } from '#framework/fakeTables';
import { table } from '#framework/table';
import { useSkins } from '#ui/fakeGame';
import type { ItemCount } from '#ui/rows/items';
import { IrWonThing } from './irWonThing.ts';

const THINGS = 1000;
const IN_ROW = 5;
const ROWS_SEEN = 4;
const WIDTH = 160;
const HEIGHT = 210;
const PICTURES = 3;

const { ITEM_GOLD, ITEM_DIAMOND, ITEM_HORN, ITEM_HERO_RECRUIT, ITEM_SKIP_BATTLE, ITEM_HERO_SOUL } = itemIds;
const KINDS = [ITEM_GOLD, ITEM_DIAMOND, ITEM_HORN, ITEM_HERO_RECRUIT, ITEM_SKIP_BATTLE, ITEM_HERO_SOUL];
/**
 * Kinds repeat after six things, but the counts run from 2 to 1001, so no two things have the same
 * count.
 */
const won = Array.from({ length: THINGS }, (_, i): ItemCount => [KINDS[i % KINDS.length], i + 2]);

/** Rows that are out of view take the place and texts of those that come. */
class ListByHand extends Container {
  /**
   * The labels of a row lie in pairs, two for each thing: its count at 2 * at, its name at 2 * at
   * + 1. The constructor and scroll must keep to the same order.
   */
  private readonly rows: { row: Container; labels: Text[] }[] = [];
  private readonly content = new Container({ isRenderGroup: true });

  constructor(texture: Texture) {
    super();
    const style = new TextStyle({ fontFamily: 'Noto Sans CJK SC', fontSize: 24, fill: 0xffffff, stroke: { width: 4 } });
    // The mask is three rows high, 630, though four rows exist: between two stops, parts of four
    // rows are in view at once.
    this.mask = this.addChild(new Graphics().rect(0, 0, WIDTH * IN_ROW, HEIGHT * (ROWS_SEEN - 1)).fill(0xffffff));
    this.addChild(this.content);
    for (let i = 0; i < ROWS_SEEN; i++) {
      const row = new Container({ y: i * HEIGHT });
      const labels: Text[] = [];
      for (let x = 0; x < IN_ROW * WIDTH; x += WIDTH) {
        for (let n = 0; n < PICTURES; n++) row.addChild(new Sprite({ texture, x, width: 134, height: 134 }));
        labels.push(new Text({ style, x: x + 80, y: 100 }), new Text({ style, x, y: 150 }));
      }
      // The labels are added after all pictures of the row, so that no picture covers a text.
      row.addChild(...labels);
      this.content.addChild(row);
      this.rows.push({ row, labels });
    }
  }

  scroll(to: number): void {
    this.content.y = -to;
    const first = Math.floor(to / HEIGHT);
    // Row i of the data lives in slot i % 4. At 210 the rows 1 to 4 are wanted: 1, 2 and 3 stand
    // where they were, and row 4 takes slot 0, which row 0 has left. So a step of one row rewrites
    // ten texts.
    for (let i = first; i < first + ROWS_SEEN; i++) {
      const { row, labels } = this.rows[i % ROWS_SEEN];
      if (row.y === i * HEIGHT) continue;
      row.y = i * HEIGHT;
      won.slice(i * IN_ROW, (i + 1) * IN_ROW).forEach(([id, count], at) => {
        labels[2 * at].text = `${count}`;
        labels[2 * at + 1].text = table.get('item', id).name;
      });
    }
  }
}

export default async ({ ratio }: Bench) => {
  const canvas = Object.assign(document.createElement('canvas'), { width: 64, height: 64 });
  canvas.getContext('2d')?.fillRect(0, 0, 64, 64);
  const texture = Texture.from(canvas, true);
  // Whatever name is asked for, the same texture is handed over at once, so no loading gets into
  // the measurement.
  findTexture.fill((_name, done) => done(texture));
  useTables();
  await useSkins();

  const stage = await openStage();
  const size = { width: WIDTH * IN_ROW, height: HEIGHT * (ROWS_SEEN - 1) };
  const scroller = Object.assign(new Scroller(), size);
  const data = won.map((pair) => ({ pair }));
  scroller.addChild(Object.assign(new List(), { flow: 'tiles', columns: IN_ROW, itemRenderer: IrWonThing, data }));
  stage.root.addChild(scroller);
  const bare = new ListByHand(texture);

  // 1000 things make 200 rows, so the end is (200 - 4) * 210 = 41160. Run 195 stops at 40950 and
  // needs rows 195 to 198, which still have data; run 196 starts from the top again.
  const end = (THINGS / IN_ROW - ROWS_SEEN) * HEIGHT;
  const scroll = (run: number) => {
    scroller.scrollV = (run * HEIGHT) % end;
    stage.draw();
  };
  // The same distance as for the list, and the drawing is counted on both sides. This container is
  // rendered directly and is not part of the stage.
  const scrollByHand = (run: number) => {
    bare.scroll((run * HEIGHT) % end);
    stage.renderer.render(bare);
  };
  ratio('A list of 1000 rewards scrolls by a row', scroll, 'bare PixiJS', scrollByHand);
};
