/**
 * The publisher's side-box: an icon at the edge of the screen, which the player drags where he likes, and a panel that
 * slides in from there. It lies above every scene, and what it shows is the publisher's.
 *
 * @namespace omPage
 */
import type { Box } from '#engine/display/box';
import { Group } from '#engine/display/group';
import { Drag } from '#engine/lists/drag';
import { Scroller } from '#engine/lists/scroller';
import type { Label } from '#engine/text/label';
import { TOUCH, type Touch } from '#engine/touch';
import { removeTweens, tween } from '#engine/tween';
import { tapAloud } from '#ui/tap';
import { ViewAgent } from '#ui/viewAgent';
import { BoxContent } from './boxContent.ts';
import { createControl, createEntry, createImage, createLabel, createList } from './boxParts.ts';
import type { BoxEntry } from './boxRes.ts';
import { readVipData } from './boxService.ts';
import { attemptCall, type BoxGame, type OmGame, wxHost } from './publisherSdk.ts';

/**
 * Builds the icon and the sliding panel once the publisher's configuration has arrived and says
 * the box is on. Layout, texts and games are read from the static BoxRes, which the base
 * constructor renews and the configuration fills, so the pages are made only after that. Opening
 * the panel asks for the player's payments again and updates the VIP page in place, while
 * scrolling to the end of the games fetches the next page. If the box is not on, it stays hidden
 * and its parts are never created.
 */
const SLIDE = 200;
/** After a drag the icon hears no tap for so long. */
const REST = 200;

type PageName = 'account' | 'vip' | 'gameCenter' | 'qr';

export class BoxView extends BoxContent {
  /** When everything that will be there is there. */
  readonly ready: Promise<void>;
  /**
   * True during a drag and for REST afterwards, when a tap on the icon must not open the panel.
   */
  moving = false;
  boxIcon!: Box;
  basePage!: Group;
  tabBar!: Group;
  vipWxLabel?: Label;
  vipRuleGroup!: Group;
  gameList!: Group;
  vipBtn!: Box;
  normalBtn!: Box;
  qrBtn!: Box;
  private readonly pages = {} as Record<PageName, Group>;
  private readonly agent = new ViewAgent(this);
  /**
   * Flips when a slide starts, not when it ends.
   */
  private isOpen = false;

  constructor(omGame: OmGame, width?: number, height?: number) {
    super(omGame, width, height);
    this.visible = false;
    // Started here and not in the base constructor, because this class's own fields, such as
    // pages, are set up only once super has returned. It also resolves when the box is not on, so
    // check isOn before using the parts.
    this.ready = this.initBoxView();
  }

  get accountPage(): Group {
    return this.pages.account;
  }
  get vipPage(): Group {
    return this.pages.vip;
  }
  get gameCenterPage(): Group {
    return this.pages.gameCenter;
  }
  get qrPage(): Group {
    return this.pages.qr;
  }

  async initBoxView(): Promise<void> {
    await this.initGameData();
    // The box may have been destroyed during the wait. The order below matters: the tabs and the
    // close control are added to basePage, which createPages makes, and come after the pages so as
    // to lie above them.
    if (!this.isOn || this.destroyed) return;
    this.initBoxIcon();
    this.createPages();
    this.createTabBar();
    this.initCloseIcon();
    this.initScale();
    if (this.parent instanceof Group) this.follow(this.parent);
  }

  /** The window may change its shape. */
  private follow(layer: Group): void {
    const fit = () => {
      Object.assign(BoxContent, { gameWidth: layer.width, gameHeight: layer.height });
      this.initScale();
    };
    layer.on('resize', fit);
    // Without this the layer would go on calling a destroyed box.
    this.once('destroyed', () => layer.off('resize', fit));
  }

  async refreshVipData(): Promise<void> {
    const reply = await this.getVipData();
    const known = reply && readVipData(reply);
    // A failed or invalid answer leaves the last known figures standing.
    if (!known || this.destroyed) return;
    const { isVip, ...paid } = known;
    // Written on BoxContent because assigning through BoxView would give the subclass a value of
    // its own, hiding the one that the constructor resets.
    BoxContent.isVip = isVip;
    Object.assign(BoxView.BoxRes.vip.vipRuleData, paid);
    this.checkVipBtn();
    this.showVipRules();
  }

