/** What the guild's own feature does with its members. It also opens the cards on which that can be asked for. */
import { director } from '#framework/director';
import { above } from '#framework/kuser';
import type { GuildModel } from '#net/above';

type Done = () => unknown;

declare module '#net/above' {
  /** The callbacks run when the server has agreed, that of `allowJoin` in any case. */
  interface GuildModel {
    changeJobs(userId: string, position: number, done: Done): void;
    kick(userId: string, done: Done): void;
    exit(done: Done): void;
    impeachLeader(): void;
    allowJoin(userId: string, done: Done): void;
  }
  interface OwnGuild {
    members?: Readonly<Record<string, { pos: number } | undefined>>;
  }
}

/** Cards are opened in a guild only where there is one. */
export const guild = (): GuildModel => above.corps as GuildModel;

interface Management {
  /** the tab that it shows */
  readonly index: number;
  requestUpdateMember(): void;
  requestUpdateApply(keepScroll?: boolean): void;
}

/** The open list of the guild's members, `corps.panelManage`. */
export const panelManage = (): Management | null =>
  director.scene?.findLastViewByName('corps.PanelCorpsManage') as unknown as Management | null;
