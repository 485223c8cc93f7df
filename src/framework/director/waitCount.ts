/*
 * Counts who is waiting and keeps one wait widget on the given layer while the count is above
 * zero.
 */
import type { Box } from '#engine/display/box';
import { getWgLoad } from './ports.ts';
import type { WaitWidget } from './types.ts';

/** Shows the wait widget for as long as somebody waits. */
export class WaitCount {
  private _loadCounter = 0;
  private _wgLoad: WaitWidget | undefined;

  constructor(private readonly layer: Box) {}

  showLoad(on: boolean): void {
    // A surplus false at 0 stays at 0, so the next true gives 1 and shows the widget.
    this._loadCounter = Math.max(0, this._loadCounter + (on ? 1 : -1));
    if (!this._loadCounter) this.hide();
    else if (!this._wgLoad) this.show();
  }

  resetLoad(): void {
    this._loadCounter = 0;
    this.hide();
  }

  update(): void {
    this._wgLoad?.onUpdate();
  }

  private show(): void {
    // May be undefined; a later showLoad with waiters left asks again.
    this._wgLoad = getWgLoad();
    if (this._wgLoad) this.layer.addChild(this._wgLoad);
  }

  private hide(): void {
    if (this._wgLoad) this.layer.removeChild(this._wgLoad);
    this._wgLoad = undefined;
  }
}
