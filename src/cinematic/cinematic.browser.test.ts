/*
 * Plays small scripts on a real battlefield and writes down, frame by frame, what they say. `play`
 * wraps a clip in a script, waits until it has loaded and starts it; `tell` makes a command that
 * reports through the 'heard' event, and `watch` turns the reports into a line of text. All
 * reports go into the shared `heard`, which `watch` empties before each frame, while tests that
 * step the game themselves let it grow.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { Actor } from '#battle/actor/actor';
import { Army } from '#battle/army/army';
import { duel } from '#battle/fakeDuel';
import { armiesOf } from '#battle/record/record';
import type { VFX } from '#battle/skill/vfx';
import { SceneBattle } from '#battle/view/sceneBattle';
import { vfxId } from '#content/tables/fights/vfx';
import { Image } from '#engine/display/image';
import { resources } from '#engine/resources/resources';
import { clearTheme } from '#engine/skins/theme';
import { director } from '#framework/director';
import { addEventListener, dispatchEvent, removeEventListener } from '#framework/events';
import { evtd } from '#framework/evtd';
import { FakeGame, useSkins } from '#ui/fakeGame';
import { Cinematic } from './cinematic.ts';
import './objects/register.ts';

/**
 * In frames, so a frame lasts 0.02 seconds.
 */
const SECOND = 50;

let game: FakeGame;
let field: SceneBattle;
let heard: unknown[];

/**
 * A single argument is kept bare and several as one list, so a script's plain text can be compared
 * directly.
 */
const hear = (...args: unknown[]) => heard.push(args.length > 1 ? args : args[0]);

beforeEach(async () => {
  await useSkins();
  game = await FakeGame.open(() => {
    field = new SceneBattle(1);
    return field;
  });
  // Sent when the battlefield stands, and before any cinematic is made.
  dispatchEvent(evtd.INIT);
  heard = [];
  addEventListener('heard', hear);
});
afterEach(() => {
  removeEventListener('heard', hear);
  game.close();
  clearTheme();
  resources.clear();
});

/** Scripts by name. */
function useScripts(scripts: Record<string, string>): void {
  // A script called 'story' is found as 'story_xml', the name under which `play` waits for it. The
  // data address spares the tests a server, yet the script still arrives asynchronously.
  const entries = Object.entries(scripts).map(([name, script]) => {
    const url = `data:text/xml,${encodeURIComponent(script)}`;
    return [`${name}_xml`, { type: 'text' as const, url }];
  });
  resources.useCatalogue({ version: '', resources: Object.fromEntries(entries), groups: {} }, '');
}

const tell = (text: string) => `<event id="heard"><param type="string" value="${text}" /></event>`;

/** Plays the clip "a" of a script that has arrived, on a battlefield. */
async function play(clip: string, loop = 1, place?: (cinematic: Cinematic) => void): Promise<Cinematic> {
  // Waiting for the script first makes the frames countable: the cinematic finds it loaded and
  // begins with the next frame. `place` runs before the start because positions are worked out
  // while the script is carried out.
  useScripts({ story: `<cinematic><clip id="a">${clip}</clip></cinematic>` });
  await resources.getAsync('story_xml');
  const cinematic = new Cinematic('story');
  place?.(cinematic);
  field.container.addEntity(cinematic);
  cinematic.play('a', loop, () => hear('end'));
  return cinematic;
}

/** What is heard in each of the next frames. */
function watch(frames: number): string {
  // One word per frame: '.' for silence, and 'a+b' for two reports in the same frame.
  const seen = Array.from({ length: frames }, () => {
    heard = [];
    game.frames();
    return heard.join('+') || '.';
  });
  return seen.join(' ');
}

/**
 * A camera move of 0.19 seconds, or 9.5 frames, so it is over with the tenth. A next frame without
 * a time comes in the eleventh; with a time of 0.06 it comes after three silent frames, while the
 * camera still moves.
 */
const SLOW = '<new id="camera" class="camera" import="" /><act id="camera" fn="topos" pos="400,700" dur="0.19" />';

