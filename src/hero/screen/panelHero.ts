/**
 * The heroes of the player's main formation: five places above, and the pages of the one who is chosen.
 *
 * @namespace hero2
 */
import type { ItemRenderer } from '#engine/lists/itemRenderer';
import { classByName, createByName } from '#engine/registry';
import { isAnswered } from '#framework/answered';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { isMiniGame } from '#framework/plat/environment';
import type { Reply } from '#net/reply';
import { getIcon, TAIL_GREY } from '#ui/icons';
import { checkIsOpen } from '#ui/locks';
import { showMessage } from '#ui/messages/prompts';
import { Redot } from '#ui/plugins/redot';
import { tap } from '#ui/tap';
import type { View } from '#ui/view';
import { EMBATTLE_NUM, TYPE_MAIN_1 } from '../formation/constants.ts';
import { getEmbattleUnlockLevel, getUnlockedEmbattleCount } from '../formation/unlocked.ts';
import type { HeroData } from '../model/hero.ts';
import { canChooseHero, chooseHero } from './chooseHero.ts';
import { HeroTab, PanelHeroType } from './heroHost.ts';
import { type HeroPage, HeroPanel } from './heroPanel.ts';

const PLACE_LOCKED = 1155;

/** In the order of `HeroTab`. */
const PAGES: readonly HeroPage[] = [
  { page: 'hero2.TabHeroGeneral', icon: 'ZC-XUI-ZL_png', redot: 'upFetter' },
  { page: 'hero2.TabHeroLevel', icon: 'ZC-XUI-SJ_png', redot: 'upLevel' },
  { page: 'hero2.TabHeroRank', icon: 'ZC-XUI-JJ_png', redot: 'upStar' },
  { page: 'hero2.TabHeroSkill', icon: 'ZC-XUI-JN_png', redot: 'upSkill' },
  { page: 'gem.TabHerolGem', icon: 'ZC-XUI-BS_png', redot: 'upGemWear', open: 'gem' },
  { page: 'runic.TabHeroRunic', icon: 'ZC-XUI-FW_png', redot: 'upRunicWear', open: 'runic' },
  { page: 'hero2.TabHeroAwaken', icon: 'ZC-XUI-JX_png', redot: 'upAwaken', open: 'heroAwaken' },
];

interface TabRow {
  name?: string;
  icon: string;
  redotSrc?: HeroPage['redot'];
  disableIcon?: string;
}

let tabRows: readonly TabRow[] | undefined;

/** The pages that every hero has, for a bar of tabs with names. */
export function getTabCfg(): readonly TabRow[] {
  // The rows are built at the first call and shared from then on, so names that change later do
  // not reach them. The slice ends before `AWAKEN` and leaves six rows.
  const names = getConst<readonly string[]>('lbHeroInterfaceFunction', []);
  tabRows ??= PAGES.slice(0, HeroTab.AWAKEN).map(({ icon, redot, open }, tab) => ({
    name: names[tab],
    icon,
    redotSrc: tab === HeroTab.GENARL ? undefined : redot,
    disableIcon: open && getIcon(icon, TAIL_GREY),
  }));
  return tabRows;
}

const ASSIST_EDITOR = 'embattle.PanelAssist';

/** The tutorial's pointer, of the scene below. */
interface Guided {
  guideFinger?: { addTarget(view: View, state: number, path: readonly string[]): void };
}

/**
 * Holds no hero of its own: `heroData` follows from `_heroList` and `_selectHeroIndex`, so a
 * change of either changes what all pages see. After a change in the team the list has to be
 * rebuilt before a place is selected, which `updateHeroSlot(true)` does.
 */
export class PanelHero extends HeroPanel {
  protected readonly pages = PAGES;

  constructor(
    private readonly initSid: string | null = null,
    private readonly initTab = HeroTab.GENARL,
    private readonly showFinger = 0,
  ) {
    super({ sound: 100001 });
  }

  override get heroData(): HeroData | null {
    // The slot gives only the sid; the record is looked up afresh. Null when the place is empty or
    // the hero is no longer held.
    const sid = this._heroList[this._selectHeroIndex]?.hero?.sid;
    return (sid && kuser.heroManage.heroes[sid]?.data) || null;
  }

  /** Where the tutorial points: the first place whose hero has no star yet, or else the first one. */
  get canUpStarHero(): ItemRenderer | undefined {
    // Empty places have no sid and are passed over. Stars 2, 0, 1 give place 1; when all have
    // stars, -1 becomes place 0.
    const place = this._heroList.findIndex(({ hero }) => hero?.sid && !kuser.heroManage.heroes[hero.sid]?.data.star);
    return this.lsHero.rows[Math.max(0, place)];
  }

  override onCreate(): void {
    super.onCreate();
    const { initSid } = this;
    // The order matters: the team decides the list, the list the hero, and `addTabs` needs the
    // hero to know whether `initTab` may open. As there are no tabs yet, `onSelectHero` cannot
    // switch to the general page here.
    this.curEmIdx = initSid ? teamOf(initSid) : activeTeam();
    this.updateHeroList();
    this.onSelectHero(Math.max(0, initSid ? this._heroList.findIndex(({ hero }) => hero?.sid === String(initSid)) : 0));
    this.listen();
    this.addTabs(PanelHeroType.myHero, this.initTab);
    this.pointToMaster();
    if (isMiniGame()) for (const button of [this.btnAssist, this.btnEmbattle]) button.verticalCenter = 50;
  }

