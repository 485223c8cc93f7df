/** An advert has been watched. */
import { code } from '#framework/code';
import { route } from '#net/route';
import { recordOf } from '#net/wire/body';
import { advertFor } from '#server/adverts';
import { answer, type Routes } from '#server/answer';
import { data, optional, text } from '#server/checks';

export default {
  [route.watchAdv]: answer({ type: text, args: optional(data) }, (call) => {
    const { type, args } = call.payload;
    // FAIL covers both an advert of an unknown type and one whose handler returns nothing. Missing
    // `args` reach the handler as an empty object.
    return advertFor(type)?.({ ...call, args: recordOf(args) ?? {} }) ?? { code: code.FAIL };
  }),
} satisfies Routes;
