/*
 * Builds ready-made views of the red packets from fixed data. The exported functions go through
 * `run`, which starts the hours activity, then the packets activity, and writes the given packets
 * straight into `datas`; the result is wrapped in the panel or in the falling widget. The
 * statements at the end hang `seenAfter` on the functions themselves, so it has to be read from
 * the function and not from what it returns.
 */
import { runOffer } from '#activity/offers/offerSample';
import { lanternFeastIds } from '#content/tables/ids';
import { getServerTime, OneHour } from '#framework/time/serverTime';
import { PanelRedPacket } from './panelRedPacket.ts';
import { type RedPacket, ZoneRedPacketState } from './records.ts';
import { WidgetZoneRedPacket } from './widgetZoneRedPacket.ts';
import type { ZoneRedPacket } from './zoneRedPacket.ts';

const { canClaim, claimed, noExist } = ZoneRedPacketState;

/**
 * `ts` lies an hour ahead, since `updateList` turns a claimable packet whose `ts` has passed into
 * `noExist`.
 */
const packet = (n: string, state: ZoneRedPacketState, id: number): RedPacket => ({
  ...{ id, n, state, key: `${id}`, t: 10, cu: [], ts: getServerTime() + OneHour, actId: lanternFeastIds.packets },
});

function run(given: readonly [name: string, state: ZoneRedPacketState][]): ZoneRedPacket {
  // Runs before the packets activity, which looks up its related activity just once, in
  // `lazyInit`.
  runOffer(lanternFeastIds.hours, { claim: { 0: 1 } } as object);
  const activity = runOffer<ZoneRedPacket>(lanternFeastIds.packets, { claimTimes: 3 } as object);
  // The index serves as key and as id, so `datas[1].key` is "1".
  activity.datas = Object.fromEntries(given.map(([name, state], i) => [i, packet(name, state, i)]));
  return activity;
}

export const packetList = () =>
  new PanelRedPacket(
    run([
      ['夜雨声烦', canClaim],
      ['白衣渡江', canClaim],
      ['小乔流水', claimed],
      ['西凉铁骑', noExist],
      ['云中客', noExist],
    ]),
  );
export const packetListEmpty = () => new PanelRedPacket(run([]));
/** During the hours of the realm's own packet. */
export const packetHours = () => {
  const activity = run([['夜雨声烦', canClaim]]);
  const panel = new PanelRedPacket(activity);
  panel.byCreate(() => {
    if (activity.subActivity) activity.subActivity.currentIndex.value = 1;
  });
  return panel;
};

/** It slides in from above. */
export const filmPacket = () => new WidgetZoneRedPacket(run([]), packet('夜雨声烦', canClaim, 1));
export const packetFalls = () => filmPacket();

for (const sample of [packetList, packetListEmpty, packetHours]) Object.assign(sample, { seenAfter: 1500 });
packetFalls.seenAfter = 1000;
