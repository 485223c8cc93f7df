/**
 * The local game server: gate, connector and game server on one websocket port, with the side service and files over
 * HTTP. It accepts accounts by their bare names, so it listens to this machine only.
 */
import { createServer, type RequestListener, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { type WebSocket, WebSocketServer } from 'ws';
import { code } from '#framework/code';
import { table } from '#framework/table';
import { route } from '#net/route';
import { type Handlers, loadRoutes, reply } from './answer.ts';
import { Connection, LARGEST_REQUEST, type Reply } from './connection.ts';
import { Faults, type Misbehaviour } from './faults.ts';
import { isOwnPage } from './ownPage.ts';
import { answerHttp } from './side.ts';
import { loadTables, type TableRows } from './tables.ts';
import { catchUp, rest } from './town/clock.ts';
import { World, type WorldOptions } from './world.ts';

export interface ServerOptions extends WorldOptions {
  /** the sample world's when they are not given. The rules read them as the client does: `table.get`, `getConst`. */
  tables?: TableRows;
  /** any free one when it is not given */
  port?: number;
  /** a second port for HTTP, where the client's default settings look for the side service */
  sidePort?: number;
  /** folder of the built page */
  page?: string;
  /** hears the route of every request that has been handled, before the reply leaves */
  onHandled?: (route: string) => unknown;
}

export interface GameServer {
  host: string;
  port: number;
  world: World;
  misbehave(wish: Misbehaviour): void;
  /** From now on these answer the requests; whoever plays stays where he is. */
  useHandlers(handlers: Handlers): void;
  close(): Promise<void>;
}

const HOST = '127.0.0.1';

export async function startServer(options: ServerOptions = {}): Promise<GameServer> {
  const { port = 0, sidePort, page, log = console.warn, onHandled } = options;
  table.bindAll(options.tables ?? (await loadTables()));
  let handlers = await loadRoutes(); // with what features do as their activities begin
  const world = new World(options);
  catchUp(world); // a lively day takes seconds, in which nobody should wait for his login
  const faults = new Faults();
  const connections = new Set<Connection>();

  function misbehave(wish: Misbehaviour): void {
    faults.set(wish);
    for (const connection of connections) {
      if (wish.kick !== undefined) connection.kick(wish.kick);
      if (wish.drop || wish.offline) connection.drop();
    }
  }

  function answer(connection: Connection, name: string, payload: unknown): Reply {
    if (faults.refuseReconnect && name === route.reconnect) return { code: code.FAIL };
    const answered = reply(handlers, name, { payload, connection, world }, log);
    onHandled?.(name);
    return answered;
  }

  function connect(socket: WebSocket): void {
    const connection = new Connection(socket, answer, faults, log);
    connections.add(connection);
    socket.on('close', () => {
      connections.delete(connection);
      world.leave(connection);
      if (!world.visitors.size) rest(world);
    });
  }

  const serve: RequestListener = (request, response) => answerHttp(request, response, { world, page, misbehave });
  const http = createServer(serve);
  const verifyClient = ({ origin }: { origin?: string }) => !faults.offline && isOwnPage(origin);
  new WebSocketServer({ server: http, maxPayload: LARGEST_REQUEST, verifyClient }).on('connection', connect);
  await listen(http, port);
  const servers = [http];
  if (sidePort !== undefined) servers.push(await listen(createServer(serve), sidePort));
  world.connector = { host: HOST, port: (http.address() as AddressInfo).port };

  async function close(): Promise<void> {
    for (const connection of connections) connection.drop();
    for (const server of servers) server.closeAllConnections();
    await Promise.all(servers.map((server) => new Promise((done) => server.close(done))));
    table.clear();
  }

  function useHandlers(others: Handlers): void {
    handlers = others;
  }

  return { ...world.connector, world, misbehave, useHandlers, close };
}

function listen(server: Server, port: number): Promise<Server> {
  return new Promise((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, HOST, () => resolve(server));
  });
}
