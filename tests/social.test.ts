/*
 * Covers what a player has to do with others: letters, boards, friends, friendly fights, and chat.
 * The helpers at the top act on the one game that the running test has opened, and each expects
 * the view in which the one before it ended. Other people are either inhabitants of the town,
 * moved through the server's functions, or a second connected player without a page. Results are
 * compared with the server's document, often again after a reload.
 */
import { afterEach, expect, test } from 'vitest';
import type { PlayerDocument } from '#framework/protocol';
import { route } from '#net/route';
import { say } from '#server/chat';
import { accept, applicantsOf } from '#server/friends';
import { connect } from '#server/testing';
import { isHere, townOf } from '#server/town/people';
import type { Player } from '#server/world';
import { MessageType, SUB_NORMAL } from '#social/chat/records';
import { type Game, openGame } from './game.ts';
import { isOpen, sentDocument } from './inPage.ts';

const POST = '~/com.PanelMail';

async function enterPost(letters: string): Promise<void> {
  await game.page.evaluate("director.scene.baseView.onFixScroller('gpBuilding10')");
  await game.tap('widgetMainTower/gpBuilding10');
  // The label counts unclaimed letters and then all of them, so it also tells that the list has
  // arrived.
  await expect.poll(() => game.read(`${POST}/lbTip/text`)).toBe(letters);
}

async function claimLetter(): Promise<void> {
  await enterPost('2封未领，共5封');
  await game.tap(`${POST}/lsMail/0/bnClaim`);
  // Claiming lowers only the first number; the letter stays in the list, and the total remains 5.
  await expect.poll(() => game.read(`${POST}/lbTip/text`)).toBe('1封未领，共5封');
  await game.goHome();
}

let game: Game;
afterEach(() => game.close());

/**
 * Looked up anew at each call, so it reads the current state even after the player has logged in
 * again.
 */
const kept = () => game.server.world.players.get('100001')?.document as PlayerDocument;

/**
 * Names the view to close, unlike closing the top one, so it also works when something else lies
 * above.
 */
const close = (view: string) => game.page.evaluate(`director.scene.findLastViewByName('${view}').close()`);

const TAVERN = '~/friend.PanelFriend';
const friends = () => game.read(`${TAVERN}/lbFriendCount/text`);

/** He asks somebody from his card, who agrees. */
async function befriend(): Promise<void> {
  const { world } = game.server;
  await game.page.evaluate("director.scene.baseView.onFixScroller('gpBuilding4')");
  await game.tap('widgetMainTower/gpBuilding4');
  await expect.poll(friends).toMatch('好友 3/');
  await game.tap(`${TAVERN}/bnRecommend`);
  await game.tap('~/friend.PanelFriendRecommend/lsFriend/0/widgetAvatar');
  await game.see('player.PanelPlayer');
  // The card on top tells whom the list has offered; the test doesn't rely on a certain person.
  const stranger = world.players.get(String(await game.read('userId'))) as Player;
  await game.tap('bnFriend');
  // The request must have reached the server before it can be accepted in the stranger's name
  // below.
  await expect.poll(() => applicantsOf(stranger).has(kept().userId)).toBe(true);
  accept(world, stranger, kept().userId);
  await close('player.PanelPlayer');
  await close('friend.PanelFriendRecommend');
  // A string given to toMatch need only be contained, so the limit after the slash is left open.
  // The count goes from 3 to 4.
  await expect.poll(friends).toMatch('好友 4/');
}

async function exchangeHearts(): Promise<void> {
  await game.tap(`${TAVERN}/bnClaimAll`);
  await game.see('inventory.PanelAlertReward');
  await close('inventory.PanelAlertReward');
  await game.tap(`${TAVERN}/bnGiveAll`);
  // Four hearts go out because befriend has made the friends four; called before it, this would
  // count three.
  await expect.poll(() => kept().stat.giveHeartCount).toBe(4);
  expect(kept().stat.receiveHeartCount).toBe(1);
}

