/**
 * Before a fight in the war: both sides with their wounds, and with what their camps add.
 *
 * @namespace battlefield
 */
import { setDangerousSign } from '#battle/army/dangerSign';
import '#battle/prelude/widgetEmBattleHeroList';
import type { HealthLeft } from '#battle/prelude/widgetEmBattleHero';
import { decode } from '#battle/record/decode';
import type { WireRecord } from '#battle/record/wire';
import { headOfArmy } from '#battle/scenes/sceneBattleCommon';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { sum } from '#framework/helpers/lists';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { str } from '#framework/strings';
import { num2str } from '#framework/text/shortNumber';
import '#hero/factions/countryFlags';
import { fetchFormation, OtherPlayer } from '#hero/lists/otherPlayer';
import { calcHeroEmbattleProp } from '#hero/properties/calcHeroProp';
import { multiplied } from '#hero/properties/factionProps';
import { calcHeroPower, getArmyPower } from '#hero/properties/power';
import type { OtherHeroData, PropVector, UserEmbattleRecord } from '#hero/records';
import type { Reply } from '#net/reply';
import { addInCost, type Cost, minusInCost } from '#ui/costs/costLists';
import '#ui/heads/widgetUserHead';
import { panel } from '#ui/panel';
import { getAvatarSource } from '#ui/pictures/playerImages';
import type { ItemCount } from '#ui/rows/items';
import { getPower, type PlayerCard, shortName } from '#ui/rows/players';
import { tap } from '#ui/tap';
import type { PanelBattlefield } from './panelBattlefield.ts';
import { type Defender, TileType } from './records.ts';
import { tileAt } from './rules.ts';
import { type Enemy, SceneBattlefieldBattle } from './sceneBattlefieldBattle.ts';

/**
 * Reply code of warBattle on which fight closes the panels and asks for the map again; any other
 * code but 0 leaves this panel open.
 */
const HAS_CHANGED = 21_717;
const MAX_AGE_SEC = 300;
/** Battlefields: north and south of the river. */
const [NORTH, SOUTH, RIVER] = [13, 11, 7];

/**
 * Fractions as bonusesOf returns them: 0.15 stands for 15 percent more.
 */
interface Addition {
  attack: number;
  defence: number;
  health: number;
}

/** What a hero is worth with what his camp adds. */
function powerWith(hero: OtherHeroData, property: PropVector, { attack, defence, health }: Addition): number {
  // One camp bonus feeds both kinds of attack, and likewise both kinds of defence.
  const factors = { phyAtk: attack, magAtk: attack, phyDef: defence, magDef: defence, hpMax: health };
  // Fractions become factors: an attack of 0.15 gives 1.15 for phyAtk and magAtk, and 0 gives 1,
  // which changes nothing.
  const added = Object.fromEntries(Object.entries(factors).map(([key, part]) => [key, 1 + part]));
  return calcHeroPower(hero, multiplied(property, added));
}

/**
 * The other side is either a player, whose formation has to be fetched, or the garrison of the
 * tile, which the tables describe. The map panel behind it supplies the bonuses, the wounds of
 * one's own heroes and the checks before a fight, so updateBuff must have run there for the powers
 * to include the bonuses.
 */
export class PanelBattlefieldPlayer extends panel('PanelBattlefieldPlayer', { bottom: 0 }) {
  /**
   * Both powers stay 0 until their side has been worked out, and showOdds takes 0 as not known
   * yet.
   */
  private ownPower = 0;
  private enemyPower = 0;
  /**
   * A placeholder until showPlayer or showGarrison replaces it; show hands it to the battle scene.
   */
  private enemy: Enemy = { name: '', level: 1, icon: '' };
  /**
   * What each fight here brings, won or lost: a constant against players, the tile's own row
   * against a garrison. The result lists it apart from the other spoils.
   */
  private joinReward: readonly ItemCount[] = [];
  private isAsking = false;

  /**
   * Without a defender the fight is against the garrison, and only then is the last argument read.
   */
  constructor(
    private readonly row: number,
    private readonly col: number,
    private readonly defender: Defender | undefined,
    private readonly view: PanelBattlefield,
    private readonly garrison?: HealthLeft,
  ) {
    super();
  }

