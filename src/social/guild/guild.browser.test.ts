/*
 * Plays the guild's panels and the player's guild state through a fake screen. News from the
 * server goes in by kuser.remote.receive or onPush, requests pile up in screen.asked, and
 * screen.answer settles them. Before each test a player of level 30 without a guild is opened, and
 * join makes him a member of guild 5. Order matters: a panel shows its rows only after its
 * requests are answered, and delayed work needs some frames to pass. What is checked is what a
 * player would notice (visible parts, toasts, open panels) and what would be sent.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { addEventListener } from '#framework/events';
import { kuser } from '#framework/kuser';
import { getServerTime, localTimeZone, OneDay, OneHour, OneSecond, setServerTime } from '#framework/time/serverTime';
import { DataSource } from '#framework/values/dataSource';
import { Inventory } from '#items/bag/inventory';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { PanelPlayer } from '#player/profile/panelPlayer';
import { dbGuild } from '#player/records/playerRecords';
import { Friend } from '../friends/friend.ts';
import { Corps } from './corps.ts';
import { PanelEditCorpsNotice } from './editors.ts';
import { PanelCorpsList, type WidgetCorps } from './panelCorpsList.ts';
import { PanelCorpsLog } from './panelCorpsLog.ts';
import { PanelCorpsMain } from './panelCorpsMain.ts';
import { PanelCorpsManage } from './panelCorpsManage.ts';
import type { GuildRecord } from './records.ts';

/**
 * Every open replaces it, so the helpers below act on the screen of the running test.
 */
let screen: FakeScreen;
const me = '7';
const open = async (corps?: object) => {
  const managers = { 'inventory.Inventory': Inventory, 'corps.Corps': Corps, 'friend.Friend': Friend };
  screen = await FakeScreen.open({ userId: me, level: 30, vip: 4, corps }, managers);
  Object.assign(kuser, { storeManager: { shopCanBuy: { armyShop: new DataSource(0) } } });
};
beforeEach(() => open());
afterEach(() => screen.close());

const member = (pos: number, contri = 0) => ({
  pos,
  contri,
  nickName: `${pos}`,
  power: 1,
  joinTime: 0,
  offlineTime: 0,
});
/**
 * Fields in more replace whole fields and are not merged: a test that gives members must name the
 * player again if he is to be among them. By default he has position 4 and somebody else has 1.
 */
const record = (more: Partial<GuildRecord> = {}): Partial<GuildRecord> => ({
  ...{ cid: '5', name: '桃园', icon: '1_2', level: 3, exp: 0, todayLevel: 3, buildExp: 0, todayContri: {} },
  ...{ members: { 1: member(1), [me]: member(4) }, guess: [], tanhe: {}, dungeon: {}, packets: {}, apply: {} },
  setting: { auto: false, applyLv: 20, declaration: '', notice: '旧' },
  ...more,
});
const card = (cid: string, more: object) => ({ ...record({ cid }), memberCount: 2, totalPower: 1, ...more });

/** Answers whatever is waiting. */
const answerAll = (guild = record()) => {
  // An answer can set off further requests, so this goes on until none is left. All of them get
  // the same guild.
  while (screen.asked.length) screen.answer({ corps: [guild] });
};
/**
 * The push only tells which guild is his; the record itself comes with the answers.
 */
const join = (guild = record()) => {
  kuser.remote.receive({ corps: { corpId: '5' } });
  answerAll(guild);
};
const isOpen = (panel: new () => object) => !!director.scene.findLastView(panel as never);

test('rows tell what can be done about a guild, and one tap applies once', () => {
  // The application to guild 3 runs for another hour, that to guild 4 has just lapsed. So row 3
  // has the mark and row 4 offers the button again.
  kuser.remote.receive({ corps: { applys: { 3: getServerTime() + OneHour, 4: getServerTime() - 1 } } });
  const panel = screen.push(new PanelCorpsList());
  // The first answer brings only ids, the second the cards that belong to them.
  screen.answer({ corps: ['1', '2', '3', '4'] });
  const setting = { auto: true, applyLv: 31, declaration: '', notice: '' };
  screen.answer({
    corps: [
      card('1', { level: 9, setting }),
      card('2', { memberCount: 99 }),
      card('3', {}),
      card('4', { totalPower: 0 }),
    ],
  });
  const rows = panel.lsCom.rows as WidgetCorps[];
  const states = rows.map(({ bnApply, imApplyed, imPeoNumMax }) =>
    [bnApply, imApplyed, imPeoNumMax].map((part) => part.visible),
  );
  // In each row: apply button, mark for applied, mark for full. Guild 1 asks for level 31 and
  // still shows its button; guild 2 is full with 99 members.
  expect(states).toEqual([
    [true, false, false],
    [false, false, true],
    [false, true, false],
    [true, false, false],
  ]);
  screen.tap(panel.bnJoin);
  screen.tap(rows[0].bnApply);
  // The level is judged at the tap: 30 is less than the 31 that guild 1 wants. Both taps together
  // bring two toasts and no request.
  expect([screen.toasts().length, screen.asked]).toEqual([2, []]);
  screen.tap(rows[3].bnApply);
  // The second tap comes while the first request is still unanswered.
  screen.tap(rows[3].bnApply);
  expect(screen.asked.map(([to, payload]) => [to, payload])).toEqual([[route.joinCorps, { cid: '4' }]]);
});