  // The icon

  initScale(): void {
    const { gameWidth, gameHeight, pageWidth, pageHeight } = BoxView;
    // The page fills the width and is centred in the height: a window of 375 x 812 gives scale 0.5
    // and y = (812 - 667) / 2 = 72.5. In a low, wide window y turns negative.
    const scale = gameWidth / pageWidth;
    this.scale.set(scale);
    this.y = (gameHeight - pageHeight * scale) / 2;
  }

  initBoxIcon(): void {
    const { boxIcon } = BoxView.BoxRes;
    const icon = createControl(boxIcon, () => this.moving || this.switchBasePage());
    Object.assign(icon, { anchorX: boxIcon.width / 2, anchorY: boxIcon.height / 2 });
    this.boxIcon = this.addChild(icon);
    let held = { x: 0, y: 0 };
    icon.on(TOUCH.begin, (touch: Touch) => {
      held = touch.getLocalPosition(icon);
    });
    new Drag(icon, {
      pressed() {},
      takes: () => true,
      dragged: ({ x, y }) => {
        this.moving = true;
        // Moves by the distance from the point first held: an icon at 100, held at 30 and now
        // touched at 45, goes to 115.
        this.moveIcon(icon.x + x - held.x, icon.y + y - held.y);
      },
      released: (dragged) => {
        // The delay outlasts the tap that may follow the release; cleared at once, that tap would
        // open the panel.
        if (dragged) this.agent.setTimeout(() => Object.assign(this, { moving: false }), null, REST);
      },
    });
  }

  /** It stays on the screen. */
  private moveIcon(x: number, y: number): void {
    const { pageWidth, pageHeight } = BoxView;
    // Each axis is judged alone, and a value out of range is dropped, not clamped: the icon keeps
    // its last good x while y may still follow the finger.
    if (x >= 0 && x <= pageWidth) this.boxIcon.x = x;
    if (y >= -this.y && y <= pageHeight + this.y) this.boxIcon.y = y;
  }

  // The panel

  createPages(): void {
    const { pageWidth: width, pageHeight: height, BoxRes } = BoxView;
    // Starts one page width to the left, hidden, where the first slide begins.
    this.basePage = this.addChild(Object.assign(new Group(), { x: -width, width, height, visible: false }));
    // The order of the keys is the order of stacking. qr comes last because it opens on top of a
    // page that stays visible.
    const grounds = { account: BoxRes.account.url, vip: BoxRes.vip.url, gameCenter: BoxRes.gameCenter.url, qr: '' };
    for (const [name, url] of Object.entries(grounds) as [PageName, string][]) {
      const page = Object.assign(new Group(), { label: `${name}Page`, width, height, visible: false });
      // the game behind it hears no taps
      if (url) page.addChild(createImage(url, { touchEnabled: true }));
      this.pages[name] = this.basePage.addChild(page);
    }
    this.initAccountPage();
    this.initVipPage();
    this.initGameCenterPage();
    this.initQrPage();
    this.switchPage('account', true);
  }

  createTabBar(): void {
    const { tabs, ...place } = BoxView.BoxRes.tabBar;
    this.tabBar = Object.assign(new Group(), { flow: 'row', justify: 'center', ...place });
    for (const name of tabs) {
      // Three tabs in 560 get 186 each. They have no picture and only hear taps.
      const tab = createControl({ x: 0, y: 0, width: Math.floor(place.width / tabs.length), height: place.height });
      tapAloud(tab, () => this.switchPage(name, true));
      this.tabBar.addChild(tab);
    }
    this.basePage.addChild(this.tabBar);
  }

  initCloseIcon(): void {
    this.basePage.addChild(createControl(BoxView.BoxRes.closeIcon, () => this.switchBasePage()));
  }

