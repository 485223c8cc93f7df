/**
 * The player chooses the runes that a rank takes.
 *
 * @namespace runic
 */
import { Collection } from '#engine/lists/collection';
import type { ItemTap } from '#engine/lists/list';
import { code } from '#framework/code';
import { str } from '#framework/strings';
import { Z } from '#ui/layers';
import { showMessage } from '#ui/messages/prompts';
import { panel } from '#ui/panel';
import { itemTap, tap } from '#ui/tap';
import { type Choice, WidgetRunicEx } from './rankCells.ts';
import type { Rune } from './tabRunicGrow.ts';

export class PanelRunicSelect extends panel('PanelRunicSelect', { zOrder: Z.FRONT }) {
  private readonly choices: Collection<Choice>;

  constructor(
    candidates: readonly Rune[],
    preselectedSids: readonly string[],
    _runeSid: string,
    private readonly count: number,
  ) {
    super();
    const left = [...preselectedSids];
    // Each call uses up one entry of left, so a sid listed twice marks two candidates and not all
    // that share it. With 'a' listed twice and three candidates 'a', the first two are selected.
    const take = (sid: string) => left.includes(sid) && left.splice(left.indexOf(sid), 1).length > 0;
    this.choices = new Collection(candidates.map((item): Choice => ({ item, isSelect: take(item.sid) })));
  }

  override onCreate(): void {
    this.lsItem.itemRenderer = WidgetRunicEx;
    this.lsItem.data = this.choices;
    this.gpEmpty.visible = !this.choices.length;
    this.Scroller.visible = !!this.choices.length;
    itemTap(this.lsItem, ({ item }: ItemTap<Choice>) => this.toggle(item));
    tap(this.bnSure, () => this.close());
    // Sets the return value before any tap, so closing at once hands back the preselected runes.
    this.tell();
  }

  private get chosen(): Rune[] {
    return this.choices.items.flatMap(({ item, isSelect }) => (isSelect ? item : []));
  }

  private tell(): void {
    const { length } = this.chosen;
    this.lbText.text = str('treasureText', `${length}/${this.count}`);
    // Renewed after each change, so the button merely has to close the panel.
    this.setRetVal(this.chosen);
  }

  private toggle(choice: Choice): void {
    // The limit holds for adding alone; a chosen rune can be given back at any time. With a count
    // of 2 and two chosen, a third gets the message and nothing changes.
    if (!choice.isSelect && this.chosen.length >= this.count) {
      showMessage(code.TREASURE_ITEM_YES);
      return;
    }
    choice.isSelect = !choice.isSelect;
    // The choice is changed in place, so the collection has to be told which row to draw again.
    this.choices.update(choice);
    this.tell();
  }
}
