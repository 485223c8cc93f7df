/**
 * What the pages for refining and breaking through share: they take things and other pieces, and can be undone.
 *
 * @namespace hero2
 */
import type { Group } from '#engine/display/group';
import type { List } from '#engine/lists/list';
import { classByName, createByName } from '#engine/registry';
import { code } from '#framework/code';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { WidgetItemBar } from '#items/cells/materialCells';
import { checkItemCost } from '#ui/costs/checkCost';
import { alert } from '#ui/messages/prompts';
import { tap } from '#ui/tap';
import type { View } from '#ui/view';
import type { Piece } from '../equipment/orders.ts';
import { checkHeroCanRegressRank, type RegressKind } from '../growth/checkHeroCanRegressRank.ts';
import { WidgetAttribute } from '../parts/attributes.ts';
import { ArmorPage, attributesOf } from './armorPage.ts';
import { lightUp } from './lights.ts';
import type { Needed } from './materials.ts';

const GLOW = 'HSXT-TX002';

/**
 * A page built on this names its panel and kind for undoing, shows both states with
 * `showAttributes` and `showCosts`, and pays through `canPay` and `spend`.
 */
export abstract class CostPage extends ArmorPage {
  /** nothing is on its way to the server */
  protected buyFlag = true;
  /** undoes what this page does */
  protected abstract readonly regressPanel: string;

  /**
   * `declare` gives these fields a type but no initializer, so a part that the skin has assigned
   * is not overwritten with `undefined`.
   */
  declare readonly lsProp1: List;
  declare readonly lsProp2: List;
  declare readonly lsCost: List;
  declare readonly gpCost: Group;
  declare readonly imMax: Group;
  declare readonly bnRegress: Group;

  protected override skinned(): void {
    super.skinned();
    this.lsProp1.itemRenderer = this.lsProp2.itemRenderer = WidgetAttribute;
    this.lsCost.itemRenderer = WidgetItemBar;
    // The panel is found by name, so the button shows only if that class is registered.
    this.bnRegress.showing = !!classByName(this.regressPanel);
    tap(this.bnRegress, this.regress, this);
  }

  protected showAttributes(next: Piece): void {
    this.lsProp1.data = attributesOf(this.aData);
    this.lsProp2.data = attributesOf(next);
  }

  protected showCosts(costs: readonly Needed[] | undefined): void {
    // `undefined` means that the piece can grow no further. An empty list is truthy and still
    // counts as a step, one without things to pay.
    this.currentState = costs ? '' : 'top';
    this.gpCost.visible = !!costs;
    this.imMax.visible = !costs;
    this.lsCost.data = costs ?? [];
  }

  /** Whoever lacks a thing hears where to get it. */
  protected canPay({ cid = 0, cnt }: Needed): boolean {
    return checkItemCost(cid, cnt, this.getMainView());
  }

  /** Something precious is only given away after a question; `purpose` is what it is given for. */
  protected spend(grow: 'refineFun' | 'breachFun', sids: string[], purpose: string, light: number): void {
    // Held for the callbacks: by the time of the answer the page may show a neighbour, and
    // `succeed` compares the sid that was paid for with the one on show.
    const { aData } = this;
    const send = () => {
      // Lowered only when the request really goes out, so a player who declines the question
      // leaves the page ready. If nothing was sent, it is raised again below.
      this.buyFlag = false;
      const isSent = kuser.armorManager[grow](
        aData,
        sids,
        () => this.succeed(aData.sid, () => this.shine(light)),
        () => {
          this.buyFlag = true;
        },
      );
      if (!isSent) this.buyFlag = true;
    };
    const { armorData } = kuser.armorManager;
    // With several precious pieces the question comes once and names the last: of a, b and c with
    // a and b precious, it names b.
    const precious = sids.findLast((sid) => armorData[sid]?.cdata?.destroyAlert);
    if (precious) alert(send, null, code.IS_PRECIOUS, armorData[precious].cdata?.name, str(purpose));
    else send();
  }

  private shine(width: number): void {
    lightUp(this.gpMc1, GLOW);
    this.playLight(width);
  }

  protected abstract readonly regressKind: RegressKind;

  private regress(): void {
    if (!checkHeroCanRegressRank(this.aData, this.regressKind)) return;
    const view = createByName<View>(this.regressPanel, this.sid);
    // The view may outlive the page, so the piece is only read again while the page still stands
    // on stage.
    view.byDestroy(() => !this.destroyed && this.onStage && this.initData());
    director.scene.push(view);
  }
}
