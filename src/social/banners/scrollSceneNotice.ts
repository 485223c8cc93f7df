/** @namespace broadcast */
import { widget } from '#engine/skins/skinned';
import { removeTweens, tween } from '#engine/tween';
import { CallbackList } from '#framework/actions/callbackList';
import { director } from '#framework/director';
import { getConst } from '#framework/lookups';
import { str_t } from '#framework/strings';
import { OneSecond } from '#framework/time/serverTime';
import { useFont } from '#ui/texts/textStyles';
import { ViewAgent } from '#ui/viewAgent';
import type { Announcement } from './records.ts';

/**
 * Applied to entries that are plain strings; a keyed entry is handed to str_t together with the
 * label instead.
 */
const FONT = 1040;
/** Words come from beyond one end and leave beyond the other. */
const BEYOND = 20;
/**
 * Pixels per second when BROADCOST_SPEED gives nothing. A box 600 wide and words 400 wide make a
 * way from 620 to -420, so 1040 pixels in about 8.7 seconds.
 */
const USUAL_SPEED = 120;

/** News that crosses the screen once, above everything. */
export class ScrollSceneNotice extends widget('ScrollSceneNotice') {
  private readonly agent = new ViewAgent(this);
  private readonly created = new CallbackList();
  private readonly ended = new CallbackList();

  byCreate(callback: () => unknown): void {
    this.created.push(callback);
  }

  byDestroy(callback: () => unknown): void {
    this.ended.push(callback);
  }

  onCreate(): void {
    // Adds to the top that is already set, so that the words stay clear of the notch.
    this.top = (this.top ?? 0) + director.notchSize;
    this.created.invoke();
  }

  setText(entry: Announcement): void {
    const { lbText } = this;
    if (typeof entry === 'string') {
      useFont(FONT, lbText);
      lbText.text = entry;
    } else {
      const [key, ...values] = entry;
      str_t(lbText, key, ...values);
    }
    // Has to follow the text, since the end of the way depends on the label's new width.
    this.run();
  }

  private run(): void {
    const { gpText, lbText } = this;
    const from = gpText.width + BEYOND;
    const to = -BEYOND - lbText.width;
    lbText.x = from;
    tween(lbText)
      .to({ x: to }, ((from - to) / getConst('BROADCOST_SPEED', USUAL_SPEED)) * OneSecond)
      .call(() => this.agent.close());
  }

  onDestroy(): void {
    // Without this the tween would go on moving the label of a destroyed view and then ask the
    // agent to close it.
    removeTweens(this.lbText);
    this.ended.invoke();
  }
}
