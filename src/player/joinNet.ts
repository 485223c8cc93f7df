/** Joins the connection to the game server with the screens that tell of it. */
import { addEventListener } from '#framework/events';
import { evtd } from '#framework/evtd';
import { i18n } from '#framework/i18n';
import { getLoginAgent } from '#net/loginAgent';
import { network } from '#net/network';
import { alertDisconnect } from '#net/ports';
import { alertRaw } from '#ui/messages/alert';
import { session } from '#ui/messages/waitWidget';

session.hasLoggedIn.fill(() => getLoginAgent().gameHasLoggedIn);
session.isAwaited.fill(() => network.waiters.isAwaited);
session.reconnect.fill((answered) => getLoginAgent().reconnectGame(answered));

/** It takes the place of the wait widget's offer to reconnect, which has the same number. */
alertDisconnect.fill((leave) => {
  const { LABEL_OK: LBYES, NET_TIMEOUT_DESC: TEXT, NET_TIMEOUT_TITLE: TITLE } = i18n;
  const lost = alertRaw(leave, null, { id: 23, TITLE, TEXT, LBYES });
  // who is told in the middle of the tries may be back before he has read it
  if (lost) addEventListener(evtd.RECONN_SUCCESS, lost.close, lost);
});
