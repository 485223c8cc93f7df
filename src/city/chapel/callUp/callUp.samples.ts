/*
 * Shows the chapel panel with a made-up list of captives or with an empty one. The entries are
 * written to the shared manager before the panel is built, so it finds them there.
 */
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { getServerTime, OneHour, OneMinute } from '#framework/time/serverTime';
import type { PoachEntry } from '../interiorManger.ts';
import { PanelChapel } from '../panelChapel.ts';

/**
 * The id is a time ahead of now, different for each place: 3 h 8 min for place 0, 12 h 8 min for
 * place 3.
 */
const captive = (cid: number, place: number, more: Partial<PoachEntry> = {}): PoachEntry => ({
  id: getServerTime() + (place + 1) * 3 * OneHour + 8 * OneMinute,
  cid,
  cdata: table.get('item', cid),
  ...more,
});

const page = (entries: PoachEntry[]) => {
  kuser.interiorManger.upSd.value = entries;
  return new PanelChapel(1);
};

/** One of them has just refused, another wants to hear from a higher office. */
export const captives = () => {
  kuser.remote.receive({ title: 4 });
  const rests = { cdTime: getServerTime() + 48_000 };
  return page([captive(630001, 0), captive(630006, 1, rests), captive(630025, 2), captive(630026, 3)]);
};
export const noCaptives = () => page([]);
for (const sample of [captives, noCaptives]) Object.assign(sample, { seenAfter: 8000 });
