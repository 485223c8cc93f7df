/*
 * Plays music and effects through `sound` with a replaced loader and simulated time, and checks
 * what can be heard. Every start of a loaded sound adds a `Playback` to `played`, and `heard`
 * names those not stopped yet. Loading is asynchronous, so a case asks for a sound, awaits
 * `arrive`, and only then looks; `pass` moves time on for fades and waiting music. The sound
 * system is set up anew before each case and reset after it, because `sound` keeps its state in
 * the module.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { clock } from '#engine/clock';
import { describeLive, watchLive } from '#engine/live';
import { loaders } from '#engine/resources/loaders';
import { resources } from '#engine/resources/resources';
import { removeAllTweens } from '#engine/tween';
import { replaceTable } from '#framework/fakeTables';
import { dispatchEvent } from '../events.ts';
import { resetSound, sound } from '../sound.ts';
import { table } from '../table.ts';

/** Everything that has ever played, in order. */
let played: Playback[];

/**
 * The channel that a loaded sound hands to `SFX`. Its `position` moves only when a case sets it,
 * and 0 means to `SFX.isStuck` that the browser has not let it start.
 */
class Playback {
  volume = 0;
  position = 0;
  stopped = false;
  onComplete?: () => void;

  constructor(
    readonly name: string,
    readonly from: number,
  ) {
    played.push(this);
  }

  /**
   * Does not call `onComplete`: `SFX.stop` reports the end by itself after silencing the channel.
   */
  stop(): void {
    this.stopped = true;
  }

  /**
   * The natural end, where `onComplete` makes the `SFX` forget its channel and tell whoever waits
   * for it.
   */
  finish(): void {
    this.stopped = true;
    this.onComplete?.();
  }
}

/**
 * A sound that is fading still counts, until its tween has run out and stops it.
 */
const heard = () => played.filter(({ stopped }) => !stopped).map(({ name }) => name);

/** The engine's time goes on by so many frames of 50 ms. */
function pass(ms: number): void {
  // Timers and engine clock move together, frame by frame. A time that is no multiple of 50 is
  // rounded up: 120 ms would be three frames.
  for (let spent = 0; spent < ms; spent += 50) {
    vi.advanceTimersByTime(50);
    clock.advance();
  }
}

/** Lets what was loaded arrive. */
const arrive = () => vi.advanceTimersByTimeAsync(0);

const { load } = loaders.sound;
/**
 * Without `volume` and `fadeOut` in the row, `SFX` falls back to a volume of 1 and a fade of 1000
 * ms.
 */
const music = (id: number, priority = 1) => ({ id, type: 1, res: `music${id}`, loop: 1, priority });
const effect = (id: number, priority: number) => ({ id, type: 2, res: `effect${id}`, loop: 1, priority, volume: 0.5 });
/**
 * Priorities fall from 17 for id 100 to 2 for id 115; id 116 has 0. Among the first fifteen, id
 * 114 is the lowest with 3.
 */
const effects = Array.from({ length: 17 }, (_, i) => effect(100 + i, i === 16 ? 0 : 17 - i));
const rows = [music(1), music(2), music(3, 0), music(4, 0), ...effects];

beforeEach(() => {
  vi.useFakeTimers();
  clock.reset();
  watchLive(true);
  played = [];
  replaceTable('sound', Object.fromEntries(rows.map((row) => [row.id, row])));
  // The address equals the resource name, so a `Playback` carries the name from the sound's row.
  const entries = rows.map(({ res }) => [res, { type: 'sound' as const, url: res }]);
  resources.useCatalogue({ version: '', resources: Object.fromEntries(entries), groups: {} }, '');
  loaders.sound.load = async (url) => ({ play: (from: number) => new Playback(url, from) });
  sound.initSoundSystem();
});

afterEach(() => {
  resetSound();
  removeAllTweens();
  resources.clear();
  loaders.sound.load = load;
  watchLive(false);
  clock.reset();
  vi.useRealTimers();
});

test('a new music takes over while the old one fades away', async () => {
  sound.play(1);
  await arrive();
  sound.play(2);
  await arrive();
  expect(heard()).toEqual(['music1', 'music2']);
  pass(500);
  // Half of the 1000 ms fade has passed, which takes the volume from 1 to about 0.5.
  expect(played[0].volume).toBeCloseTo(0.5, 1);
  pass(600);
  expect(heard()).toEqual(['music2']);
  pass(200);
  expect(heard()).toEqual(['music2']);
});

test('a music that plays already goes on, unless it is to begin again', async () => {
  sound.play(1);
  await arrive();
  sound.play(1, false);
  await arrive();
  expect(played).toHaveLength(1);
  sound.play(1);
  await arrive();
  expect(played).toHaveLength(2);
});

test('a less important music waits for the end; the last one that asked gets its turn', async () => {
  sound.play(1);
  await arrive();
  sound.play(3);
  sound.play(4);
  await arrive();
  expect(heard()).toEqual(['music1']);
  played[0].finish();
  // The turn does not come at once: nothing plays 50 ms after the end, and the waiting music is
  // there by 150 ms.
  pass(50);
  expect(heard()).toEqual([]);
  pass(100);
  await arrive();
  expect(heard()).toEqual(['music4']);
});

