/** @namespace misc */
import { skinned } from '#engine/skins/skinned';
import { TabItem, type TabLock, type TabNews } from './tabItem.ts';

export interface ComTabShortIconData extends TabLock, TabNews {
  /** the picture at rest; the one of the selected tab has a 2 behind its name */
  icon: string;
}

export class ComTabShortIcon extends skinned(TabItem<ComTabShortIconData>, 'ComTabShortIcon') {
  protected override show({ icon }: ComTabShortIconData): void {
    this.imgUp.source = `${icon}_png`;
    this.imgDown.source = `${icon}2_png`;
  }

  protected override follow(data: ComTabShortIconData): void {
    this.showLock(this.imgLock, data);
    this.showNews(this.imDot, data);
  }
}
