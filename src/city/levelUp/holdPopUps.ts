import { ActionFunc } from '#framework/actions/actionFunc';
import { ADPRIORITY, addAnimation } from '#ui/addAnimation';

/** New levels and features wait until the player has seen what he has got. They come when the returned function is called. */
export function holdPopUps(): () => void {
  let isReleased = false;
  let release = () => {
    isReleased = true;
  };
  const hold = new ActionFunc((done) => {
    if (isReleased) done();
    else release = done;
  });
  addAnimation(hold, ADPRIORITY.FIVE, true);
  return () => release();
}
