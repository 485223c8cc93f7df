/**
 * The road from the start of the client into the game, and what keeps the player there: reconnects after a lost
 * connection, kicks, logouts.
 *
 * @namespace com
 */
import { code } from '#framework/code';
import { config } from '#framework/config';
import { dispatchEvent, when } from '#framework/events';
import { evtd } from '#framework/evtd';
import { noop, OK } from '#framework/helpers/shared';
import { error } from '#framework/log';
import { query } from '#framework/query';
import { OneSecond } from '#framework/time/serverTime';
import { channelSdk, RecordStep } from './channelSdk.ts';
import { Account } from './login/account.ts';
import { Connector } from './login/connector.ts';
import type { Effort } from './login/effort.ts';
import { realmListData } from './login/loginData.ts';
import { PlayerReports } from './login/playerReports.ts';
import { Recovery } from './login/recovery.ts';
import { SdkStart } from './login/sdkStart.ts';
import { askServerTime } from './login/serverClock.ts';
import { TimerSlot } from './login/timerSlot.ts';
import { network } from './network.ts';
import { alertDisconnect } from './ports.ts';
import { type Answer, type Reply, replyError } from './reply.ts';
import { route } from './route.ts';
import { Client } from './wire/client.ts';

declare module '#framework/protocol' {
  interface Requests {
    'gate.handler.queryEntry': {
      ask: object;
      reply: { host?: string; port?: number; serverTime?: number; timeZone?: number };
    };
    'connector.handler.queryServer': { ask: Credentials; reply: { servers?: unknown; accounts?: unknown } };
    'connector.handler.login': { ask: Credentials; reply: { init?: unknown } };
    'connector.handler.reconnect': { ask: Credentials; reply: object };
  }

  /** What the account's own service knows of it. */
  interface Credentials {
    zone?: string | number;
  }
}

const CONNECT_DELAY = 3000;

/** The realm may be entered later, on the same connection. */
const LATER: readonly number[] = [code.REMOTE_NO_SERVER, code.REQUEST_TOO_FREQUENTLY, code.REQUEST_FORBIN];

/** @namespace global */
export class LoginAgent extends PlayerReports {
  /** there is a connection to the connector */
  isConnected = false;
  /** the player is in the game, though his connection may be lost */
  gameHasLoggedIn = false;
  /** the server has accepted the login, or the reconnect, on this connection */
  isAuthenticated = false;
  /** the realm of the last login */
  zone?: string | number;

  isPreload = false;
  private preloaded?: Reply;
  private preloadCall?: Answer;
  private readonly listening = new AbortController();
  private readonly account = new Account();
  private readonly sdk = new SdkStart(() => this.followSdk());
  private readonly slot = new TimerSlot();
  private readonly connector = new Connector(this.sdk, this.slot);
  private readonly recovery = new Recovery(
    this.slot,
    (done) => this.reconnect(done),
    () => this.connector.isBusy,
  );

  constructor() {
    super();
    network.session = this;
    const { signal } = this.listening;
    network.addEventListener(Client.EVENT_CLOSE, () => this.onLostConnection(), { signal });
    const onKick = (event: Event) => this.onKickConnection((event as MessageEvent).data);
    network.addEventListener(Client.EVENT_KICK, onKick, { signal });
  }

  /** For tests: a client has one agent as long as it runs. */
  end(): void {
    this.disconnect();
    this.listening.abort();
  }

  /** The account may enter realms that are closed to others. */
  get isWhiteList(): boolean {
    return Boolean(this.account.data?.white);
  }

  // Into the game

  /** To where the login begins. A connection that is open is ended, and after `delay` there is a new one. */
  connect(cb: Answer = noop, delay = CONNECT_DELAY): void {
    const isOpen = network.connected;
    if (isOpen) this.disconnect();
    this.open(isOpen ? delay : 0, cb, (effort) => effort.end(OK));
  }

  private open(pause: number, cb: Answer, next: (effort: Effort) => unknown): void {
    this.connector.open(pause, cb, (effort) => {
      this.isConnected = true;
      next(effort);
    });
  }

  /** The reply has the realms, and the roles that the account has there. */
  queryServerList(cb: Answer = noop): void {
    if (!this.isConnected) {
      error('LoginAgent.queryServerList: connector not connected.');
      return;
    }
    this.account.login((result) => {
      const { data } = this.account;
      if (result.code) return cb(result);
      if (!data) return cb(replyError(code.BAD_NETWORK));
      network.request(route.queryServer, Object.assign(data, realmListData()), (reply: Reply) => {
        if (!reply.code && config.useSdk) channelSdk().recordStep(RecordStep.queryServerList);
        cb(reply);
      });
    });
  }

  /** Into a realm. The reply has the player's document. */
  login(zone: string | number, cb: Answer = noop): void {
    if (!this.isConnected) {
      error('LoginAgent.login: connector not connected');
      return;
    }
    this.zone = zone;
    this.account.login((result) => {
      if (query.testServer) Object.assign(config, { debug: true, withConsole: true });
      if (result.code) return cb(result);
      network.request(route.login, Object.assign(this.account.data ?? {}, { zone }), (reply: Reply) => {
        if (!reply.code) {
          this.gameHasLoggedIn = true;
          this.isAuthenticated = true;
        } else if (!LATER.includes(reply.code)) this.disconnect();
        cb(reply);
      });
    });
  }

  /** Fetches the realm list while the player still looks at something else. */
  preload(): void {
    if (this.isPreload) return;
    this.isPreload = true;
    const keep = (reply: Reply) => {
      if (!this.isPreload) return;
      this.preloaded = reply;
      this.preloadCall?.(reply);
    };
    this.connect((result) => (result.code ? keep(result) : this.queryServerList(keep)));
  }

