/** @namespace com */
import { kuser, setUser } from '#framework/kuser';
import { User } from './model/user.ts';

let user: User | undefined;

/** The player's model: the global `kuser` is always this. */
export function getUser(): User {
  if (!user) {
    user = new User();
    setUser(user as typeof kuser);
  }
  return user;
}

/** For the next login. */
export function renewUser(): User {
  user = undefined;
  return getUser();
}

/** The player has chosen no name yet. */
export function checkIsNew(): boolean {
  return !kuser.remote.fetch('counter.changeName', 0);
}

getUser();
