/** @namespace interior */
import { classByName } from '#engine/registry';
import { def } from '#framework/def';
import { kuser } from '#framework/kuser';
import { sound } from '#framework/sound';
import { str } from '#framework/strings';
import { OPEN_KEY } from '#progress/title/title';
import { ScaleMode } from '#ui/layers';
import { panel } from '#ui/panel';
import { type TabClass, TabPageManager } from '#ui/tabs/tabPageManager';
import { tap } from '#ui/tap';
import { type ChapelTabData, WidgetChapelTab } from './widgetChapelTab.ts';

const BACK_SOUND = 200200;
/** Of the panel's height: where a change of the combat power floats. */
const POWER_AT = 0.43;

/** Tabs appear with their pages. */
const tabs = (): [ChapelTabData, page: string][] => {
  const { title, interiorManger: interior } = kuser;
  return [
    [{ icon: '04', redotSrc: title.upTitle, name: str('lbTitle'), open: OPEN_KEY }, 'interior.TabChapelTitle'],
    [
      { icon: '02', redotSrc: interior.upCapture, name: str('lbCallUp'), open: def.OpenKey.Capture },
      'interior.TabChapelCallUp',
    ],
    [
      { icon: '03', redotSrc: interior.upVisit, name: str('lbLookFor'), open: def.OpenKey.visit },
      'interior.TabChapelLook',
    ],
  ];
};

/** The chapel: the player's office, captives to win over, visits in the land. */
export class PanelChapel extends panel('PanelChapel', {
  scaleMode: ScaleMode.FULL_SCREEN,
  mask: false,
  bottom: 0,
  title: 'chapel',
}) {
  constructor(private readonly selectIndex = 0) {
    super();
  }

  override onCreate(): void {
    tap(this.btnBack, () => {
      sound.play(BACK_SOUND);
      this.close();
    });
    this.tabBar.itemRenderer = WidgetChapelTab;
    const manager = new TabPageManager(this.tabBar, this.viewStack);
    tabs().forEach(([data, name], i) => {
      const Page = classByName(name) as TabClass | undefined;
      if (Page) manager.addTabPage(data, Page, i === this.selectIndex);
    });
    manager.validNow();
  }

  getPowerChangePos(): { y: number } {
    return { y: POWER_AT * this.height };
  }
}
