/** For the gallery: the hub of a festival, with what the server keeps of its activities. */
import { clock } from '#engine/clock';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { getServerTime, OneDay, OneSecond } from '#framework/time/serverTime';
import type { View } from '#ui/view';

type Hub = View & { tabBar: { tapItem(index: number): void } };

/** It is the third day: what each activity keeps, by its id. Only these have a tab. */
export function openHub(
  Hub: new (manager: never) => View,
  hub: number,
  records: Record<number, object>,
  tab: number,
): View {
  const now = getServerTime() / OneSecond;
  const times = { b: now - 10, e: now + (4.5 * OneDay) / OneSecond };
  const running = Object.entries({ [hub]: {}, ...records }).map(([id, record]) => [
    id,
    { ...times, record: { day: 3, ...record } },
  ]);
  const { relateActs = [] } = table.get('activity', hub);
  const others = Object.entries(kuser.remote.fetch('activity', {})).filter(([id]) => !relateActs.includes(Number(id)));
  const activity = Object.fromEntries([...others, ...running]);
  kuser.remote.apply({ activity });
  const panel = new Hub(kuser.activityMan.getActivity(hub) as never) as Hub;
  panel.once('enterStage', () => clock.callLater(() => panel.tabBar.tapItem(tab)));
  return panel;
}
