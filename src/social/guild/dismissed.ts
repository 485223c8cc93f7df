/** @namespace corps */
import { getCStr } from '#framework/lookups';
import { getDismissedCorp as dismissed } from '#player/records/playerRecords';
import type { CorpsCard } from './records.ts';

interface Dismissed extends CorpsCard {
  freeRenameCount: number;
  serverId: number;
}

/** Stands for a guild that is gone. Whoever asks gets one of his own: caches and models write into what they hold. */
export function getDismissedCorp(): Dismissed {
  const [name, farewell] = [getCStr('lbCorpsDismissed', ''), getCStr('lbCorpsDismissedDecl', '')];
  return {
    ...{ cid: 'dismissed', icon: '1', name, txt: '', level: 1, leaderName: name },
    setting: { auto: false, applyLv: 9999, declaration: farewell, notice: farewell },
    ...{ memberCount: 0, totalPower: 0, freeRenameCount: 0, serverId: 0 },
  };
}

dismissed.fill(getDismissedCorp);
