/** @namespace hero2 */
import { showShare } from '#engine/display/showShare';
import { row } from '#engine/skins/skinned';
import { kuser } from '#framework/kuser';
import { WidgetItemBar3 } from '#hero/parts/widgetItemBar3';
import { setRareEffect } from '#ui/animation/heroEffects';
import { getIcon, TAIL_GREY } from '#ui/icons';
import { CountryFlagType, getCountryFlagByHid } from '#ui/pictures/factionImages';
import { getItemQualityFrame, getItemRareFrame } from '#ui/pictures/itemImages';
import type { ItemRow } from '#ui/rows/items';
import { ViewAgent } from '#ui/viewAgent';

/**
 * `cid` and `cdata` belong to different forms: `cdata.id` is the hero as he is now, `cid` what he
 * becomes.
 */
export interface NextForm {
  /** the next form */
  cid: number;
  star: 0;
  /** who reaches it */
  cdata: ItemRow;
}

/** Who could rise, and how much of it is there. */
export class IrHeroUpQualityItem extends row<NextForm | null>()('IrHeroUpQualityItem') {
  private readonly agent = new ViewAgent(this);

  /**
   * Cells are used again for other rows, so old bindings go first, or the cell would keep
   * following the hero it showed before. Rows of null fill up the list and show an empty frame.
   */
  override dataChanged(): void {
    const { data } = this;
    this.agent.clearBind();
    this.gpContent.visible = this.gpProgress.visible = !!data;
    if (!data) return;
    const { cid, cdata } = data;
    // Grey as long as the player does not own the next form; the picture is that of the present
    // one.
    this.imIcon.source = getIcon(cdata.icon, kuser.heroManage.hasHero(cid) ? undefined : TAIL_GREY);
    this.imQuality.source = getItemQualityFrame(cdata.quality);
    this.imRare.source = getItemRareFrame(cdata.rare);
    this.imFlag.source = getCountryFlagByHid(cdata.id, CountryFlagType.LABEL);
    this.widgetStar.setStar(cdata.quality);
    setRareEffect(this.gpEffect, cdata);
    this.agent.present(() => this.follow(cid));
  }

  /**
   * Dot, bar colour and progress hang on live sources, so they change without new data for the
   * row.
   */
  private follow(cid: number): void {
    const { upHeroes, upHeroesProgress, upNeeds } = kuser.heroManage.upQuality;
    this.agent.bind(upHeroes[cid], this.imDot, 'visible', (ready) => !!ready);
    // green only when things are there as well as heroes
    this.agent.bind(upHeroes[cid], this.imFill, 'source', (ready) =>
      ready ? 'bar-fill-jade_png' : 'bar-fill-gold_png',
    );
    this.agent.bindWithFunc(upHeroesProgress[cid], (progress) => {
      // Three of four reads "3/4" and fills 0.75 of the bar.
      this.lbProgress.text = `${progress}/${upNeeds[cid]}`;
      showShare(this.gpBar, progress / upNeeds[cid]);
    });
  }
}

/** Several heroes can stand in one cell. */
export class WidgetItemBar4 extends WidgetItemBar3 {
  protected override colors = { enough: 0x82fa5a, lack: 0xf36838 };

  constructor() {
    super();
    // Set after `super()`, so that it replaces whatever skin the parent has chosen.
    this.skin = 'WidgetItemBar4';
  }
}
