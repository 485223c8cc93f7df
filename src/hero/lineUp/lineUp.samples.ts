import { def } from '#framework/def';
import { dispatchEvent } from '#framework/events';
import { kuser } from '#framework/kuser';
import { PanelEmbattle } from './panelEmbattle.ts';
import { PanelEmbattle10 } from './panelEmbattle10.ts';

export const oneTeam = () => new PanelEmbattle();
export const twoTeams = () => new PanelEmbattle10();
