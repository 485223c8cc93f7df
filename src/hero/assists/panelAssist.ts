/** @namespace embattle */
import type { Group } from '#engine/display/group';
import { numberedParts } from '#engine/skins/parts';
import type { Label } from '#engine/text/label';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { toPercent } from '#framework/helpers/numbers';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { num2str } from '#framework/text/shortNumber';
import { emptyBox } from '#ui/emptyBox';
import { panel } from '#ui/panel';
import { getHeroQuality } from '#ui/rows/items';
import { PanelRule } from '#ui/rules/panelRule';
import { tap, tapAloud, tapOnce } from '#ui/tap';
import { getPropName } from '#ui/texts/propertyTexts';
import { createUIDisplay } from '../figures/figures.ts';
import { ASSIST_NUM, EMBATTLE_NUM } from '../formation/constants.ts';
import type { OtherPlayer } from '../lists/otherPlayer.ts';
import { getOrginCid } from '../origin.ts';
import { getAllHeroAssistPro } from '../properties/assistProps.ts';
import { getActiveFetter } from '../properties/otherProps.ts';
import type { AssistHero, EnabledFetters, OtherAssist, OtherEmbattle, OtherHeroData } from '../records.ts';
import { type FetterLine, WidgetFetterTitle } from './fetterRows.ts';
import type { HeroIconAssist } from './heroIconAssist.ts';
import { PanelSelectAssist } from './panelSelectAssist.ts';
import type { WidgetHeroAssist } from './widgetHeroAssist.ts';

/**
 * One shape for the player's own data and another player's, so the drawing methods take both
 * alike.
 */
interface Shown {
  team: OtherEmbattle;
  assists: OtherAssist;
  fetters: EnabledFetters;
}

const SIZE = 0.45;
/**
 * The numbers from 0 up to but without `count`: 3 gives [0, 1, 2].
 */
const upTo = (count: number) => Array.from({ length: count }, (_, i) => i);
/**
 * The level that a place waits for. A place beyond the list gives 0, which no level falls short
 * of, so it counts as open.
 */
const opensAt = (slot: number) => getConst<readonly number[]>('Assist_Lock_Level', [])[slot] ?? 0;

/** Who assists those who fight, and which bonds that wakes: the player's own, or another player's to look at. */
export class PanelAssist extends panel('PanelAssist', { bottom: 0 }) {
  /** those who fight: where each stands, and what is told of him */
  private readonly places = numberedParts<Group>(this, 'gpPos', upTo(EMBATTLE_NUM));
  private readonly plates = numberedParts<WidgetHeroAssist>(this, 'wha', upTo(EMBATTLE_NUM));
  /** those who assist */
  private readonly icons = numberedParts<HeroIconAssist>(this, 'hi', upTo(ASSIST_NUM));

  /**
   * With another player the panel only shows; without one it is the player's own, and its places
   * can be tapped.
   */
  constructor(private readonly other?: OtherPlayer | null) {
    super();
  }

  override onCreate(): void {
    tapOnce(this.bnClose, this.close, this);
    tap(this.bnHelp, () => director.scene.push(new PanelRule('assistRule')));
    tap(this.bnEmbattle, () => this.showPage(false));
    tap(this.bnAssist, () => this.showPage(true));
    if (!this.other) for (const [slot, icon] of this.icons) tapAloud(icon, () => this.choose(slot));
    this.showPage(false);
    // The figures are drawn only here. Later updates renew the bonds, the assists and the sums but
    // leave the figures as they are.
    this.showTeam();
    this.updateData();
    this.addEventListener(def.ON_STARUP, () => this.updateData());
  }

  /**
   * Writes both pages and both buttons each time, so exactly one page is visible whatever was
   * shown before.
   */
  private showPage(fetters: boolean): void {
    this.gpEmbattle.visible = !fetters;
    this.scFetter.visible = fetters;
    this.bnEmbattle.icon = fetters ? 'W-YXZZ-CZYXAN_png' : 'W-YXZZ-CZYXANH_png';
    this.bnAssist.icon = fetters ? 'W-YXZZ-JBXGANH_png' : 'W-YXZZ-JBXGAN_png';
    this.bnEmbattle.currentState = fetters ? 'up' : 'selected';
    this.bnAssist.currentState = fetters ? 'selected' : 'up';
  }

  /**
   * Read anew at each access, so an update sees what has changed in the records since the panel
   * was opened.
   */
  private get shown(): Shown {
    const { other } = this;
    if (other) return { team: other.otherEmbattle, assists: other.otherAssist, fetters: other.otherFetter };
    const { otherEmbattle, otherAssist } = kuser.embattle;
    return { team: otherEmbattle, assists: otherAssist, fetters: kuser.remote.fetch('fettEn', {}) };
  }

  // Those who fight

