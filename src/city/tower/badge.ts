/** What one of a building's activities has to say: a row's `btnEff` names a picture for each flag. */
import { kuser } from '#framework/kuser';
import type { AnySource } from '#framework/values/dataSource';
import type { EntryRow } from '#ui/entries/entryRow';

/** "activity-12" lasts until the activity's goals are reached, "activity-12-finish" begins then. */
const ACTIVITY = /^activity-(\d+)(-finish)?$/;

/** by flag, the most important first */
export const effectsOf = ({ btnEff }: EntryRow): [key: string, icon: string][] =>
  Object.entries(btnEff ?? {}) as [string, string][];

function finishOf(key: string): AnySource | undefined {
  const id = ACTIVITY.exec(key)?.[1];
  return id ? kuser.activityMan.getActivity(Number(id))?.dsFinish : undefined;
}

/** Whatever may change the badge. */
export const sourcesOf = (row: EntryRow): AnySource[] =>
  effectsOf(row).flatMap(([key]) => [kuser.open[key] ?? [], finishOf(key) ?? []].flat());

export function findBadge(row: EntryRow): string | undefined {
  if (!row.open || !kuser.open[row.open]?.value) return undefined;
  return effectsOf(row).find(([key]) => isActive(key))?.[1];
}

function isActive(key: string): boolean {
  const [, id, finish] = ACTIVITY.exec(key) ?? [];
  if (!id) return !!kuser.open[key]?.value;
  const isFinished = !!finishOf(key)?.value;
  if (!finish) return !!kuser.open[key]?.value && !isFinished;
  return isFinished && !!kuser.activityMan.getActivity(Number(id))?.open.value;
}
