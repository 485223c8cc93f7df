/** The travelling merchant: he comes after a boss, lets his price be beaten down now and then, and trusts his guard. */
import { boughtOf, type HideShop, isOffered, priceOf } from '#city/merchant/offers';
import { code } from '#framework/code';
import { getConst } from '#framework/lookups';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { route } from '#net/route';
import { answer, type Routes } from '#server/answer';
import { grant, type ItemPair, spend } from '#server/bag';
import { whole } from '#server/checks';
import { fightFor } from '#server/fight/fightFor';

/**
 * Both differ from 1, the value isOpen tests for, so either one ends the bargaining.
 */
const [GIVES_IN, FOUGHT] = [0.9, 0.7];
/** How likely he gives in at a try. */
const CHANCE = 0.35;
const [WON, LOST] = [1, 2];

/**
 * The comparison is strict: at lifeTs itself he is already gone.
 */
const isThere = ({ hideShop }: PlayerDocument, now: number): boolean => hideShop.lifeTs > now;
/**
 * A shop without a discount counts as 1, the full price.
 */
const isOpen = ({ discount = 1 }: HideShop): boolean => discount === 1;
const limit = (): number => getConst('STAGE_MISTORY_BARGAIN_LIMIT', 3);

export default {
  [route.cutPrice]: answer({}, ({ document, world }) => {
    const { hideShop } = document;
    const { cuts = 0 } = hideShop;
    if (!isThere(document, world.now())) return { code: code.ACTIVITY_END };
    // With a limit of 3, tries are taken while cuts is 0, 1 or 2; the fourth request fails.
    if (!isOpen(hideShop) || cuts >= limit()) return { code: code.FAIL };
    // Counted before the roll, so a try that he turns down is used up too.
    hideShop.cuts = cuts + 1;
    if (Math.random() < CHANCE) hideShop.discount = GIVES_IN;
    return {};
  }),

  [route.fightSeller]: answer({}, ({ document, player, world }) => {
    const { hideShop } = document;
    const { cuts = 0, bidx = 0 } = hideShop;
    if (!isThere(document, world.now())) return { code: code.ACTIVITY_END };
    // The reverse of cutPrice: the guard can be fought only when the tries are used up and none of
    // them lowered the price.
    if (!isOpen(hideShop) || cuts < limit()) return { code: code.FAIL };
    const guards = getConst<number[]>('STAGE_MISTORY_BOSSIDS', []);
    // A bidx past the end of the list takes the last guard, and an empty list falls back to id 1.
    const { Army } = table.get('hideNpc', guards[bidx] ?? guards.at(-1) ?? 1);
    const fight = fightFor({ player }, { armies: [Army] });
    // A fight that could not be held returns its code before bsucc is written, so the shop stays
    // as it was.
    if ('code' in fight) return fight;
    hideShop.bsucc = fight.win ? WON : LOST;
    if (fight.win) hideShop.discount = FOUGHT;
    return { data: fight.battle };
  }),

  [route.buyHideShop]: answer({ group: whole, id: whole }, ({ payload: { group, id }, document, world }) => {
    const { hideShop } = document;
    const goods = table.getFromGroup('hideShop', group, id, null);
    if (!isThere(document, world.now())) return { code: code.ACTIVITY_END };
    if (!goods || !isOffered(goods, hideShop)) return { code: code.FAIL };
    if (document.vip < goods.VIP) return { code: code.VIP_NOET_ENOUGH };
    const bought = boughtOf(goods, hideShop);
    if (bought >= goods.stock) return { code: code.SOLD_OUT };
    // The last of the refusals, because it takes the price. Only when it returns nothing is the
    // purchase counted and the goods granted.
    const short = spend(document, [[goods.cost[0], priceOf(goods, hideShop)]]);
    if (short) return short;
    hideShop.buyHis ??= {};
    // Spreading a group that has no entry yet gives an empty object, so the first purchase creates
    // it and later ones keep the other ids.
    hideShop.buyHis[group] = { ...hideShop.buyHis[group], [id]: bought + 1 };
    const reward = goods.fixReward.map(([item, count]): ItemPair => [item, count]);
    grant(document, reward);
    return { reward };
  }),
} satisfies Routes;
