/** @namespace exchange */
import type { Box } from '#engine/display/box';
import { widget } from '#engine/skins/skinned';
import { removeTweens, tween } from '#engine/tween';
import { pub } from '#framework/pub';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { getIcon } from '#ui/icons';
import type { Exchanged } from './records.ts';

/**
 * A line that starts at 450 stands for 500 ms, then rises to 350 while it fades, and is removed
 * after 2500 ms in all.
 */
const RISE = { waits: 500, by: 100, ms: 2000 };
const LONG_WORDS = { scaleX: 0.8, scaleY: 0.8 };
/** closer than this its letters run into each other */
const ENGLISH_SPACING = -4;

/** Floats up over the page, and is gone. */
export class WidgetExchangeToast extends widget('WidgetExchangeToast') {
  constructor({ type, profit, crit }: Pick<Exchanged, 'type' | 'profit' | 'crit'>, y: number) {
    super();
    // Two steps: the type picks the row of "exchange", whose item gives the name and icon.
    const { mIcon, name } = table.get('item', table.get('exchange', type).item);
    this.imIcon.source = getIcon(mIcon);
    this.lbTx.text = str('exchangeReward', name, profit);
    // A crit of 1 is the usual yield and gets no mark; 2 or more does.
    this.blCrit.showing = crit > 1;
    this.blCrit.text = str('exchangeCrit1', crit);
    if (pub.isLongLauage) Object.assign(this.blCrit, LONG_WORDS);
    if (pub.language === 'en') this.blCrit.letterSpacing = ENGLISH_SPACING;
    Object.assign(this, { y, horizontalCenter: 0 });
    // A line may be taken away early, by the next exchange or with its page; its tween must not go
    // on without it.
    this.on('leaveStage', () => removeTweens(this));
    tween<Box>(this)
      .wait(RISE.waits)
      .to({ y: y - RISE.by, alpha: 0 }, RISE.ms)
      .call(() => this.removeFromParent());
  }
}