/** Afterwards he is back among his friends. */
async function fightFriend(): Promise<void> {
  await game.tap(`${TAVERN}/lsFriend/0/bnFight`);
  await expect.poll(() => game.page.evaluate('!!director.scene?.baseView?.battle')).toBe(true);
  // Speeds up what is left around the fight, which itself is skipped in the next step.
  await game.speed(5);
  await game.page.evaluate('director.scene.baseView.battle.skip()');
  await game.see('battle.PanelBattleResult');
  // The result ignores taps until it says that it is ready, so an early tap on the background
  // would be lost.
  await expect.poll(() => game.read('tapAble')).toBe(true);
  await game.tap('imBg');
  await game.see('friend.PanelFriend');
  await game.goHome();
}

test('among people: the player bows to whoever leads a board, finds a friend and fights him for fun, and all of it stands after the next login', async () => {
  game = await openGame({ query: { user: 'midway' } });
  await game.enter();
  await claimLetter();

  await game.page.evaluate("director.scene.baseView.onFixScroller('gpBuilding1')");
  await game.tap('widgetMainTower/gpBuilding1');
  const page = '~/rank.PanelRank/viewStack/0/0';
  const honours = () => game.read(`${page}/lbWorship/text`);
  await expect.poll(honours).toBe('0');
  await game.tap(`${page}/bnWorship`);
  await game.tap('~/rank.PanelRankWorship/bnWorship');
  await expect.poll(honours).toBe('1');
  expect(kept().worship).toEqual({ level: true });
  await game.goHome();

  await befriend();
  await exchangeHearts();
  await fightFriend();

  await game.page.reload();
  await game.page.waitForFunction(isOpen);
  await game.enter();
  // One letter is still unclaimed because claimLetter took one of two at the start; the reload
  // must not bring the other back.
  await enterPost('1封未领，共5封');
  await expect.poll(() => game.page.evaluate(sentDocument)).toEqual(JSON.parse(JSON.stringify(kept())));
  expect(game.errors).toEqual([]);
}, 240_000);

/** The line that it shows; its first child cuts what is too long. */
const STRIP = 'gpChatContent/1';
/** On the channel of the world. */
const LINES = 'kuser.chat.dsSmsArr[1].value';

test('people talk at the foot of the city, and answer the player; the next login finds what was said', async () => {
  // A lively server lets the town's people talk by themselves, so the strip fills and the player
  // gets an answer without the test speaking for anybody.
  game = await openGame({ query: { user: 'midway' }, server: { isLively: true } });
  await game.enter();
  await expect.poll(() => game.read(`${STRIP}/lbChannel/text`)).toBe('世界');
  await game.tap('gpChat');
  await game.see('chat.PanelChat');
  await game.tap('lsTab/1');
  await game.type('ti', 'is anybody there?');
  await game.tap('bnSend');
  // Finds the player's last line, or -1 when it isn't there yet.
  const own = `${LINES}.findLastIndex(({ from }) => from === kuser.remote.data.userId)`;
  // Answered means that some line follows his own: at index 4 of 6 lines, 4 < 5 holds; as the last
  // line, at index 5, it doesn't. The first half rules out -1, which would pass the second.
  const isAnswered = () => game.page.evaluate(`${own} >= 0 && ${own} < ${LINES}.length - 1`);
  await expect.poll(isAnswered).toBe(true);

  await game.page.reload();
  await game.page.waitForFunction(isOpen);
  await game.enter();
  await expect.poll(isAnswered).toBe(true);
  expect(game.errors).toEqual([]);
}, 180_000);

