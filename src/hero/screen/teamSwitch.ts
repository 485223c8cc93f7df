/** Which of the two teams a page of heroes shows, and which of them fights. */
import type { Parts } from '#engine/skins/parts';
import { code } from '#framework/code';
import { kuser } from '#framework/kuser';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { checkIsOpen } from '#ui/locks';
import { showMessage } from '#ui/messages/prompts';
import { tap } from '#ui/tap';
import { TYPE_MAIN_1 } from '../formation/constants.ts';
import type { HeroHost } from './heroHost.ts';

const OTHER_IS_EMPTY = 32341;

type Page = Pick<Parts<'TabHeroGeneral'>, 'btnTeam' | 'imCurEmActive' | 'gpActiveCurEm'> & { getMainView(): HeroHost };

/**
 * A team without any record counts as empty too.
 */
const isEmpty = (team: number): boolean =>
  !Object.keys(kuser.remote.fetch(`embattle.${TYPE_MAIN_1}.${team}`, {})).length;

const other = (team: number): 0 | 1 => (team ? 0 : 1);

export class TeamSwitch {
  /**
   * Binds the taps once and keeps `isOwn` for good; the page creates one switch and afterwards
   * only calls `show`.
   */
  constructor(
    private readonly page: Page,
    isOwn: boolean,
  ) {
    page.gpActiveCurEm.visible = isOwn;
    tap(page.btnTeam, () => this.showOther(isOwn));
    tap(page.gpActiveCurEm, () => this.activate());
  }

  /** Asked each time: other screens switch it too. */
  private get active(): number {
    const { otherPlayer } = this.page.getMainView();
    return otherPlayer ? (otherPlayer.embattleLastSelectMain[1] ?? 0) : kuser.embattle.dsAtkEmbattleIdx.value;
  }

  show(): void {
    const { curEmIdx } = this.page.getMainView();
    // Teams count from 0, pictures from 1: team 0 gives `WJ-DWQH01_png`. The second picture ends
    // in 1 if the shown team is the one that fights, else in 2.
    this.page.btnTeam.icon = `WJ-DWQH0${curEmIdx + 1}_png`;
    this.page.imCurEmActive.source = `WJ-DWQH-KG${curEmIdx === this.active ? 1 : 2}_png`;
  }

  private showOther(isOwn: boolean): void {
    const host = this.page.getMainView();
    // Another player's teams can be looked at without the feature being open.
    if (!isOwn) host.updateHeroSelect(other(host.curEmIdx));
    else if (checkIsOpen('doubleTeam', true)) host.updateHeroSlot(true, other(host.curEmIdx));
    this.show();
  }

  private activate(): void {
    if (!checkIsOpen('doubleTeam', true)) return;
    const { active } = this;
    const idx = other(active);
    if (isEmpty(idx)) {
      // The team to switch to is the empty one. If the page shows the fighting team, that is the
      // other one; if not, it is the very team on show.
      showMessage(this.page.getMainView().curEmIdx === active ? OTHER_IS_EMPTY : code.TEAM_EMPTY);
      return;
    }
    // Only a zero code redraws; after a failure the picture stays.
    requestOnce(route.lastSelectEmbattle, { type: 'main', key: TYPE_MAIN_1, idx }, ({ code }) => code || this.show());
  }
}
