/*
 * Registers the classes of objects that a cinematic can use, once and on INIT, not while the
 * modules are still loading.
 */
import { once } from '#framework/events';
import { evtd } from '#framework/evtd';
import { regObjClass } from '../objClasses.ts';
import { camera } from './camera.ts';
import { actor, army, unit } from './fighters.ts';
import { db, image, vfx } from './pictures.ts';

once(evtd.INIT, () => {
  regObjClass(db);
  regObjClass(army);
  regObjClass(unit);
  regObjClass(actor);
  regObjClass(vfx);
  regObjClass(image);
  regObjClass(camera);
});