  switchBasePage(): void {
    const { basePage, isOpen } = this;
    this.isOpen = !isOpen;
    this.boxIcon.visible = isOpen;
    basePage.visible = true;
    // A tap during a slide turns it round. The old tween must go first, or its last step could
    // hide a panel that is opening again.
    removeTweens(basePage);
    const slide = tween(basePage).to({ x: isOpen ? -BoxView.pageWidth : 0 }, SLIDE, 'quadOut');
    // Hidden only after the slide out, so that the movement is seen.
    if (isOpen) slide.to({ visible: false });
    else void this.refreshVipData();
    this.checkOpenBoxStats();
  }

  /** Without `show` the page comes or goes. */
  switchPage(name: PageName, show?: boolean): void {
    const page = this.pages[name];
    page.visible = show ?? !page.visible;
    // The QR page lies over the current page and leaves it alone. Choosing any other page hides
    // the rest, an open QR page included.
    if (name === 'qr') return;
    for (const other of Object.values(this.pages)) if (other !== page) other.visible = false;
    this.checkOpenBoxStats();
  }

  checkOpenBoxStats(): void {
    // Reached both from opening the panel and from changing the page, so the publisher is told
    // whichever of the two brings the games into view.
    if (this.isOpen && this.gameCenterPage.visible) void attemptCall(() => BoxView.omGame.omClickOpenBox());
  }

  protected override leaveStage(): void {
    super.leaveStage();
    // There is no basePage if the box was never on or is still waiting for its configuration.
    if (this.basePage) removeTweens(this.basePage);
  }

  // Its pages

  initAccountPage(): void {
    const { textConf, listConf } = BoxView.BoxRes.account;
    const label = createLabel(textConf);
    if (label) this.accountPage.addChild(label);
    this.accountPage.addChild(createList(listConf, this.openGame));
  }

  initVipPage(): void {
    const { vipPage } = this;
    const { textConf, listConf, vipBtnConf, normalBtnConf, qrBtnConf, text2Conf } = BoxView.BoxRes.vip;
    this.vipWxLabel = createLabel(textConf);
    if (this.vipWxLabel) vipPage.addChild(this.vipWxLabel);
    vipPage.addChild(createList(listConf, this.openGame));
    this.vipBtn = vipPage.addChild(createControl(vipBtnConf, () => this.copyWx()));
    this.normalBtn = vipPage.addChild(createControl(normalBtnConf, () => this.showNotVipToast()));
    this.qrBtn = vipPage.addChild(createControl(qrBtnConf, () => this.showQr()));
    // Needs both buttons to exist. They share one place, so just one of them may be visible.
    this.checkVipBtn();
    // The place goes to the group and only the style to the labels: without a width they do not
    // wrap, and their preferred width is that of the whole line.
    const { x, y, width, height, ...style } = text2Conf;
    this.vipRuleGroup = Object.assign(new Group(), { flow: 'tiles', columns: 2, x, y, width, height });
    for (const text of this.vipRules()) {
      const label = createLabel({ ...style, text });
      if (label) this.vipRuleGroup.addChild(label);
    }
    vipPage.addChild(this.vipRuleGroup);
    this.spreadVipRules();
  }

  private vipRules(): string[] {
    // Two rows of condition and progress, such as 30/2000元. showVipRules matches texts to labels
    // by index, so number and order must stay the same.
    const { recharge, totalRecharge, userRecharge, userTotalRecharge } = BoxView.BoxRes.vip.vipRuleData;
    return [
      `方法一：单日充值${recharge}元`,
      `${userRecharge}/${recharge}元`,
      `方法二：历史累计充值${totalRecharge}元`,
      `${userTotalRecharge}/${totalRecharge}元`,
    ];
  }

  private showVipRules(): void {
    const texts = this.vipRules();
    (this.vipRuleGroup.children as Label[]).forEach((label, i) => {
      label.text = texts[i];
    });
    this.spreadVipRules();
  }

  /** What the two columns leave of the width lies between them. */
  private spreadVipRules(): void {
    const { vipRuleGroup } = this;
    const widest = Math.max(...(vipRuleGroup.children as Label[]).map(({ preferredWidth }) => preferredWidth));
    // With a width of 600 and a widest label of 180 the gap is 240; labels wider than 300 get a
    // gap of 0.
    vipRuleGroup.gapX = Math.max(0, vipRuleGroup.width - 2 * widest);
  }

