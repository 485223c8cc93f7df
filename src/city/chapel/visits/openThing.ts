/*
 * Picks the panel that fits the type of an event, pushes it onto the current scene and returns it.
 * For a story or an unknown event nothing opens and the result is undefined, which callers have to
 * expect.
 */
import { director } from '#framework/director';
import type { View } from '#ui/view';
import { eventOf, typeEnum } from './encounters.ts';
import { PanelChapelLookEvent1 } from './panelChapelLookEvent1.ts';
import { PanelChapelLookEvent2 } from './panelChapelLookEvent2.ts';

/** Opens a bargain or a box. Stories leave nothing to open. */
export function openThing(eventId: number, thingId: number, owner: string): View | undefined {
  const type = eventOf(eventId)?.type;
  let panel: View | undefined;
  if (type === typeEnum.shopEvent) panel = new PanelChapelLookEvent1(eventId, thingId);
  else if (type === typeEnum.inviteEvent) panel = new PanelChapelLookEvent2(eventId, owner, thingId);
  if (panel) director.scene.push(panel);
  return panel;
}
