/** @namespace battlefield */
import '#battle/prelude/widgetEmBattleHeroList';
import { row as rowOf } from '#engine/skins/skinned';
import { director } from '#framework/director';
import { exact } from '#framework/helpers/numbers';
import { str } from '#framework/strings';
import { num2str } from '#framework/text/shortNumber';
import '#hero/factions/countryFlags';
import { getArmyPower } from '#hero/properties/power';
import { showRewards } from '#ui/common/showRewards';
import { showMessage } from '#ui/messages/prompts';
import { panel } from '#ui/panel';
import { tap } from '#ui/tap';
import { actOf, fetchCards } from './names.ts';
import type { PanelBattlefield } from './panelBattlefield.ts';
import { PanelBattlefieldPlayer } from './panelBattlefieldPlayer.ts';
import { CAMP, type TileDetail } from './records.ts';
import { campAt, tileAt } from './rules.ts';
import { inTenMinutes } from './tiles.ts';

/**
 * Presents the garrison of a tile with its power, the tile's gains and rewards, and a ranking of
 * the damage done to it. Fixed values come from tileAt(), while the monsters' state and the damage
 * come from the detail passed in. The fight button leads on to the player panel, which receives
 * the garrison's state in place of a defender.
 */
const TOO_FAR = 21_712;
const ROWS = 5;

/** The garrison of a tile: how strong it is, what the tile brings, and who has wounded it. */
export class PanelBattlefieldMonster extends panel('PanelBattlefieldMonster', { bottom: 0 }) {
  constructor(
    private readonly row: number,
    private readonly col: number,
    private readonly adjacent: boolean,
    private readonly detail: TileDetail,
    private readonly view: PanelBattlefield,
    private readonly isProtected: boolean,
  ) {
    super();
  }

  override onCreate(): void {
    const { row, col, view, detail } = this;
    // What remains in tile after these fields are taken out carries recovery, attUp and defUp on
    // to showGains().
    const { army = 0, worldPropId, score, reward = [], ...tile } = tileAt({ row, col });
    const level = view.map?.monsterLevel;
    tap(this.bnClose, this.close, this);
    const isOwn = campAt(view.map?.mapDict ?? {}, { row, col }) === view.mineCamp;
    // Protection and ownership hide the button, whereas a tile too far away keeps it and is turned
    // down with a message in fight().
    this.btnFight.visible = !isOwn && !this.isProtected;
    tap(this.btnFight, this.fight, this);
    this.lbStage.text = `${str('lbArea')}${row}-${col}`;
    this.wgtEmbattle.setEnemy(army, { bossLevel: level, creepLevel: level }, detail.monsterDict ?? {});
    this.widgetCountryEmeny.setArmy(army);
    this.lbScore.text = `+${score}`;
    this.blPower.text = num2str(getArmyPower(army, worldPropId, level));
    this.showGains(tile);
    showRewards(this.lsReward, reward);
    this.showDamage();
  }

  private showGains({ recovery, attUp, defUp }: { recovery?: number; attUp?: number; defUp?: number }): void {
    this.gpHp.showing = !!recovery;
    this.gpAtk.showing = !!attUp;
    this.gpDef.showing = !!defUp;
    // Scaling by 10,000 before rounding keeps two decimals of the percentage: 0.125 becomes 1250
    // and then 12.5%. A missing value gives 0%.
    const percent = (part = 0) => `${Math.round(exact(10_000 * part)) / 100}%`;
    // One decimal is kept by cutting, not rounding: a recovery of 12.37 in ten minutes is shown as
    // 12.3.
    if (recovery) this.lbHp.text = str('lbBfHpRecorveTx', Math.trunc(exact(10 * inTenMinutes(recovery))) / 10);
    this.lbAtk.text = percent(attUp);
    this.lbDef.text = percent(defUp);
  }

  private showDamage(): void {
    const { damageDict = {} } = this.detail;
    const wounds: (Wound | null)[] = Object.entries(damageDict)
      .map(([uid, wound]) => ({ ...wound, uid, actid: this.view.actid }))
      .sort((a, b) => b.damage - a.damage);
    // Two wounds are followed by three nulls, while a longer list is kept whole. The padding has
    // to come after the sort, whose comparison reads damage and would throw on null.
    while (wounds.length < ROWS) wounds.push(null);
    this.lsRank.itemRenderer = IrBattlefieldMonsterRanking;
    this.lsRank.data = wounds;
  }

  private fight(): void {
    const { row, col, view, detail } = this;
    if (!this.adjacent) {
      showMessage(TOO_FAR);
      return;
    }
    // The undefined defender marks a fight against the garrison; its monsterDict goes along
    // instead.
    const next = new PanelBattlefieldPlayer(row, col, undefined, view, detail.monsterDict);
    next.initiator = this;
    director.scene.push(next);
  }
}

/**
 * One row of the ranking. Damage and camp come from damageDict, whose key becomes uid; actid is
 * added so that the renderer can find the act.
 */
interface Wound {
  uid: string;
  damage: number;
  camp: number;
  actid: number;
}

/** @namespace global */
export class IrBattlefieldMonsterRanking extends rowOf<Wound | null>()('IrBattlefieldMonsterRanking') {
  override dataChanged(): void {
    const { data, itemIndex, lbName, lbDamage } = this;
    this.imBg.source = `ZhanC-CK-PH0${(itemIndex % 2) + 1}_png`;
    this.blNo.text = `${itemIndex + 1}`;
    lbName.textColor = !data ? 0xffffff : data.camp === CAMP.BLUE ? 0x285eff : 0xff3b2a;
    // The uid stands in until the card arrives, and a padded row gets the text for an empty place.
    lbName.text = data?.uid ?? str('lbCorpsDungeonNo123empty');
    lbDamage.text = data ? num2str(data.damage) : '';
    // Padded rows end here, as they have no uid to fetch a card for.
    if (!data) return;
    fetchCards([data.uid], -1, ([card]) => {
      // If the act is no longer found, the card's nickname is used, and failing that an empty
      // text.
      if (this.data === data && !this.destroyed)
        lbName.text = actOf(data.actid)?.getUserName(card) ?? card.nickName ?? '';
    });
  }
}
