/**
 * A board in the palace: who stands first, to be worshipped, all others below him, and the player's own place. Boards
 * differ in what they count, which a subclass shows.
 *
 * @namespace rank
 */
import { Component } from '#engine/display/component';
import type { Parts } from '#engine/skins/parts';
import { code } from '#framework/code';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { createUIDisplay } from '#hero/figures/figures';
import { type BoardRow, fetchCard, RANK_REFRESH, showHeroesOf } from '#player/boards/boardRow';
import type { Ladder, LeaderBoard } from '#player/boards/leaderBoard';
import type { UserBasic } from '#player/records/playerRecords';
import { MClip } from '#ui/animation/mclip';
import { emptyBox } from '#ui/emptyBox';
import { showMessage } from '#ui/messages/prompts';
import { findAncestor } from '#ui/placing';
import { getHeroQuality } from '#ui/rows/items';
import type { TabViewBase } from '#ui/tabs/tabViewBase';
import { tap } from '#ui/tap';
import { View } from '#ui/view';
import { ViewAgent } from '#ui/viewAgent';
import { PanelRankWorship } from './panelRankWorship.ts';

/** From the second to the twentieth. */
const ROWS = 19;
const FIGURE = 0.4;
/**
 * How long the old state of the worship label stands, in milliseconds, while the smoke rises.
 */
const SMOKE_MS = 600;

/**
 * An entry without worshipNum counts as 0, so that two entries can be compared.
 */
const worshipsOf = ({ worshipNum = 0 }: Ladder): number => worshipNum;

export type BoardTabSkin = `TabRank${'Level' | 'Power' | 'Stage' | 'Title' | 'BestHero' | 'RunicRob'}`;

export interface BoardTab extends Parts<'TabRankPower'> {}

/**
 * Selecting the tab asks the board for its places, and showPlaces then fills the page: the
 * player's own line, the first place, the list. A subclass supplies showOwn and showScore, and may
 * replace face, showCard or showNobody where its skin has other parts.
 */
export abstract class BoardTab extends Component implements TabViewBase {
  protected readonly agent = new ViewAgent(this);
  /** who was seen first last */
  protected first?: Ladder;

  constructor(
    skin: BoardTabSkin,
    protected readonly board: LeaderBoard,
    Row: new () => BoardRow,
  ) {
    // The page stays in 'waiting' until an answer names somebody or shows that the place is
    // vacant. A tap on the face does nothing while first is unset. The getter face is read here
    // already, so an override may not rest on fields that a subclass sets later.
    super(skin);
    this.currentState = 'waiting';
    this.gpHero.eventMode = 'none';
    this.lsRank.itemRenderer = Row;
    tap(this.face, () => this.first && showHeroesOf(this.firstId));
    tap(this.bnWorship, () => this.worship());
  }

  onCreate(): void {
    const { redot, hasFirst } = this.board;
    this.agent.bind(redot, this.imDot, 'visible');
    this.agent.bind(redot, this.bnWorship, 'icon', (waits) => (waits ? 'ranking_btn_png' : 'ranking_btn_grey_png'));
    this.agent.bind(hasFirst, this.bnWorship, 'visible');
  }

  onSelect(): void {
    // The answer may come after the page is gone, and its parts must not be touched then.
    this.board.requestRank(RANK_REFRESH, () => this.destroyed || this.showPlaces());
  }

  unSelect(): void {}

  getMainView(): View | null {
    return findAncestor(this, View);
  }

  /** The player's own value; without an entry he stands nowhere. */
  protected abstract showOwn(entry?: Ladder): void;
  protected abstract showScore(first: Ladder): void;

  protected get face(): Component {
    return this.widgetAvatar;
  }

  /**
   * An entry's uid need not be a player's id: on the board of heroes it is like 'ann_630011'. The
   * board turns it into the id by which cards are fetched.
   */
  private get firstId(): string {
    return this.first ? this.board.getUserId(this.first.uid) : '';
  }

  private showPlaces(): void {
    const { board, topLadders } = this.board;
    // Rows get just their entry, so the entry itself has to say which board it belongs to.
    // WidgetRankGladiator reads this, hence it is set before the list gets its data.
    for (const entry of topLadders) entry.board = board;
    const own = this.board.queryLadder(kuser.remote.data.userId);
    this.lbRank.text = own ? str('rankMyRank', own.pos) : str('lbNoRankRecord');
    this.showOwn(own);
    const first = topLadders.find(({ pos }) => pos === 1);
    if (first) this.showFirst(first);
    else this.showNobody();
    const others: (Ladder | null)[] = topLadders.filter(({ pos }) => pos !== 1);
    // Null stands for a free place. With three entries, one of them first, two remain and 17 nulls
    // fill the list up to 19. Longer lists are not cut.
    while (others.length < ROWS) others.push(null);
    this.lsRank.data = others;
  }

  private showFirst(first: Ladder): void {
    // The former first is kept aside before it is replaced, because burn depends on comparing the
    // two.
    const { first: before } = this;
    this.first = first;
    this.currentState = 'taken';
    this.clear();
    // Smoke needs the same uid with a higher count, as from 41 to 42. A new leader, or the first
    // showing of the page, gets the number at once.
    if (before?.uid === first.uid && worshipsOf(first) > worshipsOf(before)) this.burn(first);
    else this.lbWorship.text = `${worshipsOf(first)}`;
    this.showScore(first);
    // The card may arrive late. Comparing the entry itself, not its uid, drops a card asked for by
    // an earlier refresh, as each showFirst asks anew.
    fetchCard(this.firstId, (card) => this.first === first && !this.destroyed && this.showCard(card));
  }

  /** Smoke rises for somebody's worship, and then it counts. */
  private burn(first: Ladder): void {
    this.gpSmoke.addChild(Object.assign(new MClip('smoke', undefined, 1), { autoRemove: true }));
    this.agent.setTimeout(
      () => {
        // If another entry has come meanwhile, the label belongs to that one and this timer leaves
        // it alone.
        if (this.first === first) this.lbWorship.text = `${worshipsOf(first)}`;
      },
      null,
      SMOKE_MS,
    );
  }

  /**
   * Wipes what the card brings, so that a new leader does not stand under the old name until his
   * card is there.
   */
  protected clear(): void {
    emptyBox(this.gpHero);
    this.face.visible = false;
    this.lbName.text = '';
  }

  /** Whoever was seen before stays. Without an answer nobody knows whether the place is free. */
  protected showNobody(): void {
    if (!this.first && !this.board.hasFirst.value) this.currentState = 'vacant';
  }

  protected showCard(card: UserBasic): void {
    this.widgetAvatar.visible = true;
    this.widgetAvatar.setUserBasic(card);
    this.lbName.text = card.nickName ?? '';
    // A card without a displayed hero leaves the box as clear left it, empty.
    if (card.displayHero?.cid) this.showFigure(card.displayHero.cid);
  }

  protected showFigure(cid: number): void {
    emptyBox(this.gpHero);
    this.gpHero.addChild(createUIDisplay(cid, getHeroQuality(cid) ?? 0, FIGURE));
  }

  private worship(): void {
    // The record is kept by board key. A board that has had its worship gets the message, and no
    // panel opens.
    if (kuser.remote.fetch('worship', {})[this.board.board]) {
      showMessage(code.CANTWORSHIP);
      return;
    }
    const panel = new PanelRankWorship(this.board);
    // Asks again however the panel was closed, for the count or the leader may have changed. This
    // second answer is what lets the smoke rise.
    panel.byDestroy(() => this.destroyed || this.onSelect());
    director.scene.push(panel);
  }
}
