/** Finds out on which platform the client runs, and agrees with the native shell. */
import { config } from '../config.ts';
import { crashShell } from '../debug/crash.ts';
import { log, logLocally } from '../log.ts';
import { isNative, platform } from '../platform.ts';
import { query } from '../query.ts';
import { toastRaw } from '../toasts.ts';
import { isMiniGame } from './environment.ts';
import { loadScript } from './loadScript.ts';
import { type NativeMessage, sendToNative, setNativeListener } from './native.ts';
import { hasShell } from './shell.ts';
import { reloadGame } from './update.ts';

/** The first step of loading. It fails when the shell refuses the client. */
export async function initNativeHander(): Promise<void> {
  const text = globalThis.location?.search ?? '';
  logLocally('initNativeHander:', text); // it holds logins
  platform.platName = findPlatform(text);
  platform.platType = platform.PlatType[platform.platName];
  crashShell.fill(() => (isNative() ? sendToNative : undefined));
  if (!isMiniGame()) {
    platform.version = query.version || '1.0';
    if (platform.platName === 'android' && platform.version !== '1.0') await askDevice();
  }
  if (isNative()) setNativeListener('restart', reloadGame);
  if (platform.platName === 'ios') setNativeListener('toastRaw', ({ message }) => toastRaw(message));
  if (platform.platName === 'web' && query.vconsole && config.consoleUrl) {
    loadScript(config.consoleUrl, openDebugConsole, true);
  }
  log('query.plat=', platform.platName);
}

function findPlatform(text: string): 'web' | 'android' | 'ios' {
  if (isMiniGame()) return 'web';
  if (text.includes('miniWeb')) platform.isMiniWeb = true;
  if (text.includes('plat=ios')) return 'ios';
  return text.includes('plat=android') ? 'android' : 'web';
}

async function askDevice(): Promise<void> {
  if (!hasShell()) throw new Error('This page has no native shell');
  const { code, macAddress = '' } = await new Promise<NativeMessage>((answer) => sendToNative('sdkInfo', {}, answer));
  if (code !== 0) throw new Error(`sdkInfo: ${code}`);
  platform.macAddress = macAddress;
}

/** The script leaves a class on the page that opens the console when it is made. */
function openDebugConsole(loaded: boolean): void {
  const { VConsole } = globalThis as { VConsole?: new () => unknown };
  if (loaded && VConsole) new VConsole();
}
