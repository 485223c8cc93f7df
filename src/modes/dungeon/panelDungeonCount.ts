/** @namespace dungeon */
import { code } from '#framework/code';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { checkItemCost } from '#ui/costs/checkCost';
import { getIcon } from '#ui/icons';
import { ScaleMode, Z } from '#ui/layers';
import { showMessage } from '#ui/messages/prompts';
import { panel } from '#ui/panel';
import { change, tap } from '#ui/tap';
import { itoa } from '#ui/texts/numberTexts';
import { costOf } from './prices.ts';

/** More challenges of a dungeon for today: how many, and what they cost. */
export class PanelDungeonCount extends panel('PanelBuyCount', { zOrder: Z.POP, scaleMode: ScaleMode.AUTO }) {
  private count = 0;
  private mayBuy = 0;

  constructor(private readonly typeId: number) {
    super();
  }

  override onCreate(): void {
    tap(this.bnReduce, () => this.count > 1 && this.choose(this.count - 1));
    tap(this.bnAdd, () => this.count < this.mayBuy && this.choose(this.count + 1));
    tap(this.bnMIn, () => this.count > 1 && this.choose(1));
    tap(this.bnMax, () => this.count < this.mayBuy && this.choose(this.mayBuy));
    change(this.tpUsedNum, this.read, this);
    tap(this.bnOk, this.buy, this);
    for (const button of [this.bnCancel, this.bnClose]) tap(button, () => this.close());
    this.bindWithFunc(kuser.dailyDungeon.dungeonCount, () => this.begin());
  }

  private get bought(): number {
    return kuser.dailyDungeon.dungeonCount.value[this.typeId]?.buyCount ?? 0;
  }

  private begin(): void {
    this.mayBuy = kuser.dailyDungeon.purchasesOf(this.typeId) - this.bought;
    this.lbContent.text = str('arenaBuyCount', this.mayBuy);
    this.choose(this.mayBuy > 0 ? 1 : 0);
  }

  private choose(count: number): void {
    this.count = count;
    this.tpUsedNum.text = `${count}`;
    const [[item, total]] = costOf(this.typeId, this.bought)(count);
    this.lbCost.text = itoa(total);
    this.imCost.source = getIcon(table.get('item', item).mIcon);
    this.imCost.showing = true;
  }

  /** What the player has typed. */
  private read(): void {
    const typed = Number(this.tpUsedNum.text);
    if (typed >= 1) this.choose(Math.min(typed, this.mayBuy));
  }

  private buy(): void {
    const { typeId } = this;
    const { text } = this.tpUsedNum;
    const count = Number(text);
    if (!(count > 0)) showMessage(code.ARENA_BUY_FAIL);
    else if (text.includes(' ')) this.choose(1);
    else {
      const [[item, total]] = costOf(typeId, this.bought)(count);
      if (!checkItemCost(item, total)) {
        this.close();
        return;
      }
      kuser.dailyDungeon.doDungeonBuyCount(typeId, count, ({ code: result }) => {
        if (result) return;
        this.close();
        showMessage(code.ARENA_BUY_SUCCESS);
      });
    }
  }
}
