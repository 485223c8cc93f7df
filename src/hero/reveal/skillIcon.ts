/**
 * A skill of a new hero, on a ring: at 0 degrees it hangs straight below the middle, and moves to the right from there.
 *
 * @namespace global
 */
import { widget } from '#engine/skins/skinned';
import { table } from '#framework/table';
import { getIcon } from '#ui/icons';

const DEGREE = Math.PI / 180;
const MIDDLE = 58;

export class SkillIcon extends widget('SkillIcon') {
  skillId = 0;
  private ring = { radius: 0, x: 0, y: 0 };
  private place = 0;

  constructor() {
    super();
    this.anchorX = MIDDLE;
    this.anchorY = MIDDLE;
  }

  setSkillId(id: number, radius: number, centre: { x: number; y: number }, angle: number): void {
    this.skillId = id;
    this.ring = { radius, x: centre.x, y: centre.y };
    this.imIcon.source = getIcon(table.get('skill', id).icon);
    this.angle = angle;
  }

  /** On the ring; the icon itself stays upright. */
  override get angle(): number {
    return this.place;
  }
  override set angle(angle: number) {
    this.place = angle;
    const { radius, x, y } = this.ring;
    this.x = x + Math.sin(angle * DEGREE) * radius;
    this.y = y + Math.cos(angle * DEGREE) * radius;
  }

  onSelect(): void {
    this.imSelect.visible = true;
  }

  unSelect(): void {
    this.imSelect.visible = false;
  }
}
