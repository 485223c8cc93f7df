/** What lies round the map: further fights, potions, what a tile has brought, and the council of the camp. */

import type { List } from '#engine/lists/list';
import { removeTweens, tween } from '#engine/tween';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { evtd } from '#framework/evtd';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { str } from '#framework/strings';
import { OneSecond } from '#framework/time/serverTime';
import { getCurrPrivilege, getNextVipCount } from '#player/privilege';
import { PanelBuyCount } from '#ui/common/panelBuyCount';
import { costOfPurchases } from '#ui/common/steppedCost';
import { ScaleMode, Z } from '#ui/layers';
import { showMessage } from '#ui/messages/prompts';
import { toast } from '#ui/messages/toast';
import { panel } from '#ui/panel';
import { itemTap, tap } from '#ui/tap';
import type { BattlefieldAct } from './battlefieldAct.ts';
import { actOf } from './names.ts';
import type { OwnState, Place, WarPushes } from './records.ts';
import { FULL, tileAt } from './rules.ts';
import { type Gain, IrBattlefieldOccupyProp } from './tiles.ts';
import { ToggleTab1 } from './toggleTab.ts';

const NOTHING_TO_HEAL = 21_711;
const NONE_FOR_SALE = 1403;
const NOT_OPEN = 21_723;

/**
 * Read twice when potions are offered: for what may still be bought today, and for the next VIP
 * step that would allow more.
 */
const POTIONS = 'battlefieldHpPotionBuyCountAdd';
/** How far from its end the chat still follows what is said. */
const NEAR_END = 40;
/**
 * Milliseconds between two attempts to follow the growing list down.
 */
const SCROLL = 30;

const BLANK = /^\s*$/;

type Today = 'buyTimes' | 'recoverBuyTimes';
const boughtToday = (what: Today): number => kuser.remote.fetch(`counter.today.war.${what}`, 0);
/**
 * The allowance of the privilege less what was bought today; a missing privilege counts as 0. An
 * allowance of 5 with 2 bought leaves 3.
 */
const leftToBuy = (what: Today, privilege: string): number =>
  (getCurrPrivilege().get(privilege) ?? 0) - boughtToday(what);

/**
 * The limit for each of the two chat lists. With the fallback of 0 a message is dropped again as
 * soon as it is pushed.
 */
const messagesKept = (): number => getConst('CHAT_SMS_RETAIN_NUM', 0);

