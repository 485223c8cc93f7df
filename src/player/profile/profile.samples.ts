/*
 * Builds the profile panels with fixed arguments, one factory for each state worth showing.
 */
import { query } from '#framework/query';
import { PanelChangeIcon } from './panelChangeIcon.ts';
import { PanelChangeName } from './panelChangeName.ts';
import { PanelPlayer } from './panelPlayer.ts';
import { PanelPlayerInfo } from './panelPlayerInfo.ts';

export const own = () => new PanelPlayerInfo();
/** Some editions have customer service here. */
export const support = () => {
  // The query is shared, so the name is taken out again when the panel is destroyed and does not
  // leak into other samples.
  query.sdkName = 'caddo';
  const panel = new PanelPlayerInfo();
  panel.byDestroy(() => delete query.sdkName);
  return panel;
};
export const card = () => new PanelPlayer('100001');
export const name = () => new PanelChangeName();
export const portrait = () => new PanelChangeIcon();
