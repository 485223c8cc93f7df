/** @namespace preview */
import type { Group } from '#engine/display/group';
import { director } from '#framework/director';
import { safeGetElement } from '#framework/helpers/lists';
import { getConst } from '#framework/lookups';
import { table } from '#framework/table';
import { battleTools } from '#player/login/developerQueries';
import { getLocalStorage, setLocalStorage } from '#ui/device/deviceStore';
import { getUnitConfig, unitOf } from '#ui/rows/items';
import { tap } from '#ui/tap';
import { PreviewBattle } from './previewBattle.ts';
import type { PreviewRecord } from './previewUnit.ts';
import { SkillScene } from './skillScene.ts';
import { complain, type PreviewHeroEntry, WidgetPreviewSkill } from './widgetPreviewSkill.ts';

/**
 * Lets two typed line-ups fight in a local simulation and shows the outcome as a replay. Creating
 * the scene refills both groups of rows from local storage. `apply` reads the rows back, stores
 * them, turns them into unit records, fields the armies and starts a `PreviewBattle` with the same
 * records. `play` then replays the `battleData` of that battle, so it needs an `apply` before it.
 * A change of direction takes effect at the next `apply`.
 */
const MINE = 'previewMine';
const ENEMY = 'previewEnemy';

/** Places of a formation. */
const PLACES = 5;

/** Two line-ups of any heroes with any skills, fought out without a server. */
export class ScenePreviewSkill extends SkillScene {
  /** the enemies attack */
  needChangeDir = false;
  previewBattle?: PreviewBattle;
  private isHalted = false;
  /** of the next unit */
  private sid = 0;

  override onCreate(): void {
    super.onCreate();
    this.currentState = 'fight';
    for (const [group, key] of [
      [this.gpMine, MINE],
      [this.gpEnemy, ENEMY],
    ] as const) {
      for (const entry of getLocalStorage<PreviewHeroEntry[]>(key, [])) addRow(group).setData(entry);
    }
    tap(this.btnAddMine, () => addRow(this.gpMine));
    tap(this.btnAddEnemy, () => addRow(this.gpEnemy));
    tap(this.btnDir, () => {
      this.needChangeDir = !this.needChangeDir;
      this.btnDir.text = this.needChangeDir ? '方位→' : '方位←';
    });
    tap(this.playCtrl.btnPause, this.switchPause, this);
  }

  override onDestroy(): void {
    this.previewBattle?.destroy();
    super.onDestroy();
  }

  private switchPause(): void {
    this.isHalted = !this.isHalted;
    this.playCtrl.btnPause.text = this.isHalted ? '继续' : '暂停';
    if (this.isHalted) this.onPause();
    else this.onResume();
  }

  /** Has the line-ups fight; what is to be seen follows with `play`. */
  apply(): void {
    const mine = this.lineUp(this.gpMine, MINE, '己方');
    const enemy = this.lineUp(this.gpEnemy, ENEMY, '敌方');
    const sides = [
      { units: this.recruit(mine), isFriend: true },
      { units: this.recruit(enemy), isFriend: false },
    ];
    // Whoever is first attacks. The swap has to come before `field` and the battle, so that both
    // get the same order; `isFriend` moves along with its units, and the sids are already given
    // out.
    if (this.needChangeDir) sides.reverse();
    this.field(sides);
    this.previewBattle = new PreviewBattle(sides[0].units, sides[1].units);
    this.previewBattle.onStart();
  }

  play(): void {
    if (this.previewBattle) this.replay(this.previewBattle.battleData);
  }

  private lineUp(group: Group, key: string, side: string): PreviewHeroEntry[] {
    const entries = new Map<number, PreviewHeroEntry>();
    for (const row of group.children as WidgetPreviewSkill[]) {
      const entry = row.getData();
      if (!entry) continue;
      // The first row with a place wins. A later one is reported and left out, also from what is
      // stored.
      if (entries.has(entry.pos)) complain(`${side}有重复位置的英雄 pos=${entry.pos}`);
      else entries.set(entry.pos, entry);
    }
    const kept = [...entries.values()];
    setLocalStorage(key, kept);
    return kept;
  }

  private recruit(entries: PreviewHeroEntry[]): PreviewRecord[] {
    return entries.flatMap(({ heroId, pos, skillIds }) => {
      if (!table.get('unit', heroId, null)) {
        complain(`不存在的英雄:${heroId}`);
        return [];
      }
      // `in` looks for an index, and the `fill` matters because a bare `Array(5)` has only holes.
      // 0 to 4 pass; 5, -1, 1.5 and NaN drop the hero without a message.
      if (!(pos in Array(PLACES).fill(0))) return [];
      // The limit depends on the job, with 0 where the list has no value. `sp` and `spMax` both
      // take it, so units start with full rage.
      const rage = safeGetElement(getConst<readonly number[]>('MAX_RAGE', []), unitOf(heroId).job) ?? 0;
      // Sids run on within the scene: two of mine and three enemies get 0 to 4, and the next
      // `apply` starts at 5.
      return {
        ...{ sid: this.sid++, hid: heroId, pos, level: 1, star: 1, quality: getUnitConfig(heroId, 'quality') ?? 5 },
        ...{ hp: 1000, hpMax: 1000, sp: rage, spMax: rage, tp: 1000, tpMax: 1000 },
        ...{ skills: skillIds, property: { phyAtk: 10, phyDef: 1 } },
      };
    });
  }
}

function addRow(group: Group): WidgetPreviewSkill {
  const row = new WidgetPreviewSkill();
  group.addChild(row);
  return row;
}

battleTools.previewSkill.fill(() => director.changeScene(new ScenePreviewSkill()));
