/** @namespace campaign */
import { type Enemy, enemyOf, enemyOfArmy } from '#activity/fights/enemy';
import { compareWithStage, fightActivity, type StageRow } from '#activity/fights/fightActivity';
import { TabCampainEmpty } from '#activity/hubs/panelCampainEmpty';
import type { Activity } from '#activity/model/activity';
import { PanelEmbattlePvP } from '#battle/prelude/panelEmbattlePvP';
import type { ItemTap } from '#engine/lists/list';
import type { Parts } from '#engine/skins/parts';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { num2str } from '#framework/text/shortNumber';
import { createUIDisplay } from '#hero/figures/figures';
import { getArmyPower } from '#hero/properties/power';
import { showRewards } from '#ui/common/showRewards';
import { emptyBox } from '#ui/emptyBox';
import { getCountryFlagByHid } from '#ui/pictures/factionImages';
import { getRareImgLabel2, RARE_LABEL_TYPE } from '#ui/pictures/heroImages';
import { getArmyBossArmy } from '#ui/rows/armies';
import { getHeroQuality, unitOf } from '#ui/rows/items';
import { PanelRule } from '#ui/rules/panelRule';
import { calcScrollV } from '#ui/scrolling';
import { itemTap, tap } from '#ui/tap';
import { ALONE, SceneHeroesComeBattle } from './sceneHeroesComeBattle.ts';
import { type Face, WidgetHeroesComeHeroIcon } from './widgetHeroesComeHeroIcon.ts';

declare module '#activity/records' {
  interface ActivitySettings {
    /** the text of a rule pop-up */
    rule?: string;
  }
}

/**
 * Parts that a derived page's skin may leave out; the code tests for them before use.
 */
type Optional = 'bnHelp' | 'lbNotOpen';
/**
 * Merges with the class below to give it the types of the skin's parts. The compiler does not
 * check that a skin really has them, so a new skin must bring all that are not optional.
 */
export interface PanelHeroesCome2
  extends Omit<Parts<'PanelHeroesCome2'>, Optional | 'bnClose' | 'gpUI'>,
    Partial<Pick<Parts<'PanelHeroesCome2'>, Optional>> {}

/** Who holds a stage, how strong he is, and as whom the fight shows him. */
interface Holder {
  hero: { cid: number; level?: number; star?: number };
  power: number;
  enemy: Enemy;
}

const [ICON, GAP] = [90, 23];
const SETTLES = 150;
/** Who stands there leads the others. */
const LEADER = 3;

/**
 * A ladder by itself: whoever holds a stage can be looked at. Pages of bosses extend it with a skin of their own, which may
 * leave out the strip.
 */
export class PanelHeroesCome2 extends TabCampainEmpty {
  /** there is no strip of stages */
  noHi = false;
  protected readonly activity: Activity;
  /**
   * Whoever holds the stage last selected, or undefined if nobody does. Set by select and read by
   * showHolder and challenge, so it must be set before either runs.
   */
  private holder?: Holder;

  constructor(
    private readonly activityId: number,
    skin = 'PanelHeroesCome2',
  ) {
    super(skin);
    // The id must belong to a known activity, as its cdata is read right after.
    this.activity = kuser.activityMan.getActivity(activityId) as Activity;
    const { rule } = this.activity.cdata.customCfg ?? {};
    if (this.bnHelp) {
      this.bnHelp.visible = !!rule;
      tap(this.bnHelp, () => rule && director.scene.push(new PanelRule(rule)));
    }
    tap(this.bnChallenge, () => this.challenge());
  }

  /** The result of a fight has been closed. Whoever leads the player back by himself answers true. */
  fightEndCb(): boolean {
    return false;
  }

  override onCreate(): void {
    super.onCreate();
    const { activity, lbPower, lbTime } = this;
    this.agent.registerActTimer(activity.endTime, lbTime);
    lbPower.text = num2str(kuser.remote.fetch('mainPowerClient', 0));
    // Only a ladder without rows has no current stage; the page then opens at 1 and shows nobody.
    const { stage } = this.current ?? { stage: 1 };
    if (this.noHi) this.gpHi.visible = false;
    else this.listStages(stage);
    // Comes after listStages, because select fills the strip that listStages has given its
    // renderer.
    this.select(stage);
  }

  private get stages(): StageRow[] {
    return Object.values(table.getGroup('heroesComeStage', this.activityId) ?? {});
  }

  /**
   * The stage to be fought next, not the last one won; 1 for a player without a record.
   */
  private get reached(): number {
    return this.activity.fetch('record.stage', 1);
  }

  /** The next stage, or the last one when all are cleared. */
  private get current(): StageRow | undefined {
    // With stages 1 to 8 and all of them cleared, reached is 9 and matches no row, so row 8 is
    // taken.
    return this.stages.find(({ stage }) => stage === this.reached) ?? this.stages.at(-1);
  }

