/** The league panel that is open, for whoever lets a box fly or open there. */
import type { PanelHegemonyArea } from './panelHegemonyArea.ts';

let open: PanelHegemonyArea | undefined;

export const leaguePanel = (): PanelHegemonyArea | undefined => open;

/** It signs off by itself when it closes. */
export function signOn(panel: PanelHegemonyArea): void {
  open = panel;
  panel.byDestroy(() => {
    if (open === panel) open = undefined;
  });
}
