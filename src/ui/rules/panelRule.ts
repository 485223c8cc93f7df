/**
 * Pop-ups that explain.
 *
 * @namespace misc
 */
import { str, str_t } from '#framework/strings';
import { Z } from '../layers.ts';
import { panel } from '../panel.ts';
import { tap } from '../tap.ts';

/** The rules of a feature: a text of table "str". */
export class PanelRule extends panel('PanelRule', { zOrder: Z.FRONT, tapOutsideClose: true }) {
  constructor(
    private readonly strId: string,
    private readonly args: readonly unknown[] = [],
  ) {
    super();
  }

  override onCreate(): void {
    this.lbCom.text = str(this.strId, ...this.args);
  }
}

/** With a title of its own, and to be closed by a button only. */
export class PanelRuleTitle extends panel('PanelRuleTitle', { zOrder: Z.FRONT }) {
  constructor(
    private readonly strId: string,
    private readonly titleName: string,
  ) {
    super();
  }

  override onCreate(): void {
    tap(this.bnOk, this.close, this);
    str_t(this.lbCom, this.strId);
    this.lbTitle.text = this.titleName;
  }
}
