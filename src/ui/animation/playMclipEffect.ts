/** @namespace global */
import type { Box } from '#engine/display/box';
import { getAttr } from '#framework/helpers/records';
import { MClip } from './mclip.ts';

/** What `playMclipEffect` passes on to the clip. */
export const cfgKeys = ['x', 'y', 'scaleX', 'scaleY'] as const;

type Options = Partial<Record<(typeof cfgKeys)[number], number>> & {
  /** the member of the holder that keeps the clip */
  storeName?: string;
  onComplete?(): unknown;
};

/** Shows the holder while it plays a clip in it, once. */
export function playMclipEffect(res: string, holder: Box, opts: Options = {}): void {
  const { storeName = 'mc1', onComplete } = opts;
  const clip = getAttr<MClip>(holder, storeName) ?? holder.addChild(new MClip());
  Object.assign(holder, { [storeName]: clip });
  clip.setAnim(res);
  for (const key of cfgKeys) if (opts[key] !== undefined) clip[key] = opts[key];
  holder.visible = true;
  clip.play(0, 1);
  clip.onceAnimComplete(() => {
    holder.visible = false;
    onComplete?.();
  });
}
