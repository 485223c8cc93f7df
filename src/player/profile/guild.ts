/** What the guild's own feature does with its members. It also opens the cards on which that can be asked for. */
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';

export const POS_LEADER = 1;
export const POS_VICE = 2;
export const POS_MEMBER = 4;

type Done = () => unknown;

/** The callbacks run when the server has agreed, that of `allowJoin` in any case. */
interface Guild {
  cda?: { members?: Readonly<Record<string, { pos: number } | undefined>> };
  changeJobs(userId: string, position: number, done: Done): void;
  kick(userId: string, done: Done): void;
  exit(done: Done): void;
  impeachLeader(): void;
  allowJoin(userId: string, done: Done): void;
}

export const guild = (): Guild => kuser.corps as Guild;

interface Management {
  requestUpdateMember(): void;
  requestUpdateApply(keepScroll: boolean): void;
}

/** The open list of the guild's members, `corps.panelManage`. */
export const panelManage = (): Management | null =>
  director.scene.findLastViewByName('corps.PanelCorpsManage') as unknown as Management | null;
