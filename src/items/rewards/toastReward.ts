/**
 * Notes of what the player has got, one for each thing. They rise and fade away.
 *
 * @namespace inventory
 */
import { tween } from '#engine/tween';
import { director } from '#framework/director';
import { str_t } from '#framework/strings';
import { table } from '#framework/table';
import { num2str } from '#framework/text/shortNumber';
import { getIcon } from '#ui/icons';
import { Z } from '#ui/layers';
import { panel } from '#ui/panel';
import type { ItemCount, ItemRow } from '#ui/rows/items';
import { setItemQualityColor } from '#ui/texts/textStyles';
import { View, type ViewConfig } from '#ui/view';

const SCALE = 1.25;
const FADES = 1500;
const RISES = 100;

const passing = { zOrder: Z.POP, permanent: true, mask: false, scaleMode: 0 } as const;

export class RewardNote extends View {
  cid = 0;
  cnt = 0;
  cdata?: ItemRow;

  constructor(config: ViewConfig) {
    super(config);
    this.scaleX = this.scaleY = SCALE;
    this.touchEnabled = this.touchChildren = false;
  }

  setItem(cid: number, cnt: number): void {
    this.cid = cid;
    this.cnt = cnt;
    const row = table.get('item', cid);
    this.cdata = row;
    this.draw(row);
  }

  protected draw(_item: ItemRow): void {}

  /** Stays so long, then goes. */
  rise(stays: number): void {
    const verticalCenter = (this.verticalCenter ?? 0) - RISES;
    tween<View>(this)
      .wait(stays)
      .to({ alpha: 0, verticalCenter }, FADES)
      .call(() => this.close());
  }
}

export class ToastReward extends panel('ToastReward', passing, RewardNote) {
  protected override draw({ name, quality }: ItemRow): void {
    this.lbName.text = `[${name}]`;
    if (quality) setItemQualityColor(this.lbName, quality, 1);
    this.lbCount.text = `×${num2str(this.cnt)}`;
  }
}

export class ToastReward2 extends ToastReward {
  constructor() {
    super({});
    this.skin = 'ToastReward2';
  }
}

export class ToastReward3 extends panel('ToastReward3', passing, RewardNote) {
  protected override draw({ id, mIcon }: ItemRow): void {
    str_t(this.lbText, 'toastReward3', this.cnt, id);
    this.imIcon.showing = !!mIcon;
    if (mIcon) this.imIcon.source = getIcon(mIcon);
  }
}

/** Those that are still to be seen. */
let live: RewardNote[] = [];

/** Closes all notes. */
export function resetReward(): void {
  const closing = live;
  live = [];
  for (const note of closing) {
    note.visible = false;
    note.close();
  }
}

export interface Places {
  /** the first one's, from the middle of the screen */
  first: number;
  /** each next one stands so much higher */
  step: number;
  stays: number;
}

export function raiseNotes(
  reward: readonly ItemCount[],
  Note: new () => RewardNote,
  { first, step, stays }: Places,
  layer?: number | null,
): void {
  reward.forEach(([cid, cnt], i) => {
    const note = new Note();
    note.setItem(cid, cnt);
    if (layer) note.zOrder = layer;
    note.verticalCenter = first - step * i;
    // closed again before the scene has taken it in, it closes now
    note.byCreate(() => (live.includes(note) ? note.rise(stays) : note.close()));
    note.byDestroy(() => {
      live = live.filter((other) => other !== note);
    });
    live.push(note);
    director.scene.push(note);
  });
}
