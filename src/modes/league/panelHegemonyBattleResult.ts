/** @namespace hegemonyArea */
import { BattleResultState, PanelBattleResult } from '#battle/results/panelBattleResult';
import { ASIDE } from '#battle/results/resultPanel';
import { toCity } from '#battle/view/toCity';
import type { Group } from '#engine/display/group';
import type { Image } from '#engine/display/image';
import type { Label } from '#engine/text/label';
import { tween } from '#engine/tween';
import { def } from '#framework/def';
import { dispatchEvent } from '#framework/events';
import { randomPick } from '#framework/helpers/random';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { getIcon, TAIL_GREY } from '#ui/icons';
import type { ItemCount } from '#ui/rows/items';
import { boxOf, landOf } from './records.ts';

/** The way to become stronger lies where the spoils would be. */
const BELOW_DEFEAT = 256;
/**
 * Both times are in milliseconds: the score slides in for 200, the box grows for 300.
 */
const SLIDE = 200;
const GROWS = 300;
/** Below the middle of the spoils: with and without a row of them, then from one thing to the next. */
const BELOW = { things: 202, nothing: 118, box: 70, notice: 40 };

/** The end of a league fight: how the score has changed, and the box that was won. It leads back into the league. */
export class PanelHegemonyBattleResult extends PanelBattleResult {
  /**
   * These parts are only declared. An ordinary field could be set to undefined after super() and
   * so lose what was put there.
   */
  declare readonly gpScore: Group;
  declare readonly lbScore: Label;
  declare readonly imBox: Image;
  declare readonly lbBoxNotice: Label;

  constructor(
    result: BattleResultState,
    reward: readonly ItemCount[],
    private readonly newBox?: number,
  ) {
    super(result, reward);
    this.skin = 'PanelHegemonyBattleResult';
    // The place of the new box travels with the event, so that the league can show it arriving; it
    // is undefined when no box was won.
    this.byClose(() => toCity(() => dispatchEvent(def.OPEN_HEGEMONY, newBox)));
  }

  override onCreate(): void {
    // Without an earlier score the difference is NaN, which the next line turns into 0.
    const [now, before = Number.NaN] = kuser.hegemonyAreaManager.scores;
    const gained = now - before || 0;
    this.imBox.visible = this.lbBoxNotice.visible = false;
    this.gpScore.horizontalCenter = ASIDE;
    // Only a gain needs its sign written: 30 becomes +30, while -20 and 0 stand as they are.
    this.lbScore.text = gained > 0 ? `+${gained}` : String(gained);
    if (this.result === BattleResultState.Fail) this.gpScore.verticalCenter = BELOW_DEFEAT;
    // Comes after the score has been placed aside, because the slide to the middle starts from
    // there.
    super.onCreate({
      topFinalyCb: () => tween(this.gpScore).to({ horizontalCenter: 0 }, SLIDE),
      rewardCb: () => this.showBox(),
    });
  }

  /**
   * Shows the won box, or a grey one with a notice if there is none, and moves what lies below to
   * fit.
   */
  private showBox(): void {
    const { imBox, lbBoxNotice, gpWin, reward, newBox } = this;
    const { area, remoteSeason } = kuser.hegemonyAreaManager;
    const won = newBox ? boxOf(kuser.remote.fetch('hegemony.boxDict', {})[newBox]) : null;
    // y runs downwards from the middle of the spoils. Without a row of things and without a box,
    // the box stands at +118, the notice at +188 and the button at +228.
    let y = gpWin.y + gpWin.height / 2 + (reward.length ? BELOW.things : BELOW.nothing);
    // One of the land's own boxes at random, used only for the grey icon; row 1 steps in if the
    // land has none.
    const any = table.get('hegemonyBox', randomPick(landOf(area, remoteSeason)?.boxes ?? []) ?? 1);
    Object.assign(imBox, { y, visible: true, scaleX: 0, scaleY: 0 });
    imBox.source = won ? won.icon : getIcon(any.icon, TAIL_GREY);
    tween(imBox)
      .to({ scaleX: 1, scaleY: 1 }, GROWS)
      .call(() => {
        lbBoxNotice.visible = !won;
      });
    y += BELOW.box;
    if (!won) {
      lbBoxNotice.y = y;
      y += BELOW.notice;
    }
    // bottom is taken away so that the button follows y.
    if (this.bnBattleInfo) Object.assign(this.bnBattleInfo, { bottom: undefined, y });
  }
}
