/** What pages of publishers' editions fetch beside the account service: lists, and the answers of a side-box. */
import { configuration, vipFrom } from '#content/documents/sideBox';
import { exact } from '#framework/helpers/numbers';
import { eachSale } from '../selling.ts';
import { dayNumber } from '../wallClock.ts';
import { stateOf, type World } from '../world.ts';

type Answer = (world: World, fields: URLSearchParams) => object | undefined;

/** By player, since the publisher knows nothing else of him. */
const paidOf = stateOf('paidToday', (_world: World) => new Map<string, { day: number; sum: number }>());

// Keeps one day's sum for each player. A sale on a later day starts again from 0: after 6
// yesterday, 30 today gives 30, and another 6 makes 36.
eachSale('paidToday', ({ world, document, now, row }) => {
  const day = dayNumber(now);
  // A string, because `role_id` arrives as one from the query and must find the same entry.
  const id = String(document.userId);
  const before = paidOf(world).get(id);
  paidOf(world).set(id, { day, sum: exact((before?.day === day ? before.sum : 0) + row.pay) });
});

const VALID = 1001;

/**
 * Keyed by the query field `a`.
 */
const boxAnswers: Record<string, Answer> = {
  sidebarApi: () => ({ msg: configuration }),

  sidebarApiRoleId(world, fields) {
    // A missing field becomes the text "null", which is looked up like any other id.
    const id = String(fields.get('role_id'));
    const player = world.players.get(id);
    if (!player) return { status: 0 };
    const paid = paidOf(world).get(id);
    // The entry changes only with a sale, so it may be from an earlier day and then counts as 0.
    const today = paid?.day === dayNumber(world.now()) ? paid.sum : 0;
    const ever = player.document.stat.rexp;
    // Either threshold is enough.
    const isVip = today >= vipFrom.day || ever >= vipFrom.ever;
    // Amounts and the flag go out as strings, so `is_vip` is "1" or "0".
    return { status: VALID, todayPrice: `${today}`, allPrice: `${ever}`, is_vip: `${Number(isVip)}` };
  },
};

const share = { title: '砚海星图：一砚山河，满天星斗', imageUrl: '', query: 'from=friend' };

/**
 * Paths must match exactly. The box answers are wrapped in a Map so that only their own names are
 * found: `a=constructor` yields undefined, where a plain object would hand out an inherited
 * function.
 */
const files = new Map<string, Answer>([
  ['/share/share.json', () => ({ 1: share, 2: share })],
  [
    '/box/index.php',
    (world, fields) => new Map(Object.entries(boxAnswers)).get(String(fields.get('a')))?.(world, fields),
  ],
]);

/** Nothing when no publisher has such a file. */
export const publisherFile = (world: World, { pathname, searchParams }: URL): object | undefined =>
  files.get(pathname)?.(world, searchParams);
