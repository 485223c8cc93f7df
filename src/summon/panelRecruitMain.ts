/**
 * The observatory: heroes are called here, and arms.
 *
 * @namespace recruit
 */
import type { ToggleButton } from '#engine/display/toggleButton';
import { classByName } from '#engine/registry';
import { kuser } from '#framework/kuser';
import { ScaleMode } from '#ui/layers';
import { panel } from '#ui/panel';
import { spanScreen } from '#ui/placing';
import { Redot } from '#ui/plugins/redot';
import { change } from '#ui/tap';
import { TabRecruitEquip, TabRecruitHero } from './tabRecruit.ts';

export enum RecruitTab {
  HERO,
  EQUIP,
}

const WISHES = 'recruit.PanelRecruitWish';

export class PanelRecruitMain extends panel('PanelRecruitMain', {
  scaleMode: ScaleMode.FULL_SCREEN,
  mask: false,
  title: 'recruit',
  sound: -1,
}) {
  lastSelectIndex = -1;
  private readonly pages = [new TabRecruitHero(), new TabRecruitEquip()];

  constructor(readonly initTab = RecruitTab.HERO) {
    super();
  }

  override onCreate(): void {
    this.view.addChild(...this.pages);
    for (const [i, tab] of this.tabs.entries()) change(tab, () => this.onSelect(i));
    this.setupRedot();
    // wishes have no screen yet
    for (const part of [this.imWish, this.lsWish]) part.showing = !!classByName(WISHES);
    this.onSelect(this.initTab);
  }

  override resize(): void {
    super.resize();
    spanScreen(this.gpUI);
  }

  private get tabs(): ToggleButton[] {
    return [this.tabHero, this.tabArmor];
  }

  setupRedot(): void {
    const { upHero, upEquip } = kuser.recruit;
    for (const [tab, source] of [
      [this.tabHero, upHero],
      [this.tabArmor, upEquip],
    ] as const) {
      const dot = new Redot();
      dot.install(tab);
      this.bind(source, dot, 'value');
    }
  }

  /** The last one that was tapped comes, also while another one is still leaving. */
  onSelect(index: number): void {
    this.tabs.forEach((tab, i) => {
      tab.selected = i === index;
    });
    if (index === this.lastSelectIndex) return;
    const isFirst = this.lastSelectIndex < 0;
    this.lastSelectIndex = index;
    if (isFirst) this.showLast();
    else this.pages[this.view.selectedIndex].playCloseAni(() => this.showLast());
  }

  private showLast(): void {
    this.view.selectedIndex = this.lastSelectIndex;
    this.pages[this.lastSelectIndex].playOpenAni();
  }
}