  /** The realm list, or what has kept it from coming, now or when it is known. */
  onPreload(cb: Answer): void {
    if (this.preloaded) cb(this.preloaded);
    else this.preloadCall = cb;
  }

  clearPreload(): void {
    this.isPreload = false;
    this.preloaded = undefined;
    this.preloadCall = undefined;
  }

  // Back into the game

  /** For a player who is in the game. */
  reconnect(cb: Answer = noop): void {
    if (this.gameHasLoggedIn) {
      this.renew(CONNECT_DELAY, cb);
    } else {
      error('LoginAgent.reconnect: not authenticated');
      this.alertDisconnect();
    }
  }

  connectGame(cb: Answer = noop): void {
    this.renew(0, cb);
  }

  /** The player himself wants it, because nothing moves any more. */
  reconnectGame(cb: Answer = noop): void {
    if (!this.gameHasLoggedIn) {
      cb(replyError(code.UNAUTH_STATE)); // kicked while the player read the offer
      return;
    }
    network.waiters.showAgain(); // the wait widget has made him the offer
    this.recovery.stop();
    this.renew(OneSecond, (reply) => {
      if (reply.code && this.gameHasLoggedIn && !this.connector.isBusy) this.recovery.start();
      cb(reply);
    });
  }

  /** The lost connection is needed, though the tries for it may have ended. "reconnSuccess" tells when it is back. */
  recover(): void {
    this.recovery.start();
  }

  /** Ends an open connection, but not the session, and takes that to a new one. */
  private renew(pause: number, cb: Answer): void {
    const isOpen = network.connected;
    network.waiters.add();
    if (isOpen) {
      this.isConnected = false;
      this.isAuthenticated = false;
      network.disconnect();
    }
    const onEnd = (reply: Reply) => {
      network.waiters.remove();
      cb(reply);
    };
    this.open(isOpen ? pause : 0, onEnd, (effort) => this.resume(effort));
  }

  private resume(effort: Effort): void {
    const onReply = (reply: Reply) => {
      // the connection was lost again: that is no refusal
      if (reply.code && reply.code !== code.NETWORK_CLOSED) return this.onRefused(effort, reply);
      if (!reply.code) {
        this.isAuthenticated = true;
        askServerTime(); // who was away may have slept, or set his clock
        dispatchEvent(evtd.RECONN_SUCCESS);
      }
      effort.end(reply);
    };
    const onAccount = (result: Reply) => {
      if (result.code) this.onRefused(effort, result);
      else network.request(route.reconnect, this.account.data ?? {}, effort.step(onReply));
    };
    this.account.login(effort.step(onAccount));
  }

  private onRefused(effort: Effort, reply: Reply): void {
    effort.end(reply);
    if (!this.gameHasLoggedIn) return; // who waited has logged out
    this.disconnect();
    this.alertDisconnect();
  }

  private onLostConnection(): void {
    if (!this.isConnected) return;
    this.isConnected = false;
    this.isAuthenticated = false;
    if (this.gameHasLoggedIn) this.recovery.start();
  }

  // Out of the game

  private onKickConnection(reason: unknown): void {
    this.endSession();
    dispatchEvent(evtd.ERROR, reason === 'rec' ? code.RELOGIN : code.REMOTE_KICK);
  }

  private disconnect(): void {
    this.endSession();
    network.disconnect();
  }

  private endSession(): void {
    this.isConnected = false;
    this.isAuthenticated = false;
    this.gameHasLoggedIn = false;
    this.account.forget();
    this.recovery.stop();
    this.connector.end();
  }

  logout(cb: Answer = noop): void {
    this.disconnect();
    this.account.isLoggedOut = false; // the login screen that follows asks the channel anew
    cb(OK);
  }

  /** Says that the connection is gone for good; the player can only begin anew. */
  alertDisconnect(): void {
    alertDisconnect(() => dispatchEvent(evtd.DO_LOGOUT));
  }

  // The account

  /** The player has typed an account id, in a build without the channel SDK. */
  useAccount(id: string, password?: string): void {
    this.account.useAccount(id, password);
  }

  changeAccount(cb: Answer = noop): void {
    this.account.change(cb);
  }

  logoutSdk(cb: Answer = noop): void {
    this.account.logout(cb);
  }

  whenSdkInited(cb: (channel: string | undefined) => unknown): void {
    this.sdk.whenInited(cb);
  }

  /** The channel may log the account out, or change it, whenever it likes. */
  private followSdk(): void {
    channelSdk().set_be_logout_callback(() => this.onSdkLogout());
    channelSdk().set_switch_user_callback(() => this.onSdkSwitchUser());
  }

  onSdkLogout(): void {
    this.account.isLoggedOut = true;
    this.account.forget();
    this.gameHasLoggedIn = false;
    dispatchEvent(evtd.DO_LOGOUT);
  }

  onSdkSwitchUser(): void {
    this.account.isLoggedOut = false;
    dispatchEvent(evtd.DO_LOGOUT);
  }

  /** The next login asks the channel anew; the session goes on. */
  onSdkAccountChange(): void {
    this.account.data = undefined;
  }
}

let agent: LoginAgent | undefined;

export function getLoginAgent(): LoginAgent {
  agent ??= new LoginAgent();
  return agent;
}

/** Begins anew, for tests. */
export function resetLoginAgent(): void {
  agent?.end();
  agent = undefined;
}

when(evtd.RECONN, () => {
  getLoginAgent().reconnect((reply) => {
    if (reply.code) dispatchEvent(evtd.DO_LOGOUT);
  });
});
