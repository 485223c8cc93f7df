/**
 * Makes of the server's realm list what the player chooses from.
 *
 * @namespace login
 */
import { noop } from '#framework/helpers/shared';
import type { Reply } from '#net/reply';
import { dbUserBasic } from '../records/playerRecords.ts';
import { fillRealmName, type Realm, type RealmData, type RealmGroup, setAccountNumber } from './realmNames.ts';
import { isRealmAvailable, RealmState } from './realmState.ts';

/** A realm as the server lists it. */
interface ListedRealm {
  sid: string | number;
  n: string;
  /** group; none is the default one */
  g?: string;
  state: number;
  /** how strongly it is recommended */
  rec?: number;
  activeTime?: number;
}

/** A role of the account. */
interface Role {
  sid: string | number;
  uid: string;
  /** in milliseconds; negative while it plays */
  lastLogin?: number;
}

export interface RealmList extends Reply {
  servers?: ListedRealm[];
  accounts?: Role[];
}

/** Larger groups are shown in several parts. */
export const GROUP_SIZE = 50;
export const TAG_DEFAULT = 'default';

/** Calls back with nothing when there is no realm. */
export function initRealms({ code, servers = [], accounts = [] }: RealmList, cb: (data?: RealmData) => unknown): void {
  if (code || !servers.length) {
    cb();
    return;
  }
  setAccountNumber(accounts.length);
  // the rows of the list show their levels
  if (accounts.length)
    dbUserBasic.request(
      accounts.map(({ uid }) => uid),
      -1,
      noop,
    );
  const roles = new Map(accounts.map((role) => [String(role.sid), role]));
  const realms = servers.map((listed) => recordOf(listed, roles.get(String(listed.sid))));
  const newest = first(
    realms.filter(({ state }) => state !== RealmState.Preview),
    byId,
  );
  if (newest) newest.isNew = true;
  cb({
    default: first(realms, byAvailability, byPlay, byRecommendation, byId),
    recommend: first(realms, byAvailability, byRecommendation, byId),
    playedRealms: realms.filter(({ user }) => user !== undefined).sort(orderOf(byPlay, byId)),
    groups: groupRealms(realms),
  });
}

function recordOf({ sid, n, g, state, rec = 0, activeTime }: ListedRealm, role?: Role): Realm {
  const realm = { sid, id: Number(sid), name: n, group: g, seq: 0, tag: tagOf(g), state };
  const more = role && { user: role.uid, lastLogin: role.lastLogin };
  return { ...realm, recommend: rec, activeTime, isNew: false, ...more };
}

const tagOf = (group: string | undefined): string => (!group || group === TAG_DEFAULT ? '' : group);

// Each measure gives a number, and the highest comes first

type Measure = (realm: Realm) => number;

const byId: Measure = ({ id }) => id;
const byAvailability: Measure = ({ state }) => Number(isRealmAvailable(state));
const byRecommendation: Measure = ({ recommend }) => recommend;
const byPlay: Measure = ({ user, lastLogin = 0 }) => {
  if (user === undefined) return -1;
  return lastLogin < 0 ? Date.now() : lastLogin;
};

const orderOf =
  (...measures: Measure[]) =>
  (a: Realm, b: Realm): number =>
    measures.reduce((order, measure) => order || measure(b) - measure(a), 0);

const first = (realms: readonly Realm[], ...measures: Measure[]): Realm => [...realms].sort(orderOf(...measures))[0];

/** The group with the newest realm first, and so within each. */
function groupRealms(realms: readonly Realm[]): RealmGroup[] {
  const groups = new Map<string, Realm[]>();
  for (const realm of [...realms].sort((a, b) => a.id - b.id)) {
    const group = groups.get(realm.tag) ?? [];
    groups.set(realm.tag, group);
    realm.seq = group.push(realm);
  }
  return [...groups.values()].flatMap(partsOf).sort((a, b) => b.realmList[0].id - a.realmList[0].id);
}

function partsOf(group: readonly Realm[]): RealmGroup[] {
  const { tag } = group[0];
  if (tag && group.length <= GROUP_SIZE)
    return [{ groupName: fillRealmName('', tag), realmList: [...group].reverse() }];
  const parts: RealmGroup[] = [];
  for (let from = 0; from < group.length; from += GROUP_SIZE) {
    const realmList = group.slice(from, from + GROUP_SIZE);
    const range = `${from + 1}~${from + realmList.length}`;
    parts.push({ groupName: fillRealmName(tag, range), realmList: realmList.reverse() });
  }
  return parts;
}
