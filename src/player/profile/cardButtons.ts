/** The buttons of a player's card. Those whose feature is missing are not there. */
import type { Container } from 'pixi.js';
import type { Box } from '#engine/display/box';
import type { Button } from '#engine/display/button';
import { port } from '#engine/port';
import { classByName } from '#engine/registry';
import type { Label } from '#engine/text/label';
import { isAnswered } from '#framework/answered';
import { code } from '#framework/code';
import { def } from '#framework/def';
import { dispatchEvent } from '#framework/events';
import { above } from '#framework/kuser';
import { str } from '#framework/strings';
import { showMessage } from '#ui/messages/prompts';
import { removeSelf } from '#ui/placing';
import { tap } from '#ui/tap';
import type { View } from '#ui/view';
import { TYPE_CORPS_MYSELF } from './cardTypes.ts';
import { applyToFriend, block, unblock } from './friends.ts';
import { guildActions } from './guildActions.ts';

interface Card extends Pick<View, 'close' | 'closeAll'> {
  readonly userId: string;
  lbName: Label;
  gpBn0: Box;
  bnFriend: Button;
  bnChat: Button;
  bnBlack: Button;
  bnEmbattle: Button;
}

/** Shows the heroes of another player: `hero.showOthersEmbattle`. */
export const showOthersEmbattle = port((_userId: string): void => {});

/**
 * Looked up only to learn whether the feature is there. The heroes themselves are opened through
 * `showOthersEmbattle`.
 */
const HERO_PANEL = 'hero2.PanelHeroOther';
/** `chat.CHAT_CHANNEL.PRIVATE` */
const PRIVATE = 4;

/**
 * Whether the feature is there is decided once, when the card is set up. A button without one is
 * removed rather than hidden, so that `drop` can clear its empty row as well.
 */
function offer(button: Button, isThere: unknown, act: () => unknown): void {
  if (isThere) tap(button, act);
  else drop(button);
}

/** The row that it leaves empty goes too. */
function drop(box: Container): void {
  // Read before the removal, because a box that has been taken out no longer knows its parent.
  const { parent } = box;
  removeSelf(box);
  if (parent && !parent.children.length) drop(parent);
}

/**
 * Sets up friend, chat and line-up first and the action button last. A type with an entry in
 * `guildActions` gives that button its label and action; the others, such as `TYPE_DEFAULT` and
 * `TYPE_CROSSBATTLE`, make it block or unblock.
 */
export function useCardButtons(card: Card, type: number): void {
  const { userId } = card;
  useFriendButton(card);
  offer(card.bnChat, isAnswered(def.OPEN_CHAT), () => {
    // The name is taken from the label before the card that owns it closes.
    const name = card.lbName.text;
    card.closeAll();
    dispatchEvent(def.OPEN_CHAT, PRIVATE, userId, name);
  });
  offer(card.bnEmbattle, classByName(HERO_PANEL), () => {
    card.closeAll();
    showOthersEmbattle(userId);
  });
  // Nobody befriends or blocks himself, so his own card goes without this group.
  if (type === TYPE_CORPS_MYSELF) drop(card.gpBn0);

  const action = guildActions[type];
  if (!action) {
    useBlockButton(card);
    return;
  }
  card.bnBlack.text = str(action.label);
  tap(card.bnBlack, () => action.run(card));
}

/**
 * The label is changed here only for somebody who is a friend already; otherwise the button keeps
 * the text it came with.
 */
function useFriendButton(card: Card): void {
  const { userId, bnFriend } = card;
  const { friend } = above;
  if (friend.isFriend(userId)) bnFriend.text = str('lbPlayerInfoDeleteFriend');
  const remove = () =>
    friend.doRemoveFriend([userId], (reply) => {
      // A refused removal changes nothing: the label stays, and so does the card.
      if (reply.code) return;
      bnFriend.text = str('lbPlayerInfoAddFriend');
      showMessage(code.DELETE_SUCCESS);
      card.close();
    });
  // Asked again at each tap, since the friendship may have changed while the card was open.
  tap(bnFriend, () => (friend.isFriend(userId) ? remove() : applyToFriend(userId)));
}

/** Nobody is blocked before it is known who he is: the card switches the button on then. */
function useBlockButton({ userId, bnBlack }: Card): void {
  const { friend } = above;
  if (friend.isBlack(userId)) bnBlack.text = str('lbPlayerInfoCancelShield');
  bnBlack.enabled = false;
  // The state is read at each tap, so the button can go back and forth. When the list is full
  // `block` returns false and the label stays as it was, because nobody was blocked.
  tap(bnBlack, () => {
    if (friend.isBlack(userId)) {
      unblock(userId);
      bnBlack.text = str('lbPlayerInfoShield');
    } else if (block(userId)) bnBlack.text = str('lbPlayerInfoCancelShield');
  });
}
