/*
 * Runs one walk of two armies twice, with figures that arrive only when the test says so or do not
 * arrive at all. Time is advanced by hand in steps of 0.1 seconds, and each step updates the
 * action until its callback has been called. Up to a second before the loading limit nobody may
 * move; after that the armies have to start and report their arrival exactly once.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { resources } from '#engine/resources/resources';
import { updateAction } from '#framework/actions/action';
import { LOAD_TIMEOUT_SEC } from '#ui/animation/armature';
import { Army } from '../army/army.ts';
import { batttlePosConst } from '../army/positions.ts';
import { duel } from '../fakeDuel.ts';
import { FakeBattleView } from '../fakeFight.ts';
import { armiesOf } from '../record/record.ts';
import { GoBattle } from './goBattle.ts';

let view: FakeBattleView;
beforeEach(() => {
  view = new FakeBattleView();
});
afterEach(() => view.close());

test.each([
  ['when their figures have come', true],
  ['when the player has waited long enough', false],
])('armies set off %s', async (_when, comes) => {
  const arrivals: (() => void)[] = [];
  vi.spyOn(resources, 'has').mockReturnValue(true);
  vi.spyOn(resources, 'get').mockReturnValue(undefined);
  // Each request is kept open, and its resolver collected, so that the test decides when the
  // figures come.
  vi.spyOn(resources, 'getAsync').mockImplementation(() => new Promise((done) => arrivals.push(() => done(undefined))));
  const data = duel();
  const [attackArmy, defendArmy] = armiesOf(data).map((units) => new Army(units));
  for (const army of [attackArmy, defendArmy]) view.container.addEntity(army);
  const there = vi.fn();
  const go = new GoBattle({ attackArmy, defendArmy, battlePos: batttlePosConst(), data }, there);
  const watch = (seconds: number) => view.watch(seconds, 0.1, () => there.mock.calls.length || updateAction(go));

  watch(LOAD_TIMEOUT_SEC - 1);
  expect(attackArmy.vPos.x).toBe(0);
  if (comes) for (const arrive of arrivals) arrive();
  else watch(1);
  // Promise callbacks run only after the current code has yielded, so a real timer turn lets the
  // arrivals through before time goes on.
  await new Promise((done) => setTimeout(done));
  watch(0.5);
  expect(attackArmy.vPos.x).toBeGreaterThan(0);
  watch(4);
  expect(there).toHaveBeenCalledOnce();
});
