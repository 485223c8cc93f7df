/** @namespace global */
import { widget } from '#engine/skins/skinned';
import { def } from '#framework/def';
import { above, kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { str } from '#framework/strings';
import { getOpenVip } from '../rows/benefits.ts';
import { tap } from '../tap.ts';
import { ViewAgent } from '../viewAgent.ts';
import { isGranted, privilegeSource } from './skipRights.ts';

/** The button that ends a battle, and below it what it costs or what the player lacks. */
export class WidgetSkip extends widget('WidgetSkip') {
  /** the player level from which on it is free; nothing when no level frees it */
  readonly level: number | undefined;
  /** the lowest VIP level that frees it; 0 when none does */
  readonly vip: number = 0;
  /** false keeps cost and condition hidden */
  showLbCb: (() => boolean) | undefined;
  private readonly agent = new ViewAgent(this);

  constructor(
    private readonly onSkip: () => unknown,
    private readonly key?: string | null,
  ) {
    super();
    this.visible = false;
    this.lbSkipCondition.visible = false;
    this.gpCost.visible = false;
    tap(this.bnSkip, () => this.onSkip());
    if (!key) return;
    this.level = getConst<number>(`BtnSkipLevel_${key}`);
    this.vip = getOpenVip(key);
    this.lbSkipCondition.text = this.level === undefined ? str('vipOpenLv', this.vip) : str('lbUnlockLv', this.level);
  }

  onCreate(): void {
    if (!this.key) return;
    const { agent, refresh } = this;
    const update = refresh.bind(this);
    if (this.level !== undefined) agent.bindWithFunc(kuser.remote.source('level', 1), update, false);
    agent.bindWithFunc(privilegeSource(), update, false);
    agent.bindWithFunc(above.inventory.getItemClass(def.ITEM_SKIP_BATTLE).cntSrc, update, false);
    this.refresh();
  }

  private refresh(): void {
    const isFree = this.isReached() || isGranted(this.key ?? '');
    const tells = !isFree && this.showLbCb?.() !== false;
    const canPay = above.inventory.countItem(def.ITEM_SKIP_BATTLE) > 0;
    this.gpCost.visible = tells && canPay;
    this.lbSkipCondition.visible = tells && !canPay;
  }

  private isReached(): boolean {
    return this.level !== undefined && kuser.remote.fetch('level', 1) >= this.level;
  }
}
