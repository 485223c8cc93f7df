/**
 * The heroes of the player's main formation: five places above, and the pages of the one who is chosen.
 *
 * @namespace hero2
 */
import type { ItemRenderer } from '#engine/lists/itemRenderer';
import type { ItemTap } from '#engine/lists/list';
import { classByName, createByName } from '#engine/registry';
import { isAnswered } from '#framework/answered';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { kuser } from '#framework/kuser';
import { isMiniGame } from '#framework/plat/environment';
import { sound } from '#framework/sound';
import type { Reply } from '#net/reply';
import { ScaleMode, Z } from '#ui/layers';
import { checkIsOpen } from '#ui/locks';
import { toast } from '#ui/messages/toast';
import { panel } from '#ui/panel';
import { Redot } from '#ui/plugins/redot';
import { type TabClass, TabPageManager } from '#ui/tabs/tabPageManager';
import { itemTap, tap } from '#ui/tap';
import { getUnitConfig } from '#ui/util/items';
import { showMessage } from '#ui/util/prompts';
import type { View } from '#ui/view';
import { EMBATTLE_NUM, TYPE_MAIN_1 } from '../formation/constants.ts';
import { getEmbattleUnlockLevel, getUnlockedEmbattleCount } from '../formation/unlocked.ts';
import { HeroEmbattleIcon } from '../icons/slotIcons.ts';
import { canAwaken, type HeroData } from '../model/hero.ts';
import { canChooseHero, chooseHero } from './chooseHero.ts';
import { HeroHost, HeroTab, PanelHeroType } from './heroHost.ts';
import { type HeroTabData, TabHeroBtn } from './tabHeroBtn.ts';

const PLACE_LOCKED = 1155;
const CLOSED = 200200;

/** In the order of `HeroTab`. A page that nobody has registered has no tab. */
const TABS: readonly (HeroTabData & { page: string })[] = [
  { page: 'hero2.TabHeroGeneral', icon: 'ZC-XUI-ZL_png', redot: 'upFetter' },
  { page: 'hero2.TabHeroLevel', icon: 'ZC-XUI-SJ_png', redot: 'upLevel' },
  { page: 'hero2.TabHeroRank', icon: 'ZC-XUI-JJ_png', redot: 'upStar' },
  { page: 'hero2.TabHeroSkill', icon: 'ZC-XUI-JN_png', redot: 'upSkill' },
  { page: 'gem.TabHerolGem', icon: 'ZC-XUI-BS_png', redot: 'upGemWear', open: 'gem' },
  { page: 'runic.TabHeroRunic', icon: 'ZC-XUI-FW_png', redot: 'upRunicWear', open: 'runic' },
  { page: 'hero2.TabHeroAwaken', icon: 'ZC-XUI-JX_png', redot: 'upAwaken', open: 'heroAwaken' },
];

const ASSIST_EDITOR = 'embattle.PanelAssist';

/** The tutorial's pointer, of the scene below. */
interface Guided {
  guideFinger?: { addTarget(view: View, state: number, path: readonly string[]): void };
}

