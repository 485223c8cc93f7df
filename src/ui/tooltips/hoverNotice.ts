/** @namespace hover */
import type { Box } from '#engine/display/box';
import { HoverNotice } from './noticePanel.ts';
import { setHover } from './setHover.ts';

/** Explains the target with a text of table "str". */
export function hoverNotice(target: Box, strId: string, ...args: unknown[]): void {
  setHover(target, new HoverNotice(strId, args));
}
