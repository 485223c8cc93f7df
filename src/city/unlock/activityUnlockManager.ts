/** @namespace campaign */
import { def } from '#framework/def';
import { director } from '#framework/director';
import { addEventListener } from '#framework/events';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import type { EntryRow } from '#ui/entries/entryRow';
import { PanelActivityUnlock } from './panelActivityUnlock.ts';

const GROUPS = ['topMain0', 'topMain', 'myserious'];
const CITY = 'main.SceneMainTower';

const flagOf = (level: number) => `actUnlock${level}`;

/** Announces the entry buttons that a level has brought to the city, once for each level. */
export class ActivityUnlockManager {
  /**
   * Entry rows still to be announced, by the level that brings them. A level leaves the map when
   * its panel is pushed.
   */
  readonly rows = new Map<number, EntryRow[]>();

  constructor() {
    const rows = GROUPS.flatMap((group) =>
      Object.values(table.getGroup<Record<string, EntryRow>>('entry', group) ?? {}),
    );
    for (const row of rows) {
      const { level, open } = row;
      // The rows are chosen once, here: a row whose feature is still closed at this moment is not
      // added when the feature opens later.
      if (!level || kuser.getData(flagOf(level)) || (open && !kuser.open[open]?.value)) continue;
      this.rows.set(level, [...(this.rows.get(level) ?? []), row]);
    }
    addEventListener(def.TOP_VIEW_CHANGE, this.check, this);
  }

  check(): void {
    if (director.getTopViewName() !== CITY || !this.rows.size) return;
    // Lowest level first, one for each change of the top view. With rows for 10 and 20, a player
    // at level 30 gets 10 now and 20 at the next change. The size check above keeps Math.min from
    // getting an empty list.
    const level = Math.min(...this.rows.keys());
    if (level > kuser.remote.fetch('level', 1)) return;
    director.scene.push(new PanelActivityUnlock(level, this.rows.get(level) ?? []));
    // The flag keeps the level out of the map in later sessions, the delete below does so in this
    // one.
    kuser.setData(flagOf(level), 1);
    this.rows.delete(level);
  }
}
