/** @namespace global */
import { error } from '#framework/log';
import { attempt } from '#net/attempt';
import { type BattleClock, TICK_SEC } from '../contracts/battle.ts';
import type { BattleEvent, BattleRecord, Round } from '../record/record.ts';
import type { Battle } from './battle.ts';
import { battleLog } from './battleLog.ts';
import { bt_event_handler_registry } from './registry.ts';
import { TickTimeouts } from './tickTimeouts.ts';

/** Less than a tick, but more than nothing: the fight does not begin again. */
const RESTART_SEC = TICK_SEC / 10;

/** The clock of a replay: it has each round of the record applied when its tick has come. */
export class BattlePlayer implements BattleClock {
  readonly initData: BattleRecord['init'];
  /** those of the record itself, which may still be growing */
  readonly rounds: Round[];
  /** seconds */
  timer = 0;
  tick = 0;
  /** the next round */
  index = 0;
  eof = false;
  /** begins again after the last round */
  loop = false;
  private readonly timeouts = new TickTimeouts();

  constructor(
    readonly battle: Battle,
    { init, rounds = [] }: BattleRecord,
  ) {
    this.initData = init;
    this.rounds = rounds;
  }

  /** Every round has been played. */
  get EOF(): boolean {
    return this.eof;
  }
  set EOF(eof: unknown) {
    this.eof = Boolean(eof);
  }

  /** Goes on by so many seconds, and by one round at most. What fails in there is told and keeps nothing up. */
  play(dt: number): void {
    if (!(dt > 0)) return;
    if (!this.timer) attempt(() => this.battle.onBattleBegin(this.initData));
    this.timer += dt;
    this.tick = Math.floor(this.timer / TICK_SEC);
    if (this.index < this.rounds.length) this.playRound();
    else if (this.loop) this.restart();
    else this.eof = true;
  }

  private playRound(): void {
    this.timeouts.run(this.tick, attempt);
    const round = this.rounds[this.index];
    if (round.id > this.tick) return;
    battleLog(`* tick=${this.tick}`);
    this.index++;
    for (const event of round.evts) attempt(() => this.emit(event));
  }

  private restart(): void {
    this.timer = RESTART_SEC;
    this.tick = 0;
    this.index = 0;
  }

  emit(event: BattleEvent): void {
    const handler = bt_event_handler_registry[event.evt];
    if (handler) handler(this.battle, event as never);
    else error(`Unregistered BtEvent = ${event.evt}`);
  }

  setTimeout<A extends unknown[]>(call: (...args: A) => unknown, self: unknown, ticks: number, ...args: A): number {
    return this.timeouts.add(this.tick + ticks, () => call.apply(self, args));
  }

  clearTimeout(id: number | undefined): void {
    this.timeouts.remove(id);
  }

  clearAllTimeout(): void {
    this.timeouts.clear();
  }

  feed(rounds: readonly Round[]): void {
    this.rounds.push(...rounds);
    this.eof = false;
  }
}
