/** @namespace runic */
import type { ItemTap } from '#engine/lists/list';
import { skinned } from '#engine/skins/skinned';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { str } from '#framework/strings';
import { Ground } from '#framework/text/quality';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { checkItemCost } from '#ui/costs/checkCost';
import { toast } from '#ui/messages/toast';
import { checkIsWear } from '#ui/rows/wearing';
import { itemTap, tap } from '#ui/tap';
import { unitsOf } from '../picker/units.ts';
import { PanelRunicSelect } from './panelRunicSelect.ts';
import { type StepCost, WidgetRunicSelectItem } from './rankCells.ts';
import { firstLift, gradeOf, type Rune, TabRunicGrow } from './tabRunicGrow.ts';

declare module '#framework/protocol' {
  interface Requests {
    /** `ids`: of the runes that it takes, a sid once for each unit */
    'game.handler.runicUprank': { ask: { treasureId: string; ids: string[] }; reply: object };
  }
}

const NOBODY_CHOSEN = 'DWTB-00-0_png';
const RAISED = 'effect_jh_01';

/** A rune rises in rank. It takes things, and other runes of its quality. */
export class TabRunicRank extends skinned(TabRunicGrow, 'TabRunicRank') {
  private rune!: Rune;
  /**
   * Belongs to the current `rune` and is emptied with each `setRunicItem`. A sid can stand in it
   * more than once, one entry for each unit.
   */
  private chosen: readonly Rune[] = [];

  protected override skinned(): void {
    this.lsStep.itemRenderer = WidgetRunicSelectItem;
    this.lbText.text = getConst('lbRunicRankCue', '');
    tap(this.bnStep, this.onStep, this);
    // Just the cell for runes has `count`; the cells for things have `cnt`, and a tap on them does
    // nothing here.
    itemTap(this.lsStep, ({ item }: ItemTap<StepCost>) => 'count' in item && this.onOpenSelect());
  }

  /**
   * The row of the rank the rune has now. Its `cost` and `consume` are the price of the next one;
   * it may be missing, so callers fall back to no cost.
   */
  private get step() {
    const { cid, order = 0 } = this.rune;
    return gradeOf(cid, order);
  }

  override setRunicItem(sid: string): void {
    this.rune = kuser.inventory.getItem(sid) as Rune;
    // After a rise the runes chosen before have been used up, and for another rune they may not
    // fit.
    this.chosen = [];
    const { cid, cdata, level, order = 0 } = this.rune;
    // The top rank is known by the missing row: a rune of order 3 can rise if the group has a row
    // 4. Button and preview give way to the full sign otherwise.
    const hasNext = !!gradeOf(cid, order + 1);
    for (const part of [this.gpNext, this.bnStep, this.blStep]) part.visible = hasNext;
    for (const part of [this.lbFull, this.imYiman]) part.visible = !hasNext;
    this.blStep.text = str('lbRunicRankUpText', order + 1);
    this.gpSPropertyA.data = firstLift(cdata, level, order);
    if (hasNext) this.gpSPropertyB.data = firstLift(cdata, level, order + 1);
    this.showCosts();
  }

  private showCosts(): void {
    const { rune, step, chosen } = this;
    const { cost = [], consume = 0 } = step ?? {};
    // The picture of the first chosen rune appears once there are enough. With 1 of 2 chosen, the
    // cell counts [1, 2] and keeps the empty picture.
    const icon = consume && chosen.length >= consume ? chosen[0].cdata.icon : NOBODY_CHOSEN;
    const runes: StepCost[] = consume
      ? [{ cid: rune.cid, count: [chosen.length, consume], icon, colorTier: Ground.paper }]
      : [];
    // Things come first and the cell for runes last; a step with `consume` 0 has no such cell.
    this.lsStep.data = [...cost.map(([cid, cnt]): StepCost => ({ cid, cnt, colorTier: Ground.paper })), ...runes];
  }

  /** All others of its quality that nobody wears and that have no rank. */
  private get candidates(): Rune[] {
    const { sid, cdata } = this.rune;
    // `!rune.order` lets through both a missing order and 0.
    const spare = kuser.inventory.itemRunicList.value.filter(
      (rune) => !checkIsWear(rune) && !rune.order && rune.cdata.quality === cdata.quality,
    );
    return unitsOf(spare, (rune) => rune, { [sid]: 1 });
  }

  private onOpenSelect(): void {
    if (this.isBusy) return;
    const { rune, chosen, step } = this;
    const sids = chosen.map(({ sid }) => sid);
    const panel = new PanelRunicSelect(this.candidates, sids, rune.sid, step?.consume ?? 0);
    panel.setRetCall((runes?: readonly Rune[]) => {
      // The panel answers later. The choice is dropped if it was cancelled, if the page is gone,
      // or if the page holds another record by then, for which these candidates were not gathered.
      if (!runes || this.destroyed || rune !== this.rune) return;
      this.chosen = runes;
      this.showCosts();
    });
    director.scene.push(panel);
  }

  private onStep(): void {
    // Taken out of `this` now, so the reply is handled for the rune that was sent, even if the
    // page has switched since.
    const { rune, step, chosen, host } = this;
    const { cost = [], consume = 0 } = step ?? {};
    // `some` stops at the first thing that is short, so `checkItemCost` is not asked about the
    // rest.
    if (this.isBusy || cost.some(([id, count]) => !checkItemCost(id, count))) return;
    if (chosen.length < consume) {
      toast('lbRunicRankIsNotNum');
      return;
    }
    const ids = chosen.map(({ sid }) => sid);
    // `isBusy` takes what `requestOnce` returns and is cleared by the reply, on success and on
    // error alike. Until then neither choosing nor another step is possible.
    this.isBusy = requestOnce(route.runicUprank, { treasureId: rune.sid, ids }, ({ code }) => {
      this.isBusy = false;
      if (code) return;
      // The panel may have been closed while waiting. The wearer is told all the same, as his
      // strength has changed either way.
      if (!host.destroyed) {
        host.setRunicItem(rune.sid);
        host.celebrate(RAISED, true);
      }
      this.tellWearer(rune);
    });
  }
}
