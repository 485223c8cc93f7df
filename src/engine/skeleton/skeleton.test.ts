/*
 * Checks the way from skeleton JSON to bone places, events and slot order. The figure helper
 * parses a small armature and builds real bones and an animation from it; a test then plays or
 * seeks and reads the outcome through placeOf or the list of heard events. Nothing is drawn, so no
 * slots are posed.
 */
import { expect, test } from 'vitest';
import { Animation } from './animation.ts';
import { Bone } from './bone.ts';
import type { AnimationJson, ArmatureJson, BoneJson } from './format.ts';
import { parseSkeleton } from './parse.ts';
import { pose } from './pose.ts';

/** A figure without pictures. */
function figure(armature: Partial<ArmatureJson>) {
  // At 10 frames a second, a duration of 10 lasts one second, which the times given to advance
  // below rely on.
  const data = parseSkeleton('it', { frameRate: 10, armature: [{ name: 'it', ...armature }] }).armatures.get('it');
  if (!data) throw new Error('nothing was parsed');
  const bones: Bone[] = [];
  // A parent is looked up among the bones already made, so the parsed data must list parents
  // before their children.
  for (const bone of data.bones) bones.push(new Bone(bone, bones[bone.parent], () => {}));
  const heard: string[] = [];
  const animation = new Animation(
    data,
    (event, ...names) => heard.push([event, ...names].join(' ')),
    () => {},
  );
  const placeOf = (name: string) => {
    // The pose has to be written before the bones are placed, and parents placed before children.
    // Angles come back in degrees, and all three numbers are rounded to a tenth to hide floating
    // point noise.
    pose(animation.states, bones, []);
    for (const bone of bones) bone.place();
    const bone = bones.find((each) => each.name === name) as Bone;
    return [bone.x, bone.y, (bone.rotation * 180) / Math.PI].map((n) => Math.round(n * 10) / 10);
  };
  return { animation, bones, heard, placeOf, data };
}

// Frame 5 of 10 is t = 0.5. Braking gives 0.75 there, and half of that ease 0.5 + (0.75 - 0.5) *
// 0.5 = 0.625. In the last case x = 0.5 is where the first curve ends, at height 0.2, hence 20.
test.each([
  ['without an ease it waits for the next key', {}, 0],
  ['evenly', { tweenEasing: 0 }, 50],
  ['braking', { tweenEasing: 1 }, 75],
  ['half braking', { tweenEasing: 0.5 }, 62.5],
  ['gathering speed', { tweenEasing: -1 }, 25],
  ['by a curve', { curve: [0, 0, 0.5, 1] }, 72.2],
  ['by two curves in a row', { curve: [0, 0, 0.25, 0.2, 0.5, 0.2, 0.6, 0.2, 1, 1] }, 20],
])('half way between two keys: %s', (_how, ease, x) => {
  const translateFrame = [
    { duration: 10, ...ease },
    { duration: 0, x: 100 },
  ];
  const { animation, placeOf } = figure({
    bone: [{ name: 'root' }],
    animation: [{ name: 'go', duration: 10, bone: [{ name: 'root', translateFrame }] }],
  });
  animation.gotoAndStop('go', 5);
  expect(placeOf('root')[0]).toBe(x);
  // The last key has no ease and rules from its own frame on, so every case ends at exactly 100.
  animation.gotoAndStop('go', 10);
  expect(placeOf('root')[0]).toBe(100);
});

test('a bone turns the shorter way, on top of its rest and of what code adds', () => {
  // From 170 to -170 the shorter way is 20 degrees through 180, so half way is 180. The rest angle
  // of 10 makes that 190, which reads as -170; x is 5 at rest plus the offset of 2.
  const rotateFrame = [
    { duration: 10, tweenEasing: 0, rotate: 170 },
    { duration: 0, rotate: -170 },
  ];
  const { animation, bones, placeOf } = figure({
    bone: [{ name: 'root', transform: { x: 5, skX: 10, skY: 10 } }],
    animation: [{ name: 'turn', duration: 10, bone: [{ name: 'root', rotateFrame }] }],
  });
  bones[0].offset.x = 2;
  animation.gotoAndStop('turn', 5);
  expect(placeOf('root')).toEqual([7, 0, -170]);
});

