/** @namespace interior */
import { clock } from '#engine/clock';
import { def } from '#framework/def';
import { postReward } from '#items/rewards/postReward';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { showRewards } from '#ui/common/showRewards';
import { checkItemCost } from '#ui/costs/checkCost';
import { ScaleMode } from '#ui/layers';
import { panel } from '#ui/panel';
import type { ItemCount } from '#ui/rows/items';
import { tap } from '#ui/tap';
import { eventOf } from './encounters.ts';
import { Light } from './light.ts';

/**
 * Eight changes of 200 ms and a rest of 1000 ms keep the panel open for 2600 ms after the light
 * has stopped.
 */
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
  private goods = 0;
  private mayBuy = true;
  /**
   * Set just while the light runs; without it `onUpdate` does nothing.
   */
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
    // An unknown event gives empty texts and no goods.
    const { title = '', desc = '', item = [], cost = 0 } = eventOf(this.eventId) ?? {};
    this.lbTitle.text = title;
    this.lbDesc.text = desc;
    this.lbNum.text = `×${cost}`;
    this.goods = item.length;
    showRewards(this.lsReward, item);
    if (item.length > IN_ROW) {
      // Rounded up, so that two rows are enough: five goods make three columns, eight make four.
      this.lsReward.columns = Math.ceil(item.length / 2);
      this.gpGoods.scaleX = this.gpGoods.scaleY = SMALL;
    }
    this.imSelect.visible = false;
    tap(this.btnBuy, () => this.buy(cost));
    // Tied to the closing itself, so the reward is shown whether the panel ends by itself or the
    // player closes it during the run.
    this.byClose(this.showWon, this);
  }

  /** The server hears of it once, whatever it answers. */
  private buy(cost: number): void {
    if (!this.mayBuy || !checkItemCost(def.ITEM_DIAMOND, cost)) return;
    requestOnce(route.visitOp, { id: this.thingId }, (reply) => {
      const { code, index = -1, reward } = reply;
      this.mayBuy = false;
      if (code || this.destroyed) return;
      // A light needs at least two goods and a cell to stop on. A reply without an index gives -1,
      // which has no cell, and the panel closes at once.
      if (this.goods < 2 || !this.lsReward.rendererAt(index)) {
        this.close();
        return;
      }
      // Taken off the reply, so that nothing that reads the reply later finds the reward before
      // the light has stopped. `draw` keeps it for `showWon`; the early ways out above leave it on
      // the reply.
      delete reply.reward;
      this.draw(index, reward);
    });
  }

  /** The light sets out for what he has won. */
  draw(index: number, reward?: readonly ItemCount[]): void {
    this.won = reward;
    this.light = new Light(this.goods, index);
    // The first frame is measured from here. Counted from 0, it would hand the light the whole
    // reading of the clock in one step.
    this.lastFrame = clock.now();
    this.imSelect.visible = true;
    this.showLight(this.light);
  }

  override onUpdate(): void {
    const { light } = this;
    if (!light) return;
    const now = clock.now();
    const stands = light.advance(now - this.lastFrame);
    this.lastFrame = now;
    this.showLight(light);
    if (!stands) return;
    // Dropped before the blinking, so that the next frame doesn't move the light off what was won.
    this.light = undefined;
    this.blink();
  }

  private showLight({ place }: Light): void {
    const { lsReward, imSelect } = this;
    const cell = lsReward.rendererAt(place);
    if (!cell) return;
    // Cells are placed within the list, so the list's own place is added. Half the difference in
    // width centres the frame: around a cell of 80, a frame of 100 starts 10 further left.
    imSelect.x = lsReward.x + cell.x + (cell.width - imSelect.width) / 2;
    imSelect.y = lsReward.y + cell.y + (cell.height - imSelect.height) / 2;
  }

  private blink(): void {
    let changes = 0;
    const turn = () => {
      // Dark at even counts and lit at odd ones. The count runs from 0 to 7, so the eighth change
      // leaves the frame lit for the rest.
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
    // Emptied before it is shown, so that a second call can't show the same reward again.
    this.won = undefined;
    postReward(won);
  }
}
