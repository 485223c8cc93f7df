/** @namespace talent */
import { widget } from '#engine/skins/skinned';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { num2str } from '#framework/text/shortNumber';
import { Picked } from '#hero/bag/widgetInventorySelect';
import { altarPreview } from '#hero/growth/refunds';
import { Choice } from '#hero/picker/choice';
import { Purpose } from '#hero/picker/grown';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { judgeMaterialEnough } from '#ui/costs/checkCost';
import { PanelRule } from '#ui/rules/panelRule';
import { tap } from '#ui/tap';
import { ViewAgent } from '#ui/viewAgent';

/** What the player no longer needs becomes talent points. */
export class TabTalentAltar extends widget('TabTalentAltar') {
  private readonly agent = new ViewAgent(this);
  readonly choice = new Choice(this, {
    kinds: [Picked.hero, Picked.armor, Picked.runic],
    purpose: Purpose.altar,
    // The preview depends on the player's level as well as on the units, and takes level 1 if none
    // is known.
    preview: (units) => altarPreview(units, kuser.remote.fetch('level', 1)),
  });

  protected override skinned(): void {
    tap(this.bnHelp, () => director.scene.push(new PanelRule('lbTalentAltarRule')));
    tap(this.bnReborn, this.offer, this);
  }

  onCreate(): void {
    this.onResize();
    // The count is bound, so the points gained at the altar appear without a redraw of the page.
    this.agent.bind(kuser.inventory.getItemClass(def.ITEM_TALENT).cntSrc, this.lbHad, 'text', num2str);
  }

  onResize(): void {
    this.gpUI.scaleX = this.gpUI.scaleY = director.UIScale;
  }

  onSelect(): void {
    this.choice.keepThere();
  }

  private offer(): void {
    const { choice } = this;
    // The choice is brought up to date before its sids, cost and units are read, so that the
    // checks and the request speak of the same things.
    choice.keepThere();
    // Only a plain true lets the offer go on. The comparison matters, because any other answer,
    // even a truthy one, has to stop it.
    if (!choice.sids.length || judgeMaterialEnough(choice.cost, true) !== true) return;
    // Two picks from one stack travel as one entry with the count 2. If the answer carries an
    // error code, finish is not called and the choice stays.
    requestOnce(route.talentAltar, { sid2Num: choice.units }, ({ code }) => code || choice.finish());
  }
}
