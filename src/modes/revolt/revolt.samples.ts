/*
 * Makes panels and scenes of the world boss mode in chosen states, with no server needed. Each
 * sample first calls `meet`, which writes the activity and the deeds into the remote document,
 * passes a made-up answer through the manager's own `learn`, and then closes the manager to later
 * answers. The view is made only afterwards, because it shows what the manager knows by then. All
 * samples share one `kuser`, so each has to set its state anew.
 */
import { ActivityState } from '#activity/records';
import { duel } from '#battle/fakeDuel';
import { decode } from '#battle/record/decode';
import { PanelRevoltBattleResult2 } from '#battle/results/panelRevoltBattleResult2';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { getServerTime, OneHour, OneSecond } from '#framework/time/serverTime';
import { PanelRevolt } from './panelRevolt.ts';
import { PanelRevoltBuyCount } from './panelRevoltBuyCount.ts';
import { PanelRevoltReward } from './panelRevoltReward.ts';
import { PanelRevoltRewardKill } from './panelRevoltRewardKill.ts';
import { type Answered, REVOLT_ACTIVITY_ID, spoilsOf } from './records.ts';
import { SceneRevoltBattle2 } from './sceneRevoltBattle2.ts';

const LIFE = 380_000_000;
/** People of the realm. */
const people = [118, 95, 62, 55, 50, 46, 43].map((level) => `${1_100_050 + 100 * level}`);

interface Standing {
  damage?: number;
  claimed?: Record<string, number>;
  join?: Record<string, number>;
  state?: ActivityState;
}

/** In place of the server. `left`: of his life. */
function meet(left: number, id = 15, { state = ActivityState.OPEN, ...standing }: Standing = {}): void {
  const { remote, revoltManger } = kuser;
  // Either eleven hours into the round, with twelve left up to the second time, or 36 minutes
  // before the next one begins.
  const begin = getServerTime() + (state === ActivityState.OPEN ? -11 : 0.6) * OneHour;
  const [b, s, e] = [0, 23, 24].map((hours) => (begin + hours * OneHour) / OneSecond);
  // The other activities are copied along, so that putting this one in does not drop them.
  remote.apply({ activity: { ...remote.fetch('activity', {}), [REVOLT_ACTIVITY_ID]: { b, s, e, state } } });
  remote.apply({ questRevolt: { 1: [3], 2: [2], 3: [-1] } });
  const boss: Answered = { id, hp: Math.round(left * LIFE), maxHp: LIFE, worldLevel: 95 + id };
  // At a rate of 9,500,000 this damage reaches conditions up to 3, which ask for 28,500,000; a 4
  // would ask for 38,000,000.
  const known = { damage: 30_500_000, claimed: { 1: 1 }, join: { 1: 1, 2: 1 }, ...standing };
  // An earlier sample has left an empty `learn` on the object itself, which hides the method of
  // the class. Without removing it, the next line would teach the manager nothing.
  Reflect.deleteProperty(revoltManger, 'learn');
  revoltManger.learn({ code: 0, boss, season: 1, rate: 9_500_000, ...known }, state === ActivityState.OPEN);
  revoltManger.learn = () => {}; // what the server says may still come
  // Asks nobody and reports success at once, so whoever waits for an update goes on with the state
  // set above.
  revoltManger.updateData = (done, answered) => {
    done?.();
    answered?.();
  };
}

const boss =
  (...how: Parameters<typeof meet>) =>
  () => {
    meet(...how);
    return new PanelRevolt();
  };

export const revoltFresh = boss(1, 1, { damage: 0, claimed: {}, join: {} });
export const revoltNearlyDead = boss(0.0004, 16);
export const revoltDead = boss(0, 24);
export const revoltRests = boss(0.34, 22, { state: ActivityState.SHOW });
/** Others strike it: `npm run film revoltStruck`. */
export const revoltStruck = () => {
  const panel = boss(0.52, 17)();
  panel.once('enterStage', () => {
    const names = ['青梅煮酒', 'Zilong', '云中客'];
    // The life falls by a hundredth with each blow, from 0.51 down to 0.44 of the whole, since a
    // broadcast with more life than is shown would be taken for another boss.
    const strike = (i: number) =>
      panel.onBroadCast([people[i % 7], names[i % 3], Math.round((0.52 - 0.01 * i) * LIFE)]);
    for (let i = 1; i < 9; i++) panel.setTimeout(() => strike(i), null, 700 * i);
  });
  return panel;
};

const rewards = (tab: number, standing?: Standing) => () => {
  meet(0.5, 15, standing);
  const panel = new PanelRevoltReward();
  panel.byCreate(() => panel.onTab(tab));
  return panel;
};
export const revoltPlaces = rewards(0);
export const revoltHarm = rewards(1);
export const revoltDeeds = rewards(2);

export const revoltKillsWait = () => {
  // Boss 15 means 14 fallen. The default standing has claimed rewards 1 and 2, so the third waits;
  // the next sample has claimed that one as well.
  meet(0.5);
  return new PanelRevoltRewardKill();
};
export const revoltKillsGo = () => {
  meet(0.5, 15, { join: { 1: 1, 2: 1, 3: 1 } });
  return new PanelRevoltRewardKill();
};
export const revoltKillsDone = () => {
  meet(0.5, 24, { join: { 1: 1, 2: 1, 3: 1, 4: 1 } });
  return new PanelRevoltRewardKill();
};

export const revoltMoreFights = () => {
  meet(0.5);
  return new PanelRevoltBuyCount();
};

export const revoltFight = () => {
  meet(0.5);
  director.changeScene(new SceneRevoltBattle2(1, decode(duel()), 271_123, false, 1), true);
};
export const revoltFought = () => {
  meet(0.5);
  const { cdata } = kuser.revoltManger.bossData ?? {};
  // The share fits the damage: 48,271,123 of 380,000,000 is about 0.127.
  return new PanelRevoltBattleResult2(cdata ? spoilsOf(cdata, 5, true) : [], 48_271_123, '12.7%');
};

for (const sample of [revoltFresh, revoltNearlyDead, revoltDead, revoltRests, revoltStruck, revoltPlaces]) {
  Object.assign(sample, { seenAfter: 2500 });
}
revoltFight.seenAfter = 5000;
