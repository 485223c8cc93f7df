/** The tabs of the hubs. */
import type { TabClass, TabPage } from '#ui/tabs/tabPageManager';

/** What a tab's button gets, and what its page is told when it is selected. */
export interface HubTabData {
  icon: string;
  redot?: string;
  args?: readonly unknown[];
  /** place in the order */
  slot: number;
  /** id of the entry */
  intId: number;
}

export interface TabDescriptor {
  viewClass: TabClass;
  onSelect?: (page: TabPage, data: HubTabData) => unknown;
  /** the page gets it in place of the activity */
  fixData?: unknown;
}
