/*
 * Sends a fight request for a running activity, answers it by hand and follows what the player
 * sees. A record that can be shown leads to the fight scene, its result, the city and the way
 * back. One that cannot leaves the scene as it is and the reward in the reply.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { duel } from '#battle/fakeDuel';
import { PanelBattleResult } from '#battle/results/panelBattleResult';
import { nameClass } from '#engine/registry';
import { director } from '#framework/director';
import { changeRow } from '#framework/fakeTables';
import { kuser } from '#framework/kuser';
import { modelManagers } from '#hero/fakeHeroes';
import { FakeScreen } from '#player/fakeScreen';
import { readyAccounts } from '#server/accounts/ready';
import { FakeBase } from '#ui/fakeGame';
import { ActivityMan } from '../model/activityMan.ts';
import { enemyOfArmy } from './enemy.ts';
import { fightActivity } from './fightActivity.ts';
import { SceneActivityFight } from './sceneActivityFight.ts';

const LADDER = 7;
let screen: FakeScreen;

beforeEach(async () => {
  nameClass('main.SceneMainTower', FakeBase);
  changeRow('activity', LADDER, { id: LADDER, clientType: 'fake' });
  const { document } = readyAccounts(Date.now()).midway;
  screen = await FakeScreen.open(document, { ...modelManagers, 'campaign.ActivityMan': ActivityMan });
  // Without a record the manager would have no such activity to give, and `fight` would throw.
  kuser.remote.apply({ activity: { [LADDER]: { b: 1, e: -1 } } });
});
afterEach(() => screen.close());

const back = vi.fn();

function fight(data: unknown) {
  const activity = kuser.activityMan.getActivity(LADDER);
  if (!activity) throw new Error('it does not run');
  fightActivity(activity, 'battle', (record, reward) => new SceneActivityFight(record, enemyOfArmy(1), reward, back));
  // Takes the request out of the queue; its third element is the callback that waits for the
  // reply.
  const [[, , answer]] = screen.asked.splice(0);
  const reply = { code: 0, data, reward: [[1, 50]] };
  answer(reply);
  screen.game.settle();
  // The same object that was answered is returned, so a test can see whether its reward was
  // removed.
  return reply;
}

test('the result shows what was won, and the way back leads through the city', () => {
  const { reward } = fight({ ...duel(), decode: true });
  expect(reward).toBeUndefined();
  const scene = director.scene.baseView as unknown as SceneActivityFight;
  expect([scene.mapId, scene.lbName2.text]).toEqual([17, enemyOfArmy(1).name]);
  scene.onBattleEnd();
  screen.game.settle();
  const [result] = director.scene.findViews(PanelBattleResult);
  expect(result.reward.length).toBe(1);
  // Closing the result is what starts the way back, not the end of the battle.
  expect(back).not.toHaveBeenCalled();
  result.close();
  screen.game.settle();
  expect(director.scene.baseView).toBeInstanceOf(FakeBase);
  expect(back).toHaveBeenCalledOnce();
});

test('of a fight that cannot be shown the player still sees the reward', () => {
  const { baseView } = director.scene;
  // This data yields no armies, so no scene opens and the reward stays in the reply.
  const { reward } = fight({ win: true, rounds: 'none' });
  expect([reward, director.scene.baseView]).toEqual([[[1, 50]], baseView]);
});