  private listen(): void {
    tap(this.btnAssist, () => this.openAssists());
    tap(this.btnEmbattle, () => dispatchEvent(def.OPEN_EMBATTLE, null, () => this.updateHeroSelect()));
    this.btnAssist.visible = !!classByName(ASSIST_EDITOR);
    this.btnEmbattle.visible = isAnswered(def.OPEN_EMBATTLE);
    const dot = new Redot();
    dot.install(this.btnAssist);
    // Bound by the panel, not by a page, as the dot belongs to no single hero.
    this.bind(kuser.embattle.upAssist, dot, 'value');
  }

  private openAssists(): void {
    if (!checkIsOpen(def.OpenKey.Assist, true)) return;
    const editor = createByName<View>(ASSIST_EDITOR);
    // No rebuild: assists do not stand in these places, so showing the same hero again is enough.
    editor.byDestroy(() => this.updateHeroSlot());
    director.scene.push(editor);
  }

  private pointToMaster(): void {
    if (!this.showFinger) return;
    const { guideFinger } = director.scene.baseView as Guided;
    // The path leads through `view` into the first page, so this can only run after `addTabs`.
    guideFinger?.addTarget(this, HeroTab.GENARL, ['view', '0', '0', 'btnArmorMaster']);
  }

  // Places

  private updateHeroList(team = this.curEmIdx): void {
    const { heroes } = kuser.heroManage;
    const slots = kuser.remote.fetch(`embattleSlot.${TYPE_MAIN_1}`, {})[team] ?? {};
    // Remembered, so that later calls without a team stay with this one.
    this.curEmIdx = team;
    const unlocked = getUnlockedEmbattleCount();
    // One entry for each place, whoever stands there or not. The hero is tested first, so he is
    // shown even in a place that is still locked. With three places unlocked and two heroes in
    // front, place 2 is free and places 3 and 4 carry the level that opens them.
    this._heroList = Array.from({ length: EMBATTLE_NUM }, (_, place) => {
      const hero = heroes[slots[place]]; // the bag may have lost whom the team names
      if (hero) return { hero: hero.data, redotSrc: hero.upTotal, dsLv: hero.dsLevel, dsStar: hero.dsStar };
      if (place >= unlocked) return { lock: getEmbattleUnlockLevel(place) };
      return canChooseHero() ? { redotSrc: kuser.embattle.upEmbattle } : { noShow: true };
    });
    this.lsHero.data = this._heroList;
  }

  override updateHeroSlot(rebuild = false, team?: number): void {
    // Editors and replies call back late, when the panel may have been closed.
    if (this.destroyed) return;
    // `team` counts only together with `rebuild`. Otherwise the list stays and just the buttons,
    // the land and the page are shown again.
    if (rebuild) this.updateHeroList(team);
    this.onSelectHero(this._selectHeroIndex);
  }

  override updateHeroSelect(team?: number): void {
    this.updateHeroSlot(true, team);
  }

  protected override onTapHero(place: number): void {
    const { hero, lock } = this._heroList[place];
    if (hero) {
      this.onSelectHero(place);
      return;
    }
    // Nobody was chosen by this tap, so the mark goes back to the hero whose page is open.
    this.lsHero.selectedIndex = this._selectHeroIndex;
    // Compared with undefined, as a level of 0 would still be a lock.
    if (lock !== undefined) showMessage(PLACE_LOCKED, lock);
    else this.fill(place);
  }

  private fill(place: number): void {
    chooseHero(kuser.embattle.getEngageCandidates(), ({ sid }) => {
      const answer = ({ code }: Reply) => {
        if (code || this.destroyed) return;
        // Set only after the server has agreed, and before the rebuild, which then shows the
        // newcomer. Until then the old hero stays chosen, and a refusal changes nothing.
        this._selectHeroIndex = place;
        this.updateHeroSelect();
      };
      kuser.embattle.setEmbattle(sid, place, answer, this.curEmIdx);
    });
  }
}

/**
 * The saved pair is formation and team; only the team is read, and it is 0 when nothing was saved.
 */
const activeTeam = (): number => kuser.remote.fetch('embattleLastSelect.main', [TYPE_MAIN_1, 0])[1] ?? 0;

/** The team in which he stands; the last one when he stands in none. */
function teamOf(sid: string): number {
  const teams = Object.entries(kuser.remote.fetch(`embattleSlot.${TYPE_MAIN_1}`, {}));
  // Sids are compared as strings, since the mirror may hold them as numbers. With '7' in team 0
  // and '9' in team 1, '9' gives 1, and so does a hero who stands in neither. With no teams at all
  // the result is 0.
  const found = teams.find(([, slots]) => Object.values(slots).some((held) => String(held) === sid)) ?? teams.at(-1);
  return Number(found?.[0] ?? 0);
}
