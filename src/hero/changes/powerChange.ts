/** Shows how the power of the formation changes while somebody plays. */
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { initPowerChange, notifyPowerChange } from '../formation/powerChange.ts';
import { PanelPowerChange } from './panelPowerChange.ts';

/** A view that wants the number elsewhere. */
interface Placing {
  getPowerChangePos?(): { y?: number } | undefined;
}

let known = 0;
let shown: PanelPowerChange | undefined;

initPowerChange.fill((power) => {
  known = power;
});

notifyPowerChange.fill((power, done, self) => {
  const change = power - known;
  known = power;
  // while the formation is being built, all of its power is new
  if (!change || !kuser.isLoggedIn || !director.scene) return;
  const panel = show(change);
  if (done) panel.byDestroy(done, self);
});

function show(change: number): PanelPowerChange {
  const { y } = (director.getTopView() as Placing | undefined)?.getPowerChangePos?.() ?? {};
  const isOpen = !!shown && !shown.closed && director.scene.holds(shown);
  const panel = isOpen && shown ? shown : new PanelPowerChange();
  shown = panel;
  if (y !== undefined) Object.assign(panel.mainGp, { verticalCenter: undefined, y });
  panel.setValue(change);
  if (!isOpen) director.scene.push(panel);
  return panel;
}
