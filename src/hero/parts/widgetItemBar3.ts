/** @namespace hero2 */
import { row } from '#engine/skins/skinned';
import { def } from '#framework/def';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { num2str } from '#framework/text/shortNumber';
import { getIcon } from '#ui/icons';
import { getItemQualityFrame, getItemRareFrame } from '#ui/pictures/itemImages';
import { COLOR_ENOUGH, COLOR_LACK } from '#ui/texts/textStyles';
import { ViewAgent } from '#ui/viewAgent';
import '../icons/slotIcons.ts';
import type { CostSlot, HeroSlot, ItemSlot } from '../costs/costSlot.ts';
import { isHeroSlot } from '../costs/payers.ts';

/** What a step costs: a thing with how many he holds, or a hero who is given up. */
export class WidgetItemBar3 extends row<CostSlot>()('WidgetItemBar3') {
  /**
   * Read anew at each count, and protected, so a subclass can put other colours here.
   */
  protected colors = { enough: COLOR_ENOUGH, lack: COLOR_LACK };
  private readonly agent = new ViewAgent(this);

  override dataChanged(): void {
    const { data } = this;
    const isHero = isHeroSlot(data);
    // A cell can be given other data later. Without this, the count of the former item could still
    // write into `lbLast`, even when a hero is shown now.
    this.agent.clearBind();
    this.gpItem.visible = !isHero;
    this.widgetHero.visible = isHero;
    if (isHero) this.showHero(data);
    else this.showItem(data);
  }

  private showHero(slot: HeroSlot): void {
    const { selectHeros, count } = slot.heroData;
    this.widgetHero.data = slot;
    // With one hero chosen out of two the text is "1/2" in the colour for lack; from two on it is
    // the colour for enough.
    this.count(`${selectHeros.length}/${count}`, selectHeros.length >= count);
  }

  private showItem({ itemData: { cid, need } }: ItemSlot): void {
    const { quality, rare, icon } = table.get('item', cid);
    this.imQuality.source = getItemQualityFrame(quality);
    this.imRare.source = getItemRareFrame(rare);
    this.imIcon.source = getIcon(icon);
    // For gold only the price is written, without what he holds. The colour still compares the
    // two, and does so with the full numbers, not with the shortened text.
    const isGold = cid === def.ITEM_GOLD;
    this.agent.present(() =>
      this.agent.bindWithFunc(kuser.inventory.getItemClass(cid).cntSrc, (held) =>
        this.count(isGold ? num2str(need) : `${num2str(held)}/${need}`, held >= need),
      ),
    );
  }

  private count(text: string, isEnough: boolean): void {
    this.lbLast.text = text;
    this.lbLast.textColor = this.colors[isEnough ? 'enough' : 'lack'];
  }
}
