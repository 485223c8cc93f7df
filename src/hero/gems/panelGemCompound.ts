/**
 * Gems of one level become one of the next.
 *
 * @namespace gem
 */
import type { ItemTap } from '#engine/lists/list';
import { clamp } from '#framework/helpers/numbers';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { Ground } from '#framework/text/quality';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { Z } from '#ui/layers';
import { toast } from '#ui/messages/toast';
import { panel } from '#ui/panel';
import type { ItemCount } from '#ui/rows/items';
import { itemTap, tap } from '#ui/tap';
import { setItemQualityColor } from '#ui/texts/textStyles';
import type { GemKind, GemToMake } from './compoundCells.ts';
import { COMPOUND_NUM } from './materials.ts';

declare module '#framework/protocol' {
  interface Requests {
    /** `tarCid`: the gem to make */
    'game.handler.gemCompound': { ask: { tarCid: number; count: number }; reply: { reward?: ItemCount[] } };
  }
}

const [ENOUGH, SHORT] = [0x0e7a05, 0xd90a08];

/**
 * Choosing a kind fills the list with the gems that can be made, and choosing a gem resets the
 * count and shows its material. The number held is read from the bag at each use, so the limits
 * follow it without a copy being kept here.
 */
export class PanelGemCompound extends panel('PanelGemCompound', { zOrder: Z.FRONT, bottom: 0 }) {
  private readonly kinds = Object.keys(kuser.gemManager.gemTabJson);
  /**
   * No kind has this index, so selectKind(0) in onCreate gets past its check for the same kind and
   * fills the list.
   */
  private kind = -1;
  private gems: readonly GemToMake[] = [];
  private selected = 0;
  /** how many are to be made */
  private count = 1;

  override onCreate(): void {
    const { upCompound, upTypeCompound } = kuser.gemManager;
    tap(this.bnOne, () => this.make(this.count));
    tap(this.bnBatch, () => this.make(this.most));
    tap(this.bnAdd, () => this.changeCount(1));
    tap(this.bnSub, () => this.changeCount(-1));
    itemTap(this.tabBar, ({ itemIndex }: ItemTap<GemKind>) => this.selectKind(itemIndex));
    itemTap(this.lsGem, ({ itemIndex }: ItemTap<GemToMake>) => this.select(itemIndex));
    this.bindWithFunc(upTypeCompound, () => this.showKinds());
    this.bindWithFunc(upCompound, () => this.showGems(), false);
    this.selectKind(0);
  }

  private showKinds(): void {
    const { value } = kuser.gemManager.upTypeCompound;
    this.tabBar.data = this.kinds.map((type): GemKind => ({ type, redot: value[type] }));
    this.tabBar.selectedIndex = this.kind;
  }

  /**
   * The list is filled before the choice, since the first gem with a dot is looked for in the new
   * rows. Without one, findIndex gives -1, which becomes row 0.
   */
  private selectKind(kind: number): void {
    if (kind === this.kind) return;
    this.kind = kind;
    this.tabBar.selectedIndex = kind;
    this.showGems();
    const makeable = this.gems.findIndex(({ redot }) => redot);
    this.select(Math.max(0, makeable));
    this.lsGem.scrollToRow(this.selected, 'center');
  }

  /**
   * Runs again when upCompound changes, so it keeps the chosen row and leaves the count alone. A
   * kind without rows gives an empty list, and then target is undefined.
   */
  private showGems(): void {
    const { gemTabJson, upCompound } = kuser.gemManager;
    const rows = (gemTabJson[this.kinds[this.kind]] ?? []).filter(({ compound }) => compound);
    this.gems = rows.map((cdata): GemToMake => ({ cdata, redot: upCompound.value[cdata.id] }));
    this.lsGem.data = this.gems;
    this.lsGem.selectedIndex = this.selected;
  }

  // What is made

  private get target(): GemToMake | undefined {
    return this.gems[this.selected];
  }

  private get material(): number {
    return this.target?.cdata.compound?.[0][0] ?? 0;
  }

  private get held(): number {
    return kuser.gemManager.countGemItem(this.material);
  }

  /**
   * At least 1, even when the material falls short, so that the count has a valid range. If
   * COMPOUND_NUM were 4, 11 held would give 2, and 3 held would still give 1, which make() then
   * refuses.
   */
  private get most(): number {
    return Math.max(1, Math.floor(this.held / COMPOUND_NUM));
  }

  private select(index: number): void {
    this.selected = index;
    this.lsGem.selectedIndex = index;
    this.count = 1;
    const material = table.get('item', this.material, null);
    this.gpMaterial.visible = !!material;
    if (!material) return;
    this.lbName.text = material.name;
    setItemQualityColor(this.lbName, material.quality, Ground.paper);
    this.widgetItem.setData(material.id);
    this.showCount();
  }

  /**
   * A step of 0 brings the count back into range after the material has shrunk, and redraws it.
   */
  private changeCount(by: number): void {
    this.count = clamp(this.count + by, 1, this.most);
    this.showCount();
  }

  private showCount(): void {
    const needed = this.count * COMPOUND_NUM;
    this.lbCount.text = `${this.count}`;
    this.lbNeed.text = `${this.held}/${needed}`;
    this.lbNeed.textColor = this.held >= needed ? ENOUGH : SHORT;
  }

  private make(count: number): void {
    const { target } = this;
    if (!target) return;
    // Needed although the count is clamped, because the lower limit of 1 holds even with too
    // little material.
    if (this.held < count * COMPOUND_NUM) {
      toast('lbNotCompound');
      return;
    }
    const { id } = target.cdata;
    requestOnce(route.gemCompound, { tarCid: id, count }, ({ code }) => {
      // The reply may come after the panel was closed, when its widgets must no longer be touched.
      if (code || this.destroyed) return;
      this.showGems();
      // The id is the one that was asked for, while target is whatever is chosen now. The same gem
      // starts again at a count of 1.
      if (this.target?.cdata.id === id) this.select(this.selected);
      else this.changeCount(0); // another one is being looked at
    });
  }
}