// The last column holds what `watch` gives, and its number of words is also the number of frames
// played. Between two rounds lies a silent frame, 0 rounds go on without end, and an empty clip
// ends after one silent frame whatever its rounds.
test.each([
  [
    'frames that wait for nothing follow each other',
    `<frame>${tell('1')}</frame><frame>${tell('2')}</frame>`,
    1,
    '1 2 end . .',
  ],
  [
    'a time counts from the frame before',
    `<frame>${SLOW}</frame><frame time="0.06">${tell('2')}</frame>`,
    1,
    '. . . 2 end .',
  ],
  ['without a time a frame waits', `<frame>${SLOW}</frame><frame>${tell('2')}</frame>`, 1, '. . . . . . . . . . 2 end'],
  [
    'others begin with their frame, in their order',
    `<parFrame id="x">${tell('b')}</parFrame><frame id="x">${tell('a')}</frame><parFrame id="x">${tell('c')}</parFrame><parFrame id="y">${tell('d')}</parFrame>`,
    1,
    'a+b+c end . .',
  ],
  ['rounds', `<frame>${tell('1')}</frame>`, 3, '1 . 1 . 1 end .'],
  ['for ever', `<frame>${tell('1')}</frame>`, 0, '1 . 1 . 1 . 1'],
  ['nothing to play', '', 2, '. end .'],
])('%s', async (_title, clip, loop, seen) => {
  await play(clip, loop);
  expect(watch(seen.split(' ').length)).toBe(seen);
});

test('another clip ends the one before; one that is destroyed tells nobody', async () => {
  // The second frame keeps the clip busy for nine seconds, so it is still running when the next
  // one starts.
  const cinematic = await play(`<frame>${tell('1')}</frame><frame time="9" />`);
  expect(watch(2)).toBe('1 .');
  cinematic.play('a', 1, () => hear('never'));
  // The old clip's 'end' comes during `play` itself. `watch` puts a new list into `heard`, so the
  // one read just before it still holds that 'end'.
  expect([heard, watch(1)]).toEqual([['end'], '1']);
  cinematic.finish();
  // 500 frames are ten seconds, more than the nine that the clip would have taken.
  expect(watch(500)).not.toContain('never');
});

// Scripts that cannot be played for one reason or another: each must still call back, or whoever
// waits for the cinematic would be stuck.
test.each([
  ['no resource', {}],
  ['no such clip', { story: '<cinematic><clip id="b" /></cinematic>' }],
  ['another document', { story: '<film><clip id="a" /></film>' }],
  ['a document that breaks off', { story: '<cinematic><clip id="a"><frame></clip>' }],
])('%s: who waits goes on', async (_title, scripts: Record<string, string>) => {
  useScripts(scripts);
  const cinematic = new Cinematic('story');
  field.container.addEntity(cinematic);
  cinematic.play('a', 1, () => hear('end'));
  game.frames(2);
  const next = () => {
    game.frames();
    return heard;
  };
  // When the failure becomes known depends on loading, so each attempt plays one more frame until
  // the callback has come.
  await expect.poll(next).toEqual(['end']);
});

test('a script that comes after its cinematic has ended does not begin', async () => {
  useScripts({ story: `<cinematic><clip id="a"><frame>${tell('late')}</frame></clip></cinematic>` });
  const cinematic = new Cinematic('story');
  field.container.addEntity(cinematic);
  cinematic.play('a', 1, () => hear('end'));
  game.frames();
  cinematic.finish();
  game.frames();
  await resources.getAsync('story_xml');
  // Gives what waits for the same script a turn of its own before the frames go on.
  await Promise.resolve();
  game.frames(5);
  // Neither the script's text nor the callback: who finishes a cinematic himself is not told of
  // it.
  expect(heard).toEqual([]);
});

// Each command fails inside a first frame that has no time and would therefore wait for it. The
// next frame must follow at once, which gives '. next end'. The action 'constructor' is a name
// that every plain object inherits, so it must not pass for a known action.
test.each([
  ['an unknown command', '<sing />'],
  ['an unknown class', '<new id="x" class="dragon" />'],
  ['an object that is not there', '<act id="x" fn="move" pos="1,1" /><tween id="x"><to dur="1" /></tween>'],
  ['an unknown action', '<new id="x" class="camera" import="" /><act id="x" fn="constructor" />'],
  ['a missing attribute', '<new id="x" class="camera" import="" /><act id="x" fn="topos" pos="1,1" />'],
  ['nobody who answers', '<actEvent id="x" wait="y" />'],
  ['a figure that nobody knows', '<new id="x" class="actor" model="-1" pos="1,1" dir="1,0" />'],
  ['bad JSON', '<event id="other"><param type="json" value="{" /></event>'],
])('%s holds nobody up', async (_title, command) => {
  await play(`<frame>${command}</frame><frame>${tell('next')}</frame>`);
  expect(watch(3)).toBe('. next end');
});

