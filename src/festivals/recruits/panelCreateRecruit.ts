/** @namespace campaign */
import { row } from '#engine/skins/skinned';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import type { AnySource, DataSource } from '#framework/values/dataSource';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import '#items/cells/widgetItem'; // the rows have one
import { ScaleMode } from '#ui/layers';
import { panel } from '#ui/panel';
import { calcScrollV } from '#ui/scrolling';
import { tap } from '#ui/tap';
import { hoverItem } from '#ui/tooltips/hoverItem';
import { ViewAgent } from '#ui/viewAgent';
import { progressOf, recruitTasks } from './tasks.ts';

const WIDTH = 120;
/**
 * Delay before the list is scrolled to the current order.
 */
const SETTLES = 50;

/** All orders with what they bring. Only the current one can be claimed. */
export class PanelCreateRecruit extends panel('PanelCreateRecruit', {
  scaleMode: ScaleMode.AUTO,
  tapOutsideClose: true,
}) {
  constructor(private current: number) {
    super();
  }

  override onCreate(): void {
    const { ls, sc } = this;
    const tasks = recruitTasks();
    ls.itemRenderer = IrCreateRecruitReward;
    ls.data = tasks;
    // Where the order stands when the panel opens: 43 has index 2 of 6. The width of the scroller
    // is left out and read in the callback, after the delay.
    const place = { idx: tasks.indexOf(this.current), ph: WIDTH, gap: ls.gap, tn: tasks.length };
    this.setTimeout(
      () => {
        sc.scrollH = calcScrollV({ ...place, sh: sc.width });
      },
      null,
      SETTLES,
    );
    tap(this.bnClose, () => this.close());
    // Reads the order at the moment of the tap, so after updateClaim() has moved on, the next
    // order is asked for.
    tap(this.bnClaim, () => requestOnce(route.claimAquest, { id: this.current }));
    this.bindWithFunc(kuser.remote.source('aquest', {}) as AnySource, () => this.updateClaim());
  }

  /** What is claimed gives way to the next order, also when the answer was lost with the line. */
  updateClaim(): void {
    const { lbConditioin, bnClaim } = this;
    // Moves forward only. An order without an entry has progress 0, which ends the loop: once 46
    // is claimed it stops at 47, and that counts as over.
    while (progressOf(this.current) < 0) this.current++;
    const { current } = this;
    const isOver = current > (recruitTasks().at(-1) ?? 0);
    // When all is over there is no row to read. The defaults then make isReached true (0 >= 0), so
    // both visibility lines below have to test isOver as well.
    const { count = 0, desc = '' } = isOver ? {} : table.get('aquest', current);
    const isReached = progressOf(current) >= count;
    bnClaim.visible = !isOver && isReached;
    lbConditioin.visible = !isOver && !isReached;
    lbConditioin.text = desc;
  }
}

/** @namespace global */
export class IrCreateRecruitReward extends row<number>()('IrCreateRecruitReward') {
  private readonly agent = new ViewAgent(this);
  private prize = 0;

  constructor() {
    super();
    tap(this.wgtItem, () => hoverItem(this.wgtItem, this.prize));
  }

  override dataChanged(): void {
    // Shows the first reward of the order and no further ones. An order without a fixed reward
    // falls back to id 0 and count 0.
    const [[id, count]] = table.get('aquest', this.data).fixedReward ?? [[0, 0]];
    this.prize = id;
    this.lbDay.text = str('sevenCarnivalDay', this.itemIndex + 1);
    this.wgtItem.setData(id, count);
    this.agent.present(() => {
      // dataChanged() can run again with another order. Without this the binding of the former
      // order would go on setting imClaimed.
      this.agent.clearBind();
      const progress = kuser.remote.source<string>(`aquest.${this.data}.0`, 0) as DataSource<number>;
      this.agent.bind(progress, this.imClaimed, 'visible', (value) => value < 0);
    });
  }
}
