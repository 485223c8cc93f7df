/*
 * Runs the real Battle, its player and its event handlers against fake armies and units, and
 * compares what is left afterwards. Fight puts the armies into an entity container, starts the
 * battle and moves time on frame by frame, with the clock mocked by a shared variable. The helpers
 * record, hit and end build small records on top of the duel. Begin and end events are gathered in
 * a shared list, and the hooks reset that list, the clock, the listeners and the fights around
 * each test.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { clock } from '#engine/clock';
import { director } from '#framework/director';
import { Entity } from '#framework/entities/entity';
import { EntityContainer } from '#framework/entities/entityContainer';
import { addEventListener, clearEventListener } from '#framework/events';
import { evtd } from '#framework/evtd';
import { vec2 } from '#framework/geometry/vec2';
import type { BattleArmy } from '../contracts/army.ts';
import type { BattleView } from '../contracts/view.ts';
import { duel } from '../fakeDuel.ts';
import { armiesOf, type BattleEvent, type BattleRecord, BtEvent, type UnitRecord } from '../record/record.ts';
import { Battle, BattleMode } from './battle.ts';
import { genBattleBrief } from './brief.ts';
import { bt_event_handler_registry, setBtEvent } from './registry.ts';

/** Keeps his numbers as a real unit does, and notes what else he is told. */
class FakeUnit extends Entity {
  /**
   * Notes calls that matter to the eye, and deaths. Rage and health go into udata instead, where
   * state() finds them.
   */
  readonly told: string[] = [];
  readonly hero = {};
  currAct = 0;

  constructor(
    readonly army: FakeArmy,
    readonly udata: UnitRecord,
  ) {
    super();
  }

  protected override onCreate(): void {}
  protected override onDestroy(): void {}
  setAttack = (target: FakeUnit | null) => this.told.push(`attack ${target?.udata.sid}`);
  setSkill = (id: number) => this.told.push(`cast ${id}`);
  skillEffect = (_unit: FakeUnit, id: number) => this.told.push(`effect ${id}`);
  setSP = (val: number) => {
    this.udata.sp = val;
  };
  /**
   * A unit that has not started, or has finished, loses nothing.
   */
  damage(val: number): void {
    if (this.isStart) this.udata.hp = Math.max(this.udata.hp - val, 0);
  }
  /**
   * Has no such condition, so a fallen unit can still get health back, as in fallsAndRises below.
   */
  heal(val: number): void {
    this.udata.hp = Math.min(this.udata.hp + val, this.udata.hpMax);
  }
  setDead(killed: boolean): void {
    this.told.push(killed ? 'killed' : 'left');
    this.finish();
  }
}

class FakeArmy extends Entity {
  unitByPos: Record<number, FakeUnit> = {};
  unitBySid: Record<number, FakeUnit> = {};
  velo = 0;
  inBattle = false;
  formed: (() => unknown) | undefined;

  constructor(readonly data: UnitRecord[]) {
    super();
  }

  protected override onCreate(): void {
    for (const record of this.data) {
      // The copy keeps blows away from the record, which some tests play twice and expect to begin
      // with full numbers again.
      const unit = new FakeUnit(this, { ...record });
      this.unitByPos[record.pos] = this.unitBySid[record.sid] = unit;
      this.manager?.addEntity(unit);
    }
  }
  protected override onDestroy(): void {}
  setData(): void {}
  /**
   * Keeps the callback instead of calling it, so that a test decides when the army has formed up.
   */
  updateEmbattle = (_records: unknown, _pos: vec2, _dir: vec2, callback: () => unknown) => {
    this.formed = callback;
  };
  setVelo(velo: number): void {
    this.velo = velo;
  }
  enterBattle(): void {
    this.inBattle = true;
  }
  leaveBattle(): void {
    this.inBattle = false;
  }
}

const fights: Fight[] = [];
let now = 0;
let heard: string[] = [];

beforeEach(() => {
  vi.spyOn(clock, 'now').mockImplementation(() => now);
  heard = [];
  // The listener looks the variable up at each call, so a test may put a new list in its place and
  // go on listening.
  for (const event of [evtd.BATTLE_BEGIN, evtd.BATTLE_END]) addEventListener(event, () => heard.push(event));
  vi.spyOn(console, 'error').mockImplementation(() => {});
});

afterEach(() => {
  // Taking the fights out of the list while destroying them leaves none for the next test.
  for (const { container } of fights.splice(0)) container.destroy();
  now = 0;
  director.tickSec = 0;
  clearEventListener();
  vi.restoreAllMocks();
});

