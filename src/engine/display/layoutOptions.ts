import type { Box } from './box.ts';

/**
 * Gives a class plain properties whose change lays the box out again, or does what `changed` says. Their defaults lie on
 * the prototype, so that no constructor writes them over what a skin has set.
 */
export function layoutOptions<T extends Box>(
  cls: { prototype: T },
  defaults: Partial<T>,
  changed: (box: T) => void = (box) => box.invalidate(),
): void {
  for (const [name, initial] of Object.entries(defaults)) {
    const key = Symbol(name);
    Object.defineProperty(cls.prototype, name, {
      configurable: true,
      get(this: Record<symbol, unknown>) {
        return key in this ? this[key] : initial;
      },
      set(this: T & Record<string | symbol, unknown>, value: unknown) {
        if (value === this[name]) return;
        (this as Record<symbol, unknown>)[key] = value;
        changed(this);
      },
    });
  }
}
