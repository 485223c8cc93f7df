/**
 * A board whose first place stands apart, with the hero whom he shows. A mode says what its places are worth:
 *
 *     export class PanelMyRank extends panel('PanelMyRank', {}, SummitBoard) { … }
 *     export class WidgetMyRank extends SummitRow { … }
 */
import { ItemRenderer } from '#engine/lists/itemRenderer';
import type { Parts } from '#engine/skins/parts';
import { kuser } from '#framework/kuser';
import { getHeroIdle } from '#hero/figures/heroIdle';
import { showOthersEmbattle } from '#hero/lists/otherPlayer';
import type { Ladder, LeaderBoard } from '#player/boards/leaderBoard';
import { dbUserBasic } from '#player/records/playerRecords';
import { emptyBox } from '#ui/emptyBox';
import { getSubNameSource } from '#ui/pictures/playerImages';
import { tap } from '#ui/tap';
import { View } from '#ui/view';

/** seconds */
const FRESH = 60;
const FIGURE = 0.4;
/** Below the first one. */
const PLACES = 4;

const isMe = (uid: string): boolean => uid === kuser.remote.data.userId;

/**
 * Opens the lineup of another player. Empty places and the player's own entry are passed over, so
 * a tap on them does nothing.
 */
const showFormation = (entry: Ladder | null | undefined): void => {
  if (entry && !isMe(entry.uid)) showOthersEmbattle(entry.uid);
};

type Common = 'bnClose' | 'widgetAvatar' | 'lbName' | 'gpHero' | 'lsData';

export interface SummitBoard extends Pick<Parts<'PanelKillGeneralRank'>, Common> {}

export class SummitBoard extends View {
  /**
   * Not set here: a subclass must have it ready before onCreate runs, which requests it straight
   * away.
   */
  protected board!: LeaderBoard;
  /**
   * Undefined until the board has answered, and also afterwards if no entry has pos 1. The tap on
   * the avatar reads it at that moment, so it follows later changes.
   */
  firstData?: Ladder;

  // What a mode says

  /** The player's own place. */
  protected showOwn(_entry: Ladder | undefined): void {}
  /** Of the first one. */
  protected showScore(_entry: Ladder | undefined): void {}

  override onCreate(): void {
    tap(this.bnClose, () => this.close());
    tap(this.widgetAvatar, () => showFormation(this.firstData));
    // Clears the champion's place before the request, while firstData is still unset. An
    // overriding showScore must therefore cope with undefined.
    this.showFirst();
    this.board.request(FRESH, () => this.destroyed || this.showBoard());
  }

  private showBoard(): void {
    const { board } = this;
    this.showOwn(board.queryLadder(kuser.remote.data.userId));
    // The first place is told by pos, not by its index. With places 1 to 3 taken, two entries
    // remain and two nulls follow, which makes four rows; a longer list is not cut.
    const others: (Ladder | null)[] = board.topLadders.filter(({ pos }) => pos !== 1);
    while (others.length < PLACES) others.push(null);
    this.lsData.data = others;
    this.firstData = board.topLadders.find(({ pos }) => pos === 1);
    this.showFirst();
  }

  private showFirst(): void {
    const { firstData, gpHero } = this;
    this.widgetAvatar.visible = false;
    this.lbName.text = '';
    this.showScore(firstData);
    emptyBox(gpHero);
    gpHero.touchEnabled = false;
    if (firstData) dbUserBasic.request([firstData.uid], FRESH, () => this.showChampion(firstData));
  }

  /** Another board may have come meanwhile. */
  private showChampion(first: Ladder): void {
    // Compared as an object, not by uid: a newly loaded entry of the same player counts as another
    // one too.
    if (this.destroyed || this.firstData !== first) return;
    const card = dbUserBasic.get(first.uid);
    this.widgetAvatar.visible = true;
    this.widgetAvatar.setUserBasic(card);
    this.lbName.text = card.nickName ?? '';
    // Emptied again just before adding, so that a repeated call for the same entry leaves one
    // figure and not two.
    emptyBox(this.gpHero);
    if (card.displayHero) this.gpHero.addChild(getHeroIdle(card.displayHero.cid, FIGURE));
  }
}

export interface SummitRow extends Parts<'WidgetKillGeneralRank'> {}

/** A place below the first one, or none. */
export abstract class SummitRow extends ItemRenderer<Ladder | null> {
  constructor(skin: 'WidgetKillGeneralRank' | 'WidgetHdBoard') {
    super(skin);
    tap(this.widgetAvatar, () => showFormation(this.data));
  }

  protected abstract scoreOf(entry: Ladder): string;

  override dataChanged(): void {
    const { data } = this;
    const isOwn = !!data && isMe(data.uid);
    // The number comes from the row's position, so empty rows have one as well: itemIndex 0 shows
    // 2, itemIndex 3 shows 5.
    this.widgetRank.setRank(this.itemIndex + 2);
    this.gpHas.visible = !!data;
    this.imRankNull.visible = !data;
    this.imBg.visible = !isOwn;
    this.imBgMine.visible = isOwn;
    this.currentState = isOwn ? 'mine' : 'normal';
    if (!data) return;
    this.lbNum.text = this.scoreOf(data);
    const { uid } = data;
    // The uid is held in a constant, so the callback can compare the player asked for with the one
    // shown by then.
    dbUserBasic.request([uid], FRESH, () => this.showPlayer(uid));
    // Fills the row at once with what the records hold now; the callback fills it again.
    this.showPlayer(uid);
  }

  /** The answer may come late: the row shows somebody else by then. */
  private showPlayer(uid: string): void {
    if (this.destroyed || this.data?.uid !== uid) return;
    const card = dbUserBasic.get(uid);
    this.widgetAvatar.setUserBasic(card);
    this.lbName.text = card.nickName ?? '';
    this.imSubName.source = getSubNameSource(card) || undefined;
  }
}
