/**
 * The five of a team or an army, side by side. Panels before a fight place it, also those of single modes.
 *
 * @namespace embattle
 */
import { widget } from '#engine/skins/skinned';
import { def } from '#framework/def';
import { dispatchEvent } from '#framework/events';
import { str } from '#framework/strings';
import { showOthersEmbattle } from '#hero/lists/otherPlayer';
import type { OtherEmbattle } from '#hero/records';
import { tap } from '#ui/tap';
import { type BossSettings, placeArmy } from './enemies.ts';
import type { CardData, HealthLeft, WidgetEmBattleHero } from './widgetEmBattleHero.ts';

/** Tab of the heroes' screen. */
const LEVEL_TAB = 1;

export class WidgetEmBattleHeroList extends widget('WidgetEmBattleHeroList') {
  /** a tap on a hero leads to his own screen */
  isMine = false;
  /** of the player whose heroes these are: a tap shows them */
  ownerId?: string;

  constructor() {
    super();
    for (const card of this.cards) tap(card, () => this.openHero(card.data));
  }

  /** In the order of their positions. */
  get cards(): WidgetEmBattleHero[] {
    return [this.slot0, this.slot1, this.slot2, this.slot3, this.slot4];
  }

  /** Its number, when several teams fight. */
  set team(number: number) {
    this.currentState = 'team';
    this.lbTeam.text = str('ccbTeamNum', number);
  }

  setHeroDatas(heroes: Readonly<OtherEmbattle>, healthLeft?: HealthLeft): void {
    this.cards.forEach((card, position) => {
      card.setData({ heroData: heroes[position] }, healthLeft);
    });
  }

  setEnemy(armyId: number, settings?: Readonly<BossSettings>, armyHps?: HealthLeft): void {
    const enemies = placeArmy(armyId, settings);
    this.cards.forEach((card, position) => {
      card.setData({ ...enemies[position], armyHps });
    });
  }

  private openHero({ heroData }: CardData): void {
    if (!heroData) return;
    if (this.isMine) dispatchEvent(def.OPEN_HERO, heroData.sid, LEVEL_TAB);
    else if (this.ownerId) showOthersEmbattle(this.ownerId, heroData.cid);
  }
}
