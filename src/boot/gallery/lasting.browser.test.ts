/*
 * Opens and closes gallery samples in the running game and checks that what is alive afterwards is
 * no more than what was alive before. Both tests go through some rounds first, so that things made
 * once and then kept belong to the starting point and do not count as left behind. A round pushes
 * a view onto the scene, draws some frames, sees that it is on the stage, closes it and draws
 * three more.
 */
import { expect, test } from 'vitest';
import { countLive, describeLive, watchLive } from '#engine/live';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { findSamples } from '#ui/developer/gallery/samples';
import { View } from '#ui/view';
import { drawWhile, during, errors, game, loading, PATIENCE, useWorld, visit } from './fakeWorld.ts';

useWorld();
const samples = await findSamples();

test('a panel that is opened 200 times leaves nothing behind', async () => {
  const countTextures = () => game.screen.stage.renderer.texture.managedTextures.filter(Boolean).length;
  const openAndClose = (times: number) => {
    for (let i = 0; i < times; i++) {
      const view = samples.get('ui/common/serverLog/log')?.() as View;
      director.scene.push(view);
      game.frames(3);
      expect(view.onStage).toBe(true);
      view.close();
      game.frames(3);
    }
  };
  // Two rounds come first, so that textures which the panel loads once are already in the number
  // that the 200 rounds are held against.
  openAndClose(2);
  await drawWhile(() => kuser.broadCast.playing); // a banner greets who has just come
  // Watching starts after the first rounds here, so the test can ask for an empty count at the end
  // instead of a difference.
  watchLive(true);
  const textures = countTextures();
  openAndClose(200);
  expect(countLive(), describeLive().join('\n\n')).toEqual({});
  expect(countTextures()).toBe(textures);
  expect(director.scene.display.children).toHaveLength(1);
});

/** Where money and diamonds are spent. */
const SALES = [
  ...['vip/vip/slide', 'vip/vip/paid', 'cards/cards/monthToday', 'cards/cards/exploring', 'cards/cards/crown'],
  ...['cards/cards/fundHeld', 'funds/funds/flight', 'funds/funds/stageFund', 'funds/funds/growth'],
  ...['exchange/exchange/exchangeGold', 'exchange/exchange/exchangeFlight', 'level/levelShop/levelShop'],
  ...['mysterious/mysterious/sale', 'recall/recall/retrieve'],
];

/** Where people meet. */
const MEETINGS = [
  ...['chat/chat/chatWorld', 'chat/chat/chatFriends', 'mail/mail/letterbox', 'boards/boards/boardLevel'],
  ...['friends/friends/friends', 'friends/friends/recommended', 'friends/friends/call', 'friends/friends/farewell'],
];

/** What moves while it opens, in a guild. */
const GUILD = [
  ...['guild/guild/guildHall', 'guild/guild/guildMembers', 'guildWork/guildWork/guildDonations'],
  ...['guildWork/guildWork/redPacketOpened', 'guildWork/guildWork/luckyBag', 'guildWork/guildWork/luckyBagWrong'],
  ...['guildWork/guildWork/luckyBagFound', 'guildWork/guildWork/leaderVote', 'guildWork/guildWork/guildBoss'],
];

/** Lights that run, and lists that others fill. */
const FEASTS = [
  ...['roulette/roulette/filmRoulette', 'roulette/roulette/mallPoints', 'roulette/roulette/mallCoins'],
  ...['lanternWheel/lanternWheel/filmWheel', 'redPackets/redPackets/packetList'],
  ...['observatory/observatory/guestHeroes', 'observatory/observatory/guestArms'],
  ...['observatory/observatory/guestGifts', 'observatory/observatory/guestInn', 'discounts/discounts/coupons'],
];

/**
 * The prefix completes the sample's name: 'chat/chat/chatWorld' is looked up as
 * 'social/chat/chat/chatWorld'.
 */
const seenOften = [
  ...SALES.map((name) => `shop/${name}`),
  ...[...MEETINGS, ...GUILD].map((name) => `social/${name}`),
  ...FEASTS.map((name) => `festivals/${name}`),
];

/** They stay open for a different while each time, so that some leave in mid-air. */
test.each(seenOften)('%s leaves nothing behind when it was seen fifty times', async (name) => {
  const make = samples.get(name);
  const openAndClose = async (frames: number) => {
    const sample = (await during(Promise.resolve(make?.()))) as View;
    // Some samples are plain display objects. They are put into an empty View, since only a view
    // can be pushed and closed.
    const view = sample instanceof View ? sample : new View({});
    if (view !== sample) view.addChild(sample);
    director.scene.push(view);
    game.frames(frames);
    expect(view.onStage).toBe(true);
    view.close();
    game.frames(3);
  };
  watchLive(true);
  await visit(name);
  await openAndClose(20);
  const before = countLive();
  // The stay grows from 2 frames (i = 0) to 21 (i = 19) and begins again at 2 (i = 20), so views
  // are closed both during and after their opening.
  for (let i = 0; i < 50; i++) await openAndClose(2 + (i % 20));
  await drawWhile(() => loading);
  // Only growth counts. With 3 of a kind before, 3 or fewer now are fine and 4 are reported; a
  // kind that was not there before starts from 0.
  const kept = () => Object.entries(countLive()).filter(([kind, count]) => count > (before[kind] ?? 0));
  let frames = 0;
  // Late leavers get up to PATIENCE further frames. The wait ends early once nothing is left over,
  // and what remains after it fails the test.
  await drawWhile(() => kept().length && frames++ < PATIENCE);
  expect(kept(), describeLive().slice(0, 20).join('\n\n')).toEqual([]);
  expect(errors).toEqual([]);
});
