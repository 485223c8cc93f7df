/**
 * The one road between the features and the game server. Whoever asks hears once: the server's reply, or the code of
 * what kept it from coming. No request is ever repeated.
 *
 * @namespace kstd
 */
import { clock, steadyClock } from '#engine/clock';
import { code } from '#framework/code';
import { config } from '#framework/config';
import { def } from '#framework/def';
import { dispatchEvent } from '#framework/events';
import { evtd } from '#framework/evtd';
import { noop, OK } from '#framework/helpers/shared';
import { log } from '#framework/log';
import { tURL } from '#framework/plat/addresses';
import type { Ask, Route } from '#framework/protocol';
import type { RemoteObject } from '#framework/remote';
import { attempt } from '../attempt.ts';
import { type Answer, type Reply, type ReplyTo, replyError } from '../reply.ts';
import { route as routes } from '../route.ts';
import { Client, type Payload } from '../wire/client.ts';
import { Http } from './http.ts';
import { ReplyRoad } from './replyRoad.ts';
import { logReply, logRequest } from './requestLog.ts';
import { Spacing } from './spacing.ts';
import { Waiters } from './waiters.ts';
import { WaitIndication } from './waitIndication.ts';

/** What the login agent knows of the player. */
export interface Session {
  /** the server has accepted the login on this connection */
  readonly isAuthenticated: boolean;
  /** the player is in the game, though his connection may be lost */
  readonly gameHasLoggedIn: boolean;
  /** gives up this connection for a new one */
  reconnectGame?(): void;
}

interface Pending {
  /** none for a stub's */
  number?: number;
  route: string;
  call: Answer<never>;
  self: unknown;
  /** ends a connection that says nothing, before the game */
  limit?: number;
}

type Stub = (payload: object) => Payload;

const STUB_DELAY = 150;

/** Raises the client's close and kick events again: `Client.EVENT_CLOSE`, `Client.EVENT_KICK` with the reason. */
export class Network extends EventTarget {
  session: Session = { isAuthenticated: false, gameHasLoggedIn: false };
  readonly waiters = new Waiters();

  private readonly client = new Client();
  private readonly road = new ReplyRoad(() => this.session.gameHasLoggedIn);
  private readonly wait = new WaitIndication(this.waiters);
  private readonly requests = new Spacing();
  private readonly http = new Http();
  private _connected = false;
  private connecting?: (result: Reply) => unknown;
  private _requestCounter = 0;
  /** in the order of their numbers */
  private _pendingRequestHandlers = new Set<Pending>();
  /** by route, handlers of its pushes */
  private readonly _onHandler = new Map<string, (body: Payload) => unknown>();
  private _stubMap: Record<string, Stub | undefined> = Object.create(null);

  constructor() {
    super();
    this.client.on('*', (route, body) => this.onPush(route, body));
    this.client.addEventListener(Client.EVENT_CLOSE, () => this.onClose());
    this.client.addEventListener(Client.EVENT_KICK, (event) => this.onKick((event as MessageEvent).data));
  }

  get connected(): boolean {
    return this._connected;
  }

  /** Opens a connection in place of any other. */
  connect(host: string, port: number | string, callback: Answer = noop, self?: unknown): void {
    this.disconnect();
    const connecting = (result: Reply) => callback.call(self, result);
    this.connecting = connecting;
    this.client.init({ host: tURL(host, 'ws'), port }, (accepted) => {
      if (this.connecting !== connecting) return;
      this.connecting = undefined;
      this._connected = accepted;
      if (accepted) log('** network connected');
      connecting(accepted ? OK : replyError(code.BAD_NETWORK));
    });
  }

  /** Ends the connection without an event. Whoever waits hears that it is closed, and nobody else does. */
  disconnect(): void {
    const { connecting } = this;
    this.connecting = undefined;
    this._connected = false;
    this.client.disconnect();
    this.wait.end();
    this.letGo();
    connecting?.(replyError(code.BAD_NETWORK));
  }

  /** Requests leave one after another, with a pause between them. */
  request<R extends Route>(route: R, payload: Ask<R>, callback: Answer<ReplyTo<R>> = noop, self?: unknown): void {
    this.requests.run(() => this.doRequest(payload, { route, call: callback, self }));
  }

  private doRequest(payload: object, pending: Pending): void {
    const { route } = pending;
    const stub = config.debug ? this._stubMap[route] : undefined;
    if (stub) {
      logRequest('REQUEST(stub)', route, payload);
      clock.setTimeout(() => this.onResponse(stub(payload), pending), null, STUB_DELAY);
    } else if (!this.session.isAuthenticated && !routes.NonAuthRoutes.includes(route)) {
      logRequest('NOT_AUTH', route, payload);
      answer(pending, replyError(code.UNAUTH_STATE));
    } else if (!this._connected) {
      logRequest('BAD_NETWORK', route, payload);
      answer(pending, replyError(code.BAD_NETWORK));
    } else if (!this.client.connected) {
      // kicked, and not disconnected yet
      answer(pending, replyError(code.NETWORK_CLOSED));
    } else {
      this.send(payload, pending);
    }
  }

