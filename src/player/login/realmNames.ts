/**
 * The realms of the run, and what they are called beside players and in lists.
 *
 * @namespace login
 */
import { i18n } from '#framework/i18n';
import { str_s } from '#framework/strings';
import { realmFacts } from '#net/ports';
import { getLoginChannel } from '#ui/device/channels';

export interface Realm {
  sid: string | number;
  id: number;
  name: string;
  group: string | undefined;
  /** its place in its group by age, from 1 */
  seq: number;
  /** the name of its group; empty for the default one */
  tag: string;
  state: number;
  recommend: number;
  /** when it opens, in milliseconds */
  activeTime: number | undefined;
  /** the newest of all */
  isNew: boolean;
  /** the id of the account's role here */
  user?: string;
  lastLogin?: number;
  /** its row in the list that shows it */
  slot?: number;
}

export interface RealmGroup {
  groupName: string;
  realmList: Realm[];
}

export interface RealmData {
  /** chosen for the player until he chooses himself */
  default: Realm;
  recommend: Realm;
  /** where the account has a role, the latest first */
  playedRealms: Realm[];
  groups: RealmGroup[];
}

/** The latest list. */
export let realmData: RealmData | undefined;
/** The realm of the last login. */
export let selectedRealm: Realm | undefined;
/** How many roles the account has. */
export let accountNumber = 0;

export function setRealmData(data: RealmData): void {
  realmData = data;
}

export function setSelectedRealm(realm: Realm | undefined): void {
  selectedRealm = realm;
}

export function setAccountNumber(roles: number): void {
  accountNumber = roles;
}

/** As before the first login, for tests. */
export function resetRealms(): void {
  realmData = undefined;
  selectedRealm = undefined;
  accountNumber = 0;
}

realmFacts.fill(() => ({ name: selectedRealm?.name ?? '', roles: accountNumber }));

const TEMPLATES = new Map<string | undefined, 'TAG_LEAD_TAIL' | 'TAG_TEST_TAIL' | 'TAG_REAL_TAIL'>([
  ['china', 'TAG_LEAD_TAIL'],
  ['chinaTest', 'TAG_TEST_TAIL'],
  ['chinaH5', 'TAG_REAL_TAIL'],
  ['chinaAndroid', 'TAG_REAL_TAIL'],
  ['chinaAndroid2', 'TAG_REAL_TAIL'],
  ['chinaAndroid3', 'TAG_REAL_TAIL'],
]);

/** Where there is no tag, some languages leave a blank in its place. */
export function fillRealmName(tag: string, text: string | number): string {
  return str_s(i18n[TEMPLATES.get(getLoginChannel()) ?? 'TAG_TAIL'], tag, text).trim();
}

export const getServerName = (realm: Realm): string => `${getServerNameShort(realm)} ${realm.name}`;
export const getServerNameShort = ({ tag, seq }: Realm): string => fillRealmName(tag, seq);

export const queryServerName = (sid: string | number): string => nameOf(sid, getServerName);
export const queryServerNameShort = (sid: string | number): string => nameOf(sid, getServerNameShort);

function nameOf(sid: string | number, name: (realm: Realm) => string): string {
  const realms = realmData?.groups.flatMap(({ realmList }) => realmList) ?? [];
  const realm = realms.find(({ id }) => id === Number(sid));
  return realm ? name(realm) : i18n.UNKNOWN_SERVER;
}
