/** @namespace hero2 */
import { HeroSummary } from './heroSummary.ts';
import { heroTab } from './tabHeroView.ts';

/** Who he is. The panel falls back to this page when nobody stands in a place. */
export class TabHeroGeneral extends heroTab('TabHeroGeneral', HeroSummary) {
  protected override skinned(): void {
    super.skinned();
    const waiting = [
      this.btnFetter,
      this.btnAutoArmor,
      this.btnArmorMaster,
      this.bnHandbook,
      this.imHbnew,
      this.btnTeam,
      this.gpActiveCurEm,
      this.btnScore,
      this.gpFetterOut,
      ...[this.armor1, this.armor2, this.armor3, this.armor4, this.armor5, this.armor6],
    ];
    for (const part of waiting) part.visible = false;
  }
}
