/*
 * Makes settings panels ready to be shown: the common one, the same with its language list open,
 * and the Korean one.
 */
import { PanelSetting } from './panelSetting.ts';
import { PanelSettingKorea } from './panelSettingKorea.ts';

export const settings = () => new PanelSetting();

export const languages = () => {
  const panel = new PanelSetting();
  // `useLanguages` hides the list during `onCreate`, so it has to be opened after that.
  panel.byCreate(() => {
    panel.gpLanguage.visible = true;
  });
  return panel;
};

export const korea = () => new PanelSettingKorea();
