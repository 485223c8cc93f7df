/*
 * Counts updates to tell whom a pause of the field holds back: the walker added just before it
 * stands still for two frames, the one added after it makes both steps, and a resume sets both
 * going.
 */
import { expect, test } from 'vitest';
import { Entity } from '#framework/entities/entity';
import { FieldContainer } from './fieldContainer.ts';

class Walker extends Entity {
  steps = 0;
  protected override onCreate(): void {}
  protected override onDestroy(): void {}
  protected override onUpdate(): void {
    this.steps++;
  }
}

test('who came in the frame of the pause waits for its end, who comes later does not', () => {
  const field = new FieldContainer();
  const [before, later] = [new Walker(), new Walker()];
  field.addEntity(before);
  field.pause();
  field.addEntity(later);
  field.update();
  field.update();
  expect([before.steps, later.steps]).toEqual([0, 2]);
  field.resume();
  field.update();
  expect([before.steps, later.steps]).toEqual([1, 3]);
});
