import { Group } from '#engine/display/group';
import { kuser } from '#framework/kuser';
import { ownId } from './encounters.ts';
import { PanelChapelLookEvent1 } from './panelChapelLookEvent1.ts';
import { PanelChapelLookEvent2 } from './panelChapelLookEvent2.ts';
import { PanelChapelLookEvent3 } from './panelChapelLookEvent3.ts';
import { TabChapelLook } from './tabChapelLook.ts';

const page = (title: number) => {
  kuser.remote.receive({ title });
  const box = Object.assign(new Group(), { width: 800, height: 1160 });
  box.addChild(Object.assign(new TabChapelLook(), { left: 0, right: 0, top: 0, bottom: 0 }));
  return box;
};

export const visits = () => page(9);
export const visitsLocked = () => page(1);
export const bargain = () => new PanelChapelLookEvent1(403, 1);
export const sharedBox = () => new PanelChapelLookEvent2(104, ownId(), 2);
export const story = () => new PanelChapelLookEvent3(101);

for (const sample of [visits, visitsLocked]) Object.assign(sample, { seenAfter: 5000 });
