/** @namespace stronger */
import { row } from '#engine/skins/skinned';
import { isAnswered } from '#framework/answered';
import { def } from '#framework/def';
import { dispatchEvent } from '#framework/events';
import { table } from '#framework/table';
import { getIcon } from '#ui/icons';
import { tap } from '#ui/tap';
import { ViewAgent } from '#ui/viewAgent';
import type { Jump } from './rows.ts';

/** They open the hero whom their first argument names. */
const OF_A_HERO: readonly string[] = [def.OPEN_HERO, def.OpenKey.upQuality];

/** A way to more power, with a button that goes there. */
export class IrStrongHero extends row<Jump>()('IrStrongHero') {
  private readonly agent = new ViewAgent(this);

  constructor() {
    super();
    // The tap calls go, which looks the jump up anew, so a row that has been given other data
    // follows its present fid.
    tap(this.bnGoto, () => this.go());
  }

  override dataChanged(): void {
    const { fid, sid, small, dotSrc } = this.data;
    const { icon, title = '', desc = '', event } = table.get('forward', fid);
    // Words for the hero are looked up only for a jump with a sid. The null default allows for a
    // fid without such a row, and each field then falls back to the "forward" row.
    const own = sid ? table.get('strongerHero', fid, null) : null;
    this.currentState = small ? 'small' : 'normal';
    this.icon.source = own?.icon ? getIcon(own.icon) : icon;
    this.lbIconName.text = own?.iconName ?? title;
    this.lbName.text = own?.name ?? title;
    this.lbDesc.text = own?.desc ?? desc;
    this.bnGoto.visible = !!event && isAnswered(event);
    this.imDot.visible = false;
    // The old binding goes first, or a row that is drawn for another jump would still answer to
    // the former dotSrc. Without a new one the dot stays hidden.
    this.agent.clearBind();
    if (dotSrc) this.agent.present(() => this.agent.bind(dotSrc, this.imDot, 'visible', (value) => !!value));
  }

  private go(): void {
    const { fid, sid } = this.data;
    const { event, args = [], offset } = table.get('forward', fid);
    // Only the first argument gives way to the hero: args [0, 1] with sid "a" become ["a", 1], and
    // offset follows as the last argument even when it is undefined.
    const given = sid && OF_A_HERO.includes(event) ? [sid, ...args.slice(1)] : args;
    dispatchEvent(event, ...given, offset);
  }
}
