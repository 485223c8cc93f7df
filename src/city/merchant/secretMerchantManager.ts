/** @namespace battle */
import { def } from '#framework/def';
import { director } from '#framework/director';
import { addEventListener, dispatchEvent } from '#framework/events';
import { kuser } from '#framework/kuser';
import { getServerTime } from '#framework/time/serverTime';
import { DataSource } from '#framework/values/dataSource';
import { lastingWatch } from '#player/lasting';
import { SHOWN } from './offers.ts';
import { PanelSecretMerchant } from './panelSecretMerchant.ts';

declare module '#framework/kuser' {
  interface User {
    secretMerchant: SecretMerchantManager;
  }
}

/** Knows whether the merchant is there, and lets him call once for each offer. */
export class SecretMerchantManager {
  private readonly isOpen = new DataSource<unknown>(0);
  /**
   * The server's end of the visit in milliseconds; 0 or nothing means that there is no visit.
   */
  private readonly end = kuser.remote.source('hideShop.lifeTs', 0);
  private leaving = -1;

  constructor() {
    kuser.open.secretMerchant = this.isOpen;
    kuser.redot.secretMerchant = new DataSource(0);
    lastingWatch(this.end, () => this.update());
    addEventListener(def.OPEN_SECRET_MERCHANT, () => {
      // The event also comes from elsewhere, as after the fight with his guard, and he may have
      // left by then.
      if (this.isOpen.value) director.scene.push(new PanelSecretMerchant());
    });
  }

  private update(): void {
    const { collector } = kuser;
    // Without this an end that was put off would leave the earlier timeout running beside the new
    // one.
    collector.clearTimeout(this.leaving);
    const rest = (this.end.value ?? 0) - getServerTime();
    this.isOpen.value = rest > 0;
    // With ten minutes left, rest is 600000 and update runs again after that time; it then finds
    // nothing left, closes, and sets no further timeout.
    if (rest > 0) this.leaving = collector.setTimeout(this.update, this, rest);
  }

  /** True when he has come forward. */
  openPanel(): boolean {
    const lifeTs = this.end.value ?? 0;
    // The stored mark is compared with the end itself, so a visit with another end counts as a new
    // offer.
    if (!this.isOpen.value || !lifeTs || Number(kuser.localData.get(SHOWN, 0)) === lifeTs) return false;
    dispatchEvent(def.OPEN_SECRET_MERCHANT);
    return true;
  }
}
