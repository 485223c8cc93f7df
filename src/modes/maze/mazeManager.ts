/** @namespace maze */
import { code } from '#framework/code';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { str } from '#framework/strings';
import { getServerTime } from '#framework/time/serverTime';
import { DataSource } from '#framework/values/dataSource';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { lastingWatch } from '#player/lasting';
import { PanelBuyCount } from '#ui/common/panelBuyCount';
import { showMessage } from '#ui/messages/prompts';
import { PanelMazeSecretNotice, SEEN } from './panelMazeSecretNotice.ts';
import { runOf, SECRET_BOARD } from './records.ts';

declare module '#framework/kuser' {
  interface User {
    maze: MazeManager;
  }
}

/** The maze: how often the player may still enter, and the secret one that a beaten master leaves behind for an hour. */
export class MazeManager {
  /** attempts that are left, as its red dot and as a number */
  readonly up = new DataSource(0);
  readonly dsCount = new DataSource(0);
  readonly dsMazeSecret = new DataSource<boolean | 0>(0);
  readonly dsMazeSecretTimer = new DataSource<number | undefined>(0);
  sid: number | undefined;

  constructor() {
    const { remote, redot, open, timer } = kuser;
    for (const path of ['counter.today.maze.freeTimes', 'counter.maze.storeTimes'] as const) {
      lastingWatch(remote.source(path, 0), () => this.updateUp());
    }
    redot.maze = this.up;
    open.mazeSecret = this.dsMazeSecret;
    timer.mazeSecret = this.dsMazeSecretTimer;
    lastingWatch(remote.source('mazeSecret.secretEndTime'), (end) => {
      this.dsMazeSecretTimer.value = end;
      if (!end) this.dsMazeSecret.value = 0;
      else if (!this.dsMazeSecret.value) this.openSecret();
    });
  }

  updateUp(): void {
    const { remote } = kuser;
    const used = remote.fetch('counter.today.maze.freeTimes', 0);
    const left = getConst('MAZE_FREE_TIMES', 5) - used + remote.fetch('counter.maze.storeTimes', 0);
    this.up.value = left;
    this.dsCount.value = left;
  }

  /** The city asks each time it opens, so that nobody hears of the door before he has seen its master fall. */
  setSecretTimeout(): void {
    if (this.openSecret() && !kuser.getData(SEEN, 0)) director.scene.push(new PanelMazeSecretNotice());
  }

  private openSecret(): boolean {
    const { collector } = kuser;
    if (this.sid !== undefined) collector.clearTimeout(this.sid);
    this.sid = undefined;
    const rest = (this.dsMazeSecretTimer.value ?? 0) - getServerTime();
    const isOpen = rest > 0;
    this.dsMazeSecret.value = isOpen;
    if (isOpen) this.sid = collector.setTimeout(this.closeSecret, this, rest);
    return isOpen;
  }

  private closeSecret(): void {
    this.sid = undefined;
    this.dsMazeSecret.value = 0;
  }

  /** The board on which he walks. */
  getMid(secret = false): number {
    const run = runOf(kuser.remote.data.maze);
    return secret ? SECRET_BOARD : (run?.ids[run.layer - 1] ?? 0);
  }

  /** `tells`: also that none can be bought any more. */
  tryShowPanelBuyCount(tells = false): void {
    const left = getConst('MAZE_BUY_TIMES', 5) - kuser.remote.fetch('counter.today.maze.buyTimes', 0);
    if (left <= 0) {
      if (tells) showMessage(code.WORLDBOSS_BUY_TIME_NO_CHANCE);
      return;
    }
    const [item, price] = getConst('MAZE_BUY_COST', [def.ITEM_DIAMOND, 10]);
    const panel = new PanelBuyCount({
      content: str('lbTodayBuyTimes', left),
      maxCount: left,
      costFn: (count) => [[item, price * count]],
      buyFn: (count) => requestOnce(route.mazeBuyTimes, { count }),
    });
    director.scene.push(panel);
  }
}
