/** What the client fetches over HTTP: other players' records, remote configuration, the built page. */
import { createReadStream, statSync } from 'node:fs';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname, join, normalize } from 'node:path';
import { pipeline } from 'node:stream';
import { createGzip } from 'node:zlib';
import { config } from '#framework/config';
import { def } from '#framework/def';
import { parseJson, recordOf } from '#net/wire/body';
import { cachingOf } from './caching.ts';
import { listOf, oneOf, text, wrongField } from './checks.ts';
import { type Misbehaviour, wishes } from './faults.ts';
import { guildIdOf } from './guilds/guilds.ts';
import { isOwnPage } from './ownPage.ts';
import { publisherFile } from './publisher/files.ts';
import { answerPublisher } from './publisher/service.ts';
import { basicRecord, embattleRecord } from './records.ts';
import type { Player, World } from './world.ts';

/**
 * Handlers get everything they need through this object. Without `page`, a GET that no earlier
 * branch of `route` answers ends in 404.
 */
export interface Side {
  world: World;
  page?: string;
  misbehave(wish: Misbehaviour): void;
}

type Payload = Record<string, unknown>;

const LONGEST_BODY = 1_000_000;
/** Above it a publisher offers more ways to pay than his host's own store. */
const STORE_LEVEL = 30;
/**
 * An extension that is missing here is sent as `application/octet-stream`, which `ZIPPED` does not
 * match, so such a file goes out unpacked.
 */
const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript',
  '.css': 'text/css',
  '.json': 'application/json',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.webp': 'image/webp',
  '.jpg': 'image/jpeg',
  '.mp3': 'audio/mpeg',
  '.ttf': 'font/ttf',
  '.woff2': 'font/woff2',
};

/** Pictures and sounds are packed already. */
const ZIPPED = /^text|javascript|json|svg|ttf/;

/**
 * Only these two types pass the check, so `/userinfo` may treat whatever is not `USER_BASIC` as
 * `USER_EMBATTLE`.
 */
const queryUser = { uids: listOf(text), type: oneOf(def.USER_BASIC, def.USER_EMBATTLE) };

/** What others post belongs to the publishers' account service. */
const posts: Record<string, (payload: Payload, side: Side) => Payload | undefined> = {
  '/userinfo'(payload, { world }) {
    if (wrongField(queryUser, payload)) return undefined;
    const recordOfPlayer = payload.type === def.USER_BASIC ? basicRecord : embattleRecord;
    const players = (payload.uids as string[]).map((uid) => world.players.get(uid));
    const tell = (player: Player) => ({ ...recordOfPlayer(player, world.now()), guildId: guildIdOf(world, player) });
    // The list keeps the order and length of `uids`: for a known player and an unknown one it is
    // `[record, null]`, so the client can match answers by place.
    return { users: players.map((player) => (player ? tell(player) : null)) };
  },
  '/misbehave'(payload, { misbehave }) {
    if (wrongField(wishes, payload)) return undefined;
    misbehave(payload);
    return {};
  },
};

/** The client's page may come from another port of this machine, so every answer is open to it. */
export function answerHttp(request: IncomingMessage, response: ServerResponse, side: Side): void {
  // This comes before the header below, because `*` would let a page from anywhere read the
  // answer.
  if (!isOwnPage(request.headers.origin)) {
    response.writeHead(403).end();
    return;
  }
  response.setHeader('Access-Control-Allow-Origin', '*');
  // `route` is async, so whatever throws in it, such as a broken percent sequence in
  // `decodeURIComponent`, arrives here as a rejection and becomes 400.
  route(request, response, side).catch(() => response.writeHead(400).end());
}

async function route(request: IncomingMessage, response: ServerResponse, side: Side): Promise<void> {
  // `request.url` holds just path and query, and `URL` needs a base to parse them; the host given
  // here is not used.
  const address = new URL(request.url ?? '/', 'http://localhost');
  const { pathname } = address;
  if (request.method === 'POST') {
    const body = await bodyOf(request);
    const payload = recordOf(parseJson(body));
    const post = Object.hasOwn(posts, pathname) ? posts[pathname] : answerPublisher;
    // A body that is no record skips the handler. An empty object still counts as an answer, so
    // the `{}` of `/misbehave` gives 200, while `undefined` gives 400 with code 1.
    const answer = payload && post(payload, side, pathname);
    sendJson(response, answer ? 200 : 400, answer ?? { code: 1 });
  } else if (pathname === '/config.json') {
    sendJson(response, 200, { version: config.version });
  } else if (pathname === '/config2.json') {
    sendJson(response, 200, { level: STORE_LEVEL });
  } else if (pathname === '/serverConfig.json') {
    // Built from the Host header, so the client asks for players at the same host and port by
    // which it came.
    sendJson(response, 200, { queryUsers: [`http://${request.headers.host}/userinfo`] });
  } else {
    // The publisher's files go first and see the whole address with its query; the built page gets
    // only the path.
    const file = publisherFile(side.world, address);
    if (file) sendJson(response, 200, file);
    else sendFile(request, response, pathname, side.page);
  }
}

async function bodyOf(request: IncomingMessage): Promise<string> {
  const chunks: Buffer[] = [];
  let length = 0;
  for await (const chunk of request) {
    // Counted in bytes and before the chunk is kept, so `chunks` never holds more than
    // `LONGEST_BODY`.
    length += chunk.length;
    if (length > LONGEST_BODY) return '';
    chunks.push(chunk);
  }
  // Joined before decoding, since a character of several bytes may be split between two chunks.
  return Buffer.concat(chunks).toString();
}

function sendJson(response: ServerResponse, status: number, value: unknown): void {
  response.writeHead(status, { 'Content-Type': 'application/json' }).end(JSON.stringify(value));
}

/** A file of the built page, zipped like by any web server; an absolute path cannot climb out of its folder. */
function sendFile(request: IncomingMessage, response: ServerResponse, pathname: string, page?: string): void {
  // Decoding has to precede `normalize`: `/..%2Fa` becomes `/../a` and then `/a`.
  const path = normalize(`/${decodeURIComponent(pathname)}`);
  const file = page && join(page, path.endsWith('/') ? `${path}index.html` : path);
  if (!file || !statSync(file, { throwIfNoEntry: false })?.isFile()) {
    response.writeHead(404).end();
    return;
  }
  const type = TYPES[extname(file)] ?? 'application/octet-stream';
  response.setHeader('Content-Type', type);
  response.setHeader('Cache-Control', cachingOf(file));
  // The template turns a missing header into the text `undefined`, which does not match, so the
  // file is sent plain.
  const isZipped = ZIPPED.test(type) && /\bgzip\b/.test(`${request.headers['accept-encoding']}`);
  if (isZipped) response.setHeader('Content-Encoding', 'gzip');
  const steps = isZipped ? [createGzip(), response] : [response];
  pipeline([createReadStream(file), ...steps], () => {}); // who leaves early misses the end
}
