/**
 * The battlefield: its scenery, and above it everything that takes part, in coordinates of its own.
 *
 * @namespace util
 */
import { Box } from '#engine/display/box';
import { Group } from '#engine/display/group';
import { Image } from '#engine/display/image';
import { resources } from '#engine/resources/resources';
import { director } from '#framework/director';
import { table } from '#framework/table';
import { fetchAhead } from '#ui/animation/fetchAhead';
import type {} from '../rows.ts';
import { Camera } from './camera.ts';

/** room for the camera to tremble */
const MARGIN = 20;
const SCENERY_HEIGHT = 1760;
const SCREEN_WIDTH = 800;
const PLAIN = 'ZD-MAP00_jpg';

function sceneryOf(path: string | undefined): string {
  const name = path && (path.includes('_jpg') ? path : `${path}_jpg`);
  return name && resources.has(name) ? name : PLAIN;
}

/** Before a fight, while the player still compares both sides. */
export const fetchScenery = (mapId: number): void => fetchAhead([sceneryOf(table.get('map', mapId, null)?.resPath)]);

export class TileWorld2 extends Box {
  readonly content = new Group();
  readonly camera: Camera;

  constructor(mapId: number) {
    super();
    const row = table.get('map', mapId, null);
    const { width, height } = director;
    const { resPath, battleWidth = 800, battleHeight = 700, offsetY = 0 } = row ?? {};
    this.setSize(width + MARGIN, height + MARGIN);
    const scenery = Object.assign(new Image(), { source: sceneryOf(resPath) });
    Object.assign(scenery, { horizontalCenter: 0, top: (height - SCENERY_HEIGHT) / 2 });
    const scale = SCREEN_WIDTH / battleWidth;
    const { content } = this;
    content.setSize(battleWidth, battleHeight);
    Object.assign(content, { scaleX: scale, scaleY: scale, x: 0 });
    content.y = height / 2 + offsetY - (battleHeight * scale) / 2;
    this.addChild(scenery, content);
    this.camera = new Camera(this, { x: MARGIN / 2, y: MARGIN / 2 }, width, height);
  }

  update(): void {
    this.camera.update();
  }

  /** Effects ask for it, and nothing trembles in a fight. */
  scheduleShock(_delay: number, _duration: number): void {}
}
