/**
 * The skirmish below the player's way. It never ends and changes nothing: his best heroes fight one enemy after the other,
 * and what falls out of these flies into the chest.
 *
 * @namespace adventure
 */
import { type BattleView, fieldOf } from '#battle/contracts/view';
import { VFX } from '#battle/skill/vfx';
import { DropLootManager } from '#battle/vis/dropLootManager';
import { Group } from '#engine/display/group';
import { director } from '#framework/director';
import { Entity } from '#framework/entities/entity';
import { type Point, vec2 } from '#framework/geometry/vec2';
import { arrRemove } from '#framework/helpers/lists';
import { randomInt, randomPick } from '#framework/helpers/random';
import { noop } from '#framework/helpers/shared';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { emptyBox } from '#ui/emptyBox';
import { type UnitRow, unitOf } from '#ui/rows/items';
import { sortChildren } from '#ui/sortChildren';
import { countyOf } from '../lines.ts';
import type { SceneAdventure } from '../sceneAdventure.ts';
import { FakeUnit } from './fakeUnit.ts';

/** Who strikes from afar stands first. */
const SLOTS: readonly [x: number, y: number][] = [
  [361, 200],
  [211, 100],
  [219, 300],
];
/** How far heroes leave their line; those who all fight with blades stay closer. */
const [LEEWAY, CLOSE] = [60, 40];
/**
 * One hero with a higher job number is enough to give the whole line the wider leeway.
 */
const MELEE_JOBS = 2;

const OUTSIDE = 50;
const ENEMY_LEEWAY = 100;
/**
 * An enemy fights, and is fought, once he stands on the field: nobody sees what happens beyond its edge, to which he is
 * thrown back when he falls.
 */
const [FROM, TO] = [170, 690];
const LOOT = [1, 5, 10].map((item) => [item, 1] as const);
/** No side sends more than so many in a row. */
const IN_A_ROW = 3;
const FRAMES_BETWEEN_SORTS = 10;

/**
 * `rest` is in milliseconds and is counted down in place by `onUpdate`.
 */
type Timeout = [rest: number, call: (...args: never[]) => unknown, self: unknown, args: unknown[]];

/**
 * The constructor lays out the layers and makes the heroes, `onCreate` brings them into the host's
 * container with the first enemy, and from then on the figures drive themselves. The battle only
 * keeps their clock and the list of enemies. The fight goes on because `FakeUnit.damage` calls
 * `createEnemey` at an enemy's last blow.
 */
export class FakeBattle extends Entity {
  /** something has fallen since the chest was opened */
  flagReward = true;
  /** how many have come from the left, or below 0 from the right */
  sideCount = 0;
  readonly heros: FakeUnit[];
  readonly enemys: FakeUnit[] = [];
  /**
   * Stays empty when the county names no roles; then no enemy ever comes and the heroes stand
   * idle.
   */
  readonly pool: UnitRow[];
  readonly dropManager: DropLootManager;
  readonly layerBase = new Group();
  readonly layerUnit = new Group();
  readonly layerVFX = new Group();
  readonly layerVFX2 = new Group();
  readonly layerGUI = new Group();
  readonly vfxLayers = [undefined, this.layerBase, this.layerUnit, this.layerVFX, this.layerVFX2];
  private readonly timeOutCache = new Map<number, Timeout>();
  private timeKey = 0;
  private sortCounter = 0;

  constructor(
    readonly group: Group,
    private readonly host: SceneAdventure,
  ) {
    super();
    emptyBox(group);
    for (const layer of [this.layerBase, this.layerUnit, this.layerVFX, this.layerVFX2, this.layerGUI]) {
      layer.touchEnabled = false;
      layer.touchChildren = false;
      group.addChild(layer);
    }
    fieldOf.set(host, this.asField());
    this.dropManager = new DropLootManager(this.layerVFX);
    this.dropManager.setLootFly(host.gpSumAni, 0, 0, host.gpUI);
    this.dropManager.onLootFly = () => {
      this.flagReward = true;
      return false;
    };
    const { state, county, type } = table.getFromGroup('stage', 1, kuser.remote.fetch('stage.stageId', 1));
    this.pool = countyOf({ state, county, type }).role?.map((id) => unitOf(id)) ?? [];
    this.heros = this.placeHeroes();
  }

  /** What figures, effects and missiles ask of the place where they are. */
  private asField(): BattleView {
    const { host, layerBase, layerUnit, layerVFX, layerVFX2, layerGUI, vfxLayers } = this;
    const own = this;
    // Only part of a view is filled in, and the cast below hides that from the compiler. Shocks
    // and dirt do nothing here, and there is neither a battle nor an army to ask.
    const field = {
      ...{ container: host.container, layerBase, layerUnit, layerVFX, layerVFX2, layerGUI, vfxLayers },
      ...{ world: { camera: { scale: 1 }, content: this.group, scheduleShock: noop }, dirt: { run: noop } },
      ...{ guiScale: 1, battle: null, attackArmy: null, defendArmy: null },
      // A getter, because the constructor registers this field before it makes the manager; a
      // plain copy would stay undefined.
      get dropManager() {
        return own.dropManager;
      },
      addVFX: this.addVFX.bind(this),
      setTimeout: this.setTimeOut.bind(this),
    };
    return field as unknown as BattleView;
  }

  protected override onCreate(): void {
    const { container } = this.host;
    container.addEntity(this.dropManager);
    for (const hero of this.heros) container.addEntity(hero);
    this.onBeginBattle();
  }

