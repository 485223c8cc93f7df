/** @namespace vip */
import { str, str_ts } from '#framework/strings';
import { table } from '#framework/table';
import { panel } from '#ui/panel';
import { Ladder } from './vip.ts';

/** What a level of a ladder entitles to. */
export class PanelVipPrivilege extends panel('PanelVipPrivilege', {
  tapOutsideClose: true,
}) {
  constructor(
    private readonly type: number,
    private readonly level: number,
  ) {
    super();
  }

  override onCreate(): void {
    // Any type but Ladder.free counts as paid. Title and table hang on this one test, so that a
    // level is looked up in nvip or vip to match the heading above it.
    const isFree = this.type === Ladder.free;
    this.lbTitle.text = str(isFree ? 'lbVipPrivilege' : 'lbSVipPrivilege');
    str_ts(this.lbPrivilege, null, table.get(isFree ? 'nvip' : 'vip', this.level).desc);
  }
}
