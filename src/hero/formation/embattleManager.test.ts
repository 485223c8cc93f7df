/*
 * Runs the formation manager inside a login made from a copy of a ready account and checks its
 * totals, who may enter a team and what is sent. `open` edits the document before the login; later
 * changes come in through `kuser.remote`, and the manager's watches turn them into new totals.
 * Requests end up in `asked` and are not answered, so the document keeps its teams after a
 * request. The heroes are plain objects with just the sources and methods that the manager uses.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { kuser } from '#framework/kuser';
import { appendToConsole, consoleCreated } from '#framework/log';
import { LOG_ERROR } from '#framework/log/logLevels';
import { table } from '#framework/table';
import { DataSource } from '#framework/values/dataSource';
import type { HeroRecord } from '#items/records';
import { network } from '#net/network';
import type { Answer } from '#net/reply';
import { route } from '#net/route';
import { logIn, logOut } from '#player/fakeLogin';
import { readyAccounts } from '#server/accounts/ready';
import { EmbattleManager } from './embattleManager.ts';

/** Heroes who only remember what the formation tells them. */
class HeroManager {
  /**
   * Filled at construction from the document, so the document has to be in place by then. Only
   * records with `skills` become heroes; pieces and the rest of the bag are passed over.
   */
  heroes = Object.fromEntries(
    Object.entries(kuser.remote.fetch('inventory', {}))
      .filter(([, record]) => record.skills)
      .map(([sid, { cid }]) => [
        sid,
        {
          sid,
          cid,
          dsIsEmbattle: new DataSource(false),
          dsEmbattleTeam: new DataSource(0),
          dsIsAssist: new DataSource(false),
          activeFetter: vi.fn(),
          updateArmorFetter: vi.fn(),
          upGem: vi.fn(),
          upRunic: vi.fn(),
        },
      ]),
  );
}

class UnlockManager {
  getOpen = () => true;
}

let asked: [route: string, payload: object, answer: Answer][] = [];

/**
 * Each call works on its own copy. `midway` is a constant further down, which is fine because
 * `open` first runs inside a test, when the whole module has been evaluated.
 */
function open(edit: (document: ReturnType<typeof midway>) => void = () => {}): EmbattleManager {
  const document = midway();
  edit(document);
  return logIn({
    remote: document,
    managers: {
      'hero.HeroManager': HeroManager,
      'guide.UnlockManager': UnlockManager,
      'embattle.EmbattleManager': EmbattleManager,
    },
  }).embattle as EmbattleManager;
}

const midway = () => structuredClone(readyAccounts(Date.now()).midway.document);

beforeEach(() => {
  asked = [];
  vi.spyOn(network, 'request').mockImplementation((route, payload, answer) => {
    asked.push([route, payload, answer as Answer]);
  });
});
afterEach(() => {
  logOut();
  vi.restoreAllMocks();
});

/**
 * Other requests, such as the switching of bonds, may be recorded as well; these are only the
 * uploads of teams.
 */
const sent = () => asked.filter(([to]) => to === route.setEmbattle).map(([, payload]) => payload);

test('both teams are rated, and the document says how strong they are', () => {
  const teams = open();
  const [first, second] = [teams.dsEmbattlePowerT0.value, teams.dsEmbattlePowerT1.value];
  expect(first).toBeGreaterThan(second);
  expect(second).toBeGreaterThan(0);
  // The first team is the selected one in this account, so its total is the one mirrored as
  // `mainPowerClient`.
  expect(kuser.remote.data).toMatchObject({ mainPowerClient: first, power2team: first + second });
  expect(teams.embattleHeroSids).toHaveLength(5);
  expect(kuser.heroManage.heroes[teams.embattleHeroSids[0]].dsIsEmbattle.value).toBe(true);
  expect(kuser.heroManage.heroes[teams.assistHeroSids[0]].dsIsAssist.value).toBe(true);
});

test.each([
  ['a level of a hero', (sid: string) => ({ [`inventory.${sid}.level`]: 60 })],
  ['a title', () => ({ title: 12 })],
  [
    'no assists, in one reply with another place',
    (sid: string) => ({ 'assist.main_1': {}, [`embattle.main_1.0.${sid}`]: 4 }),
  ],
])('%s changes the power everywhere', (_what, patch) => {
  const teams = open();
  const before = teams.dsEmbattlePower.value;
  const heard: unknown[] = [];
  // Several totals may be heard on the way to the last one; only the last has to agree with the
  // sources, hence `heard.at(-1)`.
  kuser.remote.source('mainPowerClient', 0).addWatch((power) => heard.push(power), false);
  kuser.remote.apply(patch(teams.embattleHeroSids[0]));
  teams.updateEmbattle();
  const after = teams.dsEmbattlePower.value;
  expect(after).not.toBe(before);
  expect([teams.dsEmbattlePowerT0.value, kuser.remote.fetch('mainPowerClient'), heard.at(-1)]).toEqual([
    after,
    after,
    after,
  ]);
});

