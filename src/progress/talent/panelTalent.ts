/** @namespace talent */
import type { Box } from '#engine/display/box';
import { partOf } from '#engine/skins/parts';
import { widget } from '#engine/skins/skinned';
import { removeTweens, tween } from '#engine/tween';
import { def } from '#framework/def';
import { DESIGN_HEIGHT, director } from '#framework/director';
import { exact } from '#framework/helpers/numbers';
import { kuser } from '#framework/kuser';
import { sound } from '#framework/sound';
import { sounds } from '#framework/sound/sounds';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { num2str } from '#framework/text/shortNumber';
import type { Talents } from '#hero/records';
import type { TalentRow } from '#hero/rows';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { checkItemCost } from '#ui/costs/checkCost';
import { toast } from '#ui/messages/toast';
import type { ItemCount } from '#ui/rows/items';
import { PanelRule } from '#ui/rules/panelRule';
import { tap } from '#ui/tap';
import { ViewAgent } from '#ui/viewAgent';
import { heldBackBy, priceOf } from './talents.ts';
import { LIGHTS_UP_MS, type WidgetTalent } from './widgetTalent.ts';

const FIRST = 1;

/**
 * A talent that is not in the record has level 0, which means locked on this page. Note that
 * heldBackBy takes 1 for a missing one instead.
 */
const levelOf = (id: number): number => kuser.remote.fetch('talent', {} as Talents)[id] ?? 0;

/** What it lifts at a level, in words. */
function effectAt({ allProp, effect, desc }: TalentRow, level: number): string {
  // A numeric allProp is a share and becomes a percentage: 0.07 at level 3 gives 100 × 0.07 × 3,
  // shown as 21. Otherwise the first value of effect counts, or 0 if there is none.
  const each = typeof allProp === 'number' ? 100 * allProp : (Object.values(effect ?? {})[0] ?? 0);
  return str(desc, exact(each * level));
}

/** The tree of talents, and the one that is chosen. */
export class PanelTalent extends widget('PanelTalent') {
  private readonly agent = new ViewAgent(this);
  private readonly ids = Object.keys(table.getAll('talent') ?? {}).map(Number);
  private selected = FIRST;
  /**
   * What the next level costs, set by select and read by showPoints and raise. It is undefined at
   * the top level.
   */
  private price?: ItemCount;

  protected override skinned(): void {
    this.widSelectSkill.setYellow();
    for (const id of this.ids) {
      const node = this.nodeOf(id);
      // The number is all that a node needs; it follows the level of that talent by itself.
      node.data = id;
      tap(node, () => this.select(id));
    }
    tap(this.bnHelp, () => director.scene.push(new PanelRule('lbTalentRule')));
    tap(this.bnBuy, this.raise, this);
  }

  onCreate(): void {
    const { agent } = this;
    this.onResize();
    agent.bindWithFunc(kuser.inventory.getItemClass(def.ITEM_TALENT).cntSrc, () => this.showPoints());
    // The lines that are lit already appear at once; only later changes let them grow.
    this.showLines(false);
    this.select(this.selected);
    // The record of all levels is watched, not just that of the chosen talent, because a rise may
    // open others and light their lines.
    agent.bindWithFunc(kuser.remote.source('talent'), () => this.refresh(), false);
  }

  onDestroy(): void {
    // A line may still be growing when the page goes, and its tween would otherwise run on.
    for (const line of this.lines) removeTweens(line);
  }

  onResize(): void {
    this.height = director.height - director.notchSize; // the page begins below the notch
    this.sc.scaleX = this.sc.scaleY = director.height / DESIGN_HEIGHT;
  }

  private nodeOf(id: number): WidgetTalent {
    // The skin needs a part widSkill<id> for each row of the table, since the callers use the
    // result unchecked.
    return partOf<WidgetTalent>(this, `widSkill${id}`) as WidgetTalent;
  }
  private linesOf(id: number): Box[] {
    // A star may have two lines, one or none; parts that the skin lacks are left out.
    return ['a', 'b'].flatMap((end) => partOf<Box>(this, `gp_${id}_${end}`) ?? []);
  }
  private get lines(): Box[] {
    return this.ids.flatMap((id) => this.linesOf(id));
  }

  private refresh(): void {
    this.showLines(true);
    this.select(this.selected);
  }

  /** Light runs from the star to the next ones. */
  private showLines(runs: boolean): void {
    for (const id of this.ids) {
      const isLit = levelOf(id) > 0;
      for (const line of this.linesOf(id)) {
        // Only a line that was hidden until now grows, so this must be asked before visible is set
        // below. A line that is lit already stays as it is on each refresh.
        if (runs && isLit && !line.visible) {
          line.scaleX = 0;
          tween(line).to({ scaleX: 1 }, LIGHTS_UP_MS, 'quadOut');
        }
        line.visible = isLit;
      }
    }
  }

  private select(id: number): void {
    const row = table.get('talent', id);
    const level = levelOf(id);
    const isOpen = level > 0;
    // A locked talent is described as if it had level 1, so that the player sees what it would
    // bring.
    const shown = Math.max(1, level);
    // No price means that no further level exists. This one value decides between the words for
    // the top, for the next level and for the lock.
    const cost = priceOf(id, shown);
    // The old mark goes before the new one is set. The other way round, choosing the same talent
    // again, as refresh does, would leave it unmarked.
    this.nodeOf(this.selected).unSelect();
    this.nodeOf(id).select();
    this.selected = id;
    this.widSelectSkill.data = id;
    this.lbName.text = row.name;
    this.lbThisDesc.text = effectAt(row, shown);
    this.imLock.showing = !isOpen;
    // The button needs both a learnt talent and a next level: at level 0 the needs are shown
    // instead, at the top neither.
    this.gpMyCost.visible = this.bnBuy.visible = isOpen && !!cost;
    if (!cost) this.lbNextDesc.text = str('heroMaxLv');
    else if (isOpen) this.lbNextDesc.text = str('lbTalentNextLevelStr') + effectAt(row, shown + 1);
    else this.lbNextDesc.text = str('lbTalentLockTitle') + lockText(row);
    // Only the first entry of the cost is shown and checked. It has to be set before showPoints,
    // which writes it beside what the player has.
    this.price = cost?.[0];
    this.showPoints();
  }

  private showPoints(): void {
    const had = num2str(kuser.inventory.countItem(def.ITEM_TALENT));
    this.lbHad.text = had;
    this.lbCost.text = this.price ? `${had}/${num2str(this.price[1])}` : had;
  }

  private raise(): void {
    const { selected: cid, price } = this;
    // All levels are handed over, as the answer depends on the others. With talent 1 at level 3
    // and talent 2 at level 3, talent 2 has to wait if 1 is on its lockList.
    const other = heldBackBy(cid, kuser.remote.fetch('talent', {}));
    if (other) toast('lbTalentNotUp1', table.get('talent', other).name);
    else if (price && checkItemCost(price)) {
      // A code other than 0 means no sound. The level is not touched here; the page is redrawn
      // when the "talent" source changes.
      requestOnce(route.talentUpgrade, { cid }, ({ code }) => !code && sound.play(sounds.grown));
    }
  }
}

/**
 * Names each talent with the level it needs, joined by commas; without a lockList the text is
 * empty.
 */
const lockText = ({ lockList = [] }: TalentRow): string =>
  lockList.map(([id, level]) => `${table.get('talent', id).name} ${str('lbLevel', level)}`).join(',');
