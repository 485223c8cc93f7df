/**
 * Pop-ups that explain.
 *
 * @namespace misc
 */
import type { Parts } from '#engine/skins/parts';
import { str, str_t } from '#framework/strings';
import { ScaleMode, Z } from '../layers.ts';
import { tap } from '../tap.ts';
import { View } from '../view.ts';

const LOOK = { zOrder: Z.FRONT, scaleMode: ScaleMode.AUTO, mask: true };

export interface PanelRule extends Parts<'PanelRule'> {}

/** The rules of a feature: a text of table "str". */
export class PanelRule extends View {
  constructor(
    private readonly strId: string,
    private readonly args: readonly unknown[] = [],
  ) {
    super({ ...LOOK, skin: 'PanelRule', tapOutsideClose: true });
  }

  override onCreate(): void {
    tap(this.bnClose, this.close, this);
    this.lbCom.text = str(this.strId, ...this.args);
  }
}

export interface PanelRuleTitle extends Parts<'PanelRuleTitle'> {}

/** With a title of its own, and to be closed by a button only. */
export class PanelRuleTitle extends View {
  constructor(
    private readonly strId: string,
    private readonly titleName: string,
  ) {
    super({ ...LOOK, skin: 'PanelRuleTitle' });
  }

  override onCreate(): void {
    tap(this.bnClose, this.close, this);
    tap(this.bnOk, this.close, this);
    str_t(this.lbCom, this.strId);
    this.lbTitle.text = this.titleName;
  }
}
