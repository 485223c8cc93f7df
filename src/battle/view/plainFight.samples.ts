import { director } from '#framework/director';
import { brawl } from '../fakeBrawl.ts';
import { duel } from '../fakeDuel.ts';
import { PlainFight } from './plainFight.ts';

export const duelists = () => director.changeScene(new PlainFight(duel()), true);
duelists.seenAfter = 4000;

export const fiveAgainstFive = () => director.changeScene(new PlainFight(brawl()), true);
fiveAgainstFive.seenAfter = 5000;
