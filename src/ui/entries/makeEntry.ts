/** Makes the button of a row, without its bindings. */
import { kuser } from '#framework/kuser';
import { getIcon } from '../icons.ts';
import { HostWatch } from '../plugins/hostWatch.ts';
import { BtnScale } from '../widgets/btnScale.ts';
import type { EntryButton } from './bindEntry.ts';
import type { EntryRow } from './entryRow.ts';

const CLIP = 1;
/** of the pictures of all groups */
const [WIDTH, HEIGHT] = [100, 120];

export function makeEntry({ id, icon, btnType, open }: EntryRow): EntryButton {
  const button: BtnScale & EntryButton = new BtnScale();
  button.expectPicture(WIDTH, HEIGHT);
  button.ord = id;
  Object.defineProperty(button, 'name', { value: open }); // a plain one in place of the drawing library's
  if (typeof icon === 'object') followIcon(button, icon, open);
  else if (btnType === CLIP && icon) button.setMovieClip(icon);
  else button.icon = getIcon(icon);
  return button;
}

/** The flag that opens the feature says which of its pictures is right now: 1 and true the first one. */
function followIcon(button: BtnScale, icons: readonly string[], open = ''): void {
  const flag = kuser.open[open];
  if (!flag) return;
  new HostWatch().follow(button, flag, (value) => {
    const icon = icons[Number(value) - 1];
    if (icon) button.icon = getIcon(icon);
  });
}
