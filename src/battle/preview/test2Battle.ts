/** @namespace test */
import type { Parts } from '#engine/skins/parts';
import { setLocalTimeScale } from '#framework/debug/timeScale';
import { director } from '#framework/director';
import { battleTools } from '#player/login/developerQueries';
import { tap } from '#ui/tap';
import { batttlePosConst } from '../army/positions.ts';
import { decode } from '../record/decode.ts';
import type { BattleRecord } from '../record/record.ts';
import { Battle } from '../replay/battle.ts';
import { SceneBattle } from '../view/sceneBattle.ts';
import { toCity } from '../view/toCity.ts';

const SPEED_KEY = 'commonSkip';
const SOMEBODY = 'char_head_610001_png';
const MAP = 1;

export interface Test2Battle extends Parts<'SceneTestBattle'> {}

/** Two nameless players fight as a record says. */
export class Test2Battle extends SceneBattle {
  private isHalted = false;

  constructor(mapId: number) {
    super(mapId);
    this.skin = 'SceneTestBattle';
  }

  override onCreate(): void {
    super.onCreate();
    this.imgHead1.source = this.imgHead2.source = SOMEBODY;
    this.lbName1.text = '玩家1';
    this.lbName2.text = '玩家2';
    this.lbLv1.text = this.lbLv2.text = '1';
    this.widgetTimeScale.setKey(this.getTimeScaleKey(), setLocalTimeScale);
    tap(this.btnStop, () => {
      this.isHalted = !this.isHalted;
      if (this.isHalted) this.onPause();
      else this.onResume();
    });
  }

  override onDestroy(): void {
    setLocalTimeScale(1);
    super.onDestroy();
  }

  getTimeScaleKey(): string {
    return SPEED_KEY;
  }
}

/** Shows a record in a scene, as soon as that is there, and leads into the city when it is over, or elsewhere. */
export function show(
  scene: SceneBattle,
  record: BattleRecord,
  battlePos = batttlePosConst(),
  leave: () => unknown = () => toCity(),
): void {
  // Registered before `changeScene`, so that the creation it brings about is not missed.
  scene.byCreate(() => {
    const battle = new Battle(scene, null, null, battlePos, record);
    Object.assign(battle.armies[0], { isFriend: true });
    scene.container.addEntity(battle);
    // If the scene itself is gone, somebody has already led elsewhere, and `leave` must not change
    // the scene a second time.
    battle.byDestroy(() => scene.destroyed || leave());
    battle.begin();
  });
  director.changeScene(scene);
}

battleTools.replay.fill((record) => show(new Test2Battle(MAP), decode(record as never)));
