/**
 * What the build itself settles. Addresses that only a build knows are absent by default.
 */
import { type Config, config } from './config.ts';

declare module './config.ts' {
  interface Config {
    /** host name and path of the page that is the Caddo H5 edition */
    caddoH5Page?: string;
    /** address of the debug console's script, for the page parameter `vconsole` */
    consoleUrl?: string;
    /** a word in the address of the Ruvo publisher's page */
    ruvoHost?: string;
    /** hosts of update packages beside the content root's own */
    packageHosts?: string[];
    /** where code may come from beside the content root: whole addresses, or folders that end in a slash */
    scriptRoots?: string[];
    /** pages of the publisher, https only: terms of service, and the agreement with players */
    termsUrl?: string;
    agreementUrl?: string;
  }
}

/** The build was made for developers; a page parameter that switches `config.debug` on does not change this. */
export let isDebugBuild = false;

export function useBuild(settings: Partial<Config>): void {
  Object.assign(config, settings);
  isDebugBuild = config.debug;
}
