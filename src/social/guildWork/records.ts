/** What the server tells of the guild's hunt. */

/** A boss, and who has hurt him most. */
export interface BossStanding {
  id?: number;
  hp: number;
  hpMax: number;
  dmRank: readonly { uid: string; dm: number }[];
}

declare module '#framework/protocol' {
  interface Requests {
    'game.handler.queryCorpBossDmRecords': { ask: { id: number }; reply: Partial<BossStanding> };
  }
}
