/** What the server tells of the guild's hunt. */

export interface Wound {
  uid: string;
  dm: number;
}

/** A boss, and who has hurt him most, the best first. */
export interface BossStanding {
  id?: number;
  hp: number;
  hpMax: number;
  dmRank: readonly Wound[];
}

declare module '#framework/protocol' {
  interface Requests {
    'game.handler.queryCorpBossDmRecords': { ask: { id: number }; reply: Partial<BossStanding> };
  }
}
