/** @namespace campaign */
import { type DayReward, dayRewardsOf } from '#activity/dayRewards';
import { campaignPage } from '#activity/hubs/panelCampainEmpty';
import { row } from '#engine/skins/skinned';
import { ITEM_CLASS } from '#framework/def/items';
import { kuser } from '#framework/kuser';
import { getCStr } from '#framework/lookups';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { Ground } from '#framework/text/quality';
import { duration2dhms } from '#framework/time/durations';
import { createUIDisplay } from '#hero/figures/figures';
import { emptyBox } from '#ui/emptyBox';
import { getCountryFlagByHid } from '#ui/pictures/factionImages';
import { spanPage } from '#ui/placing';
import { tap } from '#ui/tap';
import { setItemQualityColor } from '#ui/texts/textStyles';
import { hoverItem } from '#ui/tooltips/hoverItem';
import { ViewAgent } from '#ui/viewAgent';
import type { HolidaySignManager } from './holidaySign.ts';

/**
 * Compared with the day's number, not with its place in the list.
 */
const GREAT_DAY = 7;
const FIGURE = 0.78;

const timeLeft = (rest: number): string => `${str('activityOpenRankTimeEnd')}:${duration2dhms(rest)}`;

/** A week of signing, with the hero who waits at its end. */
export class PanelSevenDaySign extends campaignPage('PanelSevenDaySign') {
  protected override readonly fit = spanPage;
  /**
   * Empty until initActivity is called, so the tap on the button has to allow for that.
   */
  private activity?: HolidaySignManager;

  constructor() {
    super();
    this.ls.itemRenderer = IrSevenDaySignReward;
    // Looks up the activity at the moment of the tap, so after another initActivity the button
    // signs for the new one.
    tap(this.bnClaim, () => this.activity?.sign());
  }

  /** Before or after it comes to the screen, and whenever its tab is chosen. */
  initActivity(activity: HolidaySignManager): void {
    const { agent } = this;
    const days = dayRewardsOf(activity.id);
    this.activity = activity;
    this.ls.data = days;
    // The first reward of the last day, as id and count. An empty list, or a last day without
    // rewards, gives undefined and no guest.
    const [last] = days.at(-1)?.fixedReward ?? [];
    if (last && table.get('item', last[0]).class === ITEM_CLASS.Hero) this.showGuest(last[0]);
    agent.present(() => {
      // As this may run again for the same page, the former timer and binding go first; otherwise
      // they would pile up, and an earlier activity could still set the button.
      agent.clearBind();
      agent.registerActTimer(activity.endTime, this.lbTime, null, undefined, timeLeft);
      agent.bindWithFunc(activity.up, (waits) => {
        this.bnClaim.enabled = !!waits;
        this.bnClaim.text = getCStr(waits ? 'lbClaim' : 'lbClaimed', '');
      });
    });
  }

  private showGuest(id: number): void {
    const { name, quality } = table.get('item', id);
    this.wgtStar.setStar(quality);
    this.lbName.text = name;
    setItemQualityColor(this.lbName, quality, Ground.picture);
    this.imgContry.source = getCountryFlagByHid(id);
    // The box is emptied before the new figure goes in, so a repeated call doesn't leave two of
    // them.
    emptyBox(this.gpHero);
    this.gpHero.addChild(createUIDisplay(id, quality, FIGURE));
  }
}

/** @namespace global */
export class IrSevenDaySignReward extends row<DayReward>()('IrSevenDaySignReward') {
  private readonly agent = new ViewAgent(this);

  constructor() {
    super();
    // Reads the data when tapped, since a row can be given another day after it is built. It needs
    // at least one reward in fixedReward.
    tap(this.wgtItem, () => hoverItem(this.wgtItem, this.data.fixedReward[0][0]));
  }

  override dataChanged(): void {
    const { agent } = this;
    const { day, data = 0, fixedReward } = this.data;
    const activity = kuser.activityMan.getActivity(data) as HolidaySignManager;
    this.currentState = day === GREAT_DAY ? 'seven' : 'normal';
    this.lbDay.text = str('sevenCarnivalDay', day);
    // Spreads the first reward, a pair of id and count, into two arguments.
    this.wgtItem.setData(...fixedReward[0]);
    agent.present(() => {
      // The callback below holds on to this day and this activity. Were the old binding kept, a
      // row with new data would still be marked for its former day too.
      agent.clearBind();
      // Both marks hang on the record, so signing and a new day alike redraw them without new data
      // for the row.
      agent.bindWithFunc(activity.dsRecord, () => {
        this.imClaimed.visible = activity.hasSign(day);
        this.imToday.visible = activity.today === day;
      });
    });
  }
}
