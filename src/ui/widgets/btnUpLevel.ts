/** @namespace misc */
import { Button } from '#engine/display/button';
import type { Parts } from '#engine/skins/parts';
import { exact } from '#framework/helpers/numbers';
import { table } from '#framework/table';
import type { ItemCount } from '../rows/items.ts';
import { ViewAgent } from '../viewAgent.ts';
import { colorNeed, followNeed } from './need.ts';

type Skin = Parts<'BtnUpLevel'>;

const LOOKS = {
  yellow: { source: 'btn-BBao01_png', strokeColor: 0x936833 },
  blue: { source: 'btn-BBao00_png', strokeColor: 0x378cb4 },
};

export interface BtnUpLevel extends Omit<Skin, 'labelDisplay' | 'iconDisplay'> {}

/** Says what it costs. Its skin comes from where it stands. */
export class BtnUpLevel extends Button {
  /** the amount */
  num = '';
  yellow = false;
  readonly agent = new ViewAgent(this);
  private price?: [itemId: number, need: number];

  protected override skinned(): void {
    super.skinned();
    const { source, strokeColor } = this.yellow ? LOOKS.yellow : LOOKS.blue;
    this.imBg.source = source;
    Object.assign(this.labelDisplay ?? {}, { strokeColor });
    this.lbNum.text = this.num;
  }

  /** Anything but a number or a text changes nothing. */
  setNum(value: unknown): void {
    if (typeof value === 'number') this.num = `${exact(value)}`;
    else if (typeof value === 'string') this.num = value;
    this.lbNum.text = this.num;
  }

  /** A number is red while the player owns less; a text is shown as it is. */
  setItem(itemId: number, count: number | string): void {
    this.icon = table.get('item', itemId).mIcon;
    this.setNum(count);
    this.price = typeof count === 'number' ? [itemId, count] : undefined;
    this.agent.clearBind();
    if (!this.price) colorNeed(this.lbNum);
    else if (this.onStage) this.onCreate();
  }

  setCost([itemId, count]: ItemCount): void {
    this.setItem(itemId, count);
  }

  showDot(on: boolean): void {
    this.imDot.visible = on;
  }

  onCreate(): void {
    if (this.price) followNeed(this.agent, this.lbNum, ...this.price);
  }
}
