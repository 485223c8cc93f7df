/*
 * Makes views of the ladders in chosen states. The samples for the free and the paid page first
 * write the player's state through stand and then build the view, so that it finds the state in
 * place. That state lives in kuser and is shared, so a sample that sets part of it keeps the rest
 * from whatever ran before.
 */
import { createByName } from '#engine/registry';
import { kuser } from '#framework/kuser';
import { ScaleMode } from '#ui/layers';
import { View } from '#ui/view';
import { PanelActiveVip } from './panelActiveVip.ts';
import { PanelVipPrivilege } from './panelVipPrivilege.ts';
import { Ladder } from './vip.ts';
import { WidgetVipGroup } from './widgetVip.ts';

const stand = (state: object) => kuser.remote.apply(state);

/** Nothing passed and nothing paid yet. */
const atTheBottom = () => {
  kuser.vip.oldVip = 0; // no rise to celebrate
  stand({ vip: 0, nvip: 0, stat: { rexp: 0, nrexp: 2 }, vipFreePackets: {}, nvipFreePackets: {} });
};
/**
 * One entry more than levels, because level 0 counts too: all(2) gives 0, 1 and 2, each marked 1.
 */
const all = (levels: number) => Object.fromEntries(Array.from({ length: levels + 1 }, (_, level) => [level, 1]));

export const freeBottom = () => {
  atTheBottom();
  return createByName<View>('vip.PanelVip2', Ladder.free);
};
export const free = () => {
  // Packets 1 and 2 are taken, so with nvip at 5 the first one waiting is 3.
  stand({ nvip: 5, 'stat.nrexp': 57, nvipFreePackets: { 1: 1, 2: 1 } });
  return createByName<View>('vip.PanelVip2', Ladder.free);
};
/** All of it claimed. */
export const freeTop = () => {
  stand({ nvip: 10, 'stat.nrexp': 399, nvipFreePackets: all(10) });
  return createByName<View>('vip.PanelVip2', Ladder.free);
};
export const paidBottom = () => {
  atTheBottom();
  return createByName<View>('vip.PanelVip2', 2);
};
export const paid = () => {
  // Set before vip is applied, so that the jump to 3 is not taken for a rise.
  kuser.vip.oldVip = 3;
  stand({ vip: 3, 'stat.rexp': 128, vipFreePackets: { 0: 1, 1: 1 } });
  return createByName<View>('vip.PanelVip2', 2);
};
export const paidTop = () => {
  kuser.vip.oldVip = 15;
  stand({ vip: 15, 'stat.rexp': 52_000, vipFreePackets: all(15) });
  return createByName<View>('vip.PanelVip2', 2);
};
/** For sale, once for each level. */
export const gifts = () => createByName<View>('vip.PanelVip2', 3);
/** The next level slides in, as it does when a packet has been taken. */
export const slide = () => {
  const view = new View({ scaleMode: ScaleMode.SCALE });
  const group = view.addChild(new WidgetVipGroup());
  group.setType(Ladder.free);
  view.setTimeout(() => group.move(), null, 500);
  return view;
};
export const rights = () => new PanelVipPrivilege(2, 6);
export const up = () => new PanelActiveVip(3, 5);

// slide and rights are left out and carry no seenAfter.
for (const sample of [freeBottom, free, freeTop, paidBottom, paid, paidTop, gifts, up])
  Object.assign(sample, { seenAfter: 9000 });
