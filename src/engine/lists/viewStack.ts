/**
 * Pages of which one shows. The others stay on the stage, hidden, and keep what they follow there.
 *
 *     <viewStack id="viewStack" left={0} right={0} top={120} bottom={0} />
 *
 *     this.viewStack.addPage(() => new TabHeroLevel());   // made when it is first shown or asked for
 *     this.viewStack.selectedIndex = 0;
 *
 * A page that is added as a child shows itself; a page that is made stands as the only child in a holder of its own.
 *
 * @namespace ui
 */
import type { Container } from 'pixi.js';
import { Box } from '../display/box.ts';

export class ViewStack extends Box {
  private wanted = -1;
  private shown: Container | undefined;
  private readonly makers = new WeakMap<Container, () => Box>();

  constructor() {
    super();
    this.on('childAdded', (page: Container) => {
      page.visible = false;
      // a skin sets the index before its pages are there
      if (!this.shown && this.children[this.wanted] === page) this.selectedIndex = this.wanted;
    });
    this.on('childRemoved', (page: Container) => {
      if (page === this.shown) this.selectedIndex = -1;
    });
  }

  /** Adds a page whose content is not made yet. */
  addPage(make: () => Box): void {
    const holder = new Box();
    Object.assign(holder, { left: 0, right: 0, top: 0, bottom: 0 });
    this.makers.set(holder, make);
    this.addChild(holder);
  }

  /** What was made for a page of `addPage`; undefined when it is not made yet, unless `make` says so. */
  contentOf(index: number, make = false): Box | undefined {
    const holder = this.children[index];
    const maker = holder && this.makers.get(holder);
    if (maker && make && !holder.children.length) holder.addChild(maker());
    return maker && (holder.children[0] as Box | undefined);
  }

  /** The place of the page that shows; -1 for none. */
  get selectedIndex(): number {
    return this.shown ? this.children.indexOf(this.shown) : this.wanted;
  }
  set selectedIndex(index: number) {
    this.wanted = index;
    this.contentOf(index, true);
    if (this.shown) this.shown.visible = false;
    this.shown = this.children[index];
    if (this.shown) this.shown.visible = true;
  }
}
