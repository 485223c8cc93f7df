import type { List } from '#engine/lists/list';
import { str } from '#framework/strings';
import type { BtnTabIrData } from '#ui/tabs/btnTabIr';
import { itemTap } from '#ui/tap';

/** A tab for each abyss. What comes back chooses one, as a tap does; the same one twice changes nothing. */
export function showAbysses(list: List, types: readonly number[], choose: (type: number) => unknown) {
  const tabs = types.map((type): BtnTabIrData => ({ skin: 'BtnTab2', text: str(`lbAbyssType${type}`), select: false }));
  const select = (place: number) => {
    if (!tabs[place] || tabs[place].select) return;
    tabs.forEach((tab, i) => {
      tab.select = i === place;
    });
    list.refresh();
    choose(types[place]);
  };
  list.data = tabs;
  itemTap(list, ({ itemIndex }) => select(itemIndex));
  return select;
}
