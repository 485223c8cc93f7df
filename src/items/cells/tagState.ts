/**
 * What somebody or something is busy with, as a sign in the corner of its cell.
 *
 * @namespace inventory
 */
import { widget } from '#engine/skins/skinned';
import { when } from '#framework/events';
import { loginSteps } from '#framework/loginSteps';
import { str } from '#framework/strings';

/** By number; 0 is none. */
export const TAG_STATE = [
  null,
  { image: 'embattle_png', label: '' },
  { image: 'Wear_png', label: '' },
  { image: 'Assist_png', label: '' },
  { image: 'Cultivated_png', label: '' },
];

export const Tag = { none: 0, fights: 1, worn: 2, assists: 3, raised: 4 } as const;
export type Tag = (typeof Tag)[keyof typeof Tag];

const LABELS = ['', 'lbEmbattle', 'lbItemOn', 'lbAssist', 'lbItemHasTrain'];
when(loginSteps.END, () => {
  for (const [i, state] of TAG_STATE.entries()) if (state) state.label = str(LABELS[i]);
});

export class WidgetItemState extends widget('WidgetItemState') {
  setState(state: Tag): void {
    this.visible = !!state;
    this.imState.source = TAG_STATE[state]?.image;
    this.lbState.text = '';
  }
}
