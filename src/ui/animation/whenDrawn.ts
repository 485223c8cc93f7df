import type { Container } from 'pixi.js';
import { Image } from '#engine/display/image';
import type { View } from '../view.ts';
import { LOAD_TIMEOUT_SEC } from './armature.ts';

/** Calls back once, when all pictures of a view are there. One of them may never come: then after a while. */
export function whenDrawn(view: View, done: () => unknown, patience = LOAD_TIMEOUT_SEC * 1000): void {
  const waiting = imagesIn(view).filter(({ source, texture }) => source && !texture);
  let missing = waiting.length;
  if (!missing) {
    done();
    return;
  }
  const limit = view.setTimeout(
    () => {
      missing = 0;
      done();
    },
    null,
    patience,
  );
  const come = () => {
    if (--missing) return;
    view.clearTimeout(limit);
    done();
  };
  for (const image of waiting) image.once('load', come);
}

const imagesIn = (box: Container): Image[] =>
  box.children.flatMap((child) => (child instanceof Image ? child : imagesIn(child)));
