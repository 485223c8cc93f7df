/**
 * The websocket client of the game servers: handshake, heartbeat, requests with their responses, pushes, kicks.
 * The request layer owns the only one and starts it afresh for each connection.
 *
 * @namespace pomelo
 */
import { steadyClock } from '#engine/clock';
import { code } from '#framework/code';
import { getErrorString } from '#framework/debug/errors';
import { addRecv, addSend, DBG_NETFLOW } from '#framework/debug/netflow';
import { error, log, warn } from '#framework/log';
import { parseJson, recordOf } from './body.ts';
import { Link, type LinkOwner } from './link.ts';
import { Message, type MessageRecord, MessageType } from './message.ts';
import { HEADER_SIZE, type PackageRecord, PackageType } from './package.ts';

/** What a response or a push carries, as it came: no field is sure to be there or to have its type. */
export type Payload = Record<string, unknown>;

type InitCallback = (accepted: boolean, user?: unknown) => void;
type Handler = (payload: Payload) => void;
type PushHandler = (route: string | undefined, payload: Payload) => void;

const JS_WS_CLIENT_TYPE = 'js-websocket';
const JS_WS_CLIENT_VERSION = '0.0.1';
const HANDSHAKE = JSON.stringify({ sys: { type: JS_WS_CLIENT_TYPE, version: JS_WS_CLIENT_VERSION }, user: {} });

/** What the server says to the handshake; only `RES_OK` accepts the client. */
export const RES_OK = 200;
export const RES_FAIL = 500;
export const RES_OLD_CLIENT = 501;

export class Client extends EventTarget implements LinkOwner {
  static readonly EVENT_CONNECT = 'pomeloEventConnect';
  static readonly EVENT_CLOSE = 'pomeloEventClose';
  static readonly EVENT_ERROR = 'pomeloEventError';
  /** a MessageEvent whose data is the reason, when the server gave one */
  static readonly EVENT_KICK = 'pomeloEventKick';
  static readonly TYPE_BINARY = 'hybridconnector';
  static readonly TYPE_JSON = 'sioconnector';

  /** Shared and never set back, so that a late answer cannot meet the callback of a newer request. */
  static _reqId = 0;

  private link?: Link;
  private messages = new Message();
  private _initCb?: InitCallback;
  private _connecting = false;
  private _handlers = new Map<number, Handler>();
  private _handler_routes = new Map<number, string>();
  private _ons = new Map<string, Handler>();
  private _on_all?: PushHandler;
  private _disconnect_flag = false;
  private _heartTimer?: number;
  private _proc_ls: (() => void)[] = [];

  get connected(): boolean {
    return this.link?.connected ?? false;
  }

  /**
   * Starts a connection in place of any earlier one. The callback hears once whether the server accepted it; an attempt
   * that is itself replaced by another, or ended by `disconnect`, is forgotten.
   */
  init(params: { host: string; port: number | string; type?: string }, callback?: InitCallback): void {
    if (params.type === Client.TYPE_JSON) throw new Error('暂不支持JSON版本的通讯协议');
    this.disconnect();
    this.messages = new Message();
    this._initCb = callback;
    this._connecting = true;
    this.link = new Link(this);
    this.link.initWebSocket(params.host, params.port);
  }

  /** The callback gets the response; one that never comes ends with `EVENT_CLOSE`, `EVENT_KICK` or `disconnect`. */
  request(route: string, payload: object | undefined, callback: Handler): void {
    const { link } = this;
    if (!link?.connected) {
      error('Socket is not connected.');
      callback({ code: code.BAD_NETWORK });
      return;
    }
    const id = ++Client._reqId;
    const message = this.messages.packRequest(id, route, payload ?? {});
    if (!message) {
      callback({ code: code.FAIL });
      return;
    }
    const bytes = link.packages.packData(message);
    this._handlers.set(id, callback);
    this._handler_routes.set(id, route);
    if (DBG_NETFLOW) addSend(route, message.length);
    link.send(bytes);
  }

  /** A request without an answer. */
  notify(route: string, payload?: object): void {
    const { link } = this;
    if (!link?.connected) {
      error('Socket is not connected.');
      return;
    }
    const message = this.messages.packNotify(route, payload ?? {});
    if (!message) return;
    if (DBG_NETFLOW) addSend(route, message.length);
    link.send(link.packages.packData(message));
  }

  /** Sets the handler of a route's pushes. The one of `*` gets every push, with its route. */
  on(route: '*', handler: PushHandler): void;
  on(route: string, handler: Handler): void;
  on(route: string, handler: PushHandler & Handler): void {
    if (route === '*') this._on_all = handler;
    else this._ons.set(route, handler);
  }

  /** Ends the connection without an event; whoever waits for a response is forgotten. */
  disconnect(): void {
    this.link?.close();
    this.link = undefined;
    this._handlers.clear();
    this._handler_routes.clear();
    this._proc_ls = [];
    this._disconnect_flag = false;
    this.stop_heartbeat();
  }

  stop_heartbeat(): void {
    steadyClock.clearTimer(this._heartTimer);
    this._heartTimer = undefined;
  }

