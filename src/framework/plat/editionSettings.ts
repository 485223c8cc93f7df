/**
 * What the publishers settle for each edition. A build holds that of its own; what it leaves out, the game does without.
 * An edition that reads more declares it beside its adapter:
 *
 *     declare module '#framework/plat/editionSettings' {
 *       interface EditionSettings { invitation?: string }
 *     }
 */
import { config } from '../config.ts';
import { query } from '../query.ts';
import type { Edition } from './editionNames.ts';

export interface EditionSettings {
  /** of the account service, and of the one that hears of start-up steps and has the notices; with a port or without */
  host?: string;
  reportHost?: string;
  /** of the publisher: a file of the page's own folder, or a whole address that `scriptRoots` names too */
  script?: string;
}

declare module '../config.ts' {
  interface Config {
    editions?: Partial<Record<Edition, EditionSettings>>;
  }
}

/** Of the edition that runs. */
export const editionSettings = (): EditionSettings => config.editions?.[query.sdk as Edition] ?? {};

/** Host and port. Without a setting the page's own server has the service. */
export function hostWithPort(host: string | undefined, port: number): string {
  if (!host) return globalThis.location?.host ?? '';
  return /:\d+$/.test(host) ? host : `${host}:${port}`;
}

/** What a publisher serves comes over https, unless it lies in the page's own folder. */
export const secureAddress = (address: string): string => address.replace(/^(http:)?\/\//i, 'https://');
