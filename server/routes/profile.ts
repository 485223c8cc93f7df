/** Name, portrait and head frame. */
import { code } from '#framework/code';
import { def } from '#framework/def';
import { getConst } from '#framework/lookups';
import { route } from '#net/route';
import { answer, type Routes } from '#server/answer';
import { countOf, type ItemPair, spend } from '#server/bag';
import { text, whole } from '#server/checks';

/** The first name and one change of it cost nothing. */
const FREE_NAMES = 2;

export default {
  [route.changeName]: answer({ nickName: text }, ({ payload: { nickName }, document }) => {
    // Both checks come before the payment, so that a refused name costs nothing.
    if (!nickName) return { code: code.INPUT_NICKNAME };
    if (nickName.includes(' ')) return { code: code.CONTAIN_SPACE };
    // The counter holds the changes made before this one: at 0 and 1 the name is free, from 2 on
    // it costs.
    if (document.counter.changeName >= FREE_NAMES) {
      // A ticket is used up before diamonds are touched.
      const ticket = countOf(document, def.ITEM_UPDATE_USERNAME) > 0;
      const price: ItemPair = ticket
        ? [def.ITEM_UPDATE_USERNAME, 1]
        : [def.ITEM_DIAMOND, getConst('CHANGE_NAME_COST', 0)];
      const short = spend(document, [price]);
      // On a shortage both the name and the counter stay as they were.
      if (short) return short;
    }
    document.nickName = nickName;
    // Free changes count too, otherwise they would never run out.
    document.counter.changeName++;
    return {};
  }),

  [route.changeIcon]: answer({ avatarId: whole }, ({ payload, document }) => {
    document.avatarId = payload.avatarId;
    return {};
  }),

  [route.changeHeadFrameId]: answer({ id: whole }, ({ payload, document }) => {
    document.headFrameId = payload.id;
    return {};
  }),
} satisfies Routes;