class Fight {
  readonly container = new EntityContainer();
  readonly dead: number[] = [];
  readonly battle: Battle;

  constructor(record: BattleRecord, armies = armiesOf(record).map((units) => new FakeArmy(units))) {
    const scene = {
      container: this.container,
      battle: null,
      updateScale() {},
      onBattleUnitDead: (unit: FakeUnit) => this.dead.push(unit.udata.sid),
    };
    for (const army of armies) this.container.addEntity(army);
    this.container.update(); // the armies have walked in
    const [attack, defend] = armies as unknown as BattleArmy[];
    const pos = new vec2();
    const battlePos = { origin: pos, attackPos: pos, attackDir: pos, defendPos: pos, defendDir: pos };
    this.battle = new Battle(scene as unknown as BattleView, attack, defend, battlePos, record);
    this.container.addEntity(this.battle);
    this.battle.begin();
    fights.push(this);
  }

  /** Shows so many frames. */
  watch(seconds: number, frame = 0.1): void {
    // The sum of the frames is rounded: watch(0.3) shows three frames, but watch(0.9) shows ten,
    // since nine times 0.1 adds up to 0.8999999999999999. With 0 seconds no frame is shown.
    director.tickSec = frame;
    for (let passed = 0; passed < seconds; passed += frame) {
      now += frame * 1000;
      clock.advance();
      this.container.update();
    }
  }

  unit(sid: number): FakeUnit {
    return this.battle.getUnit(sid) as unknown as FakeUnit;
  }

  /** Everything that a fight leaves. */
  state() {
    // Copies the units and the list of the dead, so that a state does not change when the fight
    // goes on.
    const { battle, dead } = this;
    const units = battle.armies.flatMap((army) => Object.values(army.unitBySid).map(({ udata }) => ({ ...udata })));
    const { result } = battle.brief;
    return { units, dead: [...dead], result, damage: battle.totalDamage.value, after: battle.brief.units[0]?.hpAfter };
  }
}

/**
 * The fields stand last and so replace those of the duel, such as win or decode.
 */
const record = (rounds: [tick: number, ...events: BattleEvent[]][], fields: Partial<BattleRecord> = {}) => ({
  ...duel(),
  rounds: rounds.map(([id, ...evts]) => ({ id, evts })),
  ...fields,
});

/**
 * The blow comes from the other duelist: 3 - 2 = 1 and 3 - 1 = 2. A foreign target such as 77
 * gives the source -74, which is no unit either.
 */
const hit = (tar: number, val: number): BattleEvent => ({ evt: 8, src: 3 - tar, tar, typ: 1, val });
const end = (type: number): BattleEvent => ({ evt: 5, win: type === 0, type });

test('a duel runs to its end, and the battle goes a second later', () => {
  const fight = new Fight(duel());
  const { battle } = fight;
  fight.watch(0.1);
  expect(heard).toEqual([evtd.BATTLE_BEGIN]);
  fight.watch(8.5);
  expect(heard).toEqual([evtd.BATTLE_BEGIN, evtd.BATTLE_END]);
  expect(fight.state()).toMatchObject({ dead: [2], result: 0, damage: 1000, after: 580 });
  // With 0 digits the time may be up to half a second off.
  expect(battle.getBrief().time).toBeCloseTo(8.2, 0);
  expect(fight.unit(1).told.slice(0, 3)).toEqual(['attack 2', 'cast 6300121', expect.stringContaining('effect')]);
  expect(battle.isStart).toBe(true);
  fight.watch(1);
  expect(battle.isStart).toBe(false);
  expect(battle.scene.battle).toBeNull();
});

test('a skip at any moment, and long frames, leave what watching leaves', () => {
  // Unit 2 is killed, hit again and then healed, so the order of events matters. The damage total
  // comes to 1200 + 10 - 300 = 910, while the 70 against the attacker stay out of it.
  const fallsAndRises = () =>
    record([
      [2, hit(2, 1200), { evt: 4, src: 1, tar: 2, flag: 1 }],
      [3, hit(2, 10), { evt: 9, tar: 2, val: 300 }],
      [5, hit(1, 70), { evt: 10, tar: 1, val: 20, skill: false }],
      [6, end(1)],
    ]);
  for (const make of [duel, fallsAndRises]) {
    const watched = new Fight(make());
    watched.watch(12, 0.02);
    // The skip comes before the first frame, early on, and late; in fallsAndRises the end at tick
    // 6 has then long been played, and the skip must not change it.
    for (const seconds of [0, 0.3, 3, 8]) {
      const skipped = new Fight(make());
      skipped.watch(seconds);
      skipped.battle.skip();
      expect(skipped.state(), `skipped after ${seconds} s`).toEqual(watched.state());
      expect(skipped.battle.mode).toBe(BattleMode.MODE_ENDING);
    }
    const slow = new Fight(make());
    // Five times longer frames still give each round a frame of its own, as the player applies at
    // most one round per call.
    slow.watch(12, 0.1);
    expect(slow.state()).toEqual(watched.state());
  }
});

