/**
 * The player chooses any number of heroes, pieces or runes that begin anew, are taken apart, or are given to the altar. Who
 * opens the panel hears their sids by `setRetCall`, one for each unit; without a confirmation there is no value.
 *
 * @namespace regress
 */
import type { ItemTap } from '#engine/lists/list';
import { ITEM_CLASS } from '#framework/def/items';
import { kuser } from '#framework/kuser';
import { getConst, getCStr } from '#framework/lookups';
import { str } from '#framework/strings';
import { panel } from '#ui/panel';
import { itemTap, tapAloud } from '#ui/tap';
import '#ui/heads/heroFilters';
import '#ui/tabs/comTabShortIcon';
import { checkIsWear } from '#ui/rows/wearing';
import { Picked } from '../bag/widgetInventorySelect.ts';
import { countSids } from '../costs/countSids.ts';
import { type GrownKind, grownUnits, orders, Purpose } from './grown.ts';
import { type Cells, chosenFirst, SeveralPicker } from './severalPicker.ts';

const TABS: readonly { slot: GrownKind; icon: string }[] = [
  { slot: Picked.hero, icon: 'BB-TPWR-YX' },
  { slot: Picked.armor, icon: 'BB-TPWR-ZB' },
  { slot: Picked.runic, icon: 'BB-TPWR-DW' },
];

/**
 * Heroes have no entry here, so `firstKind` goes on to its own fallback for them.
 */
const kindsByClass: Readonly<Record<number, GrownKind | undefined>> = {
  [ITEM_CLASS.EQUIP]: Picked.armor,
  [ITEM_CLASS.Runic]: Picked.runic,
};

export class PanelReborn extends panel('PanelReborn', {}, SeveralPicker) {
  datas: Cells = [];

  constructor(
    readonly itemSids: readonly string[] = [],
    public type: GrownKind = Picked.hero,
    readonly stype = Purpose.reborn,
  ) {
    super();
  }

  /**
   * The filter, the taps and the lists are set up before `select` runs, since `select` shows the
   * first units through them.
   */
  override onCreate(): void {
    const { stype, widgetFilter } = this;
    const isAltar = stype === Purpose.altar;
    if (stype === Purpose.decompose) this.lbTitle.text = getCStr('lbRDecompose', '分解');
    if (isAltar) this.lbTitle.text = getCStr('lbTalentAltarTitle', '献祭');
    this.lbFree.visible = stype === Purpose.reborn;
    this.lbFree.text = str('lbRebornFreeLv', getConst('ONE_KEY_FREE_LEVEL', 50));
    this.gpTab.visible = isAltar;
    if (isAltar) {
      const { height } = this.gpTab;
      // The tabs take their room at the top, so the filter and the list move down by that height.
      // A list at 100 with tabs of 80 begins at 180.
      this.gpFilter.top = height;
      this.scItem.top = (this.scItem.top ?? 0) + height;
      this.lsTab.data = TABS;
      itemTap(this.lsTab, ({ item }: ItemTap<(typeof TABS)[number]>) => this.select(item.slot));
    }
    // The first function reads `datas` at the time of the call, so the filter works on the units
    // of the current kind after `select` has replaced them.
    widgetFilter.setUpFliter(
      () => this.datas,
      (units) => this.show(units),
    );
    tapAloud(this.gpShowWear, this.toggleWorn, this);
    this.setUpLists();
    this.select(this.firstKind(), this.itemSids);
  }

  /**
   * The first sid given decides: a rune opens the runes, whatever `type` says. Without a sid, or
   * with one of another class, the altar begins with heroes and the other purposes with `type`.
   */
  private firstKind(): GrownKind {
    const [first] = this.itemSids;
    const known = kindsByClass[kuser.inventory.getItem(first ?? '')?.cdata?.class ?? 0];
    return known ?? (this.stype === Purpose.altar ? Picked.hero : this.type);
  }

  /** What was chosen of another kind is forgotten. */
  private select(kind: GrownKind, chosen: readonly string[] = []): void {
    const { stype } = this;
    const isHero = kind === Picked.hero;
    this.type = kind;
    this.lsTab.selectedIndex = TABS.findIndex(({ slot }) => slot === kind);
    // The sids name one unit each, so a, a, b becomes two of a and one of b.
    this.selectSids = countSids(chosen);
    const units = grownUnits(kind, stype);
    // When heroes are taken apart, the chosen ones are not handed over to be put first;
    // `selectSids` still holds them.
    const first = stype === Purpose.decompose ? {} : this.selectSids;
    this.datas = chosenFirst(units, first, orders[kind]);
    this.widgetFilter.visible = isHero;
    this.gpShowWear.visible = this.lbDesc.visible = !isHero && stype === Purpose.reborn;
    // Both ways end in `show`: heroes pass through the filter, pieces and runes through the switch
    // for worn things.
    if (isHero) this.widgetFilter.updateFilter();
    else this.showWorn();
  }

  private toggleWorn(): void {
    const { flagNoShowWear } = kuser.inventory;
    // The flag belongs to the inventory, not to the panel, so `PanelSelectItem` follows the same
    // setting.
    flagNoShowWear.value = flagNoShowWear.value ? 0 : 1;
    this.showWorn();
  }

  private showWorn(): void {
    const isHidden = !!kuser.inventory.flagNoShowWear.value;
    this.imgNoShoWear.visible = isHidden;
    // `datas` itself is not cut, so switching back brings the worn things back without asking for
    // the units again.
    this.show(isHidden ? this.datas.filter((unit) => unit && !checkIsWear(unit)) : this.datas);
  }
}
