/** @namespace util */
import type { Box } from '#engine/display/box';
import type { TextInput } from '#engine/text/textInput';
import { plat } from '#framework/plat';
import { pub } from '#framework/pub';
import { query } from '#framework/query';
import { tap } from '../tap.ts';

const wired = new WeakSet<Box>();

/** Some devices open no keyboard when a field itself is tapped: there a button does. It is hidden on all others. */
export function attachEditInput(field: Pick<TextInput, 'focus'>, button: Box): void {
  button.visible = !!query.vii || (plat.platName === 'android' && pub.language === 'korea');
  if (!button.visible || wired.has(button)) return;
  wired.add(button);
  tap(button, () => field.focus());
}
