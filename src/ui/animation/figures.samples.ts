import { Group } from '#engine/display/group';
import { Image } from '#engine/display/image';
import { Armature } from './armature.ts';

const SIDES = [
  [
    'guanyu',
    'zhangfei',
    'zhaoyun',
    'liubei',
    'zhugeliang',
    'machao',
    'huangzhong',
    'pangtong',
    'jiangwei',
    'huangyueying',
  ],
  ['lvbu', 'dongzhuo', 'diaochan', 'caocao', 'simayi', 'xuchu', 'dianwei', 'zhangliao', 'guojia', 'xunyu'],
];
const MOVES = ['Attack1', 'idle', 'run', 'Attack2', 'idle'];

/** Twenty figures at once; `clock.speed = 2` in the console makes all of them twice as fast. */
export const battlefield = () => {
  const field = Object.assign(new Group(), { width: 800, height: 1422 });
  field.addChild(Object.assign(new Image(), { source: 'battlefield-plain_jpg', verticalCenter: 0 }));
  SIDES.forEach((heroes, side) => {
    heroes.forEach((hero, i) => {
      const figure = new Armature(hero);
      figure.play(MOVES[i % MOVES.length], 0);
      const [row, place] = [Math.floor(i / 2), i % 2];
      // all figures look to the left, so the left side is mirrored
      Object.assign(figure, {
        x: side ? 700 - place * 150 : 100 + place * 150,
        y: 620 + row * 150,
        scaleX: side ? 0.6 : -0.6,
        scaleY: 0.6,
      });
      field.addChild(figure);
    });
  });
  return field;
};
battlefield.seenAfter = 2500;
