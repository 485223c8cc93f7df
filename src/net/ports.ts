/** What the connection needs of the screens, which the floors above fill in. */
import { port } from '#engine/port';

/** Each true is followed by a false: the wait widget stands in between. */
export const showLoad = port((_on: boolean): void => {});

/** Lets the player type an account id, and its password; `closed` runs when he has, or would not. */
export const askAccount = port((closed: () => void): void => closed());

/** Lets the player prove who he is; the login goes on whether he does or not. */
export const askIdCard = port((closed: () => void): void => closed());

/** The realm that the player is in, and how many roles his account had when it chose it. */
export const realmFacts = port((): { name: string; roles: number } => ({ name: '', roles: 0 }));

/** Says that the connection is lost for good; `leave` runs when the player has read it. */
export const alertDisconnect = port((leave: () => void): void => leave());
