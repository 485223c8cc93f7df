/** @namespace com */
import { clock } from '#engine/clock';
import { createByName } from '#engine/registry';
import { director } from '#framework/director';
import type { GameView } from '#framework/director/types';
import { clearEventListener, dispatchEvent, when } from '#framework/events';
import { evtd } from '#framework/evtd';
import { firstView } from '#framework/screens';
import { OneSecond } from '#framework/time/serverTime';
import { getLoginAgent } from '#net/loginAgent';
import { network } from '#net/network';
import { getUser, renewUser } from './getUser.ts';
import { resetGuide } from './model/guide.ts';
import { resetPrivilege } from './privilege.ts';

let leaving: number | undefined;

/** Ends the session and goes back to the login screen. The player's model stays until that is there. */
export function logout(): void {
  getLoginAgent().logout(() => {
    network.reset();
    resetGuide();
    resetPrivilege();
    dispatchEvent(evtd.LOGOUT);
    clearEventListener();
    // the channel may log out too, and so may the player: one login screen is enough
    clock.clearTimer(leaving);
    leaving = clock.setTimeout(showLogin, null, OneSecond);
  });
}

/** Out of the channel's account, too. */
export function leaveAccount(): void {
  getLoginAgent().logoutSdk(() => logout());
}

function showLogin(): void {
  director.changeScene(firstView() ?? createByName<GameView>('kui.View', {}), true, undefined, () => {
    getUser().destroy();
    renewUser();
  });
}

when(evtd.DO_LOGOUT, logout);
