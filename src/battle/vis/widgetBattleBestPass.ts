/** @namespace battle */
import { classByName, createByName } from '#engine/registry';
import { widget } from '#engine/skins/skinned';
import { tween } from '#engine/tween';
import { pushView } from '#framework/actions/actionView';
import { def } from '#framework/def';
import type { GameView } from '#framework/director/types';
import { dispatchEvent } from '#framework/events';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { num2str } from '#framework/text/shortNumber';
import { getPower, type PlayerCard, shortName } from '#ui/rows/players';
import { tap } from '#ui/tap';
import '#ui/heads/widgetUserHead';

/**
 * Looked up by name at the tap, so the view's class needs no import here.
 */
const HEROES = 'hero2.PanelHeroOther';
const FADE_MS = 200;

/** Somebody who knows how to win this fight; another player's record has his formation too. */
export type BestPass = PlayerCard & { level?: number };

/** Beside a defeat: who has won this fight, and with whom. */
export class WidgetBattleBestPass extends widget('WidgetBattleBestPass') {
  /**
   * Undefined until `setData` has run; until then a tap does nothing.
   */
  private record: BestPass | undefined;

  protected override skinned(): void {
    tap(this, this.showHeroes, this);
  }

  /**
   * May be called again: picture, level, name and power are all set anew, and the next tap uses
   * the new record. `twoTeams` only changes how `getPower` reckons the power.
   */
  setData(record: BestPass, twoTeams = false): void {
    this.record = record;
    this.wgtAvatar.setUserBasic(record);
    this.lbLvName.text = `${str('lbLevel', record.level)}  ${shortName(record.nickName)}`;
    this.lbPower.text = str('embattlePower', num2str(getPower(record, twoTeams), true));
  }

  /**
   * Makes the widget visible and raises its alpha from 0 to 1 within 200 ms; `callback`, if given,
   * follows that tween.
   */
  fadeOut(callback?: () => unknown, thisObject?: unknown): void {
    const appear = tween<WidgetBattleBestPass>(this).set({ visible: true, alpha: 0 }).to({ alpha: 1 }, FADE_MS);
    if (callback) appear.call(callback, thisObject);
  }

  private showHeroes(): void {
    const { record } = this;
    if (!record) return;
    // The player's own record leads to his own heroes by an event. Anybody else's opens the view
    // with that record, and if no such class is registered, nothing happens.
    if (record.userId === kuser.remote.data.userId) dispatchEvent(def.OPEN_HERO);
    else if (classByName(HEROES)) pushView(createByName<GameView>(HEROES, record));
  }
}
