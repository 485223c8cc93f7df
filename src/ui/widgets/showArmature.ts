import type { Group } from '#engine/display/group';
import { Armature } from '../animation/armature.ts';

/** Fills the group with a skeleton that moves for ever. The one that is there already goes on. */
export function showArmature(group: Group, skeleton: string): void {
  const [shown] = group.children;
  if (shown instanceof Armature && shown.skeleton === skeleton) return;
  shown?.destroy({ children: true });
  group.addChild(new Armature(skeleton)).play('newAnimation', 0);
}
