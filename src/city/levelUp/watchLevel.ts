/** Announces each new level of the player, when nothing more important is on the screen. */
import { ActionFunc } from '#framework/actions/actionFunc';
import { director } from '#framework/director';
import { when } from '#framework/events';
import { evtd } from '#framework/evtd';
import { kuser } from '#framework/kuser';
import { lastingWatch } from '#player/lasting';
import { ADPRIORITY, addAnimation } from '#ui/addAnimation';
import { LevelUpAnim } from './levelUpAnim.ts';

when(evtd.LOGIN, () => {
  const onLevel = (reached: number) => {
    // Level 1 is where everybody starts and is not announced. Higher ones are queued as actions,
    // so the panel is built only when its turn comes.
    if (reached > 1) addAnimation(new ActionFunc((done) => announce(reached, done)), ADPRIORITY.FOUR, true);
  };
  lastingWatch(kuser.remote.source('level', 1), onLevel, false);
});

function announce(level: number, done: () => void): void {
  const panel = new LevelUpAnim(level);
  // The action counts as done when the panel is destroyed, however it was closed, so the queue
  // does not move on while it is still on the screen.
  panel.byDestroy(done);
  director.scene.push(panel);
}
