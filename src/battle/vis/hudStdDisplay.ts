/** @namespace vis */
import type { Box } from '#engine/display/box';
import { Component } from '#engine/display/component';
import type { Image } from '#engine/display/image';

const BOSS_SCALE = 0.75;

/** Cuts a bar off at its value, which keeps its round end. */
function cut(bar: Image, value: number, max: number): void {
  if (bar.clipRect) bar.clipRect.width = bar.width * Math.min(value / max, 1);
}

/** Life and rage as bars. What was lost last stays pale behind the main bar for a moment. */
export class HudStdDisplay extends Component {
  declare imHp: Image;
  declare imHpC: Image;
  declare imSp?: Image;
  declare imFullSp?: Box;
  declare imSite: Image;

  hp = 1;
  /** what the pale bar behind it shows */
  hpc = 1;
  hpMax = 1;
  sp = 0;
  spMax = 1;

  constructor(
    readonly isBoss: boolean,
    readonly withSp = true,
  ) {
    super(isBoss ? 'HudStdBoss' : withSp ? 'HudStd' : 'HudStdNoSp');
    if (isBoss) this.scaleX = this.scaleY = BOSS_SCALE;
    for (const bar of [this.imHp, this.imHpC, this.imSp])
      if (bar) bar.clipRect = { x: 0, y: 0, width: bar.width, height: bar.height };
    if (!withSp) this.hideRage();
  }

  private hideRage(): void {
    for (const part of [this.imSp, this.imFullSp]) if (part) part.visible = false;
  }

  updateHp(): void {
    cut(this.imHp, this.hp, this.hpMax);
    cut(this.imHpC, this.hpc, this.hpMax);
  }

  updateSp(): void {
    const { imSp, imFullSp, sp, spMax } = this;
    if (!this.withSp || !imSp || !imFullSp) return;
    cut(imSp, sp, spMax);
    imFullSp.visible = sp >= spMax;
  }

  cleanup(): void {
    if (this.imFullSp) this.imFullSp.visible = false;
  }
}

/** For those who know no rage. */
export class HudStdNoSp extends HudStdDisplay {
  constructor() {
    super(false, false);
  }
}