test('whoever is admitted while he looks at the list is led into the hall, once', () => {
  const opened = vi.fn();
  addEventListener(def.OPEN_CORPS, opened);
  screen.push(new PanelCorpsList());
  join();
  screen.game.frames(60);
  answerAll();
  expect([opened.mock.calls.length, isOpen(PanelCorpsList), isOpen(PanelCorpsMain)]).toEqual([1, false, true]);
});

test('whoever is sent away loses all that he had opened there', () => {
  join();
  const hall = screen.push(new PanelCorpsMain());
  // The initiator is set by hand because the panel is pushed directly. It forms the chain from
  // hall to member list to player card, along which all three have to go.
  const manage = screen.push(Object.assign(new PanelCorpsManage(), { initiator: hall }));
  answerAll();
  screen.push(Object.assign(new PanelPlayer('1'), { initiator: manage }));
  kuser.remote.receive({ corps: { quitTime: 5 } });
  screen.game.frames(60);
  expect([PanelPlayer, PanelCorpsManage, PanelCorpsMain].map((panel) => isOpen(panel as never))).toEqual([
    false,
    false,
    false,
  ]);
});

test('he leaves the hall also when he has opened something else there', () => {
  join();
  const hall = screen.push(new PanelCorpsMain());
  // Here the log is opened by the hall's own button, so the link between the two is the one the
  // hall makes.
  screen.tap(hall.bnLog);
  screen.game.frames(60);
  answerAll();
  expect(isOpen(PanelCorpsLog)).toBe(true);
  kuser.remote.receive({ corps: { quitTime: 5 } });
  screen.game.frames(60);
  expect([PanelCorpsLog, PanelCorpsMain].map((panel) => isOpen(panel as never))).toEqual([false, false]);
});

test('at midnight the guild is asked once what the new day brings', async () => {
  // The screen from beforeEach has to go first: the new one must start with the clock already set.
  screen.close();
  // Months count from 0 here, so this is the 6th of May.
  const midnight = Date.UTC(2026, 4, 6);
  setServerTime(midnight - 2 * OneSecond, 0);
  await open({ corpId: '5' });
  answerAll();
  setServerTime(midnight + 2 * OneSecond, 0);
  // Many more frames than one query needs, so that a repeated one would show.
  screen.game.frames(400);
  const queries = screen.asked.filter(([to]) => to === route.queryCorp);
  // The real clock is put back before the check, so a failure does not leave the later tests in
  // another time.
  setServerTime(Date.now(), localTimeZone);
  expect(queries).toHaveLength(1);
});

test('of a hundred members only those in sight have a row', () => {
  // Ids run from 100 to 198; the first has position 1, the others 4. With the player that makes a
  // hundred.
  const others = Array.from({ length: 99 }, (_, i) => [String(100 + i), member(i ? 4 : 1, i)]);
  join(record({ members: { ...Object.fromEntries(others), [me]: member(4) } }));
  const panel = screen.push(new PanelCorpsManage());
  // The full record is given again, because the default one would shrink the guild to two members.
  answerAll(record({ members: { ...Object.fromEntries(others), [me]: member(4) } }));
  screen.game.frames(10);
  expect(panel.lsCom.items).toHaveLength(100);
  expect(panel.lsCom.rows.length).toBeLessThan(12);
});

