/** The server changes one of 300 activities, against the first look at all of them. */
import type { Bench } from '#engine/bench';
import { clearEventListener } from '#framework/events';
import { replaceTable, useTables } from '#framework/fakeTables';
import { kuser } from '#framework/kuser';
import { logIn } from '#player/fakeLogin';
import { ActivityMan } from './model/activityMan.ts';

const COUNT = 300;
const ids = Array.from({ length: COUNT }, (_, i) => i + 1);

export default ({ ratio }: Bench) => {
  useTables();
  // Ids divisible by ten become 'group', so 30 of the 300 rows have that type and 270 are
  // 'charge'. Activity 7, the one patched below, is a 'charge'.
  replaceTable('activity', Object.fromEntries(ids.map((id) => [id, { id, clientType: id % 10 ? 'charge' : 'group' }])));
  const activity = Object.fromEntries(ids.map((id) => [id, { b: 1, e: -1 }]));
  logIn({ remote: { activity }, managers: { 'campaign.ActivityMan': ActivityMan } });
  // The run number goes into the record, so that the patch can carry a different value each time.
  const patch = (run: number) => kuser.remote.receive({ 'activity.7.record': { claimed: run } });
  // Builds a second manager beside the logged-in one, then removes it and the listeners, so that
  // runs do not pile up.
  const first = () => {
    const all = new ActivityMan();
    all.onUpdate();
    all.destroy();
    clearEventListener();
  };
  ratio('One of 300 activities changes', patch, 'the first look at them', first);
};
