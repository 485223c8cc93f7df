/** What the loading screens share: bars, tips, and a report when it takes too long. */
import type { Image } from '#engine/display/image';
import { showShare } from '#engine/display/showShare';
import { reportError } from '#framework/debug/crash';
import { randomPick } from '#framework/helpers/random';
import { i18n } from '#framework/i18n';
import { pub } from '#framework/pub';
import { OneSecond } from '#framework/time/serverTime';
import { ScaleMode, Z } from '#ui/layers';
import { panel } from '#ui/panel';

/**
 * Both times are in milliseconds, like the timers that take them: a tip stays 5 seconds, and the
 * report goes out after 60.
 */
const TIP_STAYS = 5 * OneSecond;
const PATIENCE = 60 * OneSecond;

export abstract class LoadingView extends panel('PanelLoading', {
  scaleMode: ScaleMode.FULL_SCREEN,
  zOrder: Z.BASE,
  sound: 0,
  mask: false,
}) {
  override onCreate(): void {
    // The first tip is set here at once; the interval then draws a new one, which may by chance be
    // the same.
    this.showTip();
    this.setInterval(this.showTip, this, TIP_STAYS);
    this.setTimeout(reportError, null, PATIENCE, '加载超过60秒');
    this.imVip.visible = pub.language === pub.Language.zh_cn;
    if (this.imVip.visible) this.imVip.source = 'JiaZai-VIP10_png';
  }

  private showTip(): void {
    this.lbTips.text = randomPick(i18n.LOADING_TIPS) ?? '';
  }

  /** All that is loaded together. */
  protected drawTotal(percent: number): void {
    // The bar returns what it really shows, so text and bar agree: 0 percent reads 5%.
    const shown = drawBar(this.imProgress1, this.imThumb1, percent);
    this.lbProgress1.text = `${i18n.LOADING}...${shown}%`;
  }

  protected drawItem(percent: number): void {
    drawBar(this.imProgress2, this.imThumb2, percent);
  }
}

/** Always shows a little. The thumb fades at both ends. */
function drawBar(bar: Image, thumb: Image, percent: number): number {
  // Only the lower end is bounded, so percent has to come in at 100 or less.
  const shown = Math.max(5, percent);
  const share = shown / 100;
  showShare(bar, share);
  thumb.x = bar.width * share;
  thumb.alpha = thumbAlpha(share);
  return shown;
}

/**
 * Zero up to a share of 0.05 and from 0.95 on, full between 0.1 and 0.9, and linear in between:
 * 0.075 gives 0.5.
 */
export function thumbAlpha(share: number): number {
  return Math.min(1, Math.max(0, Math.min(share - 0.05, 0.95 - share) / 0.05));
}
