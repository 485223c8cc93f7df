/** A fight for its own sake: both armies come from the sides, fight it out, and the player goes back to where he was. */

import type { Action } from '#framework/actions/action';
import { ActionFunc } from '#framework/actions/actionFunc';
import { ActionSequence } from '#framework/actions/actionSequence';
import { sounds } from '#framework/sound/sounds';
import { battleTools } from '#player/login/developerQueries';
import { Army } from '../army/army.ts';
import { batttlePosConst } from '../army/positions.ts';
import { ARMYTYPE } from '../contracts/army.ts';
import type { BattleConfig } from '../contracts/battle.ts';
import { decode } from '../record/decode.ts';
import { armiesOf, type BattleRecord } from '../record/record.ts';
import { DoBattle } from './doBattle.ts';
import { GoBattle } from './goBattle.ts';
import { SceneBattle } from './sceneBattle.ts';

/** How far beyond its place an army begins. */
const WAY = 500;

/** The armies of a record, out of sight on their sides. */
export function makeArmies(scene: SceneBattle, data: BattleRecord): BattleConfig {
  const battlePos = batttlePosConst();
  const [attackArmy, defendArmy] = armiesOf(data).map((units, armyType) => {
    const army = new Army(units);
    const [pos, dir] = armyType
      ? [battlePos.defendPos, battlePos.defendDir]
      : [battlePos.attackPos, battlePos.attackDir];
    army.vPos.set(pos.x - dir.x * WAY, pos.y);
    dir.copyOut(army.vDir);
    army.armyType = armyType;
    army.isFriend = armyType === ARMYTYPE.attack;
    scene.container.addEntity(army);
    return army;
  });
  scene.attackArmy = attackArmy;
  scene.defendArmy = defendArmy;
  return { attackArmy, defendArmy, battlePos, data };
}

/** Walks in, fights, tells the view that it is over. */
export function fightOut(scene: SceneBattle, data: BattleRecord): Action {
  const config = makeArmies(scene, data);
  const fight = new ActionSequence();
  fight.push(new GoBattle(config));
  fight.push(new DoBattle(scene, config));
  fight.push(
    new ActionFunc((done) => {
      scene.onBattleEnd();
      done();
    }),
  );
  return fight;
}

export class PlainFight extends SceneBattle {
  constructor(
    private readonly record: BattleRecord,
    mapId = 1,
    /** what follows when it is over */
    private readonly leave = () => {},
  ) {
    super(mapId, sounds.battleMusic);
  }

  override onCreate(): void {
    super.onCreate();
    this.setAction(fightOut(this, this.record));
  }

  override onBattleEnd(): void {
    this.leave();
  }
}

battleTools.decode.fill((record) => decode(record as never));
