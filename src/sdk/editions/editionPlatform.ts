import { config } from '#framework/config';
import type { FeatureKey } from '#framework/plat/editionNames';
import { editionSettings, hostWithPort } from '#framework/plat/editionSettings';
import { useHttps } from '#framework/plat/environment';
import { facade, KexPlatform } from '../kexPlatform.ts';
import { openPanel } from '../openPanel.ts';

/** An edition of the account service: where that is, and what all of them answer alike. */
export abstract class EditionPlatform extends KexPlatform {
  /** over https, and over http */
  PORT: readonly [number, number] = [8007, 8010];
  PORT2: readonly [number, number] = [8009, 8006];
  HOST: string;
  HOST2: string;

  constructor() {
    super();
    const { host, reportHost } = editionSettings();
    const which = this.alwaysSecure() || useHttps() ? 0 : 1;
    this.HOST = hostWithPort(host, this.PORT[which]);
    this.HOST2 = hostWithPort(reportHost, this.PORT2[which]);
    this.offer(...this.features());
  }

  /** Those that it always has. */
  protected abstract features(): FeatureKey[];

  /** The ports are those of https, whatever the page came over. */
  protected alwaysSecure(): boolean {
    return false;
  }

  is_aduit(): boolean {
    return facade().aduitVersion === config.version;
  }

  check_resume_login(_token: object, answer: (mayResume: boolean) => unknown): void {
    answer(false);
  }

  open_suggest(): void {
    void openPanel('setting.PanelSuggest');
  }

  markEvent(_name: string): void {}
}
