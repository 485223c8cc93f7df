/*
 * Opens the pages of both ladders on a fake screen and checks what they show and what they ask of
 * the server. A test hands the player's state to open, puts a page up with show or by hand, and
 * plays later news from the server through kuser.remote.apply. Requests are read back from the
 * screen, which is shared by the tests and closed after each.
 */
import { afterEach, expect, test } from 'vitest';
import { heroNamed } from '#content/tables/cast';
import type { Component } from '#engine/display/component';
import { Group } from '#engine/display/group';
import { director } from '#framework/director';
import { changeRow } from '#framework/fakeTables';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { View } from '#ui/view';
import { Recharge } from '../recharge/recharge.ts';
import { PanelActiveVip } from './panelActiveVip.ts';
import { Ladder, Vip } from './vip.ts';
import { WidgetSVip } from './widgetSVip.ts';
import { type WidgetVip, WidgetVipGroup } from './widgetVip.ts';

const SLIDE = 45;

let screen: FakeScreen;
afterEach(() => screen.close());
/**
 * Registers Recharge and Vip along with the remote state, since the tests read kuser.recharge and
 * kuser.vip.
 */
const open = async (remote: object) => {
  screen = await FakeScreen.open(remote, { 'recharge.Recharge': Recharge, 'vip.Vip': Vip });
};

function show<T extends WidgetVipGroup | WidgetSVip>(page: T): T {
  const view = new View({});
  view.addChild(Object.assign(page, { width: 800, height: 1132 }));
  screen.push(view);
  return page;
}
const levelOf = ({ imVipn }: WidgetVip) => String(imVipn.source);
/**
 * In this order, [true, false, false] is a packet to claim, [false, true, false] one not reached
 * yet and [false, false, true] one taken.
 */
const buttonsOf = ({ bnClaim, bnGoto, imClaimed }: WidgetVip) =>
  [bnClaim, bnGoto, imClaimed].map(({ visible }) => visible);

test.each([
  [5, { vipGift: 1, VipPrivilege: 0, vipPrivilegeTotal: 0 }],
  [6, { vipGift: 1, VipPrivilege: 2, vipPrivilegeTotal: 4 }],
])('at stage %d the ladders call with %o', async (stageId, dots) => {
  // Paid levels 0 to 2 with 1 taken leave two packets, and free levels 1 to 3 with 1 taken leave
  // two more: hence 2 and 4. At stage 5 the same state gives 0 for both. One level of superGift
  // still holds 1, hence vipGift 1.
  await open({
    ...{ stage: { stageId }, vip: 2, nvip: 3, vipFreePackets: { 1: 1 }, nvipFreePackets: { 1: 1 } },
    vipPackage: { superGift: { 0: 0, 1: 1, 2: 0 } },
  });
  expect(Object.fromEntries(Object.keys(dots).map((key) => [key, kuser.redot[key]?.value]))).toEqual(dots);
  // showVipIdx holds the lowest packet waiting on each ladder: 2 on the free one, 0 on the paid
  // one.
  expect([kuser.vip.defaultEntryId, kuser.vip.showVipIdx]).toEqual([Ladder.free, { 1: 2, 2: 0 }]);
  // Once free packets 1 to 3 are taken, that ladder points at 4, the level after nvip, and the
  // paid one becomes the default.
  kuser.remote.apply({ nvipFreePackets: { 1: 1, 2: 1, 3: 1 } });
  expect([kuser.vip.defaultEntryId, kuser.vip.showVipIdx[Ladder.free]]).toEqual([Ladder.paid, 4]);
});

test('a rise of several levels is told once', async () => {
  await open({ vip: 3 });
  kuser.remote.apply({ vip: 5 });
  screen.game.settle();
  const shown = [...director.scene.findViews(PanelActiveVip)];
  expect(shown.map(({ imVip1, imVip2 }) => [imVip1.source, imVip2.source])).toEqual([
    ['vip_big_3_png', 'vip_big_5_png'],
  ]);
});

test('on a short screen the packet lies above the tabs, and the next card out of sight', async () => {
  await open({ nvip: 2, stat: { rexp: 0, nrexp: 12 } });
  screen.game.resize(410, 590);
  const page = new WidgetVipGroup();
  const view = new View({});
  const hub = new Group();
  hub.setSize(director.width, director.height - 290);
  view.addChild(hub);
  hub.addChild(page);
  screen.push(view);
  page.setType(Ladder.free);
  screen.game.settle();
  const boxes = [hub, page.wgt0.bnClaim, page.wgt1];
  const [room, button, next] = boxes.map((box) => director.getTransformedBounds(box));
  expect(button.bottom).toBeLessThan(room.y + hub.height);
  expect(next.left).toBeGreaterThan(director.width);
});

