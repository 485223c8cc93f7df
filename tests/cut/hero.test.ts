/*
 * Walks from the hero page to stars, bonds, skills and the like, and one that changes the
 * formation. Where a walk has a tabBars step, its number returns in the view path, as tabBars/6
 * does in view/6/0. The formation is changed by dragging.
 */
import { cutAtEachMessage } from './cutAtEachMessage.ts';

const HEROES = '~/main.WidgetMainBottom/tabbars/1';

cutAtEachMessage({
  'an awakening': [HEROES, 'tabBars/6', 'view/6/0/bnUp'],
  'a star taken back': [HEROES, 'tabBars/2', 'view/2/0/btnRegress', '~/regress.PanelRegressHeroRank/btnUpStar'],
  'the next star': [HEROES, 'tabBars/2', 'view/2/0/btnUpStar', '~/PanelAlert/bnOk'],
  'an assist': [HEROES, 'btnAssist', 'hi8', 'lsCom/0/bnEmbattle'],
  'a bond': [HEROES, 'view/0/0/btnFetter', 'lsFetter/0/lsItem/0/gpContent'],
  'another hero in his place': [
    ...[HEROES, 'tabBars/1', 'view/1/0/btnChange'],
    '~/recycle.PanelSelectItem/widgetInfo/btnTop',
  ],
  'levels of all skills': [HEROES, 'tabBars/3', 'view/3/0/bnUp'],
  formation: ['~/main.WidgetMainBottom/tabbars/4', { drag: 'gpPos0/0', to: 'gpPos6/0' }, 'bnClose'],
});
