/** Joins the floors above the framework with it. */
import { pushView } from '#framework/actions/actionView';
import { director } from '#framework/director';
import { when } from '#framework/events';
import { evtd } from '#framework/evtd';
import { showLoad } from '#net/ports';
import { applySoundSettings } from '#player/soundSettings';
import type { View } from '#ui/view';

pushView.fill((view) => director.scene.push(view as View));
showLoad.fill((on) => director.showLoad(on));
when(evtd.INIT, applySoundSettings); // what the player has switched off is off before the login too
