/**
 * A cauldron that the whole realm feeds.
 *
 * @namespace campaign
 */
import { PanelCampainEmpty } from '#activity/hubs/panelCampainEmpty';
import { NoopActivity } from '#activity/model/activity';
import type { TabDescriptor } from '#activity/model/tabs';
import { director } from '#framework/director';
import { PanelLuckyRotaryDraw } from './panelLuckyRotaryDraw.ts';

/**
 * Shows the same page in two ways: as the class that a tab creates, and, when opened by itself,
 * inside a `PanelCampainEmpty` that is pushed onto the scene.
 */
export class LuckyRotaryDrawAct extends NoopActivity {
  override getTabCreateClass(): TabDescriptor {
    return { viewClass: PanelLuckyRotaryDraw };
  }

  override onOpenPanel(): void {
    director.scene.push(new PanelCampainEmpty(new PanelLuckyRotaryDraw(this)));
  }
}
