/**
 * A page of banners, each of which opens an activity: `relateActs` of its row names them, `customCfg.banners` their pictures.
 * It also shows those that are closed, and a tap on them does nothing.
 *
 * @namespace campaign
 */
import type { ItemTap } from '#engine/lists/list';
import { row } from '#engine/skins/skinned';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { getIcon } from '#ui/icons';
import { ScaleMode } from '#ui/layers';
import { panel } from '#ui/panel';
import { itemTap } from '#ui/tap';
import { duration2ActShow } from '#ui/texts/remainingTime';
import { ViewAgent } from '#ui/viewAgent';
import { ActivityGroup } from '../model/groups.ts';

/**
 * Adds the setting to the shared type from here, so that `customCfg.banners` is typed; it has no
 * effect at run time.
 */
declare module '../records.ts' {
  interface ActivitySettings {
    banners?: readonly string[];
  }
}

/**
 * Opening this activity shows the panel of its members, with the activity itself as the source of
 * title, end and banners.
 */
export class ActivityHolidayGroup extends ActivityGroup {
  override onOpenPanel(): void {
    director.scene.push(new PanelHolidayGroup(this));
  }
}

/**
 * One row of the list: the activity to open and the name of its picture.
 */
interface Banner {
  actId: number;
  banner: string;
}

/** @namespace global */
export class IrHolidayGroup extends row<Banner>()('IrHolidayGroup') {
  private readonly agent = new ViewAgent(this);

  /**
   * Runs for each banner that the row is given, so it first drops the binding to the activity it
   * showed before.
   */
  override dataChanged(): void {
    const { agent, data, imDot } = this;
    this.imBanner.source = getIcon(data.banner);
    agent.clearBind();
    const dot = kuser.activityMan.getActivity(data.actId)?.up;
    // Without an activity nothing is bound below, and the row would keep the dot of an earlier
    // banner.
    imDot.visible = false;
    if (dot) agent.present(() => agent.bind(dot, imDot, 'visible', Boolean));
  }
}

/**
 * A rest of 0 or less reads as ended, so the label never counts below zero.
 */
const timeOf = (rest: number): string => (rest > 0 ? duration2ActShow(rest) : str('lbActivityEnd'));

export class PanelHolidayGroup extends panel('PanelHolidayGroup', { scaleMode: ScaleMode.FULL_SCREEN }) {
  /**
   * Two fields of the group are enough, so a plain object can stand in for an activity.
   */
  constructor(private readonly group: Pick<ActivityHolidayGroup, 'cdata' | 'endTime'>) {
    super({ title: { res: group.cdata.clientRes?.[0] } });
  }

  override onCreate(): void {
    const { group, lsItem } = this;
    const { relateActs = [], customCfg } = group.cdata;
    this.registerActTimer(group.endTime, this.lbEndTime, null, false, timeOf);
    lsItem.itemRenderer = IrHolidayGroup;
    // Ids and pictures are paired by index: the third id gets the third banner, and an id beyond
    // the last banner gets an empty name.
    lsItem.data = relateActs.map((actId, i): Banner => ({ actId, banner: customCfg?.banners?.[i] ?? '' }));
    // The activity is looked up at the tap, so one that has begun since the page was opened is
    // found too.
    itemTap(lsItem, ({ item }: ItemTap<Banner>) => kuser.activityMan.getActivity(item.actId)?.openPanel());
  }
}