test('a packet is claimed once, then the next level slides in', async () => {
  await open({ nvip: 2, stat: { rexp: 0, nrexp: 12 } });
  const page = show(new WidgetVipGroup());
  page.setType(Ladder.free);
  screen.game.settle();
  const { wgt0 } = page;
  expect([levelOf(wgt0), buttonsOf(wgt0), wgt0.bnUp.visible]).toEqual([
    'badge-free-1_png',
    [true, false, false],
    false,
  ]);
  screen.tap(wgt0.bnClaim);
  // The second tap comes before any answer and must not ask again: one request is answered and
  // none is left.
  screen.tap(wgt0.bnClaim);
  kuser.remote.apply({ nvipFreePackets: { 1: 1 } });
  expect([screen.answer(), screen.asked]).toEqual([[route.nvipClaimFreeGift, { id: 1 }], []]);
  expect(buttonsOf(wgt0)).toEqual([false, false, true]);
  screen.game.frames(SLIDE);
  expect([levelOf(wgt0), page.gp.horizontalCenter]).toEqual(['badge-free-2_png', 0]);
  // Level 3 lies above nvip 2, so its card offers the way there instead of a claim.
  screen.tap(wgt0.bnNext);
  expect([levelOf(wgt0), buttonsOf(wgt0)]).toEqual(['badge-free-3_png', [false, true, false]]);
});

test('a level without a packet has nothing to claim, and keeps nothing of the hero before it', async () => {
  // Level 1 gives a hero and level 2 nothing, so going from one to the other shows whether the
  // hero's stars are cleared.
  changeRow('nvip', 1, { freeReward: [[heroNamed('caocao'), 1]] });
  changeRow('nvip', 2, { freeReward: undefined });
  await open({ nvip: 2, nvipFreePackets: {} });
  const { wgt0 } = show(new WidgetVipGroup());
  const state = () => [buttonsOf(wgt0), wgt0.imBox.visible, wgt0.wHeroStar.children.length > 0];
  wgt0.setType(Ladder.free, 1);
  expect(state()).toEqual([[true, false, false], false, true]);
  screen.tap(wgt0.bnNext);
  expect(state()).toEqual([[false, false, false], false, false]);
});

test('the paid ladder opens on the first packet that waits, or on its last one', async () => {
  // Levels start at 0, so the highest is one less than the number of rows.
  const top = Object.keys(table.getAll('vip') ?? {}).length - 1;
  await open({ vip: 2, stat: { rexp: 30.01 }, vipFreePackets: { 0: 1, 1: 1 } });
  const page = show(new WidgetSVip());
  const state = () => [
    page.lsItem.selectedIndex,
    page.btnClaim.visible,
    page.btnRecharge.visible,
    page.imgClaim.visible,
  ];
  // Packets 0 and 1 are taken, so 2 is chosen. The 30.01 recharged and the 67.99 missing make a
  // goal of 98.
  expect([state(), page.lbMore.text]).toEqual([[2, true, false, false], expect.stringContaining('67.99')]);
  screen.tap(page.btnClaim);
  expect(screen.answer()).toEqual([route.vipClaimFreeGift, { id: 2 }]);
  screen.tap(page.lsItem.rows.find(({ itemIndex }) => itemIndex === 3) as Component);
  expect(state()).toEqual([3, false, true, false]);
  page.removeFromParent();
  kuser.remote.apply({ 'stat.rexp': 40 });
  expect(kuser.recharge.rexp.value).toBe(40); // it goes on counting when nobody looks
  kuser.remote.apply({
    vip: top,
    vipFreePackets: Object.fromEntries(Array.from({ length: top + 1 }, (_, i) => [i, 1])),
  });
  const last = show(new WidgetSVip());
  expect([last.lsItem.selectedIndex, last.imgClaim.visible]).toEqual([top, true]);
  // An endH above 0 proves that there was something to scroll; without it, 0 equal to 0 would pass
  // as well.
  expect([last.sc.scrollH, last.sc.endH > 0]).toEqual([last.sc.endH, true]);
});

test('a level beyond the ladders does not take its time', async () => {
  const all = Object.fromEntries(Object.keys(table.getAll('vip') ?? {}).map((level) => [level, 1]));
  // Walking through a thousand million levels one by one would stall here. Free packet 1 is the
  // one left to find.
  await open({ vip: 1e9, nvip: 1e9, vipFreePackets: all, nvipFreePackets: { ...all, 1: 0 } });
  expect(kuser.vip.showVipIdx).toEqual({ [Ladder.free]: 1, [Ladder.paid]: 1e9 });
});
