/**
 * A button on a battle scene that skips the battle, for players who may.
 *
 * @namespace com
 */
import type { Box } from '#engine/display/box';
import { classByName } from '#engine/registry';
import { code } from '#framework/code';
import { def } from '#framework/def';
import { dispatchEvent } from '#framework/events';
import { above, kuser } from '#framework/kuser';
import { error } from '#framework/log';
import { alert } from '../messages/prompts.ts';
import { removeSelf } from '../placing.ts';
import { Ornament } from './ornament.ts';
import { spendSkipItem } from './skipRights.ts';
import { WidgetSkip } from './widgetSkip.ts';

interface BattleScene extends Box {
  battle?: { skip(): void };
  _hasBtnSkip_?: boolean;
  _showSkip_?: () => void;
  _hideSkip_?: () => void;
}

const isBattleScene = (host: Box): boolean => {
  const SceneBattle = classByName('battle.SceneBattle');
  return !!SceneBattle && host instanceof SceneBattle;
};

export class PluginSkip extends Ornament {
  /** The battle layer looks for these members on its scene. */
  static readonly HAS_BTN_SKIP = '_hasBtnSkip_';
  static readonly SHOW_SKIP = '_showSkip_';
  static readonly HIDE_SKIP = '_hideSkip_';

  /** replaces everything that a tap does */
  tapCb: (() => unknown) | undefined;
  /** false: neither what is missing nor the cost shows */
  showLbCb: (() => boolean) | undefined;
  /** false: the button stays hidden when a battle starts */
  showBtnCb: (() => boolean) | undefined;
  private widget: WidgetSkip | undefined;
  private spending = false;

  /** The key names the feature whose level and privileges count; without one everybody may skip. */
  constructor(
    private readonly key?: string | null,
    private readonly bottom = 400,
    private readonly right = 20,
  ) {
    super();
  }

  show(): void {
    if (this.widget) this.widget.visible = true;
  }

  hide(): void {
    if (this.widget) this.widget.visible = false;
  }

  get visible(): boolean {
    return !!this.widget?.visible;
  }

  get vip(): number {
    return this.widget?.vip ?? 0;
  }

  get level(): number | undefined {
    return this.widget?.level;
  }

  protected override onInstall(host: BattleScene): boolean {
    if (!super.onInstall(host)) return false;
    if (!isBattleScene(host)) {
      error('宿主不是战斗场景');
      return false;
    }
    const { bottom, right, showLbCb } = this;
    this.widget = Object.assign(new WidgetSkip(() => this.onTap(), this.key), { bottom, right, showLbCb });
    host.addChild(this.widget);
    host[PluginSkip.HAS_BTN_SKIP] = true;
    host[PluginSkip.SHOW_SKIP] = () => {
      if (this.showBtnCb?.() !== false) this.show();
    };
    host[PluginSkip.HIDE_SKIP] = () => this.hide();
    return true;
  }

  protected override onUninstall(host: BattleScene): void {
    if (this.widget) removeSelf(this.widget);
    this.widget = undefined;
    host[PluginSkip.HAS_BTN_SKIP] = false;
  }

  private onTap(): void {
    if (this.tapCb) this.tapCb();
    else if ((this.host as BattleScene | undefined)?.battle) this.tryToSkip();
  }

  /** A level and a VIP level free the way; who has neither spends an item. */
  private tryToSkip(): void {
    const { vip, level } = this;
    const isVip = kuser.remote.fetch('vip', 0) >= vip; // also when no VIP level is asked for
    const hasLevel = level !== undefined && kuser.remote.fetch('level', 1) >= level;
    if (isVip || hasLevel) this.skip();
    else if (above.inventory.countItem(def.ITEM_SKIP_BATTLE) > 0) this.spendItem();
    else if (level === undefined) alert(offerRecharge, null, code.VIP_NOET_ENOUGH);
    else alert(offerRecharge, null, code.VIP_COULD_UNLOCK, vip);
  }

  private spendItem(): void {
    if (this.spending) return; // further taps would cost further items
    this.spending = true;
    spendSkipItem((result) => {
      this.spending = false;
      if (result === code.OK) this.skip();
    });
  }

  private skip(): void {
    this.hide();
    (this.host as BattleScene | undefined)?.battle?.skip();
  }
}

const offerRecharge = () => dispatchEvent(def.OPEN_RECHARGE);
