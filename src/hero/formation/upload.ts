/** What changes a formation at the server. */
import { error } from '#framework/log';
import { network } from '#net/network';
import type { Answer } from '#net/reply';
import { route } from '#net/route';
import { TYPE_MAIN_1 } from './constants.ts';

declare module '#framework/protocol' {
  interface Requests {
    'game.handler.setEmbattle': {
      ask: {
        module: 'main_1';
        /** by team: the position of each sid, and the sid in each slot */
        embattle: Record<string, Record<string, number>>;
        slot: Record<string, Record<string, string>>;
      };
      reply: object;
    };
    'game.handler.lastSelectEmbattle': { ask: { type: 'main'; key: 'main_1'; idx: 0 | 1 }; reply: object };
  }
}

/** By sid, 0 to 4. */
export type Positions = Record<string, number>;
/** By slot, the sid. */
export type Slots = Record<string, string>;

/** A team whose places and slots name other heroes would be refused; it is a mistake of the caller. */
export function checkTeam(positions: Positions, slots: Slots): void {
  const sids = Object.keys(positions);
  const listed = Object.values(slots).map(String);
  const fault =
    sids.length !== listed.length ? '长度不一' : sids.every((sid) => listed.includes(sid)) ? '' : 'sid不匹配';
  if (!fault) return;
  error(`emArr=${JSON.stringify(sids)}, stArr=${JSON.stringify(listed)}`);
  throw new Error(`布阵数据不匹配: ${fault}`);
}

export function sendTeams(embattle: Record<string, Positions>, slot: Record<string, Slots>, answer: Answer): void {
  network.request(route.setEmbattle, { module: TYPE_MAIN_1, embattle, slot }, answer);
}
