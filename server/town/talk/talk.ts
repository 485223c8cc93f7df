/** People talk to each other, and answer whoever speaks to them. */
import { OneMinute, OneSecond } from '#framework/time/serverTime';
import { say, type Words, whenSaid } from '#server/chat';
import { type Player, stateOf, type World } from '#server/world';
import { MessageType, SUB_NORMAL } from '#social/chat/records';
import { later, often } from '../clock.ts';
import { absence, isHere, livelyRealms, type Person, townOf } from '../people.ts';
import { remarks, topics } from './answers.ts';
import { talks } from './talks.ts';

/** Time to read a line and to type the next. */
const PAUSE = 7 * OneSecond;

/** How often each talk and each topic has come up, by realm: so everything else comes before anything returns. */
const counts = stateOf('talkCounts', (_world: World) => new Map<string, number>());

function countUp(world: World, name: string): number {
  const count = counts(world).get(name) ?? 0;
  counts(world).set(name, count + 1);
  return count;
}

const awakeIn = (world: World, zone: number): readonly Person[] =>
  townOf(zone).filter((person) => isHere(person, world.now()));

function speak(world: World, { id, zone }: Person, [message, english]: Words, to?: string): void {
  const type = to ? MessageType.private : MessageType.world;
  say(world, zone, { type, sub: SUB_NORMAL, from: id, message, english, ...(to && { to }) });
}

/** The next talk of this realm, among people who are awake: others than last time. */
function converse(world: World, zone: number): void {
  const round = countUp(world, `talk ${zone}`);
  const people = awakeIn(world, zone);
  // realms don't talk about the same at the same time, and a talk that returns has other speakers
  const talk = talks[(round * 7 + zone * 11) % talks.length];
  const first = round * talk.length + Math.floor(round / talks.length);
  for (const [i, [chinese, english, speaker = i]] of talk.entries()) {
    const person = people[(first + speaker) % people.length];
    if (person) later(world, i * PAUSE, () => speak(world, person, [chinese, english]));
  }
}

often('talk', 3 * OneMinute, ({ world }) => {
  for (const zone of livelyRealms) converse(world, zone);
});

/** Soon after somebody has come. */
export function greet(world: World, { document: { zoneId } }: Player): void {
  if (world.isLively) later(world, 4 * OneSecond, () => converse(world, zoneId));
}

function answerTo(world: World, { id, manner = 'warm' }: Person, text: string): Words {
  const topic = topics.findIndex(({ hears }) => hears.test(text));
  const answers = topics[topic]?.answers ?? remarks[manner];
  return answers[countUp(world, topic < 0 ? `remark ${id}` : `topic ${topic}`) % answers.length];
}

whenSaid('people', ({ world, player, said: { type, sub, to, message } }) => {
  const { userId, zoneId } = player.document;
  const text = String(message);
  const friend = to ? world.players.get(to)?.person : undefined;
  if (friend) {
    const wait = absence(friend, world.now()) + PAUSE / 2;
    later(world, wait, () => speak(world, friend, answerTo(world, friend, text), userId));
  } else if (world.isLively && type === MessageType.world && sub === SUB_NORMAL) {
    const people = awakeIn(world, zoneId);
    const listener = people[countUp(world, 'answers') % people.length];
    if (listener) later(world, PAUSE / 2, () => speak(world, listener, answerTo(world, listener, text)));
  }
});
