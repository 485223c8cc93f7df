/**
 * A small world of hexagons, in which the player's strongest hero walks to where a finger points. The tile map is a file
 * in Tiled's JSON format; odd rows are shifted to the right by half a cell.
 *
 * @namespace util
 */
import { Group } from '#engine/display/group';
import { Image } from '#engine/display/image';
import { resources } from '#engine/resources/resources';
import { TOUCH, type Touch } from '#engine/touch';
import { removeTweens, tween } from '#engine/tween';
import { director } from '#framework/director';
import { AStar } from '#framework/geometry/aStar';
import { type Point, vec2 } from '#framework/geometry/vec2';
import { noop } from '#framework/helpers/shared';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { Armature } from '#ui/animation/armature';
import { sortChildren } from '#ui/sortChildren';
import { Camera } from './camera.ts';

declare module '#framework/tables' {
  interface Tables {
    /** by the name of the map */
    tiledMapSecretArea: {
      /** where the hero begins: column and row */
      ox: number;
      oy: number;
      /** cells with these values cannot be entered */
      barriers: readonly number[];
    };
  }
}

/** The part of a Tiled map that is read. */
export interface TiledMap {
  tilewidth: number;
  tileheight: number;
  width: number;
  height: number;
  /** pictures of the objects: "tent.tsx" is the resource "tent_png" */
  tilesets: readonly { firstgid: number; source: string }[];
  layers: readonly [
    cells: { data: readonly number[] },
    things: { objects: readonly { gid: number; x: number; y: number; height: number }[] },
  ];
}

/** Room for the camera to tremble. */
const MARGIN = 20;
const HERO_SCALE = 0.3;
/** Feet stand so far down in a cell. */
const FEET = 0.7;
const STEP_MS = 300;
/** A finger that has moved further than this was no tap. */
const SLACK = 6;

export class TileWorld3 extends Group {
  readonly cdata;
  /** the hero's cell */
  np: Point;
  /** none before the ground is there */
  camera?: Camera;
  private readonly ground = new Group();
  private readonly back = new Image();
  private readonly things = new Group();
  private readonly events = new Group();
  private readonly hero = new Group();
  private figure?: Armature;
  private map?: TiledMap;
  private grid: number[][] = [];
  private finger?: Point;
  private dragged = 0;

  constructor(
    private readonly mapId: string,
    start?: readonly [column: number, row: number],
  ) {
    super();
    this.cdata = table.get('tiledMapSecretArea', mapId);
    const [x, y] = start ?? [this.cdata.ox, this.cdata.oy];
    this.np = { x, y };
    this.setSize(director.width + MARGIN, director.height + MARGIN);
    const { ground, things, events, hero } = this;
    things.addChild(hero);
    ground.addChild(this.back, things, events);
    this.addChild(ground);
    this.listen();
    this.on('leaveStage', () => removeTweens(hero));
    void this.load();
  }

  update(): void {
    this.camera?.update();
  }

  private async load(): Promise<void> {
    const source = `${this.mapId}_bg_png`;
    // together, or the first few things would measure the world
    const [map] = await Promise.all([resources.getAsync<TiledMap>(`${this.mapId}_json`), resources.getAsync(source)]);
    if (this.destroyed) return;
    this.back.source = source;
    const { width, height, tilesets, layers } = map;
    const [{ data }, { objects }] = layers;
    const { barriers } = this.cdata;
    const cells = data.map((cell) => (barriers.includes(cell) ? 0 : cell));
    this.map = map;
    this.grid = Array.from({ length: height }, (_, row) => cells.slice(row * width, (row + 1) * width));
    const sources = new Map(tilesets.map(({ firstgid, source }) => [firstgid, source.replace('.tsx', '_png')]));
    for (const { gid, x, y, height: anchorY } of objects) {
      this.things.addChild(Object.assign(new Image(), { source: sources.get(gid), x, y, anchorY }));
    }
    this.placeHero();
    this.sortObjs();
  }

