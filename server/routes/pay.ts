/** Buying for money, and the packs of diamonds. */
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import { route } from '#net/route';
import { answer, type Routes } from '#server/answer';
import { either, optional, text, whole } from '#server/checks';
import { openBill, sellRows, settle } from '#server/selling';
import { bonusOf, PACK } from '#shop/recharge/packs';

/** The order needs no money: vouchers have paid. */
const SETTLED = -1;

sellRows(PACK, {
  deliver({ row, document }) {
    const { extra, isFirstFour } = bonusOf(row, document);
    if (isFirstFour) document.firstFourPay = 1;
    return [[itemIds.ITEM_DIAMOND, (row.amount ?? 0) + extra]];
  },
});

export default {
  /** A publisher takes the money. Without one none moves, so that a bill is paid as soon as it is open. */
  [route.pay]: answer(
    { id: whole, channel: text, chargeType: text, subId: optional(either(text, whole)) },
    ({ payload, player, world, connection }) => {
      const bill = openBill(world, player, payload);
      if ('code' in bill) return bill;
      if (bill.vouchers || !connection.hasPublisher) connection.afterReply(() => settle(world, bill.billNo));
      return { code: bill.vouchers ? SETTLED : code.OK, billNo: bill.billNo };
    },
  ),
} satisfies Routes;
