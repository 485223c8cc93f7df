/** @namespace misc */
import type { View } from '../view.ts';

/** What a tab's page may have; each of them is called when it is there. */
export interface TabViewBase {
  /** once, when the page has just been made and added */
  onResize?(): void;
  /** whenever its tab becomes the selected one */
  onSelect?(): void;
  /** another tab is selected */
  unSelect?(): void;
  /** for the page's own use: the panel around it */
  getMainView?(): View | null;
}
