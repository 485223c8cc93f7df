/** @namespace battle */
import { config } from '#framework/config';
import { error } from '#framework/log';
import { network } from '#net/network';
import { decode } from './decode.ts';
import type { BattleRecord } from './record.ts';

/** A fight that the side service keeps; null when it has none, or nothing that can be read. */
export function fetchReplay(id: string, callback: (record: BattleRecord | null) => unknown): void {
  network.httpGet(`${config.queryBattle}/${encodeURIComponent(id)}.json`, (text) => {
    callback(text === null ? null : read(text));
  });
}

function read(text: string): BattleRecord | null {
  try {
    const record = decode(JSON.parse(text));
    if (record.init.armies || record.reps) return record;
  } catch {}
  error('fetchReplay: parse/decode failed');
  return null;
}
