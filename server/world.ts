/** Who plays: accounts and their players. They end with the process. */
import { deepCopy } from '#framework/helpers/records';
import type { PlayerDocument } from '#framework/protocol';
import { freshDocument } from './accounts/fresh.ts';
import { type ReadyRole, readyAccounts } from './accounts/ready.ts';
import { openTimeOf, realms } from './accounts/realms.ts';
import { beginActivity } from './calendar.ts';
import type { Connection } from './connection.ts';
import { record } from './document.ts';
import { anySeed, type Chance, chanceOf } from './fight/chance.ts';
import { type Person, personOf, roleOf } from './town/people.ts';

export interface Account {
  name: string;
  /** by realm id */
  players: Map<string, Player>;
}

export interface Player {
  document: PlayerDocument;
  /** settings that the client keeps here */
  userData: Record<string, unknown>;
  createTime: number;
  lastLogin: number;
  /** 0 while online */
  lastLogout: number;
  connection?: Connection;
  /** nobody plays him: he lives in the realm, and what he has stays as it is */
  person?: Person;
  /** the client's, "zh" for Chinese */
  language?: string;
  /** minutes from his device's clock to UTC */
  timeZone?: number;
}

export interface WorldOptions {
  /** the server's clock in milliseconds */
  now?: () => number;
  /** by account name; accounts without one are open */
  passwords?: Record<string, string>;
  /** changes each new player before he enters for the first time */
  welcome?: (document: PlayerDocument) => void;
  /** the people of the realms talk, call for help and are lucky by themselves; otherwise they only answer */
  isLively?: boolean;
  log?: (line: string) => void;
  /** games of luck draw the same each time */
  seed?: number;
  /** the day of the first realm as the server starts, from 1: what runs depends on it */
  day?: number;
  /** activities that begin today for everybody, whatever the calendar says */
  runs?: readonly number[];
}

const FIRST_NEW_ID = 200_001;

/** Whoever lives in a realm is there as soon as somebody asks for him. */
class Players extends Map<string, Player> {
  constructor(private readonly meet: (id: string) => Player | undefined) {
    super();
  }

  override get(id: string): Player | undefined {
    return super.get(id) ?? this.meet(id);
  }
}

export class World {
  readonly isLively: boolean;
  readonly started: number;
  readonly log: (line: string) => void;
  readonly chance: Chance;
  /** where the gate sends the clients */
  connector = { host: '', port: 0 };
  /** by user id */
  readonly players = new Players((id) => this.meet(id));
  /** who is connected */
  readonly visitors = new Set<Player>();
  private readonly accounts = new Map<string, Account>();
  private readonly passwords: Map<string, string>;
  private nextId = FIRST_NEW_ID;
  private readonly clock: () => number;
  private moment?: number;

  constructor(private readonly options: WorldOptions = {}) {
    const { now = Date.now, passwords = {}, day, isLively = false, log = console.warn, seed = anySeed() } = options;
    this.chance = chanceOf(seed);
    this.clock = now;
    this.started = now();
    this.isLively = isLively;
    this.log = log;
    this.passwords = new Map(Object.entries(passwords));
    const ready = Object.entries(readyAccounts(this.started, day));
    for (const [name, role] of ready) this.addPlayer(this.account(name), role);
  }

  readonly now = (): number => this.moment ?? this.clock();

  /** What happens in `run` is dated at that time. */
  at(time: number, run: () => void): void {
    this.moment = time;
    try {
      run();
    } finally {
      this.moment = undefined;
    }
  }

  /** Any name is an account; it is made on its first use. */
  account(name: string): Account {
    let account = this.accounts.get(name);
    if (!account) {
      account = { name, players: new Map() };
      this.accounts.set(name, account);
    }
    return account;
  }

  admits(name: string, password: string | undefined): boolean {
    return !this.passwords.has(name) || this.passwords.get(name) === password;
  }

  /** The account's player in a realm, made when there is none yet; undefined when there is no such realm. */
  playerOf(account: Account, sid: string): Player | undefined {
    if (!realms(this.now()).some((realm) => realm.sid === sid)) return undefined;
    const known = account.players.get(sid);
    if (known) return known;
    const openTime = openTimeOf(sid, this.started, this.options.day);
    const document = freshDocument(this.now(), String(this.nextId++), Number(sid), openTime);
    this.options.welcome?.(document);
    return this.addPlayer(account, { document, createTime: this.now() });
  }

  /** The player now plays here; wherever he played before, he is kicked, and what still comes from there is refused. */
  enter(player: Player, connection: Connection): void {
    const { connection: before } = player;
    if (before && before !== connection) {
      before.player = undefined;
      before.kick();
    }
    if (connection.player && connection.player !== player) this.leave(connection);
    player.connection = connection;
    this.visitors.add(player);
    player.lastLogin = this.now();
    player.lastLogout = 0;
    connection.player = player;
  }

  leave(connection: Connection): void {
    const { player } = connection;
    if (player?.connection !== connection) return;
    player.connection = undefined;
    this.visitors.delete(player);
    player.lastLogout = this.now();
  }

  /** Changes a player outside of a request of his own, and tells his client. */
  change(player: Player, edit: (document: PlayerDocument) => void, fields: Record<string, unknown> = {}): void {
    if (player.person) return;
    const { document, patch } = record(player.document);
    edit(document);
    player.connection?.push({ remote: patch(), ...fields });
  }

  private meet(id: string): Player | undefined {
    const person = personOf(id);
    if (!person) return undefined;
    const player = { ...playerOf(roleOf(person, this.now())), person };
    this.players.set(id, player);
    return player;
  }

  private addPlayer(account: Account, role: ReadyRole): Player {
    const player = playerOf(role);
    const { document } = player;
    for (const id of this.options.runs ?? []) beginActivity(document, id, this.now());
    this.players.set(document.userId, player);
    account.players.set(String(document.zoneId), player);
    return player;
  }
}

const playerOf = ({ document, createTime, userData = {} }: ReadyRole): Player => ({
  document: deepCopy(document),
  userData: deepCopy(userData),
  createTime,
  lastLogin: createTime,
  lastLogout: createTime,
});

const STATES = Symbol.for('states');

/**
 * What a feature keeps beside the documents: made on first use, gone with its owner (a world, an account, a player). The
 * owner holds it under a name, since the feature's module may be loaded anew meanwhile.
 */
export const stateOf =
  <Owner extends object, State>(name: string, create: (owner: Owner) => State) =>
  (owner: Owner & { [STATES]?: Map<string, unknown> }): State => {
    owner[STATES] ??= new Map();
    const states = owner[STATES] as Map<string, State>;
    const state = states.get(name) ?? create(owner);
    states.set(name, state);
    return state;
  };
