/*
 * Starts a simulated fight and, in the callback given to the director, adds the cinematic to the
 * current scene, plays its `charge` clip once and finishes it when that clip ends.
 */
import { simulated } from '#battle/fakeSimulation';
import { PlainFight } from '#battle/view/plainFight';
import { stageArmyId } from '#content/tables/ids';
import { director } from '#framework/director';
import { Cinematic } from './cinematic.ts';

/** What a newcomer sees in the first fight of his life. */
export const firstFight = () =>
  director.changeScene(new PlainFight(simulated(['xuchu gongsunzan'], [stageArmyId(1, 1, 1)])), true, undefined, () => {
    const story = new Cinematic('firstFight');
    director.scene.container.addEntity(story);
    story.play('charge', 1, () => story.finish());
  });
firstFight.seenAfter = 2500;
