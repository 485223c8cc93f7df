/** @namespace misc */
import { skinned } from '#engine/skins/skinned';
import { getIcon } from '../icons.ts';
import { TabItem, type TabNews } from './tabItem.ts';

export interface CampaignTabData extends TabNews {
  icon: string;
  label?: string;
}

/** A tab with a picture, for bars that scroll. */
export class CampaignTab extends skinned(TabItem<CampaignTabData>, 'CampaignTab') {
  protected override show({ icon, label }: CampaignTabData): void {
    this.imIcon.source = getIcon(icon);
    this.lbTx.text = label ?? '';
  }

  protected override follow(data: CampaignTabData): void {
    this.showNews(this.imDot, data);
  }
}