  private listStages(selected: number): void {
    const { lsHi, scHi, stages } = this;
    const idx = stages.findIndex(({ stage }) => stage === selected);
    lsHi.itemRenderer = WidgetHeroesComeHeroIcon;
    itemTap(lsHi, ({ item: [, stage] }: ItemTap<Face>) => this.select(stage));
    // The scroll position is set after a delay, since the strip gets its data only in the select
    // that follows this method. An icon of 90 and a gap of 23 put the fifth stage, idx 4, at 4 *
    // 113 = 452.
    this.agent.setTimeout(
      () => {
        scHi.scrollH = calcScrollV({ idx, ph: ICON, gap: GAP, tn: stages.length, sh: scHi.width });
      },
      null,
      SETTLES,
    );
  }

  /**
   * Redraws the page for one stage. It reads the record but does not change it, so a player can
   * look at stages he cannot fight.
   */
  private select(number: number): void {
    const row = this.stages.find(({ stage }) => stage === number);
    // Once rip is set, no stage can be challenged and each one counts as passed.
    const isOver = !!this.activity.fetch('record.rip', 0);
    this.holder = row && this.holderOf(row);
    // Only the stage reached can be fought. With 4 reached, stage 3 shows lbPass, stage 4 the
    // button if somebody holds it, and stage 5 lbNotOpen.
    this.bnChallenge.visible = number === this.reached && !isOver && !!this.holder;
    this.lbPass.visible = this.reached > number || isOver;
    if (this.lbNotOpen) this.lbNotOpen.visible = number > this.reached;
    showRewards(this.lsReward, row?.reward ?? []);
    // The whole list is built anew because the third value of a face marks the selected stage,
    // which has just moved.
    if (!this.noHi) this.lsHi.data = this.stages.map(({ stage }): Face => [this.activityId, stage, stage === number]);
    this.showHolder();
  }

  private holderOf({ army }: StageRow): Holder | undefined {
    // A stage with an army is held by that army's boss from the tables; otherwise the holder comes
    // from the bid in the activity's record.
    if (army) {
      const boss = getArmyBossArmy(army);
      if (!boss) return undefined;
      const hero = { cid: boss.heroId, level: boss.level, star: boss.star };
      return { hero, power: getArmyPower(army), enemy: enemyOfArmy(army) };
    }
    const bid = this.activity.fetch<Enemy['bid'] | null>('record.bid', null);
    const leader = bid?.embattle[LEADER];
    // Without a bid, or with nobody in the leader's place, there is no holder, and select then
    // hides the challenge button. The bid goes along in the enemy because challenge hands it to
    // the PvP cards.
    return bid && leader ? { hero: leader, power: bid.power, enemy: { ...enemyOf(leader), bid } } : undefined;
  }

  /** A stage that nobody holds can be looked at all the same. */
  private showHolder(): void {
    const { gpHero, imRace, imRare, wgtStar, holder } = this;
    // Emptied first, or the figure of the stage before would stay beneath the new one.
    emptyBox(gpHero);
    // A cid of 0 stands for nobody: the pictures and texts below are then cleared instead of
    // keeping those of the last holder.
    const { cid, star } = holder?.hero ?? { cid: 0 };
    const quality = cid ? (getHeroQuality(cid) ?? 0) : 0;
    if (cid) gpHero.addChild(createUIDisplay(cid, quality, 1, star));
    imRace.source = cid ? getCountryFlagByHid(cid) : '';
    imRare.source = cid ? getRareImgLabel2(cid, RARE_LABEL_TYPE.FLAG) : '';
    wgtStar.setStar(quality);
    this.lbName.text = cid ? unitOf(cid).name : '';
    this.blEnemyPower.text = holder ? num2str(holder.power) : '';
  }

  private challenge(): void {
    const { activity, activityId, holder, current } = this;
    // The holder belongs to the selected stage and the row to the current one. They are the same
    // stage here, as select shows the button only when the selected stage is the one reached.
    if (!holder || !current) return;
    const { army, stage } = current;
    // Handed on instead of called, so that the fight starts from the step before it. The end is
    // reported through this.fightEndCb, so a page that overrides it gets its own version called.
    const fight = () =>
      fightActivity(
        activity,
        'battle',
        (record, reward) =>
          new SceneHeroesComeBattle(record, holder.enemy, reward, ALONE, activityId, () => this.fightEndCb()),
      );
    // An army's stage goes through the comparison with the stage; a player's line-up goes to the
    // PvP cards, which get his bid.
    if (army) compareWithStage(current, str('lbHistoryDungeonStageNum', stage), fight);
    else director.scene.push(new PanelEmbattlePvP(null, fight, holder.enemy.bid));
  }
}
