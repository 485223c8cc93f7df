/** @namespace battle */
import { type BattleEvent, type BattleRecord, BtEvent, type Round } from './record.ts';
import { dictionaryKey, FIELDS, type LooseEvent, WireCode, type WireEntry, type WireRecord } from './wire.ts';

/** The short form of a record, as the server sends it. Nothing in the client needs it; the local game server does. */
export function encode({ rounds = [], reps, ...record }: BattleRecord): WireRecord {
  if (reps) return { ...record, reps: reps.map(encode) };
  const dict = dictionaryOf(rounds.flatMap(({ evts }): LooseEvent[] => evts));
  const places = new Map(dict.map((id, place) => [id, place]));
  const short = (id: number) => places.get(id) ?? id;
  return { ...record, dict, rounds: rounds.map(({ id, evts }: Round) => [id, entriesOf(evts, short)]) };
}

/** The ids that occur more than once, the most frequent first, and those that would be taken for a place in this list. */
function dictionaryOf(events: LooseEvent[]): number[] {
  const counts = new Map<number, number>();
  for (const event of events) {
    const key = dictionaryKey(event);
    if (key) counts.set(event[key] as number, (counts.get(event[key] as number) ?? 0) + 1);
  }
  const dict: number[] = [];
  for (const [id, count] of [...counts].sort(([a, m], [b, n]) => n - m || a - b)) {
    if (count > 1 || id < dict.length) dict.push(id);
  }
  return dict;
}

function entriesOf(events: BattleEvent[], short: (id: number) => number): WireEntry[] {
  const entries: WireEntry[] = [];
  for (let i = 0; i < events.length; ) {
    const event = events[i];
    const run = runFrom(events, i);
    i += run.length;
    if (event.evt === BtEvent.effect) {
      const next = events[i];
      const stays =
        run.length === 1 && next?.evt === BtEvent.add_buff && next.id === event.id && next.tar === event.tar;
      if (stays) i++;
      const code = stays ? WireCode.effect_buff : event.evt;
      entries.push([code, event.src, short(event.id), ...run.map(({ tar }) => tar)]);
    } else if (event.evt === BtEvent.add_buff) {
      entries.push([event.evt, short(event.id), ...run.map(({ tar }) => tar)]);
    } else if (event.evt === BtEvent.set_target) {
      entries.push([event.evt, ...run.flatMap(({ src, tar }) => [src, tar ?? null])]);
    } else if (event.evt === BtEvent.update_rage) {
      entries.push([event.skill ? event.evt : WireCode.update_rage_no, event.tar, event.val]);
    } else if (event.evt !== BtEvent.update_tp) {
      entries.push([event.evt, ...valuesOf(event, short)]);
    }
  }
  return entries;
}

/** What neighbours must have in common to share an entry. */
const SHARED: Record<number, readonly string[]> = {
  [BtEvent.effect]: ['evt', 'src', 'id'],
  [BtEvent.add_buff]: ['evt', 'id'],
  [BtEvent.set_target]: ['evt'],
};

/** The events from here on that share an entry. */
function runFrom(events: LooseEvent[], from: number): LooseEvent[] {
  const first = events[from];
  const shared = SHARED[first.evt as number];
  let end = from + 1;
  while (shared && end < events.length && shared.every((key) => events[end][key] === first[key])) end++;
  return events.slice(from, end);
}

/** Without the empty places at the end. */
function valuesOf(event: LooseEvent, short: (id: number) => number): unknown[] {
  const key = dictionaryKey(event);
  const values = FIELDS[event.evt as number].map((field) =>
    field === key ? short(event[field] as number) : (event[field] ?? null),
  );
  return values.slice(0, values.findLastIndex((value) => value !== null) + 1);
}
