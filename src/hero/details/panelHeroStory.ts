/** @namespace hero2 */
import { table } from '#framework/table';
import { panel } from '#ui/panel';
import { Hero } from '../model/hero.ts';

/**
 * Fills one page about a hero inside the constructor: stars, name, country background, a standing
 * figure at reduced scale and the story. Only the story comes from the table declared here, and a
 * hero without a row there still opens.
 */
declare module '#framework/tables' {
  interface Tables {
    /** by hero */
    heroStory: { story: string };
  }
}

const SCALE = 0.4;

export class PanelHeroStory extends panel('PanelHeroStory') {
  constructor(heroId: number) {
    super();
    const hero = Hero.fromCid(heroId);
    this.widgetStar.setStar(hero.iData?.quality ?? 0);
    this.nameTag.setHero(heroId, null, 'hide');
    this.imgBg.source = `W-jb-BJ0${hero.uData?.country}_png`;
    this.gpMc.addChild(hero.createUIDisplayStandard(0, SCALE));
    this.lbStory.text = table.get('heroStory', heroId, null)?.story ?? '';
  }
}
