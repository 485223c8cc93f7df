/** @namespace exchange */
import type { Box } from '#engine/display/box';
import { widget } from '#engine/skins/skinned';
import { removeTweens, tween } from '#engine/tween';
import { pub } from '#framework/pub';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { getIcon } from '#ui/icons';

declare module '#framework/tables' {
  interface Tables {
    /** by type: 1 gold, 2 experience for heroes */
    exchange: { id: number; item: number };
  }
}

/** What one exchange has brought. */
export interface Exchanged {
  /** row of "exchange" */
  type: number;
  profit: number;
  /** so many times as much as usual */
  crit: number;
}

const RISE = { waits: 500, by: 100, ms: 2000 };
const LONG_WORDS = { scaleX: 0.8, scaleY: 0.8 };
const ENGLISH_SPACING = -8;

/** Floats up over the page, and is gone. */
export class WidgetExchangeToast extends widget('WidgetExchangeToast') {
  constructor({ type, profit, crit }: Exchanged, y: number) {
    super();
    const { mIcon, name } = table.get('item', table.get('exchange', type).item);
    this.imIcon.source = getIcon(mIcon);
    this.lbReward.text = str('exchangeReward', name, profit);
    this.lbCrit.showing = crit > 1;
    this.lbCrit.text = str('exchangeCrit1', crit);
    if (pub.isLongLauage) Object.assign(this.lbCrit, LONG_WORDS);
    if (pub.language === 'en') this.lbCrit.letterSpacing = ENGLISH_SPACING;
    Object.assign(this, { y, horizontalCenter: 0 });
    this.on('leaveStage', () => removeTweens(this));
    tween<Box>(this)
      .wait(RISE.waits)
      .to({ y: y - RISE.by, alpha: 0 }, RISE.ms)
      .call(() => this.removeFromParent());
  }
}
