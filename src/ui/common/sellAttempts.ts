/**
 * What all panels that sell attempts do: the field, the buttons around it and the price follow one another.
 *
 *     const sale = sellAttempts(this, {
 *       most: () => limit - bought,
 *       cost: costOfPurchases(def.ITEM_DIAMOND, prices, bought),
 *       buy: (num, done) => requestOnce(route.trainingBuyTimes, { type, num }, done),
 *       refuse: () => toast('…'),
 *     });
 *     this.bindWithFunc(counts, () => sale.begin());
 */
import type { Box } from '#engine/display/box';
import type { Image } from '#engine/display/image';
import type { Parts } from '#engine/skins/parts';
import { table } from '#framework/table';
import { checkItemCost } from '../costs/checkCost.ts';
import { getIcon } from '../icons.ts';
import type { ItemCount } from '../rows/items.ts';
import { change, tap } from '../tap.ts';
import { itoa } from '../texts/numberTexts.ts';

type Common = 'tpUsedNum' | 'lbCost' | 'bnReduce' | 'bnAdd' | 'bnOk' | 'bnCancel' | 'bnClose';

interface Counter extends Pick<Parts<'PanelBuyCount'>, Common> {
  /** to the least and the most */
  bnMIn?: Box;
  bnMax?: Box;
  /** ten at a time */
  bn_minus10?: Box;
  bn_plus10?: Box;
  /** of the currency, where the skin does not show it */
  imCost?: Image;
  close(): unknown;
}

interface Sale {
  /** how many may still be bought */
  most(): number;
  cost(count: number): readonly [ItemCount];
  /** `done` hears the reply */
  buy(count: number, done: (reply: { code: number }) => unknown): unknown;
  /** nothing can be bought */
  refuse(): unknown;
  /** also who has typed that he wants none hears it; elsewhere his number begins anew */
  refusesNone?: boolean;
  /** it is paid, and the panel has closed */
  bought?(): unknown;
}

const TEN = 10;

export function sellAttempts(
  panel: Counter,
  { most, cost, buy, refuse, refusesNone, bought }: Sale,
): { begin(): void } {
  const { tpUsedNum, lbCost } = panel;
  let count = 0;

  const choose = (wanted: number) => {
    count = Math.min(Math.max(wanted, 1), most());
    tpUsedNum.text = `${Math.max(count, 0)}`;
    const [[item, total]] = cost(Math.max(count, 1));
    lbCost.text = count > 0 ? itoa(total) : '0';
    if (!panel.imCost) return;
    panel.imCost.source = getIcon(table.get('item', item).mIcon);
    panel.imCost.visible = panel.imCost.showing = true;
  };
  /** What was typed may be anything. */
  const read = () => Number(tpUsedNum.text) >= 1 && choose(Number(tpUsedNum.text));

  const pay = () => {
    const { text } = tpUsedNum;
    const isNone = !(Number(text) >= 1);
    if (most() < 1 || (isNone && refusesNone)) {
      refuse();
      return;
    }
    if (isNone || text.includes(' ')) {
      choose(1);
      return;
    }
    const [[item, total]] = cost(count);
    if (!checkItemCost(item, total)) {
      panel.close();
      return;
    }
    buy(count, ({ code }) => {
      if (code) return;
      panel.close();
      bought?.();
    });
  };

  const steps: [Box | undefined, () => number][] = [
    [panel.bnReduce, () => count - 1],
    [panel.bnAdd, () => count + 1],
    [panel.bnMIn, () => 1],
    [panel.bnMax, most],
    [panel.bn_minus10, () => count - TEN],
    [panel.bn_plus10, () => count + TEN],
  ];
  for (const [button, next] of steps) if (button) tap(button, () => choose(next()));
  change(tpUsedNum, read);
  tap(panel.bnOk, pay);
  for (const button of [panel.bnCancel, panel.bnClose]) tap(button, () => panel.close());
  return { begin: () => choose(1) };
}
