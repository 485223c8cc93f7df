/** @namespace hero2 */

import type { Box } from '#engine/display/box';
import { Group } from '#engine/display/group';
import { classByName, createByName } from '#engine/registry';
import { numberedParts } from '#engine/skins/parts';
import { Label } from '#engine/text/label';
import { removeTweens, tween } from '#engine/tween';
import { director } from '#framework/director';
import { exact } from '#framework/helpers/numbers';
import { above, kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { NOBODY } from '#items/records';
import { MClip } from '#ui/animation/mclip';
import { emptyBox } from '#ui/emptyBox';
import { toast } from '#ui/messages/toast';
import { Redot } from '#ui/plugins/redot';
import { checkIsWear } from '#ui/rows/wearing';
import { tap, tapAloud } from '#ui/tap';
import type { View } from '#ui/view';
import { checkArmorWear } from '../equipment/checks.ts';
import type { ArmorCell, h2WidgetArmor } from '../icons/h2WidgetArmor.ts';
import { getOrginCid } from '../origin.ts';
import type { MyHero } from '../own/myHero.ts';
import { openPlace, tellNothingToWear } from '../pieces/wearByHand.ts';
import { checkArmorSuit } from '../properties/armorProps.ts';
import { getActiveFetter } from '../properties/otherProps.ts';
import type { WornEquip } from '../records.ts';
import { HeroSummary } from './heroSummary.ts';
import { heroTab } from './tabHeroView.ts';
import { TeamSwitch } from './teamSwitch.ts';

declare module '#hero/rows' {
  interface FetterRow {
    name: string;
  }
}
declare module '#ui/texts/heroTexts' {
  interface HeroStarRow {
    /** what he is worth, before his rarity counts */
    score: number;
  }
}

const [BOUND, UNBOUND] = [0x10790b, 0x7b422a];
/** Of a page that has shrunk to nothing: how far the equipment would be lowered, and how much of its size it would lose. */
const [LOWERED, SMALLER] = [720, 0.53];
const MASTER = 'hero2.PanelArmorMaster';
const BONDS = 'hero2.PanelHeroFetter';
const HANDBOOK = 'handbook.PanelIllustratedHandbook';
const HANDBOOK_OF_HEROES = 1;
const SUIT_LIGHT = 'effect-wjzl-tz01';
const FLASH = 'effect_icon_fresh';
const FLASH_MS = 40;
/** What he wears now, and what he is worth, are seen before what he lacks. */
const SUCCESS_MS = 1800;
/** The apron on usual stages, and what is left of it beside the names of bonds. */
const [APRON, BESIDE_BONDS] = [489, 419];
/** Where the names of bonds begin. */
const [BESIDE_BUTTON, ALONE] = [136, 32];

type Cells = [slot: string, cell: h2WidgetArmor][];

/** Who he is, his bonds, and what he wears. The panel falls back to this page when nobody stands in a place. */
export class TabHeroGeneral extends heroTab('TabHeroGeneral', HeroSummary) {
  private readonly wearDot = new Redot(10, 10);
  private readonly masterDot = new Redot(10, 10);
  private readonly fetterDot = new Redot(-6, -6); // its button is small
  private teams?: TeamSwitch;
  /** by place */
  private cells: Cells = [];
  /** what the cells show */
  private shown = '';

  protected override skinned(): void {
    super.skinned();
    this.wearDot.install(this.btnAutoArmor);
    this.masterDot.install(this.btnArmorMaster);
    this.fetterDot.install(this.btnFetter);
    this.cells = numberedParts(this, 'armor', Object.keys(table.getAll('armorSlot') ?? {}));
    for (const [slot, cell] of this.cells) tapAloud(cell, () => this.openSlot(Number(slot)));
    tap(this.btnScore, () => toast('lbHeroScoreRule'));
    tap(this.btnAutoArmor, () => this.wearBest());
    tap(this.btnArmorMaster, () => this.open(MASTER, this.heroData?.sid));
    tap(this.btnFetter, () => this.openBonds());
    tap(this.bnHandbook, () => this.open(HANDBOOK, HANDBOOK_OF_HEROES));
  }

  /** High screens show more names of bonds; on low ones the equipment makes way for the buttons above it. */
  override onResize(): void {
    super.onResize();
    const shrunk = 1 - this.gpCenter.scaleX;
    const scale = 1 - shrunk * SMALLER;
    const x = (this.gpCenter.width * (1 - scale)) / 2;
    Object.assign(this.gpArmor, { x, y: shrunk * LOWERED, scaleX: scale, scaleY: scale });
    const { height } = this.gpBottom;
    this.gpFetterOut.height = height - BESIDE_BONDS;
    this.scFetter.maxHeight = height - BESIDE_BONDS + 20; // fewer names stand in the middle
    this.gpDB.top = (height - APRON) / 2 + 66;
  }

  onCreate(): void {
    tween(this.imHbnew).to({ alpha: 0.5 }, 200).to({ alpha: 1 }, 200).wait(500).loop();
  }

  override onDestroy(): void {
    super.onDestroy();
    removeTweens(this.imHbnew);
  }

  override updateView(): void {
    super.updateView();
    this.showOwnButtons();
    this.gpFetterOut.visible = !!this.hero;
    this.teams ??= new TeamSwitch(this, this.isOwn);
    this.teams.show();
    this.showScore();
    this.updateFetterGroup();
    if (this.myHero) this.agent.bindWithFunc(kuser.inventory.itemArmorList, () => this.updateEquip(), false);
    this.updateEquip();
  }

  /** What leads nowhere is not there. */
  private showOwnButtons(): void {
    const { myHero, isOwn } = this;
    this.btnAutoArmor.showing = !!myHero;
    this.btnArmorMaster.showing = !!myHero && !!classByName(MASTER);
    this.btnFetter.visible = !!myHero && !!classByName(BONDS);
    this.scFetter.left = this.btnFetter.visible ? BESIDE_BUTTON : ALONE;
    this.bnHandbook.visible = isOwn && !!classByName(HANDBOOK);
    this.imHbnew.visible = false;
    this.fetterDot.value = 0;
    if (myHero) this.agent.bind(myHero.upFetter, this.fetterDot, 'value');
    if (this.bnHandbook.visible) {
      this.agent.bind(above.recruit.upHandbook, this.imHbnew, 'visible', (count) => count > 0);
    }
  }

  private showScore(): void {
    const { quality = 0, rare = 0 } = this.hero?.iData ?? {};
    const score = table.getFromGroup('heroStar', quality, this.heroData?.star ?? 0, null)?.score ?? 0;
    const rate = getConst<readonly number[]>('HERO_QUALITY_RATE', [])[rare] ?? 1;
    this.lbScore.text = str('lbNumOneScore', this.hero ? Math.ceil(exact(score * rate)) : 0);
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

  /** Another panel about this hero, after which the page may tell something else. */
  private open(name: string, ...args: unknown[]): void {
    const panel = createByName<View>(name, ...args);
    panel.byDestroy(() => this.refresh());
    director.scene.push(panel);
  }

  private refresh(): void {
    if (this.onStage) this.updateView();
  }

  private openBonds(): void {
    const heroes = this.getMainView()._heroList.flatMap(({ hero }) => hero ?? []);
    const shown = heroes.findIndex(({ sid }) => sid === this.heroData?.sid);
    this.open(BONDS, shown, heroes);
  }

  // Equipment

  updateEquip(): void {
    this.updateArmor();
    this.updateWearUp();
  }

  /** The bag speaks up at each coin: only what has changed is drawn. */
  private updateArmor(): void {
    const worn = this.hero?.otherHero.armors ?? {};
    const data = this.cells.map(([slot]) => this.cellOf(Number(slot), worn[slot]));
    const shown = JSON.stringify(data);
    if (shown === this.shown) return;
    this.shown = shown;
    for (const [i, [, cell]] of this.cells.entries()) {
      const { isShowType, cdata } = data[i];
      cell.data = data[i];
      cell.widgetStar.visible = isShowType === 'normal';
      cell.imDot.visible = false;
      if (cell.widgetStar.visible) cell.widgetStar.setStar(cdata?.quality ?? 0);
    }
    this.updateSuitMc(data);
  }

  private cellOf(slot: number, piece: WornEquip | string | null | undefined): ArmorCell {
    if (piece && typeof piece === 'object')
      return { ...piece, cdata: piece.cdata ?? table.get('item', piece.cid), isShowType: 'normal' };
    const isSpare = kuser.inventory.itemArmorList.value.some(
      (spare) => spare.cdata.slot === slot && !checkIsWear(spare),
    );
    return { slot, isShowType: this.myHero && isSpare ? 'empty' : 'notArmor' };
  }

  /** Light round the pieces of each suit that brings something. */
  private updateSuitMc(data: readonly ArmorCell[]): void {
    const suits = this.hero ? checkArmorSuit(this.hero.otherHero) : [];
    const lit = suits.flatMap(([id, count]) => {
      const { equips, props } = table.get('armorSuit', id);
      return count >= props[0][0] ? equips : [];
    });
    for (const [i, [, { gpSuitMc }]] of this.cells.entries()) {
      emptyBox(gpSuitMc);
      if (data[i].isShowType === 'normal' && lit.includes(data[i].cid ?? 0))
        gpSuitMc.addChild(Object.assign(new MClip(SUIT_LIGHT), { scaleX: 1.14, scaleY: 1.14 }) as Box);
    }
  }

  private updateWearUp(): void {
    const { myHero } = this;
    this.wearDot.value = myHero ? checkArmorWear(myHero.sid).length : 0;
    this.masterDot.value = (myHero?.upArmorMaster.value ?? 0) > 0;
  }

  private openSlot(slot: number): void {
    if (this.myHero) openPlace(slot, this.myHero.sid, () => this.refresh());
  }

  private hasGaps({ data }: MyHero): boolean {
    return Object.values(data.armors ?? {}).includes(NOBODY);
  }

  /** All places at once; what is still empty then needs a piece that he does not have. */
  private wearBest(): void {
    const { myHero } = this;
    if (!myHero) return;
    const tellGaps = () => {
      const isElsewhere = !this.onStage || !this.parent?.visible || director.getTopView() !== this.getMainView();
      if (isElsewhere || this.myHero !== myHero) return;
      if (this.hasGaps(myHero)) tellNothingToWear();
    };
    const better = checkArmorWear(myHero.sid);
    if (!better.length && !this.hasGaps(myHero)) toast('toastWearsBest');
    else if (!better.length) tellGaps();
    else
      kuser.armorManager.setArmorWearQuick(myHero.sid, (_, suit) => {
        if (!this.onStage) return;
        this.updateView();
        const isLacking = this.hasGaps(myHero); // what he takes off while all lights up is no gap
        const light = () => {
          if (!this.onStage || this.myHero !== myHero) return;
          this.lightUp(better);
          if (isLacking) this.agent.setTimeout(tellGaps, this, SUCCESS_MS);
        };
        // a suit that has come alive is told first, and would hide all that lights up here
        if (suit) suit.byDestroy(light);
        else light();
      });
  }

  /** The cells of these places, one after the other: they lie left and right in turn. */
  private lightUp(sids: readonly string[]): void {
    const places = sids.map((sid) => kuser.inventory.getItem(sid)?.cdata?.slot);
    const lit = this.cells.filter(([slot]) => places.includes(Number(slot)));
    for (const [i, [, { gpSuitMc }]] of lit.entries()) {
      const flash = () => gpSuitMc.addChild(Object.assign(new MClip(FLASH, undefined, 1), { autoRemove: true }));
      this.agent.setTimeout(flash, this, FLASH_MS * i);
    }
  }
}
