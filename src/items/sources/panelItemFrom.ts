/** @namespace inventory */
import type { Parts } from '#engine/skins/parts';
import { director } from '#framework/director';
import { when } from '#framework/events';
import { evtd } from '#framework/evtd';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { Ground } from '#framework/text/quality';
import { num2str } from '#framework/text/shortNumber';
import { panel } from '#ui/panel';
import { setItemQualityColor } from '#ui/texts/textStyles';
import type { View } from '#ui/view';
import { sourcesOf } from './forwardRows.ts';
import { WidgetFrom } from './widgetFrom.ts';

declare module '#ui/rows/items' {
  interface ItemRow {
    /** a sign for something else: nobody is told how many he has */
    onlyShow?: boolean | number;
  }
}

/**
 * Any panel with these four parts can be passed to showWanted, not just PanelItemFrom.
 */
type Shown = Pick<Parts<'PanelItemFrom'>, 'widgetItem' | 'lbName' | 'lbDesc' | 'lsFrom'>;

/** The thing, and the ways to it. */
export function showWanted({ widgetItem, lbName, lbDesc, lsFrom }: Shown, cid: number, count?: number): void {
  // The item must have a row, since its fields are read without a fallback. A missing description
  // becomes an empty text.
  const { name, quality, desc = '' } = table.get('item', cid);
  widgetItem.setData(cid, 0);
  lbName.text = name;
  setItemQualityColor(lbName, quality, Ground.paper);
  lbDesc.text = desc;
  lsFrom.itemRenderer = WidgetFrom;
  // The count is not shown here; it is handed on with each source to its row in the list.
  lsFrom.data = sourcesOf(cid, count);
}

/** Where a thing is found. */
export class PanelItemFrom extends panel('PanelItemFrom') {
  constructor(
    private readonly cid: number,
    private readonly count?: number,
  ) {
    super();
  }

  override onCreate(): void {
    this.lbCount.visible = !table.get('item', this.cid).onlyShow;
    // The number owned is read once, when the panel is created, and does not follow later changes.
    this.lbCount.text = str('lbPossess', num2str(kuser.inventory.countItem(this.cid)));
    showWanted(this, this.cid, this.count);
  }
}

when(evtd.SHOW_ITEM_FROM, (cid?: number | null, initiator?: View, count?: number, onClose?: () => unknown) => {
  // Without a cid nothing opens, and onClose is not called either. A cid of 0 does pass this
  // check.
  if (cid === undefined || cid === null) return;
  const view = new PanelItemFrom(cid, count);
  // The hook and the initiator are set before the push, so they are in place by the time the scene
  // takes the view in.
  if (onClose) view.byDestroy(onClose);
  if (initiator) view.initiator = initiator;
  director.scene.push(view);
});
