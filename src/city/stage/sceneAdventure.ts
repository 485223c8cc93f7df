/**
 * The player's way through the counties: his heroes skirmish below the map and fill a chest, and the next boss waits.
 *
 * @namespace adventure
 */
import { PanelEmbattleStage } from '#battle/prelude/panelEmbattleStage';
import { decode } from '#battle/record/decode';
import { fetchScenery } from '#battle/view/tileWorld2';
import { classByName, createByName } from '#engine/registry';
import { tween } from '#engine/tween';
import { isAnswered } from '#framework/answered';
import { config } from '#framework/config';
import { setLocalTimeScale } from '#framework/debug/timeScale';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { EntityContainer } from '#framework/entities/entityContainer';
import { addEventListener, dispatchEvent, removeEventListener } from '#framework/events';
import { kex } from '#framework/kex';
import { kuser } from '#framework/kuser';
import { isMiniGame } from '#framework/plat/environment';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { loadBattleResAndCall } from '#player/login/sceneRes';
import { getPrivilegeSource } from '#player/privilege';
import type { ChatRecord } from '#social/chat/records';
import { setEntry } from '#ui/entries/setEntry';
import { getIcon, TAIL_GREY } from '#ui/icons';
import { ScaleMode, Z } from '#ui/layers';
import { toast } from '#ui/messages/toast';
import { panel } from '#ui/panel';
import { spanWidth } from '#ui/placing';
import { Redot } from '#ui/plugins/redot';
import { tap, tapAloud } from '#ui/tap';
import type { View } from '#ui/view';
import { TitleConfig } from '../bars/titleConfig.ts';
import { WidgetMainBottom } from '../bars/widgetMainBottom.ts';
import { WidgetMainHead } from '../bars/widgetMainHead.ts';
import { checkIsOpen } from '../unlock/checkIsOpen.ts';
import { WidgetMainUnlock } from '../unlock/widgetMainUnlock.ts';
import { SceneAdvBattle, SceneAdvBattle10v10 } from './fight/bossScenes.ts';
import { PanelAdventureQuickChallenge } from './fight/panelAdventureQuickChallenge.ts';
import { countyOf, LINE_PATHS, type StageLine } from './lines.ts';
import { IdleChest } from './loot/idleChest.ts';
import { PanelAdvFast } from './loot/panelAdvFast.ts';
import { openAdvLootUp } from './loot/panelAdvLootUp.ts';
import { PanelAdvWorld } from './panelAdvWorld.ts';
import { FakeBattle } from './skirmish/fakeBattle.ts';
import { StageWay } from './stageWay.ts';
import { WidgetAdvTitle } from './stageWidgets.ts';

const MUSIC = 100002;
const FAST = 'ICONUI-KSTX_png';
/** What a host lays over the top of the game. */
const HOST_BAR = 50;
/** How much lower the way lies for each part that the buttons above it are smaller: they take more of a short screen. */
const SINKS = 300;
/**
 * Heights and times for the county's name: it drops from 100 above the edge to 200 below it,
 * stays, and fades. The three times add up to 3500.
 */
const TITLE = { from: -100, to: 200, drop: 500, stays: 2000, fade: 1000 };

/**
 * Only the part of the finger that is used here. Its class is looked up by name in the registry,
 * so this scene does not import it.
 */
interface Finger extends View {
  addTarget(host: View, from: unknown, path: string[], start: unknown): void;
}

