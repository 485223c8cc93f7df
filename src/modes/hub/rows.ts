/** The table of the hub: "playWay" holds its modes, class by class. */
import { table } from '#framework/table';

export interface PlayWayRow {
  /** place in its class */
  id: number;
  /** what the banner tells beside its picture */
  type?: string;
  /** of `def.OpenKey` */
  open: string;
  /** what a tap raises */
  event?: string;
  args?: readonly unknown[];
  /** without one the banner has neither dot nor counter */
  redot?: string;
  banner: string;
  unopenedBanner: string;
  /** from this day of the realm on, this picture */
  ndayBanner?: readonly [day: number, picture: string];
  /** while the mode's activity joins several realms */
  crossServerBanner?: string;
  /** stands before the counter */
  content?: string;
}

declare module '#framework/tables' {
  interface Tables {
    playWay: PlayWayRow;
  }
}

export const CLASSES = [1, 2, 3, 4] as const;
export type ClassId = (typeof CLASSES)[number];

export const modesOf = (classId: ClassId): PlayWayRow[] => Object.values(table.getGroup('playWay', classId) ?? {});
