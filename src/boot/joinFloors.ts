/** Joins the floors above the framework with the director. */
import { pushView } from '#framework/actions/actionView';
import { director } from '#framework/director';
import { showLoad } from '#net/ports';
import type { View } from '#ui/view';

pushView.fill((view) => director.scene.push(view as View));
showLoad.fill((on) => director.showLoad(on));
