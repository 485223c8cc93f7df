/** @namespace embattle */
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import type { Answer } from '#net/reply';
import { panel } from '#ui/panel';
import { itoa } from '#ui/texts/numberTexts';
import { EMBATTLE_NUM } from '../formation/constants.ts';
import { Editor } from './editor.ts';
import { LineUp, ownTeam } from './lineUp.ts';

/** The selected team, as long as the player has only one. */
export class PanelEmbattle extends panel('PanelEmbattle', { bottom: 0 }, Editor) {
  /**
   * The line-up holds a single team, so its places are 0 to 4 whichever team is selected.
   */
  constructor() {
    super();
    this.lineUp = new LineUp([ownTeam(kuser.embattle.dsAtkEmbattleIdx.value)]);
  }

  /**
   * These labels are set once: a move within one team changes neither its power nor its number.
   */
  override onCreate(): void {
    super.onCreate();
    this.lbPower.text = str('lbTotalPower', itoa(kuser.remote.fetch('mainPowerClient', 0)));
    this.lbEmbatttle.text = str('lbEmbattleNum', `${this.lineUp.heroes.size}/${EMBATTLE_NUM}`);
    this.widgetCountryFlag.setEmabttle(kuser.embattle.otherEmbattle);
  }

  protected override upload(answer: Answer): void {
    // The team is first in the line-up even when it is the second in the document, so its own
    // `index` is sent along.
    const [{ index, positions, slots }] = this.lineUp.teams;
    kuser.embattle.uploadEmbattle(positions, slots, answer, index);
  }
}
