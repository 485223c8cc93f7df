/** What a fight costs, beside figures that only play their animations, and what fights leave behind. */
import { brawl } from '#battle/fakeBrawl';
import { duel } from '#battle/fakeDuel';
import { decode } from '#battle/record/decode';
import { armiesOf, type BattleEvent, type BattleRecord, BtEvent, type UnitRecord } from '#battle/record/record';
import type { Battle } from '#battle/replay/battle';
import { SceneBattle10V10pve } from '#battle/scenes/multiplayer';
import { Projectile } from '#battle/skill/projectile';
import { PlainFight } from '#battle/view/plainFight';
import type { SceneBattle } from '#battle/view/sceneBattle';
import { enterWorld } from '#city/fakeWorld';
import type { Bench } from '#engine/bench';
import { resources } from '#engine/resources/resources';
import type { Stage } from '#engine/stage';
import { director } from '#framework/director';
import { table } from '#framework/table';
import { armyOf, sideOf } from '#server/fight/armies';
import { simulate } from '#server/fight/simulate';
import { Armature } from '#ui/animation/armature';
import { ScaleMode, Z } from '#ui/layers';
import { unitOf } from '#ui/rows/items';
import { View } from '#ui/view';
import { leftBy, nextTask, openGame } from './benchGame.ts';

const FRAME_MS = 1000 / 30;
const FIGHTS = 50;
const LARGE_MAP = 102;
const LAST_SOUND_MS = 3000;

const SILENCE = -1;
const emptyField = () => new View({ zOrder: Z.BASE, scaleMode: ScaleMode.FULL_SCREEN, sound: SILENCE });
const inOrder = (times: readonly number[]) => [...times].sort((a, b) => a - b);
/** Of the same work again and again: what others take of the machine only adds to it. */
const usualOf = (times: readonly number[]) => inOrder(times)[times.length >> 2];

/** Without the few that took longest, since others were at work in them. */
function meanOf(times: readonly number[]): number {
  const usual = inOrder(times).slice(0, Math.ceil(times.length * 0.95));
  return usual.reduce((sum, time) => sum + time, 0) / usual.length;
}

/** Two teams a side, as the game server lets them fight. */
function tenAgainstTen(): BattleRecord {
  const teams = [1, 2].map((id) => armyOf(id));
  const fight = simulate(sideOf(teams, 0), sideOf([...teams].reverse(), 1), { seed: 1, timeLimit: 60 });
  if ('code' in fight) throw new Error('Nobody fights');
  return decode(fight.battle);
}

/** All twenty strike at once, again and again, and nobody falls. */
function volleys(): BattleRecord {
  const record = tenAgainstTen();
  const armies = armiesOf(record).map((units) => units.map((unit) => ({ ...unit, hp: 1e9, hpMax: 1e9 })));
  const strike = ({ sid, hid }: UnitRecord, target: UnitRecord): BattleEvent[] => {
    const effect = table.get('skill', hid * 10 + 1).effect.at(-1) as number;
    return [
      { evt: BtEvent.effect, src: sid, id: effect, tar: target.sid },
      { evt: BtEvent.damage, src: sid, tar: target.sid, typ: 1, effect, val: 12_345 },
    ];
  };
  const all = armies.flatMap((units, side) => units.flatMap((unit, i) => strike(unit, armies[1 - side][i])));
  const rounds = Array.from({ length: 20 }, (_, i) => ({ id: 30 + i * 15, evts: all }));
  return { ...record, init: { armies: armies as [UnitRecord[], UnitRecord[]] }, rounds };
}

/** Drawing takes no time in a bench, so handing pictures to the graphics card for it takes none either. */
function leaveOutPictures({ renderer: { gl } }: Stage): void {
  for (const name of ['activeTexture', 'bindTexture'] as const) gl[name] = () => {};
}

/** Something that can be left in the middle: a hero stands in the light, a missile flies. */
const isLit = (view: SceneBattle) => view.vfxLayers[2] !== view.layerUnit;
const isShooting = (view: SceneBattle) =>
  Object.values(view.container.entityDict).some((entity) => entity instanceof Projectile);

