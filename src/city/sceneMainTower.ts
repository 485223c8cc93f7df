/**
 * The city: where the player lands after the login, and comes back to.
 *
 * @namespace main
 */
import { classByName, createByName } from '#engine/registry';
import { whenSkinned } from '#engine/skins/theme';
import { isAnswered } from '#framework/answered';
import { config } from '#framework/config';
import { setLocalTimeScale } from '#framework/debug/timeScale';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { addEventListener, dispatchEvent } from '#framework/events';
import { kex } from '#framework/kex';
import { kuser } from '#framework/kuser';
import { CADDO_EDITIONS } from '#framework/plat/editionNames';
import { checkKexSDKName } from '#framework/plat/editions';
import { isMiniGame } from '#framework/plat/environment';
import { pub } from '#framework/pub';
import { sound } from '#framework/sound';
import { sounds } from '#framework/sound/sounds';
import { num2str } from '#framework/text/shortNumber';
import { channelSdk, RecordStep } from '#net/channelSdk';
import { checkIsNew } from '#player/getUser';
import type { ChatRecord } from '#social/chat/records';
import { IsIOSPay } from '#ui/device/channels';
import { setEntry, setEntrys } from '#ui/entries/setEntry';
import { ScaleMode, Z } from '#ui/layers';
import { panel } from '#ui/panel';
import { removeSelf, spanScreen } from '#ui/placing';
import { tap } from '#ui/tap';
import { itoa } from '#ui/texts/numberTexts';
import type { View } from '#ui/view';
import { TitleConfig } from './bars/titleConfig.ts';
import { WidgetMainBottom } from './bars/widgetMainBottom.ts';
import { WidgetMainHead } from './bars/widgetMainHead.ts';
import { fetchCounty } from './stage/scenery.ts';
import { WidgetMainTower } from './tower/widgetMainTower.ts';
import { WidgetMainUnlock } from './unlock/widgetMainUnlock.ts';
import { askForRating, enterFirst } from './welcome.ts';

/** the head bar's height without a notch */
const HEAD = 70;
/** what stands above and below the buttons on the left */
const AROUND_BUTTONS = 678;
/** what a mini game's own buttons take at the top */
const HOST_BAR = 50;

/**
 * How many entries a top row takes in editions that do not fold the rows.
 */
const ROW = 7;
/** These editions can fold the two rows at the top, which are shorter there. */
const FOLDING_ROW = 6;

type Offset = readonly [dx: number, dy: number];

/** The tutorial's pointer. */
interface Finger extends View {
  /**
   * The path holds the names of nested parts from the outside in, starting at the given view.
   */
  addTarget(view: View, state: undefined, path: readonly string[], from: object, offset?: Offset): void;
}

/**
 * Used both to ask whether the class is registered and to find a view of it that is already open.
 */
const PACKETS = 'corps.WidgetRedPacket';

