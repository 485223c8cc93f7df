/*
 * Drives the side-box as a player would, in a fake game with a fake publisher's SDK and a stubbed
 * `wx`. `beforeEach` makes a fresh game and SDK, and `openBox` builds the box on them, so a test
 * sets the SDK's answers before the step that reads them. A tap runs through the game's screen,
 * then lets the animations settle and the promises answer before anything is expected. The stubbed
 * `wx` keeps the callbacks it is given and never calls them, so a test plays the host's answer
 * itself.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { Box } from '#engine/display/box';
import { Scroller } from '#engine/lists/scroller';
import { countLive, describeLive, watchLive } from '#engine/live';
import { config } from '#framework/config';
import { director } from '#framework/director';
import { setQuery } from '#framework/query';
import { FakeGame } from '#ui/fakeGame';
import { BoxView } from './boxView.ts';
import { FakeBox, FakeOmGame, VIP } from './fakeBox.ts';

let game: FakeGame;
let sdk: FakeOmGame;
const wx = { setClipboardData: vi.fn(), showToast: vi.fn(), navigateToMiniProgram: vi.fn(), previewImage: vi.fn() };

/**
 * The box builds itself from the SDK's configuration, so its parts can be touched only after
 * `ready`; settling then ends whatever motion the opening began.
 */
async function openBox(): Promise<FakeBox> {
  const box = new FakeBox(sdk, director.width, director.height);
  director.top.addChild(box);
  await box.ready;
  game.settle();
  return box;
}

/** What was asked has its answer. */
const answered = () => new Promise((next) => setTimeout(next));

/**
 * The result is in stage units. At a screen width of 400 the stage is 800 wide, so `screen.drag`,
 * which takes screen pixels, needs halves of these numbers.
 */
const middleOf = (part: Box): [x: number, y: number] => {
  const { x, y, width, height } = director.getTransformedBounds(part);
  return [x + width / 2, y + height / 2];
};

async function tap(part: Box): Promise<void> {
  game.tap(...middleOf(part));
  game.settle();
  await answered();
}

beforeEach(async () => {
  game = await FakeGame.open();
  game.resize(400, 711);
  sdk = new FakeOmGame();
  vi.stubGlobal('wx', wx);
});

// The `wx` functions are shared by all tests, so their recorded calls must be cleared or the next
// test would count them too.
afterEach(() => {
  game.close();
  vi.unstubAllGlobals();
  vi.clearAllMocks();
  config.editions = undefined;
  setQuery({});
});

// The box is designed as 750 by 1334. At a stage width of 800 it is scaled by 1.067 to a height of
// about 1422.9, so `y` is about -0.5 on a stage 1422 high and -111.5 on one of 1200.
test('it fills the width, and stands in the middle of the height', async () => {
  const box = await openBox();
  const placeIn = (height: number) => [800 / 750, (height - (1334 * 800) / 750) / 2];
  expect([box.scaleX, box.y]).toEqual(placeIn(1422));
  game.resize(400, 600);
  expect([box.scaleX, box.y]).toEqual(placeIn(1200));
  box.destroy();
  game.resize(400, 711);
  expect((await openBox()).y).toBe(placeIn(1422)[1]);
});

// The drag covers 100 by 200 pixels, which are 200 by 400 stage units, and 187.5 by 375 within the
// scaled box. The icon thus ends at 187.5 and 575, having begun at 0 and 200.
test('a drag moves the icon and opens nothing, and neither does a tap right after it', async () => {
  const box = await openBox();
  const { screen } = game;
  const [x, y] = middleOf(box.boxIcon);
  screen.drag(x / 2 + 10, y / 2, x / 2 + 110, y / 2 + 200);
  expect([box.boxIcon.x, box.boxIcon.y]).toEqual([expect.closeTo(187.5, 0), expect.closeTo(575, 0)]);
  game.tap(...middleOf(box.boxIcon));
  // Two frames keep this moment close to the drag; settling here would let the time pass in which
  // a tap is still ignored.
  game.frames(2);
  expect(box.basePage.visible).toBe(false);
  game.settle();
  await tap(box.boxIcon);
  expect([box.basePage.x, box.boxIcon.visible]).toEqual([0, false]);

  box.switchBasePage();
  game.settle();
  screen.drag(...(middleOf(box.boxIcon).map((place) => place / 2) as [number, number]), 395, 705);
  // This pulls up by 1005 pixels, or 2010 stage units, which is more than the whole stage, and
  // still the icon may not leave through the top.
  screen.drag(395, 705, 395, -300);
  expect(box.boxIcon.y).toBeGreaterThanOrEqual(0);
});

