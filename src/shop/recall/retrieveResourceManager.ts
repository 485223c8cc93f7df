/** @namespace retrieveResource */
import { def } from '#framework/def';
import { director } from '#framework/director';
import { addEventListener } from '#framework/events';
import { kuser } from '#framework/kuser';
import { Translate } from '#framework/values/translate';
import { PanelRetrieveResource } from './panelRetrieveResource.ts';
import './records.ts';

declare module '#framework/kuser' {
  interface User {
    retrieveResourceMgr: RetrieveResourceManager;
  }
}

/** The way to what was missed is there as long as there is something. */
export class RetrieveResourceManager {
  constructor() {
    const missed = kuser.remote.source('recall', {});
    kuser.open.retrieveResource = new Translate(missed, (kinds) => Object.keys(kinds).length).forever();
    addEventListener(def.OPEN_RETRIEVE_RESOURCE, () => director.scene.push(new PanelRetrieveResource()));
  }
}