test('values are read by their kinds, and places moved to where the cinematic plays', async () => {
  // At place (100, 0) and scale (2, 1), `pos` 10,20 becomes 10 * 2 + 100 = 120 and 20, while `dir`
  // is only scaled, to 20,20. The unknown kind adds no argument, and the string '0' stays a
  // string.
  const params = [
    ['pos', '10,20'],
    ['dir', '10,20'],
    ['number', '1.5'],
    ['boolean', 'false'],
    ['json', '[1, {"a": 2}]'],
    ['unheard', '1'],
    ['string', '0'],
  ].map(([type, value]) => `<param type="${type}" value='${value}' />`);
  await play(`<frame><event id="heard">${params.join('')}</event></frame>`, 1, (cinematic) => {
    cinematic.position = { x: 100, y: 0 };
    cinematic.scale = { x: 2, y: 1 };
  });
  game.frames();
  expect(heard).toEqual([[{ x: 120, y: 20 }, { x: 20, y: 20 }, 1.5, false, [1, { a: 2 }], '0']]);
});

test('a picture fades away and comes back, and goes with the cinematic', async () => {
  // Half a second down, a report, half a second up. The clip's second frame has no time, so
  // 'bright' comes only after the whole tween.
  const fade = `<to alpha="0" dur="0.5" />${tell('dark')}<to alpha="1" dur="0.5" />`;
  const cinematic = await play(
    `<frame><new id="moon" class="image" res="moon_png" pos="0,0" x="30" layer="vfx" /><tween id="moon">${fade}</tween></frame><frame>${tell('bright')}</frame>`,
  );
  game.frames(2);
  const [moon] = field.layerVFX.children as Image[];
  // The single `x` wins over the one in `pos`.
  expect([moon instanceof Image, moon.x, moon.y]).toEqual([true, 30, 0]);
  // 25 frames are the half second of the first step; `heard` grows here, as nothing empties it
  // between the steps.
  game.frames(SECOND / 2);
  expect([heard, moon.alpha < 0.1]).toEqual([['dark'], true]);
  game.frames(SECOND / 2 + 2);
  expect([heard, moon.alpha]).toEqual([['dark', 'bright', 'end'], 1]);
  cinematic.finish();
  game.frames(2);
  expect(moon.destroyed).toBe(true);
});

test('an effect beside the middle of what the camera shows stands there', async () => {
  const cinematic = await play(
    `<frame><new id="blow" class="vfx" vfx="${vfxId('lanceStorm')}" off="30,-20" /></frame>`,
  );
  game.frames(3);
  // `off` counts from the middle of the visible picture, so the effect's own origin is converted
  // to screen coordinates before it is compared.
  const { display } = cinematic.getObj('blow') as VFX;
  const { x, y } = director.local2Gloabl(display, 0, 0);
  expect([x, y].map(Math.round)).toEqual([director.width / 2 + 30, director.height / 2 - 20]);
});

test('who listens answers when he likes', async () => {
  const cinematic = await play(
    `<frame><actEvent id="ask" wait="answer"><param type="number" value="3" /></actEvent></frame>`,
  );
  cinematic.addEventListener('ask', hear);
  // The listener gets one object, which joins as '[object Object]'. After that the clip stays
  // silent, as it waits for 'answer' and has no time limit in these twenty frames.
  expect(watch(20)).toMatch(/^\[object Object\]( \.)+$/);
  cinematic.dispatchEvent('answer');
  expect(watch(1)).toBe('end');
});

test('a borrowed army stays in the fight; figures and units that the script took go', async () => {
  const army = new Army(armiesOf(duel())[0]);
  field.container.addEntity(army);
  // Lets the army come onto the field before its first unit is taken.
  game.frames(2);
  // `import="mainArmy"` in the script finds the army under this name.
  field.cnmObjIndex.mainArmy = army;
  // The same unit that the script takes by `src="army" seq="0"`.
  const [own] = army.units;
  const cinematic = await play(`<frame>
    <new id="army" class="army" import="mainArmy" />
    <new id="own" class="unit" import="" src="army" seq="0" />
    <new id="guest" class="actor" model="1001" pos="100,100" dir="1,0" />
    <act id="guest" fn="move" pos="100,200" />
    <call id="guest" fn="idle" />
  </frame>`);
  game.frames(2);
  const guest = cinematic.getObj('guest') as Actor;
  expect([guest instanceof Actor, guest.display?.parent]).toEqual([true, field.layerUnit]);
  expect(heard).toEqual(['end']); // another order ended his walk
  cinematic.finish();
  game.frames(3);
  // The imported army outlives the cinematic. The unit taken out of it ends, and so does the guest
  // that the script made.
  expect([army, own, guest].map(({ isFinished }) => isFinished)).toEqual([false, true, true]);
});
