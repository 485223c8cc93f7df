/** @namespace hero2 */
import { isAnswered } from '#framework/answered';
import { def } from '#framework/def';
import { dispatchEvent } from '#framework/events';
import { tap } from '#ui/tap';
import { EMBATTLE_NUM, TYPE_MAIN_1 } from '../formation/constants.ts';
import { getEmbattleUnlockLevel, getUnlockedEmbattleCount } from '../formation/unlocked.ts';
import { OtherPlayer } from '../lists/otherPlayer.ts';
import type { HeroData } from '../model/hero.ts';
import { findHeroDataFromOtherEmbatte } from '../model/otherHeroData.ts';
import type { EnabledFetters, OtherAssist, OtherEmbattle, Talents, UserEmbattleRecord } from '../records.ts';
import { PanelHeroType } from '../screen/heroHost.ts';
import { type HeroPage, HeroPanel } from '../screen/heroPanel.ts';

const PAGES: readonly HeroPage[] = [
  { page: 'hero2.TabHeroGeneral', icon: 'ZC-XUI-ZL_png' },
  { page: 'hero2.TabHeroSkill', icon: 'ZC-XUI-JN_png' },
  { page: 'gem.TabHerolGem', icon: 'ZC-XUI-BS_png' },
  { page: 'runic.TabHeroRunic', icon: 'ZC-XUI-FW_png' },
  { page: 'hero2.TabHeroAwaken', icon: 'ZC-XUI-JX_png' },
];

/** The heroes of another player, to be looked at. */
export class PanelHeroOther extends HeroPanel {
  protected readonly pages = PAGES;
  /**
   * Made once from the record; the getters below hand its parts to the pages, so these read the
   * other player and not the one who looks.
   */
  override readonly otherPlayer: OtherPlayer;

  constructor(
    userEmbattle: UserEmbattleRecord,
    private readonly defHeroCid?: number | null,
  ) {
    super();
    this.otherPlayer = new OtherPlayer(userEmbattle);
  }

  /**
   * Null when nothing is chosen or the chosen place has no hero; the index may be -1 or point at a
   * free place.
   */
  override get heroData(): HeroData | null {
    return (this._heroList[this._selectHeroIndex]?.hero as HeroData | undefined) ?? null;
  }

  override get otherEmbattle(): OtherEmbattle {
    return this.otherPlayer.otherEmbattle;
  }
  override get otherAssist(): OtherAssist {
    return this.otherPlayer.otherAssist;
  }
  override get otherFetter(): EnabledFetters {
    return this.otherPlayer.otherFetter;
  }
  override get otherTalent(): Talents {
    return this.otherPlayer.otherTalent;
  }

  /**
   * The order matters: the list is filled before a hero is searched in it, and the tabs come last,
   * when heroData can already answer.
   */
  override onCreate(): void {
    super.onCreate();
    this.updateHeroList();
    // Gives -1 when no cid was passed or he is not in the team shown, and onSelectHero gets that
    // as it is.
    this.onSelectHero(this._heroList.findIndex(({ hero }) => hero && hero.cid === this.defHeroCid));
    for (const [button, event] of [
      [this.btnAssist, def.OPEN_ASSIST],
      [this.btnEmbattle, def.OPEN_EMBATTLE],
    ] as const) {
      // A button whose event nobody listens to is hidden, since a tap on it would do nothing.
      button.visible = isAnswered(event);
      tap(button, () => dispatchEvent(event, this.otherPlayer));
    }
    this.addTabs(PanelHeroType.otherPlayer);
  }

  /** His level opens the places, not that of who looks at them. */
  private updateHeroList(team = this.otherPlayer.embattleLastSelectMain[1] ?? 0): void {
    // Two sources are joined here: embattleSlot says which cid stands at which place, and
    // otherEmbattles holds the data of those heroes.
    const { level, embattleSlot, otherEmbattles } = this.otherPlayer;
    // A team or a whole formation may be missing from the record; it then counts as empty.
    const slots = embattleSlot[TYPE_MAIN_1]?.[team] ?? {};
    const heroes = otherEmbattles[team] ?? {};
    const unlocked = getUnlockedEmbattleCount(level);
    this.curEmIdx = team;
    this._heroList = Array.from({ length: EMBATTLE_NUM }, (_, place) => {
      // A cid without data in this team gives no hero, and the place is treated like an empty one.
      const hero = slots[place] ? findHeroDataFromOtherEmbatte(slots[place], heroes) : null;
      if (hero) return { hero };
      // With four places open, place 3 is free and place 4 carries the level that opens it. A hero
      // who stands in a place is shown even if the level would not open it, as that was decided
      // above.
      return place < unlocked ? { noShow: true } : { lock: getEmbattleUnlockLevel(place) };
    });
    this.lsHero.data = this._heroList;
  }

  override updateHeroSelect(team?: number): void {
    this.updateHeroList(team);
    // The same place is chosen again in the new team. The list has to be renewed before this,
    // because heroData reads from it.
    this.onSelectHero(this._selectHeroIndex);
  }

  protected override onTapHero(place: number): void {
    // A free or locked place cannot be chosen, so the mark in the list goes back to the hero whose
    // pages are shown.
    if (this._heroList[place].hero) this.onSelectHero(place);
    else this.lsHero.selectedIndex = this._selectHeroIndex;
  }
}
