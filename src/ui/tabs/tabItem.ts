/** What the buttons in a tab bar share: a mark for news that follows what their data names. */
import type { Box } from '#engine/display/box';
import { ItemRenderer } from '#engine/lists/itemRenderer';
import { toBool } from '#framework/conversions';
import { kuser } from '#framework/kuser';
import type { AnySource } from '#framework/values/dataSource';
import { ViewAgent } from '../viewAgent.ts';

export interface TabNews {
  redotSrc?: AnySource | null;
  /** key of a source in `kuser.redot` */
  redot?: string | null;
  /** shows or hides the mark itself */
  redotValue?: unknown;
}

export abstract class TabItem<T extends object> extends ItemRenderer<T> {
  declare imDot?: Box;
  protected readonly agent = new ViewAgent(this);

  /** Each time anew, and only as long as the tab is on the stage. Of two sources the last one that changed counts. */
  protected follow(sources: readonly (readonly [source: AnySource | null | undefined, target: Box | undefined])[]): void {
    this.agent.clearBind();
    this.agent.present(() => {
      for (const [source, target] of sources) if (source && target) this.agent.bind(source, target, 'visible', toBool);
    });
  }

  protected showNews({ redotSrc, redot, redotValue }: TabNews): void {
    const { imDot } = this;
    if (!imDot) return;
    imDot.visible = false;
    this.follow([
      [redotSrc, imDot],
      [redot ? kuser.redot[redot] : null, imDot],
    ]);
    if (redotValue !== null && redotValue !== undefined) imDot.visible = !!redotValue;
  }
}
