/** @namespace setting */

import { director } from '#framework/director';
import { addEventListener } from '#framework/events';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { pub } from '#framework/pub';
import { Compose } from '#framework/values/compose';
import { DataSource } from '#framework/values/dataSource';
import { Translate } from '#framework/values/translate';
import { askUntilTold } from '#net/askUntilTold';
import type { Answer } from '#net/reply';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import type { ItemCount } from '#ui/rows/items';
import { PanelSuggest } from '../feedback/panelSuggest.ts';
import { PanelSetting } from './panelSetting.ts';
import { PanelSettingKorea } from './panelSettingKorea.ts';

declare module '#framework/protocol' {
  interface Requests {
    'connector.handler.claimCoupon': { ask: { id: string }; reply: { reward?: ItemCount[] } };
    'connector.handler.claimCoupon2': { ask: { id: string }; reply: { reward?: ItemCount[] } };
    'game.handler.claimAnnounce': { ask: object; reply: { reward?: ItemCount[] } };
  }

  interface PlayerDocument {
    /** the newest announcement whose reward was claimed */
    announce?: number;
  }
}

declare module '#framework/kuser' {
  interface User {
    setting: Setting;
  }
}

interface Message {
  isRead?: number;
}

const READ = 1;

/** What waits for the player in the settings, and the way there. */
export class Setting {
  /** there is an announcement whose reward he has not claimed */
  readonly announceUp = new Translate(
    kuser.remote.source('announce', 0),
    (claimed) => claimed !== getConst('announceVersion', 0),
  ).forever();
  /** his messages to customer service, as they were when he logged in */
  readonly messageList = new DataSource<readonly Message[]>([]);
  readonly suggestUp = new Translate(this.messageList, (list) => list.some(({ isRead }) => isRead !== READ)).forever();
  readonly up = new Compose(
    { suggest: this.suggestUp, announce: this.announceUp },
    ({ suggest, announce }) => suggest || announce,
  ).forever();

  constructor() {
    const { redot } = kuser;
    Object.assign(redot, { setting: this.up, suggest: this.suggestUp, announce: this.announceUp });
    addEventListener('openSetting', () => {
      director.scene.push(pub.language === 'korea' ? new PanelSettingKorea() : new PanelSetting());
    });
    addEventListener('openSuggest', () => director.scene.push(new PanelSuggest()));
    askUntilTold(route.messageList, {}, (reply) => {
      if (!reply.code) this.messageList.value = reply.list ?? [];
      reply.code = 0; // a failure is nothing that the player need hear of
    });
  }

  /** He has seen all answers: the dot on the settings goes out. */
  markRead(): void {
    this.messageList.value = this.messageList.value.map((message) => ({ ...message, isRead: READ }));
  }

  doClaimCoupon(code: string, callback: Answer): void {
    requestOnce(route.claimCoupon, { id: code }, callback);
  }

  doClaimAnnounce(callback: Answer): void {
    requestOnce(route.claimAnnounce, {}, callback);
  }
}
