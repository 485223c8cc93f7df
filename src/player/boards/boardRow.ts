/**
 * A place on a board, from the second one on. Boards differ in the score.
 *
 * @namespace rank
 */
import type { Component } from '#engine/display/component';
import { ItemRenderer } from '#engine/lists/itemRenderer';
import type { Parts } from '#engine/skins/parts';
import { kuser } from '#framework/kuser';
import '#ui/heads/widgetRankFlag';
import { getSubNameSource } from '#ui/pictures/playerImages';
import { tap } from '#ui/tap';
import { showOthersEmbattle } from '../profile/cardButtons.ts';
import { dbUserBasic, type UserBasic } from '../records/playerRecords.ts';
import type { Ladder } from './leaderBoard.ts';

/** Seconds for which what is known of places and players will do. */
export const RANK_REFRESH = 60;

/** Above the list stands the first one. */
const FIRST = 2;

export type BoardRowSkin = `WidgetRank${'Level' | 'Power' | 'Stage' | 'Title' | 'BestHero' | 'RunicRob'}`;

export interface BoardRow extends Parts<'WidgetRankPower'> {}

export abstract class BoardRow extends ItemRenderer<Ladder | null> {
  constructor(skin: BoardRowSkin) {
    super(skin);
    tap(this.face, () => this.data && showHeroesOf(this.ownerId));
  }

  protected abstract showScore(entry: Ladder): void;

  /** Whose place it is; a tap leads to his heroes. */
  protected get face(): Component {
    return this.widgetAvatar;
  }

  protected get ownerId(): string {
    return this.data?.uid ?? '';
  }

  protected get place(): number {
    return this.itemIndex + FIRST;
  }

  override dataChanged(): void {
    const { data, ownerId } = this;
    this.wgFlag.setRank(this.place);
    this.gpContent.visible = !!data;
    this.imNull.visible = !data;
    this.currentState = data && isPlayer(ownerId) ? 'own' : 'up';
    if (!data) return;
    this.clear();
    this.showScore(data);
    fetchCard(ownerId, (card) => this.data === data && !this.destroyed && this.showCard(card));
  }

  protected clear(): void {
    this.face.visible = false;
    this.lbName.text = '';
    this.imSubName.source = undefined;
  }

  protected showCard(card: UserBasic): void {
    this.widgetAvatar.visible = true;
    this.widgetAvatar.setUserBasic(card);
    this.showName(card);
  }

  protected showName(card: UserBasic): void {
    this.lbName.text = card.nickName ?? '';
    this.imSubName.source = getSubNameSource(card) || undefined;
  }
}

export const isPlayer = (userId: string): boolean => userId === kuser.remote.data.userId;

/** His own he sees elsewhere. */
export function showHeroesOf(userId: string): void {
  if (!isPlayer(userId)) showOthersEmbattle(userId);
}

/** Tells what is known of a player, and once more what the server says of him when that was old. */
export function fetchCard(userId: string, show: (card: UserBasic) => unknown): void {
  const known = dbUserBasic.get(userId, false);
  if (known) show(known);
  if (known && dbUserBasic.check(userId, RANK_REFRESH)) return;
  dbUserBasic.request([userId], RANK_REFRESH, () => show(dbUserBasic.get(userId)));
}
