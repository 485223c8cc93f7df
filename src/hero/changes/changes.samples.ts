/*
 * Builds the two change panels with fixed numbers and marks both builders with the same
 * `seenAfter`.
 */
import { PanelAttrChange } from './panelAttrChange.ts';
import { PanelPowerChange } from './panelPowerChange.ts';

export const gains = () => new PanelAttrChange({ hpMax: 12_480, phyAtk: 960, phyDef: 410 });
export const power = () => {
  const panel = new PanelPowerChange();
  panel.setValue(15_820);
  return panel;
};

for (const sample of [gains, power]) Object.assign(sample, { seenAfter: 700 });
