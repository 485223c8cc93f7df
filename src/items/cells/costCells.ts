/**
 * Prices: the icon of what is paid, and how much of it. Some follow what the player holds.
 *
 * @namespace inventory
 */
import type { Image } from '#engine/display/image';
import { ItemRenderer } from '#engine/lists/itemRenderer';
import type { Skins } from '#engine/skins/parts';
import { skinned } from '#engine/skins/skinned';
import type { Label } from '#engine/text/label';
import { ITEM_CLASS } from '#framework/def/items';
import { dispatchEvent } from '#framework/events';
import { evtd } from '#framework/evtd';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { num2str } from '#framework/text/shortNumber';
import { getIcon } from '#ui/icons';
import { getItemQualityFrame } from '#ui/pictures/itemImages';
import type { ItemRow } from '#ui/rows/items';
import { tap } from '#ui/tap';
import { getFont } from '#ui/texts/textStyles';
import { ViewAgent } from '#ui/viewAgent';

/** The last field is a colour of the count, or the scale of the icon. */
export type Cost = readonly [cid: number, count?: number, look?: number];

// Plain prices

class Price extends ItemRenderer<Cost> {
  declare imIcon: Image;
  declare lbCount: Label;

  override dataChanged(): void {
    const [cid, count] = this.data;
    const item = table.get('item', cid, null);
    if (item) this.imIcon.source = getIcon(item.mIcon);
    this.lbCount.text = `${count}`;
  }
}

/** In a colour of its own, or in that of the skin. */
class ColoredPrice extends Price {
  private readonly usual = this.lbCount.textColor;

  override dataChanged(): void {
    super.dataChanged();
    this.lbCount.textColor = this.data[2] || this.usual;
  }
}

export class WidgetCost1 extends skinned(Price, 'WidgetCost1') {}
export class WidgetCost8 extends skinned(Price, 'WidgetCost8') {}
export class WidgetCost9 extends skinned(ColoredPrice, 'WidgetCost8') {}
export class WidgetCost10 extends skinned(ColoredPrice, 'WidgetCost10') {}

export class WidgetCost2 extends skinned(Price, 'WidgetCost2') {
  override dataChanged(): void {
    super.dataChanged();
    this.lbName.text = table.get('item', this.data[0], null)?.name ?? '';
  }
}

// What is held against what is needed

interface Way {
  /** the thing itself in place of its small icon */
  isLarge?: boolean;
  text(held: number, need: number, item: ItemRow): string;
  /** of a price that can be paid, and of one that cannot */
  colors?(): readonly [enough?: number, lacking?: number];
}

const bothCounts = (held: number, need: number) => `${held}/${need}`;
const needAlone = (_held: number, need: number) => `${need}`;
const heldAlone = (held: number) => num2str(held);

const WHITE_OR_RED = () => [0xffffff, 0xff0000] as const;
const fonts = (enough: number, lacking: number) => () =>
  [getFont(enough).textColor, getFont(lacking).textColor] as const;

/** Follows the count of its item for as long as it is on the stage. */
class LiveCost<Data = Cost> extends ItemRenderer<Data> {
  declare imIcon: Image;
  declare lbCount: Label;
  declare imFrame?: Image;
  /** given by its class, which the constructor of this one cannot know yet */
  declare protected readonly way: Way;
  private readonly agent = new ViewAgent(this);

  protected get cost(): Cost | null {
    return this.data as Cost | null;
  }

  onCreate(): void {
    this.follow();
  }

  override dataChanged(): void {
    const { cost, imIcon, imFrame, lbCount } = this;
    const item = cost && table.get('item', cost[0], null);
    for (const part of [imIcon, imFrame, lbCount]) if (part) part.visible = !!item;
    if (item) this.draw(item, cost);
    this.follow();
  }

  protected draw(item: ItemRow, [, need]: Cost): void {
    this.imIcon.source = getIcon(this.way.isLarge ? item.icon : item.mIcon);
    if (this.imFrame) this.imFrame.source = getItemQualityFrame(item.quality);
    this.lbCount.text = `${need ?? ''}`;
  }

  private follow(): void {
    this.agent.present(() => {
      this.agent.clearBind();
      const { cost } = this;
      const item = cost && table.get('item', cost[0], null);
      if (!item) return;
      const { cntSrc } = kuser.inventory.getItemClass(item.id);
      this.agent.bindWithFunc(cntSrc, (held) => this.count(held, cost[1] ?? 0, item));
    });
  }

  private count(held: number, need: number, item: ItemRow): void {
    this.lbCount.text = this.way.text(held, need, item);
    const color = this.way.colors?.()[held >= need ? 0 : 1];
    if (color !== undefined) this.lbCount.textColor = color;
  }
}

function live<Name extends keyof Skins>(skin: Name, way: Way) {
  const Base = skinned(LiveCost<Cost | null>, skin);
  Object.assign(Base.prototype, { way });
  return Base;
}

export class WidgetCostShow extends live('WidgetCostShow', { text: heldAlone }) {}

export class WidgetCost4 extends live('WidgetCost4', { text: needAlone, colors: WHITE_OR_RED }) {}

export class WidgetCost5 extends live('WidgetCost5', { text: bothCounts, colors: fonts(1032, 1033) }) {}

/** Of currencies everybody sees above what he holds. */
export class WidgetCost3 extends live('WidgetCost3', {
  isLarge: true,
  text: (held, need, item) => (item.class === ITEM_CLASS.Currency ? `${need}` : bothCounts(held, need)),
  colors: WHITE_OR_RED,
}) {
  protected override draw(item: ItemRow, cost: Cost): void {
    super.draw(item, cost);
    const [, , scale = 1] = cost;
    for (const part of [this.imFrame, this.imIcon]) Object.assign(part, { scaleX: scale, scaleY: scale });
  }
}

const SHARD_SCALE = 0.5;

/** Shards of heroes have a large icon only. */
export class WidgetUsCost extends live('WidgetUsCost', {
  text: (held, need, item) => (item.class === ITEM_CLASS.HeroPiece ? bothCounts(held, need) : `${need}`),
  colors: fonts(1034, 1035),
}) {
  protected override draw(item: ItemRow, cost: Cost): void {
    super.draw(item, cost);
    const isShard = item.class === ITEM_CLASS.HeroPiece;
    this.imChip.visible = isShard;
    this.imIcon.scaleX = this.imIcon.scaleY = isShard ? SHARD_SCALE : 1;
  }
}

/** What the player holds of an item, and the way to more of it. */
export class WidgetCostHas extends skinned(LiveCost<number>, 'WidgetCostHas') {
  constructor() {
    super();
    tap(this.bnAdd, () => dispatchEvent(evtd.SHOW_ITEM_FROM, this.data));
  }

  protected override get cost(): Cost {
    return [this.data];
  }

  setItem(cid: number): void {
    this.data = cid;
  }

  protected override draw(item: ItemRow, cost: Cost): void {
    super.draw(item, cost);
    this.bnAdd.visible = !!item.from?.length;
  }
}
Object.assign(WidgetCostHas.prototype, { way: { text: heldAlone } });
