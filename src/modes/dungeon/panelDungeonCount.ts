/** @namespace dungeon */
import { code } from '#framework/code';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { sellAttempts } from '#ui/common/sellAttempts';
import { ScaleMode, Z } from '#ui/layers';
import { showMessage } from '#ui/messages/prompts';
import { panel } from '#ui/panel';
import { costOf } from './prices.ts';

/** More challenges of a dungeon for today: how many, and what they cost. */
export class PanelDungeonCount extends panel('PanelBuyCount', { zOrder: Z.POP, scaleMode: ScaleMode.AUTO }) {
  constructor(private readonly typeId: number) {
    super();
  }

  override onCreate(): void {
    const { typeId } = this;
    const { dailyDungeon } = kuser;
    // These are functions, not values: a purchase changes the count while the panel is open, and
    // the sale must reckon with the new one.
    const bought = () => dailyDungeon.dungeonCount.value[typeId]?.buyCount ?? 0;
    const left = () => dailyDungeon.purchasesOf(typeId) - bought();
    // Prices go on from what was bought today: after two purchases, the next one is priced as the
    // third.
    const cost = (count: number) => costOf(typeId, bought())(count);
    const sale = sellAttempts(this, {
      ...{ most: left, cost },
      buy: (count, done) => dailyDungeon.doDungeonBuyCount(typeId, count, done),
      bought: () => showMessage(code.ARENA_BUY_SUCCESS),
      refuse: () => showMessage(code.ARENA_BUY_FAIL),
      refusesNone: true,
    });
    // Each change of the counts, such as a purchase, renews the text and starts the choice over
    // with the new limit and price. It stands after the sale because the callback uses it.
    this.bindWithFunc(dailyDungeon.dungeonCount, () => {
      this.lbContent.text = str('arenaBuyCount', left());
      sale.begin();
    });
  }
}
