/** @namespace hero2 */
import { ScaleMode } from '#ui/layers';
import { panel } from '#ui/panel';
import { getUnitConfig } from '#ui/rows/items';
import type { HeroData } from '../model/hero.ts';
import type { MyHero } from '../own/myHero.ts';
import { HeroHost, PanelHeroType } from '../screen/heroHost.ts';
import { TabHeroRank } from '../stars/tabHeroRank.ts';

/** As wide as the pages of heroes are drawn. */
const DRAWN = 800;

/** The page in less room than a screen has. */
class RankPage extends TabHeroRank {
  override onResize(): void {
    const scale = this.width / DRAWN;
    for (const part of [this.gpCenter, this.gpCenterBg])
      Object.assign(part, { verticalCenter: -210, scaleX: 0.9, scaleY: 0.9 });
    for (const part of [this.gpBottom, this.gpBottomBg]) Object.assign(part, { scaleX: scale, scaleY: scale });
  }
}

/** One hero of the player rises star by star. */
export class PanelHeroUpRank extends panel('PanelHeroUpRank', { scaleMode: ScaleMode.SCALE }, HeroHost) {
  constructor(private readonly myHero: MyHero) {
    super();
  }

  override get heroData(): HeroData {
    return this.myHero.data;
  }

  override onCreate(): void {
    const { width, height } = this.gpContent;
    const page = Object.assign(new RankPage(PanelHeroType.single), { width, height, horizontalCenter: 0 });
    this.gpContent.addChild(page);
    page.updateView();
    this.imBg.source = `W-YXJJ-BJ0${getUnitConfig(this.myHero.cid, 'country')}_png`;
  }
}
