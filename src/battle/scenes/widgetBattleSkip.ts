/**
 * The button that jumps to the end of a fight, and below it what it costs or what the player lacks.
 *
 * @namespace misc
 */
import { widget } from '#engine/skins/skinned';
import { code } from '#framework/code';
import { def } from '#framework/def';
import { dispatchEvent } from '#framework/events';
import { noop } from '#framework/helpers/shared';
import { kuser } from '#framework/kuser';
import { alert } from '#ui/messages/prompts';
import { toastRaw } from '#ui/messages/toast';
import { privilegeSource, spendSkipItem } from '#ui/plugins/skipRights';
import { tap } from '#ui/tap';
import { ViewAgent } from '#ui/viewAgent';
import { Gate } from './gate.ts';

const countTickets = () => kuser.inventory.countItem(def.ITEM_SKIP_BATTLE);

export class WidgetBattleSkip extends widget('WidgetSkip') {
  /** false: there is nothing left to skip */
  mayAct: () => boolean = () => true;
  private readonly agent = new ViewAgent(this);
  private gate?: Gate;
  private act: () => unknown = noop;
  private isPaying = false;

  constructor() {
    super();
    tap(this.bnSkip, this.onSkip, this);
  }

  setKey(key: string, act: () => unknown): void {
    this.gate = new Gate(key);
    this.act = act;
    this.refresh();
  }

  refresh(): void {
    const { agent, gate } = this;
    if (!gate) return;
    this.lbSkipCondition.text = gate.condition;
    const update = () => this.refreshCondition();
    agent.present(() => {
      if (gate.level !== undefined) agent.bindWithFunc(kuser.remote.source('level', 1), update, false);
      agent.bindWithFunc(privilegeSource(), update, false);
      agent.bindWithFunc(kuser.inventory.getItemClass(def.ITEM_SKIP_BATTLE).cntSrc, update);
    });
  }

  /** The level is told although a stage may have opened it: a tap then skips all the same. */
  refreshCondition(): void {
    const { gate } = this;
    if (!gate) return;
    const isPassed = gate.level === undefined ? gate.isStagePassed : gate.isLevelReached;
    const isFree = gate.isFree || isPassed || gate.isGranted;
    this.gpCost.visible = !isFree && countTickets() > 0;
    this.lbSkipCondition.visible = !isFree && !countTickets();
  }

  onSkip(): void {
    const { gate } = this;
    if (!gate || !this.mayAct()) return;
    if (gate.isOpen) this.act();
    else if (countTickets() > 0) this.pay();
    else if (gate.vip) alert(() => dispatchEvent(def.OPEN_RECHARGE), null, code.VIP_COULD_UNLOCK, gate.vip);
    else toastRaw(gate.condition);
  }

  /** One ticket, however often he taps while the server has not answered. */
  private pay(): void {
    if (this.isPaying) return;
    this.isPaying = true;
    spendSkipItem((result) => {
      this.isPaying = false;
      if (!result && this.mayAct()) this.act();
    });
  }
}
