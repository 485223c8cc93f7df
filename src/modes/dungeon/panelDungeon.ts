/** @namespace dungeon */

import type { ItemTap } from '#engine/lists/list';
import { row } from '#engine/skins/skinned';
import { code } from '#framework/code';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { ScaleMode, Z } from '#ui/layers';
import { setViewStateData } from '#ui/locks';
import { showMessage } from '#ui/messages/prompts';
import { panel } from '#ui/panel';
import { itemTap } from '#ui/tap';
import { ViewAgent } from '#ui/viewAgent';
import type { KindState } from './dungeon.ts';
import { PanelDifficulty } from './panelDifficulty.ts';

const MUSIC = 100012;
/**
 * Milliseconds between one row and the next as they slide in.
 */
const EACH_LATER = 100;
/**
 * The dot has room for two digits: a count of 120 is shown as 99.
 */
const MOST_SHOWN = 99;

/** The screen is higher than wide. */
export const IS_FullScreen = (): boolean => director.height > director.width;

/**
 * Reaching the level exactly is enough. This asks for the level alone; whether the kind is open is
 * a separate question.
 */
const mayEnter = ({ id }: KindState): boolean => kuser.remote.fetch('level', 1) >= table.get('dailyType', id).level;

/** What can be won today, each in a dungeon of its own. */
export class PanelDungeon extends panel('PanelDungeonNar', {
  zOrder: Z.PANEL,
  scaleMode: ScaleMode.FULL_SCREEN,
  title: 'dungeon',
  sound: MUSIC,
}) {
  override onCreate(): void {
    const { lsDungeon } = this;
    lsDungeon.itemRenderer = WidgetDungeon;
    const orderOf = ({ id }: KindState) => table.get('dailyType', id).order;
    // Sorts a copy, since sort works in place and would otherwise reorder the array that the
    // player's state holds.
    this.bindWithFunc(kuser.dailyDungeon.dungeonState, (kinds) => {
      lsDungeon.data = [...kinds].sort((a, b) => orderOf(a) - orderOf(b));
    });
    itemTap(lsDungeon, this.choose, this);
  }

  /** The first row that is open, for the tutorial. */
  get guideDungeon(): number | undefined {
    // findIndex gives -1 when no row is open; that becomes undefined, so it can't be taken for a
    // row.
    const index = (this.lsDungeon.data as readonly KindState[]).findIndex(({ open }) => open);
    return index < 0 ? undefined : index;
  }

  /**
   * The level is asked first: a kind that is both too high and not yet open tells of the level, as
   * the row's own text does.
   */
  private choose({ item, itemIndex }: ItemTap<KindState>): void {
    if (!mayEnter(item)) showMessage(code.DUNGEON_LOCK);
    else if (!item.open) showMessage(code.DUNGEON_OPEN);
    else {
      const grades = new PanelDifficulty(item.id);
      // Where the panel was opened from, and by which row, is noted on it before it goes onto the
      // scene.
      grades.initiator = this;
      setViewStateData(grades, itemIndex);
      director.scene.push(grades);
    }
  }
}

/**
 * One kind in the list. Its side decides the skin and the direction it slides in from; level and
 * opening together decide whether it is coloured or grey.
 */
export class WidgetDungeon extends row<KindState>()('WidgetDungeon1') {
  /**
   * For the type only, no field is emitted. It is read just for rows on the right, which wear the
   * other skin than the one this class takes its types from.
   */
  declare tweenRight: typeof this.tweenLeft;
  private readonly agent = new ViewAgent(this);
  /**
   * Stays true for the life of the widget, so new data doesn't make the row slide in again.
   */
  private hasComeIn = false;

  override dataChanged(): void {
    const { id, open, count, chest } = this.data;
    const { level, zoneOpenTime = 0, icon, itemIcon, lbLeft } = table.get('dailyType', id);
    const isOpen = open && mayEnter(this.data);
    this.skin = lbLeft ? 'WidgetDungeon1' : 'WidgetDungeon2';
    this.comeIn(!!lbLeft);
    // A closed kind never shows the dot. A waiting chest goes before the count: then the plain
    // picture is seen, without a number.
    this.gpDot.visible = isOpen && (chest > 0 || count > 0);
    this.imPlain.visible = chest > 0;
    this.imCounted.visible = !this.imPlain.visible;
    this.lbDot.text = chest > 0 ? '' : `${Math.min(count, MOST_SHOWN)}`;
    this.lbCount.visible = isOpen;
    this.lbCount.text = str('dungeonCount1', count);
    this.lbInfo.visible = !isOpen;
    this.lbInfo.text = mayEnter(this.data) ? str('lbOpenServerNdayAfter', zoneOpenTime) : str('dungeonLock', level);
    // Cuts off the last three letters and puts the grey ending there: "box_png" becomes
    // "box_grey_png".
    this.bnDungeon.icon = isOpen ? icon : `${icon.slice(0, -'png'.length)}grey_png`;
    this.lbOutput.source = `${itemIcon}${isOpen ? '' : '_grey'}_png`;
  }

  /** One after the other, as the list opens. */
  private comeIn(isLeft: boolean): void {
    if (this.hasComeIn) {
      this.gpFram.x = 0;
      return;
    }
    this.hasComeIn = true;
    // Starts one full width outside on its own side, and waits there for its turn.
    this.gpFram.x = isLeft ? -this.width : this.width;
    const way = isLeft ? this.tweenLeft : this.tweenRight;
    // Row 0 starts after 100 ms, row 2 after 300 ms.
    this.agent.setTimeout(() => this.agent.getTweenGroupControl(way).play(), null, EACH_LATER * (this.itemIndex + 1));
  }
}
