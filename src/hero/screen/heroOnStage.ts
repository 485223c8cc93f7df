/**
 * What all pages of a hero show: his figure before the lamp, and his name.
 *
 * @namespace hero2
 */
import type { Group } from '#engine/display/group';
import type { Parts } from '#engine/skins/parts';
import { removeTweens, tween } from '#engine/tween';
import { kuser } from '#framework/kuser';
import type { Hero, HeroData } from '../model/hero.ts';
import type { MyHero } from '../own/myHero.ts';
import { PanelHeroType } from './heroHost.ts';
import { TabHeroView } from './tabHeroView.ts';

const SIZE = 0.85;
const TALLEST = 320;
/** How far he rises out of the board. */
const RISE = 16;

/**
 * Merges with the class of the same name, so the parts of the skin have types without being
 * declared as fields.
 */
export interface HeroOnStage extends Pick<Parts<'TabHeroLevel'>, 'gpAvatar' | 'gpName' | 'nameTag' | 'widgetStar'> {}

export class HeroOnStage extends TabHeroView {
  protected heroData: HeroData | null = null;
  protected hero: Hero | null = null;
  protected figure?: Group;
  /**
   * Key of the figure that stands there now, empty when there is none.
   */
  private looks = '';

  protected get isOwn(): boolean {
    // `single` counts as own too. `myHero` is still undefined then, unless the player's heroes
    // hold that sid.
    return this.type !== PanelHeroType.otherPlayer;
  }

  /** The hero as the player's own, with his dots. */
  protected get myHero(): MyHero | undefined {
    return this.isOwn ? kuser.heroManage.heroes[this.heroData?.sid ?? ''] : undefined;
  }

  override updateView(): void {
    const { heroData, otherPlayer } = this.getMainView();
    // Drops what was bound to the hero before. A subclass therefore has to bind after
    // `super.updateView()`, or its bindings are lost here.
    this.agent.clearBind();
    this.heroData = heroData;
    const own = kuser.heroManage.heroes[heroData?.sid ?? ''];
    this.hero = (heroData && otherPlayer ? otherPlayer.getHero(heroData.cid) : own) ?? null;
    this.showFigure();
  }

  private showFigure(): void {
    const { hero } = this;
    const { cid = 0, star = 0, awakenLv = 0 } = hero?.data ?? {};
    this.gpName.visible = !!hero;
    if (hero) {
      this.nameTag.setHero(cid, hero.getFullName(), 'flag', awakenLv);
      this.widgetStar.setStar(hero.iData?.quality ?? 0);
    }
    // Cid 12 with star 3 and awakening 1 gives `12 3 1`. A new level leaves that as it is and the
    // figure stays; a fourth star makes it `12 4 1`, and the figure is exchanged.
    const looks = hero ? `${cid} ${star} ${awakenLv}` : '';
    if (looks === this.looks) return;
    this.looks = looks;
    this.leave(this.figure);
    this.figure = hero?.createUIDisplayStandard(star, SIZE, TALLEST, true);
    if (this.figure) this.rise(this.figure);
  }

  private leave(figure: Group | undefined): void {
    if (!figure) return;
    // He may still be rising, and that tween would pull his alpha up again while this one takes it
    // down.
    removeTweens(figure);
    tween(figure)
      .to({ alpha: 0 }, 140, 'quadIn')
      .call(() => figure.destroy({ children: true }));
  }

  private rise(figure: Group): void {
    this.gpAvatar.addChild(figure);
    Object.assign(figure, { y: RISE, alpha: 0 });
    tween(figure).to({ y: 0, alpha: 1 }, 220, 'backOut');
  }

  /**
   * Goes through the children and not just `figure`, because one who is still fading out stands
   * there as well.
   */
  onDestroy(): void {
    for (const figure of this.gpAvatar.children) removeTweens(figure);
  }
}
