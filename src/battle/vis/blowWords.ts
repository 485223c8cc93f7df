/** What others do to a boss while the player looks: their names and damage fly up beside it. */
import type { Box } from '#engine/display/box';
import { Label } from '#engine/text/label';
import { removeTweens, tween } from '#engine/tween';
import { str } from '#framework/strings';
import { emptyBox } from '#ui/emptyBox';
import { itoa } from '#ui/texts/numberTexts';

/** In which they appear. */
const ROOM = { width: 300, height: 100 };
const WORDS = { size: 30, bold: true, stroke: 4, strokeColor: 0x140c10, textColor: 0xffaa5c };

class Words extends Label {
  /** where it has set out */
  start = 0;
}

/** As far as can be from those that still fly: all rise alike, so that their lines stay apart. */
function findStart(room: Box): number {
  const taken = room.children.map((words) => (words as Words).start);
  const distance = (y: number) => Math.min(...taken.map((start) => Math.abs(start - y)));
  const tries = Array.from({ length: 8 }, () => Math.random() * ROOM.height);
  return tries.reduce((best, y) => (distance(y) > distance(best) ? y : best));
}

export function showBlow(room: Box, name: string, damage: number): void {
  const words = Object.assign(new Words(), WORDS);
  words.text = str('lbRevoltHurts', name, itoa(damage));
  const x = Math.random() * ROOM.width;
  const y = findStart(room);
  words.start = y;
  Object.assign(words, { x, y, scaleX: 0.8, scaleY: 0.8, anchorX: words.width / 2 });
  room.addChild(words);
  tween(words)
    .to({ y: y - 80, alpha: 1, scaleX: 1, scaleY: 1 }, 1000, 'cubicInOut')
    .wait(500)
    .to({ alpha: 0.2, y: y - 100 }, 300)
    .call(() => words.removeFromParent());
}

/** The player leaves while some still fly. */
export function endBlows(room: Box): void {
  for (const words of room.children) removeTweens(words);
  emptyBox(room);
}
