/** Rows of the settings for which a build or a player has no use. */
import type { Box } from '#engine/display/box';
import { config } from '#framework/config';
import { kex } from '#framework/kex';
import { removeSelf } from '#ui/placing';

const ROW = 80;

type Row = readonly [row: Box | undefined, isGone: boolean];

/** A store reviews this build. */
const isReviewed = () => config.useSdk && kex.is_available('is_aduit');
const cannotLogOut = () => config.useSdk && !kex.is_available('support_active_logout');

interface Panel extends Box {
  gpActiveCode: Box;
  gpFreeBack: Box;
  gpAccount: Box;
}

/** The panel is lower without the rows of this build and those that are named. */
export function dropRows(panel: Panel, ...others: Row[]): void {
  const { gpActiveCode, gpFreeBack, gpAccount } = panel;
  const rows: Row[] = [
    [gpActiveCode, isReviewed()],
    [gpFreeBack, isReviewed()],
    [gpAccount, cannotLogOut()],
    ...others,
  ];
  for (const [row, isGone] of rows) {
    if (!isGone || !row) continue;
    removeSelf(row);
    panel.height -= ROW;
  }
}
