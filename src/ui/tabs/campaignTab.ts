/** @namespace misc */
import { skinned } from '#engine/skins/skinned';
import { getIcon } from '../icons.ts';
import { TabItem, type TabNews } from './tabItem.ts';

export interface CampaignTabData extends TabNews {
  icon: string;
  label?: string;
}

/** A tab with a picture that says its name, or has it below. */
export class CampaignTab extends skinned(TabItem<CampaignTabData>, 'CampaignTab') {
  protected override show({ icon, label }: CampaignTabData): void {
    this.imIcon.source = getIcon(icon);
    this.lbTx.text = label ?? '';
    this.lbTx.showing = !!label;
  }

  protected override follow(data: CampaignTabData): void {
    this.showNews(this.imDot, data);
  }
}
