/**
 * Somebody who plays as a diligent newcomer does, without paying: he asks the server what a client would ask, takes his time
 * for each tap and fight, keeps a diary, and counts what each thing that he does brings him.
 *
 *     const me = await Diligent.arrive({ seed: 1 });
 *     await me.doing('taxes', () => me.ask(route.levy, { count: 1 }));
 */
import { teamPower } from '#content/tables/curves';
import { code } from '#framework/code';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { OneDay, OneMinute, OneSecond } from '#framework/time/serverTime';
import { isUsable } from '#items/bag/lookups';
import { route } from '#net/route';
import type { Payload } from '#net/wire/client';
import { chanceOf } from '#server/fight/chance';
import { isFeatureOpen, isOpen } from '#server/opening';
import { type GameServer, startServer } from '#server/start';
import { strengthOf } from '#server/strength';
import { connect, type Guest } from '#server/testing';
import type { Player } from '#server/world';
import { countAll, gained, Ledger, worthOf } from './ledger.ts';

/** Where newcomers are sent. */
const REALM = '3';
/** A Saturday, half past six in the evening where the realms stand. */
const ARRIVAL = Date.UTC(2027, 4, 8, 10, 30);
/** With a look at what it has brought. */
const [TAP, FIGHT] = [2 * OneSecond, 50 * OneSecond];

export interface Entry {
  /** of his time, from 1 */
  day: number;
  /** that he has played by then */
  minutes: number;
  level: number;
  /** that he fights for */
  stage: number;
  /** in percent of what a team usually has at this level */
  power: number;
  /** that have opened together */
  buildings: number;
  text: string;
}

export class Diligent {
  readonly diary: Entry[] = [];
  readonly ledger = new Ledger();
  /** what has brought him something in this session */
  readonly gave = new Set<string>();
  /** what the server has complained about */
  readonly faults: string[] = [];
  private played = 0;
  private source = 'other';
  private readonly open = new Set<string>();

  private constructor(
    private readonly clock: { now: number },
    private readonly restoreChance: () => void,
  ) {}

  private server!: GameServer;
  private guest!: Guest;
  player!: Player;

  /** As a newcomer, or as one of the accounts that have played before. With the same seed he has the same luck. */
  static async arrive({ seed = 1, account = '' } = {}): Promise<Diligent> {
    const clock = { now: ARRIVAL };
    const { random } = Math;
    const me = new Diligent(clock, () => {
      Math.random = random;
    });
    Math.random = chanceOf(seed);
    me.server = await startServer({ now: () => clock.now, seed, isLively: true, log: (line) => me.faults.push(line) });
    me.guest = await connect(me.server);
    const { init } = await me.guest.ask(
      route.login,
      account ? { id: account, zone: '1' } : { id: `diligent ${seed}`, zone: REALM },
    );
    me.player = me.server.world.players.get((init as { remote: PlayerDocument }).remote.userId) as Player;
    if (!account) await me.ask(route.changeName, { nickName: `Diligent${seed}` });
    return me;
  }

  async leave(): Promise<void> {
    this.guest.client.disconnect();
    await this.server.close();
    this.restoreChance();
  }

  get document(): PlayerDocument {
    return this.player.document;
  }

  get world() {
    return this.server.world;
  }

  get now(): number {
    return this.clock.now;
  }

  get day(): number {
    return Math.floor((this.now - ARRIVAL + 18.5 * 60 * OneMinute) / OneDay) + 1;
  }

  get minutes(): number {
    return this.played / OneMinute;
  }

  isOpen = (key: string): boolean => isFeatureOpen(key, this.document);

  /** He looks on, or thinks. */
  wait(time: number): void {
    this.clock.now += time;
    this.played += time;
  }

  /** He does something else until then. */
  async comeBackAt(day: number, hour: number): Promise<void> {
    this.clock.now = ARRIVAL + (day - 1) * OneDay + (hour - 18.5) * 60 * OneMinute;
    await this.ask(route.sync);
  }

  write(text: string, buildings = 0): void {
    const { mainPower } = strengthOf(this.player);
    const power = Math.round((100 * mainPower) / teamPower(this.document.level));
    const { level, stage } = this.document;
    const minutes = Math.round(this.minutes);
    this.diary.push({ day: this.day, minutes, level, stage: stage.stageId, power, buildings, text });
  }

  /** What is asked meanwhile, and what lies in the boxes that it brings, counts as gained by it. */
  async doing<T>(source: string, act: () => Promise<T>): Promise<T> {
    const before = this.source;
    this.source = source;
    try {
      const done = await act();
      await this.openBoxes();
      return done;
    } finally {
      this.source = before;
    }
  }

  /** True when the server has done it. A tap on what is grey costs no time. */
  async ask(name: string, payload: object = {}): Promise<boolean> {
    return (await this.send(name, payload, TAP)).code === code.OK;
  }

  /** The reply, with what a victory brings; nothing when there was no fight. */
  async fight(name: string, payload: object = {}): Promise<Payload | undefined> {
    const reply = await this.send(name, payload, FIGHT);
    return reply.code === code.OK ? reply : undefined;
  }

  async send(name: string, payload: object, time: number): Promise<Payload> {
    const before = countAll(this.document);
    const { level } = this.document;
    const reply = await this.guest.ask(name, payload);
    if (reply.code !== code.OK) return reply;
    this.wait(time);
    const gain = gained(before, countAll(this.document), level);
    this.ledger.add(this.day, this.source, gain);
    if (worthOf(gain)) this.gave.add(this.source);
    if (this.document.level > level) this.seeWhatOpens();
    return reply;
  }

  private seeWhatOpens(): void {
    const rows = Object.values(table.getAll('functionOpen') ?? {});
    const opened = rows.filter((row) => !this.open.has(row.key) && isOpen(row, this.document));
    for (const { key } of opened) this.open.add(key);
    const titles = opened.filter(({ count }) => count > 1).map(({ title }) => title);
    const buildings = opened.filter(({ building }) => building).length;
    if (titles.length) this.write(`opens: ${titles.join(', ')}`, buildings);
  }

  private async openBoxes(): Promise<void> {
    for (const [sid, { cid, cnt }] of Object.entries(this.document.inventory)) {
      const item = table.get('item', cid, null);
      if (item && isUsable({ cdata: item }, this.now))
        await this.send(route.useItem, { sid, count: cnt, args: 0 }, TAP);
    }
  }
}
