/** What the guild's model tells the floors below it. Each declares here what it reads, and asks `above.corps` for it. */
export interface GuildModel {
  /** the player's own guild, as soon as the server has told of it */
  readonly cda?: OwnGuild;
}

export interface OwnGuild {
  name?: string;
}

declare module '#framework/kuser' {
  interface Above {
    corps?: GuildModel;
  }
}