  override onCreate(): void {
    const { view, defender } = this;
    const user = kuser.remote.data as PlayerCard & { level: number };
    tap(this.bnClose, this.close, this);
    // The map may be gone by the time the callback runs, hence the look at destroyed before its
    // hero health is refreshed.
    tap(this.btnEmbattle, () => dispatchEvent(def.OPEN_EMBATTLE, null, () => view.destroyed || view.updateMyHeroHp()));
    tap(this.btnFight, this.fight, this);
    this.lbName1.text = shortName(user.nickName);
    this.lbLevel1.text = str('lbLevel2', user.level);
    this.widgetAvatar1.setUserBasic(user);
    this.widgetEmbattle1.isMine = true;
    if (defender) this.showDefender(defender);
    else this.showGarrison();
    // Bound to the main formation instead of called once, so that another line-up also renews
    // one's own power and the odds.
    this.bindWithFunc(kuser.embattle.dsMainEmbattle, () => this.showOwnSide());
  }

  private showOwnSide(): void {
    const { view } = this;
    const { embattlePosToSid, otherEmbattle } = kuser.embattle;
    const addition = { attack: view.atkAdd, defence: view.defAdd, health: view.hpAdd };
    // A position whose sid has no hero adds nothing to the sum, as the empty list vanishes in
    // flatMap.
    const heroes = Object.values(embattlePosToSid).flatMap((sid) => kuser.heroManage.heroes[sid] ?? []);
    this.ownPower = sum(heroes.map((hero) => powerWith(hero.otherHero, hero.getProperty(), addition)));
    this.widgetEmbattle1.setHeroDatas(otherEmbattle, view.mine?.heroDict ?? {});
    this.widgetCountryMine.setEmabttle(otherEmbattle);
    const stored = kuser.remote.fetch('mainPowerClient', 0);
    this.blPower1.text = num2str(stored);
    // The gain over the stored power, never below zero: 1150 against a stored 1000 is a gain of
    // 150, while 900 against 1000 is shown as 0 and not as a minus behind the plus sign.
    this.blPowerAdd1.text = `+${num2str(Math.max(0, this.ownPower - stored))}`;
    this.showOdds();
  }

  private showDefender({ uid, heroDict = {} }: Defender): void {
    this.joinReward = getConst<readonly ItemCount[]>('WAR_FIGHT_REWARD', []);
    // The formation comes later through a callback, so the labels are emptied first and no text of
    // the skin stands there meanwhile.
    for (const label of [this.lbName2, this.lbLevel2, this.blPower2, this.blPowerAdd2]) label.text = '';
    this.widgetEmbattle2.ownerId = uid;
    this.widgetEmbattle2.setHeroDatas({});
    // The panel can be closed before the record arrives; its widgets are then left alone.
    fetchFormation(uid, MAX_AGE_SEC, (record) => this.destroyed || this.showPlayer(record, heroDict));
  }

  private showPlayer(record: UserEmbattleRecord, heroDict: HealthLeft): void {
    const { view } = this;
    const { level, title, otherEmbattle, otherAssist, otherFetter, otherTalent } = new OtherPlayer(record);
    const addition = { attack: view.enemyAtkAdd, defence: view.enemyDefAdd, health: view.enemyHpAdd };
    this.lbName2.text = view.act?.getUserName(record) ?? shortName(record.nickName);
    this.lbLevel2.text = str('lbLevel2', level);
    this.widgetAvatar2.setUserBasic(record);
    const icon = getAvatarSource(record) ?? '';
    this.enemy = { name: shortName(record.nickName), level, icon, embattleData: otherEmbattle };
    // The same reckoning as for one's own side in showOwnSide, but with the enemy camp's bonuses,
    // so that showOdds compares like with like.
    this.enemyPower = sum(
      Object.values(otherEmbattle).map((hero) => {
        // The tuple type from "as const" is what lets TypeScript accept the spread as a fixed list
        // of arguments.
        const known = [level, title, hero, otherEmbattle, otherAssist, otherFetter, otherTalent] as const;
        return powerWith(hero, calcHeroEmbattleProp(...known), addition);
      }),
    );
    this.widgetEmbattle2.setHeroDatas(otherEmbattle, heroDict);
    this.widgetCountryEmeny.setEmabttle(otherEmbattle);
    const stored = getPower(record);
    this.blPower2.text = num2str(stored);
    this.blPowerAdd2.text = `+${num2str(Math.max(0, this.enemyPower - stored))}`;
    this.showOdds();
  }