export class SceneAdventure extends panel('SceneAdventure', {
  zOrder: Z.BASE,
  scaleMode: ScaleMode.FULL_SCREEN,
  title: TitleConfig.None,
  bottom: 3,
  sound: MUSIC,
  mask: false,
}) {
  /**
   * Key of this line's record in the player's document, used as the prefix of paths such as
   * stage2.isPassLast.
   */
  readonly urkey: 'stage' | 'stage2';
  readonly container = new EntityContainer();
  /** he has just won the stage before, and walks on */
  needPlayNextCountyAni = false;
  /**
   * Exists from onCreate on. The container drives it in each frame and ends it with the scene.
   */
  battle?: FakeBattle;
  wut!: WidgetMainUnlock;
  guideFinger?: Finger;
  private readonly widgetTitle = new WidgetAdvTitle();
  private readonly way: StageWay;
  private chest?: IdleChest;
  /**
   * The vertical offset from the skin, kept at the first resize as the base for all later ones.
   */
  private wayCenter?: number;

  constructor(readonly sttype: StageLine = 1) {
    super();
    this.urkey = LINE_PATHS[sttype];
    this.way = new StageWay(this, sttype);
    this.addInvokeDisplay(() => kuser.timeLimit.checkShow());
  }

  override onCreate(): void {
    kuser.title.callBackList.invoke();
    this.pushed(new WidgetMainBottom('bottomBattle'));
    this.pushed(new WidgetMainHead());
    setEntry(this.gpTop0, 'battleTop');
    setEntry(this.gpTop1, 'battleTop2');
    setEntry(this.gpTop2, 'battleTop3');
    setEntry(this.gpBottomRight, 'bottomRight');
    this.gpUI.addChildAt(this.widgetTitle, 0);
    this.wut = this.pushed(new WidgetMainUnlock());
    this.wut.standAt(this.gpUnlock);
    // Created before the first placeBottom; resize takes its presence as the sign that the scene
    // has been set up.
    this.chest = new IdleChest(this);
    tapAloud(this.gpChest, () => this.chest?.open());
    this.updateStageAll();
    this.battle = new FakeBattle(this.gpBattle, this);
    this.container.addEntity(this.battle);
    this.btnWorld.bg = 'G-GJ-TZAN01_png';
    this.follow();
    this.setUpButtons();
    this.showChat();
    this.placeBottom();
    // The county's name stays hidden until playNextConutyAni drops it in.
    this.gpMapTitle.visible = false;
    this.bind(kuser.unlock.getOpenSource(def.OpenKey.Interior), this.widgetTitleBtn, 'visible', Boolean);
    // If no such class is registered, the field stays empty and onFingerTo passes over it.
    if (classByName('guide.GuideFinger')) this.guideFinger = this.pushed(createByName<Finger>('guide.GuideFinger'));
    // Added to the distance that the skin gives, so the top bar moves down by 50 and keeps its own
    // margin.
    if (isMiniGame()) this.gpTopMain.top = (this.gpTopMain.top ?? 0) + HOST_BAR;
    setLocalTimeScale(1);
    kuser.secretMerchant.openPanel();
  }

  /**
   * Hands the view back, so that it can be stored or chained in the same expression.
   */
  private pushed<V extends View>(view: V): V {
    director.scene.push(view);
    return view;
  }

  override _onResize(): void {
    this.gpUI.top = director.notchSize;
  }

  override resize(): void {
    super.resize();
    const { UIScale: scale } = director;
    spanWidth(this.gpUI);
    Object.assign(this.gpBottomRight, { scaleX: scale, scaleY: scale }); // stands beside it
    // Kept only once. Reading it anew each time would add the new shift to the previous one, and
    // the way would sink further with every resize.
    this.wayCenter ??= this.scContent.verticalCenter ?? 0;
    // At a scale of 0.8 the way lies 300 * 0.2 = 60 lower; at full scale it keeps its place.
    this.scContent.verticalCenter = this.wayCenter + SINKS * (1 - scale);
    // A resize can come before onCreate has made the chest; onCreate then places the bottom
    // itself.
    if (this.chest) this.placeBottom();
    this.wut?.standAt(this.gpUnlock);
  }

  /** Below the field of the skirmish, whatever the height of the screen. */
  private placeBottom(): void {
    const { gpBottom, gpBattleUI } = this;
    // The lower edge of a box centred with an offset: on a height of 1280, a field of 400 shifted
    // by 50 ends at (1280 + 400) / 2 + 50 = 890.
    gpBottom.top = (director.height + gpBattleUI.height) / 2 + (gpBattleUI.verticalCenter ?? 0);
  }

  /**
   * Ties the scene to what may change while it is open: privileges, awards, the sweep's unlocking,
   * the end of a county and the player's level.
   */
  private follow(): void {
    const { remote, stageManager, unlock } = kuser;
    this.bindWithFunc(getPrivilegeSource(), () => this.updateTitle(), false);
    this.bind(stageManager.advReward, this.imChestDot, 'visible');
    this.bind(unlock.getOpenSource('sweep'), this.btnFast, 'icon', (isOpen) =>
      isOpen ? FAST : getIcon(FAST, TAIL_GREY),
    );
    // Also covers the case where the record changes by a reply: the boss button and the map button
    // then trade places.
    this.bindWithFunc(remote.source(`${this.urkey}.isPassLast`, false), () => this.updateBossBtnState());
    this.bindWithFunc(remote.source('level', 1), () => this.way.updateStates(), false);
  }

  private setUpButtons(): void {
    const { btnFast, btnBoss, btnWorld, btnQuickChallenge, sttype } = this;
    const { stageManager } = kuser;
    btnFast.visible = !(config.useSdk && kex.is_available('is_aduit'));
    const dot = new Redot();
    dot.install(btnFast);
    this.bind(stageManager.freeFast, dot, 'value');
    // The check comes first, and the panel opens only if it passes.
    tap(btnFast, () => checkIsOpen('sweep', true) && this.pushed(new PanelAdvFast()));
    // Both buttons share one handler, which decides by the player's progress and not by the button
    // that was tapped.
    for (const button of [btnBoss, btnWorld]) tap(button, this.onTapBoss, this);
    const mayHurry = sttype === 1 ? stageManager.dsCouldQuickChallenge1 : stageManager.dsCouldQuickChallenge2;
    this.bind(mayHurry, btnQuickChallenge, 'visible', (may) => !!may);
    tap(btnQuickChallenge, () => {
      // Quick fights may have moved the player on, so the stage and the buttons are brought up to
      // date once that panel is gone.
      this.pushed(new PanelAdventureQuickChallenge(sttype)).byDestroy(() => {
        this.updateStageAll();
        this.updateBossBtnState();
      });
    });
  }

  private showChat(): void {
    const { gpChatContent, gpChat } = this;
    const { width, height } = gpChatContent;
    // Cuts the passing messages off at the edges of the chat box.
    gpChatContent.clipRect = { x: 0, y: 0, width, height };
    // Without a listener for this event the button would do nothing, so it is hidden.
    gpChat.visible = isAnswered(def.OPEN_CHAT);
    tap(gpChat, () => dispatchEvent(def.OPEN_CHAT));
    kuser.chat.addLastDanmakuToComponent(gpChatContent);
    this.bind(kuser.chat.upPrivate, this.imChatDot, 'visible', Boolean);
    addEventListener('chatMsg', this.onChat, this);
  }

  private onChat(message: ChatRecord): void {
    kuser.chat.addLastDanmakuToComponent(this.gpChatContent, message);
  }

  // Where he stands

  updateStageAll(): void {
    const { way } = this;
    // Read and cleared before use, so that the walk belongs to one update only. A later call, such
    // as after quick fights, shows the stage without it.
    const arrives = this.needPlayNextCountyAni;
    this.needPlayNextCountyAni = false;
    way.updateBg();
    way.updateStage(arrives, () => {
      // Listens first and then tries at once. tellOfLoot takes the listener away as soon as it
      // succeeds; in the other order a success at once would leave the listener behind.
      addEventListener(def.TOP_VIEW_CHANGE, this.tellOfLoot, this);
      this.tellOfLoot();
    });
    this.updateTitle();
  }

  /** As soon as nothing stands in front any more, such as the merchant or a new hero. */
  private tellOfLoot(): void {
    // Something still lies on top, so the listener stays and the next change of the top view tries
    // again.
    if (director.getTopView() !== this) return;
    removeEventListener(def.TOP_VIEW_CHANGE, this.tellOfLoot, this);
    openAdvLootUp(this.sttype, this.way.current.id);
  }

  private updateTitle(): void {
    this.widgetTitle.setStage(this.sttype, this.way.current.id);
  }

  /** At the end of a county the way leads on over the map. */
  updateBossBtnState(): void {
    // Both are needed: the flag alone can be set at a stage that is not the last, and onTapBoss
    // then passes on without the map.
    const isOver = this.way.isLastStage && kuser.remote.fetch(`${this.urkey}.isPassLast`, false);
    this.btnWorld.visible = isOver;
    this.btnBoss.visible = !isOver;
  }

  /** The name of the county that he has entered drops in. */
  playNextConutyAni(): void {
    const { gpMapTitle, way, sttype } = this;
    openAdvLootUp(sttype, way.current.id);
    this.imgMapTitle.source = way.title;
    // Starts afresh each time, as the last run left the title transparent and hidden. The top is
    // cleared so that the layout does not hold the title while y moves.
    Object.assign(gpMapTitle, { visible: true, alpha: 1, top: undefined, y: TITLE.from });
    tween(gpMapTitle)
      .to({ y: TITLE.to }, TITLE.drop, 'backInOut')
      .wait(TITLE.stays)
      .to({ alpha: 0 }, TITLE.fade)
      .set({ visible: false });
  }

  /** The tutorial's finger points to a part of the scene. */
  onFingerTo(path?: string): void {
    // Opening the stages without a path is allowed and points at nothing.
    if (!path) return;
    if (path === 'btnBoss') this.btnBoss.playAni();
    // Each part of the path names one step down: gpTop0/btn becomes gpTop0 and then btn.
    this.guideFinger?.addTarget(this, undefined, path.split('/'), this.widgetQuest);
  }

  // The boss

  private onTapBoss(): void {
    const { sttype, way } = this;
    for (const button of [this.btnBoss, this.btnWorld]) button.stopAni();
    // A finished county comes before any new fight. At the last stage the map opens, where the
    // player moves on; elsewhere the server is asked directly and the scene updates after success.
    // In both cases no battle is prepared.
    if (kuser.remote.fetch(`${this.urkey}.isPassLast`, false)) {
      if (way.isLastStage) this.pushed(new PanelAdvWorld(sttype));
      else requestOnce(route.passLastStage, { type: sttype }, ({ code }) => !code && this.updateStageAll());
      return;
    }
    const { openLv = 0, name, state, bossReward, Army } = way.current;
    // The stage's own level limit, tested before the line-up opens, so nobody arranges troops for
    // a fight that is still locked.
    if (openLv > kuser.remote.fetch('level', 1)) {
      toast('toastStageUnlock', openLv);
      return;
    }
    // The fight does not begin here: the line-up panel gets it as a callback.
    const before = this.pushed(new PanelEmbattleStage(() => this.fight(), sttype === 2));
    const stateName = table.getFromGroup('state', sttype, state).name;
    before.setStageContent(str('lbStateStage', stateName, name), bossReward, Army);
    // Asked for while the player still arranges the troops; fight uses the same map id.
    fetchScenery(countyOf(way.current).mapId);
  }

  private fight(): void {
    const { sttype, way } = this;
    requestOnce(route.farmBoss, { type: sttype }, ({ code, data }) => {
      // On an error, or without a battle record, the player stays in this scene.
      if (code || !data) return;
      const record = decode(data);
      // Held before the loading starts, so the map and the battle scene work with the same stage.
      const stage = way.current;
      const { mapId } = countyOf(stage);
      // Both classes take the same arguments, so the line alone decides which one is created.
      const Scene = sttype === 1 ? SceneAdvBattle : SceneAdvBattle10v10;
      loadBattleResAndCall(record as never, mapId, () =>
        director.changeScene(new Scene(mapId, record, way.isLastStage, stage)),
      );
    });
  }

  // Frames

  override onUpdate(): void {
    this.container.update();
  }

  /**
   * The skirmish ends with the container, and the way is told to leave. The button animations and
   * the quest widget are ended by hand here.
   */
  override onDestroy(): void {
    this.container.destroy();
    this.way.leave();
    for (const button of [this.btnBoss, this.btnWorld]) button.stopAni();
    this.widgetQuest.destroy({ children: true });
  }
}
