/** @namespace hero2 */
import { classByName, createByName } from '#engine/registry';
import { row } from '#engine/skins/skinned';
import type { Label } from '#engine/text/label';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { getCStr } from '#framework/lookups';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { NOBODY } from '#items/records';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { MClip } from '#ui/animation/mclip';
import { emptyBox } from '#ui/emptyBox';
import { getIcon, TAIL_GREY } from '#ui/icons';
import { getItemQualityFrame, getItemRareFrame } from '#ui/pictures/itemImages';
import { tap } from '#ui/tap';
import { getPropName, getPropStr } from '#ui/texts/propertyTexts';
import type { View } from '#ui/view';
import { ViewAgent } from '#ui/viewAgent';
import { openHeroDetailType } from '../figures/heroIdle.ts';
import { initPowerChange } from '../formation/powerChange.ts';
import { FetterState, getFetterState } from '../model/fetters.ts';
import type { MyHero } from '../own/myHero.ts';
import type { FetterRow } from '../rows.ts';
import { toastAssist } from './fetterDesc.ts';

/**
 * What a cell needs to work out its state: the bond, and the hero of the player whom it concerns.
 * An empty place in the grid is null instead.
 */
export interface FetterCell {
  myHero: MyHero;
  cdata: FetterRow;
}

const EQUIPMENT_DETAILS = 'hero2.PanelArmorDetails';
/**
 * Stands for a piece that the player need not own: no levels, and worn by nobody.
 */
const NEW_PIECE = { enhanceLevel: 0, refineLevel: 0, breachLv: 0, heroSid: NOBODY };

/**
 * The tints go by position: the name of the bond, then its gains, then the words of its state.
 */
const LOOKS = {
  [FetterState.on]: { ground: 'wj-jbbk05_png', text: 'lbActived', tints: [0xfff887, 0x583015, 0x49a742] },
  [FetterState.ready]: { ground: 'wj-jbbk06_png', text: 'lbClickActive', tints: [0xdcdcdc, 0x583015, 0xdc6f04] },
  [FetterState.missing]: { ground: 'wj-jbbk06_png', text: 'lbNoActive', tints: [0xdcdcdc, 0x857c65, 0x8a8585] },
} as const;

/** A bond of one of the player's heroes. A tap switches it on, or tells of whom or what it needs. */
export class WidgetHeroFetter extends row<FetterCell | null>()('WidgetHeroFetter') {
  private readonly agent = new ViewAgent(this);

  constructor() {
    super();
    tap(this.gpContent, () => this.use());
    // The mask is visible only while the bond is missing something, so a tap on it has nothing to
    // switch on.
    tap(this.imgMask, () => this.tellWhatIsNeeded());
  }

  override dataChanged(): void {
    const { data } = this;
    // Comes first because a cell is given new data when the hero changes; the binding to the
    // former bond's flag must go, even if the cell is now empty.
    this.agent.clearBind();
    this.gpContent.visible = !!data;
    if (!data) {
      this.imgMask.visible = false;
      this.imgDot.visible = false;
      this.imgBg.source = 'wj-jbbk04_png';
      this.lbName.text = '';
      return;
    }
    const { name, mid, fid } = data.cdata;
    this.lbName.text = name;
    this.showGains(data.cdata);
    this.showNeeded(data.cdata);
    const isOn = kuser.remote.source(`fettEn.${mid}.${fid}`, false);
    // The flag only says when to draw again. What is drawn comes from getFetterState, which can
    // also tell ready from missing.
    this.agent.present(() => this.agent.bindWithFunc(isOn, () => this.showState()));
  }

  private get labels(): Label[] {
    return [this.lbProp1, this.lbProp2];
  }

  private showGains({ effect }: FetterRow): void {
    const gains = Object.entries(effect).map(([prop, value = 0]) => `${getPropName(prop)}+${getPropStr(prop, value)}`);
    // There are two labels: a third gain is not shown, and a missing one clears its label.
    for (const [i, label] of this.labels.entries()) label.text = gains[i] ?? '';
  }

