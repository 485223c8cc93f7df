/** @namespace campaign */
import type { Activity } from '#activity/model/activity';
import { kuser } from '#framework/kuser';
import { getCStr } from '#framework/lookups';
import { duration2dhms } from '#framework/time/durations';
import { panel } from '#ui/panel';
import { BtnTabIr, type BtnTabIrData } from '#ui/tabs/btnTabIr';
import { type TabClass, TabPageManager } from '#ui/tabs/tabPageManager';
import { tap } from '#ui/tap';
import { WgtNewYearRechargeList } from './wgtNewYearRechargeList.ts';
import { WgtNewYearShopping } from './wgtNewYearShopping.ts';
import { WgtNewYearSign } from './wgtNewYearSign.ts';
import { WgtNewYearTaskList } from './wgtNewYearTaskList.ts';

/** By the client type of the activity; whatever else belongs to the fair has no tab. */
const pages: Readonly<Record<string, TabClass | undefined>> = {
  oneYearSign: WgtNewYearSign,
  group: WgtNewYearTaskList,
  bargain: WgtNewYearShopping,
  accumulativeGift2: WgtNewYearRechargeList,
};

/**
 * The data of one tab, with the id by which its activity is found again when the tab is chosen.
 */
interface Stall extends BtnTabIrData {
  actId: number;
}

/**
 * One tab for each running member of the group that has a page. `tab` counts places in
 * `relateActs`, not visible tabs, so members without a page don't shift what a caller asks for.
 */
export class PanelNewYear extends panel('PanelNewYear', { bottom: 0 }) {
  constructor(
    private readonly activity: Activity,
    private readonly tab = 0,
  ) {
    super();
  }

  override onCreate(): void {
    const { activity, tab } = this;
    tap(this.bnClose, () => this.close());
    this.tabbar.itemRenderer = BtnTabIr;
    const tabs = new TabPageManager(this.tabbar, this.viewStack);
    const stalls: Stall[] = [];
    // Goes through all tabs, since the one chosen before must lose its mark as well. An activity
    // without a `desc` empties the text instead of keeping that of the last tab.
    const mark = (chosen: Stall) => {
      for (const [i, stall] of stalls.entries()) {
        stall.select = stall === chosen;
        tabs.modifyTabData(stall, i);
      }
      this.lbDesc.text = getCStr(kuser.activityMan.getActivity(chosen.actId)?.cdata.customCfg?.desc ?? '', '');
    };
    for (const [i, id] of (activity.cdata.relateActs ?? []).entries()) {
      const member = kuser.activityMan.getActivity(id);
      const Page = pages[member?.clientType ?? ''];
      // Skips a member that isn't there or has no page; its index still counts, which is why `i
      // === tab` compares places in `relateActs`.
      if (!member || !Page) continue;
      const stall = { skin: 'BtnTab2', dotSrc: member.up, text: member.cdata.name, actId: id };
      stalls.push(stall);
      tabs.addTabPage(stall, Page, i === tab, null, [member], () => mark(stall));
    }
    tabs.validNow();
    // Happens when `tab` points at a skipped member or past the end.
    if (tabs.selectedIndex < 0) tabs.onSelect(0); // the one that was asked for is not there
    this.registerActTimer(activity.endTime, this.lbTime, 'lbOutTime', true, duration2dhms);
  }
}
