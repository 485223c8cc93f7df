/** A view that goes by itself, and says when. */
import type { Label } from '#engine/text/label';
import { str } from '#framework/strings';
import { OneSecond } from '#framework/time/serverTime';
import type { View } from './view.ts';

const SECONDS = 3;

/** Counts down to 0, which stays for a second too. */
export function closeSoon(view: View, label: Label): void {
  let left = SECONDS;
  const tell = () => {
    label.text = str('lbAutoClose', left);
  };
  tell();
  view.setInterval(
    () => {
      if (--left < 0) view.close();
      else tell();
    },
    null,
    OneSecond,
  );
}
