/*
 * Pins the order in which containers and state machines create, update and destroy. The entities
 * write each step to one shared list, and the tests compare that list with the expected sequence.
 * Additions and removals are only requests until the next container update, so most sequences
 * depend on which update a step falls into.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { config } from '../config.ts';
import { Entity } from './entity.ts';
import { EntityContainer } from './entityContainer.ts';
import { FSM } from './fsm.ts';

let calls: string[] = [];

afterEach(() => {
  // The list and the debug flag are shared by all tests here, so both are put back after each one.
  calls = [];
  config.debug = false;
  vi.restoreAllMocks();
});

/**
 * Records its life cycle, and can run an extra action in the middle of the container's update.
 */
class Soldier extends Entity {
  constructor(
    readonly name: string,
    private readonly act?: () => void,
  ) {
    super();
  }

  protected override onCreate(): void {
    calls.push(`create ${this.name}`);
  }
  protected override onUpdate(): void {
    calls.push(`update ${this.name}`);
    this.act?.();
  }
  protected override onDestroy(): void {
    calls.push(`destroy ${this.name}`);
  }
}

test('entities come and go between updates, and the oldest is updated first', () => {
  const army = new EntityContainer();
  // Ids are given at construction, so late is the oldest and last the youngest, whatever the order
  // of adding.
  const late = new Soldier('late');
  // The action first runs in an update, when last is already assigned. Its second run does
  // nothing, as last is finished by then.
  const first = new Soldier('first', () => last.finish());
  const last = new Soldier('last');
  for (const soldier of [last, first]) army.addEntity(soldier);
  // Adding only queues a request; the count rises when the update creates the entity.
  expect(army.size).toBe(0);
  army.update();
  army.addEntity(late);
  army.update();
  // Creation follows the order of adding, updates follow the ids. Asked to finish during the first
  // update, last is still updated in it and destroyed at the start of the second.
  expect(calls).toEqual([
    ...['create last', 'create first', 'update first', 'update last'],
    ...['destroy last', 'create late', 'update late', 'update first'],
  ]);
  expect(Object.keys(army.entityDict)).toEqual([String(late.id), String(first.id)]);
});

test('an entity that is finished before it began is created and destroyed in one go', () => {
  const army = new EntityContainer();
  const soldier = new Soldier('short');
  army.addEntity(soldier);
  soldier.finish();
  army.update();
  // Both requests are handled in one flush, before the update loop, so no update comes between
  // them.
  expect(calls).toEqual(['create short', 'destroy short']);
  expect(soldier.manager).toBeUndefined();
});

test('a container that is destroyed by one of its entities updates no other', () => {
  const army = new EntityContainer();
  const waiting = new Soldier('waiting');
  army.addEntity(
    new Soldier('traitor', () => {
      // Still only a request when the container is destroyed, so it is released without being
      // created.
      army.addEntity(waiting);
      army.destroy();
    }),
  );
  army.addEntity(new Soldier('victim'));
  army.update();
  // The first two entries are the creations. The victim gets no update because it has lost its
  // manager by the time its turn comes.
  expect(calls.slice(2)).toEqual(['update traitor', 'destroy traitor', 'destroy victim']);
  expect([army.size, waiting.manager]).toEqual([0, undefined]);
});

test('a paused container updates nobody until it resumes', () => {
  const army = new EntityContainer();
  army.addEntity(new Soldier('a'));
  army.update();
  army.pause();
  army.update();
  army.resume();
  army.update();
  expect(calls).toEqual(['create a', 'update a', 'update a']);
});

test('debug builds report an entity that is in two containers', () => {
  const report = vi.spyOn(console, 'assert').mockImplementation(() => {});
  config.debug = true;
  const soldier = new Soldier('a');
  new EntityContainer().addEntity(soldier);
  // The manager is set on adding, not on creation, so the second container notices without any
  // update.
  new EntityContainer().addEntity(soldier);
  expect(report).toHaveBeenLastCalledWith(false, 'entity is added to a manager already.');
});

test('a state may lead on to another while the machine is created', () => {
  class Guard extends FSM {
    protected override onCreate(): void {
      this.toState('wake');
    }
    protected override onDestroy(): void {}
    /**
     * The machine does not count as started during onCreate, so this change happens at once,
     * inside the entry into wake.
     */
    wakeBegin = () => this.toState('watch');
    wakeUpdate = () => calls.push('wake');
    watchUpdate = () => calls.push('watch');
  }
  const guard = new Guard();
  guard.create();
  guard.update();
  // The nested entry has the last word on the update method, so the single update calls only
  // watch.
  expect([guard.state, ...calls]).toEqual(['watch', 'watch']);
});

test('a state machine changes its state at the end of an update', () => {
  class Guard extends FSM {
    protected override onCreate(): void {
      this.toState('idle', 'at once');
    }
    protected override onDestroy(): void {}
    idleBegin = (how: string) => calls.push(`idle begins ${how}`);
    idleUpdate = () => {
      calls.push('idle');
      this.toState('sleep');
      // Replaces the request for sleep, which is therefore never entered.
      this.toState('move', 3);
    };
    idleEnd = () => calls.push('idle ends');
    moveBegin = (speed: number) => calls.push(`move begins ${speed}`);
    moveUpdate = () => calls.push('move');
  }
  const guard = new Guard();
  guard.byCreate(() => calls.push('created'));
  guard.create();
  guard.update();
  expect(guard.state).toBe('move');
  guard.pause();
  // Kept as a request while paused; the first update after resuming runs move once more and then
  // enters idle.
  guard.toState('idle', 'again');
  guard.update();
  guard.resume();
  guard.update();
  expect(calls).toEqual([
    ...['idle begins at once', 'created', 'idle', 'idle ends', 'move begins 3'],
    ...['move', 'idle begins again'],
  ]);
});