  private send(payload: object, pending: Pending): void {
    const { route } = pending;
    pending.number = ++this._requestCounter;
    this._pendingRequestHandlers.add(pending);
    this.wait.onRequest();
    if (!this.session.gameHasLoggedIn) {
      // in the game the player is offered to reconnect; here he would look at the wait widget for ever
      pending.limit = steadyClock.setTimeout(this.giveUp, this, def.NETWORK_TIME_OUT);
    }
    logRequest(`REQUEST(${pending.number})`, route, payload);
    this.client.request(route, payload, (reply) => {
      this.wait.onReply();
      steadyClock.clearTimer(pending.limit);
      this._pendingRequestHandlers.delete(pending);
      this.onResponse(reply, pending);
    });
  }

  private onResponse(reply: Payload, pending: Pending): void {
    logReply(`RESPONSE(${pending.number ?? 'stub'})`, reply);
    const hasArrived = this.road.travel(reply, () => this.isExpected(pending) && answer(pending, reply));
    if (hasArrived) this.checkCode(reply);
  }

  /** What the game asked is of no use to anybody once the player has left it. */
  private isExpected({ number, route }: Pending): boolean {
    return number === undefined || this.session.gameHasLoggedIn || routes.NonAuthRoutes.includes(route);
  }

  private checkCode(reply: Payload): void {
    if (reply.code === code.REMOTE_SESSION_TIMEOUT) {
      this.dispatchEvent(new MessageEvent(Client.EVENT_KICK));
      this.disconnect();
    } else if (reply.code !== code.OK) {
      dispatchEvent(evtd.ERROR, reply.code, reply.detail || reply.reason, reply.subCode);
    }
  }

  private onPush(route: string | undefined, body: Payload): void {
    logReply(`PUSH ${route}`, body);
    const handler = this._onHandler.get(route ?? '');
    if (handler) attempt(() => handler(body));
    this.road.travel(body);
  }

  /** Called once a second, it takes the player to a new connection when a reply is too late. No timer does so. */
  onTimeOut(): void {
    if (!this.wait.tick()) return;
    log('请求超25s');
    this.session.reconnectGame?.();
  }

  private giveUp(): void {
    this.client.disconnect();
    this.onClose();
  }

  private onClose(): void {
    this._connected = false;
    this.wait.end();
    for (const pending of this.takePending()) {
      attempt(() => this.onResponse(replyError(code.NETWORK_CLOSED), pending));
    }
    this.dispatchEvent(new Event(Client.EVENT_CLOSE));
  }

  private onKick(reason: unknown): void {
    this.dispatchEvent(new MessageEvent(Client.EVENT_KICK, { data: reason }));
    // what the server sent before the kick still arrives; then nothing does any more
    clock.callLater(() => {
      if (this.client.connected) return;
      this.wait.end();
      this.letGo();
    });
  }

  private letGo(): void {
    for (const pending of this.takePending()) answer(pending, replyError(code.NETWORK_CLOSED));
  }

  private takePending(): Set<Pending> {
    const pending = this._pendingRequestHandlers;
    this._pendingRequestHandlers = new Set();
    for (const { limit } of pending) steadyClock.clearTimer(limit);
    return pending;
  }

  /** Each field of replies and pushes has one handler: it gets the field's value, after the request's callback. */
  setPostHandler<V>(field: string, handler: (value: V) => unknown, self?: unknown): void {
    this.road._postHandlerList.set(field, [handler, self]);
  }

  removePostHandler(field: string): void {
    this.road._postHandlerList.delete(field);
  }

  /** It gets the whole reply, before anything else does. */
  setPreHandler(field: string, handler: Answer<Payload>, self?: unknown): void {
    this.road._preHandlerList.set(field, [handler, self]);
  }

  removePreHandler(field: string): void {
    this.road._preHandlerList.delete(field);
  }

  /** The player's document is as old as the login: this is what the server has changed while everything was loading. */
  catchUp(document: RemoteObject): void {
    this.road.catchUp(document);
  }

  /** Hears the pushes of a route before anybody else does, on every connection until the logout. */
  on(route: string, handler: (body: Payload) => unknown, self?: unknown): void {
    this._onHandler.set(route, (body) => handler.call(self, body));
  }

  /** In debug builds these functions answer for the server, by route. */
  setStub(stubs: Record<string, Stub>): void {
    Object.assign(this._stubMap, stubs);
  }

  httpPost<R>(url: string, payload: unknown, callback: Answer<R | null>): void {
    this.http.post(url, payload, callback);
  }

  httpGet(url: string, callback: Answer<string | null>): void {
    this.http.get(url, callback);
  }

  /** At logout: forgets all handlers, whoever waits and what has not been sent yet. */
  reset(): void {
    for (const pending of this.takePending()) pending.call = noop;
    this._requestCounter = 0;
    this.road.clear();
    this._onHandler.clear();
    this.requests.clear();
    this.http.clear();
  }
}

function answer({ call, self }: Pending, reply: Payload): true {
  attempt(() => call.call(self, reply as never));
  return true;
}

let instance: Network | undefined;

export function getNetwork(): Network {
  instance ??= new Network();
  return instance;
}
