/** What other features ask about guilds. */
import { route } from '#net/route';
import { corps } from '#server/accounts/corps';
import { answer, type Routes } from '#server/answer';
import { either, listOf, optional, text, whole } from '#server/checks';

/**
 * The answer keeps the order and length of the ids asked for, with null where none matches; 7 does
 * not match '7'.
 */
export default {
  [route.queryCorp]: answer({ cids: listOf(either(text, whole)), info: optional(whole) }, ({ payload }) => ({
    corps: payload.cids.map((id) => corps.find(({ cid }) => cid === id) ?? null),
  })),
} satisfies Routes;
