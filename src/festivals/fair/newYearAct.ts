/** @namespace campaign */
import { ActivityGroup } from '#activity/model/groups';
import { director } from '#framework/director';
import { fetchAhead } from '#ui/animation/fetchAhead';
import { PanelNewYear } from './panelNewYear.ts';

/** What lies on its pages. */
const SHEET = 'feasts_json';

/** The fair of the new year. It comes after the groups that it gathers. */
export class NewYearAct extends ActivityGroup {
  override readonly lazyIndex: number = 100;

  override onOpenPanel(tab = 0): void {
    fetchAhead([SHEET]);
    director.scene.push(new PanelNewYear(this, tab));
  }
}
