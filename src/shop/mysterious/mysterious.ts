/**
 * Offers that wait for the player (`kuser.mysterious`). He sees them one at a time, the oldest first.
 *
 * @namespace mysterious
 */
import { def } from '#framework/def';
import { director } from '#framework/director';
import { addEventListener } from '#framework/events';
import { kuser } from '#framework/kuser';
import { DataSource } from '#framework/values/dataSource';
import { Translate } from '#framework/values/translate';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { lastingWatch } from '#player/lasting';
import type { Offer } from './offers.ts';
import { PanelMysterious } from './panelMysterious.ts';

declare module '#framework/kuser' {
  interface User {
    mysterious: Mysterious;
  }
}

interface Waiting {
  /** names it in every request */
  timeStamp?: string;
  mysterious?: Offer;
}

export class Mysterious {
  readonly up = new DataSource(0);

  constructor() {
    const { remote, redot, open } = kuser;
    lastingWatch(remote.source('mysterious', {}), (waiting) => {
      this.up.value = Object.keys(waiting).length;
    });
    redot[def.OpenKey.Mysterious] = this.up;
    open[def.OpenKey.Mysterious] = new Translate(this.up, (waiting) => waiting).forever();
    addEventListener(def.OPEN_MYSTERIOUS, () => this.show());
  }

  mysteriousType(): Waiting {
    const offers = kuser.remote.fetch('mysterious', {});
    const [timeStamp] = Object.keys(offers).sort();
    return timeStamp === undefined ? {} : { timeStamp, mysterious: offers[timeStamp] };
  }

  /** The next one takes the place of the one before. Where none is left after all, that one goes too. */
  private show(): void {
    requestOnce(route.updateMysterious, {}, ({ code }) => {
      const { mysterious } = this.mysteriousType();
      if (!code && mysterious?.id) director.scene.push(new PanelMysterious(mysterious));
      else for (const finished of [...director.scene.findViews(PanelMysterious)]) finished.close();
    });
  }
}