  private placeHero(): void {
    const hero = kuser.heroManage.heroes[kuser.embattle.mostPowerfulHeroSid ?? ''];
    const display = hero?.createUIDisplayStandard(undefined, HERO_SCALE);
    if (display) this.hero.addChild(display);
    this.figure = display?.children.find((child) => child instanceof Armature);
    vec2.toPointOut(this.cr2xy(this.np.x, this.np.y), this.hero);
  }

  // Cells

  private centreOf(column: number, row: number): Point {
    const { tilewidth = 0, tileheight = 0 } = this.map ?? {};
    return { x: (column + (row % 2 ? 1 : 0.5)) * tilewidth, y: tileheight / 2 + row * tileheight * 0.75 };
  }

  /** Where the hero stands in a cell. */
  cr2xy(column: number, row: number): Point {
    const { x, y } = this.centreOf(column, row);
    return { x, y: y + (FEET - 0.5) * (this.map?.tileheight ?? 0) };
  }

  /** The cells around a place, with their centres. */
  getNearbyGrid(x: number, y: number): [column: number, row: number, x: number, y: number][] {
    const { tilewidth = 0, tileheight = 0 } = this.map ?? {};
    return this.grid.flatMap((cells, row) =>
      cells.flatMap((_, column) => {
        const centre = this.centreOf(column, row);
        const isNear = Math.abs(centre.x - x) < tilewidth && Math.abs(centre.y - y) < tileheight;
        return isNear ? [[column, row, centre.x, centre.y]] : [];
      }),
    );
  }

  /** What stands lower is nearer. */
  sortObjs(): void {
    sortChildren(this.things);
  }

  // Walking

  /** `path` leads from the goal to the start, as it was found. */
  walk2(path: readonly Point[], done: () => unknown = noop): void {
    const next = path.findLast((cell) => !vec2.equal(cell, this.np));
    if (!next) {
      this.figure?.play('idle', 0);
      done();
      return;
    }
    const { hero, np } = this;
    const isRight = next.x > np.x || (next.x === np.x && next.y !== np.y && np.y % 2 === 0);
    hero.scaleX = isRight ? -1 : 1; // figures look to the left
    removeTweens(hero);
    tween(hero)
      .to(this.cr2xy(next.x, next.y), STEP_MS)
      .call(() => {
        this.sortObjs();
        this.np = { x: next.x, y: next.y };
        this.walk2(path.slice(0, path.indexOf(next)), done);
      });
  }

  // Touch

  private listen(): void {
    const { ground } = this;
    ground.touchEnabled = true;
    ground.touchChildren = false;
    ground.on('resize', () => {
      if (ground.width) this.camera = new Camera(ground, { x: 0, y: 0 }, director.width, director.height);
    });
    ground.on(TOUCH.begin, ({ global: { x, y } }: Touch) => {
      this.finger = { x, y };
      this.dragged = 0;
    });
    ground.on(TOUCH.move, ({ global }: Touch) => this.drag(global));
    for (const end of [TOUCH.end, TOUCH.outside, TOUCH.cancel]) {
      ground.on(end, () => {
        this.finger = undefined;
      });
    }
    ground.on(TOUCH.tap, (touch: Touch) => this.dragged > SLACK || this.goTo(touch.getLocalPosition(ground)));
  }

  private drag({ x, y }: Point): void {
    const { finger, camera } = this;
    if (!finger || !camera) return;
    const way = vec2.sub({ x, y }, finger);
    this.dragged += Math.abs(way.x) + Math.abs(way.y);
    camera.position = vec2.sub(camera.position, way);
    this.finger = { x, y };
  }

  /** To the cell that lies there, if a way leads to it. */
  goTo(place: Point): void {
    const distance = ([, , x, y]: readonly number[]) => vec2.distanceSq({ x, y }, place);
    const [nearest] = this.getNearbyGrid(place.x, place.y).sort((a, b) => distance(a) - distance(b));
    if (!nearest) return;
    const [x, y] = nearest;
    if (vec2.equal({ x, y }, this.np) || !this.grid[y][x]) return;
    const finder = new AStar(this.grid, 1);
    if (!finder.findPath(this.np, { x, y })) return;
    this.figure?.play('run', 0);
    this.walk2(finder.getPath() ?? []);
  }
}