  protected override onUpdate(): void {
    // A call is due once its rest falls below zero, not at zero: with ticks of 50 ms, a delay of
    // 100 goes 50, 0, -50 and fires on the third update. A delay of 0 fires on the next one.
    const due = [...this.timeOutCache.keys()].filter((key) => {
      const timeout = this.timeOutCache.get(key) as Timeout;
      timeout[0] -= director.tickMs;
      return timeout[0] < 0;
    });
    // Calls due in the same update run newest first, so the end of a skill comes before a blow of
    // that skill due at the same moment. Each entry is deleted before its call, and what a call
    // queues gets a new key and waits for a later update.
    for (const key of due.reverse()) {
      const [, call, self, args] = this.timeOutCache.get(key) as Timeout;
      this.timeOutCache.delete(key);
      call.apply(self, args as never[]);
    }
    if (++this.sortCounter >= FRAMES_BETWEEN_SORTS) {
      this.sortCounter = 0;
      sortChildren(this.layerUnit);
    }
    sortChildren(this.layerVFX);
    sortChildren(this.layerVFX2);
  }

  protected override onDestroy(): void {
    // The host must not lead to a field whose skirmish is over, and the calls still waiting would
    // act on its units.
    fieldOf.delete(this.host);
    this.dropManager.finish();
    this.timeOutCache.clear();
  }

  /** In the time of the skirmish. */
  setTimeOut<A extends unknown[]>(call: (...args: A) => unknown, self: unknown, delay: number, ...args: A): number {
    // Time passes only while this entity is updated, so blows and missiles stand still together
    // with the figures.
    if (!this.isFinished) this.timeOutCache.set(++this.timeKey, [delay, call as never, self, args]);
    return this.timeKey;
  }

  addVFX(vfxId: number, pos?: Point): VFX {
    const vfx = new VFX(vfxId);
    // The row's layer number is an index into `vfxLayers`. With 0 or an unknown number the effect
    // is on no layer, yet still runs as an entity.
    this.vfxLayers[vfx.cdata.layer as 1]?.addChild(vfx.display);
    if (pos) vec2.toPointOut(pos, vfx.display);
    this.host.container.addEntity(vfx);
    return vfx;
  }

  // Heroes

  private placeHeroes(): FakeUnit[] {
    const best = kuser.heroManage.getMaxPowerHeros(SLOTS.length);
    const leeway = best.every(({ cid }) => unitOf(cid).job <= MELEE_JOBS) ? CLOSE : LEEWAY;
    // Sorts a copy, so the list that came from the hero manager keeps its order. With fewer than
    // three heroes the last slots stay empty.
    const byRange = [...best].sort((a, b) => unitOf(b.cid).atkRng - unitOf(a.cid).atkRng);
    return byRange.map((hero, i) => {
      const [x, y] = SLOTS[i];
      const { phyAtk, magAtk } = hero.getProperty();
      const unit = new FakeUnit(this, unitOf(hero.cid), hero.data.star ?? 0, true);
      // A hero without physical attack shows his magical one. The limits follow from the slot: y
      // 100 with the close leeway allows 60 to 140.
      Object.assign(unit, { attackVal: phyAtk || magAtk, hpVal: 10_000, limitY: [y - leeway, y + leeway] });
      unit.setPos(new vec2(x, y), new vec2(1, 0));
      unit.byCreate(() => unit.setSearchEnemy());
      return unit;
    });
  }

  // Enemies: always one, from either side

  onBeginBattle(): void {
    this.createOneEnemy(false);
  }

  createEnemey(): void {
    let fromLeft = Math.random() < 0.5;
    const side = fromLeft ? 1 : -1;
    // The same side moves the count away from zero, a change of side starts it anew: from 2, left
    // gives 3 and right gives -1.
    this.sideCount = Math.sign(this.sideCount) === -side ? side : this.sideCount + side;
    if (Math.abs(this.sideCount) > IN_A_ROW) {
      this.sideCount = side;
      fromLeft = !fromLeft;
    }
    this.createOneEnemy(fromLeft);
  }

  createOneEnemy(fromLeft: boolean): void {
    const row = randomPick(this.pool);
    if (!row) return;
    const y = randomInt(150, 250);
    const enemy = new FakeUnit(this, row, 1, false);
    // Counted in blows: with three heroes the bounds are 2 and 5.
    enemy.hpVal = randomInt(2, this.heros.length + 2);
    enemy.limitY = [y - ENEMY_LEEWAY, y + ENEMY_LEEWAY];
    enemy.loot = LOOT;
    enemy.setPos(new vec2(fromLeft ? -OUTSIDE : this.group.width + OUTSIDE, y), new vec2(fromLeft ? 1 : -1, 0));
    // The target is chosen once, when he is created. An enemy does not search again, as
    // `setSearchEnemy` leaves him idle.
    enemy.byCreate(() => enemy.setAttack(nearest(enemy, this.heros)));
    this.enemys.push(enemy);
    this.host.container.addEntity(enemy);
  }

  /**
   * Uses nothing of `this`, so `searchEnemy` can hand it to `filter` as it is. Both edges are
   * outside: at x 170 he is not yet on the field.
   */
  isOnField({ vPos: { x } }: FakeUnit): boolean {
    return x > FROM && x < TO;
  }

  searchEnemy(unit: FakeUnit): FakeUnit | undefined {
    return nearest(unit, this.enemys.filter(this.isOnField));
  }

  onEnemyDead(unit: FakeUnit): void {
    arrRemove(this.enemys, unit);
  }
}

/**
 * At equal distance the earlier one in the list wins; an empty list gives undefined. Height counts
 * in full here, without the stretch that `FakeUnit.approach` gives it.
 */
function nearest({ vPos }: FakeUnit, units: readonly FakeUnit[]): FakeUnit | undefined {
  let best: FakeUnit | undefined;
  for (const unit of units) if (!best || vec2.distance(unit.vPos, vPos) < vec2.distance(best.vPos, vPos)) best = unit;
  return best;
}