  private showTeam(): void {
    const { team } = this.shown;
    for (const [position, place] of this.places) {
      // The parts are pairs of number and part. Taking one by its position relies on the pairs
      // running from 0 without a gap.
      const [, plate] = this.plates[position];
      const hero: OtherHeroData | undefined = team[position];
      // Emptied before the check for a hero, so a position without one ends up blank.
      emptyBox(place);
      plate.visible = !!hero;
      if (!hero) continue;
      const figure = createUIDisplay(hero.cid, getHeroQuality(hero.cid) ?? 0, SIZE, hero.star);
      figure.scaleX = -1; // towards the enemy
      place.addChild(figure);
      // Another player's hero is known by `cid` and needs that player's data beside it; an own one
      // is found by the id in the bag.
      if (this.other) plate.setOtherHero(hero.cid, this.other);
      else plate.setHeroId(kuser.embattle.embattlePosToSid[position]);
    }
  }

  // Those who assist

  updateData(): void {
    const { team, assists, fetters } = this.shown;
    const active = Object.values(team).map((hero) => getActiveFetter(hero, fetters).length);
    // Starts from 0, so an empty team shows 0; heroes with 2, 0 and 1 active bonds show 3.
    this.blFetterNum.text = String(active.reduce((sum, count) => sum + count, 0));
    // Only the plates of own heroes are refreshed; those of another player keep what
    // `setOtherHero` gave them.
    if (!this.other) for (const [, plate] of this.plates) plate.updateFetterNum();
    this.showAssists(assists);
    this.showFetters(team, fetters);
    this.showSum(assists);
  }

  private showAssists(assists: OtherAssist): void {
    const { other } = this;
    const heroes: (AssistHero | undefined)[] = [];
    // Own assists stand at their recorded `slot`, or by their order if they have none. Another
    // player's are placed by order alone: two of them fill places 0 and 1 whatever their slots.
    // Places that get nobody stay undefined and are drawn as free or locked.
    for (const [i, hero] of Object.values(assists).entries()) heroes[other ? i : (hero.slot ?? i)] = hero;
    for (const [slot, icon] of this.icons) {
      icon.isOtherPlayer = !!other;
      // For the own panel the level is undefined here, and `setData` then takes the player's own.
      icon.setData(heroes[slot], opensAt(slot), other?.level);
    }
  }

  private showFetters(team: OtherEmbattle, fetters: EnabledFetters): void {
    emptyBox(this.gpFetter);
    // Goes by position, so the titles follow the places of the team and not the order of the
    // record.
    for (const position of upTo(EMBATTLE_NUM)) {
      const hero: OtherHeroData | undefined = team[position];
      if (!hero) continue;
      const title = new WidgetFetterTitle(table.get('item', hero.cid).name);
      const active = getActiveFetter(hero, fetters);
      // Keys are texts. As numbers they sort 9 before 10, and `active.includes` can match them.
      const ids = Object.keys(table.getGroup('fetter', getOrginCid(hero.cid)) ?? {}).map(Number);
      title.ls.data = ids
        .sort((a, b) => a - b)
        .map(
          (id): FetterLine => ({
            sid: this.other ? undefined : hero.sid,
            hid: hero.cid,
            id,
            active: active.includes(id),
          }),
        );
      this.gpFetter.addChild(title);
    }
  }

  /** Three amounts, and what is lent of the basic values. */
  private showSum(assists: OtherAssist): void {
    const { base, rate } = getAllHeroAssistPro(assists);
    const lines = this.gpProp.children as Group[];
    // Amounts of 0 are dropped first, so the others move up and leave no gap between the lines.
    const amounts = Object.entries(base).filter(([, amount]) => amount);
    for (const [i, line] of lines.entries()) {
      const [name, value] = line.children as Label[];
      const isRate = i === lines.length - 1;
      const [prop, amount = 0] = amounts[i] ?? [];
      line.visible = isRate || !!prop;
      name.text = isRate ? str('lbBaseAttr') : getPropName(prop ?? '');
      value.text = `+${isRate ? toPercent(rate) : num2str(amount)}`;
    }
  }

  private choose(slot: number): void {
    // The record leads from hero id to place, so the entry is searched by its value and the key is
    // the hero. Place 0 is found too, because the comparison is strict.
    const held = Object.entries(kuser.remote.fetch('assist.main_1', {})).find(([, taken]) => taken === slot)?.[0];
    // A place that is taken can be opened at any level, just as `HeroIconAssist` shows a lock only
    // where nobody stands.
    if (!held && kuser.remote.fetch('level', 1) < opensAt(slot)) return;
    const picker = new PanelSelectAssist(slot, held);
    // Redraws after every closing, whether or not something was changed, but not if this panel has
    // gone before its picker.
    picker.byDestroy(() => this.destroyed || this.updateData());
    director.scene.push(picker);
  }
}
