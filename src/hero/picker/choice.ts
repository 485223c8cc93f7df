/**
 * What pages share on which chosen things begin anew or are taken apart: the row of those who are chosen, what they give back,
 * and the price.
 */
import type { Box } from '#engine/display/box';
import type { Parts } from '#engine/skins/parts';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { sound } from '#framework/sound';
import { num2str } from '#framework/text/shortNumber';
import { WidgetItemShow } from '#items/cells/ownedCells';
import { WidgetItemExReward2Tips } from '#items/cells/rewardCells';
import type { AnyRecord } from '#items/records';
import type { Cost } from '#ui/costs/costLists';
import { getItemIcon } from '#ui/rows/items';
import { itemTap, tap } from '#ui/tap';
import { countSids } from '../costs/countSids.ts';
import type { Preview } from '../growth/refunds.ts';
import { type GrownKind, grownUnits, type Purpose } from './grown.ts';
import { PanelReborn } from './panelReborn.ts';

type Shown = 'lsReborn' | 'scReborn' | 'lsRebornReward' | 'imCostIcon' | 'lbCost';
export type ChoiceParts = Box & Pick<Parts<'TabHeroReborn'>, Shown> & { btnRebornAdd: Box };

interface Wishes {
  /** the first one is offered first */
  kinds: readonly GrownKind[];
  purpose: Purpose;
  preview(units: readonly AnyRecord[]): Preview;
  isFree?(): boolean;
}

const CELL = 130;
const GAP = 10;
const DONE = 200207;

export class Choice {
  /** one for each unit */
  sids: readonly string[] = [];
  cost: Cost[] = [];
  private readonly widest: number;

  constructor(
    private readonly parts: ChoiceParts,
    private readonly wishes: Wishes,
  ) {
    this.widest = parts.scReborn.width;
    parts.lsReborn.itemRenderer = WidgetItemShow;
    parts.lsRebornReward.itemRenderer = WidgetItemExReward2Tips;
    tap(parts.btnRebornAdd, () => this.openRebornChoose());
    itemTap(parts.lsReborn, () => this.openRebornChoose());
  }

  openRebornChoose(): void {
    const { kinds, purpose } = this.wishes;
    this.keepThere();
    const picker = new PanelReborn(this.sids, kinds[0], purpose);
    picker.setRetCall((sids?: string[]) => {
      if (sids && this.parts.onStage) this.chooseReborn(sids);
    });
    director.scene.push(picker);
  }

  chooseReborn(sids: readonly string[]): void {
    const { parts, wishes } = this;
    const units = sids.map((sid) => kuser.inventory.getItem(sid) as AnyRecord);
    const { refund, cost } = wishes.preview(units);
    const [price] = cost;
    if (price && wishes.isFree?.()) price[1] = 0;
    this.sids = sids;
    this.cost = cost;
    parts.lsReborn.data = units.map((unit) => ({ ...unit, hideDot: true }));
    parts.btnRebornAdd.visible = !units.length;
    parts.scReborn.width = units.length ? Math.min(CELL * units.length - GAP, this.widest) : this.widest;
    parts.scReborn.scrollH = 0;
    parts.lsRebornReward.data = refund;
    if (price) parts.imCostIcon.source = getItemIcon(price[0], true);
    parts.imCostIcon.showing = !!price || !units.length;
    parts.lbCost.text = num2str(price?.[1] ?? 0);
  }

  clear(): void {
    this.chooseReborn([]);
  }

  /** It has been done. Where nobody is chosen any more, the price may already be that of something else. */
  finish(): void {
    sound.play(DONE);
    if (this.parts.onStage && this.sids.length) this.clear();
  }

  /** What has been given away elsewhere is chosen no more. */
  keepThere(): void {
    const { kinds, purpose } = this.wishes;
    const there = kinds.flatMap((kind) => grownUnits(kind, purpose));
    const left = Object.fromEntries(there.map(({ sid, cnt }) => [sid, cnt]));
    this.chooseReborn(this.sids.filter((sid) => left[sid]-- > 0));
  }

  /** How many of each, as some requests want them. */
  get units(): Record<string, number> {
    return countSids(this.sids);
  }
}
