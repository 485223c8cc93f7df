/** @namespace embattle */
import { widget } from '#engine/skins/skinned';
import { code } from '#framework/code';
import { kuser } from '#framework/kuser';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { showMessage } from '#ui/messages/prompts';
import { tap } from '#ui/tap';
import { ViewAgent } from '#ui/viewAgent';
import { TYPE_MAIN_1 } from '../formation/constants.ts';

/** Which of the two teams fights. A tap sends the other one. */
export class WgtChangeEmbattleTeam extends widget('WgtChangeEmbattleTeam') {
  private readonly agent = new ViewAgent(this);
  /**
   * The team shown on the button. It changes after a successful answer and not at the tap.
   */
  private team = kuser.embattle.dsAtkEmbattleIdx.value;

  constructor() {
    super();
    this.showTeam();
    tap(this.bnChange, this.change, this);
  }

  onCreate(): void {
    const { doubleTeam } = kuser.open;
    if (!doubleTeam) return;
    // Closing hides the button; opening does not show it again.
    this.agent.bindWithFunc(doubleTeam, (isOpen) => {
      if (!isOpen) this.visible = false;
    });
  }

  private showTeam(): void {
    // Team 0 has the icon ending in 01, team 1 the one ending in 02.
    this.bnChange.icon = `WJ-DWQH0${this.team + 1}_png`;
  }

  private change(): void {
    const { embattle2teamHeroSids, embattleHeroSids } = kuser.embattle;
    // The other team counts as empty when the first list is no longer than the second: 3 against 3
    // stops here, 5 against 3 goes on.
    if (embattle2teamHeroSids.length <= embattleHeroSids.length) {
      showMessage(code.TEAM_EMPTY);
      return;
    }
    const idx = this.team ? 0 : 1;
    // Inside the callback `code` is the answer's, not the imported table. Anything but zero leaves
    // team and icon as they were.
    requestOnce(route.lastSelectEmbattle, { type: 'main', key: TYPE_MAIN_1, idx }, ({ code }) => {
      if (code) return;
      this.team = idx;
      this.showTeam();
    });
  }
}