  checkVipBtn(): void {
    const { isVip } = BoxView;
    if (this.vipWxLabel) this.vipWxLabel.visible = isVip;
    this.vipBtn.visible = isVip;
    this.normalBtn.visible = !isVip;
  }

  initGameCenterPage(): void {
    const { listConf } = BoxView.BoxRes.gameCenter;
    const { x, y, width, height, inRow, data } = listConf;
    const room = { paddingTop: 30, paddingBottom: 30, gapX: 10 };
    this.gameList = Object.assign(new Group(), { flow: 'tiles', columns: inRow, justify: 'center', ...room });
    this.addGames(data);
    const scroller = Object.assign(new Scroller(), { x, y, width, height });
    scroller.addChild(this.gameList);
    scroller.on('scrollEnd', () => {
      // With a height of 700 and content of 1900 this asks for more from a scroll position of 1200
      // on. Repeated calls do no harm, as getBoxList returns an empty list while it is fetching or
      // when no games are left.
      if (scroller.scrollV + height >= scroller.contentHeight) void this.loadMoreGames();
    });
    this.gameCenterPage.addChild(scroller);
  }

  private addGames(games: readonly BoxEntry[]): void {
    const { listConf } = BoxView.BoxRes.gameCenter;
    for (const game of games) this.gameList.addChild(createEntry(game, listConf, this.openGame));
  }

  private async loadMoreGames(): Promise<void> {
    const games = await this.getBoxList();
    // The answer may come after the box is gone, when there is no list to add to.
    if (this.destroyed) return;
    BoxView.BoxRes.gameCenter.listConf.data.push(...games);
    this.addGames(games);
  }

  initQrPage(): void {
    const { bgConf, imgConf, closeBtnConf } = BoxView.BoxRes.qr;
    // The background goes in first, so that the code and the close control lie above it. Neither
    // picture is given anything to run.
    this.qrPage.addChild(createControl(bgConf), createControl(imgConf));
    this.qrPage.addChild(createControl(closeBtnConf, () => this.closeQr()));
  }

  // What its controls do

  private readonly openGame = (game: BoxGame): void => this.onGameClick(game);

  /**
   * jump_type is compared as text, so a number 1 matches no branch. Type '0' falls back to the
   * picture when the jump fails. Types '1' and '2' return without reporting the click if their
   * picture or session is missing; an unknown type opens nothing but is still reported.
   */
  onGameClick({ game_id, tunnel_id, jump_appid, jump_path, jump_type, preview_img, kf_session }: BoxGame): void {
    const host = wxHost();
    const showPicture = () => {
      if (preview_img) host.previewImage?.({ urls: [preview_img] });
    };
    if (jump_type === '0') {
      host.navigateToMiniProgram?.({ appId: jump_appid, path: jump_path, fail: showPicture });
    } else if (jump_type === '1') {
      if (!preview_img) return;
      showPicture();
    } else if (jump_type === '2') {
      if (!kf_session) return;
      const noCard = { sendMessageTitle: '', sendMessagePath: '', sendMessageImg: '' };
      host.openCustomerServiceConversation?.({ sessionFrom: kf_session, showMessageCard: true, ...noCard });
    }
    void attemptCall(() => BoxView.omGame.omClickBox({ game_id, tunnel_id, jump_appid, jump_path }));
  }

  copyWx(): void {
    const host = wxHost();
    const success = () => BoxView.showToast('复制成功', 'success');
    // Where the clipboard is absent or refuses, the QR page takes its place.
    const fail = () => this.showQr();
    if (host.setClipboardData) host.setClipboardData({ data: BoxView.BoxRes.vip.textConf.text, success, fail });
    else fail();
  }

  showQr(): void {
    // This toggles the page, so a call while it is open would close it.
    if (BoxView.isVip) this.switchPage('qr');
  }

  closeQr(): void {
    // The toggle can only close here, as the control lies on the QR page and is tapped while that
    // is visible.
    this.switchPage('qr');
  }

  showNotVipToast(): void {
    BoxView.showToast(BoxView.BoxRes.vip.notVipNote);
  }
}
