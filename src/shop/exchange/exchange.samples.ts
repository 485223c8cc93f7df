import { Group } from '#engine/display/group';
import { WidgetExchangeToast } from './widgetExchangeToast.ts';

export const exchanged = () => {
  const page = Object.assign(new Group(), { width: 800, height: 600 });
  page.addChild(new WidgetExchangeToast({ type: 1, profit: 60_000, crit: 1 }, 450));
  page.addChild(new WidgetExchangeToast({ type: 2, profit: 4000, crit: 3 }, 400));
  return page;
};
exchanged.seenAfter = 400;
