/** @namespace hero2 */
import { Group } from '#engine/display/group';
import { Label } from '#engine/text/label';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { NOBODY } from '#items/records';
import { toast } from '#ui/messages/toast';
import { Redot } from '#ui/plugins/redot';
import { tap } from '#ui/tap';
import { emptyBox } from '#ui/util/emptyBox';
import { showMessage } from '#ui/util/prompts';
import { checkArmorWear } from '../equipment/checks.ts';
import type { ArmorCell, h2WidgetArmor } from '../icons/h2WidgetArmor.ts';
import { getOrginCid } from '../model/origin.ts';
import { getActiveFetter } from '../properties/otherProps.ts';
import type { WornEquip } from '../records.ts';
import { HeroSummary } from './heroSummary.ts';
import { heroTab } from './tabHeroView.ts';

declare module '#hero/rows' {
  interface FetterRow {
    name: string;
  }
}
declare module '#ui/util/heroTexts' {
  interface HeroStarRow {
    /** what he is worth, before his rarity counts */
    score: number;
  }
}

const NOTHING_TO_WEAR = 21011;
const [BOUND, UNBOUND] = [0x10790b, 0x7b422a];

/** Who he is, his bonds, and what he wears. The panel falls back to this page when nobody stands in a place. */
export class TabHeroGeneral extends heroTab('TabHeroGeneral', HeroSummary) {
  private readonly wearDot = new Redot(10, 10);

  protected override skinned(): void {
    super.skinned();
    // their panels are still to come
    for (const part of [this.btnFetter, this.btnArmorMaster, this.bnHandbook, this.imHbnew]) part.visible = false;
    for (const part of [this.btnTeam, this.gpActiveCurEm]) part.visible = false;
    this.btnArmorMaster.showing = false;
    this.wearDot.install(this.btnAutoArmor);
    tap(this.btnScore, () => toast('lbHeroScoreRule'));
    tap(this.btnAutoArmor, () => this.wearBest());
  }

  override updateView(): void {
    super.updateView();
    this.btnAutoArmor.visible = !!this.myHero;
    this.gpFetterOut.visible = !!this.hero;
    this.showScore();
    this.updateFetterGroup();
    if (this.myHero) this.agent.bindWithFunc(kuser.inventory.itemArmorList, () => this.updateEquip(), false);
    this.updateEquip();
  }

  private showScore(): void {
    const { quality = 0, rare = 0 } = this.hero?.iData ?? {};
    const score = table.getFromGroup('heroStar', quality, this.heroData?.star ?? 0, null)?.score ?? 0;
    const rate = getConst<readonly number[]>('HERO_QUALITY_RATE', [])[rare] ?? 1;
    this.lbScore.text = str('lbNumOneScore', this.hero ? Math.ceil(score * rate) : 0);
  }

  private updateFetterGroup(): void {
    const { heroData, gpFetter } = this;
    emptyBox(gpFetter);
    if (!heroData) return;
    const active = getActiveFetter(heroData, this.getMainView().otherFetter);
    this.scFetter.scrollV = 0;
    for (const [id, { name }] of Object.entries(table.getGroup('fetter', getOrginCid(heroData.cid)) ?? {})) {
      const textColor = active.includes(Number(id)) ? BOUND : UNBOUND;
      const holder = Object.assign(new Group(), { height: 30 });
      holder.addChild(Object.assign(new Label(), { text: name, bold: true, size: 30, textColor, verticalCenter: 0 }));
      gpFetter.addChild(holder);
    }
  }

  // Equipment

  updateEquip(): void {
    const parts = this as unknown as Record<string, h2WidgetArmor | undefined>;
    for (const slot of Object.keys(table.getAll('armorSlot') ?? {})) {
      const cell = parts[`armor${slot}`];
      if (!cell) continue;
      const piece = this.hero?.otherHero.armors?.[slot];
      const worn = piece && piece !== NOBODY ? piece : undefined;
      cell.data = this.cellOf(Number(slot), worn);
      cell.widgetStar.visible = !!worn;
      cell.imDot.visible = false;
      if (worn) cell.widgetStar.setStar(table.get('item', worn.cid).quality);
    }
    this.wearDot.value = this.myHero ? checkArmorWear(this.myHero.sid).length : 0;
  }

  private cellOf(slot: number, worn: WornEquip | undefined): ArmorCell {
    if (worn) return { ...worn, cdata: worn.cdata ?? table.get('item', worn.cid), isShowType: 'normal' };
    const isSpare = kuser.inventory.itemArmorList.value.some(
      ({ cdata, heroSid }) => cdata.slot === slot && heroSid === NOBODY,
    );
    return { slot, isShowType: this.myHero && isSpare ? 'empty' : 'notArmor' };
  }

  /** All places at once; what is still empty then needs a piece that he does not have. */
  private wearBest(): void {
    const { myHero } = this;
    if (!myHero) return;
    const tellGaps = () => {
      if (Object.values(myHero.data.armors ?? {}).includes(NOBODY)) showMessage(NOTHING_TO_WEAR);
    };
    const hasBetter = checkArmorWear(myHero.sid).length > 0;
    if (!hasBetter) tellGaps();
    else
      kuser.armorManager.setArmorWearQuick(myHero.sid, () => {
        if (!this.onStage) return;
        this.updateView();
        tellGaps();
      });
  }
}
