/** A box that shakes, springs open and shines. */
import type { Group } from '#engine/display/group';
import { keepReward } from '#items/rewards/keepReward';
import { Armature } from '#ui/animation/armature';
import { playOnce } from '#ui/animation/playOnce';
import { emptyBox } from '#ui/emptyBox';
import type { ItemCount } from '#ui/rows/items';
import type { View } from '#ui/view';

export const boxSkeleton = (level: number): string => `box_0${level}`;

/** What lies in it shows when it is open, or as soon as the player turns away. */
export function playOpening(
  view: View,
  shade: Group,
  place: Group,
  level: number,
  reply: { reward?: readonly ItemCount[] },
): void {
  const show = keepReward(view, reply);
  const box = new Armature(boxSkeleton(level));
  emptyBox(place);
  place.addChild(box);
  shade.visible = true;
  playOnce(view, box, 'box_open3', () =>
    playOnce(view, box, 'box_open2', () => {
      show();
      shade.visible = false;
      emptyBox(place);
    }),
  );
}