  onConnect(): void {
    log('** socket connected');
    log('** send handshake');
    this.control(PackageType.Handshake, HANDSHAKE);
    this.dispatchEvent(new Event(Client.EVENT_CONNECT));
  }

  onClose(): void {
    log('** connection closed');
    this.end(Client.EVENT_CLOSE);
  }

  /** An open connection that fails is closed too: whoever waits for an answer must hear of it. */
  onError(): void {
    log('** connection error');
    const wasOpen = !this._connecting;
    this.end(Client.EVENT_ERROR);
    if (wasOpen) this.dispatchEvent(new Event(Client.EVENT_CLOSE));
  }

  processPackage(received: PackageRecord): void {
    if (received.type === PackageType.Handshake) this.onHandshake(received);
    else if (received.type === PackageType.Data) this.onData(received);
    else if (received.type === PackageType.Kick) this.onKick(received);
  }

  /** Delivers what the packages brought, unless a handler ends the connection or starts another. */
  onPass(): void {
    const { link, _proc_ls: results } = this;
    this._proc_ls = [];
    for (const deliver of results) {
      try {
        deliver();
      } catch (failure) {
        error(getErrorString(failure));
      }
      if (link !== this.link) return;
    }
    if (this._disconnect_flag) this.drop();
  }

  private onHandshake({ body = '', length }: PackageRecord): void {
    if (DBG_NETFLOW) addRecv('handshake', length + HEADER_SIZE);
    const reply = recordOf(parseJson(body));
    if (reply?.code !== RES_OK) {
      if (reply) error('handshake failure:', reply.code);
      else error(`wrong handshake json:\n${body}`);
      this.refuse();
      return;
    }
    this.control(PackageType.HandshakeAck);
    if (!this.connected) return;
    const sys = recordOf(reply.sys);
    this.startHeartbeat(Number(sys?.heartbeat));
    this.messages.setRouteCompress(recordOf(sys?.dict));
    log('** handshake ok');
    this._proc_ls.push(() => this.endHandshake(true, reply.user));
  }

  private refuse(): void {
    if (this._connecting) this._disconnect_flag = true;
    else this.fail();
  }

  private endHandshake(accepted: boolean, user?: unknown): void {
    const callback = this._initCb;
    this._initCb = undefined;
    this._connecting = false;
    callback?.(accepted, user);
  }

  private startHeartbeat(seconds: number): void {
    if (!(seconds > 0)) return;
    log('heartbeat interval =', seconds);
    this._heartTimer ??= steadyClock.setInterval(this.onHeartbeat, this, seconds * 1000);
  }

  private onHeartbeat(): void {
    this.control(PackageType.Heartbeat);
  }

  private onData({ offset = 0, length }: PackageRecord): void {
    const message = this.link && this.messages.unpack(this.link.buffer, offset, length);
    if (!message) {
      // whom it was meant for cannot be known, so everybody who waits has to hear of it
      error('broken message');
      this.fail();
    } else if (message.type === MessageType.Response) this.onResponse(message, length + HEADER_SIZE);
    else if (message.type === MessageType.Push) this.onPush(message, length + HEADER_SIZE);
    else error('unexpected message type:', message.type);
  }

  private onResponse(message: MessageRecord, size: number): void {
    const id = message.msgID ?? 0;
    if (!this._handlers.has(id)) {
      error('unexpected response:', id);
      return;
    }
    if (DBG_NETFLOW) addRecv(this._handler_routes.get(id) ?? '', size);
    this._proc_ls.push(() => {
      const callback = this._handlers.get(id);
      this._handlers.delete(id);
      this._handler_routes.delete(id);
      callback?.(payloadOf(message));
    });
  }

  private onPush(message: MessageRecord, size: number): void {
    const { route } = message;
    log('push:', route);
    if (DBG_NETFLOW) addRecv(route ?? '', size);
    if (!message.body) return;
    this._proc_ls.push(() => {
      const payload = payloadOf(message);
      const handler = route === undefined ? undefined : this._ons.get(route);
      handler?.(payload);
      this._on_all?.(route, payload);
      if (!handler && !this._on_all) warn('no handler for notify:', route);
    });
  }

  private onKick({ body = '' }: PackageRecord): void {
    this._disconnect_flag = true;
    const reason = recordOf(parseJson(body))?.reason;
    warn('remote kicked gracefully :), reason=', reason);
    this.dispatchEvent(new MessageEvent(Client.EVENT_KICK, { data: reason }));
  }

  /** What the server sends makes no sense: the connection ends, after what came before has been delivered. */
  private fail(): void {
    this._proc_ls.push(() => this.onError());
  }

  private drop(): void {
    this.disconnect();
    if (this._connecting) this.endHandshake(false);
  }

  private end(event: string): void {
    this.drop();
    this.dispatchEvent(new Event(event));
  }

  private control(type: PackageType, text?: string): void {
    if (this.link) this.link.send(this.link.packages.packControl(type, text));
  }
}

/** What arrived without a readable payload counts as a failed reply. */
function payloadOf(message: MessageRecord): Payload {
  return recordOf(message.msg) ?? { code: code.DECODE_ERROR };
}
