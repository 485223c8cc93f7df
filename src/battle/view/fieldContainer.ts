import type { Entity } from '#framework/entities/entity';
import { EntityContainer } from '#framework/entities/entityContainer';

/**
 * Holds what moves on the battlefield. When a spotlight stops it, who came in the same frame stands still too: he is created
 * a frame later, and would be the only one who moves in the dark. Who comes after that does move.
 */
export class FieldContainer extends EntityContainer {
  private coming: Entity[] = [];
  private held: Entity[] = [];

  override addEntity(entity: Entity): void {
    super.addEntity(entity);
    this.coming.push(entity);
  }

  override update(): void {
    this.coming = [];
    super.update();
  }

  override pause(): void {
    super.pause();
    this.held = this.coming.filter(({ isUpdate }) => isUpdate);
    for (const entity of this.held) entity.pause();
  }

  override resume(): void {
    super.resume();
    for (const entity of this.held) entity.resume();
    this.held = [];
  }
}