export class SceneMainTower extends panel('SceneMainTower', {
  zOrder: Z.BASE,
  scaleMode: ScaleMode.FULL_SCREEN,
  bottom: 1,
  title: TitleConfig.None,
  sound: sounds.cityMusic,
  mask: false,
}) {
  widgetBottom!: WidgetMainBottom;
  widgetHead!: WidgetMainHead;
  wut!: WidgetMainUnlock;
  widgetMainTower!: WidgetMainTower;
  guideFinger: Finger | undefined;

  /** The finger may point to something at once: a path of parts, such as "gpBuilding3". */
  constructor(
    private readonly guideTarget?: string,
    private readonly offset?: Offset,
  ) {
    super();
    // With this kind of payment nothing is queued here: no welcome and no timed offer, and
    // onCreate asks the merchant directly instead.
    if (IsIOSPay()) return;
    this.addInvokeDisplay(() => kuser.secretMerchant.openPanel());
    this.addInvokeDisplay(() => this.welcome());
    this.addInvokeDisplay(() => kuser.timeLimit.checkShow());
  }

  /**
   * Tells the queue whether something was shown. The request for a rating is made in either case
   * and does not count towards the answer.
   */
  private welcome(): boolean {
    const isShown = this.enterFirst();
    if (isShown) kuser.hasShowAct = true;
    askForRating();
    return isShown;
  }

  /**
   * Calls the imported function of the same name, not itself; the method makes it reachable on the
   * scene.
   */
  enterFirst(): boolean {
    return enterFirst();
  }

  override resize(): void {
    super.resize();
    spanScreen(this.gpAll);
    // The scrolling list gets what the notch and the buttons leave over: a height of 1334 with a
    // notch of 44 gives 1334 - 44 - 678 = 612.
    this.sc.maxHeight = this.gpAll.height - director.notchSize - AROUND_BUTTONS;
    // A resize may come before onCreate has built the tower or the tip, hence the optional calls
    // here and in placeUnlock, which onCreate repeats once the tip exists.
    this.widgetMainTower?.fit();
    this.placeUnlock();
  }

  /** The tip is a view of its own, and keeps its distance from the buildings all the same. */
  private placeUnlock(): void {
    const { gpAll, gpBeside, gpUnlock } = this;
    const { left, bottom = 0 } = gpUnlock;
    // Half the difference in height is added to the tip's distance from the bottom. With gpAll at
    // 1400, gpBeside at 1200 and a bottom of 300, the tip stands at 400.
    this.wut?.standAt({ left, bottom: bottom + (gpAll.height - gpBeside.height) / 2 });
  }

  override _onResize(): void {
    this.gpTop.top = director.notchSize;
    this.gpBelowHead.top = director.notchSize;
    // The image grows by the notch so that it still reaches the top edge: with a notch of 44 it is
    // 70 + 44 = 114 high.
    this.imgTop.height = HEAD + director.notchSize;
  }

  /**
   * The order matters in places. The bars are pushed before the tip, the tip must exist before it
   * is placed, and the city is built after both, because building it may already send the finger
   * to a part.
   */
  override onCreate(): void {
    kuser.title.callBackList.invoke();
    this.showPlayer();
    this.widgetBottom = this.pushed(new WidgetMainBottom('bottomBattle'));
    this.widgetHead = this.pushed(new WidgetMainHead());
    this.showChat();
    this.fillEntries();
    this.askName();
    this.listen();
    this.wut = this.pushed(new WidgetMainUnlock());
    this.placeUnlock();
    this.buildCity();
    if (config.useSdk) kex.invoke_inst('initAdvLoad');
    setLocalTimeScale(1);
    // Stands in for the queue that the constructor leaves empty with this kind of payment.
    if (IsIOSPay()) kuser.secretMerchant.openPanel();
    kuser.maze.setSecretTimeout();
    this.fitEdition();
    fetchCounty();
    // The skin may be ready only after the player has left the city; a destroyed scene must not
    // get new bindings or push another view.
    whenSkinned(() => this.destroyed || this.hangPackets());
  }

  /**
   * Puts the view on the current scene's stack and hands it back, so that a caller can create,
   * push and keep it in one expression.
   */
  private pushed<V extends View>(view: V): V {
    director.scene.push(view);
    return view;
  }

  // What the player has

  private showPlayer(): void {
    const { remote, inventory, embattle, avatarSrc } = kuser;
    const isEnglish = pub.language === pub.Language.en;
    this.bind(inventory.getItemClass(def.ITEM_GOLD).cntSrc, this.lbGold, 'text', (count) => num2str(count));
    // Gold goes through num2str in every language, diamonds only in English; elsewhere 1234567
    // diamonds are written with all their digits.
    this.bind(inventory.getItemClass(def.ITEM_DIAMOND).cntSrc, this.lbDiamond, 'text', (count) =>
      isEnglish ? num2str(count) : `${count}`,
    );
    this.bind(remote.source('level', 1), this.lbLevel, 'text', String);
    this.bind(embattle.dsEmbattlePower, this.lbPower, 'text', (power) => itoa(power, true));
    this.bind(avatarSrc, this.headImg, 'source');
  }

  private showChat(): void {
    const { gpChatContent, gpChat } = this;
    const { width, height } = gpChatContent;
    // Cuts messages off at the edge of the box. The size is read once, when the scene is created.
    gpChatContent.clipRect = { x: 0, y: 0, width, height };
    gpChat.visible = isAnswered(def.OPEN_CHAT);
    // Without a message this fills the box at the start; onChat later hands over each new one.
    kuser.chat.addLastDanmakuToComponent(gpChatContent);
    this.bind(kuser.chat.upPrivate, this.imChatDot, 'visible', Boolean);
    addEventListener('chatMsg', this.onChat, this);
  }

  private onChat(message: ChatRecord): void {
    kuser.chat.addLastDanmakuToComponent(this.gpChatContent, message);
  }

  private fillEntries(): void {
    setEntry(this.gpTop0, 'topMain0');
    setEntry(this.gpTop3, 'myserious');
    setEntry(this.gpBottomLeft, 'bottomExtend');
    setEntry(this.gpBottomRight, 'bottomRight');
    setEntry(this.gpTopLeft, 'topMainLeft');
    const rows = [this.gpTop1, this.gpTop2];
    const folds = CADDO_EDITIONS.some(checkKexSDKName);
    // Both rows are filled in one call, which takes the two lists of entries together with the
    // limit for a row.
    setEntrys(rows, ['topMain', 'topMain2'], folds ? FOLDING_ROW : ROW);
    if (!folds) {
      // The switch leaves the display tree here, which is why onDestroy has to look after it
      // separately.
      removeSelf(this.btnSwitch);
      return;
    }
    this.btnSwitch.setState(true);
    // One switch shows and hides both rows together.
    this.btnSwitch.setFlagChange((open) => {
      for (const row of rows) row.visible = open;
    });
  }

  /** A new player chooses a name first. */
  private askName(): void {
    // Without the SDK the step is dropped before channelSdk is even asked for.
    const record = (step: number) => config.useSdk && channelSdk().recordStep(step);
    record(RecordStep.RoleCreate);
    if (checkIsNew()) {
      // A new player leaves the method here even if the name panel is not registered, so the two
      // later steps are not recorded in this visit.
      if (classByName('guide.PanelGuidedecree')) this.pushed(createByName<View>('guide.PanelGuidedecree'));
      return;
    }
    record(RecordStep.RoleCreateSuccuss);
    record(RecordStep.LoginSuccess);
  }

  private listen(): void {
    const { btnRechagre, imHeadBox, gpChat } = this;
    // The button needs both a payment method that allows it and a listener for its event;
    // otherwise a tap would lead nowhere.
    btnRechagre.visible = !IsIOSPay() && isAnswered(def.OPEN_RECHARGE);
    tap(btnRechagre, () => dispatchEvent(def.OPEN_RECHARGE));
    tap(gpChat, () => dispatchEvent(def.OPEN_CHAT));
    // The portrait reacts to taps only where the profile panel is registered, because openProfile
    // creates it by name.
    if (classByName('player.PanelPlayerInfo')) tap(imHeadBox, this.openProfile, this);
    // Bound rather than set once, so the button appears when the feature is unlocked while the
    // player is in the city.
    this.bind(kuser.unlock.getOpenSource(def.OpenKey.Interior), this.widgetTitleBtn, 'visible', Boolean);
    this.btnVip.showing = isAnswered(def.OPEN_VIP);
  }

  private openProfile(): void {
    sound.play(sounds.tap);
    this.pushed(createByName<View>('player.PanelPlayerInfo'));
  }

  // The city

  private buildCity(): void {
    this.widgetMainTower = this.gpContent.addChild(new WidgetMainTower());
    // A building whose tag equals the name of a member of this scene would overwrite that member.
    Object.assign(this, this.widgetMainTower.tags); // the tutorial and the unlocking of features find buildings here
    if (classByName('guide.GuideFinger')) this.guideFinger = this.pushed(createByName<Finger>('guide.GuideFinger'));
    // Has to come last: the finger must exist, and the buildings' names must already be on this
    // scene, where the path begins.
    if (this.guideTarget) this.onFingerTo(this.guideTarget, this.offset);
  }

  /** The guild's red packets, as long as there are any. */
  private hangPackets(): void {
    if (!classByName(PACKETS)) return;
    this.bindWithFunc(kuser.corps.packets, (ids) => {
      // The list may change while the packets are already on display, and a second view must not
      // be laid over the first. An empty list opens nothing.
      if (ids.length && !director.scene.findLastViewByName(PACKETS)) this.pushed(createByName<View>(PACKETS));
    });
  }

  /** The tutorial's finger points to a part, which comes into view. */
  onFingerTo(path?: string, offset?: Offset): void {
    if (!path) return;
    // A path such as "gpBuilding3/btnGo" becomes the two names gpBuilding3 and btnGo. Where no
    // finger is registered this does nothing, but the city still scrolls to the part.
    this.guideFinger?.addTarget(this, undefined, path.split('/'), this.widgetQuest, offset);
    this.onFixScroller(path);
  }

  /**
   * Needs the tower, so it must not be called with a path before buildCity has run.
   */
  onFixScroller(path?: string): void {
    if (path) this.widgetMainTower.onFixScroller(path);
  }

  private fitEdition(): void {
    // A group without a top counts as 0 and ends up at 50; one at 20 ends up at 70.
    if (isMiniGame()) this.gpTopMain.top = (this.gpTopMain.top ?? 0) + HOST_BAR;
    if (!checkKexSDKName('ombret') || !classByName('firstRecharge.BtnFirstRecharge')) return;
    // Added as a child of the scene, not pushed as a view, so it stays with the city's layout at a
    // fixed distance from the lower left corner.
    this.addChild(Object.assign(createByName<View>('firstRecharge.BtnFirstRecharge'), { left: 13, bottom: 500 }));
  }

  override onDestroy(): void {
    this.widgetQuest.destroy({ children: true });
    // Where the rows do not fold, fillEntries has removed the switch from the tree, and destroying
    // the scene's children would miss it.
    if (!this.btnSwitch.parent) this.btnSwitch.destroy({ children: true });
  }
}
