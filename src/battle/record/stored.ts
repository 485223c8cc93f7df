/**
 * Fights that the side service keeps, by their ids.
 *
 * @namespace com
 */
import { config } from '#framework/config';
import { when } from '#framework/events';
import { evtd } from '#framework/evtd';
import { isRecord } from '#framework/helpers/records';
import { kuser } from '#framework/kuser';
import { network } from '#net/network';
import { recordOf } from '#net/wire/body';
import type { Key } from '#player/records/batch';
import { LocalDB } from '#player/records/localDB';
import { decode } from './decode.ts';
import type { BattleRecord } from './record.ts';

/** The service gives one at a time. */
function fetchBattles(ids: Key[], done: (records: unknown) => void): void {
  // Read once, so that the whole batch asks for the same zone.
  const zone = kuser.remote.data.zoneId;
  const ask = (id: Key) =>
    new Promise<BattleRecord | undefined>((resolve) => {
      network.httpPost(config.queryBattle, { id, zone }, (reply) => {
        const record = recordOf(recordOf(reply)?.users)?.battleRes;
        // A reply without a record resolves to undefined and does not reject, so one lost fight
        // cannot fail the batch.
        resolve(isRecord(record) ? decode(record) : undefined);
      });
    });
  // The requests go out together, and `done` is called once, after the last answer. The records
  // stand in the order of `ids`, whichever came first.
  Promise.all(ids.map(ask)).then(done);
}

export const dbBattle = new LocalDB<BattleRecord>(fetchBattles, '_id');

when(evtd.LOGOUT, () => dbBattle.letGo());
