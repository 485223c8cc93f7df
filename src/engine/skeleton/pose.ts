/*
 * Works out a moment from scratch: bones go back to no movement and slots to the looks in their
 * data, then the states add their part in list order. The reset keeps movements from piling up
 * from call to call.
 */
import type { AnimationState } from './animation.ts';
import type { Bone } from './bone.ts';
import type { Slot } from './slot.ts';

/** Gives bones and slots what the animations say about this moment. Movements add up; of looks the latest counts. */
export function pose(states: readonly AnimationState[], bones: readonly Bone[], slots: readonly Slot[]): void {
  for (const { pose } of bones) {
    pose.x = pose.y = pose.rotation = pose.skew = 0;
    // Scales multiply, so they rest at 1: states with 2 and 1.5 make 3.
    pose.scaleX = pose.scaleY = 1;
  }
  for (const slot of slots) {
    slot.shown = slot.data.shown;
    slot.color = slot.data.color;
    slot.moves = undefined;
  }
  for (const state of states) {
    moveBones(state, bones);
    dressSlots(state, slots);
  }
}

function moveBones({ data, frame }: AnimationState, bones: readonly Bone[]): void {
  for (const { bone, translate, rotate, scale } of data.bones) {
    const { pose } = bones[bone];
    if (rotate) {
      const values = rotate.seek(frame);
      pose.rotation += values[0];
      pose.skew += values[1];
    }
    if (translate) {
      const values = translate.seek(frame);
      pose.x += values[0];
      pose.y += values[1];
    }
    if (scale) {
      const values = scale.seek(frame);
      pose.scaleX *= values[0];
      pose.scaleY *= values[1];
    }
  }
}

function dressSlots({ data, frame }: AnimationState, slots: readonly Slot[]): void {
  for (const { slot, shown, color } of data.slots) {
    if (shown) slots[slot].shown = shown.seek(frame)[0];
    if (color) slots[slot].color = color.seek(frame);
  }
  // Has to follow the loop above, since a deform counts only while its display is the one now
  // shown; an index below 0 finds none.
  for (const { slot, display, track } of data.deforms) {
    if (slots[slot].data.displays[slots[slot].shown]?.name === display) slots[slot].moves = track.seek(frame);
  }
}
