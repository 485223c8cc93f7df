/** @namespace kstd */

import { assert } from '../log.ts';
import type { Entity } from './entity.ts';

interface Request {
  add: boolean;
  entity: Entity;
}

/**
 * Owns entities and updates them, the oldest first. Who comes or goes during a frame is created or destroyed at the
 * beginning of the next update.
 */
export class EntityContainer {
  // keys that are whole numbers are walked in ascending order, so ids give the age
  private entities: Record<number, Entity> = {};
  private updated: Record<number, Entity> = {};
  private requests: Request[] = [];
  private count = 0;
  private isPause = false;
  private isDestroying = false;

  get size(): number {
    return this.count;
  }

  /** The created entities by id. */
  get entityDict(): Readonly<Record<number, Entity>> {
    return this.entities;
  }

  getEntity(id: number): Entity | undefined {
    return this.entities[id];
  }

  addEntity(entity: Entity): void {
    assert(!entity.manager, 'entity is added to a manager already.');
    entity.setManager(this);
    this.requests.push({ add: true, entity });
  }

  removeEntity(entity: Entity): void {
    assert(entity.manager === this, 'entity is not contained by this manager.');
    this.requests.push({ add: false, entity });
  }

  update(): void {
    if (this.requests.length) this.flushPending();
    for (const entity of Object.values(this.updated)) {
      // an entity may have destroyed the whole container
      if (entity.manager === this) entity.update();
    }
  }

  /** Creates and destroys what was asked for, in the order of asking. */
  flushPending(): void {
    const requests = this.requests;
    this.requests = [];
    for (const { add, entity } of requests) {
      if (add) this.enter(entity);
      else this.leave(entity);
    }
  }

  pause(): void {
    if (this.isDestroying || this.isPause) return;
    this.isPause = true;
    for (const entity of Object.values(this.updated)) entity.pause();
  }

  resume(): void {
    if (this.isDestroying || !this.isPause) return;
    this.isPause = false;
    for (const entity of Object.values(this.updated)) entity.resume();
  }

  /** Destroys every entity; who was still to come is let go and never created. The container can be used again. */
  destroy(): void {
    this.isDestroying = true;
    for (const entity of Object.values(this.entities)) {
      entity.destroy();
      entity.setManager();
    }
    this.isDestroying = false;
    for (const { entity } of this.requests) if (entity.manager === this) entity.setManager();
    this.entities = {};
    this.updated = {};
    this.requests = [];
    this.count = 0;
    this.isPause = false;
  }

  private enter(entity: Entity): void {
    this.count++;
    this.entities[entity.id] = entity;
    entity.create();
    if (entity.isUpdate) this.updated[entity.id] = entity;
  }

  private leave(entity: Entity): void {
    this.count--;
    delete this.updated[entity.id];
    entity.destroy();
    delete this.entities[entity.id];
    entity.setManager();
  }
}
