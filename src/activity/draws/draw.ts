/**
 * The road of a game of luck, from the tap to the pop-up. A game holds one `Draw`, whatever it has buttons for:
 *
 *     private readonly draw = new Draw(this);
 *
 *     tap(this.bnDraw, () =>
 *       this.draw.begin({
 *         may: () => checkItemCost(id, count, true),
 *         ask: (done) => this.activity.requestOnce('draw', done),
 *         play: ({ drawId }, end) => this.turnTo(Number(drawId), end),
 *       }),
 *     );
 *
 * The next one can begin when the pop-up is there, and also after a refusal, a lost answer, or an outcome that cannot be
 * played. What was won is shown once, even if the player closes the page in the middle.
 */
import type { Box } from '#engine/display/box';
import { DataSource } from '#framework/values/dataSource';
import { keepReward, type Show } from '#items/rewards/keepReward';
import { attempt } from '#net/attempt';
import type { Reply } from '#net/reply';
import type { ItemCount } from '#ui/rows/items';

export interface DrawReply extends Reply {
  reward?: ItemCount[];
}

interface Wishes {
  /** What the player needs for it. It tells him what is missing. */
  may?(): boolean;
  /** False when nothing was sent. */
  ask(done: (reply: DrawReply) => unknown): boolean;
  /** How the outcome comes about; `end` when it has. False: it has no place on the screen. */
  play(reply: DrawReply, end: () => void): unknown;
  /** the pop-up, when it is not the usual one */
  show?: Show;
  /** the next one begins when the pop-up has closed */
  untilClosed?: boolean;
  /** It plays on when the page has closed, and ends there. */
  playsOn?: boolean;
}

export class Draw {
  /** from the tap on */
  readonly busy = new DataSource(false);

  constructor(private readonly page: Box) {}

  /** While one is under way, nothing happens. */
  begin({ may, ask, ...wishes }: Wishes): void {
    const { busy } = this;
    if (busy.value) return;
    busy.value = true;
    const isAsked = (!may || may()) && ask((reply) => this.onReply(reply, wishes));
    if (!isAsked) busy.value = false;
  }

  private onReply(reply: DrawReply, { play, show: post, untilClosed, playsOn }: Omit<Wishes, 'may' | 'ask'>): void {
    const { page } = this;
    if (reply.code || !page.onStage) {
      this.busy.value = false;
      return;
    }
    const show = keepReward(playsOn ? undefined : page, reply, post);
    let isOver = false;
    const free = () => {
      this.busy.value = false;
    };
    const leave = () => {
      isOver = true;
      free();
    };
    const end = () => {
      if (isOver) return;
      isOver = true;
      page.off('leaveStage', leave);
      const panel = show();
      if (panel && untilClosed) panel.byDestroy(free);
      else free();
    };
    if (!playsOn) page.once('leaveStage', leave);
    let isPlayed = false;
    attempt(() => {
      isPlayed = play(reply, end) !== false;
    });
    if (!isPlayed) end();
  }
}