test('the least important of fifteen effects gives way, whatever the new one is', async () => {
  for (let id = 100; id < 115; id++) sound.play(id);
  await arrive();
  expect(heard()).toHaveLength(15);
  // Priority 0 is below all that play, yet the newcomer gets in and id 114 has to go.
  sound.play(116);
  await arrive();
  expect(heard()).not.toContain('effect114');
  expect(heard()).toContain('effect116');
  played[0].finish();
  sound.play(115);
  await arrive();
  expect(heard()).toContain('effect116'); // one had ended: there was room
});

test('a blow that strikes many at once is heard once, and the next one again', async () => {
  // The method can be passed on its own because it does not use `this`.
  const strike = () => [100, 100, 101, 100].forEach(sound.playSkillSound);
  strike();
  await arrive();
  expect(heard()).toEqual(['effect100', 'effect101']);
  pass(150);
  strike();
  await arrive();
  expect(heard()).toEqual(['effect100', 'effect101', 'effect100', 'effect101']);
});

test('silence ends what is fading away', async () => {
  sound.play(1);
  await arrive();
  sound.play(2);
  await arrive();
  // The first music is still in its fade here, so pausing has to reach it as well as the current
  // one.
  sound.setMute(true);
  expect(heard()).toEqual([]);
});

test('silence drops effects and keeps the place of the music', async () => {
  sound.play(1);
  sound.play(100);
  await arrive();
  played[0].position = 12;
  sound.setMute(true);
  // Asked for during silence, this effect is dropped and does not appear when sound returns.
  sound.play(101);
  expect(heard()).toEqual([]);
  // The music is now held for two reasons, and lifting one is not enough. `SFX.pause` stores a
  // position only while there is a channel, so another pause cannot overwrite the 12.
  sound.setMusicMute(true);
  sound.setMute(false);
  await arrive();
  expect(heard()).toEqual([]);
  sound.setMusicMute(false);
  expect(played.at(-1)).toMatchObject({ name: 'music1', from: 12, volume: 1 });
  expect(heard()).toEqual(['music1']);
});

test('a music asked for in silence starts when sound comes back', async () => {
  sound.setMute(true);
  sound.setMusicMute(true);
  sound.play(2, false);
  // The client as a whole is still muted, so lifting the music's own mute starts nothing.
  sound.setMusicMute(false);
  await arrive();
  expect(played).toEqual([]);
  sound.setMute(false);
  await arrive();
  expect(heard()).toEqual(['music2']);
});

test('with effects off, music goes on and nothing is made up for later', async () => {
  sound.setEffectMute(true);
  sound.play(100);
  // Row 1 is music, but this call plays it as an effect, so it is dropped too. The single `music1`
  // expected below comes from the next line.
  sound.playSkillSound(1);
  sound.play(1);
  sound.setEffectMute(false);
  await arrive();
  expect(heard()).toEqual(['music1']);
});

test.each([
  ['a view asks for it', () => sound.play(1, false)],
  ['sound comes back', () => [true, false].forEach(sound.setMute)],
])('a music that has just ended begins again when %s', async (_when, ask) => {
  sound.play(1);
  await arrive();
  played[0].finish();
  ask();
  pass(200);
  await arrive();
  expect(heard()).toEqual(['music1']);
  sound.stopMusic();
  // Outlasts the fade of 1000 ms and would also bring out a second start left waiting.
  pass(1500);
  expect(heard()).toEqual([]);
});

test('the music of the first screen waits until the game is loaded, and gives way to that of the next', async () => {
  const sounds = table.getAll('sound') as object;
  // Without its table no row can be found when the sounds are asked for, as on the first screen.
  table.clear();
  sound.play(2, false);
  sound.play(1, false);
  sound.play(100);
  pass(100);
  table.bind('sound', sounds);
  pass(100);
  await arrive();
  expect(heard()).toEqual([]);
  // Starts the last music asked for, id 1; the effect asked for in between is not made up for.
  sound.playEarly();
  await arrive();
  expect(heard()).toEqual(['music1']);
  sound.play(2, false);
  // A second call must not bring the first screen's music back over the new one.
  sound.playEarly();
  pass(2000);
  await arrive();
  expect(heard()).toEqual(['music2']);
});

test('an effect whose file is missing takes no place from others', async () => {
  loaders.sound.load = async (url) => {
    if (url !== 'effect115') throw new Error('not found');
    return { play: (from: number) => new Playback(url, from) };
  };
  for (let id = 100; id < 115; id++) sound.play(id);
  await arrive();
  sound.play(115);
  // Asked for twice on purpose: if the fifteen failed effects still held their places, the second
  // would drive out the first, whose priority of 2 is the lowest.
  sound.play(115);
  await arrive();
  expect(heard()).toEqual(['effect115', 'effect115']);
});

const touch = { global: { x: 0, y: 0 } };

test('a tap starts the music that the browser held back', async () => {
  sound.play(1);
  await arrive();
  dispatchEvent('tap', touch);
  expect(played).toHaveLength(2);
  // Any position above 0 means that the music is running, so the next tap leaves it alone.
  played[1].position = 0.1;
  dispatchEvent('tap', touch);
  expect(played).toHaveLength(2);
});

test('no sound and an unknown sound play nothing; stopped music leaves no timer behind', async () => {
  sound.play(0);
  sound.play(999);
  sound.play(1);
  await arrive();
  // Waits behind the more important music, so `stopMusic` has to drop the one in line as well as
  // the one that plays.
  sound.play(3);
  sound.stopMusic();
  pass(1500);
  await arrive();
  expect(heard()).toEqual([]);
  // Lists what is still alive in the engine, which `watchLive(true)` has recorded since set-up.
  expect(describeLive()).toEqual([]);
});
