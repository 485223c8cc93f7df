/** Frames of players' heads. */
import { table } from '#framework/table';
import { getUserHeadFrameId } from '../pictures/playerImages.ts';
import type { PlayerCard } from '../rows/players.ts';

declare module '../rows/players.ts' {
  interface PlayerCard {
    nvip?: number;
  }
}

/** A variant of a frame. It may need a level of the super VIP (`vip`) or of the VIP (`nvip`). */
export interface HeadFrameRow {
  icon: string;
  vip?: number;
  nvip?: number;
  /** the frame has no room for the ground of the VIP badge */
  hide?: boolean;
}

declare module '#framework/tables' {
  interface Tables {
    headFrame: HeadFrameRow;
  }
}

const FIRST = 1;

/** The last variant that the player's levels allow, else the first one. */
export function findHeadFrame(user: PlayerCard, frameId = getUserHeadFrameId(user)): HeadFrameRow {
  const variants = Object.values(table.getGroup('headFrame', frameId) ?? table.getGroup('headFrame', FIRST) ?? {});
  const allowed = ({ vip, nvip }: HeadFrameRow) =>
    (vip && (user.vip ?? 0) >= vip) || (nvip && (user.nvip ?? 0) >= nvip) || (!vip && !nvip);
  return variants.findLast(allowed) ?? variants[0];
}
