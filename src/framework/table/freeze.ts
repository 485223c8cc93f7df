/** @namespace kstd */

/** Makes a value read-only with everything in it; what is frozen already counts as frozen all through. */
export function freezeObject<T>(value: T): T {
  if (typeof value !== 'object' || value === null || Object.isFrozen(value)) return value;
  Object.freeze(value);
  for (const member of Object.values(value)) freezeObject(member);
  return value;
}
