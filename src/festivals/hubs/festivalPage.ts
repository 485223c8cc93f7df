/**
 * The base of a festival's pages: what the activity says of itself, the time that is left, and whatever belongs to a day.
 *
 *     export class TabHoliday2DailyTask extends festivalPage('TabHoliday2DailyTask') {
 *       override updateView(day: number): void {
 *         this.lsItem.data = …;
 *       }
 *     }
 */
import type { HolidayAct } from '#activity/model/groups';
import type { Box } from '#engine/display/box';
import { Component } from '#engine/display/component';
import type { Parts, Skins } from '#engine/skins/parts';
import type { Label } from '#engine/text/label';
import { DESIGN_WIDTH } from '#framework/director';
import { str } from '#framework/strings';
import { duration2hhmmss } from '#framework/time/durations';
import { shrinkPage } from '#ui/placing';
import { ViewAgent } from '#ui/viewAgent';

declare module '#activity/records' {
  interface ActivityRow {
    /** one line of what it is about */
    desc?: string;
  }
}

export class FestivalPage extends Component {
  protected readonly agent = new ViewAgent(this);

  declare readonly lbDesc?: Label;
  declare readonly lbTime: Label;

  declare protected readonly activity: HolidayAct;

  onCreate(): void {
    const { activity, agent, lbDesc, lbTime } = this;
    const tell = (rest: number) => (rest > 0 ? this.tellTime(rest) : str('lbActivityEnd'));
    if (lbDesc) lbDesc.text = activity.cdata.desc ?? '';
    agent.registerActTimer(activity.endTime, lbTime, null, undefined, tell);
    agent.bindWithFunc(activity.source('record.day', 1), (day) => this.updateView(day));
  }

  protected tellTime(rest: number): string {
    return duration2hhmmss(rest, 1);
  }

  /** When the page opens, and each midnight. */
  updateView(_day: number): void {}
}

/** Its twin in another kind of hub has a skin with the same parts. */
type Page<Name extends keyof Skins> = new (activity: HolidayAct, twin?: keyof Skins) => FestivalPage & Parts<Name>;

export const festivalPage = <Name extends keyof Skins>(skin: Name): Page<Name> =>
  class extends FestivalPage {
    constructor(activity: HolidayAct, twin: keyof Skins = skin) {
      super(twin);
      Object.assign(this, { activity });
    }
  } as never;

const SMALLER = 0.95;
const LOWER = 20;

/** Pages of the third kind of hub lie a little smaller in its middle: their ground reaches beyond it. */
export function layInMiddle(page: Component, drawn?: number): void {
  shrinkPage(page, drawn);
  const scale = SMALLER * page.scaleX;
  Object.assign(page, { top: undefined, verticalCenter: LOWER, scaleX: scale, scaleY: scale });
}

/** What is painted behind such a page still goes from edge to edge of the hub. */
export function spreadScene(scene: Box, { scaleX }: Component): void {
  const scale = 1 / scaleX;
  Object.assign(scene, { left: undefined, right: undefined, top: undefined, bottom: undefined });
  Object.assign(scene, { horizontalCenter: 0, verticalCenter: -LOWER * scale, scaleX: scale, scaleY: scale });
  Object.assign(scene, { width: DESIGN_WIDTH, percentHeight: (100 * scaleX) / SMALLER });
}
