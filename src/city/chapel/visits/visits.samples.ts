/*
 * Builds the chapel's page of visits and the panels of its three kinds of event in fixed states,
 * ready to be shown. Each exported function makes a new view when called, and some carry a
 * seenAfter to tell how long to wait before looking. The pages depend on the account's title,
 * which is received before the panel is built.
 */
import { kuser } from '#framework/kuser';
import { PanelChapel } from '../panelChapel.ts';
import { ownId } from './encounters.ts';
import { PanelChapelLookEvent1 } from './panelChapelLookEvent1.ts';
import { PanelChapelLookEvent2 } from './panelChapelLookEvent2.ts';
import { PanelChapelLookEvent3 } from './panelChapelLookEvent3.ts';

const page = (title: number) => {
  kuser.remote.receive({ title });
  return new PanelChapel(2);
};

export const visits = () => page(9);
export const visitsLocked = () => page(1);
for (const sample of [visits, visitsLocked]) Object.assign(sample, { seenAfter: 5000 });

/** What waits for the account from the start. */
const [BARGAIN, BOX] = [1, 2];

export const bargain = () => new PanelChapelLookEvent1(403, BARGAIN);
export const bargainDrawn = () => {
  const panel = new PanelChapelLookEvent1(303, BARGAIN);
  panel.byCreate(() => panel.draw(2));
  return panel;
};
export const sharedBox = () => new PanelChapelLookEvent2(104, ownId(), BOX);
/** As the third one comes in. */
export const fullBox = () => {
  const panel = sharedBox();
  const seats = [ownId(), '100001', '100001'].map((uid) => ({ id: 104, uid, thingId: BOX }));
  // The seats are put straight into the list a second after the start, so the box is first seen as
  // the panel fills it and then with all three taken.
  panel.setTimeout(() => Object.assign(panel.lsPlayer, { data: seats }), null, 1000);
  return panel;
};
fullBox.seenAfter = 4000;
export const story = () => new PanelChapelLookEvent3(101);
