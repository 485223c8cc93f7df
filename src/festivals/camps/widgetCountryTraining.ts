/** @namespace campaign */
import { enemyOfArmy } from '#activity/fights/enemy';
import { compareWithStage, fightActivity } from '#activity/fights/fightActivity';
import { campaignPage } from '#activity/hubs/panelCampainEmpty';
import type { ItemTap } from '#engine/lists/list';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { pub } from '#framework/pub';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { Ground } from '#framework/text/quality';
import { num2str } from '#framework/text/shortNumber';
import { OneSecond } from '#framework/time/serverTime';
import { createUIDisplay } from '#hero/figures/figures';
import { Armature } from '#ui/animation/armature';
import { emptyBox } from '#ui/emptyBox';
import { CountryFlagType, getCountryFlagByHid, getHeroCountryFlag } from '#ui/pictures/factionImages';
import { PanelRule } from '#ui/rules/panelRule';
import { itemTap, tap } from '#ui/tap';
import { setItemQualityColor } from '#ui/texts/textStyles';
import { hoverItem } from '#ui/tooltips/hoverItem';
import { tellTime } from '../ladders/tellTime.ts';
import type { CampStage, CountryTraining } from './countryTraining.ts';
import { IrCountryTrainingFlag, IrCountryTrainingItem } from './irCountryTraining.ts';
import { SceneCountryTraining } from './sceneCountryTraining.ts';

const FIGURE = 0.9;
/**
 * Differs from every index, so the first call of select is not taken for a tap on the open tab.
 */
const NONE = -1;

/** The camps: a tab for each faction, with the hero of its next stage. */
export class WidgetCountryTraining extends campaignPage('WidgetCountryTraining') {
  /**
   * The list of flags is built from this array in the same order, so a tab is an index into it and
   * not the id of a faction.
   */
  private readonly camps: [country: string, stages: CampStage[]][];
  private selected = NONE;
  /** the next one in the chosen camp; none when all are cleared */
  private stage?: CampStage;

  constructor(
    private readonly activity: CountryTraining,
    private readonly tab = 0,
  ) {
    super();
    const camps = table.getGroup('countryTraining', activity.cdata.data ?? 0) ?? {};
    this.camps = Object.entries(camps).map(([country, stages]) => [country, Object.values(stages)]);
    const isLong = pub.isLongLauage;
    // Of the two name plates only one shows, depending on the length of the language; showHero
    // fills both.
    this.gpName.visible = !isLong;
    this.gpName2.visible = isLong;
    this.gpEquip.visible = false;
    this.gpLight.addChild(new Armature('VIP-TX01')).play('SVIP', 0);
    this.ls.itemRenderer = IrCountryTrainingItem;
    this.lsCountry.itemRenderer = IrCountryTrainingFlag;
    // Each flag gets its faction's source from the activity, so its dot goes out as soon as select
    // marks the camp as read.
    this.lsCountry.data = this.camps.map(([country]) => ({
      icon: getHeroCountryFlag(Number(country), CountryFlagType.TRAINING),
      redotSrc: activity.upCountrys[country],
      slot: Number(country),
    }));
    itemTap(this.lsCountry, ({ itemIndex }: ItemTap) => this.select(itemIndex));
    tap(this.bnHelp, () => director.scene.push(new PanelRule('lbCountryTraining')));
    // The stage is read at the tap, since it changes with the camp; with none left nothing
    // happens.
    tap(this.bnDetail, () => this.stage && hoverItem(this.bnDetail, this.stage.hid));
    tap(this.bnChallenge, () => this.challenge());
  }

  override onCreate(): void {
    super.onCreate();
    const { agent, activity } = this;
    agent.bind(kuser.embattle.dsEmbattlePower, this.lbPower, 'text', num2str);
    // A camp must be chosen before the stages are bound below, because showCamp looks up the camp
    // by `selected` and finds none under NONE.
    this.select(this.selected === NONE ? this.tab : this.selected);
    // When a stage has been cleared, the camp that is open is drawn again.
    agent.bindWithFunc(activity.source('record.stage', {}), () => this.showCamp(), false);
    // The clock also decides whether one may still fight, so it runs every second.
    agent.setInterval(this.showTime, this, OneSecond);
  }

  private select(tab: number): void {
    // Leaves out the tab that is already open and any index without a camp.
    if (tab === this.selected || !this.camps[tab]) return;
    this.selected = tab;
    this.lsCountry.selectedIndex = tab;
    // The activity keeps its marks by faction, so the key goes there and not the index.
    this.activity.setRead(this.camps[tab][0]);
    this.showCamp();
  }

  private showCamp(): void {
    const { activity, ls } = this;
    const [country, stages] = this.camps[this.selected];
    // The record holds the last stage cleared. After 3 the current one is 4, and the list keeps 4
    // and all above it. With 10 of 10 cleared it is 11: the list is empty and `stage` undefined.
    const current = activity.fetch(`record.stage.${country}`, 0) + 1;
    const left = stages.filter(({ stage }) => stage >= current);
    this.stage = left.find(({ stage }) => stage === current);
    ls.data = left.map((cdata) => ({ actId: activity.id, cdata }));
    this.sc.visible = left.length > 0;
    this.gpOver.visible = !this.stage;
    this.bnDetail.visible = !!this.stage;
    // When all stages are cleared, the hero of the last one stays to be seen. A camp therefore
    // needs at least one stage.
    this.showHero((this.stage ?? stages[stages.length - 1]).hid);
    // Comes last because the button for the fight depends on the new `stage`; otherwise it would
    // be wrong until the next second.
    this.showTime();
  }

  private showHero(id: number): void {
    const { name, quality } = table.get('item', id);
    // Without this the figures of all camps visited would pile up.
    emptyBox(this.gpHero);
    this.gpHero.addChild(createUIDisplay(id, quality, FIGURE));
    for (const label of [this.lbName, this.lbName2]) {
      label.text = name;
      setItemQualityColor(label, quality, Ground.picture);
    }
    for (const flag of [this.imgContry, this.imgContry2]) flag.source = getCountryFlagByHid(id);
  }

  /**
   * The button and its light show only while the activity runs and a stage is left, so both vanish
   * by themselves when the time is up.
   */
  private showTime(): void {
    const isRunning = tellTime(this.activity, this.lbTime);
    for (const part of [this.bnChallenge, this.gpLight]) part.visible = isRunning && !!this.stage;
  }

  private challenge(): void {
    // Stage and tab are held from the tap on. Should another camp be chosen before the fight
    // begins, it still concerns this stage and leads back to this tab.
    const { activity, stage, selected } = this;
    if (!stage) return;
    const enemy = enemyOfArmy(stage.army);
    // The fight starts only in the function handed over here, so it is up to compareWithStage
    // whether and when that happens.
    compareWithStage(stage, str('lbCorpsDungeonStage', stage.stage, stage.name), () =>
      fightActivity(
        activity,
        stage.country,
        (record, reward) => new SceneCountryTraining(record, enemy, reward, activity.id, selected),
      ),
    );
  }
}
