/*
 * Walks through the shops of several festivals, from an exchange of heroes to a theme gift. The
 * setup puts a hero with a cnt of 4 into the inventory for the exchange.
 */
import { heroNamed } from '#content/tables/cast';
import { midAutumnIds, moonGiftIds, pirateId, themeIds } from '#content/tables/ids';
import { def } from '#framework/def';
import { newHero } from '#server/bag';
import { cutAtEachMessage } from './cutAtEachMessage.ts';

const { hub, exchange, discounts, store } = midAutumnIds;
/**
 * A fixed key, so preparing again overwrites this entry instead of adding one more hero.
 */
const SPARE = '990001';
const [MOON, GIFTS] = ['gpTop1/__dic/ord9014', 'lsItem/1'];

// Tab and page numbers can differ: in the second walk tabBar/2 is followed by viewStack/5/0.
cutAtEachMessage(
  {
    'an exchange of heroes': [MOON, 'lsItem/0', 'viewStack/0/0/lsItem/0/btnClaim'],
    'a good of the day': [MOON, 'lsItem/0', 'tabBar/2', 'viewStack/5/0/lsItem/0/bnBuy'],
    'a hamper for money': [MOON, GIFTS, 'viewStack/3/0/lsItem/0/bnBuy'],
    "a good of the pirate's": ['gpTop1/__dic/ord9013', 'lsItem/1', 'btnBuy'],
    'a theme gift in the market': [{ event: def.OPEN_THEME_GIFT }, 'bnGoto2', 'lsItem/0/btnBuy'],
  },
  (player, world) =>
    world.change(player, ({ inventory }) => {
      inventory[SPARE] = newHero(heroNamed('pangtong'), { cnt: 4 });
    }),
  [
    9014,
    9013,
    hub,
    exchange,
    discounts,
    store,
    moonGiftIds.hub,
    moonGiftIds.packs,
    pirateId,
    themeIds.hub,
    themeIds.market,
  ],
);
