/** @namespace compound */
import { widget } from '#engine/skins/skinned';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { str } from '#framework/strings';
import { resetPreview } from '#hero/growth/refunds';
import { Choice } from '#hero/picker/choice';
import { Purpose } from '#hero/picker/grown';
import { SelectType } from '#hero/picker/panelSelectMutil';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { judgeMaterialEnough } from '#ui/costs/checkCost';
import { PanelRule } from '#ui/rules/panelRule';
import { tap } from '#ui/tap';

/**
 * Looked up at each call, so that the text in `lbFree` and the test in `isFree` go by the same
 * limit.
 */
export const freeLevel = (): number => getConst('ONE_KEY_FREE_LEVEL', 50);

/** Heroes begin anew, and what they have learnt is given back. */
export class TabHeroReborn extends widget('TabHeroReborn') {
  readonly choice = new Choice(this, {
    kinds: [SelectType.hero],
    purpose: Purpose.reborn,
    preview: resetPreview,
    // The limit itself is still free: if it is 50, a player of level 50 pays nothing and one of
    // level 51 pays. As a function it sees the level at the time of asking.
    isFree: () => kuser.remote.fetch('level', 1) <= freeLevel(),
  });

  protected override skinned(): void {
    this.lbFree.text = str('lbRebornFreeLv', freeLevel());
    tap(this.bnHelp, () => director.scene.push(new PanelRule('lbRebornRule1')));
    tap(this.bnReborn, this.onReborn, this);
  }

  onSelect(): void {
    this.choice.keepThere();
  }

  private onReborn(): void {
    const { choice } = this;
    choice.keepThere();
    // An empty choice ends here before its cost is judged. Anything but exactly `true` from the
    // judgement also stops the request.
    if (!choice.sids.length || judgeMaterialEnough(choice.cost, true) !== true) return;
    // A code other than 0 ends the expression early, and `finish` is not called.
    requestOnce(route.oneKeyItemReset, { sids: [...choice.sids] }, ({ code }) => code || choice.finish());
  }
}
