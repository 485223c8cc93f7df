/** @namespace util */
import type { Container } from 'pixi.js';
import { Button } from '#engine/display/button';
import { BitmapLabel } from '#engine/text/bitmapLabel';
import { Label } from '#engine/text/label';
import { director } from '#framework/director';
import { log } from '#framework/log';

/** Tells developers which parts of the view on top show a text, for whoever has to translate it. */
export function findTopViewStr(text: string): void {
  log(`开始查找字符串:${text}------------`);
  // Without a scene or a view on top the list is empty, just as for a text that no control holds.
  const found = director.scene?.topView ? search(director.scene.topView as Container, text) : [];
  for (const line of found) log(line);
  if (!found.length) log('该文字是图片文字！');
  log(`结束查找字符串:${text}------------`);
}

function search(container: Container, text: string): string[] {
  // A match adds one line, an empty array none, and a nested search its own lines, so the result
  // is flat and in the order of the children.
  return container.children.flatMap((child) => {
    if (child instanceof Label) return child.text.includes(text) ? `查找到控件label,文本内容:${child.text}` : [];
    if (child instanceof BitmapLabel) {
      return child.text.includes(text) ? `查找到控件bitmapLabal,文本内容:${child.text},文本图集:${child.font}` : [];
    }
    // Buttons answer with their own text and are not searched further, so a label inside one gives
    // no second line.
    if (!(child instanceof Button)) return search(child, text);
    return child.text.includes(text) ? `查找到控件button,文本内容:${child.text}` : [];
  });
}