test('a skip tells nobody what only the eye needs', () => {
  const fight = new Fight(duel());
  fight.battle.skip();
  expect(fight.unit(1).told).toEqual([]);
  // The death is noted because its handler also works in a skip; aims, spells and effects stay
  // out.
  expect(fight.unit(2).told).toEqual(['killed']);
});

test('in a loop the end does not count, until a skip', () => {
  const fight = new Fight(
    record([
      [1, hit(2, 5)],
      [2, end(0)],
    ]),
  );
  fight.battle.setLoop();
  fight.watch(3);
  expect(fight.battle.brief.result).toBeNull();
  // The begin is heard once although the record starts over: the player restarts its timer
  // slightly above zero, and only a timer at zero announces a begin.
  expect(heard).toEqual([evtd.BATTLE_BEGIN]);
  fight.battle.skip();
  expect(fight.battle.brief.result).toBe(0);
});

test('without an end the outcome of the record counts, and of two ends the first', () => {
  // A time-out goes before a victory, and an end whose type is null counts as no end, so win
  // decides.
  const cases: [BattleRecord, result: number | null][] = [
    [record([[1, hit(2, 5)]], { win: true }), 0],
    [record([[1, hit(2, 5)]], { win: false }), 1],
    [record([], { win: true, isTimeOut: true }), 2],
    [record([[1, end(1), end(0)]]), 1],
    [record([[1, { evt: 5, type: null as never }, hit(2, 5)]], { win: true }), 0],
    [record([[1, hit(2, 5)]], { decode: undefined }), null], // it is still being written
  ];
  for (const [i, [battleRecord, result]] of cases.entries()) {
    // A new list for each record, or the ends of earlier ones would be counted again.
    heard = [];
    const watched = new Fight(battleRecord);
    watched.watch(0.9);
    expect(watched.battle.brief.result, `record ${i}`).toBe(result);
    expect(heard.filter((event) => event === evtd.BATTLE_END)).toHaveLength(result === null ? 0 : 1);
    const skipped = new Fight(battleRecord);
    skipped.battle.skip();
    expect(skipped.battle.brief.result, `record ${i}, skipped`).toBe(result);
  }
});

// Health is held between 0 and hpMax after each event, not just at the end. The heal of 99,999
// therefore stops at hpMax and the last blow leaves hpMax - 70; clamping the sum once would give
// hpMax. The blow against 77 finds no unit.
test('a record is told in short without being played', () => {
  const fight = record([
    [2, hit(1, 5000), { evt: 9, tar: 1, val: 30 }, hit(2, 10)],
    [9, { evt: 9, tar: 1, val: 99_999 }, hit(1, 70), hit(77, 5)],
  ]);
  const { hpMax } = fight.init.armies?.[0][0] ?? { hpMax: 0 };
  expect(genBattleBrief({ ...fight, win: true, isTimeOut: true })).toMatchObject({
    ...{ tick: 9, result: 2 },
    units: [{ sid: 1, hpAfter: hpMax - 70 }],
  });
  expect(genBattleBrief({ ...fight, win: false }).result).toBe(1);
});

test('an event that fails costs only itself, and unknown units and codes nothing', () => {
  const foreign: BattleEvent[] = [hit(77, 5), { evt: 1, src: 77, tar: 1 }, { evt: 4, tar: 77, flag: 1 }];
  const unheard = { evt: 55 } as unknown as BattleEvent;
  const fight = new Fight(
    record([
      [1, ...foreign, unheard, { evt: 2, src: 1, id: 3 }, hit(2, 5)],
      [2, end(0)],
    ]),
  );
  // The throw comes from the cast, which stands before the last blow of the same round. Those 5
  // points show that the player goes on with the next event.
  fight.unit(1).setSkill = () => {
    throw new Error('no such skill');
  };
  fight.watch(0.5);
  expect(fight.state()).toMatchObject({ result: 0, damage: 5 });
});

