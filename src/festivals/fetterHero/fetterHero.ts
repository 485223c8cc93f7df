/**
 * Whoever has recharged enough chooses one of four heroes, each shown with those who are bound to him.
 *
 * @namespace campaign
 */
import { NoopActivity } from '#activity/model/activity';
import { code } from '#framework/code';
import { director } from '#framework/director';
import { Compose } from '#framework/values/compose';
import { type AnySource, DataSource } from '#framework/values/dataSource';
import { lasting } from '#player/lasting';
import { showMessage } from '#ui/messages/prompts';
import { PanelFetterHero } from './panelFetterHero.ts';
import type { HeroRecord } from './records.ts';

export class FetterHeroAct extends NoopActivity {
  /** until it is opened in this login */
  readonly firstOpen = new DataSource(true);

  constructor(id: number) {
    super(id);
    const record = this.source<HeroRecord>('record', {});
    const seen = { isTime: this.timeOpen, record };
    this.setOpen(
      lasting(
        new Compose<number, typeof seen>(seen, ({ isTime, record }) => Number(!!isTime && !record.claimed)),
      ) as AnySource,
    );
    const { recharge = 0 } = this.cdata.customCfg ?? {};
    const sources = { open: this.open, record, isNew: this.firstOpen };
    this.setUp(
      lasting(
        new Compose<number, typeof sources>(sources, ({ open, record, isNew }) =>
          Number(!!open && (isNew || (record.count ?? 0) >= recharge)),
        ),
      ) as AnySource,
    );
  }

  /** Pages of banners lead here also after he has chosen. */
  override onOpenPanel(): void {
    if (this.fetch('record.claimed', 0)) showMessage(code.ALREADY_CLAIMED);
    else director.scene.push(new PanelFetterHero(this));
  }
}
