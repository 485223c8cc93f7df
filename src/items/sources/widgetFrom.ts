/** @namespace inventory */
import type { Box } from '#engine/display/box';
import { createByName } from '#engine/registry';
import type { Parts } from '#engine/skins/parts';
import { row } from '#engine/skins/skinned';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { above, kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { getIcon } from '#ui/icons';
import { checkIsOpen, getUnlockTx } from '#ui/locks';
import { getItemRendererBg } from '#ui/pictures/listImages';
import { findAncestor } from '#ui/placing';
import type { ForwardRow } from '#ui/rows/forward';
import { tap } from '#ui/tap';
import { View } from '#ui/view';
import { ViewAgent } from '#ui/viewAgent';
import { QUICK_BUY, type Source } from './forwardRows.ts';

type Described = Pick<Parts<'WidgetFromItem1'>, 'imIcon' | 'lbTitle' | 'lbDesc'>;

/** State of an activity that runs. */
const ACTIVE = 2;

/**
 * Takes the first match in the order of the list: with [7, 8] and only 8 running it gives 8.
 * Without a list, or with none running, it is undefined.
 */
const runningOf = ({ actIds = [] }: ForwardRow): number | undefined =>
  actIds.find((id) => above.activityMan.getActivity(id)?.state === ACTIVE);

/** What the player still lacks for this way; the level counts more than the privilege. */
function lockOf(way: ForwardRow): string {
  // A threshold that is absent counts as 0 and so holds nobody back.
  const { vip = 0, level = 0, functionOpen, actIds } = way;
  if (kuser.remote.fetch('level', 1) < level) return str('dungeonLevel', level);
  if (kuser.remote.fetch('vip', 0) < vip) return str('fromVipUnlock', vip);
  // The null default lets an id without a row pass as no lock at all.
  const key = functionOpen && table.get('functionOpen', functionOpen, null)?.key;
  if (key && !checkIsOpen(key, false)) return getUnlockTx(key);
  // An empty list of activities still locks the way, since the list itself is truthy and nothing
  // in it runs.
  return actIds && runningOf(way) === undefined ? str('lbActivityNoOpen') : '';
}

/** Opens its screen; the view may already be closed by that. */
function follow(button: Box, way: ForwardRow, args: readonly unknown[]): void {
  // Found before the event is sent, because afterwards the button may no longer hang in its view.
  const view = findAncestor(button, View);
  dispatchEvent(way.event, ...args);
  if (way.close) view?.closeAll();
}

/**
 * Missing texts become empty, so nothing stays from the data shown before.
 */
function describe({ imIcon, lbTitle, lbDesc }: Described, { icon, title = '', desc = '' }: ForwardRow): void {
  imIcon.source = icon && getIcon(icon);
  lbTitle.text = title;
  lbDesc.text = desc;
}

/** A way to the thing: there, to buy it at once, or what still locks it. */
export class WidgetFrom extends row<Source>()('WidgetFromItem1') {
  constructor() {
    super();
    tap(this.bnGo, this.go, this);
    tap(this.bnBuy, this.buy, this);
  }

  private get way(): ForwardRow {
    return table.get('forward', this.data.from);
  }

  /**
   * At most one of the two buttons shows, and neither beside a lock; a way with no event shows no
   * button even when it is open.
   */
  override dataChanged(): void {
    const { way } = this;
    const lock = lockOf(way);
    const isSold = way.event === def.BUY_QIUCK;
    this.bnGo.visible = !lock && !!way.event && !isSold;
    this.bnBuy.visible = !lock && isSold;
    this.gpLock.visible = !!lock;
    this.lbLock.text = lock;
    this.imBg.source = way.bgSrc;
    describe(this, way);
  }

  private go(): void {
    const { way } = this;
    // Where activities are listed, the running one is the only argument, and args and offset are
    // left out. Otherwise offset comes last, even when it is undefined.
    const args = way.actIds ? [runningOf(way)] : [...(way.args ?? []), way.offset];
    follow(this, way, args);
  }

  private buy(): void {
    const { cid, count } = this.data;
    const panel = createByName<View>(QUICK_BUY, cid, count);
    // Looks for the view only when the purchase panel goes; if this row has left its view by then,
    // nothing is closed.
    panel.byDestroy(() => findAncestor(this, View)?.close());
    director.scene.push(panel);
  }
}

/** A way that opens with the player's level, for lists of any panel. */
export class WidgetFromEx extends row<number | { from: number; otherArgs?: readonly unknown[] }>()('WidgetFromEx') {
  private readonly agent = new ViewAgent(this);

  constructor() {
    super();
    tap(this.bnGo, () => {
      const { way, data } = this;
      // Data that is a bare number has no extra arguments; otherwise they go between those of the
      // row and the offset.
      const more = typeof data === 'object' ? (data.otherArgs ?? []) : [];
      follow(this, way, [...(way.args ?? []), ...more, way.offset]);
    });
  }

  private get way(): ForwardRow {
    return table.get('forward', typeof this.data === 'object' ? this.data.from : this.data);
  }

  onCreate(): void {
    this.agent.present(() => {
      this.agent.bindWithFunc(kuser.remote.source('level', 1), (own) => {
        const { level } = this.way;
        // A row that names no level keeps its button hidden; with level 20 it shows from 20 on.
        this.bnGo.visible = level !== undefined && own >= level;
      });
    });
  }

  override dataChanged(): void {
    this.imBg.source = getItemRendererBg(this.itemIndex);
    describe(this, this.way);
  }
}
