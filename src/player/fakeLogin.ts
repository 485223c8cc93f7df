/** A player who is in the game, for tests: without a server, and with the managers that the test is about. */
import type { AnyClass } from '#engine/registry';
import { clearEventListener, dispatchEvent } from '#framework/events';
import { evtd } from '#framework/evtd';
import { kuser, setUser } from '#framework/kuser';
import { network } from '#net/network';
import './animationManage.ts';
import { FakeActivities } from './fakeActivities.ts';
import { FakeBag } from './fakeBag.ts';
import { FakeRecharge } from './fakeRecharge.ts';
import { renewUser } from './getUser.ts';
import { resetGuide } from './model/guide.ts';
import { type LoginInit, User } from './model/user.ts';
import { resetPrivilege } from './privilege.ts';

interface FakeLogin extends Partial<LoginInit> {
  /** by their registered names; all others are missing, but for a bag that only counts, activities that never run, and no cards */
  managers?: Record<string, AnyClass>;
}

/** Its requests are refused, since nobody has logged in anywhere: `vi.spyOn(network, 'request')` sees them. */
export function logIn({ remote = {}, userData, createTime = Date.now(), managers = {} }: FakeLogin = {}): typeof kuser {
  const lower = {
    'inventory.Inventory': FakeBag,
    'campaign.ActivityMan': FakeActivities,
    'recharge.Recharge': FakeRecharge,
  };
  const classes: Record<string, AnyClass> = { ...lower, ...managers };
  setUser(new User((name) => classes[name]) as typeof kuser);
  kuser.init({ remote: { userId: 'fake', ...remote }, userData, createTime });
  return kuser;
}

export function logOut(): void {
  resetGuide();
  network.reset();
  resetPrivilege();
  dispatchEvent(evtd.LOGOUT);
  clearEventListener();
  kuser.destroy();
  renewUser();
}
