/** @namespace global */
import { row } from '#engine/skins/skinned';
import { removeTweens, tween } from '#engine/tween';
import { ITEM_CLASS, itemIds } from '#framework/def/items';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { num2str } from '#framework/text/shortNumber';
import { getIcon, TAIL_GREY } from '#ui/icons';
import { CountryFlagType, getCountryFlagByHid } from '#ui/pictures/factionImages';
import { getHeroQualityIcon } from '#ui/pictures/heroImages';
import {
  getEquipQualityIcon,
  getGemQualityIcon,
  getItemQualityFrame,
  getItemRareFrame,
  getRunicQualityIcon,
} from '#ui/pictures/itemImages';
import { COLOR_ENOUGH, COLOR_LACK } from '#ui/texts/textStyles';
import { ViewAgent } from '#ui/viewAgent';
import { ItemChooseType, type ItemSlot, type QualitySlot, type SameSlot, type Slot } from './records.ts';
import { isFull } from './slots.ts';

/** Between two slots. */
export class WidgetAddNull extends row<null>()('WidgetAddNull') {}

/** What stands for anything of a quality. */
const badges: Readonly<Record<number, (quality: number) => string | undefined>> = {
  [ITEM_CLASS.Hero]: getHeroQualityIcon,
  [ITEM_CLASS.EQUIP]: getEquipQualityIcon,
  [ITEM_CLASS.Runic]: getRunicQualityIcon,
  [ITEM_CLASS.Gem]: getGemQualityIcon,
};

/**
 * The time for one direction: fading out and in again takes twice this, 1000.
 */
const BLINK = 500;
const STAR_GAP = -12;

/** A slot of an offer: what it takes, and how much of it stands there. */
export class WidgetItemExchangeBar extends row<Slot>()('WidgetItemExchangeBar') {
  private readonly agent = new ViewAgent(this);

  constructor() {
    super();
    this.widgetStar.STAR_GAP = STAR_GAP;
    // The blinking is an endless loop, so it has to be ended when the row leaves the stage.
    this.on('leaveStage', this.stopAddAni, this);
  }

  override dataChanged(): void {
    const { agent, data } = this;
    agent.clearBind();
    // A row is used again for slots of other types. Flag and stars belong to copies of one thing
    // only, so they are hidden first and `showSame` brings them back.
    this.imgCountry.visible = this.widgetStar.visible = false;
    // Ends the blinking of the slot shown before; only `showAny` may start it again.
    this.invite(false);
    if (data.type === ItemChooseType.ITEM) this.showItem(data);
    else if (data.type === ItemChooseType.SAME) this.showSame(data);
    else this.showAny(data);
  }

  private showItem({ itemData: { cid, need } }: ItemSlot): void {
    const { quality, rare, icon } = table.get('item', cid);
    this.showFace(getIcon(icon), quality, rare);
    // Bound to the stock, so the text and its colour follow the bag without new data. It reads
    // like 99/32, held before needed; for gold only the shortened price is shown.
    this.agent.present(() =>
      this.agent.bindWithFunc(kuser.inventory.getItemClass(cid).cntSrc, (held) =>
        this.count(cid === itemIds.ITEM_GOLD ? num2str(need) : `${held}/${need}`),
      ),
    );
  }

  private showSame({ tct, heroData: { heroId, selectHero, need } }: SameSlot): void {
    const { quality, rare, icon, class: itemClass } = table.get('item', heroId);
    // Grey only while no hero at all stands here: 1 of 2 already has its colours. Things of other
    // classes are never grey.
    const isMissing = tct === ITEM_CLASS.Hero && !selectHero.length;
    this.showFace(getIcon(icon, isMissing ? TAIL_GREY : undefined), quality, rare);
    // Goes by the class in the item's own row, not by `tct`, since the flag is looked up by a
    // hero's id.
    this.imgCountry.visible = itemClass === ITEM_CLASS.Hero;
    if (this.imgCountry.visible) this.imgCountry.source = getCountryFlagByHid(heroId, CountryFlagType.LABEL);
    this.widgetStar.visible = true;
    this.widgetStar.setStar(quality);
    this.count(`${selectHero.length}/${need}`);
  }

  private showAny({ tct, heroData: { quality, rare, selectHero, need, canAdd } }: QualitySlot): void {
    // A class without a badge gives undefined, and the slot then shows its frame and count without
    // a picture.
    const badge = badges[tct]?.(quality);
    const isMissing = tct === ITEM_CLASS.Hero && !selectHero.length;
    this.showFace(badge && getIcon(badge, isMissing ? TAIL_GREY : undefined), quality, rare);
    this.count(`${selectHero.length}/${need}`);
    // Comes after `dataChanged` has switched the invitation off, so a slot that may not add stays
    // still.
    this.invite(canAdd);
  }

  private showFace(icon: string | undefined, quality: number, rare?: number): void {
    this.imIcon.source = icon;
    this.imFrame.source = getItemQualityFrame(quality);
    this.imRare.source = getItemRareFrame(rare);
  }

  private count(text: string): void {
    this.lbNum.text = text;
    // The colour comes from the slot and not from the text, so `data` has to be the slot being
    // drawn. A full slot is one with at least as many as it needs.
    this.lbNum.textColor = isFull(this.data) ? COLOR_ENOUGH : COLOR_LACK;
  }

  private invite(canAdd: boolean): void {
    this.imgAdd.visible = this.imgDot.visible = canAdd;
    if (canAdd) this.playAddAni();
    else this.stopAddAni();
  }

  /**
   * Starts from a clean state, as it may be called while a loop is still running; two loops would
   * pull at the same alpha. The tween sets alpha to 1 first because stopping leaves it at 0.
   */
  playAddAni(): void {
    removeTweens(this.imgAdd);
    tween(this.imgAdd).set({ alpha: 1 }).to({ alpha: 0 }, BLINK).to({ alpha: 1 }, BLINK).loop();
  }

  /**
   * Can be called at any time, also when nothing blinks. Alpha ends at 0, so the sign does not
   * freeze half faded.
   */
  stopAddAni(): void {
    removeTweens(this.imgAdd);
    this.imgAdd.alpha = 0;
  }
}
