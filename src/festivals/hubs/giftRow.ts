/**
 * A row of gifts: `going`, `claim` or `done`, which its ground, its toy and its buttons follow. It says what it gives, and how
 * far the player is:
 *
 *     export class WidgetHoliday2AccSign extends giftRow<DayReward>()('WidgetHoliday2AccSign') {
 *       protected override get rewards() { return this.gift.fixedReward; }
 *       protected override follow(record: SignRecord): void { this.currentState = …; }
 *     }
 */
import type { HolidayAct } from '#activity/model/groups';
import type { Button } from '#engine/display/button';
import type { Image } from '#engine/display/image';
import { ItemRenderer } from '#engine/lists/itemRenderer';
import type { List } from '#engine/lists/list';
import type { Skins } from '#engine/skins/parts';
import { skinned } from '#engine/skins/skinned';
import { removeTweens, tween } from '#engine/tween';
import { kuser } from '#framework/kuser';
import { WidgetItemExReward2Tips } from '#items/cells/rewardCells';
import type { ItemCount } from '#ui/rows/items';
import { tap } from '#ui/tap';
import { ViewAgent } from '#ui/viewAgent';

export interface Gift<Row> {
  actId: number;
  cdata: Row;
}

export const giftsOf = <Row>(actId: number, rows: readonly Row[]): Gift<Row>[] =>
  rows.map((cdata) => ({ actId, cdata }));

function settle(toy: Image): void {
  removeTweens(toy);
  tween(toy).set({ pressed: 1.12 }).to({ pressed: 1 }, 180, 'quadIn');
}

export class GiftRow<Row> extends ItemRenderer<Gift<Row>> {
  private readonly agent = new ViewAgent(this);

  declare readonly lsReward: List;
  declare readonly btnClaim: Button;
  declare readonly imToy: Image;

  constructor(skin: string) {
    super(skin);
    this.lsReward.itemRenderer = WidgetItemExReward2Tips;
    tap(this.btnClaim, () => this.activity.requestOnce(this.claimed));
  }

  protected get gift(): Row {
    return this.data.cdata;
  }

  protected get activity(): HolidayAct {
    return kuser.activityMan.getActivity(this.data.actId) as HolidayAct;
  }

  protected get rewards(): readonly ItemCount[] {
    return [];
  }

  /** What the claim names. */
  protected get claimed(): unknown {
    return (this.gift as { id?: number }).id;
  }

  /** What the server keeps of the activity has changed. */
  protected follow(_record: object): void {}

  override dataChanged(): void {
    const { agent } = this;
    removeTweens(this.imToy);
    this.imToy.pressed = 1;
    this.lsReward.data = this.rewards;
    agent.clearBind();
    agent.present(() => {
      const record = this.activity.source<object>('record', {});
      this.follow(record.value);
      agent.bindWithFunc(record, () => this.goOn(record.value), false);
    });
  }

  private goOn(record: object): void {
    const waited = this.currentState === 'claim';
    this.follow(record);
    if (waited && this.currentState !== 'claim') settle(this.imToy);
  }
}

export const giftRow =
  <Row>() =>
  <Name extends keyof Skins>(skin: Name) =>
    skinned(GiftRow<Row>, skin);
