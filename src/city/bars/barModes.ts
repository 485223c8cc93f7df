/** What the bottom bar shows: n > 0 its tabs with the nth one selected, 0 nothing, -1 the way back. */
import { ScaleMode } from '#ui/layers';
import type { ViewConfig } from '#ui/view';

const KEEPS = -2;
const BACK = -1;

type Config = Pick<ViewConfig, 'bottom' | 'scaleMode'> | undefined;

export class BarModes {
  /** of the full-screen view that is on top */
  bottomType = 0;

  /** The mode to show now; undefined leaves the bar as it is. */
  onFullView(config: Config): number | undefined {
    const wanted = config?.bottom ?? BACK;
    const mode = wanted === KEEPS ? this.bottomType : wanted;
    this.bottomType = mode;
    return config?.scaleMode === ScaleMode.FULL_SCREEN ? mode : undefined;
  }

  /** A pop-up says nothing as a rule, and the bar stays as the view below wants it. */
  onTopView(config: Config): number {
    const wanted = config?.bottom ?? KEEPS;
    return wanted === KEEPS ? this.bottomType : wanted;
  }
}
