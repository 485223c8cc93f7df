/**
 * The pages of the panel that changes the player's head.
 *
 * @namespace player
 */
import { Component } from '#engine/display/component';
import type { ItemTap, List } from '#engine/lists/list';
import type { RendererClass } from '#engine/lists/rowStock';
import type { Label } from '#engine/text/label';
import { code } from '#framework/code';
import { fillArr } from '#framework/helpers/lists';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { showMessage } from '#ui/messages/prompts';
import { toastRaw } from '#ui/messages/toast';
import { findAncestor } from '#ui/placing';
import { itemTap } from '#ui/tap';
import { View } from '#ui/view';
import { WidgetHeadFrame, WidgetHeadIcon } from './headCells.ts';
import { frames, type HeadChoice, portraits } from './headChoices.ts';

/** The panel around the pages, which shows what is chosen and sends it. */
export interface HeadPreview {
  /**
   * The pages only assign these two ids; whoever implements them has to refresh the preview in the
   * setters, as PanelChangeIcon does.
   */
  selectIconId: number;
  selectFrameId: number;
}

const LEAST_CELLS = 20;

abstract class TabChangeHead extends Component {
  declare lsIcon: List;
  declare lbDesc: Label;
  /**
   * Row of the last accepted choice. It begins at 0 because choices puts the one in use first.
   */
  private chosen = 0;

  constructor() {
    // Both pages use this one skin and differ only in the members below.
    super('TabChangeHeadIcon');
  }

  /**
   * Subclasses fill these members as fields, which happens after super() has returned. Whatever
   * reads them, such as skinned, must therefore not run inside the constructor.
   */
  protected abstract readonly cell: RendererClass;
  protected abstract readonly description: string;
  /** The one in use, or what comes nearest to it, stands first. */
  protected abstract readonly choices: () => HeadChoice[];
  protected abstract choose(panel: HeadPreview, id: number): void;
  protected abstract refuse(choice: HeadChoice): void;

  protected override skinned(): void {
    const choices: (HeadChoice | null)[] = this.choices();
    // Pads the array in place, as the unused result shows, so choices has to return a new array on
    // each call or the padding would stay in a shared one.
    fillArr(choices, LEAST_CELLS);
    this.lsIcon.itemRenderer = this.cell;
    this.lsIcon.data = choices;
    this.lsIcon.selectedIndex = this.chosen;
    this.lbDesc.text = str(this.description);
    itemTap(this.lsIcon, this.onChoice, this);
  }

  /**
   * An owned choice is remembered and handed to the panel. A refused one explains itself and puts
   * the selection back on the last accepted row: after row 1 is accepted and row 3 refused, the
   * index is 1 again.
   */
  private onChoice({ item, itemIndex }: ItemTap): void {
    const choice = item as HeadChoice;
    if (choice.achieve) {
      this.chosen = itemIndex;
      // The panel is looked up at the tap, when the page is surely inside it. The cast is not
      // checked, so the nearest View around this page has to implement HeadPreview.
      this.choose(findAncestor(this, View) as unknown as HeadPreview, choice.id);
    } else {
      this.refuse(choice);
      this.lsIcon.selectedIndex = this.chosen;
    }
  }
}

export class TabChangeHeadIcon extends TabChangeHead {
  protected readonly cell = WidgetHeadIcon;
  protected readonly description = 'lbChangeIconDesc';
  protected readonly choices = portraits;

  protected choose(panel: HeadPreview, id: number): void {
    panel.selectIconId = id;
  }

  /**
   * A hero's portrait gets one general message, while other icons show the description from their
   * own table row. A choice without a subId is looked up under '1', and a row without a
   * description gives an empty text.
   */
  protected refuse({ id, subId = '1', isHero }: HeadChoice): void {
    if (isHero) showMessage(code.PLAYER_CHANGE_NO);
    else toastRaw(table.getFromGroup('headIcon', id, subId).desc ?? '');
  }
}

export class TabChangeHeadFrame extends TabChangeHead {
  protected readonly cell = WidgetHeadFrame;
  protected readonly description = 'lbChangeFrameDesc';
  protected readonly choices = frames;

  protected choose(panel: HeadPreview, id: number): void {
    panel.selectFrameId = id;
  }

  /**
   * Frames have no hero case, so the reason comes from the table row each time.
   */
  protected refuse({ id, subId = '1' }: HeadChoice): void {
    toastRaw(table.getFromGroup('headFrame', id, subId).desc ?? '');
  }
}
