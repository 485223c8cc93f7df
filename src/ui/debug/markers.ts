/**
 * Marks for places and directions, in the debug view of the formations.
 *
 * @namespace kdbg
 */
import { Group } from '#engine/display/group';
import { Image } from '#engine/display/image';
import { Label } from '#engine/text/label';
import { radToDeg } from '#framework/geometry/angles';
import { type Point, vec2 } from '#framework/geometry/vec2';

export function markPos(position: Point, label?: string, color = 0xffffff): Group {
  return mark('mark_pos_png', 40, position, label, color);
}

/** An arrow; its picture points up. */
export function markDir(position: Point, direction: Point, label?: string, color = 0xffffff): Group {
  const marker = mark('mark_dir_png', 20, position, label, color);
  marker.children[0].angle = radToDeg(vec2.toAngle(direction)) + 90;
  return marker;
}

/** `foot` is how far below its top the picture stands on the place. */
function mark(source: string, foot: number, { x, y }: Point, text: string | undefined, color: number): Group {
  const marker = new Group();
  marker.position.set(x, y);
  const image = new Image();
  image.source = source;
  image.anchorX = 20;
  image.anchorY = foot;
  marker.addChild(image);
  if (text) {
    const label = new Label();
    Object.assign(label, { text, size: 18, textColor: color });
    label.anchorX = label.width / 2;
    label.anchorY = label.height;
    label.y = -40;
    marker.addChild(label);
  }
  return marker;
}
