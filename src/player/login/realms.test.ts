/*
 * Checks how the server's raw list becomes groups, names and a first choice. `realmsOf` runs a
 * list through `initRealms` and stores the result in the module state of `realmNames.ts`, which
 * the name queries read, so they must come after it. That state, the query and the debug flag
 * outlive a test and are put back between tests.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { config } from '#framework/config';
import { setQuery } from '#framework/query';
import { dbUserBasic } from '../records/playerRecords.ts';
import { initRealms, type RealmList } from './realmList.ts';
import { queryServerName, queryServerNameShort, type RealmData, resetRealms, setRealmData } from './realmNames.ts';
import { RealmState } from './realmState.ts';

const { Normal, Closed, Preview, Test } = RealmState;

afterEach(() => {
  resetRealms();
  setQuery({});
  config.debug = false;
  vi.restoreAllMocks();
});

/**
 * `initRealms` calls back before it returns, so the result can be returned directly; an empty list
 * gives nothing and throws here.
 */
function realmsOf(list: Partial<RealmList>): RealmData {
  vi.spyOn(dbUserBasic, 'request').mockImplementation(() => {});
  let data: RealmData | undefined;
  initRealms({ code: 0, ...list }, (made) => {
    data = made;
  });
  if (!data) throw new Error('no realms');
  setRealmData(data);
  return data;
}

const realm = (sid: number, more: object = {}) => ({ sid: String(sid), n: `r${sid}`, state: Normal, ...more });

test('large groups are cut into parts, and the newest realm comes first everywhere', () => {
  const plain = Array.from({ length: 120 }, (_, i) => realm(i + 1));
  const { groups } = realmsOf({ servers: [...plain, realm(500, { g: 'S' }), realm(400, { g: 'S' })] });
  // The 120 untagged realms are cut from the oldest on, so the last part holds 20; each part is
  // then reversed and begins with its newest.
  expect(groups.map(({ groupName, realmList }) => [groupName, realmList[0].id, realmList.at(-1)?.id])).toEqual([
    ['S区', 500, 400],
    ['101~120区', 120, 101],
    ['51~100区', 100, 51],
    ['1~50区', 50, 1],
  ]);
  // 400 is the older of the two in S and gets number 1, so 500 is S2.
  expect(['500', 120, 7777].map(queryServerName)).toEqual(['S2区 r500', '120区 r120', '未知服务器']);
  setQuery({ gchn: 'china' });
  expect(queryServerNameShort(400)).toBe('抢先S1区');
});

test.each([
  [
    'the one that is played now',
    {
      accounts: [
        [1, 50],
        [2, -1],
      ],
    },
    2,
    3,
  ],
  ['an open one before one that was played', { closed: [2], accounts: [[2, -1]] }, 3, 3],
  ['without a role the recommended one', {}, 3, 3],
  ['when all are closed, the latest played', { closed: [1, 2, 3], accounts: [[1, 9]] }, 1, 3],
])(
  'chooses %s',
  (_what, { accounts = [], closed = [] }: { accounts?: number[][]; closed?: number[] }, chosen, recommended) => {
    const data = realmsOf({
      servers: [1, 2, 3].map((sid) =>
        realm(sid, { rec: sid === 3 ? 5 : 0, state: closed.includes(sid) ? Closed : Normal }),
      ),
      accounts: accounts.map(([sid, lastLogin]) => ({ sid, uid: `u${sid}`, lastLogin })),
    });
    // A negative `lastLogin` counts as now and so beats 50, but availability is compared before
    // it.
    expect(data.default.id).toBe(chosen);
    expect(data.recommend.id).toBe(recommended);
  },
);

test('a realm that is only announced is never the newest; one for tests is open to developers', () => {
  const servers = [realm(1), realm(2, { state: Test }), realm(3, { state: Preview })];
  const newest = () => realmsOf({ servers }).groups[0].realmList.filter(({ isNew }) => isNew);
  // Realm 3 is passed over as Preview; 2 counts even while it is closed to players.
  expect(newest().map(({ id }) => id)).toEqual([2]);
  expect(realmsOf({ servers }).default.id).toBe(1);
  config.debug = true;
  expect(realmsOf({ servers }).default.id).toBe(2);
});