test('what waits in the guild is counted from the last answer', () => {
  kuser.remote.receive({
    dungeonChest: {},
    corps: { corpId: '5', build: { id: 1 }, guess: { 1: { num: 5, claim: 1 } } },
  });
  const bag = { range: [1, 9] as const, log: [] };
  answerAll(record({ guess: [bag, bag, bag] }));
  const { corps } = kuser;
  expect([corps.upDonateAble, corps.upClaimLuckybag, corps.upLuckybagQuiz].map(({ value }) => value)).toEqual([
    0, 1, 0,
  ]);
  // The player's guesses and the guild's bags are both emptied, so the count has to fall back to
  // 0.
  kuser.remote.receive({ 'corps.guess': {} });
  answerAll(record({ guess: [] }));
  expect(corps.upClaimLuckybag.value).toBe(0);
});

test('another guild begins with an empty record, and a dead one never becomes the own', () => {
  // The name looks like a key for a text, and must come through just as it was written.
  join(record({ name: '@#item_1_name' }));
  expect(kuser.corps.cda?.name).toBe('@#item_1_name');
  kuser.remote.receive({ corps: { corpId: '6' } });
  // The old record is dropped with the push, before any answer about guild 6.
  expect(kuser.corps.cda).toBeUndefined();
  while (screen.asked.length) screen.answer({ corps: [null] });
  expect(kuser.corps.cda).toBeUndefined();
  // Guilds that are not his own do get a record for null, and each keeps the id it was asked by.
  dbGuild.request(['8', '9'], -1, () => {});
  screen.game.frames(20);
  screen.answer({ corps: [null, null] });
  expect(['8', '9'].map((id) => dbGuild.get(id).guildId)).toEqual(['8', '9']);
});

test('who has left a guild waits for another one, and longer for the same', () => {
  const [now, done] = [getServerTime(), vi.fn()];
  kuser.remote.receive({
    corps: {
      quitTime: now + OneHour,
      quitlog: [
        ['5', now + OneDay],
        ['6', now - 1],
      ],
    },
  });
  // A guild in the log goes by its own time, the others by quitTime. So 5 is refused for a day and
  // 7 for an hour, while 6, whose entry has lapsed, is asked although quitTime still runs.
  for (const cid of ['5', '7', '6']) kuser.corps.apply(cid, done);
  expect([screen.toasts().length, screen.asked.map(([, payload]) => payload)]).toEqual([2, [{ cid: '6' }]]);
});

test('a notice that the server refuses leaves the record as it was', () => {
  join(record({ members: { [me]: member(1) } }));
  const panel = screen.push(new PanelEditCorpsNotice());
  // Nothing was typed, so nothing may be sent.
  screen.tap(panel.bnSave);
  expect(screen.asked).toEqual([]);
  panel.ti.text = '新';
  screen.tap(panel.bnSave);
  screen.answer({ code: 1 });
  // After a refusal the panel stays open with its text, and the same words can be sent once more.
  expect([kuser.corps.cda?.setting.notice, panel.destroyed]).toEqual(['旧', false]);
  screen.tap(panel.bnSave);
  expect(screen.answer()).toMatchObject([route.modifyCorpsSetting, { attr: 'setting', args: { notice: '新' } }]);
  expect(kuser.corps.cda?.setting.notice).toBe('新');
});

test('officers see who has applied, and admit him without opening his card', () => {
  const apply = { 8: getServerTime() + OneHour, 9: getServerTime() - 1 };
  join(record({ members: { 1: member(1), [me]: member(2), 3: member(4, 5), 4: member(4, 9) }, apply }));
  kuser.corps.onPush({ applyChange: '8' });
  expect(kuser.corps.upApply.value).toBe(1);
  const panel = screen.push(new PanelCorpsManage());
  answerAll(kuser.corps.cda);
  // The player comes first, whatever his position, then position 1. Among equals the larger
  // contribution leads: 9 before 5.
  expect((panel.lsCom.items as { uid: string }[]).map(({ uid }) => uid)).toEqual([me, '1', '4', '3']);
  screen.tap(panel.bnApply);
  answerAll(kuser.corps.cda);
  // Applicant 9 has lapsed and is not listed. Looking at the list also clears the count.
  expect([panel.lsCom.items.length, kuser.corps.upApply.value]).toEqual([1, 0]);
});

test('a leader who steps down hears that, and others what they are now', () => {
  join(record({ members: { [me]: member(1) } }));
  // From 1 to 4 is news, from 4 to 4 is not, from 4 to 2 is again: three pushes, two toasts.
  for (const pos of [4, 4, 2]) kuser.corps.onPush({ memberChange: { [me]: member(pos) } });
  expect(screen.toasts()).toHaveLength(2);
});
