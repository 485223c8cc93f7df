import { dispatchEvent } from '#framework/events';
import { EventCost } from '#framework/evtd';

/** Where the minutes are kept between sessions; no more than this is of interest. */
const SETTING = 'onlineMinus';
const MOST = 99;

interface Player {
  getData(key: string, fallback: number): number;
  setData(key: string, value: unknown): void;
  syncServer(): void;
}

/** Counts the minutes that the player spends in the game, and has the server's clock compared in every third. */
export class MinuteTick {
  private steps = -1;
  private minutes = 0;

  constructor(private readonly player: Player) {}

  /** `first`: the login, which is no minute yet. */
  update(first: boolean): void {
    this.steps++;
    if (this.steps % 3 === 1) this.player.syncServer();
    this.minutes ||= this.player.getData(SETTING, 0);
    if (!first) {
      this.minutes++;
      if (this.minutes <= MOST) this.player.setData(SETTING, this.minutes);
    }
    dispatchEvent(EventCost.updateTickMinus);
  }
}
