/** @namespace vip */
import { def } from '#framework/def';
import { director } from '#framework/director';
import { when } from '#framework/events';
import { above } from '#framework/kuser';
import type { Extra } from './hubTabs.ts';
import { PanelCampaign } from './panelCampaign.ts';

/** The hub of both VIP ladders. It opens where a packet waits. */
export class PanelVip2 extends PanelCampaign {
  constructor(tab?: number | null, extra?: Extra) {
    super('vip', 'vip', tab ?? above.vip.defaultEntryId, extra, 'PanelVip2');
  }
}

when(def.OPEN_VIP, (tab?: number, extra?: Extra) => director.scene.push(new PanelVip2(tab, extra)));
