/** Words that open a page of the publisher, in the device's own browser. */
import type { Label } from '#engine/text/label';
import { sendToNative } from '#framework/plat/native';
import { tap } from '../tap.ts';

/** Hidden without a safe address. */
export function linkToPage(label: Label, url = ''): void {
  label.visible = url.startsWith('https://');
  label.runs = [{ text: label.text, style: { underline: true } }];
  tap(label, () => sendToNative('openUrl', { url }));
}