export class MapControls extends panel('PanelBattlefield', {
  ...{ zOrder: Z.BASE, scaleMode: ScaleMode.FULL_SCREEN, mask: false },
  ...{ title: 'None', bottom: 0 },
}) {
  readonly act?: BattlefieldAct;
  /**
   * Unset until the server has told of the player. Until then all heroes count as healthy, since
   * an empty heroDict stands in.
   */
  mine?: OwnState;
  /** of the own camp, and of both */
  private readonly chatMsgs: [object[], object[]] = [[], []];
  /**
   * It starts at -1, so that the first choice of tab 0 is not taken for a repeated one and does
   * fill the list.
   */
  private chatChannelIdx = -1;
  /** it follows what is said */
  private showLast = true;
  /** on this device's clock: nobody speaks before */
  private shutupTime = 0;

  constructor(readonly actid: number) {
    super();
    this.act = actOf(actid);
  }

  // Further fights

  onAdd(): void {
    if (this.hasFightsToBuy()) this.openBuyPanel();
    else showMessage(NONE_FOR_SALE);
  }

  openBuyPanel(): void {
    // The same number is shown in the text and caps the choice, so both must come from one
    // reading.
    const left = leftToBuy('buyTimes', 'warBuy');
    const [item, prices] = getConst<[number, number[]]>('WAR_BUY_COST', [def.ITEM_DIAMOND, []]);
    director.scene.push(
      new PanelBuyCount({
        content: str('lbTodayBuyTimes', left),
        maxCount: left,
        costFn: costOfPurchases(item, prices, boughtToday('buyTimes')),
        // Nothing is counted here after buying: the figures come from the remote counter and the
        // inventory, which dsCounter of the activity follows.
        buyFn: (num) => this.act?.requestOnce({ act: 'warBuyTimes', num }),
      }),
    );
  }

  hasFightsToBuy(): boolean {
    return leftToBuy('buyTimes', 'warBuy') > 0;
  }

  // Health

  updateMyHeroHp(): void {
    const { heroDict = {} } = this.mine ?? {};
    // heroDict may lack a hero, and one that is missing counts as full. With 62 told for the first
    // of two heroes, the list shows 62 and FULL.
    this.lsHero.data = kuser.embattle.embattleHeroCids.map((cid) => ({ cid, hp: heroDict[cid] ?? FULL }));
  }

  protected initRecovery(): void {
    this.bind(kuser.inventory.getItemClass(def.ITEM_BATTLEFIELD_HP_POTION).cntSrc, this.lbRecoverNum, 'text', String);
    tap(this.bnRecover, this.recover, this);
  }

  private recover(): void {
    const { heroDict = {} } = this.mine ?? {};
    // It looks at all heroes told of, not just at those in the line-up. An empty heroDict passes
    // `every` too, so nobody spends a potion before any harm is known. Only then does it matter
    // whether a potion is at hand: without one the shop opens, otherwise the server is asked.
    if (Object.values(heroDict).every((health) => health >= FULL)) showMessage(NOTHING_TO_HEAL);
    else if (!kuser.inventory.countItem(def.ITEM_BATTLEFIELD_HP_POTION)) this.showBuyHpPotion();
    else this.act?.requestOnce('warRecover', ({ code }) => code || this.destroyed || this.onRecovered());
  }

  /**
   * The server's reply is not read for new health. The local state is set to healed instead: the
   * dot is told, the emptied heroDict makes each hero count as FULL, and the list is filled anew
   * before its rows play the animation.
   */
  private onRecovered(): void {
    if (this.act) this.act.upFullHp.value = 1;
    if (this.mine) this.mine.heroDict = {};
    this.updateMyHeroHp();
    for (const [i] of this.lsHero.items.entries()) {
      // A row may have no renderer at the moment, or one without this animation; both are passed
      // over.
      (this.lsHero.rendererAt(i) as { playRecoverAnim?(): void } | undefined)?.playRecoverAnim?.();
    }
  }

  showBuyHpPotion(): void {
    const times = leftToBuy('recoverBuyTimes', POTIONS);
    const [costid, prices] = getConst<[number, number[]]>('WAR_RECOVERY_COST', [def.ITEM_DIAMOND, []]);
    const costOf = costOfPurchases(costid, prices, boughtToday('recoverBuyTimes'));
    // -1 means that no further step adds to the count; then the two VIP fields are left out below.
    const next = getNextVipCount(POTIONS, true);
    dispatchEvent(evtd.SHOW_ITEM_FROM2, {
      ...{ cid: def.ITEM_BATTLEFIELD_HP_POTION, costid, times },
      // The shop wants a bare number, so the amount of the first cost entry is taken out.
      buyNupdate: (count: number) => costOf(count)[0][1],
      buyCall: (count: number) => this.act?.requestOnce({ act: 'warBuyRecover', count }),
      ...(next !== -1 && { vip: next.vip, vipAddTimes: next.d }),
    });
  }

  // What a tile has brought

  protected showOccupied(place: Place): void {
    const { score, recovery = 0, attUp = 0, defUp = 0 } = tileAt(place);
    const all: Gain[] = [
      { type: 1, value: score },
      { type: 2, value: recovery },
      { type: 3, value: attUp },
      { type: 4, value: defUp },
    ];
    const { gpOccupyProp, lsOccupyProp } = this;
    lsOccupyProp.itemRenderer = IrBattlefieldOccupyProp;
    // The score keeps its row even at 0, the bonuses only if they have a value. A tile with a
    // score of 10 and an attUp of 0.05 shows the rows of type 1 and 3.
    lsOccupyProp.data = all.filter(({ type, value }) => type === 1 || value);
    const { width, height } = this;
    Object.assign(gpOccupyProp, { width, height, visible: true, scaleX: 0, scaleY: 0 });
    tap(this.rect, this.hideGpOccupyProp, this);
    // It is fully grown after 100 + 1000 ms, so the timeout of 2100 ms below leaves it standing
    // for one second. A tap on the rect closes it sooner.
    tween(gpOccupyProp).wait(100).to({ scaleX: 1, scaleY: 1 }, 1000, 'elasticOut');
    this.setTimeout(this.hideGpOccupyProp, this, 2100);
  }

  hideGpOccupyProp(): void {
    const { gpOccupyProp } = this;
    // The growing may still be under way when he taps; left running, it would pull at the same
    // scale as the shrinking.
    removeTweens(gpOccupyProp);
    tween(gpOccupyProp).to({ scaleX: 0, scaleY: 0 }, 500, 'backIn').set({ visible: false });
  }

  // The council

  protected initChat(): void {
    const { lsChatTab, lsChatCom, scChatCom } = this;
    lsChatTab.itemRenderer = ToggleTab1;
    lsChatTab.data = [
      ['System_png', 'System1_png'],
      ['world_png', 'world1_png'],
    ];
    lsChatCom.itemRenderer = 'chat.Widget1Chat';
    itemTap(lsChatTab, ({ itemIndex }) => this.onSelectTab(itemIndex));
    tap(this.bnChat, () => {
      if (this.act?.open.value) this.gpChat.visible = true;
      else showMessage(NOT_OPEN);
    });
    tap(this.bnCloseChat, () => {
      this.gpChat.visible = false;
    });
    tap(this.bnSendMsg, this.onSend, this);
    // Whoever has scrolled up to read is not dragged down by new messages. With a list 1000 high
    // in a window of 400, it follows from a scrollV above 560.
    scChatCom.on('scroll', () => {
      this.showLast = scChatCom.scrollV + scChatCom.height > (lsChatCom as List).height - NEAR_END;
    });
    lsChatTab.selectedIndex = 0;
    this.onSelectTab(0);
  }

  onSelectTab(index: number): void {
    if (index === this.chatChannelIdx) return;
    this.chatChannelIdx = index;
    // A copy, because hearChat goes on changing the kept array in place.
    this.lsChatCom.data = [...this.chatMsgs[index]];
    this.scrollToLast();
  }

  /**
   * Camp 0 speaks to both camps and goes to the second list; the own camp goes to the first. What
   * the other camp says among itself is dropped, and so is any camp's talk before the own camp is
   * known.
   */
  hearChat({ chat: { camp, msg } }: WarPushes['warBfChat']): void {
    const index = camp === 0 ? 1 : 0;
    if (camp !== 0 && camp !== this.mine?.camp) return;
    const messages = this.chatMsgs[index];
    messages.push(msg);
    if (messages.length > messagesKept()) messages.shift();
    // A message for the hidden tab is kept all the same and appears once that tab is chosen.
    if (index !== this.chatChannelIdx) return;
    // Read before the list is replaced, since a scroll event caused by that could overwrite the
    // field.
    const { showLast } = this;
    this.lsChatCom.data = [...messages];
    if (showLast) this.scrollToLast();
  }

  /** The rows learn their heights bit by bit. */
  scrollToLast(): void {
    const { scChatCom, lsChatCom } = this;
    this.showLast = true;
    if (!lsChatCom.items.length) {
      scChatCom.scrollV = 0;
      return;
    }
    // More messages need more attempts: with 50 kept there are 11, the last after 330 ms.
    const times = Math.floor(messagesKept() / 5) + 1;
    for (let i = 1; i <= times; i++) {
      const follow = () => {
        // Both heights are read anew at each attempt. A list shorter than its window would give a
        // negative value, hence the 0.
        scChatCom.scrollV = Math.max(0, lsChatCom.height - scChatCom.height);
      };
      this.setTimeout(follow, null, i * SCROLL);
    }
  }

  onSend(): void {
    // Milliseconds, rounded up for the message, so that 1200 left reads as 2 seconds and a wait
    // never shows as 0.
    const rest = this.shutupTime - Date.now();
    if (rest > 0) toast('ChatShutupTime', Math.ceil(rest / OneSecond));
    else if (BLANK.test(this.tiChat.text)) toast('PleaseInput');
    else {
      this.scrollToLast();
      this.tiChat.text = '';
      this.shutupTime = Date.now() + getConst('WAR_CHAT_DURATION', 5) * OneSecond;
    }
  }
}