test('at most one round a frame, and timeouts on the ticks of the record', () => {
  const fight = new Fight(
    record(
      [
        [0, hit(2, 1)],
        [1, hit(2, 1)],
        [9, hit(2, 1)],
      ],
      { decode: undefined },
    ),
  );
  const { battle } = fight;
  // From here on the player is driven by hand, without frames of the container.
  fight.container.flushPending();
  const called: string[] = [];
  const call = (name: string) => called.push(name);
  // Steps that are not above zero return before the begin is announced.
  battle.player.play(0);
  battle.player.play(-1);
  expect(heard).toEqual([]);
  // The round of tick 1 is due as well, but one call applies just one round.
  battle.player.play(0.25);
  expect(battle.player.index).toBe(1);
  // If a tick is 0.1 s, the player stands at tick 2, so these fall due at 7, 4.5 and 5, and the
  // one that cancels at 4. The next call reaches tick 5: the cancelling one runs first, being the
  // earliest, and takes "never" away although it is due in the same run.
  battle.player.setTimeout(call, null, 5, 'late');
  battle.player.setTimeout(call, null, 2.5, 'early');
  const never = battle.player.setTimeout(call, null, 3, 'never');
  battle.player.setTimeout(() => battle.player.clearTimeout(never), null, 2);
  battle.player.play(0.25);
  expect([battle.player.index, called]).toEqual([2, ['early']]);
  // Timeouts run only while rounds are left; the one of tick 9, still waiting, keeps them going.
  battle.player.play(0.25);
  expect(called).toEqual(['early', 'late']);
  battle.player.play(0.25);
  expect(battle.player.EOF).toBe(false);
  // The call before this one played the last round. The end of the record shows only when a call
  // finds no round left.
  battle.player.play(0.25);
  expect(battle.player.EOF).toBe(true);
});

test('an army with other places is formed anew before the fight begins', () => {
  const fresh = duel();
  const [attack, defend] = armiesOf(fresh);
  // The record has this unit at another place, so the battle must wait for the army to form up.
  const other = new FakeArmy([{ ...attack[0], pos: 4 }]);
  const fight = new Fight(fresh, [other, new FakeArmy(defend)]);
  fight.watch(0.3);
  expect(heard).toEqual([]);
  other.formed?.();
  expect(heard).toEqual([evtd.BATTLE_BEGIN]);
});

test('who falls, and how much the defenders have lost', () => {
  const dead = (tar: number, flag?: number): BattleEvent => ({ evt: 4, tar, flag });
  const fight = new Fight(
    record([
      [1, hit(2, 100), hit(2, 0), hit(1, 50), { evt: 9, tar: 2, val: 30 }],
      [2, dead(1, 0), dead(2, 1), dead(2, 1)],
    ]),
  );
  // Asked before a frame is shown, so the lists come from the record and not from what was played.
  // Unit 2 is in there once despite two entries, and unit 1, whose flag is 0, is missing.
  expect([fight.battle.getUnitDeadList(), fight.battle.getPartnerDeadList()]).toEqual([[2], []]);
  fight.watch(0.2);
  // 100 + 0 - 30 = 70; the 50 against the attacker do not count.
  expect(fight.battle.totalDamage.value).toBe(70);
  fight.watch(0.2);
  expect(fight.dead).toEqual([2, 2]);
  expect(fight.unit(1).told).toEqual(['left']);
});

test('a blow whose amount was left out costs nothing', () => {
  // An undefined amount would turn the health into NaN if the handler did not make it 0 first.
  const fight = new Fight(record([[1, { evt: BtEvent.damage, src: 1, tar: 2, typ: 1 } as BattleEvent]]));
  const { udata } = fight.unit(2);
  fight.watch(0.3);
  expect([udata.hp, fight.battle.totalDamage.value]).toEqual([udata.hpMax, 0]);
});

test('a new handler takes the place of the old one', () => {
  const { [BtEvent.update_tp]: old } = bt_event_handler_registry;
  const seen = vi.fn();
  setBtEvent(BtEvent.update_tp, seen);
  const fight = new Fight(record([[1, { evt: BtEvent.update_tp, tar: 1, val: 5 }]]));
  fight.watch(0.3);
  expect(seen).toHaveBeenCalledWith(fight.battle, { evt: BtEvent.update_tp, tar: 1, val: 5 });
  // The registry is shared by the whole module, so the old handler has to go back for later
  // fights.
  if (old) setBtEvent(BtEvent.update_tp, old);
});
