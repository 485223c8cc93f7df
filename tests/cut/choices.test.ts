/*
 * Registers five ways through the pages of banners. Some need activities that are not open on the
 * test's day, which the last argument names, and one needs a record of spending, which spendMuch
 * supplies as prepare.
 */
import { choiceIds, giftShopIds } from '#content/tables/ids';
import type { SpentRecord } from '#festivals/spent/records';
import type { Player, World } from '#server/world';
import { cutAtEachMessage } from './cutAtEachMessage.ts';

/** Pages of banners: of these days, and of the two weeks that follow. */
const [DEALS, SECOND_DEALS, THIRD_DEALS] = [9003, 9004, 9005].map((id) => `gpTop0/__dic/ord${id}`);
const { chosen, cloths } = choiceIds;
const { gong, granary } = giftShopIds;
/** The device remembers the last choice: it is taken back first. */
const CHOOSE = ['wgt/wgtLeft', ...Array(3).fill('wgt/lsRight/0'), 'ls1/0', 'lsn/0', 'lsn/1', 'lsn/2', 'bnClose'];

/**
 * Runs at each new beginning, after the document has been put back. The change must reach the
 * client too, since the way starts only when both documents are equal.
 */
const spendMuch = (player: Player, world: World) =>
  world.change(player, ({ activity }) => {
    activity[granary].record = { count: 1680, claim: { 1: 1 } } satisfies SpentRecord;
  });

cutAtEachMessage(
  {
    'a slip': [DEALS, 'lsItem/1', 'lsCoupon/0/btnClaim'],
    'a package of chosen things': [
      ...[SECOND_DEALS, 'lsItem/1', 'ls/0/wgtLeft'],
      ...CHOOSE.map((part) => `~/campaign.PanelChooseGiftChoose/${part}`),
      '~/campaign.PanelChooseGift/ls/0/bnBuy',
    ],
    'something back for what was spent': [SECOND_DEALS, 'lsItem/2', 'ls/1/bnClaim'],
    'a gift in cloth': [THIRD_DEALS, 'lsItem/0', 'btnBuy'],
    'goods of the gong': [THIRD_DEALS, 'lsItem/2', 'lsItem/0/btnBuy'],
  },
  spendMuch,
  [9004, 9005, chosen, cloths, gong, granary],
);