export default async ({ count }: Bench) => {
  const stage = await openGame();
  await resources.loadGroup('table');
  let isBound = false;
  table.initAsync(() => {
    isBound = true;
  });
  while (!isBound) stage.draw();
  enterWorld();

  const wall = performance.now.bind(performance);
  let time = wall();
  let frames = 0;
  let restAfter = 10;
  performance.now = () => time;
  /** The answer is how long it took. Files that it has asked for may come after it. */
  const drawFrame = async (): Promise<number> => {
    time += FRAME_MS;
    const start = wall();
    stage.draw();
    const spent = wall() - start;
    if (++frames % restAfter === 0) await nextTask();
    return spent;
  };

  const begin = async (view: SceneBattle) => {
    director.changeScene(view, true);
    while (!view.battle) await drawFrame();
  };
  const watch = async (view: SceneBattle, seen?: (view: SceneBattle, spent: number) => unknown): Promise<number[]> => {
    const times: number[] = [];
    await begin(view);
    while (view.battle) {
      times.push(await drawFrame());
      seen?.(view, times[times.length - 1]);
    }
    return times;
  };

  /** The figures of a fight, which only play. */
  const playAlone = async (record: BattleRecord, length: number): Promise<number[]> => {
    const stand = emptyField();
    director.changeScene(stand, true);
    for (const [i, { hid }] of armiesOf(record).flat().entries()) {
      const figure = new Armature(table.get('model', unitOf(hid).model).atlas);
      figure.play('Attack1', -1);
      stand.addChild(Object.assign(figure, { x: 80 + (i % 5) * 150, y: 300 + Math.floor(i / 5) * 250 }));
    }
    for (let i = 0; i < 30; i++) await drawFrame();
    const times: number[] = [];
    for (let i = 0; i < length; i++) times.push(await drawFrame());
    return times;
  };

  const fightOften = async (times: number) => {
    for (let i = 0; i < times; i++) {
      const view = new PlainFight(i % 2 ? brawl() : duel());
      await begin(view);
      const leave = [isLit, undefined, undefined, undefined, undefined, isShooting][i % 10];
      while (view.battle && !leave?.(view)) await drawFrame();
      if (leave && !view.battle) throw new Error('The fight was over before anybody left');
    }
    director.changeScene(emptyField(), true);
    for (let i = 0; i < 100; i++) await drawFrame();
    await nextTask(LAST_SOUND_MS);
  };
  await fightOften(10);
  const { textures, live, memory } = await leftBy(stage, () => fightOften(FIGHTS));
  count(`Textures that ${FIGHTS} fights leave behind`, textures, '');
  count('Timers, tweens, listeners and bindings', live, '');
  count('Memory in use after them', memory, '× as much as before');

  const whole = tenAgainstTen();
  const scene = (record: BattleRecord) => new SceneBattle10V10pve(LARGE_MAP, record, { armys: [1, 2] });
  await watch(scene(whole)); // loads what it needs
  leaveOutPictures(stage);
  restAfter = 1; // as on a screen: whoever works without a pause is quicker
  const [fights, alone]: number[][] = [[], []];
  for (let i = 0; i < 3; i++) {
    fights.push(meanOf(await watch(scene(whole))));
    alone.push(meanOf(await playAlone(whole, 300)));
  }
  const yardstick = Math.min(...alone); // what others take of the machine only adds to it
  count('A fight of ten against ten', Math.min(...fights) / yardstick, '× its figures alone');

  const heaviest: number[] = [];
  let rounds = 0;
  let since = 0;
  await watch(scene(volleys()), ({ battle }, spent) => {
    const { index = 0 } = (battle as Battle | null)?.player ?? {};
    if (index > rounds) since = 0;
    rounds = index;
    // effects come with the frame after the blow
    if (since++ < 2) heaviest[index] = Math.max(heaviest[index] ?? 0, spent);
  });
  count('… when all strike at once', usualOf(heaviest.filter(Boolean)) / yardstick, '× its figures alone');
};
