/** @namespace campaign */
import { enemyOfArmy } from '#activity/fights/enemy';
import { compareWithStage, fightActivity, type StageRow } from '#activity/fights/fightActivity';
import type { Activity } from '#activity/model/activity';
import { widget } from '#engine/skins/skinned';
import { tween } from '#engine/tween';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { str, str_s } from '#framework/strings';
import { table } from '#framework/table';
import { num2str } from '#framework/text/shortNumber';
import { OneSecond } from '#framework/time/serverTime';
import type { DataSource } from '#framework/values/dataSource';
import { createUIDisplay } from '#hero/figures/figures';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { Armature } from '#ui/animation/armature';
import { getIcon } from '#ui/icons';
import { removeTweens, spanPage } from '#ui/placing';
import { getItemIcon } from '#ui/rows/items';
import { PanelRule } from '#ui/rules/panelRule';
import { tap } from '#ui/tap';
import { hoverItem } from '#ui/tooltips/hoverItem';
import { ViewAgent } from '#ui/viewAgent';
import { IrHeroesComeStage } from './irHeroesComeStage.ts';
import type { LadderRow } from './rows.ts';
import { SceneHeroesComeBattle } from './sceneHeroesComeBattle.ts';
import { tellTime } from './tellTime.ts';

const FIGURE = 0.9;
/**
 * Offsets from the vertical middle between which the picture of a piece of equipment floats. They
 * are negative, so it hangs above the middle.
 */
const [LOW, HIGH] = [-150, -160];
/** Of what nobody can buy. */
const PRICELESS = [[2, 99_999]] as const;

/** A ladder in the hall: who waits at its top, the pieces that buy him, and the stages that are left. */
export class WidgetHeroesCome extends widget('WidgetHeroesCome') {
  /**
   * Bindings and the timer of the page hang on this agent. The floating tween does not, and is
   * taken off in `onDestroy`.
   */
  private readonly agent = new ViewAgent(this);
  private readonly activity: Activity;
  /** the next one; none when all are cleared */
  private stage?: StageRow;

  /**
   * What depends on the row alone is set here once; what changes with the player or the clock is
   * bound in `onCreate`. The activity of the row must be known by then, because its record and
   * times are read unchecked.
   */
  constructor(private readonly ladder: LadderRow) {
    super();
    const { actid, id, type, title, desc } = ladder;
    const isHero = type === 1;
    this.activity = kuser.activityMan.getActivity(actid) as Activity;
    this.currentState = isHero ? 'hero' : 'equip';
    this.imBg.source = isHero ? 'YXJL-YinXBJ_png' : 'SZJL-ShengZBJ_png';
    this.imTitle.source = getIcon(title);
    this.lbTitle.text = str_s(desc);
    this.gpHero.visible = isHero;
    this.gpEquip.visible = !isHero;
    if (isHero) this.gpHero.addChild(createUIDisplay(id, table.get('item', id).quality, FIGURE));
    else this.imEquip.source = getItemIcon(id);
    this.gpLight.addChild(new Armature('VIP-TX01')).play('SVIP', 0);
    this.ls.itemRenderer = IrHeroesComeStage;
    tap(this.bnHelp, () => director.scene.push(new PanelRule(`lbHeroesComeRule${type}`)));
    tap(this.bnDetail, () => hoverItem(this.bnDetail, id));
    tap(this.bnExchange, () => requestOnce(route.itemBuy, { cid: id, count: 1 }));
    tap(this.bnChallenge, () => this.challenge());
  }

  onCreate(): void {
    const { agent, activity, imEquip } = this;
    spanPage(this.gp);
    this.followPieces();
    const power = kuser.remote.source('mainPowerClient', 0) as DataSource<number>;
    agent.bind(power, this.lbPower, 'text', num2str);
    // A climb without a record stands at stage 1. When a won stage changes the record, this
    // binding redraws the list and picks the next opponent.
    agent.bindWithFunc(activity.source('record.stage', 1), (stage) => this.showStages(stage));
    // Repeated each second, so that the button to fight goes away when the activity ends while the
    // page is open.
    agent.setInterval(this.showTime, this, OneSecond);
    if (this.ladder.type === 2) {
      imEquip.verticalCenter = LOW;
      tween(imEquip).to({ verticalCenter: HIGH }, OneSecond).to({ verticalCenter: LOW }, OneSecond).loop();
    }
  }

  /**
   * The tween of a piece of equipment loops without end, so it has to be removed by hand. A hero's
   * ladder never started one.
   */
  onDestroy(): void {
    removeTweens.call(this.imEquip);
  }

  /**
   * Only the first pair of the item's cost counts. If 50 pieces are needed, 49 held show "49/50"
   * without a button, and the fiftieth brings the button out. An item without a cost falls back to
   * a price of 99,999.
   */
  private followPieces(): void {
    const [[piece, needed]] = table.get('item', this.ladder.id).cost ?? PRICELESS;
    this.wgtPiece.setData(piece, 1);
    this.agent.bindWithFunc(kuser.inventory.getItemClass(piece).cntSrc, (held: number) => {
      this.lbPieceNum.text = `${held}/${needed}`;
      this.bnExchange.visible = held >= needed;
    });
  }

  /**
   * With stages 1 to 10 and `current` 4, the list holds 4 to 10 and `stage` is the row of 4. With
   * `current` 11 nothing is left: `stage` becomes undefined, the list hides and `gpOver` takes its
   * place. A missing group counts as an empty one.
   */
  private showStages(current: number): void {
    const { activity, ls, sc, gpOver } = this;
    const left = Object.values(table.getGroup('heroesComeStage', activity.id) ?? {}).filter(
      ({ stage }) => stage >= current,
    );
    this.stage = left.find(({ stage }) => stage === current);
    ls.data = left.map((td) => ({ td, actId: activity.id }));
    sc.visible = left.length > 0;
    gpOver.visible = !left.length;
    // Called after `stage` is set, so that the button follows the new stage at once and not at the
    // next tick.
    this.showTime();
  }

  /**
   * `tellTime` writes the label and also answers whether the activity goes on. The button and its
   * light share one condition: a running activity and a next stage with an army.
   */
  private showTime(): void {
    const isRunning = tellTime(this.activity, this.lbTime);
    const mayFight = isRunning && !!this.stage?.army;
    for (const part of [this.bnChallenge, this.gpLight]) part.visible = mayFight;
  }

  private challenge(): void {
    const { activity, stage } = this;
    // A stage may have no army, and there may be no stage left; then there is nobody to fight.
    if (!stage?.army) return;
    // The scene gets these two to reopen this very ladder when it leads the player back.
    const { type, id } = this.ladder;
    const enemy = enemyOfArmy(stage.army);
    compareWithStage(stage, str('lbCorpsDungeonStage', stage.stage, stage.name), () =>
      fightActivity(activity, 'battle', (record, reward) => new SceneHeroesComeBattle(record, enemy, reward, type, id)),
    );
  }
}
