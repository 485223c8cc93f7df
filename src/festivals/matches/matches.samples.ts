/*
 * Builds the pages of the lantern matches in various states: the track empty, half done and full,
 * the search, the shop, a fight, and a change while the page is open. `meet` writes the two
 * activities into the document and must run before a page is built, since the page reads them from
 * there.
 */
import { duel } from '#battle/fakeDuel';
import { decode } from '#battle/record/decode';
import { lanternMatchIds } from '#content/tables/ids';
import { kuser } from '#framework/kuser';
import { getServerTime, OneDay, OneSecond } from '#framework/time/serverTime';
import type { LanternFestivalHegemonyAct } from './lanternFestivalHegemonyAct.ts';
import { PanelLanternFestivalHegemony } from './panelLanternFestivalHegemony.ts';
import { PanelLanternFestivalHegemonyMatch } from './panelLanternFestivalHegemonyMatch.ts';
import { PanelLanternFestivalHegemonyShop } from './panelLanternFestivalHegemonyShop.ts';
import type { LanternRecord } from './records.ts';
import { SceneLanternHegemonyBattle } from './sceneLanternHegemonyBattle.ts';

const { match, shop } = lanternMatchIds;

/**
 * `days` is the time until the matches end; the activity ends two days later. The default puts
 * these ends 3.2 and 5.2 days ahead, while -1 gives one day ago and one day ahead.
 */
function meet(record: LanternRecord, days = 3.2): LanternFestivalHegemonyAct {
  const now = getServerTime() / OneSecond;
  const [s, e] = [days, days + 2].map((day) => now + (day * OneDay) / OneSecond);
  const times = { b: now - 10, e, state: 1 };
  // The other activities are kept, as the whole `activity` branch is written back.
  const activity = { ...kuser.remote.fetch('activity', {}), [match]: { ...times, s, record }, [shop]: times };
  kuser.remote.apply({ activity });
  return kuser.activityMan.getActivity(match) as LanternFestivalHegemonyAct;
}

/**
 * Returns a function, so the document is changed when the sample is built and not when the module
 * is loaded. Otherwise the last track would overwrite the others.
 */
const track =
  (...of: Parameters<typeof meet>) =>
  () =>
    new PanelLanternFestivalHegemony(meet(...of));

const all = { 1: 1, 2: 1, 3: 1, 4: 1, 5: 1, 6: 1 };
export const lanternTrackEmpty = track({});
export const lanternTrackHalf = track({ winNum: 5, loseNum: 2, chargeNum: 36.5, freeClaimd: { 1: 1, 2: 1 } });
/**
 * Every free gift is taken, but of the paid ones only the first. The -1 puts the page into the
 * days when the matches are over.
 */
export const lanternTrackFull = track(
  { winNum: 14, loseNum: 3, resetNum: 2, chargeNum: 400, freeClaimd: all, chargeClaimd: { 1: 1 } },
  -1,
);
export const lanternMatch = () => {
  meet({ winNum: 5 });
  return new PanelLanternFestivalHegemonyMatch(match);
};
export const lanternShop = () => {
  meet({});
  return new PanelLanternFestivalHegemonyShop(shop);
};
/** Three lights are lit again. */
export const filmLanterns = () => {
  const panel = track({ winNum: 5, loseNum: 3 })();
  const changes = { [`activity.${match}.record.loseNum`]: 0 };
  // The change waits until the page is on the stage and a delay has passed, so the three defeats
  // are seen before they vanish.
  panel.once('enterStage', () => panel.setTimeout(() => kuser.remote.apply(changes), null, 900));
  return panel;
};
export const lanternFight = () => {
  meet({ winNum: 5 });
  return new SceneLanternHegemonyBattle(decode(duel()), '1', [], match);
};

for (const sample of [lanternTrackEmpty, lanternTrackHalf, lanternTrackFull])
  Object.assign(sample, { seenAfter: 1500 });
