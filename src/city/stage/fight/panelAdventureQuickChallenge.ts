/** @namespace adventure */

import { ITEM_CLASS } from '#framework/def/items';
import { director } from '#framework/director';
import { sum } from '#framework/helpers/lists';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { table } from '#framework/table';
import { getArmyPower } from '#hero/properties/power';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { showMessage } from '#ui/messages/prompts';
import { panel } from '#ui/panel';
import type { ItemCount } from '#ui/rows/items';
import { PanelRule } from '#ui/rules/panelRule';
import { calcScrollV } from '#ui/scrolling';
import { tap } from '#ui/tap';
import type { StageLine } from '../lines.ts';
import { progressOf } from '../progress.ts';
import { type SweptStage, WidgetAdventureQuickChallenge } from './widgetAdventureQuickChallenge.ts';

const NOTHING_WON = 32321;
const TOO_STRONG = 32322;
const COUNTY_WON = 32323;
const ROW = { ph: 170, bottom: 10 };
const AT_END = 3;

/**
 * An item that the table does not know counts as hidden too, so it is dropped rather than shown
 * without a picture.
 */
const isSeen = ([id]: ItemCount): boolean =>
  (table.get('item', id, null)?.class ?? ITEM_CLASS.Hide) !== ITEM_CLASS.Hide;

/** Easy stages, one with each tap. */
export class PanelAdventureQuickChallenge extends panel('PanelAdventureQuickChallenge', { tapOutsideClose: true }) {
  /**
   * Grows by one entry with each won stage, in the order of the taps, and lasts as long as the
   * panel.
   */
  private readonly swept: SweptStage[] = [];

  constructor(readonly sttype: StageLine = 1) {
    super();
  }

  override onCreate(): void {
    this.lsSweep.itemRenderer = WidgetAdventureQuickChallenge;
    tap(this.bnSweep, this.sweep, this);
    tap(this.bnHelp, () => director.scene.push(new PanelRule('advQuickChallengeRule')));
  }

  private get isTooStrong(): boolean {
    const { stageId } = progressOf(this.sttype);
    const { Army } = table.getFromGroup('stage', this.sttype, stageId);
    const power =
      this.sttype === 1 ? kuser.remote.fetch('mainPowerClient', 0) : kuser.embattle.dsEmbattlePower2team.value;
    // Only the first ratio matters here. With the fallback of 1, an army of 900 against a power of
    // 1000 gives 0.9 and may be swept, while 1100 gives 1.1 and is refused. The comparison is
    // strict, so an exact match still passes.
    const [easy] = getConst('BATTLE_SIGN_POWER_RATIO', [1, 1, 1]);
    return sum(Army.map((army) => getArmyPower(army))) / power > easy;
  }

  private sweep(): void {
    const { sttype } = this;
    // Both refusals come before the request, so neither costs a call to the server.
    if (progressOf(sttype).isPassLast) {
      showMessage(COUNTY_WON);
      return;
    }
    if (this.isTooStrong) {
      showMessage(TOO_STRONG);
      return;
    }
    requestOnce(route.farmBossFast, { type: sttype }, (reply) => {
      const { stageManager } = kuser;
      if (reply.code) {
        stageManager[sttype === 1 ? 'dsCouldQuickChallenge1' : 'dsCouldQuickChallenge2'].value = 0;
        return;
      }
      const { reward } = reply;
      // Taken out of the reply because the panel lists the reward itself; whatever reads the reply
      // after this callback finds none in it.
      delete reply.reward;
      if (!reward) {
        showMessage(NOTHING_WON);
        return;
      }
      // Read when the reply is there, not when the button is tapped: the row is named after the
      // stage that the manager holds as passed at that moment.
      const passed = stageManager[sttype === 1 ? 'passStage1' : 'passStage2'].value;
      const stage = table.getFromGroup('stage', sttype, passed);
      const name = `${table.getFromGroup('state', sttype, stage.state).name} ${stage.name}`;
      this.swept.push({ name, reward: reward.filter(isSeen) });
      // A copy, so the list does not hold the very array that the next sweep pushes into.
      this.lsSweep.data = [...this.swept];
      this.lbHint.visible = false;
      this.setTimeout(this.scrollDown, this, 50);
    });
  }

  private scrollDown(): void {
    const { sc, swept } = this;
    // The last row is the target: after three sweeps idx is 2 and tn is 3.
    sc.scrollV = calcScrollV({ ...ROW, idx: swept.length - 1, tn: swept.length, sh: sc.height }, AT_END);
  }
}
