/**
 * The facade of the channel SDK, as every floor sees it. It exists only while `config.useSdk` is on.
 *
 * These are the members that the framework itself uses; the SDK's own floor declares the others:
 *
 *     declare module '#framework/kex' {
 *       interface Kex { recordStep(step: number): void }
 *     }
 *
 * @namespace global
 */
import { port } from '#engine/port';
import { config } from './config.ts';
import { error, log } from './log.ts';
import type { FeatureKey } from './plat/editionNames.ts';

/** What connects the client with one edition's SDK. */
export interface KexAdapter {
  name: string;
  reloadGame?(): void;
}

export interface Kex {
  /** null in an edition that has no adapter */
  readonly inst: KexAdapter | null;
  connectCore(): void;
  /** the adapter offers the feature */
  is_available(feature: FeatureKey): boolean;
  /** calls an operation of the adapter */
  invoke_inst(operation: string, ...args: unknown[]): void;
  /** answers 0 when the text is in the clipboard */
  set_clipboard(text: string, done: (code: number) => void): void;
}

export let kex: Kex;

export function setKex(facade: Kex | undefined): void {
  kex = facade as Kex;
}

/** Registers the channel adapters and makes the facade. */
export const createKex = port((): Kex | undefined => undefined);

/** Starts the SDK where one is in use; what the engine runs in does not matter. */
export function initKexSDK(_runtimeType?: string): void {
  if (!config.useSdk) return;
  log('Native 版本！！');
  setKex(createKex());
  if (kex) kex.connectCore();
  else {
    error('This build has no channel SDK');
    config.useSdk = false;
  }
}
