/** @namespace compound */
import { widget } from '#engine/skins/skinned';
import { director } from '#framework/director';
import { getCStr } from '#framework/lookups';
import { apartPreview } from '#hero/growth/refunds';
import { Choice } from '#hero/picker/choice';
import { Purpose } from '#hero/picker/grown';
import { SelectType } from '#hero/picker/panelSelectMutil';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { PanelRule } from '#ui/rules/panelRule';
import { tap } from '#ui/tap';

/** Heroes are taken apart. */
export class TabHeroDecompose extends widget('TabHeroDecompose') {
  readonly choice = new Choice(this, {
    kinds: [SelectType.hero],
    purpose: Purpose.decompose,
    preview: apartPreview,
  });

  protected override skinned(): void {
    this.lbDesc.text = getCStr('lbDecomposeDesc', '');
    tap(this.bnHelp, () => director.scene.push(new PanelRule('lbDecomposeRule')));
    tap(this.bnDecompose, this.onDecompose, this);
  }

  /**
   * The choice is held against the present state whenever the tab is selected, since heroes may
   * have changed while another tab was open.
   */
  onSelect(): void {
    this.choice.keepThere();
  }

  private onDecompose(): void {
    const { choice } = this;
    // Has to come before `sids` is read, so that the request is built from the choice as
    // `keepThere` leaves it. If nothing remains, nothing is sent.
    choice.keepThere();
    if (!choice.sids.length) return;
    // The ids are copied, so the request does not share its array with the choice. `finish` runs
    // only on code 0.
    requestOnce(route.apart, { type: 1, selectIds: [...choice.sids] }, ({ code }) => code || choice.finish());
  }
}
