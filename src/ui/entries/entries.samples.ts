/*
 * Lays out the buttons of several groups for viewing and decorates some by hand, so that dots, a
 * countdown and a hint appear whatever the player's state is.
 */
import { Group } from '#engine/display/group';
import { getServerTime } from '#framework/time/serverTime';
import { DataSource } from '#framework/values/dataSource';
import { DownTimeForever } from '../plugins/downTimeForever.ts';
import { EntryHover } from '../plugins/entryHover.ts';
import { Redot } from '../plugins/redot.ts';
import { bindEntry } from './bindEntry.ts';
import { getEntrys } from './entryLists.ts';
import { makeEntry } from './makeEntry.ts';

const GROUPS = ['topMain0', 'topMain', 'topMain2', 'myserious', 'topMainLeft', 'bottomExtend', 'bottomRight'];

/** Every button of the main city, whether its feature is open or not. */
export function buttons(): Group {
  const strip = Object.assign(new Group(), { flow: 'tiles', columns: 6, gap: 16 });
  const rows = GROUPS.flatMap((group) => Object.values(getEntrys(group) ?? {}));
  rows.forEach((row, i) => {
    const button = strip.addChild(makeEntry(row));
    // The row's own dot is left out, because it would depend on the player and could meet the one
    // installed below.
    bindEntry(button, { ...row, redot: undefined });
    if (i % 3) return;
    // Among every third button the two kinds alternate: index 0 gets a number, index 3 a plain
    // dot.
    const dot = new Redot(4, 6, i % 2 ? Redot.TYPE_DOT : Redot.TYPE_DOT_NUM);
    dot.install(button);
    dot.value = i + 1;
  });
  // This and the hint below need at least three buttons in the strip.
  new DownTimeForever(new DataSource(getServerTime() + 4_000_000), true).install(strip.children[1]);
  const hover = new EntryHover();
  hover.install(strip.children[2]);
  hover.show = '有宝箱可开';
  return strip;
}
buttons.seenAfter = 1200; // the countdown has begun