test('a hero takes the slot of another and the first free place', () => {
  const teams = open();
  // A candidate neither fights nor assists yet, so nothing stands in the way of his entering.
  const spare = teams.getEngageCandidates()[0].sid;
  const slots = kuser.remote.fetch('embattleSlot.main_1.0', {});
  const replaced = slots[2];
  // The team has five heroes for five places, so the one given up here is the only free one and
  // the newcomer must get it.
  const place = kuser.remote.fetch(`embattle.main_1.0.${replaced}`);
  teams.setEmbattle(spare, 2);
  expect(sent()).toEqual([
    {
      module: 'main_1',
      embattle: { 0: expect.objectContaining({ [spare]: place }) },
      slot: { 0: { ...slots, 2: spare } },
    },
  ]);
});

test('who fights or assists cannot enter a second time, neither a free slot nor a taken one', () => {
  const teams = open();
  const answer = vi.fn();
  // The last of `embattle2teamHeroSids` fights in the second team, the other hero assists. Two
  // heroes at two slots each make the four refusals expected below.
  for (const sid of [teams.embattle2teamHeroSids.at(-1), teams.assistHeroSids[0]] as string[])
    for (const slot of [0, 4]) teams.setEmbattle(sid, slot, answer);
  expect(answer.mock.calls).toEqual(Array(4).fill([{ code: -1 }]));
  expect(sent()).toEqual([]);
});

test('places and slots that name different heroes are never sent', () => {
  const teams = open();
  // Two placed heroes against one listed fails on the number; one against one with different sids
  // fails on the names.
  expect(() => teams.uploadEmbattle({ 1: 0, 2: 1 }, { 0: '1' })).toThrow('长度不一');
  expect(() => teams.uploadEmbattle({ 1: 0 }, { 0: '2' })).toThrow('sid不匹配');
  expect(sent()).toEqual([]);
});

test('a piece whose growth nobody has told of yet counts in the total that follows a title', () => {
  const embattle = open();
  const [sid] = Object.keys(kuser.remote.fetch('embattle.main_1.0', {}));
  const [piece] = Object.values((kuser.remote.fetch(`inventory.${sid}`) as HeroRecord).armors);
  // The manager watches no path of a single piece. The title received below makes it rate the team
  // again, and that total has to include the 80 levels.
  kuser.remote.receive({ [`inventory.${piece}.enhanceLevel`]: 80 });
  const failures: string[] = [];
  // An error that is merely logged would not fail the test, so logged errors are collected and
  // expected to be none.
  consoleCreated.fill(() => true);
  appendToConsole.fill((text, level) => void (level === LOG_ERROR && failures.push(text)));
  kuser.remote.receive({ title: 9 });
  // Both hooks are emptied before the first expectation, so that a failing one cannot leave them
  // filled for later tests.
  consoleCreated.fill();
  appendToConsole.fill();
  expect(failures).toEqual([]);
  const power = kuser.remote.fetch('mainPowerClient');
  expect([embattle.dsEmbattlePower.value, embattle.dsEmbattlePowerT0.value]).toEqual([power, power]);
});

test('a formation with gaps is rated as far as it goes', () => {
  const teams = open((document) => {
    // Sid 99999 has no record in the inventory, and the second team is missing altogether. The
    // first is rated without him, the second reads as empty with power 0.
    document.embattle.main_1 = { 0: { ...document.embattle.main_1[0], 99999: 2 } };
    document.assist = {};
  });
  expect(teams.dsEmbattlePowerT0.value).toBeGreaterThan(0);
  expect([teams.dsEmbattlePowerT1.value, teams.otherEmbattles[1]]).toEqual([0, {}]);
});

test('a bond whose partner does not stand by is switched off by one request, however often the team is read', () => {
  const origin = Object.values(midway().inventory)[0].cid;
  // More than one hero in `hids` means that the bond needs a partner.
  const bond = Object.values(table.getGroup('fetter', origin) ?? {}).find(({ hids }) => (hids?.length ?? 0) > 1);
  const embattle = open((document) => {
    document.fettEn = { [origin]: { [String(bond?.fid)]: true } };
    // Hero 1 stands alone and nobody assists, so the partner cannot be found anywhere.
    document.embattle.main_1 = { 0: { 1: 0 }, 1: {} };
    document.embattleSlot.main_1 = { 0: { 0: '1' }, 1: {} };
    document.assist = { main_1: {} };
  });
  // Three readings on top of the login's own, and still a single request with `st` 0 is expected.
  for (let reading = 0; reading < 3; reading++) embattle.updateEmbattle();
  const disabled = asked.filter(([to]) => to === route.enableFetter);
  expect(disabled.map(([, payload]) => payload)).toEqual([{ cid: origin, fid: bond?.fid, st: 0 }]);
});
