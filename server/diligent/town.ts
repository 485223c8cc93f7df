/** The daily round through the town: taxes, free exchanges, the market, friends, boards, captives, and whom he calls. */
import { itemIds } from '#framework/def/items';
import { route } from '#net/route';
import { countOf } from '#server/bag';
import { captivesOf } from '#server/captives';
import { friendsOf } from '#server/friends';
import { payment, RECRUIT_TYPE } from '#summon/pools';
import type { Diligent } from './diligent.ts';

const FREE_EXCHANGES = 5;
const BOARDS = ['level', 'power', 'stage', 'title', 'heroPower'];

export async function visitTown(me: Diligent): Promise<void> {
  const { document } = me;
  await me.doing('taxes', async () => {
    // Both conditions are tested before each levy: he stops when it is not open or when a request
    // yields nothing.
    while (me.isOpen('levy') && (await me.ask(route.levy, { count: 1 })));
  });
  await me.doing('exchanges', async () => {
    if (document.level < 6) return;
    for (const id of [1, 2]) {
      // What he has exchanged today is subtracted, and a missing counter counts as 0: after 2
      // exchanges he asks for 3 more, after 5 for none.
      const done = document.counter.today.exchange?.[id as 1]?.exchangeCount ?? 0;
      if (done < FREE_EXCHANGES) await me.ask(route.exchange, { id, count: FREE_EXCHANGES - done });
    }
  });
  await me.doing('market', async () => {
    if (document.level >= 10) await me.ask(route.shopBuy, { sid: 'newacerShop', index: 0, count: 1 });
  });
  await me.doing('sign-in', () => me.ask(route.signReward));
  await me.doing('boards', async () => {
    // Boards that he has already worshipped are left out, and an empty rest sends no request.
    const left = BOARDS.filter((key) => !document.worship?.[key]);
    if (document.level >= 16 && left.length) await me.ask(route.worship, { boards: left });
  });
  await me.doing('friends', () => meetFriends(me));
  await me.doing('captives', () => askCaptives(me));
}

async function meetFriends(me: Diligent): Promise<void> {
  if (me.document.level < 13) return;
  if (friendsOf(me.player).size < 10) {
    const { data } = await me.send(route.friendRecommend, {}, 0);
    await me.ask(route.friendApply, { ids: data });
  }
  await me.ask(route.friendGiveHeart);
  await me.ask(route.friendClaimHeart);
}

const FIRST = -1;

async function askCaptives(me: Diligent): Promise<void> {
  if (me.document.level < 24) return;
  // The keys are copied into a list before the first request, so captives who come or go meanwhile
  // do not disturb the loop. Each key is asked until it yields nothing.
  for (const key of [FIRST, ...captivesOf(me.player, me.now).keys()])
    while (await me.ask(route.poachHero, { key, onekey: 0 }));
}

const { EQUIP1, EQUIP2, HERO1, HERO2 } = RECRUIT_TYPE;
/** Nobody taps longer in a row, however rich he is. */
const MOST_CALLS = 100;

/** Orders, the free ones of the day, and diamonds for the great pool. */
export const callHeroes = (me: Diligent): Promise<void> =>
  me.doing('summons', async () => {
    if (me.document.level < 8) return;
    // The break leaves the inner loop alone: when one pool yields nothing, the next still gets its
    // turn, with up to 100 calls of its own.
    for (const id of [HERO1, EQUIP1, HERO2, EQUIP2])
      for (let calls = 0; calls < MOST_CALLS; calls++)
        if (!(await me.ask(route.recruit, { id, num: 1, isUseItem: payment.orders }))) break;
    // The diamonds are counted anew before each call: with 401 he calls once more, with 400 he
    // stops.
    for (let calls = 0; calls < MOST_CALLS && countOf(me.document, itemIds.ITEM_DIAMOND) > 400; calls++)
      if (!(await me.ask(route.recruit, { id: HERO2, num: 1, isUseItem: payment.replaced }))) break;
  });