export class PanelHero extends panel(
  'PanelHero',
  {
    zOrder: Z.FRONT,
    scaleMode: ScaleMode.FULL_SCREEN,
    bottom: 0,
    title: 'hero',
    sound: 100001,
    excludeKey: [def.EXCLUDE_PANEL, 'PanelHero'],
  },
  HeroHost,
) {
  private _selectHeroIndex = 0;
  private tabs?: TabPageManager;

  constructor(
    private readonly initSid: string | null = null,
    private readonly initTab = HeroTab.GENARL,
    private readonly showFinger = 0,
  ) {
    super();
  }

  override get heroData(): HeroData | null {
    const sid = this._heroList[this._selectHeroIndex]?.hero?.sid;
    return (sid && kuser.heroManage.heroes[sid]?.data) || null;
  }

  override onCreate(): void {
    const { initSid } = this;
    this.tabBars.itemRenderer = TabHeroBtn;
    this.lsHero.itemRenderer = HeroEmbattleIcon;
    this.curEmIdx = initSid ? teamOf(initSid) : activeTeam();
    this.updateHeroList();
    this.onSelectHero(Math.max(0, initSid ? this._heroList.findIndex(({ hero }) => hero?.sid === String(initSid)) : 0));
    this.listen();
    this.addTabs();
    this.pointToMaster();
    if (isMiniGame()) for (const button of [this.btnAssist, this.btnEmbattle]) button.verticalCenter = 50;
  }

  override _onResize(): void {
    this.gpUI.top = director.notchSize;
  }

  private listen(): void {
    itemTap(this.lsHero, ({ itemIndex }: ItemTap) => this.onTapHero(itemIndex));
    tap(this.btnAssist, () => this.openAssists());
    tap(this.btnEmbattle, () => dispatchEvent(def.OPEN_EMBATTLE, null, () => this.updateHeroSelect()));
    tap(this.btnBack, () => {
      this.close();
      sound.play(CLOSED);
    });
    this.btnAssist.visible = !!classByName(ASSIST_EDITOR);
    this.btnEmbattle.visible = isAnswered(def.OPEN_EMBATTLE);
    const dot = new Redot();
    dot.install(this.btnAssist);
    this.bind(kuser.embattle.upAssist, dot, 'value');
  }

  private openAssists(): void {
    if (!checkIsOpen(def.OpenKey.Assist, true)) return;
    const editor = createByName<View>(ASSIST_EDITOR);
    editor.byDestroy(() => this.updateHeroSlot());
    director.scene.push(editor);
  }

  // Pages

  private addTabs(): void {
    const tabs = new TabPageManager(this.tabBars, this.view);
    this.tabs = tabs;
    TABS.forEach(({ page, ...data }, tab) => {
      const Page = classByName(page) as TabClass | undefined;
      tabs.addTabPage(data, Page as TabClass, false, () => this.mayOpen(tab), [PanelHeroType.myHero]);
      if (!Page) tabs.hideTabView(tab);
    });
    tabs.validNow();
    tabs.onSelectTab(this.initTab);
    if (tabs.selectedIndex < 0) tabs.onSelectTab(HeroTab.GENARL);
  }

  private mayOpen(tab: HeroTab): boolean {
    const { heroData } = this;
    if (tab === HeroTab.GENARL) return true;
    if (tab !== HeroTab.AWAKEN) return !!heroData;
    const may = !!heroData && canAwaken(heroData.cid);
    if (!may) toast('toastRedHeroAwaken');
    return may;
  }

  private pointToMaster(): void {
    if (!this.showFinger) return;
    const { guideFinger } = director.scene.baseView as Guided;
    guideFinger?.addTarget(this, HeroTab.GENARL, ['view', '0', '0', 'btnArmorMaster']);
  }

  // Places

  private updateHeroList(team = this.curEmIdx): void {
    const { heroes } = kuser.heroManage;
    const slots = kuser.remote.fetch(`embattleSlot.${TYPE_MAIN_1}`, {})[team] ?? {};
    this.curEmIdx = team;
    const unlocked = getUnlockedEmbattleCount();
    this._heroList = Array.from({ length: EMBATTLE_NUM }, (_, place) => {
      const hero = heroes[slots[place]]; // the bag may have lost whom the team names
      if (hero) return { hero: hero.data, redotSrc: hero.upTotal, dsLv: hero.dsLevel, dsStar: hero.dsStar };
      if (place >= unlocked) return { lock: getEmbattleUnlockLevel(place) };
      return canChooseHero() ? { redotSrc: kuser.embattle.upEmbattle } : { noShow: true };
    });
    this.lsHero.data = this._heroList;
  }

  override updateHeroSlot(rebuild = false, team?: number): void {
    if (this.destroyed) return;
    if (rebuild) this.updateHeroList(team);
    this.onSelectHero(this._selectHeroIndex);
  }

  override updateHeroSelect(team?: number): void {
    this.updateHeroSlot(true, team);
  }

  private onSelectHero(place: number): void {
    this._selectHeroIndex = place;
    this.lsHero.selectedIndex = place;
    const { heroData, tabs } = this;
    if (!heroData && tabs?.selectedIndex) tabs.onSelectTab(HeroTab.GENARL);
    if (!heroData && place) {
      this.onSelectHero(0);
      return;
    }
    if (heroData) this.imBg.source = `T-YXZL-BJing0${getUnitConfig(heroData.cid, 'country')}_png`;
    for (const button of this.tabBars.children as ItemRenderer[]) button.dataChanged();
    this.showPage();
  }

  private showPage(): void {
    const { tabs, heroData } = this;
    const page = tabs?.getSelectView();
    if (!tabs || !page) return;
    const isAwaken = tabs.getSelectedCfg()?.index === HeroTab.AWAKEN;
    if (isAwaken && heroData && !canAwaken(heroData.cid)) {
      toast('toastRedHeroAwaken2');
      tabs.onSelectTab(HeroTab.GENARL);
      this.scTabs.scrollH = 0;
    } else page.onSelect?.();
  }

  private onTapHero(place: number): void {
    const { hero, lock } = this._heroList[place];
    if (hero) {
      this.onSelectHero(place);
      return;
    }
    this.lsHero.selectedIndex = this._selectHeroIndex;
    if (lock !== undefined) showMessage(PLACE_LOCKED, lock);
    else this.fill(place);
  }

  private fill(place: number): void {
    chooseHero(kuser.embattle.getEngageCandidates(), ({ sid }) => {
      const answer = ({ code }: Reply) => {
        if (code || this.destroyed) return;
        this._selectHeroIndex = place;
        this.updateHeroSelect();
      };
      kuser.embattle.setEmbattle(sid, place, answer, this.curEmIdx);
    });
  }

  override onDestroy(): void {
    this.tabs?.destroy();
  }
}

const activeTeam = (): number => kuser.remote.fetch('embattleLastSelect.main', [TYPE_MAIN_1, 0])[1] ?? 0;

/** The team in which he stands; the last one when he stands in none. */
function teamOf(sid: string): number {
  const teams = Object.entries(kuser.remote.fetch(`embattleSlot.${TYPE_MAIN_1}`, {}));
  const found = teams.find(([, slots]) => Object.values(slots).some((held) => String(held) === sid)) ?? teams.at(-1);
  return Number(found?.[0] ?? 0);
}
