/**
 * The factions of a team, as flags. A tap tells what they bring.
 *
 * @namespace hero2
 */
import { row, widget } from '#engine/skins/skinned';
import { getConst } from '#framework/lookups';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { emptyBox } from '#ui/emptyBox';
import { getIcon, TAIL_GREY } from '#ui/icons';
import { Z } from '#ui/layers';
import { panel } from '#ui/panel';
import { CountryFlagType, getHeroCountryFlag } from '#ui/pictures/factionImages';
import { tap } from '#ui/tap';
import { getContryText } from '#ui/texts/heroTexts';
import { HoverPanel } from '#ui/tooltips/hoverPanel';
import { setHover } from '#ui/tooltips/setHover';
import { armyUnits, type CountryEntry, countFactions, getCountryActiveNum, tiersOf } from '../properties/synergy.ts';
import type { OtherEmbattle } from '../records.ts';

/**
 * Teams by key or as a list; `Object.values` reads both alike.
 */
type Teams = Readonly<Record<string, OtherEmbattle>> | readonly OtherEmbattle[];

const isActive = (entry: CountryEntry) => getCountryActiveNum(entry) > 0;
/**
 * Heroes of all the teams go into one list of cids, so a faction is counted across teams and not
 * for each one.
 */
const heroesOf = (teams: Teams) =>
  Object.values(teams).flatMap((team) => Object.values(team as OtherEmbattle).map(({ cid }) => cid));

export class IrCountryFlag extends widget('IrCountryFlag') {
  setData(entry: CountryEntry): void {
    const flag = getHeroCountryFlag(entry.country, CountryFlagType.HEXAGO);
    // An entry without a reached tier takes the grey variant of the same flag.
    this.imFlag.source = isActive(entry) ? flag : getIcon(flag, TAIL_GREY);
    this.lbNum.text = String(entry.num);
  }
}

/** Only those that are in force. */
export class WidgetCountryBattleFlag extends widget('WidgetCountryBattleFlag') {
  /**
   * Those in force first, then the others: the panel lists both although the widget draws only the
   * first.
   */
  activeCountrys: CountryEntry[] = [];

  constructor() {
    super();
    // The panel is built at the tap and so gets the entries of the latest `show`, not those from
    // construction.
    tap(this, () => setHover(this, new PanelCountryActive(this.activeCountrys)));
  }

  setArmy(...armyIds: number[]): void {
    this.show(armyUnits(...armyIds));
  }

  setUnitDatas(units: readonly { hid: number }[]): void {
    this.show(units.map(({ hid }) => hid));
  }

  /**
   * `team` only supplies the default for `teams`. Whoever passes `teams` must include the team in
   * it, since `team` is not looked at then; null without `teams` counts nobody.
   */
  setEmabttle(team: OtherEmbattle | null, teams: Teams = team ? [team] : []): void {
    this.show(heroesOf(teams));
  }

  private show(units: readonly number[]): void {
    const entries = countFactions(units);
    const active = entries.filter(isActive);
    this.activeCountrys = [...active, ...entries.filter((entry) => !isActive(entry))];
    this.visible = active.length > 0;
    // The widget can be given units again, and without this the new flags would join the old ones.
    emptyBox(this.gpFlag);
    for (const entry of active) this.gpFlag.addChild(new IrCountryFlag()).setData(entry);
  }
}

/** All four, those that are not in force in grey. */
export class WidgetCountryFlag extends widget('WidgetCountryFlag') {
  activeCountrys: CountryEntry[] = [];

  constructor() {
    super();
    tap(this, () => setHover(this, new PanelCountryActive(this.activeCountrys)));
  }

  setArmy(...armyIds: number[]): void {
    this.show(armyUnits(...armyIds));
  }

  setEmabttle(team: OtherEmbattle | null, teams: Teams = team ? [team] : []): void {
    this.show(heroesOf(teams));
  }

  /**
   * Needs at least four entries from `countFactions`, even for an empty team, because each of the
   * four flags reads its entry by index.
   */
  private show(units: readonly number[]): void {
    const entries = countFactions(units);
    const { widgetCountry1, widgetCountry2, widgetCountry3, widgetCountry4 } = this;
    [widgetCountry1, widgetCountry2, widgetCountry3, widgetCountry4].forEach((flag, i) => {
      flag.setData(entries[i]);
    });
    // The flags keep their fixed order; only this copy is sorted for the panel. The sort is
    // stable: with the second and fourth in force it lists 2, 4, 1, 3.
    this.activeCountrys = [...entries].sort((a, b) => Number(isActive(b)) - Number(isActive(a)));
  }
}

/** What each faction brings. */
export class PanelCountryActive extends panel('PanelCountryActive', { zOrder: Z.POP, mask: false }, HoverPanel) {
  /**
   * Shows the entries in the order received, so the widgets decide what stands on top.
   */
  constructor(entries: readonly CountryEntry[]) {
    super();
    this.lsCountry.itemRenderer = IrCountryActive;
    this.lsCountry.data = entries;
  }
}

/** @namespace global */
export class IrCountryActive extends row<CountryEntry>()('IrCountryActive') {
  override dataChanged(): void {
    const { data } = this;
    const reached = getCountryActiveNum(data);
    this.lbActice.text = str('lbActive');
    this.gpActive.visible = reached > 0;
    // The line divides a row from the one above it, which the first row does not have.
    this.imLine.visible = this.itemIndex > 0;
    this.widgetCountry.setData(data);
    this.lbName.text = getConst<readonly string[]>('CONTRY_SKILL_NAMES', [])[data.country] ?? '';
    this.lsAttr.itemRenderer = IrCountryAttr;
    // One line for each skill, not for each tier: a tier with two skills gives two lines with the
    // same condition. With `reached` at 3, a tier of 2 is lit and a tier of 4 is not.
    this.lsAttr.data = tiersOf(data.country).flatMap(({ num, skills }) =>
      skills.map((skill) => ({
        condition: str('lbCountrySkillActive', num, getContryText(data.country)),
        effect: table.get('skill', skill, null)?.desc ?? '',
        isLit: num <= reached,
      })),
    );
  }
}

interface TierLine {
  condition: string;
  effect: string;
  isLit: boolean;
}

/**
 * Colours in pairs, the condition's first and the effect's second; `dataChanged` assigns them in
 * that order.
 */
const LIT = [0xfff896, 0x3cff42];
const UNLIT = [0x767168, 0x767168];

/** @namespace global */
export class IrCountryAttr extends row<TierLine>()('IrCountryAttr') {
  override dataChanged(): void {
    const { condition, effect, isLit } = this.data;
    this.lbCondition.text = condition;
    this.lbEffect.text = effect;
    [this.lbCondition.textColor, this.lbEffect.textColor] = isLit ? LIT : UNLIT;
  }
}
