/**
 * Pages that live in a hub, and the panel in which one of them opens alone:
 *
 *     export class TabSign extends campaignPage('TabSign') {}
 *     director.scene.push(new PanelCampainEmpty(new TabSign(activity)));
 *
 * @namespace campaign
 */

import type { Box } from '#engine/display/box';
import { Component } from '#engine/display/component';
import type { Skins } from '#engine/skins/parts';
import { skinned } from '#engine/skins/skinned';
import { emptyBox } from '#ui/emptyBox';
import { ScaleMode } from '#ui/layers';
import { findAncestor, shrinkPage } from '#ui/placing';
import { tap } from '#ui/tap';
import { View } from '#ui/view';
import { ViewAgent } from '#ui/viewAgent';

export class PanelCampainEmpty extends View {
  constructor(
    private content: Box | null,
    bottom = 0,
  ) {
    super({ scaleMode: ScaleMode.SCALE, mask: true, tapOutsideClose: true, bottom });
  }

  override onCreate(): void {
    if (this.content) this.addChild(this.content);
  }

  override onDestroy(): void {
    emptyBox(this); // the renderer keeps what has scrolled until it is destroyed
    this.content = null;
  }

  /** Before it opens; the title is a picture. */
  override setTitle(res: string): void {
    this.config.title = { res };
  }
}

export class TabCampainEmpty extends Component {
  protected readonly agent = new ViewAgent(this);
  /** it opened alone */
  isView = false;
  /** what makes `gpUI` smaller in a hub on a short screen: `spanPage` for what goes from edge to edge */
  protected readonly fit: (box: Box) => void = shrinkPage;

  declare readonly bnClose?: Box;
  declare readonly gpUI?: Box;

  onCreate(): void {
    this.isView = this.parent instanceof View;
    if (this.bnClose) {
      this.bnClose.visible = this.isView;
      tap(this.bnClose, this.close, this);
    }
    if (!this.isView && this.gpUI) this.fit(this.gpUI);
  }

  close(): void {
    findAncestor(this, PanelCampainEmpty)?.close();
  }
}

export const campaignPage = <Name extends keyof Skins>(skin: Name) => skinned(TabCampainEmpty, skin);
