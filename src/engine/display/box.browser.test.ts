/*
 * Checks how boxes find their sizes and places, and how news of the stage travels through a tree.
 * The layout cases call layOutAll in place of a render and compare plain numbers; where a size is
 * read without that call, the read itself has to measure. The later cases record the stage hooks
 * in order and exchange the skin of a component.
 */
import { Container } from 'pixi.js';
import { expect, test } from 'vitest';
import { Box, layOutAll } from './box.ts';
import { Component } from './component.ts';
import { Group } from './group.ts';

const sized = (width: number, height: number): Box => Object.assign(new Box(), { width, height });

test('constraints place and stretch a child, and follow the parent, the scale and the release of a constraint', () => {
  const parent = sized(200, 100);
  const child = sized(40, 20);
  parent.addChild(child);
  child.horizontalCenter = 0;
  child.bottom = 10;
  layOutAll();
  // Centred, (200 - 40) / 2 = 80; from the bottom, 100 - 10 - 20 = 70.
  expect([child.x, child.y]).toEqual([80, 70]);
  child.scaleX = 2;
  parent.width = 300;
  layOutAll();
  expect(child.x).toBe(110);
  child.horizontalCenter = undefined;
  child.scaleX = 1;
  child.left = 5;
  child.right = 15;
  layOutAll();
  expect([child.x, child.width]).toEqual([5, 280]);
  // Releasing a constraint takes back the given 280 at once, so the child's own 40 shows without
  // another pass.
  child.right = undefined;
  expect(child.width).toBe(40);
});

test('a size is right as soon as it is read, and an unchanged tree is not laid out again', () => {
  const row = new Group();
  row.flow = 'row';
  row.gap = 10;
  row.addChild(sized(30, 20), sized(50, 40));
  const outer = new Box();
  outer.addChild(row);
  expect([outer.width, outer.height]).toEqual([90, 40]);
  layOutAll();
  // The change climbs to the outer box and drops its kept size, so the next read gives 60 + 10 +
  // 50 = 120 before any pass.
  (row.children[0] as Box).width = 60;
  expect(outer.width).toBe(120);
  expect(layOutAll()).toBe(1);
  expect(row.children[1].x).toBe(70);
  expect(layOutAll()).toBe(0);
});

test('a size that was read before the first layout follows what is shown, or widened, later', () => {
  const column = new Group();
  column.flow = 'column';
  const [shown, hidden] = [sized(30, 20), sized(50, 40)];
  hidden.inLayout = false;
  column.addChild(shown, hidden);
  const outer = new Box();
  outer.addChild(column);
  // This read keeps a measured size in boxes that are still stale. A later change must climb past
  // them all the same, or the outer box would go on answering 20.
  expect(outer.height).toBe(20);
  hidden.inLayout = true;
  shown.width = 60;
  expect([outer.width, outer.height]).toEqual([60, 60]);
});

test('tiles break by the width that the parent gives, and their height follows', () => {
  const tiles = new Group();
  tiles.flow = 'tiles';
  tiles.gap = 10;
  for (let i = 0; i < 5; i++) tiles.addChild(sized(40, 20));
  const column = Object.assign(new Group(), { flow: 'column', width: 150 });
  tiles.percentWidth = 100;
  const below = sized(10, 10);
  column.addChild(tiles, below);
  layOutAll();
  // Three tiles take 3 * 40 + 2 * 10 = 140 of the 150, and a fourth would need 190. Two rows of 20
  // with a gap of 10 make 50, where the next child starts.
  expect(tiles.children.map(({ x, y }) => [x, y])).toEqual([
    [0, 0],
    [50, 0],
    [100, 0],
    [0, 30],
    [50, 30],
  ]);
  expect(below.y).toBe(50);
});

test('entering and leaving the stage reaches everything inside, parents first, also when handlers change the tree', () => {
  const heard: string[] = [];
  class Named extends Box {
    constructor(private readonly id: string) {
      super();
    }
    protected override enterStage(): void {
      heard.push(`+${this.id}`);
      // Leaves in the midst of the walk, which runs over a copy of the children, so the next
      // sibling still gets its turn.
      if (this.id === 'b') this.parent?.removeChild(this);
    }
    protected override leaveStage(): void {
      heard.push(`-${this.id}`);
    }
  }
  const stage = Object.assign(new Box(), { onStage: true });
  const [a, b, c] = ['a', 'b', 'c'].map((id) => new Named(id));
  a.addChild(b, c);
  stage.addChild(a);
  expect(heard).toEqual(['+a', '+b', '-b', '+c']);
  heard.length = 0;
  stage.addChild(new Container(), a); // only another order
  expect(heard).toEqual([]);
  const other = Object.assign(new Box(), { onStage: true });
  other.addChild(a);
  expect(heard).toEqual(['-a', '-c', '+a', '+c']);
  heard.length = 0;
  // Pixi empties a container before taking it from its parent, so here the child hears first.
  a.destroy({ children: true });
  expect(heard).toEqual(['-c', '-a']);
});

test('a component finds its parts in its constructor, changes with its state and takes another skin', () => {
  const skin = (id: string) => ({
    tag: 'skin',
    props: { width: 100, height: 50 },
    children: [
      { tag: 'box', id, props: { x: 3 }, when: { down: { x: 9 } } },
      { tag: 'box', only: ['down'] },
    ],
  });
  class Panel extends Component {
    /**
     * Only declared: a real field would be reset to undefined after super() has put the part
     * there.
     */
    declare first?: Box;
    declare second?: Box;
    readonly atStart: number | undefined;
    constructor() {
      super(skin('first'));
      this.atStart = this.first?.x;
    }
  }
  const panel = new Panel();
  expect([panel.atStart, panel.width, panel.height]).toEqual([3, 100, 50]);
  panel.currentState = 'down';
  expect([panel.first?.x, panel.children[1].visible]).toEqual([9, true]);
  panel.currentState = 'up';
  expect([panel.first?.x, panel.children[1].visible]).toEqual([3, false]);
  panel.addChild(new Box());
  panel.skin = skin('second');
  expect([panel.first, panel.second?.x, panel.children.length]).toEqual([undefined, 3, 3]);
});
