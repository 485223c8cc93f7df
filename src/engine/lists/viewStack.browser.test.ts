/*
 * Two checks of the parts in use together. The first builds a stack in code and notes in `made`
 * when each page's maker runs, so late making and single making can be told apart. The second
 * describes the parts in a skin and looks at whether the values set there outlive the constructors
 * and reach the layout.
 */
import { afterEach, expect, test } from 'vitest';
import { Box, layOutAll } from '../display/box.ts';
import { Component } from '../display/component.ts';
import { addTheme, clearTheme } from '../skins/theme.ts';
import { List } from './list.ts';
import { Scroller } from './scroller.ts';
import { TabBar } from './tabBar.ts';
import { ViewStack } from './viewStack.ts';

afterEach(clearTheme);

test('a page is made when it is first shown, fills the stack, and stays on the stage when another one shows', () => {
  const stage = Object.assign(new Box(), { onStage: true });
  const stack = Object.assign(new ViewStack(), { width: 300, height: 200 });
  stage.addChild(stack);
  const made: string[] = [];
  for (const name of ['a', 'b', 'c']) {
    stack.addPage(() => {
      made.push(name);
      return Object.assign(new Box(), { percentWidth: 100, percentHeight: 100 });
    });
  }
  // Adding pages makes nothing: the index is still -1, which matches no child.
  expect([made, stack.selectedIndex]).toEqual([[], -1]);
  stack.selectedIndex = 1;
  layOutAll();
  const page = stack.contentOf(1) as Box;
  expect([made, page.width, page.height]).toEqual([['b'], 300, 200]);
  expect(stack.children[1].children).toEqual([page]);
  stack.selectedIndex = 2;
  expect(stack.children.map(({ visible }) => visible)).toEqual([false, false, true]);
  expect([page.onStage, stack.contentOf(0)]).toEqual([true, undefined]);
  // Asking with `true` makes page 0 without showing it; selecting it next finds its holder filled,
  // so `a` is made once.
  stack.contentOf(0, true);
  stack.selectedIndex = 0;
  expect(made).toEqual(['b', 'c', 'a']);

  // Removing the page that shows sets the index back to -1. Were it still 0, the page added next
  // would be selected, and made, on arrival.
  stack.removeChildren();
  expect(stack.selectedIndex).toBe(-1);
  stack.addPage(() => new Box());
  expect(stack.contentOf(0)).toBeUndefined();
});

test('a skin names scrollers, lists, tabs and pages, and its values are still there after construction', () => {
  const props = { width: 300, height: 100 };
  const row = { tag: 'skin', props: { width: 90, height: 30, touchEnabled: false } };
  addTheme({
    skins: {
      Row: row,
      Panel: {
        tag: 'skin',
        props,
        children: [
          {
            tag: 'scroller',
            id: 'sc',
            props: { ...props, horizontal: true, vertical: false, throwSpeed: 0, scrollH: 40 },
            children: [
              { tag: 'tabBar', id: 'tabs', props: { gap: 10, itemRenderer: 'ui.ItemRenderer', itemSkin: 'Row' } },
            ],
          },
          { tag: 'list', id: 'ls', props: { flow: 'tiles', virtual: false, multiple: true } },
          { tag: 'viewStack', id: 'pages', props: { selectedIndex: 1 }, children: [{ tag: 'box' }, { tag: 'box' }] },
        ],
      },
    },
  });
  // `declare` emits no fields. Real ones would be set to undefined after `super`, wiping out the
  // parts that the skin has put there.
  class Panel extends Component {
    declare sc: Scroller;
    declare tabs: TabBar;
    declare ls: List;
    declare pages: ViewStack;
    constructor() {
      super('Panel');
      this.tabs.data = [1, 2, 3, 4, 5];
    }
  }
  const panel = new Panel();
  layOutAll();
  const { sc, tabs, ls, pages } = panel;
  expect([sc, tabs, ls, pages].map((part) => part.constructor)).toEqual([Scroller, TabBar, List, ViewStack]);
  // Five tabs of 90 and four gaps of 10 make 490, less the window of 300 leaves 190. The position
  // 40 was set before there were any tabs.
  expect([sc.scrollH, sc.endH, sc.throwSpeed, tabs.children.length]).toEqual([40, 190, 0, 5]);
  // Tab 4 stands at 4 * (90 + 10) = 400, outside the window, and has its row all the same.
  expect([tabs.rendererAt(4)?.x, tabs.rendererAt(4)?.touchEnabled]).toEqual([400, false]);
  expect([ls.flow, ls.virtual, ls.multiple]).toEqual(['tiles', false, true]);
  expect(pages.children.map(({ visible }) => visible)).toEqual([false, true]);
  panel.destroy({ children: true });
});
