import { kuser } from '#framework/kuser';
import type { MyHero } from '../own/myHero.ts';
import { formsOf } from './detailContext.ts';
import { openLackHeroDetail, openMyHeroDetail } from './openHeroDetail.ts';
import { PanelHeroStory } from './panelHeroStory.ts';

const heroes = () => Object.values(kuser.heroManage.heroes) as MyHero[];
const find = (hasMany: boolean) => heroes().find(({ cid }) => formsOf(cid).length > 1 === hasMany) as MyHero;

/** Somebody who fights, in one of his forms. */
export const manyForms = () => void openMyHeroDetail(find(true).sid);
/** Scrolled to his bonds. */
export const detailBonds = () => {
  const panel = openMyHeroDetail(find(true).sid);
  panel?.setTimeout(() => Object.assign(panel.page?.scPage ?? {}, { scrollV: 900 }), null, 500);
};
/** Somebody who never changes, as if he had not been won. */
export const oneForm = () => void openLackHeroDetail(find(false).cid);
export const story = () => new PanelHeroStory(find(true).cid);

for (const sample of [manyForms, detailBonds, oneForm, story]) Object.assign(sample, { seenAfter: 8000 });