test('from the card of somebody who has spoken the player asks him to be his friend, and is accepted', async () => {
  game = await openGame({ query: { user: 'midway' } });
  await game.enter();
  const { friendList } = kept();
  // The speaker must be present at the server's time and not yet a friend; otherwise the request
  // from his card would prove nothing.
  const somebody = townOf(1).find((person) => isHere(person, game.server.world.now()) && !(person.id in friendList));
  const id = somebody?.id ?? '';
  say(game.server.world, 1, { type: MessageType.world, sub: SUB_NORMAL, message: '谁有多的招贤令？', from: id });
  // Waiting for the strip makes sure that the line has arrived before the chat is opened on it.
  await expect.poll(() => game.read(`${STRIP}/lbText/text`)).toBe('谁有多的招贤令？');
  await game.tap('gpChat');
  await game.see('chat.PanelChat');
  await game.tap('lsTab/1');
  await game.tap('lsMessage/0/widgetAvatar');
  await game.tap('~/player.PanelPlayer/bnFriend');
  // Nobody accepts on his behalf here, unlike in befriend: the answer has to come from the running
  // server.
  await expect.poll(() => Object.keys(kept().friendList)).toContain(id);
  expect(game.errors).toEqual([]);
}, 180_000);

test('two players talk; once one has blocked the other he hears nothing of him any more', async () => {
  game = await openGame({ query: { user: 'midway' } });
  await game.enter();
  const { client, ask } = await connect(game.server);
  const { init } = await ask(route.login, { id: 'rich', zone: '1', language: 'zh' });
  const { userId } = (init as { remote: PlayerDocument }).remote;
  await ask(route.loginAck);
  // Sends as the second player and insists on code 0. This holds after the block too, so the
  // sender isn't told of it.
  const tell = async (type: number, message: string) => {
    const { code } = await ask(route.sendChatMessage, { type, message, sub: SUB_NORMAL, to: kept().userId });
    expect(code).toBe(0);
  };
  const shown = () => game.read(`${STRIP}/lbText/text`);
  const dot = () => game.page.evaluate('kuser.chat.upPrivate.value');
  // Gathers his lines from all channels into one list, so a single comparison covers the world and
  // the private talk.
  const lines = () =>
    game.page.evaluate(`kuser.chat.dsSmsArr.flatMap(({ value }) => value.filter(({ from }) => from === '${userId}'))`);

  await tell(MessageType.world, '有人喝酒吗？');
  await expect.poll(shown).toBe('有人喝酒吗？');
  await tell(MessageType.private, '只告诉你');
  await expect.poll(shown).toBe('只告诉你');
  expect(await dot()).toBe(1);
  expect(await game.read('imChatDot/visible')).toBe(true);

  await game.tap('gpChat');
  await game.tap('~/chat.PanelChat/lsMessage/0/widgetAvatar');
  // The button has to become enabled first; a tap before that would do nothing.
  await expect.poll(() => game.read('~/player.PanelPlayer/bnBlack/enabled')).toBe(true);
  await game.tap('~/player.PanelPlayer/bnBlack');
  await expect.poll(() => game.page.evaluate(`kuser.friend.isBlack('${userId}')`)).toBe(true);
  for (const view of ['player.PanelPlayer', 'chat.PanelChat']) await close(view);
  await game.see('main.SceneMainTower');

  for (const type of [MessageType.world, MessageType.private]) await tell(type, '怎么不理我？');
  const [{ id }] = townOf(1);
  // A line by somebody else is sent after the two blocked ones. Once it shows, those would have
  // arrived as well, so their absence means something and no fixed pause is needed.
  say(game.server.world, 1, { type: MessageType.world, sub: SUB_NORMAL, message: '天黑了', from: id });
  await expect.poll(shown).toBe('天黑了');
  // The two lines from before the block remain, and the private mark stays at 0.
  expect([await dot(), await lines()]).toEqual([
    0,
    [expect.objectContaining({ message: '有人喝酒吗？' }), expect.objectContaining({ message: '只告诉你' })],
  ]);
  client.disconnect();
  expect(game.errors).toEqual([]);
}, 180_000);
