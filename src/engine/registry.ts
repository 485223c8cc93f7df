/**
 * Classes by their full dotted name, such as `kui.View`.
 *
 * Nobody calls `nameClass` by hand: a source file that begins with a comment holding `@namespace kui` has each class
 * that it exports registered as `kui.<class>` by the build (tools/namespaces.ts), so names survive minifying.
 */
// biome-ignore lint/suspicious/noExplicitAny: any constructor can be registered, whatever its arguments
export type AnyClass = abstract new (...args: any[]) => any;

const classes = new Map<string, AnyClass>();
const names = new WeakMap<object, string>();

export function nameClass(name: string, cls: AnyClass): void {
  classes.set(name, cls);
  names.set(cls, name);
}

/** The class registered under the full name; undefined when there is none. */
export function classByName(name: string): AnyClass | undefined {
  return classes.get(name);
}

/** The registered name of a class; the plain class name when it was never registered. */
export function nameOfClass(cls: AnyClass): string {
  return names.get(cls) ?? cls.name;
}

/** A new instance of the class registered under the full name. */
export function createByName<T = unknown>(name: string, ...args: unknown[]): T {
  const cls = classes.get(name) as (new (...args: unknown[]) => T) | undefined;
  if (!cls) throw new Error(`No class is registered as ${name}`);
  return new cls(...args);
}
