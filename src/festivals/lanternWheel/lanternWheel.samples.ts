/*
 * Puts the wheel's page into chosen states to be looked at: a free turn waiting, one taken, the
 * list of odds, and the light running. Each sample goes through `open`, which runs the activity
 * with a record, wraps the page in its panel and waits for the panel's creation before it acts on
 * the page.
 */
import { PanelCampainEmpty } from '#activity/hubs/panelCampainEmpty';
import { runOffer } from '#activity/offers/offerSample';
import { lanternFeastIds } from '#content/tables/ids';
import { noop } from '#framework/helpers/shared';
import type { LanternFestivalTurntable } from './lanternFestivalTurntable.ts';
import type { WheelRecord } from './records.ts';
import { WidgetLanternFestivalTurntable } from './widgetLanternFestivalTurntable.ts';

/** The server has told by then that there is no news. */
const ANSWERED = 700;

/**
 * Tells of lanterns 1, 4, 7 and 10. Each goes in at the top, so the last name ends up first.
 */
function tellNews(page: WidgetLanternFestivalTurntable): void {
  for (const [i, name] of ['夜雨声烦', '白衣渡江', '小乔流水', '西凉铁骑'].entries())
    page.onBoardCast([3 * i + 1, name]);
}

function open(
  record: WheelRecord,
  then: (page: WidgetLanternFestivalTurntable, panel: PanelCampainEmpty) => unknown = noop,
): PanelCampainEmpty {
  const activity = runOffer<LanternFestivalTurntable>(lanternFeastIds.wheel, record as object);
  const page = new WidgetLanternFestivalTurntable(activity);
  const panel = new PanelCampainEmpty(page);
  panel.byCreate(() => {
    // The reply with the history replaces the whole log, so names told before it would be lost.
    panel.setTimeout(() => tellNews(page), null, ANSWERED);
    then(page, panel);
  });
  return panel;
}

export const wheelFree = () => open({ cnt: 34, claim: { 1: 1 } });
export const wheelTurned = () => open({ cnt: 4, t: 1 });
export const wheelOdds = () => open({ cnt: 100, t: 1 }, (page) => page.onLook());

/** The light runs round four times, and comes to rest. */
export const filmWheel = () =>
  open({ cnt: 34 }, (page, panel) => panel.setTimeout(() => page.playAni([8], noop), null, 600));

// Later than the news at 700, so that the names are in the picture.
for (const sample of [wheelFree, wheelTurned, wheelOdds]) Object.assign(sample, { seenAfter: 1500 });
