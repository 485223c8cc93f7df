/** Rows with crackers, which hang there, are lit, and have gone off: tasks, and what is given to those who pay. */
import type { OfferState } from '#activity/offers/offers';
import type { Parts } from '#engine/skins/parts';

const [REACHED, MISSING] = [0x1079d4, 0xe64a11];

type Row = Parts<'IrNewYearTask'> & { currentState: string };

interface Standing {
  state: OfferState;
  progress: string;
  /** there is a way to it */
  canGo: boolean;
}

export function showStanding(row: Row, { state, progress, canGo }: Standing): void {
  const isWaiting = state === 'claim';
  row.currentState = state;
  row.lbProcess.text = progress;
  row.lbProcess.textColor = state === 'going' ? MISSING : REACHED;
  row.bnClaim.visible = row.imDot.visible = isWaiting;
  row.bnGoto.visible = canGo && state === 'going';
  row.gpClaimed.visible = state === 'done';
}
