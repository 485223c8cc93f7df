import { PanelChangeIcon } from './panelChangeIcon.ts';
import { PanelChangeName } from './panelChangeName.ts';
import { PanelPlayer } from './panelPlayer.ts';
import { PanelPlayerInfo } from './panelPlayerInfo.ts';

export const own = () => new PanelPlayerInfo();
export const card = () => new PanelPlayer('100001');
export const name = () => new PanelChangeName();
export const portrait = () => new PanelChangeIcon();