// The arm stands at 10, turned by 90 and twice as large, so the hand's 20 becomes 40 downwards:
// (10, 40). Dropping angle or size changes the hand's own axes, not where it hangs.
test.each<[string, Partial<BoneJson>, number[]]>([
  ['all of it', {}, [10, 40, 90]],
  ['no place', { inheritTranslation: false }, [20, 0, 90]],
  ['no angle', { inheritRotation: false }, [10, 40, 0]],
  ['no size', { inheritScale: false }, [10, 40, 90]],
  ['only the place', { inheritRotation: false, inheritScale: false }, [10, 40, 0]],
])('a bone takes over from its parent: %s', (_what, flags, place) => {
  const { bones, placeOf } = figure({
    // the child comes first in the file
    bone: [
      { name: 'hand', parent: 'arm', transform: { x: 20 }, ...flags },
      { name: 'arm', transform: { x: 10, skX: 90, skY: 90, scX: 2, scY: 2 } },
    ],
  });
  expect(placeOf('hand')).toEqual(place);
  // The length of the bone's x axis is its scale, which placeOf doesn't report.
  expect(Math.hypot(bones[1].a, bones[1].b)).toBeCloseTo(flags.inheritScale === false ? 1 : 2);
});

const blow: AnimationJson = {
  name: 'blow',
  duration: 10,
  playTimes: 1,
  frame: [{ duration: 4 }, { duration: 6, events: [{ name: 'hit' }] }, { duration: 0, events: [{ name: 'end' }] }],
};
const idle: AnimationJson = { name: 'idle', duration: 20, playTimes: 0 };

test('events come in their order and once a round, however long a frame takes', () => {
  const { animation, heard } = figure({ animation: [blow, idle] });
  // The 2 asks for two rounds in place of the one in the data.
  animation.play('blow', 2);
  // This lands exactly on frame 4, and the hit is heard only with the next step.
  animation.advance(0.4);
  expect(heard).toEqual([]);
  animation.advance(0.1);
  // From 0.5 to 1.8 seconds: the first round ends at 1, and the second hit falls at 1.4.
  animation.advance(1.3);
  expect(heard).toEqual(['frameEvent hit blow', 'frameEvent end blow', 'loopComplete blow', 'frameEvent hit blow']);
  // Empties the array in place, because the listener keeps pushing into this one.
  heard.length = 0;
  animation.advance(5);
  animation.advance(5);
  expect(heard).toEqual(['frameEvent end blow', 'complete blow']);
  expect(animation.isPlaying).toBe(false);
  expect(animation.lastState).toMatchObject({ isCompleted: true, currentTime: 1 });
});

test('a listener may start the next animation: the first one is over at once', () => {
  const { data } = figure({ animation: [blow, idle] });
  const heard: string[] = [];
  const animation: Animation = new Animation(
    data,
    (event) => {
      heard.push(event);
      animation.play('idle');
    },
    () => {},
  );
  animation.play('blow');
  // Three seconds would cover the end event and completion too, but the listener leaves blow at
  // the hit.
  animation.advance(3);
  expect(heard).toEqual(['frameEvent']);
  expect(animation.states.map((state) => state.name)).toEqual(['idle']);
});

test('an animation beside others adds to them, and an unknown one changes nothing', () => {
  const move = (name: string, x: number): AnimationJson => ({
    name,
    duration: 10,
    bone: [{ name: 'root', translateFrame: [{ duration: 0, x }] }],
  });
  const { animation, placeOf } = figure({ bone: [{ name: 'root' }], animation: [move('a', 1), move('b', 10)] });
  animation.play('a');
  animation.playBeside('b', 'hand');
  // The same group again replaces its animation, so the sum is 1 + 10 and not 21.
  animation.playBeside('b', 'hand');
  expect(placeOf('root')[0]).toBe(11);
  expect(animation.lastState?.name).toBe('a');
  animation.gotoAndPlay('b', -1);
  expect(placeOf('root')[0]).toBe(10);
  expect(animation.play('c')).toBeUndefined();
  expect(animation.states.map((state) => state.name)).toEqual(['b']);
});

test('slots change their order by the number of places', () => {
  const bone = [{ name: 'root' }];
  const slot = ['a', 'b', 'c', 'd'].map((name) => ({ name, parent: 'root' }));
  // The numbers are pairs of slot and shift: slot 0 moves up 2 to place 2, slot 3 down 2 to place
  // 1. Slots 1 and 2 fill the free places 0 and 3 in their old order.
  const zOrder = { frame: [{ duration: 5 }, { duration: 5, zOrder: [0, 2, 3, -2] }] };
  const { data } = figure({ bone, slot, animation: [{ name: 'turn', duration: 10, zOrder }] });
  const order = data.animations.get('turn')?.order;
  expect([...(order?.seek(0) ?? [])]).toEqual([0, 1, 2, 3]);
  expect([...(order?.seek(7) ?? [])]).toEqual([1, 3, 0, 2]);
});

test('a file that names a missing bone is refused', () => {
  expect(() => figure({ slot: [{ name: 'head', parent: 'neck' }] })).toThrow('"neck"');
});
