/** Words and sizes on the page of a hero's details. */
import { cast, portrait } from '../cast.ts';
import { table, texts } from '../table.ts';

export default [
  texts({
    lbProp: '属性',
    prestigeSurrenderHeroType: '擅长：{0}',
    lbHeroNormalStatus: '本相',
    lbHeroStatus: '化身',
    unlockPlayerStar: '{0}阶{1}星',
    unlockPlayerStar0: '{0}星',
    unlockPlayerStar1: '{0}阶',
  }),
  table('heroStory', Object.fromEntries(cast.map((hero) => [hero.id, { story: portrait(hero).desc }]))),
  // how large he stands, by tier
  table('const', { HeroDetailModelScale: { value: [0.5, 0.53, 0.56, 0.59, 0.62] } }),
];
