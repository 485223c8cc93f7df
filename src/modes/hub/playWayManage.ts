/** @namespace playWay */
import { def } from '#framework/def';
import { director } from '#framework/director';
import { addEventListener, dispatchEvent, when } from '#framework/events';
import { sum } from '#framework/helpers/lists';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { DataSource } from '#framework/values/dataSource';
import { lastingWatch } from '#player/lasting';
import { checkIsOpen } from '#ui/locks';
import { PanelPlayWay } from './panelPlayWay.ts';
import { CLASSES, type ClassId, modesOf, type PlayWayRow } from './rows.ts';

declare module '#framework/kuser' {
  interface User {
    playWay: PlayWayManage;
  }
}

const ABATTOIR = 'abattoir';
const ACROSS_REALMS = 4;

/** What waits in the play modes, class by class. */
export class PlayWayManage {
  readonly up1 = new DataSource(0);
  readonly up2 = new DataSource(0);
  readonly up3 = new DataSource(0);
  readonly up4 = new DataSource(0);
  /** attempts at the dungeons of the day */
  dungeonCount = 0;
  /**
   * True from the request for an update until it runs, so several changes of level in between cost
   * one update.
   */
  private isDue = false;

  constructor() {
    // The sums are put among the dots as the very same sources, so whoever watches 'playWay3' sees
    // each new value of up3.
    for (const classId of CLASSES) kuser.redot[`playWay${classId}`] = this[`up${classId}`];
    kuser.setCallLater(this.followDots, this);
    // The level decides both which modes are unlocked and which dungeons count.
    lastingWatch(kuser.remote.source('level', 1), () => this.updateSoon());
    addEventListener(def.OPEN_PLAYWAY, (classId: ClassId) => {
      if (checkIsOpen(def.OpenKey.PlayWay, true)) director.scene.push(new PanelPlayWay(classId));
    });
  }

  /** All managers have theirs by now. */
  private followDots(): void {
    for (const { redot } of CLASSES.flatMap(modesOf)) {
      // A row may name no dot, or one without a source; neither is followed.
      const source = redot && kuser.redot[redot];
      if (source) lastingWatch(source, () => this.update());
    }
  }

  private updateSoon(): void {
    if (this.isDue) return;
    this.isDue = true;
    kuser.setCallLater(this.update, this);
  }

  private update(): void {
    // Cleared first, so that a change made during the update can ask for another one.
    this.isDue = false;
    for (const classId of CLASSES) this[`up${classId}`].value = sum(modesOf(classId).map(waiting));
    const open = kuser.remote.fetch<string>('dailyDungeonOpen', {}) as Record<string, unknown>;
    const level = kuser.remote.fetch('level', 1);
    const dungeons = Object.entries(table.getAll('dailyType') ?? {});
    // At level 30 an open type of level 20 with a count of 2 adds 2; one of level 40, or one that
    // is not open, adds 0.
    this.dungeonCount = sum(dungeons.map(([type, row]) => (open[type] && row.level <= level ? row.count : 0)));
  }
}

/** A dot without a number counts as one. */
function waiting({ redot, open }: PlayWayRow): number {
  const source = redot && kuser.redot[redot];
  // The sign just says how the dot looks, so -1 adds 1. A locked mode adds 0 even if its dot has a
  // number.
  return source && checkIsOpen(open) ? Math.abs(Number(source.value ?? 0)) : 0;
}

// Set up when the module loads, without an instance, but the panel comes from the listener in the
// constructor. Two locks are passed on the way: this one, then that of the hub.
when(def.OPEN_ABATTOIR, () => {
  if (checkIsOpen(ABATTOIR, true)) dispatchEvent(def.OPEN_PLAYWAY, ACROSS_REALMS);
});
