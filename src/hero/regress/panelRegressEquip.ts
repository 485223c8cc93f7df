/**
 * A piece of equipment loses its last refining, or its last breakthrough.
 *
 * @namespace regress
 */
import type { TweenGroup } from '#engine/display/tweenGroup';
import type { List } from '#engine/lists/list';
import type { Label } from '#engine/text/label';
import { dispatchEvent } from '#framework/events';
import { evtd } from '#framework/evtd';
import { kuser } from '#framework/kuser';
import { WidgetItemExReward2Tips } from '#items/cells/rewardCells';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { panel } from '#ui/panel';
import { checkIsWear } from '#ui/rows/wearing';
import type { Piece } from '../equipment/orders.ts';
import { undoing } from '../growth/undoing.ts';
import type { ArmorLook, h2WidgetArmor } from '../icons/h2WidgetArmor.ts';
import { WidgetAttribute } from '../parts/attributes.ts';
import { attributesOf, refinedName, showTwoPieces } from '../training/armorPage.ts';
import { showRefineBar } from '../training/refineBar.ts';
import { RegressPanel, type Undone } from './regressPanel.ts';

/**
 * Holds what both piece panels share: the comparison of the piece with itself one level lower, and
 * the word to its wearer. A subclass gives `undoing`, which names the field that drops, fills the
 * page in `draw`, and picks the request in `send`.
 */
class RegressPiece extends RegressPanel {
  declare readonly lbName1: Label;
  declare readonly lbName2: Label;
  declare readonly widgetItem1: h2WidgetArmor;
  declare readonly widgetItem2: h2WidgetArmor;
  declare readonly lsProp1: List;
  declare readonly lsProp2: List;
  declare readonly tgLoop: TweenGroup;

  protected get piece(): Piece {
    return kuser.armorManager.armorData[this.sid];
  }

  /**
   * The renderers must be set before `super.onCreate()`, because that already runs `updateView`,
   * which fills these lists through `draw`.
   */
  override onCreate(): void {
    this.lsGain.itemRenderer = WidgetItemExReward2Tips;
    this.lsProp1.itemRenderer = this.lsProp2.itemRenderer = WidgetAttribute;
    this.getTweenGroupControl(this.tgLoop).play();
    super.onCreate();
  }

  protected show(look: ArmorLook, name: string): void {
    const { piece, level } = this;
    // A copy, so that the player's own piece stays as it is until the bag changes. With a level of
    // 2 the copy holds 1; it can't go below 0, since `updateView` draws nothing for a level of 0.
    const after = { ...piece, [this.undoing.field]: level - 1 };
    showTwoPieces(this, look, piece, after, name);
    this.lsProp1.data = attributesOf(piece);
    this.lsProp2.data = attributesOf(after);
    this.lsGain.data = this.returned;
  }

  /**
   * Runs after each reply without an error code, even when the panel is already destroyed. So it
   * reads only `sid` and the player's data, no part of the view, and it allows for a piece that is
   * gone.
   */
  protected override onUndone(): void {
    const { piece } = this;
    if (piece && checkIsWear(piece)) dispatchEvent(evtd.UPDATE_HERO, piece.heroSid);
  }
}

export class PanelRegressEquip extends panel('PanelRegressEquip', {}, RegressPiece) {
  protected override readonly undoing = undoing.refining;

  constructor(sid: string) {
    super();
    this.sid = sid;
  }

  protected override draw(): void {
    this.show('refine', this.piece.cdata?.name ?? '');
    showRefineBar(this, this.level);
  }

  protected override send(done: (reply: Undone) => unknown): void {
    // Shares its route with the star of a hero, which sends type 1; the type tells the two apart.
    requestOnce(route.backward, { type: 2, sid: this.sid }, done);
  }
}

export class PanelRegressBreach extends panel('PanelRegressBreach', {}, RegressPiece) {
  protected override readonly undoing = undoing.breach;

  constructor(sid: string) {
    super();
    this.sid = sid;
  }

  protected override draw(): void {
    this.show('enhance', refinedName(this.piece));
  }

  protected override send(done: (reply: Undone) => unknown): void {
    requestOnce(route.breachDown, { sid: this.sid }, done);
  }
}
