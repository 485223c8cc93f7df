/*
 * Shows the log panel, full and empty, and the entry widget with made-up logs. Each sample fills
 * fetchLog before its view can ask, and the answer comes within the call.
 */
import { LogComEntry2 } from './logComEntry2.ts';
import { PanelLog2 } from './panelLog2.ts';
import { fetchLog, type ServerLog } from './serverLog.ts';

const HOUR = 3_600_000;
const NAMES = ['常山子龙', '江东富甲', '观沧海', '一叶舟', '听雨楼'];

/**
 * Entries lie five hours apart, so 30 of them reach back 145 hours and fall under several dates.
 */
const written = (count: number): ServerLog =>
  Object.fromEntries(
    Array.from({ length: count }, (_, i) => [
      Date.now() - i * 5 * HOUR,
      { name: NAMES[i % NAMES.length], item: { cid: i % 2 ? 128 : 630011, cnt: i + 1 } },
    ]),
  );

/** The server's place is taken until the next sample. */
const answer = (log: ServerLog) => fetchLog.fill((_key, done) => done(log));

export const log = () => {
  answer(written(30));
  return new PanelLog2('sample', 'lbServerLog');
};

export const emptyLog = () => {
  answer({});
  return new PanelLog2('sample', 'lbServerLog');
};

export const preview = () => {
  answer(written(1));
  const entry = new LogComEntry2();
  entry.initData('sample', 'lbServerLog');
  return entry;
};
