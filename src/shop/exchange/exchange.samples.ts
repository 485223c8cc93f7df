/*
 * Builds ready-made displays of the exchange: the result lines alone, the exchange tabs of the
 * welfare panel at chosen counts, and a page on which five results come in together. The tabs take
 * their numbers from kuser, so the counts are applied before the panel is created. The other
 * samples hand made-up records straight to the widgets, and no request is sent.
 */
import { Group } from '#engine/display/group';
import { createByName } from '#engine/registry';
import { kuser } from '#framework/kuser';
import { ScaleMode } from '#ui/layers';
import { View } from '#ui/view';
import type { Exchanged } from './records.ts';
import { WidgetExchange } from './widgetExchange.ts';
import { WidgetExchangeToast } from './widgetExchangeToast.ts';

const record = (type: number, profit: number, crit: number): Exchanged => ({ type, profit, crit, cost: 0, ts: 0 });

export const exchanged = () => {
  const page = Object.assign(new Group(), { width: 800, height: 600 });
  page.addChild(new WidgetExchangeToast(record(1, 60_000, 1), 450));
  page.addChild(new WidgetExchangeToast(record(2, 4000, 3), 400));
  return page;
};
// Less than the 500 for which a line stands still before it rises and fades.
exchanged.seenAfter = 400;

/** Their tabs in the hub of what is free. */
const [GOLD_TAB, EXPERIENCE_TAB] = [3, 4];

const hub = (tab: number, type: number, exchangeCount: number) => {
  kuser.remote.apply({ 'counter.today.exchange': { [type]: { exchangeCount } } });
  return createByName<View>('campaign.PanelWelfare', tab);
};
export const exchangeFree = () => hub(GOLD_TAB, 1, 0);
export const exchangeGold = () => hub(GOLD_TAB, 1, 8);
export const exchangeExperience = () => hub(EXPERIENCE_TAB, 2, 6);

/** Five at once. */
export const exchangeFlight = () => {
  const view = new View({ scaleMode: ScaleMode.SCALE });
  const page = view.addChild(Object.assign(new WidgetExchange(), { width: 800, height: 1132 }));
  const results = [1, 1, 2, 1, 1].map((crit) => record(1, 24_000 * crit, crit));
  // The five lines stand at 450, 400, 350, 300 and 250, and the third, with crit 2, is the one
  // that shows the mark.
  view.setTimeout(() => page.rewardToast(results), null, 500);
  return view;
};

for (const sample of [exchangeFree, exchangeGold, exchangeExperience]) Object.assign(sample, { seenAfter: 3000 });