test('who pays enough becomes a VIP, and may copy the contact or see its code', async () => {
  const box = await openBox();
  await tap(box.boxIcon);
  box.switchPage('vip', true);
  await tap(box.normalBtn);
  await tap(box.qrBtn);
  // Both taps together bring just one toast.
  expect(wx.showToast.mock.calls).toEqual([[{ title: '请先获取vip资格', icon: 'none' }]]);
  expect([box.vipBtn.visible, box.vipWxLabel?.visible, box.qrPage.visible]).toEqual([false, false, false]);

  box.switchBasePage();
  sdk.vip = VIP;
  // Closing and opening again makes the box ask for the VIP data anew, and so it learns of the
  // changed answer.
  box.switchBasePage();
  await answered();
  game.settle();
  await tap(box.vipBtn);
  const [[copy]] = wx.setClipboardData.mock.calls;
  expect(copy.data).toBe('yanhai-vip');
  // When copying fails, the picture of the code takes its place, and no second toast appears.
  copy.fail();
  expect([wx.showToast.mock.calls.length, box.qrPage.visible]).toEqual([1, true]);
  box.switchPage('account', true);
  expect(box.qrPage.visible).toBe(false);
  // The host may answer after the player has moved on to another page, and the success is still
  // told.
  copy.success();
  expect(wx.showToast).toHaveBeenLastCalledWith({ title: '复制成功', icon: 'success' });
});

test('games come page by page to the last one, each page once', async () => {
  const box = await openBox();
  await tap(box.boxIcon);
  box.switchPage('gameCenter', true);
  game.settle();
  const scroller = box.gameCenterPage.children.find((child) => child instanceof Scroller) as Scroller;
  const scrollDown = () => {
    scroller.scrollV = scroller.endV;
    // The position is set without a gesture, so the event that ends a scroll is sent by hand.
    scroller.emit('scrollEnd');
  };
  // Each round reaches the end twice before the answer comes, and the second time must not ask for
  // the same page again. Four rounds are more than the three pages need, which shows that nothing
  // is asked after the last one, when `page` is -1.
  for (let i = 0; i < 4; i++) {
    scrollDown();
    scrollDown();
    await answered();
    game.settle();
  }
  expect(sdk.pages).toEqual([0, 1, 2]);
  expect([box.gameList.children.length, BoxView.page]).toEqual([15, -1]);
  expect(sdk.told).toEqual([['omClickOpenBox']]);
});

// Each row gives the jump type, the fields that differ from a complete game, and what the SDK is
// told. An empty picture or talk makes types 1 and 2 do nothing, while an unknown type is still
// reported.
test.each([
  ['0', {}, ['omClickBox']],
  ['1', { preview_img: '' }, []],
  ['1', {}, ['omClickBox']],
  ['2', { kf_session: '' }, []],
  ['9', {}, ['omClickBox']],
])('a game of type %s with %o', async (jump_type, more, told) => {
  const box = await openBox();
  const opened = { preview_img: 'picture', kf_session: 'talk', jump_appid: 'app', jump_path: 'path', ...more };
  box.onGameClick({ icon: '', title: '', game_id: '7', tunnel_id: '', ...opened, jump_type });
  expect(sdk.told.map(([name]) => name)).toEqual(told);
  // A failed jump to another mini game falls back on the picture, so types 0 and 1 both end in
  // `previewImage` if there is one.
  for (const [{ fail }] of wx.navigateToMiniProgram.mock.calls) fail();
  const shows = Number(jump_type) < 2 && opened.preview_img;
  expect(wx.previewImage.mock.calls).toEqual(shows ? [[{ urls: ['picture'] }]] : []);
});

// Wrong types, null entries and markup must neither throw nor be interpreted. Amounts that are no
// numbers count as 0, and the markup is shown as plain text; only the written backslash and n
// become a line break.
test('what the publisher writes does no harm', async () => {
  const words = '<b>[color=red]{0}</b>\\n%s';
  const gifts = [{ url: 'nowhere.png', name: words }, null, { name: 7 }];
  const odd = { follow_down_words: words, follow_gift_list: gifts, vip_box_list: 'none', x: 'many', y: null };
  sdk.configuration = { on: '1', ...odd };
  sdk.vip = { status: '1001', todayPrice: 'x', is_vip: {} };
  const box = await openBox();
  box.switchBasePage();
  await answered();
  game.settle();
  const rules = box.vipRuleGroup.children as unknown as { text: string }[];
  expect(rules.map(({ text }) => text)).toEqual(['方法一：单日充值0元', '0/0元', '方法二：历史累计充值0元', '0/0元']);
  expect((box.accountPage.children[0] as unknown as { text: string }).text).toBe('<b>[color=red]{0}</b>\n%s');
  expect(box.vipWxLabel).toBeUndefined();
});

// Both a configuration switched off and no answer at all leave the box invisible and empty.
test.each([[{ on: '0' }], [undefined]])('without a switched-on configuration (%o) there is none', async (answer) => {
  sdk.configuration = answer as object as Record<string, unknown>;
  const box = await openBox();
  expect([box.visible, box.children.length]).toEqual([false, 0]);
});

test('opened and closed fifty times it leaves nothing behind', async () => {
  const box = await openBox();
  await tap(box.boxIcon); // its texts are drawn once
  watchLive(true);
  // A hundred switches are fifty closings and fifty openings. Waiting 0, 1 or 2 frames between
  // them breaks off animations midway, where a forgotten tween or listener would remain.
  for (let i = 0; i < 100; i++) {
    box.switchBasePage();
    game.frames(i % 3);
  }
  await answered();
  game.settle();
  const left = describeLive();
  expect(countLive(), left.join('\n')).toEqual({});
  watchLive(false);
});
