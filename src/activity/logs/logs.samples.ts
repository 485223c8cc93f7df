/*
 * Builds the log views over invented finds, so that they can be looked at without a server. The
 * realm's logs read through `fetchLog`, which `answer` must fill before the view asks; the panels
 * of activities get a small stub as their source instead.
 */
import { fetchLog } from '#ui/common/serverLog';
import { LogComEntry, PanelActivityLog, PanelLog, PanelRecruitActivityLog } from './panelLog.ts';

const HOUR = 3_600_000;
const NAMES = ['常山子龙', '江东富甲', '观沧海', '听雨楼'];
/**
 * Each find is five hours older than the one before, so 20 of them span 95 hours and bring several
 * date lines.
 */
const finds = (count: number) =>
  Array.from({ length: count }, (_, i) => ({
    time: Date.now() - i * 5 * HOUR,
    nickName: NAMES[i % NAMES.length],
    cid: i % 2 ? 1 : 2,
    cnt: 100 * (i + 1),
  }));

/** The server's place is taken until the next sample. */
const answer = (count: number) =>
  fetchLog.fill((_key, done) => done(Object.fromEntries(finds(count).map((find) => [find.time, find]))));

export const winners = () => {
  answer(20);
  return new PanelLog('sample', 'LuckDrawLog');
};

export const nobodyWon = () => new PanelActivityLog({ clientType: 'smashEgg', getLogs: (callback) => callback([]) });

/** The observatory's guest: his pool is that of type 11. */
export const luckyToday = () =>
  new PanelRecruitActivityLog({
    cdata: { customCfg: { recruitId: 11 } },
    // A millisecond apart, so the order after sorting is certain.
    doGetLog: (_id, done) =>
      done([
        { time: Date.now(), nickName: NAMES[0], cid: 630_012 },
        { time: Date.now() - 1, nickName: NAMES[1], cid: 630_031 },
      ]),
  });

export const newestWinner = () => {
  answer(1);
  const entry = new LogComEntry();
  entry.initData('sample', 'LuckDrawLog');
  return entry;
};
