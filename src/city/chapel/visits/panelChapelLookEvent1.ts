/** @namespace interior */
import { clock } from '#engine/clock';
import type { Component } from '#engine/display/component';
import { def } from '#framework/def';
import { postReward } from '#items/rewards/postReward';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { showRewards } from '#ui/common/showRewards';
import { ScaleMode } from '#ui/layers';
import { panel } from '#ui/panel';
import { tap } from '#ui/tap';
import { checkItemCost } from '#ui/util/checkCost';
import type { ItemCount } from '#ui/util/items';
import { eventOf } from './encounters.ts';
import { Light } from './light.ts';

const BLINK = 200;
const BLINKS = 8;
const REST = 1000;
/** More goods stand in two rows, and are smaller. */
const IN_ROW = 4;
const SMALL = 0.64;

/** A bargain: the player pays, and a light that runs over the goods finds out what for. */
export class PanelChapelLookEvent1 extends panel('PanelChapelLookEvent1', {
  tapOutsideClose: true,
  scaleMode: ScaleMode.FIT_DESIGN,
}) {
  private mayBuy = true;
  private light?: Light;
  private lastFrame = 0;
  /** what he has got and not seen yet */
  private won?: readonly ItemCount[];

  constructor(
    private readonly eventId: number,
    private readonly thingId: number,
  ) {
    super();
  }

  override onCreate(): void {
    const { title = '', desc = '', item = [], cost = 0 } = eventOf(this.eventId) ?? {};
    this.lbTitle.text = title;
    this.lbDesc.text = desc;
    this.lbNum.text = `×${cost}`;
    showRewards(this.lsReward, item);
    if (item.length > IN_ROW) {
      this.lsReward.columns = Math.ceil(item.length / 2);
      this.gpGoods.scaleX = this.gpGoods.scaleY = SMALL;
    }
    this.imSelect.visible = false;
    tap(this.btnBuy, () => this.buy(cost, item.length));
    this.byClose(this.showWon, this);
  }

  /** The server hears of it once, whatever it answers. */
  private buy(cost: number, goods: number): void {
    if (!this.mayBuy || !checkItemCost(def.ITEM_DIAMOND, cost)) return;
    requestOnce(route.visitOp, { id: this.thingId }, (reply) => {
      const { code, index = -1, reward } = reply;
      this.mayBuy = false;
      if (code || this.destroyed) return;
      if (goods < 2 || !(index in this.lsReward.children)) {
        this.close();
        return;
      }
      delete reply.reward;
      this.won = reward;
      this.light = new Light(goods, index);
      this.lastFrame = clock.now();
      this.imSelect.visible = true;
      this.showLight(this.light);
    });
  }

  override onUpdate(): void {
    const { light } = this;
    if (!light) return;
    const now = clock.now();
    const stands = light.advance(now - this.lastFrame);
    this.lastFrame = now;
    this.showLight(light);
    if (!stands) return;
    this.light = undefined;
    this.blink();
  }

  private showLight({ place }: Light): void {
    const { lsReward, imSelect } = this;
    const cell = lsReward.children[place] as Component;
    imSelect.x = lsReward.x + cell.x + (cell.width - imSelect.width) / 2;
    imSelect.y = lsReward.y + cell.y + (cell.height - imSelect.height) / 2;
  }

  private blink(): void {
    let changes = 0;
    const turn = () => {
      this.imSelect.visible = changes % 2 === 1;
      if (++changes < BLINKS) return;
      this.clearInterval(timer);
      this.setTimeout(this.end, this, REST);
    };
    const timer = this.setInterval(turn, null, BLINK);
  }

  private end(): void {
    this.imSelect.visible = false;
    this.close();
  }

  /** Also for who does not wait for the light. */
  private showWon(): void {
    const { won } = this;
    this.won = undefined;
    postReward(won);
  }
}
