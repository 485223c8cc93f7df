/** @namespace compound */
import { widget } from '#engine/skins/skinned';
import { director } from '#framework/director';
import { PanelRule } from '#ui/rules/panelRule';
import { tap } from '#ui/tap';
import { Bench } from './bench.ts';
import { TabType } from './kinds.ts';

const USUAL = 1422;
const LEAST = 350;

/** The cauldron, for heroes or for eggs. */
export class TabHeroCompound extends widget('TabHeroCompound') {
  readonly bench: Bench;

  constructor(readonly selectTabIndex: TabType.Hero | TabType.Egg = TabType.Hero) {
    super();
    this.imType.source = selectTabIndex === TabType.Egg ? 'HC-BTi-RT02_png' : 'HC-BTi-RT01_png';
    tap(this.btnHelp, () => director.scene.push(new PanelRule(`compoundRule${selectTabIndex}`)));
    this.bench = new Bench(this, selectTabIndex);
  }

  /** On short screens the lower part gives way first, then the cauldron. */
  onResize(): void {
    // Half of the missing height is taken from the lower part. At a height of 1222, 200 are
    // missing and `gpBottom` loses 100.
    const missing = USUAL - director.height;
    if (missing <= 0) return;
    const height = this.gpBottom.height - missing / 2;
    this.gpBottom.height = Math.max(height, LEAST);
    // What the lower part cannot give moves the cauldron up. If `gpBottom` is 400 high and 200 are
    // missing, `height` is 300: the part stops at 350 and `verticalCenter` becomes -50.
    if (height < LEAST) this.gpUI.verticalCenter = height - LEAST;
  }

  onSelect(): void {
    this.bench.refresh();
  }
}
