import { clock } from '#engine/clock';
import { createByName } from '#engine/registry';
import { kuser } from '#framework/kuser';
import { ScaleMode } from '#ui/layers';
import { View } from '#ui/view';
import { PanelActiveVip } from './panelActiveVip.ts';
import { PanelVipPrivilege } from './panelVipPrivilege.ts';
import { Ladder } from './vip.ts';
import { WidgetVipGroup } from './widgetVip.ts';

const stand = (state: object) => kuser.remote.apply(state);

export const free = () => {
  stand({ nvip: 5, 'stat.nrexp': 57, nvipFreePackets: { 1: 1, 2: 1 } });
  return createByName<View>('vip.PanelVip2', 1);
};
export const freeTop = () => {
  stand({ nvip: 10, 'stat.nrexp': 399, nvipFreePackets: { 10: 1 } });
  return createByName<View>('vip.PanelVip2', 1);
};
export const paid = () => {
  kuser.vip.oldVip = 3; // no rise to celebrate
  stand({ vip: 3, 'stat.rexp': 128, vipFreePackets: { 0: 1, 1: 1 } });
  return createByName<View>('vip.PanelVip2', 2);
};
/** The next level slides in, as it does when a packet has been taken. */
export const slide = () => {
  const view = new View({ scaleMode: ScaleMode.SCALE });
  const group = view.addChild(new WidgetVipGroup());
  group.setType(Ladder.free);
  clock.setTimeout(() => group.move(), null, 500);
  return view;
};
export const rights = () => new PanelVipPrivilege(2, 6);
export const up = () => new PanelActiveVip(3, 5);

for (const sample of [free, freeTop, paid, up]) Object.assign(sample, { seenAfter: 9000 });
