/*
 * Makes panels in different states to look at, each built only when its function is called. The
 * smaller teams are written into the mirror before the panel reads it, and the full one is put
 * back when the panel is destroyed.
 */
import { kuser } from '#framework/kuser';
import { HeroTab } from './heroHost.ts';
import { PanelHero } from './panelHero.ts';

export const general = () => new PanelHero();
export const level = () => new PanelHero(null, HeroTab.LEVEL);

/** Nobody stands in the other places for as long as the panel is open. */
function onlyWith(count: number): PanelHero {
  const path = 'embattleSlot.main_1.0';
  const team = { ...kuser.remote.fetch(path, {}) };
  kuser.remote.apply({ [path]: Object.fromEntries(Object.entries(team).slice(0, count)) });
  const panel = new PanelHero();
  panel.byDestroy(() => kuser.remote.apply({ [path]: team }));
  return panel;
}
export const two = () => onlyWith(2);
export const nobody = () => onlyWith(0);

for (const sample of [general, level, two, nobody]) Object.assign(sample, { seenAfter: 8000 });
