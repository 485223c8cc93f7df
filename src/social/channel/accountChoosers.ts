/**
 * With which kind of account the player logs in. A login waits for the answer, so none of them can be closed: the edition
 * does that when the login has succeeded.
 *
 * @namespace kexSDK
 */
import type { Box } from '#engine/display/box';
import { partOf } from '#engine/skins/parts';
import { platform } from '#framework/platform';
import { ScaleMode, Z } from '#ui/layers';
import { panel } from '#ui/panel';
import { removeSelf } from '#ui/placing';
import { tap } from '#ui/tap';
import type { View } from '#ui/view';

type Chosen = (type: string) => unknown;

const CHOOSER = { zOrder: Z.POP, scaleMode: ScaleMode.SCALE };

/** What the shell calls each kind of account, by the part to tap. */
const WAYS = {
  gpGoogle: 'Google',
  gpNaver: 'Naver',
  gpFackBook: 'Facebook',
  gpGuest: 'Guest',
  gpApple: 'AppleID',
};

/** A device has accounts of its own store only. */
const isForeign = (part: string): boolean => part === (platform.platName === 'ios' ? 'gpGoogle' : 'gpApple');

function offerWays(view: View, chosen: Chosen): void {
  for (const [part, type] of Object.entries(WAYS)) {
    const way = partOf<Box>(view, part);
    if (way && isForeign(part)) removeSelf(way);
    else if (way) tap(way, () => chosen(type));
  }
}

export class PanelKoreaLogin extends panel('PanelKoreaLogin', CHOOSER) {
  constructor(chosen: Chosen) {
    super();
    offerWays(this, chosen);
  }
}

export class PanelKoreaLoginIOS extends panel('PanelKoreaLoginIOS', CHOOSER) {
  constructor(chosen: Chosen) {
    super();
    offerWays(this, chosen);
  }
}

export class PanelMirowaLogin extends panel('PanelMirowaLogin', CHOOSER) {
  constructor(chosen: Chosen) {
    super();
    offerWays(this, chosen);
  }
}
