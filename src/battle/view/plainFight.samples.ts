import { director } from '#framework/director';
import { duel } from '../fakeDuel.ts';
import { PlainFight } from './plainFight.ts';

export const duelists = () => director.changeScene(new PlainFight(duel()), true);
duelists.seenAfter = 4000;
