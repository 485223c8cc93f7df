/**
 * Answers to requests. A feature's module in `routes/` maps its routes to handlers made by `answer` or `answerAnyone`;
 * the server finds the module by itself.
 */
import { readdirSync } from 'node:fs';
import { code } from '#framework/code';
import type { Ask, PlayerDocument, Requests, Route } from '#framework/protocol';
import { recordOf } from '#net/wire/body';
import { type Checked, type Checks, wrongField } from './checks.ts';
import type { Connection, Reply } from './connection.ts';
import { did } from './deeds.ts';
import { record } from './document.ts';
import { lookAt } from './today.ts';
import { catchUp } from './town/clock.ts';
import type { Player, World } from './world.ts';

export interface Visit<Payload = Record<string, unknown>> {
  payload: Payload;
  connection: Connection;
  world: World;
}

export interface Call<Payload = Record<string, unknown>> extends Visit<Payload> {
  player: Player;
  /** the player's, to read and to change: the reply tells the client what changed */
  document: PlayerDocument;
}

/** The fields of the reply. Without a code it is a success. */
type Answer = Record<string, unknown>;

export interface Handler<Payload = never, Fields = Answer> {
  (visit: Visit): Fields;
  /** For the compiler alone: what the client sends must pass the checks. */
  readonly takes?: (payload: Payload) => void;
}

/** Each route is answered as the client expects it. */
export type Routes = { [R in Route]?: Handler<Ask<R>, { code?: number } & Partial<Requests[R]['reply']>> };

/** For a player who has logged in. */
export function answer<C extends Checks, Fields extends Answer>(
  checks: C,
  run: (call: Call<Checked<C>>) => Fields,
): Handler<Checked<C>, Fields | { code: number }> {
  return answerAnyone(checks, (visit): Fields | { code: number } => {
    const { player } = visit.connection;
    if (!player) return { code: code.UNAUTH_STATE };
    const { document, patch } = record(player.document);
    const { level } = document;
    const fields = run({ ...visit, player, document });
    if (document.level > level) lookAt(player, document, visit.world.now());
    if (!fields.code) did(document, 'asked', 0); // quests look at what the player has now
    return { ...fields, remote: patch() };
  });
}

export function answerAnyone<C extends Checks, Fields extends Answer>(
  checks: C,
  run: (visit: Visit<Checked<C>>) => Fields,
): Handler<Checked<C>, Fields | { code: number; detail: string }> {
  return (visit) => {
    const wrong = wrongField(checks, visit.payload);
    if (wrong) return { code: code.FAIL, detail: `wrong field: ${wrong}` };
    catchUp(visit.world);
    return run(visit as Visit<Checked<C>>);
  };
}

export type Handlers = Map<string, Handler>;

/** The handlers of all modules in `routes/`. */
export async function loadRoutes(): Promise<Handlers> {
  const folder = new URL('routes/', import.meta.url);
  const files = readdirSync(folder).filter((name) => /^\w+\.ts$/.test(name));
  const modules = files.map(async (file) => [file, await import(new URL(file, folder).href)]);
  return joinRoutes(Object.fromEntries(await Promise.all(modules)));
}

/** Families of activities share a route: modules that hold nothing else export none. */
export function joinRoutes(modules: Record<string, { default?: Routes }>): Handlers {
  const handlers: Handlers = new Map();
  for (const [file, { default: routes = {} }] of Object.entries(modules)) {
    for (const [route, handler] of Object.entries(routes)) {
      if (handlers.has(route)) throw new Error(`${route} is answered twice, the second time in ${file}`);
      handlers.set(route, handler);
    }
  }
  return handlers;
}

/** Always a reply, whatever the client asks and whatever goes wrong in a handler. */
export function reply(
  handlers: Handlers,
  route: string,
  { payload, connection, world }: Visit<unknown>,
  log: (line: string) => void,
): Reply {
  const handler = handlers.get(route);
  if (!handler) {
    log(`no answer to ${route}`);
    return { code: code.NO_SUPPORT, detail: route };
  }
  try {
    return { code: code.OK, ...handler({ payload: recordOf(payload) ?? {}, connection, world }) };
  } catch (failure) {
    log(`${route} failed: ${failure instanceof Error ? failure.stack : failure}`);
    return { code: code.FAIL, detail: route };
  }
}
