/*
 * Runs the mail manager and its panel together on a fake screen. Letters are pushed in through
 * `send`, buttons are tapped, and the tests compare the requests, the toasts and what the rows
 * show. Each test opens a screen of its own, so letter ids can start from 1 every time.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { letterIds } from '#content/tables/social/mail';
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import { kuser } from '#framework/kuser';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { Mail } from './mail.ts';
import { PanelMail } from './panelMail.ts';
import type { MailRecord } from './records.ts';
import type { WidgetMail } from './widgetMail.ts';

const attach: MailRecord['attach'] = [[itemIds.ITEM_DIAMOND, 20]];

let screen: FakeScreen;
beforeEach(async () => {
  screen = await FakeScreen.open({ level: 30 }, { 'com.Mail': Mail });
});
afterEach(() => screen.close());

/** The later ones are the older ones. */
function send(...letters: Partial<MailRecord>[]): void {
  // Ids count from 1 and the title defaults to the id, so a row's title tells which letter stands
  // there. Id and time come after the spread, so a test cannot override them.
  const records = letters.map((letter, i): [string, MailRecord] => {
    const sid = `${i + 1}`;
    return [sid, { isRead: 0, title: sid, ...letter, sid, sendTime: 1000 - i }];
  });
  kuser.mail.onPostMail(Object.fromEntries(records));
}

const inOrder = () => kuser.mail.mailList.value.map(({ sid }) => sid);
const rowOf = (panel: PanelMail, index: number) => panel.lsMail.rendererAt(index) as unknown as WidgetMail;

test('new letters come first, then those with gifts, and only what waits is counted', () => {
  // Letter 4 is unread with a gift; 3 and 5 are unread with nothing left to claim; 2 and 6 are
  // read with a gift; 1 is read and empty. Within a pair the newer one leads. The flags mix 1 and
  // true because both count as set.
  send({ isRead: 1 }, { isRead: true, attach }, {}, { attach }, { attach, isClaimed: true }, { isRead: 1, attach });
  const { mail, redot } = kuser;
  const counts = () => [mail.newMailCount, mail.unclaimedMailCount, mail.mailCount].map(({ value }) => value);
  expect([inOrder(), counts(), redot.mail?.value]).toEqual([['4', '3', '5', '2', '6', '1'], [3, 3, 6], 6]);
  // Null takes letter 4 away. Letter 6 is replaced as a whole, so it loses its gift, is unread
  // again and, being the newest of its rank, goes to the top. Only letter 2 still has something to
  // claim.
  mail.onPostMail({ 4: null as never, 6: { sid: '6', isRead: 0, sendTime: 2000 } });
  expect([inOrder(), counts()]).toEqual([
    ['6', '3', '5', '2', '1'],
    [3, 1, 5],
  ]);
});

test('a gift is claimed once, and its letter is stamped wherever it stands by then', () => {
  send({ attach }, { attach });
  const panel = screen.push(new PanelMail());
  screen.tap(rowOf(panel, 0).bnClaim);
  // The first request is still unanswered, so this tap sends nothing.
  screen.tap(rowOf(panel, 0).bnClaim);
  expect(screen.answer()).toEqual([route.claimMail, { sids: ['1'] }]);
  expect(screen.asked).toEqual([]);
  // Once claimed, letter 1 falls behind letter 2, which still holds its gift. The stamp has to
  // follow the letter and not stay on the first row.
  const seen = [0, 1].map((i) => {
    const { lbTitle, bnClaim, imClaimed } = rowOf(panel, i);
    return [lbTitle.text, bnClaim.visible, imClaimed.visible];
  });
  expect(seen).toEqual([
    ['2', true, false],
    ['1', false, true],
  ]);
});

test('when the answer is lost the gift can be asked for again', () => {
  send({ attach });
  const panel = screen.push(new PanelMail());
  screen.tap(panel.bnClaimAll);
  // An answer with a code changes no letter, so the dot stays and the next tap asks anew.
  screen.answer({ code: code.NETWORK_CLOSED });
  expect(panel.imDot.visible).toBe(true);
  screen.tap(rowOf(panel, 0).bnClaim);
  screen.answer();
  expect([panel.imDot.visible, panel.lbTip.text]).toEqual([false, '0封未领，共1封']);
  // With nothing left to claim, the button gives a toast instead of a request.
  screen.tap(panel.bnClaimAll);
  expect([screen.asked, screen.toasts()]).toEqual([[], ['1102']]);
});

test('letters with gifts cannot be thrown away, all others go at once', () => {
  send({ attach }, {}, { attach, isClaimed: 1 });
  const panel = screen.push(new PanelMail());
  // Letter 1 is on top because its gift is unclaimed, and it is refused without asking the server.
  // Letter 3 has a gift too, but a claimed one, so it goes along with letter 2.
  screen.tap(rowOf(panel, 0).bnDelete);
  expect([screen.asked, screen.toasts()]).toEqual([[], ['1103']]);
  screen.tap(panel.bnDeleteAll);
  expect(screen.answer()).toEqual([route.deleteMail, { sids: ['2', '3'] }]);
  expect([inOrder(), screen.toasts()]).toEqual([['1'], ['1101']]);
  // Only the letter with the gift is left, so there is nothing to delete and a toast says so.
  screen.tap(panel.bnDeleteAll);
  expect([screen.asked, screen.toasts()]).toEqual([[], ['1100']]);
  kuser.mail.onPostMail({ 1: null });
  expect(panel.gpEmpty.visible).toBe(true);
});

test('who leaves has read all of them, which is said once', () => {
  send({}, { isRead: 1 }, {});
  const visit = () => {
    const panel = screen.push(new PanelMail());
    panel.doClose();
    screen.game.settle();
  };
  // Closing the panel sends the ids of the unread letters alone. After the answer they are marked,
  // so the second visit has nothing to send and the dot is at 0.
  visit();
  expect(screen.answer()).toEqual([route.readMail, { sids: ['1', '3'] }]);
  visit();
  expect([screen.asked, kuser.redot.mail?.value]).toEqual([[], 0]);
});

test('a template is filled, and what somebody has typed stands as he typed it', () => {
  // Each of these texts looks like a placeholder or a reference, and must come out unchanged, down
  // to the spaces around the last one.
  const typed = { title: '{0}', subTitle: '@#item_1_name', content: ' {0@item} ' };
  send({ template: letterIds.prize, args: ['@#item_1_name'] }, typed, { template: 999 });
  const panel = screen.push(new PanelMail());
  const words = [0, 1, 2].map((i) => {
    const { lbTitle, lbSubTitle, lbContent } = rowOf(panel, i);
    return [lbTitle.text, lbSubTitle.text, lbContent.text];
  });
  // The reference among the arguments has become an item's name inside the template. A template
  // number that no table knows gives its number as title and a fixed text as content.
  expect(words).toEqual([
    ['排名赏赐', '礼部', '你昨日名列第金币，赏赐随信送到，请查收。'],
    [typed.title, typed.subTitle, typed.content],
    ['[999]', '', '邮件内容模板找不到'],
  ]);
});
