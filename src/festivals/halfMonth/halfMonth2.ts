/** @namespace campaign */
import { PanelCampainEmpty } from '#activity/hubs/panelCampainEmpty';
import { NoopActivity } from '#activity/model/activity';
import type { TabDescriptor } from '#activity/model/tabs';
import { director } from '#framework/director';
import { Compose } from '#framework/values/compose';
import type { AnySource } from '#framework/values/dataSource';
import { lasting } from '#player/lasting';
import { PanelHalfMonth2 } from './panelHalfMonth2.ts';

/**
 * Claims are keyed by day; a missing day counts as 1 and missing claims as none.
 */
interface SignRecord {
  day?: number;
  claim?: Readonly<Record<string, unknown>>;
}

/** A gift for each day, which has to be fetched on that day. */
export class HalfMonth2 extends NoopActivity {
  constructor(id: number) {
    super(id);
    const sources = { open: this.open, record: this.source<SignRecord>('record', {}) };
    // The dot looks at today alone: on day 3 with day 1 claimed it is 1, and with day 3 claimed it
    // is 0, whatever was missed before. A closed activity gives 0.
    const waits = new Compose<number, typeof sources>(sources, ({ open, record: { day = 1, claim = {} } }) =>
      Number(!!open && !claim[day]),
    );
    this.setUp(lasting(waits) as AnySource);
  }

  override getTabCreateClass(): TabDescriptor {
    return { viewClass: PanelHalfMonth2 };
  }

  /**
   * Wraps the page that getTabCreateClass offers as a tab in a panel of its own.
   */
  override onOpenPanel(): void {
    director.scene.push(new PanelCampainEmpty(new PanelHalfMonth2(this)));
  }
}
