/**
 * The tabs of a panel: a list in a row. Each tab has its row, also those scrolled out of view, since panels measure them
 * and mark them with dots.
 *
 *     <scroller horizontal vertical={false} width={700} height={90}>
 *       <tabBar id="tabBar" gap={6} itemRenderer="misc.CampaignTab" />
 *     </scroller>
 *
 * @namespace ui
 */
import { List } from './list.ts';

export class TabBar extends List {
  constructor() {
    super();
    this.flow = 'row';
    this.virtual = false;
  }
}
