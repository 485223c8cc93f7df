/** @namespace maze */
import { setDangerousSign } from '#battle/army/dangerSign';
import '#battle/prelude/widgetEmBattleHeroList';
import { decode } from '#battle/record/decode';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { num2str } from '#framework/text/shortNumber';
import '#hero/factions/countryFlags';
import { calcHeroPower, getArmyPower } from '#hero/properties/power';
import { WidgetItemExReward2 } from '#items/cells/rewardCells';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import '#ui/heads/widgetUserHead';
import { setViewStateData } from '#ui/locks';
import { panel } from '#ui/panel';
import { getArmyBossByPower } from '#ui/rows/armies';
import { getUnitConfig, unitOf } from '#ui/rows/items';
import { type PlayerCard, shortName } from '#ui/rows/players';
import { tap } from '#ui/tap';
import { tellOfItems } from '#ui/tooltips/tellOfItems';
import { blessingsOf, liftOf } from './blessings.ts';
import { pairsOf, runOf } from './records.ts';
import { type MazeEnemy, SceneMazeBattle } from './sceneMazeBattle.ts';

/**
 * Negative, because the board's `goShowAndBack` takes a negative answer as the wish to walk back.
 */
const BACK = -1;

/** Before a fight for a cell: both sides, and what the run's blessings add to the player's. */
export class PanelMazeBattleInfo extends panel('PanelMazeBattleInfo') {
  /** the server is asked for the fight */
  flag = false;
  /**
   * Read once while the panel is built, so a blessing gained later would not count in `showPower`.
   */
  readonly buffs = blessingsOf(kuser.remote.data.maze?.events);
  enemyPower = 0;
  myPower = 0;
  private enemy!: MazeEnemy;

  constructor(
    readonly row: number,
    readonly col: number,
    readonly id: number,
  ) {
    super();
  }

  override onCreate(): void {
    tap(this.bnClose, () => {
      // The answer has to be set before closing; without it the board would settle instead of
      // walking him back.
      this.setRetVal(BACK);
      this.close();
    });
    tap(this.btnEmbattle, () => dispatchEvent(def.OPEN_EMBATTLE));
    tap(this.btnFight, this.fight, this);
    this.showMe();
    // Must come before `showPower`, which weighs the player against `enemyPower`.
    this.showEnemy();
    this.bindWithFunc(kuser.embattle.dsMainEmbattle, () => this.showPower());
    setViewStateData(this, this.id);
  }

  private showMe(): void {
    const user = kuser.remote.data as PlayerCard & { level: number };
    this.lbName1.text = shortName(user.nickName);
    this.lbLevel1.text = str('lbLevel2', user.level);
    this.widgetAvatar1.setUserBasic(user);
    this.widgetEmbattle1.isMine = true;
  }

  private showEnemy(): void {
    // A missing run or cell falls back to army 0 and no rewards, and an army without a boss to
    // hero 0 at level 1.
    const { army: armyId = 0, resources } = runOf(kuser.remote.data.maze)?.map[this.row]?.[this.col] ?? {};
    const boss = getArmyBossByPower(armyId);
    const { heroId = 0, seq: bossSeq, level: lv = 1 } = boss ?? {};
    const { name } = unitOf(heroId);
    const icon = getUnitConfig(heroId, 'icon') ?? '';
    // Kept for `fight`, which hands it on to the battle scene.
    this.enemy = { icon, name, lv, armyId };
    this.widgetAvatar2.setSystem();
    this.widgetAvatar2.imgAvatar.source = icon;
    this.lbName2.text = name;
    this.lbLevel2.text = str('lbLevel2', lv);
    this.widgetCountryEmeny.setArmy(armyId);
    // `bossSeq` is left out altogether when the boss has none, rather than passed as undefined.
    this.widgetEmbattle2.setEnemy(armyId, { ...(bossSeq && { bossSeq }), bossLevel: lv });
    this.enemyPower = getArmyPower(armyId);
    this.blPower2.text = num2str(this.enemyPower);
    this.lsReward.itemRenderer = WidgetItemExReward2;
    this.lsReward.data = pairsOf(resources);
    tellOfItems(this.lsReward);
  }

  /** The formation may change while the panel is open. */
  private showPower(): void {
    const { otherEmbattle, embattlePosToSid } = kuser.embattle;
    let [plain, blessed] = [0, 0];
    for (const sid of Object.values(embattlePosToSid)) {
      const hero = kuser.heroManage.heroes[sid];
      // Places whose id matches none of the player's heroes add nothing to either sum.
      if (!hero) continue;
      // A copy, because the blessings are multiplied into it below and must not stay on the hero.
      const prop = { ...hero.getProperty() };
      // Has to be taken before `prop` is raised, or the gain would count as the hero's own power.
      plain += calcHeroPower(hero.data, prop);
      const { health, attack, defence } = liftOf(this.buffs, unitOf(hero.data.cid));
      // The lifts are shares, not points: an attack of 0.2 turns 1000 into 1200. Health raises
      // `hpMax`, while attack and defence each raise both the physical and the magic value.
      prop.hpMax *= 1 + health;
      for (const key of ['phyAtk', 'magAtk'] as const) prop[key] *= 1 + attack;
      for (const key of ['phyDef', 'magDef'] as const) prop[key] *= 1 + defence;
      blessed += calcHeroPower(hero.data, prop);
    }
    this.myPower = blessed;
    this.widgetEmbattle1.setHeroDatas(otherEmbattle);
    this.widgetCountryMine.setEmabttle(otherEmbattle);
    this.blPower1.text = num2str(plain);
    // The gain is shown apart from the plain sum: 1000 plain and 1150 blessed leave 150 here.
    this.blPowerAdd1.text = `+${num2str(blessed - plain)}`;
    // The sign compares the blessed power. With an empty formation or an enemy of power 0 it is
    // left as it was.
    if (blessed && this.enemyPower) setDangerousSign(this.imSignBg, this.imSign, blessed, this.enemyPower);
  }

  private fight(): void {
    if (this.flag) return;
    const { row, col } = this;
    // The flag takes what `requestOnce` returns, so a request that was not sent does not block the
    // next tap. The callback clears it, and after a refusal the button works again.
    this.flag = requestOnce(route.mazeMove, { mid: kuser.maze.getMid(), row, col }, (reply) => {
      this.flag = false;
      // `reward` is taken out first, so deleting it from the reply below does not lose it for the
      // scene.
      const { code, data, reward = [] } = reply;
      // Without a fight to show, the panel stays open and the player can try again or go back.
      if (code || !data) return;
      delete reply.reward; // the result of the fight shows it
      director.changeScene(new SceneMazeBattle(decode(data), this.enemy, reward));
    });
  }
}
