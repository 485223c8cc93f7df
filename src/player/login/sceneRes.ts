/**
 * The art of a battle, where it is not loaded with everything else.
 *
 * @namespace com
 */
import { port } from '#engine/port';
import { resources } from '#engine/resources/resources';
import { director } from '#framework/director';
import { isTestMiniGame } from '#framework/plat/environment';
import { table } from '#framework/table';
import { ResLoader } from '#ui/common/resLoader';
import { LoadingView } from './loadingView.ts';

/** Loads a group of resources while it is seen, then closes itself. */
export class SceneRes extends LoadingView {
  private loader: ResLoader | undefined;
  private allLoaded = false;

  constructor(
    private readonly group: string,
    names: readonly string[],
  ) {
    super();
    resources.createGroup(group, names);
  }

  isLoad(): boolean {
    return this.allLoaded;
  }

  override onCreate(): void {
    super.onCreate();
    this.gpProgress2.visible = false;
    this.drawTotal(0);
    if (resources.isGroupLoaded(this.group)) {
      this.finish();
      return;
    }
    this.loader = Object.assign(new ResLoader([this.group]), {
      onProgress: (_loaded: number, _total: number, percent: number) => this.drawTotal(percent),
      onLoadComplete: () => this.finish(),
    });
    director.rootContainer.addEntity(this.loader);
  }

  private finish(): void {
    this.allLoaded = true;
    this.close();
  }

  override onDestroy(): void {
    if (this.loader) director.rootContainer.removeEntity(this.loader);
  }
}

/** What of a battle says how it looks. */
export interface BattleLook {
  /** without armies in a broken record */
  init?: { armies?: readonly Readonly<Record<string, { star: number; hid: number; quality: number }>>[] };
}

/** A battlefield. */
export interface MapRow {
  /** the picture */
  resPath: string;
}

declare module '#framework/tables' {
  interface Tables {
    map: MapRow;
  }
}

/** The row of "model" that shows a unit: battles know it. */
export const unitModel = port((_star: number, _hid: number, _quality: number): number | undefined => undefined);

let battles = 0;

/** Counts afresh, for tests. */
export function resetBattles(): void {
  battles = 0;
}

/** Calls back when the art of the battle is there. */
export function loadBattleResAndCall(record: BattleLook, mapId: number, callback: () => unknown): void {
  if (!isTestMiniGame()) {
    callback();
    return;
  }
  const scene = new SceneRes(`battle${++battles}`, [...new Set(namesOf(record, mapId))]);
  scene.byDestroy(callback);
  director.scene.push(scene);
}

function namesOf({ init }: BattleLook, mapId: number): string[] {
  const units = (init?.armies ?? []).flatMap((army) => Object.values(army));
  const atlases = units.flatMap(({ star, hid, quality }) => {
    const model = unitModel(star, hid, quality);
    return (model !== undefined && table.get('model', model, null)?.atlas) || [];
  });
  const files = atlases.flatMap((atlas) => [`${atlas}_tex_png`, `${atlas}_tex_json`, `${atlas}_ske_json`]);
  return [...files, table.get('map', mapId, null)?.resPath ?? ''].filter(Boolean);
}
