/** @namespace recommend */
import { def } from '#framework/def';
import { kuser } from '#framework/kuser';
import { checkKexSDKName } from '#framework/plat/editions';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import type { CombRow } from '#hero/rows';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { panel } from '#ui/panel';
import { placeBelowHead } from '#ui/placing';
import type { BtnTabIrData } from '#ui/tabs/btnTabIr';
import { itemTap, tap } from '#ui/tap';
import { getContryText } from '#ui/texts/heroTexts';
import { WidgetArmyRecommend } from './widgetArmyRecommend.ts';

const HEROES = 1;
const FACTIONS = [1, 2, 3, 4] as const;
const STARS = [5, 6, 7] as const;
/** where everything can be claimed at once */
const EDITION = 'trallaH5';

/** 1: heroes, by faction; 2: equipment, by stars. */
export class PanelRecommend extends panel('PanelRecommend', { excludeKey: def.EXCLUDE_PANEL, bottom: 0 }) {
  /**
   * No tab has the index -1, so the first `show(0)` is not taken for a repeat.
   */
  private shown = -1;

  constructor(private readonly type: 1 | 2 = HEROES) {
    super();
  }

  override resize(): void {
    super.resize();
    placeBelowHead(this);
  }

  override onCreate(): void {
    this.lsTab.data = this.tabs();
    itemTap(this.lsTab, ({ itemIndex }) => this.show(itemIndex));
    this.lsArmy.itemRenderer = WidgetArmyRecommend;
    if (this.type !== HEROES) this.lbTitle.text = str('lbSuits');
    this.btnGetAll.visible = checkKexSDKName(EDITION);
    tap(this.btnGetAll, () => {
      // The server counts the kinds from 0, the panel from 1.
      const combType = this.type === HEROES ? 0 : 1;
      // A code other than 0 ends it there. On success the same tab is drawn again, which `show`
      // would skip without `true`.
      requestOnce(route.claimCombRewardAll, { combType }, ({ code }) => code || this.show(this.shown, true));
    });
    this.show(0);
  }

  /**
   * Each tab's dot follows its own count in `kuser.recommend`, so it changes without the tabs
   * being built anew.
   */
  private tabs(): BtnTabIrData[] {
    const { recommend } = kuser;
    if (this.type === HEROES)
      return FACTIONS.map((n) => ({ text: getContryText(n), dotSrc: recommend[`upCountry${n}`] }));
    return STARS.map((n) => ({ text: str('starNumber', n), dotSrc: recommend[`upStar${n}`] }));
  }

  private show(tab: number, isForced = false): void {
    // The answer to a claim may arrive after the panel has been closed, when its lists must no
    // longer be touched.
    if (this.destroyed || (tab === this.shown && !isForced)) return;
    this.shown = tab;
    (this.lsTab.data as BtnTabIrData[]).forEach((data, i) => {
      // The flags are changed inside the existing tab data, which the list cannot notice by
      // itself, hence the `refresh` below.
      data.select = i === tab;
    });
    this.lsTab.refresh();
    // The index leads to the value at that place: tab 1 is faction 2 among heroes, and 6 stars
    // among equipment.
    const belongs = ({ COUNTRY, star }: CombRow) =>
      this.type === HEROES ? COUNTRY === FACTIONS[tab] : star === STARS[tab];
    const rows: CombRow[] = Object.values(table.getAll('comb') ?? {});
    // `filter` gives a new array, so sorting it leaves the table's own order alone.
    this.lsArmy.data = rows.filter(belongs).sort((a, b) => a.SORT - b.SORT);
    this.lsArmy.scrollToRow(0);
  }
}
