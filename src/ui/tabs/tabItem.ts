/** What the buttons in a tab bar share: marks that follow what the tab's data names, as long as it is on the stage. */
import type { Box } from '#engine/display/box';
import { ItemRenderer } from '#engine/lists/itemRenderer';
import { kuser } from '#framework/kuser';
import type { AnySource } from '#framework/values/dataSource';
import { ViewAgent } from '../viewAgent.ts';

/** When a tab has news. Of two sources the one that changed last counts. */
export interface TabNews {
  redotSrc?: AnySource | null;
  /** key of a source in `kuser.redot` */
  redot?: string | null;
  /** the state itself */
  redotValue?: unknown;
}

export interface TabLock {
  /** key of a flag in `kuser.open` */
  open?: string;
}

export abstract class TabItem<T extends object> extends ItemRenderer<T> {
  private readonly agent = new ViewAgent(this);

  override dataChanged(): void {
    this.show(this.data);
    this.agent.clearBind();
    this.agent.present(() => this.follow(this.data));
  }

  /** Texts and pictures. */
  protected abstract show(data: T): void;
  /** Marks. */
  protected abstract follow(data: T): void;

  protected showNews(dot: Box, { redotSrc, redot, redotValue }: TabNews): void {
    dot.visible = false;
    this.showWhile(dot, redotSrc);
    this.showWhile(dot, redot ? kuser.redot[redot] : null);
    if (redotValue !== null && redotValue !== undefined) dot.visible = !!redotValue;
  }

  protected showLock(lock: Box, { open }: TabLock): void {
    lock.visible = false;
    this.showWhile(lock, open ? kuser.open[open] : null, false);
  }

  /** Shows the part while the value is true, or while it is not. */
  protected showWhile(part: Box, source: AnySource | null | undefined, wanted = true): void {
    if (source) this.agent.bind(source, part, 'visible', (value) => !!value === wanted);
  }
}
