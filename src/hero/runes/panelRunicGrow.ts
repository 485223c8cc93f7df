/**
 * A rune grows: others are fed to it, or it rises in rank. Whoever opens the panel hears whether it has grown.
 *
 * @namespace runic
 */
import type { ItemTap } from '#engine/lists/list';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { getCStr } from '#framework/lookups';
import { table } from '#framework/table';
import { Ground } from '#framework/text/quality';
import type { Listed, RunicRecord } from '#items/records';
import { playMclipEffect } from '#ui/animation/playMclipEffect';
import { getIcon } from '#ui/icons';
import { Z } from '#ui/layers';
import { toast } from '#ui/messages/toast';
import { panel } from '#ui/panel';
import { ComTab } from '#ui/tabs/comTab';
import { itemTap, tap } from '#ui/tap';
import { setItemQualityColor } from '#ui/texts/textStyles';
import { Picked } from '../bag/widgetInventorySelect.ts';
import { PanelSelectItem } from '../picker/panelSelectItem.ts';
import { RUNIC_RANK_LEVE } from './ranks.ts';
import type { TabRunicGrow } from './tabRunicGrow.ts';
import { TabRunicRank } from './tabRunicRank.ts';
import { TabRunicUpgrade } from './tabRunicUpgrade.ts';

/**
 * The values double as positions: they index pages, the view stack and the tab bar, so all of
 * these must keep the order UPGRADE, RANK.
 */
export enum RunicTab {
  UPGRADE,
  RANK,
}

export class PanelRunicGrow extends panel('PanelRunicGrow', { zOrder: Z.FRONT, bottom: 0 }) {
  /**
   * Set by celebrate and handed to the opener when the panel is destroyed. It never goes back to
   * false, so one success is enough.
   */
  flagUp = false;
  private pages: readonly TabRunicGrow[] = [];

  constructor(
    private itemSid: string,
    private readonly initTab = RunicTab.UPGRADE,
  ) {
    super();
  }

  override onCreate(): void {
    // The pages must exist and lie in the view stack before setRunicItem below, which fills the
    // page at the selected index.
    this.pages = [new TabRunicUpgrade(), new TabRunicRank()];
    for (const page of this.pages) {
      this.viewStack.addChild(Object.assign(page, { host: this, left: 0, right: 0, top: 0, bottom: 0 }));
    }
    this.tabBars.itemRenderer = ComTab;
    this.tabBars.data = [{ name: getCStr('upgradeLevel') }, { name: getCStr('upgradeRank') }];
    this.tabBars.selectedIndex = this.viewStack.selectedIndex = this.initTab;
    this.setRunicItem(this.itemSid);
    tap(this.bnReplace, this.onReplaceItem, this);
    itemTap(this.tabBars, ({ itemIndex }: ItemTap) => this.onRunicTab(itemIndex));
  }

  /**
   * Looked up anew at each use, so that level and rank are those the inventory holds now, and a
   * replaced itemSid takes effect at once.
   */
  private get rune(): Listed<RunicRecord> {
    return kuser.inventory.getItem(this.itemSid) as Listed<RunicRecord>;
  }

  private get isBusy(): boolean {
    // One waiting page blocks both the change of tab and the replacing of the rune, whichever page
    // is shown.
    return this.pages.some((page) => page.isBusy);
  }

  onRunicTab(index: number): void {
    // Upgrading is open to each rune, ranking from RUNIC_RANK_LEVE on: a rune of quality 5 gets
    // the toast, one of quality 6 gets the page.
    const mayOpen = index === RunicTab.UPGRADE || this.rune.cdata.quality >= RUNIC_RANK_LEVE;
    if (!mayOpen) toast('lbRunicRunkNot');
    // When the change is refused, the tab bar is put back to the page that the view stack still
    // shows.
    if (mayOpen && !this.isBusy) this.setRunicItem(this.itemSid, index);
    else this.tabBars.selectedIndex = this.viewStack.selectedIndex;
  }

  /** Only the page that is shown is filled. */
  setRunicItem(sid: string, pageIndex = this.viewStack.selectedIndex): void {
    // Must come before this.rune is read below, since that getter finds the rune by itemSid.
    this.itemSid = sid;
    this.viewStack.selectedIndex = pageIndex;
    const { cid, cdata, order } = this.rune;
    // Order 0 has no rank name. A missing grade row gives an empty one, so the label then shows
    // the plain name.
    const rank = order > 0 ? (table.getFromGroup('treasureGrade', cid, order, null)?.name ?? '') : '';
    this.imIcon.source = cdata.icon && getIcon(cdata.icon);
    this.lbName.text = `${cdata.name}${rank}`;
    setItemQualityColor(this.lbName, cdata.quality, Ground.paper);
    this.gpGrade.visible = order > 0;
    this.lbGradeN.text = `+${order}`;
    this.widgetStar.setStar(cdata.quality);
    this.pages[pageIndex].setRunicItem(sid);
  }

  /** The answer that is awaited belongs to this rune. */
  onReplaceItem(): void {
    if (this.isBusy) return;
    const picker = new PanelSelectItem(Picked.runic, this.getReplaceCandidates());
    picker.setRetCall((rune?: { sid: string }) => {
      // The picker can answer after a logout or after this panel is gone, and without a rune if
      // none was picked. In these cases nothing is touched.
      if (rune && kuser.isLoggedIn && !this.destroyed) this.setRunicItem(rune.sid);
    });
    director.scene.push(picker);
  }

  getReplaceCandidates(exceptSid: string | null = null): Listed<RunicRecord>[] {
    const forRank = this.viewStack.selectedIndex === RunicTab.RANK;
    // On the rank page, runes whose cid has no treasureGrade group are left out. With exceptSid
    // null no rune is excluded by its sid.
    return kuser.inventory.itemRunicList.value.filter(
      ({ sid, cid }) => sid !== exceptSid && (!forRank || !!table.getGroup('treasureGrade', cid)),
    );
  }

  /** `clip` over the rune, once. */
  celebrate(clip: string, isRank = false): void {
    // Remembered even if the clip is still playing when the panel closes.
    this.flagUp = true;
    playMclipEffect(clip, isRank ? this.gpMc2 : this.gpMc1);
  }

  override onDestroy(): void {
    // The result is set here, whichever way the panel was closed; then each page gets its chance
    // to clean up.
    this.setRetVal(this.flagUp);
    for (const page of this.pages) page.onClose();
  }
}