  private showNeeded({ hids, equip }: FetterRow): void {
    // The partner is the second of hids, so hids of 7 and 9 show item 9. A bond without hids shows
    // its equipment, whose item id is the second entry of equip, while the first goes into the
    // lock text.
    const { quality, rare } = table.get('item', hids?.length ? hids[1] : (equip?.[1] ?? 0));
    this.lbLock.text = hids?.length ? '' : str('detailFetterLockText', equip?.[0]);
    this.widgetStar.setStar(quality);
    this.imQuality.source = getItemQualityFrame(quality);
    this.imRare.source = getItemRareFrame(rare);
  }

  /**
   * Runs both from the binding and after the server's reply, so it cannot count on there still
   * being data.
   */
  private showState(): void {
    if (!this.data) return;
    const { myHero, cdata } = this.data;
    const state = getFetterState(myHero, cdata);
    const { ground, text, tints } = LOOKS[state];
    const { icon } = table.get('item', cdata.hids?.length ? cdata.hids[1] : (cdata.equip?.[1] ?? 0));
    // In colour only once the bond is on; ready and missing both get the grey picture.
    this.imIcon.source = state === FetterState.on ? icon : getIcon(icon, TAIL_GREY);
    this.imgBg.source = ground;
    this.imgMask.visible = state === FetterState.missing;
    // The lock belongs to equipment bonds; one that lacks a partner shows only the mask.
    this.gpLock.visible = state === FetterState.missing && !cdata.hids?.length;
    this.imgDot.visible = state === FetterState.ready;
    this.lbState.text = getCStr(text, '');
    this.lbName.textColor = tints[0];
    for (const label of this.labels) label.textColor = tints[1];
    this.lbState.textColor = tints[2];
    // Emptied on each drawing, so that the clip neither doubles nor stays after the bond is on.
    emptyBox(this.gpMc);
    if (state === FetterState.ready) this.gpMc.addChild(new MClip('w_jb_jh'));
  }

  private use(): void {
    if (!this.data) return;
    const { myHero, cdata } = this.data;
    // The state is worked out anew at the tap, so what counts is how things stand now and not what
    // was last drawn.
    if (getFetterState(myHero, cdata) === FetterState.ready) this.activate(myHero, cdata);
    else this.tellWhatIsNeeded();
  }

  private activate(hero: MyHero, { fid }: FetterRow): void {
    const { cid } = hero;
    // Takes the power as it is before the request; updatePower follows only after the bond has
    // been accepted.
    initPowerChange(kuser.remote.fetch('mainPowerClient', 0));
    requestOnce(route.enableFetter, { cid, fid, st: 1 }, ({ code }) => {
      if (code) return;
      // The panel may be closed before the reply comes. The hero and the team's power are brought
      // up to date regardless, while the pop-up and the drawing need the cell on stage.
      if (this.onStage) toastAssist([[cid, fid]]);
      hero.activeFetter();
      kuser.embattle.updatePower();
      // Draws what the cell holds now, which may be another bond than the one asked for if the
      // player has turned the page.
      if (this.onStage) this.showState();
    });
  }

  private tellWhatIsNeeded(): void {
    const { hids, equip } = this.data?.cdata ?? {};
    // A partner goes before equipment. An empty cell has neither, and equipment is passed over if
    // its panel is not registered.
    if (hids?.length) openHeroDetailType(hids[1]);
    else if (equip && classByName(EQUIPMENT_DETAILS)) {
      const [, cid] = equip;
      const piece = { ...NEW_PIECE, cid, cdata: table.get('item', cid) };
      // No sid is given, since this is not a piece from the bag; the made-up piece takes its
      // place.
      director.scene.push(createByName<View>(EQUIPMENT_DETAILS, null, piece));
    }
  }
}
