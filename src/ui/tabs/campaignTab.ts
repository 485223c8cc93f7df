/** @namespace misc */
import type { Parts } from '#engine/skins/parts';
import { getIcon } from '../icons.ts';
import { TabItem, type TabNews } from './tabItem.ts';

export interface CampaignTabData extends TabNews {
  icon: string;
  label?: string;
}

export interface CampaignTab extends Parts<'CampaignTab'> {}

/** A tab with a picture, for bars that scroll. */
export class CampaignTab extends TabItem<CampaignTabData> {
  constructor() {
    super('CampaignTab');
  }

  protected override show({ icon, label }: CampaignTabData): void {
    this.imIcon.source = getIcon(icon);
    this.lbTx.text = label ?? '';
  }

  protected override follow(data: CampaignTabData): void {
    this.showNews(this.imDot, data);
  }
}
