/**
 * The wire to the native shell around the page. The shell puts an object `nativeShell` on the page and takes messages by
 * its `call`; it sends its own by calling the page's function `onNativeMessage`. Both carry a name and a JSON text.
 */
export interface NativeShell {
  call(name: string, text: string): void;
}

interface ShellPage {
  nativeShell?: NativeShell;
  onNativeMessage?: (name: string, text: string) => void;
}

export const hasShell = (): boolean => Boolean((globalThis as ShellPage).nativeShell);

export function callShell(name: string, text: string): void {
  (globalThis as ShellPage).nativeShell?.call(name, text);
}

/** Replaces an earlier receiver. */
export function receiveFromShell(receive: (name: string, text: string) => void): void {
  (globalThis as ShellPage).onNativeMessage = receive;
}
