import type { BattleEvent, Round } from '#battle/record/record';

/** What has happened so far, as the client will replay it. */
export class Account {
  readonly rounds: Round[] = [];
  tick = 0;

  add(event: BattleEvent): void {
    const last = this.rounds.at(-1);
    if (last?.id === this.tick) last.evts.push(event);
    else this.rounds.push({ id: this.tick, evts: [event] });
  }
}
