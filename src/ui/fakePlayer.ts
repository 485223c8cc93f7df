/** For tests of screens: a player with nothing but his document and the registries. */
import { kuser, setUser, type User } from '#framework/kuser';
import { RemoteObject } from '#framework/remote';
import { type AnySource, DataSource } from '#framework/values/dataSource';

type Registry = 'open' | 'redot' | 'hover' | 'cirLight' | 'timer';
type Sources = Record<string, AnySource>;

/** `held` are the items that he has. */
export function fakePlayer(document: object, registries: Partial<Record<Registry, Sources>> = {}, held = 0): User {
  const remote = new RemoteObject();
  remote.init({ ...document });
  const player = {
    remote,
    ...{ open: {}, redot: {}, hover: {}, cirLight: {}, timer: {}, ...registries },
    dsCreateDay: new DataSource(1),
    dsOpenDay: new DataSource(1),
    inventory: { countItem: () => held, getItemClass: () => ({ cntSrc: new DataSource(held) }) },
  };
  setUser(player as unknown as User);
  return kuser;
}
