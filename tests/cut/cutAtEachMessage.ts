/**
 * The line is cut at each message that a player's way sends, before the server has heard it and before its reply comes
 * back. Then the client holds the player's document as the server does, nothing was paid or granted twice, and the way
 * can be gone to its end.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { deepCopy } from '#framework/helpers/records';
import { OneDay } from '#framework/time/serverTime';
import { route } from '#net/route';
import type { Player, World } from '#server/world';
import { atNoon } from '../atNoon.ts';
import { type Game, openGame } from '../game.ts';
import { fewFrames, isQuiet, middleOf, reconnectAtOnce, sentDocument, topView } from '../inPage.ts';

/**
 * What is tapped, beginning in the city; a field with the text that is typed into it; what is dragged, and where to; the
 * event of a building that hides behind the city's buttons; what the client asks by itself when a light has played; the view
 * that what was won then covers.
 */
export type Step =
  | string
  | [field: string, text: string]
  | { drag: string; to: string }
  | { event: string; args?: unknown[] }
  | { asked: string }
  | { covered: string };

/** They come by themselves. */
const UNASKED =
  /^(connector|gate)\.handler\.(login|query\w*)$|\.(sync|setUserData|loginComplete|queryBoss|queryPoachHero|queryHistoryPoach|visitQuery|friend(Fetch|Apply)List)$/;

const USER = 'rich';
let game: Game;
let start: Player;
/** the routes that the server has handled */
let handled: string[] = [];
/** the player's document at each reconnect */
let reconnects: object[] = [];
/** how many routes had been handled by the last one */
let before = 0;

const player = () => [...game.server.world.account(USER).players.values()][0];

const plain = (document: object) => JSON.parse(JSON.stringify(document));

const quiet = () => expect.poll(() => game.page.evaluate(isQuiet)).toBe(true);

/** The player stands in the city as he was before he went any way. */
async function beginAgain(prepare?: (player: Player, world: World) => unknown): Promise<void> {
  const { world } = game.server;
  const again = { ...start, document: deepCopy(start.document), connection: undefined };
  const { userId, zoneId } = start.document;
  // his time online is counted each minute: none of them ends meanwhile
  for (const { record } of Object.values(again.document.activity)) {
    if (record && 'since' in record) record.since = atNoon() + OneDay;
  }
  world.players.set(userId, again);
  world.account(USER).players.set(String(zoneId), again);
  reconnects = [];
  game.server.misbehave({ drop: true });
  await expect.poll(() => reconnects.length).toBe(1);
  await quiet();
  await game.goHome();
  prepare?.(again, world);
  // what he changed is on its way
  await expect.poll(() => game.page.evaluate(sentDocument)).toEqual(plain(again.document));
  handled = [];
  reconnects = [];
}

/** Until the server has handled it, or the line is cut. */
const hear = (message: string) =>
  expect.poll(() => reconnects.length > 0 || handled.includes(message), { message }).toBe(true);

/** Up to the step at which the line is cut: that is the answer. */
async function go(way: Step[]): Promise<Step | undefined> {
  for (const step of way) {
    if (typeof step === 'string') await game.tap(step);
    else if ('event' in step) {
      const { event, args = [] } = step;
      await game.page.evaluate(`kstd.dispatchEvent(...${JSON.stringify([event, ...args])})`);
    } else if ('drag' in step) await game.drag(step.drag, step.to);
    else if ('asked' in step) await hear(step.asked);
    else if ('covered' in step) {
      await expect.poll(() => game.page.evaluate(topView)).not.toBe(step.covered);
    } else await game.type(...step);
    // a picker says whom only when it has closed
    for (let i = 0; i < 3; i++) await game.page.evaluate(fewFrames);
    await quiet();
    if (reconnects.length) return step;
  }
  return undefined;
}

function pathOf(step: Step): string {
  if (typeof step === 'string') return step;
  if ('drag' in step) return step.drag;
  return Array.isArray(step) ? step[0] : '';
}

/** The player tries again where he stands, or goes there anew. */
async function goOn(way: Step[], step: Step, message: string): Promise<void> {
  reconnects = [];
  const byItself = way.findIndex((each) => typeof each === 'object' && 'asked' in each && each.asked === message);
  if (byItself > 0) {
    // what was tapped has happened: the page asks for the rest when it opens
    await game.goHome();
    await go([...way.slice(0, byItself - 1), way[byItself]]);
    return;
  }
  const path = pathOf(step);
  const isThere = typeof (await game.page.evaluate(middleOf, path)) === 'object';
  if (!isThere) await game.goHome();
  await go(isThere ? way.slice(way.indexOf(step)) : way);
}

/** For a way into the game that takes more than an account. */
interface Entrance {
  /** page parameters */
  query: Record<string, string>;
  logIn(game: Game): Promise<unknown>;
}

/**
 * Tests of a file: each way by its name. `prepare` tells the client anew what his document does not hold, and `runs` names
 * activities that are not open on this day.
 */
export function cutAtEachMessage(
  ways: Record<string, Step[]>,
  prepare?: (player: Player, world: World) => unknown,
  runs?: number[],
  entrance?: Entrance,
): void {
  beforeAll(async () => {
    const onHandled = (name: string) => {
      if (name === route.reconnect) {
        reconnects.push(plain(player().document));
        before = handled.length;
      } else if (!UNASKED.test(name)) handled.push(name);
    };
    const server = { onHandled, now: atNoon, ...(runs && { runs }) };
    // that of the realm, or the hours of meals would change with the first message that tells the device's
    game = await openGame({ query: { user: USER, ...entrance?.query }, timeZone: 'Asia/Shanghai', server });
    start = player();
    await entrance?.logIn(game);
    await game.enter();
    await game.speed(5);
    await game.page.evaluate(reconnectAtOnce);
  });

  afterAll(() => game.close());

  test.each(Object.entries(ways))('%s', async (_, way) => {
    for (const _ of ['with what is asked once in a run', 'as always']) {
      await beginAgain(prepare);
      await go(way);
    }
    const messages = new Set(handled);
    expect(messages.size).toBeGreaterThan(0);
    for (const message of messages) {
      for (const moment of ['loseRequest', 'loseReply']) {
        const what = `${moment} ${message}`;
        await beginAgain(prepare);
        game.server.misbehave({ [moment]: message });
        const step = (await go(way)) ?? way[way.length - 1];
        // some of it is asked when a light has played
        await expect.poll(() => reconnects.length, { message: `${what} is asked again` }).toBeGreaterThan(0);
        await quiet();
        const document = plain(player().document);
        // afterwards the client may claim something else by itself, but what was on its way changes nothing again
        const later = handled.slice(before);
        if (!later.length || later.includes(message)) expect(document, what).toEqual(reconnects[0]);
        // what follows a reply may still be on its way
        await expect.poll(() => game.page.evaluate(sentDocument), { message: what }).toEqual(document);
        if (moment === 'loseRequest') await goOn(way, step, message);
        await expect.poll(() => handled, { message: what }).toContain(message);
      }
    }
  });
}
