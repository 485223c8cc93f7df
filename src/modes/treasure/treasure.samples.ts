import { kuser } from '#framework/kuser';
import { PanelWintreasureLog } from './panelWintreasureLog.ts';

export const treasureLog = () => {
  const fights = [1, 2, 3, 4].map((ts) => [ts, { uid: ts % 2 ? '100001' : '100002', rid: ts, ts, win: ts > 2 }]);
  kuser.remote.apply({ 'bt4Treasure.history': Object.fromEntries(fights) });
  return new PanelWintreasureLog();
};
export const treasureLogEmpty = () => {
  kuser.remote.apply({ 'bt4Treasure.history': {} });
  return new PanelWintreasureLog();
};
treasureLog.seenAfter = 5000;
