/*
 * Sets up sample views of the timed gifts, each in a state that is worth seeing. A sample first
 * writes records through offer and then returns the panel to show, in that order, because the
 * panels read what the records have made of kuser. End times are relative to the server time, so
 * the samples don't go stale.
 */
import { PanelCoceral } from '#activity/hubs/panelCoceral';
import { kuser } from '#framework/kuser';
import { getServerTime, OneHour, OneMinute } from '#framework/time/serverTime';
import { PanelTimeLimitBuy } from './panelTimeLimitBuy.ts';
import { type GiftRecord, rowOf } from './records.ts';

const [HUB, PAGE] = [4, 1];

const until = (rest: number, more: Partial<GiftRecord> = {}): GiftRecord => ({ ts: getServerTime() + rest, ...more });

/**
 * Both kinds are written together; the event kind gets an empty set when it is left out.
 */
function offer(own: Record<string, GiftRecord>, event: Record<string, GiftRecord> = {}): void {
  kuser.remote.apply({ limitTimeReward: own, eventTimeLimitGift: event });
}

export const timedGifts = () => {
  // Two gifts run, and 105 ended an hour ago but was paid for, so it still waits.
  offer({ 103: until(OneHour), 104: until(5 * OneHour), 105: until(-OneHour, { isComplete: 1 }) });
  return kuser.timeLimit.openPanel();
};
export const timedGiftToClaim = () => {
  offer({}, { 11: until(-OneHour, { isComplete: 1 }) });
  return kuser.eventTimeLimit.openPanel();
};
export const timedGiftsOfHub = () => {
  // Claimed, but with two hours left: the hub keeps such a card by its time, so running, waiting
  // and claimed ones stand side by side.
  const done = until(2 * OneHour, { isComplete: 1, isClaim: 1 });
  offer({ 104: until(5 * OneHour) }, { 7: until(40 * OneMinute), 11: until(-OneHour, { isComplete: 1 }), 1: done });
  return new PanelCoceral(HUB, PAGE);
};
export const noTimedGifts = () => {
  offer({});
  return new PanelCoceral(HUB, PAGE);
};
export const timedGiftToBuy = () => {
  const row = rowOf('limitTimeReward', 104);
  // Gives undefined instead of a pop-up when the table has no row for the gift.
  return row && new PanelTimeLimitBuy({ ...until(OneHour), id: row.id, key: 'limitTimeReward', row });
};

for (const sample of [timedGiftsOfHub, noTimedGifts]) Object.assign(sample, { seenAfter: 1500 });