  /**
   * Needs no request: the tile's row names the army, and the map gives one level for all
   * garrisons, or 1 while there is no map.
   */
  private showGarrison(): void {
    const { army = 0, worldPropId, joinReward = [] } = tileAt({ row: this.row, col: this.col });
    const level = this.view.map?.monsterLevel ?? 1;
    this.joinReward = joinReward;
    // A garrison's power is the plain getArmyPower without camp bonuses, so the labels for
    // additions are hidden.
    this.lbCampAdd2.showing = this.blPowerAdd2.showing = false;
    this.widgetAvatar2.setSystem();
    this.lbLevel2.text = str('lbLevel2', level);
    const { name = '', icon = '' } = headOfArmy(army) ?? {};
    this.lbName2.text = name;
    this.enemy = { name, icon, level, armyId: army };
    this.widgetEmbattle2.setEnemy(army, { bossLevel: level, creepLevel: level }, this.garrison ?? {});
    this.widgetCountryEmeny.setArmy(army);
    this.enemyPower = getArmyPower(army, worldPropId, level);
    this.blPower2.text = num2str(this.enemyPower);
    this.showOdds();
  }

  private showOdds(): void {
    const { imSignBg, imSign, ownPower, enemyPower } = this;
    // Both sides call this in whatever order they are ready; the sign is set by the later one,
    // when neither power is 0 any more.
    if (ownPower && enemyPower) setDangerousSign(imSignBg, imSign, ownPower, enemyPower);
  }

  // The fight

  private fight(): void {
    const { view, defender } = this;
    // The checks stop at the first that fails, so a second tap during a request does not even
    // reach those of the map.
    if (this.isAsking || !view.hasHp2fight() || !view.hasTimes2Fight()) return;
    // The request names the tile that getBaseRc gives, while show goes on with the panel's own row
    // and column.
    const { row, col } = view.getBaseRc(this.row, this.col);
    // Spreading an undefined defender adds no field, so tarUid is sent only for a fight against a
    // player.
    const args = { act: 'warBattle', row, col, ...(defender && { tarUid: defender.uid }) };
    // Without an act nothing is sent and the flag stays false, which leaves the button usable.
    this.isAsking = !!view.act?.requestOnce(args, (reply) => {
      this.isAsking = false;
      if (this.destroyed) return; // the reward is shown by itself
      if (!reply.code) this.show(reply);
      else if (reply.code === HAS_CHANGED) {
        // The map on which this fight was chosen no longer holds, so it is fetched again.
        this.closeAll();
        view.requestMap();
      }
    });
  }

  private show(reply: Reply): void {
    const { view, joinReward, enemy, row, col, defender } = this;
    // The reward of the reply includes the one for taking part, which is taken off here: 50 of an
    // item with 20 for joining leaves 30 as extra, and an item that comes down to 0 is dropped by
    // the filter.
    const spoils: Cost[] = [];
    addInCost(spoils, reply.reward as ItemCount[]);
    minusInCost(spoils, joinReward);
    delete reply.reward; // the result shows it
    const extra = spoils.filter(([, count]) => count > 0);
    const isBoss = tileAt({ row, col }).type !== TileType.FIELD;
    // Row and column 0 stand for no tile: beating a player does not win one, so the map that opens
    // afterwards has none to tell of.
    const place = defender ? { row: 0, col: 0 } : { row, col };
    const record = decode(reply.data as WireRecord);
    // Rows 1 to 6 are fought on the northern battlefield; row 7, the river itself, already counts
    // as south.
    const map = row < RIVER ? NORTH : SOUTH;
    director.changeScene(
      new SceneBattlefieldBattle(view.actid, map, record, enemy, extra, joinReward, place.row, place.col, isBoss),
    );
  }
}
