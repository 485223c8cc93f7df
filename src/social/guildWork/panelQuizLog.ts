/** @namespace corps */
import type { ItemTap } from '#engine/lists/list';
import { row } from '#engine/skins/skinned';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { showOthersEmbattle } from '#hero/lists/otherPlayer';
import { dbUserBasic, type UserBasic } from '#player/records/playerRecords';
import { Z } from '#ui/layers';
import { panel } from '#ui/panel';
import { getSubNameSource } from '#ui/pictures/playerImages';
import { shortName } from '#ui/rows/players';
import { BtnTabIr, type BtnTabIrData } from '#ui/tabs/btnTabIr';
import { itemTap, tap } from '#ui/tap';
import { rangeOf } from '../guild/bags.ts';
import { type GuessBag, TYPE_OPTION } from '../guild/records.ts';

const ANY_AGE = -1;

/**
 * One guess with the bounds it left behind, as `guessesOf` works them out and `WidgetQuiz` shows
 * them.
 */
export interface GuessLine {
  userId: string;
  num: number;
  /** what was known after it, both included */
  low: number;
  high: number;
  isRight: boolean;
}

/** How the guesses have narrowed a bag down, one after the other. `bag` is its number, from 1. */
export function guessesOf({ range, log }: GuessBag, bag: number): GuessLine[] {
  // Both bounds live outside the callback and move on from guess to guess, so `log` has to be in
  // the order in which the guesses were made.
  let [low, high] = rangeOf(bag);
  return log.map(([userId, num, result]) => {
    // `range` is where the bag stands now, and a guess outside it must have been too low or too
    // high. If the bag starts at 1 to 100 and `range` is 41 to 59, a guess of 40 leaves 41-100 and
    // a following 60 leaves 41-59. A guess inside `range` moves neither bound.
    if (num < range[0]) low = num + 1;
    else if (num > range[1]) high = num - 1;
    return { userId, num, low, high, isRight: result === 0 };
  });
}

/** Who has guessed what, bag by bag. */
export class PanelQuizLog extends panel('PanelCorpsQuizLog', { zOrder: Z.FRONT }) {
  /**
   * Stays empty until the guessers' records have been asked for. The tabs get their data in
   * `select`, so none can be tapped before the bags are here.
   */
  private bags: readonly GuessBag[] = [];

  override onCreate(): void {
    const { corps } = kuser;
    const { ownId } = corps;
    this.lsTab.itemRenderer = BtnTabIr;
    this.lsCom.itemRenderer = WidgetQuiz;
    itemTap(this.lsTab, ({ itemIndex }: ItemTap<BtnTabIrData>) => this.select(itemIndex));
    // A player without a guild asks for nothing, and both lists stay without data.
    if (ownId) corps.queryCorps(ownId, ([guild]) => this.fetch(guild?.guess), TYPE_OPTION, 'guess');
  }

  private fetch(bags: readonly GuessBag[] = []): void {
    const guessers = new Set(bags.flatMap(({ log }) => log.map(([id]) => id)));
    // `select(0)` needs a first bag to take apart, so without bags it is not reached.
    if (!bags.length) return;
    dbUserBasic.request([...guessers], ANY_AGE, () => {
      // The panel can be closed while the request is under way, and its lists must not be filled
      // after that.
      if (this.destroyed) return;
      this.bags = bags;
      this.select(0);
    });
  }

  /**
   * Builds the data of all tabs anew, so that exactly one is marked as selected, then fills the
   * list below. Tabs count from 0 and bags from 1, hence `index + 1` both in the label and for
   * `guessesOf`.
   */
  private select(index: number): void {
    this.lsTab.data = this.bags.map(
      (_, i): BtnTabIrData => ({
        text: str('lbCorpsLuckybagQuizDetailIndex', i + 1),
        skin: 'BtnTab2',
        select: i === index,
      }),
    );
    const guesses = guessesOf(this.bags[index], index + 1);
    this.lsCom.data = guesses;
    this.gpEmpty.visible = !guesses.length;
  }
}

/** @namespace global */
export class WidgetQuiz extends row<GuessLine>()('WidgetCorpsQuiz') {
  protected override skinned(): void {
    // The row's data is read when the icon is tapped, not when the skin is set up, because `data`
    // can change in between. The player's own icon opens nothing.
    tap(this.gpIcon, () => {
      if (this.data.userId !== kuser.remote.data.userId) showOthersEmbattle(this.data.userId);
    });
  }

  override dataChanged(): void {
    const { userId, num, low, high, isRight } = this.data;
    this.imBg.visible = this.itemIndex % 2 === 0;
    this.showGuesser(dbUserBasic.get(userId, false));
    this.lbNum.text = `${num}`;
    // A wrong guess shows what was still possible after it, such as 41-100.
    this.lbResult.text = isRight ? str('lbCorpsLuckybagQuizDetailSuccess') : `${low}-${high}`;
  }

  /**
   * Without a record each part is reset rather than skipped, or a row that showed somebody else
   * before would keep his avatar, level or picture.
   */
  private showGuesser(user: UserBasic | null | undefined): void {
    if (user) this.widgetAvatar.setUserBasic(user);
    else this.widgetAvatar.setEmpty();
    this.lbName.text = shortName(user?.nickName);
    this.lbLevel.text = user ? str('lbLevel', user.level) : '';
    this.imSubName.source = (user && getSubNameSource(user)) || undefined;
  }
}
